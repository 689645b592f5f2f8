/*
 * A tabbed dialog with one tab, which shows ReincarnationView; the base class does the rest from
 * the tab list and the two keys.
 */
import { openTypeKey } from '#data';
import { CommonTabbarDlg } from '../../base/tabs/CommonTabbarDlg';
import type { TabItem } from '../../base/tabs/TabItem';
import { ReincarnationView } from './ReincarnationView';

export class ReincarnationDlg extends CommonTabbarDlg {
  override moduleKey = openTypeKey.reincarnation;
  override closeGuide = 220001;

  protected override getTabData(): TabItem[] {
    return [{ label: '转生', title: 'common.d/title/img_zhuansheng.png', view: ReincarnationView }];
  }
}
