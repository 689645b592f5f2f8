/*
 * Lets a player draw one treasure a day for nothing from a pool, and again for a price, until he
 * claims what he has drawn. Each day keeps one position of the pool, and the claim pays all days
 * together. A claim closes the draws until the next day, which brings the next pool. That change
 * is made by draws when the state is first read on the later day, so the other functions get at
 * the state through it. After the last day, newDay sends what is still unclaimed.
 */
import { pb } from '#pb';
import { idsOf } from '../../tables/build';
import { gameConf } from '../../tables/content/settings/gameConf';
import { findRow } from '../../tables/lookup';
import { serverDay } from '../core/serverList';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { sendForgotten } from '../social/mail';
import { stacksIn } from '../stacks';

/** In place of a position: no draw on that day, or one that was claimed with an earlier pool. */
const [nothing, claimedBefore] = [-1, -2];
const newDraws = () => ({
  /** Positions in the pool, in the order in which they were drawn. */
  removeRewards: [] as number[],
  /** The position that stands for each day. */
  rewards: Array.from({ length: gameConf.fiveTreasureTime }, () => nothing),
  /** Day on which all was claimed. */
  claimedOn: 0,
});
/**
 * The pool stands outside newDraws, so that clearing the draws leaves it as it is.
 */
const drawsOf = () => ({ pool: 0, ...newDraws() });

const pools = idsOf('FiveTreasures');

/**
 * The rewards given last to Object.assign win over the empty ones of newDraws: [4, 2, -1, -1, -1]
 * becomes [-2, -2, -1, -1, -1], so the client still sees which days are used up.
 */
function draws(player: Player) {
  const state = player.part(drawsOf);
  // The day after a claim begins with full chests, and with other ones.
  if (state.claimedOn && serverDay(player) > state.claimedOn)
    Object.assign(state, newDraws(), {
      pool: (state.pool + 1) % pools.length,
      rewards: state.rewards.map((position) => (position === nothing ? nothing : claimedBefore)),
    });
  return state;
}

const poolId = (player: Player): number => pools[draws(player).pool]!;
const poolOf = (player: Player) => findRow('FiveTreasures', poolId(player))!.treasure!;

function dataOf(player: Player) {
  const { removeRewards, rewards, claimedOn } = draws(player);
  const today = serverDay(player);
  // isReward holds for the day of the claim; from the next day on draws has set claimedOn back to
  // 0.
  return { removeRewards, rewards, today, poolId: poolId(player), isReward: claimedOn > 0 };
}

/** By the weights of what is left. */
function drawFor(player: Player): void {
  // Keeps each treasure's original position, since filtering alone would shift the numbers. The
  // list must not be empty, which checkOpen sees to.
  const { removeRewards, rewards } = draws(player);
  const left = poolOf(player).flatMap(([, , weight], position) =>
    removeRewards.includes(position) ? [] : [{ position, weight }],
  );
  const { position } = player.clock.draw(left, ({ weight }) => weight);
  removeRewards.push(position);
  // A second draw on a day replaces the first: after positions 4 and 2 both are gone from the
  // pool, but just 2 is paid.
  rewards[serverDay(player) - 1] = position;
}

function checkOpen(player: Player): void {
  const isOver = serverDay(player) > gameConf.fiveTreasureTime;
  if (isOver || draws(player).claimedOn) throw new Refusal(1, '今日奖励已领取');
  if (draws(player).removeRewards.length === poolOf(player).length) throw new Refusal(1, '宝库已空');
}
/** All that waits to be claimed. */
function drawnBy(player: Player): Stack[] {
  const { rewards, claimedOn } = draws(player);
  const pool = poolOf(player);
  // Leaves out both negative marks, and everything once it has been claimed.
  const positions = claimedOn ? [] : rewards.filter((position) => position >= 0);
  return positions.map((position) => [pool[position]![0], pool[position]![1]]);
}
const hasDrawnToday = (player: Player): boolean => draws(player).rewards[serverDay(player) - 1] !== nothing;

export const fiveDayTreasure: Feature = {
  answers: {
    FiveLotterLoadReq: (_, player) => new pb.FiveLotterLoadAck({ data: dataOf(player) }),

    FiveLotterReq(_, player) {
      // Has to come before hasDrawnToday: after the last day there is no entry, and undefined
      // would pass for a draw.
      checkOpen(player);
      if (hasDrawnToday(player)) throw new Refusal(1, '今日免费次数已用完');
      drawFor(player);
      return new pb.FiveLotterAck({ data: dataOf(player) });
    },

    FiveLotterRefreshReq(_, player) {
      checkOpen(player);
      if (!hasDrawnToday(player)) throw new Refusal(1, '今日可免费抽取');
      // Paid first, so that a refusal to take the price leaves the day's draw as it was.
      const goodsChanges = player.take(...stacksIn(gameConf.fiveTreasureCost));
      drawFor(player);
      return new pb.FiveLotterRefreshAck({ data: dataOf(player), goodsChanges });
    },

    FiveLotterRewardReq(_, player) {
      const drawn = drawnBy(player);
      if (!drawn.length) throw new Refusal(1, '暂无可领取的奖励');
      const goods = player.give(...drawn);
      // Set after drawnBy has been read, because from here on that returns nothing.
      draws(player).claimedOn = serverDay(player);
      return new pb.FiveLotterRewardAck({ data: dataOf(player), goods });
    },
  },

  newDay(player) {
    if (serverDay(player) <= gameConf.fiveTreasureTime) return;
    sendForgotten(player, '五日聚宝', drawnBy(player));
    // Clears what has just been sent, so that the next day doesn't send it again.
    Object.assign(draws(player), newDraws());
  },
};
