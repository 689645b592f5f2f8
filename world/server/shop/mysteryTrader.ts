/*
 * Offers four discounted packs for money, each once a week, and shows them as an activity. The
 * activity describes the packs to the client, while the offer decides whether an order may go
 * through and notes the sale. Both rely on the same list of packs, and the sales are kept in the
 * player's progress in this activity.
 */
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import { bundle } from '../../tables/content/shop/offers';
import { price } from '../../tables/content/shop/prices';
import { item } from '../../tables/itemIds';
import { weekSeconds } from '../clock';
import { progressIn, type ServerActivity, tellProgress, toItems } from '../events/activities';
import type { Feature } from '../feature';
import type { Stack } from '../player';
import type { Offer } from './purchases';

const traderType = 7;
const traderId = 701;
const bought = 1;

/** Discounts in tenths of the usual price. */
const packs: readonly { name: string; rechargeId: number; tenths: number; goods: Stack[] }[] = [
  { name: '行脚锦囊', rechargeId: price(6), tenths: 3, goods: bundle(8, [item.refineStone, 100]) },
  { name: '西域星盒', rechargeId: price(18), tenths: 3.6, goods: bundle(20, [item.starStone, 60]) },
  { name: '将帅秘藏', rechargeId: price(30), tenths: 5, goods: bundle(30, [item.partnerSoul, 20]) },
  { name: '戒师遗匣', rechargeId: price(98), tenths: 4.9, goods: bundle(80, [item.ringCore, 40]) },
];

/** He comes with new packs each Monday. */
const trader: ServerActivity = {
  id: traderId,
  type: traderType,
  round: ({ weekStartSeconds }) => weekStartSeconds,
  // The four lists are parallel: the same place in each belongs to the same pack, so they must all
  // come from the list in its own order.
  conf: ({ clock }) => ({
    title: '神秘商人',
    startTime: clock.weekStartSeconds,
    endTime: clock.weekStartSeconds + weekSeconds,
    items: JSON.stringify(packs.map(({ goods }) => toItems(goods))),
    exValues: JSON.stringify(packs.map(({ rechargeId }) => rechargeId)),
    exValues2: JSON.stringify(packs.map(({ tenths }) => tenths)),
    exValues3: JSON.stringify(packs.map(({ name }) => name)),
  }),
};

const sale: Offer = {
  find(player, { rechargeId, extends: activityId }) {
    // The price row alone identifies a pack, so no two packs may share one.
    const pack = packs.find((it) => it.rechargeId === rechargeId);
    const isSold = progressIn(player, traderId).props.get(rechargeId) === bought;
    // The activity id arrives as text from the client and must be exactly '701'.
    return pack && !isSold && activityId === String(traderId) ? pack : undefined;
  },
  sold(player, { rechargeId }) {
    // Writes the mark that find looks for, under the same key; without it the pack could be bought
    // again.
    progressIn(player, traderId).props.set(rechargeId, bought);
    tellProgress(player, traderId);
  },
};

export const mysteryTrader: Feature = {
  activities: [trader],
  offers: { [RechargeType.MYSTERY_TRADER]: sale },
};
