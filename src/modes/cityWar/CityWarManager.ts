import { Data, gameConf, msgCodeKey } from '#data';
import { pb } from '#pb';
import { confirmed } from '../../base/DialogResult';
import { cityWarSceneId, type MineFightInfo } from '../../battle/scenes/CityWarBattle';
import { claim } from '../../core/claim';
import { openScreen } from '../../core/link/openScreen';
import { netService } from '../../net/netService';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { findView } from '../../shell/findView';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import type { KeyValue } from '../../shell/records';
import { escapeHtml } from '../../shell/text/html';
import { parseItemCount } from '../../shell/text/parseLists';
import { formatDuration } from '../../shell/time/formatDuration';
import { openBoard } from '../board/BoardDlg';
import type { CityWarDetailMapDlg } from './CityWarDetailMapDlg';
import { CityWarHelpNoticeView } from './CityWarHelpNoticeView';
import { CityAttackType, CityState, CityType } from './cityWarCodes';
import { nowSeconds, protectionLeft, secondsLeft } from './cityWarTimes';
import { tell } from './dialogs/tell';

const fightRuns = 1;
const hoursMinutesSeconds = 3;

/** The cities that guild members hold, rob and besiege. */
export class CityWarManager {
  /** The region in use. */
  regionType = 1;
  /** Types of cities on which the rest of their protection is counted down. */
  readonly showCityProtect: readonly number[] = [CityType.guild];
  /** Attacks on cities of others are told too. */
  isShowTips = true;
  myMineCityInfo: pb.CityInfo | null = null;
  /** What the player has done, and when; null before it is loaded. */
  myMineData: pb.CityWarCounters | null = null;
  /** The last fight for a city that was told and still runs. */
  myMineFightData: pb.MineFightStatusNtf | null = null;
  /** City of the last fight. */
  curMineIndex = 0;
  /** Of the open region map; 0 when there is none. */
  curArea = 0;
  targetAwards: pb.MineGetAwardsListAck | null = null;
  guildAwards: pb.MineGetFreeGuildAwardsListAck | null = null;

  private openingMap: Promise<void> | null = null;

  // ---------------------------------------------------------------- requests

  async sendMineLoadReq(): Promise<pb.MineLoadAck> {
    const answer = await netService.sendAndWait(new pb.MineLoadReq());
    this.updateMineData(answer.data);
    return answer;
  }

  sendMineListReq(areaId: number): Promise<pb.MineListAck> {
    return netService.sendAndWait(new pb.MineListReq({ areaId }));
  }

  sendMineGetInfoReq(mineIndex: number): Promise<pb.MineGetInfoAck> {
    return netService.sendAndWait(new pb.MineGetInfoReq({ mineIndex }));
  }

  /** Null when the garrison was refused. */
  sendMineSitReq(mineIndex: number): Promise<pb.MineSitAck | null> {
    return claim(new pb.MineSitReq({ mineIndex }));
  }

  /** Null when the fight was refused. */
  sendMineStartReq(mineIndex: number, attackType: number, enemyId: number): Promise<pb.MineStartAck | null> {
    const take = ({ data }: pb.MineStartAck): void => this.updateMineData(data);
    return claim(new pb.MineStartReq({ mineIndex, attackType, enemyId }), { take });
  }

  /** Null when the player could not pay. */
  sendMineClearRobCdReq(): Promise<pb.MineClearRobCdAck | null> {
    const take = ({ data }: pb.MineClearRobCdAck): void => this.updateMineData(data);
    return claim(new pb.MineClearRobCdReq({ regionType: this.regionType }), { take });
  }

  sendMineGetEnemyReq(userId: number): Promise<pb.MineGetEnemyAck> {
    return netService.sendAndWait(new pb.MineGetEnemyReq({ userId }));
  }

  sendMineSummaryReq(): Promise<pb.MineSummaryAck> {
    return netService.sendAndWait(new pb.MineSummaryReq());
  }

  sendMineAreaSummaryReq(areaId: number): Promise<pb.MineAreaSummaryAck> {
    return netService.sendAndWait(new pb.MineAreaSummaryReq({ areaId }));
  }

  /** The reports of the region in use. */
  sendAttackedHistoryReq(): Promise<pb.AttackedHistoryAck> {
    return netService.sendAndWait(new pb.AttackedHistoryReq({ type: this.regionType }));
  }

  sendMineInfoReq(mineIndex: number): Promise<pb.GetMineChangeInfoAck> {
    return netService.sendAndWait(new pb.GetMineChangeInfoReq({ mineIndex }));
  }

  /** Null when the player could not pay. */
  async sendMineProtectReq(mineIndex: number): Promise<pb.MineProtectAck | null> {
    const answer = await claim(new pb.MineProtectReq({ mineIndex }));
    if (answer) eventBus.event(GameEvent.CITY_WAR_START_PROTECT, mineIndex);
    return answer;
  }

  async sendMineGetAwardsListReq(regionType: number): Promise<void> {
    const request = new pb.MineGetAwardsListReq({ regionType });
    this.targetAwards = await netService.sendAndWait(request);
    eventBus.event(GameEvent.CITY_WAR_RANK_CHANGE);
  }

  async sendMineGetFreeGuildAwardsListReq(): Promise<void> {
    const request = new pb.MineGetFreeGuildAwardsListReq();
    this.guildAwards = await netService.sendAndWait(request);
  }

  /** The reward for a score that the player has reached. */
  async sendAwardsPickupReq(targetScore: number, regionType: number): Promise<void> {
    const request = new pb.AwardsPickupReq({ type: regionType, id: targetScore });
    if (await claim(request, { show: 'lines' })) eventBus.event(GameEvent.CITY_WAR_AWARDSPICKUP);
  }

  updateMineData(data: pb.CityWarCounters | undefined): void {
    this.myMineData = data ?? null;
    eventBus.event(GameEvent.MINE_DATA_CHANGED);
  }

  // ---------------------------------------------------------------- what may be attacked, and when

  canRobOther(): boolean {
    return !this.myMineData || nowSeconds() - this.myMineData.lastRobTime > Number(gameConf.mineRobCD);
  }
  canOccupyOther(): boolean {
    return (
      !this.myMineData || nowSeconds() - this.myMineData.lastOccupyTime > Number(gameConf.mineOccupationCD)
    );
  }

  /** In seconds; 0 when it is possible now. */
  getNextRobTime(): number {
    return upcoming(this.myMineData?.lastRobTime, Number(gameConf.mineRobCD));
  }
  getNextOccupyTime(): number {
    return upcoming(this.myMineData?.lastOccupyTime, Number(gameConf.mineOccupationCD));
  }
  getNextOccupyLeftTime(): number {
    const time = this.getNextOccupyTime();
    return time && time - nowSeconds();
  }

  getRobMaxCout(): number {
    return Number(gameConf.mineRobCDNum);
  }

  checkMyCityInFightBattle(): boolean {
    return (this.myMineCityInfo?.status ?? 0) > CityState.held;
  }

  /** Seconds for which the city cannot be attacked yet. */
  checkCityWarProtectTime(
    protectedAt: number,
    occupyAt: number,
    lastDefenseSuccessAt: number,
    cityType = 0,
  ): number {
    return protectionLeft({ protectedAt, occupyAt, lastDefenseSuccessAt }, cityType);
  }

  /** Says how long the player has to wait, if he has to. */
  showOccupationCDTimeMassge(startTime: number, windowSeconds: number): boolean {
    const left = secondsLeft(startTime, windowSeconds);
    if (left > 0) tell('ONMINEOCCUPATIONCD', `${Math.floor(left)}秒`);
    return left > 0;
  }

  // ---------------------------------------------------------------- fights

  /** Fights, or says why not. */
  checkBattleFight(attackType: number, fight: MineFightInfo, city: pb.MineGetInfoAck): void {
    const enter = (): void => this.enterFight(attackType, fight, city.miner?.id ?? 0);
    const { protectedAt, occupyAt, lastDefenseSuccessAt } = city;
    const type = Data.getMineMap(fight.mineIndx)?.type;
    if (this.checkCityWarProtectTime(protectedAt, occupyAt, lastDefenseSuccessAt, type) > 0) {
      tell('NOMINENOATTACK');
    } else if (this.myMineCityInfo?.mineIndex === fight.mineIndx || this.hasBegunFight(fight, city)) {
      enter();
    } else if (this.checkMyCityInFightBattle()) {
      tell('NOMINEBACKYARDFIRE');
    } else if (attackType === CityAttackType.rob) {
      this.rob(city.status, enter);
    } else {
      this.besiege(city.status, enter);
    }
  }

  /** The player was cut off from his own attack, which has been counted already. */
  private hasBegunFight({ mineIndx }: MineFightInfo, { status }: pb.MineGetInfoAck): boolean {
    const { mineIndex, startUser } = this.myMineFightData ?? {};
    const isOwn = startUser?.id === gameGlobal.manager.player.me.userId;
    return isOwn && mineIndex === mineIndx && status > CityState.held;
  }

  private rob(cityState: number, enter: () => void): void {
    if (cityState === CityState.besieged) queueMessage('城池正在其他玩家攻占中,无法开启掠夺战');
    else if ((this.myMineData?.robCur ?? 0) >= this.getRobMaxCout()) tell('NOMINEROBNUM');
    else if (this.canRobOther()) enter();
    else this.offerNextRob(enter);
  }

  private offerNextRob(enter: () => void): void {
    const { idx, count } = parseItemCount(gameConf.mineRobCDCoin);
    const onAnswered = async ({ result }: { result: number }): Promise<void> => {
      if (result === confirmed && (await this.sendMineClearRobCdReq())) enter();
    };
    const price = this.getItemsNameArr([{ key: idx, value: count }]);
    queueMessage(Number(msgCodeKey.ONMINEROBCD), [price], null, onAnswered);
  }

  private besiege(cityState: number, enter: () => void): void {
    if (cityState === CityState.robbed) queueMessage('城池正在被其他玩家掠夺中,无法开展攻城战');
    else if (this.canOccupyOther()) enter();
    else tell('ONMINEOCCUPATIONCD', formatDuration(this.getNextOccupyLeftTime(), hoursMinutesSeconds));
  }

  enterFight(attackType: number, fight: MineFightInfo, enemyId: number): void {
    this.startCityWarFight(fight, attackType, enemyId);
  }

  startCityWarFight(fight: MineFightInfo, attackType: number, enemyId: number): void {
    gameGlobal.manager.fight.onceArrived(() => void this.fightFor(fight, attackType, enemyId));
  }

  /** The server counts a fight as soon as it is asked for, so the way there has to be free before. */
  private async fightFor(fight: MineFightInfo, attackType: number, enemyId: number): Promise<void> {
    const fightManager = gameGlobal.manager.fight;
    if (!fightManager.tryEnterSceneCheck(cityWarSceneId(attackType))) return;
    if (!(await this.sendMineStartReq(fight.mineIndx, attackType, enemyId))) return;
    this.curMineIndex = fight.mineIndx;
    fightManager.tryEnterCityWarBattle({ ...fight, regionType: this.regionType }, attackType);
  }

  // ---------------------------------------------------------------- the region map

  /** Opens the map in place of the world. Rejects when the player stays where he is. */
  showCitywarMap(isAfterFight = false, regionType = 0): Promise<void> {
    this.openingMap ??= this.openMap(isAfterFight, regionType).finally(() => {
      this.openingMap = null;
    });
    return this.openingMap;
  }

  private async openMap(isAfterFight: boolean, regionType: number): Promise<void> {
    if (!gameGlobal.manager.player.me.guildId) {
      queueMessage('请先加入行会');
      throw new Error('Only guild members see the region map');
    }
    const fought = Data.getMineMap(this.curMineIndex);
    if (!regionType && isAfterFight && fought?.type === CityType.champions) {
      eventBus.event(GameEvent.CITY_WAR_CHAMPIONS_OPEN);
      throw new Error('Cities of champions are on no region map');
    }
    this.regionType = regionType || this.regionType;
    const cities = await this.sendMineListReq(this.regionType);
    const map = await openBoard(findView<typeof CityWarDetailMapDlg>('CityWarDetailMapDlg')!, [
      cities,
      this.regionType,
    ]);
    if (map.destroyed) throw new Error('The region map was closed while it loaded');
  }

  /** The server has ended the fight: back to the map, which shows the result, or else to the world. */
  async exitCityWarBattle(result: pb.MineEndNtf, attackType: number): Promise<void> {
    try {
      await this.showCitywarMap(true);
    } catch {
      gameGlobal.manager.fight.exitCurrentBattle();
      return;
    }
    battleEvents.event(BattleEvent.CITY_WAR_BATTLE_END, [result, attackType]);
  }

  /** The city of a player, or else that of his guild. */
  async lockEnemCity(userId: number): Promise<void> {
    const { mineIndex, guildMineIndex, nickname } = await this.sendMineGetEnemyReq(userId);
    const city = mineIndex || (gameGlobal.manager.player.me.guildId ? guildMineIndex : 0);
    if (!city) {
      tell('NOMINEFIND', escapeHtml(nickname));
      return;
    }
    const detail = await this.sendMineGetInfoReq(city);
    void openScreen('CityWarEnemyInfoDlg', 'showMain', { params: [city, detail] });
  }

  // ---------------------------------------------------------------- what the server tells

  onMineFightStartNtf(message: pb.MineFightStatusNtf): void {
    const { mineIndex, status, startUser } = message;
    // An attack at which he has never arrived isn't counted.
    const isOwn = startUser?.id === gameGlobal.manager.player.me.userId;
    if (isOwn && status !== fightRuns) this.sendMineLoadReq().catch(() => {});
    if (this.curArea && Data.getMineMap(mineIndex)?.areaId !== this.curArea) return;
    if (status === fightRuns) {
      this.myMineFightData = message;
      CityWarHelpNoticeView.getInstance().tell(message);
    } else if (this.myMineFightData?.mineIndex === mineIndex) {
      this.myMineFightData = null;
    }
    eventBus.event(GameEvent.CITY_WAR_STARTUS_CHNAGE, message);
  }

  onMineSettlementNtf(message: pb.MineSettlementNtf): void {
    eventBus.event(GameEvent.CITY_WAR_OCCUPIED_CHNAGE, message);
  }

  checkCityWarIsOpen(): boolean {
    return true;
  }

  /** "50元宝 3碎片" */
  getItemsNameArr(items: readonly KeyValue[]): string {
    return items.map(({ key, value }) => `${value}${Data.getItem(key)?.name ?? ''}`).join(' ');
  }
}

function upcoming(lastTime: number | undefined, restSeconds: number): number {
  const time = lastTime === undefined ? 0 : lastTime + restSeconds;
  return time > nowSeconds() ? time : 0;
}
