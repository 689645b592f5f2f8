/*
 * Lays a white, additively blended sheet over the map at alpha 0. A repeating timer rolls the
 * dice, and a hit plays the one prepared timeline.
 */
import { DisplayNode, Timeline, Tween, timers } from '#engine';

const intervalMs = 10_000;
const chance = 0.4;
const flashMs = 100;
const brightness = 0.4;

/** Now and then the whole map lights up twice. */
export class LightningLayer extends DisplayNode {
  private readonly flash = new Timeline();

  constructor(width: number, height: number) {
    super();
    this.graphics.rect(0, 0, width, height, '#ffffff');
    this.blendMode = 'lighter';
    this.alpha = 0;
    // Ends at 0, so the sheet is invisible again after 4 × 100 ms.
    for (const alpha of [brightness, 0, brightness, 0]) {
      this.flash.to<LightningLayer>(this, { alpha }, flashMs);
    }
    timers.loop(intervalMs, this, this.strike);
  }

  clear(): void {
    this.destroy();
  }

  override destroy(destroyChildren = true): void {
    this.flash.reset();
    Tween.clearAll(this);
    super.destroy(destroyChildren);
  }

  private strike(): void {
    // At 0.4 every 10 s, about one strike in 25 s.
    if (Math.random() < chance) this.flash.play();
  }
}
