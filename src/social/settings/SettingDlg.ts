/*
 * Supplies the tab dialog with its data: one outer tab that holds one inner tab, which shows
 * SettingView. Both levels carry the same type number, 1.
 */
import { CommonDoubleTabDlg } from '../../base/tabs/CommonDoubleTabDlg';
import type { TabItem } from '../../base/tabs/TabItem';
import { SettingView } from './SettingView';

const SettingTabType = { SETTING: 1 } as const;

export class SettingDlg extends CommonDoubleTabDlg {
  protected override getTabData(): TabItem[] {
    const title = 'common.d/title/img_shezhi.png';
    return [
      {
        type: SettingTabType.SETTING,
        image: 'tabbar.d/btn_xitongshezhi.png',
        data: [{ type: SettingTabType.SETTING, label: '系统设置', title, data: SettingView }],
      },
    ];
  }
}
