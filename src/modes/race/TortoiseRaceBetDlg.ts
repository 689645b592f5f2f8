/*
 * Lets the player choose a racer and an amount, and places the bet. The amount lives in picker;
 * the buttons and the text field change it there and then call weigh, which writes it back to the
 * field and decides whether a question comes before the bet. The limits depend on what is already
 * bet and on the ingots owned, so they are worked out again after a bet and at each push of the
 * bets. The dialog closes itself when the race starts.
 */
import { gameConf } from '#data';
import { type Box, type Label, NodeEvent, type TextInput } from '#engine';
import { AmountPicker, type AmountRange } from '../../base/AmountPicker';
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import { CurrencyId, getOwnedCount } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { playerConfirms, queueMessage } from '../../shell/messages';
import { serverTime } from '../../shell/time/serverTime';
import { type BetRange, betCap, riskOf } from './bets';
import { raceBattle } from './raceBattle';

const racers = 4;

/** Ingots on one of the racers. */
export class TortoiseRaceBetDlg extends BaseDialog {
  override _modelEvents = [
    GameEvent.TORTOISE_BET_INFO_UPDATE,
    GameEvent.TORTOISE_BET_CLOSE,
    GameEvent.TORTOISE_BET_DLG_COUNTDOWN_UPDATE,
  ];
  declare lstBet: List;
  declare lblBetTarget: Label;
  declare lblBetNum: TextInput;
  declare lblBetTips: Label;
  declare boxTime: Box;
  declare lblTime: Label;

  /**
   * The limits of one race as configured. betRange narrows the upper one to what the player can
   * still put in.
   */
  private readonly range: BetRange = {
    min: Number(gameConf.tortoiseInvestMin),
    max: Number(gameConf.tortoiseInvestMax),
  };
  private readonly picker = new AmountPicker({});
  /**
   * Set by weigh and cleared once the player has agreed, so the same amount is not asked about
   * twice.
   */
  private asksFirst = false;

  constructor(private readonly racer = 0) {
    super();
  }

  private get manager() {
    return gameGlobal.manager.tortoiseRace;
  }

  protected override onCreate(): void {
    this.lstBet.data = Array.from({ length: racers }, (_, index) => index);
    this.lstBet.selectedIndex = this.racer;
    this.lblBetNum.on(NodeEvent.BLUR, this, this.onAmountTyped);
    // Gives the picker its range and amount, which weigh reads next.
    this.beginAnew();
    this.weigh();
    this.onTortoiseBetDlgCountDownUpdate();
    // The answer comes later, through onTortoiseBetInfoUpdate, and may change the limits set
    // above.
    this.manager.reqGetBetInfo();
  }

  // ---------------------------------------------------------------- racers

  protected onLstBetSelect(index: number): void {
    if (index < 0) return;
    this.lblBetTarget.text = `给${this.manager.getPigNameByIndex(index)}投资`;
    // Redraws the rows, since each lights its background only while it is the chosen one.
    this.lstBet.refresh();
  }

  onTortoiseBetInfoUpdate(): void {
    this.lstBet.refresh();
    this.picker.limit(this.betRange);
    // A push must not overwrite what the player is typing; the text is taken over when the field
    // loses focus.
    if (!this.lblBetNum.focus) this.lblBetNum.text = String(this.picker.value);
  }

  // ---------------------------------------------------------------- the amount

  private get betRange(): AmountRange {
    // Goes by the race's limit, the bets already placed in it and the ingots owned, so a kept
    // result would be outdated after a bet.
    const max = betCap(this.range, this.manager.singleRaceBetNum, getOwnedCount(CurrencyId.INGOT));
    return { min: this.range.min, max, step: Number(gameConf.tortoiseInvestOnce) };
  }
  private beginAnew(): void {
    this.picker.reset(this.betRange);
    this.lblBetNum.text = String(this.picker.value);
  }

  /** The player has chosen another amount. */
  private weigh(): void {
    const { value } = this.picker;
    this.lblBetNum.text = String(value);
    // The whole stake counts, not this bet alone: 300 on top of 200 is weighed as 500.
    const risk = riskOf(value + this.manager.singleRaceBetNum, this.range.max);
    this.asksFirst = risk === 'ask';
    if (risk !== 'none') this.lblBetTips.visible = true;
  }

  /**
   * This and the next three handlers change the picker first and then weigh, which shows the new
   * amount and renews asksFirst.
   */
  protected onBtnMinusClick(): void {
    this.picker.less();
    this.weigh();
  }
  protected onBtnPlusClick(): void {
    this.picker.more();
    this.weigh();
  }
  protected onBtnMinClick(): void {
    this.picker.value = this.picker.min;
    this.weigh();
  }
  protected onBtnMaxClick(): void {
    this.picker.value = this.picker.max;
    this.weigh();
  }

  /** What is typed counts once it is whole: the first digit alone would be too little. */
  private onAmountTyped(): void {
    const { picker, lblBetNum } = this;
    picker.value = lblBetNum.text;
    // If the picker has settled on another number than was typed, the player is told the range,
    // and weigh then shows the number that counts.
    if (Number(lblBetNum.text) !== picker.value) queueMessage(`可投资${picker.min}至${picker.max}元宝`);
    this.weigh();
  }

  // ---------------------------------------------------------------- betting

  protected async onBtnBetClick(): Promise<void> {
    const { manager, picker, range } = this;
    // Taken before any question is asked, so the amount agreed to is the amount sent.
    const amount = picker.value;
    if (!raceBattle()) this.close();
    else if (!manager.checkCanBet()) return;
    else if (manager.singleRaceBetNum > range.max - range.min) queueMessage('本场比赛投资已达上限');
    else if (getOwnedCount(CurrencyId.INGOT) < range.min) void gameGlobal.manager.show.showGoldLack();
    else if (!amount) queueMessage('投资金额不能为0');
    else if (!this.asksFirst || (await this.agrees(amount))) await this.bet(amount);
  }

  private async agrees(amount: number): Promise<boolean> {
    const total = amount + this.manager.singleRaceBetNum;
    const question = `本次投资消耗元宝${amount}<br/>累计投入元宝将达到${total}，要投资吗？`;
    const isSure = await playerConfirms(question);
    if (isSure) this.asksFirst = false;
    // The race may start while the question is open and close this dialog; then a yes no longer
    // places a bet.
    return isSure && !this.destroyed;
  }

  private async bet(amount: number): Promise<void> {
    const isTaken = await this.manager.reqTortoiseBet(this.lstBet.selectedIndex, amount);
    // A bet that failed keeps its amount, so that the player can try again.
    if (isTaken && !this.destroyed) this.beginAnew();
  }

  // ---------------------------------------------------------------- the end of the bets

  onTortoiseBetDlgCountDownUpdate(): void {
    const { manager, boxTime, lblTime } = this;
    // The manager sets the target to 0 once the race has begun, which hides the box.
    boxTime.visible = manager.countDownTargetTime > serverTime();
    if (!boxTime.visible) return;
    const end = (): void => {
      boxTime.visible = false;
    };
    this.startCountdown(lblTime, manager.countDownTargetTime, { end });
  }

  onTortoiseBetClose(): void {
    this.close();
  }
}
