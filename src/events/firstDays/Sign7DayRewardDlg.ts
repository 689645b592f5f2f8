/*
 * Shows one sign-in day at a time, with the day tabs holding which one. The reward rows are loaded
 * before creation, while the statuses are read from the activity manager at each drawing. The
 * tabs, the arrows, a claim and the manager's event all end in showDay(), which sets everything
 * that depends on the day.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import type { DayTabs } from '../../items/rewards/DayTabs';
import { showClaim } from '../../items/rewards/showClaim';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';

/** Few rewards stand in the middle, more than these scroll. */
const rewardsAtOnce = 4;
/**
 * Width that one reward takes up in the row.
 */
const rewardStep = 104;

/** A reward for each of the first seven days on which the player comes. */
export class Sign7DayRewardDlg extends BaseDialog {
  override _modelEvents = [GameEvent.CHECK_SIGN7DAYS_OPEN];

  declare viewDays: DayTabs;
  declare imgDay: ImageView;
  declare imgText: ImageView;
  declare imgReward: ImageView;
  declare lstReward: List;
  declare btnGet: Button;
  declare imgTaken: ImageView;
  declare lblLocked: Label;
  declare btnLeft: Button;
  declare btnRight: Button;

  private rows: Data.Sign7DayReward[] = [];

  constructor() {
    super();
    // onCreate() reads the rows at once and does not wait, so they have to be loaded beforehand.
    this.addPreLoad(this.loadRows());
  }

  private async loadRows(): Promise<void> {
    const days = Array.from({ length: Data.maxSign7DayRewards }, (_, index) => index + 1);
    const rows = await Promise.all(days.map((day) => Data.getSign7DayRewardAsync(day)));
    this.rows = rows.filter((row) => row !== null);
  }

  protected override onCreate(): void {
    this.showDays();
  }

  onCheckSign7Days(): void {
    // Passing the current day keeps the player where he is; on creation none is given and the
    // choice is left to the tabs.
    this.showDays(this.viewDays.day);
  }

  private showDays(day?: number): void {
    const days = this.rows.map((row) => ({ itemId: row.icon, status: statusOf(row.day) }));
    this.viewDays.show(days, day);
    this.showDay();
  }

  private showDay(): void {
    const { day } = this.viewDays;
    // Days count from 1, rows from 0.
    const row = this.rows[day - 1];
    if (!row) return;
    const status = statusOf(day);
    this.imgDay.skin = `sign7day/img_${day}.png`;
    this.imgText.skin = `sign7day/img_reward_text_${day}.png`;
    this.imgReward.skin = `sign7day/img_reward_${day}.d.png`;
    // Two rewards make the list 208 wide, so that it stays centred. Six make it 416, the width of
    // four, and the rest is reached by scrolling.
    this.lstReward.width = Math.min(row.item.length, rewardsAtOnce) * rewardStep;
    this.lstReward.enableElastic = row.item.length > rewardsAtOnce;
    this.lstReward.data = [...row.item];
    showClaim(this, status);
    this.lblLocked.visible = status === AwardStatus.none;
    // Hiding the arrows at both ends keeps the day between 1 and the number of rows, since the
    // click handlers do not check it.
    this.btnLeft.visible = day > 1;
    this.btnRight.visible = day < this.rows.length;
  }

  protected onViewDaysChange(): void {
    this.showDay();
  }
  protected onBtnLeftClick(): void {
    this.viewDays.day--;
    this.showDay();
  }
  protected onBtnRightClick(): void {
    this.viewDays.day++;
    this.showDay();
  }

  protected async onBtnGetClick(): Promise<void> {
    const { day } = this.viewDays;
    if (statusOf(day) === AwardStatus.none) {
      queueMessage('还不能领取');
      return;
    }
    const isTaken = await gameGlobal.manager.activity.reqSign7DayGetReward(day);
    // The claim sends CHECK_SIGN7DAYS_OPEN only when no reward is left, so after the others the
    // dialog redraws itself, unless it was closed during the wait.
    if (isTaken && !this.destroyed) this.showDays(this.viewDays.day);
  }
}

/**
 * Until the statuses have come, a day counts as locked.
 */
const statusOf = (day: number): AwardStatus =>
  gameGlobal.manager.activity.getSign7DayRewardStatus(day) ?? AwardStatus.none;
