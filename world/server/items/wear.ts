import { pb } from '#pb';
import { equipmentId, stageNames, topQuality } from '../../tables/content/equipment';
import { combatOf } from '../../tables/curves';
import { findRow, itemRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { heroChange, looksChanged, mainRole, sum } from '../core/hero';
import { count } from '../events/deeds';
import type { Feature, Properties } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';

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
const weaponPart = 1;
const clothesPart = 3;
const firstFemaleOutlook = 1000;

const rowOf = ({ index }: pb.Equip) => findRow('equipments', index)!;
const worthOf = (equip: pb.Equip): number => combatOf(rowOf(equip).properties ?? {});

const wornBy = (player: Player): pb.Equip[] =>
  [...player.pieces.equips.values()].filter((equip) => equip.owner === mainRole);

export const wear: Feature = {
  answers: {
    /** Piece 0 at position 0 asks for the best of everything. */
    EquipChangeReq({ id, pos }, player) {
      const changed = id === bestPieces ? wearBest(player) : wearPiece(player, id, pos);
      const { heroes } = heroChange(player);
      setImmediate(() => looksChanged(player));
      return new pb.EquipChangeAck({ heroes, equips: changed });
    },

    EquipSmeltReq({ ids }, player) {
      const { equips } = player.pieces;
      const pieces = [...new Set(ids)].flatMap((id) => equips.get(id) ?? []).filter((it) => !it.owner);
      const goods = player.trade({ gains: pieces.flatMap(smeltYields), usedUp: pieces.map(({ id }) => id) });
      count(player, 'smelted', pieces.length);
      return new pb.EquipSmeltAck({ goods });
    },

    GoodsSellReq({ ids, count }, player) {
      const prices = ids.flatMap((id): Stack[] => {
        const row = itemRow(id);
        if (!row?.canSell) throw new Refusal(1, '此物不可出售');
        return row.sellGet!.map(([currency, amount]) => [currency, amount * count]);
      });
      const costs = ids.map((id): Stack => [id, count]);
      return new pb.GoodsSellAck({ goods: player.trade({ costs, gains: prices }) });
    },
  },

  /** Wears one of the best set, and has lesser ones to sell, melt or compare. */
  master(player) {
    const stages = stageNames.length;
    for (const part of Object.keys(positionsOf).map(Number)) {
      const count = positionsOf[part]!.length;
      player.give([equipmentId(part, stages, topQuality - 1), count], [equipmentId(part, stages - 1, 3), 1]);
    }
    wearBest(player);
    player.give([equipmentId(1, stages, topQuality), 1], [equipmentId(3, 1, 1), 3]);
  },

  login: ({ pieces }) => ({ equips: [...pieces.equips.values()] }),

  power: (player) => ({
    [moduleId.equipEnter]: Object.fromEntries(
      sum(wornBy(player).map((equip) => propertiesOf(equip, player.level))),
    ),
  }),

  display(player) {
    const outlookOf = (part: number): number =>
      wornBy(player)
        .map(rowOf)
        .find(({ type }) => type === part)?.outlook ?? 0;
    const clothes = outlookOf(clothesPart);
    const weapon = outlookOf(weaponPart);
    return {
      ...(clothes && { clothDisplayId: clothes + (player.sex === 0 ? 0 : firstFemaleOutlook) }),
      ...(weapon && { weaponDisplayId: weapon }),
    };
  },
};

/** Pieces of one kind grow with whoever wears them. */
function propertiesOf(piece: pb.Equip, level: number): Properties {
  const { specialType, properties = {} } = rowOf(piece);
  if (!specialType) return properties;
  return findRow('EquipGrowUps', Number(`${piece.index}${String(level).padStart(4, '0')}`))!.properties!;
}

function wearPiece(player: Player, id: number, pos: number): pb.Equip[] {
  const piece = player.pieces.equips.get(id);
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
    const fitting = [...player.pieces.equips.values()]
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
