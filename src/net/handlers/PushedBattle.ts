import type { pb } from '#pb';
import { gameGlobal } from '../../shell/gameGlobal';

/** Kinds of battle scenes; a derived kind is also of the kind it derives from. */
export type BattleKind =
  | 'ArenaBattle'
  | 'CellarCopyBattle'
  | 'CityWarBattle'
  | 'CopyTravelBattle'
  | 'EscortBattle'
  | 'ExpCopyBattle'
  | 'GoldCopyBattle'
  | 'GuildAbsorbBattle'
  | 'GuildBigBossBattle'
  | 'GuildFightBattle'
  | 'LostTowerBattle'
  | 'MainCityBattle'
  | 'MultiBossBattle'
  | 'MultiCopyBattle'
  | 'PersonalBossBattle'
  | 'ResourceCopyBattle'
  | 'TortoiseRaceBattle';

/** What pushes ask of the current battle. */
export interface PushedBattle {
  readonly fightType: number;
  /** The server runs the battle, and this client reports to it. */
  readonly isSend: boolean;
  readonly actorTeam: PushedTeam;
  readonly commands: BattleCommands;
  isKind(kind: BattleKind): boolean;
  getBattleActorById(id: number): PushedActor | null | undefined;

  stop(): void;
  onNotifyLeaveFightNtf(): void;
  addSceneObjs(objects: pb.SceneObjInfo[]): void;
  onSceneLeaveObj(message: pb.SceneLeaveNtf): void;
  onDrop(goods: pb.Goods | undefined): void;
  hurtDataNtf(attackerId: number, targetId: number, hp: number, shield: number, isDead: boolean): void;
  saveMyAttackTargetId(targetId: number): void;
  setMonsterOwner(owners: ReadonlyMap<number, string>): void;

  // Each kind of scene shows its own results.
  openFightResult(message: pb.Message): void;
  endBattle(message: pb.Message): void;
  showResult(message: pb.Message): void;
  openGuildFightResult(message: pb.Message): void;
  newBossEnd(message: pb.Message): void;
  endFromServer(message: pb.Message): void;
  onRaceEnd(message: pb.Message): void;
  playerDead(message: pb.Message): void;
  updateGuildFightingInfo(message: pb.Message): void;
  fightStatueDie(message: pb.Message): void;
  setBattleOutTime(message: pb.Message): void;
  onGuildMergeFightNtf(message: pb.Message): void;
  updateStartTime(message: pb.Message): void;
  onRecvOnlineReward(goods: pb.Goods | undefined): void;
}

export interface PushedTeam {
  readonly mainActor: PushedActor | null;
  bossInfoList: pb.FSBossInfo[];
  getActorById(id: number): PushedActor | null | undefined;
  /** The role of that user: the main actor, or one of the own side, or one of the enemy's. */
  getRoleByUserId(userId: number): PushedActor | null | undefined;
  livingRoles(): Iterable<PushedActor>;
  setRobotControl(objectId: number, isControlled: boolean): void;
  updateBossInfoList(boss: pb.FSBossInfo | undefined): void;
}

export interface PushedActor {
  readonly id: number;
  readonly actorType: number;
  readonly isMyPartner: boolean;
  readonly isMyDivided: boolean;
  readonly isRobot: boolean;
  readonly isControl: boolean;
  readonly isAttacking: boolean;
  readonly isRoleActor: boolean;
  lockedTarget: PushedActor | null;
  dir: number;
  resetState(): void;
  JumpTo(x: number, y: number, isReported: boolean): void;
  /** Passive skills that fire with an attack that runs already. */
  addPassiveSkills(attackSkillId: number, passiveSkillIds: number[]): void;
  /** Passive skills for an attack that still waits in the actor's own queue. */
  queuePassiveSkills(attackSkillId: number, passiveSkillIds: number[]): void;
  delContinueEffect(skillId: number): void;
  updateDisplay(display: pb.DisplayNtf): void;
  updateProps(props: ReadonlyMap<number, number>): void;
  setPkValue(value: number): void;
  setGuildName(label: string): void;
  updateGuildName(): void;
}

/**
 * Queues changes that the server has decided for the next frame of the battle, in their order. None of them is
 * reported back.
 */
export interface BattleCommands {
  move(move: { targetId: number; dir: number; x: number; y: number; moveAction: number }): void;
  attack(attack: {
    attacker: PushedActor;
    dir: number;
    skillId: number;
    targetIds: number[];
    linkNum: number;
    passiveSkillIds: number[];
  }): void;
  hit(hurt: pb.HurtInfo, attack: { attackerId: number; skillId: number; linkNum: number }): void;
  removeActor(targetId: number): void;
  addBuff(buff: pb.BuffInfo): void;
  deleteBuff(targetId: number, buffIndex: number): void;
  changeHealth(change: HealthChange): void;
}

export interface HealthChange {
  targetId: number;
  /** -1 when no buff causes the change. */
  buffIndex: number;
  isDead?: boolean;
  hp: number;
  shownHp: number;
  mp?: number;
  shieldChange?: number;
  /** The shield after the change, where the server tells it. */
  shieldHp?: number;
  /** Shows a floating number; true unless told otherwise. */
  hasTip?: boolean;
}

export const currentBattle = (): PushedBattle | null => gameGlobal.curBattle as PushedBattle | null;

/** The current battle when it is of that kind. */
export function battleOfKind(...kinds: BattleKind[]): PushedBattle | null {
  const battle = currentBattle();
  return battle && kinds.some((kind) => battle.isKind(kind)) ? battle : null;
}
