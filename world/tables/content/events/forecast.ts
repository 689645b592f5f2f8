/*
 * Builds a forecast row for each listed feature and five chests to be opened with the keys those
 * rows give. Name, condition and link are read from the module table, so a change there shows here
 * too. The fifteen features give one key each and the chests cost 1 + 2 + 3 + 4 + 5 = 15, so a
 * changed list upsets that balance.
 */
import type { OpenTypeKey } from '../../../../src/data/settings';
import { item } from '../../itemIds';
import { moduleId } from '../../moduleIds';
import { type Row, rowsFrom, type Tables } from '../../rows';
import { moduleTables } from '../modules';

/** What lies ahead of a new player, in the order in which it opens; each brings a key for the chests. */
const functions: readonly [module: OpenTypeKey, description: string][] = [
  ['personalBoss', '单挑首领，独享掉落'],
  ['petEnter', '招揽战将，并肩杀敌'],
  ['hanghui', '结义同门，共御强敌'],
  ['jingyanfuben', '每日历练，突飞猛进'],
  ['jingjie', '凝气筑基，步步登天'],
  ['jjc', '登台论剑，日日有赏'],
  ['gemstone', '镶嵌晶石，神兵增辉'],
  ['bailianta', '步步高升，永久增益'],
  ['specialRing', '特戒在手，绝技在身'],
  ['zodiac', '十二生肖，护佑平安'],
  ['pet', '灵宠相伴，自动拾取'],
  ['equipWash', '洗练铭文，百尺竿头'],
  ['fashion', '一袭云锦，风华绝代'],
  ['reincarnation', '轮回转生，脱胎换骨'],
  ['godBeast', '唤醒神兽，并肩作战'],
];

/**
 * Reads the second number of the first condition and ignores further ones; without a condition the
 * level is 1.
 */
const levelOf = ({ condition = [] }: Row<'moduleOpens'>): number => condition[0]?.[1] ?? 1;

export const forecastTables: Tables = {
  OpenModuleCfgs: rowsFrom(1, functions.length, (id) => {
    const [key, desc] = functions[id - 1]!;
    // The feature needs a row in the module table: the `!` checks nothing at run time, and a
    // missing row would throw on the next read.
    const opening = moduleTables.moduleOpens![moduleId[key]]!;
    return {
      id,
      name: opening.sys!,
      showId: id,
      conditions: opening.condition!,
      rewards: [
        [item.treasureKey, 1],
        [item.boundIngot, 20 * id],
      ],
      icon: key,
      desc,
      desc1: `${opening.sys} ${levelOf(opening)}级`,
      linkTo: opening.linkTo!,
    };
  }),
  OpenTreasureCfgs: rowsFrom(1, 5, (id) => ({
    id,
    name: `${['青岚', '赤砂', '雪岭', '幽冥', '九霄'][id - 1]}宝箱`,
    costs: [[item.treasureKey, id]],
    rewards: [
      [item.boundIngot, 100 * id],
      [item.starStone, 5 * id],
      [item.partnerSoul, id],
    ],
  })),
};
