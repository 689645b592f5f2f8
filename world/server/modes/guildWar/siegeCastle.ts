import { findRow } from '../../../tables/lookup';
import type { Clock } from '../../clock';
import type { GameServer } from '../../gameServer';
import type { Player } from '../../player';
import { chairmanOf, type Guild, guildOf, guildsOn } from '../../social/guild/guilds';
import { nextWindow, type Window } from './siegeTimes';

/** What a fighter has earned in one siege. */
export interface Fighter {
  score: number;
  coins: number;
  /** Victims since he fell last. */
  streak: number;
}

export interface Siege extends Window {
  /** By guild; only leaders that fall count for it. */
  readonly scores: Map<number, number>;
  readonly fighters: Map<number, Fighter>;
  /** Ingots by user. */
  readonly donations: Map<number, number>;
}

/** The castle of one game server. */
export interface Castle {
  readonly serverId: number;
  /** Who holds it, and the chairman who won it. */
  guildId: number;
  lordId: number;
  /** The one that is on, else the next. */
  siege: Siege;
}

const row = findRow('guildFights', 1)!;

export const newSiege = (clock: Clock): Siege => ({
  ...nextWindow(clock, row),
  scores: new Map(),
  fighters: new Map(),
  donations: new Map(),
});

const castles = () => new Map<number, Castle>();
export const castlesOn = (server: GameServer): Iterable<Castle> => server.part(castles).values();

/** Before the first siege of a server its oldest guild is at home there. */
export function castleOf(player: Player): Castle {
  const { server, serverId, clock } = player;
  const all = server.part(castles);
  const known = all.get(serverId);
  if (known) return known;
  const [founder] = guildsOn(player);
  const castle: Castle = { serverId, guildId: 0, lordId: 0, siege: newSiege(clock) };
  if (founder) handOver(castle, founder);
  all.set(serverId, castle);
  return castle;
}

/** Those who take part, by their points; of equal ones who holds the castle stands first. */
export function rankedGuilds(player: Player): Guild[] {
  const { siege, guildId } = castleOf(player);
  const points = ({ id }: Guild): number => siege.scores.get(id)! + (id === guildId ? 0.5 : 0);
  const guilds = guildsOn(player).filter(({ id }) => siege.scores.has(id));
  return guilds.sort((one, other) => points(other) - points(one));
}

export function handOver(castle: Castle, guild: Guild): void {
  castle.guildId = guild.id;
  castle.lordId = chairmanOf(guild)?.id ?? 0;
}

/** As clients count it: the lord's own id, 1 for his guild, 0 for all others. */
export function castleRank(player: Player): number {
  const guild = guildOf(player);
  const { guildId, lordId } = castleOf(player);
  if (!guild || guild.id !== guildId) return 0;
  return player.userId === lordId ? lordId : 1;
}
