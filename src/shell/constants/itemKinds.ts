/** Types of goods that only some merchants buy. */
export const NpcSellItemType = { ZODIAC: 121, XXXXXX: 123 } as const;

/** What the player is offered to use as soon as he gets it. */
export const QuickUseKind = {
  equip: 0,
  skill: 1,
  redpack: 2,
  zodiac: 3,
  gem: 4,
  equipLucky: 5,
  artifact: 6,
  pet: 7,
  boxGift: 8,
  title: 9,
  cloth: 10,
  ring: 11,
} as const;

/** What the tips of a piece of equipment compare it with and offer to do. */
export const EquipTipsMode = {
  SINGELCHANGEMODE: 0,
  SINGELWEARMODE: 1,
  COMPAREMODE: 2,
  SIMPLEVIEWMODDE: 3,
  VIEWMODE: 4,
  MASTERCONSUME: 5,
} as const;
/** Sections of the tips of equipment, gems, zodiacs, diagrams and inherited pieces. */
export const EquipPropsSection = { BASE: 0, RANDOM: 1, REFINE: 2, SUIT: 3, SUITACTIVE: 4, POWER: 5 } as const;
export const GemTipsMode = { ITEM: 0, NORMAL: 1, INLAY: 2 } as const;

export const CuriositiesType = { HUANG: 0, XUAN: 1, DI: 2, TIAN: 3, MAX: 3 } as const;
/** Places of the four kinds of curiosities around their ring. */
export const CarouselSide = { BOTTOM: 0, RIGHT: 1, TOP: 2, LEFT: 3 } as const;

/** Kinds that are treated in their own way; everything else is a plain good. */
export const ItemType = {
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
export const redPacketTypes: readonly number[] = [ItemType.fixedRedPacket, ItemType.randomRedPacket];

/** What an item is used for (`usefor`): these red points are looked at again when the player's stock of it changes. */
export const ItemUse = {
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

/** `useType` of what can be used from the bag. */
export const usable = 2;

/** Parts of the bag. */
export const BagTag = { none: 0, equipment: 1, goods: 2, gift: 4, zodiac: 9, inherited: 10 } as const;
