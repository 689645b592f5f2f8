/*
 * Shows up to eight item icons and, when there are more ids than slots, keeps exchanging them one
 * slot at a time. setData fills the slots and queues the rest; turn and change then call each
 * other through the timeline's complete event, both working on the waiting and shown lists, until
 * setData or destroy stops them.
 */
import { Timeline, Tween } from '#engine';
import { View } from '../../base/View';
import type { BaseIcon } from '../../items/icons/BaseIcon';

const slots = 8;
const size = 0.8;
const turnMs = 350;
const appearMs = 250;
const pauseMs = 400;

/** What the stone may give back; more than it has places for takes turns. */
export class AncientRewardView extends View {
  private waiting: number[] = [];
  private readonly shown: number[] = [];
  private lastSlot = 0;
  private readonly turning = new Timeline();

  setData(itemIds: readonly number[]): void {
    this.stop();
    this.waiting = itemIds.slice(slots);
    for (let slot = 0; slot < slots; slot++) {
      const icon = this.getSlot(slot);
      // A turn that was cut short can leave its icon mirrored or transparent, so scale and alpha
      // are set back too.
      Tween.clearAll(icon);
      icon.scaleX = size;
      icon.alpha = 1;
      icon.visible = slot < itemIds.length;
      if (icon.visible) this.fill(slot, itemIds[slot]!);
    }
    this.lastSlot = 0;
    if (this.waiting.length > 0) this.turn();
  }

  override destroy(destroyChildren?: boolean): void {
    this.stop();
    super.destroy(destroyChildren);
  }

  private stop(): void {
    this.turning.reset();
    this.turning.offAll();
  }

  /** A slot turns once around itself and fades; then it shows what has waited longest. */
  private turn(): void {
    this.stop();
    // Moving on by 1 to 7 places modulo 8 never lands on the same slot twice in a row: from slot 6
    // a draw of 3 gives (6 + 1 + 3) % 8 = 2.
    this.lastSlot = (this.lastSlot + 1 + Math.floor(Math.random() * (slots - 1))) % slots;
    const slot = this.lastSlot;
    const icon = this.getSlot(slot);
    this.turning.to(icon, { scaleX: -size }, turnMs).to(icon, { scaleX: size, alpha: 0 }, turnMs);
    this.turning.once('complete', this, () => this.change(slot));
    this.turning.play();
  }

  private change(slot: number): void {
    // The old id joins the queue before the next one leaves it, so the queue keeps its length and
    // no id is lost.
    this.waiting.push(this.shown[slot]!);
    this.fill(slot, this.waiting.shift()!);
    this.turning.reset();
    this.turning.to(this.getSlot(slot), { alpha: 1 }, appearMs).to(this, {}, pauseMs);
    this.turning.once('complete', this, () => this.turn());
    this.turning.play();
  }

  private fill(slot: number, itemId: number): void {
    this.shown[slot] = itemId;
    this.getSlot(slot).showItem(itemId);
  }

  private getSlot(slot: number): BaseIcon {
    return this.getPart(`reward${slot}`);
  }
}
