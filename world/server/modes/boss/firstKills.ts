import { pb } from '#pb';
import { rowsOf } from '../../../tables/build';
import { findRow } from '../../../tables/lookup';
import type { Feature } from '../../feature';
import { Refusal } from '../../handlers';
import type { Player } from '../../player';

const status = { alive: 0, killed: 1, claimed: 2 } as const;

/** Anew each Monday. */
const killsOf = (): Map<number, number> => new Map();
const kills = (player: Player): Map<number, number> => player.part(killsOf, player.clock.weekStartSeconds);

/** A reward for the first time in a week that a player kills each lord. */
export const firstKills: Feature = {
  answers: {
    WildBossFirstKillReq: (_, player) =>
      new pb.WildBossFirstKillAck({
        firstKills: [...rowsOf('WildBossLists').keys()].map((id) => ({
          monsterId: Number(id),
          rewardStat: kills(player).get(Number(id)) ?? status.alive,
        })),
      }),

    WildBossFirstKillRewardReq({ monsterId }, player) {
      if (kills(player).get(monsterId) !== status.killed) throw new Refusal(1, '没有可领取的首杀奖励');
      const goodsChanges = player.give(...findRow('WildBossLists', monsterId)!.firstKillRewardView!);
      kills(player).set(monsterId, status.claimed);
      return new pb.WildBossFirstKillRewardAck({ goodsChanges });
    },
  },

  killed(killer, monsterId) {
    if (findRow('WildBossLists', monsterId) && !kills(killer).has(monsterId))
      kills(killer).set(monsterId, status.killed);
  },

  master(player) {
    const [first, second] = [...rowsOf('WildBossLists').keys()].map(Number);
    kills(player).set(first!, status.claimed).set(second!, status.killed);
  },
};
