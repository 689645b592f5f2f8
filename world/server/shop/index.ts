/*
 * Gathers the features of the shop modules in one readonly array.
 */
import type { Feature } from '../feature';
import { continuousRecharge } from './continuousRecharge';
import { freeShopping } from './freeShopping';
import { funds } from './funds';
import { gifts } from './gifts';
import { godGift } from './godGift';
import { investmentWheel } from './investmentWheel';
import { monthCards } from './monthCards';
import { mysteryShop } from './mysteryShop';
import { mysteryTrader } from './mysteryTrader';
import { openTreasure } from './openTreasure';
import { partnerGifts } from './partnerGifts';
import { purchases } from './purchases';
import { rareShop } from './rareShop';
import { rechargeTotals } from './rechargeTotals';
import { ringGifts } from './ringGifts';
import { sevenRecharge } from './sevenRecharge';
import { stores } from './stores';
import { strengthGifts } from './strengthGifts';
import { timeDiscounts } from './timeDiscounts';
import { vip } from './vip';
import { wallet } from './wallet';

/**
 * A module becomes part of this list by its entry here; with the import alone, its offers, answers
 * and hooks would not be in it. Plain helpers have no entry: investmentWheel uses paid and
 * monthCards uses privileges, yet neither is listed.
 */
export const shop: readonly Feature[] = [
  purchases,
  wallet,
  vip,
  monthCards,
  funds,
  gifts,
  stores,
  openTreasure,
  sevenRecharge,
  continuousRecharge,
  timeDiscounts,
  partnerGifts,
  strengthGifts,
  godGift,
  rareShop,
  mysteryShop,
  mysteryTrader,
  ringGifts,
  freeShopping,
  rechargeTotals,
  investmentWheel,
];
