/*
 * Makes a row for each piece at each grade of two legendary sets, and one for each grade of a set
 * as a whole. Both kinds take their strength from `levelOf`, so a change there moves pieces and
 * set bonus together. The icons are those of top-quality equipment of stages 9 and 10.
 */
import { powerAt } from '../../curves';
import { item } from '../../itemIds';
import { byId, type Row, type Tables } from '../../rows';
import { equipmentId, partNames, topQuality } from '../equipment';

/** Sets of eight pieces that are forged from nothing and raised nine times. */

const sets = ['龙渊', '凤仪'];
const topGrade = 9;
const pieceShare = 0.018;
/**
 * The second set meets the cap at grade 7 (66 + 20 + 14 = 100); beyond it a piece grows only
 * through its share.
 */
const levelOf = (set: number, grade: number): number => Math.min(100, 66 + 10 * set + 2 * grade);

/** The next grade of a piece is 100 further on. */
export const legendId = (set: number, part: number, grade: number): number =>
  10_000 * set + 100 * grade + part;

const rows = sets.flatMap((setName, s) =>
  partNames.flatMap((piece, p) =>
    Array.from({ length: topGrade }, (_, g): Row<'LegendEquips'> => {
      const [type, part, grade] = [s + 1, p + 1, g + 1];
      // The share is multiplied by 0.7 at grade 1 and 1.5 at grade 9. Colour is 4, then 5 from
      // grade 3 and 6 from grade 6; the cap keeps grade 9 at 6.
      return {
        id: legendId(type, part, grade),
        name: `${setName}${piece}`,
        type,
        part,
        grade,
        properties: powerAt(levelOf(type, grade), pieceShare * (0.6 + 0.1 * grade)),
        costItemId: [[item.legendIron, 3 * type * grade]],
        icon: String(equipmentId(part, 8 + type, topQuality)),
        color: Math.min(6, 4 + Math.floor(grade / 3)),
      };
    }),
  ),
);

export const legendTables: Tables = {
  LegendEquips: byId(rows),
  LegendEquipSets: byId(
    sets.flatMap((_, s) =>
      Array.from({ length: topGrade }, (_, g): Row<'LegendEquipSets'> => {
        const [type, grade] = [s + 1, g + 1];
        const id = 1000 * type + grade;
        const properties = powerAt(levelOf(type, grade), 0.03);
        return { id, type, grade, properties, skillId: [1009, Math.min(10, grade)] };
      }),
    ),
  ),
};
