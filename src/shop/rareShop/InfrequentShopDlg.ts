/*
 * Puts the rare shop, the mystery shop and, for as long as it is not finished, the special ring
 * offer side by side as tabs. Creating the dialog already clears the shop's first red point and,
 * if the ring offer is open, starts loading its data.
 */
import { CommonDoubleTabDlg } from '../../base/tabs/CommonDoubleTabDlg';
import type { TabItem, TabOpenParam } from '../../base/tabs/TabItem';
import { gameGlobal } from '../../shell/gameGlobal';
import { MysteryShopView } from '../mysteryShop/MysteryShopView';
import { specialRingTab } from '../ringGift/specialRingTab';
import { InfrequentShopView } from './InfrequentShopView';

/** The rare shop with its neighbours. */
export class InfrequentShopDlg extends CommonDoubleTabDlg {
  constructor(openParm?: TabOpenParam) {
    super(openParm);
    // A failed load of the ring data is swallowed, so the two shops do not depend on it.
    const { infrequentShop, specialRingGift } = gameGlobal.manager;
    infrequentShop.cancelDefaultBadge();
    // Which tabs there are depends on what has been bought.
    if (specialRingGift.isOpen) this.addPreLoad(specialRingGift.prepareData().catch(() => {}));
  }

  /**
   * The ring tab is spread in from a list of none or one, which keeps it last.
   */
  protected override getTabData(): TabItem[] {
    return [
      {
        type: 1,
        image: 'tabbar.d/btn_zhenbaoge.png',
        openkey: 'infrequentShop',
        data: [{ type: 1, title: 'common.d/title/img_zhenbaoge.png', data: InfrequentShopView }],
      },
      {
        type: 2,
        image: 'tabbar.d/btn_mysteryShop.png',
        openkey: 'mysteryShop',
        data: [{ type: 1, title: 'common.d/title/img_shenmi.png', data: MysteryShopView }],
      },
      ...(gameGlobal.manager.specialRingGift.checkIsFinish() ? [] : [specialRingTab('specialRingGift')]),
    ];
  }
}
