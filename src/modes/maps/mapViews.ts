/*
 * Three maps on top of ZoneMapView: the fields of the world, the lairs and the floors of the boss
 * house. They differ in where their rows come from, when an area is open, how a locked one
 * appears, under which number the guide knows its marker and which dialog a tap opens. The world
 * map also keeps the zones it has listed, because startAt runs later in the same build and
 * searches them for the place to scroll to.
 */
import { Data, rowsOf } from '#data';
import type { UIComponent } from '#engine';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { ui } from '../../shell/ui';
import { BossHouseDesDlg } from './BossHouseDesDlg';
import { WildBoosDesDlg } from './WildBoosDesDlg';
import { WorldDesDlg } from './WorldDesDlg';
import { type AreaEntry, type ZoneEntry, ZoneMapView, zonesOf } from './ZoneMapView';

/** Of rows that are still locked. */
const whileLocked = { hidden: 0, gray: 1 } as const;
/**
 * A locked lair of this type is still shown, in gray; locked lairs of other types are left off the
 * map.
 */
const knownLair = 1;
/** From the ids of areas to those under which the guide finds their markers. */
const guideOffset = { world: 101, lateWorld: -896, lair: 259_101 } as const;
/**
 * Floors that are not listed here are not registered with the guide.
 */
const guidedFloors: Readonly<Record<number, number>> = { 2510011: 260_202, 2510012: 260_203 };
const lateArea = 2000;
/**
 * The offset changes at id 2000: area 5 becomes 106, while area 2000 becomes 1104.
 */
const targetOf = (area: number): number =>
  area + (area < lateArea ? guideOffset.world : guideOffset.lateWorld);

/** The fields of the world, by the player's level. */
export class WorldMapView extends ZoneMapView<Data.WorldMap> {
  protected readonly look = {
    zoneFolder: 'worldmap.d',
    marker: 'worldmap/icon_ann.png',
    labelFolder: 'worldmap',
    labelY: 13,
  };
  private zones: ZoneEntry<Data.WorldMap>[] = [];

  protected listZones(): ZoneEntry<Data.WorldMap>[] {
    const { condition } = gameGlobal.manager;
    // A row without a condition key is open to everyone.
    const isOpen = (row: Data.WorldMap): boolean =>
      !row.condition?.key || condition.checkIsEnough(row.condition);
    const rows = rowsOf(Data.worldMap, Data.getWorldMap);
    // A locked zone whose state is hidden is not admitted, and its areas disappear with it even if
    // they would be open themselves.
    this.zones = zonesOf(rows, isOpen, (row) => isOpen(row) || row.state !== whileLocked.hidden);
    return this.zones;
  }
  protected isShown({ data, isOpen }: AreaEntry<Data.WorldMap>): boolean {
    return isOpen || data.state !== whileLocked.hidden;
  }
  protected isGray({ data, isOpen }: AreaEntry<Data.WorldMap>): boolean {
    // A locked row in a state other than hidden or gray keeps its colours, yet a tap on it does
    // not open the dialog.
    return !isOpen && data.state === whileLocked.gray;
  }

  protected override registerMarker({ data: { id } }: AreaEntry<Data.WorldMap>, marker: UIComponent): void {
    gameGlobal.manager.guide.registerComp(targetOf(id), marker);
  }

  /** In the middle stands the field that the guide points at, else the furthest that the player may enter. */
  protected override startAt(tops: ReadonlyMap<number, number>): number {
    const areas = this.zones.flatMap(({ areas }) => areas);
    // Without a current step this is undefined and matches no area, so the open area with the
    // highest id is taken instead.
    const target = gameGlobal.manager.guide.getCurrStep()?.buttonID;
    const shown =
      areas.find(({ data: { id } }) => targetOf(id) === target) ??
      areas.filter(({ isOpen }) => isOpen).sort((one, other) => other.data.id - one.data.id)[0];
    if (!shown) return 0;
    const { fatherMap, pos } = shown.data;
    // The area's y counts from the top of its zone. A zone at 1200, an area at 300 and a panel of
    // 1000 give 1200 + 300 - 500 = 1000. The upper limit is left to build, which knows the height
    // of the map.
    return Math.max(0, (tops.get(fatherMap) ?? 0) + pos[1]! - this.panZones.height / 2);
  }

  protected async onAreaTap(area: AreaEntry<Data.WorldMap>): Promise<void> {
    const { data, isOpen } = area;
    if (!isOpen) {
      // The result is not used; the call is made for its second argument, the one that mayEnter
      // names tips.
      gameGlobal.manager.condition.checkIsEnough(data.condition, true);
      return;
    }
    const transfer = await Data.getTransferAsync(data.transferId);
    // The view may be gone by the time the transfer arrives, and without a transfer there is no
    // scene to compare.
    if (this.destroyed || !transfer) return;
    if (transfer.targetSceneId === gameGlobal.curBattle?.sceneId) queueMessage('已在当前地图');
    else ui.popup(WorldDesDlg, { params: [area] });
  }
}

/** Lairs, free for those who are strong enough. */
export class WildBossMapView extends ZoneMapView<Data.WildBossMysteryBossMap> {
  protected readonly look = {
    zoneFolder: 'worldmap2.d',
    marker: 'worldmap/icon_ann1.png',
    labelFolder: 'worldmap',
    labelY: 18,
  };

  protected listZones(): ZoneEntry<Data.WildBossMysteryBossMap>[] {
    const rows = rowsOf(Data.wildBossMysteryBosssMaps, Data.getWildBossMysteryBossMap);
    return zonesOf(rows, (row) => this.mayEnter(row));
  }
  /**
   * Here a lair without conditions counts as closed, the opposite of the world map, where a
   * missing condition means open.
   */
  private mayEnter({ transferId }: Data.WildBossMysteryBossMap, tips = false): boolean {
    const conditions = Data.getWildBossMysteryBoss(transferId)?.intoForFreeCondition ?? [];
    return conditions.length > 0 && gameGlobal.manager.condition.checkIsEnough(conditions, tips);
  }
  protected isShown({ data, isOpen }: AreaEntry<Data.WildBossMysteryBossMap>): boolean {
    return isOpen || data.type === knownLair;
  }
  protected isGray({ data, isOpen }: AreaEntry<Data.WildBossMysteryBossMap>): boolean {
    // Zones have type 0 and therefore keep their colours even when their own check fails.
    return !isOpen && data.type !== 0;
  }
  protected override registerMarker(
    { data: { id } }: AreaEntry<Data.WildBossMysteryBossMap>,
    marker: UIComponent,
  ): void {
    // Lairs with ids from 2000 up are not registered; lair 12 becomes 259113.
    if (id < lateArea) gameGlobal.manager.guide.registerComp(id + guideOffset.lair, marker);
  }
  protected onAreaTap(area: AreaEntry<Data.WildBossMysteryBossMap>): void {
    // Checked anew instead of relying on isOpen, which dates from the last build.
    if (this.mayEnter(area.data, true)) ui.popup(WildBoosDesDlg, { params: [area] });
  }
}

/** The floors of a house full of bosses. */
export class BossHouseView extends ZoneMapView<Data.BossHourse> {
  protected readonly look = {
    zoneFolder: 'worldmap3.d',
    marker: 'bossHouse/img_bossdiabn.d.png',
    labelFolder: 'worldmap3.d',
    labelY: 18,
  };

  protected listZones(): ZoneEntry<Data.BossHourse>[] {
    // Every floor counts as open, which is why isShown and isGray need not look at the area.
    return zonesOf(rowsOf(Data.BossHourses, Data.getBossHourse), () => true);
  }
  protected isShown(): boolean {
    return true;
  }
  protected isGray(): boolean {
    return false;
  }
  protected override registerMarker({ data: { id } }: AreaEntry<Data.BossHourse>, marker: UIComponent): void {
    const target = guidedFloors[id];
    if (target) gameGlobal.manager.guide.registerComp(target, marker);
  }
  protected onAreaTap(area: AreaEntry<Data.BossHourse>): void {
    ui.popup(BossHouseDesDlg, { params: [area] });
  }
}
