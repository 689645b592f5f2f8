/*
 * Defines `bundle`, the common measure for what a pack is worth, and builds the funds and the
 * packs for new servers. A fund is spread over three tables: one row to open it, eight steps that
 * pay out ingots, and one row for buying it. They share the number of the fund, so the lists of
 * names, steps, opening levels and prices must have the same order and length.
 */
import { needs } from '../../conditions';
import { item } from '../../itemIds';
import { type ItemStack, type Row, rowsFrom, type Tables } from '../../rows';
import { partId } from '../growth/fashions';
import { heirloomId } from '../growth/inheritance';
import { price } from './prices';

/** Everything that is sold for a limited time, to the few, or a little cheaper than usual. */

/** Goods for so many yuan. */
export const bundle = (worth: number, ...more: ItemStack[]): ItemStack[] => [
  [item.boundIngot, 50 * worth],
  [item.starStone, 2 * worth],
  ...more,
];

/**
 * A further name adds a fund to the three tables, so it also needs its steps, an opening level and
 * a price. The indexing with `!` would hide a missing entry from the compiler.
 */
const fundKinds = ['成长基金', '登塔基金', '战力基金'];
/**
 * One list per fund, in the order of `fundKinds`: player levels, ladder floors, and combat power
 * in thousands, so the last step of the third fund asks for 500,000.
 */
const fundSteps: Row<'funds'>['condition'][][] = [
  [20, 30, 40, 50, 60, 70, 80, 90].map((level) => needs('level', level)),
  [10, 20, 30, 40, 50, 60, 80, 100].map((floor) => needs('ladderFloor', floor)),
  [10, 20, 50, 80, 120, 200, 300, 500].map((combat) => needs('combat', 1000 * combat)),
];
/**
 * Must equal the length of each list above, because the fund and the step are worked out from the
 * row's id by dividing by it.
 */
const stepsOfFund = 8;

/** Of the packs for new servers; the client shows what its suit does. */
const suitPack = 4;

/**
 * The fourth pack for new servers swaps its costume part for an heirloom. It holds 1000 bound
 * ingots, 40 star stones, that heirloom and 80 refine stones, and costs 400 ingots.
 */
export const offerTables: Tables = {
  fundOpens: rowsFrom(1, fundKinds.length, (id) => ({
    id,
    fundType: id,
    bigType: 1,
    condition: needs('level', [16, 30, 40][id - 1]!),
    name: fundKinds[id - 1]!,
  })),
  funds: rowsFrom(1, fundKinds.length * stepsOfFund, (id) => {
    // Ids 1 to 8 belong to fund 1 and 9 to 16 to fund 2; rounding up keeps the eighth row in its
    // own fund.
    const type = Math.ceil(id / stepsOfFund);
    // Subtracting 1 first makes steps run from 0 to 7. Row 9 is step 0 of fund 2, and row 24 is
    // step 7 of fund 3.
    const step = (id - 1) % stepsOfFund;
    // The awards rise from 200 ingots at step 0 to 900 at step 7, which makes 4400 for a whole
    // fund.
    return { id, type, condition: fundSteps[type - 1]![step]!, awards: [[item.ingot, 200 + 100 * step]] };
  }),
  buyFundAwards: rowsFrom(1, fundKinds.length, (id) => ({
    id,
    awards: [[item.ingot, 680]],
    rechargeId: price(([68, 98, 128] as const)[id - 1]!),
  })),

  ServerOpenGiftPacks: rowsFrom(1, 5, (id) => ({
    id,
    reward: bundle(5 * id, id === suitPack ? [heirloomId(1, 1), 1] : [partId(2, id), 1], [
      item.refineStone,
      20 * id,
    ]),
    cost: [[item.ingot, 100 * id]],
    originalCost: [[item.ingot, 250 * id]],
    discount: 60,
  })),
};
