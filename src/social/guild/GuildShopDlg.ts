/*
 * Lists the goods of the guild shop and opens the purchase dialog for the one clicked. Upgrades,
 * changes of contribution and changes of the guild all lead to the same load, which refreshes
 * discount, shop level and goods together. The dialog sets the limits of a purchase and passes a
 * callback; the guild manager sends the request, and its event brings the list up to date.
 */
import { Data } from '#data';
import type { Box, Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { CellView } from '../../base/component/CellView';
import type { List } from '../../base/component/List';
import { LatestOnly } from '../../base/LatestOnly';
import type { ItemIcon } from '../../items/icons/ItemIcon';
import type { ListPrice } from '../../items/rewards/ListPrice';
import { StoreLimitType, StoreType } from '../../shell/constants/offers';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueErrorMessage } from '../../shell/messages';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { ui } from '../../shell/ui';
import type { StoreGoods } from '../../shop/store/StoreManager';
import { openUpgrade } from './GuildHallDlg';
import { guildContribution } from './GuildManager';
import { GuildShopBuyDlg } from './GuildShopBuyDlg';
import { BuildingType } from './guildCodes';
import { canAfford, discounted, isDiscount, isUnlocked, leftOf, shopDiscount } from './guildShop';

const mostAtOnce = 9999;

export class GuildShopDlg extends BaseDialog {
  override _modelEvents = [
    GameEvent.GUILD_UPDATE_LV,
    GameEvent.GUILD_UPDATECOIN,
    GameEvent.GUILD_INFO_CHANGED,
  ];
  declare lstGoods: List;
  declare lblLevel: Label;

  /**
   * Kept so that cells and purchase reckon with the same discount between two loads.
   */
  private discount = shopDiscount();
  private readonly latest = new LatestOnly(this);

  protected override onCreate(): void {
    this.lstGoods.enableElastic = true;
    void this.load();
  }
  onUpdateGuildLv(): void {
    void this.load();
  }
  onGuildInfoChanged(): void {
    void this.load();
  }
  onUpdateGuildCoin(): void {
    void this.load();
  }

  private async load(): Promise<void> {
    const { guild, store } = gameGlobal.manager;
    const goods = await this.latest.of(store.reqTableData(StoreType.GUILD).catch(() => null));
    // After a failed load the goods already shown stay.
    if (!goods) return;
    // Taken again because the shop may have been upgraded. It must be set before the list gets its
    // data, since drawing the cells reads it.
    this.discount = shopDiscount();
    this.lblLevel.text = `${guild.getBuildLv(BuildingType.SHOP)}级`;
    // Goods whose item is missing from the tables are left out, as they could be neither named nor
    // drawn.
    this.lstGoods.data = goods.filter(({ data }) => Data.getItem(data.itemId));
  }

  protected onLstGoodsRender(cell: GuildShopCellView, index: number): void {
    cell.setData(this.lstGoods.getItem(index) as StoreGoods, this.discount);
  }
  protected onLstGoodsCellChildClick(_event: unknown, index: number): void {
    this.buy(this.lstGoods.getItem(index) as StoreGoods);
  }
  protected onBtnLevelUpClick(): void {
    void openUpgrade(BuildingType.SHOP);
  }

  private buy(goods: StoreGoods): void {
    const { id, itemId, price, condition } = goods.data;
    const { guild } = gameGlobal.manager;
    const cost = discounted(price, this.discount);
    // Goods that cost 0 would mean a division by zero, so they get the general limit.
    const affordable = cost > 0 ? Math.floor(guild.guildGX / cost) : mostAtOnce;
    // The checks run from lock to stock to contribution, and the player hears the first reason
    // that applies.
    if (!isUnlocked(goods)) queueErrorMessage(lockText(condition[0]?.value));
    else if (leftOf(goods) <= 0) queueErrorMessage('已售空');
    else if (affordable < 1) queueErrorMessage('行会贡献不足');
    else {
      // The smallest limit counts: 950 contribution at a cost of 300 pays for 3, so with 5 left
      // the dialog offers 3.
      const most = Math.min(leftOf(goods), affordable, mostAtOnce);
      const callback = (count: number): void => void guild.reqStoreBuyGoods(id, count);
      void ui.popup(GuildShopBuyDlg, { params: [itemId, cost, most, callback] });
    }
  }
}

/**
 * Goods without a condition fall back to level 0.
 */
const lockText = (level = 0): string => `商店等级${level}级开放`;

export class GuildShopCellView extends CellView {
  declare viewItem: ItemIcon;
  declare lblName: Label;
  declare lblLimit: Label;
  declare viewFullPrice: ListPrice;
  declare boxPrice: Box;
  declare lblPrice: Label;
  declare lblLocked: Label;

  /**
   * Locked goods show the level they need in place of price and limit.
   */
  setData(goods: StoreGoods, discount: number): void {
    const { itemId, itemNum, price, condition, limit, limitType } = goods.data;
    const isOpen = isUnlocked(goods);
    const isLimited = limitType !== StoreLimitType.NO_LIMIT;
    const cost = discounted(price, discount);
    const left = leftOf(goods);
    this.viewItem.showItem(itemId);
    this.viewItem.count = itemNum;
    this.lblName.text = Data.getItem(itemId)?.name ?? '';
    this.lblLocked.visible = !isOpen;
    this.lblLocked.text = lockText(condition[0]?.value);
    this.boxPrice.visible = isOpen;
    this.lblPrice.text = formatBigNumber(cost);
    this.lblPrice.color = cost <= gameGlobal.manager.guild.guildGX ? '#3dff00' : '#ff3d00';
    // The full price appears beside the reduced one just for open goods without a limit; null
    // shows none.
    const isReduced = isOpen && !isLimited && isDiscount(discount);
    this.viewFullPrice.show(isReduced ? { value: Math.floor(price), itemId: guildContribution } : null);
    this.lblLimit.visible = isOpen && isLimited;
    // The number left stands before the limit: 2 of 5 bought reads 3/5.
    this.lblLimit.text = left > 0 ? `今日限购:${left}/${limit}` : '售完';
    this.lblLimit.color = left > 0 ? '#ffffff' : '#ff0400';
    // Marks the same kind of goods the shop badge looks for: unlocked and affordable at the
    // current discount.
    this.badge = isOpen && canAfford(goods, discount);
  }
}
