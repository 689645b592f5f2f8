import { NodeEvent, Tween, type UIComponent } from '#engine';
import { PageSwipeGesture, type PageSwipeTarget } from '../../base/component/PageSwipeGesture';

const turnMs = 300;

/** Things that lie in a circle, as their view places them. */
export interface Circle {
  readonly destroyed: boolean;
  /** How far everything has moved, in points to the right. */
  moveTo(offset: number): void;
  onTurnStart(): void;
  /** It rests again: one place further to the right, one to the left (-1), or where it was. */
  onTurnEnd(places: -1 | 0 | 1): void;
}

/** Turns a circle by the finger or by buttons, one place at a time. */
export class Carousel implements PageSwipeTarget {
  private offset = 0;
  private turning = false;

  /** `distance`: points that the finger goes for one place. */
  constructor(
    private readonly area: UIComponent,
    private readonly distance: number,
    private readonly circle: Circle,
  ) {
    // What lies further off comes into sight with a turn.
    area.scrollRect = { x: 0, y: 0, width: area.width, height: area.height };
    area.on(NodeEvent.DISPLAY, this, this.watchSwipes);
    this.watchSwipes();
  }

  get isTurning(): boolean {
    return this.turning;
  }

  turn(places: -1 | 1): void {
    if (!this.area.mouseEnabled) return;
    this.start();
    this.slide(places, turnMs * (1 - Math.abs(this.offset) / this.distance));
  }

  onGestureMove(offset: number): void {
    this.start();
    this.moveTo(offset);
  }
  doPageChange(next: boolean): void {
    this.turn(next ? -1 : 1);
  }
  cancelGesture(): void {
    this.slide(0, (turnMs * Math.abs(this.offset)) / this.distance);
  }

  /** The gesture ends whenever its area is hidden. */
  private watchSwipes(): void {
    if (this.area.displayed) PageSwipeGesture.create(this, this.area).watchLength = this.distance;
  }

  private start(): void {
    if (this.turning) return;
    this.turning = true;
    this.circle.onTurnStart();
  }

  /** A touch meanwhile would move everything under the running turn. */
  private slide(places: -1 | 0 | 1, durationMs: number): void {
    this.area.mouseEnabled = false;
    const motion = { offset: this.offset };
    Tween.to(motion, { offset: places * this.distance }, durationMs, {
      update: () => !this.circle.destroyed && this.moveTo(motion.offset),
      complete: () => {
        if (this.circle.destroyed) return;
        this.area.mouseEnabled = true;
        this.turning = false;
        this.offset = 0;
        this.circle.onTurnEnd(places);
      },
    });
  }

  private moveTo(offset: number): void {
    this.offset = offset;
    this.circle.moveTo(offset);
  }
}
