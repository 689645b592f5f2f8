/*
 * Supplies the entries for the tabs of the bag and puts entries in order. The lists are put
 * together anew from the player's goods at each call and are not sorted here. Sorting is a
 * separate step for any entries: each gets a rank once, the ranks are compared number by number,
 * and a new array comes back.
 */
import { BagItem } from '../../core/player/collections/BagItem';
import { EquipItem } from '../../core/player/collections/EquipItem';
import type { ItemBase } from '../../core/player/collections/ItemBase';
import { BagTag } from '../../shell/constants/itemKinds';
import { gameGlobal } from '../../shell/gameGlobal';
import { TEXT_NO_BOXES, TEXT_NO_EQUIPS, TEXT_NO_ITEMS } from '../../shell/messages';

/** What stands first, whatever its quality. */
const group = { better: 0, gift: 1, goods: 2, equipment: 3 } as const;

export interface BagTab {
  list(): ItemBase[];
  empty: string;
}

/** In the order of the tabs. */
export const bagTabs: readonly BagTab[] = [
  { list: listAll, empty: TEXT_NO_EQUIPS },
  { list: () => gameGlobal.manager.bag.getEquipList(), empty: TEXT_NO_EQUIPS },
  { list: () => gameGlobal.manager.bag.getItemList(BagTag.goods), empty: TEXT_NO_ITEMS },
  { list: listGifts, empty: TEXT_NO_BOXES },
];

function listAll(): ItemBase[] {
  const { bag } = gameGlobal.manager;
  return [
    ...bag.getEquipList(),
    ...bag.getItemList(BagTag.goods),
    ...listGifts(),
    ...bag.getZodiacsInBag(),
    ...bag.getInheritList(),
    ...bag.getDiagramList(),
  ];
}

/** Gifts that came from an auction count among all of their kind, and stand once more by themselves. */
function listGifts(): BagItem[] {
  const { auctionItems } = gameGlobal.manager.player.me;
  return gameGlobal.manager.bag.getGiftList().filter((gift) => {
    // An entry from the auction finds itself here and stays. The entry of the same id among the
    // plain goods stays only if it counts more: 8 against 5 shows both, 5 against 5 only the
    // auction's.
    const fromAuction = auctionItems.get(gift.id);
    return !fromAuction || fromAuction === gift || gift.count > fromAuction.count;
  });
}

/** Better pieces, gifts, other goods, and the other pieces; in each the best first. */
export function sortEntries(entries: readonly ItemBase[]): ItemBase[] {
  return entries
    .map((entry) => ({ entry, rank: rankOf(entry) }))
    .sort((one, other) => compareRanks(one.rank, other.rank))
    .map(({ entry }) => entry);
}

/**
 * Smaller numbers stand first, so values of which more is better go in negated.
 */
type Rank = readonly [group: number, ...best: number[]];

function rankOf(entry: ItemBase): Rank {
  if (entry instanceof EquipItem) {
    const { isPromotion, stage, quality, grade } = entry;
    // Stage outweighs quality and quality outweighs grade: stage 5 with quality 3 comes before
    // stage 4 with quality 6, as -5 is less than -4.
    return [isPromotion ? group.better : group.equipment, -stage, -quality, -grade];
  }
  const isGift = entry instanceof BagItem && entry.bagTag === BagTag.gift;
  // The zeros bring this rank to the same four numbers as that of equipment, so the comparison
  // finds a partner at every index.
  return [isGift ? group.gift : group.goods, -entry.color, 0, 0];
}

function compareRanks(one: Rank, other: Rank): number {
  // The first difference decides. Equal ranks give 0, and the stable sort then keeps the order in
  // which the entries came.
  for (const [index, value] of one.entries()) if (value !== other[index]) return value - other[index]!;
  return 0;
}
