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

/** By alert. */
function secondsLeft(player: Player): Map<number, number> {
  const left = new Map<number, number>();
  for (const [id, { type, scenesId }] of rowsOf('functionAlerts')) {
    const seconds = waits[type!]?.(player, scenesId!);
    if (seconds !== undefined) left.set(id, seconds);
  }
  return left;
}

/** Alerts whose bosses rest. */
const resting = () => new Set<number>();

/** Clients ask whenever a player comes to a field, and tell him of bosses that are there or rise meanwhile. */
export const bossAlerts: Feature = {
  answers: {
    AlterBossStatReq: (_, player) => new pb.AlterBossStatAck({ monsterTm: secondsLeft(player) }),
  },
  update({ players }) {
    for (const player of players.values()) {
      const rests = player.part(resting);
      for (const [refreshId, seconds] of secondsLeft(player)) {
        if (seconds > 0) rests.add(refreshId);
        else if (rests.delete(refreshId)) player.push(new pb.RefreshBossPushNtf({ refreshId }));
      }
    }
  },
};
