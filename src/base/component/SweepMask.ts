/*
 * Turns a share from 0 to 1 into a drawn sector and hangs the node with that drawing on a target.
 * A new `percent`, set directly or by the tween, is redrawn at once while a target is bound;
 * without one the value is kept and drawn by the next `bindTarget`. Subclasses decide through
 * `attach` and `detach` how the drawing hangs there. When the target leaves the display, `dispose`
 * ends tween, binding and drawing, and a later `bindTarget` starts with a fresh node.
 */
import {
  type Callback,
  DisplayNode,
  Ease,
  EventDispatcher,
  type Label,
  NodeEvent,
  runCallback,
  Tween,
} from '#engine';

/** Shows a growing sector of its target. Raises "change" after every redraw; ends with the target. */
export class SweepMask extends EventDispatcher {
  /** Length of a full sweep that is given no duration, in ms. */
  totalTime = 1000;
  /** 0 degrees point right, angles grow clockwise. */
  startAngle = -90;
  endAngle = 270;
  maskColor = '#1e0f09';
  /** Runs after every redraw. */
  update: Callback | null = null;
  mask = new DisplayNode();
  protected target: DisplayNode | null = null;
  private centerX = 0;
  private centerY = 0;
  private radius = 0;
  private label: Label | null = null;
  private _percent = 0;

  constructor(readonly isReverse = false) {
    super();
  }

  get percent(): number {
    return this._percent;
  }
  set percent(value: number) {
    if (this._percent === value) return;
    this._percent = value;
    this.redraw();
  }

  get totalAngle(): number {
    return this.endAngle - this.startAngle;
  }
  /**
   * With the default angles 0.25 sweeps 90 of 360 degrees: the moving edge stands at -90 + 90 = 0,
   * or in reverse at 270 - 90 = 180.
   */
  get currentAngle(): number {
    const swept = this._percent * this.totalAngle;
    return this.isReverse ? this.endAngle - swept : this.startAngle + swept;
  }

  get alpha(): number {
    return this.mask.alpha;
  }
  set alpha(value: number) {
    this.mask.alpha = value;
  }

  /** The label shows the percentage. */
  bindTarget(
    target: DisplayNode,
    x: number,
    y: number,
    radius = Math.trunc(target.width / 2),
    label: Label | null = null,
  ): void {
    // The old target has to lose its listener first, or its leaving the display would dispose of
    // the new binding.
    this.unbind();
    // The last drawing ended with the last target.
    const { alpha, visible, destroyed } = this.mask;
    if (destroyed) this.mask = Object.assign(new DisplayNode(), { alpha, visible });
    this.target = target;
    this.centerX = x;
    this.centerY = y;
    this.radius = radius;
    this.label = label;
    this.attach(target);
    target.once(NodeEvent.UNDISPLAY, this, this.dispose);
    this.redraw();
  }

  /**
   * The default duration keeps the speed even: from 0.25 to 0.75 it takes 0.5 * 1000 = 500 ms.
   */
  tweenValue(
    target: number,
    durationMs = Math.abs(target - this._percent) * this.totalTime,
    complete?: Callback,
    delayMs = 0,
  ): void {
    // A tween still running would go on writing `percent` against the new one.
    this.clearTween();
    Tween.to(this as SweepMask, { percent: target }, durationMs, { ease: Ease.linear, complete, delayMs });
  }

  clearTween(): void {
    Tween.clearAll(this);
  }

  dispose(): void {
    this.clearTween();
    this.unbind();
    this.label = null;
    this.update = null;
    this.mask.destroy();
  }

  protected attach(target: DisplayNode): void {
    target.mask = this.mask;
  }
  protected detach(target: DisplayNode): void {
    target.mask = null;
  }

  private unbind(): void {
    const { target } = this;
    this.target = null;
    if (!target) return;
    target.off(NodeEvent.UNDISPLAY, this, this.dispose);
    this.detach(target);
  }

  private redraw(): void {
    if (!this.target) return;
    const { mask, centerX, centerY, radius, startAngle, endAngle, currentAngle, maskColor } = this;
    mask.graphics.clear();
    if (this._percent >= 1) mask.graphics.circle(centerX, centerY, radius, maskColor);
    else if (this.isReverse) mask.graphics.pie(centerX, centerY, radius, currentAngle, endAngle, maskColor);
    else mask.graphics.pie(centerX, centerY, radius, startAngle, currentAngle, maskColor);
    // Cut, not rounded: 0.999 still reads 99%.
    if (this.label) this.label.text = `${Math.trunc(this._percent * 100)}%`;
    runCallback(this.update);
    this.event(NodeEvent.CHANGE);
  }
}
