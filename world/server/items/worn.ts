/*
 * Finds worn equipment by filtering the player's pieces on `owner`; a request for a position where
 * nothing is worn is refused, so callers of `wornAt` get a piece.
 */
import type { pb } from '#pb';
import { mainRole } from '../core/hero';
import { Refusal } from '../handlers';
import type { Player } from '../player';

export const wornBy = (player: Player): pb.Equip[] =>
  [...player.pieces.equips.values()].filter((equip) => equip.owner === mainRole);

/** For requests that name a position. */
export function wornAt(player: Player, pos: number): pb.Equip {
  const piece = wornBy(player).find((equip) => equip.pos === pos);
  if (!piece) throw new Refusal(1, '当前部位没有装备');
  return piece;
}
