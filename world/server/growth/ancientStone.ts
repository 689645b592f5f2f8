import { pb } from '#pb';
import { rowsOf } from '../../tables/build';
import { rowWith } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import type { Row } from '../../tables/rows';
import type { Clock } from '../clock';
import { needModule } from '../events/meets';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Stack } from '../player';

const stoneOf = () => ({ experience: 0 });
const mostAtOnce = 100;
/** Chance of each item that the stone gives back something of its pool, besides the item's own reward. */
const luck = 0.2;

/** The pool of the level on which the stone works now; the last one never ends. */
function poolAt(experience: number): readonly number[] {
  const rows = [...rowsOf('ancientStone').values()];
  return (rows.find(({ stoneExp }) => stoneExp! > experience) ?? rows.at(-1)!).showItems!;
}

/** Pours the items in one by one: what they bring, and the experience of the stone after them. */
function pour(experience: number, offerings: readonly Row<'ancientStoneItem'>[], clock: Clock) {
  const gains: Stack[] = [];
  for (const { addExp, reward } of offerings) {
    const pool = poolAt(experience);
    gains.push(reward!);
    if (clock.chance() < luck) gains.push([pool[clock.between(0, pool.length - 1)]!, 1]);
    experience += Number(addExp);
  }
  return { experience, gains };
}

export const ancientStone: Feature = {
  answers: {
    LoadAncientStoneReq: (_, player) =>
      new pb.LoadAncientStoneAck({ stoneExp: player.part(stoneOf).experience }),

    DevoteSoulDebrisReq({ items }, player) {
      needModule(player, moduleId.shanggujiezhen);
      if (items.length === 0) throw new Refusal(1, '请添加提交道具');
      const offerings = items.flatMap(({ index, count }) => {
        const row = rowWith('ancientStoneItem', 'itemId', index);
        if (!row || count < 1 || count > mostAtOnce) throw new Refusal(1, '此物不能注入');
        return Array.from({ length: Number(count) }, () => row);
      });
      const stone = player.part(stoneOf);
      const { experience, gains } = pour(stone.experience, offerings, player.clock);
      const goodsChanges = player.trade({
        costs: items.map(({ index, count }): Stack => [index, Number(count)]),
        gains,
      });
      stone.experience = experience;
      return new pb.DevoteSoulDebrisAck({ stoneExp: experience, goodsChanges });
    },
  },

  master(player) {
    player.part(stoneOf).experience = 1500;
    const items = [...rowsOf('ancientStoneItem').values()];
    player.give(...items.map(({ itemId }, index): Stack => [itemId!, 160 - 30 * index]));
  },
};
