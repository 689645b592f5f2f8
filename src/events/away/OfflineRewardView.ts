/*
 * Shows the state of the offline reward manager and sends claims back to it. Opening the view asks
 * for the data and starts a clock that rewrites the cultivation time each second. Claims do not
 * touch the controls themselves: the manager changes its data and raises `BADGE_UPDATE`, and
 * `refresh` reads everything again. Missed runs and daily tasks share one place, and only one of
 * the two lists is meant to be visible.
 */
import type { Label, ListCell } from '#engine';
import type { Button } from '../../base/component/Button';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import type { ItemIconView } from '../../items/icons/ItemIconView';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { MS_PER_SECOND } from '../../shell/time/units';
import { pickUpOrGo } from '../daily/pickUpOrGo';
import { type LeaveBonusReward, OfflineSystem, type OfflineUserEntry } from './OfflineRewardManager';

/**
 * The field names must match the `var` names in the cell of `lstBonus` in the layout.
 */
interface BonusCell extends ListCell {
  viewItem: ItemIconView;
  lblRate: Label;
}

/**
 * One of the two numbers that the manager sends with `BADGE_UPDATE`.
 */
const offlineBadge = 132;

/** What cultivation has brought, and the runs that were missed; the day's tasks when there were none. */
export class OfflineRewardView extends View {
  override _modelEvents = [GameEvent.BADGE_UPDATE]; // follows every load and claim
  declare lblTime: Label;
  declare lstBonus: List;
  declare btnGet: Button;
  declare lstRetrieve: List;
  declare lstTask: List;

  private get manager() {
    return gameGlobal.manager.offlineReward;
  }

  protected override onCreate(): void {
    super.onCreate();
    // Can run before the data is there; the duration is 0 until then.
    this.timerLoop(MS_PER_SECOND, this.showTime);
    void this.load();
  }

  private async load(): Promise<void> {
    await this.manager.prepareData().catch(() => {}); // the request has told the player
    // The view may have been closed during the request. After a failed one it shows what the
    // manager already holds.
    if (!this.destroyed) this.refresh();
  }

  onBadgeUpdate(...badges: number[]): void {
    if (badges.includes(offlineBadge)) this.refresh();
    else if (this.lstTask.visible) this.lstTask.data = gameGlobal.manager.dailyTask.getDailyTaskItemsIds();
  }

  private refresh(): void {
    const { offlineUserInfo, leaveBonusRewards, hasCultivationReward } = this.manager;
    this.showTime();
    this.lstBonus.data = leaveBonusRewards;
    this.btnGet.badge = hasCultivationReward;
    this.btnGet.disabled = !hasCultivationReward;
    const hasMissed = offlineUserInfo.length > 0;
    // A copy, because the manager sorts its own array in place after a claim.
    this.lstRetrieve.data = [...offlineUserInfo];
    this.lstRetrieve.visible = hasMissed;
    // The tasks should be visible exactly when nothing was missed, so equal values mean that a
    // switch is due. At first the list is hidden (false); with nothing missed false === false
    // shows it, and later refreshes leave it alone.
    if (this.lstTask.visible === hasMissed) void this.showTasks(!hasMissed);
  }

  private async showTasks(visible: boolean): Promise<void> {
    // Set before the wait, so that a refresh in the meantime does not start a second load.
    this.lstTask.visible = visible;
    if (!visible) return;
    const { dailyTask } = gameGlobal.manager;
    await dailyTask.prepareData().catch(() => {});
    if (!this.destroyed) this.lstTask.data = dailyTask.getDailyTaskItemsIds();
  }

  private showTime(): void {
    const { manager } = this;
    const seconds = manager.getCurDuration();
    const isFull = seconds >= manager.getMaxDuration();
    // While time still runs, all of hours, minutes and seconds are written, as in "0小时0分5秒", so
    // that the parts do not come and go. When full, zero parts are dropped: 43200 seconds read
    // "12小时 / 已满".
    this.lblTime.text = `修行时间: ${manager.second2DHMS(seconds, !isFull)}${isFull ? ' / 已满' : ''}`;
  }

  protected onLstBonusRender(cell: BonusCell, index: number): void {
    const { id, num, count, wave } = this.lstBonus.getItem(index) as LeaveBonusReward;
    cell.viewItem.setData(id, Math.ceil(num));
    // `wave` is in seconds and is shown in minutes: 1.1 in 300 seconds becomes "+2/5分".
    cell.lblRate.text = `+${Math.ceil(count)}/${Math.round(wave / 60)}分`;
  }

  protected onBtnGetClick(): void {
    if (this.manager.hasCultivationReward) void this.manager.reqOfflineAward(OfflineSystem.CULTIVATION);
    else queueMessage('暂无可领取的奖励');
  }

  protected onLstRetrieveCellChildClick(_event: unknown, index: number): void {
    // The index belongs to the list's own copy, so the entry is read from there and not from the
    // manager's array, which may have been sorted since.
    const { offlineData } = this.lstRetrieve.getItem(index) as OfflineUserEntry;
    void this.manager.reqOfflineAward(offlineData.findType);
  }

  protected onLstTaskCellChildClick(_event: unknown, index: number, child: string): void {
    if (child === 'btnGet') pickUpOrGo(this.lstTask.getItem(index) as number);
  }
}
