/*
 * Shows today's payments, the steps they reach and, for some steps, a countdown to midnight. The
 * cumulative manager holds the state, and this page copies it into list entries each time it is
 * drawn. It draws after its first load, on each CUMULATIVE_LOADED event and after a claim.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { conditionKind } from '../../shell/constants/conditionKind';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueErrorMessage } from '../../shell/messages';
import { TimeUtil } from '../../shell/time/TimeUtil';
import type { CumulativeStep } from './CumulativeCellView';

/** What today's sum brings. */
export class CumulativeDayRechargeView extends View {
  override _modelEvents = [GameEvent.CUMULATIVE_LOADED];
  declare lblRecharge: Label;
  declare lblTicker: Label;
  declare lstReward: List;

  protected override async onCreate(): Promise<void> {
    await gameGlobal.manager.cumulative.prepareData().catch(() => {}); // the page then stays empty
    // The page can be closed while the data loads. A failed load is caught by the isGetData check
    // inside.
    if (!this.destroyed) this.onCumulativeLoaded();
  }

  onCumulativeLoaded(): void {
    const { cumulative } = gameGlobal.manager;
    if (!cumulative.isGetData) return;
    const ids = cumulative.getEveryDayRechargeArr();
    this.lblRecharge.text = `${cumulative.todayRecharge}元`;
    this.lstReward.data = ids.map((id): CumulativeStep => {
      // Ids come from rows of this same table, so the lookup finds its row.
      const row = Data.getEverydaySuccessivePay(id)!;
      return {
        id,
        needed: row.rechargCount,
        total: cumulative.todayRecharge,
        rewards: row.reward,
        status: cumulative.getStatus(id),
      };
    });
    this.showReset(ids[0]);
  }

  /**
   * Works from the status stored when the list was last drawn, so the list has to be rebuilt after
   * each change.
   */
  protected async onLstRewardCellChildClick(_event: unknown, index: number): Promise<void> {
    const { id, status } = this.lstReward.getItem(index) as CumulativeStep;
    if (status !== AwardStatus.claimable) {
      queueErrorMessage('未达到充值条件');
      return;
    }
    await gameGlobal.manager.cumulative.reqEverydayRechargeAward(id);
    // Claiming adds the id to the manager's list, and drawing again is what turns the step into a
    // claimed one.
    if (!this.destroyed) this.onCumulativeLoaded();
  }

  protected onBtnGotoClick(): void {
    gameGlobal.manager.link.goToRecharge();
  }

  /** Steps that belong to certain days of the server begin anew with each of them. */
  private showReset(firstId: number | undefined): void {
    // Looks at the first step alone and takes its conditions for those of the whole list. Without
    // a step or a day condition, lastDay is 0.
    const conditions = Data.getEverydaySuccessivePay(firstId ?? 0)?.time ?? [];
    const lastDay = conditions.find(({ key }) => key === conditionKind.untilServerDay)?.value ?? 0;
    // With 7 as the last day, the countdown still runs on day 7 and is left out on day 8.
    if (lastDay < gameGlobal.manager.player.me.kaifuDay) return;
    const end = () => (this.lblTicker.text = '');
    this.startCountdown(this.lblTicker, TimeUtil.getDayEndTime(), { format: 'HH:MM:ss 后重置', end });
  }
}
