/*
 * Puts the ladder and the rewards for kills in the field side by side as two tabs, each with its
 * own view and opening key.
 */
import { CommonBigTabbarDlg } from '../../base/tabs/CommonTabbarDlg';
import type { TabItem } from '../../base/tabs/TabItem';
import { ArenaDlgTab } from '../../shell/constants/dialogTabs';
import { ArenaView } from './ArenaView';
import { WildFightView } from './WildFightView';

export class ArenaDlg extends CommonBigTabbarDlg {
  /**
   * The badge number must stay equal to rewardBadge in WildArenaManager, which is raised when
   * those rewards change.
   */
  protected override getTabData(): TabItem[] {
    return [
      {
        type: ArenaDlgTab.ARENA,
        title: 'common.d/title/img_jingjichang.png',
        image: 'tabbar.d/btn_jingjichang.png',
        view: ArenaView,
        openkey: 'jjc',
      },
      {
        type: ArenaDlgTab.WILD_ARENA,
        title: 'common.d/title/img_yeaipk.png',
        image: 'tabbar.d/btn_rewaijingji.png',
        view: WildFightView,
        openkey: 'yewaijj',
        badge: 139,
      },
    ];
  }
}
