/*
 * Shows the goods of one shop tab in a list and opens the purchase dialog for the one that is
 * tapped. The type field picks the goods and, on the dragon coin tab, also brings in the coin line
 * at the top. Opened with ids, the view scrolls to the first of them, and rendering lights up the
 * cells that hold them. A finished purchase comes back as an event, is booked in the store manager
 * and redraws the list.
 */
import type { Box, Label } from '#engine';
import { AniView } from '../../base/component/AniView';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { StoreTabType } from '../../shell/constants/dialogTabs';
import { CurrencyId, getOwnedCount } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueErrorMessage } from '../../shell/messages';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { ui } from '../../shell/ui';
import type { GoodsItemCellView } from './GoodsItemCellView';
import type { StoreGoods } from './StoreManager';
import { StoreShoppingDlg } from './StoreShoppingDlg';

const highlightName = 'hightLightAni';
/**
 * The coin line's top of 8 and height of 40, with a gap of 8 after it.
 */
const belowDragonCoins = 56;

/** What one currency buys. */
export class StoreView extends View {
  override _modelEvents = [GameEvent.STORE_AFTER_BUY, GameEvent.USER_PROP_CHANGED];
  declare lstGoods: List;
  declare boxDragon: Box;
  declare lblDragon: Label;
  /**
   * A subclass can name another tab here.
   */
  protected readonly type: number = StoreTabType.GOLD;
  /** Goods that the player was sent here for. */
  private wanted: readonly number[] = [];

  protected override onCreate(): void {
    if (this.isDragonTab) {
      this.boxDragon.visible = true;
      (this.lstGoods.parent as Box).top = belowDragonCoins;
    }
    this.awaken();
    this.showGoods();
    gameGlobal.manager.guide.registCompFun(GuideTargetId.STORE_GOODS_LIST, this, (index) =>
      this.lstGoods.getCell(index),
    );
  }

  showGoods(): void {
    this.lstGoods.data = gameGlobal.manager.store.getStoreItems(this.type);
  }

  initByOpenParam(ids: readonly number[] = []): void {
    // Set before the refresh, because rendering reads it.
    this.wanted = ids;
    const first = this.lstGoods.data.findIndex((goods) => ids.includes((goods as StoreGoods).data.id));
    this.lstGoods.refresh();
    // findIndex gives -1 when none of the ids is listed, which becomes 0, the top of the list.
    this.lstGoods.scrollTo(Math.max(0, first));
  }

  protected onLstGoodsRender(cell: GoodsItemCellView, index: number): void {
    const goods = this.lstGoods.getItem(index) as StoreGoods;
    cell.updateData(goods);
    const isWanted = this.wanted.includes(goods.data.id);
    let light = cell.imgBg.getChildByName(highlightName) as AniView | null;
    if (isWanted && !light) {
      light = cell.imgBg.addChild(new AniView());
      Object.assign(light, { name: highlightName, x: -20, y: -20, skin: 'ani.d/shangcheng/kuang.json' });
    }
    // A cell can come back with other goods, so a light added earlier has to be switched off as
    // well as on.
    if (light) light.visible = isWanted;
  }

  protected onLstGoodsCellClick(_event: unknown, index: number): void {
    const goods = this.lstGoods.getItem(index) as StoreGoods;
    if (gameGlobal.manager.store.getLeft(goods) <= 0) queueErrorMessage('当前商品已经售罄');
    else ui.popup(StoreShoppingDlg, { params: [goods] });
  }

  onStoreAfterBuy(id: number, count: number): void {
    // Booked first, so that the cells are rendered with the purchase already counted.
    gameGlobal.manager.store.afterBuy(id, count, this.type);
    this.lstGoods.refresh();
  }

  onUserPropChanged(): void {
    this.showDragonCoins();
  }

  awaken(): void {
    this.showDragonCoins();
    // sleep takes this back, so the two calls belong in pairs.
    if (this.isDragonTab) eventBus.event(GameEvent.HOME_TOP_SHOW_DRAGON_COIN, true);
  }

  sleep(): void {
    if (this.isDragonTab) eventBus.event(GameEvent.HOME_TOP_SHOW_DRAGON_COIN, false);
  }

  override destroy(destroyChildren = true): void {
    // Otherwise the coin display outside this view would not be told to go when the dragon coin
    // tab is destroyed.
    this.sleep();
    super.destroy(destroyChildren);
  }

  private get isDragonTab(): boolean {
    return this.type === StoreTabType.DRGON_COIN;
  }

  private showDragonCoins(): void {
    if (this.isDragonTab) this.lblDragon.text = formatBigNumber(getOwnedCount(CurrencyId.DRAGON_COIN));
  }
}
