/*
 * Turns the damage that a boss has taken into a sorted ranking, and the ranking into the two
 * shapes that messages need. The ticker does the same for a running fight and broadcasts the
 * result.
 */
import { pb } from '#pb';
import type { Player } from '../player';
import type { MonsterActor } from '../scene/actors';
import type { Scene } from '../scene/Scene';
import { vipLevel } from '../shop/privileges';

const rankingMs = 1000;
/** Key of a personal score in the score maps. */
const personal = 1;

export interface Ranked {
  player: Player;
  damage: number;
  /** From 1. */
  rank: number;
}

/** Who has hurt a boss, the strongest first. */
export function rankingOf(boss: MonsterActor, { players }: Pick<Player['server'], 'players'>): Ranked[] {
  return [...boss.hurtBy]
    .flatMap(([userId, damage]) => {
      // Attackers who are not among the given players are left out, and those behind them move up.
      const player = players.get(userId);
      return player ? [{ player, damage }] : [];
    })
    .sort((a, b) => b.damage - a.damage)
    .map((entry, i) => ({ ...entry, rank: i + 1 }));
}

export const fightRanks = (ranking: readonly Ranked[]) =>
  ranking.map(({ player: { userId, avatar, nickName: name }, damage }) => ({
    userId,
    avatar,
    name,
    score: new Map([[personal, damage]]),
  }));

export const rankInfos = (ranking: readonly Ranked[]) =>
  ranking.map(({ player, damage, rank }) => ({
    id: player.userId,
    avatar: player.avatar,
    name: player.nickName,
    sex: player.sex,
    lvl: player.level,
    vipLevel: vipLevel(player),
    rank,
    score: damage,
  }));

/** Tells everybody the damage ranking once a second, while it changes. */
export function rankingTicker(scene: Scene, players: Player['server']): (now: number) => void {
  let nextAtMs = 0;
  let told = '';
  return (now) => {
    // The first monster that anybody has hurt counts as the boss.
    const boss = scene.monsters.find(({ hurtBy }) => hurtBy.size > 0);
    if (now < nextAtMs || !boss) return;
    // Set before the comparison, so an unchanged ranking is also looked at just once a second.
    nextAtMs = now + rankingMs;
    // Compares the raw damage, which is cheaper than building the ranking first.
    const current = JSON.stringify([...boss.hurtBy]);
    if (current === told) return;
    told = current;
    scene.broadcast(new pb.FightingDmageRankNtf({ ranks: fightRanks(rankingOf(boss, players)) }));
  };
}
