import type { Row } from '../rows';

/** Kinds that the client treats in their own way; everything else is a plain good. */
export const itemType = {
  equipment: 1,
  good: 3,
  healthPotion: 4,
  manaPotion: 5,
  blessingOil: 6,
  partyTicket: 124,
  zodiacRune: 121,
  curio: 123,
  soul: 125,
  curiosity: 127,
  scroll: 128,
  /** Opened from the bag, or as soon as the player gets it. */
  giftBox: 21,
  fixedRedPacket: 221,
  randomRedPacket: 222,
  /** Kept in lists of their own, not in the bag. */
  gem: 11,
  inherited: 232,
  trigram: 233,
} as const;
export const bag = { none: 0, goods: 2, gift: 4, zodiac: 9, inherited: 10 } as const;
/** `useType` of what can be used from the bag. */
export const usable = 2;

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
  type: itemType.good,
  bagTag: bag.goods,
  count: 1,
  level: 1,
  ...extra,
});
