import { needs } from '../conditions';
import { item } from '../itemIds';
import { byId, type Row, type Tables } from '../rows';
import { copyScene } from './modes/copies';
import { lord } from './monsters';
import { levelOf, monsterOf, regions } from './regions';
import { msgCodeKey, namedMessages } from './settings/msgCodeKey';
import { sceneType } from './world';

/** How a message shows: the client's styles of toasts and boxes. */
const shown = {
  toast: 10,
  popUp: 11,
  /** As the caller likes. */
  plain: 12,
  alert: 13,
  confirm: 14,
  confirmRecharge: 15,
  confirmPurchase: 16,
  /** Whatever button closes the box. */
  logout: 17,
} as const;

const messages: [idx: number, text: string, region0: number][] = [
  [1, '网络开了小差，请稍后再试', shown.toast],
  [2, '登录已失效，请重新登录', shown.logout],
  [3, '%s不足', shown.toast],
  [4, '背包已满，请先清理背包', shown.alert],
  [5, '获得%s', shown.popUp],
  [6, '是否花费%s元宝？', shown.confirmPurchase],
  [7, '等级不足，需要%s级', shown.toast],
  [8, '今日次数已用完', shown.toast],
  [9, '活动尚未开始', shown.plain],
  [10, '你的账号在别处登录', shown.logout],
  [11, '确定放弃%s吗？', shown.confirm],
  [12, '元宝不足，是否前往充值？', shown.confirmRecharge],
];

/** Those of the client's named messages that the player answers. */
const questions = new Set([msgCodeKey.ONMINEROBCD]);

/** Every condition that content may name: its text, its unit, and where to go for it. */
const conditions: Record<number, [desc: string, unit?: string, linkTo?: number[], isReach?: 1]> = {
  1: ['拥有{0}件神兵', '件'],
  2: ['主角达到{0}级', '级', [88, 0]],
  4: ['穿戴{0}件装备', '件', [1001, 0]],
  5: ['装备强化总等级达到{0}级', '级', [95]],
  6: ['创建角色{0}分钟后', '分'],
  9: ['开服第{0}天', '天'],
  10: ['开服{0}天内', '天'],
  13: ['晶石总等级达到{0}级', '级', [1002, 2, 0]],
  16: ['装备总星数达到{0}星', '星', [1002, 0, 1]],
  17: ['装备星级达到{0}星', '星', [1002, 0, 1]],
  32: ['完成主线任务《{0}》', '', undefined, 1],
  34: ['战斗力达到{0}', '', [111]],
  40: ['装备战力达到{0}', '', [95]],
  41: ['累计登录{0}天', '天'],
  57: ['激活{0}件奇珍', '件', [1001, 3]],
  110: ['角色品质达到{0}', ''],
  187: ['拥有战将{0}', '', undefined, 1],
  208: ['累计签到{0}天', '天', [50]],
  213: ['装备基础战力达到{0}', '', [1001, 0]],
  215: ['强化战力达到{0}', ''],
  218: ['洗练战力达到{0}', ''],
  224: ['击败个人首领{0}次', '次', [90, 0]],
  225: ['完成资源副本{0}次', '次', [124, 0]],
  228: ['参加竞技场{0}次', '次', [92]],
  229: ['完成押镖{0}次', '次', [64]],
  230: ['完成悬赏{0}次', '次', [103]],
  231: ['熔炼装备{0}件', '件', [21]],
  232: ['商城购买{0}次', '次', [102, 1]],
  233: ['通关第{0}层地窖', '层'],
  234: ['升星战力达到{0}', ''],
  235: ['精炼战力达到{0}', '', [95]],
  262: ['宝石战力达到{0}', ''],
  261: ['首次充值', '', [22], 1],
  264: ['VIP达到{0}级', '级', [57]],
  267: ['加入行会', '', [18, 0], 1],
  272: ['拥有{1}', '个'],
  275: ['击败{0}名玩家', '人'],
  289: ['穿戴{0}件装备', '件', [1001, 0]],
  291: ['行会商店达到{0}级', '级', [18, 0]],
  294: ['境界达到{0}', '', [93], 1],
  295: ['百炼塔通关{0}层', '层', [91]],
  301: ['成长之路完成第{0}章', '章'],
  305: ['击败野外首领{0}次', '次', [88, 1]],
  311: ['{0}达到{2}{3}', '', [72, 0]],
  317: ['四象战力达到{0}', '', [114]],
  318: ['阵法战力达到{0}', '', [77, 3]],
  319: ['战将战力达到{0}', '', [77, 0]],
  320: ['血脉战力达到{0}', '', [112]],
  322: ['特戒战力达到{0}', '', [72, 0]],
  323: ['晶石战力达到{0}', '', [1002, 2, 0]],
  324: ['盾牌战力达到{0}', '', [1001, 2, 1]],
  325: ['战轮战力达到{0}', '', [1001, 2, 2]],
  326: ['玉佩战力达到{0}', '', [1001, 2, 3]],
  327: ['战鼓战力达到{0}', '', [1001, 2, 4]],
  328: ['注灵战力达到{0}', '', [1002, 3, 0]],
  329: ['宠物战力达到{0}', '', [107]],
  330: ['在{0}击败{1}只怪物', '只', [88, 0]],
  331: ['完成主线任务《{0}》', '', undefined, 1],
  345: ['{0}', '', [83, 0], 1],
  346: ['接取主线任务《{0}》', '', undefined, 1],
  356: ['八卦战力达到{0}', ''],
  357: ['境界、血脉与四象战力达到{0}', '', [93]],
  358: ['佩戴称号', '', [9], 1],
  364: ['今日活跃度达到{0}', '', [43, 0]],
  367: ['登录游戏{0}次', '次'],
  374: ['完成首次充值', '', [22], 1],
  375: ['购买特戒礼包', '', [127, 0], 1],
  376: ['激活月卡', '', [83, 0], 1],
  377: ['激活永久卡', '', [83, 0], 1],
  378: ['通关{0}副本第{1}层', '', [124, 0], 1],
  382: ['战将达到{0}阶{1}星', '', [77, 0], 1],
  383: ['装备精炼总等级达到{0}级', '级', [95]],
  385: ['盾牌达到{0}阶{1}星', '', [1001, 2, 1], 1],
  386: ['战轮达到{0}阶{1}星', '', [1001, 2, 2], 1],
  387: ['玉佩达到{0}阶{1}星', '', [1001, 2, 3], 1],
  388: ['战鼓达到{0}阶{1}星', '', [1001, 2, 4], 1],
};

const subTypes: [conditionId: number, subType: number, subName: string][] = [
  [4, 1, '品质'],
  [4, 2, '{0}级以上'],
  [4, 3, '{0}星以上'],
  [4, 7, '{0}阶以上'],
  [13, 1, '{0}'],
];

/** A prompt over the open field: `type` tells whose state has to allow it. */
const alert = (
  id: number,
  type: number,
  name: string,
  level: number,
  more: Row<'functionAlerts'>,
): Row<'functionAlerts'> => ({
  id,
  type,
  name,
  condition: [needs('level', level)],
  alertScenesId: [sceneType.field],
  ...more,
});

const playerColor = '#ffb900';
const named = (place: string): string => `<span style='color:${playerColor}'>${place}</span>`;

/** Events of chat and the home ticker. The first three are the forms of ordinary chat lines. */
const events: Row<'eventItems'>[] = [
  { id: 1, text: `${named('{0}{1}')}：{2}` },
  { id: 2, text: `${named('{0}')}：{1}` },
  { id: 3, text: `[跨服]${named('{0}{1}')}：{2}` },
  {
    id: 101,
    text: `恭喜${named('{0}')}获得${named('{1}')}，羡煞旁人！`,
    ifNotice: 1,
    mainShow: 1,
    priority: 20,
  },
  {
    id: 102,
    text: `${named('{0}')}击败了${named('{1}')}，威震云岚洲！`,
    ifNotice: 1,
    mainShow: 1,
    priority: 30,
  },
  {
    id: 103,
    text: `${named('{0}')}的行会攻下了Corvask！`,
    ifNotice: 1,
    isInsert: 1,
    mainShow: 1,
    priority: 90,
  },
  {
    id: 104,
    text: '神兽寻宝即将开赛，快来为看好的神兽助威！',
    ifNotice: 1,
    loopInterval: 60,
    mainShow: 1,
    priority: 10,
  },
  {
    id: 105,
    text: `${named('{0}')}在{1}召集同伴！<a href='join'><span style='color:#3ddc84'>[点击进入]</span></a>`,
    mainShow: 1,
    priority: 10,
  },
  // The home ticker knows its lord by these words.
  {
    id: 106,
    text: `万人敬仰的Corvask城主${named('{0}')}驾临云岚洲！`,
    ifNotice: 1,
    mainShow: 1,
    priority: 100,
  },
];

export const messageTables: Tables = {
  msgCodes: byId([
    ...messages.map(([idx, text, region0]) => ({ idx, text, region0 })),
    ...namedMessages.map((row) => ({
      ...row,
      region0: questions.has(row.idx) ? shown.confirm : shown.plain,
    })),
  ]),
  conditionDescs: byId(
    Object.entries(conditions).map(([id, [desc, stateDesc = '', linkTo = [], isReach = 0]]) => ({
      idx: Number(id),
      desc,
      stateDesc,
      linkTo,
      isReach,
    })),
  ),
  conditionSubTypes: byId(
    subTypes.map(([conditionId, subType, subName], i) => ({ id: i + 1, conditionId, subType, subName })),
  ),
  eventItems: byId(events),
  gameTexts: {
    9100001: { note: '每日宝箱等级：%s' },
    9100002: { note: '行会人数上限：%s' },
    9100003: { note: '行会增益等级：%s' },
    9100004: { note: '商店折扣：%s' },
    9100005: { note: '技能等级上限：%s' },
    9100006: { note: '升级所需资金：%s' },
  },
  channels: {
    // Where all is heard one speaks to the world: its tab has the condition, the world the cooldown.
    0: { id: 0, name: '综合', talkCondition: [needs('level', 10)] },
    1: { id: 1, name: '世界', talkCd: 10_000 },
    2: { id: 2, name: '行会', talkCd: 2000, openCondition: [needs('guild', 1)] },
    3: {
      id: 3,
      name: '跨服',
      talkCd: 20_000,
      talkItem: [[item.speaker, 1]],
      talkCondition: [needs('level', 40)],
      openCondition: [needs('level', 40)],
    },
    4: { id: 4, name: '系统' },
  },
  functionAlerts: {
    1: alert(1, 1, '行会首领可挑战', 30, { linkTo: [90, 2] }),
    2: alert(2, 2, '个人首领可挑战', 12, { linkTo: [90, 0] }),
    3: alert(3, 5, '神兽寻宝即将开赛', 35, { linkTo: [121] }),
    4: alert(4, 7, '城池可收获', 65, { linkTo: [117] }),
    ...byId(
      regions.map((region) =>
        alert(10 + region.id, 6, '多人首领已现身', Math.max(42, levelOf(region)), {
          scenesId: copyScene.multiBoss(region),
          monsterId: monsterOf(region, lord),
        }),
      ),
    ),
  },
};
