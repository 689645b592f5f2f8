/*
 * Pays players for time and chances they did not use: cultivation that grows by the second, and
 * runs of daily systems left over when the day turns. The hooks gather kills, deeds and leftovers
 * in one state per player, and the answers turn that state into rewards. Amounts are worked out on
 * request from the level, titles and privileges of that moment, so the preview and the claim share
 * harvest and runRewards. A claim resets only what it has paid for.
 */
import { pb } from '#pb';
import { Privilege } from '../../../src/shell/constants/Privilege';
import { idsOf } from '../../tables/build';
import type { ConditionKind } from '../../tables/conditions';
import { gameConf } from '../../tables/content/settings/gameConf';
import { experienceOf, killGold, minutesFor } from '../../tables/curves';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { daySeconds, hourSeconds } from '../clock';
import type { Feature } from '../feature';
import { fameOf } from '../growth/titles';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { fullPrivilege } from '../shop/monthCards';
import { unfinishedTasks } from './dailyTasks';

/**
 * Stands among the find types that the client sends, so no entry of systems may use this id.
 */
const cultivation = 1;
/** What a missed run brings at most. */
const partOfLevel = 0.05;
/** What is missed waits for that many days. */
const keptDays = 3;

/** What a player may miss, by the ids of the client, and how many kills a run is worth. */
const systems: readonly { id: number; module: number; kills: number; runs: number; deed?: ConditionKind }[] =
  [
    { id: 2, module: moduleId.personalBoss, kills: 10, runs: 3, deed: 'personalBosses' },
    { id: 3, module: moduleId.meirirenwu, kills: 5, runs: 0 },
    { id: 4, module: moduleId.yabiao, kills: 15, runs: 3, deed: 'escorts' },
    { id: 5, module: moduleId.jjc, kills: 5, runs: 5, deed: 'arenaFights' },
  ];

/**
 * The state has no start of its own period, so it outlasts days; only doneToday is emptied at
 * five.
 */
const awayOf = ({ clock }: Player) => ({
  /** Cultivation counts from here, in seconds. */
  since: clock.nowSeconds,
  /** Monsters killed, for the deeds that raise what cultivation brings. */
  kills: new Map<number, number>(),
  /** Since five, when most chances begin anew. */
  doneToday: new Map<ConditionKind, number>(),
  /** Runs that were left, of each of the last days. */
  missed: new Map<number, number[]>(),
});

export const away: Feature = {
  answers: {
    /** What is to be killed in a field, so that more comes in while the player is away. */
    LeaveBonusTaskReq({ sceneId }, player) {
      // The counts are never emptied here, so a task that is full stays full. Progress is cut at
      // what is needed: 130 kills of 100 are shown as 100, with status 1.
      const { kills } = player.part(awayOf);
      const taskInfo = [...idsOf('LeaveBonusTasks')].flatMap((taskId) => {
        const row = findRow('LeaveBonusTasks', taskId)!;
        const [monsterId, needed] = row.condition!;
        const progress = Math.min(needed, kills.get(monsterId) ?? 0);
        return row.sceneId === sceneId ? [{ taskId, progress, awardStatus: progress >= needed ? 1 : 0 }] : [];
      });
      return new pb.LeaveBonusTaskAck({ taskInfo });
    },

    LoadOfflineSystemReq(_, player) {
      // For missed runs offlineSeconds is a length, one day for each entry kept; for cultivation
      // it is the moment from which counting starts.
      const { since, missed } = player.part(awayOf);
      const runs = [...missed].map(([findType, days]) => ({
        findType,
        findTimes: sum(days),
        offlineSeconds: days.length * daySeconds,
        offlineRewards: listed(runRewards(player, findType)),
        offlineStatic: bonusOf(player),
      }));
      const cultivated = {
        findType: cultivation,
        offlineSeconds: since,
        offlineRewards: listed(harvest(player)),
      };
      return new pb.LoadOfflineSystemAck({
        offlineUserInfo: [cultivated, ...runs],
        leaveBonusTaskRewardId: achievementsOf(player),
      });
    },

    OfflineSystemAwardReq({ getType }, player) {
      const state = player.part(awayOf);
      // An unknown type finds no system and gives an empty list, so it ends in the same refusal as
      // having nothing to claim.
      const rewards = getType === cultivation ? harvest(player) : runRewards(player, getType);
      if (rewards.length === 0) throw new Refusal(1, '暂无可领取的奖励');
      const goodsChanges = player.give(...rewards);
      // Reset only after the goods are given, since both reward functions read this state. Seconds
      // short of a full wave are dropped here as well.
      if (getType === cultivation) state.since = player.clock.nowSeconds;
      else state.missed.delete(getType);
      return new pb.OfflineSystemAwardAck({ goodsChanges });
    },
  },

  // Touching the state creates it, so that cultivation counts from the first entry and not from
  // the first request.
  entered: (player) => void player.part(awayOf),

  killed(killer, monsterId) {
    const { kills } = killer.part(awayOf);
    kills.set(monsterId, (kills.get(monsterId) ?? 0) + 1);
  },

  did(player, deed, amount) {
    const { doneToday } = player.part(awayOf);
    doneToday.set(deed, (doneToday.get(deed) ?? 0) + amount);
  },

  fiveOClock(player) {
    const { doneToday, missed } = player.part(awayOf);
    for (const { id, module, runs, deed } of systems) {
      // A system that the player's level has not opened yet cannot be missed.
      if (player.level < levelOfModule(module)) continue;
      // With a deed, the leftover is the daily runs less those done: 3 escorts with 1 done leave
      // 2. Without one, the daily tasks are asked, and runs is not used.
      const left = deed ? runs - (doneToday.get(deed) ?? 0) : unfinishedTasks(player, doneToday);
      // Only the newest entries stay: [3, 1, 2] and a new 2 become [1, 2, 2]. A day with nothing
      // left adds no entry, and so pushes no older one out.
      if (left > 0) missed.set(id, [...(missed.get(id) ?? []), left].slice(-keptDays));
    }
    // Must come after the loop, which would otherwise count every run as missed.
    doneToday.clear();
  },

  master(player) {
    // Moves the start back, so that five hours of cultivation are waiting, and then lets a day end
    // to fill the missed runs.
    player.part(awayOf).since -= 5 * hourSeconds;
    away.fiveOClock!(player);
  },
};

/**
 * Modules without a row or a condition count as open from level 1.
 */
const levelOfModule = (id: number): number => findRow('moduleOpens', id)?.condition?.[0]?.[1] ?? 1;

const sum = (amounts: readonly number[]): number => amounts.reduce((total, amount) => total + amount, 0);
const listed = (stacks: readonly Stack[]) => stacks.map(([id, num]) => ({ id, num }));

/** In percent, on top of what a missed run is worth. */
function bonusOf(player: Player) {
  // The privilege is kept in hundredths of a percent, so 1500 becomes 15 and can be added to the
  // fame.
  return {
    titleAddPercent: fameOf(player),
    vipAddPercent: fullPrivilege(player, Privilege.killExperience) / 100,
  };
}

function runRewards(player: Player, id: number): Stack[] {
  const system = systems.find((it) => it.id === id);
  const times = sum(player.part(awayOf).missed.get(id) ?? []);
  if (!system || times === 0) return [];
  const { titleAddPercent, vipAddPercent } = bonusOf(player);
  // The two bonuses are added before they multiply: 5 runs with 10 and 20 percent are worth 6.5
  // runs. The limit on experience goes into the value of a single run, before this factor.
  const worth = times * (1 + (titleAddPercent + vipAddPercent) / 100);
  return [
    [item.experience, Math.round(experienceOf(player.level, minutesFor(system.kills), partOfLevel) * worth)],
    [item.gold, Math.round(killGold(player.level) * system.kills * worth)],
  ];
}

/** Rows of deeds that the player has done. */
function achievementsOf(player: Player): number[] {
  const { kills } = player.part(awayOf);
  return [...idsOf('LeaveBonusTasks')].filter((id) => {
    const [monsterId, needed] = findRow('LeaveBonusTasks', id)!.condition!;
    return (kills.get(monsterId) ?? 0) >= needed;
  });
}

/** Cultivation up to now, as the client works it out. */
function harvest(player: Player): Stack[] {
  // Longer absences bring nothing beyond this many seconds; the privilege lengthens the time, not
  // the rate.
  const most = gameConf.maxBonus + fullPrivilege(player, Privilege.cultivation);
  const seconds = Math.min(player.clock.nowSeconds - player.part(awayOf).since, most);
  // Takes the last row that the level reaches, so the rows must be ordered by rising level. Below
  // the first one there is no base award and the harvest is empty.
  const row = idsOf('LeaveBonuses')
    .map((id) => findRow('LeaveBonuses', id)!)
    .findLast(({ level }) => level! <= player.level);
  const extras = achievementsOf(player).flatMap((id) => findRow('LeaveBonusTasks', id)!.offlineAward!);
  return (row?.baseAward ?? [])
    .map(([wave, id, base]): Stack => {
      // Extras have a period of their own and are scaled to the wave: 30 per 3600 seconds add 0.5
      // to a wave of 60. They raise only items that the base award already holds.
      const extra = extras
        .filter(([, itemId]) => itemId === id)
        .reduce((sum, [period, , amount]) => sum + (wave / period) * amount, 0);
      // Only full waves count. With a wave of 60, a base of 10 and an extra of 0.5, 3630 seconds
      // make 60 waves and 630 items.
      return [id, Math.ceil(Math.floor(seconds / wave) * (base + extra))];
    })
    .filter(([, amount]) => amount > 0);
}
