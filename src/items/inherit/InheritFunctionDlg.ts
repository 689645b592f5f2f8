/*
 * Offers two tabs in one dialog, one for exchanging items for pieces and one for taking pieces
 * apart. Each entry pairs a tab type with its pictures and the class of its page, and the base
 * dialog gets them through getTabData.
 */
import { CommonDoubleTabDlg } from '../../base/tabs/CommonDoubleTabDlg';
import type { TabItem } from '../../base/tabs/TabItem';
import { InheritFunctionTab } from '../../shell/constants/dialogTabs';
import { InheritActiveView } from './InheritActiveView';
import { InheritDecomposeView } from './InheritDecomposeView';

/** Heirlooms for items, and items for heirlooms. */
export class InheritFunctionDlg extends CommonDoubleTabDlg {
  protected override getTabData(): TabItem[] {
    return [
      {
        type: InheritFunctionTab.INHERIT_ACTIVE,
        image: 'tabbar.d/btn_duihuan.png',
        title: 'common.d/title/img_chuans.png',
        data: InheritActiveView,
      },
      {
        type: InheritFunctionTab.INHERIT_DECOMPOSE,
        image: 'tabbar.d/btn_fenjie.png',
        title: 'common.d/title/img_fhenjiechuans.png',
        data: InheritDecomposeView,
      },
    ];
  }
}
