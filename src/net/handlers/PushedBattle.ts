import type { pb } from '#pb';
import { gameGlobal } from '../../shell/gameGlobal';
import { type BattleKind, battleClasses } from './battleClasses';

/** What pushes ask of the current battle. */
export interface PushedBattle {
  readonly fightType: number;
  /** The server runs the battle, and this client reports to it. */
  readonly isSend: boolean;
  readonly actorTeam: PushedTeam;
  getBattleActorById(id: number): PushedActor | null | undefined;
  /** The role of that user: the main actor, or one of the own side, or one of the enemy's. */
  findRoleByUserId(userId: number): PushedActor | null | undefined;

  stop(): void;
  onNotifyLeaveFightNtf(): void;
  addSceneObjs(objects: pb.SceneObjInfo[]): void;
  onSceneLeaveObj(message: pb.SceneLeaveNtf): void;
  hurtDataNtf(attackerId: number, targetId: number, hp: number, shield: number, isDead: boolean): void;
  /** For scenes that show whom the player attacks. */
  saveMyAttackTargetId?(targetId: number): void;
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
  updateStartTime?(message: pb.Message): void;
  onRecvOnlineReward(goods: pb.Goods | undefined): void;
  onDrop(goods: pb.Goods | undefined): void;
}

export interface PushedTeam {
  readonly mainActor: PushedActor | null | undefined;
  bossInfoList: pb.FSBossInfo[];
  findActorById(id: number): PushedActor | null | undefined;
  /** Visits the main actor and all living roles. */
  enumRolePlayer(visit: (role: PushedActor) => void): void;
  setRobotControl(objectId: number, isControlled: boolean): void;
  updateBossInfoList(boss: pb.FSBossInfo | undefined): void;
}

export interface PushedActor {
  readonly id: number;
  readonly actorType: number;
  readonly isMyPartner: boolean;
  readonly isMyDivided: boolean;
  readonly isRobot: boolean;
  /** Of a robot: this client decides what it does. */
  readonly isControl?: boolean;
  readonly isAttacking: boolean;
  readonly actorView?: { setGuidName(text: string): void } | null;
  /** Commands that wait until the actor is free. */
  readonly cmdList: readonly QueuedCommand[];
  lockedTarget: PushedActor | null | undefined;
  dir: number;
  resetState(): void;
  JumpTo(x: number, y: number, isReported: boolean): void;
  getSkillForId(skillId: number): { readonly lastAttackTime: number } | null | undefined;
  addEffectTimes(skillId: number, target: PushedActor, time: number): void;
  delContinueEffect(skillId: number): void;
  updateDisplay(display: pb.DisplayNtf): void;
  updateProps(props: ReadonlyMap<number, number>): void;
  // Only roles have these.
  setPkValue?(value: number): void;
  updateGuildName?(): void;
}

interface QueuedCommand {
  readonly type: number;
  /** Of attacks, like the passive skills that fire with them. */
  readonly skillId?: number;
  psvSkillIds?: number[];
}

export const currentBattle = (): PushedBattle | null => gameGlobal.curBattle as PushedBattle | null;

/** The current battle when it is of one of the kinds. */
export function battleOfKind(...kinds: BattleKind[]): PushedBattle | null {
  const battle = currentBattle();
  const isOfKind = (kind: BattleKind): boolean => {
    const scene = battleClasses[kind];
    return !!scene && battle instanceof scene;
  };
  return kinds.some(isOfKind) ? battle : null;
}
