/*
 * Shows one reward for time spent online, with its claim state. For the entry whose time is
 * running it also drives a countdown and a bar, and tells the list when the time is up. Cells can
 * be given new data, so each update either restarts the countdown or stops it.
 */
import type { Data } from '#data';
import type { Label, ProgressBar } from '#engine';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { showClaim } from '../../items/rewards/showClaim';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';
import type { AwardState } from './OnlineRewardManager';

export interface OnlineRewardEntry {
  row: Data.OnlineTimeAward;
  state: AwardState;
  /** The next one to be reached: its time runs. */
  isTicking: boolean;
}

export class OnlineRewardCellView extends CellView {
  /**
   * Sent on the list, not on the cell, so a listener has to sign up there.
   */
  static readonly TICK_END = 'tickEnd';

  declare lblCondition: Label;
  declare lstReward: List;
  declare barTime: ProgressBar;
  declare lblTime: Label;
  declare btnGet: Button;
  declare imgTaken: ImageView;

  override updateData({ row, state, isTicking }: OnlineRewardEntry): void {
    const { status, time } = state;
    const showsTime = isTicking && time > 0;
    this.lblCondition.text = status === AwardStatus.claimed ? '' : `累计在线${row.args}分钟`;
    this.lstReward.data = [...row.award];
    showClaim(this, status);
    this.lblTime.visible = showsTime;
    this.barTime.visible = showsTime;
    // A countdown left from the cell's former entry would otherwise go on running.
    if (!showsTime) {
      this.stopCountdown(this.lblTime);
      return;
    }
    const seconds = 60 * row.args;
    // For 10 minutes there are 600 seconds; with 150 left the bar stands at 450 / 600 = 0.75. The
    // limits keep it within 0 and 1 if more time is left than the row asks for, or the end has
    // passed.
    const showProgress = (): void => {
      const left = (time - serverTime()) / MS_PER_SECOND;
      this.barTime.value = Math.max(0, Math.min(1, (seconds - left) / seconds));
    };
    // Sets the bar right away, without relying on the first tick.
    showProgress();
    this.startCountdown(this.lblTime, time, {
      format: 'HH:MM:ss',
      tick: showProgress,
      end: () => this.getList()?.event(OnlineRewardCellView.TICK_END),
    });
  }
}
