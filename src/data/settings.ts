/**
 * The plain objects of the tables file. They are there from the start and filled when the file arrives, so
 * that `import { gameConf }` always reads the current values. Most names are kept as the file spells them.
 */

/** These come as texts or numbers and are read as numbers. */
const numberNames = [
  'angerPointPx',
  'artifactSkillOpenItem',
  'autoPayReviveCd',
  'autoTask',
  'battleMap',
  'bossWindowTime',
  'breakLevel',
  'chatRecordNum',
  'comChatFormat',
  'corvaskGetMax',
  'crossChatFormat',
  'curiositiesGetMaxNoneNum',
  'DefaultClothDisplayIdFemale',
  'DefaultClothDisplayIdMale',
  'DefaultWeaponDisplayIdFemale',
  'DefaultWeaponDisplayIdMale',
  'deletHatredTime',
  'escortBattle',
  'escortDoubleDuration',
  'escortProtect',
  'escortTime',
  'experience',
  'fightEndTime',
  'fightSeconds',
  'fiveTreasureTime',
  'freshCount',
  'functionNoticeTime',
  'gardeMin',
  'guildChatFormat',
  'guildFightAngle',
  'guildFightRunR',
  'GuildFightSectorR',
  'guildPersonalBossChallengeTimes',
  'guildPointPx',
  'hideDistance',
  'ingotToDiamond',
  'initattack',
  'inithpheight',
  'initmosterattack',
  'initOnHitCd',
  'initwalk',
  'InvincibleRange',
  'jjcBattleMap',
  'joinGuildGap',
  'joinGuildStartNum',
  'lastTaskID',
  'lifeNumberPointPx',
  'lifePointPx',
  'mainCityId',
  'maxBonus',
  'maxFreshCount',
  'maxRage',
  'mineFightCD',
  'mineMassMemberCD',
  'mineOccupationCD',
  'mineOccupationTime',
  'mineProtectTime',
  'mineRobCD',
  'mineRobCDNum',
  'monsterDataRangeCoefficient',
  'multiplayerCopyDayEnterTimes',
  'multiplayerCopyMassMemberCD',
  'mysteryShopAutoRefreshTime',
  'mysteryShopRefreshTimes',
  'namePointPx',
  'nextSweepLayerMaxLimit',
  'npcTitlePointPx',
  'optimizeWeaponDisplayIdFemale',
  'optimizeWeaponDisplayIdMale',
  'partnerAppear',
  'partnerAutoReliveCD',
  'partnerGiftAlert',
  'partnerGiftTalk',
  'partnerInitAttack',
  'partnerSkillModePropertyAddition',
  'PersonalBoss',
  'personalBossAgainTime',
  'personalBossChallengeTimes',
  'personalBossCountDown',
  'personalBossRecoverInterval',
  'personalBossRecoverTimesLimit',
  'petMove',
  'pkgMax',
  'pkgMin',
  'produceTime',
  'randomPosCd',
  'recallCD',
  'reEnterWaitCd',
  'roleSoundId',
  'searchDistance',
  'sevenTarget',
  'stageMin',
  'sweepLayerMaxLimit',
  'tokenExp',
  'tortoiseBetBeginTime',
  'tortoiseBetStopTime',
  'tortoiseInvestMax',
  'tortoiseInvestMin',
  'tortoiseInvestOnce',
  'tortoiseModelChangeDay',
  'tortoiseOpenDays',
  'tortoiseParticipateTimes',
  'tortoisePumpRatio',
  'tortoiseSceneId',
  'tortoiseSpeedFixRatio',
  'trigramsCopyId',
  'vipServiceCondition',
  'wildAutomaticReviveCd',
  'wxShareDayCD',
  'wxShareDayTimes',
  'bindingOpen',
  'sweepbagcount',
  'fullPackageRatio',
  'banBtnShow',
] as const;

/** Everything else is text: pairs and lists keep their separators, a flag is on when it reads "1". */
type TextName =
  | 'alterInfoCost'
  | 'attackEffect'
  | 'attackIdelTime'
  | 'autoPayReviveScene'
  | 'awardTimes'
  | 'bindingGift'
  | 'buildGuild'
  | 'chatScrollFrequency'
  | 'consume'
  | 'CopyDuringTime'
  | 'corvaskContributeExplain'
  | 'corvaskRewardShow'
  | 'curiositiesGetCost'
  | 'curiositiesGetOrderCost'
  | 'curiositiesScoreItem'
  | 'dayTimes'
  | 'dissection'
  | 'equipmentDropEffect'
  | 'escortAccelerate'
  | 'escortDouble'
  | 'expAttackSpeedCost'
  | 'expBuyTimes'
  | 'expDoubleRewardCost'
  | 'firstRechargeEnable'
  | 'firstRechargeGift'
  | 'firstRechargeShowId'
  | 'fiveTreasureCost'
  | 'freeFashion'
  | 'giveGiftOut'
  | 'goldAttackSpeedCost'
  | 'goldBuyTimes'
  | 'goldDoubleRewardCost'
  | 'guildBigBossOpen'
  | 'guildBigBossOpenTime'
  | 'guildLeaderCost'
  | 'guishuRewards'
  | 'iosFirstRechargeShowId'
  | 'itemDropEffect'
  | 'jjcFightCountPrice'
  | 'microAppGift'
  | 'mineOccupyMapId'
  | 'mineProtectCosts'
  | 'mineRobCDCoin'
  | 'mysteryShopAutoRefreshShow'
  | 'mysteryShopRefreshCost'
  | 'normalRechargeIds'
  | 'NZroleMaps'
  | 'personalBossLoseTo'
  | 'petPickRange'
  | 'Pkvalue'
  | 'pointExchange'
  | 'randomJoinGuildReward'
  | 'realNameGift'
  | 'resourceBuyTimes'
  | 'resourceDoubleRewardCost'
  | 'shareRewardGift'
  | 'skillShow'
  | 'successivePayShow'
  | 'tortoiRaceIsOpen'
  | 'tortoiseBoxPositions'
  | 'tortoiseExplain'
  | 'tortoiseMinRate'
  | 'tortoiseReturnRatio'
  | 'tortoiseRewardInfo'
  | 'tortoiseRewardInfo1'
  | 'tortoiseStarRangeLinePositions'
  | 'tortoiseTimeString'
  | 'treasureOpenItem'
  | 'turnTableItemId'
  | 'vipWechat'
  | 'wildCrowdsReviveCost'
  | 'wxMiniAddRewardGift'
  | 'wxShareRewardGift'
  | 'trigramsPurchase';

/**
 * The numeric names come from the list that fillSettings also converts by, so type and value
 * change together. The text names exist only as types, and nothing checks them at run time. A name
 * belongs in one of the two: in both, its type would be number and string at once, which no value
 * fits. The type also promises every name, yet reading one gives undefined until the file has
 * arrived, or for good if the file lacks it.
 */
export type GameConf = Record<(typeof numberNames)[number], number> & Record<TextName, string>;

/** Ids of the modules' rows in "moduleOpens". */
export type OpenTypeKey =
  | 'achieve'
  | 'bagua'
  | 'bailianta'
  | 'bianqianglibao'
  | 'bloodLineage'
  | 'bloodStone'
  | 'chengzhangzhilu'
  | 'chengzhangzhilujntb'
  | 'chongzhi'
  | 'chuansong'
  | 'dabiaojiangli'
  | 'daojufuben'
  | 'equipCollection'
  | 'equipEnter'
  | 'Equipeuse'
  | 'equipInc'
  | 'equipWash'
  | 'everydaySuccessivePay'
  | 'experience'
  | 'fabaoDi'
  | 'fabaoHuang'
  | 'fabaojianglin'
  | 'fabaoTian'
  | 'fabaoXuan'
  | 'fashion'
  | 'firstRechargeGift'
  | 'fiveTreasure'
  | 'freeFashion'
  | 'freeShopping'
  | 'gemstone'
  | 'godBeast'
  | 'gongnengyugao'
  | 'guildBox'
  | 'hanghui'
  | 'heyao'
  | 'huicheng'
  | 'jijin'
  | 'jinbifuben'
  | 'jingjie'
  | 'jinglian'
  | 'jingxilibao'
  | 'jingyanfuben'
  | 'jjc'
  | 'legendEquip'
  | 'luopan'
  | 'medal'
  | 'medalEnter'
  | 'meirirenwu'
  | 'military'
  | 'mineoccupy'
  | 'miwangzhita'
  | 'monsterOfferReward'
  | 'monthCard'
  | 'moxueshi'
  | 'multiplayerBoss'
  | 'mysteryShop'
  | 'NPCtalk'
  | 'partnerGift'
  | 'partnerMatrix'
  | 'personalBoss'
  | 'pet'
  | 'petEnter'
  | 'petEnterskill'
  | 'qianbao'
  | 'qiangxing'
  | 'qirilianchong'
  | 'qirishouchong'
  | 'rechargeGift'
  | 'recycleDes'
  | 'reincarnation'
  | 'serverOpenActivity'
  | 'serverOpenGift'
  | 'serverOpenGiftPack'
  | 'serverOpenTreasure'
  | 'sevenBattle'
  | 'sevenTarget'
  | 'shanggujiezhen'
  | 'shenbingbaoku'
  | 'shenfugoumai'
  | 'shield'
  | 'signWelfare'
  | 'skillEnter'
  | 'specialRing'
  | 'specialRingGift'
  | 'specialRingGiftHome'
  | 'spreadEquip'
  | 'successivePay'
  | 'systemMedal'
  | 'timediscount'
  | 'tortoiseRace'
  | 'treasure'
  | 'turnTables'
  | 'violentPower'
  | 'violentPowerWeaken'
  | 'vip'
  | 'wildBoss'
  | 'wing'
  | 'xinfuchongji'
  | 'xiuxingjiangli'
  | 'yabiao'
  | 'yewaijj'
  | 'zaixianjiangli'
  | 'zhanjianghuanhua'
  | 'zhanling'
  | 'zidongheyao'
  | 'zodiac'
  | 'jifenshangcheng'
  | 'hanghuiboss';
/** Ids of message texts in "msgCodes". */
export type MsgCodeKey =
  | 'SERVICEBATTLE3'
  | 'BANQUET3'
  | 'TOWER3'
  | 'CHECKPOINT3'
  | 'ARENA3'
  | 'PRESIDENTCONTENTION3'
  | 'PERSONALBOSS3'
  | 'MULTIPERSONBOSS3'
  | 'WORLDBOSS3'
  | 'GUILDFLIGHT3'
  | 'FLIGHT3'
  | 'GUILDBOSS3'
  | 'TORTOISE'
  | 'INTRUSION3'
  | 'BOOMERANG3'
  | 'NOMINELOADING'
  | 'LADDER'
  | 'TRIGRAMSCOPY'
  | 'EXPERIENCECOPY'
  | 'SACRED3'
  | 'YUANDANLOADING1'
  | 'COMBATREPORT1'
  | 'COMBATREPORT2'
  | 'COMBATREPORT3'
  | 'COMBATREPORT4'
  | 'NOMINEBACKYARDFIRE'
  | 'NOMINEFIND'
  | 'NOMINENOATTACK'
  | 'NOMINEOCCUPATION'
  | 'NOMINEROBNUM'
  | 'NOMINETOGETHER'
  | 'NOOPENNOW'
  | 'ONMINEOCCUPATIONCD'
  | 'ONMINEROBCD'
  | 'TRIGRAMSCOPY1'
  | 'TRIGRAMSCOPY2'
  | 'TRIGRAMSCOPY3'
  | 'TRIGRAMSCOPY4'
  | 'TRIGRAMSCOPY5'
  | 'TRIGRAMSCOPY6'
  | 'TRIGRAMSCOPY7'
  | 'TRIGRAMSCOPY8'
  | 'TRIGRAMSCOPY9'
  | 'TRIGRAMSCOPY10'
  | 'TRIGRAMSCOPY11'
  | 'TRIGRAMSCOPY12'
  | 'TRIGRAMSCOPY13'
  | 'TRIGRAMSCOPY14'
  | 'TRIGRAMSCOPY15'
  | 'TRIGRAMSCOPY16'
  | 'GUILDFLIGHT1'
  | 'LASTTASK';
/** Ids of common sounds. */
export type SoundCommonKey =
  | 'ui_button'
  | 'ui_copen'
  | 'ui_close'
  | 'ui_reward'
  | 'ui_drugs'
  | 'delivery_appear'
  | 'die_man'
  | 'die_woman'
  | 'hit_man'
  | 'hit_woman'
  | 'walk'
  | 'run'
  | 'event_pickupEquipment'
  | 'event_wearEquipment';
/** Templates with "%s" for what is filled in; they hold markup, so escape what players wrote. */
export type CodeTextKey =
  'yabiaojiebao1' | 'yabiaojiebao3' | 'yabiaojiebao2' | 'yabiaojiebao4' | 'yabiaojiebao5';

/** How many rows a table has, or its highest id or level. */
export type RowCounts = Record<
  | 'maxDailyTaskBoxes'
  | 'maxFreeFashions'
  | 'maxFundOpens'
  | 'maxFunds'
  | 'maxOnlineTimeAwards'
  | 'maxPartnerBooks'
  | 'maxPartners'
  | 'maxPetTotalStars'
  | 'maxSevenTargets'
  | 'maxSign7DayRewards'
  | 'maxTreasureWakens'
  | 'maxBuyCosts'
  | 'maxAncientStones'
  | 'maxEquipSmelts'
  | 'maxGuildBuildings'
  | 'maxLadderTowerPhases'
  | 'maxVips'
  | 'maxBlesses'
  | 'maxLadderTowers'
  | 'maxMilitarys'
  | 'maxReincarnations'
  | 'maxSnowLotusLevels'
  | 'maxPayResets'
  | 'maxOutskirtsPK'
  | 'maxOpenTreasureCfgs'
  | 'maxSignAwards'
  | 'maxExtraSignAwards'
  | 'maxEquipCollections'
  | 'maxTimeDiscountOpens'
  | 'maxTurntableInvestments'
  | 'maxDayRechargeAwards',
  number
>;

/**
 * Each call makes a separate empty object. Without a prototype, a key such as "toString" reads as
 * undefined instead of finding an inherited function. The type arguments are a promise about what
 * the file will bring, not something checked here.
 */
const settings = <Name extends string, Value>(): Record<Name, Value> => Object.create(null);

/**
 * Made without the helper above, which knows one value type for all names, while this object mixes
 * numbers and texts. Read its members when they are needed: a value copied into a constant while
 * modules load would stay undefined even after the file has come.
 */
export const gameConf: GameConf = Object.create(null);
/**
 * The numbers are stored exactly as the file gives them. Unlike in gameConf, an id written as "12"
 * would stay a text, whatever the type says.
 */
export const openTypeKey = settings<OpenTypeKey, number>();
/**
 * A name that the file doesn't list reads as undefined, so a new member of MsgCodeKey needs its
 * entry in the file as well.
 */
export const msgCodeKey = settings<MsgCodeKey, number>();
export const soundCommonKey = settings<SoundCommonKey, number>();
/**
 * Holds the texts themselves where the three objects above hold ids. Templates are stored
 * unchanged, so filling in "%s" is left to whoever reads them.
 */
export const codeTextKey = settings<CodeTextKey, string>();

/**
 * The property names must be spelled like the keys of the tables file, because buildData picks the
 * entries for fillSettings by them. Data receives the same objects, not copies, so `Data.gameConf`
 * and the imported `gameConf` always agree. An object added here is filled, appears on Data and
 * enters its type without further changes.
 */
export const settingsObjects = { gameConf, openTypeKey, msgCodeKey, soundCommonKey, codeTextKey };

/**
 * Typed as a set of plain strings so that any key from the file can be tested, which `includes` on
 * the literal list wouldn't accept. The comparison is exact, including upper and lower case:
 * "PersonalBoss" is in the list, "personalBoss" isn't.
 */
const numbers = new Set<string>(numberNames);

/**
 * Merges into what is there: a name that comes again is overwritten, and one missing from `values`
 * keeps its earlier value. For gameConf, { mainCityId: "1001", Pkvalue: "10,20,30" } stores the
 * number 1001 and the text "10,20,30", which buildData afterwards splits into the colour
 * thresholds.
 */
export function fillSettings(name: keyof typeof settingsObjects, values: Record<string, unknown>): void {
  // This is the exported object itself, so each write is seen at once wherever it was imported.
  // The cast opens it to any key, as the file may hold names that the types don't list; they are
  // stored too.
  const target = settingsObjects[name] as Record<string, unknown>;
  // An empty object changes nothing, but null or undefined makes Object.entries throw, which would
  // end buildData before it sets the fetching function and the thresholds.
  for (const [key, value] of Object.entries(values)) {
    // Only gameConf is converted, by the list of numeric names. There "0.5" becomes 0.5, and a
    // text that is no number becomes NaN without an error. Everything else in gameConf goes
    // through String, so a flag that the file writes as the number 1 still compares equal to "1".
    if (name !== 'gameConf') target[key] = value;
    else target[key] = numbers.has(key) ? Number(value) : String(value);
  }
}
