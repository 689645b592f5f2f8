import { named } from '../core/named';
import { ContinuousRechargeManager } from './continuousRecharge/ContinuousRechargeManager';
import { FreeShoppingManager } from './freeShopping/FreeShoppingManager';
import { FundManager } from './fund/FundManager';
import { GodGiftManager } from './godGift/GodGiftManager';
import { MonthCardManager } from './monthCard/MonthCardManager';
import { OpenTreasureManager } from './openTreasure/OpenTreasureManager';
import { PartnerGiftManager } from './partnerGift/PartnerGiftManager';
import { RechargeManager } from './pay/RechargeManager';
import { InfrequentShopManager } from './rareShop/InfrequentShopManager';
import { CumulativeManager } from './rechargeTotals/CumulativeManager';
import { DayRechargeManager } from './rechargeTotals/DayRechargeManager';
import { SpecialRingGiftManager } from './ringGift/SpecialRingGiftManager';
import { SevenRechargeManager } from './sevenRecharge/SevenRechargeManager';
import { StoreManager } from './store/StoreManager';
import { StrengthGiftManager } from './strengthGift/StrengthGiftManager';
import { TimeDiscountManager } from './timeDiscount/TimeDiscountManager';
import { VipManager } from './vip/VipManager';
import { TurntableInvestManager } from './wheel/TurntableInvestManager';

/** By their properties of the hub. Who has to be created before others stands in "game/managers.ts", too. */
export const managers = {
  store: named('StoreManager', StoreManager),
  recharge: named('RechargeManager', RechargeManager),
  monthCard: named('MonthCardManager', MonthCardManager),
  vip: named('VipManager', VipManager),
  fund: named('FundManager', FundManager),
  strengthGift: named('StrengthGiftManager', StrengthGiftManager),
  openTreasure: named('OpenTreasureManager', OpenTreasureManager),
  freeShopping: named('FreeShoppingManager', FreeShoppingManager),
  cumulative: named('CumulativeManager', CumulativeManager),
  continuousRecharge: named('ContinuousRechargeManager', ContinuousRechargeManager),
  dayRecharge: named('DayRechargeManager', DayRechargeManager),
  partnerGift: named('PartnerGiftManager', PartnerGiftManager),
  sevenRecharge: named('SevenRechargeManager', SevenRechargeManager),
  turntableInvest: named('TurntableInvestManager', TurntableInvestManager),
  timeDiscount: named('TimeDiscountManager', TimeDiscountManager),
  godGift: named('GodGiftManager', GodGiftManager),
  infrequentShop: named('InfrequentShopManager', InfrequentShopManager),
  specialRingGift: named('SpecialRingGiftManager', SpecialRingGiftManager),
};
