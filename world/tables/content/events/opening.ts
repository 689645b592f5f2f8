import { type ConditionKind, needs } from '../../conditions';
import { item } from '../../itemIds';
import { type ItemStack, type Row, rowsFrom, type Tables } from '../../rows';
import { costume, fashionNames, partId } from '../growth/fashions';
import { price } from '../shop/prices';
import { source } from '../sources';

/** The first days of a server: races, goals, chests and clothes for those who are there. */

interface Day {
  theme: string;
  score: string;
  /** What a player has to show, in rising steps. */
  goal: ConditionKind;
  steps: readonly number[];
  prize: number;
  links: readonly (readonly [label: string, link: number[]])[];
  picture: string;
}
const days: readonly Day[] = [
  {
    theme: '等级争先',
    score: '等级',
    goal: 'level',
    steps: [15, 20, 25, 30, 35],
    prize: item.refineStone,
    links: [
      ['野外', [88, 0]],
      ['任务', [43, 0]],
    ],
    picture: 'dengji',
  },
  {
    theme: '精炼争先',
    score: '精炼战力',
    goal: 'refineLevels',
    steps: [10, 30, 60, 100, 150],
    prize: item.breakStone,
    links: [
      ['精炼', [95]],
      ['商城', [102, 1]],
    ],
    picture: 'jinglian',
  },
  {
    theme: '宝石争先',
    score: '宝石战力',
    goal: 'gemLevels',
    steps: [5, 12, 25, 40, 60],
    prize: item.gemDust,
    links: [
      ['宝石', [1002, 2, 0]],
      ['商城', [102, 2]],
    ],
    picture: 'baoshi',
  },
  {
    theme: '战将争先',
    score: '战将战力',
    goal: 'partnerRank',
    steps: [1, 2, 3, 4, 5],
    prize: item.partnerSoul,
    links: [
      ['战将', [77, 0]],
      ['副本', [124, 1]],
    ],
    picture: 'zhanjiang',
  },
  {
    theme: '首领争先',
    score: '首领击杀',
    goal: 'personalBosses',
    steps: [3, 8, 15, 25, 40],
    prize: item.starStone,
    links: [['首领', [90, 0]]],
    picture: 'shouling',
  },
  {
    theme: '登塔争先',
    score: '登塔层数',
    goal: 'ladderFloor',
    steps: [5, 10, 20, 30, 40],
    prize: item.infusionStone,
    links: [['登塔', [91]]],
    picture: 'bailianta',
  },
  {
    theme: '战力争先',
    score: '战斗力',
    goal: 'combat',
    steps: [5000, 20_000, 50_000, 80_000, 120_000],
    prize: item.summonToken,
    links: [
      ['变强', [111]],
      ['装备', [1001, 0]],
    ],
    picture: 'zhanli',
  },
];
const brackets = [1, 2, 3, 10, 50, 100];
/** Rankings of the race, one a day, under the ranking of goals. */
const firstRanking = 1;
const goalOf = ({ goal }: Day, value: number) =>
  goal === 'partnerRank' ? needs(goal, value, { 0: value, 1: 0 }) : needs(goal, value);

const levelSteps = [20, 30, 40, 50, 60, 70, 80];

export const openingTables: Tables = {
  SevenBattleCfgs: rowsFrom(1, days.length, (id) => {
    const { theme, score, links, picture, steps } = days[id - 1]!;
    return {
      id,
      rankType: 37,
      battleName: theme,
      conditionId: firstRanking + id - 1,
      openTime: id,
      battleReward: [8, 9, 10],
      battleUpWord: score,
      battleIcon: `img_${picture}`,
      battleOutIcon: `btn_${picture}`,
      linkTo: links.map(([, link]) => link),
      battleUp: steps[0]!,
      battleWords: `${theme.slice(0, 2)}排行`,
      targetWords: '每日目标',
      linkToName: links.map(([label]) => label),
      title: `img_${picture}`,
    };
  }),
  SevenBattleRewardCfgs: Object.fromEntries(
    days.flatMap(({ prize }, d) =>
      brackets.map((lowest, i): [number, Row<'SevenBattleRewardCfgs'>] => {
        const id = 100 * (d + 1) + i + 1;
        const worth = brackets.length - i;
        return [
          id,
          {
            id,
            battleName: String(lowest),
            rewards: [
              [prize, 20 * worth],
              [item.boundIngot, 100 * worth],
              ...(i < 3 ? [[partId(6, i + 1), 1] as ItemStack] : []),
            ],
          },
        ];
      }),
    ),
  ),
  SevenBattleTargets: Object.fromEntries(
    days.flatMap((day, d) =>
      day.steps.map((value, i): [number, Row<'SevenBattleTargets'>] => {
        const id = 100 * (d + 1) + i + 1;
        return [
          id,
          {
            id,
            battleTarget: goalOf(day, value),
            rewards: [
              [day.prize, 3 * (i + 1)],
              [item.gold, 10_000 * (i + 1)],
            ],
          },
        ];
      }),
    ),
  ),
  SevenGoalHelps: Object.fromEntries(
    days.flatMap(({ prize }, d): [number, Row<'SevenGoalHelps'>][] => {
      const first = 3 * d + 1;
      return [
        [first, { id: first, moldType: d + 1, cost: 50, purchaseLimit: 5, item: [[prize, 10]], discount: 8 }],
        [
          first + 1,
          { id: first + 1, moldType: d + 1, cost: 200, purchaseLimit: 3, item: [[prize, 50]], discount: 7 },
        ],
        [
          first + 2,
          {
            id: first + 2,
            moldType: d + 1,
            rechargeId: price(30),
            purchaseLimit: 1,
            item: [
              [prize, 100],
              [item.boundIngot, 300],
            ],
          },
        ],
      ];
    }),
  ),

  SevenTargets: rowsFrom(1, days.length, (id) => {
    const { theme, steps, links, picture } = days[id - 1]!;
    return {
      id,
      targetName: theme,
      openTime: [needs('fromServerDay', id)],
      maxTarget: steps.length,
      getSource: [source.wild, source.boss, source.shop],
      titleIcon: picture,
      linkTo: links[0]![1],
    };
  }),
  SevenTargetContents: Object.fromEntries(
    days.flatMap((day, d) =>
      day.steps.map((value, i): [number, Row<'SevenTargetContents'>] => {
        const id = 100 * (d + 1) + i + 1;
        return [
          id,
          {
            id,
            targetContent: [goalOf(day, value)],
            rewards: [
              [day.prize, 5 * (i + 1)],
              [item.boundIngot, 20],
            ],
          },
        ];
      }),
    ),
  ),

  newServiceActivities: rowsFrom(1, levelSteps.length, (id) => {
    const level = levelSteps[id - 1]!;
    return {
      id,
      activitiesType: 1,
      condition: [needs('level', level)],
      awardView: [
        [item.gold, 2000 * level],
        [item.boundIngot, 5 * level],
        [item.refineStone, level],
      ],
      additionalAwardView: [[item.starStone, Math.ceil(level / 10)]],
      additionalAwardNum: Math.max(10, 110 - level),
    };
  }),
  newServiceActivitiesTimes: {
    1: { id: 1, activitiesType: 1, openDay: 1, startTime: [[0, 0, 0]], stayTime: 7 * 24 },
  },

  OpenServerTreasures: Object.fromEntries(
    (
      [
        [item.refineStone, 20, 10, 20],
        [item.starStone, 5, 20, 10],
        [item.breakStone, 2, 30, 10],
        [item.partnerSoul, 1, 50, 5],
        [item.curiosityToken, 1, 60, 5],
        [partId(4, 1), 1, 200, 1],
        [item.gold, 10_000, 5, 0],
      ] as const
    ).map(([id, number, cost, buyLimit], i): [number, Row<'OpenServerTreasures'>] => [
      i + 1,
      { id: i + 1, item: id, number, price: cost, buyLimit },
    ]),
  ),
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
  FreeFashions: rowsFrom(1, costume.free.length, (id) => {
    const fashionId = costume.free[id - 1]!;
    return {
      id,
      conditions: [needs('level', 30 * id), needs('personalBosses', 10 * id), needs('logins', 3 * id)],
      rewards: [1, 2, 3, 4, 5, 6, 7, 8].map((part): ItemStack => [partId(fashionId, part), 1]),
      fashionName: fashionNames[fashionId]!,
      fashionId,
    };
  }),
  FiveTreasures: rowsFrom(1, 5, (id) => ({
    id,
    treasure: [
      [item.gold, 50_000 * id, 2500],
      [item.refineStone, 30 * id, 2500],
      [item.starStone, 5 * id, 2000],
      [item.boundIngot, 100 * id, 1500],
      [item.partnerSoul, id, 800],
      [item.ringCore, id, 500],
      [item.curiosityToken, id, 200],
    ],
  })),

  Experiences: {
    1: {
      id: 1,
      time: '全天开放',
      rewardShow: [item.experience, item.realmPill, item.trigramSand],
      countShow: 3,
      itemShow: item.ingot,
      condition: [needs('level', 32)],
      nameResources: 'img_youli',
      bannerResources: 'img_youli_banner',
    },
  },
  userInvitations: rowsFrom(1, 5, (id) => ({
    id,
    count: [1, 3, 5, 10, 20][id - 1]!,
    rewards: [
      [item.boundIngot, 50 * id],
      [item.gold, 20_000 * id],
    ],
  })),
};
