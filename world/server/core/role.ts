import { pb } from '#pb';
import { equipmentId } from '../../tables/content/equipment';
import { type Handlers, Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { heroChange } from './hero';
import { loginRecord } from './loginRecord';
import { randomName } from './names';
import { serverInfo } from './serverList';

const nameTaken = 21;
const nameRefused = 22;
const longestAvatar = 500;

export const role: Handlers = {
  RoleGetRandomNameReq({ sex }, player) {
    const free = Array.from({ length: 20 }, () => randomName(player.clock, sex)).find(
      (name) => !isTaken(name, player),
    );
    return new pb.RoleGetRandomNameAck({ succeeded: free !== undefined, name: free ?? '' });
  },

  CreateUserReq({ nickName, sex, avatar }, player) {
    const name = nickName.trim();
    if (player.nickName === '') {
      if (name === '' || [...name].length > 12) return new pb.CreateUserAck({ failCode: nameRefused });
      if (isTaken(name, player)) return new pb.CreateUserAck({ failCode: nameTaken });
      Object.assign(player, { nickName: name, sex: sex === 1 ? 1 : 0, avatar });
    }
    return new pb.CreateUserAck({
      user: { userid: player.userId, nickName: player.nickName, sex: player.sex },
    });
  },

  LoadUserInfoReq(_, player) {
    setImmediate(() => {
      player.push(heroChange(player));
      pushPieces(player);
    });
    return new pb.EnterGameAck({
      ts: player.clock.nowSeconds,
      kingdom: 1,
      openServerTime: serverInfo(player.serverId, '', player.clock).openTime,
      user: loginRecord(player),
    });
  },

  /** How much of the first story a new role has seen. */
  StepReq({ step }, player) {
    player.storyStep = step;
  },

  RoleSetProfileReq({ avatar }, player) {
    if (avatar.length > longestAvatar) throw new Refusal(1, '头像地址过长');
    player.avatar = avatar;
  },

  /** Sent once, when a new role opens its eyes. */
  NewRoleGuideReq(_, player) {
    if (!player.isNew) return new pb.NewRoleGuideAck();
    player.isNew = false;
    return new pb.NewRoleGuideAck({ goods: player.give(...firstEquipment) });
  },
};

/** Runes, heirlooms and trigrams come in lists of their own. */
function pushPieces(player: Player): void {
  const { zodiacs, inheritEquips, gossips } = player.pieces;
  if (zodiacs.length) player.push(new pb.ZodiacRuneNtf({ zodiacs }));
  if (inheritEquips.length) player.push(new pb.InheritBagNtf({ inheritEquips }));
  if (gossips.length) player.push(new pb.GossipNtf({ gossips }));
}

const firstEquipment: readonly Stack[] = [1, 3, 8].map((part) => [equipmentId(part, 1, 1), 1]);

function isTaken(name: string, { server, serverId }: Player): boolean {
  return [...server.players.values()].some((other) => other.serverId === serverId && other.nickName === name);
}
