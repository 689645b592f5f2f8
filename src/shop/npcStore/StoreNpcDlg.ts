import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import { StoreType } from '../../shell/constants/offers';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import type { StoreGoods } from '../store/StoreManager';
import { StoreShoppingDlg } from '../store/StoreShoppingDlg';

/** The shop of a merchant in the field. */
export class StoreNpcDlg extends BaseDialog {
  override _modelEvents = [GameEvent.STORE_AFTER_BUY, GameEvent.ZERO_TIME_REFRESH, GameEvent.NET_RECONNECTED];
  declare lstGoods: List;
  private goods: readonly StoreGoods[] = [];

  constructor() {
    super();
    this.addPreLoad(this.load());
  }

  protected override onCreate(): void {
    this.lstGoods.data = [...this.goods];
  }

  /** Limits begin anew. */
  onZeroTimeRefresh(): void {
    void this.reload();
  }

  /** The answer to a purchase may have gone with the connection. */
  onNetReconnected(): void {
    void this.reload();
  }

  private async load(): Promise<void> {
    this.goods = await gameGlobal.manager.store.reqTableData(StoreType.NPC);
  }

  private async reload(): Promise<void> {
    await this.load().catch(() => {}); // the request has told why
    if (!this.destroyed) this.lstGoods.data = [...this.goods];
  }

  /** The purchase dialog says so when nothing is left. */
  protected onLstGoodsCellClick(_event: unknown, index: number): void {
    ui.popup(StoreShoppingDlg, { params: [this.lstGoods.getItem(index)] });
  }

  onStoreAfterBuy(id: number, count: number): void {
    for (const goods of this.goods) if (goods.data.id === id) goods.buyCnt += count;
    this.lstGoods.refresh();
  }
}
