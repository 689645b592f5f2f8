import { ColorMatrixFilter, type DisplayNode, NodeEvent, timers } from '#engine';

type Channels = [red: number, green: number, blue: number, alpha: number];

/** Tints a node in a rhythm: half of an interval towards the full tint, half of it back. */
export class ColorFlash {
  /** All that were ever made; those that rest are used again. */
  private static readonly instances: ColorFlash[] = [];

  runing = false;
  private target: DisplayNode | null = null;
  private readonly filter = new ColorMatrixFilter();
  private channels: Channels = [1, 1, 1, 1];
  private times = -1;
  private halfMs = 0;
  private elapsedMs = 0;
  private halves = 0;

  /** `times` -1 flashes until it is stopped; an interval of 0 keeps the full tint. */
  static create(
    target: DisplayNode,
    red = 1,
    green = 1,
    blue = 1,
    alpha = 1,
    times = -1,
    intervalMs = 1000,
  ): ColorFlash {
    let flash = ColorFlash.instances.find(({ runing }) => !runing);
    if (!flash) ColorFlash.instances.push((flash = new ColorFlash()));
    flash.start(target, [red, green, blue, alpha], times, intervalMs);
    return flash;
  }

  stop(): void {
    const { target } = this;
    if (!target) return;
    timers.clear(this, this.step);
    target.off(NodeEvent.REMOVED, this, this.stop);
    target.filters = null;
    this.target = null;
    this.runing = false;
  }

  private start(target: DisplayNode, channels: Channels, times: number, intervalMs: number): void {
    Object.assign(this, { target, channels, times, halfMs: intervalMs / 2, elapsedMs: 0, halves: 0 });
    this.runing = true;
    target.on(NodeEvent.REMOVED, this, this.stop);
    target.filters = [this.filter];
    this.apply(intervalMs > 0 ? 0 : 1);
    if (intervalMs > 0) timers.frameLoop(1, this, this.step);
  }

  private step(): void {
    this.elapsedMs += timers.deltaMs;
    const share = this.elapsedMs / this.halfMs;
    const rises = this.halves % 2 === 0;
    if (share <= 1) {
      this.apply(rises ? share : 1 - share);
      return;
    }
    this.apply(rises ? 1 : 0);
    this.elapsedMs = 0;
    this.halves++;
    if (this.times !== -1 && this.halves >= 2 * this.times) this.stop();
  }

  private apply(level: number): void {
    const [red, green, blue, alpha] = this.channels.map((factor) => 1 + (factor - 1) * level) as Channels;
    // biome-ignore format: a matrix reads by its rows
    this.filter.matrix = [
      red, 0, 0, 0, 0,
      0, green, 0, 0, 0,
      0, 0, blue, 0, 0,
      0, 0, 0, alpha, 0,
    ];
  }
}
