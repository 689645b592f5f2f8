/*
 * Builds the one object of game-wide settings, mostly numbers and small strings packed for the
 * client. Amounts of items go through `cost`, where a bare `join()` puts commas inside a stack and
 * `;` separates the stacks, so two stacks come out as "id,count;id,count". Several values are
 * computed from other tables instead of being typed in: `lastTaskID` from the length of the main
 * tasks, the box and line positions from the race track, and `successivePayShow` from the award of
 * the last recharge day. Those follow when their source changes, while the prose in the
 * explanation strings does not.
 */
import { SceneType } from '../../../../src/battle/codes';
import type { GameConf } from '../../../../src/data/settings';
import { item } from '../../itemIds';
import { moduleId } from '../../moduleIds';
import { costume } from '../growth/fashions';
import { wonTitles } from '../growth/titles';
import { copyScene, track } from '../modes/copies';
import { cityScene } from '../regions';
import { awardOfDay, rechargeDays } from '../shop/rechargeDays';
import { mainTasks } from '../tasks';

/**
 * Durations are built from this in seconds, so `3 * minute` is 180. Settings marked ms or minutes
 * are plain numbers instead: `mineOccupationTime` is 480 minutes and would be 60 times too long if
 * it were written with this constant. The betting lead of the race, `30 * minute`, is 1800 here
 * but is spelled out as 30 minutes in `tortoiseExplain`, as are the starting hours of
 * `tortoiseTimeString`, so these have to be changed together.
 */
const minute = 60;
/**
 * Also in seconds: `hour` is 3600, so `maxBonus` is 43,200 and `mineProtectTime` 14,400.
 */
const hour = 60 * minute;

/** "item,count" or several of them; the client splits at commas and semicolons. */
const cost = (...stacks: (readonly [id: number, count: number])[]): string =>
  stacks.map((it) => it.join()).join(';');

/** Game-wide settings: seconds unless the name or a remark says otherwise. */
export const gameConf: GameConf = {
  // Roles and movement
  initwalk: 1800, // 360,000 / 1800 = 200 ms a cell
  initattack: 1000,
  initmosterattack: 1000,
  partnerInitAttack: 1000,
  Pkvalue: '100,200,300',
  maxRage: 1000,
  attackEffect: '0,0',
  attackIdelTime: '10,30', // frames of the fight
  deletHatredTime: 10,
  dissection: '10,2', // cells
  initOnHitCd: 400, // ms
  InvincibleRange: 200,
  hideDistance: 8,
  searchDistance: 12,
  reEnterWaitCd: 3,
  randomPosCd: 10_000,
  recallCD: 10_000,
  petMove: 1, // of its owner's speed
  petPickRange: '1,3;10,6;30,9',
  partnerAppear: 9, // effect
  partnerAutoReliveCD: 15,
  partnerSkillModePropertyAddition: 2000,

  // Heights above the feet of a role, in pixels; bars and names of others shift with their size
  angerPointPx: 148,
  lifePointPx: 156,
  lifeNumberPointPx: 214,
  namePointPx: 256, // over the realm and the title
  guildPointPx: 283,
  npcTitlePointPx: 194,
  inithpheight: 160,

  // Figures, and the lights of drops by quality
  DefaultClothDisplayIdMale: 1000,
  DefaultClothDisplayIdFemale: 2000,
  DefaultWeaponDisplayIdMale: 3000,
  DefaultWeaponDisplayIdFemale: 3000,
  optimizeWeaponDisplayIdMale: 3000,
  optimizeWeaponDisplayIdFemale: 3000,
  NZroleMaps: '1000,2000',
  roleSoundId: 0,
  equipmentDropEffect: '3,3;4,4;5,5;6,6',
  itemDropEffect: '4,4;5,5;6,6',

  // Scenes
  mainCityId: cityScene,
  battleMap: copyScene.ladderTower,
  jjcBattleMap: copyScene.arena,
  trigramsCopyId: copyScene.trigrams,
  tortoiseSceneId: copyScene.race,
  mineOccupyMapId: [copyScene.cityRaid, copyScene.citySiege, copyScene.citySiege].join(),

  // Revival
  autoPayReviveCd: 3000, // ms
  wildAutomaticReviveCd: 20_000, // ms
  autoPayReviveScene: [SceneType.FIELD, SceneType.BOSS_FIELD].join(),
  wildCrowdsReviveCost: cost([item.ingot, 20]),

  // Bag and equipment
  pkgMin: 100,
  pkgMax: 400,
  sweepbagcount: 5,
  fullPackageRatio: 0.9,
  breakLevel: 10,
  stageMin: 1,
  gardeMin: 3,
  ingotToDiamond: 1,

  // Tasks and guide
  autoTask: 3,
  lastTaskID: mainTasks.length,
  functionNoticeTime: 15_000, // ms
  skillShow: '1002,1003,1004,1005,1006,1007,1009',

  // Treasure hunts and summons: one draw, then ten
  turnTableItemId: cost([item.summonToken, 1], [item.summonToken, 10]),
  curiositiesGetCost: cost([item.summonToken, 1], [item.summonToken, 10], [item.summonToken, 50]),
  curiositiesGetOrderCost: cost([item.summonToken, 1], [item.ingot, 60]),
  curiositiesScoreItem: cost([item.curiosityScore, 1]),
  curiositiesGetMaxNoneNum: 100,
  artifactSkillOpenItem: item.cloneScroll,
  treasureOpenItem: [item.shieldShard, item.wingFeather, item.medalShard, item.bloodStone, item.lotusSeed]
    .map((id, kind) => [id, kind + 1, 177])
    .join(';'),

  // Bosses
  PersonalBoss: 10,
  personalBossLoseTo: [moduleId.jinglian, moduleId.skillEnter, moduleId.recycleDes].join(),
  personalBossAgainTime: 5,
  personalBossChallengeTimes: 5,
  personalBossCountDown: 3 * minute,
  personalBossRecoverInterval: hour,
  personalBossRecoverTimesLimit: 5,
  guildPersonalBossChallengeTimes: 3,
  bossWindowTime: 10,
  monsterDataRangeCoefficient: 1,
  guishuRewards: cost([item.gold, 1000]),

  // Resource copies, by kind: 1 experience, 2 gold, 3 resources
  awardTimes: '1,20000;2,20000;3,20000', // parts of 10,000
  CopyDuringTime: '1,60;2,60;3,90',
  dayTimes: '1,2;2,2;3,2',
  resourceDoubleRewardCost: cost([item.ingot, 50]),
  expDoubleRewardCost: cost([item.ingot, 50]),
  goldDoubleRewardCost: cost([item.ingot, 50]),
  expAttackSpeedCost: cost([item.ingot, 20]),
  goldAttackSpeedCost: cost([item.ingot, 20]),
  expBuyTimes: cost([item.ingot, 50], [item.ingot, 100], [item.ingot, 200]),
  goldBuyTimes: cost([item.ingot, 50], [item.ingot, 100], [item.ingot, 200]),
  resourceBuyTimes: cost([item.ingot, 50], [item.ingot, 100], [item.ingot, 200]),

  // Towers, travels and parties
  produceTime: 10 * minute,
  sweepLayerMaxLimit: 20,
  nextSweepLayerMaxLimit: 10,
  fightSeconds: 3 * minute,
  fightEndTime: 2 * minute,
  experience: 10,
  freshCount: 3,
  maxFreshCount: 10,
  consume: cost([item.ingot, 20]),
  trigramsPurchase: cost([item.ingot, 50]),
  multiplayerCopyDayEnterTimes: 3,
  multiplayerCopyMassMemberCD: 30,

  // Arena and escort
  jjcFightCountPrice: '1,20;3,40;6,80;10,120',
  escortProtect: 3,
  escortBattle: 5,
  escortTime: 15 * minute,
  escortDoubleDuration: hour,
  escortAccelerate: cost([item.ingot, 50]),
  escortDouble: cost([item.ingot, 300]),

  // Guild
  buildGuild: cost([item.ingot, 200]),
  guildLeaderCost: cost([item.ingot, 100]),
  joinGuildStartNum: 20, // members
  joinGuildGap: 150,
  randomJoinGuildReward: cost([item.boundIngot, 100]),
  guildBigBossOpen: '1',
  guildBigBossOpenTime: '1,20:00',
  guildFightAngle: 90,
  guildFightRunR: 5,
  GuildFightSectorR: 4,

  // City war
  mineFightCD: minute,
  mineProtectTime: 4 * hour,
  mineOccupationCD: 10 * minute,
  mineOccupationTime: 480, // minutes
  mineRobCD: 10 * minute,
  mineRobCDNum: 5,
  mineRobCDCoin: cost([item.ingot, 50]),
  mineProtectCosts: cost([item.ingot, 100]),
  mineMassMemberCD: minute,

  // Tortoise race
  tortoiRaceIsOpen: '1',
  tortoiseOpenDays: 1,
  tortoiseTimeString: '12:00;18:00;21:00',
  tortoiseBetBeginTime: 30 * minute,
  tortoiseBetStopTime: 30,
  tortoiseParticipateTimes: 3,
  tortoiseInvestMin: 100,
  tortoiseInvestMax: 10_000,
  tortoiseInvestOnce: 100,
  tortoiseMinRate: '1.1',
  tortoisePumpRatio: 5,
  tortoiseReturnRatio: '80,40,20',
  tortoiseSpeedFixRatio: 10,
  tortoiseModelChangeDay: 7,
  tortoiseBoxPositions: track.boxes.map(({ x, y }) => `${x},${y}`).join(';'),
  tortoiseStarRangeLinePositions: [-1, 0, 1]
    .map((row) => `${track.startLine},${track.course[0].y + row}`)
    .join(';'),
  tortoiseRewardInfo: `${cost([item.gold, 20_000], [item.boundIngot, 20])}|${cost([item.gold, 30_000], [item.boundIngot, 30])}`,
  tortoiseRewardInfo1: `${cost([item.gold, 10_000])}|${cost([item.gold, 15_000])}`,
  tortoiseExplain: [
    '每日12:00、18:00、21:00开赛，提前30分钟开启投资。',
    '投资的神兽夺冠，按倍率返还；其他名次返还部分元宝。',
    '攻击自己投资的神兽能为它加速，攻击别的会拖慢它们。',
    '赛道上的宝箱，可能让神兽飞奔，也可能让它变慢。',
    '每次参赛消耗1次进入次数，每4小时恢复1次。',
  ].join('<br/>'),

  // Castle siege
  corvaskGetMax: 1000,
  // With their colours.
  corvaskRewardShow: cost(
    [item.dragonCoin, 5],
    [item.beastBlood, 5],
    [item.guildContribution, 4],
    [item.boundIngot, 4],
    [item.refineStone, 3],
    [item.gold, 3],
  ),
  corvaskContributeExplain:
    '为下一场攻城战捐献元宝，充实行会战备。<br/>行会夺得Corvask：返还捐献的120%。<br/>未能夺城：返还捐献的80%。<br/>返还在攻城结束后以邮件发放。',

  // Chat and profile; the last two count the player's total recharge
  chatRecordNum: 50,
  comChatFormat: 1, // event texts
  guildChatFormat: 2,
  crossChatFormat: 3,
  chatScrollFrequency: '0,0,1;5,0,2;10,0,4',
  alterInfoCost: cost([item.ingot, 100]),
  banBtnShow: 0,
  vipServiceCondition: 1000,
  vipWechat: 'qixia-kefu',

  // Welfare and events
  maxBonus: 12 * hour,
  tokenExp: 1000,
  sevenTarget: 7, // days
  freeFashion: '1,7',
  fiveTreasureCost: cost([item.ingot, 100]),
  fiveTreasureTime: 5, // days

  // Offers
  firstRechargeEnable: '1',
  firstRechargeShowId: '1',
  iosFirstRechargeShowId: '1',
  firstRechargeGift: [costume.firstRecharge, wonTitles.firstRecharge].join(';'),
  normalRechargeIds: '1,2,3,4,5,6',
  // Of the last day, each with a corner label.
  successivePayShow: awardOfDay(rechargeDays)
    .map((stack, i) => [...stack, i + 1].join())
    .join(';'),
  pointExchange: `1,10,${item.boundIngot}`,
  giveGiftOut: [SceneType.MAIN_CITY, SceneType.FIELD].join(),
  partnerGiftAlert: 7, // days since the server opened
  partnerGiftTalk: 7,
  mysteryShopRefreshCost: cost([item.ingot, 20]),
  mysteryShopRefreshTimes: 10,
  mysteryShopAutoRefreshTime: 6 * hour,
  mysteryShopAutoRefreshShow: cost(
    [item.ringCore, 1],
    [item.starStone, 1],
    [item.breakStone, 1],
    [item.summonToken, 1],
    [item.lotusSeed, 1],
  ),

  // Platform gifts
  microAppGift: cost([item.gold, 50_000], [item.boundIngot, 100]),
  wxMiniAddRewardGift: cost([item.gold, 20_000], [item.boundIngot, 50]),
  wxShareRewardGift: cost([item.gold, 10_000], [item.boundIngot, 20]),
  shareRewardGift: cost([item.gold, 10_000], [item.boundIngot, 20]),
  wxShareDayCD: 10 * minute,
  wxShareDayTimes: 3,
  bindingGift: cost([item.boundIngot, 100]),
  bindingOpen: -1,
  realNameGift: cost([item.boundIngot, 100]),
};
