import type { pb } from '#pb';
import type { RankEntry } from './rankRows';

export interface GuildRank extends RankEntry {
  logoID: number;
  /** Place in its group, and how many are in that. */
  index: number;
  count: number;
}

/** Guilds are ranked within their groups, and the groups one after another. Who has no points comes last. */
export function rankGuilds(groups: readonly (readonly pb.NewGuildInfo[])[]): GuildRank[] {
  const points = ({ value }: pb.NewGuildInfo): number => Math.max(0, Number(value));
  const sorted = groups.map((group) =>
    group.length > 1 ? [...group].reverse().sort((one, other) => points(other) - points(one)) : group,
  );
  return sorted
    .flatMap((group) => group.map((guild, index) => ({ guild, index, count: group.length })))
    .map(({ guild, index, count }, place) => ({
      id: guild.guildId,
      name: guild.name,
      logoID: guild.logoId,
      score: Number(guild.value),
      rank: place + 1,
      index,
      count,
    }));
}
