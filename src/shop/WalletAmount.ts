import { Ease, Label, Tween } from '#engine';
import type { Button } from '../base/component/Button';
import { eventBus, GameEvent } from '../shell/eventBus';

const roomWidth = 74;

/** Counts up on the wallet's button when money has come in. Amounts are in yuan. */
export class WalletAmount {
  private readonly label = new Label();
  private shown = 0;

  constructor(button: Button) {
    Object.assign(this.label, {
      color: '#00FF00',
      stroke: 2,
      strokeColor: '#000000',
      fontSize: 26,
      y: 24,
      visible: false,
      mouseEnabled: false,
    });
    button.addChild(this.label);
    eventBus.on(GameEvent.REDPACKET_PLAY_ANI, this.label, (from: number, to: number) => this.run(from, to));
  }

  get amount(): number {
    return this.shown;
  }
  set amount(amount: number) {
    this.shown = amount;
    this.label.text = amount.toFixed(2);
    this.label.x = (roomWidth - this.label.textWidth) / 2;
  }

  private run(from: number, to: number): void {
    const { label } = this;
    Tween.clearAll(label);
    Tween.clearAll(this);
    label.visible = true;
    label.alpha = 0;
    this.amount = from;
    Tween.to(label, { alpha: 1 }, 200);
    Tween.to<WalletAmount>(this, { amount: to }, 800, { delayMs: 200, ease: Ease.sineOut });
    Tween.to(label, { alpha: 0 }, 250, { delayMs: 1500 });
  }
}
