import { rowsOf } from '../../tables/build';
import { findRow } from '../../tables/lookup';
import type { Player } from '../player';
import { paidOf } from './paid';

/** What member levels and cards grant, by the numbers that both use. */
export const privilege = {
  bagCells: 1,
  smelting: 2,
  bossFights: 3,
  killExperience: 7,
  bossSweeps: 9,
  arenaFights: 10,
  goldStore: 11,
  ingotStore: 12,
  boundIngotStore: 13,
  guildTrials: 14,
  escorts: 18,
  robberies: 19,
  travelRefreshes: 20,
  revival: 21,
  cashOfDay: 22,
  cashInAll: 23,
  experienceCopies: 24,
  goldCopies: 25,
  materialCopies: 26,
  cutting: 28,
  criticalRate: 29,
  criticalDamage: 30,
  attackSpeed: 31,
  speed: 32,
} as const;

export const vipLevel = (player: Player): number =>
  Math.max(
    ...[...rowsOf('vips').values()]
      .filter(({ score }) => score! <= player.part(paidOf).vipScore)
      .map(({ id }) => id!),
  );

export const vipPrivilege = (player: Player, key: number): number =>
  findRow('vips', vipLevel(player))?.privilege?.[key] ?? 0;
