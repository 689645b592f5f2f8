/** Types of the tabs of each dialog, by which links and other screens open them. */

export const StoreTabType = { GOLD: 1, MI: 2, DIAMOND: 3, DRGON_COIN: 4, RECHARGE: 5 } as const;

/**
 * After the target of a link comes the main tab, then the tab below it: systemIcons opens 盾牌 with
 * [1001, 2, 1], which fits TREASURE and then SHIELD.
 */
export const MainRoleTab = { ROLEDLG: 1, TREASURE: 2, PET: 3, INHERIT: 4, FASHION: 5 } as const;
export const RoleInfoTab = { EQUIP: 1, ATTRIBUTE: 2, ROLESKILL: 3, TITLELIST: 4 } as const;
export const TreasureType = { SHIELD: 1, WING: 2, MEDAL: 3, BLOOD_GOLEM: 4, SNOW_LOTUS: 5 } as const;
export const PetTab = { PET_VIEW: 1 } as const;
export const InheritTab = {
  INHERIT_HOME: 1,
  INHERIT_ACTIVE: 2,
  LEGENDEQUIP_HOME: 3,
  DIAGRAM_HOME: 4,
} as const;
/**
 * Numbered apart from InheritTab: INHERIT_ACTIVE is 1 here but 2 there, so the two can't stand in
 * for each other.
 */
export const InheritFunctionTab = { INHERIT_ACTIVE: 1, INHERIT_DECOMPOSE: 2 } as const;

/**
 * Main tabs count from 1, while some tabs below them start at 0. The link [1002, 2, 0] of 宝石 in
 * systemIcons fits GEM here and GEM of EquipGemTab.
 */
export const EquipDlgTab = { FORGE: 1, GEM: 2, ADDSOUL: 3 } as const;
export const EquipForgeTab = { REFINE: 1, STAR: 2, WASH: 3 } as const;
export const EquipGemTab = { GEM: 0 } as const;
export const EquipAddSoulTab = { ADDSOUL: 0 } as const;

/** With the tab below the main one. */
export const MilitaryRankTab = { MILITARY_DLG: 1, MILITARY_VIEW: 0 } as const;
/** Three main tabs with one tab below each. */
export const HierarchyTab = {
  HIERARCHY: 0,
  BLOODLINE: 1,
  GOD_BEAST: 2,
  HIERACHY_SUB: 0,
  BLOODLINE_HOME: 0,
  GODBEAST_HOME: 0,
} as const;
/** Main tabs and those below them alike. */
export const DemonLockTab = { TAB0: 1, TAB1: 2, TAB2: 3 } as const;
export const ArtifactSummonTab = {
  lottery: 1,
  summon: 2,
  summon_buy: 3,
  LOTTERYSTORE: 4,
  SCORE_REWARD: 5,
} as const;

export const DailyTaskTab = { DAILYTASK: 1, OFFLINEREWARD: 2 } as const;
export const ActivityTokenPageType = { level: 1, taskDaily: 2, taskWeekly: 3, taskLimit: 4 } as const;
/** Buttons of the welfare dialog. */
export const WelfareEntry = { SIGNIN: 0, ONLINE_REWARD: 1, UPGRADE: 2, FIVEDAY_TREASURE: 3 } as const;

export const ServerOpenGiftTab = { GIFT: 1, TURNTABLE: 2, FASHION: 3, RING: 4, TIME_DISCOUNT: 5 } as const;
export const ServerOpenFashionTab = { FASHION_A: 1, FASHION_B: 2 } as const;
export const RechargeTabType = { dayRecharge: 1, recharge7Day: 2, everyDayRecharge: 3 } as const;
export const FundType = { LEVEL_FUND: 1 } as const;
export const GiftTabType = { RECHARGE_1: 1, RECHARGE_2: 2 } as const;

/** GUIDE is the guild's boss. */
export const BossTabType = { PERSONAL: 1, GUIDE: 2, MULTIBOSS: 3, FIRST_KILL: 4 } as const;
export const ArenaDlgTab = { ARENA: 1, WILD_ARENA: 2 } as const;
export const EscortDlgTab = { protected: 1, rob: 2 } as const;
export const LadderDlgTab = { LADDER: 1, LOST: 2 } as const;
/**
 * LADDER is 1 in both ladder tables, but 2 is RANK here and LOST in LadderDlgTab.
 */
export const LadderTab = { LADDER: 1, RANK: 2 } as const;
export const LostTowerTab = { VIEW: 1 } as const;
/**
 * Both names have the value 0, so code that gets the number alone cannot tell which was meant.
 */
export const TemperingTab = { LILIAN: 0, YOULI: 0 } as const;
export const TravelExperienceType = { Travel: 1 } as const;

/**
 * As with TemperingTab, both names stand for one number, 0; giving either a new value would
 * separate them for every caller.
 */
export const MailTab = { MAIL: 0, MAILLIST: 0 } as const;
