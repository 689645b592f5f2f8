/*
 * Shows one region as a map that can be dragged, with a `CityView` for each city, and keeps the
 * player's own holding in step with it. The full list from the server fills the map through
 * `updateView`; later events either refresh one city through `setCityOccupiedView` or fetch the
 * whole list again. Both ways update `myMineCityInfo` on the shared manager, and `moveIn` then
 * sets which of the two bottom buttons is seen. Answers that arrive after the dialog is destroyed
 * are dropped.
 */
import { Data, openTypeKey, rowsOf } from '#data';
import { type Box, Ease, type ImageBase, type Label, NodeEvent, type ProgressBar } from '#engine';
import type { pb } from '#pb';
import { SpineView } from '../../base/component/SpineView';
import type { VBox } from '../../base/component/VBox';
import { closeScreen, openScreen } from '../../core/link/openScreen';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { MS_PER_SECOND } from '../../shell/time/units';
import { ui } from '../../shell/ui';
import { BoardDlg } from '../board/BoardDlg';
import { MapDrag } from '../board/MapDrag';
import { CityView } from './CityView';
import type { CityWarManager } from './CityWarManager';
import { CityWarMapScene } from './CityWarMapScene';
import { CityAttackType, CityType } from './cityWarCodes';
import { tell } from './dialogs/tell';
import { idleCity } from './idleCity';

const mergedCityWar = 1;
/**
 * City views are drawn half as large again as their own layout.
 */
const markerScale = 1.5;
/**
 * Cities of these types get no marker on the map.
 */
const hiddenTypes: readonly number[] = [CityType.champions, CityType.hidden];
/** Regions whose scores are ranked. */
const rankedRegionTypes: readonly number[] = [1, 2];
const RankTab = { targets: 0, ranking: 1 } as const;
/**
 * Status of a settlement that concerns a single city; any other status reloads the whole region.
 */
const oneCity = 1;

/** A region and its cities. Those who fight for them come from here and get back here. */
export class CityWarDetailMapDlg extends BoardDlg {
  override _modelEvents = [
    {
      dispatcher: eventBus,
      events: [
        GameEvent.MINE_CITYCHANGE,
        GameEvent.MINE_DATA_CHANGED,
        GameEvent.CITY_WAR_RANK_CHANGE,
        GameEvent.CITY_WAR_OCCUPIED_CHNAGE,
        GameEvent.CITY_WAR_STARTUS_CHNAGE,
        GameEvent.CITY_WAR_LINK_TO,
        GameEvent.CITY_WAR_START_PROTECT,
        GameEvent.GUILD_INFO_CHANGED,
        GameEvent.ZERO_TIME_REFRESH,
      ],
    },
    { dispatcher: battleEvents, events: [BattleEvent.CITY_WAR_BATTLE_END] },
  ];
  declare grpDetailMap: Box;
  declare viewUser: ImageBase;
  declare lblUserName: Label;
  declare bmlMyScore: Label;
  declare imgMissionPro: ProgressBar;
  declare lblProgress: Label;
  declare lblEndTime: Label;
  declare boxCD: VBox;
  declare imgCd: Box;
  declare grpGrap: Box;
  declare lblGrapCd: Label;
  declare grpSiege: Box;
  declare lblSiegeCd: Label;
  declare lblGrapTimes: Label;
  declare btnMyCity: Box;
  declare btnQuickGarrison: Box;
  declare boxEffect: Box;

  /**
   * Null when the table has no such region; its ranking then does not open.
   */
  private readonly region: Data.MineRegion | null;
  /**
   * City views by city index. Each is created once and gets new records afterwards, so its
   * countdowns and bubble live on through updates.
   */
  private readonly markers = new Map<number, CityView>();
  private readonly scene = new CityWarMapScene('citywar.d/map/', true);
  /** Where the player holds a city; 0 while he has none. */
  private myAreaId = 0;
  /**
   * City with the recommendation mark, 0 for none. Kept here so that `updateView` can give it to
   * markers created later.
   */
  private recommendedCity = 0;

  constructor(
    private cities: pb.MineListAck,
    private readonly areaId: number,
    private readonly firstCity = 0,
  ) {
    super();
    this.region = Data.getMineRegion(areaId);
    this.addPreLoad(this.scene.load(Number(this.region?.map)));
  }

  private get cityWar(): CityWarManager {
    return gameGlobal.manager.cityWar;
  }
  /**
   * City the manager knows as the player's, or 0.
   */
  private get ownCity(): number {
    return this.cityWar.myMineCityInfo?.mineIndex ?? 0;
  }

  protected override onCreate(): void {
    super.onCreate(); // closes a map that stood before
    // Has to follow `super.onCreate`: a map that is closed there sets `curArea` back to 0 in its
    // `destroy`, which would wipe out this one's area.
    this.cityWar.curArea = this.areaId;
    const { player, show } = gameGlobal.manager;
    this.lblUserName.text = player.me.nickName;
    this.viewUser.skin = player.me.avatarUrl;
    this.updateCdTime();
    this.updateBottomButtonState();
    this.loadOwnState();
    this.initMap();
    void show.checkMergeOpenTips(mergedCityWar);
  }

  /** What only the server knows; the map can be seen without it. */
  private loadOwnState(): void {
    const { cityWar } = this;
    // Failures are swallowed here, as the map works without these answers.
    cityWar.sendMineLoadReq().catch(() => {});
    cityWar.sendMineGetAwardsListReq(cityWar.regionType).catch(() => {});
    const showArea = ({ myAreaId }: pb.MineSummaryAck): void => {
      // The dialog may be gone by the time the summary arrives.
      if (this.destroyed) return;
      this.myAreaId = myAreaId;
      this.updateBottomButtonState();
    };
    cityWar.sendMineSummaryReq().then(showArea, () => {});
  }

  // ---------------------------------------------------------------- score and rests

  protected onCityWarRankChnage(): void {
    const { targetAwards, regionType } = this.cityWar;
    if (!targetAwards) return;
    const { score, endTime } = targetAwards;
    const targets = Data.getMineScoreAward(regionType)?.targetParam ?? [];
    // The next target above the score, the last one once all are reached, and 0 without any. With
    // targets 100 and 300, a score of 150 gives 150/300 and a half-full bar, while 400 gives
    // 400/300 and a full one. The targets have to be in rising order for this.
    const target = targets.find((it) => it > score) ?? targets.at(-1) ?? 0;
    this.bmlMyScore.text = String(score);
    this.imgMissionPro.value = target ? Math.min(1, score / target) : 0;
    this.lblProgress.text = `${score}/${target}`;
    // Emptied first, since without an end time no countdown writes to the label.
    this.lblEndTime.text = '';
    if (endTime) this.startCountdown(this.lblEndTime, endTime * MS_PER_SECOND, { format: 'HH:MM:ss后结束' });
  }

  protected onMineDataChanged(): void {
    this.updateCdTime();
  }

  updateCdTime(): void {
    const { cityWar } = this;
    this.showRest(this.grpGrap, this.lblGrapCd, cityWar.getNextRobTime());
    this.showRest(this.grpSiege, this.lblSiegeCd, cityWar.getNextOccupyTime());
    // The frame stays as long as either rest is running, so it is decided after both.
    this.imgCd.visible = this.grpGrap.visible || this.grpSiege.visible;
    this.boxCD.refresh();
    const { myMineData } = cityWar;
    // Empty until the player's own numbers are loaded.
    this.lblGrapTimes.text = myMineData ? `${myMineData.robCur}/${cityWar.getRobMaxCout()}` : '';
  }

  /**
   * `endSeconds` is a moment in seconds, 0 when there is no rest. At its end the manager is asked
   * again, which hides the group and lays out the box anew.
   */
  private showRest(group: Box, label: Label, endSeconds: number): void {
    group.visible = endSeconds > 0;
    if (endSeconds)
      this.startCountdown(label, endSeconds * MS_PER_SECOND, { end: () => this.updateCdTime() });
    else this.stopCountdown(label);
  }

  // ---------------------------------------------------------------- the map

  private initMap(): void {
    const { grpDetailMap, scene } = this;
    grpDetailMap.addChild(scene);
    grpDetailMap.on(NodeEvent.RESIZE, this, () => scene.onResize());
    // The scene is told its size before anything is placed or centred in it.
    scene.setStageSize(grpDetailMap);
    scene.onResize();
    // Hides the markers outside the visible part of the map and shows them again once they are
    // back in it.
    scene._clearOutsideCityFun = () => {
      for (const marker of this.markers.values()) marker.visible = scene.isInView(marker.x, marker.y);
    };
    new MapDrag(scene, grpDetailMap);
    this.updateView();
    // The city the map was opened for comes first, then the player's own, then the middle of the
    // map.
    this.centerToCity(this.firstCity || this.cities.mineIndex);
  }

  /** The middle of the map for 0. */
  centerToCity(mineIndex: number, glides = false): void {
    const { scene } = this;
    // An unknown city has no coordinates, so both fall back to half the map's extent.
    const [x = scene.maxX / 2, y = scene.maxY / 2] = Data.getMineMap(mineIndex)?.coordinate ?? [];
    if (glides) scene.moveTo(x, y, { ease: Ease.sineOut });
    else scene.centerTo(x, y);
  }

  updateView(): void {
    this.updateCdTime();
    const { cities } = this;
    const records = new Map(cities.list.map((record) => [record.mineIndex, record]));
    // A city of the player that is missing from the list counts as none, which also clears what
    // the manager held.
    this.keepOwnCity(records.get(cities.mineIndex) ?? null);
    for (const row of rowsOf(Data.mineMaps, Data.getMineMap)) {
      const [x, y] = row.coordinate;
      // The table covers all regions, so rows of other areas are passed over, as are hidden types
      // and rows without a full position.
      if (row.areaId !== this.areaId || hiddenTypes.includes(row.type) || x === undefined || y === undefined)
        continue;
      const marker = this.markers.get(row.id) ?? this.addMarker(row.id, x, y);
      // A city that the list does not mention is drawn as free.
      marker.cityData = records.get(row.id) ?? null;
      marker.setCityEarnings(cities.mineAwardId?.get(row.id) ?? 0);
      marker.updateRecommendMineIndex(this.recommendedCity);
    }
  }

  private addMarker(mineIndex: number, x: number, y: number): CityView {
    const marker = new CityView(mineIndex);
    // Coordinates mean the middle of a city, and the scaling leaves that point where it is.
    marker.anchorX = marker.anchorY = 0.5;
    marker.scaleX = marker.scaleY = markerScale;
    marker.x = x;
    marker.y = y;
    this.markers.set(mineIndex, marker);
    return this.scene._mapEffect.addChild(marker);
  }

  /**
   * With 0 the mark is taken off every city.
   */
  updateRecommendCity(mineIndex: number): void {
    this.recommendedCity = mineIndex;
    for (const marker of this.markers.values()) marker.updateRecommendMineIndex(mineIndex);
  }

  updateBottomButtonState(): void {
    this.btnMyCity.visible = this.myAreaId > 0;
    // Exactly one of the two buttons is seen: the way to the own city, or help in finding one.
    this.btnQuickGarrison.visible = !this.btnMyCity.visible;
  }

  // ---------------------------------------------------------------- what happens to the cities

  /** Also says who lost his city, for nobody holds two. */
  setCityOccupiedView(record: pb.CityInfo): void {
    const { mineIndex, miner } = record;
    const holder = miner?.id ?? 0;
    // If holder 42 moves from city 5 to city 8, marker 5 is emptied here and marker 8 gets the
    // record at the end. Records without a holder have id 0 and skip this, or they would match
    // nobody in particular.
    for (const marker of this.markers.values())
      if (holder > 0 && marker.data?.miner?.id === holder && marker.mineIndex !== mineIndex)
        marker.cityData = null;
    if (holder > 0 && holder === gameGlobal.manager.player.me.userId) this.gainCity(record);
    else if (mineIndex === this.ownCity) this.loseCity();
    // There is no marker for a hidden city or one of another region.
    const marker = this.markers.get(mineIndex);
    if (marker) marker.cityData = record;
  }

  /** What is said of a city that he holds no more would be somebody else's. */
  private keepOwnCity(record: pb.CityInfo | null): void {
    // Compares with the old city, so it must run before the manager gets the new record. A newer
    // record of the same city leaves the dialog open.
    if (this.ownCity && this.ownCity !== record?.mineIndex) closeScreen('CityWarMyCityInfoDlg');
    this.cityWar.myMineCityInfo = record;
  }

  private gainCity(record: pb.CityInfo): void {
    this.keepOwnCity(record);
    // Asks for the player's own numbers again, now that he has taken a city.
    this.cityWar.sendMineLoadReq().catch(() => {});
    this.moveIn(this.areaId);
  }

  private loseCity(): void {
    this.keepOwnCity(null);
    this.moveIn(0);
  }

  /**
   * Takes 0 when the player holds no city. Once he has one, the recommendation is of no more use
   * and is removed.
   */
  private moveIn(areaId: number): void {
    this.myAreaId = areaId;
    if (areaId) this.updateRecommendCity(0);
    this.updateBottomButtonState();
  }

  private async refreshCity(mineIndex: number): Promise<void> {
    const { info } = (await this.cityWar.sendMineInfoReq(mineIndex).catch(() => null)) ?? {};
    // After a failed request or an empty answer the marker stays as it was.
    if (info && !this.destroyed) this.setCityOccupiedView(info);
  }

  private async refreshCities(): Promise<void> {
    const cities = await this.cityWar.sendMineListReq(this.areaId).catch(() => null);
    if (!cities || this.destroyed) return;
    this.cities = cities;
    this.updateView();
    // The list tells only of this region. If it names a city of the player, he is here; if he was
    // thought to be here, he has lost it. Otherwise a holding elsewhere stays: on the map of area
    // 3 a remembered 3 becomes 0, but a remembered 5 remains 5.
    this.moveIn(cities.mineIndex ? this.areaId : this.myAreaId === this.areaId ? 0 : this.myAreaId);
  }

  protected onMineCityChange({ mineInfo }: pb.MineSitAck): void {
    if (mineInfo) this.setCityOccupiedView(mineInfo);
  }
  protected onCityWarStartusChnage({ mineIndex }: pb.MineFightStatusNtf): void {
    void this.refreshCity(mineIndex);
  }
  protected onCityWarStartProtect(mineIndex: number): void {
    void this.refreshCity(mineIndex);
  }
  protected onCityWarOccupiedChnage({ mineIndex, status }: pb.MineSettlementNtf): void {
    if (status === oneCity) void this.refreshCity(mineIndex);
    else void this.refreshCities();
  }
  protected onCityWarLinkTo(mineIndex: number): void {
    this.centerToCity(mineIndex);
  }
  protected onGuildInfoChanged(): void {
    void this.refreshCities();
  }
  protected onZeroTimeRefresh(): void {
    this.loadOwnState();
  }

  /** Back from the fight: how it went. */
  protected onCityWarBattleEnd(result?: pb.MineEndNtf, attackType = 0): void {
    // The event may come without a result, and then there is nothing to play.
    if (!result) return;
    const effect = this.boxEffect.addChild(new SpineView());
    const end = (): void => effect.destroy();
    // Playback is started by hand once the clip is loaded, so that its end can remove the effect.
    effect.autoPlay = false;
    // A clip that cannot be loaded is removed as well, or the empty effect would stay in the box.
    effect.once(NodeEvent.ERROR, effect, end);
    effect.once(SpineView.LOADED, effect, () => effect.play(0, 1, true, 0, 0, end));
    // Set last, so that both listeners are in place when loading begins.
    effect.source = `spine.d/citywar/${resultClip(result, attackType)}.sk`;
  }

  // ---------------------------------------------------------------- buttons

  protected async onBtnMyCityClick(): Promise<void> {
    // Asked afresh, since the remembered area may be out of date; `moveIn` then corrects the
    // buttons before the map glides to the city.
    const summary = await this.cityWar.sendMineSummaryReq().catch(() => null);
    if (!summary || this.destroyed) return;
    this.moveIn(summary.myAreaId);
    if (this.ownCity) this.centerToCity(this.ownCity, true);
  }

  protected async onBtnQuickGarrisonClick(): Promise<void> {
    const summary = await this.cityWar.sendMineAreaSummaryReq(this.areaId).catch(() => null);
    if (!summary || this.destroyed) return;
    const city = idleCity(summary);
    // No city to recommend: the player is told so, and the map and any earlier mark stay as they
    // are.
    if (!city) {
      tell('NOMINEOCCUPATION');
      return;
    }
    this.centerToCity(city, true);
    this.updateRecommendCity(city);
  }

  protected onBtnRankClick(): void {
    this.openRanking(RankTab.ranking);
  }
  protected onGrpBoxClick(): void {
    this.openRanking(RankTab.targets);
  }
  private openRanking(tab: number): void {
    // Without a region the type becomes `NaN`, which is not in the list, so nothing opens.
    if (rankedRegionTypes.includes(Number(this.region?.regionType)))
      void openScreen('CityWarRankDlg', 'showMain', { closeAllOther: false, params: [tab] });
  }

  protected onBtnBattleFieldClick(): void {
    void openScreen('CityWarBattleFieldDlg', 'popup');
  }

  protected onBtn_helpClick(): void {
    void ui.showHelp(openTypeKey.mineoccupy, true);
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    // A dialog that never became ready leaves `curArea` alone, as it may belong to another map.
    if (this.ready) this.cityWar.curArea = 0;
    super.destroy(destroyChildren);
    this.scene.destroy(); // it may never have been put on the dialog
  }
}

/** Won or lost: a defence, a robbery or a siege. */
function resultClip({ win, isLeaguge }: pb.MineEndNtf, attackType: number): string {
  // A defence is recognised first, whatever the attack type; what is neither defence nor robbery
  // counts as a siege. A robbery that was won gives `ldcg`, a defence that was lost `scsb`.
  const deed = isLeaguge === 1 ? 'sc' : attackType === CityAttackType.rob ? 'ld' : 'gc';
  return `${deed}${win === 1 ? 'cg' : 'sb'}`;
}
