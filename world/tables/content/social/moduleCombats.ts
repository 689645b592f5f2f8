/*
 * Builds the rows of the power comparison between players, each with a picture, a title and the
 * numbers of the modules it covers. A total row is put before the fields, and the joined list
 * feeds both the map by row number and the table, so the two cannot differ.
 */
import type { OpenTypeKey } from '../../../../src/data/settings';
import { moduleId } from '../../moduleIds';
import { rowsFrom, type Tables } from '../../rows';

/** What players are compared by: a picture of the title, and the modules whose power counts. */
const fields: readonly (readonly [icon: string, title: string, modules: readonly OpenTypeKey[]])[] = [
  ['img_zhuangbei', '装备', ['equipEnter', 'equipWash', 'equipCollection', 'spreadEquip']],
  ['img_duanzao', '锻造', ['jinglian', 'qiangxing', 'equipInc', 'gemstone']],
  ['img_jingjie', '境界', ['jingjie', 'reincarnation', 'bloodLineage', 'godBeast']],
  ['img_zhanjiang', '战将', ['petEnter', 'petEnterskill', 'zhanjianghuanhua', 'partnerMatrix', 'pet']],
  ['img_jineng', '技能', ['skillEnter']],
  ['img_shizhuang', '时装', ['fashion']],
  ['img_chenghao', '称号', ['medalEnter', 'systemMedal', 'military', 'achieve']],
  ['img_tejie', '特戒', ['specialRing', 'zodiac']],
  ['img_baowu', '宝物', ['treasure', 'shield', 'wing', 'medal', 'bloodStone', 'moxueshi']],
  ['img_qizhen', '奇珍', ['fabaojianglin', 'bagua', 'legendEquip']],
];

/**
 * A module named in two fields would stand twice in the total, so each belongs to one field only.
 */
const all = fields.flatMap(([, , modules]) => modules);
/**
 * The total takes number 1 and pushes the fields up by one: 装备 is row 2, 奇珍 row 11.
 */
const rows = [['img_shuxing', '属性', all] as const, ...fields];

/** The modules of each row; the first is the whole. */
export const comparedModules: ReadonlyMap<number, readonly number[]> = new Map(
  rows.map(([, , modules], i) => [i + 1, modules.map((name) => moduleId[name])]),
);

export const moduleCombatTables: Tables = {
  ModuleCombats: rowsFrom(1, rows.length, (id) => {
    // Row numbers start at 1 and the array at 0.
    const [icon, title] = rows[id - 1]!;
    // Spread into a new array, since the shared list is read-only.
    return { id, icon, title, openSysIds: [...comparedModules.get(id)!] };
  }),
};
