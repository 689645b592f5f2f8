/*
 * Describes the hints and lessons shown to players, and splits them into a table of steps and a
 * table of triggers. Each guide holds its steps inline. `guideTables` flattens them, gives each an
 * id through `stepId` and lists the same ids in the guide's trigger row. Features that have just
 * opened get a guide with one step, appended to `guides` by a loop that must run before the tables
 * are built.
 */
import { GuideTargetId, homeGuideTarget, storyGuideTarget } from '../../../src/core/guide/guideTargets';
import { TriggerKind } from '../../../src/core/guide/guideTriggers';
import { moduleId } from '../moduleIds';
import type { Row, Tables } from '../rows';
import { cityScene } from './regions';

/**
 * Partial, because a step is written without its id: that follows from the guide and the position,
 * and is added in `guideTables`.
 */
type Step = Partial<Row<'guideSteps'>>;

const { TASK_BOX } = GuideTargetId;
/** Words without an element to point at. */
const speech = (words: string): Step => ({ dialogType: 1, force: 1, words });
/** A hint that leaves the player free. */
const hint = (buttonID: number, words: string, delayMS = 300): Step => ({
  buttonID,
  force: 1,
  words,
  delayMS,
});
/** Nothing else can be tapped. */
const lesson = (buttonID: number, words: string): Step => ({ buttonID, force: 0, words, delayMS: 300 });

/** Once for each new role, in the order of its first minutes. */
const guides: [id: number, trigger: number, param: number[], steps: Step[]][] = [
  // The first task begins by itself when the story has been read; the second one is the player's own tap.
  [100, TriggerKind.BY_NAME, [], [hint(storyGuideTarget, '', 1500), speech('城主府就在前面，跟我来。')]],
  [1, TriggerKind.NEW_TASK, [2], [lesson(TASK_BOX, '点击任务，自动前往猎妖')]],
  [2, TriggerKind.TASK_REACHED, [2], [hint(TASK_BOX, '任务完成，点这里领奖')]],
  [3, TriggerKind.NEW_TASK, [3], [speech('做得好！每件委托都有酬劳。修为够了，城里还有更多去处。')]],

  // Stronger things raise what a role can bear, not what it has.
  [101, TriggerKind.LOW_HEALTH, [cityScene], [speech('气血不足一半时，点左下角的药瓶便能恢复。')]],

  [176, TriggerKind.BY_NAME, [], [speech('此卷记载影分身之术，且收好。')]],
  [177, TriggerKind.BY_NAME, [], [speech('这是一件宝物！带在身上，打开角色便能培养它。')]],
];

/** Where the button of a feature is that has just opened. */
const openings: [module: number, button: number, words: string][] = [
  [moduleId.meirirenwu, homeGuideTarget.btnDailyTask, '每日委托，活跃有赏'],
  [moduleId.signWelfare, homeGuideTarget.btnWelfare, '每天来签到领奖'],
  [moduleId.jinglian, homeGuideTarget.btnJingLian, '用精炼石强化装备'],
  [moduleId.personalBoss, homeGuideTarget.btnBossList, '挑战首领，赢取好装备'],
  [moduleId.petEnter, homeGuideTarget.btnPartner, '召唤战将并肩作战'],
  [moduleId.hanghui, homeGuideTarget.btnGuild, '加入行会，结识同道'],
  [moduleId.jingyanfuben, homeGuideTarget.btnResCopy, '副本里修为涨得快'],
  [moduleId.jingjie, homeGuideTarget.btnHierarchy, '突破境界，实力大增'],
  [moduleId.jjc, homeGuideTarget.btnArena, '登台论剑，日日有赏'],
  [moduleId.gemstone, homeGuideTarget.btnJingLian, '装备可以镶嵌宝石了'],
  [moduleId.shenbingbaoku, homeGuideTarget.btnLottery, '神兵宝库里碰碰运气'],
  [moduleId.monsterOfferReward, homeGuideTarget.btnDailyTask, '悬榜已开，从日常前往'],
  [moduleId.bailianta, homeGuideTarget.btnDailyTask, '百炼塔已开，从日常前往'],
  [moduleId.yabiao, homeGuideTarget.btnDailyTask, '镖局招人，从日常前往'],
  [moduleId.specialRing, homeGuideTarget.btnRing, '一枚特戒，胜过十件凡兵'],
  [moduleId.experience, homeGuideTarget.btnYouli, '出门历练，带回奇遇'],
  [moduleId.zodiac, homeGuideTarget.btnEquip, '神佑符文在角色里佩戴'],
  [moduleId.pet, homeGuideTarget.btnEquip, '宠物在角色里等你'],
  [moduleId.shield, homeGuideTarget.btnEquip, '魂盾可以锻造了'],
  [moduleId.multiplayerBoss, homeGuideTarget.btnBossList, '约上同道，共战首领'],
  [moduleId.military, homeGuideTarget.btnMilitary, '积攒战功，晋升军衔'],
  [moduleId.wing, homeGuideTarget.btnEquip, '战轮可以锻造了'],
  [moduleId.fashion, homeGuideTarget.btnEquip, '换一身行头'],
  [moduleId.medal, homeGuideTarget.btnEquip, '玉佩可以温养了'],
  [moduleId.luopan, homeGuideTarget.btnMultiCopy, '约上同道，共探秘境'],
  [moduleId.bloodLineage, homeGuideTarget.btnHierarchy, '唤醒沉睡的血脉'],
  [moduleId.bloodStone, homeGuideTarget.btnEquip, '战鼓可以锻造了'],
  [moduleId.godBeast, homeGuideTarget.btnHierarchy, '四象之力，为你所用'],
  [moduleId.bagua, homeGuideTarget.btnEquip, '八卦装备可以佩戴了'],
  [moduleId.mineoccupy, homeGuideTarget.btnCitywar, '占一座城，坐收其利'],
  [moduleId.legendEquip, homeGuideTarget.btnEquip, '修习身法，来去如风'],
];
// The module's id serves as guide id too. It must differ from the ids written out in `guides`, and
// a module may stand in `openings` once only: `Object.fromEntries` keeps the last of two equal
// keys and drops the other without a word.
for (const [module, button, words] of openings)
  guides.push([module, TriggerKind.MODULE_SHOWN, [module], [hint(button, words)]]);

/** The reminder of a player who has stopped. */
const idleStep = 999;

/**
 * Both tables work out step ids from the same guide id and index, so a trigger always points at
 * existing steps. The idle step is added by hand and belongs to no trigger row. Its number equals
 * the tenth step of a guide 99, so such a guide would have to stay shorter than that.
 */
export const guideTables: Tables = {
  guideSteps: {
    ...Object.fromEntries(
      guides.flatMap(([id, , , steps]) =>
        steps.map((step, index) => [stepId(id, index), { id: stepId(id, index), ...step }]),
      ),
    ),
    [idleStep]: { id: idleStep, ...hint(TASK_BOX, '点击这里继续任务', 0) },
  },
  guideTriggers: Object.fromEntries(
    guides.map(([id, trigger, param, steps]) => [
      id,
      { id, trigger, param, step: steps.map((_, index) => stepId(id, index)) },
    ]),
  ),
};

/**
 * A declaration and not a constant, so that it can stand below the tables that call it while the
 * module loads.
 */
function stepId(guideId: number, index: number): number {
  // Guide 100 has steps 1000 and 1001. A guide can hold ten steps at most: an eleventh in guide 1
  // would get id 20, which is the first step of guide 2. Inserting a step moves the ids of those
  // behind it.
  return guideId * 10 + index;
}
