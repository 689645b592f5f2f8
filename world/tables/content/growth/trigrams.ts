import { powerAt } from '../../curves';
import { item } from '../../itemIds';
import { type Row, rowsFrom, type Tables } from '../../rows';
import { bag, byId, good, itemType } from '../goods';
import { lootOf, regions } from '../regions';
import { source } from '../sources';

const signs = ['乾', '坤', '震', '巽', '坎', '离', '艮', '兑'];
const grades = ['黄', '玄', '地', '天', '道'];
const topSlotLevel = 30;
/** Lords of the late regions have them, the lowest grade from the first of these on. */
const firstRegion = 6;
const lord = 5;
const dropRate = 1500;
const levelOf = (grade: number): number => 50 + 10 * grade;

/** The client forms these ids from part and grade. */
export const trigramId = (part: number, grade: number): number => 400_000 + 1000 * grade + part;

const pieces = grades.flatMap((_, g) =>
  signs.map((_, p): Row<'Gossips'> => {
    const [part, grade] = [p + 1, g + 1];
    const properties = powerAt(
      levelOf(grade),
      part % 2 ? { attack: 0.012 } : { defence: 0.012, health: 0.008 },
    );
    return { id: trigramId(part, grade), part, grade, properties };
  }),
);

export const trigramTables: Tables = {
  Gossips: Object.fromEntries(pieces.map((row) => [row.id!, row])),
  GossipSets: rowsFrom(1, grades.length, (id) => ({ id, grade: id, properties: powerAt(levelOf(id), 0.03) })),
  GossipStrengthens: Object.fromEntries(
    signs.flatMap((_, p) =>
      Array.from({ length: topSlotLevel }, (_, l): [number, Row<'GossipStrengthens'>] => {
        const [part, strengthenLevel] = [p + 1, l + 1];
        const id = 10_000 * part + strengthenLevel;
        return [
          id,
          {
            id,
            part,
            strengthenLevel,
            item: [[item.trigramSand, 5 * strengthenLevel]],
            LevelProperty: powerAt(60 + strengthenLevel, { health: 0.0005 * strengthenLevel }),
          },
        ];
      }),
    ),
  ),
  loots: Object.fromEntries(
    pieces.map(({ id, part, grade }): [number, Row<'loots'>] => {
      const lootId = lootOf(regions[firstRegion + grade! - 2]!, lord);
      // Behind the drops that the lord has of himself.
      const row = lootId * 100 + 40 + part!;
      return [row, { id: row, lootId, lootType: 1, dropIndex: id!, numMin: 1, numMax: 1, rate: dropRate }];
    }),
  ),
  items: byId(
    pieces.map(({ id, part, grade }) =>
      good(id!, `${grades[grade! - 1]}阶${signs[part! - 1]}卦`, grade! + 1, '八卦归位，阴阳自生。', {
        type: itemType.trigram,
        bagTag: bag.none,
        count: 0,
        level: levelOf(grade!),
        sellGet: [[item.trigramSand, 5 * grade!]],
        getSource: [source.tower, source.boss],
      }),
    ),
  ),
};
