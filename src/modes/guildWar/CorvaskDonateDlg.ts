/*
 * Lets the player choose an amount of ingots and donate it to the siege. The picker holds the
 * chosen amount and its limits; buttons and typed text change the picker, and the field is then
 * written from it. Fresh numbers from the server pass through take, which sets new limits and
 * redraws. After a donation the rewards dialog opens and brings the new numbers along.
 */
import { gameConf } from '#data';
import { type HtmlText, type Label, NodeEvent, type TextInput } from '#engine';
import { pb } from '#pb';
import { AmountPicker } from '../../base/AmountPicker';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import { keepFresh } from '../../base/keepFresh';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { CurrencyId, getOwnedCount } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { ui } from '../../shell/ui';
import { CorvaskRewardsDlg, donationBadge } from './CorvaskRewardsDlg';

const step = 1000;
const helpStyle = { color: '#bda57b', wordWrap: true, fontSize: 21, leading: 6 } as const;

/**
 * The limits come from min; showMin is just written on the label. With cur 3500, max 10000 and min
 * 0 one may give 1000 to 6500.
 */
export type Donation = Pick<pb.CorvaskContributeInfoAck, 'cur' | 'max' | 'min' | 'showMin'>;

/** What may still be given: steps of a thousand, a higher minimum where there is one, and at last the rest. */
export const donationRange = ({ cur, max, min }: Donation) => ({
  min: Math.max(step, min),
  max: max - cur,
  step,
});

/** Ingots for the guild's castle siege. */
export class CorvaskDonateDlg extends BaseDialog {
  declare htmlInfo: HtmlText;
  declare inputGold: TextInput;
  declare lblMin: Label;
  declare lblMax: Label;
  declare lblCur: Label;
  declare btnDonate: Button;

  private readonly picker: AmountPicker;

  constructor(private donation: Donation) {
    super();
    this.picker = new AmountPicker(donationRange(donation));
  }

  protected override onCreate(): void {
    Object.assign(this.htmlInfo.style, helpStyle);
    this.htmlInfo.innerHTML = String(gameConf.corvaskContributeExplain);
    this.inputGold.on(NodeEvent.BLUR, this, this.takeTyped);
    this.showDonation();
    keepFresh(this, () => this.load());
  }

  private async load(): Promise<void> {
    this.take(await netService.sendAndWait(new pb.CorvaskContributeInfoReq()));
  }

  /** What the player has chosen stays where it may. */
  private take(donation: Donation): void {
    // The answer may come after the dialog has been closed.
    if (this.destroyed) return;
    // The displayed minimum stays the one that the dialog was opened with; the other numbers come
    // from the answer.
    this.donation = { ...donation, showMin: this.donation.showMin };
    this.picker.limit(donationRange(this.donation));
    this.showDonation();
  }

  private showDonation(): void {
    const { cur, max, showMin } = this.donation;
    this.lblMax.text = String(max);
    this.lblMin.text = String(showMin);
    this.lblCur.text = String(cur);
    // Once cur has reached max, nothing is left to give and the range ends at 0.
    this.btnDonate.disabled = this.picker.max === 0;
    this.showAmount();
  }

  private showAmount(): void {
    this.inputGold.text = String(this.picker.value);
  }

  private takeTyped(): void {
    const { picker, inputGold } = this;
    picker.value = inputGold.text;
    // The picker may hold something other than what was typed; the player is then told the range,
    // and the field shows the picker's value.
    if (Number(inputGold.text) !== picker.value) queueMessage(`可捐献${picker.min}至${picker.max}元宝`);
    this.showAmount();
  }

  protected onBtnMinClick(): void {
    this.picker.value = this.picker.min;
    this.showAmount();
  }
  protected onBtnMaxClick(): void {
    this.picker.value = this.picker.max;
    this.showAmount();
  }
  protected onBtnAddClick(): void {
    // Typed text counts first, so the step starts from what the field shows.
    this.takeTyped();
    this.picker.more();
    this.showAmount();
  }
  protected onBtnDelClick(): void {
    this.takeTyped();
    this.picker.less();
    this.showAmount();
  }

  protected async onBtnDonateClick(): Promise<void> {
    const val = this.picker.value;
    if (!val) return;
    // Without enough ingots nothing is sent: the player is told of the lack and the dialog closes.
    if (getOwnedCount(CurrencyId.INGOT) < val) {
      void gameGlobal.manager.show.showGoldLack();
      this.close();
      return;
    }
    if (!(await claim(new pb.CorvaskContributeReq({ val })))) return;
    const rewards = await ui.getDialog(CorvaskRewardsDlg);
    // If loading fails, the old numbers stay.
    const donation = await rewards?.loadDonation().catch(() => null);
    this.picker.value = this.picker.min;
    if (donation) this.take(donation);
  }

  /** Who has looked at it isn't reminded again in this run. */
  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    gameGlobal.manager.player.me.isOpenCorvask = true;
    // Sent after the flag is set, so that whoever checks the badge now finds it.
    eventBus.event(GameEvent.BADGE_UPDATE, donationBadge);
    super.destroy(destroyChildren);
  }
}
