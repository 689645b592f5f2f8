/*
 * Decides when the red points of paid offers, month cards and recharge events are lit. Most
 * entries pass the question on to the manager of the offer, behind a test that its module is open.
 * The month cards share one check that works out its card from the point's number, so their points
 * must stay in the order of the card types.
 */
import type { Managers } from '../../../game/managers';
import { MonthCardType } from '../../../shell/constants/offers';
import { ActivityKind } from '../../activity/ActivityKind';
import { ask, type BadgeCheck, type BadgeChecks, whenOpen } from '../badgeCheck';
import { canTakeThreshold } from './serverActivities';

/** Badge of a month card, less the card's type. */
const monthCardBadge = 106;
/**
 * One function serves points 107 to 112; the number it receives when run tells the cards apart.
 */
const monthCard = whenOpen('monthCard', ask('monthCard', canClaimCard));

/** Recharge, member levels and other paid offers. */
export const offerChecks: BadgeChecks = {
  38: ask('openTreasure', (openTreasure) => openTreasure.checkCanBuy()),
  52: whenOpen(
    'turnTables',
    ask('turntableInvest', (turntableInvest) => turntableInvest.checkBadge()),
  ),
  54: whenOpen('serverOpenGiftPack', fashionGift(1)),
  55: whenOpen('serverOpenGiftPack', fashionGift(2)),
  56: whenOpen(
    'timediscount',
    ask('timeDiscount', (timeDiscount) => timeDiscount.checkBadge()),
  ),
  107: monthCard,
  108: monthCard,
  109: monthCard,
  110: monthCard,
  111: monthCard,
  112: monthCard,
  114: whenOpen(
    'vip',
    ask('vip', (vip) => vip.checVipBadge()),
  ),
  119: ask(
    'cumulative',
    (cumulative, type) =>
      cumulative.checkActivityOpen() && canTakeThreshold(ActivityKind.CUMULATIVE_RECHARGE)(type),
  ),
  120: ask('cumulative', (cumulative) => cumulative.checkEveryDayRechargeBadge()),
  160: whenOpen(
    'jijin',
    ask('fund', (fund) => fund.checkBadgeAll()),
  ),
  181: whenOpen(
    'qirilianchong',
    ask('continuousRecharge', (continuousRecharge) => continuousRecharge.checkBadge()),
  ),
  183: whenOpen(
    'successivePay',
    ask('dayRecharge', (dayRecharge) => dayRecharge.checkBadge()),
  ),
  185: ask('sevenRecharge', (sevenRecharge) => sevenRecharge.checkBadge()),
  204: ask('infrequentShop', (infrequentShop) => infrequentShop.checkBadge()),
};

function fashionGift(fashion: number): BadgeCheck {
  // The time limit is asked first; once it applies, the gift itself is not checked.
  return ask('serverOpenFashion', (gift) => !gift.isTimeLimit() && gift.checkBadge(fashion));
}

/** A free card that waits to be activated, or today's gift of one that is active. */
function canClaimCard(cards: Managers['monthCard'], badge: number): boolean {
  // Point 109 gives 109 - 106 = card type 3.
  const type = badge - monthCardBadge;
  const card = cards.monthCardData[type];
  // An active card is lit until today's gift is claimed. An inactive one is lit only if it is the
  // free type, and a card without data stays off.
  return !!card && (card.activated ? !card.claimed : type === MonthCardType.FREE);
}
