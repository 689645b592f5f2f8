import { SceneType } from '../../../src/battle/codes';
import { needs } from '../conditions';
import { item } from '../itemIds';
import { links } from '../links';
import { byId, type Row, type Tables } from '../rows';
import { copyScene } from './modes/copies';
import { lord } from './monsters';
import { levelOf, monsterOf, regions } from './regions';
import { msgCodeKey, namedMessages } from './settings/msgCodeKey';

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
  alertScenesId: [SceneType.FIELD],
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
  eventItems: byId(events),
  gameTexts: {
    9100001: { note: '每日宝箱等级：%s' },
    9100002: { note: '行会人数上限：%s' },
    9100003: { note: '行会buff等级：%s' },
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
    1: alert(1, 1, '行会首领可挑战', 30, { linkTo: links.hanghuiboss }),
    2: alert(2, 2, '个人首领可挑战', 12, { linkTo: links.personalBoss }),
    3: alert(3, 5, '神兽寻宝即将开赛', 35, { linkTo: links.tortoiseRace }),
    4: alert(4, 7, '城池可收获', 65, { linkTo: links.mineoccupy }),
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
