/*
 * Counts a player's lives, raises the count through climb at the price in the 'Reincarnations'
 * table, and turns the row of the present count into power. Requests, power and master share one
 * object, the part keyed by rebirthOf.
 */
import { pb } from '#pb';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import type { Feature } from '../feature';
import { climb } from '../ladder';
import type { Player } from '../player';

const rebirthOf = () => ({ lives: 0 });

export const livesOf = (player: Player): number => player.part(rebirthOf).lives;

export const rebirth: Feature = {
  answers: {
    ReincarnationReq: (_, player) => new pb.ReincarnationAck({ level: livesOf(player) }),

    ReincarnationLevelUpReq(_, player) {
      const { level, goods } = climb(player, player.part(rebirthOf), 'lives', (life) => {
        const next = findRow('Reincarnations', life);
        return next && { costs: next.levelUpItems!, roleLevel: next.level };
      });
      return new pb.ReincarnationLevelUpAck({ level, goodsChanges: goods });
    },
  },

  // A count that has no row adds an empty set of properties instead of failing.
  power: (player) => ({
    [moduleId.reincarnation]: findRow('Reincarnations', livesOf(player))?.property ?? {},
  }),
  master: (player) => Object.assign(player.part(rebirthOf), { lives: 4 }),
};
