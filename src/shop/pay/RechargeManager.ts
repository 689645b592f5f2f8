import { Data, openTypeKey } from '#data';
import { device, timers } from '#engine';
import { pb } from '#pb';
import { confirmed } from '../../base/DialogResult';
import { claim } from '../../core/claim';
import { showInTurn } from '../../events/firstDays/showInTurn';
import { netService } from '../../net/netService';
import { conditionKind } from '../../shell/constants/conditionKind';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { MsgStyle, playerConfirms } from '../../shell/messages';
import { platformConfig } from '../../shell/platform/platformConfig';
import { platformSdk } from '../../shell/platform/platformSdk';
import type { SdkFailure } from '../../shell/platform/sdk/tarvo';
import { longToNumber, mapToRecord } from '../../shell/records';
import { serverTime } from '../../shell/time/serverTime';
import { ui } from '../../shell/ui';
import { PayBalanceDlg, PayMethod } from './PayBalanceDlg';
import { RechargeType } from './RechargeType';

const firstRechargeIds = [148, 149, 150, 151];
const cheapGiftId = 27;
const signBadges = [97, 98, 99, 100, 101, 102, 103, 104];
const fulfilmentBadges = [97, 119];

type Order = Pick<pb.PayBalanceReq, 'rechargeId' | 'rechargeType' | 'extends'>;

/** Some platforms never say that a payment was given up. */
const confirmationMs = 30_000;
/** The goods of a payment are usually there by then. */
const deliveryMs = 1500;
const keyOf = ({ rechargeType, rechargeId, extends: text }: Order): string =>
  `${rechargeType} ${rechargeId} ${text}`;

/**
 * The one road of everything that costs money. Nothing is credited here: the goods come with the server's
 * fulfilment, however and whenever the player has paid.
 */
export class RechargeManager {
  /** False for a price row: its next purchase shows its rewards by itself. */
  readonly isShowRewardDlg: Record<number, boolean> = {};
  private enabled = false;
  /** What the player is being asked about, or what is on its way: a second tap on it buys nothing more. */
  private readonly underWay = new Set<string>();
  /** Orders that the platform has taken, and until when another of the same would be a mistake. */
  private readonly unconfirmed = new Map<string, number>();

  constructor() {
    eventBus.on(GameEvent.MODULE_OPEN, this, this.onModuleOpen);
  }

  /** Paid offers stay hidden until the platform has said that it takes money. */
  get payEnabled(): boolean {
    return this.enabled;
  }

  async checkPay(chargeId: number): Promise<boolean> {
    const { me, serverId, serverName } = gameGlobal.manager.player;
    const { code, enabled } = await platformSdk.checkPay({
      roleid: String(me.userId),
      rolename: me.nickName,
      rolelevel: me.level,
      rolepower: me.major.combat,
      serverid: serverId,
      servername: serverName,
      chargeid: chargeId,
    });
    const canPay = code === 0 && enabled;
    if (chargeId === 0 && canPay !== this.enabled) {
      this.enabled = canPay;
      eventBus.event(GameEvent.RECHARGE_GIFT_CHECK);
    }
    return canPay;
  }

  /** Buys at the price of the row; what an offer costs on the screen comes from the same row. */
  async buyWithMoney(rechargeId: number, rechargeType: RechargeType, extendsText = ''): Promise<void> {
    const row = await Data.getRechargeCzAsync(rechargeId);
    if (row) await this.pay(row.money, row.id, rechargeType, extendsText);
    else ui.toast('该商品已下架');
  }

  /** The price is in yuan. */
  async pay(money: number, rechargeId: number, rechargeType = 1, extendsText = ''): Promise<void> {
    const order: Order = { rechargeId, rechargeType, extends: extendsText };
    const key = keyOf(order);
    if (this.underWay.has(key)) return;
    if (serverTime() < (this.unconfirmed.get(key) ?? 0)) {
      ui.toast('订单处理中，请稍候');
      return;
    }
    this.underWay.add(key);
    try {
      const dialog = await ui.popup(PayBalanceDlg, {
        params: [money, rechargeType === RechargeType.GOD_GIFT],
      });
      const { result, data } = await dialog.wait<PayMethod>();
      if (result !== confirmed) {
        delete this.isShowRewardDlg[rechargeId]; // it was said of this purchase alone
        return;
      }
      if (data === PayMethod.WALLET) await this.payFromWallet(order);
      else await this.payOnPlatform(money, order);
    } finally {
      this.underWay.delete(key);
    }
  }

  private async payFromWallet(order: Order): Promise<void> {
    const removeMark = ui.showLoading('pay');
    await new Promise<void>((resolve) => timers.once(200 + 800 * Math.random(), order, resolve));
    removeMark();
    const answer = await claim(new pb.PayBalanceReq(order), { kind: `pay ${keyOf(order)}` });
    if (answer) gameGlobal.manager.player.me.balance = longToNumber(answer.balance);
    else delete this.isShowRewardDlg[order.rechargeId];
  }

  private async payOnPlatform(money: number, order: Order): Promise<void> {
    if (!device.onNative && !device.onMiniClient && !platformConfig.env) {
      void this.payAsDeveloper(order);
      return;
    }
    const { gameKey } = platformConfig;
    const request = new pb.RechargeApplyPayReq({ payNum: money, ...order, gameKey });
    const answer = await claim(request, { kind: `order ${keyOf(order)}`, repeats: true });
    if (!answer) {
      delete this.isShowRewardDlg[order.rechargeId];
      return; // the player has read why
    }
    const platformOrder = readOrder(answer.payData);
    if (platformOrder === undefined) {
      ui.toast('订单异常，请稍后再试');
      return;
    }
    const key = keyOf(order);
    this.unconfirmed.set(key, serverTime() + confirmationMs);
    platformSdk.pay(platformOrder).then(
      () => timers.once(deliveryMs, this, this.tellIfLate, [key]),
      (failure?: Partial<SdkFailure>) => {
        this.unconfirmed.delete(key);
        delete this.isShowRewardDlg[order.rechargeId];
        if (failure) failure.handled = true;
        ui.toast(failure?.message || '支付未完成');
      },
    );
  }

  private tellIfLate(key: string): void {
    if (this.unconfirmed.has(key)) ui.toast('支付成功，商品稍后到账');
  }

  /** Where no publisher stands behind the page, the development server gives the goods for the asking. */
  private async payAsDeveloper(order: Order): Promise<void> {
    if (await playerConfirms('是否确认充值', MsgStyle.confirmRecharge))
      netService.send(new pb.RechargeDebugReq(order));
  }

  // ---------------------------------------------------------------- told by the server

  onPaySuccess({ goods, rechargedAll, rechargeOrder }: pb.RechargFulfilledNtf): void {
    const { player, condition, show } = gameGlobal.manager;
    player.me.updateData(goods);
    player.me.rechargeAll = rechargedAll;
    let isShown = true;
    for (const { rechargeType, rechargeId } of rechargeOrder) {
      this.onConfirmed(rechargeType, rechargeId);
      this.onBought(rechargeType, rechargeId);
      if (this.isShowRewardDlg[rechargeId] === false) isShown = false;
      delete this.isShowRewardDlg[rechargeId];
    }
    condition.updateConditionByClient(conditionKind.firstRecharge);
    for (const { rechargeType, rechargeId } of rechargeOrder)
      eventBus.event(GameEvent.ON_RECHARGE_SUCCESS, [rechargeType, rechargeId]);
    if (this.checkFirstRechargeIsDone()) eventBus.event(GameEvent.FIRST_RECHARGE_CHECK);
    if (isShown && goods) show.popUpCommonRewardDlg(goods, 1);
    eventBus.event(GameEvent.BADGE_UPDATE, fulfilmentBadges);
  }

  private onConfirmed(type: number, rechargeId: number): void {
    for (const key of this.unconfirmed.keys()) {
      if (key.startsWith(`${type} ${rechargeId} `)) this.unconfirmed.delete(key);
    }
  }

  private onBought(type: number, rechargeId: number): void {
    const { player, strengthGift, activityToken, artifactSummon, partnerGift, godGift } = gameGlobal.manager;
    const { normalRecharge } = player.me;
    switch (type) {
      case RechargeType.INGOTS:
      case RechargeType.CHEAP_GIFT:
      case RechargeType.FIRST_RECHARGE:
        normalRecharge[rechargeId] = (normalRecharge[rechargeId] ?? 0) + 1;
        break;
      case RechargeType.STRENGTH_GIFT:
        strengthGift.removeGift(rechargeId);
        break;
      case RechargeType.ACTIVITY_TOKEN:
        activityToken.onRechargeSucc();
        break;
      case RechargeType.ARTIFACT_HELP:
        artifactSummon.buyHelpSucc();
        break;
      case RechargeType.PARTNER_GIFT:
        partnerGift.rechargeBuySucc(rechargeId);
        break;
      case RechargeType.GOD_GIFT:
        godGift.rechargeBuySucc(rechargeId);
        break;
    }
  }

  onFirstRewardSignChanged({ chargeTmstamp, signStat }: pb.RechargeSignStatNtf): void {
    const { me } = gameGlobal.manager.player;
    Object.assign(me.rechargeGiftParam, mapToRecord(chargeTmstamp));
    me.rechargeGiftGetedRecord = signStat;
    eventBus.event(GameEvent.BADGE_UPDATE, signBadges);
  }

  // ---------------------------------------------------------------- what has been bought

  checkFirstRechargeIsDone(): boolean {
    return firstRechargeIds.some((id) => this.isBought(id));
  }

  checkRechargeGiftCheapIsDone(): boolean {
    return this.isBought(cheapGiftId);
  }

  checkOpenCheapRechargeGift(): boolean {
    const isOpen = gameGlobal.manager.mOpen.checkModuleOpenByID(openTypeKey.rechargeGift);
    return this.payEnabled && isOpen && !this.checkRechargeGiftCheapIsDone();
  }

  private isBought(rechargeId: number): boolean {
    return Boolean(gameGlobal.manager.player.me.normalRecharge[rechargeId]);
  }

  private onModuleOpen(moduleId: number): void {
    if (moduleId === openTypeKey.rechargeGift && this.checkOpenCheapRechargeGift())
      showInTurn('GiftDlg', 'showMain');
  }
}

/** Undefined for a text that is no order; it comes from outside and may hold anything. */
function readOrder(text: string): unknown {
  try {
    const order: unknown = JSON.parse(text);
    return order ?? undefined;
  } catch {
    return undefined;
  }
}
