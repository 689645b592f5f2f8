/*
 * A tabbed dialog with AchieveView as its single tab, which carries the same badge number that the
 * dialog announces when it is destroyed.
 */
import { CommonBigTabbarDlg } from '../../base/tabs/CommonTabbarDlg';
import type { TabItem } from '../../base/tabs/TabItem';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { AchieveView } from './AchieveView';

const badge = 151;

export class AchieveDlg extends CommonBigTabbarDlg {
  override closeGuide = GuideTargetId.ACHIEVE_DLG_CLOSE;

  protected override getTabData(): TabItem[] {
    return [
      {
        title: 'common.d/title/img_chengjuu.png',
        image: 'tabbar.d/img_chengjiu.png',
        view: AchieveView,
        badge,
      },
    ];
  }

  override destroy(destroyChildren?: boolean): void {
    super.destroy(destroyChildren);
    // What was claimed or raised in the dialog may have changed the red point, so it is announced
    // once more on the way out.
    eventBus.event(GameEvent.BADGE_UPDATE, badge);
  }
}
