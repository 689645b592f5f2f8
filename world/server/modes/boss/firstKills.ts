/*
 * Keeps a weekly record of the lords a player has killed and pays one reward for each. A kill
 * marks the lord as claimable; the reward request pays it and marks it claimed; a lord without an
 * entry is shown as alive. Requests, kills and the new day all reach the record through kills,
 * which turns the week first when a new one has begun.
 */
import { pb } from '#pb';
import { FirstKillState } from '../../../../src/modes/firstKills/FirstKillState';
import { rowsOf } from '../../../tables/build';
import { findRow } from '../../../tables/lookup';
import type { Feature } from '../../feature';
import { Refusal } from '../../handlers';
import type { Player, Stack } from '../../player';
import { sendForgotten } from '../../social/mail';

const killsOf = () => ({ week: 0, status: new Map<number, number>() });

/** Anew each Monday; what was earned and not claimed comes by mail. */
function kills(player: Player): Map<number, number> {
  // A fresh record has week 0, so the first look turns the week too, with nothing left to send.
  const state = player.part(killsOf);
  const { weekStartSeconds } = player.clock;
  if (state.week === weekStartSeconds) return state.status;
  // Has to be gathered before the next step puts an empty map in place of the old one.
  const left = [...state.status].filter(([, reward]) => reward === FirstKillState.claimable);
  Object.assign(state, { week: weekStartSeconds, status: new Map() });
  sendForgotten(
    player,
    '首杀',
    left.flatMap(([id]) => rewardOf(id)),
  );
  return state.status;
}

const rewardOf = (monsterId: number) =>
  findRow('WildBossLists', monsterId)!.firstKillRewardView! as readonly Stack[];

/** A reward for the first time in a week that a player kills each lord. */
export const firstKills: Feature = {
  answers: {
    WildBossFirstKillReq: (_, player) =>
      new pb.WildBossFirstKillAck({
        firstKills: [...rowsOf('WildBossLists').keys()].map((id) => ({
          monsterId: Number(id),
          rewardStat: kills(player).get(Number(id)) ?? FirstKillState.alive,
        })),
      }),

    WildBossFirstKillRewardReq({ monsterId }, player) {
      if (kills(player).get(monsterId) !== FirstKillState.claimable)
        throw new Refusal(1, '没有可领取的首杀奖励');
      // Given before the mark changes: if giving throws, the reward can still be claimed.
      const goodsChanges = player.give(...rewardOf(monsterId));
      kills(player).set(monsterId, FirstKillState.claimed);
      return new pb.WildBossFirstKillRewardAck({ goodsChanges });
    },
  },

  newDay: (player) => void kills(player),

  killed(killer, monsterId) {
    // A claimed entry counts as well, so a second kill in the same week doesn't open the reward
    // again.
    if (findRow('WildBossLists', monsterId) && !kills(killer).has(monsterId))
      kills(killer).set(monsterId, FirstKillState.claimable);
  },

  master(player) {
    const [first, second] = [...rowsOf('WildBossLists').keys()].map(Number);
    kills(player).set(first!, FirstKillState.claimed).set(second!, FirstKillState.claimable);
  },
};
