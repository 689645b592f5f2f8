/*
 * Moves an icon, a picture or an animation, along a Bézier curve of any degree. Call `setData` and
 * `setPoints` first, then `doAnimation`, which tweens `percent`; its setter turns the share into a
 * position. `reset` empties the points and restores scale and alpha for the next flight.
 */
import { Ease, type Easing, type Point, Tween, UIComponent } from '#engine';
import { AniView } from '../../base/component/AniView';
import { ImageView } from '../../base/component/ImageView';

/** An icon that flies along a curve. Comes from an `ObjectPool`, which resets it. */
export class BezierFlyIcon extends UIComponent {
  readonly imgIcon = new ImageView();
  private ani: AniView | null = null;
  /** Control polygon: start, controls, end. */
  private readonly _points: Point[] = [];
  /** Scratch space for the curve, so that a flight allocates nothing. */
  private readonly between: Point[] = [];
  private _percent = 0;

  constructor() {
    super();
    this.anchorX = this.anchorY = 0.5;
    this.addFilling(this.imgIcon);
  }

  /**
   * Pinned to all four edges, the part follows the size of the icon.
   */
  protected addFilling(part: UIComponent): void {
    part.left = part.right = part.top = part.bottom = 0;
    this.addChild(part);
  }

  setData(skin: string): void {
    if (!skin.endsWith('.json')) {
      this.imgIcon.skin = skin;
      return;
    }
    // The animation view is made on first need and kept through `reset`, so a pooled icon builds
    // it only once.
    if (!this.ani) {
      this.ani = new AniView();
      this.ani.anchorX = this.ani.anchorY = 0.5;
      this.ani.centerX = this.ani.centerY = 0;
      this.addChild(this.ani);
    }
    this.ani.skin = skin;
    this.ani.play();
  }

  setPoints(start: Point, end: Point, controls: readonly Point[] = []): void {
    // Appends, so call it once per flight; a second call without `reset` would lengthen the curve.
    this._points.push(start, ...controls, end);
  }

  /** 0 to 1, the way along the curve. */
  get percent(): number {
    return this._percent;
  }
  set percent(percent: number) {
    this._percent = percent;
    const { _points, between } = this;
    if (!_points.length) return;
    // Works on copies, because the rounds below overwrite them and the caller's points must stay
    // as they are. Entries left from a longer curve are ignored.
    for (let i = 0; i < _points.length; i++) {
      between[i] ??= { x: 0, y: 0 };
      between[i]!.x = _points[i]!.x;
      between[i]!.y = _points[i]!.y;
    }
    // Each round moves every point towards its neighbour and needs one point fewer, until the
    // first is the result. For (0, 0), (50, -100), (100, 0) at 0.5, the first round gives (25,
    // -50) and (75, -50), the second (50, -50).
    for (let last = _points.length - 1; last > 0; last--) {
      for (let i = 0; i < last; i++) {
        between[i]!.x += (between[i + 1]!.x - between[i]!.x) * percent;
        between[i]!.y += (between[i + 1]!.y - between[i]!.y) * percent;
      }
    }
    this.x = between[0]!.x;
    this.y = between[0]!.y;
  }

  doAnimation(
    durationMs = 500,
    values: Partial<Pick<this, 'alpha' | 'scaleX' | 'scaleY'>> = { alpha: 0 },
    ease: Easing = Ease.quarticOut,
  ): Promise<void> {
    return new Promise((complete) => {
      // `percent` comes after the spread values, so the flight always runs to the end of the
      // curve.
      Tween.to<BezierFlyIcon>(this, { ...values, percent: 1 }, durationMs, { ease, complete, replace: true });
    });
  }

  reset(): void {
    Tween.clearAll(this);
    this.scaleX = this.scaleY = this.alpha = 1;
    this._points.length = 0;
    this._percent = 0;
    this.ani?.stop();
    this.imgIcon.skin = '';
  }
}
