/*
 * Offers three maps as tabs, the second and third of them bound to an open key. It shares the flag
 * forceEnterScene with the fight manager: the constructor may set it and destroy clears it, so a
 * forced entry lasts no longer than the dialog.
 */
import { CommonTabbarDlg } from '../../base/tabs/CommonTabbarDlg';
import type { TabItem, TabOpenParam } from '../../base/tabs/TabItem';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { gameGlobal } from '../../shell/gameGlobal';
import { BossHouseView, WildBossMapView, WorldMapView } from './mapViews';

const skin = 'wgt/btn_yongyonganan.png';

/** Where the player may go. Opened with `force` it leads out of places that are usually left through the city. */
export class MapDlg extends CommonTabbarDlg {
  constructor(openParm: TabOpenParam & { force?: boolean } = {}) {
    super(openParm);
    // An explicit false is written too; only a missing value leaves the flag alone.
    if (openParm.force != null) gameGlobal.manager.fight.forceEnterScene = openParm.force;
  }

  protected override getTabData(): TabItem[] {
    return [
      {
        view: WorldMapView,
        guideId: GuideTargetId.WORLD_MAP_TAB1,
        skin,
        title: 'common.d/title/img_shijieditu.png',
        image: 'tabbar.d/btn_shijieditu.png',
      },
      {
        view: WildBossMapView,
        guideId: GuideTargetId.WORLD_MAP_TAB2,
        skin,
        title: 'common.d/title/img_mijingditu.png',
        image: 'tabbar.d/btn_mijingditu.png',
        openkey: 'mijingboss',
      },
      {
        view: BossHouseView,
        guideId: GuideTargetId.WORLD_MAP_TAB3,
        skin,
        title: 'common.d/title/img_zhijia.png',
        image: 'tabbar.d/btn_boss.png',
        openkey: 'bosszhijia',
      },
    ];
  }

  override destroy(destroyChildren?: boolean): void {
    // Cleared however the dialog was opened, or later entries would still count as forced.
    gameGlobal.manager.fight.forceEnterScene = false;
    super.destroy(destroyChildren);
  }
}
