/*
 * Brings the work on worn equipment together under one manager. Most members point to functions of
 * the neighbouring modules, which hold no manager state; washing and the collection have objects
 * of their own here, and calls to them are forwarded. Requests go through `claim` or those
 * modules, and results reach the player's record and then the event bus. The constructor
 * subscribes to equipment changes, which refresh two badges, and to reconnects, which bring the
 * positions up to date from the login data.
 */
import { openTypeKey } from '#data';
import { pb } from '#pb';
import { BaseManager } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { type Amounts, describeProps, formatProp, mergeProperties } from '../props/propTexts';
import { EquipCollector } from './EquipCollector';
import * as heirlooms from './heirlooms';
import * as positions from './positions';
import { showPropChanges } from './propChanges';
import * as runes from './runes';
import {
  getEquipPropsUnit,
  type InfusionEntry,
  loadInfusions,
  reqEquipIncOn,
  reqEquipIncWash,
  Washing,
} from './washing';
import * as wearing from './wearing';

/**
 * The same number that `EquipCollector` sends after loading, so both events refresh one badge.
 */
const collectionBadge = 26;
const washBadge = 5;

/** All that has to do with worn equipment. Each field of work has a file of its own beside this one. */
export class EquipManager extends BaseManager {
  /**
   * Created with the manager and kept for its lifetime, so that what it remembers between requests
   * is dropped by `forget` and not by a new object.
   */
  private readonly washing = new Washing();
  private readonly collector = new EquipCollector();
  /** What can be infused, by position. The same record for good. */
  readonly posPropDict: Record<number, InfusionEntry[]> = {};

  constructor() {
    // The fields of this class get their values once `super()` returns, so the listeners
    // registered below find `washing` and the rest in place.
    super();
    eventBus.on(GameEvent.EQUIP_CHANGED, this, this.updateBadges);
    eventBus.on(GameEvent.NET_RECONNECTED, this, this.takePositions);
  }

  getOpenId(): number {
    return openTypeKey.equipCollection;
  }
  /**
   * Loads the collection alone. What can be infused comes separately, through `reqEquipIncLoad`.
   */
  reqData(): Promise<void> {
    return this.reqCollectEquipLoad();
  }

  /**
   * An answer may have gone with the connection, perhaps before this manager's data have come: how far the positions
   * are improved stands in the player's record.
   */
  private takePositions(_scene?: unknown, user?: pb.UserLoginInfo | null): void {
    // Comes before the event, so that listeners asking for washing data no longer meet what was
    // remembered before the outage.
    this.washing.forget();
    // Login data without hammers, or no user at all, changes no position; the event below goes out
    // all the same.
    for (const hammer of user?.ownerHammers ?? []) gameGlobal.manager.player.me.updateOwnerHammer(hammer);
    eventBus.event(GameEvent.EQUIP_HAMMER_CHANGED);
  }

  // ---------------------------------------------------------------- wearing

  getEquipTypeByPos = wearing.getEquipTypeByPos;
  /**
   * These fields refer to the module's functions directly. A new function in `wearing` is not
   * reachable through the manager until it gets a line here, and the same holds for the groups
   * below.
   */
  getPosByEquipType = wearing.getPosByEquipType;
  getEquipByPos = wearing.getEquipByPos;
  getEmptyPosByType = wearing.getEmptyPosByType;
  getAllStrength = wearing.getAllStrength;
  checkBetterPosEquip = wearing.checkBetterPosEquip;
  checkCanAutoEquip = wearing.checkCanAutoEquip;
  reqEquipChange = wearing.reqEquipChange;

  // ---------------------------------------------------------------- positions

  getEquipRefineIndex = positions.getEquipRefineIndex;
  getEquipStarIndex = positions.getEquipStarIndex;
  getStarLevelDetail = positions.getStarLevelDetail;
  getStarProps = positions.getStarProps;
  checkEquipCanRefine = positions.checkEquipCanRefine;
  checkEquipCanStar = positions.checkEquipCanStar;
  reqEquipStrength = positions.reqEquipStrength;
  reqEquipUpgradeStar = positions.reqEquipUpgradeStar;
  reqEquipStarBreak = positions.reqEquipStarBreak;
  reqEquipUpgradeGem = positions.reqEquipUpgradeGem;

  /**
   * An arrow, not a bare reference: `wash`, `getInfo` and `confirm` are methods and must be called
   * on the `washing` object.
   */
  reqEquipWashInfo = (ownerType: number, pos: number) => this.washing.getInfo(ownerType, pos);
  reqEquipWash = (ownerType: number, pos: number) => this.washing.wash(ownerType, pos);
  reqEquipConfirm = (confirm: boolean, ownerType: number, pos: number) =>
    this.washing.confirm(confirm, ownerType, pos);
  getEquipPropsUnit = getEquipPropsUnit;
  /**
   * Passes the record itself, since `posPropDict` is readonly and cannot be exchanged for a fresh
   * one. Code that holds a reference to it keeps seeing the current entries.
   */
  reqEquipIncLoad = () => loadInfusions(this.posPropDict);
  reqEquipIncWash = reqEquipIncWash;
  reqEquipIncOn = reqEquipIncOn;

  // ---------------------------------------------------------------- runes

  getZodiacCountsById = runes.getZodiacCountsById;
  getZodiacCostIds = runes.getZodiacCostIds;
  getZodiacSuitActiveNum = runes.getZodiacSuitActiveNum;
  getZodiacSuitIds = runes.getZodiacSuitIds;
  getMinZodiacsGrade = runes.getMinZodiacsGrade;
  getCurAllSuitZodiacs = runes.getCurAllSuitZodiacs;
  getCurZodiacsActiveSkill = runes.getCurZodiacsActiveSkill;
  getBetterZodiacs = runes.getBetterZodiacs;
  checkCanEquipBetterZodiacs = runes.checkCanEquipBetterZodiacs;
  checkCanComposeZodiacs = runes.checkCanComposeZodiacs;
  checkSuitGradeZodiacsCanCompose = runes.checkSuitGradeZodiacsCanCompose;
  reqZodiacRuneChange = runes.reqZodiacRuneChange;
  reqZodiacRuneMerge = runes.reqZodiacRuneMerge;
  clearFlag = runes.clearFlag;

  // ---------------------------------------------------------------- heirlooms

  getInheritWorn = heirlooms.getInheritWorn;
  getBetterInherit = heirlooms.getBetterInherit;
  getInheritLvUpCount = heirlooms.getInheritLvUpCount;
  getInheritLevelUpItemByType = heirlooms.getInheritLevelUpItemByType;
  getInheritItemById = heirlooms.getInheritItemById;
  getInheritSuitProps = heirlooms.getInheritSuitProps;
  getCurInheritSkill = heirlooms.getCurInheritSkill;
  getInheritSkillLevel = heirlooms.getInheritSkillLevel;
  getCurInheritShowSkillId = heirlooms.getCurInheritShowSkillId;
  chcekInheritCanLevelUp = heirlooms.chcekInheritCanLevelUp;
  checkInheritHasBetter = heirlooms.checkInheritHasBetter;
  checkInheritCanExchange = heirlooms.checkInheritCanExchange;
  reqInheritEquipChange = heirlooms.reqInheritEquipChange;
  reqInheritEquipUpdate = heirlooms.reqInheritEquipUpdate;
  reqInheritEquipBuy = heirlooms.reqInheritEquipBuy;
  reqInheritEquipSmelt = heirlooms.reqInheritEquipSmelt;

  // ---------------------------------------------------------------- collection

  get equipMaster(): pb.LoadEquipCollectionAck | undefined {
    // Undefined until the first load has been answered. It is the collector's live record, which
    // `collect` changes in place.
    return this.collector.state;
  }
  reqCollectEquipLoad = () => this.collector.load();
  reqCollectEquipCollection = (pos: number, equipBagId: number, setId: number) =>
    this.collector.collect(pos, equipBagId, setId);
  /**
   * Worked out anew from the bag at every call, so callers that need the result repeatedly should
   * keep it.
   */
  getCollectEquipItem = (setId: number) => this.collector.collectable(setId);
  getCollectEquipCollectionBadge = () => this.collector.canCollect;

  // ---------------------------------------------------------------- texts

  mergeProperties = mergeProperties;
  /**
   * Lets just these two arguments through; anything more that a caller passes, such as the index
   * in a `map`, does not reach `formatProp`.
   */
  getPropValue = (id: number, value: number) => formatProp(id, value);
  chiekNewAttribuleAddedHeroProp = showPropChanges;

  /** Texts by property id; with `merge` both ends of a range are one text. */
  convertPropertyDec(properties: Amounts, merge = true, separator = '：'): Record<number, string> {
    // With 100040 at 10 and 100050 at 20, merging gives one line, "攻击：10-20", under 100040.
    // Without merging there are two lines, one under each id.
    const lines = describeProps(properties, { ranges: merge });
    return Object.fromEntries(lines.map(({ id, name, value }) => [id, `${name}${separator}${value}`]));
  }

  // ---------------------------------------------------------------- others

  async reqKingRingLevel(kingRingType: number): Promise<void> {
    // On failure the answer is null and the heroes stay as they were; the caller is not told, as
    // the promise carries no result.
    const answer = await claim(new pb.KingRingApplyReq({ kingRingType }));
    if (answer) gameGlobal.manager.player.me.updateHeros(answer.hero);
  }
  async reqKingRingLightUp(id: number): Promise<void> {
    const answer = await claim(new pb.KingRingLightUpReq({ id }));
    if (answer) gameGlobal.manager.player.me.updateHeros(answer.heroes);
  }
  async reqKingRingDecomposition(itemId: number): Promise<void> {
    // The answer is not used beyond the dialog that `claim` shows, and nothing in the player's
    // record is touched here.
    await claim(new pb.KingRingDecompositionReq({ itemId }), { show: 'dialog' });
  }

  async reqRoleChangeName(name: string, sex: number, avatar: string): Promise<boolean> {
    const answer = await claim(new pb.RoleChangeNameReq({ name, sex, avatar }));
    if (!answer) return false;
    const { me } = gameGlobal.manager.player;
    // The name is stored in two places, and both take the one from the answer, not the one asked
    // for. The event follows, so that listeners read the new name.
    me.nickName = me.major.nickName = answer.name;
    eventBus.event(GameEvent.USER_ROLE_NAME_CHANGED);
    return true;
  }

  private updateBadges(): void {
    // Runs on every `EQUIP_CHANGED`, also the one that `collect` sends, because a piece gained or
    // given up can change what the bag offers.
    eventBus.event(GameEvent.BADGE_UPDATE, collectionBadge);
    eventBus.event(GameEvent.BADGE_UPDATE, washBadge);
  }
}
