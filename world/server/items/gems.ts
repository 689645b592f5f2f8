import { pb } from '#pb';
import { gemId } from '../../tables/content/items';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { powerChanged, sum } from '../core/hero';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { wornAt } from './worn';

const slotsOfPosition = 4;

function ownGem(player: Player, id: number): pb.Gem {
  const gem = player.pieces.gems.get(id);
  if (!gem) throw new Refusal(1, '没有这颗宝石');
  return gem;
}

export const gems: Feature = {
  answers: {
    /** The gem that was there returns to the bag. */
    GemMosaicReq({ id, pos }, player) {
      const gem = ownGem(player, id);
      const slot = pos & 0xffff;
      wornAt(player, pos >> 16);
      if (slot < 1 || slot > slotsOfPosition) throw new Refusal(1, '不能镶嵌在这里');
      const before = [...player.pieces.gems.values()].filter((other) => other.pos === pos && other !== gem);
      for (const other of before) other.pos = 0;
      gem.pos = pos;
      powerChanged(player);
      return new pb.GemMosaicAck({ gemList: [...before, gem] });
    },

    GemLockReq({ id, isLock }, player) {
      const gem = ownGem(player, id);
      gem.lock = isLock ? 1 : 0;
      return new pb.GemLockAck({ gem });
    },

    GemSmeltReq({ Ids }, player) {
      const chosen = [...new Set(Ids)].map((id) => ownGem(player, id));
      if (chosen.some(({ pos, lock }) => pos || lock)) throw new Refusal(1, '已镶嵌或锁定的宝石不能分解');
      const gains = chosen.flatMap(({ itemIdx }) => findRow('GemStones', itemIdx)!.reward as Stack[]);
      const goodsChange = player.trade({ usedUp: chosen.map(({ id }) => id), gains });
      return new pb.GemSmeltAck({ goodsChange });
    },
  },

  master(player) {
    for (const kind of [1, 2, 3, 4]) player.give([gemId(kind, 3), 2], [gemId(kind, 6), 1]);
    for (const [index, gem] of [...player.pieces.gems.values()].slice(0, 3).entries())
      gem.pos = (1 << 16) + index + 1;
  },

  power(player) {
    const inlaid = [...player.pieces.gems.values()].filter(({ pos }) => pos > 0);
    const properties = inlaid.map(({ itemIdx }) => findRow('GemStones', itemIdx)?.property ?? {});
    return { [moduleId.gemstone]: Object.fromEntries(sum(properties)) };
  },
};
