/*
 * Runs the page of the investment wheel: the button with its stake, the log of wins, the turning
 * arrow and the lamps. The manager holds the data, and this view redraws from it on load, log and
 * badge events. A click asks the server first; its answer fixes the segment, and the arrow then
 * only plays that result. While isTurning is set, redraws of button and log are held back, and
 * rest makes up for them. The goods won are kept in `won` until the arrow stops or the view is
 * destroyed.
 */
import { Data } from '#data';
import { type Box, type Label, now, Tween, timers } from '#engine';
import type { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import { itemSkin } from '../../base/itemSkin';
import { LogRoller } from '../../base/LogRoller';
import { View } from '../../base/View';
import { checkItemEnough } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueErrorMessage, TEXT_ACTIVITY_ENDED } from '../../shell/messages';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { LayerId } from '../../shell/UILayer';
import { highlightAt, segmentOf, targetAngle } from './segments';

const badge = 52;
const lamps = 29;
const hits = 9;
/**
 * Rates are told in parts of 10,000: 15,000 reads as 1.5倍.
 */
const whole = 10_000;
const [logWidth, logHeight] = [548, 104];
const [stepMs, stepsLeft, closeEnough] = [30, 45, 4];
const [chaseMs, lampInMs, lampOutMs] = [33, 300, 100];
const [blinks, firstFrameMs, secondFrameMs] = [3, 300, 600];
const allDone = '今日投资已完成';
/** Stakes are multiplied by where the arrow stops. */
export class TurntableInvestView extends View {
  /**
   * Each of these events has a handler below that is named after it.
   */
  override _modelEvents = [
    GameEvent.TURNTABLE_INVEST_LOG_UPDATE,
    GameEvent.TURNTABLE_INVEST_DATA_LOAD,
    GameEvent.BADGE_UPDATE,
  ];
  declare boxLog: Box;
  declare boxLogContent: Box;
  declare lblTodayValue: Label;
  declare lblTime: Label;
  declare lblNeed: Label;
  declare lblCostVal: Label;
  declare imgCost: ImageView;
  declare btnTurn: Button;
  declare imgArrow: ImageView;
  declare imgSel0: ImageView;
  declare imgSel1: ImageView;
  declare imgLight0: ImageView;
  declare imgLight1: ImageView;
  declare boxLight0: Box;
  declare boxLight1: Box;
  private logRoller!: LogRoller<pb.TurntableInvestLog>;
  private isTurning = false;
  private target = 0;
  private steppedAt = 0;
  private nextLamp = 0;
  /** Won already, and shown when the arrow stands still. */
  private won: pb.Goods | undefined;

  protected override async onCreate(): Promise<void> {
    const { turntableInvest } = gameGlobal.manager;
    this.boxLog.scrollRect = { x: 0, y: 0, width: logWidth, height: logHeight };
    this.logRoller = new LogRoller(this.boxLogContent);
    for (const part of [this.imgSel1, this.imgLight1, this.boxLight0, this.boxLight1]) part.visible = false;
    await turntableInvest.prepareData(false).catch(() => {}); // the page then stays as it is
    if (!this.destroyed && turntableInvest.isDataLoaded) this.onTurntableInvestDataLoad();
  }

  onTurntableInvestDataLoad(): void {
    const { turntableInvest } = gameGlobal.manager;
    this.startCountdown(this.lblTime, turntableInvest.endTime, {
      format: 'D天 HH:MM:ss',
      // Draws the button anew as ended. During a spin this is skipped, and rest does it
      // afterwards.
      end: () => this.onBadgeUpdate(badge),
    });
    this.showButton();
    this.onTurntableInvestLogUpdate();
  }

  onTurntableInvestLogUpdate(): void {
    // A copy: the player's own win is not to be read while the wheel turns.
    if (!this.isTurning) this.logRoller?.show([...gameGlobal.manager.turntableInvest.rewardLogs]);
  }

  /** Comes with every payment, too. */
  onBadgeUpdate(...badges: number[]): void {
    if (badges.includes(badge) && !this.isTurning) this.showButton();
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    // Must happen even in the middle of a spin: the layers outlive this view and would otherwise
    // stay deaf to touch. The goods already won are shown now, since the arrow will not arrive any
    // more.
    this.letTouch(true);
    this.showWon();
    timers.clearAll(this);
    super.destroy(destroyChildren);
  }

  // ---------------------------------------------------------------- the button

  private showButton(): void {
    const { turntableInvest } = gameGlobal.manager;
    const { pickupIndex, todayCanId, maxInvestId, totalRecharge, isDataLoaded } = turntableInvest;
    if (!isDataLoaded) return;
    this.lblTodayValue.text = `${totalRecharge}元`;
    const isOver = turntableInvest.isEnd();
    // Locked when all unlocked grades are spun. With 2 spun and 2 unlocked, the label names the
    // payment for grade 3; if 2 is also the last grade, it says that all is done.
    const isLocked = isOver || pickupIndex >= todayCanId;
    this.btnTurn.gray = isLocked;
    this.btnTurn.badge = turntableInvest.checkBadge();
    this.lblNeed.visible = isLocked;
    const next = Math.max(todayCanId + 1, 1);
    const needed = Data.getTurntableInvestment(Math.min(next, maxInvestId));
    this.lblNeed.text = isOver ? TEXT_ACTIVITY_ENDED : next <= maxInvestId ? needText(needed) : allDone;
    // After the last spin there is no next row, so the stake of the needed grade stays on show.
    const stake = (Data.getTurntableInvestment(pickupIndex + 1) ?? needed)?.cost;
    this.lblCostVal.text = formatBigNumber(stake?.value ?? 0);
    this.imgCost.skin = itemSkin(stake?.key);
    this.showMultiples(Math.min(pickupIndex + 1, maxInvestId));
  }

  /** Each segment bears what the server pays there. */
  private showMultiples(id: number): void {
    const rates = Data.getTurntableInvestment(id)?.turntables ?? [];
    for (let hit = 0; hit < hits; hit++) {
      // Rates come in the order of the server's hits, and segmentOf finds the label for each. A
      // missing or zero rate clears the label.
      const label = this.getPart<Label>(`lblRate${segmentOf(hit)}`);
      const rate = rates[hit]?.value;
      label.text = rate ? `${rate / whole}倍` : '';
    }
  }

  protected onBtnTurnClick(): void {
    const { turntableInvest } = gameGlobal.manager;
    const { pickupIndex, todayCanId, maxInvestId } = turntableInvest;
    const row = Data.getTurntableInvestment(pickupIndex + 1);
    // The checks go from the general to the particular, so the player gets the message that
    // matters first. The stake is checked last, when a spin is otherwise allowed.
    if (this.isTurning || !turntableInvest.isDataLoaded) return;
    if (turntableInvest.isEnd()) queueErrorMessage(TEXT_ACTIVITY_ENDED);
    else if (pickupIndex >= maxInvestId || !row?.cost) queueErrorMessage(allDone);
    else if (pickupIndex >= todayCanId) queueErrorMessage(needText(row));
    else if (checkItemEnough(row.cost.key, row.cost.value, { tip: true })) void this.spin(row.id);
  }

  // ---------------------------------------------------------------- the spin

  private async spin(id: number): Promise<void> {
    // Set before the request, so that a second click during the wait does nothing and the log does
    // not give away the win.
    this.isTurning = true;
    const answer = await gameGlobal.manager.turntableInvest.reqTurntable(id);
    this.won = answer?.goodsChanges;
    // Closed while waiting: destroy ran before the goods were known, so they are shown here.
    if (this.destroyed) {
      this.showWon();
      return;
    }
    if (!answer) {
      this.rest();
      return;
    }
    // Locked only after a good answer; from here on turn or destroy unlocks it again.
    this.letTouch(false);
    // The full turns of earlier spins are dropped. The target must lie ahead of this angle, as
    // turn stops as soon as the gap is 4 degrees or less.
    this.imgArrow.rotation %= 360;
    this.target = targetAngle(answer.hitIndex, Math.random());
    this.startLamps();
    this.steppedAt = now();
    timers.loop(stepMs, this, this.turn);
  }

  /** A slow frame catches up. */
  private turn(): void {
    const { imgArrow, target } = this;
    this.highlight(imgArrow.rotation);
    // One step for each 30 ms gone by: a call after 95 ms makes three and leaves 5 ms for the
    // next. A step covers 1/45 of the remaining way, so the arrow slows down: with 1800 degrees to
    // go it moves 40, then about 39.
    for (; this.steppedAt + stepMs <= now(); this.steppedAt += stepMs)
      imgArrow.rotation += (target - imgArrow.rotation) / stepsLeft;
    // Steps that shrink like this would never quite arrive, so the last 4 degrees are jumped.
    if (target - imgArrow.rotation > closeEnough) return;
    timers.clear(this, this.turn);
    imgArrow.rotation = target % 360;
    this.highlight(imgArrow.rotation);
    this.blink();
    this.letTouch(true);
    this.rest();
    this.showWon();
  }

  private rest(): void {
    this.isTurning = false;
    this.onTurntableInvestLogUpdate();
    this.showButton();
  }

  private showWon(): void {
    const { won } = this;
    // Emptied before showing, so that a later destroy does not show the same goods twice.
    this.won = undefined;
    if (won) void gameGlobal.manager.show.popReceiveRewardsDlg(won);
  }

  private highlight(angle: number): void {
    const rotation = highlightAt(angle);
    // Null picks the first pair of pictures, which are not rotated; an angle picks the second pair
    // and turns it there.
    this.imgSel0.visible = this.imgLight0.visible = rotation === null;
    this.imgSel1.visible = this.imgLight1.visible = rotation !== null;
    this.imgSel1.rotation = this.imgLight1.rotation = rotation ?? 0;
  }

  /** Nobody leaves or opens anything while the wheel turns. */
  private letTouch(on: boolean): void {
    for (const layer of [LayerId.main, LayerId.scene]) BaseDialog.manager.getLayer(layer).mouseEnabled = on;
  }

  // ---------------------------------------------------------------- lamps around the wheel

  private get lampImages(): ImageView[] {
    return Array.from({ length: lamps }, (_, index) => this.getPart<ImageView>(`imgL${index}`));
  }

  private startLamps(): void {
    // The blinking of the last spin may still be running and would hide the boxes again.
    timers.clear(this, this.showFrame);
    this.boxLight0.visible = this.boxLight1.visible = true;
    for (const lamp of this.lampImages) lamp.alpha = 0;
    timers.loop(chaseMs, this, this.lightNextLamp);
  }

  private lightNextLamp(): void {
    // The count runs on through later spins, and the remainder brings it back to lamp 0 after lamp
    // 28. A lamp needs 400 ms to come and go and a new one starts every 33 ms, so about twelve
    // glow at once.
    const lamp = this.lampImages[this.nextLamp++ % lamps]!;
    const complete = () => Tween.to(lamp, { alpha: 0 }, lampOutMs);
    Tween.to(lamp, { alpha: 1 }, lampInMs, { replace: true, complete });
  }

  private blink(): void {
    timers.clear(this, this.lightNextLamp);
    for (const lamp of this.lampImages) {
      // A fade still under way would darken the lamp again after it is set to full.
      Tween.clearAll(lamp);
      lamp.alpha = 1;
    }
    this.showFrame(0);
  }

  /** Both frames of lamps take turns. */
  private showFrame(frame: number): void {
    // Frames 0 to 5 alternate between the boxes, 300 ms for the first and 600 ms for the second,
    // which makes 2.7 seconds. Frame 6 hides both and sets no further timer.
    const isOver = frame >= 2 * blinks;
    this.boxLight0.visible = !isOver && frame % 2 === 0;
    this.boxLight1.visible = !isOver && frame % 2 === 1;
    if (!isOver) timers.once(frame % 2 ? secondFrameMs : firstFrameMs, this, this.showFrame, [frame + 1]);
  }
}

const needText = (row: Data.TurntableInvestment | null): string =>
  `今日累计充值${row?.grade ?? 0}元可参与投资`;
