/*
 * Chooses the class for a monster and builds it with the shared data of its kind. Two tables
 * decide, one by the type of the fight and one by the attackType in the row; a monster found in
 * neither becomes a plain MonsterActor.
 */
import { FightType } from '../../codes';
import type { BattleScene } from '../../scene/BattleScene';
import { AttackType } from './AttackType';
import { BossActor } from './BossActor';
import { CityWarMonsterActor } from './CityWarMonsterActor';
import { MonsterActor } from './MonsterActor';
import { MonsterData } from './MonsterData';
import { PassiveMonsterActor } from './PassiveMonsterActor';
import { ProtectRingMonsterActor } from './ProtectRingMonsterActor';
import { RaceMonsterActor } from './RaceMonsterActor';
import { RoleModelMonsterActor } from './RoleModelMonsterActor';

/**
 * WAVE_BOSS has no entry, so such a monster gets the plain class.
 */
const classes: Readonly<Record<number, typeof MonsterActor | undefined>> = {
  [AttackType.ROLE_MODEL]: RoleModelMonsterActor,
  [AttackType.PASSIVE]: PassiveMonsterActor,
  [AttackType.PROTECT_RING]: ProtectRingMonsterActor,
  ...Object.fromEntries(AttackType.BOSSES.map((type) => [type, BossActor])),
};

/** Fights in which all monsters are of one kind. */
const fightClasses: Readonly<Record<number, typeof MonsterActor | undefined>> = {
  [FightType.TORTOISE_RACE]: RaceMonsterActor,
  [FightType.CITY_WAR]: CityWarMonsterActor,
};

/** Null while the row of the monster is not here. */
export function createMonster(id: number, monsterId: number, battle: BattleScene): MonsterActor | null {
  // The fight is asked before the row: in CITY_WAR a monster of attackType 1 becomes a
  // CityWarMonsterActor and not a BossActor.
  const data = MonsterData.getMonsterData(monsterId);
  return (
    data && new (fightClasses[battle.fightType] ?? classes[data.attackType] ?? MonsterActor)(id, data, battle)
  );
}
