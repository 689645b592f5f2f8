import { eventBus, GameEvent } from '../shell/eventBus';

/** Tells the screen whether the player's role walks to a target by itself. */
export class PathFindManager {
  private started = false;

  get isPathFind(): boolean {
    return this.started;
  }

  start(): void {
    this.change(true);
  }

  cancel(): void {
    this.change(false);
  }

  updatePathFindState(): void {}

  private change(started: boolean): void {
    if (this.started === started) return;
    this.started = started;
    eventBus.event(GameEvent.UPDATE_PATHFIND, started);
  }
}
