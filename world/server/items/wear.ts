/*
 * Puts equipment on, melts, locks and sells, and derives power and looks from what is worn. A
 * piece is worn when `owner` names the main role, and `pos` tells where; `wearPiece` is the one
 * place here that sets the two, and `wearBest` goes through it for each part of the body. Power
 * and display are computed from the worn pieces on each call, so no second record of them has to
 * be kept in step.
 */
import { pb } from '#pb';
import { equipParts } from '../../../src/shell/constants/equipment';
import { equipmentId, growingId, stageNames, topQuality } from '../../tables/content/equipment';
import { findRow, itemRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { heroChange, looksChanged, mainRole, sum } from '../core/hero';
import { count } from '../events/deeds';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { equipRow, propertiesOf, scoreOf } from './pieceValues';
import { wornBy } from './worn';

const bestPieces = 0;
const weaponPart = 1;
const clothesPart = 3;
const ringPart = 6;
const firstFemaleOutlook = 1000;

export const wear: Feature = {
  answers: {
    /** Piece 0 at position 0 asks for the best of everything. */
    EquipChangeReq({ id, pos }, player) {
      const changed = id === bestPieces ? wearBest(player) : wearPiece(player, id, pos);
      const { heroes } = heroChange(player);
      // Deferred until the current call has finished.
      setImmediate(() => looksChanged(player));
      return new pb.EquipChangeAck({ heroes, equips: changed });
    },

    EquipSmeltReq({ ids }, player) {
      const { equips } = player.pieces;
      // Repeated ids count once and unknown ones vanish. Worn or locked pieces are passed over
      // without a refusal, and the rest are melted.
      const pieces = [...new Set(ids)]
        .flatMap((id) => equips.get(id) ?? [])
        .filter((it) => !it.owner && !it.lock);
      const goods = player.trade({ gains: pieces.flatMap(smeltYields), usedUp: pieces.map(({ id }) => id) });
      count(player, 'smelted', pieces.length);
      return new pb.EquipSmeltAck({ goods });
    },

    EquipLockReq({ equipId }, player) {
      const piece = player.pieces.equips.get(equipId);
      if (!piece) throw new Refusal(1, '没有这件装备');
      piece.lock = piece.lock ? 0 : 1;
      return new pb.EquipLockAck({ goods: { equips: [piece] } });
    },

    GoodsSellReq({ ids, count }, player) {
      if (count < 1) throw new Refusal(1, '数量有误');
      // All ids are checked before the trade, so a single item that cannot be sold stops the whole
      // sale. A price of 5 for a count of 20 yields 100.
      const prices = ids.flatMap((id): Stack[] => {
        const row = itemRow(id);
        if (!row?.canSell) throw new Refusal(1, '此物不可出售');
        return row.sellGet!.map(([currency, amount]) => [currency, amount * count]);
      });
      const costs = ids.map((id): Stack => [id, count]);
      return new pb.GoodsSellAck({ goods: player.trade({ costs, gains: prices }) });
    },
  },

  /** Wears one of the best set and a ring that grows, and has lesser ones to sell, melt or compare. */
  master(player) {
    const stages = stageNames.length;
    for (const { part, pos } of Object.values(equipParts))
      player.give(
        [equipmentId(part, stages, topQuality - 1), pos.length],
        [equipmentId(part, stages - 1, 3), 1],
      );
    player.give([growingId(ringPart), 1]);
    // The pieces given after this call stay in the bag, among them one of higher quality to
    // compare with.
    wearBest(player);
    player.give([equipmentId(1, stages, topQuality), 1], [equipmentId(3, 1, 1), 3]);
  },

  login({ pieces, level }) {
    // The score depends on the role's level, so the stored one is computed again at each login.
    const equips = [...pieces.equips.values()];
    // Some have grown with the role since.
    for (const piece of equips) piece.grade = scoreOf(piece, level);
    return { equips };
  },

  power: (player) => ({
    [moduleId.equipEnter]: Object.fromEntries(
      sum(wornBy(player).map((equip) => propertiesOf(equip, player.level))),
    ),
  }),

  display(player) {
    const outlookOf = (part: number): number =>
      wornBy(player)
        .map(equipRow)
        .find(({ type }) => type === part)?.outlook ?? 0;
    // An outlook of 0 spreads nothing and leaves the field out. Clothes with outlook 35 show as
    // 1035 when `sex` is not 0; weapons have no such offset.
    const clothes = outlookOf(clothesPart);
    const weapon = outlookOf(weaponPart);
    return {
      ...(clothes && { clothDisplayId: clothes + (player.sex === 0 ? 0 : firstFemaleOutlook) }),
      ...(weapon && { weaponDisplayId: weapon }),
    };
  },
};

function wearPiece(player: Player, id: number, pos: number): pb.Equip[] {
  const piece = player.pieces.equips.get(id);
  if (!piece) throw new Refusal(1, '没有这件装备');
  const { levelNeed, type } = equipRow(piece);
  if (player.level < levelNeed!) throw new Refusal(1, `需要达到${levelNeed}级`);
  if (!equipParts[type!]!.pos.includes(pos)) throw new Refusal(1, '不能穿在这里');
  // Clearing the old piece has to precede setting the new one: if both are the same piece, the
  // second assignment restores it, and it is returned once. A piece moved from another position
  // leaves that one free, as it holds a single `pos`.
  const before = wornBy(player).find((it) => it.pos === pos);
  if (before) Object.assign(before, { owner: 0, pos: 0 });
  Object.assign(piece, { owner: mainRole, pos });
  return before && before !== piece ? [piece, before] : [piece];
}

function wearBest(player: Player): pb.Equip[] {
  const changed = new Set<pb.Equip>();
  for (const { part, pos: positions } of Object.values(equipParts)) {
    // `grade` is the score here, so the sort puts the strongest wearable pieces first.
    const fitting = [...player.pieces.equips.values()]
      .filter((it) => equipRow(it).type === part && equipRow(it).levelNeed! <= player.level)
      .sort((a, b) => b.grade - a.grade);
    const chosen = fitting.slice(0, positions.length);
    // Who stays keeps his place.
    const free = positions.filter((pos) => !chosen.some((it) => it.pos === pos));
    // If positions 6 and 7 take the same part, and the best two are one worn at 7 and one in the
    // bag, `free` is [6]: the second goes there and any weaker piece comes off. There are never
    // fewer free positions than pieces to place.
    for (const piece of chosen.filter((it) => !it.pos)) {
      for (const it of wearPiece(player, piece.id, free.shift()!)) changed.add(it);
    }
  }
  return [...changed];
}

/**
 * Six rows for each stage, counted from 0: stage 2 with grade 3 is row 6 * 1 + 3 - 1 = 8.
 */
function smeltYields(piece: pb.Equip): Stack[] {
  const { stage, grade } = equipRow(piece);
  return findRow('equipSmelts', 6 * (stage! - 1) + grade! - 1)!.awards!;
}
