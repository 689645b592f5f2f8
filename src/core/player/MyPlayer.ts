import type { pb } from '#pb';
import { AccountStorage } from '../../shell/accountStorage';
import { conditionKind } from '../../shell/constants/conditionKind';
import { propDefs } from '../../shell/constants/propDefs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { mapToRecord, toItemList } from '../../shell/records';
import { serverTime } from '../../shell/time/serverTime';
import { TimeUtil } from '../../shell/time/TimeUtil';
import { MS_PER_DAY, MS_PER_SECOND } from '../../shell/time/units';
import { DiagramCollection } from './collections/DiagramCollection';
import { EquipmentCollection } from './collections/EquipmentCollection';
import { GemCollection } from './collections/GemCollection';
import { InheritCollection } from './collections/InheritCollection';
import { ItemCollection } from './collections/ItemCollection';
import { SkillCollection } from './collections/SkillCollection';
import { TreasureCollection } from './collections/TreasureCollection';
import { ZodiacCollection } from './collections/ZodiacCollection';
import { EquipSlotState } from './EquipSlotState';
import { PartnerData } from './PartnerData';
import { SceneUser } from './SceneUser';

/** On how far the equipment is improved. */
const equipmentConditions = [4, 5, 13, 16, 40];
/** Red points of steps that ask for a level of the role. */
const levelBadges = [7, 9, 15, 17, 19, 21, 22, 23, 24, 68, 69, 94, 123, 124, 146, 147, 148, 149];
/** Those of steps that are paid for with money: titles, refining, stars, skills, the realm, donations, the wheel. */
const moneyBadges = { gold: [11, 15, 17, 19, 68, 83], mi: [52], dragonCoin: [11] } as const;
const currencies = ['gold', 'mi', 'dragonCoin'] as const;
const loginStampKey = 'LoginTimeStamp';

export interface RingState {
  lv: number;
  stage: number;
  maxLv: number;
}

/** The player himself, kept in step with the server. */
export class MyPlayer extends SceneUser {
  exp = 0;
  gold = 0;
  /** Bound ingots. */
  diamond = 0;
  /** Ingots. */
  mi = 0;
  dragonCoin = 0;
  /** Wallet, in cents. */
  balance = 0;
  vipExp = 0;
  /** As the server counts it among the player's properties; the role's own is `major.combat`. */
  combat = 0;
  kingdom = 0;
  soarLevel = 0;
  guildSalary = 0;
  heroExps = 0;
  /** Military merits. */
  mPoint = 0;

  avatarUrl = '';
  isAnchor = false;
  isNew = false;
  /** The one free change of name and sex is used up. */
  isAlter = true;
  /** Times are in seconds. */
  createTime = 0;
  openTime: Record<number, number> = {};
  guildJoinAt = 0;
  signTime = 0;
  signCnt = 0;
  loginDays = 0;
  /** Logins of today on this device. */
  todayLoginCnt = 1;
  /** 0 until the first story has been reported. */
  newStoryStep = 0;
  wxMiniAddReward = 0;

  /** How often each offer was bought. */
  readonly normalRecharge: Record<number, number> = {};
  rechargeAll = 0;
  /** Time stamps of the first-recharge gifts, by their index, and the gifts taken. */
  readonly rechargeGiftParam: Record<number, number> = {};
  rechargeGiftGetedRecord: number[] = [];
  dayRecharge = 0;
  dayCost = 0;
  dayRechargeLuckTimes = 0;
  dayRechargeAwards: number[] = [];
  dayCostMiAwards: number[] = [];
  /** Kinds of daily gifts that were opened today. */
  giftOpenTypes: number[] = [];

  roleQuality = 1;
  /** What the last rise of the role's quality has brought. */
  roleAddProps: Record<number, number> | undefined;
  /** Luck of the weapon. */
  equipLucky = 0;
  dailyPkValue = 0;
  killPlayerCount = 0;
  arenaRank = 0;
  isOpenCorvask = false;
  mergeOpenFlag: Record<number, boolean> = {};
  rings: Record<number, RingState> = {};

  readonly partner = new PartnerData();
  readonly items = new ItemCollection();
  /** Those of the goods that may be auctioned. */
  readonly auctionItems = new ItemCollection();
  readonly equips = new EquipmentCollection();
  readonly skills = new SkillCollection();
  readonly zodiacs = new ZodiacCollection();
  readonly inherit = new InheritCollection();
  readonly diagrams = new DiagramCollection();
  readonly treasures = new TreasureCollection();
  readonly gems = new GemCollection();
  /** Active sets of zodiac runes. */
  zodiacsSuits: number[] = [];
  /** Stages of the sets of inherited equipment. */
  inheritSuits: Record<number, number> = {};
  /** By equipment position: the role's, and its companion's. */
  readonly majorHammers = new Map<number, EquipSlotState>();
  readonly heroHammers = new Map<number, EquipSlotState>();

  private currentLevel = 0;

  override get isMine(): boolean {
    return true;
  }

  get level(): number {
    return this.currentLevel;
  }
  set level(level: number) {
    const before = this.currentLevel;
    if (before === level) return;
    this.currentLevel = level;
    this.items.offerMedicine();
    this.announceLevel(before, level);
  }

  /** Days since the server opened; the opening day is day 1. */
  get kaifuDay(): number {
    const openedAt = gameGlobal.manager.player.kaifuTime * MS_PER_SECOND;
    return Math.floor((serverTime() - TimeUtil.getDayStartTime(openedAt)) / MS_PER_DAY) + 1;
  }

  getModuleCombats(moduleKey: number): number {
    return this.major.moduleCombats[moduleKey] ?? 0;
  }

  // ---------------------------------------------------------------- entering the game

  /** The order counts: conditions and red points look at what stands here already. */
  initLoginData(user: pb.UserLoginInfo): void {
    const { manager } = gameGlobal;
    this.copyLoginFields(user);
    this.takeProgress(user);
    this.updateUserProps(user.userProps);
    this.newStoryStep = user.step;
    this.roleQuality = user.quality || 1;
    this.items.updateData(user.items);
    this.skills.updateData(user.skills);
    this.equips.updateData(user.equips);
    if (user.taskInfo) manager.task.setTaskInfo(user.taskInfo);
    if (user.conditions) manager.condition.updateConditionByServer(user.conditions);
    for (const owner of user.ownerHammers) this.updateOwnerHammer(owner);

    this.major.swordAirStage = user.swordSpiritStage;
    this.major.resetOwnSkill(this.skills);
    if (user.display) this.major.updateAvata(user.display);
    eventBus.event(GameEvent.LOGIN_INFO_CHANGED);

    manager.platformGift.initGetInfo(user);
    this.partner.updateData(user.partner);
    manager.bag.bagCapacity = user.bagCapacity;
    this.treasures.updateData(user.treasures);
    manager.condition.forceUpdateConditionByClient();
    manager.condition.updateConditionByClient(conditionKind.vip);
    this.saveCurLoginTimeStamp();
  }

  private copyLoginFields(user: pb.UserLoginInfo): void {
    this.userId = user.userid;
    this.isNew = user.isNew;
    this.createTime = user.createTime;
    this.openTime = mapToRecord(user.openTime);
    this.loginDays = user.loginDays;
    this.vipLevel = user.vipLevel;
    this.vipExp = user.vipScore;
    this.guildId = user.selfGuildId;
    this.guildName = user.nowGuildName;
    this.guildPosition = user.guildPosition;
    this.guildJoinAt = user.guildJoinAt;
    this.corvask = user.corvask;
    this.dayCost = user.dayCost;
    this.dayRechargeAwards = user.dayRechargeAwards;
    this.dayCostMiAwards = user.dayCostMiAwards;
    this.dayRechargeLuckTimes = user.dayRechargeLuckTimes;
  }

  /** What only the record tells, that of the login and that of each return after a lost connection. */
  takeProgress(user: pb.UserLoginInfo): void {
    this.nickName = user.nickName;
    this.sex = user.sex;
    this.isAlter = user.isAlter;
    this.avatarUrl = gameGlobal.manager.player.sdkAvatar || user.avatar || this.avatarUrl;
    this.signTime = user.signTime;
    this.signCnt = user.signCnt;
    this.equipLucky = user.blessLucky;
    this.rechargeAll = user.rechargeAll;
    this.dayRecharge = user.dayRecharge;
    Object.assign(this.normalRecharge, mapToRecord(user.countRecharge));
    this.wxMiniAddReward = user.wxMiniAddReward;
    this.giftOpenTypes = [...user.dayGiftUse].filter(([, used]) => used === 1).map(([type]) => type);
  }

  /** Counts today's logins on this device. */
  saveCurLoginTimeStamp(): void {
    const time = serverTime();
    const [lastTime, count] = AccountStorage.getItem(loginStampKey).split('|').map(Number);
    const sameDay = new Date(lastTime || 0).toDateString() === new Date(time).toDateString();
    this.todayLoginCnt = sameDay ? (count || 0) + 1 : 1;
    AccountStorage.setItem(loginStampKey, `${time}|${this.todayLoginCnt}`);
  }

  resetDayRecharge(): void {
    this.dayRecharge = this.dayCost = this.dayRechargeLuckTimes = 0;
    this.dayRechargeAwards = [];
    this.dayCostMiAwards = [];
  }

  // ---------------------------------------------------------------- changes

  /** Property ids to values; those that the client has no name for are not for it. */
  updateUserProps(props: ReadonlyMap<number, bigint | number>): void {
    const held = currencies.map((currency) => this[currency]);
    for (const [id, value] of props) {
      const definition = propDefs[id];
      if (definition) Object.assign(this, { [definition.name]: Number(value) });
    }
    const changed = currencies.filter((currency, index) => this[currency] !== held[index]);
    const badges = changed.flatMap((currency) => moneyBadges[currency]);
    if (badges.length) eventBus.event(GameEvent.BADGE_UPDATE, badges);
    eventBus.event(GameEvent.USER_PROP_CHANGED);
  }

  /** Applies what a request or a notification has changed of the player's goods. */
  updateData(goods: pb.Goods | undefined, notify = true): void {
    if (!goods) return;
    const { bag, quickUse, mOpen, condition } = gameGlobal.manager;
    // Rows of new items come with them, and have to be there first.
    for (const row of goods.giftConf) if (row) bag.setItemTableByItemGift(row);
    this.items.removeItems(goods.delItems);
    this.items.updateData(goods.items);
    for (const id of goods.delEquips) this.equips.remove(id);
    if (goods.equips.length) {
      this.equips.updateData(goods.equips);
      quickUse.checkShowQuickFuncView();
    }
    if (goods.gems.length) this.gems.updateData(goods.gems);
    if (goods.delGems.length) this.gems.removeGems(goods.delGems);
    if (goods.zodiacs.length) this.zodiacs.updateData(goods.zodiacs);
    for (const id of goods.delZodiacs) this.zodiacs.remove(id);
    if (goods.inheritEquips.length) this.inherit.updateData(goods.inheritEquips);
    for (const id of goods.delInheritEquips) this.inherit.remove(id);
    if (goods.gossips.length) this.diagrams.updateData(goods.gossips);
    for (const id of goods.delGossips) this.diagrams.remove(id);
    bag.isChanged = true;
    this.updateUserProps(goods.userProps);
    // After a lost connection the goods come as they are, and nobody tells what has changed.
    if (notify) eventBus.event(GameEvent.ITEM_CHANGED, [toItemList(goods.changes)]);
    if (goods.changes.length) mOpen.updateForceOpened(goods.changes);
    if (notify) condition.forceUpdateConditionByClient();
  }

  override updateHeros(heroes: pb.Hero | readonly pb.Hero[] | undefined): void {
    super.updateHeros(heroes);
    eventBus.event(GameEvent.HERO_PROP_CHANGED);
    gameGlobal.manager.condition.forceUpdateConditionByClient();
  }

  updateZodiacsData(zodiacs: readonly pb.ZodiacRune[], clear = true): void {
    if (clear) this.zodiacs.clear();
    this.zodiacs.updateData(zodiacs);
  }

  updateInheritData(pieces: readonly pb.InheritEquip[], clear = true): void {
    if (clear) this.inherit.clear();
    this.inherit.updateData(pieces);
  }

  updateDiagrams(pieces: readonly pb.Gossip[], clear = true): void {
    if (clear) this.diagrams.clear();
    this.diagrams.updateData(pieces);
  }

  /** Some sets of runes bring a skill. */
  updateZodiacsSuits(effectIds: number[]): void {
    const { equip, fight } = gameGlobal.manager;
    const before = equip.getCurZodiacsActiveSkill(this.zodiacsSuits);
    const after = equip.getCurZodiacsActiveSkill(effectIds);
    this.zodiacsSuits = effectIds;
    for (const skill of after) if (!before.includes(skill)) fight.onMainRoleAddSkill(skill);
    for (const skill of before) if (!after.includes(skill)) fight.onMainRoleRemoveSkill(skill);
  }

  updateInheritSuitInfo(stages: Record<number, number>): void {
    this.inheritSuits = stages;
  }

  // ---------------------------------------------------------------- equipment positions

  /** Owner 1 is the role, 2 its companion. */
  getHammers(owner: number): Map<number, EquipSlotState> | null {
    if (owner === 1) return this.majorHammers;
    return owner === 2 ? this.heroHammers : null;
  }

  getHammer(owner: number, pos: number): EquipSlotState | null {
    const hammers = this.getHammers(owner);
    return hammers && hammerAt(hammers, pos);
  }

  updateOwnerHammer({ owner, hammers }: pb.OwnerHammer): void {
    const states = owner === 1 ? this.majorHammers : this.heroHammers;
    for (const hammer of hammers) hammerAt(states, hammer.pos).updateData(hammer);
    gameGlobal.manager.condition.updateConditionByClient(...equipmentConditions);
  }

  /** Screens show the rows of the new level, so these come first; without them the level counts all the same. */
  private async announceLevel(before: number, level: number): Promise<void> {
    const { player, condition } = gameGlobal.manager;
    const loadRows = () => player.reqTableByLevelUp();
    await loadRows()
      .catch(loadRows)
      .catch(() => {});
    player.reportLevel();
    eventBus.event(GameEvent.USER_LEVEL_UP, [before, level]);
    eventBus.event(GameEvent.BADGE_UPDATE, levelBadges);
    condition.updateConditionByClient(conditionKind.level);
  }
}

function hammerAt(hammers: Map<number, EquipSlotState>, pos: number): EquipSlotState {
  let hammer = hammers.get(pos);
  if (!hammer) hammers.set(pos, (hammer = new EquipSlotState(pos)));
  return hammer;
}
