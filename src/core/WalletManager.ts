import { openTypeKey } from '#data';
import { CurrencyId, getOwnedCount } from '../shell/costs';

export interface RedPacketLimits {
  dayPay: number;
  dayPayLimit: number;
  totalPay: number;
  totalPayLimit: number;
  totalCost: number;
}

/** The player's cash and what he may still spend of it, in cents. The limits are unknown until the server tells. */
export class WalletManager implements Partial<RedPacketLimits> {
  dayPay?: number;
  dayPayLimit?: number;
  totalPay?: number;
  totalPayLimit?: number;
  totalCost?: number;

  getOpenId(): number {
    return openTypeKey.qianbao;
  }

  get totalBalance(): number {
    return getOwnedCount(CurrencyId.BALANCE);
  }

  /** What the limits leave; undefined as long as they are unknown. */
  get allowance(): number | undefined {
    const { dayPay, dayPayLimit, totalPay, totalPayLimit } = this;
    if (dayPayLimit === undefined) return undefined;
    return Math.max(0, dayPayLimit + totalPayLimit! - dayPay! - totalPay!);
  }

  /** What can be paid from it now. */
  get available(): number {
    return Math.min(this.totalBalance, this.allowance ?? Infinity);
  }

  updateRedPacketData({ dayPay, dayPayLimit, totalPay, totalPayLimit, totalCost }: RedPacketLimits): void {
    Object.assign(this, { dayPay, dayPayLimit, totalPay, totalPayLimit, totalCost });
  }
}
