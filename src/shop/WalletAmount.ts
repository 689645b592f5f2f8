/*
 * A label, hidden at first, that fades in when the event bus reports money, counts from the old
 * amount to the new one and fades out. The tween drives the `amount` accessor, whose setter writes
 * the text.
 */
import { Ease, Label, Tween } from '#engine';
import { eventBus, GameEvent } from '../shell/eventBus';

const roomWidth = 74;

/** Counts up on the wallet's button when money has come in. Amounts are in yuan. */
export class WalletAmount extends Label {
  private shown = 0;

  constructor() {
    super();
    Object.assign(this, {
      color: '#00FF00',
      stroke: 2,
      strokeColor: '#000000',
      fontSize: 26,
      y: 24,
      visible: false,
      mouseEnabled: false,
    });
    eventBus.on(GameEvent.REDPACKET_PLAY_ANI, this, this.run);
  }

  get amount(): number {
    return this.shown;
  }
  set amount(amount: number) {
    this.shown = amount;
    this.text = amount.toFixed(2);
    // Centred anew at each step, after the text is set, because the width changes with the digits.
    this.x = (roomWidth - this.textWidth) / 2;
  }

  override destroy(destroyChildren?: boolean): void {
    eventBus.offOwner(this);
    Tween.clearAll(this);
    super.destroy(destroyChildren);
  }

  private run(from: number, to: number): void {
    // A second event may come during a run, whose tweens would go on writing the same properties.
    Tween.clearAll(this);
    this.visible = true;
    this.alpha = 0;
    this.amount = from;
    Tween.to<WalletAmount>(this, { alpha: 1 }, 200);
    Tween.to<WalletAmount>(this, { amount: to }, 800, { delayMs: 200, ease: Ease.sineOut });
    // Fading in takes until 200 ms, counting until 1000; the sum then stands until 1500 and is
    // gone at 1750.
    Tween.to<WalletAmount>(this, { alpha: 0 }, 250, { delayMs: 1500 });
  }
}
