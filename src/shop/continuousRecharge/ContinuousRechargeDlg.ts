/*
 * Shows the seven-day recharge event: a tab for each tier, the tier's days in a list, its final
 * reward, the progress and the time left. The rows are loaded through `addPreLoad`, since
 * `onCreate` fills the tabs from them. The selected tab decides the row, and the drawing methods
 * read that tier's state from the manager each time. A claim, a message from the server and the
 * end of the countdown all lead to `showAll`, which draws from that state again.
 */
import { Data } from '#data';
import type { Label, ListCell } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { fitRepeatListWidth } from '../../shell/listLayout';
import { queueErrorMessage, TEXT_ACTIVITY_ENDED } from '../../shell/messages';
import { RechargeType } from '../pay/RechargeType';
import type { ContinuousDay } from './ContinuousRechargeCellView';

interface TabCell extends ListCell {
  imgBg: ImageView;
  imgCaption: ImageView;
}

/** Of the tiers, in their order. */
const captions = ['img_30', 'img_98', 'img_198'];
const iconSize = 96;
/** Seven days of recharging, in tiers that each have a reward for every day and one for all of them. */
export class ContinuousRechargeDlg extends BaseDialog {
  override _modelEvents = [GameEvent.CONTINUOUS_RECHARGE_NTF, GameEvent.CONTINUOUS_RECHARGE_LOAD];
  declare lstTab: List;
  declare lstReward: List;
  declare lstItem: List;
  declare lblTime: Label;
  declare lblProgress: Label;
  declare pbrActive: { value: number };
  declare btnGet: Button;
  private rows: Data.RechargeContinue[] = [];

  constructor() {
    super();
    this.addPreLoad(this.loadRows());
  }

  protected override onCreate(): void {
    this.lstTab.data = this.rows;
    // With -1 no tab is selected, `row` is undefined and the drawing methods have nothing to show.
    this.lstTab.selectedIndex = this.rows.length ? 0 : -1;
  }

  onContinuousRechargeNtf(): void {
    this.showAll();
  }

  /** A new day has begun, or a new event. */
  onContinuousRechargeLoad(): void {
    this.showAll();
  }

  // ---------------------------------------------------------------- what the player does

  protected onLstTabSelect(): void {
    // Whether a tab wears its selected pictures is decided while it is rendered, so a new
    // selection needs the tabs drawn again.
    this.lstTab.refresh();
    this.showTier();
    this.showDays();
    // Another tier begins at its first day; `showAll` has no such step, because the tier stays the
    // same there.
    this.lstItem.scrollTo(0);
  }

  protected async onLstItemCellChildClick(_event: unknown, index: number): Promise<void> {
    const { continuousRecharge, recharge, link } = gameGlobal.manager;
    const { row, day } = this.lstItem.getItem(index) as ContinuousDay;
    const state = continuousRecharge.getStatus(row.id, day);
    // The order of the questions decides. An ended event refuses everything, a waiting reward is
    // fetched, a missed day is bought, and what is left with the state `none` is today or later
    // and leads to the recharge page. A claimed day does nothing.
    if (continuousRecharge.isOver) queueErrorMessage(TEXT_ACTIVITY_ENDED);
    else if (state === AwardStatus.claimable) {
      await continuousRecharge.reqRechargeCuntinueGetStepAward(row.id, day);
      // Drawn whatever the claim's outcome, from the state the manager holds by now.
      this.showAll();
    } else if (continuousRecharge.checkIsNeedSup(row.id, day))
      await recharge.buyWithMoney(row.rechargeId, RechargeType.CONTINUOUS, `${row.id},${day}`);
    else if (state === AwardStatus.none) {
      link.goToRecharge();
      this.close();
    }
  }

  protected async onBtnGetClick(): Promise<void> {
    // There is no row while no tab is selected.
    if (!this.row) return;
    await gameGlobal.manager.continuousRecharge.reqRechargeCuntinueGetAward(this.row.id);
    this.showAll();
  }

  // ---------------------------------------------------------------- what he sees

  private get row(): Data.RechargeContinue | undefined {
    return this.rows[this.lstTab.selectedIndex];
  }

  private async loadRows(): Promise<void> {
    const { continuousRecharge } = gameGlobal.manager;
    await continuousRecharge.prepareData();
    // The ids are known only after `prepareData`. They are sorted because tabs, `rows` and
    // `captions` are matched by position alone, from the lowest id up.
    const ids = continuousRecharge.getCurIds().sort((one, other) => one - other);
    const rows = await Data.getRechargeContinueAsync(ids);
    // Ids without a row in the data drop out, so that each tab's index finds one.
    this.rows = rows.filter((row) => row !== null);
  }

  private showAll(): void {
    // Callers may come back from waiting for the server after the dialog has been closed, when
    // there is nothing left to draw on.
    if (this.destroyed) return;
    this.lstTab.refresh();
    this.showTier();
    this.showDays();
  }

  protected onLstTabRender(cell: TabCell, index: number): void {
    const { continuousRecharge } = gameGlobal.manager;
    const state = index === this.lstTab.selectedIndex ? '$select' : '';
    // A tier beyond the third has no caption and gets an empty picture, not a path built from
    // undefined.
    const caption = captions[index];
    cell.imgBg.skin = `continuousRecharge/btn_yeqian${state}.png`;
    cell.imgCaption.skin = caption ? `continuousRecharge/${caption}${state}.png` : '';
    cell.badge = continuousRecharge.checkTabBadge(continuousRecharge.getUserRCData(this.rows[index]!.id));
  }

  private showTier(): void {
    const { continuousRecharge } = gameGlobal.manager;
    const tier = this.row && continuousRecharge.getUserRCData(this.row.id);
    // The manager's tiers are replaced with every message, so the tier of a loaded row may be
    // gone; the old display then stays.
    if (!this.row || !tier) return;
    const { finalAward, value } = this.row;
    this.lstReward.data = finalAward;
    fitRepeatListWidth(finalAward, this.lstReward, iconSize);
    this.showTime();

    const amounts = [...tier.rechargeList.values()];
    // Counts the days on which the tier's sum was met: with a value of 30 and amounts of 30, 45
    // and 10 it is 2, the label reads 2/3 and the bar stands at two thirds.
    const reached = amounts.filter((amount) => amount >= value).length;
    const isTaken = tier.finalRewardStatus === AwardStatus.claimed;
    const canTake = continuousRecharge.checkFinalReward(tier);
    this.lblProgress.text = `${reached}/${amounts.length}`;
    // The lower limit of 1 avoids 0/0 for a tier without days.
    this.pbrActive.value = reached / Math.max(1, amounts.length);
    this.btnGet.disabled = !canTake;
    this.btnGet.label = isTaken ? '已领取' : '领取奖励';
    this.btnGet.badge = canTake;
  }

  private showTime(): void {
    const { continuousRecharge } = gameGlobal.manager;
    // This runs at every redraw, so a countdown from the last one may still be writing to the
    // label.
    this.stopCountdown(this.lblTime);
    if (continuousRecharge.isOver) this.lblTime.text = TEXT_ACTIVITY_ENDED;
    else
      this.startCountdown(this.lblTime, continuousRecharge.endTime, {
        format: '活动剩余时间: HH:MM:ss',
        // Once `isOver` holds, the redraw writes that the event has ended and disables the button
        // for the final reward.
        end: () => this.showAll(),
      });
  }

  private showDays(): void {
    const { row } = this;
    const tier = row && gameGlobal.manager.continuousRecharge.getUserRCData(row.id);
    // The days come in the order of the tier's map. Each item carries its row along, because both
    // the cell and the click handler learn the tier from the item alone.
    this.lstItem.data = tier ? [...tier.rechargeList.keys()].map((day): ContinuousDay => ({ row, day })) : [];
  }
}
