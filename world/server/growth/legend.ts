/*
 * Lets players forge two sets of eight pieces grade by grade and counts what they give. Only the
 * grades are stored; the rows of pieces and sets are looked up from them whenever power or a skill
 * is asked for. A set therefore takes effect with the request that raises its lowest piece.
 */
import { pb } from '#pb';
import { legendId } from '../../tables/content/growth/legend';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { sum } from '../core/hero';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import { climb } from '../ladder';
import type { Player } from '../player';

const setTypes = [1, 2];
const positions = [1, 2, 3, 4, 5, 6, 7, 8];
/** Grades of the pieces, by kind of set; 0 before a piece is forged. */
const gradesOf = (): Record<number, Record<number, number>> =>
  Object.fromEntries(setTypes.map((type) => [type, {}]));

/**
 * A piece not forged yet is sent with grade 0 but with the static id of grade 1, so that it still
 * refers to a piece.
 */
const toMessage = (setType: number, pos: number, grade = 0) =>
  new pb.LegendEquip({ setType, pos, grade, staticId: legendId(setType, pos, Math.max(1, grade)) });

/** The grade of a set is that of its lowest piece; the first grade takes all eight. */
const setRows = (player: Player) =>
  Object.entries(player.part(gradesOf)).flatMap(([type, grades]) => {
    // Grades 3, 2, 3, 2, 4, 3, 2, 1 in set 1 give 1 and so row 1001. A missing piece makes the
    // lowest 0, and a set without a row is dropped by flatMap.
    const lowest = Math.min(...positions.map((pos) => grades[pos] ?? 0));
    return findRow('LegendEquipSets', 1000 * Number(type) + lowest) ?? [];
  });

/** At what level the sets let the role strike with a skill. */
export const lentLevel = (player: Player, skillId: number): number =>
  Math.max(0, ...setRows(player).flatMap(({ skillId: [id, level] = [] }) => (id === skillId ? level! : [])));

export const legend: Feature = {
  answers: {
    LoadLegendEquipReq: (_, player) =>
      new pb.LoadLegendEquipAck({
        legendEquips: new Map(
          Object.entries(player.part(gradesOf)).map(([type, grades]) => [
            Number(type),
            new pb.LegendEquipSet({
              legendEquipList: positions.map((pos) => toMessage(Number(type), pos, grades[pos])),
            }),
          ]),
        ),
      }),

    UpdateLegendEquipReq({ setType, pos }, player) {
      // An unknown set has no entry in the seeded state, so this also checks the set type.
      const grades = player.part(gradesOf)[setType];
      if (!grades || !positions.includes(pos)) throw new Refusal(1, '没有此部位');
      const { level, goods } = climb(player, grades, pos, (grade) => {
        const row = findRow('LegendEquips', legendId(setType, pos, grade));
        return row && { costs: row.costItemId! };
      });
      return new pb.UpdateLegendEquipAck({
        goodsChange: goods,
        legendEquipUpdate: toMessage(setType, pos, level),
      });
    },
  },

  power(player) {
    const pieces = Object.entries(player.part(gradesOf)).flatMap(([type, grades]) =>
      Object.entries(grades).map(([pos, grade]) =>
        findRow('LegendEquips', legendId(Number(type), Number(pos), grade)),
      ),
    );
    // Each forged piece counts by itself, even in an incomplete set, and the set's properties come
    // on top. Every stored grade must have a row.
    const gains = [...setRows(player), ...pieces].map((row) => row!.properties!);
    return { [moduleId.legendEquip]: Object.fromEntries(sum(gains)) };
  },

  master: (player) =>
    void Object.assign(player.part(gradesOf), { 1: { 1: 3, 2: 2, 3: 3, 4: 2, 5: 4, 6: 3, 7: 2, 8: 1 } }),
};
