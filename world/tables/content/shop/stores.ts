/*
 * Fills the shelves of the main, guild and NPC shops and works out where a player is sent when a
 * good runs short. Calls to `sell` write into the shared `stores` object while the module loads,
 * and later steps read it back, so their order counts: guild conditions and jumps must come after
 * the shelves they look at. A row's id encodes shop, tab and position, and the guild conditions
 * take the position out of it again.
 */
import { StoreTabType } from '../../../../src/shell/constants/dialogTabs';
import { StoreLimitType, StoreType } from '../../../../src/shell/constants/offers';
import { needs } from '../../conditions';
import { item } from '../../itemIds';
import type { Row, Tables } from '../../rows';
import { gemId, gemKinds } from '../items';

/**
 * Fields are given by position, so one that follows an unused one needs fillers: the ten summon
 * tokens pass 0 and `NO_LIMIT` only to reach the old price of 600.
 */
type Offer = [
  id: number,
  count: number,
  price: number,
  limit?: number,
  limitType?: number,
  oldPrice?: number,
];
/**
 * Filled by `sell` below and keyed by row id, so a second call with the same shop and tab would
 * overwrite the first one's rows.
 */
const stores: Record<number, Row<'stores'>> = {};
/**
 * `costitem` is the currency of the whole shelf and is independent of the tab: the guild's shelf
 * uses the gold tab but takes guild contribution.
 */
function sell(type: number, shopItemType: number, costitem: number, offers: readonly Offer[]): void {
  offers.forEach(
    ([itemId, itemNum, price, most = 0, limitType = StoreLimitType.NO_LIMIT, originalPrice = 0], i) => {
      // Shop 2, tab 1, third offer would be 2103. Two digits hold the position, so a shelf can
      // have 99 offers before it spills into the next tab. Inserting an offer moves the ids of
      // those after it.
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
    },
  );
}

/** Larger ones would come too late: a snow lotus heals whoever could drink them. */
const potions: Offer[] = [0, 1, 2].flatMap((size): Offer[] => [
  [item.smallHealthPotion + size, 10, 200 * 3 ** size],
  [item.smallManaPotion + size, 10, 160 * 3 ** size],
]);
// The potions take the first six places. Each size costs three times the one before: health
// potions 200, 600 and 1800 for ten. They rely on the larger sizes having the item ids right after
// the small one.
sell(StoreType.MAIN, StoreTabType.GOLD, item.gold, [
  ...potions,
  [item.jumpStone, 5, 1000],
  [item.returnStone, 5, 500],
  [item.refineStone, 10, 5000, 10, StoreLimitType.DAILY_LIMIT],
  [item.skillPage, 5, 8000, 5, StoreLimitType.DAILY_LIMIT],
]);
// The gems come last, one offer for each kind, so a new kind does not move the ids of the fixed
// offers.
sell(StoreType.MAIN, StoreTabType.MI, item.ingot, [
  [item.bagExpansion, 1, 50],
  [item.speaker, 1, 10],
  [item.starStone, 5, 80, 10, StoreLimitType.DAILY_LIMIT, 100],
  [item.breakStone, 2, 100, 5, StoreLimitType.DAILY_LIMIT],
  [item.summonToken, 1, 60],
  [item.summonToken, 10, 540, 0, StoreLimitType.NO_LIMIT, 600],
  [item.partnerSoul, 1, 120, 3, StoreLimitType.WEEK_LIMIT],
  [item.fashionCloth, 10, 200, 5, StoreLimitType.WEEK_LIMIT],
  [item.godSkillPage, 1, 150, 3, StoreLimitType.WEEK_LIMIT],
  ...gemKinds.map((_, i): Offer => [gemId(i + 1, 2), 1, 90, 3, StoreLimitType.DAILY_LIMIT]),
]);
sell(StoreType.MAIN, StoreTabType.DIAMOND, item.boundIngot, [
  [item.refineStone, 20, 40, 10, StoreLimitType.DAILY_LIMIT],
  [item.washStone, 10, 60, 5, StoreLimitType.DAILY_LIMIT],
  [item.realmPill, 10, 60, 5, StoreLimitType.DAILY_LIMIT],
  [item.petFood, 10, 60, 5, StoreLimitType.DAILY_LIMIT],
  [item.partnerFood, 10, 60, 5, StoreLimitType.DAILY_LIMIT],
  [item.lotusSeed, 5, 60, 5, StoreLimitType.DAILY_LIMIT],
  [item.escortToken, 1, 30, 5, StoreLimitType.DAILY_LIMIT],
  ...[item.shieldShard, item.wingFeather, item.medalShard, item.bloodStone].map(
    (shard): Offer => [shard, 10, 80, 5, StoreLimitType.DAILY_LIMIT],
  ),
]);
sell(StoreType.MAIN, StoreTabType.DRGON_COIN, item.dragonCoin, [
  [item.ringCore, 1, 400, 3, StoreLimitType.WEEK_LIMIT, 500],
  [item.beastBlood, 1, 300, 5, StoreLimitType.WEEK_LIMIT],
  [item.legendIron, 1, 500, 2, StoreLimitType.WEEK_LIMIT],
  [item.redPacket, 1, 800, 1, StoreLimitType.WEEK_LIMIT],
]);
// The order is also the order of unlocking: the condition set below takes the last two digits of
// the id, so refine stones need level 1 of the guild's shop and god skill pages level 8.
sell(StoreType.GUILD, StoreTabType.GOLD, item.guildContribution, [
  [item.refineStone, 10, 60],
  [item.breakStone, 1, 200, 5, StoreLimitType.DAILY_LIMIT],
  [item.starStone, 5, 150],
  [item.partnerSoul, 1, 500, 2, StoreLimitType.DAILY_LIMIT],
  [item.beastBlood, 1, 500, 2, StoreLimitType.DAILY_LIMIT],
  [item.legendIron, 1, 800, 1, StoreLimitType.DAILY_LIMIT],
  [item.ringCore, 1, 1000, 1, StoreLimitType.DAILY_LIMIT],
  [item.godSkillPage, 1, 1200, 1, StoreLimitType.DAILY_LIMIT],
]);
// Each level of the guild's shop brings one more; nobody buys there without a guild.
for (const row of Object.values(stores).filter(({ type }) => type === StoreType.GUILD))
  row.condition = [needs('guildShop', row.id! % 100)];
// Uses the same potion list as the main shop, so a change of price reaches both.
sell(StoreType.NPC, StoreTabType.GOLD, item.gold, [
  ...potions,
  [item.returnStone, 5, 500],
  [item.jumpStone, 5, 1000],
]);

/** Where the shortage of a good leads: the shelves that sell it. */
const jumps = new Map<number, number[]>();
// Has to run after the last `sell` for the main shop, since it reads what is in `stores` at that
// moment.
for (const { id, type, itemId } of Object.values(stores)) {
  // Each item keeps one row, because `set` replaces an earlier one. Integer keys are visited in
  // ascending order, so the highest id wins: a shortage of summon tokens leads to the offer of
  // ten, not to the single one. Guild and NPC rows are left out.
  if (type === StoreType.MAIN) jumps.set(itemId!, [id!]);
}
/**
 * No shelf sells ingots, so their jump is given by hand instead of being found in `stores`.
 */
const rechargeStore = [78, 0];

/**
 * The jump for ingots stands first. `Object.fromEntries` lets later entries win, so selling ingots
 * on a main shelf would replace it.
 */
export const storeTables: Tables = {
  stores,
  StoreJumps: Object.fromEntries([
    [item.ingot, { itemId: item.ingot, storeId: rechargeStore }],
    ...[...jumps].map(([itemId, storeId]) => [itemId, { itemId, storeId }] as const),
  ]),
};
