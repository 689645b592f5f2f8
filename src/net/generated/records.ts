// Made by tools/generate.ts from proto/records.proto.
declare module '../pb' {
  // Across these interfaces a single nested message is marked optional, while lists, maps and
  // plain values are not. Code therefore has to test fields such as display or partner for
  // undefined, but can loop over heroes or items directly. Values coded l in the schema are
  // bigint: adding one to a number throws a TypeError, so convert one side first, and remember
  // that Number() loses precision above 2 to the 53rd.
  namespace pb {
    // Maps in these messages are real Map objects with number keys. Look up with get(5) and not
    // get("5"), which misses, and note that JSON.stringify turns a Map into an empty object.
    interface Int32Map extends Message { m: Map<number, number> }
    // The full player state, delivered as the optional user field of EnterGameAck and
    // CreateUserAck. userProps holds bigint values while settingInfo, openTime and countRecharge
    // hold numbers, so the same helper can't add to both kinds without converting. The field
    // numbers in the schema have gaps: userProps is 4 although it stands third, and shareReward is
    // 100 straight after partner at 98. Inserting a field in the middle would shift the unnumbered
    // ones behind it, so a new field belongs at the end or needs its own number.
    interface UserLoginInfo extends Message { userid: number; nickName: string; userProps: Map<number, bigint>; gameLevel: number; loginDays: number; heroes: Hero[]; items: Item[]; equips: Equip[]; heroItems: HeroItem[]; ownerHammers: OwnerHammer[]; medals: Medal[]; taskInfo?: TaskInfoNtf; display?: DisplayNtf; copyId: number; conquer?: ConquerNtf; conditions?: ConditionNtf; lastMainSceneId: number; kingdomPosition: number; createTime: number; newbieAward: number[]; openTime: Map<number, number>; avatar: string; quality: number; signTime: number; signCnt: number; isAnchor: boolean; martials: Martial[]; artBookAtTimes: number[]; artBookAtInfo: ArtBookAtInfoUnit[]; artifacts: Artifact[]; medalList: MedalUnit[]; kingRingInfo: KingRingData[]; isNew: boolean; rechargeAll: number; dayRecharge: number; dayCost: number; dayRechargeAwards: number[]; dayCostMiAwards: number[]; dayRechargeLuckTimes: number; firstRecharge: number; dayRechargeAwardState: boolean; vipLevel: number; vipScore: number; level: number; taksAutoPick: number; isShowUpdateNotice: boolean; microAppReward: number; phoneBdReward: number; playerVipType: number; loginAnnouncement: string; step: number; wearMedalLvl: number; shimingReward: number; subscribeReward: number; sendToDeskReward: number; qqDiamondVipLevel: number; qqDiamondVip: number; qqBlueOpen: boolean; collectionReward: number; swordSpiritLv: number; myGuildName: string; nowGuildName: string; nowGuildColorId: number; nowGuildLogoId: number; guildPosition: number; selfGuildId: number; swordSpiritStage: number; beforeGuildName: string; metaSpiritbag: MetaSpirit[]; dayGiftUse: Map<number, number>; isAlter: boolean; floatingWindowReward: number; dayRechargeMultipleState: string; jobId: number; corvask: number; guildJoinAt: number; isVipClub: number; partner?: Partner; shareReward: number; trigramsLvlData: Map<number, number>; trigramsStage: number; rechargeDebut: number; jobChanged: number; flyWheels: FlyWheel[]; flyWheelFashions: FlyWheelFashion[]; wearFlyWheelId: number; wearFlyWheelFashionId: number; isShowFlyWheelFashion: number; makeRuneLvl: number; partnerWish: Map<number, number>; partnerLuckyExp: number; partnerLuckyRewardLevel: number; bagCapacity: number; skills: SkillItem[]; settingInfo: Map<number, number>; sex: number; sceneId: number; countRecharge: Map<number, number>; treasures: Treasure[]; blessLucky: number; lastSceneCopy?: LastSceneCopy; wxMiniAddReward: number }
    // The optional lastSceneCopy field of UserLoginInfo has this type, so a player's state can
    // arrive without one.
    interface LastSceneCopy extends Message { sceneId: number; id: number; lastMainCityId: number }
    interface KingRingData extends Message { kingRingType: number; level: number; star: number }
    // Shares some field numbers with UserLoginInfo, such as heroes at 7, display at 25 and copyId
    // at 26, but not all: 3 is lvl here and is unused there, and 4 is sex here but userProps
    // there. heroItem is one optional message here, where UserLoginInfo has the list heroItems, so
    // the two types can't stand in for each other.
    interface UserBasicInfo extends Message { userid: number; nickName: string; lvl: number; sex: number; heroes: Hero[]; heroItem?: HeroItem; medal: Medal[]; display?: DisplayNtf; copyId: number; guildId: number; guildName: string; kingdom: number; gender: number; arenalvl: number; avatar: string; mrank: number; wearMedal: number; emperorAchieveStar: number; hierarchyLvl: number }
    // The first eight fields match BriefUserInfoWithDisplay in name, type and number, as do the
    // guild fields at 11 to 13. After that they part: 14 is avatar here and display there. Bytes
    // of one must not be decoded as the other, even though the names largely overlap.
    interface BriefUserInfo extends Message { id: number; name: string; gender: number; lvl: number; vip: number; medalIdx: number; cardType: number; combat: bigint; guildId: number; guildName: string; guildPosition: number; avatar: string; mrank: number; offlineAt: number; serverId: number }
    // Nearly a superset of BriefUserInfo by name, so code that reads only the shared names can
    // accept either type. display is optional and has to be tested, while the other fields are
    // plain values.
    interface BriefUserInfoWithDisplay extends Message { id: number; name: string; gender: number; lvl: number; vip: number; medalIdx: number; cardType: number; combat: bigint; kingdom: number; kingdomPosition: number; guildId: number; guildName: string; guildPosition: number; display?: DisplayNtf; avatar: string; quality: number; mrank: number; emperorAchieveStar: number; offlineAt: number; serverId: number; medalLvl: number; qqDiamondVipLevel: number; qqDiamondVip: number; logoId: number; colorId: number; beforeGuildName: string; robot: number; score: number; sex: number }
    // info is optional although it is the first field, so the two maps can be present without it.
    // userProp has number values, unlike the bigint userProps of UserLoginInfo and Goods.
    interface UserDetailInfo extends Message { info?: BriefUserInfoWithDisplay; userProp: Map<number, number>; moduleCombat: Map<number, number> }
    // Pairs most lists of objects with a list of ids or indexes prefixed del, such as gems with
    // delGems; partners has no such pair. The element type of a del list follows the key it refers
    // to: delArtifacts is bigint because ArtifactInfo.id is bigint, while the other del lists are
    // numbers. A Map keyed by bigint does not find 5 when the key is 5n, so keep the kinds apart.
    // giftConf is a list of strings, not of messages.
    interface Goods extends Message { items: Item[]; equips: Equip[]; artifacts: ArtifactInfo[]; heroItems: HeroItem[]; userProps: Map<number, bigint>; delItems: number[]; delEquips: number[]; delArtifacts: bigint[]; delHeroItems: number[]; changes: Item[]; giftConf: string[]; type: number; showItems: Item[]; partners: Partner[]; zodiacs: ZodiacRune[]; delZodiacs: number[]; inheritEquips: InheritEquip[]; delInheritEquips: number[]; gems: Gem[]; delGems: number[]; gossips: Gossip[]; delGossips: number[] }
    // change and total are both bigint, so compare change with 0n for a sign test; change === 0 is
    // false even for 0n, because strict equality never matches across the two kinds.
    interface PropertyChange extends Message { id: number; change: bigint; total: bigint }
    // Same first three fields as PropertyChange, with group added as the fourth.
    interface ItemChange extends Message { id: number; change: bigint; total: bigint; group: number }
    // Has no id, only index and group. count is bigint, so summing a list of items needs a start
    // value of 0n: reduce with 0 throws on the first addition.
    interface Item extends Message { index: number; count: bigint; itemGiftConf: string; group: number }
    // props, propColors and baseProps are three separate number maps, so a key present in one need
    // not be in another, and get may return undefined for it. Field number 7 is skipped: lock is 6
    // and grade is 8.
    interface Equip extends Message { id: number; index: number; props: Map<number, number>; owner: number; pos: number; lock: number; grade: number; propColors: Map<number, number>; baseProps: Map<number, number>; growUpLvl: number }
    // Not the same record as Artifact: here id is bigint and itemId is a separate number, while
    // Artifact.id is a number. wearProperty is also a single number here and a list there. Goods
    // carries this type, UserLoginInfo carries Artifact.
    interface ArtifactInfo extends Message { id: bigint; itemId: number; quality: number; wearProperty: number; property: number[]; saleLicense: number; roleProperties: Map<number, bigint>; hurtProperties: PropInfo[] }
    // Field numbers start at 2 and skip 3 and 7: index 2, combat 4, fighting 5, lvl 6, active 8,
    // quality 9, transform 10. Renumbering them into a plain run would make index read as 1 and
    // break decoding.
    interface HeroItem extends Message { index: number; combat: bigint; fighting: number; lvl: number; active: number; quality: number; transform: number }
    // Uses only field numbers 2 and 7, which is why both fields carry an explicit number in the
    // schema.
    interface Medal extends Message { index: number; lvl: number }
    // seats is a map from number to number; owner has number 4, so 3 is unused and seats follows
    // at 5.
    interface Realm extends Message { id: number; index: number; owner: number; seats: Map<number, number> }
    // Both maps hold bigint values, so a missing key needs a bigint fallback: props.get(k) ?? 0n,
    // since a fallback of 0 would mix the kinds in later sums.
    interface Hero extends Message { ownerType: number; name: string; medalId: number; props: Map<number, bigint>; modulesCombat: Map<number, bigint>; heroPos: number; heroId: number }
    interface KillMonsterUnit extends Message { monsterId: number; index: number }
    // Groups hammers under one owner, so finding a hammer takes two steps: first the entry with
    // the owner, then the hammer in its list with the wanted pos.
    interface OwnerHammer extends Message { owner: number; hammers: Hammer[] }
    interface Hammer extends Message { pos: number; strength: number; refine: number; star: number; starBreak: number; gem: Map<number, number> }
    // Has its own message id, 121, and is also nested as taskInfo in UserLoginInfo, so a change
    // here affects the login state as well as the standalone message. detail is optional, so the
    // status fields can arrive without the texts and rewards it holds.
    interface TaskInfoNtf extends Message { kind: number; taskId: number; value: number; status: number; guided: boolean; detail?: TaskDetail; button: string; finishNpcId: number; finishTalkId: number; guideNpcId: number; isLast: boolean }
    // Field names mix cases, as in Id, CostSeconds and nextTaskId, and property names are case
    // sensitive, so copy them exactly: detail.id is not declared. openCondition is a single
    // optional key and value pair, while targetValue, uiLink, openLink and guideInfo are number
    // lists that may be empty, so check the length before reading an element.
    interface TaskDetail extends Message { name: string; note: string; taskType: number; targetValue: number[]; rewardId: number; uiLink: number[]; guide: number; forceGuide: number; icon: number; guideInfo: number[]; openCondition?: PropInfo; openDesc: string; openLink: number[]; forceAuto: number; nextTaskId: number; Id: number; CostSeconds: number; RemainCostSeconds: number; EndTaskId: number; BatchIndex: number; BatchCount: number; NoteSpecial: string; text: string; trigger: number; stopFight: number; automatic: number; rewards: Item[]; order: number; waitingTime: number }
    // Message 140 on its own, and the optional display field of UserLoginInfo, UserBasicInfo,
    // BriefUserInfoWithDisplay and ChampionUserInfo. Adding a field here therefore reaches all
    // four. petInfo is optional within it, so the path to a pet has two places that can be
    // undefined: display?.petInfo?.petId.
    interface DisplayNtf extends Message { clothDisplayId: number; weaponDisplayId: number; wingDisplayId: number; horseDisplayId: number; flyWheelDisplayId: number; medalId: number; medalLvl: number; shieldDisplayId: number; petInfo?: PetInfo; fashionId: number; nickName: string; partnerMatrixId: number; crazyGift: number }
    // monolayers goes from one key straight to a number, bilayers through a second key. Protocol
    // Buffers does not allow a map as the value of a map, so ConditionSub wraps the inner one.
    // With keys 3 and 7 the lookup is bilayers.get(3)?.values.get(7), and either step can give
    // undefined.
    interface ConditionNtf extends Message { monolayers: Map<number, number>; bilayers: Map<number, ConditionSub> }
    // The only field has number 2, not 1, so the explicit number in the schema must stay.
    interface ConditionSub extends Message { values: Map<number, number> }
    // Carries message id 454 and is also the optional conquer field of UserLoginInfo.
    interface ConquerNtf extends Message { idx: number; status: number }
    interface Horse extends Message { index: number; level: number }
    // Used by LoginAck.userServers in net.ts, so changing it changes the login reply. It puts
    // player fields such as lvl and nickName next to server fields prefixed with server.
    // serverIsNew and serverIsClosed are numbers, so comparing them with true is a type error.
    interface UserServerInfo extends Message { serverIndex: number; lvl: number; nickName: string; sex: number; weapon: number; cloth: number; serverName: string; serverAddr: string; serverFlag: number; serverArea: string; serverIsNew: number; serverInfo: string; serverIsClosed: number; serverId: number; appId: string; serverOpenTime: number }
    // Has no message id in the schema, so it has no number of its own to be sent under.
    interface CopyJumpReason extends Message { copyId: number; objType: number }
    interface ArenaRecordInfo extends Message { date: string; win: number; nickName: string; level: number; diff: number }
    interface GuildBaseInfo extends Message { Id: number; chairmanName: string; Name: string; Lvl: number; Combat: bigint; chairmanLv: number; chairSex: number; avatar: string; chairmanId: number }
    // Despite the Ntf ending it has no message id in the schema, unlike ConditionNtf with 290.
    interface DailyConditionNtf extends Message { dailyConditions: Map<number, number> }
    // One key and value pair. Where it is used in a list, as in hurtProperties, order is kept and
    // a key may occur twice, which a Map could not represent.
    interface PropInfo extends Message { key: number; value: number }
    interface FashionPos extends Message { type: number; level: number }
    // pos maps a number to a FashionPos message, not to a plain number, so a level is read as
    // pos.get(2)?.level.
    interface Fashion extends Message { id: number; pos: Map<number, FashionPos> }
    // score and combat are bigint, so a sort callback can't return b.score - a.score: sort needs a
    // number and throws on a bigint. Compare with < and > and return -1, 0 or 1. Field number 10
    // is unused, with combat at 9 and vipLevel at 11.
    interface RankInfo extends Message { id: number; avatar: string; name: string; rank: number; score: bigint; sex: number; guildName: string; lvl: number; combat: bigint; vipLevel: number; dm: string; robot: number; serverId: number }
    // martialLvlData and martialTpData are lists and can be empty, so reading the first element
    // needs a check. Both element types have the same seven bigint stats but different leading
    // fields.
    interface Martial extends Message { id: number; wear: number; pos: number; level: number; star: number; martialLvlData: MartialLvlData[]; martialTpData: MartialTpData[]; col: number }
    // The stats from hp to addHurt are bigint, while costRes is a number, so a cost and a stat
    // can't go into one sum. hp is field 4 here and field 5 in MartialTpData.
    interface MartialLvlData extends Message { lvId: number; level: number; costRes: number; hp: bigint; attack: bigint; defense: bigint; miss: bigint; hit: bigint; notHurt: bigint; addHurt: bigint }
    // Repeats the seven stats of MartialLvlData under the same names, so code that only reads
    // those can take either type. hurtEffect is a number list, while buffs is a single string that
    // the receiver has to parse itself.
    interface MartialTpData extends Message { lvId: number; lvCount: number; startCount: number; costRes: number; hp: bigint; attack: bigint; defense: bigint; miss: bigint; hit: bigint; notHurt: bigint; addHurt: bigint; maxLv: number; hurtEffect: number[]; buffs: string }
    interface ArtBookAtInfoUnit extends Message { id: number; time: number }
    // properties, nextProperties and wearProperty are number lists here, whereas properties in
    // ArtifactLvlData, ArtifactStarData and ArtifactLightLvlData is a map with bigint values. The
    // same name needs different reading code at each level: a position in the list here, a key
    // lookup there.
    interface Artifact extends Message { id: number; pos: number; wear: number; appendLevel: number; star: number; artifactLvlData: ArtifactLvlData[]; artifactStarData: ArtifactStarData[]; lightLevel: number; artifactLightLvlData: ArtifactLightLvlData[]; metaSpiritTroughData: MetaSpiritTroughData[]; xyOffsets: number[]; quality: number; properties: number[]; nextProperties: number[]; wearProperty: number[]; activeNumber: number[]; showArtifact: number; hurtProperties: PropInfo[]; nextHurtProperties: PropInfo[] }
    interface ArtifactLvlData extends Message { id: number; appendLvl: number; lvlResId: number; lvlCostRes: number; properties: Map<number, bigint>; needStar: number }
    interface ArtifactStarData extends Message { id: number; star: number; properties: Map<number, bigint> }
    // Has two cost pairs, lvlResId1 with lvlCostRes1 and lvlResId2 with lvlCostRes2, where
    // ArtifactLvlData has just one. displayId is a list, not a single id.
    interface ArtifactLightLvlData extends Message { id: number; artifactId: number; name: string; appendLvl: number; displayId: number[]; lvlResId1: number; lvlCostRes1: number; lvlResId2: number; lvlCostRes2: number; properties: Map<number, bigint>; zhAddition: number }
    // isUnlock and metaSpirit are independent: the flag is a plain boolean, the nested message is
    // optional. Test metaSpirit itself before reading it, because isUnlock being true does not
    // narrow its type.
    interface MetaSpiritTroughData extends Message { pos: number; isUnlock: boolean; lv: number; metaSpirit?: MetaSpirit }
    // metaSpiritId and defenderuserId are bigint, while userid in UserLoginInfo is a number.
    // Comparing the two with === is false even for equal values; convert first, as in
    // BigInt(userid) === defenderuserId.
    interface MetaSpirit extends Message { metaSpiritId: bigint; combat: bigint; defenderuserId: bigint; avatar: string; defenderusername: string }
    interface RoleStrData extends Message { lvl: number; equip: number; martial: number; artifact: number; beauty: number; medal: number }
    interface ChampionshipMy extends Message { myChampionNum: number; myFightNum: number; awardId: number; victoryFlag: number; recoveTime: number; remainCounts: number }
    // winRate has the code f in the schema and so may hold a fraction, which the type number does
    // not show. The surrounding counts have no code. fightPoint is bigint.
    interface ChampionshipTarget extends Message { targetChampionNum: number; headUrl: string; fightPoint: bigint; nickName: string; userId: number; rewardOneTime: number; winRate: number; robot: number; serverId: number; qqDiamondVipLvl: number; qqDiamondVip: number }
    // subs maps numbers straight to numbers, so nesting ends after one level.
    interface Condition extends Message { k: number; v: number; subs: Map<number, number> }
    interface MedalUnit extends Message { id: number; isExpire: number; level: number; expireAt: number }
    // Only rewards and assistRewards are lists of Item; the three auction fields are plain
    // strings, so code that loops over rewards can't be reused for them. Two of those names start
    // with a capital letter.
    interface RankUnit extends Message { startRankId: number; endRankId: number; rewards: Item[]; assistRewards: Item[]; AuctionRewards: string; AssistAuctionRewards: string; otherAssistAuctionRewards: string }
    // score is a map of bigint values here and a single bigint in RankInfo, so the two rank types
    // need separate sorting code.
    interface FightRankInfo extends Message { userId: number; avatar: string; name: string; score: Map<number, bigint> }
    interface CombatGiftConf extends Message { giftConf: string; itemGiftConf: string }
    interface NewGuildInfo extends Message { guildId: number; logoId: number; name: string; value: bigint }
    // discount is the other field with code f, so it may be a fraction; a price computed from it
    // can need rounding before it is shown or compared.
    interface AdventureGoods extends Message { type: number; num: number; itemId: number; coin: number; price: number; isBuy: boolean; discount: number; itemGiftConf: string }
    // timeStamp is bigint here and in StrengthenGift, but a string in LoginReq. The Date
    // constructor throws on a bigint, so convert with Number() first.
    interface GuildWorshipInfo extends Message { number: number; timeStamp: bigint; total: number }
    interface GuildWorshipDonateDetailInfo extends Message { nickName: string; number: number }
    interface ArmPet extends Message { id: number; level: number; star: number; rank: number; pos: number; exp: number }
    // props and matrixCombat hold bigint values, the other four maps hold numbers. There is no id
    // in the message, and UserLoginInfo has at most one partner, while Goods has a list of them.
    interface Partner extends Message { rank: number; star: number; skillSlot: Map<number, number>; combat: bigint; props: Map<number, bigint>; skillLvl: Map<number, number>; isActivate: boolean; matrix: Map<number, number>; matrixCombat: Map<number, bigint>; slotLvl: Map<number, number>; nocd: boolean }
    // args is a number list whose length is not fixed by the type, so check it before reading by
    // position.
    interface RedPointInfo extends Message { type: number; args: number[] }
    interface FlyWheel extends Message { id: number; advanceLevel: number; setRunes: Map<number, number> }
    interface FlyWheelFashion extends Message { index: number; level: number }
    interface ShouqCashTask extends Message { id: number; conditonsProgress: number; taskPicked: number; expired: number }
    interface ShouqCashDetail extends Message { id: number; transType: number; transId: number; transAmount: number; balance: number; dt: number; status: number }
    interface GuildZDailyObj extends Message { id: number; process: number; status: number }
    // combat is a number here but bigint in RankInfo and the brief user types, so convert before
    // comparing across them. display is optional.
    interface ChampionUserInfo extends Message { id: number; name: string; gender: number; avatar: string; lvl: number; combat: number; guildId: number; guildName: string; myRank: number; display?: DisplayNtf }
    interface SkillItem extends Message { skillId: number; lv: number; skillIndex: number }
    interface GuildSetting extends Message { applyLvl: number; applyCombat: number; applyAutoAgree: boolean }
    interface RewardShowGoods extends Message { items: Item[]; equips: Equip[] }
    // combat is a plain number, as it also is in InheritEquip, Gem and Gossip, so these can be
    // summed together starting from 0.
    interface ZodiacRune extends Message { id: number; index: number; owner: number; combat: number }
    interface Ring extends Message { type: number; level: number; stage: number; maxLevel: number }
    interface FSBossInfo extends Message { x: number; y: number; monsterId: number; recoverAt: number; monsterName: string }
    interface InheritEquip extends Message { id: number; index: number; owner: number; pos: number; combat: number }
    interface Pet extends Message { id: number; star: number; maxStar: number }
    interface Treasure extends Message { type: number; level: number; combat: number; wakenLv: number }
    // Names its fields petId, petStar and totalStar, where Pet has id, star and maxStar, so one
    // can't be passed where the other is expected.
    interface PetInfo extends Message { petId: number; petStar: number; totalStar: number }
    // Wraps a list in a message. Protocol Buffers has no list of lists and no map whose value is a
    // list, so a wrapper like this is the way to express either.
    interface Items extends Message { items: Item[] }
    interface Military extends Message { combat: number; status: number }
    // militaryStatus is declared last but has field number 1, with lvl at 2 and totalLvl at 3. The
    // order of the declaration is therefore not the order of the numbers, and sorting the fields
    // without keeping the numbers would break decoding.
    interface MilitaryStatus extends Message { lvl: number; totalLvl: number; militaryStatus: Map<number, Military> }
    // damage and combat are bigint. isLastKiller is a number, so a plain truth test works, but ===
    // true does not compile.
    interface UserDieInfo extends Message { userName: string; avatar: string; damage: bigint; guildName: string; vipLvl: number; isLastKiller: number; combat: bigint; serverId: number }
    interface Gem extends Message { id: number; itemIdx: number; pos: number; lock: number; combat: number }
    interface GemSlot extends Message { pos: number; level: number }
    // The field has the same name as the message, so with a value called list the ids are at
    // list.IdList.
    interface IdList extends Message { IdList: number[] }
    // consume holds Item messages, so its amounts are bigint counts even though the other fields
    // are numbers.
    interface EquipInc extends Message { id: number; active: number; randProp: number; injectProp: number; propMax: number; consume: Item[] }
    interface DemonAtlas extends Message { atlasId: number; atlasStar: number }
    interface Gossip extends Message { id: number; index: number; owner: number; combat: number }
    // Level starts with a capital here and is lower case in GemSlot, so the two slot types need
    // different property names.
    interface GossipSlot extends Message { part: number; Level: number }
    // rewards and removeRewards are number lists, not lists of Item, unlike rewards in TaskDetail
    // and RankUnit.
    interface FiveLotterData extends Message { removeRewards: number[]; rewards: number[]; today: number; poolId: number; isReward: boolean }
    interface StrengthenGift extends Message { id: number; hasBuy: number; timeStamp: bigint }
    interface PetTable extends Message { id: number; star: number }
  }
  // Merges with the MessageClasses block in net.ts into one interface. TypeScript rejects a name
  // declared twice with different types, so message names have to be unique over both lists. An
  // interface in pb without an entry here still type-checks as a value type, but has no typed
  // class under its name.
  interface MessageClasses {
    Int32Map: MessageClass<pb.Int32Map>;
    UserLoginInfo: MessageClass<pb.UserLoginInfo>;
    LastSceneCopy: MessageClass<pb.LastSceneCopy>;
    KingRingData: MessageClass<pb.KingRingData>;
    UserBasicInfo: MessageClass<pb.UserBasicInfo>;
    BriefUserInfo: MessageClass<pb.BriefUserInfo>;
    BriefUserInfoWithDisplay: MessageClass<pb.BriefUserInfoWithDisplay>;
    UserDetailInfo: MessageClass<pb.UserDetailInfo>;
    Goods: MessageClass<pb.Goods>;
    PropertyChange: MessageClass<pb.PropertyChange>;
    ItemChange: MessageClass<pb.ItemChange>;
    Item: MessageClass<pb.Item>;
    Equip: MessageClass<pb.Equip>;
    ArtifactInfo: MessageClass<pb.ArtifactInfo>;
    HeroItem: MessageClass<pb.HeroItem>;
    Medal: MessageClass<pb.Medal>;
    Realm: MessageClass<pb.Realm>;
    Hero: MessageClass<pb.Hero>;
    KillMonsterUnit: MessageClass<pb.KillMonsterUnit>;
    OwnerHammer: MessageClass<pb.OwnerHammer>;
    Hammer: MessageClass<pb.Hammer>;
    /**
     * One of four messages in this list with an id of its own in the schema; the others are
     * DisplayNtf, ConditionNtf and ConquerNtf.
     */
    TaskInfoNtf: MessageClass<pb.TaskInfoNtf>;
    TaskDetail: MessageClass<pb.TaskDetail>;
    DisplayNtf: MessageClass<pb.DisplayNtf>;
    ConditionNtf: MessageClass<pb.ConditionNtf>;
    ConditionSub: MessageClass<pb.ConditionSub>;
    ConquerNtf: MessageClass<pb.ConquerNtf>;
    Horse: MessageClass<pb.Horse>;
    /**
     * Declared here but named by LoginAck in the schema string of net.ts, so that string depends
     * on this one for the field layout.
     */
    UserServerInfo: MessageClass<pb.UserServerInfo>;
    CopyJumpReason: MessageClass<pb.CopyJumpReason>;
    ArenaRecordInfo: MessageClass<pb.ArenaRecordInfo>;
    GuildBaseInfo: MessageClass<pb.GuildBaseInfo>;
    DailyConditionNtf: MessageClass<pb.DailyConditionNtf>;
    PropInfo: MessageClass<pb.PropInfo>;
    FashionPos: MessageClass<pb.FashionPos>;
    Fashion: MessageClass<pb.Fashion>;
    RankInfo: MessageClass<pb.RankInfo>;
    Martial: MessageClass<pb.Martial>;
    MartialLvlData: MessageClass<pb.MartialLvlData>;
    MartialTpData: MessageClass<pb.MartialTpData>;
    ArtBookAtInfoUnit: MessageClass<pb.ArtBookAtInfoUnit>;
    Artifact: MessageClass<pb.Artifact>;
    ArtifactLvlData: MessageClass<pb.ArtifactLvlData>;
    ArtifactStarData: MessageClass<pb.ArtifactStarData>;
    ArtifactLightLvlData: MessageClass<pb.ArtifactLightLvlData>;
    MetaSpiritTroughData: MessageClass<pb.MetaSpiritTroughData>;
    MetaSpirit: MessageClass<pb.MetaSpirit>;
    RoleStrData: MessageClass<pb.RoleStrData>;
    ChampionshipMy: MessageClass<pb.ChampionshipMy>;
    ChampionshipTarget: MessageClass<pb.ChampionshipTarget>;
    Condition: MessageClass<pb.Condition>;
    MedalUnit: MessageClass<pb.MedalUnit>;
    RankUnit: MessageClass<pb.RankUnit>;
    FightRankInfo: MessageClass<pb.FightRankInfo>;
    CombatGiftConf: MessageClass<pb.CombatGiftConf>;
    NewGuildInfo: MessageClass<pb.NewGuildInfo>;
    AdventureGoods: MessageClass<pb.AdventureGoods>;
    GuildWorshipInfo: MessageClass<pb.GuildWorshipInfo>;
    GuildWorshipDonateDetailInfo: MessageClass<pb.GuildWorshipDonateDetailInfo>;
    ArmPet: MessageClass<pb.ArmPet>;
    Partner: MessageClass<pb.Partner>;
    RedPointInfo: MessageClass<pb.RedPointInfo>;
    FlyWheel: MessageClass<pb.FlyWheel>;
    FlyWheelFashion: MessageClass<pb.FlyWheelFashion>;
    ShouqCashTask: MessageClass<pb.ShouqCashTask>;
    ShouqCashDetail: MessageClass<pb.ShouqCashDetail>;
    GuildZDailyObj: MessageClass<pb.GuildZDailyObj>;
    ChampionUserInfo: MessageClass<pb.ChampionUserInfo>;
    SkillItem: MessageClass<pb.SkillItem>;
    GuildSetting: MessageClass<pb.GuildSetting>;
    RewardShowGoods: MessageClass<pb.RewardShowGoods>;
    ZodiacRune: MessageClass<pb.ZodiacRune>;
    Ring: MessageClass<pb.Ring>;
    FSBossInfo: MessageClass<pb.FSBossInfo>;
    InheritEquip: MessageClass<pb.InheritEquip>;
    Pet: MessageClass<pb.Pet>;
    Treasure: MessageClass<pb.Treasure>;
    PetInfo: MessageClass<pb.PetInfo>;
    Items: MessageClass<pb.Items>;
    Military: MessageClass<pb.Military>;
    MilitaryStatus: MessageClass<pb.MilitaryStatus>;
    UserDieInfo: MessageClass<pb.UserDieInfo>;
    Gem: MessageClass<pb.Gem>;
    GemSlot: MessageClass<pb.GemSlot>;
    IdList: MessageClass<pb.IdList>;
    EquipInc: MessageClass<pb.EquipInc>;
    DemonAtlas: MessageClass<pb.DemonAtlas>;
    Gossip: MessageClass<pb.Gossip>;
    GossipSlot: MessageClass<pb.GossipSlot>;
    FiveLotterData: MessageClass<pb.FiveLotterData>;
    StrengthenGift: MessageClass<pb.StrengthenGift>;
    PetTable: MessageClass<pb.PetTable>;
  }
}

/**
 * Uses the same notation as net.ts, plus maps: % alone maps numbers to numbers, %l to bigint and
 * %Military to messages; f is a number that may be a fraction. A lone star is a number list, *l a
 * bigint list. The number after an equals sign is a message id on the name and a field number on a
 * field. Fields without one count on from the field before: in Realm, id is 1, index 2, owner=4
 * jumps, and seats is 5. Reordering or deleting an unnumbered field thus renumbers those after it,
 * up to the next explicit number.
 */
export const records = `Int32Map m:%
UserLoginInfo userid nickName:s userProps:%l=4 gameLevel loginDays heroes:*Hero items:*Item=18 equips:*Equip heroItems:*HeroItem=21 ownerHammers:*OwnerHammer medals:*Medal taskInfo:TaskInfoNtf display:DisplayNtf copyId conquer:ConquerNtf conditions:ConditionNtf lastMainSceneId kingdomPosition=32 createTime newbieAward:* openTime:% avatar:s quality signTime=43 signCnt isAnchor:b=46 martials:*Martial artBookAtTimes:* artBookAtInfo:*ArtBookAtInfoUnit artifacts:*Artifact medalList:*MedalUnit kingRingInfo:*KingRingData isNew:b rechargeAll dayRecharge dayCost dayRechargeAwards:* dayCostMiAwards:* dayRechargeLuckTimes firstRecharge dayRechargeAwardState:b vipLevel vipScore level taksAutoPick isShowUpdateNotice:b microAppReward phoneBdReward playerVipType loginAnnouncement:s step wearMedalLvl shimingReward subscribeReward sendToDeskReward qqDiamondVipLevel qqDiamondVip qqBlueOpen:b collectionReward swordSpiritLv myGuildName:s nowGuildName:s nowGuildColorId nowGuildLogoId guildPosition selfGuildId swordSpiritStage beforeGuildName:s metaSpiritbag:*MetaSpirit dayGiftUse:% isAlter:b floatingWindowReward dayRechargeMultipleState:s jobId corvask guildJoinAt isVipClub partner:Partner shareReward=100 trigramsLvlData:% trigramsStage rechargeDebut jobChanged flyWheels:*FlyWheel flyWheelFashions:*FlyWheelFashion wearFlyWheelId wearFlyWheelFashionId isShowFlyWheelFashion makeRuneLvl partnerWish:% partnerLuckyExp=114 partnerLuckyRewardLevel bagCapacity skills:*SkillItem settingInfo:% sex sceneId countRecharge:%=122 treasures:*Treasure blessLucky lastSceneCopy:LastSceneCopy wxMiniAddReward
LastSceneCopy sceneId id lastMainCityId
KingRingData kingRingType level star
UserBasicInfo userid nickName:s lvl sex heroes:*Hero=7 heroItem:HeroItem=21 medal:*Medal=23 display:DisplayNtf=25 copyId guildId guildName:s kingdom gender arenalvl avatar:s mrank wearMedal emperorAchieveStar hierarchyLvl
BriefUserInfo id name:s gender lvl vip medalIdx cardType combat:l guildId=11 guildName:s guildPosition avatar:s mrank offlineAt=17 serverId=20
BriefUserInfoWithDisplay id name:s gender lvl vip medalIdx cardType combat:l kingdom kingdomPosition guildId guildName:s guildPosition display:DisplayNtf avatar:s quality mrank emperorAchieveStar offlineAt serverId medalLvl qqDiamondVipLevel qqDiamondVip logoId colorId beforeGuildName:s robot score sex
UserDetailInfo info:BriefUserInfoWithDisplay userProp:% moduleCombat:%
Goods items:*Item equips:*Equip artifacts:*ArtifactInfo heroItems:*HeroItem userProps:%l delItems:* delEquips:* delArtifacts:*l delHeroItems:* changes:*Item giftConf:*s type showItems:*Item partners:*Partner zodiacs:*ZodiacRune delZodiacs:* inheritEquips:*InheritEquip delInheritEquips:* gems:*Gem delGems:* gossips:*Gossip delGossips:*
PropertyChange id change:l total:l
ItemChange id change:l total:l group
Item index count:l itemGiftConf:s group
Equip id index props:% owner pos lock grade=8 propColors:% baseProps:% growUpLvl
ArtifactInfo id:l itemId quality wearProperty property:* saleLicense roleProperties:%l hurtProperties:*PropInfo
HeroItem index=2 combat:l=4 fighting lvl active=8 quality transform
Medal index=2 lvl=7
Realm id index owner=4 seats:%
Hero ownerType name:s medalId props:%l modulesCombat:%l heroPos heroId
KillMonsterUnit monsterId index
OwnerHammer owner hammers:*Hammer
Hammer pos strength refine star starBreak gem:%
TaskInfoNtf=121 kind taskId value status guided:b detail:TaskDetail button:s finishNpcId finishTalkId guideNpcId isLast:b
TaskDetail name:s note:s taskType targetValue:* rewardId uiLink:* guide forceGuide icon guideInfo:* openCondition:PropInfo openDesc:s openLink:* forceAuto nextTaskId Id CostSeconds RemainCostSeconds EndTaskId BatchIndex BatchCount NoteSpecial:s text:s trigger stopFight automatic rewards:*Item order waitingTime
DisplayNtf=140 clothDisplayId weaponDisplayId wingDisplayId horseDisplayId flyWheelDisplayId medalId medalLvl shieldDisplayId petInfo:PetInfo fashionId nickName:s partnerMatrixId crazyGift
ConditionNtf=290 monolayers:% bilayers:%ConditionSub
ConditionSub values:%=2
ConquerNtf=454 idx status
Horse index level
UserServerInfo serverIndex lvl nickName:s sex weapon cloth serverName:s serverAddr:s serverFlag serverArea:s serverIsNew serverInfo:s serverIsClosed serverId appId:s serverOpenTime
CopyJumpReason copyId objType
ArenaRecordInfo date:s win nickName:s level diff
GuildBaseInfo Id chairmanName:s Name:s Lvl Combat:l chairmanLv chairSex avatar:s chairmanId
DailyConditionNtf dailyConditions:%
PropInfo key value
FashionPos type level
Fashion id pos:%FashionPos
RankInfo id avatar:s name:s rank score:l sex guildName:s lvl combat:l vipLevel=11 dm:s robot serverId
Martial id wear pos level star martialLvlData:*MartialLvlData martialTpData:*MartialTpData col
MartialLvlData lvId level costRes hp:l attack:l defense:l miss:l hit:l notHurt:l addHurt:l
MartialTpData lvId lvCount startCount costRes hp:l attack:l defense:l miss:l hit:l notHurt:l addHurt:l maxLv hurtEffect:* buffs:s
ArtBookAtInfoUnit id time
Artifact id pos wear appendLevel star artifactLvlData:*ArtifactLvlData artifactStarData:*ArtifactStarData lightLevel artifactLightLvlData:*ArtifactLightLvlData metaSpiritTroughData:*MetaSpiritTroughData xyOffsets:* quality properties:* nextProperties:* wearProperty:* activeNumber:* showArtifact hurtProperties:*PropInfo nextHurtProperties:*PropInfo
ArtifactLvlData id appendLvl lvlResId lvlCostRes properties:%l needStar
ArtifactStarData id star properties:%l
ArtifactLightLvlData id artifactId name:s appendLvl displayId:* lvlResId1 lvlCostRes1 lvlResId2 lvlCostRes2 properties:%l zhAddition
MetaSpiritTroughData pos isUnlock:b lv metaSpirit:MetaSpirit
MetaSpirit metaSpiritId:l combat:l defenderuserId:l avatar:s defenderusername:s
RoleStrData lvl equip martial artifact beauty medal
ChampionshipMy myChampionNum myFightNum awardId victoryFlag recoveTime remainCounts
ChampionshipTarget targetChampionNum headUrl:s fightPoint:l nickName:s userId rewardOneTime winRate:f robot serverId qqDiamondVipLvl qqDiamondVip
Condition k v subs:%
MedalUnit id isExpire level expireAt
RankUnit startRankId endRankId rewards:*Item assistRewards:*Item AuctionRewards:s AssistAuctionRewards:s otherAssistAuctionRewards:s
FightRankInfo userId avatar:s name:s score:%l
CombatGiftConf giftConf:s itemGiftConf:s
NewGuildInfo guildId logoId name:s value:l
AdventureGoods type num itemId coin price isBuy:b discount:f itemGiftConf:s
GuildWorshipInfo number timeStamp:l total
GuildWorshipDonateDetailInfo nickName:s number
ArmPet id level star rank pos exp
Partner rank star skillSlot:% combat:l props:%l skillLvl:% isActivate:b matrix:% matrixCombat:%l slotLvl:% nocd:b
RedPointInfo type args:*
FlyWheel id advanceLevel setRunes:%
FlyWheelFashion index level
ShouqCashTask id conditonsProgress taskPicked expired
ShouqCashDetail id transType transId transAmount balance dt status
GuildZDailyObj id process status
ChampionUserInfo id name:s gender avatar:s lvl combat guildId guildName:s myRank display:DisplayNtf
SkillItem skillId lv skillIndex
GuildSetting applyLvl applyCombat applyAutoAgree:b
RewardShowGoods items:*Item equips:*Equip
ZodiacRune id index owner combat
Ring type level stage maxLevel
FSBossInfo x y monsterId recoverAt monsterName:s
InheritEquip id index owner pos combat
Pet id star maxStar
Treasure type level combat wakenLv
PetInfo petId petStar totalStar
Items items:*Item
Military combat status
MilitaryStatus lvl=2 totalLvl militaryStatus:%Military=1
UserDieInfo userName:s avatar:s damage:l guildName:s vipLvl isLastKiller combat:l serverId
Gem id itemIdx pos lock combat
GemSlot pos level
IdList IdList:*
EquipInc id active randProp injectProp propMax consume:*Item
DemonAtlas atlasId atlasStar
Gossip id index owner combat
GossipSlot part Level
FiveLotterData removeRewards:* rewards:* today poolId isReward:b
StrengthenGift id hasBuy timeStamp:l
PetTable id star`;
