import { pb } from '#pb';
import { combatOf } from '../../tables/curves';
import { findRow, itemRow } from '../../tables/lookup';
import { displayOf, heroChange, mainRole, wornBy } from '../core/hero';
import { count } from '../events/deeds';
import { type Handlers, Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { whereaboutsOf } from '../scene/enterScene';

/** Positions on the body by part: two hands for bracers, two for rings. */
const positionsOf: Readonly<Record<number, readonly number[]>> = {
  1: [1],
  2: [2],
  3: [3],
  4: [4],
  5: [5, 6],
  6: [7, 8],
  7: [9],
  8: [10],
};
const bestPieces = 0;

const rowOf = ({ index }: pb.Equip) => findRow('equipments', index)!;
const worthOf = (equip: pb.Equip): number => combatOf(rowOf(equip).properties ?? {});

export const wear: Handlers = {
  /** Piece 0 at position 0 asks for the best of everything. */
  EquipChangeReq({ id, pos }, player) {
    const changed = id === bestPieces ? wearBest(player) : wearPiece(player, id, pos);
    const { heroes } = heroChange(player);
    setImmediate(() => {
      player.push(new pb.DisplayNtf(displayOf(player)));
      player.part(whereaboutsOf).scene?.refresh(player);
    });
    return new pb.EquipChangeAck({ heroes, equips: changed });
  },

  EquipSmeltReq({ ids }, player) {
    const pieces = [...new Set(ids)].flatMap((id) => player.equips.get(id) ?? []).filter((it) => !it.owner);
    const gains = pieces.flatMap(smeltYields);
    count(player, 'smelted', pieces.length);
    return new pb.EquipSmeltAck({ goods: player.trade([], gains, pieces) });
  },

  GoodsSellReq({ ids, count }, player) {
    const prices = ids.flatMap((id): Stack[] => {
      const row = itemRow(id);
      if (!row?.canSell) throw new Refusal(1, '此物不可出售');
      return row.sellGet!.map(([currency, amount]) => [currency, amount * count]);
    });
    return new pb.GoodsSellAck({
      goods: player.trade(
        ids.map((id) => [id, count]),
        prices,
      ),
    });
  },
};

function wearPiece(player: Player, id: number, pos: number): pb.Equip[] {
  const piece = player.equips.get(id);
  if (!piece) throw new Refusal(1, '没有这件装备');
  const { levelNeed, type } = rowOf(piece);
  if (player.level < levelNeed!) throw new Refusal(1, `需要达到${levelNeed}级`);
  if (!positionsOf[type!]!.includes(pos)) throw new Refusal(1, '不能穿在这里');
  const before = wornBy(player).find((it) => it.pos === pos);
  if (before) Object.assign(before, { owner: 0, pos: 0 });
  Object.assign(piece, { owner: mainRole, pos });
  return before && before !== piece ? [piece, before] : [piece];
}

function wearBest(player: Player): pb.Equip[] {
  const changed = new Set<pb.Equip>();
  for (const [part, positions] of Object.entries(positionsOf)) {
    const fitting = [...player.equips.values()]
      .filter((it) => rowOf(it).type === Number(part) && rowOf(it).levelNeed! <= player.level)
      .sort((a, b) => worthOf(b) - worthOf(a));
    const chosen = fitting.slice(0, positions.length);
    // Who stays keeps his place.
    const free = positions.filter((pos) => !chosen.some((it) => it.pos === pos));
    for (const piece of chosen.filter((it) => !it.pos)) {
      for (const it of wearPiece(player, piece.id, free.shift()!)) changed.add(it);
    }
  }
  return [...changed];
}

function smeltYields(piece: pb.Equip): Stack[] {
  const { stage, grade } = rowOf(piece);
  return findRow('equipSmelts', 6 * (stage! - 1) + grade! - 1)!.awards as Stack[];
}
