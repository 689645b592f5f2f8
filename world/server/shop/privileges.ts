/*
 * Derives the member level from the player's score whenever asked, and reads privileges from that
 * level's row, with 0 for what it doesn't list.
 */
import { rowsOf } from '../../tables/build';
import { findRow } from '../../tables/lookup';
import type { Player } from '../player';
import { paidOf } from './paid';

/**
 * Needs a row that even a score of 0 reaches, as the maximum of nothing is -Infinity.
 */
export const vipLevel = (player: Player): number =>
  Math.max(
    ...[...rowsOf('vips').values()]
      .filter(({ score }) => score! <= player.part(paidOf).vipScore)
      .map(({ id }) => id!),
  );

export const vipPrivilege = (player: Player, key: number): number =>
  findRow('vips', vipLevel(player))?.privilege?.[key] ?? 0;
