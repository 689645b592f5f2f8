import type { pb } from '#pb';
import { randomInt } from '../../shell/randomInt';

/** A free city among the best of which the player may still hold one; 0 when there is none. Both lists go by level. */
export function idleCity(
  { occupiedNum, idleMineIndexes }: Pick<pb.MineAreaSummaryAck, 'occupiedNum' | 'idleMineIndexes'>,
  random = Math.random,
): number {
  const levels = occupiedNum.map(({ key: limit, value: occupied }, level) =>
    occupied < limit ? (idleMineIndexes[level]?.mineIndexes ?? []) : [],
  );
  const cities = levels.findLast((it) => it.length > 0) ?? [];
  return cities[randomInt(0, cities.length - 1, random)] ?? 0;
}
