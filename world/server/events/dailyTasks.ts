/*
 * Keeps the tasks of one day: reported deeds raise a counter per task, a finished task is claimed
 * for goods and points, and enough points open boxes. The counters, claims and opened boxes live
 * in one state per player that starts empty again at five o'clock. Points are not stored but
 * summed from the claimed tasks, so claiming is what moves the boxes forward. Other features
 * report through did, and a claim is itself reported back to them as activity.
 */
import { pb } from '#pb';
import { AwardStatus, awardStatusOf } from '../../../src/shell/constants/awardStatus';
import { idsOf } from '../../tables/build';
import type { ConditionKind } from '../../tables/conditions';
import { chestRewards, dailyGoals } from '../../tables/content/events/daily';
import { findRow } from '../../tables/lookup';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player } from '../player';
import { tell } from './deeds';
import { isModuleOpen } from './meets';

/** One day's state, by the ids of tasks and boxes. */
const dayOf = () => ({
  done: new Map<number, number>(),
  claimed: new Set<number>(),
  opened: new Set<number>(),
});
/**
 * The five o'clock mark is the key of the state, so it has to be fetched anew for each request; a
 * kept reference would still point at yesterday.
 */
const today = (player: Player) => player.part(dayOf, player.clock.fiveOClockSeconds);

export const dailyTasks: Feature = {
  answers: {
    DailyTaskLoadReq: (_, player) =>
      new pb.DailyTaskLoadAck({
        boxes: boxesOf(player),
        dailyTaskItems: [...dailyGoals.keys()].map((id) => taskOf(player, id)),
      }),

    DailyTaskPickupReq({ id }, player) {
      // An unknown id is refused inside taskOf; unfinished and already claimed tasks both end
      // here.
      if (taskOf(player, id).finalRewardStatus !== AwardStatus.claimable) throw new Refusal(1, '暂不可领取');
      // Given before it is marked: if give throws, the task stays claimable.
      const goodsChanges = player.give(...findRow('dailyTasks', id)!.reward!);
      today(player).claimed.add(id);
      tell(player, 'activity', findRow('dailyTasks', id)!.activePoint);
      return new pb.DailyTaskPickupAck({ dailyTaskItems: [taskOf(player, id)], goodsChanges });
    },

    DailyTaskPickupBoxReq({ id }, player) {
      // An id without a box yields undefined and is refused like a box with too few points.
      const box = boxesOf(player).find((it) => it.id === id);
      if (box?.status !== AwardStatus.claimable) throw new Refusal(1, '活跃度不足');
      const goodsChanges = player.give(...chestRewards(id));
      today(player).opened.add(id);
      return new pb.DailyTaskPickupBoxAck({ boxes: boxesOf(player), goodsChanges });
    },
  },

  did(player, deed, amount) {
    const { done } = today(player);
    for (const [id, goal] of dailyGoals) {
      if (goal.deed !== deed) continue;
      const before = done.get(id) ?? 0;
      done.set(id, before + amount);
      // True just for the deed that crosses the goal. With a goal of 3, going from 2 to 3 or from
      // 1 to 5 notifies once, and going from 3 to 4 no more.
      if (before < goal.times && before + amount >= goal.times)
        player.push(new pb.DailyTaskNtf({ points: pointsOf(player), finalRewardGetId: [id] }));
    }
  },

  master(player) {
    const { done, claimed } = today(player);
    // Tasks 3, 6, 9 and so on stay undone; with 1, 2 and 5 claimed below, task 4 is left to be
    // claimed.
    for (const [id, { times }] of dailyGoals) done.set(id, id % 3 === 0 ? 0 : times);
    for (const id of [1, 2, 5]) claimed.add(id);
  },
};

/** How many tasks a day with these deeds leaves undone. The client lists none whose feature is closed. */
export const unfinishedTasks = (player: Player, deeds: ReadonlyMap<ConditionKind, number>): number =>
  [...dailyGoals].filter(([id, { deed, times }]) => {
    const module = findRow('DailyTaskActivitys', id)!.moduleOpenId;
    const isOpen = !module || isModuleOpen(player, module);
    return isOpen && deed !== 'logins' && (deeds.get(deed) ?? 0) < times;
  }).length;

/**
 * Progress is capped for display, so 60 of 50 shows as 50, and points stay 0 until the reward is
 * claimed.
 */
function taskOf(player: Player, id: number) {
  const goal = dailyGoals.get(id);
  if (!goal) throw new Refusal(1, '任务不存在');
  const { done, claimed } = today(player);
  // Whoever asks has logged in, also when the day has turned meanwhile.
  const times = goal.deed === 'logins' ? goal.times : (done.get(id) ?? 0);
  const isClaimed = claimed.has(id);
  return {
    id,
    process: Math.min(times, goal.times),
    freeProcess: goal.times,
    finalRewardStatus: awardStatusOf(times >= goal.times, isClaimed),
    points: isClaimed ? findRow('dailyTasks', id)!.activePoint! : 0,
  };
}

const pointsOf = (player: Player): number =>
  [...today(player).claimed].reduce((sum, id) => sum + findRow('dailyTasks', id)!.activePoint!, 0);

/**
 * Opening a box spends no points: a later box compares its threshold with the same total.
 */
function boxesOf(player: Player) {
  const points = pointsOf(player);
  const { opened } = today(player);
  return idsOf('dailyTaskBoxes').map((id) => ({
    id,
    status: awardStatusOf(points >= findRow('dailyTaskBoxes', id)!.activePoint!, opened.has(id)),
    rewards: chestRewards(id).map(([index, count]) => ({ index, count })),
  }));
}
