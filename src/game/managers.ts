import { EffectManager } from '../base/animation/EffectManager';
import { DropManager } from '../battle/drop/DropManager';
import { FightManager } from '../battle/FightManager';
import { SkillManager } from '../battle/skill/SkillManager';
import { BadgeManager } from '../core/badge/BadgeManager';
import { ConditionManager } from '../core/condition/ConditionManager';
import { GuideManager } from '../core/guide/GuideManager';
import { LinkManager } from '../core/link/LinkManager';
import { ModuleOpenManager } from '../core/moduleOpen/ModuleOpenManager';
import { PathFindManager } from '../core/PathFindManager';
import { PlayerManager } from '../core/player/PlayerManager';
import { DropTipManager } from '../core/show/DropTipManager';
import { LoginPopupManager } from '../core/show/LoginPopupManager';
import { PopQueueTipsManager } from '../core/show/PopQueueTipsManager';
import { PropTipManager } from '../core/show/PropTipManager';
import { ShowManager } from '../core/show/ShowManager';
import { PrefManager } from '../core/system/PrefManager';
import { SystemManager } from '../core/system/SystemManager';
import { unbuiltManager } from '../core/unbuiltManager';
import { WalletManager } from '../core/WalletManager';

/** A manager class under the name by which others look it up; the build does not keep class names. */
function named<Name extends string, Manager>(name: Name, type: new () => Manager) {
  return { name, type };
}

/** Every manager under its property of the hub, in the order in which they are created. */
export const managers = {
  system: named('SystemManager', SystemManager),
  task: named('TaskManager', unbuiltManager()),
  fight: named('FightManager', FightManager),
  player: named('PlayerManager', PlayerManager),
  equip: named('EquipManager', unbuiltManager({ getCurZodiacsActiveSkill: () => [] })),
  show: named('ShowManager', ShowManager),
  quickUse: named('QuickUseManager', unbuiltManager()),
  drop: named('DropManager', DropManager),
  dropTip: named('DropTipManager', DropTipManager),
  propTip: named('PropTipManager', PropTipManager),
  bag: named('BagManager', unbuiltManager()),
  smelt: named('SmeltManager', unbuiltManager()),
  badge: named('BadgeManager', BadgeManager),
  chat: named('ChatManager', unbuiltManager({ voiceType: 1 })),
  guide: named('GuideManager', GuideManager),
  condition: named('ConditionManager', ConditionManager),
  popQueueTips: named('PopQueueTipsManager', PopQueueTipsManager),
  link: named('LinkManager', LinkManager),
  effect: named('EffectManager', EffectManager),
  pathFind: named('PathFindManager', PathFindManager),
  loginPopup: named('LoginPopupManager', LoginPopupManager),
  skill: named('SkillManager', SkillManager),
  mOpen: named('ModuleOpenManager', ModuleOpenManager),
  pref: named('PrefManager', PrefManager),
  rank: named('RankManager', unbuiltManager()),
  hierarchy: named('HierarchyManager', unbuiltManager()),
  guild: named('GuildManager', unbuiltManager()),
  guildBattle: named('GuildBattleManager', unbuiltManager()),
  dailyTask: named('DailyTaskManager', unbuiltManager()),
  wildBoss: named('WildBossManager', unbuiltManager()),
  personalBoss: named('PersonalBossManager', unbuiltManager()),
  escort: named('EscortManager', unbuiltManager()),
  store: named('StoreManager', unbuiltManager()),
  mail: named('MailManager', unbuiltManager()),
  growRoad: named('GrowRoadManager', unbuiltManager()),
  activity: named('ActivityManager', unbuiltManager()),
  ladder: named('LadderManager', unbuiltManager()),
  recharge: named('RechargeManager', unbuiltManager({ payEnabled: false })),
  ring: named('RingManager', unbuiltManager()),
  offlineReward: named('OfflineRewardManager', unbuiltManager()),
  medal: named('MedalManger', unbuiltManager()),
  taskHunt: named('TaskHuntManager', unbuiltManager()),
  copyTravel: named('CopyTravelManager', unbuiltManager()),
  goal: named('GoalManager', unbuiltManager()),
  tortoiseRace: named('TortoiseRaceManager', unbuiltManager()),
  cityWar: named('CityWarManager', unbuiltManager()),
  reincarnation: named('ReincarnationManager', unbuiltManager()),
  pet: named('PetManager', unbuiltManager()),
  military: named('MilitaryRankManager', unbuiltManager()),
  gem: named('GemManager', unbuiltManager()),
  legendEquip: named('LegendEquipManager', unbuiltManager()),
  achieve: named('AchieveManager', unbuiltManager()),
  wildArena: named('WildArenaManager', unbuiltManager()),
  monthCard: named('MonthCardManager', unbuiltManager()),
  platformGift: named('PlatformManager', unbuiltManager()),
  vip: named('VipManager', unbuiltManager()),
  growEquip: named('GrowEquipManager', unbuiltManager({ maxLvlDict: {} })),
  fund: named('FundManager', unbuiltManager()),
  online: named('OnlineRewardManager', unbuiltManager()),
  funcNotice: named('FunctionNoticeManager', unbuiltManager()),
  strengthGift: named('StrengthGiftManager', unbuiltManager()),
  openTreasure: named('OpenTreasureManager', unbuiltManager()),
  activityToken: named('ActivityTokenManager', unbuiltManager()),
  artifactSummon: named('ArtifactSummonManager', unbuiltManager()),
  fashion: named('FashionManager', unbuiltManager()),
  arena: named('ArenaManager', unbuiltManager()),
  godBeast: named('GodBeastManger', unbuiltManager()),
  demonLock: named('DemonLockManager', unbuiltManager()),
  fazhen: named('FazhenManager', unbuiltManager()),
  multiBoss: named('MultiBossManager', unbuiltManager()),
  diagram: named('DiagramManager', unbuiltManager()),
  curiosities: named('CuriositiesManager', unbuiltManager()),
  aiActivity: named('AiActivityManager', unbuiltManager()),
  freeShopping: named('FreeShoppingManager', unbuiltManager()),
  surpriseGift: named('SurpriseGiftManager', unbuiltManager()),
  cumulative: named('CumulativeManager', unbuiltManager()),
  continuousRecharge: named('ContinuousRechargeManager', unbuiltManager()),
  dayRecharge: named('DayRechargeManager', unbuiltManager()),
  partnerGift: named('PartnerGiftManager', unbuiltManager()),
  sevenRecharge: named('SevenRechargeManager', unbuiltManager()),
  turntableInvest: named('TurntableInvestManager', unbuiltManager()),
  timeDiscount: named('TimeDiscountManager', unbuiltManager()),
  godGift: named('GodGiftManager', unbuiltManager()),
  wallet: named('WalletManager', WalletManager),
  rescopy: named('ResCopyManager', unbuiltManager()),
  fiveDayTreasure: named('FiveDayTreasureManager', unbuiltManager()),
  sevenTarget: named('SevenTargetManager', unbuiltManager()),
  serverOpenFashion: named('ServerOpenFashionManager', unbuiltManager()),
  infrequentShop: named('InfrequentShopManager', unbuiltManager()),
  lostTower: named('LostTowerManager', unbuiltManager()),
  specialRingGift: named('SpecialRingGiftManager', unbuiltManager()),
};

export type ManagerName = keyof typeof managers;
export type Managers = { [Name in ManagerName]: InstanceType<(typeof managers)[Name]['type']> };
