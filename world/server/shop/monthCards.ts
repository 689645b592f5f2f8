/*
 * Keeps the privilege cards: what each costs and grants, and until when a player has it.
 * Purchases, free activations and master all go through activate, which writes the end time that
 * isActive reads. Claims, privileges and the hero's power ask isActive each time, so a card that
 * has run out stops granting without any clean-up. The super card has no end time of its own and
 * counts as active while the month card and the forever card both are.
 */
import { pb } from '#pb';
import type { MessageInit } from '../../../src/net/messageClasses';
import { MonthCardType } from '../../../src/shell/constants/offers';
import { Privilege } from '../../../src/shell/constants/Privilege';
import { propId } from '../../../src/shell/constants/propId';
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import { price } from '../../tables/content/shop/prices';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { daySeconds } from '../clock';
import { powerChanged } from '../core/hero';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { vipPrivilege } from './privileges';
import type { Offer } from './purchases';

/** Corners of the rewards on a card's page. */
const mark = { first: '1', daily: '2', weekly: '3', forever: '4' } as const;

/**
 * What is fixed about a card; what a player has of it is kept by ownedOf, claimedTodayOf and
 * superClaimOf.
 */
interface Card {
  /** Price row; free without it. */
  rechargeId?: number;
  /** How long it lasts; for good without it. */
  days?: number;
  /** Comes with the purchase. */
  first?: Stack[];
  /** Can be claimed each day. */
  daily?: Stack[];
  /**
   * Privilege key to amount; the amounts of several active cards add up.
   */
  privileges: Readonly<Record<number, number>>;
  tips?: string;
  usualPrice?: number;
}

const gold = (text: string): string => `<span color='#ffe08a'>${text}</span>`;

/**
 * Keyed by card id. sale finds a card by its rechargeId alone, so no two cards may share a price
 * row.
 */
const cards: Readonly<Record<number, Card>> = {
  [MonthCardType.FREE]: {
    daily: [
      [item.boundIngot, 20],
      [item.gold, 10_000],
    ],
    privileges: {},
  },
  [MonthCardType.DAILY]: {
    rechargeId: price(1),
    days: 1,
    first: [[item.ingot, 10]],
    daily: [
      [item.boundIngot, 60],
      [item.refineStone, 20],
    ],
    privileges: { [Privilege.bossFights]: 1 },
    tips: `购买后${gold('24小时')}内有效<br/>个人boss每日次数${gold('+1')}`,
  },
  [MonthCardType.WEEK]: {
    rechargeId: price(12),
    days: 7,
    first: [[item.ingot, 120]],
    daily: [
      [item.boundIngot, 100],
      [item.starStone, 5],
    ],
    privileges: { [Privilege.bossFights]: 1, [Privilege.arenaFights]: 2 },
    tips: `有效期${gold('7天')}，每日可领取一份奖励<br/>竞技场挑战次数${gold('+2')}`,
  },
  [MonthCardType.SUPER]: {
    rechargeId: price(98),
    usualPrice: 128,
    first: [[item.ingot, 980]],
    daily: [
      [item.summonToken, 10],
      [item.boundIngot, 1000],
    ],
    privileges: {},
    tips: `同时激活${gold('月卡')}与${gold('永久卡')}，另赠一份超级福利<br/>已拥有两卡时可免费领取`,
  },
  [MonthCardType.MONTH]: {
    rechargeId: price(30),
    days: 30,
    first: [[item.ingot, 300]],
    daily: [
      [item.ingot, 50],
      [item.refineStone, 30],
    ],
    privileges: { [Privilege.smelting]: 1, [Privilege.bagCells]: 20, [Privilege.killExperience]: 1000 },
    tips: `有效期${gold('30天')}，每日可领取一份奖励<br/>激活${gold('自动熔炼')}，打怪经验加成${gold('+10%')}`,
  },
  [MonthCardType.FOREVER]: {
    rechargeId: price(128),
    first: [[item.ingot, 1280]],
    daily: [
      [item.ingot, 80],
      [item.starStone, 10],
    ],
    privileges: { [Privilege.revival]: 1, [Privilege.arenaFights]: 5 },
    tips: `${gold('永久有效')}，每日可领取一份奖励<br/>激活${gold('自动复活')}，竞技场挑战次数${gold('+5')}`,
  },
  [MonthCardType.GIFT_POWER]: {
    rechargeId: price(68),
    first: [[item.ingot, 680]],
    privileges: {
      [Privilege.cutting]: 600,
      [Privilege.criticalRate]: 20,
      [Privilege.criticalDamage]: 20,
      [Privilege.attackSpeed]: 200,
      [Privilege.speed]: 200,
    },
  },
  [MonthCardType.GIFT_POWER_FREE]: { privileges: { [Privilege.cutting]: 200, [Privilege.criticalRate]: 4 } },
};

/** Until when a card lasts, in seconds; 0 for good. */
const ownedOf = (): Map<number, number> => new Map();
/**
 * Ids of the cards whose daily reward was claimed; claimedToday ties the set to one day.
 */
const claimedTodayOf = (): Set<number> => new Set();
/**
 * The super card's reward is claimed once for good, so its mark isn't tied to a day.
 */
const superClaimOf = () => ({ taken: false });

const claimedToday = (player: Player) => player.part(claimedTodayOf, player.clock.dayStartSeconds);

function isActive(player: Player, id: number): boolean {
  const owned = player.part(ownedOf);
  // Derived from the two cards, so it lapses with the month card and is also there for who bought
  // both separately.
  if (id === MonthCardType.SUPER)
    return isActive(player, MonthCardType.MONTH) && isActive(player, MonthCardType.FOREVER);
  const end = owned.get(id);
  // undefined is a card that was never had, 0 one without end; a plain truthiness test would mix
  // them up.
  return end !== undefined && (end === 0 || end > player.clock.nowSeconds);
}

const isClaimed = (player: Player, id: number): boolean =>
  id === MonthCardType.SUPER ? player.part(superClaimOf).taken : claimedToday(player).has(id);

function activate(player: Player, id: number): void {
  const owned = player.part(ownedOf);
  if (id === MonthCardType.SUPER) {
    // Each card is treated by itself: a running month card gets 30 more days, and a forever card
    // that is already owned stays at 0.
    activate(player, MonthCardType.MONTH);
    activate(player, MonthCardType.FOREVER);
    return;
  }
  const { days } = cards[id]!;
  // A card that is renewed goes on from its end.
  const start = isActive(player, id) ? owned.get(id)! : player.clock.nowSeconds;
  // A week card renewed with 2 days left runs for 9 days from now; one that has run out starts
  // from now.
  owned.set(id, days ? start + days * daySeconds : 0);
}

/** For conditions that ask for one of the two lasting cards. */
export const hasMonthCard = (player: Player): boolean => isActive(player, MonthCardType.MONTH);
export const hasForeverCard = (player: Player): boolean => isActive(player, MonthCardType.FOREVER);

/** What the active cards grant. */
export function cardPrivilege(player: Player, key: number): number {
  // With the week and the forever card active, arenaFights comes to 2 + 5 = 7. The super card adds
  // nothing itself, since the two cards behind it are counted on their own.
  return Object.entries(cards)
    .filter(([id]) => isActive(player, Number(id)))
    .reduce((sum, [, { privileges }]) => sum + (privileges[key] ?? 0), 0);
}

/** Of member level and cards together. */
export const fullPrivilege = (player: Player, key: number): number =>
  vipPrivilege(player, key) + cardPrivilege(player, key);

function stateOf(player: Player, id: number): MessageInit<pb.MonthCardState> {
  const { rechargeId = 0, first = [], daily = [], privileges, tips = '', usualPrice, days } = cards[id]!;
  const yuan = rechargeId ? findRow('rechargeCz', rechargeId)!.money! : 0;
  // 0 both for a card that was never had and for one that lasts for good; activated tells them
  // apart.
  const expiredAt = (id !== MonthCardType.SUPER && player.part(ownedOf).get(id)) || 0;
  const leftSeconds = expiredAt - player.clock.nowSeconds;
  const dailyMark = id === MonthCardType.SUPER ? mark.forever : mark.daily;
  const show = (stacks: readonly Stack[], itemGiftConf: string) =>
    stacks.map(([index, count]) => ({ index, count: BigInt(count), itemGiftConf }));
  // validDays is rounded up, so 36 hours left show as 2. The super card's discount is round(100 -
  // 100 * 98 / 128) = 23.
  return {
    badgeId: id,
    activated: isActive(player, id),
    claimed: isClaimed(player, id),
    expiredAt,
    validDays: days && leftSeconds > 0 ? Math.ceil(leftSeconds / daySeconds) : 0,
    price: yuan,
    rechargeId,
    function: Object.entries(privileges).map(([key, value]) => ({ key: Number(key), value })),
    MoreTips: '110',
    Tips: tips,
    Discount: usualPrice ? [usualPrice, Math.round(100 - (100 * yuan) / usualPrice)] : [],
    ShowAwards: [...show(first, mark.first), ...show(daily, dailyMark)],
  };
}

const stateNtf = (player: Player) =>
  new pb.ActivityMonthCardStateNtf({
    badgeDataMap: new Map(Object.keys(cards).map((id) => [Number(id), stateOf(player, Number(id))])),
  });

/**
 * The cards feed the power hook below, so a purchase has to refresh the hero's power as well as
 * the states.
 */
const changed = (player: Player): void => {
  player.push(stateNtf(player));
  powerChanged(player);
};

const sale: Offer = {
  find(player, { rechargeId }) {
    // The empty fallback leaves card undefined for an unknown price row, which is then refused.
    const [id, card] = Object.entries(cards).find(([, it]) => it.rechargeId === rechargeId) ?? [];
    // Only what runs out can be bought again.
    if (!card || (isActive(player, Number(id)) && !card.days)) return undefined;
    return { rechargeId, goods: card.first ?? [] };
  },
  sold(player, { rechargeId }) {
    const [id] = Object.entries(cards).find(([, it]) => it.rechargeId === rechargeId)!;
    activate(player, Number(id));
    changed(player);
  },
};

export const monthCards: Feature = {
  offers: { [RechargeType.MONTH_CARD]: sale },

  answers: {
    ActivityMonthCardReq: (_, player) => stateNtf(player),

    ActivityMonthCardActivateReq({ badgeId }, player) {
      const card = cards[badgeId];
      if (!card || card.rechargeId) throw new Refusal(1, '该特权卡需要购买');
      if (isActive(player, badgeId)) throw new Refusal(1, '特权卡已激活');
      activate(player, badgeId);
      powerChanged(player);
      // The states go back as the answer; using changed here would push them a second time.
      return stateNtf(player);
    },

    ActivityMonthCardClaimRewardReq({ badgeId }, player) {
      const daily = cards[badgeId]?.daily;
      // GIFT_POWER and GIFT_POWER_FREE have no daily reward, so a claim is refused even while they
      // are active.
      if (!daily || !isActive(player, badgeId)) throw new Refusal(1, '特权卡尚未激活');
      if (isClaimed(player, badgeId)) throw new Refusal(1, '今日奖励已领取');
      const goodsChanges = player.give(...daily);
      // Marked only after the reward was given, so a give that throws leaves the claim open.
      if (badgeId === MonthCardType.SUPER) player.part(superClaimOf).taken = true;
      else claimedToday(player).add(badgeId);
      return new pb.ActivityMonthCardClaimRewardAck({ badgeId, goodsChanges });
    },
  },

  // With both GIFT_POWER cards active, cutting is 600 + 200 = 800 and criticalRate 100 * (20 + 4)
  // = 2400.
  power: (player) => ({
    [moduleId.violentPower]: {
      [propId.cutting]: cardPrivilege(player, Privilege.cutting),
      // The cards tell percents, the properties are parts of 10,000.
      [propId.criticalRate]: 100 * cardPrivilege(player, Privilege.criticalRate),
      [propId.criticalDamage]: 100 * cardPrivilege(player, Privilege.criticalDamage),
      [propId.attackSpeed]: cardPrivilege(player, Privilege.attackSpeed),
      [propId.speed]: cardPrivilege(player, Privilege.speed),
    },
  }),

  /** With nothing left to claim, so that the dialog doesn't open by itself. */
  master(player) {
    activate(player, MonthCardType.FREE);
    // The mark holds for today; on the next day the free reward can be claimed again.
    claimedToday(player).add(MonthCardType.FREE);
  },

  returned: (player) => player.push(stateNtf(player)),
  // A new day reopens the daily claims and may find a card run out, so the client gets all states
  // anew.
  newDay: (player) => player.push(stateNtf(player)),
};
