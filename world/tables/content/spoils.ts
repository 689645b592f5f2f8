/*
 * Decides which growth goods the monsters of each region drop and turns them into loot rows. Lords
 * draw on the general list and on one of their own region; the other ranks share a smaller list.
 * `carriedBy` filters these by the level of the region, and what remains is numbered in order into
 * the loot list of that region and rank.
 */
import { item } from '../itemIds';
import { byId, type Tables } from '../rows';
import { heirloomId } from './growth/inheritance';
import { bookIds } from './growth/partners';
import { gemId, gemKinds, pills } from './items';
import { firstPlace, lootRow } from './loots';
import { runesOf } from './modes/bosses';
import { lord } from './monsters';
import { levelOf, lootOf, type Region, regions } from './regions';

/** What monsters carry of the goods that raise a role: from the level on at which it can use them. */
interface Spoil {
  /**
   * Item id.
   */
  id: number;
  /** Player level. */
  from: number;
  /**
   * Last level that still counts; without it there is no end.
   */
  until?: number;
  /**
   * Largest amount of one drop; the smallest is 1.
   */
  most: number;
  /** In parts of 10,000. */
  rate: number;
}

/**
 * The three tickets follow each other without overlap, 50 to 60, 61 to 80 and from 81, so a lord
 * carries one kind at most. A rate of 3000 means 30%.
 */
const ofLords: readonly Spoil[] = [
  { id: item.starStone, from: 1, most: 3, rate: 3000 },
  { id: item.breakStone, from: 10, most: 2, rate: 2500 },
  { id: item.godSkillPage, from: 10, most: 1, rate: 2000 },
  { id: item.blessingOil, from: 10, most: 1, rate: 500 },
  { id: item.partnerSoul, from: 14, most: 2, rate: 2500 },
  ...bookIds.map((id) => ({ id, from: 18, most: 1, rate: 600 })),
  { id: item.realmBreakPill, from: 22, most: 2, rate: 2500 },
  ...gemKinds.map((_, kind) => ({ id: gemId(kind + 1, 1), from: 26, most: 1, rate: 500 })),
  { id: item.ringDust, from: 30, most: 20, rate: 4000 },
  { id: item.shieldShard, from: 40, most: 5, rate: 3000 },
  { id: item.wingFeather, from: 46, most: 5, rate: 3000 },
  { id: item.medalShard, from: 50, most: 5, rate: 3000 },
  { id: item.reincarnationPill, from: 50, most: 3, rate: 4000 },
  { id: item.partyTicket, from: 50, until: 60, most: 1, rate: 4000 },
  { id: item.tombTicket, from: 61, until: 80, most: 1, rate: 4000 },
  { id: item.palaceTicket, from: 81, most: 1, rate: 4000 },
  { id: item.bloodStone, from: 55, most: 5, rate: 3000 },
  { id: item.beastBlood, from: 58, most: 8, rate: 3000 },
  { id: item.legendIron, from: 62, most: 10, rate: 3000 },
];
/**
 * The two pills taken from `pills` get ten levels each: 31 to 40 and 41 to 50.
 */
const ofPacks: readonly Spoil[] = [
  // Whoever lacks them is sent to the hermit's forest to hunt.
  { id: item.realmBreakPill, from: 20, most: 1, rate: 100 },
  { id: item.realmPill, from: 21, most: 1, rate: 1000 },
  // Later ones lie where potions did.
  ...pills
    .slice(0, 2)
    .map(({ id }, i) => ({ id, from: 31 + 10 * i, until: 40 + 10 * i, most: 1, rate: 400 })),
  { id: item.lotusSeed, from: 40, most: 1, rate: 200 },
  { id: item.ancientShard, from: 40, most: 1, rate: 200 },
];

/** Runes and heirlooms: to have them all, one has to go to more than one place. */
const ofPlace = (region: Region): readonly Spoil[] => [
  ...runesOf(region).map((id) => ({ id, from: 1, most: 1, rate: 500 })),
  ...[1, 3, 5, 7, 9].map((place) => ({
    id: heirloomId(place + (region.id % 2), 1),
    from: 62,
    most: 1,
    rate: 400,
  })),
];

/**
 * Ranks 1 to 4 get the same goods; only a lord adds those of its place.
 */
function carriedBy(region: Region, rank: number): readonly Spoil[] {
  // Measured nine levels above the start of the region: one that begins at 31 counts as 40 and
  // still gets the first pill, whose range ends there.
  const level = levelOf(region) + 9;
  return (rank === lord ? [...ofLords, ...ofPlace(region)] : ofPacks).filter(
    ({ from, until = Infinity }) => from <= level && level <= until,
  );
}

/**
 * Goods are filtered before they are numbered, so the places in a loot list have no gaps. A new
 * entry in the middle of a list moves those after it.
 */
export const spoilTables: Tables = {
  loots: byId(
    regions.flatMap((region) =>
      [1, 2, 3, 4, lord].flatMap((rank) =>
        carriedBy(region, rank).map(({ id, most, rate }, i) =>
          lootRow(lootOf(region, rank), firstPlace.spoils + i, [id, 1, most, rate]),
        ),
      ),
    ),
  ),
};
