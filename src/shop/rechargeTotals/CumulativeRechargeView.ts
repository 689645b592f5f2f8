/*
 * Shows the activity's time span, the player's total and one row for each threshold, and redeems a
 * row whose reward can be claimed. Opening the view, both model events and a finished redemption
 * all lead to the same reload, which fetches the player's record and rebuilds the list from it.
 * Each row carries the status of that rebuild, so a click is judged by the row and by a new look
 * at whether the activity is open.
 */
import type { Label } from '#engine';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import { ActivityKind } from '../../core/activity/ActivityKind';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueErrorMessage, TEXT_ACTIVITY_ENDED } from '../../shell/messages';
import { MS_PER_SECOND, SERVER_ZONE_MS } from '../../shell/time/units';
import type { CumulativeStep } from './CumulativeCellView';

const redeemStep = 1;
/** Codes of the server's activities. */
const statusOfCode = [AwardStatus.none, AwardStatus.claimable, AwardStatus.claimed];

/** What all payments within a time bring together. */
export class CumulativeRechargeView extends View {
  override _modelEvents = [GameEvent.ACTIVITY_CONDITION_CHANGED, GameEvent.AI_ACTIVITY_LOADED];
  declare lblTime: Label;
  declare lblRecharge: Label;
  declare lstReward: List;

  protected override onCreate(): void {
    void this.showSteps();
  }

  onActivityConditionChanged(): void {
    void this.showSteps();
  }
  onAiActivityLoaded(): void {
    void this.showSteps();
  }

  protected async onLstRewardCellChildClick(_event: unknown, index: number): Promise<void> {
    const { id, status } = this.lstReward.getItem(index) as CumulativeStep;
    const { activity } = this;
    if (status !== AwardStatus.claimable || !activity) {
      queueErrorMessage(activity ? '未达到充值条件' : TEXT_ACTIVITY_ENDED);
      return;
    }
    await gameGlobal.manager.aiActivity.reqActivityRedeem(activity.activityId, redeemStep, id);
    if (!this.destroyed) await this.showSteps();
  }

  protected onBtnGotoClick(): void {
    gameGlobal.manager.link.goToRecharge();
  }

  /** None before it begins and after it ends. */
  private get activity() {
    const { cumulative, aiActivity } = gameGlobal.manager;
    return cumulative.checkActivityOpen()
      ? aiActivity.getActivityByType(ActivityKind.CUMULATIVE_RECHARGE)
      : undefined;
  }

  private async showSteps(): Promise<void> {
    const { activity } = this;
    const { aiActivity } = gameGlobal.manager;
    // A failed request counts as no record, so the labels and the list are emptied just as they
    // are when the activity is closed.
    const record = activity && (await aiActivity.getMyActivity(activity.activityId).catch(() => undefined));
    if (this.destroyed) return;
    if (!activity || !record) {
      this.lblTime.text = this.lblRecharge.text = '';
      this.lstReward.data = [];
      return;
    }
    this.lblTime.text = `活动时间:${dateOf(activity.startTime)}-${dateOf(activity.endTime)}`;
    this.lblRecharge.text = `${record.total}元`;
    const items = activity.getItems<Record<number, number>[]>([]);
    // Thresholds and rewards are matched by position, but the claim code is found by the threshold
    // itself: a prop with key 100 and value 2 marks the row for 100 as claimed. A missing prop
    // counts as code 0, and a code outside the table gives `none`.
    this.lstReward.data = activity.getExValues<number[]>([]).map(
      (needed, index): CumulativeStep => ({
        id: needed,
        needed,
        total: record.total,
        rewards: activity.changeItem([items[index] ?? {}]),
        status: statusOfCode[record.props.find(({ key }) => key === needed)?.value ?? 0] ?? AwardStatus.none,
      }),
    );
  }
}

/** By the server's calendar. */
function dateOf(seconds: number): string {
  // The offset is added first and the UTC getters read the result, so the device's own time zone
  // has no influence. With an offset of eight hours, 20:00 UTC on 31 January gives 2月1日; the hour
  // in the text is fixed.
  const date = new Date(seconds * MS_PER_SECOND + SERVER_ZONE_MS);
  return `${date.getUTCMonth() + 1}月${date.getUTCDate()}日5：00`;
}
