import { gameConf } from '#data';
import { type ItemCount, parseItemPairs } from '../../shell/text/parseLists';

/** What one spin of the wheel takes, and ten. */
export const spinCosts = (): ItemCount[] => parseItemPairs(gameConf.turnTableItemId);

/** Pays for spins and summons alike. */
export const drawItemId = (): number => spinCosts()[0]!.idx;

/** Points that every draw leaves behind. */
export const scoreItemId = (): number => Number.parseInt(gameConf.curiositiesScoreItem, 10);

/** How many can be summoned at once. */
export const summonTimes = [1, 10, 50] as const;
export const summonCosts = (): number[] =>
  parseItemPairs(gameConf.curiositiesGetCost).map(({ count }) => count);

/** What is bought when draw items are missing, and the price of one. */
export function summonPurchase(): { itemId: number; price: ItemCount } {
  const [item, price] = parseItemPairs(gameConf.curiositiesGetOrderCost);
  return { itemId: item!.idx, price: price! };
}
