/*
 * Builds one condition object for each id in three tables and for one more id, which is handled
 * apart. Rows of the first two tables become lazy conditions around a function, while those of the
 * third name a class that is constructed with the id alone. Creation reads no player state: a
 * source runs when the value is first asked for, and again only after the condition's invalided
 * flag has been set, so a change in its inputs stays unseen until then.
 */
import { MonthCardType } from '../../shell/constants/offers';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_MINUTE, MS_PER_SECOND } from '../../shell/time/units';
import type { EquipSlotState } from '../player/EquipSlotState';
import type { ConditionValue } from './ConditionValue';
import { EquipCountCondition, GemLevelCondition } from './kinds/equipmentConditions';
import {
  HierarchyCondition,
  PartnerRankStarCondition,
  RingCondition,
  TreasureLevelCondition,
} from './kinds/growthConditions';
import {
  GuildCondition,
  HeroCondition,
  ItemCountCondition,
  MonthCardCondition,
  ResCopyCondition,
  SceneCondition,
  VipLevelCondition,
} from './kinds/otherConditions';
import { MainTaskDoneCondition, MainTaskIdCondition, MainTaskOrderCondition } from './kinds/taskConditions';
import { LazyCondition, type ValueSource } from './LazyCondition';
import { ReverseCondition } from './ReverseCondition';

const guildShopBuilding = 3;
const specialRingOffer = 3;

/**
 * A function and not a constant, so each call reads the player object that is current and loading
 * the module needs none.
 */
const me = () => gameGlobal.manager.player.me;

/** Values that the client works out itself; all other conditions follow the server's reports. */
const sources: Readonly<Record<number, ValueSource>> = {
  2: () => me().level,
  5: () => sumSlots(({ strengthLevel }) => strengthLevel),
  // The creation time is in seconds and the server's clock in milliseconds, hence the factor. The
  // quotient isn't rounded: 90 seconds after creation it is 1.5, so a needed value of 2 is met
  // only at 120 seconds.
  6: () => (serverTime() - me().createTime * MS_PER_SECOND) / MS_PER_MINUTE,
  9: () => me().kaifuDay,
  16: () => sumSlots(({ star }) => star),
  34: () => me().major.combat,
  57: () => gameGlobal.manager.curiosities.getActiveCount(),
  110: () => me().roleQuality,
  208: signInsOfTask,
  275: () => me().killPlayerCount,
  291: () => gameGlobal.manager.guild.getBuildLv(guildShopBuilding),
  295: () => gameGlobal.manager.ladder.curFloor,
  301: () => gameGlobal.manager.growRoad.curCompeletChapter,
  364: () => gameGlobal.manager.dailyTask.nCurActive,
  // A boolean source is stored as 1 or 0, so a needed value of 1 asks for true.
  374: () => gameGlobal.manager.recharge.checkFirstRechargeIsDone(),
  375: () => gameGlobal.manager.specialRingGift.checkSpecialRingBuyByType(specialRingOffer),
  376: () => gameGlobal.manager.monthCard.checkMonthCardActive(MonthCardType.MONTH),
  377: () => gameGlobal.manager.monthCard.checkMonthCardActive(MonthCardType.FOREVER),
  // A negative refine counts as 0, so that it can't lower the sum: slots with -1 and 3 give 3.
  383: () => sumSlots(({ refine }) => Math.max(0, refine)),
};

/** Modules whose combat values are added up. */
const moduleCombats: Readonly<Record<number, readonly number[]>> = {
  40: [1, 1007, 1006, 1005],
  213: [1000],
  215: [1001],
  218: [1002],
  234: [1007],
  235: [1005],
  262: [1006],
  317: [1040],
  318: [106],
  319: [78],
  320: [1037],
  322: [1032],
  323: [1041],
  324: [1044],
  325: [1045],
  326: [1046],
  327: [1047],
  328: [1043],
  329: [1036],
  356: [1048],
  357: [1015, 1037, 1040],
};

/**
 * Each class gets nothing but its id, so a class that serves several ids has to tell them apart by
 * it.
 */
const kinds: Readonly<Record<number, new (idx: number) => ConditionValue>> = {
  4: EquipCountCondition,
  13: GemLevelCondition,
  32: MainTaskOrderCondition,
  187: HeroCondition,
  264: VipLevelCondition,
  267: GuildCondition,
  272: ItemCountCondition,
  294: HierarchyCondition,
  311: RingCondition,
  330: SceneCondition,
  331: MainTaskDoneCondition,
  345: MonthCardCondition,
  346: MainTaskIdCondition,
  378: ResCopyCondition,
  382: PartnerRankStarCondition,
  385: TreasureLevelCondition,
  386: TreasureLevelCondition,
  387: TreasureLevelCondition,
  388: TreasureLevelCondition,
};

/**
 * A condition id, not a number of days. It reads the same day as condition 9 but compares the
 * other way round: on day 7 a needed value of 7 is met and one of 6 is not.
 */
const serverAgeLimit = 10;
/** From a day of the server on, and up to one: they change with the day. */
export const serverDayConditions = [9, serverAgeLimit] as const;

/**
 * An id belongs in one table only, as there is to be a single object for each; now none occurs
 * twice. Object keys come back as strings, so they are turned into numbers before they become ids.
 */
export function createClientConditions(): ConditionValue[] {
  return [
    ...Object.entries(sources).map(([idx, source]) => new LazyCondition(Number(idx), source)),
    ...Object.entries(moduleCombats).map(
      ([idx, modules]) => new LazyCondition(Number(idx), () => sumCombats(modules)),
    ),
    new ReverseCondition(serverAgeLimit, () => me().kaifuDay),
    ...Object.entries(kinds).map(([idx, Kind]) => new Kind(Number(idx))),
  ];
}

/**
 * Goes through every slot in the map, whatever its position, and gives 0 for an empty map.
 */
function sumSlots(levelOf: (slot: EquipSlotState) => number): number {
  return [...me().majorHammers.values()].reduce((sum, slot) => sum + levelOf(slot), 0);
}

function sumCombats(modules: readonly number[]): number {
  return modules.reduce((sum, moduleId) => sum + me().getModuleCombats(moduleId), 0);
}

/** Counts only once the main-line task's target is reached. */
function signInsOfTask(): number {
  // Without a task detail the target is 0 and so is the result. With a target of 7, six sign-ins
  // give 0 and nine give 7, never more than the target.
  const target = gameGlobal.manager.task.mainlineTask.detail?.targetValue[1] ?? 0;
  return me().signCnt >= target ? target : 0;
}
