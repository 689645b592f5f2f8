/*
 * Groups the ten parts of the body into three suits and sums up how far the player has come with
 * one. `describeSuit` looks up the parts of a suit and takes the tiers from `listWornInherit`,
 * which reads the player's collection afresh on each call.
 */
import { mainRoleOwner } from '../../core/player/collections/EquipItem';
import type { InheritItem } from '../../core/player/collections/InheritItem';
import { gameGlobal } from '../../shell/gameGlobal';

export interface InheritSuit {
  name: string;
  parts: readonly number[];
}

/** `equipSetId` of the pieces. */
export const InheritEquipSlot = { WEAPON: 1, EQUIP1: 2, EQUIP2: 3 } as const;

export const inheritSuits: Readonly<Record<number, InheritSuit>> = {
  [InheritEquipSlot.WEAPON]: { name: '传世兵甲套', parts: [1, 2] },
  [InheritEquipSlot.EQUIP1]: { name: '传世装备套', parts: [3, 4, 5, 6] },
  [InheritEquipSlot.EQUIP2]: { name: '传世首饰套', parts: [7, 8, 9, 10] },
};

/**
 * Without `parts` the worn pieces of every part are returned.
 */
export const listWornInherit = (parts?: readonly number[]): InheritItem[] =>
  gameGlobal.manager.player.me.inherit.filter(
    ({ owner, type }) => owner === mainRoleOwner && (parts?.includes(type) ?? true),
  );

/** The best tier that is worn of a suit, and how many pieces have it. */
export function describeSuit(suitId: number): string {
  const { parts } = inheritSuits[suitId]!;
  const tiers = listWornInherit(parts).map(({ quality }) => quality);
  // The 1 keeps the maximum finite when nothing is worn: suit 1 then reads "1★0 /2". Tiers 3, 3, 2
  // and 1 in suit 2 give "3★2 /4", since lower tiers do not count towards the best.
  const best = Math.max(1, ...tiers);
  return `${best}★${tiers.filter((tier) => tier === best).length} /${parts.length}`;
}
