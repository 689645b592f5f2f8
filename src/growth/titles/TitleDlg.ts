/*
 * Opens the cultivation of the system title in a tabbed dialog whose tab list holds a single
 * entry.
 */
import { openTypeKey } from '#data';
import { CommonTabbarDlg } from '../../base/tabs/CommonTabbarDlg';
import type { TabItem } from '../../base/tabs/TabItem';
import { TitleCultivateView } from './TitleCultivateView';

export class TitleDlg extends CommonTabbarDlg {
  override moduleKey = openTypeKey.systemMedal;
  override closeGuide = 4402;

  protected override getTabData(): TabItem[] {
    return [{ label: '称号', title: 'common.d/title/img_rongyu.png', view: TitleCultivateView }];
  }
}
