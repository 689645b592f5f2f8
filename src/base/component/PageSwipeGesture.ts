/*
 * Follows a finger from its press on the viewport and reports the offset along one axis to the
 * target. On release, or when the finger leaves the viewport, it asks the target either to turn
 * the page or to spring back. The stage is watched only between press and release, and disposal
 * drops both viewport and target.
 */
import { NodeEvent, now, stage, type UIComponent } from '#engine';

/** A view of pages that follows the finger. */
export interface PageSwipeTarget {
  /** Points that the finger has moved along the watched axis. */
  onGestureMove(offset: number): void;
  /**
   * `next` is true for a move to the left or up, which has a negative offset.
   */
  doPageChange(next: boolean): void;
  /** Spring back. */
  cancelGesture(): void;
}

type Direction = 'left' | 'right' | 'up' | 'down';

const flickMs = 200;

/** Turns pages by a flick, or by a drag over half of the viewport. Ends with the viewport. */
export class PageSwipeGesture {
  horizontal = true;
  /** Length of a page in points; that of the viewport by default. */
  watchLength = 0;
  isMove = false;
  moveLength = 0;
  direction: Direction = 'left';
  private pressX = 0;
  private pressY = 0;
  private pressedAtMs = 0;

  static create(target: PageSwipeTarget, viewport: UIComponent): PageSwipeGesture {
    return new PageSwipeGesture(target, viewport);
  }

  private constructor(
    private target: PageSwipeTarget | null,
    private viewport: UIComponent | null,
  ) {
    viewport?.on(NodeEvent.DOWN, this, this.press);
    viewport?.on(NodeEvent.UNDISPLAY, this, this.dispose);
  }

  dispose(): void {
    this.stopWatching();
    this.viewport?.off(NodeEvent.DOWN, this, this.press);
    this.viewport?.off(NodeEvent.UNDISPLAY, this, this.dispose);
    this.viewport = null;
    this.target = null;
  }

  private get pageLength(): number {
    // Needs the viewport unless watchLength is set, so callers must not come here after dispose.
    return this.watchLength || (this.horizontal ? this.viewport!.width : this.viewport!.height);
  }

  private press(): void {
    this.pressX = stage.pointerX;
    this.pressY = stage.pointerY;
    this.pressedAtMs = now();
    this.isMove = false;
    stage.hook(NodeEvent.MOVE, this, this.move);
    stage.hook(NodeEvent.UP, this, this.release);
    this.viewport?.on(NodeEvent.OUT, this, this.release);
  }

  private move(): void {
    const x = stage.pointerX - this.pressX;
    const y = stage.pointerY - this.pressY;
    const alongX = Math.abs(x) > Math.abs(y);
    if (alongX) this.direction = x > 0 ? 'right' : 'left';
    else this.direction = y > 0 ? 'down' : 'up';
    // A move mainly across the watched axis updates the direction but neither offset nor target.
    if (alongX !== this.horizontal) return;
    const limit = this.pageLength;
    this.isMove = true;
    // At most one page either way: 500 points on a page of 320 count as 320.
    this.moveLength = Math.max(-limit, Math.min(limit, alongX ? x : y));
    this.target?.onGestureMove(this.moveLength);
  }

  private release(): void {
    this.stopWatching();
    if (!this.isMove || !this.target) return;
    this.isMove = false;
    const isFlick = now() - this.pressedAtMs < flickMs;
    const endedAlongX = this.direction === 'left' || this.direction === 'right';
    // A flick turns however short it was, unless its last direction lay across the axis. A slower
    // drag needs half a page: on 320 points 160 turns, 159 springs back.
    const turns = isFlick
      ? endedAlongX === this.horizontal
      : Math.abs(this.moveLength) / this.pageLength >= 0.5;
    if (turns) this.target.doPageChange(this.moveLength < 0);
    else this.target.cancelGesture();
  }

  private stopWatching(): void {
    stage.unhook(NodeEvent.MOVE, this, this.move);
    stage.unhook(NodeEvent.UP, this, this.release);
    this.viewport?.off(NodeEvent.OUT, this, this.release);
  }
}
