/*
 * Maps the target number of a link, already freed of its pop-up offset, to a function that opens
 * something. Most entries come from `screen`, which checks the module, turns the other numbers of
 * the link into dialog parameters and hands over to openScreen; targets that depend on the state
 * of the player or a manager have a function of their own. The table is built on import, so the
 * parameter helpers, being constants, must stand above it, while the function declarations may
 * follow below.
 */
import { Data, openTypeKey } from '#data';
import { device } from '#engine';
import type { ShowOptions } from '../../base/ShowOptions';
import type { TabOpenParam } from '../../base/tabs/TabItem';
import { moduleClosed } from '../../base/UIFacade';
import type { OpenTypeKey } from '../../data/settings';
import {
  HierarchyTab,
  MainRoleTab,
  MilitaryRankTab,
  PetTab,
  RoleInfoTab,
  StoreTabType,
} from '../../shell/constants/dialogTabs';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import type { ViewName } from '../../shell/ViewName';
import { openCastleSiege } from './castleSiege';
import { type Opener, openScreen } from './openScreen';

type Arguments = readonly number[];
/**
 * The result goes back through LinkManager to whoever followed the link; undefined means that
 * nothing was opened.
 */
export type LinkTarget = (opener: Opener, args: Arguments) => unknown;
/** How the arguments of a link become those of the dialog. */
type Parameters = (args: Arguments) => readonly unknown[];
/**
 * One object for the dialog, or an empty list when the link names no tab.
 */
type TabParameters = (args: Arguments) => readonly [TabOpenParam?];

interface ScreenLink extends Pick<ShowOptions, 'closeOnClick' | 'popupNoMask'> {
  /** Opens only with this module. */
  module?: OpenTypeKey;
  /** Tells the player when the module is closed. */
  hint?: boolean;
  /**
   * Called anew for each link that is followed. Without it the dialog gets `params: undefined`,
   * not an empty list.
   */
  params?: Parameters;
  /** A pop-up, whatever the link says. */
  popup?: boolean;
}

/**
 * Tests for truth, so 0 counts as no tab: [2] gives [{ tabType: 2 }], but [0] and [] both give [].
 */
const tabType: TabParameters = ([type]) => (type ? [{ tabType: type }] : []);
/**
 * Here 0 is a real index and is passed on; only a missing argument gives an empty list.
 */
const tabIndex: TabParameters = ([index]) => (index === undefined ? [] : [{ tabIndex: index }]);
/**
 * Takes the whole list as one path: [3, 7] becomes a single parameter with typeIndex [3, 7].
 */
const typeIndex: TabParameters = (args) => (args.length ? [{ typeIndex: args }] : []);
/** The second one also tells the page what to show. */
const typeIndexAndData: TabParameters = (args) =>
  args.length > 1 ? [{ typeIndex: args, initdata: args[1] }] : typeIndex(args);
/**
 * Spreads the numbers out instead: each becomes a parameter of its own.
 */
const allArguments: Parameters = (args) => args;
/**
 * Slicing instead of indexing keeps an empty link at [] rather than [undefined]. With [2, 5] this
 * gives [2] and lastArgument gives [5].
 */
const firstArgument: Parameters = (args) => args.slice(0, 1);
const lastArgument: Parameters = (args) => args.slice(-1);
/**
 * Leads to a fixed page: both numbers are set while the table is built, and the arguments of the
 * link are ignored.
 */
const tabs =
  (main: number, sub: number): TabParameters =>
  () => [{ typeIndex: [main, sub] }];

/**
 * With the link [97, 1, 7] the dialog gets the parameters 1 and 7.
 */
const npcPopup: ScreenLink = { popup: true, closeOnClick: true, params: allArguments };

/** Where links lead, by the first number of a link. */
export const linkTargets: Readonly<Record<number, LinkTarget>> = {
  6: screen('ArtifactSummonDlg', { module: 'shenbingbaoku', hint: true, params: tabType }),
  9: screen('TitleDlg'),
  16: screen('BagDlg'),
  18: openGuild,
  21: screen('SmeltDlg', { popup: true, popupNoMask: false, closeOnClick: true }),
  22: openFirstRecharge,
  29: screen('OnlineRewardDlg', { module: 'zaixianjiangli', hint: true }),
  42: screen('MilitaryRankDlg', {
    module: 'military',
    hint: true,
    params: tabs(MilitaryRankTab.MILITARY_DLG, MilitaryRankTab.MILITARY_VIEW),
  }),
  43: firstPageOfModule('DailyTaskDlg', 'meirirenwu'),
  49: screen('GoalDlg', { module: 'sevenBattle' }),
  50: screen('SignInDlg', { module: 'signWelfare', hint: true }),
  57: screen('VipDlg', { module: 'vip', hint: true }),
  64: screen('EscortDlg'),
  72: screen('RingDlg', { params: tabIndex }),
  77: screen('PartnerDetailsDlg', { module: 'petEnter', params: tabIndex }),
  78: screen('StoreDlg', { params: () => [{ tabType: StoreTabType.RECHARGE }] }),
  // The manager is looked up when the link is followed, not while the table is built. Opener and
  // arguments play no part.
  81: () => gameGlobal.manager.copyTravel.openCopyTravelPanel(),
  82: openCheapGift,
  83: openMonthCards,
  85: screen('NpcChatDlg', { params: allArguments }),
  87: screen('AncientEnergyDlg'),
  88: screen('MapDlg', { params: tabIndex }),
  90: firstPageOfModule('PersonalBossDlg', 'personalBoss'),
  91: screen('LadderDlg', { params: typeIndex }),
  92: screen('ArenaDlg'),
  93: screen('HierarchyDlg', {
    module: 'jingjie',
    hint: true,
    params: tabs(HierarchyTab.HIERARCHY, HierarchyTab.HIERACHY_SUB),
  }),
  94: screen('MainRoleTwoDlg', { params: tabs(MainRoleTab.ROLEDLG, RoleInfoTab.ROLESKILL) }),
  95: screen('EquipDlg', { module: 'jinglian', hint: true }),
  97: screen('StoreNpcDlg', npcPopup),
  98: screen('StoreNpcSaleDlg', npcPopup),
  99: screen('CloneSkillDlg'),
  102: screen('StoreDlg', { params: tabType }),
  103: screen('TaskHuntDlg'),
  104: screen('TreasureHuntDlg', { params: allArguments }),
  105: screen('ReincarnationDlg', { params: allArguments }),
  106: screen('EnterTreasureHuntDlg', { params: allArguments }),
  107: screen('MainRoleTwoDlg', {
    module: 'pet',
    hint: true,
    params: tabs(MainRoleTab.PET, PetTab.PET_VIEW),
  }),
  110: screen('AchieveDlg', { module: 'achieve', hint: true }),
  111: openCheapGift,
  112: screen('HierarchyDlg', {
    module: 'bloodLineage',
    hint: true,
    params: tabs(HierarchyTab.BLOODLINE, HierarchyTab.BLOODLINE_HOME),
  }),
  113: screen('EquipMasterDlg', { module: 'equipCollection', hint: true }),
  114: screen('HierarchyDlg', {
    module: 'godBeast',
    hint: true,
    params: tabs(HierarchyTab.GOD_BEAST, HierarchyTab.GODBEAST_HOME),
  }),
  115: screen('ZodiacsEquipsDlg', { popup: true }),
  116: screen('TemperingDlg', { module: 'experience', hint: true, params: allArguments }),
  117: screen('CityWarEntranceDlg', { module: 'mineoccupy', hint: true }),
  118: screen('FundDlg', { module: 'jijin', hint: true }),
  119: screen('DemonLockDlg', { params: lastArgument }),
  121: screen('TortoiseDlg', { module: 'tortoiseRace', hint: true }),
  122: screen('MultiCopyDlg', { module: 'luopan', hint: true, closeOnClick: true }),
  123: openCastleSiege,
  124: screen('ResCopyEnterDlg', { module: 'jingyanfuben', params: firstArgument }),
  125: screen('ServerOpenGiftDlg', { module: 'serverOpenActivity', params: typeIndexAndData }),
  126: openGoalHelp,
  127: openSpecialShop,
  128: openFreeShopping,
  129: screen('GiftPowerDlg', { module: 'violentPower' }),
  130: screen('PartnerGiftDlg', { module: 'partnerGift' }),
  131: screen('ActivityTokenDlg', { module: 'zhanling', params: tabType }),
  132: screen('OpenTreasureDlg', { module: 'serverOpenTreasure' }),
  133: screen('FunctionNoticeDlg'),
  134: screen('CorvaskRewardsDlg'),
  135: screen('DayRechargeDlg', { module: 'successivePay', params: tabType }),
  136: screen('SkillNpcDlg', { params: allArguments }),
  1001: screen('MainRoleTwoDlg', { params: typeIndex }),
  1002: screen('EquipDlg', { closeOnClick: true, params: typeIndex }),
  9999: walkToNpc,
};

/**
 * Splits the link once, while the table is built; what remains beside the four named fields goes
 * to the dialog as show options. The returned function checks the module on every call, so a
 * module that opens later needs no new table. `popup` overrides the opener: 21 is below the pop-up
 * offset and still opens as a pop-up.
 */
function screen(dialog: ViewName, link: ScreenLink = {}): LinkTarget {
  const { module, hint, params, popup, ...options } = link;
  return (opener, args) => {
    if (module && !isOpen(module, hint)) return undefined;
    return openScreen(dialog, popup ? 'popup' : opener, { ...options, params: params?.(args) });
  };
}

/**
 * Names become ids at the time of the call, because the module manager knows modules by id.
 */
function isOpen(module: OpenTypeKey, hint = false): boolean {
  return gameGlobal.manager.mOpen.checkModuleOpenByID(openTypeKey[module], hint);
}

/** Other pages are open before the module is; argument 0 stands for its own, the first one. */
function firstPageOfModule(dialog: ViewName, module: OpenTypeKey): LinkTarget {
  // Both targets are prepared here and each link picks one. With DailyTaskDlg, [43, 0] checks the
  // module and passes no parameters, while [43] and [43, 2] skip the check.
  const firstPage = screen(dialog, { module, hint: true });
  const anyPage = screen(dialog, { params: tabType });
  return (opener, args) => (args[0] === 0 ? firstPage : anyPage)(opener, args);
}

/**
 * A guildId of 0 means no guild: the list of guilds opens instead, and the tab in the link is
 * dropped.
 */
function openGuild(opener: Opener, args: Arguments): unknown {
  const isMember = gameGlobal.manager.player.me.guildId > 0;
  return isMember
    ? openScreen('GuildDlg', opener, { params: tabType(args) })
    : openScreen('GuildListDlg', opener);
}

/**
 * The module is checked first, so a player for whom it is closed never gets the message about a
 * finished purchase.
 */
function openFirstRecharge(opener: Opener): unknown {
  if (!isOpen('firstRechargeGift', true)) return undefined;
  if (gameGlobal.manager.recharge.checkFirstRechargeIsDone()) return queueMessage('首冲礼包已购买');
  return openScreen(device.onMiniClient ? 'FirstRechargeDlg' : 'FirstRechargeWebDlg', opener);
}

/**
 * Serves both 82 and 111. There is no module check; a gift that is already bought only gives a
 * message.
 */
function openCheapGift(opener: Opener): unknown {
  if (gameGlobal.manager.recharge.checkRechargeGiftCheapIsDone()) return queueMessage('已购买');
  return openScreen('GiftDlg', opener);
}

/** Who waits for the month cards hears that they are closed. */
function openMonthCards(opener: Opener, args: Arguments): unknown {
  // Thrown inside the async `follow`, this reaches the caller as a rejected promise. A closed
  // module in `screen` resolves to undefined instead.
  if (!isOpen('monthCard', true)) throw moduleClosed;
  return openScreen('MonthCardDlg', opener, { params: tabType(args) });
}

/**
 * Takes no opener, as it is a pop-up for every link, and does nothing while payment is off.
 */
function openGoalHelp(): unknown {
  return gameGlobal.manager.recharge.payEnabled ? openScreen('GoalHelpDlg', 'popup') : undefined;
}

const specialRingPage = 3;

/**
 * First argument 3 opens the ring dialog if its module is open; otherwise even 3 falls back to
 * InfrequentShopDlg. The parameters are the same for both: [3, 7] gives typeIndex [3, 7] and
 * initdata 7.
 */
function openSpecialShop(opener: Opener, args: Arguments): unknown {
  const isRing = args[0] === specialRingPage && isOpen('specialRingGiftHome');
  return openScreen(isRing ? 'SpecialRingGiftDlg' : 'InfrequentShopDlg', opener, {
    params: typeIndexAndData(args),
  });
}

/**
 * Asks the manager for its own state instead of a module id, and does nothing when that is closed.
 */
function openFreeShopping(opener: Opener, args: Arguments): unknown {
  if (!gameGlobal.manager.freeShopping.isOpen) return undefined;
  return openScreen('FreeShoppingDlg', opener, { params: typeIndexAndData(args) });
}

/** The NPC then does what he is there for. */
function walkToNpc(_opener: Opener, [npcId]: Arguments): void {
  // Ends without a walk for a missing id or 0, and below for an id that has no NPC. NPC 7 with the
  // function [97, 1] gets [97, 1, 7], in a new array, so that the table row stays unchanged.
  if (!npcId) return;
  const npc = Data.getNPC(npcId);
  if (npc) gameGlobal.manager.fight.moveToNpc(npcId, 0, [...npc.function, npcId]);
}
