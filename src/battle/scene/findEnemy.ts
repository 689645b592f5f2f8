import type { Point } from '#engine';
import type { BattleActor } from '../actor/BattleActor';
import type { BattleScene } from './BattleScene';

/** Cells where a monster appears, by monster id. */
export type MonsterRefreshPoints = ReadonlyMap<number, readonly Point[]>;

/** The hunter has reached a refresh point when it is nearer than this. */
const reached = 3;

/** The enemy that the actor's own weights prefer; of equals the first. */
export function findHeaviestEnemy(
  battle: BattleScene,
  actor: BattleActor,
  monsterId: number,
): BattleActor | null {
  const sceneType = battle.sceneCfg?.type ?? 0;
  let best: BattleActor | null = null;
  let bestWeight = 0;
  battle.actorTeam.enumActors(actor.getEnemySideValue(), (enemy) => {
    if (enemy === actor || !enemy.isShow || enemy.hp <= 0 || battle.map?.isBlocked(enemy.x, enemy.y)) return;
    if (!battle.isCanAttackInSafeArea(enemy)) return;
    const weight = actor.calEnemyWeight(enemy, sceneType, monsterId);
    if (weight <= bestWeight) return;
    best = enemy;
    bestWeight = weight;
  });
  return best;
}

/** Leads a hunter from one refresh point of its quarry to the next, round and round. */
export class RefreshPointRound {
  private order = 0;

  next(actor: BattleActor, monsterId: number, points: MonsterRefreshPoints | undefined): Point | null {
    const places = points?.get(monsterId);
    if (!places?.length) return null;
    const here = places[this.order];
    if (here && actor.getDistance(here.x, here.y) < reached) this.order++;
    this.order %= places.length;
    return places[this.order]!;
  }
}
