/*
 * Holds what it takes to open the client's dialogs by their names: sample data for their
 * parameters, the list of names, and a way to count and switch the tabs of an open one.
 * `listDialogs` asks the page for its classes and sorts out here which of them to open; `paramsOf`
 * has the arguments for them, and `tabsIn` works on a dialog once it is open. Functions among the
 * parameters, and those given to `player.inGame`, run in the page: they can use only what they are
 * handed, not the constants of this module.
 */
import { propId } from '../src/shell/constants/propId';
import { Clock } from '../world/server/clock';
import { idsOf } from '../world/tables/build';
import { npc } from '../world/tables/content/city';
import { findRow } from '../world/tables/lookup';
import { moduleId } from '../world/tables/moduleIds';
import type { Find, GamePage, Player } from './play';

/** These have a way of their own: the login, what is always there, and a finger that needs something to point at. */
const elsewhere = [
  'LoginDlg',
  'LoginAgreement',
  'SelectServersDlg',
  'CreateRoleDlg',
  'LoginRoleFigureDlg',
  'HomeDlg',
  'FightView',
  'GuideDlg',
];

const potion = { id: 1, itemId: 2001, costitem: 16, price: 1, limitType: 0 };
/**
 * `parcel` and `prizes` below carry the same numbers under other keys, because the dialogs differ
 * in the names they are given: { idx: 16, count: 5000 } becomes { index: 16, count: 5000 } and {
 * key: 16, value: 5000 }.
 */
const goods = [
  { idx: 2001, count: 20 },
  { idx: 16, count: 5000 },
  { idx: 2202, count: 3 },
];
const parcel = goods.map(({ idx, count }) => ({ index: idx, count }));
const prizes = goods.map(({ idx, count }) => ({ key: idx, value: count }));
/**
 * One player serves wherever a dialog shows somebody else. Some entries of `paramsOf` repeat the
 * id or the name as a literal, so a change here has to be made there as well.
 */
const rival = {
  id: 910_001,
  name: '沈长风',
  gender: 1,
  avatar: 'role.d/male/2.jpg',
  lvl: 60,
  combat: 25_000,
  guildName: '云岚盟',
  display: { clothDisplayId: 1003, weaponDisplayId: 3005 },
};
/**
 * In seconds, not milliseconds, and fixed when the module loads.
 */
const anHourAgo = new Clock().nowSeconds - 3600;
/**
 * Each item is copied before it gets its group, so `parcel` itself stays without one.
 */
const drop = { showItems: parcel.map((item) => ({ ...item, group: 0 })), changes: [], equips: [] };
/**
 * The keys are worked out here, where `propId` can be reached; the page gets a plain record of
 * numbers.
 */
const properties = { [propId.health]: 460, [propId.attackLow]: 31, [propId.attackHigh]: 47 };

// What only the role itself has.
const equipmentId: Find = ({ gameGlobal }) =>
  gameGlobal.manager.player.me.equips.findInBag(() => true)?.equipmentId;
/**
 * A comparison needs two pieces of the same type, so this looks for one in the bag whose type the
 * role also wears, and takes the first worn one as its counterpart.
 */
const wornBesideBag: Find = ({ gameGlobal }) => {
  const { equips } = gameGlobal.manager.player.me;
  const compareEquip = equips.findInBag(({ equipType }) => equips.getEquipedByType(equipType, 1).length > 0);
  // Without such a pair both pieces stay undefined; the empty list and the `?.` below keep that
  // from throwing.
  const [curEquip] = compareEquip ? equips.getEquipedByType(compareEquip.equipType, 1) : [];
  return { curEquip, compareEquip, mode: 2, equipPos: curEquip?.pos };
};
/**
 * The test accepts everything, so this and the three below take whichever piece comes up first.
 * Which one that is depends on the role that is logged in.
 */
const gem: Find = ({ gameGlobal }) => gameGlobal.manager.player.me.gems.find(() => true);
const rune: Find = ({ gameGlobal }) => gameGlobal.manager.player.me.zodiacs.find(() => true);
const trigram: Find = ({ gameGlobal }) => gameGlobal.manager.player.me.diagrams.find(() => true);
const heirloom: Find = ({ gameGlobal }) => gameGlobal.manager.player.me.inherit.find(() => true);

/**
 * The dialog for a city of one's own spreads this into a copy and adds its event yields there.
 */
const heldCity = {
  miner: rival,
  occupyAt: anHourAgo,
  basicYield: parcel,
  regularYield: parcel,
  robYield: parcel,
};

/** What a dialog has to be told before it can show anything. */
export const paramsOf: Readonly<Record<string, unknown[]>> = {
  ArenaFightDlg: [rival],
  ArenaAwardDlg: [12],
  ArenaWinDlg: [{ ...rival, myRank: 11 }, goods],
  CityWarAwardShowDlg: [parcel],
  CityWarCityInfoDlg: [1, parcel],
  CityWarDetailMapDlg: [{ list: [], mineIndex: 0 }, 1],
  CityWarEnemyInfoDlg: [1, heldCity],
  CityWarMyCityInfoDlg: [1, { ...heldCity, eventYield: parcel, randomEventYield: [] }],
  CorvaskDonateDlg: [{ cur: 0, max: 5000, min: 0, showMin: 1000 }],
  CorvaskHurtGainDlg: [{ dragonCoinNum: 100, guildRank: 1, goodsChanges: drop }],
  CopyTravelDlg: [1],
  CopyTravelIntoFightComfirmDlg: [5, { monsterId: 30_104, level: 9, combat: 4000 }],
  CopyTravelVictoryResultDlg: [{ goodsChanges: drop }, { monsterId: 30_104, level: 9 }],
  FazhenAniDlg: [1],
  CommonPropDlg: [{ [propId.health]: 460, [propId.energy]: 31, [propId.attackHigh]: 12 }],
  CommonRewardDlg: [goods],
  CopyTravelRewardsDlg: [goods.map(({ idx, count }) => ({ id: idx, count }))],
  DailyTaskTipsDlg: [1, '押镖'],
  EquipRefineBreakDlg: [{ [propId.health]: [460, 520] }, { [propId.energy]: [31, 44] }],
  GetResourceDlg: [2001],
  LastDamageResultDlg: [goods, rival],
  PetPropertiesDlg: [[{ name: propId.health, value: 460 }]],
  ReceiveRewardsDlg: [goods],
  LotteryReceiveRewardsDlg: [goods],
  FirstRechargeDlg: [],
  FazhenPropDlg: [{ [propId.health]: 460 }],
  ArtifactSummonResultDlg: [{ idx: 2040001, name: '坠星盘', color: 6 }],
  FashionSkillTipDlg: [null, 1, { idx: 1001001 }],
  DemonLockDlg: [800_013],
  // Who keeps the souls is told to the dialog that opens it.
  DemonCollectDlg: [({ gameGlobal }: GamePage) => void (gameGlobal.manager.demonLock.curNpcId = 800_013)],
  GiftRewardDlg: [{ reward: prizes, desc: '每日礼包', canget: true, hasgot: false }],
  GuildAddDlg: [['guild/icon_hanghuijuanxian.png']],
  GuildFightChairlMandlg: [false, { user: rival, combat: rival.combat }],
  GuildFightSuccessDlg: ['沈长风'],
  GuildShopBuyDlg: [2202, 200, 5, () => () => {}],
  GuildUpgradeDlg: [{ id: 1, lv: 1 }],
  HierarchyLayerupSuccessDlg: [2, 1],
  HierarchyLvupSuccessDlg: [1, 2],
  LegendEquipUpgradeDlg: [1, 2, 1],
  PropsDlg: [{ [propId.health]: 460 }, 'img_shuxing'],
  ReincarnationConfirmDlg: [1],
  TitleLvUpDlg: [1, 2],
  TitleTipsDlg: [1],
  HelpDlg: [1004, true],
  HelpTextDlg: ['说明'],
  MailDetailDlg: [
    {
      id: 0,
      title: '镖局来信',
      createdAt: anHourAgo,
      sender: '总镖头',
      args: [],
      items: parcel,
      Content: '这趟镖走得漂亮，谢礼请收下。',
    },
  ],
  InfrequentShopBuyDlg: ['是否购买？', { iconSkin: 'firstRecharge/img_payCheckDlgIcon.d.png' }],
  OpenTreasureBuyDlg: [{ data: { id: 1, item: 2001, number: 1, price: 1, buyLimit: 0 }, buyCnt: 0 }],
  OtherUserInfoDlg: [910_001, 1],
  PartnerSkillChangeDlg: [1202001, 1],
  PartnerSkillLvUpDlg: [1202001, 1],
  PartnerSkillTipDlg: [{}, 1, { name: '断岳', des: '', displayID: 1202 }, 3, 2013, 1],
  PartnerSkillUpgradeDlg: [{ id: 1 }, 1202001, 1, 1],
  PayBalanceDlg: [6],
  ResCopyFightResultDlg: [1, 42, 1000],
  RingActivedEffectDlg: [1],
  RingStageUpDlg: [1],
  SettingRoleFigureDlg: [true, 12, 0],
  RoleSkillDataDlg: [{ id: 1001001, skillID: 1001, name: '剑诀' }],
  RedPacketDlg: [{ itemId: 7002, type: 222 }],
  ShowPlayerDetailsDlg: [1, 910_001],
  StoreSaleComfirmDlg: [({ Data }: GamePage) => Data.getItem(2001), 20, 123, () => () => {}],
  TortoiseRaceResultDlg: [{ index: 0, betTortoiseRank: 1, myBet: 100, rate: 2, items: parcel }],
  StoreShoppingDlg: [{ data: potion, buyCnt: 0 }],
  BossHouseDesDlg: [{ data: { ...findRow('BossHourses', 103), consume: [] } }],
  TreasureHuntDlg: [3, npc.treasureSeeker],
  WildBoosDesDlg: [{ data: findRow('wildBossMysteryBosssMaps', 103) }],
  WorldDesDlg: [{ data: findRow('worldMap', 1003) }],
  BuffTipsDlg: [{ displayID: 1, name: '护体', desc: '受到的伤害减少' }],
  FightRankRewardDlg: [
    null,
    [1, 2, 3].map((rank) => ({
      userInfo: { ...rival, vipLevel: 3, rank, score: 90_000 / rank },
      items: prizes,
    })),
    200_000,
  ],
  BagUseItemDlg: [({ Data }: GamePage) => ({ data: Data.getItem(2202), isShowDsc: true })],
  CommonGroupPropDlg: [
    ['基础属性', properties],
    ['附加属性', { [propId.accuracy]: 12, [propId.agility]: 9 }],
  ],
  CorvaskResultNoticeDlg: [rival.guildName, rival.name],
  CuriositiesStageDlg: [idsOf('ArtifactCuriositiess')[0]],
  DiagramActivePropDlg: [{}, properties],
  DiagramTipsDlg: [trigram],
  EnterTreasureHuntDlg: [3, npc.treasureSeeker],
  EquipActiveDlg: [equipmentId],
  EquipCompareTipsDlg: [wornBesideBag],
  EquipGemTipsDlg: [1, gem],
  InfrequentShopBoxDlg: [1],
  InheritSuitPropDlg: [heirloom],
  InheritTipsDlg: [[heirloom]],
  ItemTipsDlg: [({ Data }: GamePage) => ({ data: Data.getItem(2202), showCount: true })],
  LadderQuicklyDlg: [120],
  LegendPropDlg: [1],
  MilitaryRankDetailDlg: [
    // Runs in the page, which knows nothing of this file.
    () =>
      new Map([
        [100010, 460],
        [100040, 31],
        [100050, 47],
      ]),
  ],
  ModuleOpenDlg: [moduleId.jjc],
  NpcChatDlg: [moduleId.jinglian, npc.smith],
  ResourceFightDlg: [1, 101],
  SkillShowFullNameDlg: [1009],
  SumCombatPopUpDlg: [84_833, 80_000],
  TortoiseRaceCanyujiangDlg: [prizes],
  TortoiseTransmitTipDlg: ['比赛即将开始，是否传送到起点位置', 60],
  ZodiacsEquipTipsDlg: [rune],
  GuideSpecialDlg: [{ words: '跟我来' }],
  MsgBox: ['确定吗？', { buttons: 3 }],
  TreasureOpenItemDlg: [1],
  TreasureSucDlg: [1, { show: 1, artName: '1_1' }],
  TreasureWakenDlg: [1],
};

/** An offer whose days are over stays shut, and says so. */
export const closedOffer = /is not opened!|功能不可开启/;

/** Offers of a server's first days, which are over on all but the youngest. */
export const firstDays = [
  'FiveDayTreasureDlg',
  'GoalDlg',
  'GoalHelpDlg',
  'GoalPreviewDlg',
  'OpenTreasureDlg',
  'SevenTargetDetailDlg',
  'SevenTargetDlg',
  'ServerOpenGiftDlg',
  'SevenRechargeDlg',
];

/**
 * Just enough of a class to look into its prototype with `in` and to use it with `instanceof`.
 */
type ViewClass = (new () => object) & { prototype: object };

/** All that open by their name, with what `paramsOf` tells them. */
export async function listDialogs(player: Player): Promise<string[]> {
  // Classes can't leave the page, so only names and flags come back. `elsewhere` and `paramsOf`
  // are unknown in there, which is why the choice by name waits until after this call.
  const names = await player.inGame(({ engine }) => {
    // `in` also sees inherited methods, so a dialog counts even if it doesn't define `onOpened`
    // itself. Entries without a prototype are passed over first, since `in` would throw on them.
    const classes = [...(engine.runtimeClasses as Map<string, ViewClass>)].filter(
      ([, { prototype }]) => prototype && 'onOpened' in prototype,
    );
    // What others extend is no screen by itself, unless it is told something.
    const isBase = (type: ViewClass) => classes.some(([, other]) => other.prototype instanceof type);
    // No class is its own base, because `instanceof` starts one step above the object it is given:
    // where B extends A, `B.prototype` is an instance of A but not of B, so A alone is marked.
    return classes.map(([name, type]) => ({ name, isBase: isBase(type) }));
  });
  // `elsewhere` wins over everything, even over an entry in `paramsOf`. A base class is kept if it
  // has an entry there, and an empty list is enough for that.
  return names
    .filter(({ name, isBase }) => !elsewhere.includes(name) && (!isBase || name in paramsOf))
    .map(({ name }) => name);
}

/**
 * What is used of a tab list: one element of `data` for each tab, and the index that is read or
 * set to switch.
 */
interface Strip {
  data: unknown[];
  selectedIndex: number;
}
/**
 * The part of a display object that the search for strips needs.
 */
interface Node {
  visible: boolean;
  children: Node[];
  localToGlobal(point: object): { y: number };
}

/** The tabs of an open dialog's strip, the lowest strip being the outermost; `wanted` is shown from now on. */
export const tabsIn = (
  player: Player,
  dialog: string,
  strip: number,
  wanted = -1,
): Promise<{ count: number; chosen: number }> =>
  player.inGame(
    ({ engine, findComponent }, [name, index, tab]) => {
      // Subclasses of `TabListView` count too. The class has to be registered under that name,
      // else `instanceof` throws.
      const isStrip = (node: object) => node instanceof engine.runtimeClasses.get('TabListView')!;
      const stripsIn = (node: Node): Node[] => {
        // A hidden node shuts out all below it, so strips on pages that aren't showing don't shift
        // the numbering.
        if (!node.visible) return [];
        // The search stops at a strip: one nested inside another is not found.
        return isStrip(node) ? [node] : node.children.flatMap(stripsIn);
      };
      // Global y grows downwards, so positions of different parents can be compared and the
      // greatest is the lowest on the screen. Strips at 300 and 1100 are sorted to 1100, 300, and
      // index 0 means the one at 1100.
      const heightOf = (node: Node): number => node.localToGlobal({ x: 0, y: 0 }).y;
      const dialogNode = findComponent<Node>(name);
      // A dialog that isn't found gives no strips, which ends as a count of 0 and a choice of -1
      // instead of an error.
      const strips = dialogNode
        ? stripsIn(dialogNode).sort((one, other) => heightOf(other) - heightOf(one))
        : [];
      // Undefined when `index` is past the last strip, so a caller can count upwards until it gets
      // a count of 0.
      const found = strips[index] as unknown as Strip | undefined;
      // Tab 0 is a real choice, hence the comparison; the default of -1 only looks and changes
      // nothing.
      if (found && tab >= 0) found.selectedIndex = tab;
      // Read after the switch, so `chosen` already tells of the new tab.
      return { count: found?.data.length ?? 0, chosen: found?.selectedIndex ?? -1 };
    },
    [dialog, strip, wanted] as const,
  );
