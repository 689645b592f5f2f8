/*
 * Gives positions extra properties that stones fill up to a maximum. Entries are created on
 * loading, when a worn piece qualifies, and are kept with the player by id. The player then
 * chooses which are active, within the limit of the piece worn there, and pays to infuse the
 * active ones. Power counts active entries, so switching and infusing both announce a change.
 */
import { pb } from '#pb';
import { powerAt } from '../../tables/curves';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { powerChanged, sum } from '../core/hero';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { equipRow, stageOf } from './pieceValues';
import { wornAt, wornBy } from './worn';

/** Properties that spirit stones add to a position whose piece is of a high stage. */
const leastStage = 6;
const share = 0.01;
const price: Stack = [item.infusionStone, 2];
/**
 * An entry's id is its position times this plus its index: index 2 at position 3 is 32. More than
 * ten properties would run into the next position's ids.
 */
const idsPerPosition = 10;

interface Entry {
  propId: number;
  record: pb.EquipInc;
}
const entriesOf = () => new Map<number, Entry>();

/** How many of its position's entries a piece can hold awake. */
function limitFor(piece: pb.Equip, { level }: Player): number {
  const { grade = 0 } = equipRow(piece);
  // The row id joins stage and grade: stage 7 with grade 4 reads row 704. Without a row the limit
  // is 0, and `loadEntries` then creates nothing for the piece.
  return findRow('EquipIncs', 100 * stageOf(piece, level) + grade)?.limit ?? 0;
}

/** Each position gets its entries when it first holds such a piece; they stay. */
function loadEntries(player: Player): Map<number, Entry> {
  const entries = player.part(entriesOf);
  for (const piece of wornBy(player)) {
    const { stage = 0 } = equipRow(piece);
    if (stage < leastStage || limitFor(piece, player) === 0) continue;
    Object.entries(powerAt(10 * stage, share)).forEach(([propId, propMax], index) => {
      const id = piece.pos * idsPerPosition + index;
      // An existing entry keeps its rolled value and its maximum, even when a piece of another
      // stage is worn later.
      if (entries.has(id)) return;
      // Starts at up to a quarter of the maximum: for 50, between 1 and 13. Rounding up keeps the
      // upper bound at 1 or more for small maxima.
      const randProp = player.clock.between(1, Math.ceil(propMax / 4));
      const [stone, count] = price;
      const consume = [{ index: stone, count }];
      entries.set(id, {
        propId: Number(propId),
        record: new pb.EquipInc({ id, randProp, propMax, consume }),
      });
    });
  }
  return entries;
}

const positionOf = (id: number): number => Math.floor(id / idsPerPosition);
const isFull = ({ randProp, injectProp, propMax }: pb.EquipInc): boolean => randProp + injectProp >= propMax;

export const infusion: Feature = {
  answers: {
    EquipIncLoadReq: (_, player) =>
      new pb.EquipIncLoadAck({
        equipIncs: new Map(
          [...loadEntries(player)].map(([id, { propId, record }]) => [
            (positionOf(id) << 24) | propId,
            record,
          ]),
        ),
      }),

    /** All that shall be active at the positions of these ids. */
    EquipIncOnReq({ ids }, player) {
      const entries = loadEntries(player);
      if (!ids.every((id) => entries.has(id))) throw new Refusal(1, '请选择属性');
      const positions = new Set(ids.map(positionOf));
      // Every position is checked before anything is switched, so a refusal leaves the active
      // entries as they were.
      for (const pos of positions) {
        const limit = limitFor(wornAt(player, pos), player);
        if (ids.filter((id) => positionOf(id) === pos).length > limit)
          throw new Refusal(1, `这件装备最多激活${limit}条属性`);
      }
      // The ids are the full choice for the positions they name: entries there that aren't listed
      // go inactive, while other positions keep theirs. An empty list switches nothing.
      for (const [id, { record }] of entries)
        if (positions.has(positionOf(id))) record.active = ids.includes(id) ? 1 : 0;
      powerChanged(player);
      return new pb.EquipIncOnAck();
    },

    EquipIncWashReq({ ids }, player) {
      const entries = loadEntries(player);
      const chosen = [...new Set(ids)]
        .flatMap((id) => entries.get(id)?.record ?? [])
        .filter((record) => record.active === 1 && !isFull(record));
      if (chosen.length === 0) throw new Refusal(1, '没有可注灵的属性');
      // The price is due once per chosen entry, so three entries cost six stones. Inactive, full
      // and unknown ones were dropped before and cost nothing.
      const goodsChange = player.trade({ costs: chosen.map(() => price) });
      for (const record of chosen) {
        const gain = player.clock.between(1, Math.ceil(record.propMax / 10));
        // The gain is cut to the room left, so rolled and infused parts together never pass the
        // maximum. With a maximum of 50, 13 rolled and 35 infused, a gain of 5 ends at 37.
        record.injectProp = Math.min(record.propMax - record.randProp, record.injectProp + gain);
      }
      powerChanged(player);
      const equipIncs = new Map(chosen.map((record) => [record.id, record]));
      return new pb.EquipIncWashAck({ equipIncs, goodsChange });
    },
  },

  power(player) {
    // Reads the stored entries without `loadEntries`, so asking for power never rolls new ones.
    // Fresh entries are inactive and would add nothing anyway.
    const active = [...player.part(entriesOf).values()].filter(({ record }) => record.active === 1);
    const amounts = active.map(({ propId, record }) => ({ [propId]: record.randProp + record.injectProp }));
    return { [moduleId.equipInc]: Object.fromEntries(sum(amounts)) };
  },
};
