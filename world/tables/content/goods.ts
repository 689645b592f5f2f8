import { BagTag, ItemType } from '../../../src/shell/constants/itemKinds';
import type { Row } from '../rows';

/** What an item is used for: its red points are looked at again when the player gets some. */
export const feeds = {
  star: 1,
  gem: 2,
  refining: 4,
  realm: 5,
  skill: 6,
  partner: 7,
  title: 8,
  partnerSkill: 9,
  bag: 10,
  shield: 11,
  wing: 12,
  medal: 13,
  drum: 14,
  pet: 15,
  bloodline: 16,
  godBeast: 17,
  legend: 18,
  summon: 19,
  inheritance: 20,
  ringLevel: 21,
  ring: 22,
  fashion: 23,
  trigram: 25,
  formation: 26,
  serverTreasure: 27,
  lotus: 28,
  washing: 29,
  curiosity: 30,
  guild: 31,
} as const;

export type Extra = Omit<Row<'items'>, 'idx' | 'name' | 'note' | 'color'>;

/** An item that lies in the bag unless `extra` says otherwise. Its name decides how it looks. */
export const good = (
  idx: number,
  name: string,
  color: number,
  note: string,
  extra: Extra = {},
): Row<'items'> => ({
  idx,
  name,
  note,
  color,
  iconId: String(idx),
  type: ItemType.good,
  bagTag: BagTag.goods,
  count: 1,
  level: 1,
  ...extra,
});
