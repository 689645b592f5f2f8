import { type Callback, ClippedTextureSprite, loader, now, runCallback, Texture, UIComponent } from '#engine';

const skin = 'fight/hp_white.png';
const fullWidth = 68;
const shortestMs = 100;

/** White strip of an actor's head bar: the health just lost, which shrinks away. */
export class HpRollBar extends UIComponent {
  private strip: ClippedTextureSprite | null = null;
  private baseMs = 100;
  private linear = true;
  private present = 0;
  private atStart = 0;
  private durationMs = 0;
  private startedAtMs = 0;
  private done: Callback | null = null;

  constructor() {
    super();
    this.visible = false;
  }

  /** `baseMs`: how long the whole bar takes. */
  time(baseMs: number, linear = true): void {
    this.baseMs = baseMs;
    this.linear = linear;
  }

  /** Widths in points. What is left of the previous loss is added; a gain takes from it. */
  measure(lost: number, full: number, done: Callback | null = null): void {
    if (lost === 0) return;
    const width = this.present + lost;
    if (lost > 0) this.done = done;
    if (width <= 0) {
      this.stop();
      return;
    }
    this.visible = true;
    this.durationMs = Math.max(shortestMs, (this.baseMs * lost) / full);
    this.atStart = width;
    this.startedAtMs = now();
    this.showWidth(width);
    this.frameLoop(1, this.step);
  }

  stop(): void {
    this.clearTimer(this.step);
    this.visible = false;
    this.showWidth(0);
  }

  private step(): void {
    const progress = Math.min(1, (now() - this.startedAtMs) / this.durationMs);
    const share = this.linear ? progress : Math.sin((progress * Math.PI) / 2);
    this.showWidth((1 - share) * this.atStart);
    if (progress < 1) return;
    this.stop();
    runCallback(this.done);
  }

  private showWidth(width: number): void {
    this.present = width;
    this.strip ??= this.createStrip();
    if (this.strip) this.strip.clipRect.xEnd = Math.min(1, width / fullWidth);
  }

  /** The picture stands on a sheet that comes with the first battle. */
  private createStrip(): ClippedTextureSprite | null {
    const texture = loader.get(skin);
    return texture instanceof Texture ? this.addChild(new ClippedTextureSprite(texture)) : null;
  }
}
