/*
 * Builds the rune rows, the recipes that raise a rune by one grade, and the bonuses for wearing
 * several of a grade. Signs, grades and ids come from the item content, so each rune here shares
 * its id with a bag item.
 */
import { powerAt } from '../../curves';
import { byId, type Row, type Tables } from '../../rows';
import { zodiacGrades, zodiacId, zodiacSigns } from '../items';
import { runeSkill } from '../skills';

/** Twelve runes to wear, one a sign. */

const runeShare = 0.01;
const setSizes = [4, 8, 12];
/**
 * Grades 1 to 5 need levels 1, 21, 41, 61 and 81, the same steps that the rune items use.
 */
const levelOf = (grade: number): number => 20 * grade - 19;

const runes: Record<number, Row<'ZodiacRunes'>> = {};
const composes: Record<number, Row<'ZodiacRuneComposes'>> = {};
zodiacSigns.forEach((sign, s) => {
  zodiacGrades.forEach((gradeName, g) => {
    const [type, grade] = [s + 1, g + 1];
    const id = zodiacId(type, grade);
    runes[id] = {
      id,
      name: `${gradeName}品${sign}符`,
      zodiacType: type,
      levelNeed: levelOf(grade),
      icon: String(id),
      grade,
      properties: powerAt(
        10 + levelOf(grade),
        type % 2 ? { attack: 2 * runeShare } : { health: 2 * runeShare },
      ),
    };
    // The lowest grade has nothing below it to be made from, so it gets no recipe.
    if (grade === 1) return;
    const lower = zodiacId(type, grade - 1);
    // Grade comes first here, unlike in `zodiacId`: 203 is the recipe for sign 3 in grade 2.
    const recipe = 100 * grade + type;
    composes[recipe] = {
      id: recipe,
      grade,
      name: `${gradeName}品`,
      zodiacId: id,
      costItemId: [
        [lower, 1],
        [lower, 2],
      ],
    };
  });
});

export const zodiacTables: Tables = {
  ZodiacRunes: runes,
  ZodiacRuneComposes: composes,
  ZodiacRuneSets: byId(
    zodiacGrades.flatMap((gradeName, g) =>
      setSizes.map((num, step): Row<'ZodiacRuneSets'> => {
        const id = 10 * (g + 1) + step;
        const properties = powerAt(10 + levelOf(g + 1), 0.02 * (step + 1));
        // The skill comes with the full set only. One of `setSizes` must equal the number of
        // signs, or no set would carry it.
        const skillId = num === zodiacSigns.length ? runeSkill : 0;
        return { id, grade: g + 1, name: `${gradeName}品生肖`, num, properties, skillId };
      }),
    ),
  ),
};
