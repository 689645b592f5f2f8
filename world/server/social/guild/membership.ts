/*
 * Handles how players found, join, run, challenge for and leave guilds. A player's membership
 * lives in two places, the guild's map of members and the player's own part; admit and release
 * change both, then tell the client and report the changed power. Member ids without a player on
 * the server are robots and have just the entry in the map. Requests check rank, room and waiting
 * time before they write, and promote keeps the higher posts to one holder. The hooks at the end
 * keep the offline times and repeat the news to clients that come back.
 */
import { pb } from '#pb';
import {
  BuildingType,
  GuildChange,
  GuildEditType,
  GuildPosition,
} from '../../../../src/social/guild/guildCodes';
import { gameConf } from '../../../tables/content/settings/gameConf';
import { combat, powerChanged } from '../../core/hero';
import { rivalOf } from '../../core/rankings';
import type { Feature } from '../../feature';
import type { GameServer } from '../../gameServer';
import { Refusal } from '../../handlers';
import type { Player } from '../../player';
import { stacksIn } from '../../stacks';
import { sendMail } from '../mail';
import { donationsLeft, noteShown } from './buildings';
import {
  addApplicants,
  addRobots,
  badgeOf,
  chairmanOf,
  dissolve,
  type Guild,
  guildLedBy,
  guildOf,
  guildsOn,
  infoOf,
  membershipOf,
  newGuild,
  ownGuild,
  positionOf,
  renewScreens,
  tellMembership,
  userOf,
} from './guilds';

/**
 * Counted from leaving or being sent away, before the player may join or found a guild again.
 */
const restSeconds = 120 * 60;
/**
 * Runs after a challenge for the chair whether it was won or lost.
 */
const raceRestSeconds = 10 * 60;
/** Until a robot who leads a guild has read an application. */
const readingSeconds = 60;
const longestNotice = 70;
/**
 * One to five Chinese characters from this range; an empty name, Latin letters, digits and spaces
 * all fail.
 */
const isName = (name: string): boolean => /^[\u4e00-\u9fa5]{1,5}$/.test(name);

const raceOf = () => ({ restsUntil: 0 });

// ---------------------------------------------------------------- in and out

const roomIn = ({ levels }: Guild): number => 20 + 5 * levels[BuildingType.HALL]!;
/**
 * Tests for at least, not exactly, since absorb can bring a guild above its limit. A hall of level
 * 3 gives 20 + 5 * 3 = 35 places.
 */
const isFull = (guild: Guild): boolean => guild.members.size >= roomIn(guild);

function checkFree(player: Player): void {
  if (guildOf(player)) throw new Refusal(1, '您已加入行会');
  // Rounded up, so that a single second left still counts as a minute and refuses. Someone who
  // left 30 minutes ago has 7200 - 1800 = 5400 seconds to go and reads 90.
  const minutes = Math.ceil((player.part(membershipOf).leftAt + restSeconds - player.clock.nowSeconds) / 60);
  if (minutes > 0) throw new Refusal(1, `退出行会后需等待，还剩${minutes}分钟`);
}

/**
 * Both limits must be met; a value equal to the limit is enough.
 */
function suits(player: Player, { setting }: Guild): boolean {
  return player.level >= setting.applyLvl && combat(player) >= setting.applyCombat;
}

/** Officers may have the list of applicants open. */
function withdraw(player: Player, guild: Guild): void {
  // The delete is true only if there was an application, so officers' screens are not renewed for
  // nothing.
  if (guild.applicants.delete(player.userId)) renewScreens(player, guild, GuildPosition.VICE_CHAIRMAN);
}

/** The member hears of it before the answer comes. */
function admit(player: Player, guild: Guild, rank: number = GuildPosition.MEMBER): void {
  // Checks neither room nor waiting time nor conditions; callers must have done so where they
  // matter.
  const { userId: id, clock } = player;
  // Whoever has found a guild no longer waits at the others, nor at this one.
  for (const other of guildsOn(player)) withdraw(player, other);
  // Zero stands for being online. A player without a session, say one approved while away, starts
  // with the present time instead.
  const offlineAt = player.session ? 0 : clock.nowSeconds;
  guild.members.set(id, { id, position: rank, donatePoint: 0, donateCount: 0, offlineAt });
  // Written before the two calls below, so that the news and the power already rest on the new
  // membership.
  Object.assign(player.part(membershipOf), {
    guildId: guild.id,
    joinedAt: clock.nowSeconds,
    hasJoined: true,
  });
  tellMembership(player, GuildChange.JOINED);
  powerChanged(player); // the guild's buff is his now
}

/**
 * Used for leaving and for being sent away; the type is kept as farewell, so that a client that
 * missed the news can be told on its return.
 */
function release(player: Player, guild: Guild, type: number): void {
  // Must come before the search for an heir, or the one who leaves could inherit the guild.
  guild.members.delete(player.userId);
  Object.assign(player.part(membershipOf), { guildId: 0, leftAt: player.clock.nowSeconds, farewell: type });
  tellMembership(player, type, guild);
  powerChanged(player);
  // Lower numbers stand higher, so the first after sorting has the best post. Among equals the
  // order of the map decides, as the sort is stable.
  const [heir] = [...guild.members.values()].sort((one, other) => one.position - other.position);
  // The last one out ends the guild. Otherwise the heir moves up only if the chair has become
  // empty.
  if (!heir) dissolve(player.server, guild);
  else if (!chairmanOf(guild)) promote(player, guild, heir.id, GuildPosition.CHAIRMAN);
}

/** A guild that has lost a war for it becomes part of the other. Players come along even where it is full. */
export function absorb(server: GameServer, winner: Guild, loser: Guild): void {
  // Money and members of the loser are read after this call, so dissolving must leave both in
  // place.
  dissolve(server, loser);
  winner.money += loser.money;
  for (const [id, member] of loser.members) {
    const player = server.players.get(id);
    // Players are admitted without a look at the room; robots get a place only while there is one.
    if (player) admit(player, winner);
    // For a player this replaces the fresh entry from admit, so that his donations are carried
    // over. Everyone arrives as a simple member, which keeps the winner's chairman the only one.
    if (player || !isFull(winner)) winner.members.set(id, { ...member, position: GuildPosition.MEMBER });
  }
}

/** Only simple membership is for many. */
function promote({ server }: Player, guild: Guild, id: number, rank: number): void {
  // Looks for whoever has the post now. If a vice chairman is made chairman, the old chairman
  // becomes a simple member and the post of vice chairman is left empty.
  const holder = [...guild.members.values()].find((member) => member.position === rank);
  if (holder && rank !== GuildPosition.MEMBER && holder.id !== id) {
    holder.position = GuildPosition.MEMBER;
    tell(holder.id);
  }
  // The id must belong to a member, which callers make sure of beforehand.
  guild.members.get(id)!.position = rank;
  tell(id);
  function tell(userId: number): void {
    const player = server.players.get(userId);
    if (player) tellMembership(player, GuildChange.POSITION);
  }
}

/** Robots who lead a guild answer after a while, as people do. */
function readApplications(player: Player): void {
  // Called when the list of guilds is loaded, so that is the moment at which a waiting player gets
  // in.
  if (guildOf(player)) return;
  const { server, userId, clock } = player;
  // Takes the first guild that is led by a robot, has room and has had the application for a
  // minute: applied at second 1000, he is accepted from 1060 on.
  const guild = guildsOn(player).find((it) => {
    const leader = chairmanOf(it);
    const since = it.applicants.get(userId);
    return (
      leader &&
      !server.players.has(leader.id) &&
      since &&
      clock.nowSeconds >= since + readingSeconds &&
      !isFull(it)
    );
  });
  if (guild) admit(player, guild);
}

/** What anybody would take: the smallest first, so that all grow. */
function anyGuildFor(player: Player): Guild {
  // Leaves out guilds where a real player would have to approve first, because this way of joining
  // has to succeed at once.
  const open = guildsOn(player)
    .filter((guild) => !isFull(guild) && suits(player, guild))
    .filter((guild) => guild.setting.applyAutoAgree || !player.server.players.has(chairmanOf(guild)!.id))
    .sort((one, other) => one.members.size - other.members.size);
  if (!open[0]) throw new Refusal(1, '暂无可加入的行会');
  return open[0];
}

/**
 * An id that is no longer on the list is passed over, so duplicates do no harm.
 */
function decide(player: Player, guild: Guild, id: number, isWelcome: boolean): void {
  if (!guild.applicants.has(id)) return;
  // Thrown before the delete, so the applicant stays on the list and can be accepted once there is
  // room.
  if (isWelcome && isFull(guild)) throw new Refusal(1, '行会人数已满');
  guild.applicants.delete(id);
  if (!isWelcome) return;
  const applicant = player.server.players.get(id);
  // A player who has found another guild meanwhile is just dropped from the list. A robot has no
  // part of his own to keep, so the entry in the map is all he needs.
  if (applicant && !guildOf(applicant)) admit(applicant, guild);
  else if (!applicant)
    guild.members.set(id, {
      id,
      position: GuildPosition.MEMBER,
      donatePoint: 0,
      donateCount: 0,
      offlineAt: 0,
    });
}

// ---------------------------------------------------------------- the chair

const strengthOf = ({ server }: Player, id: number): number => {
  // Robots are looked up in the rankings; one who is not found there counts as 0.
  const player = server.players.get(id);
  return player ? combat(player) : Number(rivalOf(id)?.combat ?? 0);
};

/** The stronger one wins; the weaker one hardly ever. */
const winsAgainst = (player: Player, id: number): boolean =>
  combat(player) >= strengthOf(player, id) || player.clock.chance() < 0.05;

export const membership: Feature = {
  answers: {
    GuildLoadReq(_, player) {
      // Comes first, so that the list below already shows a guild that has just accepted him.
      readApplications(player);
      const guilds = guildsOn(player);
      return new pb.GuildLoadAck({
        guilds: guilds.map((guild) => infoOf(player.server, guild)),
        isFirstJoin: !player.part(membershipOf).hasJoined,
        appliedIds: guilds.filter(({ applicants }) => applicants.has(player.userId)).map(({ id }) => id),
      });
    },

    GuildCreateReq({ name }, player) {
      checkFree(player);
      if (!isName(name)) throw new Refusal(1, '行会名称不符合规则');
      if (guildsOn(player).some((guild) => guild.name === name)) throw new Refusal(1, '行会名称已被使用');
      // Paid after the checks of name and waiting time, so a refusal there costs nothing.
      const goodsChanges = player.take(...stacksIn(gameConf.buildGuild));
      const guild = newGuild(player.server, player.serverId, name);
      admit(player, guild, GuildPosition.CHAIRMAN);
      addApplicants(player.server, guild);
      return new pb.GuildCreateAck({ guildInfo: infoOf(player.server, guild), goodsChanges });
    },

    GuildApplyReq({ id, undo, oneKey }, player) {
      // With oneKey the id is ignored and the server picks the guild.
      const guild = oneKey ? undefined : guildsOn(player).find((it) => it.id === id);
      // Answered before checkFree, so an application can be taken back even during the waiting
      // time.
      if (undo) {
        if (guild) withdraw(player, guild);
        return new pb.GuildApplyAck();
      }
      checkFree(player);
      // Has to be read before admit, which sets hasJoined and would make the first join look like
      // a later one.
      const isFirst = !player.part(membershipOf).hasJoined;
      if (oneKey) {
        admit(player, anyGuildFor(player));
        const rewards = isFirst ? stacksIn(gameConf.randomJoinGuildReward) : [];
        return new pb.GuildApplyAck({ isAgree: true, goodsChanges: player.give(...rewards) });
      }
      if (!guild) throw new Refusal(1, '该行会已解散');
      if (!suits(player, guild)) throw new Refusal(1, '未达到该行会的加入条件');
      if (isFull(guild)) throw new Refusal(1, '行会人数已满');
      const isAgree = guild.setting.applyAutoAgree === true;
      if (isAgree) admit(player, guild);
      else if (guild.applicants.has(player.userId)) throw new Refusal(1, '已申请，请耐心等待');
      else {
        // The time is stored because readApplications measures the robot leader's delay from it.
        guild.applicants.set(player.userId, player.clock.nowSeconds);
        renewScreens(player, guild, GuildPosition.VICE_CHAIRMAN);
      }
      return new pb.GuildApplyAck({ isAgree });
    },

    GuildOpenReq(_, player) {
      const guild = guildOf(player);
      // A client that comes back asks before it has heard that he was sent away.
      if (!guild) return new pb.GuildOpenAck();
      const { coins, ingots } = donationsLeft(player);
      noteShown(player, guild);
      return new pb.GuildOpenAck({
        guildInfo: infoOf(player.server, guild),
        remainSilverTimes: coins,
        remainGoldTimes: ingots,
        raceChairmanAt: player.part(raceOf).restsUntil,
      });
    },

    GuildEditReq({ type, value, guildSetting }, player) {
      // Conditions for joining are open to the vice chairman as well; name and notice are left to
      // the chairman.
      const guild = guildLedBy(
        player,
        type === GuildEditType.SETTING ? GuildPosition.VICE_CHAIRMAN : GuildPosition.CHAIRMAN,
      );
      if (type === GuildEditType.NAME) {
        if (!isName(value)) throw new Refusal(1, '行会名称不符合规则');
        // His own guild is left out, so saving an unchanged name is not refused.
        if (guildsOn(player).some((it) => it !== guild && it.name === value))
          throw new Refusal(1, '行会名称已被使用');
        guild.name = value;
      } else if (type === GuildEditType.NOTICE) {
        if (value.length > longestNotice) throw new Refusal(1, '公告过长');
        guild.notice = value;
      } else if (type === GuildEditType.SETTING && guildSetting) {
        const { applyLvl, applyCombat, applyAutoAgree } = guildSetting;
        if (applyLvl < 0 || applyCombat < 0) throw new Refusal(1, '数量有误');
        guild.setting = { applyLvl, applyCombat, applyAutoAgree };
      }
      if (type !== GuildEditType.SETTING) renewScreens(player, guild);
      return new pb.GuildEditAck({ guildInfo: infoOf(player.server, guild) });
    },

    GuildLoadMembersReq(_, player) {
      const guild = ownGuild(player);
      const members = [...guild.members.values()].map(({ id, ...member }) => ({
        ...member,
        user: userOf(player.server, guild, id),
      }));
      return new pb.GuildLoadMembersAck({ members });
    },

    GuildLoadApplyReq(_, player) {
      const guild = guildLedBy(player);
      const users = [...guild.applicants.keys()].map((id) => ({ user: userOf(player.server, guild, id) }));
      return new pb.GuildLoadApplyAck({ users });
    },

    GuildApproveReq({ approve, ids, isAll }, player) {
      const guild = guildLedBy(player);
      // With two places free and five accepted, the first two get in, the third throws, and three
      // stay on the list. The officers' screens must show that too.
      try {
        for (const id of isAll ? [...guild.applicants.keys()] : ids) decide(player, guild, id, approve);
      } finally {
        // Also when only some of them have found room.
        renewScreens(player, guild, GuildPosition.VICE_CHAIRMAN);
      }
      return new pb.GuildApproveAck();
    },

    /** The own id leaves; others can be sent away by those who stand above them. */
    GuildKickReq({ id }, player) {
      const guild = ownGuild(player);
      // Asked before the rank, as a simple member may leave too.
      if (id === player.userId) {
        release(player, guild, GuildChange.LEFT);
        return new pb.GuildKickAck();
      }
      guildLedBy(player);
      const rank = positionOf(guild, id);
      if (!rank) throw new Refusal(1, '该玩家不在行会中');
      // Lower numbers stand higher, so equals cannot send each other away, and the chair never
      // falls empty here.
      if (rank <= positionOf(guild, player.userId)) throw new Refusal(1, '权限不足');
      const member = player.server.players.get(id);
      if (member) release(member, guild, GuildChange.EXPELLED);
      else guild.members.delete(id);
      // Those who are online have been told by release; the mail is for players who are away.
      if (member && !member.session) sendMail(member, '行会通知', `您已被移出${guild.name}。`);
      return new pb.GuildKickAck();
    },

    GuildAssignReq({ id, position: rank }, player) {
      const guild = guildLedBy(player, GuildPosition.CHAIRMAN);
      // The chairman cannot change his own post, which would leave the guild without a leader. He
      // hands it over by naming another, and promote then makes him a simple member.
      if (!positionOf(guild, id) || id === player.userId) throw new Refusal(1, '该玩家不在行会中');
      if (!Number.isInteger(rank) || rank < GuildPosition.CHAIRMAN || rank > GuildPosition.MEMBER)
        throw new Refusal(1, '职位有误');
      promote(player, guild, id, rank);
      return new pb.GuildAssignAck({ success: true });
    },

    GuildRaceChairmanReq({ chairmanId }, player) {
      const guild = ownGuild(player);
      const race = player.part(raceOf);
      const { clock, userId } = player;
      const chairman = chairmanOf(guild);
      if (!chairman || chairman.id === userId) throw new Refusal(1, '您已是会长');
      // The client names the chairman it was shown. If the chair has changed hands since, he is
      // refused before paying.
      if (chairman.id !== chairmanId) throw new Refusal(1, '会长已更换');
      if (clock.nowSeconds < race.restsUntil) throw new Refusal(1, '冷却中');
      // Price and waiting time are settled before the outcome is known, so a defeat costs as much
      // as a victory.
      const goodsChanges = player.take(...stacksIn(gameConf.guildLeaderCost));
      race.restsUntil = clock.nowSeconds + raceRestSeconds;
      // Equal combat is enough for the challenger; a weaker one still wins when the chance drawn
      // is below 0.05.
      const success = winsAgainst(player, chairmanId);
      if (success) promote(player, guild, userId, GuildPosition.CHAIRMAN);
      const former = player.server.players.get(chairmanId);
      if (success && former)
        sendMail(former, '行会通知', `${player.nickName}挑战成功，接任了${guild.name}的会长。`);
      return new pb.GuildRaceChairmanAck({ success, goodsChanges });
    },
  },

  login(player) {
    const { guildId = 0, guildName = '', guildPosition = 0 } = badgeOf(player);
    const { joinedAt } = player.part(membershipOf);
    return { selfGuildId: guildId, nowGuildName: guildName, guildPosition, guildJoinAt: joinedAt };
  },

  /** A client that was cut off may have missed that he was accepted or sent away. */
  returned(player) {
    // Members get their present post again; for others the last farewell is repeated, if there was
    // one.
    const { farewell } = player.part(membershipOf);
    if (guildOf(player)) tellMembership(player, GuildChange.POSITION);
    else if (farewell) tellMembership(player, farewell);
  },

  entered(player) {
    const member = guildOf(player)?.members.get(player.userId);
    if (member) member.offlineAt = 0;
  },
  left(player) {
    const member = guildOf(player)?.members.get(player.userId);
    if (member) member.offlineAt = player.clock.nowSeconds;
  },

  newDay(player) {
    const guild = guildOf(player);
    // Asking for the chairman keeps it to one round of applicants, however many members have a new
    // day.
    if (guild && chairmanOf(guild)?.id === player.userId) addApplicants(player.server, guild);
  },

  /** He leads a guild of his own, with some who want to join. */
  master(player) {
    const names = new Set(guildsOn(player).map(({ name }) => name));
    // Takes the first name still free on this server, and the last one if all four are in use.
    const name = ['云岚盟', '听雪楼', '揽月阁', '青鸾殿'].find((it) => !names.has(it)) ?? '逍遥游';
    const guild = newGuild(player.server, player.serverId, name);
    Object.assign(guild, { notice: '同心同德，共守云岚。每日请记得捐献与领取宝箱！', money: 36_000 });
    for (const type of Object.values(BuildingType)) guild.levels[type] = 1 + type;
    admit(player, guild, GuildPosition.CHAIRMAN);
    addRobots(player.server, guild, 9, 30, 8);
    addApplicants(player.server, guild, 5);
  },
};
