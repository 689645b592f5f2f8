import { Data } from '#data';
import { gameGlobal } from '../../shell/gameGlobal';
import type { RechargeType } from '../../shop/pay/RechargeType';

const purchaseType: typeof RechargeType.ACTIVITY_TOKEN = 8;

/** What the pass sells, with what it costs. */
export interface PassPrice {
  pack: Data.ActivityLvPay;
  recharge: Data.RechargeCz;
}

/** In the order of the ids; nothing is sold that lacks a price. */
export async function loadPassPrices(ids: readonly number[]): Promise<PassPrice[]> {
  const packs = ids.flatMap((id) => Data.getActivityLvPay(id) ?? []);
  const rows = await Data.getRechargeCzAsync(packs.map(({ rechargeId }) => rechargeId));
  return packs.flatMap((pack, index) => (rows[index] ? [{ pack, recharge: rows[index] }] : []));
}

export function payFor({ recharge: { money, id } }: PassPrice): void {
  void gameGlobal.manager.recharge.pay(money, id, purchaseType);
}
