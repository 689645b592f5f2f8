/*
 * Lists the welfare activities that are open now as banners and opens the screen of the one
 * tapped. The table of entries is fixed; getTabData filters it, and showEntries puts the result
 * into the list at creation, when a module opens and at the daily refresh. Render and click
 * handlers take their entry from the list and not from the table, because the filter shifts the
 * indexes.
 */
import { openTypeKey } from '#data';
import type { ListCell } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { openScreen } from '../../core/link/openScreen';
import { reopenAfter } from '../../core/reopenAfter';
import { WelfareEntry } from '../../shell/constants/dialogTabs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import type { ViewName } from '../../shell/ViewName';
import { levelRace } from '../firstDays/ActivityManager';

/**
 * One banner: the module that must be open, the badge shown on it and the screen behind it.
 */
interface Entry {
  type: number;
  /**
   * A key of openTypeKey; getTabData looks up the id that belongs to it.
   */
  openKey: keyof typeof openTypeKey;
  badge: number;
  banner: string;
  screen: ViewName;
  /** For what ends before its module closes. */
  isRunning?(): boolean;
}

/**
 * The filter keeps this order, so it is also the order of the banners.
 */
const entries: readonly Entry[] = [
  {
    type: WelfareEntry.SIGNIN,
    openKey: 'signWelfare',
    badge: 90,
    banner: 'welfare/img_qiandaobanner.d.png',
    screen: 'SignInDlg',
  },
  {
    type: WelfareEntry.ONLINE_REWARD,
    openKey: 'zaixianjiangli',
    badge: 161,
    banner: 'welfare/img_leijizaixianbanner.d.png',
    screen: 'OnlineRewardDlg',
  },
  {
    type: WelfareEntry.UPGRADE,
    openKey: 'xinfuchongji',
    badge: 118,
    banner: 'welfare/img_shengjibanner.d.png',
    screen: 'UpgradeActivityDlg',
    isRunning: () => gameGlobal.manager.activity.checkActivityIsOpenByType(levelRace),
  },
  {
    type: WelfareEntry.FIVEDAY_TREASURE,
    openKey: 'fiveTreasure',
    badge: 191,
    banner: 'welfare/img_wurijubao.d.png',
    screen: 'FiveDayTreasureDlg',
  },
];

interface BannerCell extends ListCell {
  imgBanner: ImageView;
}

/** The way to everything that is given for free. */
export class WelfareDlg extends BaseDialog {
  override _modelEvents = [GameEvent.MODULE_OPEN, GameEvent.ZERO_TIME_REFRESH];

  declare lstWelfare: List;

  protected override onCreate(): void {
    const { guide } = gameGlobal.manager;
    guide.registCompFun(GuideTargetId.WELFARE_LIST, this, (index) => this.lstWelfare.getCell(index));
    this.showEntries();
  }

  onModuleOpen(): void {
    this.showEntries();
  }
  onZeroTimeRefresh(): void {
    this.showEntries();
  }

  getTabData(): Entry[] {
    const { mOpen } = gameGlobal.manager;
    // Both tests must pass; an entry without isRunning counts as running.
    return entries.filter(
      ({ openKey, isRunning }) =>
        mOpen.checkModuleOpenByID(openTypeKey[openKey] as number) && (isRunning?.() ?? true),
    );
  }

  private showEntries(): void {
    this.lstWelfare.data = this.getTabData();
  }

  protected onLstWelfareRender(cell: BannerCell, index: number): void {
    const { badge, banner } = this.lstWelfare.getItem(index) as Entry;
    // A cell can show another entry after the list was filtered anew, so picture and badge are set
    // at each render.
    cell.imgBanner.skin = banner;
    gameGlobal.manager.badge.on(cell, badge);
  }

  protected onLstWelfareCellClick(_event: unknown, index: number): void {
    const { screen, type } = this.lstWelfare.getItem(index) as Entry;
    // The promise is kept because two steps wait for it: the one that can open this dialog again
    // and the one that closes it.
    const opened = openScreen(screen, 'popup', { params: [type] });
    void reopenAfter(opened, () => openScreen('WelfareDlg'));
    // If no dialog came, this one stays open; if it is already destroyed, it is not closed again.
    void opened.then((dialog) => dialog && !this.destroyed && this.close());
  }
}
