import type { DisplayNode } from '../display/DisplayNode';

/** A pointer event; it bubbles from the hit node to the stage. "click" follows "up" on the same node. */
export class PointerInput {
  currentTarget: DisplayNode;
  /** @internal */
  stopped = false;
  /** The player can't have seen yet what he presses: no click follows. */
  isUnmeant = false;

  constructor(
    /** Writable: a held button raises its press again under another name. */
    public type: string,
    readonly target: DisplayNode,
    readonly stageX: number,
    readonly stageY: number,
    readonly pointerId: number,
    /** Of "wheel": points to scroll by. */
    readonly wheelY = 0,
  ) {
    this.currentTarget = target;
  }

  stopPropagation(): void {
    this.stopped = true;
  }
}
