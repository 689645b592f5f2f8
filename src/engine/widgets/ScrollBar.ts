import type { DisplayNode } from '../display/DisplayNode';
import { NodeEvent } from '../display/NodeEvent';
import { UIComponent } from '../display/UIComponent';
import type { PointerInput } from '../stage/PointerInput';
import { stage } from '../stage/Stage';
import { Ease } from '../time/Ease';
import { Tween } from '../time/Tween';
import { timers } from '../time/timers';
import { ImageBase } from './ImageBase';

/** Speeds are in points for a frame of this length, whatever the screen's rate is. */
const FRAME_MS = 1000 / 60;
/** Points that a finger may tremble while it taps. */
const TAP_SLOP = 10;
const SLOWEST = 2;
const FASTEST = 250;
/** Share of its speed that a gliding content keeps after a frame; past its end it brakes hard. */
const GLIDE = 0.95;
const GLIDE_PAST_END = 0.6;
const STEPS = 3;
const HIDE_MS = 400;
const WIDTH = 6;

/**
 * Value in a range that a finger drags, with a swing and elastic ends. Works without being displayed: a
 * target and listeners are enough. Raises "change", and "end" when a motion has ended.
 */
export class ScrollBar extends UIComponent {
  vertical = true;
  /** How far the content can be pulled past its ends. */
  elasticDistance = 0;
  elasticBackMs = 500;
  /** Least way of one turn of the mouse wheel. */
  scrollSize = 40;
  touchScrollEnable = true;

  private _min = 0;
  private _max = 0;
  private _value = 0;
  private _target: DisplayNode | null = null;
  private _dragging = false;
  /** The value may lie past the range. */
  private elastic = false;

  private pointerId: number | null = null;
  private pointerAt = 0;
  private lastPoint = 0;
  /** The last frames of a drag. */
  private readonly steps: { way: number; ms: number }[] = [];
  private speed = 0;
  private overshoot = 0;

  private thumb: ImageBase | null = null;

  constructor(skin = '') {
    super();
    if (skin) this.skin = skin;
  }

  override get componentType(): string {
    return 'ScrollBar';
  }

  // ---------------------------------------------------------------- range

  get min(): number {
    return this._min;
  }
  set min(value: number) {
    this.setRange(value, this._max, this._value);
  }
  get max(): number {
    return this._max;
  }
  set max(value: number) {
    this.setRange(this._min, value, this._value);
  }
  get value(): number {
    return this._value;
  }
  set value(value: number) {
    const next = this.elastic ? value : this.clamp(value);
    if (next === this._value) return;
    this._value = next;
    this.updateThumb();
    this.event(NodeEvent.CHANGE);
  }

  setRange(min: number, max: number, value: number): void {
    this._min = min;
    this._max = Math.max(min, max);
    this.value = value;
    this.updateThumb();
  }

  // ---------------------------------------------------------------- motion

  /** Whoever presses and moves on this node, scrolls. */
  get target(): DisplayNode | null {
    return this._target;
  }
  set target(value: DisplayNode | null) {
    if (this._target === value) return;
    this.endDrag();
    this._target?.unhook(NodeEvent.DOWN, this, this.onPress).unhook(NodeEvent.WHEEL, this, this.onWheel);
    this._target = value;
    value?.hook(NodeEvent.DOWN, this, this.onPress).hook(NodeEvent.WHEEL, this, this.onWheel);
  }

  /** The last press has become a drag, so no click follows. */
  get dragging(): boolean {
    return this._dragging;
  }

  /** Ends every motion; the value returns into the range. */
  stopScroll(): void {
    this.endDrag();
    this.endGlide();
    this.elastic = false;
    this.value = this._value;
  }

  private onPress(event: PointerInput): void {
    if (!this.touchScrollEnable || this.pointerId !== null || this._max <= this._min) return;
    const wasMoving = Math.abs(this.speed) >= SLOWEST;
    this.endGlide();
    this._dragging = false;
    this.pointerId = event.pointerId;
    this.pointerAt = this.lastPoint = this.along(event);
    this.steps.length = 0;
    stage.hook(NodeEvent.MOVE, this, this.onMove).hook(NodeEvent.UP, this, this.onRelease);
    // Who stops a gliding list with a finger does not mean the row below it.
    if (wasMoving) this.startDrag(event.pointerId);
  }

  private onMove(event: PointerInput): void {
    if (event.pointerId !== this.pointerId) return;
    this.pointerAt = this.along(event);
    if (!this._dragging && Math.abs(this.pointerAt - this.lastPoint) > TAP_SLOP) {
      this.startDrag(event.pointerId);
      this.lastPoint = this.pointerAt;
    }
  }

  private startDrag(pointerId: number): void {
    if (!stage.grabPointer(pointerId, this._target)) {
      this.endDrag();
      return;
    }
    this._dragging = true;
    this.showThumb();
    timers.frameLoop(1, this, this.drag);
  }

  private drag(): void {
    const way = this.lastPoint - this.pointerAt;
    this.lastPoint = this.pointerAt;
    const step = this.steps.length === STEPS ? this.steps.shift()! : { way: 0, ms: 0 };
    step.way = way;
    step.ms = timers.deltaMs;
    this.steps.push(step);
    if (way) this.moveBy(way);
  }

  /** Past its end the content follows the finger ever more slowly. */
  private moveBy(way: number): void {
    const past = this.pastRange();
    const outward = past !== 0 && Math.sign(past) === Math.sign(way);
    if (outward) way *= 0.5 * Math.max(0, 1 - Math.abs(past) / this.elasticDistance);
    this.elastic = this.elasticDistance > 0;
    this.value = this._value + way;
  }

  private onRelease(event: PointerInput): void {
    if (event.pointerId !== this.pointerId) return;
    this.pointerAt = this.along(event);
    const wasDrag = this._dragging;
    this.endDrag();
    if (this.pastRange() !== 0) this.comeBack();
    else if (wasDrag) this.swing();
    else this.elastic = false;
  }

  private endDrag(): void {
    this.pointerId = null;
    stage.unhook(NodeEvent.MOVE, this, this.onMove).unhook(NodeEvent.UP, this, this.onRelease);
    timers.clear(this, this.drag);
  }

  /** The content goes on as fast as the finger was. */
  private swing(): void {
    if (!this.steps.length) this.steps.push({ way: this.lastPoint - this.pointerAt, ms: FRAME_MS });
    let way = 0;
    let ms = 0;
    for (const step of this.steps) {
      way += step.way;
      ms += step.ms;
    }
    // Divided as a whole: a short frame after a long one carries the way of both.
    const speed = (way * FRAME_MS) / Math.max(ms, FRAME_MS);
    if (Math.abs(speed) < SLOWEST) {
      this.finish();
      return;
    }
    this.speed = Math.max(-FASTEST, Math.min(speed, FASTEST));
    this.overshoot = Math.round(Math.abs((this.elasticDistance * this.speed) / 150));
    this.elastic = this.overshoot > 0;
    timers.frameLoop(1, this, this.glide);
  }

  private glide(): void {
    const frames = timers.deltaMs / FRAME_MS;
    const before = this._value;
    this.value = before + this.speed * frames;
    const past = this.pastRange();
    this.speed *= (past ? GLIDE_PAST_END : GLIDE) ** frames;
    if (past && (Math.abs(past) >= this.overshoot || Math.abs(this.speed) < 1)) {
      this.endGlide();
      this.value = this.clamp(this._value) + Math.sign(past) * Math.min(Math.abs(past), this.overshoot);
      this.comeBack();
    } else if (Math.abs(this.speed) < 1 || this._value === before) {
      this.endGlide();
      this.finish();
    }
  }

  private endGlide(): void {
    this.speed = 0;
    timers.clear(this, this.glide);
    Tween.clearAll(this);
  }

  private comeBack(): void {
    this.elastic = true;
    Tween.to<ScrollBar>(this, { value: this.clamp(this._value) }, this.elasticBackMs, {
      ease: Ease.sineOut,
      complete: () => this.finish(),
    });
  }

  private finish(): void {
    this.elastic = false;
    this.hideThumb();
    this.event(NodeEvent.END);
  }

  /** A strip in a row leaves the wheel to the list around it, else the list would stop at every row. */
  private onWheel(event: PointerInput): void {
    if (this.vertical) this.turn(event);
    else stage.hook(NodeEvent.WHEEL, this, this.onWheelLeft);
  }

  private onWheelLeft(event: PointerInput): void {
    stage.unhook(NodeEvent.WHEEL, this, this.onWheelLeft);
    if (!event.stopped) this.turn(event);
  }

  private turn(event: PointerInput): void {
    if (this._max <= this._min || !event.wheelY) return;
    const before = this._value;
    this.stopScroll();
    this.value += Math.sign(event.wheelY) * Math.max(Math.abs(event.wheelY), this.scrollSize);
    // At its end the wheel turns what lies around.
    if (this._value === before) return;
    event.stopPropagation();
    this.showThumb();
    this.hideThumb();
  }

  /** Measured where the target stands, since its own space moves along. */
  private along({ stageX, stageY }: PointerInput): number {
    const point = this._target?.parent?.globalToLocal({ x: stageX, y: stageY });
    if (!point) return 0;
    return this.vertical ? point.y : point.x;
  }

  private clamp(value: number): number {
    return Math.max(this._min, Math.min(value, this._max));
  }

  /** Signed way from the nearer end of the range; 0 within it. */
  private pastRange(): number {
    return this._value - this.clamp(this._value);
  }

  // ---------------------------------------------------------------- looks

  /** Picture of the thumb, which shows only while it moves; without one the bar is never seen. */
  get skin(): string {
    return this.thumb?.skin ?? '';
  }
  set skin(value: string) {
    if (!value.trim()) {
      this.thumb?.destroy();
      this.thumb = null;
      return;
    }
    if (!this.thumb) {
      this.thumb = this.addChild(new ImageBase());
      this.thumb.alpha = 0;
    }
    this.thumb.skin = value;
    this.updateThumb();
  }

  /** Lies along the right or the lower edge of the window over the content. */
  fitWindow(width: number, height: number): void {
    if (this.vertical) this.size(WIDTH, height).x = width - WIDTH;
    else this.size(width, WIDTH).y = height - WIDTH;
  }

  protected override _sizeChanged(): void {
    super._sizeChanged();
    this.updateThumb();
  }

  /** The bar is as long as the window over the content, so the thumb tells the window's share. */
  private updateThumb(): void {
    const { thumb } = this;
    if (!thumb) return;
    const length = this.vertical ? this.height : this.width;
    const range = this._max - this._min;
    thumb.visible = range > 0;
    if (range <= 0 || !length) return;
    const size = Math.max(this.vertical ? this.width : this.height, (length * length) / (length + range));
    const place = ((this.clamp(this._value) - this._min) / range) * (length - size);
    if (this.vertical) {
      thumb.size(this.width, size);
      thumb.y = place;
    } else {
      thumb.size(size, this.height);
      thumb.x = place;
    }
  }

  private showThumb(): void {
    if (!this.thumb) return;
    Tween.clearAll(this.thumb);
    this.thumb.alpha = 1;
  }

  private hideThumb(): void {
    if (this.thumb) Tween.to(this.thumb, { alpha: 0 }, HIDE_MS, { delayMs: HIDE_MS });
  }

  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    this.target = null;
    stage.unhook(NodeEvent.WHEEL, this, this.onWheelLeft);
    this.endGlide();
    super.destroy(destroyChildren);
  }
}
