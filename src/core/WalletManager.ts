import { openTypeKey } from '#data';
import { getOwnedCount } from '../shell/costs';

/** Property id of the wallet's balance. */
const balanceId = 6;

export interface RedPacketLimits {
  dayPay: number;
  dayPayLimit: number;
  totalPay: number;
  totalPayLimit: number;
  totalCost: number;
}

/** What the player may still pay from the wallet, in cents, as the server last told. */
export class WalletManager implements RedPacketLimits {
  dayPay = 0;
  dayPayLimit = 0;
  totalPay = 0;
  totalPayLimit = 0;
  totalCost = 0;

  getOpenId(): number {
    return openTypeKey.qianbao;
  }

  get totalBalance(): number {
    return getOwnedCount(balanceId);
  }

  updateRedPacketData({ dayPay, dayPayLimit, totalPay, totalPayLimit, totalCost }: RedPacketLimits): void {
    Object.assign(this, { dayPay, dayPayLimit, totalPay, totalPayLimit, totalCost });
  }
}
