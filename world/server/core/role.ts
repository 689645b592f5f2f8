/*
 * Handles a role from its naming to its first equipment, and gives the client its record on
 * loading. That record is merged from the login part of every feature, this one included. Loading
 * also marks the session through hasLoaded, whose pushes wait until the answer has been made. A
 * client that returns without loading gets its bag and its properties as pushes instead.
 */
import { pb } from '#pb';
import type { MessageInit } from '../../../src/net/messageClasses';
import { propId } from '../../../src/shell/constants/propId';
import { equipmentId } from '../../tables/content/equipment';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { hasLoaded } from './entry';
import { combat, displayOf, heroChange } from './hero';
import { randomName } from './names';
import { serverInfo } from './serverList';

const nameTaken = 21;
const nameRefused = 22;
const longestAvatar = 500;
const longestName = 14;
/** Signs of markup, and the dot that parts a name from its server. */
const unfit = /[&"<>.\s]/;

export const role: Feature = {
  answers: {
    RoleGetRandomNameReq({ sex }, player) {
      // All 20 candidates are made first, then the first free one is taken. If none is free, the
      // answer has succeeded false and an empty name.
      const free = Array.from({ length: 20 }, () => randomName(player.clock, sex)).find(
        (name) => !isTaken(name, player),
      );
      return new pb.RoleGetRandomNameAck({ succeeded: free !== undefined, name: free ?? '' });
    },

    CreateUserReq({ nickName, sex, avatar }, player) {
      const name = nickName.trim();
      // Only a role without a name can be set up. A repeated request changes nothing and gets the
      // stored name and sex back.
      if (player.nickName === '') {
        if (!isFitName(name)) return new pb.CreateUserAck({ failCode: nameRefused });
        if (isTaken(name, player)) return new pb.CreateUserAck({ failCode: nameTaken });
        checkAvatar(avatar);
        // Reached only after all checks, so a refused request leaves the role untouched. Any sex
        // other than 1 is stored as 0.
        Object.assign(player, { nickName: name, sex: sex === 1 ? 1 : 0, avatar });
      }
      return new pb.CreateUserAck({
        user: { userid: player.userId, nickName: player.nickName, sex: player.sex },
      });
    },

    LoadUserInfoReq(_, player) {
      hasLoaded(player);
      return new pb.EnterGameAck({
        ts: player.clock.nowSeconds,
        kingdom: 1,
        openServerTime: serverInfo(player.serverId, '', player.clock).openTime,
        user: loginRecordOf(player),
      });
    },

    /** How much of the first story a new role has seen. */
    StepReq({ step }, player) {
      player.storyStep = step;
    },

    RoleSetProfileReq({ avatar }, player) {
      checkAvatar(avatar);
      player.avatar = avatar;
    },

    /** Sent once, when a new role opens its eyes. */
    NewRoleGuideReq(_, player) {
      if (!player.isNew) return new pb.NewRoleGuideAck();
      // Cleared before the goods are given, so a second request ends at the check above and brings
      // none.
      player.isNew = false;
      return new pb.NewRoleGuideAck({ goods: player.give(...firstEquipment) });
    },
  },

  login: (player) => ({
    userid: player.userId,
    nickName: player.nickName,
    sex: player.sex,
    avatar: player.avatar,
    createTime: player.createdAt,
    isNew: player.isNew,
    step: player.storyStep,
    level: player.level,
    userProps: new Map([...player.props, [propId.power, combat(player)]]),
    display: displayOf(player),
    openTime: { 1: serverInfo(player.serverId, '', player.clock).openTime },
  }),

  entered: (player) => player.push(heroChange(player)),
  // Where a client returns, this runs before entered, so the bag is pushed ahead of the role's
  // properties.
  returned: (player) => player.push(new pb.BagForceNtf({ goods: player.belongings })),
};

export function checkAvatar(avatar: string): void {
  if (avatar.length > longestAvatar) throw new Refusal(1, '头像地址过长');
}

const firstEquipment: readonly Stack[] = [1, 3, 8].map((part) => [equipmentId(part, 1, 1), 1]);

/**
 * Spreading the name counts code points, so a rare character stored as two UTF-16 units counts
 * once towards the 14.
 */
export const isFitName = (name: string): boolean =>
  name !== '' && [...name].length <= longestName && !unfit.test(name);

/**
 * Compares exactly, upper and lower case included, and only within one server: the same name may
 * exist on another.
 */
export function isTaken(name: string, { server, serverId }: Player): boolean {
  return [...server.players.values()].some((other) => other.serverId === serverId && other.nickName === name);
}

/** All that a client learns about its own player, from whatever feature knows it. */
function loginRecordOf(player: Player): MessageInit<pb.UserLoginInfo> {
  const record: MessageInit<pb.UserLoginInfo> = {};
  for (const { login } of player.server.features) {
    const fields = login?.(player) ?? {};
    const twice = Object.keys(fields).find((field) => field in record);
    // Object.assign would let the later feature silently replace the earlier one's value, so a
    // field told twice, such as level, stops the load with an error.
    if (twice) throw new Error(`Two features tell ${twice}`);
    Object.assign(record, fields);
  }
  return record;
}
