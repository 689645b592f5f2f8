/*
 * Sells the cheap gift and the first-recharge packs; goods come from the price row and earlier
 * purchases from timesBought, so no state is kept here.
 */
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import { cheapGift, firstRecharges } from '../../tables/content/shop/prices';
import { findRow } from '../../tables/lookup';
import type { Feature } from '../feature';
import { timesBought } from './paid';
import type { Offer } from './purchases';

/** Price rows of which each player may buy a single one, once. */
const onceOf = (ids: readonly number[]): Offer => ({
  find(player, { rechargeId }) {
    // One purchase closes the whole group: a row of ids bought before refuses its siblings too.
    if (!ids.includes(rechargeId) || ids.some((id) => timesBought(player, id) > 0)) return undefined;
    const { award = [], giftAwards = [] } = findRow('rechargeCz', rechargeId)!;
    return { rechargeId, goods: [...award, ...giftAwards] };
  },
});

export const gifts: Feature = {
  offers: {
    [RechargeType.CHEAP_GIFT]: onceOf([cheapGift]),
    [RechargeType.FIRST_RECHARGE]: onceOf(firstRecharges.map(({ id }) => id)),
  },
};
