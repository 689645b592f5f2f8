/*
 * Turns one hand-kept list of features into the `moduleOpens` rows, which say from what level a
 * feature is open, how its button looks while closed and how the unlock is announced. Small side
 * tables keyed by the same names add what only a few features need: a closing day, a locked look,
 * or an item type that opens them early. Ids, links and help ids are looked up by name as well.
 * Everything is computed once while the module loads, so the side tables and the helper have to
 * stand above the rows that read them.
 */
import type { OpenTypeKey } from '../../../src/data/settings';
import { ItemType } from '../../../src/shell/constants/itemKinds';
import { needs } from '../conditions';
import { linkOf } from '../links';
import { moduleId } from '../moduleIds';
import type { Requirement, Row, Tables } from '../rows';
import { helpOf, helpTables } from './helps';
import { gameConf } from './settings/gameConf';

/** How a closed feature's button looks. */
const closed = { hidden: 1, locked: 2 } as const;
/** Buttons that tell a new player what lies ahead. */
const lockedButtons: readonly OpenTypeKey[] = ['jinglian', 'petEnter', 'hanghui'];
/** Whoever gets such an item early may use it at once. */
const openedByItem: { readonly [Name in OpenTypeKey]?: number } = {
  zodiac: ItemType.zodiacRune,
  chengzhangzhilu: ItemType.scroll,
  chengzhangzhilujntb: ItemType.scroll,
};

/**
 * The part that every feature has to state. What only some need is kept in the side tables, where
 * a missing name simply means the default: hidden while closed, no closing day, no item that opens
 * it early.
 */
interface Opening {
  /**
   * Ends up in `sys` of the row and is also handed to the help tables, so a new wording reaches
   * both.
   */
  title: string;
  /** Player level that opens it. */
  level: number;
  /** Shows the unlock dialog and flies to the feature's button, or to that of another one, behind which it stands. */
  celebrate?: boolean | OpenTypeKey;
}
/**
 * Leaving out the third argument gives false, a feature that opens quietly. Pass true to fly to
 * its own button, or the name of the button that it stands behind.
 */
const opening = (title: string, level: number, celebrate: boolean | OpenTypeKey = false): Opening => ({
  title,
  level,
  celebrate,
});

/** The last day on which points of the first days count. */
export const lastDayOfPoints = 7;
/** Packs of the first days are sold until then. */
const lastDayOfPacks = 7;
/** The last day with a race of its own. */
const lastDayOfRaces = 7;
/** The last day on which themes are sold cheaper. */
export const lastDayOfDiscounts = 12;
/** Modules that close again. */
const endings: { readonly [Name in OpenTypeKey]?: Requirement[] } = {
  serverOpenTreasure: [needs('untilServerDay', lastDayOfPoints)],
  timediscount: [needs('untilServerDay', lastDayOfDiscounts)],
  serverOpenActivity: [needs('untilServerDay', lastDayOfDiscounts)], // its last page
  fiveTreasure: [needs('untilServerDay', gameConf.fiveTreasureTime)],
  serverOpenGiftPack: [needs('untilServerDay', lastDayOfPacks)],
  sevenBattle: [needs('untilServerDay', lastDayOfRaces)],
};

/**
 * The Record type demands an entry for each OpenTypeKey, so a new key does not compile until it
 * has a title and a level here. The order of entries carries no meaning for the levels. Where an
 * entry names another button, that button opens at a lower level: `gemstone` at 26 flies to
 * `jinglian`, open since 10. Keep it so when levels change, or the flight would lead to a button
 * that is still closed.
 */
const openings: Record<OpenTypeKey, Opening> = {
  NPCtalk: opening('对话', 1),
  equipEnter: opening('装备', 1),
  Equipeuse: opening('快捷穿戴', 1),
  heyao: opening('药品', 1),
  huicheng: opening('回城', 1),
  chongzhi: opening('商城', 1),
  firstRechargeGift: opening('首充', 1),
  gongnengyugao: opening('功能预告', 2),
  meirirenwu: opening('日常任务', 5, true),
  skillEnter: opening('技能', 7, true),
  signWelfare: opening('福利', 6, true),
  zaixianjiangli: opening('在线奖励', 6),
  recycleDes: opening('熔炼', 8, true),
  chuansong: opening('随机传送', 8),
  zidongheyao: opening('自动喝药', 4),
  jinglian: opening('精炼', 10, true),
  qiangxing: opening('强星', 20),
  personalBoss: opening('个人首领', 12, true),
  vip: opening('会员', 12),
  monthCard: opening('月卡', 12),
  petEnter: opening('战将', 14, true),
  petEnterskill: opening('战将技能', 18),
  zhanjianghuanhua: opening('战将幻化', 40),
  chengzhangzhilu: opening('成长之路', 15),
  chengzhangzhilujntb: opening('影分身', 15),
  medalEnter: opening('称号', 16, true),
  systemMedal: opening('官阶称号', 20),
  jijin: opening('基金', 16),
  hanghui: opening('行会', 18, true),
  jingyanfuben: opening('经验副本', 20, true),
  jinbifuben: opening('金币副本', 22),
  daojufuben: opening('资源副本', 25),
  jingjie: opening('境界', 22, true),
  jjc: opening('竞技场', 24, true),
  gemstone: opening('宝石', 26, 'jinglian'),
  achieve: opening('成就', 26),
  monsterOfferReward: opening('怪物悬赏', 28, 'meirirenwu'),
  bailianta: opening('百炼塔', 30, 'meirirenwu'),
  specialRing: opening('特戒', 31, true),
  experience: opening('历练', 32, true),
  wildBoss: opening('野外首领', 32),
  yewaijj: opening('野外竞技', 32),
  zodiac: opening('神佑', 34, 'equipEnter'),
  pet: opening('宠物', 36, 'equipEnter'),
  yabiao: opening('押镖', 37, 'meirirenwu'),
  equipCollection: opening('装备图鉴', 38),
  equipWash: opening('洗练', 40),
  shield: opening('魂盾', 40, 'equipEnter'),
  multiplayerBoss: opening('多人首领', 42, 'personalBoss'),
  military: opening('军衔', 44, true),
  wing: opening('战轮', 46, 'equipEnter'),
  equipInc: opening('注灵', 48),
  fashion: opening('时装', 48, 'equipEnter'),
  medal: opening('玉佩', 53, 'equipEnter'),
  reincarnation: opening('转生', 50, true),
  luopan: opening('多人秘境', 51, true),
  bloodLineage: opening('血脉', 52, 'jingjie'),
  bloodStone: opening('战鼓', 55, 'equipEnter'),
  treasure: opening('宝物', 40),
  moxueshi: opening('雪莲', 45),
  partnerMatrix: opening('战将阵法', 56),
  godBeast: opening('四象', 58, 'jingjie'),
  shanggujiezhen: opening('上古结阵', 60),
  bagua: opening('八卦', 60, 'equipEnter'),
  miwangzhita: opening('迷惘之塔', 60),
  spreadEquip: opening('传世装备', 62),
  mineoccupy: opening('攻城略地', 65, true),
  hanghuiboss: opening('行会首领', 30),
  guildBox: opening('行会宝库', 30),
  legendEquip: opening('身法', 70, 'equipEnter'),
  tortoiseRace: opening('神兽寻宝', 35),
  fabaojianglin: opening('奇珍', 55),
  fabaoTian: opening('天阶奇珍', 86),
  fabaoDi: opening('地阶奇珍', 78),
  fabaoXuan: opening('玄阶奇珍', 62),
  fabaoHuang: opening('黄阶奇珍', 55),
  xiuxingjiangli: opening('离线修行', 10),
  dabiaojiangli: opening('达标奖励', 10),
  xinfuchongji: opening('冲级豪礼', 10),
  sevenTarget: opening('七日目标', 10),
  sevenBattle: opening('七日竞技', 10),
  freeFashion: opening('免费时装', 20),
  fiveTreasure: opening('五日寻宝', 20),
  zhanling: opening('战令', 25),
  serverOpenActivity: opening('开服活动', 15),
  serverOpenTreasure: opening('开服宝箱', 15),
  jingxilibao: opening('惊喜礼包', 15),
  rechargeGift: opening('充值礼包', 10),
  qirishouchong: opening('七日首充', 10),
  qirilianchong: opening('七日连充', 10),
  successivePay: opening('累充豪礼', 10),
  everydaySuccessivePay: opening('每日累充', 10),
  serverOpenGift: opening('开服礼包', 10),
  serverOpenGiftPack: opening('开服特惠', 10),
  specialRingGift: opening('特戒礼包', 45),
  specialRingGiftHome: opening('特戒特惠', 30),
  partnerGift: opening('战将礼包', 14),
  bianqianglibao: opening('变强礼包', 20),
  violentPower: opening('狂暴之力', 47),
  violentPowerWeaken: opening('狂暴压制', 40),
  freeShopping: opening('零元购', 15),
  mysteryShop: opening('珍宝阁', 25),
  timediscount: opening('限时特惠', 20),
  turnTables: opening('幸运转盘', 30),
  shenbingbaoku: opening('神兵宝库', 29, true),
  shenfugoumai: opening('神符购买', 34),
  jifenshangcheng: opening('积分商城', 28),
  qianbao: opening('红包', 10),
};

/**
 * The help tables are spread first, so `moduleOpens` built here would win over a table of that
 * name among them. They get a callback instead of the list itself and thus see nothing but titles.
 */
export const moduleTables: Tables = {
  ...helpTables((name) => openings[name].title),
  moduleOpens: Object.fromEntries(
    Object.entries(openings).map(([name, { title, level, celebrate }]) => {
      // Object.entries widens the keys to plain strings. The casts here and below hold because
      // `openings` is typed to have exactly the keys of OpenTypeKey.
      const id = moduleId[name as OpenTypeKey];
      // Two entries traced: `serverOpenTreasure` gets two conditions, level 15 and server day 7,
      // and with no celebration `isShow` is 0. `gemstone` gets level 26 alone, `isShow` 1 and
      // `jinglian` as `targetIcon`; with true instead, the icon would be its own name.
      // `isRecharge` follows from the id alone, 6001 to 6999 inclusive, so renumbering a module
      // can switch it.
      const row: Row<'moduleOpens'> = {
        id,
        targets: [name],
        // Level 1 is met from the first moment, before the server has sent anything.
        condition: [...(level > 1 ? [needs('level', level)] : []), ...(endings[name as OpenTypeKey] ?? [])],
        state: [lockedButtons.includes(name as OpenTypeKey) ? closed.locked : closed.hidden],
        source: [''],
        pos: [0, 0],
        isShow: celebrate ? 1 : 0,
        targetIcon: celebrate === true ? name : celebrate || '',
        isScale: 1,
        icon: name,
        linkTo: linkOf(name as OpenTypeKey),
        forceOpenItemType: [openedByItem[name as OpenTypeKey] ?? -1],
        sys: title,
        helpIds: helpOf(name as OpenTypeKey),
        isRecharge: id >= 6001 && id < 7000 ? 1 : 0,
      };
      // Keyed by id, not by name: if two names shared an id, the later entry would silently
      // replace the earlier one.
      return [id, row];
    }),
  ),
};
