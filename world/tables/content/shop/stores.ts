import { needs } from '../../conditions';
import { item } from '../../itemIds';
import type { Row, Tables } from '../../rows';
import { gemId, gemKinds } from '../items';

/** Shops as the client asks for them; the store dialog has one tab for each `tab`. */
export const storeType = { mall: 1, guild: 2, npc: 3 } as const;
const tab = { gold: 1, ingot: 2, boundIngot: 3, dragonCoin: 4 } as const;
const limit = { none: 0, daily: 1, weekly: 2, forever: 3 } as const;

type Offer = [
  id: number,
  count: number,
  price: number,
  limit?: number,
  limitType?: number,
  oldPrice?: number,
];
const stores: Record<number, Row<'stores'>> = {};
function sell(type: number, shopItemType: number, costitem: number, offers: readonly Offer[]): void {
  offers.forEach(([itemId, itemNum, price, most = 0, limitType = limit.none, originalPrice = 0], i) => {
    const id = type * 1000 + shopItemType * 100 + i + 1;
    stores[id] = {
      id,
      type,
      shopItemType,
      itemId,
      itemNum,
      costitem,
      price,
      originalPrice,
      limit: most,
      limitType,
    };
  });
}

/** Larger ones would come too late: a snow lotus heals whoever could drink them. */
const potions: Offer[] = [0, 1, 2].flatMap((size): Offer[] => [
  [item.smallHealthPotion + size, 10, 200 * 3 ** size],
  [item.smallManaPotion + size, 10, 160 * 3 ** size],
]);
sell(storeType.mall, tab.gold, item.gold, [
  ...potions,
  [item.jumpStone, 5, 1000],
  [item.returnStone, 5, 500],
  [item.refineStone, 10, 5000, 10, limit.daily],
  [item.skillPage, 5, 8000, 5, limit.daily],
]);
sell(storeType.mall, tab.ingot, item.ingot, [
  [item.bagExpansion, 1, 50],
  [item.speaker, 1, 10],
  [item.starStone, 5, 80, 10, limit.daily, 100],
  [item.breakStone, 2, 100, 5, limit.daily],
  [item.summonToken, 1, 60],
  [item.summonToken, 10, 540, 0, limit.none, 600],
  [item.partnerSoul, 1, 120, 3, limit.weekly],
  [item.fashionCloth, 10, 200, 5, limit.weekly],
  [item.godSkillPage, 1, 150, 3, limit.weekly],
  ...gemKinds.map((_, i): Offer => [gemId(i + 1, 2), 1, 90, 3, limit.daily]),
]);
sell(storeType.mall, tab.boundIngot, item.boundIngot, [
  [item.refineStone, 20, 40, 10, limit.daily],
  [item.washStone, 10, 60, 5, limit.daily],
  [item.realmPill, 10, 60, 5, limit.daily],
  [item.petFood, 10, 60, 5, limit.daily],
  [item.partnerFood, 10, 60, 5, limit.daily],
  [item.lotusSeed, 5, 60, 5, limit.daily],
  [item.escortToken, 1, 30, 5, limit.daily],
  ...[item.shieldShard, item.wingFeather, item.medalShard, item.bloodStone].map(
    (shard): Offer => [shard, 10, 80, 5, limit.daily],
  ),
]);
sell(storeType.mall, tab.dragonCoin, item.dragonCoin, [
  [item.ringCore, 1, 400, 3, limit.weekly, 500],
  [item.beastBlood, 1, 300, 5, limit.weekly],
  [item.legendIron, 1, 500, 2, limit.weekly],
  [item.redPacket, 1, 800, 1, limit.weekly],
]);
sell(storeType.guild, tab.gold, item.guildContribution, [
  [item.refineStone, 10, 60],
  [item.breakStone, 1, 200, 5, limit.daily],
  [item.starStone, 5, 150],
  [item.partnerSoul, 1, 500, 2, limit.daily],
  [item.beastBlood, 1, 500, 2, limit.daily],
  [item.legendIron, 1, 800, 1, limit.daily],
  [item.ringCore, 1, 1000, 1, limit.daily],
  [item.godSkillPage, 1, 1200, 1, limit.daily],
]);
// Each level of the guild's shop brings one more; nobody buys there without a guild.
for (const row of Object.values(stores).filter(({ type }) => type === storeType.guild))
  row.condition = [needs('guildShop', row.id! % 100)];
sell(storeType.npc, tab.gold, item.gold, [...potions, [item.returnStone, 5, 500], [item.jumpStone, 5, 1000]]);

/** Where the shortage of a good leads: the shelves that sell it. */
const jumps = new Map<number, number[]>();
for (const { id, type, itemId } of Object.values(stores)) {
  if (type === storeType.mall) jumps.set(itemId!, [id!]);
}
const rechargeStore = [78, 0];

export const storeTables: Tables = {
  stores,
  StoreJumps: Object.fromEntries([
    [item.ingot, { itemId: item.ingot, storeId: rechargeStore }],
    ...[...jumps].map(([itemId, storeId]) => [itemId, { itemId, storeId }] as const),
  ]),
};
