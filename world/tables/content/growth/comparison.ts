/*
 * Turns a fixed list of module groups into the rows that compare the power of two players. A
 * group's place gives both its key and its id, so the order of the list fixes the numbering.
 */
import { moduleId } from '../../moduleIds';
import type { Tables } from '../../rows';

/** How the power of two players is compared: groups of features, each with its title picture. */
const groups: readonly [picture: string, title: string, modules: number[]][] = [
  [
    'img_zhuangbeijinglian',
    '装备',
    [moduleId.equipEnter, moduleId.equipWash, moduleId.jinglian, moduleId.equipInc],
  ],
  ['img_baoshi', '宝石', [moduleId.gemstone]],
  ['img_zhanjiang', '战将', [moduleId.petEnter, moduleId.partnerMatrix]],
  ['img_chongwu', '宠物', [moduleId.pet]],
  ['img_jingjie', '境界', [moduleId.jingjie, moduleId.bloodLineage, moduleId.godBeast]],
  ['img_tejie', '特戒', [moduleId.specialRing]],
  ['img_baowu', '宝物', [moduleId.shield, moduleId.wing, moduleId.medal, moduleId.bloodStone]],
  ['img_shizhuang', '时装', [moduleId.fashion]],
  ['img_chuanshizhuangbei', '传世', [moduleId.legendEquip, moduleId.spreadEquip, moduleId.bagua]],
];

/**
 * Keys start at 1, as the ids do: the second group, with the gemstone module alone, becomes row 2.
 */
export const comparisonTables: Tables = {
  ModuleCombats: Object.fromEntries(
    groups.map(([icon, title, openSysIds], i) => [i + 1, { id: i + 1, icon, title, openSysIds }]),
  ),
};
