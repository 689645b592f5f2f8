/*
 * Measures how far a player has come in what a condition of the tables asks for, and decides from
 * that whether conditions are met. A condition is a triple of kind, needed amount and optional
 * details. For its kind, reachedBy takes a live reading if there is one, else the count kept by
 * timesDone. The amount needed is a lower bound in meets, except for untilServerDay, where it is
 * the last day that still counts. Modules of the client are opened by the same comparison, and
 * needModule turns a closed one into a Refusal.
 */
import { conditionKind } from '../../../src/shell/constants/conditionKind';
import { TreasureType } from '../../../src/shell/constants/dialogTabs';
import type { ConditionKind } from '../../tables/conditions';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import type { Requirement } from '../../tables/rows';
import { combat, moduleCombat } from '../core/hero';
import { serverDay } from '../core/serverList';
import { activeCuriosities } from '../growth/curiosities';
import { partnerOf } from '../growth/partnerRecord';
import { realmPlace } from '../growth/realm';
import { treasuresOf } from '../growth/treasureRecord';
import { Refusal } from '../handlers';
import { equipRow } from '../items/pieceValues';
import { refinesOf, starsOf } from '../items/positions';
import { wornBy } from '../items/worn';
import { towersOf } from '../modes/tower/towers';
import { playersKilledBy } from '../modes/wildPk';
import type { Player } from '../player';
import { hasForeverCard, hasMonthCard } from '../shop/monthCards';
import { hasFirstRecharge } from '../shop/paid';
import { vipLevel } from '../shop/privileges';
import { guildShopLevel } from '../social/guild/buildings';
import { guildOf } from '../social/guild/guilds';
import { timesDone } from './deeds';

/**
 * Called while the table of states is being built, so it has to stand above it; the player comes
 * in only when a condition is measured.
 */
const powerOf =
  (...modules: number[]) =>
  (player: Player): number =>
    moduleCombat(player, modules);

/**
 * A kind for which the player has no entry counts as level 0.
 */
const treasure =
  (kind: number): State =>
  (player) =>
    player.part(treasuresOf).levels[kind] ?? 0;

type State = (player: Player, details: NonNullable<Requirement[2]>) => number;
/** What the server can tell at any time; everything else it has counted. */
const states: Partial<Record<ConditionKind, State>> = {
  level: ({ level }) => level,
  combat,
  fromServerDay: serverDay,
  curiosities: activeCuriosities,
  vip: vipLevel,
  // Facts that are true or false become 1 or 0, so that meets can compare them like amounts: a
  // needed 1 is reached once the fact holds.
  firstRecharge: (player) => Number(hasFirstRecharge(player)),
  monthCard: (player) => Number(hasMonthCard(player)),
  foreverCard: (player) => Number(hasForeverCard(player)),
  guild: (player) => Number(guildOf(player) !== undefined),
  guildShop: guildShopLevel,
  playersKilled: playersKilledBy,
  ladderFloor: (player) => player.part(towersOf).ladder,
  stars: (player) => sum(Object.values(player.part(starsOf))),
  refineLevels: (player) => sum(Object.values(player.part(refinesOf))),
  partnerRank: (player) => partnerOf(player).rank,
  realm: (player) => realmPlace(player).layer,
  // The details hold the lowest grade that counts under key 1; without it, 0 is taken. With pieces
  // of grades 2, 3 and 5 worn and a color of 3, the result is 2.
  worn: (player, { 1: color = 0 }) =>
    wornBy(player).filter((piece) => equipRow(piece).grade! >= color).length,
  shield: treasure(TreasureType.SHIELD),
  wheel: treasure(TreasureType.WING),
  pendant: treasure(TreasureType.MEDAL),
  drum: treasure(TreasureType.BLOOD_GOLEM),
  gearPower: powerOf(moduleId.equipEnter),
  refinePower: powerOf(moduleId.jinglian),
  gemPower: powerOf(moduleId.gemstone),
  ringPower: powerOf(moduleId.specialRing),
  petPower: powerOf(moduleId.pet),
  realmPower: powerOf(moduleId.jingjie, moduleId.bloodLineage, moduleId.godBeast),
};
const sum = (amounts: readonly number[]): number => amounts.reduce((total, amount) => total + amount, 0);
/**
 * Conditions name their kind by number, so the names are translated once, at load. A reading of 0
 * stays 0 in reachedBy; only a kind that is missing here falls through to timesDone.
 */
const stateById = new Map(
  Object.entries(states).map(([name, state]) => [conditionKind[name as ConditionKind] as number, state]),
);

/** How far a player has come in what a condition asks for. */
export const reachedBy = (player: Player, conditionId: number, details: Requirement[2] = {}): number =>
  stateById.get(conditionId)?.(player, details) ?? timesDone(player, conditionId);

/** Whether a player meets conditions of the tables. */
export const meets = (player: Player, conditions: readonly Requirement[] = []): boolean =>
  conditions.every(([id, needed, details]) =>
    id === conditionKind.untilServerDay
      ? serverDay(player) <= needed
      : reachedBy(player, id, details) >= needed,
  );

/** Whether a player has come as far as a module of the client asks. */
export function isModuleOpen(player: Player, id: number): boolean {
  const module = findRow('moduleOpens', id);
  // An unknown id is closed, but a row without a condition is open to everyone, because meets
  // finds nothing unmet in an empty list.
  return module !== undefined && meets(player, module.condition);
}

export function needModule(player: Player, id: number): void {
  if (!isModuleOpen(player, id)) throw new Refusal(1, '功能尚未开放');
}
