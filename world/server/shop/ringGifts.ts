/*
 * Sells ring gifts in two ways that share one record of bought ids: those with a rechargeId
 * through the recharge offer, the others by a request that trades their cost. On both ways isNext
 * decides whether the gift may be had, and noteBought records it, which makes the following gift
 * of that ring available.
 */
import { pb } from '#pb';
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import { rowsOf } from '../../tables/build';
import { findRow } from '../../tables/lookup';
import type { Row } from '../../tables/rows';
import { count } from '../events/deeds';
import { meets } from '../events/meets';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player } from '../player';
import type { Offer } from './purchases';

type Gift = Row<'SpecialRingGifts'>;

const boughtOf = (): Set<number> => new Set();
/** The ring whose gifts count for those who want free clothes. */
const countedRing = 3;

/**
 * Both ways of buying must end here, or the ring would not move on and the deed would go
 * uncounted.
 */
function noteBought(player: Player, id: number): void {
  player.part(boughtOf).add(id);
  if (findRow('SpecialRingGifts', id)!.type === countedRing) count(player, 'ringGift');
}

/** Gifts of a ring are sold in the order of their ids, each once. */
function isNext(player: Player, { id, type, condition }: Gift): boolean {
  const bought = player.part(boughtOf);
  const gifts = [...rowsOf('SpecialRingGifts').values()];
  // Takes the first unbought gift in table order. With the first of three bought, only the second
  // passes, and while its condition is unmet the third has to wait too.
  const next = gifts.find((gift) => gift.type === type && !bought.has(gift.id!));
  // Once a ring is sold out, next is undefined and no id matches it.
  return next?.id === id && meets(player, condition);
}

const infoOf = (id: number) => ({ id, num: 1 });

const sale: Offer = {
  pushesGoods: true,
  find(player, order) {
    const gift = findRow('SpecialRingGifts', Number(order.extends));
    if (!gift?.rechargeId || !isNext(player, gift)) return undefined;
    return { rechargeId: gift.rechargeId, goods: gift.reward! };
  },
  sold(player, order, goodsChanges) {
    const id = Number(order.extends);
    noteBought(player, id);
    player.push(new pb.SpecialRingGiftBuyAck({ info: infoOf(id), goodsChanges }));
  },
};

export const ringGifts: Feature = {
  offers: { [RechargeType.RING_GIFT]: sale },

  answers: {
    SpecialRingGiftLoadReq: (_, player) =>
      new pb.SpecialRingGiftLoadAck({ Infos: [...player.part(boughtOf)].map(infoOf) }),

    SpecialRingGiftBuyReq({ id }, player) {
      const gift = findRow('SpecialRingGifts', id);
      if (!gift || gift.rechargeId || !isNext(player, gift)) throw new Refusal(1, '未达到购买条件');
      // The trade comes before the record, so a trade that throws leaves the gift on sale.
      const goodsChanges = player.trade({ costs: gift.cost!, gains: gift.reward! });
      noteBought(player, id);
      return new pb.SpecialRingGiftBuyAck({ info: infoOf(id), goodsChanges });
    },
  },
};
