/*
 * Hosts a map of its own on which one gallery page at a time places its figures. `onCreate` pauses
 * the running battle, loads the main city's map and then shows the page asked for; a tab change
 * ends the old page and empties map and ticker before the next one starts. `destroy` stops what is
 * running and lets the battle go on.
 */
import { Data, gameConf } from '#data';
import type { Box } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Tab } from '../../base/component/Tab';
import { BattleTicker } from '../../battle/BattleTicker';
import { SceneMap } from '../../scene/map/SceneMap';
import { gameGlobal } from '../../shell/gameGlobal';
import { Cast } from './cast';
import { pages } from './pages';

/**
 * Figures, motions, effects and numbers on a map of their own: `npm run shots -- ActorGalleryDlg:1` shows the
 * second page.
 */
export class ActorGalleryDlg extends BaseDialog {
  declare boxScene: Box;
  declare tabPages: Tab;
  private cast!: Cast;
  /**
   * No tab has index -1, so the first page shown passes the check in `onTabPagesChange`, even page
   * 0.
   */
  private shownPage = -1;
  private endPage: (() => void) | undefined;

  constructor(private readonly page = '0') {
    super();
  }

  protected override async onCreate(): Promise<void> {
    // Its figures would walk into these pictures.
    gameGlobal.curBattle?.pause();
    const map = this.boxScene.addChild(new SceneMap());
    this.cast = new Cast(map, new BattleTicker());
    await map.loadP(Data.getScene(gameConf.mainCityId)!.mapId);
    // The dialog can be closed while the map loads; nothing may be built on it then.
    if (this.destroyed) return;
    map.centerTo(1500, 1500);
    this.tabPages.selectedIndex = Number(this.page);
    // Selecting the tab may or may not have reported a change. The direct call makes sure the page
    // appears, and `shownPage` turns a second call into nothing.
    this.onTabPagesChange();
  }

  protected onTabPagesChange(): void {
    const page = this.tabPages.selectedIndex;
    if (this.shownPage === page) return;
    this.shownPage = page;
    const { cast } = this;
    // The old page's timers move its figures, so they stop before ticker and map let go of those.
    this.endPage?.();
    cast.ticker.clear();
    cast.map.clear();
    cast.ticker.start();
    const { x, y } = cast.map.mapRect;
    this.endPage = pages[page]?.({ left: x, top: y, cast });
  }

  /**
   * Loading may not have finished, hence the optional calls. The check at the top keeps a second
   * call from resuming the battle again.
   */
  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    this.endPage?.();
    this.cast?.ticker.clear();
    super.destroy(destroyChildren);
    // The fight's map takes the shared place again if that is empty once this dialog is gone; a
    // map already there stays.
    SceneMap.shared ??= gameGlobal.fightViewShared!._mapScene;
    gameGlobal.curBattle?.resume();
  }
}
