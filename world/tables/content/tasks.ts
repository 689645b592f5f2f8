import { killExperience, killGold } from '../curves';
import { item } from '../itemIds';
import type { ItemStack, Tables } from '../rows';
import { npc } from './city';
import { levelGiftId } from './items';
import { copyScene } from './modes/copies';
import { lord } from './monsters';
import { cityScene, levelOf, monsterOf, regions, sceneOf } from './regions';

/** Kinds of goals, as the client's tracker reads them. */
export const taskType = { kill: 2, story: 18, condition: 19, openView: 22, visit: 32 } as const;

/** A step of the main line. The server sends it whole; the table only carries names and order. */
export interface MainTask {
  id: number;
  name: string;
  note: string;
  type: number;
  /** By type: [scene, count, monster], [npc, scene] or [condition, value]. */
  target: readonly number[];
  count: number;
  /** Who takes the finished task; nobody means that it is handed in where the player stands. */
  finishNpc?: number;
  rewards: readonly ItemStack[];
}

const story = [
  ['落英寻踪', '城外桃林近来不太平，去看看。'],
  ['雨夜竹声', '竹林深处有人听见了哭声。'],
  ['黄沙引路', '商队在沙海失踪，只剩半面旗。'],
  ['古道蜃影', '追着海市蜃楼走的人，都没有回来。'],
  ['踏雪问鸦', '寒鸦围着一处雪坑，三日不散。'],
  ['深渊歌声', '冰下的歌，唱的是你的名字。'],
  ['荒冢点灯', '亡魂只认灯火，不认刀剑。'],
  ['忘川借渡', '摆渡人说，这一程要用记忆来付。'],
  ['云台拾星', '坠落的星辰里，封着神殿的钥匙。'],
  ['神殿重明', '三百年的真相，就在最后一扇门后。'],
] as const;

const tasks: MainTask[] = [];
function add(task: Omit<MainTask, 'id'>): void {
  tasks.push({ id: tasks.length + 1, ...task });
}

for (const region of regions) {
  const [title, opening] = story[region.id - 1]!;
  const level = levelOf(region);
  const rewards = (kills: number, ...more: ItemStack[]): ItemStack[] => [
    [item.experience, killExperience(level) * kills],
    [item.gold, killGold(level) * kills],
    ...more,
  ];
  const kill = (rank: number, count: number, name: string, more: ItemStack[] = []): void =>
    add({
      name: `${title}·${name}`,
      note: `前往${region.name}${rank === lord ? '秘境' : ''}击败${region.monsters[rank - 1]}`,
      type: taskType.kill,
      target: [rank === lord ? copyScene.lair(region) : sceneOf(region), count, monsterOf(region, rank)],
      count,
      rewards: rewards(count * 4, ...more),
    });

  add({
    name: `${title}·受命`,
    note: `${opening}先与城主谈一谈`,
    type: taskType.visit,
    target: [npc.lord, cityScene],
    count: 1,
    finishNpc: npc.lord,
    rewards: rewards(20, [levelGiftId(region.id), 1]),
  });
  kill(1, 10, '初探');
  kill(2, 15, '深入', [[item.refineStone, 5 * region.id]]);
  kill(3, 15, '血战', [[item.skillPage, 3 * region.id]]);
  kill(4, 1, '破敌', [[item.smallHealthPotion + Math.floor((region.id - 1) / 2), 10]]);
  if (region.id < regions.length) {
    const next = level + 10;
    add({
      name: `${title}·历练`,
      note: `提升至${next}级`,
      type: taskType.condition,
      target: [2, next],
      count: next,
      rewards: rewards(40, [item.boundIngot, 50]),
    });
  }
  kill(lord, 1, '斩首', [
    [item.boundIngot, 100],
    [item.starStone, region.id],
  ]);
}

export const mainTasks: readonly MainTask[] = tasks;

export const taskTables: Tables = {
  tasks: Object.fromEntries(tasks.map(({ id, name, note }) => [id, { id, name, order: id, text: note }])),
};
