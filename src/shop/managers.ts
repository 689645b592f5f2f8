import { named } from '../core/named';
import { unbuiltManager } from '../core/unbuiltManager';
import { ContinuousRechargeManager } from './continuousRecharge/ContinuousRechargeManager';
import { FundManager } from './fund/FundManager';
import { GodGiftManager } from './godGift/GodGiftManager';
import { MonthCardManager } from './monthCard/MonthCardManager';
import { OpenTreasureManager } from './openTreasure/OpenTreasureManager';
import { PartnerGiftManager } from './partnerGift/PartnerGiftManager';
import { RechargeManager } from './pay/RechargeManager';
import { SevenRechargeManager } from './sevenRecharge/SevenRechargeManager';
import { StoreManager } from './store/StoreManager';
import { StrengthGiftManager } from './strengthGift/StrengthGiftManager';
import { TimeDiscountManager } from './timeDiscount/TimeDiscountManager';
import { VipManager } from './vip/VipManager';

/** By their properties of the hub; "game/managers.ts" has the order in which they are created. */
export const managers = {
  store: named('StoreManager', StoreManager),
  recharge: named('RechargeManager', RechargeManager),
  monthCard: named('MonthCardManager', MonthCardManager),
  vip: named('VipManager', VipManager),
  fund: named('FundManager', FundManager),
  strengthGift: named('StrengthGiftManager', StrengthGiftManager),
  openTreasure: named('OpenTreasureManager', OpenTreasureManager),
  freeShopping: named('FreeShoppingManager', unbuiltManager()),
  cumulative: named('CumulativeManager', unbuiltManager()),
  continuousRecharge: named('ContinuousRechargeManager', ContinuousRechargeManager),
  dayRecharge: named('DayRechargeManager', unbuiltManager()),
  partnerGift: named('PartnerGiftManager', PartnerGiftManager),
  sevenRecharge: named('SevenRechargeManager', SevenRechargeManager),
  turntableInvest: named('TurntableInvestManager', unbuiltManager()),
  timeDiscount: named('TimeDiscountManager', TimeDiscountManager),
  godGift: named('GodGiftManager', GodGiftManager),
  infrequentShop: named('InfrequentShopManager', unbuiltManager()),
  specialRingGift: named('SpecialRingGiftManager', unbuiltManager()),
};
