import { named } from '../core/named';
import { unbuiltManager } from '../core/unbuiltManager';
import { FundManager } from './fund/FundManager';
import { MonthCardManager } from './monthCard/MonthCardManager';
import { RechargeManager } from './pay/RechargeManager';
import { VipManager } from './vip/VipManager';

/** By their properties of the hub; "game/managers.ts" has the order in which they are created. */
export const managers = {
  store: named('StoreManager', unbuiltManager()),
  recharge: named('RechargeManager', RechargeManager),
  monthCard: named('MonthCardManager', MonthCardManager),
  vip: named('VipManager', VipManager),
  fund: named('FundManager', FundManager),
  strengthGift: named('StrengthGiftManager', unbuiltManager()),
  openTreasure: named('OpenTreasureManager', unbuiltManager()),
  freeShopping: named('FreeShoppingManager', unbuiltManager()),
  cumulative: named('CumulativeManager', unbuiltManager()),
  continuousRecharge: named('ContinuousRechargeManager', unbuiltManager()),
  dayRecharge: named('DayRechargeManager', unbuiltManager()),
  partnerGift: named('PartnerGiftManager', unbuiltManager()),
  sevenRecharge: named('SevenRechargeManager', unbuiltManager()),
  turntableInvest: named('TurntableInvestManager', unbuiltManager()),
  timeDiscount: named('TimeDiscountManager', unbuiltManager()),
  godGift: named('GodGiftManager', unbuiltManager()),
  infrequentShop: named('InfrequentShopManager', unbuiltManager()),
  specialRingGift: named('SpecialRingGiftManager', unbuiltManager()),
};
