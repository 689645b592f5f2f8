import { randomUUID } from 'node:crypto';
import { pb } from '#pb';
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import { cheapGift } from '../../tables/content/shop/prices';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import { check } from '../core/debug';
import { powerChanged } from '../core/hero';
import type { Feature } from '../feature';
import type { GameServer } from '../gameServer';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { pointsFor } from './openTreasure';
import { paidOf, paidToday, timesBought } from './paid';
import { vipLevel } from './privileges';
import { payableFromWallet, payFromWallet } from './wallet';

export interface Order {
  rechargeId: number;
  /** What the kind needs to know more, such as the id of a pack. It comes from the client. */
  extends: string;
}

export interface Offer {
  /**
   * Goods of the order and the price row that they really have; nothing when the player may not buy it (any
   * more). Asked before he pays.
   */
  find(player: Player, order: Order): { rechargeId: number; goods: readonly Stack[] } | undefined;
  /** Notes the purchase and pushes what the offer's screen waits for. */
  sold?(player: Player, order: Order, goods: pb.Goods): void;
  /** On the platform the player pays only what his wallet doesn't cover, unless it could pay everything. */
  takesWallet?: boolean;
  /** The push of `sold` carries the goods. In two messages they would open two dialogs. */
  pushesGoods?: boolean;
}

const scoresOfYuan = 10;
const centsOf = (yuan: number): number => Math.round(yuan * 100);
const masterScore = 2000;

const vipScores = (player: Player) =>
  new pb.VipScoresNtf({ vipLevels: vipLevel(player), vipScores: player.part(paidOf).vipScore });

/** What is bought for money takes this road, however it is paid. Answers the price, and how to hand over. */
function openOrder(player: Player, order: Order & { rechargeType: number }) {
  const { rechargeId, rechargeType } = order;
  const row = findRow('rechargeCz', rechargeId);
  const offer = player.server.features
    .map(({ offers }) => offers?.[rechargeType as RechargeType])
    .find((it) => it !== undefined);
  const found = row && offer?.find(player, order);
  if (!found || found.rechargeId !== rechargeId) throw new Refusal(1, '该商品已下架');
  const yuan = row.money!;

  const fulfil = (): void => {
    const paid = player.part(paidOf);
    const levelBefore = vipLevel(player);
    paid.total += yuan;
    paid.vipScore += scoresOfYuan * yuan;
    paid.counts[rechargeId] = timesBought(player, rechargeId) + 1;
    paidToday(player).yuan += yuan;
    for (const feature of player.server.features) feature.paid?.(player, yuan);
    const goods = player.give(...found.goods);
    player.push(vipScores(player));
    if (vipLevel(player) > levelBefore) powerChanged(player);
    player.push(new pb.RechargDayTotalNtf({ rechargeDay: paidToday(player).yuan }));
    offer!.sold?.(player, order, goods);
    const fulfilled = new pb.RechargFulfilledNtf({
      // Who is away misses the push of the offer.
      goods: offer!.pushesGoods && player.session ? undefined : goods,
      rechargedAll: paid.total,
      rechargeOrder: [{ rechargeType, rechargeId }],
    });
    if (player.session) player.push(fulfilled);
    else paid.untold.push(fulfilled);
  };
  return { yuan, fulfil, takesWallet: offer!.takesWallet === true };
}

/** Divides a price between wallet and platform. */
function openPlatformOrder(player: Player, order: Order & { rechargeType: number }) {
  const { yuan, fulfil, takesWallet } = openOrder(player, order);
  const payable = payableFromWallet(player);
  const share = takesWallet && payable < centsOf(yuan) ? payable : 0;
  const settle = (): void => {
    // Less by now, perhaps; the platform has been paid all the same.
    if (share > 0) payFromWallet(player, Math.min(share, payableFromWallet(player)));
    fulfil();
  };
  return { yuan, toPay: (centsOf(yuan) - share) / 100, settle };
}

/**
 * What was paid while the player was away. He has the goods by now, so they are only shown; who has loaded his
 * record anew has counted the orders with it.
 */
function tellPaid(player: Player, isCounted: boolean): void {
  const { untold } = player.part(paidOf);
  for (const { goods, rechargedAll, rechargeOrder } of untold.splice(0)) {
    const shown = new pb.Goods({ changes: goods?.changes, equips: goods?.equips });
    const orders = isCounted ? [] : rechargeOrder;
    player.push(new pb.RechargFulfilledNtf({ goods: shown, rechargedAll, rechargeOrder: orders }));
  }
}

/** Orders that wait for the platform's word that they are paid. */
const openOrders = () => new Map<string, () => void>();

/** The platform reports a payment, sooner or later, and perhaps twice: each order is delivered once. */
export function platformPaid(server: GameServer, orderno: string): boolean {
  const orders = server.part(openOrders);
  const fulfil = orders.get(orderno);
  orders.delete(orderno);
  fulfil?.();
  return fulfil !== undefined;
}

/** Rows of the shelf; the others belong to offers that give their own goods. */
const shelf = 1;
const ingots: Offer = {
  find(player, { rechargeId }) {
    const row = findRow('rechargeCz', rechargeId)!;
    const { type, money, award = [], giftAwards = [], firstAwards = [] } = row;
    if (type !== shelf) return undefined;
    const first = timesBought(player, rechargeId) === 0 ? firstAwards : [];
    return {
      rechargeId,
      goods: [...award, ...giftAwards, ...first, ...pointsFor(player, money!)],
    };
  },
};

export const purchases: Feature = {
  offers: { [RechargeType.INGOTS]: ingots },

  answers: {
    /** From the player's own wallet, which is counted in fen. */
    PayBalanceReq(order, player) {
      const { yuan, fulfil } = openOrder(player, order);
      payFromWallet(player, centsOf(yuan));
      fulfil();
      return new pb.PayBalanceAck({ balance: player.owned(item.balance) });
    },

    /** No money changes hands here, so the platform's part is played on the developer's machine only. */
    RechargeApplyPayReq(order, player) {
      check(player);
      const { yuan, toPay, settle } = openPlatformOrder(player, order);
      if (order.payNum !== yuan) throw new Refusal(1, '价格已变动，请重新打开界面');
      const orderno = randomUUID();
      player.server.part(openOrders).set(orderno, settle);
      return new pb.RechargeApplyPayAck({ payData: JSON.stringify({ orderno, money: toPay }) });
    },

    RechargeDebugReq(order, player) {
      check(player);
      openPlatformOrder(player, order).settle();
    },
  },

  login(player) {
    const { total, vipScore, counts } = player.part(paidOf);
    return {
      rechargeAll: total,
      dayRecharge: paidToday(player).yuan,
      countRecharge: counts,
      vipScore,
      vipLevel: vipLevel(player),
    };
  },

  entered: (player) => tellPaid(player, true),

  returned(player) {
    tellPaid(player, false);
    player.push(vipScores(player));
    player.push(new pb.RechargDayTotalNtf({ rechargeDay: paidToday(player).yuan }));
  },

  master(player) {
    // He has had the gift that opens by itself after the login.
    Object.assign(player.part(paidOf), { vipScore: masterScore, counts: { [cheapGift]: 1 } });
  },

  newDay: (player) => player.push(new pb.RechargDayTotalNtf()),
};
