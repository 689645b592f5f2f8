/** Decides for an actor as long as the actor is in one state. */
export abstract class StateBase<Owner extends object> {
  protected owner: Owner | null = null;

  enter(owner: Owner): void {
    this.owner = owner;
  }

  /** One frame of the battle. */
  abstract update(): void;

  exit(): void {}

  clear(): void {
    this.owner = null;
  }
}
