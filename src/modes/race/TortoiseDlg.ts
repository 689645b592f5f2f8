/*
 * Shows the way into the race and keeps its parts in step with the race manager. The dialog asks
 * for joins, race state and bets when it opens; the answers change the manager, whose events then
 * lead back to onTortoiseGameTimesUpdate and showStage. The stage decides between countdown, join
 * button and notices, while joins is the dialog's own copy of the count and is corrected by each
 * sync. A click on the join button checks everything again, since the stage may have moved on
 * since it was drawn.
 */
import { gameConf } from '#data';
import type { Box, HtmlText, Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { CurrencyId, checkCostWithSubstitute } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { showInMiddle } from '../../shell/listLayout';
import { queueMessage } from '../../shell/messages';
import { parseItemInfos } from '../../shell/text/parseItemInfos';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';
import { wantsAnotherTry } from '../wantsAnotherTry';

const rulesStyle = { color: '#bda57b', fontSize: 22, leading: 11, wordWrap: true } as const;
/** Of the joins that are left, beside the button that buys one and alone. */
const countX = { withButton: 0, alone: 26 } as const;

/** The way to the race: its rules, the day's gifts, and the joins that are left. */
export class TortoiseDlg extends BaseDialog {
  override _modelEvents = [
    GameEvent.TORTOISE_GAME_TIMES_UPDATE,
    GameEvent.TORTOISE_BUY_TIMES_SUCCESS,
    GameEvent.TORTOISE_BTN_STATE_UPDATE,
    GameEvent.TORTOISE_BET_INFO_UPDATE,
    GameEvent.ZERO_TIME_REFRESH,
  ];
  declare divInfo: HtmlText;
  declare lstItem: List;
  declare lblTimes: Label;
  declare btnAdd: Button;
  declare boxRemainTImes: Box;
  declare lblHuifu: Label;
  declare lblRecoverTime: Label;
  declare boxCountdown: Box;
  declare fontCountdown: Label;
  declare btnJoin: Button;
  declare lblRacing: Label;
  declare lblOver: Label;

  /** Unknown until the server has told. */
  private joins: number | undefined;

  private get manager() {
    return gameGlobal.manager.tortoiseRace;
  }

  protected override onCreate(): void {
    const { divInfo, manager } = this;
    Object.assign(divInfo.style, { ...rulesStyle, width: divInfo.width });
    divInfo.innerHTML = gameConf.tortoiseExplain;
    this.showGifts();
    // Drawn at once from what the manager knows; the answers to the requests below redraw it
    // through the events.
    this.showStage();
    keepFresh(this, () => Promise.all([manager.reqCanJoinRace(), manager.reqSyncRaceTimes()]));
    manager.reqGetDailyRaceEnd();
    manager.reqGetBetInfo();
  }

  onZeroTimeRefresh(): void {
    this.showGifts();
    this.showStage();
  }

  private showGifts(): void {
    const days = gameConf.tortoiseRewardInfo1.split('|');
    // From the last list on, the gifts stay the same: with 7 lists, day 3 takes index 2 and day 9
    // takes index 6.
    const day = Math.min(gameGlobal.manager.player.me.kaifuDay, days.length);
    const gifts = parseItemInfos(days[day - 1] ?? '');
    showInMiddle(
      this.lstItem,
      gifts.filter(({ key }) => key > 0),
    );
  }

  // ---------------------------------------------------------------- joins

  onTortoiseGameTimesUpdate(nextTimestamp: number, times: number): void {
    // A join can be bought only below the full count. If that is 3, then 2 joins show the button
    // with the count at x 0, and 3 joins hide it and move the count to x 26.
    const isShort = times < Number(gameConf.tortoiseParticipateTimes);
    this.showJoins(times);
    this.btnAdd.visible = isShort;
    this.boxRemainTImes.x = isShort ? countX.withButton : countX.alone;
    const recoversAt = nextTimestamp * MS_PER_SECOND;
    // Stopped before the early return below, or an old countdown could still run out and add a
    // join that the new count holds already.
    this.stopCountdown(this.lblRecoverTime);
    // The server tells seconds, the clock milliseconds. A time that has passed, such as 0, means
    // that no join is on its way, and both labels hide.
    this.lblHuifu.visible = this.lblRecoverTime.visible = recoversAt > serverTime();
    if (!this.lblHuifu.visible) return;
    this.startCountdown(this.lblRecoverTime, recoversAt, {
      end: () => {
        this.lblHuifu.visible = this.lblRecoverTime.visible = false;
        // The new join is shown without waiting; the sync after it brings the server's own count
        // and the next recovery time.
        this.showJoins(times + 1);
        void this.manager.reqSyncRaceTimes();
      },
    });
  }

  private showJoins(joins: number): void {
    this.joins = joins;
    this.lblTimes.text = String(joins);
  }

  onTortoiseBuyTimesSuccess(): void {
    // Adds the bought join at once. While the count is unknown there is nothing to add to, and the
    // sync that follows each purchase tells it.
    if (this.joins !== undefined) this.showJoins(this.joins + 1);
  }

  protected async onBtnAddClick(): Promise<void> {
    // A refusal has told the player.
    const answer = await this.manager.reqGameTimesInfo().catch(() => null);
    // The dialog may have been closed while the answer was on its way.
    if (!answer || this.destroyed) return;
    const { price } = answer;
    if (!(await wantsAnotherTry(price))) return;
    if (checkCostWithSubstitute(CurrencyId.INGOT, CurrencyId.INGOT, price))
      await this.manager.reqBuyGameTimes();
    else void gameGlobal.manager.show.showGoldLack();
  }

  // ---------------------------------------------------------------- the next race

  onTortoiseBtnStateUpdate(): void {
    this.showStage();
  }
  onTortoiseBetInfoUpdate(): void {
    this.showStage();
  }

  /** Before the bets one waits, then one may go there; a race that runs only takes back who has bet on it. */
  private showStage(): void {
    const { manager } = this;
    const { stage, until } = manager.times;
    // Someone without a bet cannot enter a race that runs, so the button gives way to a notice.
    const isLeftOut = stage === 'running' && !manager.checkMeIsBetted();
    this.boxCountdown.visible = stage === 'waiting';
    this.lblRacing.visible = isLeftOut;
    this.lblOver.visible = stage === 'over';
    // What remains is betting, closed, and running with a bet of one's own. The badge goes with
    // the button.
    this.btnJoin.visible = this.btnJoin.badge = stage !== 'waiting' && stage !== 'over' && !isLeftOut;
    if (stage === 'waiting') this.startCountdown(this.fontCountdown, until);
    else this.stopCountdown(this.fontCountdown);
  }

  protected onBtnJoinClick(): void {
    const { manager } = this;
    // The order of the checks matters. A race that runs comes first, so that who has bet on it
    // gets back in without a look at the joins left. Then no joins left stops the player unless
    // canJoinRace is set; a count that is still unknown stops nobody. If no case fits, the screen
    // was behind the time and is only redrawn.
    const isRacing = manager.checkIsRancing();
    const hasBet = manager.checkMeIsBetted();
    if (isRacing && !hasBet) {
      queueMessage('比赛已经开始,您未进行投资,无法进入');
      this.showStage();
    } else if (isRacing) manager.joinRace();
    else if (this.joins !== undefined && this.joins <= 0 && !manager.canJoinRace)
      queueMessage('剩余进入次数不足');
    else if (manager.checkAllDailyRaceBegun()) queueMessage('今日比赛已全部结束');
    else if (manager.checkIsBeginBetTime()) manager.joinRace();
    else this.showStage();
  }
}
