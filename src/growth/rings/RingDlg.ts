/*
 * Opens the rings and the curiosities as two tabs of one big dialog. The tabs are plain data that
 * name their page by a string; flatPageTabs turns them into the items that the tab bar takes.
 */
import { openTypeKey } from '#data';
import { CommonBigTabbarDlg } from '../../base/tabs/CommonTabbarDlg';
import type { TabItem } from '../../base/tabs/TabItem';
import { flatPageTabs, type PageTab } from '../shared/pageTabs';

/**
 * Each entry carries its own openkey, guide and badge, while the dialog as a whole goes by the
 * specialRing key.
 */
const tabs: readonly PageTab[] = [
  {
    label: '特戒',
    title: 'common.d/title/img_tiejiewenzi.png',
    image: 'tabbar.d/btn_tejie.png',
    openkey: 'specialRing',
    guideId: 204,
    badge: 122,
    page: 'RingView',
  },
  {
    label: '法宝',
    title: 'common.d/title/img_fabao.png',
    image: 'tabbar.d/btn_yongyonganan.png',
    openkey: 'fabaoHuang',
    guideId: 205,
    badge: 126,
    page: 'CuriositiesView',
  },
];

export class RingDlg extends CommonBigTabbarDlg {
  override moduleKey = openTypeKey.specialRing;
  override closeGuide = 202;

  protected override getTabData(): TabItem[] {
    return flatPageTabs(tabs);
  }
}
