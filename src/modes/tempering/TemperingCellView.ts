/*
 * Draws one row of the list of experience copies and lets the player in. `setData` fills the row
 * from a state object and keeps it, and the button later calls that state's `entry`. A short
 * countdown after each entry blocks further clicks.
 */
import type { Box, Label } from '#engine';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { itemSkin } from '../../base/itemSkin';
import type { ItemIconView } from '../../items/icons/ItemIconView';
import { getOwnedCount } from '../../shell/costs';
import { queueErrorMessage } from '../../shell/messages';
import { MS_PER_SECOND } from '../../shell/time/units';
import type { TravelChallengeState } from './TravelChallengeState';

/** Seconds until the way in can be taken again. */
const coolDown = 3;
/**
 * The `countShow` value for which a row shows the remaining entries instead of a cost.
 */
const showsCount = 1;

export class TemperingCellView extends CellView {
  declare imgTitle: ImageView;
  declare imgCopy: ImageView;
  declare lblAllDay: Label;
  declare lstItem: List;
  declare boxTimes: Box;
  declare lblRemainTimes: Label;
  declare boxCost: Box;
  declare imgItemIcon: ImageView;
  declare lblItemCount: Label;
  declare btnGoIn: Button;
  declare btnAdd: Button;

  /**
   * The countdown belongs to the cell, not to the state: `setData` may bring new data while it
   * runs, and doesn't reset it.
   */
  declare private state?: TravelChallengeState;
  declare private secondsLeft?: number;

  setData(_list: List, state: TravelChallengeState): void {
    this.state = state;
    const { countShow, costItemId, remainTime } = state;
    this.imgTitle.skin = state.titleUrl;
    this.imgCopy.skin = state.bgUrl;
    this.lblAllDay.text = state.showOpenTime;
    this.lstItem.data = [...state.showItems];
    // Both boxes share one place in the layout, so at most one may be visible. With another
    // `countShow` and no cost item, neither is.
    this.boxTimes.visible = countShow === showsCount;
    this.boxCost.visible = countShow !== showsCount && costItemId > 0;
    this.btnGoIn.badge = countShow === showsCount && remainTime > 0;
    this.lblRemainTimes.text = String(remainTime);
    // Without a visible cost there may be no valid item to look up.
    if (!this.boxCost.visible) return;
    this.imgItemIcon.skin = itemSkin(costItemId);
    this.lblItemCount.text = `x${getOwnedCount(costItemId)}`;
  }

  protected onBtnGoInClick(): void {
    // Undefined before the first click and 0 after a countdown; both let the click through.
    if (this.secondsLeft) {
      queueErrorMessage('点击过于频繁,请稍后重试');
      return;
    }
    this.secondsLeft = coolDown;
    // One tick a second takes 3 down to 0. The count is set before the timer starts and before
    // `entry` runs, so a second click is already refused.
    this.timerLoop(MS_PER_SECOND, this.countDown);
    this.state?.entry();
  }

  /** Entries of this list can't be bought. */
  protected onBtnAddClick(): void {}

  protected onLstItemRender({ viewitem }: ItemIconView, index: number): void {
    // The list's data are bare item ids, so the icon gets a count of 1 and hides it.
    viewitem.showItem(this.lstItem.getItem(index) as number);
    Object.assign(viewitem, { count: 1, showCount: false, showBagCount: false });
  }

  private countDown(): void {
    // The timer is found by the same function that started it, so both calls must pass
    // `this.countDown`.
    if (--this.secondsLeft! === 0) this.clearTimer(this.countDown);
  }
}
