/*
 * Shows the packs of one tab at a time and starts their purchase. Selecting a tab fills lstItem
 * with its packs; a tap in a row goes through the checks and ends in the manager's request or in a
 * payment. A payment comes back later as a manager event, on which the rows are drawn again with
 * their new state.
 */
import type { Data } from '#data';
import type { ListCell } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { checkItemEnough } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueErrorMessage } from '../../shell/messages';
import { RechargeType } from '../pay/RechargeType';

interface TabCell extends ListCell {
  imgBg: ImageView;
  imgCaption: ImageView;
}

/** Of the tabs, in their order. */
const captions = [1000, 2000, 3000, 4000];

/** Packs for the partner, each sold once. */
export class PartnerGiftDlg extends BaseDialog {
  declare lstTab: List;
  declare lstItem: List;

  constructor(private readonly tabIndex = 0) {
    super();
    this.addPreLoad(gameGlobal.manager.partnerGift.prepareData());
  }

  protected override onCreate(): void {
    const tabs = [...gameGlobal.manager.partnerGift.getTabData()];
    this.lstTab.data = tabs;
    // Keeps the wanted index within the tabs: with two tabs, -1 (getRandomIndex with nothing left)
    // becomes 0 and 5 becomes 1; without tabs the result is -1.
    this.lstTab.selectedIndex = Math.min(Math.max(0, this.tabIndex), tabs.length - 1);
    const loads = [GameEvent.PARTNER_GIFT_DATA_UPDATE, GameEvent.PARTNER_GIFT_DATA_LOAD];
    keepFresh(this, () => this.lstItem.refresh(), ...loads);
  }

  protected onLstTabRender(cell: TabCell, index: number): void {
    const isSelected = index === this.lstTab.selectedIndex;
    const caption = captions[index];
    cell.imgBg.skin = `partnerGift/btn_shuxin0${isSelected ? 1 : 2}.png`;
    cell.imgCaption.skin = caption ? `partnerGift.d/${isSelected ? 'click' : 'tab'}_${caption}.png` : '';
  }

  protected onLstTabSelect(index: number): void {
    // The selected look is chosen during rendering, so the tabs must be drawn again.
    this.lstTab.refresh();
    const tab = this.lstTab.getItem(index) as Data.PartnerGift | undefined;
    this.lstItem.data = tab ? [...gameGlobal.manager.partnerGift.getGiftList(tab.id)] : [];
    this.lstItem.scrollTo(0);
  }

  /**
   * The first obstacle ends the purchase: already bought, predecessor missing, then the first
   * condition. A price in items goes before rechargeId. The payment carries the pack's id as text,
   * since rechargeId alone need not tell which pack was meant.
   */
  protected async onLstItemCellChildClick(_event: unknown, index: number): Promise<void> {
    const { partnerGift, condition, recharge } = gameGlobal.manager;
    const {
      id,
      preId,
      condition: conditions,
      cost,
      rechargeId,
    } = this.lstItem.getItem(index) as Data.PartnerGift;
    const [price] = cost;
    if (partnerGift.giftHasBuy(id)) return;
    if (preId && !partnerGift.giftHasBuy(preId)) queueErrorMessage('前置礼包未购买');
    else if (conditions.length && !condition.checkIsEnough(conditions.slice(0, 1), true)) return;
    else if (price) {
      if (!checkItemEnough(price.key, price.value, { tip: true })) return;
      if ((await partnerGift.reqBuyGift(id)) && !this.destroyed) this.lstItem.refresh();
    } else if (rechargeId) await recharge.buyWithMoney(rechargeId, RechargeType.PARTNER_GIFT, String(id));
  }
}
