import { named } from '../core/named';
import { unbuiltManager } from '../core/unbuiltManager';
import { FundManager } from './fund/FundManager';
import { MonthCardManager } from './monthCard/MonthCardManager';
import { OpenTreasureManager } from './openTreasure/OpenTreasureManager';
import { RechargeManager } from './pay/RechargeManager';
import { StoreManager } from './store/StoreManager';
import { VipManager } from './vip/VipManager';

/** By their properties of the hub; "game/managers.ts" has the order in which they are created. */
export const managers = {
  store: named('StoreManager', StoreManager),
  recharge: named('RechargeManager', RechargeManager),
  monthCard: named('MonthCardManager', MonthCardManager),
  vip: named('VipManager', VipManager),
  fund: named('FundManager', FundManager),
  strengthGift: named('StrengthGiftManager', unbuiltManager()),
  openTreasure: named('OpenTreasureManager', OpenTreasureManager),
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
