/*
 * Sells goods whose price comes back to the buyer by mail in three instalments. A player has one
 * Deal for each goods row, made when the row is first looked at, and offers, purchases and refunds
 * all work from it. Rows with a rechargeId are sold as money orders through sale, the others
 * directly by FreeShoppingBuyReq; both ways end by setting boughtAt, from which the refund times
 * are computed. On entering and on a new day, refund mails whatever has fallen due.
 */
import { pb } from '#pb';
import type { MessageInit } from '../../../src/net/messageClasses';
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import { rowsOf } from '../../tables/build';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import type { Row } from '../../tables/rows';
import { daySeconds, hourSeconds } from '../clock';
import { meets } from '../events/meets';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { sendMail } from '../social/mail';
import type { Offer } from './purchases';

type Goods = Row<'FreeShoppings'>;

const tabRow = 1;
const instalments = 3;
const centsOfYuan = 100;
const refundTitle = '零元购返还';

interface Deal {
  /** Since when the player sees it; from then on its time runs. */
  shownAt: number;
  /**
   * Seconds; 0 while it is not bought.
   */
  boughtAt: number;
  /**
   * Instalments mailed so far, 0 to 3, and so also the index of the next one.
   */
  refunded: number;
}
const dealsOf = (): Map<number, Deal> => new Map();

function dealOf(player: Player, id: number): Deal {
  const deals = player.part(dealsOf);
  // Even a mere look stores the deal, so shownAt stays at the first look and later requests can't
  // start the time over.
  const deal = deals.get(id) ?? { shownAt: player.clock.nowSeconds, boughtAt: 0, refunded: 0 };
  deals.set(id, deal);
  return deal;
}

const goodsFor = (player: Player): Goods[] =>
  [...rowsOf('FreeShoppings').values()].filter(
    ({ type, showCondition }) => type !== tabRow && meets(player, showCondition),
  );

/** Seconds; 0 for what is always on offer. */
const endOf = ({ time = 0 }: Goods, { shownAt }: Deal): number => (time ? shownAt + time * hourSeconds : 0);

/** On the midnights that follow the purchase. */
function refundTimes({ clock }: Player, { boughtAt }: Deal): number[] {
  if (!boughtAt) return [];
  // Negative for a purchase before today: 30 hours before the start of today gives floor(-1.25) =
  // -2, so the refunds fall on the starts of yesterday, today and tomorrow.
  const days = Math.floor((boughtAt - clock.dayStartSeconds) / daySeconds);
  return Array.from({ length: instalments }, (_, i) => clock.dayStartSeconds + (days + 1 + i) * daySeconds);
}

/** What has been paid; money comes back into the wallet. */
const priceOf = ({ cost = [], rechargeId = 0 }: Goods): Stack[] =>
  rechargeId ? [[item.balance, centsOfYuan * findRow('rechargeCz', rechargeId)!.money!]] : cost!;

/** The last instalment brings what the division has left. */
const instalment = (price: readonly Stack[], index: number): Stack[] =>
  price.map(([id, count]) => {
    // A price of 100 comes back as 33, 33 and 34, which adds up to exactly what was paid.
    const part = Math.floor(count / instalments);
    return [id, index < instalments - 1 ? part : count - part * (instalments - 1)];
  });

function refund(player: Player): void {
  for (const [id, deal] of player.part(dealsOf)) {
    const row = findRow('FreeShoppings', id)!;
    const due = refundTimes(player, deal).filter((time) => time <= player.clock.nowSeconds).length;
    // Catches up when several midnights have passed: with refunded 0 and due 2, two mails go out,
    // and another run sends nothing. A deal that was not bought has no refund times, so due is 0.
    for (; deal.refunded < due; deal.refunded++) {
      const text = `您购买的${row.name}，第${deal.refunded + 1}/${instalments}期消费已返还，请查收。`;
      sendMail(player, refundTitle, text, instalment(priceOf(row), deal.refunded));
    }
  }
}

function infoOf(player: Player, row: Goods): MessageInit<pb.FreeShoppingInfo> {
  const deal = dealOf(player, row.id!);
  const end = endOf(row, deal);
  const isMissed = !deal.boughtAt && end > 0 && end <= player.clock.nowSeconds;
  return {
    id: row.id!,
    BuyUnix: deal.boughtAt,
    ExprieUnix: end,
    ReturnRewardTime: refundTimes(player, deal),
    hasSendMail: isMissed || deal.refunded === instalments,
  };
}

function canBuy(player: Player, row: Goods): boolean {
  const deal = dealOf(player, row.id!);
  const end = endOf(row, deal);
  const isOver = end > 0 && end <= player.clock.nowSeconds;
  // includes compares by identity, so row has to be the table's own object and not a copy. It also
  // shuts out tab rows and rows whose showCondition isn't met.
  return !deal.boughtAt && !isOver && goodsFor(player).includes(row) && meets(player, row.purchaseCondition);
}

const sale: Offer = {
  pushesGoods: true,
  find(player, order) {
    const row = findRow('FreeShoppings', Number(order.extends));
    if (!row?.rechargeId || !canBuy(player, row)) return undefined;
    return { rechargeId: row.rechargeId, goods: row.reward! };
  },
  // The time limit isn't checked again here: an order made in time counts even if it is paid after
  // the end.
  sold(player, order, goodsChanges) {
    const row = findRow('FreeShoppings', Number(order.extends))!;
    const deal = dealOf(player, row.id!);
    // Of two orders that were open at the same time both may be paid.
    if (deal.boughtAt)
      sendMail(player, refundTitle, `您重复购买了${row.name}，多付的已全额返还。`, priceOf(row));
    else deal.boughtAt = player.clock.nowSeconds;
    player.push(new pb.FreeShoppingNtf({ goodsChanges, item: infoOf(player, row) }));
  },
};

export const freeShopping: Feature = {
  offers: { [RechargeType.FREE_SHOPPING]: sale },

  answers: {
    FreeShoppingLoaderReq: (_, player) =>
      new pb.FreeShoppingLoaderAck({ items: goodsFor(player).map((row) => infoOf(player, row)) }),

    FreeShoppingBuyReq({ id }, player) {
      const row = findRow('FreeShoppings', id);
      if (!row || row.rechargeId || !canBuy(player, row)) throw new Refusal(1, '该商品已下架');
      const goodsChanges = player.trade({ costs: row.cost!, gains: row.reward! });
      // Set only after the trade, so that a trade that throws leaves the deal open and brings no
      // refunds.
      dealOf(player, id).boughtAt = player.clock.nowSeconds;
      return new pb.FreeShoppingBuyAck({ goodsChanges, item: infoOf(player, row) });
    },
  },

  entered: refund,
  newDay: refund,
};
