/*
 * Shows the themes on offer as tabs, the packs of the selected theme and its two bonuses. Once the
 * data is ready showTabs fills the list and selects the first tab; the selection handler then
 * calls showTab, which stores the theme's goods, hands a pack to each cell and draws bonuses and
 * countdown. The bonus methods work on the stored goods, so these must be set first. A purchase or
 * a claimed bonus redraws only badges and bonuses, while a new day rebuilds the tabs.
 */
import type { Data } from '#data';
import type { Box, Label, ListCell } from '#engine';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import type { ItemIcon } from '../../items/icons/ItemIcon';
import { TimeDiscountRewardState } from '../../shell/constants/offers';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { succeeds } from '../../shell/succeeds';
import { serverTime } from '../../shell/time/serverTime';
import { TimeUtil } from '../../shell/time/TimeUtil';
import { MS_PER_DAY } from '../../shell/time/units';
import type { TimeDiscountCellView } from './TimeDiscountCellView';
import { bonusSteps, type TimeDiscountGoods } from './TimeDiscountManager';

interface TabCell extends ListCell {
  imgTab: ImageView;
  imgTabType: ImageView;
}

/** The themes of the day with their packs, and what three and six of them earn. */
export class TimeDiscountView extends View {
  override _modelEvents = [
    GameEvent.TIME_DISCOUNT_BUYED,
    GameEvent.ZERO_TIME_REFRESH,
    GameEvent.NET_RECONNECTED,
  ];
  declare lstBtns: List;
  declare boxItem: Box;
  declare itemReward1: ItemIcon;
  declare itemReward2: ItemIcon;
  declare btnGet1: Button;
  declare btnGet2: Button;
  declare lblEndTime: Label;
  declare lblOver: Label;
  /**
   * Goods of the selected theme, replaced as a whole by showTab; empty when no theme is selected.
   */
  private goods: TimeDiscountGoods = { aryList: [] };

  protected override onCreate(): void {
    for (const button of [this.btnGet1, this.btnGet2]) button.badgeStyle = { diffX: -3, diffY: 0 };
    gameGlobal.manager.timeDiscount.prepareData().then(
      () => this.showTabs(),
      () => {}, // closed, or the player has read what is wrong
    );
  }

  /**
   * Packs are left alone here, because the cell that sold one redraws itself. Tabs need the
   * refresh for their badges, which may appear with the third or sixth pack.
   */
  onTimeDiscountBuyed(): void {
    this.lstBtns.refresh();
    this.showBonuses();
  }

  /** Other themes may be on offer. */
  onZeroTimeRefresh(): void {
    this.showTabs();
  }

  /** A pack may have been bought whose answer went with the connection. */
  async onNetReconnected(): Promise<void> {
    // After a failed reload the old display stays. After a good one only the content is drawn
    // again, so the player keeps the selected tab.
    if (!(await succeeds(gameGlobal.manager.timeDiscount.prepareData())) || this.destroyed) return;
    this.lstBtns.refresh();
    this.showTab();
  }

  protected onLstBtnsRender(cell: TabCell, index: number): void {
    const tab = this.lstBtns.getItem(index) as Data.TimeDiscountOpen;
    // The selected tab has a picture of its own: theme 2 uses img_btn2$select.png when selected
    // and img_btn2.png otherwise.
    const state = index === this.lstBtns.selectedIndex ? '$select' : '';
    cell.imgTab.skin = `timeDiscount/img_btn${tab.id}${state}.png`;
    cell.imgTabType.skin = `timeDiscount/img_btnLbl${tab.id}.png`;
    cell.badge = gameGlobal.manager.timeDiscount.getTabBadge(tab);
  }

  protected onLstBtnsSelect(): void {
    // The renderer picks the picture by selectedIndex, so both the old and the new tab have to be
    // rendered again.
    this.lstBtns.refresh();
    this.showTab();
  }

  /**
   * Serves both bonus buttons and tells them apart by the target of the event; a bonus missing
   * from the goods makes the tap do nothing.
   */
  protected onBtnGetClick({ currentTarget }: { currentTarget: unknown }): void {
    const { item3, item6 } = this.goods;
    const bonus = currentTarget === this.btnGet1 ? item3 : item6;
    if (bonus) void this.claimBonus(bonus);
  }

  private async claimBonus({ id }: Data.TimeDiscount): Promise<void> {
    const answer = await gameGlobal.manager.timeDiscount.reqGetReward(id);
    // The manager sends no event for a bonus, so the redraw is started here, with the same steps
    // as after a purchase.
    if (answer && !this.destroyed) this.onTimeDiscountBuyed();
  }

  private showTabs(): void {
    // The first load ends in this method without a check of its own, so a view closed in the
    // meantime is caught here.
    if (this.destroyed) return;
    const tabs = gameGlobal.manager.timeDiscount.getTabList();
    // Dropping the selection first makes the later 0 a real change even if the first tab was
    // selected before, so that its content is drawn for the new list.
    this.lstBtns.selectedIndex = -1;
    this.lstBtns.data = tabs;
    this.lblOver.visible = tabs.length === 0;
    // With no tabs there is nothing to select, so showTab is called directly to empty the cells
    // and clear the countdown.
    if (tabs.length) this.lstBtns.selectedIndex = 0;
    else this.showTab();
  }

  private showTab(): void {
    const { timeDiscount, player } = gameGlobal.manager;
    const tab = this.lstBtns.getItem(this.lstBtns.selectedIndex) as Data.TimeDiscountOpen | undefined;
    this.goods = tab ? timeDiscount.getListByType(tab.id) : { aryList: [] };
    // The number of cells in the box sets how many packs can show. Cells beyond the end of the
    // list get null and clear themselves.
    for (let index = 0; index < this.boxItem.numChildren; index++) {
      const cell = this.boxItem.getChildAt(index) as TimeDiscountCellView;
      cell.show(this.goods.aryList[index] ?? null);
    }
    this.showBonuses();
    // Stopped before the text is cleared, since a running countdown would write into the label
    // again.
    this.stopCountdown(this.lblEndTime);
    this.lblEndTime.text = '';
    if (!tab) return;
    // Full days left after today. On day 3 of a theme whose last day is 5 this is 2, so the
    // countdown ends two days after the end of today.
    const daysLeft = tab.openTime[1]! - player.me.kaifuDay;
    this.startCountdown(this.lblEndTime, TimeUtil.getDayEndTime(serverTime()) + daysLeft * MS_PER_DAY, {
      format: 'D天HH:MM:ss后限时特惠活动结束',
    });
  }

  /** The buttons belong to the bonuses: without both there are none. */
  private showBonuses(): void {
    const { item3, item6 } = this.goods;
    const hasBoth = item3 !== undefined && item6 !== undefined;
    for (const part of [this.itemReward1, this.itemReward2, this.btnGet1, this.btnGet2])
      part.visible = hasBoth;
    if (!hasBoth) return;
    this.showBonus(this.btnGet1, this.itemReward1, item3, bonusSteps.item3);
    this.showBonus(this.btnGet2, this.itemReward2, item6, bonusSteps.item6);
  }

  private showBonus(button: Button, icon: ItemIcon, bonus: Data.TimeDiscount, needed: number): void {
    const [reward] = bonus.reward;
    icon.showItem(reward?.key ?? 0);
    icon.count = reward?.value ?? 0;
    // Drives the whole button: it is enabled and has a badge only while the bonus can be claimed,
    // and its caption changes once that is done.
    const state = gameGlobal.manager.timeDiscount.getRewardState(bonus.id, this.goods.aryList, needed);
    button.disabled = state !== TimeDiscountRewardState.canget;
    button.label = state === TimeDiscountRewardState.got ? '已领取' : '领取';
    button.badge = state === TimeDiscountRewardState.canget;
  }
}
