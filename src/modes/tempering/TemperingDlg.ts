/*
 * Opens the tempering page as a dialog with one main tab and one tab under it, and hands the
 * walking speed of the current battle's main actor to the travel manager.
 */
import { CommonDoubleTabDlg } from '../../base/tabs/CommonDoubleTabDlg';
import type { TabItem } from '../../base/tabs/TabItem';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { TemperingTab } from '../../shell/constants/dialogTabs';
import { gameGlobal } from '../../shell/gameGlobal';
import { TemperingView } from './TemperingView';

/** The way to the experience copies. */
export class TemperingDlg extends CommonDoubleTabDlg {
  override closeGuide = GuideTargetId.TEMPERING_CLOSE;

  protected override onCreate(): void {
    super.onCreate();
    // On the board the player walks as fast as in the world.
    const role = gameGlobal.curBattle?.actorTeam.mainActor;
    // Without a battle, an actor or a speed above zero, the travel manager keeps the speed it had.
    if (role?.speed) gameGlobal.manager.copyTravel.roleSpeed = role.speed;
  }

  /**
   * The outer entry gives the main tab, and its `data` the tabs below. The inner `data` is the
   * view class itself, not an instance.
   */
  protected override getTabData(): TabItem[] {
    return [
      {
        type: TemperingTab.LILIAN,
        image: 'tabbar.d/btn_lilain.png',
        guideId: GuideTargetId.TEMPERING_TAB1,
        badge: 57,
        data: [
          {
            type: TemperingTab.YOULI,
            label: '历练',
            badge: 58,
            guideId: GuideTargetId.TEMPERING_LILIAN_SUB1,
            title: 'common.d/title/img_lilian.png',
            data: TemperingView,
          },
        ],
      },
    ];
  }
}
