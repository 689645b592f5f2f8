/*
 * Joins the managers that are named here with those that six subsystems bring into one record, and
 * derives from it the types of the hub. The order of the keys carries meaning: an object keeps a
 * key where it was first written, even when a later spread writes it again. So the entries of
 * first keep their places, and the spreads append only names that it lacks, in the order events,
 * growth, items, modes, shop, social. For example, task stays second although the spread of events
 * writes it once more. If two subsystems used the same name, the later spread would give the
 * value.
 */
import { EffectManager } from '../base/animation/EffectManager';
import { DropManager } from '../battle/drop/DropManager';
import { FightManager } from '../battle/FightManager';
import { SkillManager } from '../battle/skill/SkillManager';
import { BadgeManager } from '../core/badge/BadgeManager';
import { ConditionManager } from '../core/condition/ConditionManager';
import { GuideManager } from '../core/guide/GuideManager';
import { LinkManager } from '../core/link/LinkManager';
import { ModuleOpenManager } from '../core/moduleOpen/ModuleOpenManager';
import { named } from '../core/named';
import { PathFindManager } from '../core/PathFindManager';
import { PlayerManager } from '../core/player/PlayerManager';
import { DropTipManager } from '../core/show/DropTipManager';
import { LoginPopupManager } from '../core/show/LoginPopupManager';
import { PopQueueTipsManager } from '../core/show/PopQueueTipsManager';
import { PropTipManager } from '../core/show/PropTipManager';
import { ShowManager } from '../core/show/ShowManager';
import { PrefManager } from '../core/system/PrefManager';
import { SystemManager } from '../core/system/SystemManager';
import { WalletManager } from '../core/WalletManager';
import { managers as events } from '../events/managers';
import { managers as growth } from '../growth/managers';
import { managers as items } from '../items/managers';
import { managers as modes } from '../modes/managers';
import { managers as shop } from '../shop/managers';
import { managers as social } from '../social/managers';

/** These lean on the order in which they are created. */
const first = {
  system: named('SystemManager', SystemManager),
  task: events.task,
  fight: named('FightManager', FightManager),
  player: named('PlayerManager', PlayerManager),
  equip: items.equip,
  show: named('ShowManager', ShowManager),
  quickUse: items.quickUse,
  drop: named('DropManager', DropManager),
  dropTip: named('DropTipManager', DropTipManager),
  propTip: named('PropTipManager', PropTipManager),
  bag: items.bag,
  smelt: items.smelt,
  badge: named('BadgeManager', BadgeManager),
  chat: social.chat,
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
  rank: social.rank,
  hierarchy: growth.hierarchy,
  guild: social.guild,
  guildBattle: modes.guildBattle,
  dailyTask: events.dailyTask,
  wildBoss: modes.wildBoss,
  personalBoss: modes.personalBoss,
  escort: modes.escort,
  store: shop.store,
  mail: social.mail,
  growRoad: events.growRoad,
  activity: events.activity,
  ladder: modes.ladder,
  recharge: shop.recharge,
  ring: growth.ring,
  offlineReward: events.offlineReward,
  medal: growth.medal,
  taskHunt: events.taskHunt,
  copyTravel: modes.copyTravel,
  goal: events.goal,
  tortoiseRace: modes.tortoiseRace,
  cityWar: modes.cityWar,
  reincarnation: growth.reincarnation,
  pet: growth.pet,
  military: growth.military,
  gem: growth.gem,
  legendEquip: growth.legendEquip,
  achieve: growth.achieve,
  wildArena: modes.wildArena,
  monthCard: shop.monthCard,
  platformGift: events.platformGift,
  vip: shop.vip,
  growEquip: growth.growEquip,
  fund: shop.fund,
  online: events.online,
  funcNotice: events.funcNotice,
  strengthGift: shop.strengthGift,
  openTreasure: shop.openTreasure,
  activityToken: events.activityToken,
  artifactSummon: growth.artifactSummon,
  fashion: growth.fashion,
  arena: modes.arena,
  godBeast: growth.godBeast,
  demonLock: growth.demonLock,
  fazhen: growth.fazhen,
  multiBoss: modes.multiBoss,
  diagram: growth.diagram,
  curiosities: growth.curiosities,
  aiActivity: events.aiActivity,
  freeShopping: shop.freeShopping,
  surpriseGift: events.surpriseGift,
  cumulative: shop.cumulative,
  continuousRecharge: shop.continuousRecharge,
  dayRecharge: shop.dayRecharge,
  partnerGift: shop.partnerGift,
  sevenRecharge: shop.sevenRecharge,
  turntableInvest: shop.turntableInvest,
  timeDiscount: shop.timeDiscount,
  godGift: shop.godGift,
  wallet: named('WalletManager', WalletManager),
  rescopy: modes.rescopy,
  fiveDayTreasure: events.fiveDayTreasure,
  sevenTarget: events.sevenTarget,
  serverOpenFashion: events.serverOpenFashion,
  infrequentShop: shop.infrequentShop,
  lostTower: modes.lostTower,
  specialRingGift: shop.specialRingGift,
};

/** Every manager under its property of the hub. What only its subsystem lists is created last. */
export const managers = {
  ...first,
  ...events,
  ...growth,
  ...items,
  ...modes,
  ...shop,
  ...social,
};

/**
 * The union of names comes from the merged record itself, so a manager that a subsystem adds to
 * its own record becomes a valid name without a change here. An entry that has to exist before
 * others needs a line in first as well, at the right place, because otherwise it lands behind the
 * whole of that block.
 */
export type ManagerName = keyof typeof managers;
/**
 * The record above holds entries that describe managers, while this type describes the created
 * ones: under each name stands an instance of the class that the entry keeps in its type property.
 * InstanceType accepts only something that can be constructed, so an entry whose type is not a
 * class fails to compile here instead of when the game starts. Since both types follow the record,
 * a renamed key shows up as a compile error wherever the old name is still used through them.
 */
export type Managers = { [Name in ManagerName]: InstanceType<(typeof managers)[Name]['type']> };
