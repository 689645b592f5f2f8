import { pb } from '#pb';
import { gameConf } from '../../tables/content/settings/gameConf';
import { item } from '../../tables/itemIds';
import { looksChanged } from '../core/hero';
import { checkAvatar, isFitName, isTaken } from '../core/role';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { stacksIn } from '../stacks';

const price = stacksIn(gameConf.alterInfoCost);

/** What each code brings, once for each player. */
const codes: Readonly<Record<string, readonly Stack[]>> = {
  QIXIA888: [
    [item.gold, 50_000],
    [item.boundIngot, 100],
  ],
  YUNLAN666: [[item.refineStone, 20]],
};

const profileOf = () => ({ hasChanged: false, usedCodes: new Set<string>() });

const isFit = (name: string, player: Player): boolean => isFitName(name) && !isTaken(name, player);

export const profile: Feature = {
  answers: {
    RoleCheckNameReq: ({ name }, player) => new pb.RoleCheckNameAck({ succeeded: isFit(name, player) }),

    AlterPlayerInfoReq({ nickName, sex, avatar }, player) {
      if (nickName !== player.nickName && !isFit(nickName, player)) throw new Refusal(1, '该昵称不可用');
      checkAvatar(avatar);
      const profile = player.part(profileOf);
      const goodsChanges = profile.hasChanged ? player.take(...price) : undefined;
      profile.hasChanged = true;
      Object.assign(player, { nickName, sex: sex === 1 ? 1 : 0, avatar });
      setImmediate(looksChanged, player);
      return new pb.AlterPlayerInfoAck({ goodsChanges, nickname: nickName, sex: player.sex, avatar });
    },

    CdKeyUseReq({ cdkey }, player) {
      const code = cdkey.trim().toUpperCase();
      const { usedCodes } = player.part(profileOf);
      const goods = Object.hasOwn(codes, code) ? codes[code]! : null;
      if (!goods) throw new Refusal(1, '兑换码无效');
      if (usedCodes.has(code)) throw new Refusal(1, '该兑换码已使用');
      usedCodes.add(code);
      return new pb.CdKeyUseAck({ goodsChanges: player.give(...goods) });
    },
  },

  login: (player) => ({ isAlter: player.part(profileOf).hasChanged }),
};
