/*
 * Lets a player wear, raise, smelt and buy heirlooms, one worn piece per place. Worn pieces are
 * marked by `owner` and `pos` on the piece itself, and suit levels are derived from them whenever
 * needed. Changes to what is worn go through `wornChanged`, which announces the new power and
 * later pushes the whole collection. Raising eats spare pieces of the same place instead of a
 * separate currency.
 */
import { pb } from '#pb';
import { heirloomId } from '../../tables/content/growth/inheritance';
import { combatOf } from '../../tables/curves';
import { findRow, itemRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { mainRole, powerChanged, sum } from '../core/hero';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player } from '../player';
import { heirloomProperties, heirloomRow } from './pieceValues';

/**
 * Suit rows count up from here by level: level 3 is row 1003. `weaponSuit` falls back to row 1000
 * itself while that suit has no level.
 */
const firstSuitRow = 1000;
const suitOfWeapon = 1;
const places = 10;
const placeIds = Array.from({ length: places }, (_, index) => index + 1);

const ownPieces = (player: Player): pb.InheritEquip[] => [...player.pieces.inheritEquips.values()];
const wornPiece = (player: Player, part: number): pb.InheritEquip | undefined =>
  ownPieces(player).find((piece) => piece.owner === mainRole && heirloomRow(piece).part === part);

/** Suits count as much as the weakest of their pieces. */
function suitLevels(player: Player): Map<number, number> {
  const levels = new Map<number, number>();
  for (const part of placeIds) {
    // The suit of a place is read from its grade 1 row, so that a bare place still counts against
    // its suit.
    const set = findRow('spreadEquips', heirloomId(part, 1))!.equipSetId!;
    const worn = wornPiece(player, part);
    // A bare place counts as grade 0, which pulls its whole suit to 0 and out of the result.
    // Grades 3, 2 and 5 make level 2; with one of them missing the suit is gone.
    const grade = worn ? heirloomRow(worn).grade! : 0;
    levels.set(set, Math.min(levels.get(set) ?? Number.POSITIVE_INFINITY, grade));
  }
  return new Map([...levels].filter(([, level]) => level > 0));
}

/** The row of the suit that lends a skill. */
export const weaponSuit = (player: Player) =>
  findRow('spreadEquipSets', firstSuitRow + (suitLevels(player).get(suitOfWeapon) ?? 0));

const collection = (player: Player): pb.InheritBagNtf =>
  new pb.InheritBagNtf({ inheritEquips: ownPieces(player), setInfo: suitLevels(player) });

function wornChanged(player: Player): void {
  powerChanged(player);
  // The message is built when the callback runs, not now, so it shows the pieces as the finished
  // handler left them.
  setImmediate(() => player.push(collection(player)));
}

export const heirlooms: Feature = {
  answers: {
    InheritEquipChangeReq({ id, pos }, player) {
      const piece = player.pieces.inheritEquips.get(id);
      if (!piece || heirloomRow(piece).part !== pos) throw new Refusal(1, '没有这件传世装备');
      const before = wornPiece(player, pos);
      // Taking off comes first: if the piece is already worn here, `before` is that same piece,
      // and the next line restores its owner and place.
      if (before) Object.assign(before, { owner: 0, pos: 0 });
      Object.assign(piece, { owner: mainRole, pos });
      wornChanged(player);
      return new pb.InheritEquipChangeAck({
        inheritEquips: before && before !== piece ? [before, piece] : [piece],
      });
    },

    /** Eats pieces of the same place, the least worth first, and none that isn't needed. */
    InheritEquipUpdateReq({ pos }, player) {
      const worn = wornPiece(player, pos);
      if (!worn) throw new Refusal(1, '当前部位没有传世装备');
      const { baseCost, grade = 0 } = heirloomRow(worn);
      const next = findRow('spreadEquips', worn.index + 1);
      // The following row may belong to another place or not continue the grades, so both are
      // checked before it counts as the next grade.
      if (next?.part !== pos || next.grade !== grade + 1) throw new Refusal(1, '已达最高等级');
      // The price is measured in grades: a spare piece of grade 3 pays 3 of it.
      let missing = baseCost![1];
      const eaten: pb.InheritEquip[] = [];
      const food = ownPieces(player)
        .filter((piece) => !piece.owner && heirloomRow(piece).part === pos)
        .sort((one, other) => heirloomRow(one).grade! - heirloomRow(other).grade!);
      for (const piece of food) {
        if (missing <= 0) break;
        eaten.push(piece);
        missing -= heirloomRow(piece).grade!;
      }
      if (missing > 0) throw new Refusal(1, '传世装备不足');
      // The last piece may overpay, leaving `missing` below zero. This pass hands back, from the
      // least worth, pieces that the surplus covers. With a price of 4 and food of grades 1, 1 and
      // 3, `missing` ends at -1; the first piece is handed back, which brings it to 0, and the
      // other two are eaten.
      const usedUp = eaten.flatMap((piece) => {
        const without = missing + heirloomRow(piece).grade!;
        if (without > 0) return piece.id;
        missing = without;
        return [];
      });
      // The piece changes only after the trade, so a trade that throws leaves it at its old grade.
      // Its score is worked out after the index moves on.
      const goodsChange = player.trade({ usedUp });
      worn.index = next.id!;
      worn.combat = combatOf(heirloomProperties(worn));
      wornChanged(player);
      return new pb.InheritEquipUpdateAck({ goodsChange, inheritEquips: [worn] });
    },

    InheritEquipSmeltReq({ ids }, player) {
      // Unknown ids are dropped and repeated ones merged, but a single worn piece refuses the
      // whole request.
      const chosen = [...new Set(ids)].flatMap((id) => player.pieces.inheritEquips.get(id) ?? []);
      if (chosen.length === 0 || chosen.some(({ owner }) => owner))
        throw new Refusal(1, '请选择背包中的装备');
      const gains = chosen.flatMap(({ index }) => itemRow(index)!.sellGet!);
      return new pb.InheritEquipSmeltAck({
        goodsChange: player.trade({ usedUp: chosen.map(({ id }) => id), gains }),
      });
    },

    InheritEquipBuyReq({ id }, player) {
      const row = findRow('exchange', id);
      if (!row) throw new Refusal(1, '没有这种兑换');
      // The exchange row's id is also the id of the item handed out.
      const goodsChange = player.trade({ costs: row.costItem!, gains: [[id, 1]] });
      return new pb.InheritEquipBuyAck({ goodsChange });
    },
  },

  master(player) {
    for (const place of placeIds) player.give([heirloomId(place, 1), 3], [heirloomId(place, 2), 1]);
    // Place 1 stays bare, so its suit has no level until a piece is put on there.
    for (const place of placeIds.slice(1)) {
      const piece = ownPieces(player).find((each) => each.index === heirloomId(place, 1))!;
      Object.assign(piece, { owner: mainRole, pos: place });
    }
  },

  entered(player) {
    if (player.pieces.inheritEquips.size) player.push(collection(player));
  },

  power(player) {
    const worn = ownPieces(player).filter(({ owner }) => owner === mainRole);
    // Each suit has its own column in the row of its level: suit 2 at level 3 reads `properties2`
    // of row 1003. With nothing worn, the suits needn't be worked out.
    const suits = [...(worn.length ? suitLevels(player) : [])].map(([set, level]) => {
      const row = findRow('spreadEquipSets', firstSuitRow + level)!;
      return Object.fromEntries(row[`properties${set as 1 | 2 | 3}`] ?? []);
    });
    return { [moduleId.spreadEquip]: Object.fromEntries(sum([...worn.map(heirloomProperties), ...suits])) };
  },
};
