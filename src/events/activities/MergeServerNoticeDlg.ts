/*
 * Shows the notice of a server merge with its reward items, and lets the player claim once the
 * merge time has passed. Opening the dialog and each load of activities fill in the texts at once
 * with a neutral state; the record is then awaited to settle the button. While the merge lies
 * ahead, a countdown runs and repeats that last step at its end.
 */
import type { HtmlText, Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { List } from '../../base/component/List';
import { ActivityKind } from '../../core/activity/ActivityKind';
import type { ActivityModel } from '../../core/activity/ActivityModel';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { showInMiddle } from '../../shell/listLayout';
import { queueErrorMessage } from '../../shell/messages';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';

const badge = 186;

/** News of a merge of servers, and a reward for those who were there. */
export class MergeServerNoticeDlg extends BaseDialog {
  override _modelEvents = [GameEvent.AI_ACTIVITY_LOADED];

  declare divNotice: HtmlText;
  declare lstReward: List;
  declare lblTips: Label;
  declare btnGet: Button;
  declare aniGet: AniView;

  /**
   * Read by the click handler, which either claims or tells the player why he cannot.
   */
  private state: number = AwardStatus.claimed;

  private get activity(): ActivityModel | undefined {
    return gameGlobal.manager.aiActivity.getActivityByType(ActivityKind.MERGED_SERVERS);
  }

  protected override onCreate(): void {
    Object.assign(this.divNotice.style, { color: '#bda57b', fontSize: 24, leading: 15, wordWrap: true });
    this.showActivity();
  }

  onAiActivityLoaded(): void {
    this.showActivity();
  }

  private showActivity(): void {
    const { activity } = this;
    const [notice = ''] = activity?.getExDescs<string[]>([]) ?? [];
    const [rewards = []] = activity?.getItems<Record<string, number>[][]>([]) ?? [];
    this.divNotice.innerHTML = notice;
    const items = activity?.changeItem(rewards) ?? [];
    // Each item is shown with a count of 1, whatever amount `changeItem` returned.
    showInMiddle(
      this.lstReward,
      items.map(({ key }) => ({ key, value: 1 })),
    );
    // Until the record arrives nothing can be claimed, so an early click leads to a message and
    // not to a request.
    this.showState(AwardStatus.none);
    void this.loadState();
  }

  private async loadState(): Promise<void> {
    const { activity } = this;
    if (!activity) return;
    // A failed request becomes null. Only a `lastTime` of exactly 0 makes the reward claimable, so
    // a missing record ends up as claimed.
    const record = await gameGlobal.manager.aiActivity.getMyActivity(activity.activityId).catch(() => null);
    // The dialog may have been closed during the wait, and its components must not be touched
    // then.
    if (this.destroyed) return;
    // In seconds. Without a value it is 0, which is never ahead of the clock, so the record alone
    // decides.
    const [mergedAt = 0] = activity.getExValues<number[]>([]);
    const isAhead = mergedAt * MS_PER_SECOND > serverTime();
    // At the end the state is worked out afresh, which turns the button on if the reward is still
    // open.
    if (isAhead) this.startCountdown(null, mergedAt * MS_PER_SECOND, { end: () => void this.loadState() });
    this.lblTips.visible = isAhead;
    const state = record?.lastTime === 0 ? AwardStatus.claimable : AwardStatus.claimed;
    this.showState(isAhead ? AwardStatus.none : state);
  }

  private showState(state: number): void {
    this.state = state;
    const isClaimable = state === AwardStatus.claimable;
    this.btnGet.gray = !isClaimable;
    this.aniGet.visible = isClaimable;
    if (isClaimable) this.aniGet.play();
    else this.aniGet.stop();
  }

  protected async onBtnGetClick(): Promise<void> {
    const { activity, state } = this;
    if (!activity || state !== AwardStatus.claimable) {
      queueErrorMessage(state === AwardStatus.none ? '请在合服完成后领取' : '奖励已领取');
      return;
    }
    const { activityId, activityType } = activity;
    const answer = await gameGlobal.manager.aiActivity.reqActivityRedeem(activityId, activityType, 0);
    // Nothing was claimed, so the state stays claimable and the player can try again.
    if (!answer) return;
    eventBus.event(GameEvent.BADGE_UPDATE, badge);
    // Set directly, without asking for the record again.
    if (!this.destroyed) this.showState(AwardStatus.claimed);
  }
}
