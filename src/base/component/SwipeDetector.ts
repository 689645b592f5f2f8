/*
 * Watches presses on one target and reports the first move beyond a threshold along one axis. A
 * press stores the pointer's place and starts listening for moves; going too far or lifting the
 * finger ends that through `release`. `scrollerEnable` puts the press listener on and off, and is
 * ignored while no target is bound.
 */
import {
  type Callback,
  type DisplayNode,
  EventDispatcher,
  Handler,
  NodeEvent,
  runCallback,
  stage,
} from '#engine';

/** Raises "change" once for a press that moves far enough: true for a finger going up or left. */
export class SwipeDetector extends EventDispatcher {
  isVertical = false;
  isMoving = false;
  /** Points that a finger may tremble. */
  ignoreLen = 10;
  onStartMoveHandler: Callback | null = null;
  private target: DisplayNode | null = null;
  private pressX = 0;
  private pressY = 0;
  private _scrollerEnable = false;

  bindTarget(target: DisplayNode, vertical = true): void {
    // Comes before the new target is stored, since the setter takes the listeners off whatever
    // `target` holds.
    this.scrollerEnable = false;
    this.target = target;
    this.isVertical = vertical;
    this.scrollerEnable = true;
  }

  get scrollerEnable(): boolean {
    return this._scrollerEnable;
  }
  set scrollerEnable(value: boolean) {
    if (!this.target || this._scrollerEnable === value) return;
    this._scrollerEnable = value;
    if (value) {
      this.target.on(NodeEvent.DOWN, this, this.press);
    } else {
      this.target.off(NodeEvent.DOWN, this, this.press);
      this.release();
    }
  }

  dispose(): void {
    this.scrollerEnable = false;
    if (this.onStartMoveHandler instanceof Handler) this.onStartMoveHandler.recover();
    this.onStartMoveHandler = null;
    this.target = null;
    this.offAll();
  }

  private press(): void {
    this.pressX = stage.pointerX;
    this.pressY = stage.pointerY;
    this.target?.on(NodeEvent.MOVE, this, this.move);
    // The finger may be lifted anywhere.
    stage.hook(NodeEvent.UP, this, this.release);
  }

  private move(): void {
    const delta = this.isVertical ? stage.pointerY - this.pressY : stage.pointerX - this.pressX;
    // A delta of exactly 10 still counts as trembling; from y 200 to 180 it is -20, which raises
    // true.
    if (Math.abs(delta) <= this.ignoreLen) return;
    this.isMoving = true;
    runCallback(this.onStartMoveHandler);
    // Listening ends before the event, so a press reports once; `isMoving` is true only while the
    // handler runs.
    this.release();
    this.event(NodeEvent.CHANGE, delta < 0);
  }

  private release(): void {
    this.isMoving = false;
    this.target?.off(NodeEvent.MOVE, this, this.move);
    stage.unhook(NodeEvent.UP, this, this.release);
  }
}
