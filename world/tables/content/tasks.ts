import { TaskType } from '../../../src/core/task/TaskType';
import { killGold } from '../curves';
import { item } from '../itemIds';
import { links } from '../links';
import { moduleId } from '../moduleIds';
import { byId, type ItemStack, type Tables } from '../rows';
import { nameOfNpc, npc, sceneOfNpc } from './city';
import { equipmentId } from './equipment';
import { levelGiftId } from './items';
import { copyScene } from './modes/copies';
import { leader, lord } from './monsters';
import { type Hunt, Pace } from './pace';
import { levelOf, monsterOf, type Region, regions, remedyOf, sceneOf } from './regions';

/** A step of the main line. The server sends it whole; the table only carries names and order. */
export interface MainTask {
  id: number;
  name: string;
  /** What there is to do, in a few words. */
  action: string;
  /** Who takes the finished task says it. */
  note: string;
  type: number;
  /** By type: [scene, count, monster], [npc, scene] or [module]. */
  target: readonly number[];
  count: number;
  /** Counts levels and not kills: the monsters are where the player finds them. */
  isLevelGoal?: boolean;
  /** Nobody is asked who has grown that far by other ways. */
  outgrownAt?: number;
  link?: readonly number[];
  /** Who takes the finished task; nobody means that it is handed in where the player stands. */
  finishNpc?: number;
  /** The role begins by itself when the task comes. */
  isAutomatic: boolean;
  rewards: readonly ItemStack[];
}

interface Chapter {
  title: string;
  opening: string;
  /** What the first monsters of the place carry. */
  clue: string;
  /** Whom the player asks on the way. */
  errands: readonly [Errand, Errand];
  /** Screens that have opened by then, and that nobody should miss. */
  discoveries: readonly [Discovery, ...Discovery[]];
}
interface Discovery {
  title: string;
  action: string;
  note: string;
  module: number;
  link: readonly number[];
}
type Errand = readonly [title: string, npcId: number, words: string];

/** New lives are to be had every few levels, at somebody in the city whom nobody meets by chance. */
const nextLife: Discovery = {
  title: '来世',
  action: '查看转生',
  note: '丹药备齐，便可再走一世',
  module: moduleId.reincarnation,
  link: [105],
};

const chapters: readonly Chapter[] = [
  {
    title: '落英寻踪',
    opening: '城外桃林近来不太平，巡夜的人回来都说看见了花妖。你去看看。',
    clue: '花粉',
    errands: [
      ['问药', npc.healer, '这花粉里掺了妖气，闻久了会忘了归路。把这几瓶药带上。'],
      ['传剑', npc.swordsman, '剑不够快，就先学会看。'],
    ],
    discoveries: [
      {
        title: '日课',
        action: '查看日常任务',
        note: '每日委托，活跃有赏',
        module: moduleId.meirirenwu,
        link: links.meirirenwu,
      },
    ],
  },
  {
    title: '雨夜竹声',
    opening: '竹林深处有人听见了哭声。去的人都说，雨停了，哭声还在。',
    clue: '染血的竹叶',
    errands: [
      ['访隐', npc.hermit, '哭的不是人，是这片竹子。有人在地下埋了东西。'],
      ['修剑', npc.smith, '刃口都卷了，你是拿它劈山去了？放着，一炷香就好。'],
    ],
    discoveries: [
      {
        title: '结社',
        action: '寻访行会',
        note: '独行易倦，入会同行',
        module: moduleId.hanghui,
        link: links.hanghui,
      },
    ],
  },
  {
    title: '黄沙引路',
    opening: '商队在沙海失踪，只剩半面旗。找到另外半面。',
    clue: '残破的商旗',
    errands: [
      ['问镖', npc.escort, '这旗是我镖局的。那趟镖里押的什么，连我也不知道。'],
      ['解毒', npc.healer, '蝎毒入了三分。再晚半日，神仙也难救。'],
    ],
    discoveries: [
      {
        title: '秘境',
        action: '探访副本',
        note: '副本里修为涨得快',
        module: moduleId.jingyanfuben,
        link: links.jingyanfuben,
      },
    ],
  },
  {
    title: '古道蜃影',
    opening: '追着海市蜃楼走的人，都没有回来。这一次，轮到我们追。',
    clue: '刻字的陶片',
    errands: [
      ['辨文', npc.title, '这是前朝的文字：“城在风中，门在影里。”'],
      ['听书', npc.storyteller, '那座城啊，三百年前就沉了。可每逢大风，还有人听见城里打更。'],
    ],
    discoveries: [
      {
        title: '悬榜',
        action: '查看怪物悬赏',
        note: '榜上的妖物，人人得而诛之',
        module: moduleId.monsterOfferReward,
        link: links.monsterOfferReward,
      },
      {
        title: '走镖',
        action: '查看押镖',
        note: '押一趟镖，见一路人心',
        module: moduleId.yabiao,
        link: links.yabiao,
      },
    ],
  },
  {
    title: '踏雪问鸦',
    opening: '寒鸦围着一处雪坑，三日不散。坑里的人，也许还活着。',
    clue: '黑色的鸦羽',
    errands: [
      ['借裘', npc.guild, '雪岭的风会咬人。这件狐裘借你，记得还。'],
      ['练胆', npc.arena, '狼王先看你的眼，再看你的剑。别先眨眼。'],
    ],
    discoveries: [
      {
        title: '图鉴',
        action: '查看装备图鉴',
        note: '见过的兵刃，都记在这本图鉴里',
        module: moduleId.equipCollection,
        link: links.equipCollection,
      },
    ],
  },
  {
    title: '深渊歌声',
    opening: '冰下的歌，唱的是你的名字。捂上耳朵，或者下去问个明白。',
    clue: '会唱歌的冰片',
    errands: [
      ['辨曲', npc.reincarnation, '这是渡魂的曲子。她在等一个人，等了三百年。'],
      ['静心', npc.teacher, '听见歌声时，听自己的剑。'],
    ],
    discoveries: [
      {
        title: '轮回',
        action: '查看转生',
        note: '前世的修为，今生还能用',
        module: moduleId.reincarnation,
        link: links.reincarnation,
      },
      {
        title: '结伴',
        action: '查看多人秘境',
        note: '有些门，要几个人一起推开',
        module: moduleId.luopan,
        link: links.luopan,
      },
    ],
  },
  {
    title: '荒冢点灯',
    opening: '亡魂只认灯火，不认刀剑。带上灯，也带上剑。',
    clue: '未燃尽的灯芯',
    errands: [
      ['渡亡', npc.reincarnation, '灯芯上缠着一段执念。贫僧替他念，你替他战。'],
      ['查案', npc.bounty, '那位将军的头，当年是被自己人砍下的。'],
    ],
    discoveries: [
      {
        title: '结阵',
        action: '查看上古结阵',
        note: '旧物入阵，便是新的力量',
        module: moduleId.shanggujiezhen,
        link: links.shanggujiezhen,
      },
      {
        title: '夺旗',
        action: '查看攻城略地',
        note: '城头换了旗，才算到过',
        module: moduleId.mineoccupy,
        link: links.mineoccupy,
      },
      nextLife,
    ],
  },
  {
    title: '忘川借渡',
    opening: '摆渡人说，这一程要用记忆来付。先想好，什么都不能忘。',
    clue: '渡口的冥钱',
    errands: [
      ['查籍', npc.title, '生死簿上，你的那一页被人撕了。'],
      ['问塔', npc.tower, '塔有百层，渡口只有一个。别回头。'],
    ],
    discoveries: [
      {
        title: '正名',
        action: '查看官阶称号',
        note: '名望到了，旁人自会让路',
        module: moduleId.systemMedal,
        link: links.systemMedal,
      },
      nextLife,
    ],
  },
  {
    title: '云台拾星',
    opening: '坠落的星辰里，封着神殿的钥匙。别让别人先捡到。',
    clue: '发烫的星屑',
    errands: [
      ['铸钥', npc.smith, '打了一辈子铁，头一回打星星。'],
      ['悟剑', npc.teacher, '剑到尽处，便是天外。'],
    ],
    discoveries: [
      {
        title: '天宝',
        action: '查看奇珍降临',
        note: '天阶的宝物，也会为你而来',
        module: moduleId.shenbingbaoku,
        link: links.fabaojianglin,
      },
      nextLife,
    ],
  },
  {
    title: '神殿重明',
    opening: '三百年的真相，就在最后一扇门后。云岚洲的灯火，托付给你了。',
    clue: '金甲残片',
    errands: [
      ['辞行', npc.storyteller, '这一段书，我留着等你回来讲。'],
      ['了愿', npc.reincarnation, '去吧。回来时，贫僧备茶。'],
    ],
    discoveries: [
      {
        title: '再世',
        action: '查看转生',
        note: '最后一战之前，再问一次前世',
        module: moduleId.reincarnation,
        link: links.reincarnation,
      },
    ],
  },
];

/** Each of the first tasks of a chapter brings a piece of equipment, so that its leader meets an equal. */
const outfit = [1, 3, 2, 8, 4, 5, 6, 7];
const outfitQuality = 2;
/** Kinds that live in packs, everywhere. */
const common = 3;

/** What the people of a place ask for while the story waits for the hero to grow. */
const patrols: readonly (readonly [name: string, note: string, reward: ItemStack])[] = [
  ['夜巡', '入夜之后，附近的人家不敢点灯。替他们走一趟。', [item.refineStone, 20]],
  ['护商', '商队明早要过此地，先把路清出来。', [item.skillPage, 8]],
  ['搜山', '有人在山坳里见过它们的巢。', [item.realmPill, 10]],
  ['寻人', '采药人三日未归，沿着足迹找一找。', [item.starStone, 4]],
  ['设伏', '它们总从这条路来，今夜换我们等。', [item.washStone, 10]],
  ['截击', '大群正往城里去，拦下它们。', [item.boundIngot, 40]],
  ['守碑', '古碑上的字正被一点点磨去，守住它。', [item.infusionStone, 5]],
];

const tasks: MainTask[] = [];
const pace = new Pace();

/** The player's first tap on the tracker is a lesson, and lords are met by those who are ready. */
const lessonTask = 2;

function addChapter(region: Region, { title, opening, clue, errands, discoveries }: Chapter): void {
  const firstLevel = levelOf(region);
  const goalLevel = firstLevel + 9;
  const field = sceneOf(region);
  let step = 0;

  type Step = Omit<MainTask, 'id' | 'name' | 'isAutomatic' | 'rewards'>;
  const add = (name: string, task: Step, experience: number, ...goods: ItemStack[]): void => {
    const id = tasks.length + 1;
    tasks.push({
      ...task,
      id,
      name: `${title}·${name}`,
      isAutomatic: id !== lessonTask && task.target[0] !== copyScene.lair(region),
      rewards: [[item.experience, experience], [item.gold, killGold(pace.level) * 20], ...goods],
    });
  };
  /** A step of the story: it leads one level on, and the first ones bring a piece of equipment. */
  const next = (): ItemStack[] => {
    pace.lead(firstLevel + step - 1);
    const part = outfit[step++];
    return part ? [[equipmentId(part, region.id, outfitQuality), 1]] : [];
  };
  const kill = (rank: number, count: number): Step => {
    const prey = region.monsters[rank - 1]!;
    return {
      action: `击败${prey}`,
      note: `前往${region.name}击败${prey}`,
      type: TaskType.MONSTER,
      target: [rank === lord ? copyScene.lair(region) : field, count, monsterOf(region, rank)],
      count,
    };
  };
  const patrol = ({ kills, experience }: Hunt): void => {
    const [name, note, reward] = patrols[tasks.length % patrols.length]!;
    const task = kill((tasks.length % common) + 1, kills);
    add(name, { ...task, note, outgrownAt: goalLevel }, experience, reward);
  };

  const visit = ([name, npcId, words]: Errand, ...goods: ItemStack[]): void => {
    const piece = next();
    const target = [npcId, sceneOfNpc(npcId)];
    const task = {
      action: `拜访${nameOfNpc(npcId)}`,
      note: words,
      type: TaskType.NPC_VISIT,
      target,
      count: 1,
      finishNpc: npcId,
    };
    add(name, task, pace.errand(), ...piece, ...goods);
  };
  const hunt = (name: string, rank: number, words: Partial<Step>, ...goods: ItemStack[]): void => {
    const piece = next();
    const [first, ...others] = pace.hunts();
    add(name, { ...kill(rank, first!.kills), ...words }, first!.experience, ...piece, ...goods);
    others.forEach(patrol);
  };
  const duel = (name: string, rank: number, ...goods: ItemStack[]): void =>
    add(name, kill(rank, 1), pace.errand(), ...next(), ...goods);

  visit(['受命', npc.lord, opening], [levelGiftId(region.id), 1]);
  hunt('初探', 1, {});
  hunt('寻迹', 1, { action: `收集${clue}`, note: `${region.monsters[0]}身上有${clue}` });
  visit(errands[0], [remedyOf(region.id), 10]);
  hunt('深入', 2, {}, [item.refineStone, 5 * region.id]);
  visit(errands[1], [item.skillPage, 3 * region.id]);
  hunt('血战', 3, {}, [item.refineStone, 5 * region.id]);
  const finds = next();
  for (const { title: hint, module, link, ...words } of discoveries) {
    const screen = { type: TaskType.OPEN_VIEW, target: [module], count: 1, link };
    add(hint, { ...words, ...screen }, pace.errand(), ...finds.splice(0), [item.boundIngot, 20]);
  }
  duel('破敌', leader, [item.boundIngot, 50]);
  pace.lead(goalLevel - 1);
  const hasGoal = region.id < regions.length;
  // The goal itself stands for the last hunt: whoever has done all that was asked is almost there.
  pace
    .hunts(2)
    .slice(hasGoal ? 1 : 0)
    .forEach(patrol);
  if (hasGoal) {
    const words = {
      action: `提升至${goalLevel}级`,
      note: `在${region.name}历练，提升至${goalLevel}级`,
      isLevelGoal: true,
    };
    add('历练', { ...kill(common, goalLevel), ...words }, pace.errand(), [item.boundIngot, 50]);
  }
  duel('斩首', lord, [item.boundIngot, 100], [item.starStone, region.id]);
}

for (const region of regions) addChapter(region, chapters[region.id - 1]!);

export const mainTasks: readonly MainTask[] = tasks;

export const taskTables: Tables = {
  tasks: byId(tasks.map(({ id, name, note }) => ({ id, name, order: id, text: note }))),
};
