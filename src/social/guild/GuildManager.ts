/*
 * Holds the client's picture of the player's guild and sends the guild requests for the screens.
 * Loads and claims bring answers from the server; the parts worth sharing are stored in fields,
 * and events on the bus then tell screens and badges to look again. Membership passes through
 * setMembership, which empties the stored state when the guild id changes, so nothing of the
 * former guild's fund, buildings or trials is read as the new one's. Methods that wait for an
 * answer and then store guild data look at the guild id again first, because the player may have
 * left meanwhile.
 */
import { Data, openTypeKey } from '#data';
import { callLater } from '#engine';
import { pb } from '#pb';
import { BaseManager, DateRefreshType } from '../../core/BaseManager';
import { claim } from '../../core/claim';
import { closeScreen, openScreen } from '../../core/link/openScreen';
import { netService } from '../../net/netService';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { conditionKind } from '../../shell/constants/conditionKind';
import { StoreType } from '../../shell/constants/offers';
import { getOwnedCount } from '../../shell/costs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { MsgStyle, playerConfirms, queueMessage } from '../../shell/messages';
import { colorSpan, escapeBareSigns } from '../../shell/text/html';
import { serverTime } from '../../shell/time/serverTime';
import { weekdayOf } from '../../shell/time/siegeTimes';
import { TimeEventScheduler } from '../../shell/time/TimeEventScheduler';
import { GuildBuildingItem, getGuildBuildId } from './GuildBuildingItem';
import { BuildingType, DonationType, GuildChange, GuildPosition } from './guildCodes';
import { canAfford, isUnlocked, shopDiscount } from './guildShop';
import { guildHumanizeTime, membershipTips, weekdayNames } from './guildTexts';

/**
 * Item id under which the player's own contribution is counted. The guild shop takes its prices in
 * it; it is not the fund of the guild, which is guildMoney.
 */
export const guildContribution = 900004;
/**
 * Ids sent with BADGE_UPDATE. A change of guild sends all of them through Object.values, so an
 * entry added here is refreshed there too.
 */
const badge = { trial: 78, treasury: 81, donation: 83, shop: 84, skills: 85 } as const;
/**
 * Three minutes, added to server time in milliseconds.
 */
const treasuryRecheckMs = 180_000;
/**
 * Key of the guild fight row whose weekdays decide both the entrance and the text about opening
 * days.
 */
const siege = 1;
/**
 * Status of a trial boss that the player has not fought yet; isTrialWaiting compares with it.
 */
const neverFought = -1;
/** What takes boxes out of the treasury waits for each other. */
const treasury = 'guildTreasury';

/** They mean nothing to who has no guild any more. */
const memberScreens = [
  'GuildApplyListDlg',
  'GuildApplySettingDlg',
  'GuildDlg',
  'GuildDonateRecordDlg',
  'GuildEditNoticeDlg',
  'GuildHallDlg',
  'GuildShopBuyDlg',
  'GuildShopDlg',
  'GuildSkillDlg',
  'GuildTreasuryDlg',
  'GuildUpgradeDlg',
] as const;

/** What the server sends of a player's defeat in a fight of guilds. */
type KillBroadcast = Pick<pb.FightKillBroadCastNtf, 'info' | 'fightType'>;

/** The player's guild. Screens ask the server again whenever they open; what is kept here serves others. */
export class GuildManager extends BaseManager {
  /**
   * Upper limit for guildKillBroads; updateBroadCastInfo cuts the list to it after sorting.
   */
  static readonly guildKillLength = 3;

  /** Donations, trials and fights with the guild's boss count by day. */
  override dateRefreshType = DateRefreshType.ZERO;

  /**
   * Fund of the guild, as of the last opening or donation. It is 0 without a guild and before the
   * first load.
   */
  guildMoney = 0;
  /** Donations of coins that are left today. */
  coinDonationsLeft = 0;
  /**
   * Replaced as a whole by reqGuildOpen, while updateBuildLv changes the items in place. It is
   * empty before the first load, and then every building counts as level 0.
   */
  buildingItems: GuildBuildingItem[] = [];
  guildKillBroads: KillBroadcast[] = [];
  /**
   * The last answer about the big boss, kept for getLoadedGuildBigBossData. Undefined means that
   * the next caller has to ask the server, so whatever makes the answer stale clears it.
   */
  loadGuildBigBoss?: pb.LoadGuildBigBossAck;
  /**
   * This and the three fields below are copies from the last boss answer. A purchase of entries
   * updates two of them without a new load.
   */
  guildBigBossCoolTime = 0;
  guildBigBossLessTimes = 0;
  guildBigBossBuyTimes = 0;
  guildBigBossCountRecover = 0;
  /**
   * Key of the pending recheck in the scheduler, or -1 when none is pending.
   */
  guildTreasuryTimeKey = -1;
  neverShowHurtGainDlg = false;

  /**
   * -1 stands for "not known": before the first answer, during a load and after a failed one. As
   * it is not above 0, no unmet boss lights the badge in that time.
   */
  private trialCount = -1;
  private trialBosses: pb.PersonalBossInfo[] = [];

  override init(): void {
    super.init();
    // Each battle starts with an empty list of kills, so rows from the last fight cannot outrank
    // new ones.
    battleEvents.on(BattleEvent.BATTLE_BEGIN, this, () => {
      this.guildKillBroads = [];
      this.loadGuildBigBoss = undefined; // an entry may have been spent
    });
    eventBus.on(GameEvent.USER_LEVEL_UP, this, this.onUserLevelUp);
  }

  /** Skills and trials wait for a level of the role. */
  private onUserLevelUp(): void {
    if (!me().guildId) return;
    eventBus.event(GameEvent.BADGE_UPDATE, badge.skills);
    this.reqGuildTraiBoss().catch(ignore);
  }

  getOpenId = (): number => openTypeKey.hanghui;

  /**
   * Loads the guild first and announces afterwards, so listeners read fresh levels and counts. A
   * player without a guild still gets the events, and the trial load then returns at once. If the
   * opening request fails, the error goes to the caller and no event is sent.
   */
  async reqData(): Promise<void> {
    this.loadGuildBigBoss = undefined;
    // Read before the wait: afterwards the id may already be 0, and a player who was sent away
    // would look like one who never had a guild.
    const hadGuild = me().guildId > 0;
    // Whoever was sent away during an outage hears of it in a moment, and has nothing more to ask for.
    if (!(await this.reqGuildOpen()) && hadGuild) return;
    eventBus.event(GameEvent.GUILD_INFO_CHANGED); // counts of yesterday may stand on the screen
    eventBus.event(GameEvent.BADGE_UPDATE, [badge.treasury, badge.donation, badge.skills, badge.shop]);
    this.reqGuildTraiBoss().catch(ignore);
  }

  get guildGX(): number {
    return getOwnedCount(guildContribution);
  }
  get guildTrailChallengeCount(): number {
    return this.trialCount;
  }
  get guildTrailBossInfo(): readonly pb.PersonalBossInfo[] {
    return this.trialBosses;
  }

  // ---------------------------------------------------------------- the guild and its members

  /** Null without a guild, or when the player has left it meanwhile. */
  async reqGuildOpen(): Promise<pb.GuildOpenAck | null> {
    // The id is remembered to recognise an answer that comes too late. If the player has changed
    // or left the guild by then, the answer is dropped and no field is touched.
    const { guildId } = me();
    if (!guildId) return null;
    const answer = await netService.sendAndWait(new pb.GuildOpenReq());
    if (me().guildId !== guildId || !answer.guildInfo) return null;
    const { buildings, money } = answer.guildInfo;
    this.coinDonationsLeft = answer.remainSilverTimes;
    // Taken before the buildings are replaced, since getBuildLv reads that list. A first load that
    // goes from 0 to 3 updates the shop condition; a second one that finds 3 again does not.
    const shopLevel = this.getBuildLv(BuildingType.SHOP);
    this.buildingItems = buildings.map(({ type, level }) => new GuildBuildingItem(type, level));
    this.guildMoney = Number(money);
    if (this.getBuildLv(BuildingType.SHOP) !== shopLevel)
      gameGlobal.manager.condition.updateConditionByClient(conditionKind.guildShop);
    return answer;
  }

  reqGuildLoad(): Promise<pb.GuildLoadAck> {
    return netService.sendAndWait(new pb.GuildLoadReq());
  }

  async reqGuildCreate(name: string): Promise<pb.GuildCreateAck | null> {
    // A refused claim gives null and leaves the membership alone. On success the founder becomes
    // chairman right here, and setMembership clears what was kept before.
    const answer = await claim(new pb.GuildCreateReq({ name }));
    if (answer?.guildInfo) this.setMembership(answer.guildInfo, GuildPosition.CHAIRMAN);
    return answer;
  }

  /** Id 0 with `oneKey` joins any guild. */
  async reqGuildApply(id: number, undo: boolean, oneKey = false): Promise<pb.GuildApplyAck | null> {
    // Shows the rewards that come with the answer but does not set the membership itself, even if
    // the application led straight into a guild.
    const answer = await claim(new pb.GuildApplyReq({ id, undo, oneKey }), { badges: [badge.treasury] });
    if (answer) void gameGlobal.manager.show.popReceiveRewardsDlg(answer.goodsChanges);
    return answer;
  }

  reqGuildLoadMembers(): Promise<pb.GuildLoadMembersAck> {
    return netService.sendAndWait(new pb.GuildLoadMembersReq());
  }
  reqGuildLoadApply(): Promise<pb.GuildLoadApplyAck> {
    return netService.sendAndWait(new pb.GuildLoadApplyReq());
  }
  /** The player's own id leaves the guild. */
  reqGuildKick(id: number): Promise<pb.GuildKickAck | null> {
    return claim(new pb.GuildKickReq({ id }));
  }
  reqGuildEdit(
    type: number,
    value: string,
    guildSetting: pb.GuildSetting | null = null,
  ): Promise<pb.GuildEditAck | null> {
    // Callers may pass null for the settings; the message gets undefined instead, which leaves the
    // field out.
    return claim(new pb.GuildEditReq({ type, value, guildSetting: guildSetting ?? undefined }));
  }
  reqGuildAssign(id: number, position: number): Promise<pb.GuildAssignAck | null> {
    return claim(new pb.GuildAssignReq({ id, position }));
  }
  reqGuildRaceChairman(chairmanId: number): Promise<pb.GuildRaceChairmanAck | null> {
    return claim(new pb.GuildRaceChairmanReq({ chairmanId }));
  }
  reqGuildUpdate(): Promise<pb.GuildUpdateAck> {
    return netService.sendAndWait(new pb.GuildUpdateReq());
  }
  reqLoadUserEquip(id: number): Promise<pb.LoadUserEquipAck> {
    return netService.sendAndWait(new pb.LoadUserEquipReq({ id }));
  }

  async assignGuildPosition(
    member: { user?: { id: number; name: string } } | null,
    position: number,
  ): Promise<void> {
    // Asks for confirmation, then sends the new rank. Without a user, on a "no" or after a refusal
    // it ends silently. On success GUILD_INFO_CHANGED makes an open member list load again.
    if (!member?.user) return;
    const { id, name } = member.user;
    const label = position === GuildPosition.MEMBER ? '普通会员' : position === 2 ? '副会长' : '';
    // Handing over the chair has a question of its own; the other ranks share one with the label
    // put in. The name is escaped because the question is shown as markup.
    const question =
      position === GuildPosition.CHAIRMAN
        ? `是否将会长转让给${escapeBareSigns(name)}?`
        : `是否将给${escapeBareSigns(name)}设置为${label}?`;
    const style = { ...MsgStyle.confirm, title: 'guildTitle/img_tishixinxi.png' };
    const isSure = await playerConfirms(colorSpan(question, '#c2b795'), style);
    if (!isSure || !(await this.reqGuildAssign(id, position))?.success) return;
    queueMessage('设置成功!');
    eventBus.event(GameEvent.GUILD_INFO_CHANGED);
  }

  /** What the server tells of the own membership. */
  updataPlayerGuildInfo(
    userInfo: Pick<pb.GuildNtfUser, 'position'>,
    guildInfo: Pick<pb.GuildNtfInfo, 'id' | 'name'> | null | undefined,
    type: number,
  ): void {
    // Must be read before setMembership overwrites the id. The tip below needs it: a repeated
    // notice of leaving, with no guild in it, finds no former guild and stays silent.
    const hadGuild = me().guildId > 0;
    const isLeaving = type === GuildChange.LEFT || type === GuildChange.EXPELLED;
    // Guild data in the notice wins over its type. Without it, leaving or expulsion sets id 0, and
    // any other type leaves the membership as it is.
    if (guildInfo) this.setMembership(guildInfo, userInfo.position);
    else if (isLeaving) this.setMembership({ id: 0, name: '' }, 0);
    // After a lost connection the server repeats itself.
    const tip = this.shwoTips(type);
    if (tip && (guildInfo || hadGuild)) queueMessage(tip);
  }

  shwoTips(type: number): string {
    // Types without a text give an empty string, which the caller takes as "show nothing".
    return membershipTips[type] ?? '';
  }

  /** Everything kept here is that of one guild. */
  private setMembership({ id, name }: { id: number; name: string }, position: number): void {
    // Single place where guild id, name and position are written. The same id again, as after a
    // promotion or a new name, keeps the loaded data; another id, 0 included, empties it.
    const player = me();
    const isOther = player.guildId !== id;
    if (isOther) player.corvask = 0;
    player.guildId = id;
    player.guildName = name;
    player.guildPosition = position;
    // Has to come after the new id is stored, because reset reads it to choose between closing the
    // screens and loading the new guild. The event follows last, so listeners never see the old
    // guild's buildings under the new id.
    if (isOther) this.reset();
    eventBus.event(GameEvent.GUILD_INFO_CHANGED);
  }

  /**
   * Empties the data first and tells the others afterwards: shop condition, chat and badges then
   * work with level 0 and no bosses until new answers arrive.
   */
  private reset(): void {
    this.guildMoney = this.coinDonationsLeft = 0;
    this.buildingItems = [];
    this.trialCount = -1;
    this.trialBosses = [];
    this.loadGuildBigBoss = undefined;
    gameGlobal.manager.condition.updateConditionByClient(conditionKind.guildShop);
    gameGlobal.manager.chat.changeGuild();
    if (!me().guildId) for (const name of memberScreens) closeScreen(name);
    else if (this.isOpen) this.reloadData().catch(ignore);
    eventBus.event(GameEvent.BADGE_UPDATE, Object.values(badge));
  }

  // ---------------------------------------------------------------- buildings

  getGuildBuildId(type: number, level: number): number {
    return getGuildBuildId(type, level);
  }
  getBuildingItem(type: number): GuildBuildingItem | null {
    // If a type is listed twice, the last entry counts. Null means that the building is not in the
    // list or nothing is loaded yet.
    return this.buildingItems.findLast(({ id }) => id === type) ?? null;
  }
  getBuildLv(type: number): number {
    return this.getBuildingItem(type)?.lv ?? 0;
  }
  getGuildBuffLv(): number {
    // The buff level is the sum over all building types, with 0 for those not listed. Buildings at
    // 3, 2 and 1 give level 6.
    return Object.values(BuildingType).reduce((sum, type) => sum + this.getBuildLv(type), 0);
  }

  getGuildBuffDesc(): string {
    const row = Data.getGuildBuff(this.getGuildBuffLv());
    // A sum without a row in the table gives an empty text. The empty string in the array below
    // becomes a blank line between level and properties.
    if (!row) return '';
    const lines = Object.values(gameGlobal.manager.equip.convertPropertyDec(row.buff, false));
    return [
      colorSpan(`Lv.${row.buffLv}`, '#c2b795'),
      '',
      ...lines.map((line) => colorSpan(line, '#ffc100')),
      '通过升级行会建筑增加行会buff等级',
    ].join('<br/>');
  }

  /**
   * The new level is stored at once, so it holds even if the reload of the fund fails. The events
   * wait for that reload, which lets listeners see level and fund together.
   */
  async reqGuildLvUpBuilding(type: number): Promise<pb.GuildLvUpBuildingAck | null> {
    const answer = await claim(new pb.GuildLvUpBuildingReq({ type }));
    if (!answer) return null;
    this.updateBuildLv(answer);
    // The level was paid for by the guild, whose fund only this request tells.
    await this.reqGuildOpen().catch(ignore);
    eventBus.event(GameEvent.GUILD_UPDATE_LV, answer);
    eventBus.event(GameEvent.BADGE_UPDATE, badge.shop);
    queueMessage('升级成功');
    return answer;
  }

  updateBuildLv(answer: Pick<pb.GuildLvUpBuildingAck, 'type' | 'level'>): void {
    // Changes the existing items and adds none, so a type that is not in the list is passed over.
    // The condition is updated here because a later reqGuildOpen with the same shop level would
    // see no difference.
    for (const building of this.buildingItems) if (building.id === answer.type) building.updateItem(answer);
    gameGlobal.manager.condition.updateConditionByClient(conditionKind.guildShop);
  }

  async reqGuildDonate(type: number): Promise<void> {
    // The fund comes from the answer, but the remaining coin donations are counted down here.
    // Other kinds of donation leave that count alone; the next reqGuildOpen replaces it with the
    // server's number.
    const answer = await claim(new pb.GuildDonateReq({ type }), {
      take: ({ guildMoney }) => {
        this.guildMoney = Number(guildMoney);
        if (type === DonationType.COINS) this.coinDonationsLeft--;
      },
      show: 'lines',
      badges: [badge.donation],
    });
    if (answer) eventBus.event(GameEvent.GUILD_UPDATECOIN);
  }

  reqGuildDonateLogLoad(guildId: number): Promise<pb.GuildDonateLogLoadAck> {
    return netService.sendAndWait(new pb.GuildDonateLogLoadReq({ guildId }));
  }

  reqGuildSkillLoad(): Promise<pb.GuildSkillLoadAck> {
    return netService.sendAndWait(new pb.GuildSkillLoadReq());
  }

  async reqGuildLvUpSkill(skillId: number): Promise<pb.GuildLvUpSkillAck | null> {
    const answer = await claim(new pb.GuildLvUpSkillReq({ skillId }), {
      repeats: true,
      badges: [badge.skills],
    });
    // Skills are paid for like goods, so this also sends GUILD_UPDATECOIN, on which the open shop
    // loads its list again.
    if (answer) this.tellPurchase('升级成功');
    return answer;
  }

  async reqStoreBuyGoods(id: number, count = 1): Promise<pb.StoreBuyGoodsAck | null> {
    const answer = await claim(new pb.StoreBuyGoodsReq({ id, count }), { badges: [badge.shop] });
    if (answer) this.tellPurchase('购买成功');
    return answer;
  }

  /** Limited goods are on sale that the player can pay for. */
  async checkGuildShopBadge(): Promise<boolean> {
    // Goods with limit 0 never light the badge, however cheap. Items missing from the data tables
    // are left out, as they are in the shop's list.
    const goods = await gameGlobal.manager.store.reqTableData(StoreType.GUILD);
    const discount = shopDiscount();
    return goods.some(
      (it) => it.data.limit > 0 && Data.getItem(it.data.itemId) && isUnlocked(it) && canAfford(it, discount),
    );
  }

  private tellPurchase(text: string): void {
    queueMessage(text);
    eventBus.event(GameEvent.GUILD_UPDATECOIN);
  }

  // ---------------------------------------------------------------- treasury

  reqGuildTreasure(): Promise<pb.GuildTreasureAck> {
    return netService.sendAndWait(new pb.GuildTreasureReq());
  }

  /** Opens the daily chest. */
  reqGuildTreasureTurnOn(): Promise<pb.GuildTreasureTurnOnAck | null> {
    return claim(new pb.GuildTreasureTurnOnReq(), {
      kind: treasury,
      show: 'lines',
      badges: [badge.treasury],
    });
  }

  /** With `oneKey` all boxes of the type, whatever the id. */
  async reqGuildTreasureTake(id: number, oneKey: boolean, boxType: number): Promise<void> {
    const request = new pb.GuildTreasureTakeReq({ boxType, oneKey, id });
    await claim(request, { kind: treasury, show: 'lines', badges: [badge.treasury] });
  }

  /** Boxes come through what other members do and expire by themselves, so it is looked at again and again. */
  async checkGuildTreasuryBadge(): Promise<boolean> {
    const isOpen = gameGlobal.manager.mOpen.checkModuleOpenByID(openTypeKey.guildBox);
    // Any pending recheck is cancelled first, so repeated calls leave one at most. With the module
    // closed or without a guild none is set again, and the cycle ends here.
    TimeEventScheduler.instance.removeTimeByKey(this.guildTreasuryTimeKey);
    this.guildTreasuryTimeKey = -1;
    if (!isOpen || !me().guildId) return false;
    // The next look is planned before the request goes out, so a failed load does not stop the
    // rechecks.
    const again = serverTime() + treasuryRecheckMs;
    this.guildTreasuryTimeKey = TimeEventScheduler.instance.addTimeEvent(
      again,
      this,
      this.checkIsHasTreasuryBadge,
    );
    const { boxs, myKey } = await this.reqGuildTreasure();
    const chest = Data.getGuildDailyBox(this.getBuildLv(BuildingType.TREASURY));
    // True for a box that has time left and is not taken, or when the keys suffice for the daily
    // chest. With keyPoint 50, 50 keys are enough and 49 are not. Without a chest row for the
    // treasury's level only the boxes count.
    return boxs.some(({ remainTime, got }) => remainTime > 0 && !got) || (!!chest && myKey >= chest.keyPoint);
  }

  /**
   * Called by the scheduler when the recheck is due. The key is forgotten because its event has
   * been used up.
   */
  checkIsHasTreasuryBadge(): void {
    this.guildTreasuryTimeKey = -1;
    // Put off with callLater so that listeners, who may plan or remove events themselves, do not
    // run inside the scheduler's call.
    callLater(this, () => eventBus.event(GameEvent.BADGE_UPDATE, badge.treasury));
  }

  // ---------------------------------------------------------------- bosses

  async reqGuildTraiBoss(): Promise<void> {
    if (!me().guildId) return;
    // Old numbers are cleared before the wait, so the badge cannot rest on them meanwhile. If the
    // request fails, they stay unknown and no boss counts as waiting.
    this.trialCount = -1;
    this.trialBosses = [];
    const answer = await netService.sendAndWait(new pb.GuildPersonalBossLoadReq());
    // The player may have lost the guild during the wait; storing the answer would bring back
    // bosses that reset has just removed.
    if (!me().guildId) return;
    this.trialCount = answer.times;
    this.trialBosses = answer.infos;
    eventBus.event(GameEvent.BADGE_UPDATE, [badge.trial]);
  }

  /** The reward of the first kill. False when it was refused. */
  async reqGuildTrailFirstAward(bossId: number): Promise<boolean> {
    const answer = await claim(new pb.GuildPersonalBossTakeFirstAwardReq({ bossId }), {
      // Clears the flag in the stored list, so the trial badge goes out without another load. A
      // boss that is not in the list is ignored.
      take: () => {
        const boss = this.trialBosses.find((info) => info.bossId === bossId);
        if (boss) boss.firstKillAward = false;
      },
      show: 'lines',
      badges: [badge.trial],
    });
    return answer !== null;
  }

  /** An award waits, or a boss whom the player has never met and may still challenge today. */
  checkGuildTrailBossBadge(): boolean {
    return this.trialBosses.some((boss) => this.isTrialWaiting(boss));
  }
  isTrialWaiting({ status, firstKillAward }: pb.PersonalBossInfo): boolean {
    // With status -1 and two trials left the boss is waiting; with 0 left, or -1 for unknown, it
    // is not. An award waits regardless of the trials.
    return firstKillAward || (status === neverFought && this.trialCount > 0);
  }

  async reqGuildBigBossOpen(): Promise<pb.LoadGuildBigBossAck> {
    // Asks the server even if an answer is cached, then replaces the cache and the four counters
    // before the event goes out.
    const answer = await netService.sendAndWait(new pb.LoadGuildBigBossReq());
    this.loadGuildBigBoss = answer;
    this.guildBigBossCoolTime = answer.coolTime;
    this.guildBigBossLessTimes = answer.lessTimes;
    this.guildBigBossBuyTimes = answer.buyTimes;
    this.guildBigBossCountRecover = answer.countRecover;
    eventBus.event(GameEvent.GUILD_NEW_BOSS_STATE_LOADED);
    return answer;
  }

  async getLoadedGuildBigBossData(): Promise<pb.LoadGuildBigBossAck> {
    // Serves callers who can do with the cached answer. The server is asked when something has
    // cleared it, such as a battle or a purchase.
    return this.loadGuildBigBoss ?? this.reqGuildBigBossOpen();
  }

  reqGuildBigBossBuyEnterCounts(): Promise<pb.GuildBigBossBuyEnterCountsAck | null> {
    return claim(new pb.GuildBigBossBuyEnterCountsReq(), {
      // The new counts go into the fields, but the cached answer still holds the old ones, so it
      // is dropped and the next reader loads again.
      take: ({ lessTimes, buyTimes }) => {
        this.guildBigBossLessTimes = lessTimes;
        this.guildBigBossBuyTimes = buyTimes;
        this.loadGuildBigBoss = undefined;
      },
    });
  }

  // ---------------------------------------------------------------- fights of guilds

  /** The longest row of kills first. */
  updateBroadCastInfo(message: KillBroadcast | null | undefined): void {
    if (!message?.info || !me().major) return;
    const kills = ({ info }: KillBroadcast): number => info?.coKill ?? 0;
    // Sorting upwards and then reversing puts a new message before an older one with equal kills.
    // With 5, 3 and 2 stored, a new 3 gives 5, new 3, old 3, and the 2 falls out.
    this.guildKillBroads = [...this.guildKillBroads, message]
      .sort((one, other) => kills(one) - kills(other))
      .reverse()
      .slice(0, GuildManager.guildKillLength);
  }

  checkGuildAbsorbFightOpen(): boolean {
    return me().guildId > 0;
  }

  /** On days of the castle siege, by the server's calendar. */
  isShowCorvaskEntrance(): boolean {
    if (!me().guildId) return false;
    // The weekday comes from server time, so the device's clock has no say. A missing row means
    // that there is no siege.
    return Data.getGuildFight(siege)?.daysOfWeek.includes(weekdayOf(serverTime())) ?? false;
  }

  showFight(): void {
    if (this.isShowCorvaskEntrance()) void openScreen('CorvaskStartDlg', 'showPop');
  }
  showCorvaskReward(): Promise<unknown> {
    return openScreen('CorvaskRewardsDlg', 'showMain', { closeAllOther: false });
  }

  getCorvaskShowTip(): string {
    // Without a row the list of days is empty and the sentence names none.
    const days = Data.getGuildFight(siege)?.daysOfWeek ?? [];
    return `Corvask每周${days.map((day) => this.getDayChinese(day)).join('、')}开启`;
  }
  getDayChinese(day: number): string {
    return weekdayNames[day] ?? '';
  }

  getGuildFightRewardItems<Reward>(
    rows: readonly {
      startRankId: number;
      endRankId: number;
      rewards: readonly Reward[];
      assistRewards: readonly Reward[];
    }[],
    rank: number,
    assist: boolean,
  ): readonly Reward[] {
    // Both ends of a range belong to it: a row from 4 to 10 covers ranks 4 and 10. The first match
    // wins, and a rank outside all rows gives an empty list.
    const row = rows.find(({ startRankId, endRankId }) => startRankId <= rank && rank <= endRankId);
    return (assist ? row?.assistRewards : row?.rewards) ?? [];
  }

  guildHumanizeTime(unixSeconds: number): string {
    return guildHumanizeTime(unixSeconds);
  }
}

/**
 * Looked up anew at each call, so code after an await sees the present guild and not the one from
 * before.
 */
const me = () => gameGlobal.manager.player.me;

/** Nobody waits for these loads, and the request has already shown the server's message. */
function ignore(): void {}
