/*
 * Draws the two kinds of cells on the goods page: the selectable good with its remaining time, and
 * the box of rewards. Both take everything from the data handed to `updateData`, so a cell can be
 * filled again with another record; whatever an earlier one left behind, such as a countdown or a
 * scroll position, is reset.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import type { pb } from '#pb';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';

const [iconWidth, fullWidth, iconsInSight] = [102, 354, 3];

/** A good that can be chosen, with the time that is left to buy it. */
export class FreeShoppingCellView extends CellView {
  declare imgBg: ImageView;
  declare imgLimit: ImageView;
  declare lblTime: Label;

  override updateData(record: pb.FreeShoppingInfo): void {
    this.setData(record);
    const isSelected = this.isChosen;
    this.imgBg.skin = `freeShopping/img_btn${record.id}${isSelected ? '_selected' : ''}.png`;
  }

  setData({ id, ExprieUnix, ReturnRewardTime }: pb.FreeShoppingInfo): void {
    // Refund times mean that the good has been bought, so its end is treated as 0 and no time is
    // shown. An end of 0 does the same.
    const end = ReturnRewardTime.length ? 0 : ExprieUnix * MS_PER_SECOND;
    const isRunning = end > serverTime();
    // The badge also needs a positive `time` in the table, unlike the countdown.
    this.imgLimit.visible = isRunning && (Data.getFreeShopping(id)?.time ?? 0) > 0;
    this.lblTime.visible = isRunning;
    if (!isRunning) {
      this.stopCountdown(this.lblTime);
      return;
    }
    // The page then leaves it out.
    const onEnd = () => eventBus.event(GameEvent.FREESHOPPING_DATA_CHANGE);
    this.startCountdown(this.lblTime, end, { format: 'HH:MM:ss', end: onEnd });
  }
}

/** What one gets on one day. */
export class FreeShoppingDayRewardCellView extends CellView {
  declare imgDay: ImageView;
  declare lstReward: List;

  override updateData(row: Data.FreeShopping, index: number): void {
    this.setData(row, index);
  }

  setData({ reward }: Data.FreeShopping, index: number): void {
    const { lstReward } = this;
    this.imgDay.skin = `freeShopping/img_day${index + 1}.png`;
    // Up to three icons get a list of their exact width, which keeps them centred. With the
    // layout's spacing of 6, two icons take 102 * 2 + 6 = 210; from four on the width stays at 354
    // and the list scrolls.
    lstReward.width =
      reward.length <= iconsInSight
        ? iconWidth * reward.length + (reward.length - 1) * lstReward.spaceX
        : fullWidth;
    lstReward.data = reward;
    lstReward.scrollTo(0);
  }
}
