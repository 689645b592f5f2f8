/*
 * Lists what can be paid with real money as rows of a single table, gathered from the price lists.
 * Other tables refer to these rows by id, so the ids here have to be the ones that `price` and the
 * constants yield: 1 to 6 for the ingot shelf, 101 to 112 for offers, and fixed ones for the rest.
 * Offers may grow to 47 prices before they run into the fixed id 148. Of the battle pass rows,
 * those whose name contains "level" bring no ingots, while the others give ten for each yuan.
 */
import { item } from '../../itemIds';
import { byId, type ItemStack, type Row, type Tables } from '../../rows';
import { costume, costumeBox } from '../growth/fashions';
import { gemId } from '../items';
import { cheapGift, firstRecharges, ingotPrices, offerPrices, passPrices, price } from './prices';

/**
 * Wraps an amount of ingots as a list with one stack, the shape that the award fields take. For
 * the 30 yuan shelf this makes 300 as the award, 30 as the gift and 300 again as the first award.
 */
const bonus = (count: number): ItemStack[] => [[item.ingot, count]];

/** In the order of their corners on the screen: rare ones first, then limited ones, twice. */
export const firstRechargeGift: ItemStack[] = [
  [costumeBox(costume.firstRecharge), 1],
  [gemId(1, 3), 2],
  [item.summonToken, 5],
  [item.starStone, 50],
  [item.partnerSoul, 3],
  [item.godSkillPage, 3],
  [item.ringCore, 5],
  [gemId(2, 3), 2],
  [item.refineStone, 200],
  [item.petFood, 100],
  [item.partnerFood, 100],
  [item.fashionCloth, 50],
];

/** What is paid with money, by the rows of `prices.ts`. */
export const rechargeTables: Tables = {
  rechargeCz: byId([
    {
      id: cheapGift,
      type: 2,
      money: 1,
      giftAwards: [
        [item.ingot, 100],
        [item.refineStone, 50],
        [item.summonToken, 1],
        [item.gold, 50_000],
      ],
    },
    ...firstRecharges.map(
      ({ id, yuan, multiple }): Row<'rechargeCz'> => ({
        id,
        type: 2,
        money: yuan,
        award: [[item.gold, 1000 * yuan * multiple]],
        giftAwards: firstRechargeGift,
      }),
    ),
    ...Object.entries(passPrices).map(
      ([name, { id, yuan }]): Row<'rechargeCz'> => ({
        id,
        type: 2,
        money: yuan,
        giftAwards: /level/i.test(name) ? [] : [[item.ingot, 10 * yuan]],
      }),
    ),
    ...offerPrices.map(
      (yuan): Row<'rechargeCz'> => ({ id: price(yuan), type: 2, money: yuan, award: bonus(10 * yuan) }),
    ),
    ...ingotPrices.map(
      ([money, ingots], i): Row<'rechargeCz'> => ({
        id: i + 1,
        type: 1,
        money,
        award: bonus(ingots),
        giftAwards: bonus(Math.round(ingots / 10)),
        firstAwards: bonus(ingots),
      }),
    ),
  ]),
};
