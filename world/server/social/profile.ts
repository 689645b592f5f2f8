/*
 * Checks names, changes a player's name, sex and portrait, and redeems codes. What it remembers
 * for each player is kept in the part made by `profileOf`: whether he has changed anything yet,
 * which decides the price and is told at login, and the codes he has used.
 */
import { pb } from '#pb';
import { gameConf } from '../../tables/content/settings/gameConf';
import { item } from '../../tables/itemIds';
import { looksChanged } from '../core/hero';
import { checkAvatar, isFitName, isTaken } from '../core/role';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Stack } from '../player';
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

export const profile: Feature = {
  answers: {
    /** Only the words in it: who has the name already is told when it is asked for. */
    RoleCheckNameReq: ({ name }) => new pb.RoleCheckNameAck({ succeeded: isFitName(name) }),

    AlterPlayerInfoReq({ nickName, sex, avatar }, player) {
      // Skipped for an unchanged name, so that sex or portrait can be changed alone.
      if (nickName !== player.nickName) {
        if (!isFitName(nickName)) throw new Refusal(1, '该昵称不可用');
        if (isTaken(nickName, player)) throw new Refusal(1, '该昵称已被使用');
      }
      checkAvatar(avatar);
      const profile = player.part(profileOf);
      // The first change is free and leaves `goodsChanges` undefined. The flag is set only after
      // the checks and the payment, so a refusal there doesn't use up the free change.
      const goodsChanges = profile.hasChanged ? player.take(...price) : undefined;
      profile.hasChanged = true;
      Object.assign(player, { nickName, sex: sex === 1 ? 1 : 0, avatar });
      // Runs only after this handler has returned its answer.
      setImmediate(looksChanged, player);
      return new pb.AlterPlayerInfoAck({ goodsChanges, nickname: nickName, sex: player.sex, avatar });
    },

    CdKeyUseReq({ cdkey }, player) {
      // " qixia888" becomes "QIXIA888". Keys of `codes` must therefore be in capitals, and another
      // spelling doesn't count as a new code.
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
