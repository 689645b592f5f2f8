/*
 * Lists by tab what the player can sell to the merchant and opens a confirmation for the item
 * tapped. The selected tab gives the item type, which picks the list and goes on to the
 * confirmation. After a sale the confirmation calls back and the list is fetched again, while a
 * change of items redraws the cells of the present list.
 */
import type { Data } from '#data';
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { itemSkin } from '../../base/itemSkin';
import { keepFresh } from '../../base/keepFresh';
import type { TabListView } from '../../base/tabs/TabListView';
import type { ItemIcon } from '../../items/icons/ItemIcon';
import { NpcSellItemType } from '../../shell/constants/itemKinds';
import { getOwnedCount } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { ui } from '../../shell/ui';
import { StoreSaleComfirmDlg } from './StoreSaleComfirmDlg';

/**
 * itemType reads this array by the selected index, so each label has to stay with its type.
 */
const tabs = [
  { label: '神佑', type: NpcSellItemType.ZODIAC },
  { label: '奇珍', type: NpcSellItemType.XXXXXX },
];

/** What the merchant buys back. */
export class StoreNpcSaleDlg extends BaseDialog {
  declare tbrBottom: TabListView;
  declare lstGoods: List;

  protected override onCreate(): void {
    // The tabs come first, because filling the list reads the selected index.
    this.tbrBottom.reset(tabs, 0);
    this.onTbrBottomChange();
    keepFresh(this, () => this.lstGoods.refresh(), GameEvent.ITEM_CHANGED);
  }

  protected onTbrBottomChange(): void {
    this.lstGoods.data = gameGlobal.manager.store.getNpcStoreItemsForSell(this.itemType);
  }

  protected onLstGoodsCellClick(_event: unknown, index: number): void {
    const item = this.lstGoods.getItem(index) as Data.Item;
    // Runs after the server's answer, by when this dialog may be closed.
    const afterSell = (): void => {
      if (!this.destroyed) this.onTbrBottomChange();
    };
    ui.popup(StoreSaleComfirmDlg, {
      params: [item, getOwnedCount(item.idx), this.itemType, afterSell],
    });
  }

  private get itemType(): number {
    // Relies on a selected tab; an index outside the array would throw.
    return tabs[this.tbrBottom.selectedIndex]!.type;
  }
}

export class StoreSelectedItemCellView extends CellView {
  declare viewItem: ItemIcon;
  declare lblName: Label;
  declare lblCount: Label;
  declare lblPrice: Label;
  declare imgBg: ImageView;
  declare imgCurMoneyIcon: ImageView;

  override updateData({ idx, name, sellGet }: Data.Item): void {
    const owned = getOwnedCount(idx);
    this.viewItem.showItem(idx);
    // With its mouse off the icon leaves the tap to the cell, and lblCount tells the count
    // instead.
    Object.assign(this.viewItem, { showItemInfo: false, mouseEnabled: false, showCount: false });
    this.lblName.text = name;
    this.lblCount.text = `拥有：${formatBigNumber(owned)}`;
    // Some owned gives img_diban2, none gives img_diban.
    this.imgBg.skin = `store/img_diban${owned > 0 ? '2' : ''}.png`;
    // The first entry of sellGet is the price shown; without one the amount is 0.
    const [price] = sellGet;
    this.imgCurMoneyIcon.skin = itemSkin(price?.key);
    this.lblPrice.text = formatBigNumber(price?.value ?? 0);
  }
}
