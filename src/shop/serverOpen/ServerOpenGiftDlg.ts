/*
 * Builds the tabs of a dialog from the state of three managers. The constructor registers the
 * wheel's data as a preload, and `getTabData` then leaves out the wheel when it has ended and the
 * fashions when they are closed or payment is off. Both fashion pages use the same view class and
 * differ by their page type, which that view asks back from the dialog.
 */
import { Data } from '#data';
import { CommonDoubleTabDlg } from '../../base/tabs/CommonDoubleTabDlg';
import type { TabItem, TabOpenParam } from '../../base/tabs/TabItem';
import { type MainPageTab, pageTabs } from '../../growth/shared/pageTabs';
import { ServerOpenFashionTab, ServerOpenGiftTab } from '../../shell/constants/dialogTabs';
import { gameGlobal } from '../../shell/gameGlobal';

/**
 * Page type for tabs that hold a single page.
 */
const onlyPage = 1;
const { FASHION_A, FASHION_B } = ServerOpenFashionTab;

/** The offers of a server's first days. */
export class ServerOpenGiftDlg extends CommonDoubleTabDlg {
  constructor(openParm?: TabOpenParam) {
    super(openParm);
    // A failed load is swallowed, so the other tabs can still open without the wheel's data.
    const { turntableInvest } = gameGlobal.manager;
    // Before that nobody knows whether the wheel still turns.
    if (turntableInvest.isOpen) this.addPreLoad(turntableInvest.prepareData().catch(() => {}));
  }

  protected override getTabData(): TabItem[] {
    const { turntableInvest, serverOpenFashion, recharge } = gameGlobal.manager;
    // The order here is the order of the tabs; the two conditional ones are spread in, so that a
    // tab left out leaves no gap in the array.
    return pageTabs([
      {
        type: ServerOpenGiftTab.GIFT,
        image: 'tabbar.d/btn_kaifulibao.png',
        openkey: 'serverOpenGiftPack',
        pages: [{ type: onlyPage, page: 'ServerOpenGiftView', title: 'common.d/title/img_kaifulibao.png' }],
      },
      ...when(!turntableInvest.isEnd(), {
        type: ServerOpenGiftTab.TURNTABLE,
        image: 'tabbar.d/btn_zhuanpantouzi.png',
        openkey: 'turnTables',
        badge: 52,
        pages: [
          {
            type: onlyPage,
            page: 'TurntableInvestView',
            title: 'common.d/title/img_zhuanpantouzi.png',
          },
        ],
      }),
      ...when(serverOpenFashion.isOpen && recharge.payEnabled, {
        type: ServerOpenGiftTab.FASHION,
        image: 'tabbar.d/btn_hsshizhuang.png',
        openkey: 'freeFashion',
        badge: 53,
        pages: [fashionPage(FASHION_A, 54), fashionPage(FASHION_B, 55)],
      }),
      {
        type: ServerOpenGiftTab.TIME_DISCOUNT,
        image: 'tabbar.d/btn_xianshitehui.png',
        openkey: 'timediscount',
        badge: 56,
        pages: [{ type: onlyPage, page: 'TimeDiscountView', title: 'common.d/title/img_xianshitehui.png' }],
      },
    ]);
  }
}

/**
 * Gives a list of one or none, fit for spreading. Being a `const` below the class, it can be
 * called from methods but not while the class itself is being defined.
 */
const when = (condition: boolean, tab: MainPageTab): MainPageTab[] => (condition ? [tab] : []);

/**
 * `fashion` serves twice: as page type, which `ServerOpenFashionView` takes for its `dataId`, and
 * as row id for the name on the label. An id above `maxFreeFashions`, a missing row or an empty
 * name gives the general label.
 */
const fashionPage = (fashion: number, badge: number) => ({
  type: fashion,
  page: 'ServerOpenFashionView',
  badge,
  label: (fashion <= Data.maxFreeFashions && Data.getFreeFashion(fashion)?.fashionName) || '豪送时装',
  title: 'common.d/title/img_haosongshizhuang.png',
});
