import type { StateBase } from './StateBase';

/** Hands the decisions of an actor to the object that is registered for its state, if there is one. */
export class StateMachine<Owner extends object = object> {
  private readonly states = new Map<number, StateBase<Owner>>();
  private current: StateBase<Owner> | undefined;
  private code: number | undefined;

  constructor(private readonly owner: Owner) {}

  /** One of `ActorState`; undefined before the first change. */
  get state(): number | undefined {
    return this.code;
  }

  registerState(code: number, state: StateBase<Owner>): void {
    this.states.set(code, state);
  }

  getState(code: number): StateBase<Owner> | undefined {
    return this.states.get(code);
  }

  /** The present state is entered anew only when forced. */
  changeState(code: number, force = false): void {
    if (!force && code === this.code) return;
    this.code = code;
    this.current?.exit();
    this.current = this.states.get(code);
    this.current?.enter(this.owner);
  }

  /** False: nobody is registered for the state. */
  update(): boolean {
    this.current?.update();
    return this.current !== undefined;
  }

  clear(): void {
    this.code = this.current = undefined;
    for (const state of this.states.values()) state.clear();
  }

  destory(): void {
    this.clear();
    this.states.clear();
  }
}
