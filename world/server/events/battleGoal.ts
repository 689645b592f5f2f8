/*
 * Runs the races of a server's first days, at most one each day, with goals to claim, packs to buy
 * and a ranking filled up with rivals. Until eleven in the evening goals and packs are open and
 * scores are live; after that today finds no race and update freezes the scores. When the next day
 * begins, newDay mails the prize for the place and the goals left unclaimed. Claimed goals, bought
 * packs and final scores are separate states of the player.
 */
import { pb } from '#pb';
import { conditionKind } from '../../../src/shell/constants/conditionKind';
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import { idsOf } from '../../tables/build';
import { raceRanking, races } from '../../tables/content/events/opening';
import { item } from '../../tables/itemIds';
import { findRow, rowWith } from '../../tables/lookup';
import type { Row } from '../../tables/rows';
import { hourSeconds } from '../clock';
import { placeIn } from '../core/rankings';
import { serverDay } from '../core/serverList';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player } from '../player';
import type { Offer } from '../shop/purchases';
import { sendForgotten, sendMail } from '../social/mail';
import { meets, reachedBy } from './meets';

const rivalCount = 45;

const claimedOf = (): Set<number> => new Set();
const boughtOf = (): Map<number, number> => new Map();

const raceOn = (day: number): Race | undefined => rowWith('SevenBattleCfgs', 'openTime', day);
/** A race ends at eleven in the evening. */
const isClosed = ({ clock }: Pick<Player, 'clock'>): boolean =>
  clock.nowSeconds >= clock.dayStartSeconds + 23 * hourSeconds;
const today = (player: Player): Race | undefined =>
  isClosed(player) ? undefined : raceOn(serverDay(player));
/** What stood there at the end, by the races' numbers. */
const finalScoresOf = () => new Map<number, number | undefined>();

/** Its row, as long as the player may buy the pack once more. */
function packFor(player: Player, id: number): Row<'SevenGoalHelps'> | undefined {
  const row = findRow('SevenGoalHelps', id);
  const day = today(player);
  // A pack that is unknown or has no limit counts as limit 0, and so is never left.
  const isLeft = (player.part(boughtOf).get(id) ?? 0) < (row?.purchaseLimit ?? 0);
  return day && row?.moldType === day.id && isLeft ? row : undefined;
}

function noteBought(player: Player, id: number): { id: number; num: number } {
  const bought = player.part(boughtOf);
  const num = (bought.get(id) ?? 0) + 1;
  bought.set(id, num);
  return { id, num };
}

const packs: Offer = {
  pushesGoods: true,
  find(player, order) {
    // This way is only for packs with a recharge id; those without one are paid in ingots through
    // SevenGoalHelpBuyReq. Both count against the same limit.
    const row = packFor(player, Number(order.extends));
    return row?.rechargeId ? { rechargeId: row.rechargeId, goods: row.item! } : undefined;
  },
  sold(player, order, goodsChanges) {
    player.push(new pb.SevenGoalHelpNtf({ goodsChanges, info: noteBought(player, Number(order.extends)) }));
  },
};

type Race = Row<'SevenBattleCfgs'>;

/** Who has stood in a race gets his prize by mail. */
function payRace(player: Player, race: Race): void {
  const place = placeIn(player, raceRanking, race.conditionId!);
  if (!place) return;
  const row = idsOf('SevenBattleRewardCfgs')
    .filter((id) => Math.floor(id / 100) === race.id)
    .map((id) => findRow('SevenBattleRewardCfgs', id)!)
    .find(({ battleName }) => place <= Number(battleName));
  if (row) sendMail(player, race.battleName!, `恭喜你在${race.battleName}中名列第${place}！`, row.rewards);
}

/** Goals that he has reached, and not claimed in time. */
function payGoals(player: Player, race: Race): void {
  const claimed = player.part(claimedOf);
  const reached = idsOf('SevenBattleTargets').filter(
    (id) =>
      goalOf(id, race) &&
      !claimed.has(id) &&
      meets(player, [findRow('SevenBattleTargets', id)!.battleTarget!]),
  );
  // Marked as claimed like goals taken by hand, so a second call for the same race finds nothing
  // to pay.
  for (const id of reached) claimed.add(id);
  const goods = reached.flatMap((id) => findRow('SevenBattleTargets', id)!.rewards!);
  sendForgotten(player, race.battleName!, goods);
}
/**
 * Without a race this is false for every id, which is how claims are refused after closing time.
 */
const goalOf = (id: number, race: Race | undefined): boolean => Math.floor(id / 100) === race?.id;

function scoreIn(player: Player, number: number): number | undefined {
  // Races are numbered from 1. Whoever is below the first step has no score and does not stand in
  // the ranking.
  const race = races[number - 1];
  const score = race && reachedBy(player, conditionKind[race.goal]);
  return race && score! >= race.steps[0]! ? score : undefined;
}

export const battleGoal: Feature = {
  newDay(player) {
    // The day has already turned, so the race to settle is that of the day before.
    const race = raceOn(serverDay(player) - 1);
    if (!race) return;
    payRace(player, race);
    payGoals(player, race);
  },

  update(server) {
    if (!isClosed(server)) return;
    // Looks at the players again on each update after closing, but writes a score only once, so
    // progress made late in the evening no longer counts.
    for (const player of server.players.values()) {
      const scores = player.part(finalScoresOf);
      const number = raceOn(serverDay(player))?.conditionId;
      if (number && !scores.has(number)) scores.set(number, scoreIn(player, number));
    }
  },

  offers: { [RechargeType.GOAL_HELP]: packs },

  rankings: {
    [raceRanking]: {
      scoreOf(player, number) {
        const scores = player.part(finalScoresOf);
        // Asks has and not the value: a frozen undefined must not fall back to the live score.
        return scores.has(number) ? scores.get(number) : scoreIn(player, number);
      },
      rivals(day) {
        const steps = races[day - 1]?.steps;
        if (!steps) return [];
        const [least, best] = [steps[0]!, steps.at(-1)!];
        // Scores fall from the best step towards the least along a square, so few rivals are near
        // the top. With steps from 100 to 1000, place 0 has 1000, place 9 has 100 + 900 * 0.64 =
        // 676, and place 44 has 100.
        return Array.from({ length: rivalCount }, (_, place) =>
          Math.round(least + (best - least) * (1 - place / rivalCount) ** 2),
        );
      },
    },
  },

  answers: {
    SevenTargetRewardInfoReq: (_, player) =>
      new pb.SevenTargetRewardInfoAck({ ids: [...player.part(claimedOf)] }),

    SevenTargetRewardReq({ id }, player) {
      const row = findRow('SevenBattleTargets', id);
      const claimed = player.part(claimedOf);
      // Goals of another day's race are refused with the same answer as those of a closed one.
      if (!row || !goalOf(id, today(player))) throw new Refusal(1, '活动已结束');
      if (claimed.has(id)) throw new Refusal(1, '奖励已领取');
      if (!meets(player, [row.battleTarget!])) throw new Refusal(1, '未达到领取条件');
      const goodsChanges = player.give(...row.rewards!);
      claimed.add(id);
      return new pb.SevenTargetRewardAck({ id, goodsChanges });
    },

    SevenGoalHelpLoadReq: (_, player) =>
      new pb.SevenGoalHelpLoadAck({ infos: [...player.part(boughtOf)].map(([id, num]) => ({ id, num })) }),

    SevenGoalHelpBuyReq({ id }, player) {
      const row = packFor(player, id);
      // Packs with a recharge id are refused here, since they have to go through the payment.
      if (!row || row.rechargeId) throw new Refusal(1, '该商品已售罄');
      const goodsChanges = player.trade({ costs: [[item.ingot, row.cost!]], gains: row.item! });
      // Counted only after the trade, so a trade that throws uses up none of the limit.
      noteBought(player, id);
      return new pb.SevenGoalHelpBuyAck({ goodsChanges });
    },
  },
};
