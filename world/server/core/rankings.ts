import type { pb } from '#pb';
import { topLevel } from '../../tables/lookup';
import { type Player, portraitOf } from '../player';
import { combat, displayAt, displayOf, identityOf } from './hero';
import { fixedName } from './names';

/** One kind of ranking; the sub-type tells which of several is meant. */
export interface Ranking {
  /** Nothing for who doesn't belong in it. */
  scoreOf(player: Player, subType: number): number | undefined;
  /** Scores of those whom nobody plays, so that few players are not alone. */
  rivals(subType: number): readonly number[];
}

type Entry = Pick<pb.RankUser, 'id' | 'name' | 'avatar' | 'lvl' | 'gender' | 'vipLevel'> & {
  score: bigint;
  combat: bigint;
  display: ReturnType<typeof displayOf>;
};

/** With it other players are asked for, whether somebody plays them or not. */
export const rivalOf = (id: number): Entry | undefined =>
  id >= rivalIds ? rivalAt(id % 1000, 0, Math.floor((id - rivalIds) / 1000)) : undefined;

const mostRows = 100;
const rivalIds = 910_000;
export const rivalId = (place: number, subType: number): number => rivalIds + 1000 * subType + place;

function entryOf(player: Player, score: number): Entry {
  return {
    ...identityOf(player),
    vipLevel: 0,
    score: BigInt(score),
    combat: BigInt(combat(player)),
    display: displayOf(player),
  };
}

export function rivalStrength(place: number): { lvl: number; combat: number } {
  const lvl = Math.max(20, topLevel - 2 * place);
  return { lvl, combat: 6 * lvl ** 2 - place };
}

function rivalAt(place: number, score: number, subType: number): Entry {
  const gender = (place + subType) % 2;
  const { lvl, combat } = rivalStrength(place);
  const name = fixedName(5 * place + 11 * subType, gender);
  return {
    id: rivalId(place, subType),
    name,
    avatar: portraitOf(gender),
    lvl,
    gender,
    vipLevel: 0,
    score: BigInt(score),
    combat: BigInt(combat),
    display: displayAt(lvl, name, gender),
  };
}

/** All who stand in a ranking of the player's server, the best first; places count from 0. */
export function standings(player: Player, type: number, subType: number) {
  const { features, players } = player.server;
  const ranking = features.map((feature) => feature.rankings?.[type]).find(Boolean);
  const entries = ranking?.rivals(subType).map((score, place) => rivalAt(place, score, subType)) ?? [];
  for (const rival of players.values()) {
    const score = rival.serverId === player.serverId ? ranking?.scoreOf(rival, subType) : undefined;
    if (score !== undefined) entries.push(entryOf(rival, score));
  }
  return entries
    .sort((one, other) => Number(other.score - one.score))
    .slice(0, mostRows)
    .map((entry, rank) => ({ ...entry, rank, serverId: player.serverId }));
}

/** The player's place, from 1. */
export function placeIn(player: Player, type: number, subType: number): number | undefined {
  const own = standings(player, type, subType).find(({ id }) => id === player.userId);
  return own && own.rank + 1;
}
