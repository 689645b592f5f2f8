import { pb } from '#pb';
import { comparedModules } from '../../tables/content/social/moduleCombats';
import { combat, displayOf, identityOf, moduleCombat, rolePropertiesOf } from '../core/hero';
import { rivalOf, rivalStrength } from '../core/rankings';
import type { Feature } from '../feature';
import { treasuresOf } from '../growth/treasures';
import { Refusal } from '../handlers';
import { levelProp, type Player } from '../player';
import { badgeOf, guildNameOf } from './guild/guilds';

const rankingType = { combat: 1, level: 2 } as const;
const mainRole = 1;
const rivals = Array.from({ length: 60 }, (_, place) => rivalStrength(place));

function detailsOf(player: Player): pb.GetUserCombatAck {
  return new pb.GetUserCombatAck({
    user: {
      ...identityOf(player),
      combat: BigInt(combat(player)),
      ...badgeOf(player),
      display: displayOf(player),
    },
    equips: [...player.pieces.equips.values()].filter(({ owner }) => owner === mainRole),
    moduleCombat: new Map([...comparedModules].map(([id, modules]) => [id, moduleCombat(player, modules)])),
    userProp: [...rolePropertiesOf(player)].map(([key, value]) => ({ key, value })),
    treasures: Object.entries(player.part(treasuresOf).levels).map(([type, level]) => ({
      type: Number(type),
      level,
    })),
  });
}

/** Of those whom nobody plays there is only what the rankings show. */
function detailsOfRival(id: number, asking: Player): pb.GetUserCombatAck {
  const rival = rivalOf(id);
  if (!rival) throw new Refusal(1, '该玩家不存在');
  const whole = Number(rival.combat);
  const share = Math.floor(whole / comparedModules.size);
  return new pb.GetUserCombatAck({
    user: { ...rival, score: 0, guildName: guildNameOf(asking, id) },
    moduleCombat: new Map([...comparedModules.keys()].map((id, i) => [id, i === 0 ? whole : share])),
    userProp: [{ key: levelProp, value: rival.lvl }],
  });
}

export const players: Feature = {
  answers: {
    GetUserCombatReq({ userId }, player) {
      const other = player.server.players.get(userId);
      return other ? detailsOf(other) : detailsOfRival(userId, player);
    },

    LoadUserReq({ id }, player) {
      const other = player.server.players.get(id);
      const { user, userProp } = other ? detailsOf(other) : detailsOfRival(id, player);
      // What somebody owns is nobody else's business.
      return new pb.LoadUserAck({
        user: { info: user!, userProp: new Map(userProp.map(({ key, value }) => [key, value])) },
      });
    },
  },

  rankings: {
    [rankingType.combat]: {
      scoreOf: combat,
      rivals: () => rivals.map(({ combat }) => combat),
    },
    [rankingType.level]: {
      scoreOf: ({ level }) => level,
      rivals: () => rivals.map(({ lvl }) => lvl),
    },
  },
};
