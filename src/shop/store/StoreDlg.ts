/*
 * Builds the store's tabs from the goods that the main shop has, and keeps its pages up to date.
 * The constructor preloads the goods because `getTabData` drops each currency tab without any;
 * before the data is there, that would be all of them. At midnight and after a reconnection,
 * `reload` fetches the goods again and redraws the pages that exist.
 */
import { CommonTabbarDlg } from '../../base/tabs/CommonTabbarDlg';
import type { TabItem, TabOpenParam } from '../../base/tabs/TabItem';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { StoreTabType } from '../../shell/constants/dialogTabs';
import { StoreType } from '../../shell/constants/offers';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { RechargeView } from '../recharge/RechargeView';
import { StoreView } from './StoreView';

const { GOLD, MI, DIAMOND, DRGON_COIN, RECHARGE } = StoreTabType;
/**
 * The order here is the order of the tabs. `type` is also the `shopItemType` by which the goods
 * are sorted into tabs.
 */
const tabs: readonly { type: number; image: string; guideId?: number }[] = [
  { type: GOLD, image: 'tabbar.d/img_jingbi.png', guideId: GuideTargetId.STORE_TAB_GOLD },
  { type: MI, image: 'tabbar.d/img_yuanbao.png', guideId: GuideTargetId.STORE_TAB_YUANBAO },
  { type: DIAMOND, image: 'tabbar.d/img_yuanbaob.png' },
  { type: DRGON_COIN, image: 'tabbar.d/img_longbi.png' },
];

/** A tab for each currency that buys something here, and one where ingots come from. */
export class StoreDlg extends CommonTabbarDlg {
  override _modelEvents = [GameEvent.ZERO_TIME_REFRESH, GameEvent.NET_RECONNECTED];

  constructor(openParm?: TabOpenParam) {
    super(openParm);
    this.addPreLoad(gameGlobal.manager.store.reqTableData(StoreType.MAIN));
  }

  /** Limits begin anew. */
  onZeroTimeRefresh(): void {
    void this.reload();
  }

  /** The answer to a purchase may have gone with the connection. */
  onNetReconnected(): void {
    void this.reload();
  }

  private async reload(): Promise<void> {
    // A failed request gives null and leaves the pages with the goods they had.
    const goods = await gameGlobal.manager.store.reqTableData(StoreType.MAIN).catch(() => null);
    if (!goods || this.destroyed) return;
    for (let index = 0; index < this.viewStack.length; index++) {
      // A page without an instance is skipped, and so is the recharge page, which isn't a
      // `StoreView`.
      const page = this.viewStack.getItem(index)?.instance;
      if (page instanceof StoreView) page.showGoods();
    }
  }

  protected override getTabData(): TabItem[] {
    const { store, recharge } = gameGlobal.manager;
    const goods = tabs
      .filter(({ type }) => store.getStoreItems(type).length > 0)
      .map((tab) => ({
        ...tab,
        skin: 'wgt/btn_yeqian.png',
        title: 'common.d/title/img_shangdian.png',
        view: class extends StoreView {
          protected override readonly type = tab.type;
        },
      }));
    // Without payment the recharge tab is left out and the currency tabs stand alone.
    if (!recharge.payEnabled) return goods;
    return [
      ...goods,
      {
        type: RECHARGE,
        skin: 'wgt/btn_yeqian.png',
        title: 'common.d/title/img_rechargeTitle.png',
        image: 'tabbar.d/img_chongz.png',
        openkey: 'chongzhi',
        view: RechargeView,
        guideId: GuideTargetId.STORE_TAB_RECHARGE,
      },
    ];
  }
}
