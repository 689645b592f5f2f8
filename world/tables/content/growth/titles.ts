/*
 * Defines the titles a role can gain and turns them into item, medal and rank rows. The record
 * `titles` is the source for both the ordinary medals and the names on the certificates, which are
 * the price of the won titles. Apart from these stands one cultivated title with a medal of its
 * own, whose ten ranks are generated in `systemMedals`. The numbers in `wonTitles` must be keys of
 * `titles`, because the certificate items look their names up there.
 */
import { titleKind } from '../../../../src/growth/titles/titleKinds';
import { ItemUse } from '../../../../src/shell/constants/itemKinds';
import { powerAt } from '../../curves';
import { item } from '../../itemIds';
import { byId, type Row, rowsFrom, type Tables } from '../../rows';
import { good } from '../goods';

/** The title that every role cultivates, under the id that the client asks for. */
export const systemTitle = 4001;
/** Pictures of its levels. */
const fameTitle = (level: number): number => systemTitle + level;
/**
 * The position decides the rank: the first name belongs to level 1, and the length of the list
 * sets how many levels there are.
 */
const ranksOfFame = [
  '初入江湖',
  '小有名气',
  '一方豪侠',
  '名动青岚',
  '威震赤砂',
  '雪岭孤鸿',
  '冥府过客',
  '摘星之手',
  '云岚名宿',
  '天下无双',
];

interface Title {
  name: string;
  type: number;
  cost: [id: number, count: number];
  share: number;
  /** How much each level adds to the one before; 0 for titles of one level. */
  growth: number;
  /** How long it lasts; for good without it. */
  days?: number;
}
/** Titles that are won: a certificate of each comes with the prize, and is handed in for the title. */
const certificateOf = (title: number): number => 23_000 + title;
/**
 * The result is a record with a single entry, ready to be spread into `titles`. `more` comes last,
 * so it overrides the defaults: `ofTheDay` lifts the share from 0.02 to 0.03.
 */
const won = (id: number, name: string, more: Partial<Title> = {}): Record<number, Title> => ({
  [id]: {
    name,
    type: titleKind.rare,
    cost: [certificateOf(id), 1],
    share: 0.02,
    growth: 0,
    ...more,
  },
});
const ofTheDay = { share: 0.03, days: 7 };
/** With the first recharge, for the first three of a race, and with each round of the battle pass. */
export const wonTitles = { firstRecharge: 7, race: [8, 9, 10], pass: [11, 12, 13, 14] } as const;
export const certificate = (title: number): [id: number, count: number] => [certificateOf(title), 1];

export const titles: Record<number, Title> = {
  1: { name: '栖霞游侠', type: titleKind.ordinary, cost: [item.titleToken, 10], share: 0.01, growth: 0.1 },
  2: { name: '除妖师', type: titleKind.ordinary, cost: [item.titleToken, 30], share: 0.015, growth: 0.1 },
  3: {
    name: '擂台常客',
    type: titleKind.ordinary,
    cost: [item.titleToken, 60],
    share: 0.015,
    growth: 0.1,
  },
  4: { name: '万贯侠', type: titleKind.ordinary, cost: [item.gold, 1_000_000], share: 0.01, growth: 0 },
  5: {
    name: 'Corvask守护者',
    type: titleKind.rare,
    cost: [item.dragonCoin, 1000],
    share: 0.03,
    growth: 0.05,
  },
  6: { name: '奇珍猎人', type: titleKind.rare, cost: [item.curiosityScore, 500], share: 0.02, growth: 0.05 },
  ...won(7, '首充贵客'),
  ...won(8, '群雄之首', ofTheDay),
  ...won(9, '后起之秀', ofTheDay),
  ...won(10, '一鸣惊人', ofTheDay),
  ...won(11, '流霞仙客'),
  ...won(12, '踏雪寻梅'),
  ...won(13, '摘星揽月'),
  ...won(14, '凌霄独步'),
};
const titleLevel = 40;
/**
 * These are the titles that get a certificate item. A won title left out of `wonTitles` would cost
 * a certificate that has no row here.
 */
const allWon = [wonTitles.firstRecharge, ...wonTitles.race, ...wonTitles.pass];

export const titleTables: Tables = {
  items: byId(
    allWon.map((id) =>
      good(certificateOf(id), `${titles[id]!.name}·诏书`, 5, `可激活称号“${titles[id]!.name}”。`, {
        usefor: [ItemUse.title],
        count: 99,
      }),
    ),
  ),
  medals: {
    ...Object.fromEntries(
      Object.entries(titles).map(([key, { name, type, cost, share, growth }]): [string, Row<'medals'>] => {
        // Strength is measured at one fixed level for all these titles, so they differ only by
        // share and by growth.
        const property = powerAt(titleLevel, share);
        // Rounded up, so that a positive growth adds at least 1 to a positive amount: 37 at a
        // growth of 0.1 gives 4. With a growth of 0 the row below gets an empty record instead of
        // a list of zeros.
        const lvProperty = Object.fromEntries(
          Object.entries(property).map(([id, amount]) => [id, Math.ceil(amount * growth)]),
        );
        return [
          key,
          {
            id: Number(key),
            name,
            medalType: type,
            levelUpItems: [cost],
            property,
            expression: growth,
            lvProperty: growth ? lvProperty : {},
            resources: key,
          },
        ];
      }),
    ),
    [systemTitle]: {
      id: systemTitle,
      name: '江湖名望',
      medalType: titleKind.system,
      property: powerAt(20, 0.02),
      resources: String(systemTitle),
    },
  },
  systemMedals: rowsFrom(1, ranksOfFame.length, (id) => {
    // The full strength at a rank, not the step to it: rank 1 is measured at level 20 and rank 10
    // at level 110.
    const total = (level: number) => powerAt(10 * level + 10, 0.03);
    // `levelUpProperty` is the difference between two totals, so rank 3 gets the power at level 40
    // less that at level 30. Rank 1 has nothing before it and counts its whole total, and a
    // property missing from the rank before counts from 0.
    const before = id > 1 ? total(id - 1) : {};
    return {
      id,
      name: ranksOfFame[id - 1]!,
      medalId: systemTitle,
      level: id,
      levelUpItems: [
        [item.titleToken, 20 * id],
        [item.gold, 20_000 * id],
      ],
      levelUpProperty: Object.fromEntries(
        Object.entries(total(id)).map(([prop, amount]) => [prop, amount - (before[Number(prop)] ?? 0)]),
      ),
      property: total(id),
      resources: String(fameTitle(id)),
    };
  }),
};
