import { type Callback, type DisplayNode, type Easing, runCallback, Tween } from '#engine';
import { MapBoard } from '../board/MapBoard';

const smallMapSize = 275;
const frameColor = '#ff0000';
/** Taken for a map that has not loaded yet. */
const usualMapSize = 5120;

interface Glide {
  ease?: Easing;
  /** Map pixels a second. */
  speed?: number;
  done?: Callback;
  /** After every step. */
  update?: Callback;
}

/** The map of a region, on whose effect layer the cities stand. */
export class CityWarMapScene extends MapBoard {
  /** Hides the cities that are out of sight. */
  _clearOutsideCityFun: (() => void) | null = null;
  /** Marks the view on a small map. */
  smallMapFrame: DisplayNode | null = null;
  private glide: Tween | null = null;

  get smallMapScaleX(): number {
    return smallMapSize / (this.maxX || usualMapSize);
  }
  get smallMapScaleY(): number {
    return smallMapSize / (this.maxY || usualMapSize);
  }

  /** Glides there; the centre is the new one from the start. */
  moveTo(x: number, y: number, { ease, speed = 3000, done, update }: Glide = {}): void {
    const view = { left: -this.x, top: -this.y };
    this.centerTo(x, y);
    const target = { left: -this.x, top: -this.y };
    const distance = Math.hypot(target.left - view.left, target.top - view.top);
    const step = (): void => {
      this.showView(view.left, view.top);
      if (update) runCallback(update);
    };
    step();
    this.glide = Tween.to(view, target, (1000 * distance) / speed, { ease, update: step, complete: done });
  }

  override centerTo(x: number, y: number, force = false): void {
    this.glide?.stop();
    super.centerTo(x, y, force);
  }

  override clear(): void {
    this.glide?.stop();
    super.clear();
    this._clearOutsideCityFun = null;
  }

  override onResize(): void {
    super.onResize();
    this.drawSmallMapFrame();
  }

  drawSmallMapFrame(): void {
    const { width, height } = this.getStageSize();
    const right = width * this.smallMapScaleX;
    const bottom = height * this.smallMapScaleY;
    this.smallMapFrame?.graphics
      .clear()
      .line(0, 0, right, 0, frameColor)
      .line(right, 0, right, bottom, frameColor)
      .line(right, bottom, 0, bottom, frameColor)
      .line(0, bottom, 0, 0, frameColor);
  }

  protected override viewChanged(): void {
    this._clearOutsideCityFun?.();
    if (!this.smallMapFrame) return;
    this.smallMapFrame.x = -this.x * this.smallMapScaleX;
    this.smallMapFrame.y = -this.y * this.smallMapScaleY;
  }
}
