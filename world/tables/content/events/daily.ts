/*
 * Turns short hand-written lists into the rows for daily tasks, activity chests, sign-in, time
 * online and invitations. For tasks and chests a row's id is its place in the list plus one, and
 * building a row takes that one off again to find the entry, so reordering a list gives its rows
 * other ids. The task list feeds the exported map of goals, the task rows and the activity rows,
 * which therefore share their ids. Chest rows hold just a name and a threshold; the contents come
 * from a function that takes the number of the chest.
 */
import { Redirect } from '../../../../src/events/daily/Redirect';
import type { ConditionKind } from '../../conditions';
import { item } from '../../itemIds';
import { links } from '../../links';
import { moduleId } from '../../moduleIds';
import { type ItemStack, rowsFrom, type Tables } from '../../rows';
import { npc, sceneOfNpc } from '../city';

/** What brings a player back: daily tasks with their chests, sign-in, and time spent online or away. */

interface Daily {
  name: string;
  /**
   * Repeats the number in `times` by hand, so the two have to be changed together. The activity
   * row puts a comma and more words behind it, which is why it ends without punctuation.
   */
  text: string;
  /**
   * The ten tasks add up to 105 points and the last chest stands at 100, so just one of the
   * five-point tasks can be left undone by a player who wants every chest.
   */
  points: number;
  /** Icon by the ids of the client's systems. */
  icon: number;
  /** Where the button leads: a screen, an NPC and his scene, or only good advice. */
  link: readonly number[] | string;
  /**
   * Needed because an NPC's link is a list of numbers like that of a screen, so its form alone
   * can't tell the two apart.
   */
  toNpc?: boolean;
  /**
   * 0 stands for no module: the activity row then says that everyone may take part instead of
   * asking for the feature to be opened.
   */
  module: number;
  deed: ConditionKind;
  times: number;
  rewards: ItemStack[];
}
/**
 * New tasks belong at the end: one put in the middle would shift the ids of those behind it in the
 * goals and in both tables.
 */
const dailies: readonly Daily[] = [
  {
    name: '每日登录',
    text: '登录游戏',
    points: 5,
    icon: 5014,
    link: links.signWelfare,
    module: 0,
    deed: 'logins',
    times: 1,
    rewards: [
      [item.gold, 10_000],
      [item.escortToken, 3],
    ],
  },
  {
    name: '野外历练',
    text: '在野外击败50只怪物',
    points: 10,
    icon: 5010,
    link: '在任意野外地图击败怪物即可',
    module: 0,
    deed: 'killsIn',
    times: 50,
    rewards: [[item.refineStone, 10]],
  },
  {
    name: '个人首领',
    text: '击败个人首领3次',
    points: 15,
    icon: 5002,
    link: links.personalBoss,
    module: moduleId.personalBoss,
    deed: 'personalBosses',
    times: 3,
    rewards: [[item.starStone, 2]],
  },
  {
    name: '怪物悬赏',
    text: '完成悬赏5次',
    points: 15,
    icon: 5007,
    link: [npc.bounty, sceneOfNpc(npc.bounty)],
    toNpc: true,
    module: moduleId.monsterOfferReward,
    deed: 'bounties',
    times: 5,
    rewards: [[item.skillPage, 5]],
  },
  {
    name: '竞技场',
    text: '在竞技场挑战3次',
    points: 10,
    icon: 5004,
    link: links.jjc,
    module: moduleId.jjc,
    deed: 'arenaFights',
    times: 3,
    rewards: [[item.titleToken, 3]],
  },
  {
    name: '百炼塔',
    text: '登塔1层',
    points: 10,
    icon: 5001,
    link: links.bailianta,
    module: moduleId.bailianta,
    deed: 'ladderFloor',
    times: 1,
    rewards: [[item.infusionStone, 2]],
  },
  {
    name: '押镖',
    text: '护送镖车1次',
    points: 10,
    icon: 5008,
    link: links.yabiao,
    module: moduleId.yabiao,
    deed: 'escorts',
    times: 1,
    rewards: [[item.gold, 30_000]],
  },
  {
    name: '野外首领',
    text: '击败首领1只',
    points: 15,
    icon: 5015,
    link: links.wildBoss,
    module: moduleId.wildBoss,
    deed: 'fieldBosses',
    times: 1,
    rewards: [[item.breakStone, 1]],
  },
  {
    name: '资源副本',
    text: '挑战资源副本1次',
    points: 10,
    icon: 5011,
    link: links.jingyanfuben,
    module: moduleId.jingyanfuben,
    deed: 'resourceCopies',
    times: 1,
    rewards: [[item.realmPill, 5]],
  },
  {
    name: '商城购买',
    text: '在商城购买任意物品1次',
    points: 5,
    icon: 5013,
    link: links.chongzhi,
    module: moduleId.chongzhi,
    deed: 'purchases',
    times: 1,
    rewards: [[item.boundIngot, 10]],
  },
];
/**
 * Points at which the chests open, in rising order. `chestRewards` takes the place in this list
 * from 1, not the points: chest 3 opens at 60 and gives 30 boundIngot, 30,000 gold and 15
 * refineStone. The summonToken goes to whichever chest is last, so a longer list moves it along.
 */
const chests = [20, 40, 60, 80, 100];

/** What the server counts, by the ids of the tasks. */
export const dailyGoals: ReadonlyMap<number, Pick<Daily, 'deed' | 'times'>> = new Map(
  dailies.map((daily, i) => [i + 1, daily]),
);
/** The later the box, the better. */
export const chestRewards = (chest: number): ItemStack[] => [
  [item.boundIngot, 10 * chest],
  [item.gold, 10_000 * chest],
  [item.refineStone, 5 * chest],
  ...(chest === chests.length ? ([[item.summonToken, 1]] as ItemStack[]) : []),
];

/** A week that repeats; later rounds give more of the same. */
const signCycle: readonly ItemStack[] = [
  [item.gold, 20_000],
  [item.refineStone, 10],
  [item.boundIngot, 50],
  [item.starStone, 3],
  [item.partnerFood, 10],
  [item.skillPage, 10],
  [item.summonToken, 1],
];
/**
 * Four full rounds of the seven-day cycle, so the last day ends on the cycle's best place with 4
 * summonToken.
 */
const signDays = 28;
/**
 * One entry per day. The first stack of a day also lends its item id to the day's icon, so no day
 * may be empty and the order within a day shows.
 */
const firstWeek: readonly ItemStack[][] = [
  [
    [item.boundIngot, 100],
    [item.smallHealthPotion, 20],
  ],
  [
    [item.starStone, 5],
    [item.gold, 50_000],
  ],
  [
    [item.partnerSoul, 2],
    [item.partnerFood, 20],
  ],
  [
    [item.summonToken, 3],
    [item.boundIngot, 100],
  ],
  [
    [item.breakStone, 5],
    [item.refineStone, 50],
  ],
  [
    [item.petFood, 30],
    [item.gold, 200_000],
  ],
  [
    [item.summonToken, 5],
    [item.boundIngot, 300],
  ],
];

/**
 * Five steps a day over three days make 15 rows; another step here renumbers the rows of the later
 * days.
 */
const onlineMinutes = [5, 15, 30, 60, 120];
/** The awards of the last one repeat. */
export const onlineDays = 3;

export const dailyTables: Tables = {
  dailyTasks: rowsFrom(1, dailies.length, (id) => {
    // The NPC flag is tested first, since its link would otherwise pass for a screen. `String`
    // leaves advice as it is and joins a list with commas, so [3, 7] would become "3,7".
    const { name, text, points, icon, link, toNpc, rewards } = dailies[id - 1]!;
    return {
      id,
      name,
      text,
      activePoint: points,
      redirectsType: toNpc ? Redirect.NPC : typeof link === 'string' ? Redirect.MESSAGE : Redirect.LINK,
      redirects: String(link),
      pic: icon,
      reward: rewards,
    };
  }),
  DailyTaskActivitys: rowsFrom(1, dailies.length, (id) => {
    const { name, text, module, rewards } = dailies[id - 1]!;
    return {
      id,
      name,
      timeText: '全天开放，每日五点重置',
      moduleOpenId: module,
      limitText: module ? '开启对应功能后可参与' : '所有侠客均可参与',
      activityText: `${text}，即可获得活跃度与奖励。`,
      items: rewards,
    };
  }),
  dailyTaskBoxes: rowsFrom(1, chests.length, (id) => ({
    id,
    name: `${chests[id - 1]}活跃宝箱`,
    activePoint: chests[id - 1]!,
  })),

  SignAwards: rowsFrom(1, signDays, (id) => {
    // Day 9 falls on index 8 % 7 = 1, refineStone, in round ceil(9 / 7) = 2, and so gives 2 * 10 =
    // 20. Day 7 still belongs to round 1.
    const [index, count] = signCycle[(id - 1) % signCycle.length]!;
    return { id, reward: [index, count * Math.ceil(id / signCycle.length)] };
  }),
  ExtraSignAwards: rowsFrom(1, signCycle.length, (id) => {
    // Seven rows, each with five times the first-round amount of its place in the cycle, such as
    // 100,000 gold for the first.
    const [index, count] = signCycle[id - 1]!;
    return { id, reward: [index, count * 5] };
  }),
  Sign7DayRewards: rowsFrom(1, firstWeek.length, (day) => ({
    day,
    item: firstWeek[day - 1]!,
    icon: firstWeek[day - 1]![0]![0],
  })),

  onlineTimeAwards: rowsFrom(1, onlineDays * onlineMinutes.length, (id) => {
    // Row 8 is step 2, counted from 0, of day 2: 30 minutes online for 5000 * 3 * 2 = 30,000 gold
    // and 15 boundIngot. The gold grows with the day, the boundIngot with the step alone.
    const step = (id - 1) % onlineMinutes.length;
    const day = Math.ceil(id / onlineMinutes.length);
    return {
      id,
      signId: day,
      condition: 1,
      args: onlineMinutes[step]!,
      award: [
        [item.gold, 5000 * (step + 1) * day],
        [item.boundIngot, 5 * (step + 1)],
      ],
    };
  }),

  userInvitations: rowsFrom(1, 5, (id) => ({
    id,
    count: [1, 3, 5, 10, 20][id - 1]!,
    rewards: [
      [item.boundIngot, 50 * id],
      [item.gold, 20_000 * id],
    ],
  })),
};
