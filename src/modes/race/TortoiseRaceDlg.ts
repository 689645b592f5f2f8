/*
 * Lies over the track from the wait before the start to the last arrival, and drives the glide of
 * the racers while it is open. The manager's events bring countdown, speeds, bets and arrivals;
 * the dialog passes the countdown on to the bet dialog and closes that at the start. While a race
 * runs, showState and the server's answers form a loop that asks for the state a few times.
 * Opening starts the manager's loop for the racers, and destroy stops it and clears what belonged
 * to this race.
 */
import { gameConf, openTypeKey } from '#data';
import { type Box, Ease, type ImageBase, type Label, Tween } from '#engine';
import type { Button } from '../../base/component/Button';
import type { List } from '../../base/component/List';
import { FightViewDlg } from '../../battle/FightViewDlg';
import { openScreen } from '../../core/link/openScreen';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { playerConfirms } from '../../shell/messages';
import { randomInt } from '../../shell/randomInt';
import { MS_PER_SECOND } from '../../shell/time/units';
import { ui } from '../../shell/ui';
import { openBets } from './openBets';
import { TortoiseTransmitTipDlg } from './TortoiseTransmitTipDlg';

const racers = 4;
/** The race state is asked for again while a race runs. */
const questions = { most: 3, everyMs: 5000 } as const;
const banner = { fadeMs: 500, shownMs: 3000, retryMs: 500 } as const;

/** Over the track: the racers, the time to the start, and who has reached the goal. */
export class TortoiseRaceDlg extends FightViewDlg {
  override moduleKey = openTypeKey.tortoiseRace;
  override _modelEvents = [
    GameEvent.TORTOISE_BET_INFO_UPDATE,
    GameEvent.TORTOISE_COUNTDOWN_UPDATE,
    GameEvent.TORTOISE_SPEED_UPDATE,
    GameEvent.TORTOISE_BTN_STATE_UPDATE,
    GameEvent.TORTOISE_REACH_END,
  ];
  declare lstTopRank: List;
  declare boxTime: Box;
  declare lblTime: Label;
  declare imgEndTip: Box;
  declare imgEndRank: ImageBase;
  declare imgEndBorder: ImageBase;
  declare imgEndHead: ImageBase;
  declare imgEndNum: ImageBase;
  declare btnBet: Button;
  declare btnShaoHou: Button;

  /**
   * Not set back, so the limit holds for as long as the dialog lives.
   */
  private asked = 0;
  /**
   * True from the moment a question is scheduled until the next news of the state, so that two
   * never wait at once.
   */
  private isAsking = false;
  private isBannerShown = false;
  /** Only one prompt a race leads to the start line. */
  private hasPrompted = false;

  private get manager() {
    return gameGlobal.manager.tortoiseRace;
  }

  protected override onCreate(): void {
    const { manager } = this;
    this.lstTopRank.data = Array.from({ length: racers }, (_, index) => index);
    // Drawn once and kept in the manager, so that reopening the dialog begins with the same racer.
    // The manager sets it back below 0 shortly before a start.
    if (manager.curRoundSelect < 0) manager.curRoundSelect = randomInt(0, racers - 1);
    manager.reqGetBetInfo();
    manager.startLerpLoop();
    // Passes false because opening the screen outside the betting time is no mistake to be told
    // about.
    if (manager.checkCanBet(false)) openBets(this.preferredRacer);
    this.onTortoiseCountDownUpdate();
  }

  /** The one that the player has bet on last, else the one that this race began with. */
  private get preferredRacer(): number {
    const { tortoiseBetsInfo, curRoundSelect } = this.manager;
    // The number drawn may have been set back to -1 while the dialog is open; racer 0 then takes
    // its place.
    return tortoiseBetsInfo.findLast(({ myBet }) => myBet > 0)?.index ?? Math.max(0, curRoundSelect);
  }

  onTortoiseBetInfoUpdate(): void {
    this.lstTopRank.refresh();
  }
  onTortoiseSpeedUpdate(): void {
    this.lstTopRank.refresh();
  }

  // ---------------------------------------------------------------- before the start

  onTortoiseCountDownUpdate(): void {
    const { manager } = this;
    // Comes before the early return, so that the time box also hides when the countdown is at 0.
    this.showState();
    const { countDown, countDownTargetTime: startsAt } = manager;
    if (!countDown) return;
    eventBus.event(GameEvent.TORTOISE_BET_DLG_COUNTDOWN_UPDATE);
    this.startCountdown(this.lblTime, startsAt, { end: this.onStart });
    // The offer comes when the bets close: with 60 seconds and a start at 12:00:00 that is
    // 11:59:00. This countdown has no label, it only waits.
    const promptAt = startsAt - Number(gameConf.tortoiseBetStopTime) * MS_PER_SECOND;
    if (!this.hasPrompted) this.startCountdown(null, promptAt, { end: this.offerTransfer });
  }

  private onStart(): void {
    this.boxTime.visible = false;
    // Cleared before the event, so that whoever reads the countdown from now on finds 0.
    this.manager.countDownTargetTime = 0;
    eventBus.event(GameEvent.TORTOISE_BET_CLOSE);
  }

  private offerTransfer(): void {
    const { manager } = this;
    const { countDown } = manager;
    // Each countdown push before the prompt sets this wait up anew, and the race may have begun by
    // the time it ends.
    if (this.hasPrompted || !countDown) return;
    this.hasPrompted = true;
    const action = (): void => manager.rptTortoiseUserJump();
    void ui.popup(TortoiseTransmitTipDlg, {
      params: ['比赛即将开始，是否传送到起点位置', countDown, action],
    });
  }

  // ---------------------------------------------------------------- the race

  onTortoiseBtnStateUpdate(): void {
    this.isAsking = false;
    this.showState();
  }

  private showState(): void {
    const isRacing = this.manager.checkIsRancing();
    this.boxTime.visible = !isRacing && this.manager.countDown > 0;
    // Who has not bet could not come back.
    this.btnShaoHou.visible = this.btnBet.visible = !isRacing;
    // The loop runs from here by the timer to askForState, and by the server's push through
    // onTortoiseBtnStateUpdate back to here. Each round takes at least 5 seconds, and after 3
    // questions it ends.
    if (!isRacing || this.isAsking || this.asked >= questions.most) return;
    this.isAsking = true;
    this.asked++;
    this.timerOnce(questions.everyMs, this.askForState);
  }
  private askForState(): void {
    this.manager.reqGetDailyRaceEnd();
  }

  /** While one racer is cheered, the newest of the next ones waits. */
  onTortoiseReachEnd(racer: number, rank: number): void {
    if (this.isBannerShown) {
      this.timerOnce(banner.retryMs, this.onTortoiseReachEnd, [racer, rank]);
      return;
    }
    this.isBannerShown = true;
    const number = racer + 1;
    this.imgEndRank.skin = `tortoiseRace/img_no${rank}.png`;
    this.imgEndBorder.skin = `tortoiseRace/img_kuang_${number}.png`;
    this.imgEndHead.skin = `tortoiseRace.d/${this.manager.fileName}/headIco_${number}.png`;
    this.imgEndNum.skin = `tortoiseRace/img_${number}.png`;
    const { imgEndTip } = this;
    imgEndTip.visible = true;
    imgEndTip.alpha = 0;
    Tween.to(imgEndTip, { alpha: 1 }, banner.fadeMs, { ease: Ease.linear });
    const complete = (): void => {
      this.isBannerShown = imgEndTip.visible = false;
    };
    // The wait counts from the start of the fade-in: 500 and 3000 make 3500 ms, and the banner is
    // gone after 4000.
    const delayMs = banner.fadeMs + banner.shownMs;
    Tween.to(imgEndTip, { alpha: 0 }, banner.fadeMs, { ease: Ease.linear, delayMs, complete });
  }

  // ---------------------------------------------------------------- buttons

  protected onBtnBetClick(): void {
    openBets(this.preferredRacer);
  }
  protected onLstTopRankCellChildClick(_event: unknown, index: number): void {
    openBets(index);
  }

  protected onBtnCanyuClick(): void {
    // The list is empty until the server has sent the reward rows.
    void openScreen('TortoiseRaceCanyujiangDlg', 'popup', {
      params: [this.manager.participationAwards],
    });
  }

  /**
   * Leaves without a question, unlike the close button; this button shows only while no race runs.
   */
  protected onBtnShaoHouClick(): void {
    gameGlobal.manager.fight.exitCopy();
  }

  protected override async onBtnCloseClick(): Promise<void> {
    const question = '比赛开始后，没有下注的玩家将无法返回副本，是否退出？';
    // The dialog may have gone while the question was open, and then there is no copy left to
    // leave.
    if ((await playerConfirms(question)) && !this.destroyed) gameGlobal.manager.fight.exitCopy();
  }

  override destroy(destroyChildren = true): void {
    // The manager outlives this dialog and is shared, so a second call must not clear it again.
    if (this.destroyed) return;
    this.manager.closeLerpLoop();
    this.manager.clearBeforeRaceInfo();
    super.destroy(destroyChildren);
  }
}
