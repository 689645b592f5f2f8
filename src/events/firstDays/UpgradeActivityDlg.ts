import { CommonTabbarDlg } from '../../base/tabs/CommonTabbarDlg';
import type { TabItem } from '../../base/tabs/TabItem';
import { UpgradeActivityView } from './UpgradeActivityView';

export class UpgradeActivityDlg extends CommonTabbarDlg {
  protected override getTabData(): TabItem[] {
    return [
      {
        type: 0,
        view: UpgradeActivityView,
        label: '冲级豪礼',
        title: 'upgrade/img_chongjihaoli.png',
        image: 'tabbar.d/img_chongji.png',
        badge: 118,
      },
    ];
  }
}
