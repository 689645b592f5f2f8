/*
 * Sells funds whose steps the player then claims one by one as he meets their conditions. A sale
 * stores an empty list under the fund's id, and GetFundAwardsReq adds each step that it pays out;
 * that the list exists is what proves the purchase.
 */
import { pb } from '#pb';
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import { rowsOf } from '../../tables/build';
import { findRow } from '../../tables/lookup';
import type { Row } from '../../tables/rows';
import { meets } from '../events/meets';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player } from '../player';
import type { Offer } from './purchases';

/** Steps that have been paid out, by kind of fund; a fund that was not bought is not in it. */
const fundsOf = (): Map<number, number[]> => new Map();

const fundInfo = (player: Player) =>
  new Map([...player.part(fundsOf)].map(([type, ids]) => [type, new pb.IdList({ IdList: ids })]));

const fundAt = (rechargeId: number): Row<'buyFundAwards'> | undefined =>
  [...rowsOf('buyFundAwards').values()].find((row) => row.rechargeId === rechargeId);

const sale: Offer = {
  find(player, { rechargeId }) {
    const row = fundAt(rechargeId);
    if (!row || player.part(fundsOf).has(row.id!)) return undefined;
    return { rechargeId, goods: row.awards! };
  },
  sold(player, { rechargeId }) {
    player.part(fundsOf).set(fundAt(rechargeId)!.id!, []);
    player.push(new pb.FundInfoNtf({ fundInfo: fundInfo(player) }));
  },
};

export const funds: Feature = {
  offers: { [RechargeType.FUND]: sale },

  answers: {
    LoadFundReq: (_, player) => new pb.LoadFundAck({ fundInfo: fundInfo(player) }),

    GetFundAwardsReq({ fundId }, player) {
      const row = findRow('funds', fundId);
      // Undefined for an unknown step as well as for a fund that wasn't bought. An empty list is
      // truthy, so a fund with nothing claimed yet passes.
      const claimed = row && player.part(fundsOf).get(row.type!);
      if (!claimed) throw new Refusal(1, '没有购买基金');
      if (claimed.includes(fundId)) throw new Refusal(1, '奖励已领取');
      if (!meets(player, [row.condition!])) throw new Refusal(1, '条件不足');
      const goodsChanges = player.give(...row.awards!);
      // claimed is the stored list itself, so this push is what bars a second claim.
      claimed.push(fundId);
      return new pb.GetFundAwardsAck({ goodsChanges });
    },
  },
};
