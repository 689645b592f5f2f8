/*
 * Turns the list of six special rings into their levels, their stages and the conditions that wake
 * them. Levels give properties, while stages raise the amount in the text of the ring's art. The
 * position in `rings` plus one is the type, which goes into the ids of all three tables.
 */
import { needs } from '../../conditions';
import { steppedPowerAt } from '../../curves';
import { item } from '../../itemIds';
import { byId, type Row, type Tables } from '../../rows';

interface Ring {
  name: string;
  skill: string;
  /** What the ring's art does; the amount grows with the stage. */
  art: (amount: string) => string;
  /**
   * Used only to fill the text here; whoever applies the art can read the same amount from it.
   */
  amountAt: (stage: number) => number;
  unit?: '秒';
  /** Handed in to wake it. */
  price?: number;
  /** Deeds that wake it in place of a price. */
  deeds?: Row<'activeConditions'>['condition'];
  /**
   * Sets `relation` to 2 instead of 1 and has a meaning only beside `deeds`.
   */
  anyDeed?: boolean;
}
/** Rows of `rings` by their number. */
export const ringKind = { cutting: 1, guard: 2, paralysis: 3, gale: 4, rebirth: 5, blood: 6 } as const;

/**
 * The order must match `ringKind`, and `ringsByGift` picks by index, so moving a ring changes both
 * without an error. Each ring needs a price or deeds; when both are given the deeds win.
 */
export const rings: readonly Ring[] = [
  {
    name: '切割戒',
    skill: '断金',
    art: (amount) => `攻击附带${amount}切割伤害，无视怪物防御`,
    amountAt: (stage) => 1 + stage,
    price: 50,
  },
  {
    name: '护身戒',
    skill: '金身',
    art: (amount) => `每${amount}抵挡一次致命伤害`,
    // The one amount that falls: 60 seconds at stage 1, 12 at stage 9. It would reach 0 at stage
    // 11, so more stages need another formula.
    amountAt: (stage) => 66 - 6 * stage,
    unit: '秒',
    deeds: [needs('level', 35), needs('personalBosses', 10)],
  },
  {
    name: '麻痹戒',
    skill: '定身',
    art: (amount) => `攻击有${amount}几率使敌人动弹不得1秒`,
    amountAt: (stage) => 2 + stage,
    price: 80,
  },
  {
    name: '狂风戒',
    skill: '疾风',
    art: (amount) => `攻击速度提高${amount}`,
    amountAt: (stage) => 3 + 2 * stage,
    price: 120,
  },
  {
    name: '复生戒',
    skill: '涅槃',
    art: (amount) => `倒下后以${amount}生命重生，每分钟一次`,
    amountAt: (stage) => 20 + 8 * stage,
    deeds: [needs('combat', 50_000), needs('ladderFloor', 40)],
    anyDeed: true,
  },
  {
    name: '吸血戒',
    skill: '噬血',
    art: (amount) => `攻击吸取伤害的${amount}为生命`,
    amountAt: (stage) => 1 + stage,
    deeds: [needs('level', 60), needs('arenaFights', 50)],
  },
];
/** Those that the special ring gifts wake, in the order of the client's pictures: 麻痹, 狂风, 切割. */
export const ringsByGift = [rings[2]!, rings[3]!, rings[0]!];
export const topRingLevel = 50;
const topStage = 9;

const digits = (value: number, length: number): string => String(value).padStart(length, '0');
/**
 * Ring 1 at level 50 is 1010050. The leading 1 sets levels apart from stages, which begin with 2.
 * Padding never cuts, so types must stay within two digits and levels within four.
 */
export const ringLevelId = (type: number, level: number): number =>
  Number(`1${digits(type, 2)}${digits(level, 4)}`);
export const ringStageId = (type: number, stage: number): number =>
  Number(`2${digits(type, 2)}${digits(stage, 4)}`);

const levels: Record<number, Row<'ringLevels'>> = {};
const stages: Record<number, Row<'ringStages'>> = {};
// The percent sign stands in wherever a ring names no unit.
rings.forEach(({ name, art, amountAt, unit = '%' }, i) => {
  const type = i + 1;
  for (let level = 1; level <= topRingLevel; level++) {
    const id = ringLevelId(type, level);
    // The early levels give more.
    const share = 0.03 * Math.sqrt(level / topRingLevel);
    // Item and need are for the step to the next level, so the last level has none. Odd types get
    // defence beside attack and even ones health; the icons repeat that test and must change with
    // it.
    levels[id] = {
      id,
      name,
      type,
      level,
      item: level < topRingLevel ? [[item.ringDust, 3 + 2 * level]] : [],
      levelNeed: level < topRingLevel ? [needs('level', Math.min(100, 28 + level))] : [],
      leftProperty: steppedPowerAt(30 + level, { attack: share }, level),
      rightProperty: steppedPowerAt(30 + level, type % 2 ? { defence: share } : { health: share }, level),
      propertyIcon: ['img_gongji', type % 2 ? 'img_fangyu' : 'img_shengming'],
    };
  }
  for (let stage = 1; stage <= topStage; stage++) {
    const id = ringStageId(type, stage);
    const isTop = stage === topStage;
    // Leaving stage 1 asks for ring level 5 and leaving stage 8 for level 40, both within the
    // fifty levels. The last stage asks for nothing.
    stages[id] = {
      id,
      name,
      type,
      stage,
      item: isTop ? [] : [[item.ringCore, 2 * stage]],
      generalItem: isTop ? [] : [[item.ringCore, 2 * stage]],
      stageNeed: isTop ? [] : [needs('ring', 5 * stage, { [type]: 1 })],
      skillDes: art(`<span style='color:#ffb900'>${amountAt(stage)}${unit}</span>`),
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
