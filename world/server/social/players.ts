/*
 * Answers requests for a ranking and for the details of a single player, and supplies the scores
 * and the rivals for the combat and level rankings. An id found among the server's players is
 * described from its live `Player`; another id is described from a rival, with gear, properties
 * and modules worked out from his level and combat. Both ways end in the same kind of answer,
 * which `LoadUserReq` cuts down to user and properties.
 */
import { pb } from '#pb';
import { equipParts } from '../../../src/shell/constants/equipment';
import { RankListType } from '../../../src/social/rank/RankListType';
import { equipmentId } from '../../tables/content/equipment';
import { comparedModules } from '../../tables/content/social/moduleCombats';
import { combatOf } from '../../tables/curves';
import { findRow } from '../../tables/lookup';
import { combat, displayOf, identityOf, mainRole, moduleCombat, rolePropertiesOf } from '../core/hero';
import { rivalOf, rivalStrength, standings } from '../core/rankings';
import type { Feature } from '../feature';
import { treasuresOf } from '../growth/treasureRecord';
import { Refusal } from '../handlers';
import { levelProp, type Player } from '../player';
import { vipLevel } from '../shop/privileges';
import { badgeOf, guildNameOf } from './guild/guilds';

/**
 * Worked out once at loading, in order of place from 0 to 59. Both rankings below read this one
 * list.
 */
const rivals = Array.from({ length: 60 }, (_, place) => rivalStrength(place));

/**
 * `BigInt` throws on a fraction, so `combat` has to come out whole here.
 */
function detailsOf(player: Player): pb.GetUserCombatAck {
  const display = displayOf(player);
  return new pb.GetUserCombatAck({
    user: {
      ...identityOf(player),
      combat: BigInt(combat(player)),
      ...badgeOf(player),
      medalIdx: display.medalId,
      medalLvl: display.medalLvl,
      display,
    },
    equips: [...player.pieces.equips.values()].filter(({ owner }) => owner === mainRole),
    moduleCombat: new Map([...comparedModules].map(([id, modules]) => [id, moduleCombat(player, modules)])),
    userProp: [[levelProp, player.level] as const, ...rolePropertiesOf(player)].map(([key, value]) => ({
      key,
      value,
    })),
    treasures: Object.entries(player.part(treasuresOf).levels).map(([type, level]) => ({
      type: Number(type),
      level,
    })),
  });
}

/** What each field brings to somebody whom nobody plays, in the order of `comparedModules`; the first is the whole. */
const shares = [1, 0.24, 0.18, 0.14, 0.12, 0.08, 0.04, 0.06, 0.05, 0.05, 0.04];
const usualQuality = 4;

/**
 * One piece for each place that a part can take; a part with two places gets the same `index`
 * twice.
 */
const usualSet = (level: number): pb.Equip[] =>
  Object.values(equipParts).flatMap(({ part, pos }) =>
    pos.map((place) => {
      // Ten levels share a tier, rounded up: levels 31 to 40 give 4, level 41 gives 5.
      const index = equipmentId(part, Math.ceil(level / 10), usualQuality);
      return new pb.Equip({ id: place, index, owner: mainRole, pos: place });
    }),
  );

/** The properties of his level, so much finer that they make up his power. */
function propertiesOfRival(lvl: number, power: number) {
  const usual = findRow('lvls', lvl)!.properties!;
  // With a usual combat of 2000 and a power of 3000 the share is 1.5, so a property of 101 becomes
  // 151, rounded down. The level needs a row with properties in `lvls`.
  const share = power / combatOf(usual);
  return Object.entries(usual).map(([key, value]) => ({
    key: Number(key),
    value: Math.floor(value * share),
  }));
}

function detailsOfRival(id: number, asking: Player): pb.GetUserCombatAck {
  const rival = rivalOf(id);
  if (!rival) throw new Refusal(1, '该玩家不存在');
  // Combat travels as a bigint in the user message, and bigints can't be mixed with plain numbers
  // in the arithmetic below.
  const whole = Number(rival.combat);
  // Nobody owes his level to a module.
  const grown = Math.max(0, whole - combatOf(findRow('lvls', rival.lvl)!.properties!));
  // A rival of 5000 whose level accounts for 2000 has grown by 3000: the first module shows 3000,
  // the second 720. The shares after the first add up to 1. Each key of `comparedModules` needs
  // its own share, as a missing one would give NaN.
  return new pb.GetUserCombatAck({
    user: { ...rival, score: 0, guildName: guildNameOf(asking, id) },
    equips: usualSet(rival.lvl),
    moduleCombat: new Map([...comparedModules.keys()].map((id, i) => [id, Math.floor(grown * shares[i]!)])),
    userProp: [{ key: levelProp, value: rival.lvl }, ...propertiesOfRival(rival.lvl, whole)],
  });
}

/** Everybody in a ranking, with his guild and his standing as a customer. */
function rankedRows(player: Player, type: number, subType: number) {
  // The order of `standings` stays untouched, because paging and the top three go by position.
  return standings(player, type, subType).map((row) => {
    const other = player.server.players.get(row.id);
    if (!other) return { ...row, guildName: guildNameOf(player, row.id) };
    return { ...row, guildName: badgeOf(other).guildName, vipLevel: vipLevel(other) };
  });
}

export const players: Feature = {
  answers: {
    RankLoadByUserOffsetReq({ type, subType, startCount: [start = 0, count = 0] }, player) {
      const rows = rankedRows(player, type, subType);
      // A negative start would make `slice` count from the end, so -5 with a count of 10 gives the
      // first ten rows. An absent or negative count gives an empty page, still with `myRank` and
      // the top three.
      const first = Math.max(0, start);
      return new pb.RankLoadByUserOffsetAck({
        data: rows.slice(first, first + Math.max(0, count)),
        myRank: rows.find(({ id }) => id === player.userId),
        topThree: rows.slice(0, 3),
      });
    },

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
    [RankListType.COMBAT]: {
      scoreOf: combat,
      // `map` hands out a new array at each call, so `rivals` itself stays as it is whatever the
      // caller does with the scores.
      rivals: () => rivals.map(({ combat }) => combat),
    },
    [RankListType.LEVEL]: {
      scoreOf: ({ level }) => level,
      rivals: () => rivals.map(({ lvl }) => lvl),
    },
  },
};
