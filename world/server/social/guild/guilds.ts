import { pb } from '#pb';
import type { MessageInit } from '../../../../src/net/messageClasses';
import { BuildingType, GuildChange, GuildPosition } from '../../../../src/social/guild/guildCodes';
import { item } from '../../../tables/itemIds';
import { hourSeconds } from '../../clock';
import { combat, displayOf } from '../../core/hero';
import { rivalId, rivalOf } from '../../core/rankings';
import type { GameServer } from '../../gameServer';
import { Refusal } from '../../handlers';
import type { Player } from '../../player';

/** Guilds, and who belongs to them: players, and robots whom nobody plays. */

export interface Member {
  id: number;
  position: number;
  /** What he has given for, in contribution and in gifts. */
  donatePoint: number;
  donateCount: number;
  /** When he left the game; 0 while he plays. */
  offlineAt: number;
}

export interface TreasureBox {
  id: number;
  kind: number;
  owner: string;
  expiresAt: number;
  takenBy: Set<number>;
}

interface Donation {
  /** Who has given. */
  id: number;
  itemId: number;
  itemCount: bigint;
  donateAt: number;
}

export interface Guild {
  readonly id: number;
  readonly serverId: number;
  name: string;
  notice: string;
  money: number;
  setting: Required<MessageInit<pb.GuildSetting>> & { applyLvl: number; applyCombat: number };
  readonly levels: Record<number, number>;
  readonly members: Map<number, Member>;
  /** Since when they wait, by user. */
  readonly applicants: Map<number, number>;
  /** The latest first. */
  readonly donations: Donation[];
  boxes: TreasureBox[];
  /** What members have said to each other. */
  readonly lines: pb.ChatMessageNtf[];
}

/** What a player has of guilds, whichever he is in. */
export const membershipOf = () => ({ guildId: 0, joinedAt: 0, leftAt: 0, hasJoined: false, farewell: 0 });

const guildsOfServer = new WeakMap<GameServer, Guild[]>();
const robotRanks = [GuildPosition.CHAIRMAN, GuildPosition.VICE_CHAIRMAN, 3, 4, 5, 6];
const mostDonations = 50;
const usualGift = { itemId: item.gold, itemCount: 50_000n };

/** Their members stand in the rankings, weaker from guild to guild. */
const founded = [
  {
    name: '雷霆盟',
    members: 12,
    from: 12,
    applyAutoAgree: true,
    applyLvl: 0,
    notice: '四海之内皆兄弟，欢迎加入！',
  },
  {
    name: '天龙阁',
    members: 10,
    from: 24,
    applyAutoAgree: false,
    applyLvl: 0,
    notice: '天龙在天，利见大人。',
  },
  {
    name: '烈焰堂',
    members: 8,
    from: 34,
    applyAutoAgree: false,
    applyLvl: 60,
    notice: '烈火见真金，六十级以上的侠士来。',
  },
  {
    name: '栖霞会',
    members: 6,
    from: 42,
    applyAutoAgree: false,
    applyLvl: 0,
    notice: '栖霞城下，共赏晚霞。',
  },
] as const;
const ranked = 0;
const firstApplicants = 40;

export function guildsOn({ server, serverId }: Pick<Player, 'server' | 'serverId'>): Guild[] {
  let guilds = guildsOfServer.get(server);
  if (!guilds) guildsOfServer.set(server, (guilds = []));
  if (!guilds.some((guild) => guild.serverId === serverId)) {
    founded.forEach(({ name, members, from, notice, applyAutoAgree, applyLvl }) => {
      const guild = newGuild(server, serverId, name);
      Object.assign(guild, { notice, money: 4000 * (members - 5) });
      Object.assign(guild.setting, { applyAutoAgree, applyLvl });
      for (const type of Object.values(BuildingType))
        guild.levels[type] = 1 + Math.floor((members - type) / 4);
      addRobots(server, guild, members, ranked, from);
    });
  }
  return guilds.filter((guild) => guild.serverId === serverId);
}

/** That of a dissolved guild isn't given again: the castle may still be in its name. */
const idsOf = () => ({ last: 0 });

export function newGuild(server: GameServer, serverId: number, name: string): Guild {
  const guild: Guild = {
    id: ++server.part(idsOf).last,
    serverId,
    name,
    notice: '',
    money: 0,
    setting: { applyLvl: 0, applyCombat: 0, applyAutoAgree: false },
    levels: Object.fromEntries(Object.values(BuildingType).map((type) => [type, 1])),
    members: new Map(),
    applicants: new Map(),
    donations: [],
    boxes: [],
    lines: [],
  };
  guildsOfServer.get(server)!.push(guild);
  return guild;
}

export function dissolve(server: GameServer, guild: Guild): void {
  const guilds = guildsOfServer.get(server)!;
  guilds.splice(guilds.indexOf(guild), 1);
}

/** The first ones lead where nobody else does. */
export function addRobots(
  { clock }: GameServer,
  guild: Guild,
  count: number,
  kind: number,
  from: number,
): void {
  const isLed = guild.members.size > 0;
  for (let i = 0; i < count; i++) {
    const id = rivalId(from + i, kind);
    const isHere = i % 3 === 0;
    guild.members.set(id, {
      id,
      position: isLed ? GuildPosition.MEMBER : (robotRanks[i] ?? GuildPosition.MEMBER),
      donatePoint: 900 - 60 * i,
      donateCount: 18 - i,
      offlineAt: isHere ? 0 : clock.nowSeconds - 1800 * i ** 2,
    });
    if (i % 2 === 0)
      logDonation(guild, { id, ...usualGift, donateAt: clock.nowSeconds - hourSeconds * (i + 1) });
  }
}

/** Robots who would like to join, other ones each time: who got no answer has gone elsewhere, and leaves room for players. */
export function addApplicants({ clock, players }: GameServer, guild: Guild, count = 3): void {
  for (const id of guild.applicants.keys()) if (!players.has(id)) guild.applicants.delete(id);
  for (let i = 0; i < count; i++) {
    const id = rivalId(clock.between(10, 59), firstApplicants + (guild.id % 20));
    if (!guild.members.has(id)) guild.applicants.set(id, clock.nowSeconds);
  }
}

export function logDonation(guild: Guild, gift: Donation): void {
  guild.donations.push(gift);
  guild.donations.sort((one, other) => other.donateAt - one.donateAt);
  guild.donations.splice(mostDonations);
}

// ---------------------------------------------------------------- who is in which

export function guildOf(player: Player): Guild | undefined {
  const { guildId } = player.part(membershipOf);
  return guildId ? guildsOn(player).find(({ id }) => id === guildId) : undefined;
}

export function ownGuild(player: Player): Guild {
  const guild = guildOf(player);
  if (!guild) throw new Refusal(1, '尚未加入行会');
  return guild;
}

export const positionOf = (guild: Guild, id: number): number => guild.members.get(id)?.position ?? 0;

/** Of the player's own guild; refuses those who may not. */
export function guildLedBy(player: Player, lowest: number = GuildPosition.VICE_CHAIRMAN): Guild {
  const guild = ownGuild(player);
  if (positionOf(guild, player.userId) > lowest) throw new Refusal(1, '权限不足');
  return guild;
}

export const chairmanOf = (guild: Guild): Member | undefined =>
  [...guild.members.values()].find((member) => member.position === GuildPosition.CHAIRMAN);

/** What everybody sees of the player's guild. */
export function badgeOf(player: Player) {
  const guild = guildOf(player);
  if (!guild) return {};
  return { guildId: guild.id, guildName: guild.name, guildPosition: positionOf(guild, player.userId) };
}

/** The name of a robot's guild, for who asks about him. */
export const guildNameOf = (player: Player, id: number): string =>
  guildsOn(player).find(({ members }) => members.has(id))?.name ?? '';

// ---------------------------------------------------------------- what clients get

export function userOf(server: GameServer, guild: Guild, id: number): MessageInit<pb.BriefUserInfo> {
  const player = server.players.get(id);
  const guildPosition = positionOf(guild, id);
  if (!player) {
    const { name = '', gender = 0, lvl = 1, avatar = '', combat: power = 0n } = rivalOf(id) ?? {};
    return { id, name, gender, lvl, avatar, combat: power, guildPosition, serverId: guild.serverId };
  }
  const { nickName: name, sex: gender, level: lvl, avatar, serverId } = player;
  return { id, name, gender, lvl, avatar, combat: BigInt(combat(player)), guildPosition, serverId };
}

export function infoOf(server: GameServer, guild: Guild): MessageInit<pb.GuildInfo> {
  const { id, name, notice, members, money, setting, levels } = guild;
  const chairman = chairmanOf(guild);
  const player = chairman && server.players.get(chairman.id);
  const user = chairman && userOf(server, guild, chairman.id);
  return {
    id,
    name,
    notice,
    population: members.size,
    money: BigInt(money),
    setting,
    buildings: Object.entries(levels).map(([type, level]) => ({ type: Number(type), level })),
    chairman: chairman && {
      user,
      combat: user!.combat,
      display: player ? displayOf(player) : rivalOf(chairman.id)?.display,
    },
  };
}

const membershipNews = (player: Player, type: number, former?: Guild): pb.GuildNtf => {
  const guild = guildOf(player);
  return new pb.GuildNtf({
    type,
    userInfo: {
      user: { id: player.userId, name: player.nickName, guildId: (guild ?? former)?.id },
      position: badgeOf(player).guildPosition ?? 0,
    },
    guildInfo: guild && { id: guild.id, name: guild.name },
  });
};

/** Everybody hears of it: the name of the guild stands over the member's head. Those whom he has left see him go. */
export function tellMembership(player: Player, type: number, former?: Guild): void {
  const message = membershipNews(player, type, former);
  for (const other of player.server.players.values())
    if (other.serverId === player.serverId) other.push(message);
}

/**
 * What stands on the others' screens of the guild has changed through this player. To be told of their own position
 * makes them load it anew.
 */
export function renewScreens(by: Player, guild: Guild, lowest: number = GuildPosition.MEMBER): void {
  for (const { id, position: rank } of guild.members.values()) {
    const member = id === by.userId || rank > lowest ? undefined : by.server.players.get(id);
    member?.push(membershipNews(member, GuildChange.POSITION));
  }
}
