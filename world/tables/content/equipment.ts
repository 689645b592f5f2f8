import { growingEquipment } from '../../../src/shell/constants/equipment';
import { powerAt } from '../curves';
import { item } from '../itemIds';
import type { Row, Tables } from '../rows';

/** Ten stages, one for every ten levels. */
export const stageNames = ['青竹', '寒铁', '赤铜', '玄玉', '流火', '霜魄', '紫电', '幽冥', '九霄', '天阙'];
const qualityNames = ['', '粗制', '精制', '百炼', '灵纹', '传世', '神铸'];
export const topQuality = 6;

/** Parts 1 to 8: name, and the share of the set's attack, defence and health that it carries. */
const parts = [
  { name: '剑', attack: 0.5, defence: 0, health: 0 },
  { name: '盔', attack: 0, defence: 0.2, health: 0.2 },
  { name: '战衣', attack: 0, defence: 0.4, health: 0.4 },
  { name: '坠', attack: 0.2, defence: 0, health: 0 },
  { name: '护腕', attack: 0.05, defence: 0.05, health: 0 },
  { name: '指环', attack: 0.1, defence: 0, health: 0 },
  { name: '腰带', attack: 0, defence: 0.15, health: 0.2 },
  { name: '战靴', attack: 0, defence: 0.15, health: 0.2 },
];
export const partNames = parts.map(({ name }) => name);
const flavours = [
  '锋芒所向，草木低头。',
  '护得住头颅，才谈得上江湖。',
  '针脚里缝着故人的叮咛。',
  '贴心处微微发烫，似有灵应。',
  '挥拳时能听见铁与骨的回响。',
  '指间一点寒光，敌前三分胆气。',
  '束紧它，便是出征的时辰。',
  '踏过此山，还有彼山。',
];

/** Id of a piece: part 1 to 8, stage 1 to 10, quality 1 to 6. */
export const equipmentId = (part: number, stage: number, quality: number): number =>
  10_000 + part * 1000 + stage * 10 + quality;

/** Only weapons and clothes change the figure; women's clothes have 1000 added. */
const outlookOf = (part: number, stage: number): number =>
  part === 1 ? 3000 + stage : part === 3 ? 1000 + stage : 0;

/** Pieces that grow with their owner, one a part. They look the same at any level. */
const growingLook = 6;
export const growingId = (part: number): number => 19_000 + part;
/** The growing road gives one a chapter, in this order. There are two wrists and rings. */
export const growingParts = [1, 3, 2, 8, 7, 4, 5, 6, 5, 6];
/** Each grows on through the next chapter. Later finds can surpass it, or nobody would look at them any more. */
export const growsUpTo = (part: number): number =>
  Math.min(10 * (growingParts.lastIndexOf(part) + 2), 10 * stageNames.length);
/** Share of a role's power that a full set of middling quality gives. */
const share = 0.6;
const qualityFactor = (quality: number): number => 0.7 + 0.1 * quality;

function propertiesOf(part: number, level: number, quality: number): Record<number, number> {
  const { attack, defence, health } = parts[part - 1]!;
  const factor = share * qualityFactor(quality);
  return powerAt(level, { attack: attack * factor, defence: defence * factor, health: health * factor });
}

const equipments: Record<number, Row<'equipments'>> = {};
const items: Record<number, Row<'items'>> = {};
const growth: Record<number, Row<'EquipGrowUps'>> = {};

function addPiece(id: number, part: number, row: Row<'equipments'>): void {
  equipments[id] = { id, type: part, desc: flavours[part - 1]!, ...row };
  items[id] = {
    idx: id,
    name: row.name!,
    note: flavours[part - 1]!,
    iconId: String(id),
    level: row.levelNeed!,
    color: row.grade!,
    type: 1,
    bagTag: 1,
    canSell: 1,
    sellGet: [[item.gold, 20 * row.stage! * row.grade!]],
  };
}

for (let part = 1; part <= parts.length; part++) {
  stageNames.forEach((stageName, index) => {
    const stage = index + 1;
    const level = stage * 10 - 9;
    for (let grade = 1; grade <= topQuality; grade++) {
      addPiece(equipmentId(part, stage, grade), part, {
        name: `${qualityNames[grade]}${stageName}${parts[part - 1]!.name}`,
        levelNeed: level,
        outlook: outlookOf(part, stage),
        stage,
        grade,
        properties: propertiesOf(part, level, grade),
      });
    }
  });

  const id = growingId(part);
  addPiece(id, part, {
    name: `同心${parts[part - 1]!.name}`,
    levelNeed: 1,
    outlook: outlookOf(part, growingLook),
    // Whatever is asked of a stage, these pieces meet it.
    stage: stageNames.length,
    grade: 5,
    specialType: growingEquipment,
  });
  for (let level = 1; level <= growsUpTo(part); level++) {
    const growthId = Number(`${id}${String(level).padStart(4, '0')}`);
    const stage = Math.ceil(level / 10);
    growth[growthId] = {
      id: growthId,
      equipId: id,
      roleLevel: level,
      stage,
      properties: propertiesOf(part, level, 5),
    };
  }
}

/** Smelting gives dust by stage and quality, one row for all parts. */
const smelts = stageNames.flatMap((_, index) =>
  Array.from({ length: topQuality }, (_, q): Row<'equipSmelts'> => {
    const stage = index + 1;
    const quality = q + 1;
    const stones: [number, number][] = [
      ...(quality >= 4 ? [[item.starStone, quality - 3] as [number, number]] : []),
      ...(quality >= 3 && stage >= 4 ? [[item.washStone, quality - 2] as [number, number]] : []),
    ];
    return {
      stage,
      quality,
      awards: [[item.refineStone, stage + quality], [item.gold, 30 * stage * quality], ...stones],
      part: [1, 2, 3, 4, 5, 6, 7, 8],
    };
  }),
);

export const equipmentTables: Tables = {
  equipments,
  items,
  EquipGrowUps: growth,
  equipSmelts: Object.fromEntries(smelts.map((row, id) => [id, row])),
};
