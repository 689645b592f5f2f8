import { needs } from '../../conditions';
import { powerAt } from '../../curves';
import { item } from '../../itemIds';
import { byId, type Row, type Tables } from '../../rows';

interface Ring {
  name: string;
  skill: string;
  /** What the ring's art does; the amount grows with the stage. */
  art: (stage: number) => string;
  /** Handed in to wake it. */
  price?: number;
  /** Deeds that wake it in place of a price. */
  deeds?: Row<'activeConditions'>['condition'];
  anyDeed?: boolean;
}
const amount = (text: number | string): string => `<span style='color:#ffb900'>${text}</span>`;

export const rings: readonly Ring[] = [
  {
    name: '切割戒',
    skill: '断金',
    art: (stage) => `攻击附带${amount(`${1 + stage}%`)}切割伤害，无视怪物防御`,
    price: 50,
  },
  {
    name: '护身戒',
    skill: '金身',
    art: (stage) => `每${amount(66 - 6 * stage)}秒抵挡一次致命伤害`,
    deeds: [needs('level', 35), needs('personalBosses', 10)],
  },
  {
    name: '麻痹戒',
    skill: '定身',
    art: (stage) => `攻击有${amount(`${2 + stage}%`)}几率使敌人动弹不得1秒`,
    price: 80,
  },
  { name: '狂风戒', skill: '疾风', art: (stage) => `攻击速度提高${amount(`${3 + 2 * stage}%`)}`, price: 120 },
  {
    name: '复生戒',
    skill: '涅槃',
    art: (stage) => `倒下后以${amount(`${20 + 8 * stage}%`)}生命重生，每分钟一次`,
    deeds: [needs('combat', 50_000), needs('ladderFloor', 40)],
    anyDeed: true,
  },
  {
    name: '吸血戒',
    skill: '噬血',
    art: (stage) => `攻击吸取伤害的${amount(`${1 + stage}%`)}为生命`,
    deeds: [needs('level', 60), needs('arenaFights', 50)],
  },
];
/** Those that the special ring gifts wake, in the order of the client's pictures: 麻痹, 狂风, 切割. */
export const ringsByGift = [rings[2]!, rings[3]!, rings[0]!];
export const topRingLevel = 50;
const topStage = 9;

const digits = (value: number, length: number): string => String(value).padStart(length, '0');
export const ringLevelId = (type: number, level: number): number =>
  Number(`1${digits(type, 2)}${digits(level, 4)}`);
export const ringStageId = (type: number, stage: number): number =>
  Number(`2${digits(type, 2)}${digits(stage, 4)}`);

const levels: Record<number, Row<'ringLevels'>> = {};
const stages: Record<number, Row<'ringStages'>> = {};
rings.forEach(({ name, art }, i) => {
  const type = i + 1;
  for (let level = 1; level <= topRingLevel; level++) {
    const id = ringLevelId(type, level);
    // The early levels give more: shares of a young role's power would round to nothing.
    const share = 0.03 * Math.sqrt(level / topRingLevel);
    levels[id] = {
      id,
      name,
      type,
      level,
      item: level < topRingLevel ? [[item.ringDust, 3 + 2 * level]] : [],
      levelNeed: level < topRingLevel ? [needs('level', Math.min(100, 28 + level))] : [],
      leftProperty: powerAt(30 + level, { attack: share }),
      rightProperty: powerAt(30 + level, type % 2 ? { defence: share } : { health: share }),
      propertyIcon: ['img_gongji', type % 2 ? 'img_fangyu' : 'img_shengming'],
    };
  }
  for (let stage = 1; stage <= topStage; stage++) {
    const id = ringStageId(type, stage);
    const isTop = stage === topStage;
    stages[id] = {
      id,
      name,
      type,
      stage,
      item: isTop ? [] : [[item.ringCore, 2 * stage]],
      generalItem: isTop ? [] : [[item.ringCore, 2 * stage]],
      stageNeed: isTop ? [] : [needs('ring', 5 * stage, { [type]: 1 })],
      skillDes: art(stage),
    };
  }
});

export const ringTables: Tables = {
  ringLevels: levels,
  ringStages: stages,
  activeConditions: byId(
    rings.map(
      ({ name, skill, price, deeds, anyDeed }, i): Row<'activeConditions'> => ({
        id: i + 1,
        type: i + 1,
        name,
        relation: anyDeed ? 2 : 1,
        condition: deeds ?? [needs('owned', 0, { [item.ringDust]: price! })],
        skillName: skill,
      }),
    ),
  ),
};
