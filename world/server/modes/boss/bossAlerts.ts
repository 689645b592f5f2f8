import { pb } from '#pb';
import { rowsOf } from '../../../tables/build';
import type { Feature } from '../../feature';
import type { Player } from '../../player';
import { secondsToBigBoss } from '../../social/guild/bigBoss';
import { secondsToMultiBoss } from './multiBosses';

/** By type of the alert: seconds until the player can fight the boss that it is about. */
const waits: Readonly<Record<number, (player: Player, sceneId: number) => number | undefined>> = {
  1: secondsToBigBoss,
  6: secondsToMultiBoss,
};

/** Clients ask whenever a player comes to a field, and tell him of bosses that are there. */
export const bossAlerts: Feature = {
  answers: {
    AlterBossStatReq(_, player) {
      const monsterTm = new Map<number, number>();
      for (const [id, { type, scenesId }] of rowsOf('functionAlerts')) {
        const seconds = waits[type!]?.(player, scenesId!);
        if (seconds !== undefined) monsterTm.set(id, seconds);
      }
      return new pb.AlterBossStatAck({ monsterTm });
    },
  },
};
