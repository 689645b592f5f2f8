import { propId } from '../../../../src/shell/constants/propId';
import { powerAt } from '../../curves';
import { item } from '../../itemIds';
import { byId, type Row, rowsFrom, type Tables } from '../../rows';
import { buff } from '../buffs';
import { equipmentId, stageNames, topQuality } from '../equipment';
import { gameConf } from '../settings/gameConf';

/** What is done to the positions on the body; it stays when another piece is worn there. */

const positions = 10;
const topRefineLevel = 100;
/** Two whole rows of nine; a role of the highest level can have the last one. */
const topStar = 18;
/** Share of a role's power that all refined positions give together. */
const refineShare = 0.25;

const equipRefines: Record<number, Row<'equipRefines'>> = {};
for (let position = 1; position <= positions; position++) {
  for (let level = 1; level <= topRefineLevel; level++) {
    const breaks = level % gameConf.breakLevel === 0;
    const breakthroughs = Math.floor(level / gameConf.breakLevel);
    const idx = 10_000 * position + level;
    equipRefines[idx] = {
      idx,
      equipPos: position,
      refineLevel: level,
      breakLevel: breaks ? 1 : 0,
      stageNeed: Math.max(1, Math.floor(level / 10)),
      needItems: [
        [item.refineStone, 2 + level],
        [item.gold, 200 * level],
        ...(breaks ? [[item.breakStone, level / 10] as [number, number]] : []),
      ],
      levelProperty: powerAt(level, refineShare / positions),
      // In force until the next breakthrough.
      breakProperty: breakthroughs ? { [propId.criticalLevel]: 2 * breakthroughs } : {},
      level: Math.max(10, level - 5),
    };
  }
}

const strengthenStars: Record<number, Row<'StrengthenStars'>> = {};
for (let position = 1; position <= positions; position++) {
  for (let star = 1; star <= topStar; star++) {
    const id = 1000 * position + star;
    strengthenStars[id] = {
      id,
      part: position,
      grade: star,
      costitem: [
        [item.starStone, 2 * star],
        [item.gold, 3000 * star],
      ],
      levelProperty: 4 * star,
      successRate: Math.max(30, 100 - 5 * star),
      levelLimit: 10 + 5 * star,
    };
  }
}

/** Sets for the collector: all eight parts of a stage in the best quality. */
const collectionSteps = [2, 4, 6, 8];

/** Passive arts that equipment lends. The level of the skill tells what they do. */
export const passive = { luck: 1, keenLuck: 2, inheritance: 10 } as const;
const passiveTrigger = (id: number, psvSkillLvlId: number, more: Row<'passiveTriggers'> = {}) =>
  [id, { id, prob: 1000, psvSkillLvlId, ...more }] as const;

export const forgingTables: Tables = {
  equipRefines,
  StrengthenStars: strengthenStars,
  EquipIncs: byId(
    stageNames.flatMap((_, index) =>
      Array.from({ length: topQuality }, (_, q): Row<'EquipIncs'> => {
        const [stage, grade] = [index + 1, q + 1];
        const id = 100 * stage + grade;
        return { id, stage, grade, limit: Math.max(0, grade - 2), washid: id };
      }),
    ),
  ),
  blesses: rowsFrom(0, 9, (id) => ({
    id,
    rate: 10_000 - 1000 * id,
    properties: { [propId.luck]: id, [propId.attackHigh]: 20 * id },
    psvId: id < 4 ? [] : id < 7 ? [passive.luck] : [passive.luck, passive.keenLuck],
  })),
  EquipCollections: rowsFrom(1, stageNames.length, (id) => ({
    id,
    name: `${stageNames[id - 1]}神铸套`,
    propertyId: collectionSteps.map((_, step) => 10 * id + step),
    item: [1, 2, 3, 4, 5, 6, 7, 8].map((part) => equipmentId(part, id, topQuality)),
  })),
  CollectionPropertys: byId(
    stageNames.flatMap((_, index) =>
      collectionSteps.map((activeNum, step): Row<'CollectionPropertys'> => {
        const id = 10 * (index + 1) + step;
        const property = powerAt(10 * (index + 1), 0.004 * (step + 1));
        return { id, stage: index + 1, activeNum, property };
      }),
    ),
  ),
  passiveTriggers: Object.fromEntries([
    passiveTrigger(passive.luck, 1012_001, { buffType: buff.blessing }),
    passiveTrigger(passive.keenLuck, 1012_005, { buffType: buff.blessing }),
    ...Array.from({ length: 6 }, (_, i) => passiveTrigger(passive.inheritance + i, 1009_001 + i)),
  ]),
  strengthShows: rowsFrom(1, 3, (id) => ({ id, maleNum: 1000 * id })),
};
