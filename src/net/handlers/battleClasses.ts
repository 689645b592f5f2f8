import type { pb } from '#pb';
import type { PushedActor } from './PushedBattle';

interface Command<Arguments extends unknown[], Made = unknown> {
  /** Queues the command; it runs with the next frame of the battle. */
  create(...args: Arguments): Made;
}

/** What pushes make in a battle. None of it is reported back to the server. */
export interface BattleClasses {
  BattleClock: { readonly tickTime: number };
  MoveOrStopCmd: Command<
    [targetId: number, dir: number, x: number, y: number, isMove: boolean, isSend: boolean],
    { moveAction: number }
  >;
  AttackCmd: Command<
    [
      attacker: PushedActor,
      dir: number,
      skillId: number,
      targetIds: number[],
      linkNum: number,
      isSend: boolean,
      isSendNtf: boolean,
      psvSkillIds: number[],
    ]
  >;
  OnHitCmd: Command<
    [
      targetId: number,
      skillId: number,
      damage: number,
      hurtShield: number,
      cutDamage: number,
      showHp: number,
      linkNum: number,
      damageType: number,
      attackerId: number,
      isDead: boolean,
      triggerSkills: number[],
      isSend: boolean,
      fightBackDamage: number,
      isPress: boolean,
    ]
  >;
  RemoveActorCmd: Command<[targetId: number, isDie: boolean, isSend: boolean, isServe: boolean]>;
  AddBuffCmd: Command<[buff: pb.BuffInfo]>;
  BuffHurtCmd: Command<
    [
      targetId: number,
      buffIndex: number,
      isDead: boolean,
      changeHp: number,
      showHp: number,
      changeMp: number,
      changeShield: number,
      isSend: boolean,
      tips?: boolean,
      shieldHp?: number,
    ]
  >;
  DelBuffCmd: Command<[targetId: number, buffIndex: number, isSend: boolean]>;
}

/** Scenes that show their own results; a derived kind is also of the kind it derives from. */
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
  | 'TortoiseRaceBattle'
  | 'WildCrowdsBattle';

type SceneClass = abstract new (...args: never[]) => object;

/**
 * The battle stands above the network and puts its classes here when the game starts, under the names by
 * which pushes ask for them. Scenes may be missing: then no battle is of that kind.
 */
export const battleClasses = {} as BattleClasses & { [Kind in BattleKind]?: SceneClass };
