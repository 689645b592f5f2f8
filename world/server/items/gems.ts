/*
 * Sets gems into the slots of equipment positions, raises those slots, and locks or smelts gems. A
 * gem's own `pos` is the sole record of where it sits, with 0 for the bag, while slot levels are
 * kept apart by slot id and so outlast a change of gem. Power joins the two: each set gem adds its
 * own properties and those for its slot's level.
 */
import { pb } from '#pb';
import { gemId, gemKinds, topSlotLevel } from '../../tables/content/items';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { powerChanged, sum } from '../core/hero';
import type { Feature, Properties } from '../feature';
import { Refusal } from '../handlers';
import { climb } from '../ladder';
import type { Player } from '../player';
import { wornAt } from './worn';

const slotsOfPosition = 4;

function ownGem(player: Player, id: number): pb.Gem {
  const gem = player.pieces.gems.get(id);
  if (!gem) throw new Refusal(1, '没有这颗宝石');
  return gem;
}

/** Levels by slot id; a slot that was never raised is missing. */
const slotLevelsOf = (): Record<number, number> => ({});

/**
 * A slot id packs the position above the low 16 bits and the slot below: 65537 is position 1, slot
 * 1. The result of `wornAt` is dropped, so that call matters only when it throws.
 */
function checkSlot(player: Player, slotId: number): void {
  const slot = slotId & 0xffff;
  wornAt(player, slotId >> 16);
  if (slot < 1 || slot > slotsOfPosition) throw new Refusal(1, '不能镶嵌在这里');
}

const gemIn = (player: Player, slotId: number): pb.Gem | undefined =>
  [...player.pieces.gems.values()].find(({ pos }) => pos === slotId);

export const gems: Feature = {
  answers: {
    GemListReq: (_, player) =>
      new pb.GemListAck({
        GemList: [...player.pieces.gems.values()],
        gemSlotList: Object.entries(player.part(slotLevelsOf)).map(([pos, level]) => ({
          pos: Number(pos),
          level,
        })),
      }),

    GemSlotLevelUpReq({ pos }, player) {
      checkSlot(player, pos);
      if (!gemIn(player, pos)) throw new Refusal(1, '请先镶嵌宝石');
      const levels = player.part(slotLevelsOf);
      // A slot that was never raised counts as level 1, and `climb` needs a number to start from.
      levels[pos] ??= 1;
      const { level, goods } = climb(player, levels, pos, (next) => {
        // The step to `next` is priced by the row of the level being left: reaching level 2 reads
        // row 1. A row without costs yields undefined, which offers no further step.
        const costs = findRow('GemStoneSlots', next - 1)?.consume;
        return costs?.length ? { costs } : undefined;
      });
      return new pb.GemSlotLevelUpAck({ level, goodsChange: goods });
    },

    /** The gem that was there returns to the bag. */
    GemMosaicReq({ id, pos }, player) {
      const gem = ownGem(player, id);
      checkSlot(player, pos);
      const before = gemIn(player, pos);
      // The old gem is cleared before the new one is placed. When both are the same gem, the next
      // line puts its `pos` back, and the answer then lists it once. A gem coming from another
      // slot leaves that one empty, as it has a single `pos`.
      if (before) before.pos = 0;
      gem.pos = pos;
      powerChanged(player);
      return new pb.GemMosaicAck({ gemList: before && before !== gem ? [before, gem] : [gem] });
    },

    GemLockReq({ id, isLock }, player) {
      const gem = ownGem(player, id);
      gem.lock = isLock ? 1 : 0;
      return new pb.GemLockAck({ gem });
    },

    GemSmeltReq({ Ids }, player) {
      // Repeated ids are merged, or one gem would yield its reward several times. An unknown id
      // refuses the whole request.
      const chosen = [...new Set(Ids)].map((id) => ownGem(player, id));
      if (chosen.some(({ pos, lock }) => pos || lock)) throw new Refusal(1, '已镶嵌或锁定的宝石不能分解');
      const gains = chosen.flatMap(({ itemIdx }) => findRow('GemStones', itemIdx)!.reward!);
      const goodsChange = player.trade({ usedUp: chosen.map(({ id }) => id), gains });
      return new pb.GemSmeltAck({ goodsChange });
    },
  },

  master(player) {
    player.give([item.gemDust, 5000]);
    for (const [index] of gemKinds.entries()) {
      const kind = index + 1;
      player.give([gemId(kind, 1), 3], [gemId(kind, 2), 3], [gemId(kind, 3), 2], [gemId(kind, 4), 1]);
    }
    const mid = [...player.pieces.gems.values()].filter(({ itemIdx }) => itemIdx % 100 === 3);
    // Puts up to three gems whose `itemIdx` ends in 03 into slots 1 to 3 of position 1, writing
    // `pos` directly, so no worn piece is asked for.
    for (const [index, gem] of mid.slice(0, 3).entries()) gem.pos = (1 << 16) + index + 1;
    Object.assign(player.part(slotLevelsOf), { [(1 << 16) + 1]: 5, [(1 << 16) + 2]: topSlotLevel });
  },

  power(player) {
    const levels = player.part(slotLevelsOf);
    const properties = [...player.pieces.gems.values()]
      .filter(({ pos }) => pos > 0)
      .flatMap(({ itemIdx, pos }): Properties[] => [
        findRow('GemStones', itemIdx)!.property!,
        findRow('GemStoneLvs', 10_000 * itemIdx + (levels[pos] ?? 1))!.property!,
      ]);
    return { [moduleId.gemstone]: Object.fromEntries(sum(properties)) };
  },
};
