/**
 * Game-wide settings. Costs are "item,count"; lists of costs are joined by semicolons; times are seconds
 * unless the line says otherwise.
 */
export const gameConf: Record<string, number | string> = {
  // Roles and movement
  initwalk: 900, // map pixels a second
  initattack: 1000,
  initmosterattack: 1000,
  partnerInitAttack: 1000,
  Pkvalue: '100,200,300',
  maxRage: 1000,
  attackEffect: '0,0',
  attackIdelTime: '10,30',
  deletHatredTime: 10,
  dissection: '10,2',
  initOnHitCd: 400, // ms
  InvincibleRange: 200,
  hideDistance: 8,
  searchDistance: 12,
  reEnterWaitCd: 3,
  randomPosCd: 10,
  recallCD: 10,
  petMove: 900,
  petPickRange: '0,3;10,6;30,9',
  partnerAppear: 3,
  partnerAutoReliveCD: 15,
  partnerSkillModePropertyAddition: 1000,

  // Heights above an actor's feet, in pixels
  angerPointPx: 148,
  lifePointPx: 156,
  lifeNumberPointPx: 172,
  namePointPx: 180,
  guildPointPx: 204,
  npcTitlePointPx: 200,
  inithpheight: 160,

  // How figures and drops look
  DefaultClothDisplayIdMale: 1001,
  DefaultClothDisplayIdFemale: 1002,
  DefaultWeaponDisplayIdMale: 2001,
  DefaultWeaponDisplayIdFemale: 2001,
  optimizeWeaponDisplayIdMale: 2001,
  optimizeWeaponDisplayIdFemale: 2001,
  NZroleMaps: '1001,1002',
  roleSoundId: 0,
  equipmentDropEffect: 1,
  itemDropEffect: 1,

  // Scenes
  mainCityId: 1,
  battleMap: 3,
  jjcBattleMap: 5,
  escortBattle: 6,
  trigramsCopyId: 7,
  mineOccupyMapId: '8,8',
  tortoiseSceneId: 9,

  // Revival
  autoPayReviveCd: 3000, // ms
  wildAutomaticReviveCd: 20000, // ms
  autoPayReviveScene: '161,162',
  wildCrowdsReviveCost: '22,20',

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
  lastTaskID: 60,
  functionNoticeTime: 8000, // ms
  skillShow: '1001,1002,1003,1004,1005,1006',

  // Artifact summons
  turnTableItemId: '3301,1;3301,10',
  curiositiesGetCost: '3302,1;3302,10;3302,50',
  curiositiesGetOrderCost: '3302,1;22,60',
  curiositiesScoreItem: '3303,1',
  curiositiesGetMaxNoneNum: 100,
  artifactSkillOpenItem: 3304,

  // Personal and other bosses
  PersonalBoss: 10,
  personalBossLoseTo: '',
  personalBossAgainTime: 5,
  personalBossChallengeTimes: 5,
  personalBossCountDown: 5,
  personalBossRecoverInterval: 3600,
  personalBossRecoverTimesLimit: 5,
  guildPersonalBossChallengeTimes: 3,
  bossWindowTime: 10,
  monsterDataRangeCoefficient: 10000,
  guishuRewards: '16,1000',
  treasureOpenItem: '3304,1,100',

  // Resource copies, by kind
  awardTimes: '16,20000;41,20000',
  CopyDuringTime: '1,60;2,60;3,90',
  dayTimes: '1,2;2,2;3,2',
  resourceDoubleRewardCost: '22,50',
  resourceBuyTimes: 5,
  expBuyTimes: 5,
  goldBuyTimes: 5,
  expAttackSpeedCost: '22,20',
  goldAttackSpeedCost: '22,20',
  expDoubleRewardCost: '22,50',
  goldDoubleRewardCost: '22,50',
  experience: 100,
  fightEndTime: 5,
  fightSeconds: 180,

  // Ladder, lost tower, copy travel
  produceTime: 600,
  sweepLayerMaxLimit: 10,
  nextSweepLayerMaxLimit: 20,
  freshCount: 3,
  maxFreshCount: 10,
  consume: '22,20',
  multiplayerCopyDayEnterTimes: 3,
  multiplayerCopyMassMemberCD: 30,
  trigramsPurchase: '22,50',

  // Arena
  jjcFightCountPrice: '1,20;3,40;6,80;10,120',

  // Escort
  escortTime: 900,
  escortDoubleDuration: 3600,
  escortAccelerate: '22,50',
  escortDouble: '22,300',
  escortProtect: 60,

  // Guild
  buildGuild: '22,200',
  guildLeaderCost: '22,100',
  joinGuildGap: 3600,
  joinGuildStartNum: 3,
  randomJoinGuildReward: '16,10000',
  guildBigBossOpen: 1,
  guildBigBossOpenTime: '1,20:00',
  guildFightAngle: 90,
  guildFightRunR: 5,
  GuildFightSectorR: 4,

  // City war
  mineFightCD: 60,
  mineProtectTime: 3600,
  mineOccupationCD: 600,
  mineOccupationTime: 28800,
  mineRobCD: 600,
  mineRobCDNum: 5,
  mineRobCDCoin: '22,50',
  mineProtectCosts: '22,100',
  mineMassMemberCD: 60,

  // Tortoise race
  tortoiRaceIsOpen: 1,
  tortoiseOpenDays: 1,
  tortoiseTimeString: '12:00;18:00;21:00',
  tortoiseBetBeginTime: 1800,
  tortoiseBetStopTime: 60,
  tortoiseParticipateTimes: 3,
  tortoiseInvestMin: 100,
  tortoiseInvestMax: 10000,
  tortoiseInvestOnce: 100,
  tortoiseMinRate: 110,
  tortoisePumpRatio: 5,
  tortoiseReturnRatio: '60,25,10',
  tortoiseSpeedFixRatio: 10000,
  tortoiseModelChangeDay: 7,
  tortoiseBoxPositions: '600,400;900,400;1200,400',
  tortoiseStarRangeLinePositions: '300,300;300,700',
  tortoiseRewardInfo: '16,20000;17,20|16,30000;17,30',
  tortoiseRewardInfo1: '16,10000|16,15000',
  tortoiseExplain: '每日三场灵龟竞渡，开赛前可为看好的灵龟助威。',

  // Castle siege
  corvaskGetMax: 10,
  corvaskRewardShow: '70,100;16,50000',
  corvaskContributeExplain: '捐献物资可提升本城战备，战备越高，攻城奖励越丰厚。',

  // Chat
  chatRecordNum: 50,
  comChatFormat: 1,
  guildChatFormat: 2,
  crossChatFormat: 3,
  chatScrollFrequency: '0,5,100;10,3,140;30,2,200',
  banBtnShow: 0,

  // Welfare, offers, platform gifts
  maxBonus: 100,
  tokenExp: 1000,
  sevenTarget: 7,
  freeFashion: '1,7',
  firstRechargeEnable: 1,
  firstRechargeShowId: 1,
  iosFirstRechargeShowId: 1,
  firstRechargeGift: '1001;1',
  fiveTreasureCost: '22,100',
  fiveTreasureTime: 86400,
  successivePayShow: '17,500',
  normalRechargeIds: '1,2,3,4,5,6',
  pointExchange: '1,10,17',
  giveGiftOut: '151,161',
  partnerGiftAlert: 600,
  partnerGiftTalk: '主公，小将愿随你一战！',
  mysteryShopRefreshCost: '22,20',
  mysteryShopRefreshTimes: 10,
  mysteryShopAutoRefreshTime: '12:00;18:00',
  mysteryShopAutoRefreshShow: '16,10000;17,50',
  microAppGift: '16,50000;17,100',
  wxMiniAddRewardGift: '16,20000;17,50',
  wxShareRewardGift: '16,10000;17,20',
  shareRewardGift: '16,10000;17,20',
  wxShareDayCD: 600,
  wxShareDayTimes: 3,
  bindingGift: '17,100',
  bindingOpen: -1,
  realNameGift: '17,100',
  vipServiceCondition: 5,
  vipWechat: 'qixia-kefu',
  alterInfoCost: '22,100',
};
