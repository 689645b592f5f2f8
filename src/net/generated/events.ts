// Made by tools/generate.ts from proto/events.proto.
declare module '../pb' {
  // Messages here refer to one another by plain name, and a name may be used before its
  // declaration, as ActivityProgress does with ActivityStep, because interfaces have no order.
  // Since the namespace merges with the one data.ts extends, a new message must not reuse a name
  // from there: the two bodies would silently combine.
  namespace pb {
    // A reserved word is legal as a property name, so progress.extends works, but shorthand
    // destructuring does not: write `const { extends: text } = progress`, because `const { extends
    // } = progress` is a syntax error. The steps in lists are complete messages, which makes this
    // value a tree. derivatives is a Map, which JSON.stringify turns into {} unless it is
    // converted first.
    interface ActivityProgress extends Message { count: number; total: number; createTime: number; lastTime: number; lists: ActivityStep[]; props: PropInfo[]; extends: string; derivatives: Map<number, number> }
    // Reached through ActivityProgress.lists and given no id in the text, so it travels inside
    // another message. count and createTime share their names with fields of the parent but are
    // separate values; nothing in the types makes the parent's count the sum of its steps.
    interface ActivityStep extends Message { type: number; index: number; createTime: number; count: number; picked: number }
    interface TurntableInvestLog extends Message { nickname: string; rate: number }
    // Every field is a required number, including status, so the compiler accepts any number as a
    // status and offers no list of valid states. HuntTaskNtf carries this type as an optional
    // field, which means the task as a whole can be absent while its members cannot.
    interface UserHuntTask extends Message { status: number; finishCount: number; process: number; refreshTimes: number; sweepCount: number }
    // There is no id or index field here. Inside ActivityInfo.conditions an entry can therefore be
    // told apart only by its contents or its position, and sorting or filtering that array in
    // place loses the position.
    interface ActivityConditionInfo extends Message { doneConditions: Condition[]; desc: string; awards: Item[]; mainIcon: string; icon: string; title: string }
    // Has doneConditions, desc and awards in common with ActivityConditionInfo, but adds link and
    // lacks the icons and title, so neither type can stand in for the other. Like a condition it
    // carries no index of its own; code that needs its place in ActivityInfo.survey must keep that
    // beside it.
    interface ActivitySurveyInfo extends Message { doneConditions: Condition[]; desc: string; link: string; awards: Item[] }
    // cost is optional because it is a single nested message, so it has to be checked before its
    // members are read. totalRewards is a list and is required: having no rewards is an empty
    // array, and looping over it needs no check.
    interface ActivityWishInfo extends Message { wishNum: number; cost?: Item; totalRewards: Item[] }
    // Static description of one activity, delivered in ActivityLoadAck.confs, while the changing
    // part comes separately as ActivityData. conditions, survey and wish are independent lists,
    // and the types do not say that type or uiType decides which of them is filled, so each should
    // be handled as possibly empty. dynamicValues holds numbers here but strings in
    // AiActivityConf, so a helper written for one does not fit the other without conversion.
    interface ActivityInfo extends Message { id: number; type: number; uiType: number; title: string; desc: string; icon: string; banner: string; timeType: number; startTime: number; endTime: number; timeValues: number[]; order: number; joinConditions: Condition[]; dynamicValues: number[]; conditions: ActivityConditionInfo[]; survey: ActivitySurveyInfo[]; wish: ActivityWishInfo[] }
    // Both maps have the same type, so swapping status and conditions compiles. Entries are read
    // with get(key), where a missing key gives undefined and a stored zero gives 0; `if
    // (map.get(key))` treats the two alike. Keys are numbers, so get('3') does not find the entry
    // stored under 3.
    interface ActivityData extends Message { status: Map<number, number>; conditions: Map<number, number> }
    interface AdminUserOpReq extends Request<AdminUserOpAck> {}
    interface AdminUserOpAck extends Message {}
    // Extends Message rather than Request, so no reply type is attached to it. With an empty body,
    // its arrival is the only information the type offers. Its id, 82, belongs to no pair.
    interface RedPointNtf extends Message {}
    // The id is 83 and the next message starts at 85, so ids have holes and must be read from the
    // text, never counted from the position of a line.
    interface UserDailyNtf extends Message { loginDays: number }
    // The pair is 85 and 86, whereas AdminUserOpReq and its reply are 80 and 81. Requests thus
    // fall on both odd and even ids, and parity cannot be used to tell a request from a reply.
    interface UserInvitationLoadReq extends Request<UserInvitationLoadAck> {}
    interface UserInvitationLoadAck extends Message {}
    interface UserInvitationPickupRewardReq extends Request<UserInvitationPickupRewardAck> {}
    interface UserInvitationPickupRewardAck extends Message {}
    interface UserWxShareLoadReq extends Request<UserWxShareLoadAck> {}
    interface UserWxShareLoadAck extends Message {}
    interface UserWxSharePickupRewardReq extends Request<UserWxSharePickupRewardAck> {}
    interface UserWxSharePickupRewardAck extends Message {}
    // The reply, TaskDoneAck, does not repeat taskId. Code that needs to know which task a reply
    // concerns has to keep the request, or the id from it, until the reply arrives.
    interface TaskDoneReq extends Request<TaskDoneAck> { taskId: number }
    // OpenTime starts with a capital in both the interface and the text. Property names are
    // case-sensitive, so reading openTime finds nothing. awards is a single optional Goods here,
    // although the same name means a list of Item in ActivityConditionInfo, so code must not loop
    // over it.
    interface TaskDoneAck extends Message { OpenTime: Map<number, number>; awards?: Goods }
    interface AiActivityLoadReq extends Request<AiActivityLoadAck> {}
    // Carries only configuration. The counterpart for the other activity family, ActivityLoadAck,
    // also has a data map, so progress for these activities cannot be read from this reply;
    // AiActivityConditionChangeNtf is where an ActivityProgress appears.
    interface AiActivityLoadAck extends Message { confs: AiActivityConf[] }
    // The first member of each numbered family has no digit: items is followed by items2 up to
    // items7, and exValues by exValues2 up to exValues9. A loop that builds names from a number
    // must special-case 1, since items1 and exValues1 do not exist. These members are single
    // strings, not lists, whereas dynamicValues is string[]. Any structure inside the strings is
    // invisible to the compiler, so changing how one is parsed gets no help from these types.
    interface AiActivityConf extends Message { id: number; type: number; uiType: number; title: string; desc: string; icon: string; banner: string; bannerInner: string; help: string; timeType: number; startTime: number; endTime: number; timeValues: number[]; order: number; joinConditions: Condition[]; dynamicValues: string[]; tips: string; showUI: string; imageTitle: string; templateId: number; itemIcon: string; bigItems: string; bigItems2: string; items: string; items2: string; items3: string; items4: string; items5: string; items6: string; items7: string; exValues: string; exValues2: string; exValues3: string; exValues4: string; exValues5: string; exValues6: string; exValues7: string; exValues8: string; exValues9: string; exData: string; exDescs: string }
    // Declares no fields, unlike ActivityRedeemReq, which names an activity and an index. An
    // object literal that gives activityId here is rejected as having an excess property, so call
    // sites cannot simply be switched between the two families.
    interface AiActivityRedeemReq extends Request<AiActivityRedeemAck> {}
    interface AiActivityRedeemAck extends Message {}
    interface AiActivityGetJoinReq extends Request<AiActivityGetJoinAck> {}
    interface AiActivityGetJoinAck extends Message {}
    interface AiActivityJoinReq extends Request<AiActivityJoinAck> {}
    interface AiActivityJoinAck extends Message {}
    // reloadAll uses the `:b` marker, which gives a boolean. ActivityLoadReq has a field of the
    // same name and type, so the flag can be passed on unchanged when a handler answers this
    // notice with a load request.
    interface ActivityChangedNtf extends Message { reloadAll: boolean }
    // activityId stays readable even when myActivity is undefined, so a handler can identify the
    // activity first and must then check for progress. The type does not say whether an absent
    // myActivity means removed or unchanged, and a handler should not assume either without
    // checking the sender's behaviour.
    interface AiActivityConditionChangeNtf extends Message { activityId: number; myActivity?: ActivityProgress }
    // Holds nothing but an optional Goods, so no activity can be identified from it. If goods is
    // undefined there is nothing to apply.
    interface AiActivityGoodsChangeNtf extends Message { goods?: Goods }
    interface AiActivityTimeActiveReq extends Request<AiActivityTimeActiveAck> {}
    interface AiActivityTimeActiveAck extends Message {}
    interface ConquerLoadReq extends Request<ConquerLoadAck> {}
    interface ConquerLoadAck extends Message {}
    interface ConquerDoneReq extends Request<ConquerDoneAck> {}
    interface ConquerDoneAck extends Message {}
    // A one-way message like the Ntf types: it extends Message, has the lone id 455 and has no
    // Ack. Code that waits for a typed reply cannot be used with it, because only Request<T> names
    // one.
    interface ConquerGuidedRpt extends Message {}
    interface QuickSweepCopyReq extends Request<QuickSweepCopyAck> {}
    interface QuickSweepCopyAck extends Message {}
    interface LoadOfflineSystemReq extends Request<LoadOfflineSystemAck> {}
    interface LoadOfflineSystemAck extends Message {}
    interface OfflineSystemAwardReq extends Request<OfflineSystemAwardAck> {}
    interface OfflineSystemAwardAck extends Message {}
    interface HorseActivateReq extends Request<HorseActivateAck> {}
    interface HorseActivateAck extends Message {}
    interface HorseUpgradeReq extends Request<HorseUpgradeAck> {}
    interface HorseUpgradeAck extends Message {}
    interface HorseLoadReq extends Request<HorseLoadAck> {}
    interface HorseLoadAck extends Message {}
    interface FiveLotterLoadReq extends Request<FiveLotterLoadAck> {}
    interface FiveLotterLoadAck extends Message {}
    interface FiveLotterRefreshReq extends Request<FiveLotterRefreshAck> {}
    interface FiveLotterRefreshAck extends Message {}
    interface FiveLotterRewardReq extends Request<FiveLotterRewardAck> {}
    interface FiveLotterRewardAck extends Message {}
    // The shortest name of its group. FiveLotterRefreshReq and FiveLotterRewardReq also begin with
    // FiveLotterRe, so names should be compared whole, not by a shared beginning.
    interface FiveLotterReq extends Request<FiveLotterAck> {}
    interface FiveLotterAck extends Message {}
    interface ClubFirstInfoReq extends Request<ClubFirstInfoAck> {}
    interface ClubFirstInfoAck extends Message {}
    interface ClubSecondInfoReq extends Request<ClubSecondInfoAck> {}
    interface ClubSecondInfoAck extends Message {}
    interface ClubSelectReq extends Request<ClubSelectAck> {}
    interface ClubSelectAck extends Message {}
    interface ClubGetBeautyReq extends Request<ClubGetBeautyAck> {}
    interface ClubGetBeautyAck extends Message {}
    interface LoadGrowingRoadReq extends Request<LoadGrowingRoadAck> {}
    interface LoadGrowingRoadAck extends Message {}
    interface GrowingRoadAwardReq extends Request<GrowingRoadAwardAck> {}
    interface GrowingRoadAwardAck extends Message {}
    // Its id is 564 and GrowingRoadFightNtf has 565, yet neither answers the other. The step of
    // one from request to reply holds only for Req and Ack names; adding one to an arbitrary id
    // can land on an unrelated message.
    interface GrowingRoadNtf extends Message {}
    interface GrowingRoadFightNtf extends Message {}
    interface LoadHuntTaskReq extends Request<LoadHuntTaskAck> {}
    interface LoadHuntTaskAck extends Message {}
    interface HuntTaskAwardReq extends Request<HuntTaskAwardAck> {}
    interface HuntTaskAwardAck extends Message {}
    interface RefreshHuntTaskReq extends Request<RefreshHuntTaskAck> {}
    interface RefreshHuntTaskAck extends Message {}
    interface AcceptHuntTaskReq extends Request<AcceptHuntTaskAck> {}
    interface AcceptHuntTaskAck extends Message {}
    // A single nested message is optional, so userHuntTask needs a check before use. When present
    // it is a whole UserHuntTask with all its counters, not a list of changed fields, so the type
    // gives no sign of which value moved.
    interface HuntTaskNtf extends Message { userHuntTask?: UserHuntTask }
    interface VeinLoadReq extends Request<VeinLoadAck> {}
    interface VeinLoadAck extends Message {}
    interface VeinActivateReq extends Request<VeinActivateAck> {}
    interface VeinActivateAck extends Message {}
    interface VeinUpgradeReq extends Request<VeinUpgradeAck> {}
    interface VeinUpgradeAck extends Message {}
    interface VeinSkillSequenceReq extends Request<VeinSkillSequenceAck> {}
    interface VeinSkillSequenceAck extends Message {}
    interface DailyTaskLoadReq extends Request<DailyTaskLoadAck> {}
    interface DailyTaskLoadAck extends Message {}
    interface DailyTaskPickupBoxReq extends Request<DailyTaskPickupBoxAck> {}
    interface DailyTaskPickupBoxAck extends Message {}
    interface DailyTaskPickupReq extends Request<DailyTaskPickupAck> {}
    interface DailyTaskPickupAck extends Message {}
    // finalRewardGetId is a list despite its singular name: the text marks it `:*`. Comparing it
    // with a number is wrong by type; use includes to test for one id. The list can be empty,
    // while points is a required number.
    interface DailyTaskNtf extends Message { points: number; finalRewardGetId: number[] }
    interface ShopFastBuyReq extends Request<ShopFastBuyAck> {}
    interface ShopFastBuyAck extends Message {}
    interface ShopLoadReq extends Request<ShopLoadAck> {}
    interface ShopLoadAck extends Message {}
    interface CommonShopBuyReq extends Request<CommonShopBuyAck> {}
    interface CommonShopBuyAck extends Message {}
    // score and combat are bigint, from the `:l` marker, while the other numeric fields are
    // number. Mixing the two in arithmetic throws a TypeError at run time, and a sort comparator
    // may not return `a.score - b.score` because that is a bigint; compare with < and > instead.
    // JSON.stringify also throws on a bigint, so logging or caching a RankUser needs a conversion.
    // Number(score) is exact only up to 2^53 - 1. display is optional and must be checked.
    interface RankUser extends Message { rank: number; id: number; serverId: number; name: string; guildName: string; avatar: string; vipLevel: number; score: bigint; combat: bigint; lvl: number; gender: number; display?: DisplayNtf }
    // startCount is a list of numbers, not a single offset, so even one value has to be sent as
    // [20] rather than 20. type and subType are plain numbers and are not echoed in the reply, so
    // a caller with several boards open must remember which one it asked for.
    interface RankLoadByUserOffsetReq extends Request<RankLoadByUserOffsetAck> { type: number; subType: number; startCount: number[] }
    // data and topThree hold the same element type in separate arrays, and the types do not
    // exclude a user from appearing in both, so merging them may need de-duplication by id. The
    // length of topThree is not fixed by the type: topThree[0] can be undefined on an empty board.
    // myRank is optional and needs its own check.
    interface RankLoadByUserOffsetAck extends Message { data: RankUser[]; myRank?: RankUser; topThree: RankUser[] }
    interface SurpriseTakeReq extends Request<SurpriseTakeAck> {}
    interface SurpriseTakeAck extends Message {}
    interface MRankLoadReq extends Request<MRankLoadAck> {}
    interface MRankLoadAck extends Message {}
    interface MRankUpgradeReq extends Request<MRankUpgradeAck> {}
    interface MRankUpgradeAck extends Message {}
    interface MRankDailyAwardTakeReq extends Request<MRankDailyAwardTakeAck> {}
    interface MRankDailyAwardTakeAck extends Message {}
    interface MRankIntergralAwardTakeReq extends Request<MRankIntergralAwardTakeAck> {}
    interface MRankIntergralAwardTakeAck extends Message {}
    // The spelling is Integral here and Intergral in MRankIntergralAwardTakeReq just above. Names
    // serve as lookup keys, so each has to be copied exactly as it stands; correcting one in a
    // single place would break the match between interface, MessageClasses and text.
    interface MRankLoadIntegralPointRankReq extends Request<MRankLoadIntegralPointRankAck> {}
    interface MRankLoadIntegralPointRankAck extends Message {}
    interface BelleLoadReq extends Request<BelleLoadAck> {}
    interface BelleLoadAck extends Message {}
    interface BelleUpgradeReq extends Request<BelleUpgradeAck> {}
    interface BelleUpgradeAck extends Message {}
    interface BelleTapReq extends Request<BelleTapAck> {}
    interface BelleTapAck extends Message {}
    interface BelleEventReq extends Request<BelleEventAck> {}
    interface BelleEventAck extends Message {}
    interface BelleMoodAwardReq extends Request<BelleMoodAwardAck> {}
    interface BelleMoodAwardAck extends Message {}
    interface BelleTaskCollectReq extends Request<BelleTaskCollectAck> {}
    interface BelleTaskCollectAck extends Message {}
    interface BelleOpenReq extends Request<BelleOpenAck> {}
    interface BelleOpenAck extends Message {}
    // The whole Belle group runs without a gap from 1790 to 1809, and PocketLoadReq starts at
    // 1820. A message added after BelleRandomMCEventAck has to stay below that number, since an id
    // shared by two messages could not identify either.
    interface BelleLoadMCEventReq extends Request<BelleLoadMCEventAck> {}
    interface BelleLoadMCEventAck extends Message {}
    interface BelleMCAwardEventReq extends Request<BelleMCAwardEventAck> {}
    interface BelleMCAwardEventAck extends Message {}
    interface BelleRandomMCEventReq extends Request<BelleRandomMCEventAck> {}
    interface BelleRandomMCEventAck extends Message {}
    interface PocketLoadReq extends Request<PocketLoadAck> {}
    interface PocketLoadAck extends Message {}
    interface PocketMigrateReq extends Request<PocketMigrateAck> {}
    interface PocketMigrateAck extends Message {}
    interface PocketChangeNtf extends Message {}
    interface PuzzleLoadReq extends Request<PuzzleLoadAck> {}
    interface PuzzleLoadAck extends Message {}
    interface PuzzleActiveReq extends Request<PuzzleActiveAck> {}
    interface PuzzleActiveAck extends Message {}
    interface PuzzleGetAwardReq extends Request<PuzzleGetAwardAck> {}
    interface PuzzleGetAwardAck extends Message {}
    interface HeroTransformReq extends Request<HeroTransformAck> {}
    interface HeroTransformAck extends Message {}
    // Load comes first in this name but last in names such as VeinLoadReq and PuzzleLoadReq. A
    // load request therefore cannot be found by attaching a fixed suffix to a feature name; use
    // the exact key.
    interface LoadHeroTransformReq extends Request<LoadHeroTransformAck> {}
    interface LoadHeroTransformAck extends Message {}
    // Searching the text for `SignReq=` also hits ExtraSignReq and RechargeSignReq. A lookup has
    // to match from the start of a line, or compare complete names after splitting.
    interface SignReq extends Request<SignAck> {}
    interface SignAck extends Message {}
    interface ExtraSignReq extends Request<ExtraSignAck> {}
    interface ExtraSignAck extends Message {}
    interface Sign7DayReq extends Request<Sign7DayAck> {}
    interface Sign7DayAck extends Message {}
    // Sits at 1876, between the Sign7Day pair and RechargeSignLoadReq at 1877, and so shifts the
    // pairs after it to odd request ids. signStatus is a Map of number to number: iterate it with
    // for...of or forEach, as Object.keys on a Map returns an empty array.
    interface Sign7DayRewardNtf extends Message { signStatus: Map<number, number> }
    interface RechargeSignLoadReq extends Request<RechargeSignLoadAck> {}
    interface RechargeSignLoadAck extends Message {}
    interface RechargeSignReq extends Request<RechargeSignAck> {}
    interface RechargeSignAck extends Message {}
    interface ArtBookActivityApplyGetReq extends Request<ArtBookActivityApplyGetAck> {}
    interface ArtBookActivityApplyGetAck extends Message {}
    interface ArtBookActivityInfosReq extends Request<ArtBookActivityInfosAck> {}
    interface ArtBookActivityInfosAck extends Message {}
    interface ArtBookAtInfoNtf extends Message {}
    // The flag is required, so a caller has to choose true or false explicitly. The reply has the
    // same type for both values and does not repeat the flag; code that treats a full and a
    // partial load differently must remember what it sent.
    interface ActivityLoadReq extends Request<ActivityLoadAck> { reloadAll: boolean }
    // Configuration arrives as a list and state as a map, so finding a config by id is a scan
    // while reading state is a lookup. In the text, `data:%ActivityData` is a map whose values are
    // messages, unlike the bare `:%`, which holds numbers. data.get(key) may return undefined even
    // when confs has entries, so the two must not be assumed to cover the same activities.
    interface ActivityLoadAck extends Message { confs: ActivityInfo[]; data: Map<number, ActivityData> }
    // Both values are plain numbers, so passing them in the wrong order to a helper compiles.
    // surveyIndex is a number beside activityId because ActivitySurveyInfo has no identifier that
    // could be sent instead.
    interface ActivitySurvyTakeReq extends Request<ActivitySurvyTakeAck> { activityId: number; surveyIndex: number }
    // Repeats both request fields, so a handler can tell which survey was answered without keeping
    // the request. It has no Goods field, unlike ActivityRedeemAck, so item changes cannot be read
    // from this reply.
    interface ActivitySurvyTakeAck extends Message { activityId: number; surveyIndex: number }
    interface ActivityRedeemReq extends Request<ActivityRedeemAck> { activityId: number; index: number }
    // activityId and index come back as sent fields do, letting a handler update the right entry
    // even with several redeem requests in progress. goods is separate and optional: a reply
    // without it still identifies the entry, so the update should not depend on goods being
    // present.
    interface ActivityRedeemAck extends Message { activityId: number; index: number; goods?: Goods }
    // Selects by type alone and sends no activity id. Since ActivityWishAck does not repeat type
    // either, the caller has to hold on to it if the display depends on what was asked.
    interface ActivityWishReq extends Request<ActivityWishAck> { type: number }
    interface ActivityWishAck extends Message { goodsChanges?: Goods }
    interface LoadServiceActivityReq extends Request<LoadServiceActivityAck> {}
    interface LoadServiceActivityAck extends Message {}
    interface ServiceActivityAwardReq extends Request<ServiceActivityAwardAck> {}
    interface ServiceActivityAwardAck extends Message {}
    // activityId is an array here, although the same name is a single number in ActivityRedeemReq
    // and AiActivityConditionChangeNtf. Shared code keyed on that name must handle one id and
    // many, and an empty array is valid by type.
    interface ServiceActivityNtf extends Message { activityId: number[] }
    interface JobTransferAcceptReq extends Request<JobTransferAcceptAck> {}
    interface JobTransferAcceptAck extends Message {}
    interface JobTransferReq extends Request<JobTransferAck> {}
    interface JobTransferAck extends Message {}
    interface FlyWheelActivateReq extends Request<FlyWheelActivateAck> {}
    interface FlyWheelActivateAck extends Message {}
    // Ids jump from 3205 to 3208 at this point, then continue in pairs up to
    // FlyWheelStrengthRuneAck at 3231. Existing ids must not be closed up to fill the hole: both
    // ends of the connection identify messages by these numbers.
    interface FlyWheelWearReq extends Request<FlyWheelWearAck> {}
    interface FlyWheelWearAck extends Message {}
    interface FlyWheelSetRuneReq extends Request<FlyWheelSetRuneAck> {}
    interface FlyWheelSetRuneAck extends Message {}
    interface FlyWheelChangeRuneReq extends Request<FlyWheelChangeRuneAck> {}
    interface FlyWheelChangeRuneAck extends Message {}
    interface FlyWheelComposeRuneReq extends Request<FlyWheelComposeRuneAck> {}
    interface FlyWheelComposeRuneAck extends Message {}
    interface FlyWheelStrengthMakeLvlReq extends Request<FlyWheelStrengthMakeLvlAck> {}
    interface FlyWheelStrengthMakeLvlAck extends Message {}
    interface FlyWheelFashionActivateReq extends Request<FlyWheelFashionActivateAck> {}
    interface FlyWheelFashionActivateAck extends Message {}
    interface FlyWheelFashionWearReq extends Request<FlyWheelFashionWearAck> {}
    interface FlyWheelFashionWearAck extends Message {}
    interface FlyWheelFashionStrengthReq extends Request<FlyWheelFashionStrengthAck> {}
    interface FlyWheelFashionStrengthAck extends Message {}
    interface FlyWheelFashionSetShowReq extends Request<FlyWheelFashionSetShowAck> {}
    interface FlyWheelFashionSetShowAck extends Message {}
    interface FlyWheelMakeRuneReq extends Request<FlyWheelMakeRuneAck> {}
    interface FlyWheelMakeRuneAck extends Message {}
    interface FlyWheelDeleteRuneReq extends Request<FlyWheelDeleteRuneAck> {}
    interface FlyWheelDeleteRuneAck extends Message {}
    interface FlyWheelStrengthRuneReq extends Request<FlyWheelStrengthRuneAck> {}
    interface FlyWheelStrengthRuneAck extends Message {}
    interface BuyJobTokenReq extends Request<BuyJobTokenAck> {}
    interface BuyJobTokenAck extends Message {}
    interface ActivityTokenLoaderReq extends Request<ActivityTokenLoaderAck> {}
    // The fullest view of token state: endUnix, advanced, round and lvlRewardStat appear in no
    // other message of this schema. lvl, exp and taskStat return later in
    // ActivityTokenTaskDonedAck, so a cached copy can take those three from there but needs this
    // reply for the rest. lvlRewardStat and taskStat share one type, so mixing them up is not
    // caught.
    interface ActivityTokenLoaderAck extends Message { endUnix: number; lvl: number; advanced: number; exp: number; round: number; lvlRewardStat: Map<number, number>; taskStat: Map<number, number> }
    interface ActivityTokenLvlBuyReq extends Request<ActivityTokenLvlBuyAck> { lvl: number }
    // Returns goods but no level. ActivityTokenLvlBuyNtf is the message that carries lvl after a
    // purchase by its fields, so code must not expect to read a new level from this reply.
    interface ActivityTokenLvlBuyAck extends Message { goodsChanges?: Goods }
    // Has the same single lvl field as ActivityTokenLvlBuyReq, and both replies hold just
    // goodsChanges. The shapes are alike enough that the wrong request compiles, so the message
    // name, 3244 against 3242 on the wire, is what separates claiming from buying.
    interface ActivityTokenLvlRewardReq extends Request<ActivityTokenLvlRewardAck> { lvl: number }
    interface ActivityTokenLvlRewardAck extends Message { goodsChanges?: Goods }
    interface ActivityTokenTaskDonedReq extends Request<ActivityTokenTaskDonedAck> { id: number }
    // Besides goods it brings lvl, exp and taskStat, the same names and types as in
    // ActivityTokenLoaderAck, so they can be copied across directly. The finished task's id is not
    // repeated. taskStat is typed as a plain Map, with no sign of whether it holds every task or
    // only changed ones; replacing a cached map would drop entries in the second case.
    interface ActivityTokenTaskDonedAck extends Message { goodsChanges?: Goods; lvl: number; exp: number; taskStat: Map<number, number> }
    // A map rather than a list of flags. Testing with has(key) and testing the value differ: a key
    // stored with 0 is present but falsy, so a handler needs to decide on the value, not merely on
    // presence.
    interface ActivityTokenRedDotNtf extends Message { redType: Map<number, number> }
    // Identified by tableId and lvl, and it carries no exp or goods. A handler that needs those
    // has to get them from another token message instead of resetting them to zero.
    interface ActivityTokenLvlBuyNtf extends Message { tableId: number; lvl: number }
    interface OnlineAwardEnterReq extends Request<OnlineAwardEnterAck> {}
    interface OnlineAwardEnterAck extends Message {}
    interface OnlineAwardGetReq extends Request<OnlineAwardGetAck> {}
    interface OnlineAwardGetAck extends Message {}
    interface GetLvlAwardReq extends Request<GetLvlAwardAck> {}
    interface GetLvlAwardAck extends Message {}
    // The id is 4192, well past GetLvlAwardAck at 4185. The counters are named for tasks one and
    // three only; no counter for a second task exists in the type, so they cannot be read by
    // looping over numbers.
    interface OnlineAwardRefreshNtf extends Message { awardFinishId: number; countTaskOne: number; countTaskThree: number }
    interface NewActPreLoadReq extends Request<NewActPreLoadAck> {}
    interface NewActPreLoadAck extends Message {}
    interface NewActPreRewardReq extends Request<NewActPreRewardAck> {}
    interface NewActPreRewardAck extends Message {}
    interface OnceMarkReq extends Request<OnceMarkAck> {}
    interface OnceMarkAck extends Message {}
    interface OnceMarkLoadReq extends Request<OnceMarkLoadAck> {}
    interface OnceMarkLoadAck extends Message {}
    interface LoadOpenForecastReq extends Request<LoadOpenForecastAck> {}
    interface LoadOpenForecastAck extends Message {}
    interface GetOpenForecastRewardReq extends Request<GetOpenForecastRewardAck> {}
    interface GetOpenForecastRewardAck extends Message {}
    interface GetOpenForecastBoxReq extends Request<GetOpenForecastBoxAck> {}
    interface GetOpenForecastBoxAck extends Message {}
    interface OpenForecastNtf extends Message {}
    interface SevenTargetLoadReq extends Request<SevenTargetLoadAck> {}
    interface SevenTargetLoadAck extends Message {}
    interface SevenTargetGetRewardReq extends Request<SevenTargetGetRewardAck> {}
    interface SevenTargetGetRewardAck extends Message {}
    interface FreeFashionLoadReq extends Request<FreeFashionLoadAck> {}
    // Two lists with one type, so swapping ids and can_ids compiles. The underscore in can_ids is
    // part of the property name in both the interface and the text, and canIds would be an unknown
    // property.
    interface FreeFashionLoadAck extends Message { ids: number[]; can_ids: number[] }
    interface FreeFashionGetReq extends Request<FreeFashionGetAck> {}
    interface FreeFashionGetAck extends Message {}
    interface SevenTargetRewardInfoReq extends Request<SevenTargetRewardInfoAck> {}
    interface SevenTargetRewardInfoAck extends Message {}
    // Close in name to SevenTargetGetRewardReq and SevenTargetRewardInfoReq, with ids 6722, 6712
    // and 6720. None of them declares fields, so the compiler cannot tell a wrong choice from a
    // right one; check the id when tracing traffic.
    interface SevenTargetRewardReq extends Request<SevenTargetRewardAck> {}
    interface SevenTargetRewardAck extends Message {}
    interface SevenGoalHelpLoadReq extends Request<SevenGoalHelpLoadAck> {}
    interface SevenGoalHelpLoadAck extends Message {}
    interface SevenGoalHelpBuyReq extends Request<SevenGoalHelpBuyAck> {}
    interface SevenGoalHelpBuyAck extends Message {}
    // Delivers Goods without being asked, under the name goodsChanges. The same type is called
    // goods in ActivityRedeemAck and awards in TaskDoneAck, so a common handler must be given the
    // value itself instead of looking for one property name.
    interface SevenGoalHelpNtf extends Message { goodsChanges?: Goods }
    interface Recharge7DayLoadReq extends Request<Recharge7DayLoadAck> {}
    interface Recharge7DayLoadAck extends Message {}
    interface ServerOpenGiftPackLoadReq extends Request<ServerOpenGiftPackLoadAck> {}
    interface ServerOpenGiftPackLoadAck extends Message {}
    interface ServerOpenGiftPackBuyReq extends Request<ServerOpenGiftPackBuyAck> {}
    interface ServerOpenGiftPackBuyAck extends Message {}
  }
  // Merges into the interface that data.ts also extends, so one map covers the messages of both
  // schemas. Entries are needed for nested types as well as for those with ids, because a nested
  // message is created and named in the same way. The map is type information only: adding a key
  // here without a line in the text gives code that compiles but has no layout behind it.
  interface MessageClasses {
    /**
     * Keys without an id, such as this one, can be used to build or name a message but not to find
     * one from a numeric id, since the text gives them none.
     */
    ActivityProgress: MessageClass<pb.ActivityProgress>;
    ActivityStep: MessageClass<pb.ActivityStep>;
    TurntableInvestLog: MessageClass<pb.TurntableInvestLog>;
    UserHuntTask: MessageClass<pb.UserHuntTask>;
    ActivityConditionInfo: MessageClass<pb.ActivityConditionInfo>;
    ActivitySurveyInfo: MessageClass<pb.ActivitySurveyInfo>;
    ActivityWishInfo: MessageClass<pb.ActivityWishInfo>;
    ActivityInfo: MessageClass<pb.ActivityInfo>;
    ActivityData: MessageClass<pb.ActivityData>;
    AdminUserOpReq: MessageClass<pb.AdminUserOpReq>;
    AdminUserOpAck: MessageClass<pb.AdminUserOpAck>;
    RedPointNtf: MessageClass<pb.RedPointNtf>;
    UserDailyNtf: MessageClass<pb.UserDailyNtf>;
    UserInvitationLoadReq: MessageClass<pb.UserInvitationLoadReq>;
    UserInvitationLoadAck: MessageClass<pb.UserInvitationLoadAck>;
    UserInvitationPickupRewardReq: MessageClass<pb.UserInvitationPickupRewardReq>;
    UserInvitationPickupRewardAck: MessageClass<pb.UserInvitationPickupRewardAck>;
    UserWxShareLoadReq: MessageClass<pb.UserWxShareLoadReq>;
    UserWxShareLoadAck: MessageClass<pb.UserWxShareLoadAck>;
    UserWxSharePickupRewardReq: MessageClass<pb.UserWxSharePickupRewardReq>;
    UserWxSharePickupRewardAck: MessageClass<pb.UserWxSharePickupRewardAck>;
    TaskDoneReq: MessageClass<pb.TaskDoneReq>;
    TaskDoneAck: MessageClass<pb.TaskDoneAck>;
    AiActivityLoadReq: MessageClass<pb.AiActivityLoadReq>;
    AiActivityLoadAck: MessageClass<pb.AiActivityLoadAck>;
    /**
     * Stands among numbered messages but has no id itself; its line in the text begins with the
     * name and goes straight to the fields. A tool that expects `=` after every name would misread
     * it.
     */
    AiActivityConf: MessageClass<pb.AiActivityConf>;
    AiActivityRedeemReq: MessageClass<pb.AiActivityRedeemReq>;
    AiActivityRedeemAck: MessageClass<pb.AiActivityRedeemAck>;
    AiActivityGetJoinReq: MessageClass<pb.AiActivityGetJoinReq>;
    AiActivityGetJoinAck: MessageClass<pb.AiActivityGetJoinAck>;
    AiActivityJoinReq: MessageClass<pb.AiActivityJoinReq>;
    AiActivityJoinAck: MessageClass<pb.AiActivityJoinAck>;
    ActivityChangedNtf: MessageClass<pb.ActivityChangedNtf>;
    AiActivityConditionChangeNtf: MessageClass<pb.AiActivityConditionChangeNtf>;
    AiActivityGoodsChangeNtf: MessageClass<pb.AiActivityGoodsChangeNtf>;
    AiActivityTimeActiveReq: MessageClass<pb.AiActivityTimeActiveReq>;
    AiActivityTimeActiveAck: MessageClass<pb.AiActivityTimeActiveAck>;
    ConquerLoadReq: MessageClass<pb.ConquerLoadReq>;
    ConquerLoadAck: MessageClass<pb.ConquerLoadAck>;
    ConquerDoneReq: MessageClass<pb.ConquerDoneReq>;
    ConquerDoneAck: MessageClass<pb.ConquerDoneAck>;
    /**
     * A Rpt entry has the same MessageClass type as a Req or Ack. MessageClass does not show
     * whether a reply exists; that is known from pb.ConquerGuidedRpt extending Message instead of
     * Request.
     */
    ConquerGuidedRpt: MessageClass<pb.ConquerGuidedRpt>;
    QuickSweepCopyReq: MessageClass<pb.QuickSweepCopyReq>;
    QuickSweepCopyAck: MessageClass<pb.QuickSweepCopyAck>;
    LoadOfflineSystemReq: MessageClass<pb.LoadOfflineSystemReq>;
    LoadOfflineSystemAck: MessageClass<pb.LoadOfflineSystemAck>;
    OfflineSystemAwardReq: MessageClass<pb.OfflineSystemAwardReq>;
    OfflineSystemAwardAck: MessageClass<pb.OfflineSystemAwardAck>;
    HorseActivateReq: MessageClass<pb.HorseActivateReq>;
    HorseActivateAck: MessageClass<pb.HorseActivateAck>;
    HorseUpgradeReq: MessageClass<pb.HorseUpgradeReq>;
    HorseUpgradeAck: MessageClass<pb.HorseUpgradeAck>;
    HorseLoadReq: MessageClass<pb.HorseLoadReq>;
    HorseLoadAck: MessageClass<pb.HorseLoadAck>;
    FiveLotterLoadReq: MessageClass<pb.FiveLotterLoadReq>;
    FiveLotterLoadAck: MessageClass<pb.FiveLotterLoadAck>;
    FiveLotterRefreshReq: MessageClass<pb.FiveLotterRefreshReq>;
    FiveLotterRefreshAck: MessageClass<pb.FiveLotterRefreshAck>;
    FiveLotterRewardReq: MessageClass<pb.FiveLotterRewardReq>;
    FiveLotterRewardAck: MessageClass<pb.FiveLotterRewardAck>;
    FiveLotterReq: MessageClass<pb.FiveLotterReq>;
    FiveLotterAck: MessageClass<pb.FiveLotterAck>;
    ClubFirstInfoReq: MessageClass<pb.ClubFirstInfoReq>;
    ClubFirstInfoAck: MessageClass<pb.ClubFirstInfoAck>;
    ClubSecondInfoReq: MessageClass<pb.ClubSecondInfoReq>;
    ClubSecondInfoAck: MessageClass<pb.ClubSecondInfoAck>;
    ClubSelectReq: MessageClass<pb.ClubSelectReq>;
    ClubSelectAck: MessageClass<pb.ClubSelectAck>;
    ClubGetBeautyReq: MessageClass<pb.ClubGetBeautyReq>;
    ClubGetBeautyAck: MessageClass<pb.ClubGetBeautyAck>;
    LoadGrowingRoadReq: MessageClass<pb.LoadGrowingRoadReq>;
    LoadGrowingRoadAck: MessageClass<pb.LoadGrowingRoadAck>;
    GrowingRoadAwardReq: MessageClass<pb.GrowingRoadAwardReq>;
    GrowingRoadAwardAck: MessageClass<pb.GrowingRoadAwardAck>;
    GrowingRoadNtf: MessageClass<pb.GrowingRoadNtf>;
    GrowingRoadFightNtf: MessageClass<pb.GrowingRoadFightNtf>;
    LoadHuntTaskReq: MessageClass<pb.LoadHuntTaskReq>;
    LoadHuntTaskAck: MessageClass<pb.LoadHuntTaskAck>;
    HuntTaskAwardReq: MessageClass<pb.HuntTaskAwardReq>;
    HuntTaskAwardAck: MessageClass<pb.HuntTaskAwardAck>;
    RefreshHuntTaskReq: MessageClass<pb.RefreshHuntTaskReq>;
    RefreshHuntTaskAck: MessageClass<pb.RefreshHuntTaskAck>;
    AcceptHuntTaskReq: MessageClass<pb.AcceptHuntTaskReq>;
    AcceptHuntTaskAck: MessageClass<pb.AcceptHuntTaskAck>;
    HuntTaskNtf: MessageClass<pb.HuntTaskNtf>;
    VeinLoadReq: MessageClass<pb.VeinLoadReq>;
    VeinLoadAck: MessageClass<pb.VeinLoadAck>;
    VeinActivateReq: MessageClass<pb.VeinActivateReq>;
    VeinActivateAck: MessageClass<pb.VeinActivateAck>;
    VeinUpgradeReq: MessageClass<pb.VeinUpgradeReq>;
    VeinUpgradeAck: MessageClass<pb.VeinUpgradeAck>;
    VeinSkillSequenceReq: MessageClass<pb.VeinSkillSequenceReq>;
    VeinSkillSequenceAck: MessageClass<pb.VeinSkillSequenceAck>;
    DailyTaskLoadReq: MessageClass<pb.DailyTaskLoadReq>;
    DailyTaskLoadAck: MessageClass<pb.DailyTaskLoadAck>;
    DailyTaskPickupBoxReq: MessageClass<pb.DailyTaskPickupBoxReq>;
    DailyTaskPickupBoxAck: MessageClass<pb.DailyTaskPickupBoxAck>;
    DailyTaskPickupReq: MessageClass<pb.DailyTaskPickupReq>;
    DailyTaskPickupAck: MessageClass<pb.DailyTaskPickupAck>;
    DailyTaskNtf: MessageClass<pb.DailyTaskNtf>;
    ShopFastBuyReq: MessageClass<pb.ShopFastBuyReq>;
    ShopFastBuyAck: MessageClass<pb.ShopFastBuyAck>;
    ShopLoadReq: MessageClass<pb.ShopLoadReq>;
    ShopLoadAck: MessageClass<pb.ShopLoadAck>;
    CommonShopBuyReq: MessageClass<pb.CommonShopBuyReq>;
    CommonShopBuyAck: MessageClass<pb.CommonShopBuyAck>;
    /**
     * The class is needed by the two list fields and by myRank in RankLoadByUserOffsetAck, all of
     * which name RankUser in the text. Renaming it means changing the key, the interface, its own
     * line and those three references together.
     */
    RankUser: MessageClass<pb.RankUser>;
    RankLoadByUserOffsetReq: MessageClass<pb.RankLoadByUserOffsetReq>;
    RankLoadByUserOffsetAck: MessageClass<pb.RankLoadByUserOffsetAck>;
    SurpriseTakeReq: MessageClass<pb.SurpriseTakeReq>;
    SurpriseTakeAck: MessageClass<pb.SurpriseTakeAck>;
    MRankLoadReq: MessageClass<pb.MRankLoadReq>;
    MRankLoadAck: MessageClass<pb.MRankLoadAck>;
    MRankUpgradeReq: MessageClass<pb.MRankUpgradeReq>;
    MRankUpgradeAck: MessageClass<pb.MRankUpgradeAck>;
    MRankDailyAwardTakeReq: MessageClass<pb.MRankDailyAwardTakeReq>;
    MRankDailyAwardTakeAck: MessageClass<pb.MRankDailyAwardTakeAck>;
    MRankIntergralAwardTakeReq: MessageClass<pb.MRankIntergralAwardTakeReq>;
    MRankIntergralAwardTakeAck: MessageClass<pb.MRankIntergralAwardTakeAck>;
    MRankLoadIntegralPointRankReq: MessageClass<pb.MRankLoadIntegralPointRankReq>;
    MRankLoadIntegralPointRankAck: MessageClass<pb.MRankLoadIntegralPointRankAck>;
    BelleLoadReq: MessageClass<pb.BelleLoadReq>;
    BelleLoadAck: MessageClass<pb.BelleLoadAck>;
    BelleUpgradeReq: MessageClass<pb.BelleUpgradeReq>;
    BelleUpgradeAck: MessageClass<pb.BelleUpgradeAck>;
    BelleTapReq: MessageClass<pb.BelleTapReq>;
    BelleTapAck: MessageClass<pb.BelleTapAck>;
    BelleEventReq: MessageClass<pb.BelleEventReq>;
    BelleEventAck: MessageClass<pb.BelleEventAck>;
    BelleMoodAwardReq: MessageClass<pb.BelleMoodAwardReq>;
    BelleMoodAwardAck: MessageClass<pb.BelleMoodAwardAck>;
    BelleTaskCollectReq: MessageClass<pb.BelleTaskCollectReq>;
    BelleTaskCollectAck: MessageClass<pb.BelleTaskCollectAck>;
    BelleOpenReq: MessageClass<pb.BelleOpenReq>;
    BelleOpenAck: MessageClass<pb.BelleOpenAck>;
    BelleLoadMCEventReq: MessageClass<pb.BelleLoadMCEventReq>;
    BelleLoadMCEventAck: MessageClass<pb.BelleLoadMCEventAck>;
    BelleMCAwardEventReq: MessageClass<pb.BelleMCAwardEventReq>;
    BelleMCAwardEventAck: MessageClass<pb.BelleMCAwardEventAck>;
    BelleRandomMCEventReq: MessageClass<pb.BelleRandomMCEventReq>;
    BelleRandomMCEventAck: MessageClass<pb.BelleRandomMCEventAck>;
    PocketLoadReq: MessageClass<pb.PocketLoadReq>;
    PocketLoadAck: MessageClass<pb.PocketLoadAck>;
    PocketMigrateReq: MessageClass<pb.PocketMigrateReq>;
    PocketMigrateAck: MessageClass<pb.PocketMigrateAck>;
    PocketChangeNtf: MessageClass<pb.PocketChangeNtf>;
    PuzzleLoadReq: MessageClass<pb.PuzzleLoadReq>;
    PuzzleLoadAck: MessageClass<pb.PuzzleLoadAck>;
    PuzzleActiveReq: MessageClass<pb.PuzzleActiveReq>;
    PuzzleActiveAck: MessageClass<pb.PuzzleActiveAck>;
    PuzzleGetAwardReq: MessageClass<pb.PuzzleGetAwardReq>;
    PuzzleGetAwardAck: MessageClass<pb.PuzzleGetAwardAck>;
    HeroTransformReq: MessageClass<pb.HeroTransformReq>;
    HeroTransformAck: MessageClass<pb.HeroTransformAck>;
    LoadHeroTransformReq: MessageClass<pb.LoadHeroTransformReq>;
    LoadHeroTransformAck: MessageClass<pb.LoadHeroTransformAck>;
    SignReq: MessageClass<pb.SignReq>;
    SignAck: MessageClass<pb.SignAck>;
    ExtraSignReq: MessageClass<pb.ExtraSignReq>;
    ExtraSignAck: MessageClass<pb.ExtraSignAck>;
    Sign7DayReq: MessageClass<pb.Sign7DayReq>;
    Sign7DayAck: MessageClass<pb.Sign7DayAck>;
    Sign7DayRewardNtf: MessageClass<pb.Sign7DayRewardNtf>;
    RechargeSignLoadReq: MessageClass<pb.RechargeSignLoadReq>;
    RechargeSignLoadAck: MessageClass<pb.RechargeSignLoadAck>;
    RechargeSignReq: MessageClass<pb.RechargeSignReq>;
    RechargeSignAck: MessageClass<pb.RechargeSignAck>;
    ArtBookActivityApplyGetReq: MessageClass<pb.ArtBookActivityApplyGetReq>;
    ArtBookActivityApplyGetAck: MessageClass<pb.ArtBookActivityApplyGetAck>;
    ArtBookActivityInfosReq: MessageClass<pb.ArtBookActivityInfosReq>;
    ArtBookActivityInfosAck: MessageClass<pb.ArtBookActivityInfosAck>;
    ArtBookAtInfoNtf: MessageClass<pb.ArtBookAtInfoNtf>;
    ActivityLoadReq: MessageClass<pb.ActivityLoadReq>;
    ActivityLoadAck: MessageClass<pb.ActivityLoadAck>;
    ActivitySurvyTakeReq: MessageClass<pb.ActivitySurvyTakeReq>;
    ActivitySurvyTakeAck: MessageClass<pb.ActivitySurvyTakeAck>;
    ActivityRedeemReq: MessageClass<pb.ActivityRedeemReq>;
    ActivityRedeemAck: MessageClass<pb.ActivityRedeemAck>;
    ActivityWishReq: MessageClass<pb.ActivityWishReq>;
    ActivityWishAck: MessageClass<pb.ActivityWishAck>;
    LoadServiceActivityReq: MessageClass<pb.LoadServiceActivityReq>;
    LoadServiceActivityAck: MessageClass<pb.LoadServiceActivityAck>;
    ServiceActivityAwardReq: MessageClass<pb.ServiceActivityAwardReq>;
    ServiceActivityAwardAck: MessageClass<pb.ServiceActivityAwardAck>;
    /**
     * The Ntf types share this map with requests and replies. Keys are checked as literals, so a
     * misspelt name in MessageClasses['...'] is a compile error, while a name held in a plain
     * string variable gets no such check.
     */
    ServiceActivityNtf: MessageClass<pb.ServiceActivityNtf>;
    JobTransferAcceptReq: MessageClass<pb.JobTransferAcceptReq>;
    JobTransferAcceptAck: MessageClass<pb.JobTransferAcceptAck>;
    JobTransferReq: MessageClass<pb.JobTransferReq>;
    JobTransferAck: MessageClass<pb.JobTransferAck>;
    FlyWheelActivateReq: MessageClass<pb.FlyWheelActivateReq>;
    FlyWheelActivateAck: MessageClass<pb.FlyWheelActivateAck>;
    FlyWheelWearReq: MessageClass<pb.FlyWheelWearReq>;
    FlyWheelWearAck: MessageClass<pb.FlyWheelWearAck>;
    FlyWheelSetRuneReq: MessageClass<pb.FlyWheelSetRuneReq>;
    FlyWheelSetRuneAck: MessageClass<pb.FlyWheelSetRuneAck>;
    FlyWheelChangeRuneReq: MessageClass<pb.FlyWheelChangeRuneReq>;
    FlyWheelChangeRuneAck: MessageClass<pb.FlyWheelChangeRuneAck>;
    FlyWheelComposeRuneReq: MessageClass<pb.FlyWheelComposeRuneReq>;
    FlyWheelComposeRuneAck: MessageClass<pb.FlyWheelComposeRuneAck>;
    FlyWheelStrengthMakeLvlReq: MessageClass<pb.FlyWheelStrengthMakeLvlReq>;
    FlyWheelStrengthMakeLvlAck: MessageClass<pb.FlyWheelStrengthMakeLvlAck>;
    FlyWheelFashionActivateReq: MessageClass<pb.FlyWheelFashionActivateReq>;
    FlyWheelFashionActivateAck: MessageClass<pb.FlyWheelFashionActivateAck>;
    FlyWheelFashionWearReq: MessageClass<pb.FlyWheelFashionWearReq>;
    FlyWheelFashionWearAck: MessageClass<pb.FlyWheelFashionWearAck>;
    FlyWheelFashionStrengthReq: MessageClass<pb.FlyWheelFashionStrengthReq>;
    FlyWheelFashionStrengthAck: MessageClass<pb.FlyWheelFashionStrengthAck>;
    FlyWheelFashionSetShowReq: MessageClass<pb.FlyWheelFashionSetShowReq>;
    FlyWheelFashionSetShowAck: MessageClass<pb.FlyWheelFashionSetShowAck>;
    FlyWheelMakeRuneReq: MessageClass<pb.FlyWheelMakeRuneReq>;
    FlyWheelMakeRuneAck: MessageClass<pb.FlyWheelMakeRuneAck>;
    FlyWheelDeleteRuneReq: MessageClass<pb.FlyWheelDeleteRuneReq>;
    FlyWheelDeleteRuneAck: MessageClass<pb.FlyWheelDeleteRuneAck>;
    FlyWheelStrengthRuneReq: MessageClass<pb.FlyWheelStrengthRuneReq>;
    FlyWheelStrengthRuneAck: MessageClass<pb.FlyWheelStrengthRuneAck>;
    BuyJobTokenReq: MessageClass<pb.BuyJobTokenReq>;
    BuyJobTokenAck: MessageClass<pb.BuyJobTokenAck>;
    ActivityTokenLoaderReq: MessageClass<pb.ActivityTokenLoaderReq>;
    ActivityTokenLoaderAck: MessageClass<pb.ActivityTokenLoaderAck>;
    ActivityTokenLvlBuyReq: MessageClass<pb.ActivityTokenLvlBuyReq>;
    ActivityTokenLvlBuyAck: MessageClass<pb.ActivityTokenLvlBuyAck>;
    ActivityTokenLvlRewardReq: MessageClass<pb.ActivityTokenLvlRewardReq>;
    ActivityTokenLvlRewardAck: MessageClass<pb.ActivityTokenLvlRewardAck>;
    ActivityTokenTaskDonedReq: MessageClass<pb.ActivityTokenTaskDonedReq>;
    /**
     * Doned is part of the key. The string must agree letter for letter with the record that has
     * id 3247, because a lookup under a tidier spelling would find nothing.
     */
    ActivityTokenTaskDonedAck: MessageClass<pb.ActivityTokenTaskDonedAck>;
    ActivityTokenRedDotNtf: MessageClass<pb.ActivityTokenRedDotNtf>;
    ActivityTokenLvlBuyNtf: MessageClass<pb.ActivityTokenLvlBuyNtf>;
    OnlineAwardEnterReq: MessageClass<pb.OnlineAwardEnterReq>;
    OnlineAwardEnterAck: MessageClass<pb.OnlineAwardEnterAck>;
    OnlineAwardGetReq: MessageClass<pb.OnlineAwardGetReq>;
    OnlineAwardGetAck: MessageClass<pb.OnlineAwardGetAck>;
    GetLvlAwardReq: MessageClass<pb.GetLvlAwardReq>;
    GetLvlAwardAck: MessageClass<pb.GetLvlAwardAck>;
    OnlineAwardRefreshNtf: MessageClass<pb.OnlineAwardRefreshNtf>;
    NewActPreLoadReq: MessageClass<pb.NewActPreLoadReq>;
    NewActPreLoadAck: MessageClass<pb.NewActPreLoadAck>;
    NewActPreRewardReq: MessageClass<pb.NewActPreRewardReq>;
    NewActPreRewardAck: MessageClass<pb.NewActPreRewardAck>;
    OnceMarkReq: MessageClass<pb.OnceMarkReq>;
    OnceMarkAck: MessageClass<pb.OnceMarkAck>;
    OnceMarkLoadReq: MessageClass<pb.OnceMarkLoadReq>;
    OnceMarkLoadAck: MessageClass<pb.OnceMarkLoadAck>;
    LoadOpenForecastReq: MessageClass<pb.LoadOpenForecastReq>;
    LoadOpenForecastAck: MessageClass<pb.LoadOpenForecastAck>;
    GetOpenForecastRewardReq: MessageClass<pb.GetOpenForecastRewardReq>;
    GetOpenForecastRewardAck: MessageClass<pb.GetOpenForecastRewardAck>;
    GetOpenForecastBoxReq: MessageClass<pb.GetOpenForecastBoxReq>;
    GetOpenForecastBoxAck: MessageClass<pb.GetOpenForecastBoxAck>;
    OpenForecastNtf: MessageClass<pb.OpenForecastNtf>;
    SevenTargetLoadReq: MessageClass<pb.SevenTargetLoadReq>;
    SevenTargetLoadAck: MessageClass<pb.SevenTargetLoadAck>;
    SevenTargetGetRewardReq: MessageClass<pb.SevenTargetGetRewardReq>;
    SevenTargetGetRewardAck: MessageClass<pb.SevenTargetGetRewardAck>;
    FreeFashionLoadReq: MessageClass<pb.FreeFashionLoadReq>;
    FreeFashionLoadAck: MessageClass<pb.FreeFashionLoadAck>;
    FreeFashionGetReq: MessageClass<pb.FreeFashionGetReq>;
    FreeFashionGetAck: MessageClass<pb.FreeFashionGetAck>;
    SevenTargetRewardInfoReq: MessageClass<pb.SevenTargetRewardInfoReq>;
    SevenTargetRewardInfoAck: MessageClass<pb.SevenTargetRewardInfoAck>;
    SevenTargetRewardReq: MessageClass<pb.SevenTargetRewardReq>;
    SevenTargetRewardAck: MessageClass<pb.SevenTargetRewardAck>;
    SevenGoalHelpLoadReq: MessageClass<pb.SevenGoalHelpLoadReq>;
    SevenGoalHelpLoadAck: MessageClass<pb.SevenGoalHelpLoadAck>;
    SevenGoalHelpBuyReq: MessageClass<pb.SevenGoalHelpBuyReq>;
    SevenGoalHelpBuyAck: MessageClass<pb.SevenGoalHelpBuyAck>;
    SevenGoalHelpNtf: MessageClass<pb.SevenGoalHelpNtf>;
    Recharge7DayLoadReq: MessageClass<pb.Recharge7DayLoadReq>;
    Recharge7DayLoadAck: MessageClass<pb.Recharge7DayLoadAck>;
    ServerOpenGiftPackLoadReq: MessageClass<pb.ServerOpenGiftPackLoadReq>;
    ServerOpenGiftPackLoadAck: MessageClass<pb.ServerOpenGiftPackLoadAck>;
    ServerOpenGiftPackBuyReq: MessageClass<pb.ServerOpenGiftPackBuyReq>;
    /**
     * Keys follow the order of the lines in the text, which makes the two easy to compare, but the
     * order carries no meaning for the type: properties are looked up by name.
     */
    ServerOpenGiftPackBuyAck: MessageClass<pb.ServerOpenGiftPackBuyAck>;
  }
}

/**
 * Each line is a name, an optional `=id`, then fields. A bare field is a number; `:s` is string,
 * `:b` boolean, `:l` bigint, `:%` a number map, and a message name an optional nested message. A
 * leading `*` makes a list and `%` a map of what follows. So `ActivityLoadAck=2211
 * confs:*ActivityInfo data:%ActivityData` gives ActivityInfo[] and Map<number, ActivityData>.
 * References may point forward, as ActivityProgress does to ActivityStep, so names can be resolved
 * only after all lines are read. Fields carry no numbers, so their listed order is the only
 * position information and should not be rearranged.
 */
export const events = `ActivityProgress count total createTime lastTime lists:*ActivityStep props:*PropInfo extends:s derivatives:%
ActivityStep type index createTime count picked
TurntableInvestLog nickname:s rate
UserHuntTask status finishCount process refreshTimes sweepCount
ActivityConditionInfo doneConditions:*Condition desc:s awards:*Item mainIcon:s icon:s title:s
ActivitySurveyInfo doneConditions:*Condition desc:s link:s awards:*Item
ActivityWishInfo wishNum cost:Item totalRewards:*Item
ActivityInfo id type uiType title:s desc:s icon:s banner:s timeType startTime endTime timeValues:* order joinConditions:*Condition dynamicValues:* conditions:*ActivityConditionInfo survey:*ActivitySurveyInfo wish:*ActivityWishInfo
ActivityData status:% conditions:%
AdminUserOpReq=80
AdminUserOpAck=81
RedPointNtf=82
UserDailyNtf=83 loginDays
UserInvitationLoadReq=85
UserInvitationLoadAck=86
UserInvitationPickupRewardReq=87
UserInvitationPickupRewardAck=88
UserWxShareLoadReq=89
UserWxShareLoadAck=90
UserWxSharePickupRewardReq=91
UserWxSharePickupRewardAck=92
TaskDoneReq=122 taskId
TaskDoneAck=123 OpenTime:% awards:Goods
AiActivityLoadReq=430
AiActivityLoadAck=431 confs:*AiActivityConf
AiActivityConf id type uiType title:s desc:s icon:s banner:s bannerInner:s help:s timeType startTime endTime timeValues:* order joinConditions:*Condition dynamicValues:*s tips:s showUI:s imageTitle:s templateId itemIcon:s bigItems:s bigItems2:s items:s items2:s items3:s items4:s items5:s items6:s items7:s exValues:s exValues2:s exValues3:s exValues4:s exValues5:s exValues6:s exValues7:s exValues8:s exValues9:s exData:s exDescs:s
AiActivityRedeemReq=432
AiActivityRedeemAck=433
AiActivityGetJoinReq=435
AiActivityGetJoinAck=436
AiActivityJoinReq=437
AiActivityJoinAck=438
ActivityChangedNtf=439 reloadAll:b
AiActivityConditionChangeNtf=440 activityId myActivity:ActivityProgress
AiActivityGoodsChangeNtf=441 goods:Goods
AiActivityTimeActiveReq=442
AiActivityTimeActiveAck=443
ConquerLoadReq=450
ConquerLoadAck=451
ConquerDoneReq=452
ConquerDoneAck=453
ConquerGuidedRpt=455
QuickSweepCopyReq=474
QuickSweepCopyAck=475
LoadOfflineSystemReq=476
LoadOfflineSystemAck=477
OfflineSystemAwardReq=478
OfflineSystemAwardAck=479
HorseActivateReq=480
HorseActivateAck=481
HorseUpgradeReq=482
HorseUpgradeAck=483
HorseLoadReq=484
HorseLoadAck=485
FiveLotterLoadReq=490
FiveLotterLoadAck=491
FiveLotterRefreshReq=492
FiveLotterRefreshAck=493
FiveLotterRewardReq=494
FiveLotterRewardAck=495
FiveLotterReq=496
FiveLotterAck=497
ClubFirstInfoReq=550
ClubFirstInfoAck=551
ClubSecondInfoReq=552
ClubSecondInfoAck=553
ClubSelectReq=554
ClubSelectAck=555
ClubGetBeautyReq=556
ClubGetBeautyAck=557
LoadGrowingRoadReq=560
LoadGrowingRoadAck=561
GrowingRoadAwardReq=562
GrowingRoadAwardAck=563
GrowingRoadNtf=564
GrowingRoadFightNtf=565
LoadHuntTaskReq=570
LoadHuntTaskAck=571
HuntTaskAwardReq=572
HuntTaskAwardAck=573
RefreshHuntTaskReq=574
RefreshHuntTaskAck=575
AcceptHuntTaskReq=576
AcceptHuntTaskAck=577
HuntTaskNtf=578 userHuntTask:UserHuntTask
VeinLoadReq=600
VeinLoadAck=601
VeinActivateReq=602
VeinActivateAck=603
VeinUpgradeReq=604
VeinUpgradeAck=605
VeinSkillSequenceReq=606
VeinSkillSequenceAck=607
DailyTaskLoadReq=610
DailyTaskLoadAck=611
DailyTaskPickupBoxReq=612
DailyTaskPickupBoxAck=613
DailyTaskPickupReq=614
DailyTaskPickupAck=615
DailyTaskNtf=616 points finalRewardGetId:*
ShopFastBuyReq=620
ShopFastBuyAck=621
ShopLoadReq=622
ShopLoadAck=623
CommonShopBuyReq=624
CommonShopBuyAck=625
RankUser rank id serverId name:s guildName:s avatar:s vipLevel score:l combat:l lvl gender display:DisplayNtf
RankLoadByUserOffsetReq=1396 type subType startCount:*
RankLoadByUserOffsetAck=1397 data:*RankUser myRank:RankUser topThree:*RankUser
SurpriseTakeReq=1471
SurpriseTakeAck=1472
MRankLoadReq=1730
MRankLoadAck=1731
MRankUpgradeReq=1732
MRankUpgradeAck=1733
MRankDailyAwardTakeReq=1734
MRankDailyAwardTakeAck=1735
MRankIntergralAwardTakeReq=1736
MRankIntergralAwardTakeAck=1737
MRankLoadIntegralPointRankReq=1738
MRankLoadIntegralPointRankAck=1739
BelleLoadReq=1790
BelleLoadAck=1791
BelleUpgradeReq=1792
BelleUpgradeAck=1793
BelleTapReq=1794
BelleTapAck=1795
BelleEventReq=1796
BelleEventAck=1797
BelleMoodAwardReq=1798
BelleMoodAwardAck=1799
BelleTaskCollectReq=1800
BelleTaskCollectAck=1801
BelleOpenReq=1802
BelleOpenAck=1803
BelleLoadMCEventReq=1804
BelleLoadMCEventAck=1805
BelleMCAwardEventReq=1806
BelleMCAwardEventAck=1807
BelleRandomMCEventReq=1808
BelleRandomMCEventAck=1809
PocketLoadReq=1820
PocketLoadAck=1821
PocketMigrateReq=1822
PocketMigrateAck=1823
PocketChangeNtf=1824
PuzzleLoadReq=1831
PuzzleLoadAck=1832
PuzzleActiveReq=1833
PuzzleActiveAck=1834
PuzzleGetAwardReq=1835
PuzzleGetAwardAck=1836
HeroTransformReq=1851
HeroTransformAck=1852
LoadHeroTransformReq=1853
LoadHeroTransformAck=1854
SignReq=1870
SignAck=1871
ExtraSignReq=1872
ExtraSignAck=1873
Sign7DayReq=1874
Sign7DayAck=1875
Sign7DayRewardNtf=1876 signStatus:%
RechargeSignLoadReq=1877
RechargeSignLoadAck=1878
RechargeSignReq=1879
RechargeSignAck=1880
ArtBookActivityApplyGetReq=2100
ArtBookActivityApplyGetAck=2101
ArtBookActivityInfosReq=2102
ArtBookActivityInfosAck=2103
ArtBookAtInfoNtf=2104
ActivityLoadReq=2210 reloadAll:b
ActivityLoadAck=2211 confs:*ActivityInfo data:%ActivityData
ActivitySurvyTakeReq=2212 activityId surveyIndex
ActivitySurvyTakeAck=2213 activityId surveyIndex
ActivityRedeemReq=2214 activityId index
ActivityRedeemAck=2215 activityId index goods:Goods
ActivityWishReq=2216 type
ActivityWishAck=2217 goodsChanges:Goods
LoadServiceActivityReq=2250
LoadServiceActivityAck=2251
ServiceActivityAwardReq=2252
ServiceActivityAwardAck=2253
ServiceActivityNtf=2254 activityId:*
JobTransferAcceptReq=3200
JobTransferAcceptAck=3201
JobTransferReq=3202
JobTransferAck=3203
FlyWheelActivateReq=3204
FlyWheelActivateAck=3205
FlyWheelWearReq=3208
FlyWheelWearAck=3209
FlyWheelSetRuneReq=3210
FlyWheelSetRuneAck=3211
FlyWheelChangeRuneReq=3212
FlyWheelChangeRuneAck=3213
FlyWheelComposeRuneReq=3214
FlyWheelComposeRuneAck=3215
FlyWheelStrengthMakeLvlReq=3216
FlyWheelStrengthMakeLvlAck=3217
FlyWheelFashionActivateReq=3218
FlyWheelFashionActivateAck=3219
FlyWheelFashionWearReq=3220
FlyWheelFashionWearAck=3221
FlyWheelFashionStrengthReq=3222
FlyWheelFashionStrengthAck=3223
FlyWheelFashionSetShowReq=3224
FlyWheelFashionSetShowAck=3225
FlyWheelMakeRuneReq=3226
FlyWheelMakeRuneAck=3227
FlyWheelDeleteRuneReq=3228
FlyWheelDeleteRuneAck=3229
FlyWheelStrengthRuneReq=3230
FlyWheelStrengthRuneAck=3231
BuyJobTokenReq=3232
BuyJobTokenAck=3233
ActivityTokenLoaderReq=3240
ActivityTokenLoaderAck=3241 endUnix lvl advanced exp round lvlRewardStat:% taskStat:%
ActivityTokenLvlBuyReq=3242 lvl
ActivityTokenLvlBuyAck=3243 goodsChanges:Goods
ActivityTokenLvlRewardReq=3244 lvl
ActivityTokenLvlRewardAck=3245 goodsChanges:Goods
ActivityTokenTaskDonedReq=3246 id
ActivityTokenTaskDonedAck=3247 goodsChanges:Goods lvl exp taskStat:%
ActivityTokenRedDotNtf=3248 redType:%
ActivityTokenLvlBuyNtf=3249 tableId lvl
OnlineAwardEnterReq=4180
OnlineAwardEnterAck=4181
OnlineAwardGetReq=4182
OnlineAwardGetAck=4183
GetLvlAwardReq=4184
GetLvlAwardAck=4185
OnlineAwardRefreshNtf=4192 awardFinishId countTaskOne countTaskThree
NewActPreLoadReq=5637
NewActPreLoadAck=5638
NewActPreRewardReq=5639
NewActPreRewardAck=5640
OnceMarkReq=6690
OnceMarkAck=6691
OnceMarkLoadReq=6692
OnceMarkLoadAck=6693
LoadOpenForecastReq=6694
LoadOpenForecastAck=6695
GetOpenForecastRewardReq=6696
GetOpenForecastRewardAck=6697
GetOpenForecastBoxReq=6698
GetOpenForecastBoxAck=6699
OpenForecastNtf=6700
SevenTargetLoadReq=6710
SevenTargetLoadAck=6711
SevenTargetGetRewardReq=6712
SevenTargetGetRewardAck=6713
FreeFashionLoadReq=6716
FreeFashionLoadAck=6717 ids:* can_ids:*
FreeFashionGetReq=6718
FreeFashionGetAck=6719
SevenTargetRewardInfoReq=6720
SevenTargetRewardInfoAck=6721
SevenTargetRewardReq=6722
SevenTargetRewardAck=6723
SevenGoalHelpLoadReq=6800
SevenGoalHelpLoadAck=6801
SevenGoalHelpBuyReq=6802
SevenGoalHelpBuyAck=6803
SevenGoalHelpNtf=6804 goodsChanges:Goods
Recharge7DayLoadReq=6807
Recharge7DayLoadAck=6808
ServerOpenGiftPackLoadReq=6816
ServerOpenGiftPackLoadAck=6817
ServerOpenGiftPackBuyReq=6818
ServerOpenGiftPackBuyAck=6819`;
