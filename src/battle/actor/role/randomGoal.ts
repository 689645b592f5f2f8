import type { Point } from '#engine';
import { DIR_DX, DIR_DY } from '../../../scene/map/directions';
import { gameGlobal } from '../../../shell/gameGlobal';
import type { BattleActor } from '../BattleActor';
import { shuffledDirs } from '../shuffledDirs';

/** Where a role goes that finds nothing to do: so many cells in some direction, or to where monsters appear. */
export function randomGoal(
  role: BattleActor,
  cells: number,
  exceptDir = -1,
): (Point & { dir?: number }) | null {
  const { battle } = role;
  if (!battle) return null;
  for (const dir of shuffledDirs()) {
    const goal = { x: role.x + DIR_DX[dir]! * cells, y: role.y + DIR_DY[dir]! * cells, dir };
    if (dir !== exceptDir && battle.map?.isBlocked(goal.x, goal.y) === false) return goal;
  }
  const points = gameGlobal.manager.fight.getMonsterRefreshSync(battle.sceneId);
  return randomOf(randomOf([...(points?.values() ?? [])]) ?? []) ?? null;
}

function randomOf<T>(list: readonly T[]): T | undefined {
  return list[Math.floor(Math.random() * list.length)];
}
