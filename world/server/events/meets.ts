import { type ConditionKind, conditionKind } from '../../tables/conditions';
import type { Requirement } from '../../tables/rows';
import { combat } from '../core/hero';
import { serverDay } from '../core/serverList';
import { towersOf } from '../modes/towers';
import type { Player } from '../player';
import { hasFirstRecharge } from '../shop/paid';
import { vipLevel } from '../shop/privileges';
import { timesDone } from './deeds';

/** What the server can tell at any time; everything else it has counted. */
const states: Partial<Record<ConditionKind, (player: Player) => number>> = {
  level: ({ level }) => level,
  combat,
  fromServerDay: serverDay,
  vip: vipLevel,
  firstRecharge: (player) => Number(hasFirstRecharge(player)),
  ladderFloor: (player) => player.part(towersOf).ladder - 1,
};
const stateById = new Map(
  Object.entries(states).map(([name, state]) => [conditionKind[name as ConditionKind] as number, state]),
);

/** How far a player has come in what a condition asks for. */
export const reachedBy = (player: Player, conditionId: number): number =>
  stateById.get(conditionId)?.(player) ?? timesDone(player, conditionId);

/** Whether a player meets conditions of the tables. */
export const meets = (player: Player, conditions: readonly Requirement[] = []): boolean =>
  conditions.every(([id, needed]) =>
    id === conditionKind.untilServerDay ? serverDay(player) <= needed : reachedBy(player, id) >= needed,
  );
