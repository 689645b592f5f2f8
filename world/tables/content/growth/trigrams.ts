/*
 * Generates the trigram pieces, eight parts in five grades, with the bonuses for grade sets and
 * for strengthening a part. `pieces` is computed once and feeds the piece table, the lords' loot
 * and the bag items, which keeps their ids in step. Strengthening belongs to the part alone and
 * does not depend on the grade worn.
 */
import { BagTag, ItemType } from '../../../../src/shell/constants/itemKinds';
import { powerAt } from '../../curves';
import { item } from '../../itemIds';
import { byId, type Row, rowsFrom, type Tables } from '../../rows';
import { good } from '../goods';
import { firstPlace, lootRow } from '../loots';
import { lord } from '../monsters';
import { lootOf, regions } from '../regions';

const signs = ['乾', '坤', '震', '巽', '坎', '离', '艮', '兑'];
const grades = ['黄', '玄', '地', '天', '道'];
const topSlotLevel = 30;
/** Lords of the late regions have them, the lowest grade from the first of these on. */
const firstRegion = 6;
const dropRate = 1500;
/**
 * Grades 1 to 5 stand for levels 60 to 100, both for strength and for the level of the item.
 */
const levelOf = (grade: number): number => 50 + 10 * grade;

/** The client forms these ids from part and grade. */
export const trigramId = (part: number, grade: number): number => 400_000 + 1000 * grade + part;

const pieces = grades.flatMap((_, g) =>
  signs.map((_, p): Row<'Gossips'> => {
    const [part, grade] = [p + 1, g + 1];
    // Odd parts give attack, even ones defence and health, so a full set of eight holds four of
    // each.
    const properties = powerAt(
      levelOf(grade),
      part % 2 ? { attack: 0.012 } : { defence: 0.012, health: 0.008 },
    );
    return { id: trigramId(part, grade), part, grade, properties };
  }),
);

/**
 * Grade 1 drops at index 6 + 1 - 2 = 5, the sixth region, and grade 5 at the tenth, so `regions`
 * needs at least ten entries. Each part takes a loot place of its own, which reserves eight places
 * from `firstPlace.trigrams` on.
 */
export const trigramTables: Tables = {
  Gossips: byId(pieces),
  GossipSets: rowsFrom(1, grades.length, (id) => ({ id, grade: id, properties: powerAt(levelOf(id), 0.03) })),
  GossipStrengthens: byId(
    signs.flatMap((_, p) =>
      Array.from({ length: topSlotLevel }, (_, l): Row<'GossipStrengthens'> => {
        const [part, strengthenLevel] = [p + 1, l + 1];
        // Part 3 at level 12 gives 30_012.
        const id = 10_000 * part + strengthenLevel;
        return {
          id,
          part,
          strengthenLevel,
          item: [[item.trigramSand, 5 * strengthenLevel]],
          LevelProperty: powerAt(60 + strengthenLevel, { health: 0.0005 * strengthenLevel }),
        };
      }),
    ),
  ),
  loots: byId(
    pieces.map(({ id, part, grade }) =>
      lootRow(lootOf(regions[firstRegion + grade! - 2]!, lord), firstPlace.trigrams + part! - 1, [
        id!,
        1,
        1,
        dropRate,
      ]),
    ),
  ),
  items: byId(
    pieces.map(({ id, part, grade }) =>
      good(id!, `${grades[grade! - 1]}阶${signs[part! - 1]}卦`, grade!, '八卦归位，阴阳自生。', {
        type: ItemType.trigram,
        bagTag: BagTag.none,
        count: 0,
        level: levelOf(grade!),
        sellGet: [[item.trigramSand, 5 * grade!]],
      }),
    ),
  ),
};
