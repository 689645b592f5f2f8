import { Data, gameConf, openTypeKey } from '#data';
import { callLater } from '#engine';
import { pb } from '#pb';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { netService } from '../../net/netService';
import { NpcFunctionRegistry, NpcFunctionType, NpcMarkState } from '../../scene/actor/NpcFunctionRegistry';
import { AwardStatus } from '../../shell/constants/awardStatus';
import { conditionKind } from '../../shell/constants/conditionKind';
import { Privilege } from '../../shell/constants/Privilege';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { serverTime } from '../../shell/time/serverTime';
import { TimeEventScheduler } from '../../shell/time/TimeEventScheduler';
import { MS_PER_SECOND, SECONDS_PER_HOUR } from '../../shell/time/units';
import { LadderReviveView } from './LadderReviveView';

export const HangupClaim = { store: 0, quick: 1 } as const;
/** Seconds until the store is full. */
export const fullAfter = 14_400;

const phaseBadge = 65;
const mostDigits = 999_999;

/** The player's way up the ladder tower, and the store that fills with soul fragments while he is away. */
export class LadderManager extends BaseManager {
  override dateRefreshType = DateRefreshType.FIVE;

  /** Quick claims of today. */
  getRewardCount = 0;
  /** When the store was last emptied; server time in seconds. */
  lastRewardTime = 0;
  /** The floor on which the output rises next, and what a period yields from there on. */
  uprewardFloor = 0;
  uprewardNum = 0;
  /** By phase. */
  allRewardStat: Map<number, number> | undefined;
  allRankNum: Map<number, number> | undefined;
  /** Of the guard of the present floor. */
  monsterCombat = 0;
  /** What is loaded belongs to the present floor. */
  ready = false;

  private floor = 0;

  constructor() {
    super();
    NpcFunctionRegistry.registCheckFunc(NpcFunctionType.LADDER, () => this.checkNpcMarkState());
  }

  getOpenId = (): number => openTypeKey.bailianta;

  /** The floor to fight next; above the last one when all are cleared. */
  get curFloor(): number {
    return this.floor;
  }
  set curFloor(floor: number) {
    if (this.floor === floor) return;
    this.floor = floor;
    this.ready = false;
    gameGlobal.manager.condition.updateConditionByClient(conditionKind.ladderFloor);
  }

  // ---------------------------------------------------------------- requests

  /** Asks the server only when something may have changed. */
  reqLadderTowerLoader(): Promise<void> {
    return this.prepareData(this.ready);
  }

  async reqData(): Promise<void> {
    const answer = await netService.sendAndWait(new pb.LadderTowerLoaderReq());
    this.curFloor = answer.floor;
    this.getRewardCount = answer.lILianCount;
    this.lastRewardTime = answer.hangupRewardTmstm;
    this.allRewardStat = answer.allRewardStat;
    this.allRankNum = answer.allRankNum;
    this.takeFloor(answer);
    this.ready = true;
    this.watchStore();
    eventBus.event(GameEvent.BADGE_UPDATE, phaseBadge);
  }

  /** `kind` is one of `HangupClaim`. */
  async reqLadderTowerHangupReward(kind: number): Promise<boolean> {
    const take = ({ hangupRewardTmstm }: pb.LadderTowerHangupRewardAck): void => {
      this.lastRewardTime = hangupRewardTmstm;
      if (kind === HangupClaim.quick) this.getRewardCount++;
    };
    const answer = await claim(new pb.LadderTowerHangupRewardReq({ lILian: kind }), { take, show: 'lines' });
    if (answer) this.watchStore();
    return answer !== null;
  }

  async reqLadderTowerRankTowerReward(phase: number): Promise<boolean> {
    const take = (): void => {
      this.allRewardStat?.set(phase, AwardStatus.claimed);
    };
    const request = new pb.LadderTowerRankTowerRewardReq({ phase });
    const answer = await claim(request, { take, show: 'lines', badges: [phaseBadge] });
    if (answer) callLater(this, this.updateNpcMark);
    return answer !== null;
  }

  reqLadderTowerRankTower(phase: number): Promise<pb.LadderTowerRankTowerAck> {
    return netService.sendAndWait(new pb.LadderTowerRankTowerReq({ phase }));
  }

  /** Clears a floor without a fight. */
  reqLadderTowerRolling(floor: number): Promise<pb.LadderTowerRollingAck | null> {
    const take = (answer: pb.LadderTowerRollingAck): void => {
      this.takeFloor(answer);
      this.curFloor = answer.floor;
    };
    return claim(new pb.LadderTowerRollingReq({ id: floor }), { take, show: 'lines' });
  }

  private takeFloor({
    combat,
    uprewardFloor,
    uprewardNum,
  }: Pick<pb.LadderTowerRollingAck, 'combat' | 'uprewardFloor' | 'uprewardNum'>): void {
    Object.assign(this, { monsterCombat: combat, uprewardFloor, uprewardNum });
  }

  // ---------------------------------------------------------------- what waits for the player

  checkNpcMarkState(): number {
    if (!this.isGetData) return NpcMarkState.NONE;
    const waits = this.getRewardCount === 0 || this.hasPhaseReward() || this.checkHungUpRewardFull();
    return waits ? NpcMarkState.ACCEPT : NpcMarkState.NONE;
  }

  hasPhaseReward(): boolean {
    return this.checkCourseRewardCanGotByIndex(1, Data.maxLadderTowerPhases);
  }

  checkCourseRewardCanGotByIndex(first: number, last: number): boolean {
    for (let phase = first; phase <= last; phase++)
      if (this.allRewardStat?.get(phase) === AwardStatus.claimable) return true;
    return false;
  }

  /** Seconds since the store was emptied. */
  get storeAge(): number {
    return serverTime() / MS_PER_SECOND - this.lastRewardTime;
  }

  checkHungUpRewardFull(): boolean {
    return this.storeAge >= fullAfter;
  }

  updateNpcMark(): void {
    eventBus.event(GameEvent.UPDATE_NPC_MARK, NpcFunctionType.LADDER);
    if (this.checkHungUpRewardFull()) LadderReviveView.getInstance().show();
    else LadderReviveView.dismiss();
  }

  /** Tells now how things stand, and again when the store is full. */
  private watchStore(): void {
    callLater(this, this.updateNpcMark);
    const times = TimeEventScheduler.instance;
    times.removeTimeByTarget(this);
    if (this.checkHungUpRewardFull()) return;
    times.addTimeEvent((this.lastRewardTime + fullAfter) * MS_PER_SECOND, this, this.updateNpcMark);
  }

  // ---------------------------------------------------------------- texts and amounts

  /** What an hour yields, by the yield of a period. */
  hourlyOutput(perPeriod: number): number {
    const share = 1 + gameGlobal.manager.vip.getMyPrivilege(Privilege.towerOutput) / 10_000;
    return Math.floor(perPeriod * share * (SECONDS_PER_HOUR / Number(gameConf.produceTime)) * 100) / 100;
  }

  /** HTML. The short one tells of a rise that has just happened. */
  getCurFloorRewardDesc(isShort = false): string {
    const rise = `产出灵魂碎片提升为${green(`${this.hourlyOutput(this.uprewardNum)}/时`)}`;
    if (isShort) return rise;
    if (this.curFloor >= Data.maxLadderTowers) return '灵魂碎片产出已达到最大';
    const floors = this.uprewardFloor - this.curFloor;
    return floors === 0 ? `挑战${green('当前层')}${rise}` : `再挑战${green(`${floors}层`)}${rise}`;
  }

  calculateMonsterCombat(): string {
    const { monsterCombat } = this;
    return monsterCombat > mostDigits ? formatBigNumber(monsterCombat) : String(monsterCombat);
  }
}

const green = (text: string): string => `<font color='#3aed00'>${text}</font>`;
