/*
 * Slides a row of icons left by one pitch, then moves the box back and gives each icon the next
 * prize, which looks like an endless belt without adding any icons.
 */
import { type Box, Ease, Tween } from '#engine';
import type { pb } from '#pb';
import type { ItemIconView } from '../../items/icons/ItemIconView';

const pitch = 105;
const stepMs = 700;

/** Everything that can be drawn passes by. `box` holds nothing but the icons. */
export class PrizeStrip {
  private prizes: readonly pb.Item[] = [];
  private first = 0;

  constructor(private readonly box: Box) {}

  show(prizes: readonly pb.Item[]): void {
    this.prizes = prizes;
    this.first = 0;
    this.stop();
    this.fill();
    if (prizes.length) this.step();
  }

  stop(): void {
    Tween.clearAll(this.box);
    this.box.x = 0;
  }

  private step(): void {
    Tween.to(this.box, { x: -pitch }, stepMs, {
      ease: Ease.linear,
      complete: () => {
        this.first = (this.first + 1) % this.prizes.length;
        this.box.x = 0;
        this.fill();
        this.step();
      },
    });
  }

  private fill(): void {
    const { box, prizes, first } = this;
    for (let index = 0; index < box.numChildren; index++) {
      const icon = box.getChildAt(index) as ItemIconView;
      // Wraps round when prizes are fewer than icons: with 3 prizes and first at 2, index 2 takes
      // prize 1. With none, the remainder is NaN and the icon is hidden.
      const prize = prizes[(first + index) % prizes.length];
      icon.visible = prize !== undefined;
      if (prize) icon.updateData(prize);
    }
  }
}
