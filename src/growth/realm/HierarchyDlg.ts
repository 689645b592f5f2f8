/*
 * Defines a dialog with three main tabs, each holding one page, and hands their table to the
 * shared tab dialog through pageTabs. Closing has a detour: while the realm page is in front, that
 * page is asked first and may use up the tap.
 */
import { CommonDoubleTabDlg } from '../../base/tabs/CommonDoubleTabDlg';
import type { TabItem } from '../../base/tabs/TabItem';
import { HierarchyTab } from '../../shell/constants/dialogTabs';
import { type MainPageTab, pageTabs } from '../shared/pageTabs';
import { HierarchyView } from './HierarchyView';

const tabs: readonly MainPageTab[] = [
  {
    type: HierarchyTab.HIERARCHY,
    image: 'tabbar.d/btn_xiulian.png',
    badge: 67,
    guideId: 6100,
    pages: [
      {
        type: HierarchyTab.HIERACHY_SUB,
        label: '境界',
        title: 'common.d/title/img_xiulian.png',
        page: 'HierarchyView',
      },
    ],
  },
  {
    type: HierarchyTab.BLOODLINE,
    image: 'tabbar.d/btn_xuemai.png',
    openkey: 'bloodLineage',
    badge: 140,
    guideId: 6102,
    pages: [
      {
        type: HierarchyTab.BLOODLINE_HOME,
        label: '血脉',
        badge: 141,
        guideId: 120002,
        title: 'common.d/title/img_xuemai.png',
        page: 'BloodLineView',
      },
    ],
  },
  {
    type: HierarchyTab.GOD_BEAST,
    image: 'tabbar.d/btn_shixiang.png',
    openkey: 'godBeast',
    badge: 144,
    guideId: 6103,
    pages: [
      {
        type: HierarchyTab.GODBEAST_HOME,
        label: '四象',
        badge: 145,
        guideId: 130001,
        title: 'common.d/title/img_rshixiang.png',
        page: 'GodBeastHomeView',
      },
    ],
  },
];

/** What the role cultivates in itself. */
export class HierarchyDlg extends CommonDoubleTabDlg {
  override closeGuide = 6001;

  protected override getTabData(): TabItem[] {
    return pageTabs(tabs);
  }

  protected override onBtnCloseClick(): void {
    const page = this.viewStack.getItem(this.viewStack.selectedIndex)?.instance;
    // A missing instance or a page of another tab fails the instanceof test, and the dialog closes
    // at once. HierarchyView.checkToClose hides an open advance panel and returns false, so the
    // first tap closes the panel and the next one the dialog.
    if (!(page instanceof HierarchyView) || page.checkToClose()) super.onBtnCloseClick();
  }
}
