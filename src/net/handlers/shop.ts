/*
 * Routes the server's notices about payments, shops and gifts to the managers concerned. A handler
 * receives a message and hands it, or some of its fields, to a manager that is looked up under
 * `gameGlobal.manager` at the time of the call. Where a notice also changes the player's own data,
 * that is written first and the managers are told afterwards.
 */
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import type { Handlers } from './Handlers';

export const shopHandlers: Handlers = {
  onRechargFulfilledNtf(message) {
    gameGlobal.manager.recharge.onPaySuccess(message);
  },

  onRechargeSignStatNtf(message) {
    gameGlobal.manager.recharge.onFirstRewardSignChanged(message);
  },

  onActivityMonthCardStateNtf(message) {
    gameGlobal.manager.monthCard.onMonthCardNtf(message);
  },

  onVipScoresNtf(message) {
    gameGlobal.manager.vip.onVipExpChangeNtf(message);
  },

  onRechargDayTotalNtf({ rechargeDay, costDay }) {
    const player = gameGlobal.manager.player.me;
    // Both day totals are on the player before the managers run, so what they read from him is up
    // to date. Only `rechargeDay` is passed on as well.
    player.dayRecharge = rechargeDay;
    player.dayCost = costDay;
    const { dayRecharge, sevenRecharge, turntableInvest, cumulative } = gameGlobal.manager;
    for (const manager of [dayRecharge, sevenRecharge, turntableInvest, cumulative]) {
      manager.onRechargDayTotalNtf(rechargeDay);
    }
  },

  onTurntableInvstmentNtf({ rewardLogs }) {
    gameGlobal.manager.turntableInvest.onTurntableLogNtf(rewardLogs);
  },

  onGiveGiftNtf(message) {
    gameGlobal.manager.godGift.onNotifyGift(message);
  },

  onGiveGiftRewardNtf({ rewardGoods }) {
    gameGlobal.manager.player.me.updateData(rewardGoods);
    // `void` marks a promise that nobody waits for: `rechargeBuySucc` follows in the same call,
    // whatever becomes of the dialog.
    void gameGlobal.manager.show.popReceiveRewardsDlg(rewardGoods);
    gameGlobal.manager.godGift.rechargeBuySucc(0);
  },

  onFreeShoppingNtf(message) {
    gameGlobal.manager.freeShopping.onFreeShoppingNtf(message);
  },

  onRechargeContinueDataNtf(message) {
    gameGlobal.manager.continuousRecharge.onRechargeContinueDataNtf(message);
  },

  onFundInfoNtf(message) {
    gameGlobal.manager.fund.onFundInfoNtf(message);
  },

  onStrengthenGiftActiveNtf({ activeGifts }) {
    gameGlobal.manager.strengthGift.addActiveData(activeGifts);
  },

  onUserRedEnvelopeInfoNtf(message) {
    gameGlobal.manager.wallet.updateRedPacketData(message);
  },

  onSpecialRingGiftBuyAck(message) {
    gameGlobal.manager.specialRingGift.onSpecialRingGiftBuyAck(message);
  },

  onMysteryShopNtf({ rewardLogs }) {
    eventBus.event(GameEvent.MYSTERY_SHOP_NTF, [rewardLogs]);
  },

  /** It tells what a payment has brought, or answers too late; the goods carry totals either way. */
  onInfrequentShopBuyAck(message) {
    // The goods go in first, so that the shop's manager already finds the new amounts on the
    // player.
    gameGlobal.manager.player.me.updateData(message.goodsChanges);
    gameGlobal.manager.infrequentShop.onInfrequentShopBuyAck(message);
  },
};
