/*
 * Spreads two main lists, the races for power and the chains of goals, over the tables for a
 * server's first days, and adds level rewards, a treasure shop, free costumes and prize draws. A
 * race or chain is known by its place from 1, which serves as its id and opening day and as the
 * hundreds in the ids of its detail rows. The order of both lists is therefore the calendar.
 * Titles, certificates and costume parts come from the growth tables, so prizes here follow
 * changes made there.
 */
import { type ConditionKind, needs } from '../../conditions';
import { item } from '../../itemIds';
import { links } from '../../links';
import { byId, type ItemStack, type Row, rowsFrom, type Tables } from '../../rows';
import { costume, fashionNames, partId } from '../growth/fashions';
import { certificate, wonTitles } from '../growth/titles';
import { price } from '../shop/prices';

/** The first days of a server: races, goals, chests and clothes for those who are there. */

type Link = readonly [label: string, link: number[]];

/** A day's race for power: who has most of it stands first, and steps on the way are rewarded. */
interface Race {
  /** "精炼" stands for the power that counts. */
  power: string;
  /**
   * Measures the steps on the way, through `needs`; the ranking row itself doesn't carry it.
   */
  goal: ConditionKind;
  /**
   * Rising values, each a target row of its own with rewards that grow by its place. The first
   * also goes into the race's own row as `battleUp`.
   */
  steps: readonly number[];
  /**
   * One item serves three tables: the ranking rewards, the step rewards and the packs on sale that
   * day.
   */
  prize: number;
  /**
   * Labels and links are split into two lists of the same order, so the label at one place belongs
   * to the link at the same place.
   */
  links: readonly Link[];
  /**
   * Bare name that gets the prefixes `icon_`, `btn_` and `img_`, so a new race needs a picture
   * under each of the three.
   */
  picture: string;
}
/**
 * Swapping two races swaps their days and also the ids of their rewards, targets and packs.
 */
export const races: readonly Race[] = [
  {
    power: '精炼',
    goal: 'refinePower',
    steps: [100, 300, 700, 1500, 3000],
    prize: item.refineStone,
    links: [
      ['精炼', links.jinglian],
      ['商城', links.chongzhi],
    ],
    picture: 'jinglian',
  },
  {
    power: '装备',
    goal: 'gearPower',
    steps: [500, 1500, 3000, 6000, 12_000],
    prize: item.breakStone,
    links: [
      ['野外', links.field],
      ['首领', links.personalBoss],
      ['装备', links.equipEnter],
    ],
    picture: 'zhuangbei',
  },
  {
    power: '晶石',
    goal: 'gemPower',
    steps: [300, 1000, 2500, 5000, 8000],
    prize: item.gemDust,
    links: [
      ['晶石', links.gemstone],
      ['商城', links.ingotShop],
    ],
    picture: 'baoshi',
  },
  {
    power: '特戒',
    goal: 'ringPower',
    steps: [50, 100, 200, 400, 700],
    prize: item.ringCore,
    links: [['特戒', links.rings]],
    picture: 'tejie',
  },
  {
    power: '修为',
    goal: 'realmPower',
    steps: [200, 600, 1500, 3000, 6000],
    prize: item.realmPill,
    links: [
      ['境界', links.jingjie],
      ['副本', links.jingyanfuben],
    ],
    picture: 'jingjie',
  },
  {
    power: '宠物',
    goal: 'petPower',
    steps: [50, 150, 300, 500, 900],
    prize: item.starStone,
    links: [['宠物', links.pet]],
    picture: 'chongwu',
  },
  {
    power: '综合',
    goal: 'combat',
    steps: [3000, 6000, 12_000, 25_000, 50_000],
    prize: item.summonToken,
    links: [
      ['精炼', links.jinglian],
      ['装备', links.equipEnter],
    ],
    picture: 'zhanli',
  },
];
/** Places down to which each row of rewards reaches. */
const brackets = [1, 2, 3, 10, 50, 100];
/**
 * All races share this ranking type; their rows differ by `conditionId`, which is the number of
 * the race.
 */
export const raceRanking = 37;

/** What a newcomer should have done after some days, in rising steps. */
interface Chain {
  name: string;
  /**
   * Not each kind takes a plain number; `goalOf` adds the details where they are needed.
   */
  goal: ConditionKind;
  /** What leads there; the screen tells where to get it. */
  material: number;
  /**
   * The length becomes `maxTarget`, and each value becomes one content row, so both follow when a
   * step is added.
   */
  steps: readonly number[];
  /**
   * Given as 5 for the first step, 10 for the second and so on, next to a flat 20 boundIngot.
   */
  prize: number;
  link: number[];
  picture: string;
}
/**
 * The place decides the day: the third chain opens with the condition `fromServerDay` 3.
 * `chainMaterial` counts from 1 as well and throws for a number beyond the list.
 */
const chains: readonly Chain[] = [
  {
    name: '等级',
    goal: 'level',
    material: item.experience,
    steps: [15, 20, 25, 30, 35],
    prize: item.refineStone,
    link: links.field,
    picture: 'dengji',
  },
  {
    name: '精炼',
    goal: 'refineLevels',
    material: item.refineStone,
    steps: [10, 30, 60, 100, 150],
    prize: item.breakStone,
    link: links.jinglian,
    picture: 'jinglian',
  },
  {
    name: '晶石',
    goal: 'gemPower',
    material: item.gemDust,
    steps: [500, 1200, 3000, 6000, 12_000],
    prize: item.gemDust,
    link: links.gemstone,
    picture: 'baoshi',
  },
  {
    name: '战将',
    goal: 'partnerRank',
    material: item.partnerSoul,
    steps: [1, 2, 3, 4, 5],
    prize: item.partnerSoul,
    link: links.petEnter,
    picture: 'zhanjiang',
  },
  {
    name: '首领',
    goal: 'personalBosses',
    material: item.starStone,
    steps: [3, 8, 15, 25, 40],
    prize: item.starStone,
    link: links.personalBoss,
    picture: 'shouling',
  },
  {
    name: '登塔',
    goal: 'ladderFloor',
    material: item.starStone,
    steps: [5, 10, 20, 30, 40],
    prize: item.infusionStone,
    link: links.bailianta,
    picture: 'bailianta',
  },
  {
    name: '战力',
    goal: 'combat',
    material: item.refineStone,
    steps: [2000, 5000, 10_000, 20_000, 40_000],
    prize: item.summonToken,
    link: links.jinglian,
    picture: 'zhanli',
  },
];
/** By the number of the chain. */
export const chainMaterial = (chain: number): number => chains[chain - 1]!.material;
/**
 * For `partnerRank` the step has to stand both as the value and as detail 0: step 3 becomes
 * needs('partnerRank', 3, { 0: 3, 1: 0 }). The other goals pass their value alone.
 */
const goalOf = ({ goal }: Chain, value: number) =>
  goal === 'partnerRank' ? needs(goal, value, { 0: value, 1: 0 }) : needs(goal, value);

/**
 * Level 20 gives 40,000 gold, 100 boundIngot and 20 refineStone, with 2 starStone on top for 110 -
 * 20 = 90 winners' shares. That number falls to 30 at level 80; the lower bound of 10 would first
 * matter at level 100.
 */
const levelSteps = [20, 30, 40, 50, 60, 70, 80];
/** What each free costume asks for; its page has a picture for each of the two. */
const fashionConditions = [
  ['firstRecharge', 'monthCard'],
  ['ringGift', 'foreverCard'],
] as const;

/**
 * The draw numbers in each row of `FiveTreasures` add up to 10,000, which makes the grand prize
 * with its 100 one in a hundred. A prize added there changes the odds of the rest unless another
 * number gives way.
 */
export const openingTables: Tables = {
  SevenBattleCfgs: rowsFrom(1, races.length, (id) => {
    // One race fills one row; its rewards and targets are tied to it by the hundreds of their ids,
    // and its packs by `moldType`.
    const { power, links, picture, steps } = races[id - 1]!;
    return {
      id,
      rankType: raceRanking,
      battleName: `${power}争先`,
      conditionId: id,
      openTime: id,
      battleReward: [...wonTitles.race],
      battleUpWord: `${power}战力`,
      battleIcon: `icon_${picture}`,
      battleOutIcon: `btn_${picture}`,
      linkTo: links.map(([, link]) => link),
      battleUp: steps[0]!,
      battleWords: `${power}排行`,
      targetWords: '每日目标',
      linkToName: links.map(([label]) => label),
      title: `img_${picture}`,
    };
  }),
  SevenBattleRewardCfgs: byId(
    races.flatMap(({ prize }, d) =>
      brackets.map((lowest, i): Row<'SevenBattleRewardCfgs'> => {
        // The third bracket of the second race is 203. Brackets and targets use the same scheme in
        // separate tables, and either list has to stay below 100 entries.
        const id = 100 * (d + 1) + i + 1;
        // Runs from 6 for the first place down to 1 for the last bracket: 120 of the prize and 600
        // boundIngot against 20 and 100. Brackets that have a title also give its certificate and
        // one part of costume 6, so the winner gets part 21,061.
        const worth = brackets.length - i;
        return {
          id,
          battleName: String(lowest),
          rewards: [
            [prize, 20 * worth],
            [item.boundIngot, 100 * worth],
            ...(i < wonTitles.race.length
              ? [certificate(wonTitles.race[i]!), [partId(6, i + 1), 1] as ItemStack]
              : []),
          ],
        };
      }),
    ),
  ),
  SevenBattleTargets: byId(
    races.flatMap(({ goal, steps, prize }, d) =>
      steps.map(
        (value, i): Row<'SevenBattleTargets'> => ({
          id: 100 * (d + 1) + i + 1,
          battleTarget: needs(goal, value),
          rewards: [
            [prize, 3 * (i + 1)],
            [item.gold, 10_000 * (i + 1)],
          ],
        }),
      ),
    ),
  ),
  SevenGoalHelps: byId(
    races.flatMap(({ prize }, d): Row<'SevenGoalHelps'>[] => {
      // The first two packs have a `cost`, the third is bought through a `rechargeId` instead. All
      // three sell the item that the day's race is about.
      const packs: Row<'SevenGoalHelps'>[] = [
        { cost: 50, purchaseLimit: 5, item: [[prize, 10]], discount: 8 },
        { cost: 200, purchaseLimit: 3, item: [[prize, 50]], discount: 7 },
        {
          rechargeId: price(30),
          purchaseLimit: 1,
          discount: 5,
          item: [
            [prize, 100],
            [item.boundIngot, 300],
          ],
        },
      ];
      // Ids run on without gaps, 1 to 3 for the first race and 4 to 6 for the second, so a fourth
      // pack would renumber those of all later races.
      return packs.map((pack, i) => ({ ...pack, id: packs.length * d + i + 1, moldType: d + 1 }));
    }),
  ),

  SevenTargets: rowsFrom(1, chains.length, (id) => {
    // The contents of chain 2 are the rows from 201 on; they carry no field that names the chain.
    const { name, steps, link, picture } = chains[id - 1]!;
    return {
      id,
      targetName: name,
      openTime: [needs('fromServerDay', id)],
      maxTarget: steps.length,
      titleIcon: picture,
      linkTo: link,
    };
  }),
  SevenTargetContents: byId(
    chains.flatMap((chain, c) =>
      chain.steps.map(
        (value, i): Row<'SevenTargetContents'> => ({
          id: 100 * (c + 1) + i + 1,
          targetContent: [goalOf(chain, value)],
          rewards: [
            [chain.prize, 5 * (i + 1)],
            [item.boundIngot, 20],
          ],
        }),
      ),
    ),
  ),

  newServiceActivities: rowsFrom(1, levelSteps.length, (id) => {
    // Every amount in the row is worked out from the level, so a new step needs no numbers of its
    // own.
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

  OpenServerTreasures: byId(
    (
      [
        [item.refineStone, 20, 10, 20],
        [item.starStone, 5, 20, 10],
        [item.breakStone, 2, 30, 10],
        [item.partnerSoul, 1, 50, 5],
        [item.summonToken, 1, 60, 5],
        [partId(4, 1), 1, 200, 1],
        [item.gold, 10_000, 5, 0],
      ] as const
    ).map(
      ([id, number, cost, buyLimit], i): Row<'OpenServerTreasures'> => ({
        id: i + 1,
        item: id,
        number,
        price: cost,
        buyLimit,
      }),
    ),
  ),
  FreeFashions: rowsFrom(1, costume.free.length, (id) => {
    // `fashionConditions` is read at the same place as `costume.free`, so a costume added to one
    // needs a pair in the other; without it the build of the tables throws. Both conditions of a
    // pair are asked for with the value 1.
    const fashionId = costume.free[id - 1]!;
    return {
      id,
      conditions: fashionConditions[id - 1]!.map((condition) => needs(condition, 1)),
      rewards: [1, 2, 3, 4, 5, 6, 7, 8].map((part): ItemStack => [partId(fashionId, part), 1]),
      fashionName: fashionNames[fashionId]!,
      fashionId,
    };
  }),
  /** The grand prize stands first; the third number is how often each is drawn. */
  FiveTreasures: rowsFrom(1, 5, (id) => ({
    id,
    treasure: [
      [partId(5, id), 1, 100],
      [item.gold, 50_000 * id, 2000],
      [item.refineStone, 30 * id, 2000],
      [item.starStone, 5 * id, 1500],
      [item.boundIngot, 100 * id, 1200],
      [item.washStone, 10 * id, 1200],
      [item.skillPage, 10 * id, 900],
      [item.partnerSoul, id, 600],
      [item.ringCore, id, 300],
      [item.summonToken, id, 200],
    ],
  })),
};
