/*
 * Sells partner gifts in two ways, for money through the offer and for goods through a request.
 * Both ask the same function for objections and record the purchase in the same set, so a gift
 * bought one way can't be bought again the other way, and it opens its successor in both.
 */
import { pb } from '#pb';
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import { findRow } from '../../tables/lookup';
import type { Row } from '../../tables/rows';
import { meets } from '../events/meets';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player } from '../player';
import type { Offer } from './purchases';

const boughtOf = (): Set<number> => new Set();
const pack = 2;

/** Why the player may not buy it; nothing when he may. */
function objection(player: Player, row: Row<'PartnerGifts'> | undefined): string | undefined {
  const bought = player.part(boughtOf);
  // An unknown id ends here as well, since a missing row has no type. The code after this line can
  // rely on a row.
  if (row?.type !== pack || bought.has(row.id!)) return '该商品已下架';
  if (row.preId && !bought.has(row.preId)) return '前置礼包未购买';
  return meets(player, row.condition) ? undefined : '条件不足';
}

/** Orders name the pack, as several may cost the same. */
const packOf = (order: { extends: string }) => findRow('PartnerGifts', Number(order.extends));

const sale: Offer = {
  find(player, order) {
    const row = packOf(order);
    // A gift without a price row can't be bought for money.
    if (!row?.rechargeId || objection(player, row)) return undefined;
    return { rechargeId: row.rechargeId, goods: row.reward! };
  },
  sold: (player, order) => void player.part(boughtOf).add(packOf(order)!.id!),
};

export const partnerGifts: Feature = {
  offers: { [RechargeType.PARTNER_GIFT]: sale },

  answers: {
    PartnerGiftLoadReq: (_, player) => new pb.PartnerGiftLoadAck({ ids: [...player.part(boughtOf)] }),

    BuyPartnerGiftReq({ id }, player) {
      const row = findRow('PartnerGifts', id);
      // Without an objection the row exists, hence the assertions. A gift with no cost, or an
      // empty one, is refused here, or it would be handed out for nothing.
      const reason = objection(player, row) ?? (row!.cost?.length ? undefined : '该商品已下架');
      if (reason) throw new Refusal(1, reason);
      const goodsChanges = player.trade({ costs: row!.cost!, gains: row!.reward! });
      player.part(boughtOf).add(id);
      return new pb.BuyPartnerGiftAck({ goodsChanges });
    },
  },
};
