// Made by tools/generate.ts from proto/growth.proto.
declare module '../pb' {
  // Merges into the pb namespace of '../pb' instead of replacing it. Base types such as Message,
  // Request, Hero, Goods, Partner, Gossip and MilitaryStatus are used below without being declared
  // here, so they have to resolve from that module. Everything in this block is erased at compile
  // time; at run time the schema string at the end is what remains. An interface, its
  // MessageClasses entry and its schema line therefore have to change together, and the compiler
  // cannot check the string against the other two.
  namespace pb {
    // Element type of ArtifactSummonLogNtf.logs. Its schema line has no "=number", so it has no
    // message id of its own and travels inside another message. It pairs a nickname with an item
    // and has no time field, unlike ArtifactSummonRecord. The schema writes nickname as
    // "nickname:s", where the s suffix gives string, while the bare itemId becomes number.
    interface ArtifactSummonLog extends Message { nickname: string; itemId: number }
    // Another entry without a message id. The same shape is used in two places: as the elements of
    // LoadAchieveAck.achieveList, and as the single achieveItem in GetAchieveRewardAck. A field
    // added here shows up in both replies. The three fields are bare names in the schema, so all
    // of them are plain numbers, and the type does not restrict which status values can occur.
    interface AchieveItem extends Message { achieveType: number; achieveId: number; status: number }
    // The type argument ties a request to its reply: code that sends a LoadLegendEquipReq can have
    // the result typed as LoadLegendEquipAck without a cast. The numeric ids, 230 and 231 for this
    // pair, are not part of the types and appear only in the schema string. Where a Req below
    // extends Message instead, no such reply type is declared for it.
    interface LoadLegendEquipReq extends Request<LoadLegendEquipAck> {}
    // An interface without members of its own has the same structure as Message. TypeScript
    // compares by structure, so the compiler accepts any message where this Ack is expected, and
    // swapping two such Acks by mistake raises no error. Tell them apart by their entry in
    // MessageClasses or by id, not by relying on the type checker.
    interface LoadLegendEquipAck extends Message {}
    interface UpdateLegendEquipReq extends Request<UpdateLegendEquipAck> {}
    interface UpdateLegendEquipAck extends Message {}
    // No request here names this message as its reply type, so it has to be handled by whoever
    // listens for it and not by awaiting a call. The schema writes "heroes:*Hero", where the star
    // makes a list, so the field is an array and not optional. Several heroes can arrive in one
    // message, and a handler should loop instead of reading the first element.
    interface HeroChangeNtf extends Message { heroes: Hero[] }
    interface MedalEnterListReq extends Request<MedalEnterListAck> {}
    interface MedalEnterListAck extends Message {}
    interface MedalInfoReq extends Request<MedalInfoAck> {}
    interface MedalInfoAck extends Message {}
    interface MedalLevelUpReq extends Request<MedalLevelUpAck> {}
    interface MedalLevelUpAck extends Message {}
    interface MedalWearReq extends Request<MedalWearAck> {}
    interface MedalWearAck extends Message {}
    // Names ending in Ntf extend plain Message throughout this list, and no Request type argument
    // refers to one. A Ntf therefore has no typed link to a request, even when its id follows
    // directly, as 266 does here after MedalWearAck at 265.
    interface MedalNtf extends Message {}
    interface MagicActivateReq extends Request<MagicActivateAck> {}
    interface MagicActivateAck extends Message {}
    interface MagicLoadReq extends Request<MagicLoadAck> {}
    interface MagicLoadAck extends Message {}
    interface LoadAncientStoneReq extends Request<LoadAncientStoneAck> {}
    interface LoadAncientStoneAck extends Message {}
    interface DevoteSoulDebrisReq extends Request<DevoteSoulDebrisAck> {}
    interface DevoteSoulDebrisAck extends Message {}
    interface AncientStoneStatusNtf extends Message {}
    interface GetNewbieRewardReq extends Request<GetNewbieRewardAck> {}
    interface GetNewbieRewardAck extends Message {}
    interface ConditionRewardStartReq extends Request<ConditionRewardStartAck> {}
    interface ConditionRewardStartAck extends Message {}
    interface LoadAchieveReq extends Request<LoadAchieveAck> {}
    // The widest of the achievement replies: three totals plus the full list. The schema line
    // gives names without field numbers, so the order achievePoint, achieveTowerLvl,
    // achieveCombat, achieveList is the only positional information it carries. Keep the order
    // there in step with the proto definition when a field is added. The later achievement replies
    // repeat some of these fields by the same names, so state filled from this message can be
    // updated from them.
    interface LoadAchieveAck extends Message { achievePoint: number; achieveTowerLvl: number; achieveCombat: number; achieveList: AchieveItem[] }
    // index is a bare number, and AchieveItem has no field called index. The types do not say
    // whether it matches achieveId, achieveType or a position in achieveList, so check the sender
    // or the proto before passing one of those. All three would compile.
    interface GetAchieveRewardReq extends Request<GetAchieveRewardAck> { index: number }
    // achieveItem and goodsChanges are optional because each is a single nested message, which may
    // be absent; the number achievePoint is not optional. The same split holds for the other
    // interfaces here: single nested messages carry the question mark, while numbers, booleans,
    // strings, lists and maps do not. Just one AchieveItem comes back, not the list, so a holder
    // of achieveList has to find and replace the matching element itself.
    interface GetAchieveRewardAck extends Message { achieveItem?: AchieveItem; goodsChanges?: Goods; achievePoint: number }
    interface UpgradeAchieveTowerReq extends Request<UpgradeAchieveTowerAck> {}
    // Carries three of the four fields of LoadAchieveAck, leaving out achieveList, and adds
    // goodsChanges. The three numbers can be copied over the loaded values, but the list has to be
    // kept from the earlier load, since assigning this whole object in its place would lose it.
    interface UpgradeAchieveTowerAck extends Message { achieveTowerLvl: number; goodsChanges?: Goods; achievePoint: number; achieveCombat: number }
    interface GetAchievePropDetailReq extends Request<GetAchievePropDetailAck> {}
    // The schema type "%" stands for a number-to-number map, and this is the one place in the list
    // that uses it. The value is a real Map, so read it with get and a numeric key: get(3) can
    // find an entry, while get('3') or propDetail[3] cannot. JSON.stringify turns a Map into {},
    // so convert it with Object.fromEntries or spread the entries before logging or saving it.
    interface GetAchievePropDetailAck extends Message { propDetail: Map<number, number> }
    interface BeautyLoadReq extends Request<BeautyLoadAck> {}
    interface BeautyLoadAck extends Message {}
    interface BeautyActivateReq extends Request<BeautyActivateAck> {}
    interface BeautyActivateAck extends Message {}
    interface TrailerLoadReq extends Request<TrailerLoadAck> {}
    interface TrailerLoadAck extends Message {}
    interface RoleUpgradeQualityReq extends Request<RoleUpgradeQualityAck> {}
    // The field is called user but its type is Hero, the same type as the elements of
    // HeroChangeNtf.heroes. Both user and goodsChanges can be undefined, while quality is a plain
    // number beside them, so the new quality can be read without first checking user.
    interface RoleUpgradeQualityAck extends Message { user?: Hero; goodsChanges?: Goods; quality: number }
    interface RoleStrenReq extends Request<RoleStrenAck> {}
    interface RoleStrenAck extends Message {}
    interface MissionDoneReq extends Request<MissionDoneAck> {}
    interface MissionDoneAck extends Message {}
    interface MissionLoadReq extends Request<MissionLoadAck> {}
    interface MissionLoadAck extends Message {}
    interface FashionActivateReq extends Request<FashionActivateAck> {}
    interface FashionActivateAck extends Message {}
    interface FashionChangeReq extends Request<FashionChangeAck> {}
    interface FashionChangeAck extends Message {}
    interface FashionStrengthReq extends Request<FashionStrengthAck> {}
    interface FashionStrengthAck extends Message {}
    interface FashionListReq extends Request<FashionListAck> {}
    interface FashionListAck extends Message {}
    interface FashionSetShowReq extends Request<FashionSetShowAck> {}
    interface FashionSetShowAck extends Message {}
    interface BondLoadReq extends Request<BondLoadAck> {}
    interface BondLoadAck extends Message {}
    interface BondActivateReq extends Request<BondActivateAck> {}
    interface BondActivateAck extends Message {}
    interface GoalLoadReq extends Request<GoalLoadAck> {}
    interface GoalLoadAck extends Message {}
    interface GoalAwardReq extends Request<GoalAwardAck> {}
    interface GoalAwardAck extends Message {}
    interface GoalDailyNtf extends Message {}
    // The name has no Goal prefix, yet its ids 1636 and 1637 lie between GoalDailyNtf at 1635 and
    // CrossGoalStageReq at 1638. Adding a goal message by counting on from 1635 would collide with
    // this pair.
    interface GetServerInfoReq extends Request<GetServerInfoAck> {}
    interface GetServerInfoAck extends Message {}
    interface CrossGoalStageReq extends Request<CrossGoalStageAck> {}
    interface CrossGoalStageAck extends Message {}
    interface PatrolLoadReq extends Request<PatrolLoadAck> {}
    interface PatrolLoadAck extends Message {}
    interface PatrolSearchReq extends Request<PatrolSearchAck> {}
    interface PatrolSearchAck extends Message {}
    interface PatrolLoadRecordReq extends Request<PatrolLoadRecordAck> {}
    interface PatrolLoadRecordAck extends Message {}
    interface PatrolEnterReq extends Request<PatrolEnterAck> {}
    interface PatrolEnterAck extends Message {}
    // The one name here that ends in Rpt. It extends Message, so it declares no reply type, and no
    // PatrolHelpAck exists to wait for. PatrolHelpNtf has the next id, 1660 after 1659, but
    // nothing in the types links the two.
    interface PatrolHelpRpt extends Message {}
    interface PatrolHelpNtf extends Message {}
    interface PatrolJoinTeamReq extends Request<PatrolJoinTeamAck> {}
    interface PatrolJoinTeamAck extends Message {}
    // Joining a team involves three separate messages: the request at 1661, its typed reply at
    // 1662 and this one at 1663. Awaiting the Ack does not consume the Ntf, so code that needs
    // both has to handle both. The kick messages follow the same layout at 1664 to 1666.
    interface PatrolJoinTeamNtf extends Message {}
    interface PatrolKickTeamReq extends Request<PatrolKickTeamAck> {}
    interface PatrolKickTeamAck extends Message {}
    interface PatrolKickTeamNtf extends Message {}
    interface PatrolLoadRevengeReq extends Request<PatrolLoadRevengeAck> {}
    interface PatrolLoadRevengeAck extends Message {}
    interface PatrolEndNtf extends Message {}
    interface PatrolLoadRankReq extends Request<PatrolLoadRankAck> {}
    interface PatrolLoadRankAck extends Message {}
    // Part of the patrol run of ids, 1651 to 1676, although the name starts with Receive. A search
    // or filter on the prefix Patrol misses this pair and the rank award pair below, which
    // together take 1672 to 1675.
    interface ReceivePatrolDailyAwardReq extends Request<ReceivePatrolDailyAwardAck> {}
    interface ReceivePatrolDailyAwardAck extends Message {}
    interface ReceivePatrolRankAwardReq extends Request<ReceivePatrolRankAwardAck> {}
    interface ReceivePatrolRankAwardAck extends Message {}
    interface PatrolLoseNtf extends Message {}
    interface EmperorLoadReq extends Request<EmperorLoadAck> {}
    interface EmperorLoadAck extends Message {}
    interface EmperorActivateConditionReq extends Request<EmperorActivateConditionAck> {}
    interface EmperorActivateConditionAck extends Message {}
    interface EmperorUpStarReq extends Request<EmperorUpStarAck> {}
    interface EmperorUpStarAck extends Message {}
    // Separate from the general achievement messages: this pair uses ids 1706 and 1707, while
    // LoadAchieveReq and its reply use 1265 and 1266. The reply here is not a LoadAchieveAck, so
    // achieveList and the totals must not be read from it.
    interface EmperorAchieveLoadReq extends Request<EmperorAchieveLoadAck> {}
    interface EmperorAchieveLoadAck extends Message {}
    interface EmperorAchieveDoneReq extends Request<EmperorAchieveDoneAck> {}
    interface EmperorAchieveDoneAck extends Message {}
    interface HierarchyInfoReq extends Request<HierarchyInfoAck> {}
    interface HierarchyInfoAck extends Message {}
    interface HierarchyGetAwardReq extends Request<HierarchyGetAwardAck> {}
    interface HierarchyGetAwardAck extends Message {}
    interface HierarchyLevelUpReq extends Request<HierarchyLevelUpAck> {}
    interface HierarchyLevelUpAck extends Message {}
    interface HierarchyTableInfoReq extends Request<HierarchyTableInfoAck> {}
    interface HierarchyTableInfoAck extends Message {}
    interface IngotCardUpLoadReq extends Request<IngotCardUpLoadAck> {}
    interface IngotCardUpLoadAck extends Message {}
    // Extends Message and not Request, and no IngotCardExpireAck is declared. Id 2553, one above
    // its own 2552, already belongs to IngotCardGetFreeCardReq, so a reply cannot be assumed to
    // sit at the next number. Code that sends this has no typed result to wait for.
    interface IngotCardExpireReq extends Message {}
    interface IngotCardGetFreeCardReq extends Request<IngotCardGetFreeCardAck> {}
    interface IngotCardGetFreeCardAck extends Message {}
    interface IngotCardUseChargeNtf extends Message {}
    interface IngotCardNewChargeNtf extends Message {}
    interface IngotCardRechargeNumNtf extends Message {}
    interface PayBigGiftGetReq extends Request<PayBigGiftGetAck> {}
    interface PayBigGiftGetAck extends Message {}
    interface PayBigGiftNtf extends Message {}
    // Differs from PayBigGiftNtf in name and id, 2603 against 2602, and not in structure. A
    // handler registered for the wrong one of the two still compiles, so check the name when
    // wiring listeners.
    interface PayBigGiftPayNtf extends Message {}
    interface GuildZSelfNumNtf extends Message {}
    interface GuildZLogoCheckReq extends Request<GuildZLogoCheckAck> {}
    interface GuildZLogoCheckAck extends Message {}
    interface GuildZGetNumReq extends Request<GuildZGetNumAck> {}
    interface GuildZGetNumAck extends Message {}
    interface GuildZAlterInfoReq extends Request<GuildZAlterInfoAck> {}
    interface GuildZAlterInfoAck extends Message {}
    interface GuildZRechargeNtf extends Message {}
    interface GuildZJoinReq extends Request<GuildZJoinAck> {}
    interface GuildZJoinAck extends Message {}
    interface GuildZInviteReq extends Request<GuildZInviteAck> {}
    interface GuildZInviteAck extends Message {}
    interface GuildZInviteNtf extends Message {}
    interface GuildZAcceptReq extends Request<GuildZAcceptAck> {}
    interface GuildZAcceptAck extends Message {}
    // From here on, several guild requests extend Message because their counterpart is a Ntf and
    // not an Ack. For this one it is GuildZOpenNtf, with id 2716 after 2715. The link exists by
    // name only: the types do not promise that the Ntf follows the request, and a sender has to
    // listen for it separately. Changing the base to Request would need an Ack type that is not
    // declared.
    interface GuildZOpenReq extends Message {}
    interface GuildZOpenNtf extends Message {}
    interface GuildZUpgradeBuildingReq extends Message {}
    interface GuildZUpgradeBuildingNtf extends Message {}
    interface GuildZSkillLoadReq extends Request<GuildZSkillLoadAck> {}
    interface GuildZSkillLoadAck extends Message {}
    // The Ntf with the matching name, GuildZResearchSkillNtf, has id 2744, far from this request
    // at 2721. The neighbouring id 2722 is GuildZStudySkillReq, whose own Ntf is 2723. Research
    // and study are two distinct pairs, so pair them by name and not by distance in the list.
    interface GuildZResearchSkillReq extends Message {}
    interface GuildZStudySkillReq extends Message {}
    interface GuildZStudySkillNtf extends Message {}
    interface GuildZMoneyDonateReq extends Request<GuildZMoneyDonateAck> {}
    interface GuildZMoneyDonateAck extends Message {}
    interface GuildZPositionStateReq extends Message {}
    interface GuildZPositionStateNtf extends Message {}
    // Two notifications share this request's name: GuildZPosChallengeNtf at 2729 and
    // GuildZPosChallengeResultNtf at 2730. They are separate messages with separate class entries,
    // so a listener for one does not receive the other. No Ack is declared for the request.
    interface GuildZPosChallengeReq extends Message {}
    interface GuildZPosChallengeNtf extends Message {}
    interface GuildZPosChallengeResultNtf extends Message {}
    // Not the same message as GuildZPositionStateNtf, which is 2727 while this one is 2731. The
    // two names differ by the word One and both interfaces add no fields, so exchanging them would
    // pass the type checker.
    interface GuildZOnePositionStateNtf extends Message {}
    interface GuildZFightStateReq extends Request<GuildZFightStateAck> {}
    interface GuildZFightStateAck extends Message {}
    interface GuildZBuildLoadReq extends Request<GuildZBuildLoadAck> {}
    interface GuildZBuildLoadAck extends Message {}
    // The reply to this request is not at the next id. The request is 2736, GuildZDailyTaskNtf
    // takes 2737 and the Ack is 2738. Every other Req and Ack pair in the list has the Ack exactly
    // one above the Req, so code that computes a reply id as request plus one would work elsewhere
    // and pick the task notification here. Resolve the reply through its declared name instead.
    interface GuildZDailyBoxTakeReq extends Request<GuildZDailyBoxTakeAck> {}
    interface GuildZDailyTaskNtf extends Message {}
    interface GuildZDailyBoxTakeAck extends Message {}
    // Joining a guild is spread over several names that are easy to confuse: the request and reply
    // are 2708 and 2709, this notification is 2739, GuildZJoinCDNtf is 2764 and
    // GuildZJoinSuccessNtf is 2769. Each has its own entry and needs its own handler.
    interface GuildZJoinNtf extends Message {}
    // One of three guild requests with similar names: GuildZDailyBoxTakeReq is 2736, this is 2740
    // and GuildZTakeEverydayAwardReq is 2750. Each is bound to its own Ack type, so sending one in
    // place of another also changes which reply is expected.
    interface GuildZDailyTakeReq extends Request<GuildZDailyTakeAck> {}
    interface GuildZDailyTakeAck extends Message {}
    interface GuildZDailyLoadReq extends Request<GuildZDailyLoadAck> {}
    interface GuildZDailyLoadAck extends Message {}
    interface GuildZResearchSkillNtf extends Message {}
    interface GuildZChangeNoticeReq extends Request<GuildZChangeNoticeAck> {}
    interface GuildZChangeNoticeAck extends Message {}
    interface GuildZAutoInviteReq extends Request<GuildZAutoInviteAck> {}
    interface GuildZAutoInviteAck extends Message {}
    interface GuildZAllianceFightNtf extends Message {}
    interface GuildZTakeEverydayAwardReq extends Request<GuildZTakeEverydayAwardAck> {}
    interface GuildZTakeEverydayAwardAck extends Message {}
    interface GuildZNtf extends Message {}
    interface GuildZAllianceFightBeginReq extends Message {}
    interface GuildZAllianceFightResultNtf extends Message {}
    interface GuildZCreateSuccessNtf extends Message {}
    interface GuildZFunctionOpenReq extends Request<GuildZFunctionOpenAck> {}
    interface GuildZFunctionOpenAck extends Message {}
    interface GuildZCreateReq extends Request<GuildZCreateAck> {}
    interface GuildZCreateAck extends Message {}
    interface GuildZGetCreateRewardReq extends Request<GuildZGetCreateRewardAck> {}
    interface GuildZGetCreateRewardAck extends Message {}
    // Asking about a logo id goes through two different styles of exchange. GuildZLogoCheckReq is
    // a Request with a typed Ack, while this one extends Message and has GuildZGetLogoIdStatusNtf
    // as its namesake. Code written to await the first cannot be reused for the second by changing
    // the name alone.
    interface GuildZGetLogoIdStatusReq extends Message {}
    interface GuildZGetLogoIdStatusNtf extends Message {}
    interface GuildZJoinCDNtf extends Message {}
    interface GuildZApplyListReq extends Request<GuildZApplyListAck> {}
    interface GuildZApplyListAck extends Message {}
    interface GuildZAgreeRefuseReq extends Request<GuildZAgreeRefuseAck> {}
    interface GuildZAgreeRefuseAck extends Message {}
    interface GuildZJoinSuccessNtf extends Message {}
    // Of the three worship requests, this is the one that declares an Ack.
    // GuildZWorshipDonateDetailInfoReq and GuildZWorshipReq extend Message and have a Ntf of the
    // same name one id higher, 2773 and 2775. A screen using all three needs both a reply path and
    // notification listeners.
    interface GuildZWorshipInfoReq extends Request<GuildZWorshipInfoAck> {}
    interface GuildZWorshipInfoAck extends Message {}
    interface GuildZWorshipDonateDetailInfoReq extends Message {}
    interface GuildZWorshipDonateDetailInfoNtf extends Message {}
    interface GuildZWorshipReq extends Message {}
    interface GuildZWorshipNtf extends Message {}
    // Has GuildZMemberNtf as its namesake and no Ack, whereas the GuildZLoadListReq below it has a
    // typed reply. Callers of the two cannot share one request helper that expects a Request.
    interface GuildZMemberReq extends Message {}
    interface GuildZMemberNtf extends Message {}
    interface GuildZLoadListReq extends Request<GuildZLoadListAck> {}
    interface GuildZLoadListAck extends Message {}
    interface GuildZKickUserReq extends Request<GuildZKickUserAck> {}
    interface GuildZKickUserAck extends Message {}
    interface ArtifactGetReq extends Request<ArtifactGetAck> {}
    interface ArtifactGetAck extends Message {}
    // Not interchangeable with ArtifactGradeReq further down: this pair is 3004 and 3005, the
    // other 3059 and 3060. The same holds for ArtifactUpStarReq at 3006 and ArtifactStarReq at
    // 3057. As none of these Acks adds members, a mixed-up reply type would go unnoticed at
    // compile time.
    interface ArtifactUpGradeReq extends Request<ArtifactUpGradeAck> {}
    interface ArtifactUpGradeAck extends Message {}
    interface ArtifactUpStarReq extends Request<ArtifactUpStarAck> {}
    interface ArtifactUpStarAck extends Message {}
    // Easy to confuse with ArtifactLoaderReq, which is 3049 with its Ack at 3050, while this pair
    // is 3010 and 3011. The ids also jump from 3007 to 3010 at this point, so ids cannot be worked
    // out by counting entries from the start of the artifact messages.
    interface ArtifactLoadReq extends Request<ArtifactLoadAck> {}
    interface ArtifactLoadAck extends Message {}
    interface ArtifactLightUpgradeReq extends Request<ArtifactLightUpgradeAck> {}
    interface ArtifactLightUpgradeAck extends Message {}
    interface ArtifactDiscountBuyNtf extends Message {}
    interface ArtifactDecompositionReq extends Request<ArtifactDecompositionAck> {}
    interface ArtifactDecompositionAck extends Message {}
    // The name serves as a key, so this exact spelling is repeated in the interface, in
    // MessageClasses and in the schema string. The next pair is spelled LoadRedeemArtifacts.
    // Renaming any of them means changing all places at once along with the code that uses the
    // key.
    interface RedemingArtifactReq extends Request<RedemingArtifactAck> {}
    interface RedemingArtifactAck extends Message {}
    interface LoadRedeemArtifactsReq extends Request<LoadRedeemArtifactsAck> {}
    interface LoadRedeemArtifactsAck extends Message {}
    interface NotifyArtifactChangeNtf extends Message {}
    interface MetaSpiritReplaceReq extends Request<MetaSpiritReplaceAck> {}
    interface MetaSpiritReplaceAck extends Message {}
    interface MetaSpiritSetReq extends Request<MetaSpiritSetAck> {}
    interface MetaSpiritSetAck extends Message {}
    interface MetaSpiritQuickSetReq extends Request<MetaSpiritQuickSetAck> {}
    interface MetaSpiritQuickSetAck extends Message {}
    interface MetaSpiritTroughUnlockReq extends Request<MetaSpiritTroughUnlockAck> {}
    interface MetaSpiritTroughUnlockAck extends Message {}
    interface MetaSpiritTroughUpgradeReq extends Request<MetaSpiritTroughUpgradeAck> {}
    interface MetaSpiritTroughUpgradeAck extends Message {}
    interface MetaSpiritQuickFusionReq extends Request<MetaSpiritQuickFusionAck> {}
    interface MetaSpiritQuickFusionAck extends Message {}
    // The quick set action has both a typed reply, MetaSpiritQuickSetAck at 3027, and this
    // notification at 3034. They sit apart because the unlock, upgrade and fusion pairs lie
    // between them. Awaiting the reply does not cover the notification.
    interface MetaSpiritQuickSetNtf extends Message {}
    // A third family with star in its name, next to ArtifactUpStar and ArtifactStar. Select uses
    // 3035 and 3036, Detail uses 3037 and 3038. There is no plain ArtifactStarUpReq in this list,
    // so do not expect one to complete the set.
    interface ArtifactStarUpSelectReq extends Request<ArtifactStarUpSelectAck> {}
    interface ArtifactStarUpSelectAck extends Message {}
    interface ArtifactStarUpDetailReq extends Request<ArtifactStarUpDetailAck> {}
    interface ArtifactStarUpDetailAck extends Message {}
    interface ArtifactBagReq extends Request<ArtifactBagAck> {}
    interface ArtifactBagAck extends Message {}
    interface ArtifactRefineReq extends Request<ArtifactRefineAck> {}
    interface ArtifactRefineAck extends Message {}
    interface ArtifactRefineDetailReq extends Request<ArtifactRefineDetailAck> {}
    interface ArtifactRefineDetailAck extends Message {}
    interface ArtifactRefineSelectReq extends Request<ArtifactRefineSelectAck> {}
    interface ArtifactRefineSelectAck extends Message {}
    interface ArtifactCustomPropReq extends Request<ArtifactCustomPropAck> {}
    interface ArtifactCustomPropAck extends Message {}
    interface ArtifactLoaderReq extends Request<ArtifactLoaderAck> {}
    interface ArtifactLoaderAck extends Message {}
    interface ArtifactActivationReq extends Request<ArtifactActivationAck> {}
    interface ArtifactActivationAck extends Message {}
    interface ArtifactWearReq extends Request<ArtifactWearAck> {}
    interface ArtifactWearAck extends Message {}
    interface ArtifactStrengthReq extends Request<ArtifactStrengthAck> {}
    interface ArtifactStrengthAck extends Message {}
    interface ArtifactStarReq extends Request<ArtifactStarAck> {}
    interface ArtifactStarAck extends Message {}
    interface ArtifactGradeReq extends Request<ArtifactGradeAck> {}
    interface ArtifactGradeAck extends Message {}
    interface ArtifactSummonReq extends Request<ArtifactSummonAck> {}
    interface ArtifactSummonAck extends Message {}
    interface ArtifactSummonLoadReq extends Request<ArtifactSummonLoadAck> {}
    interface ArtifactSummonLoadAck extends Message {}
    // Element type of ArtifactSummonLogAck.data, and like ArtifactSummonLog it has no message id.
    // It holds an item and a time but no nickname. The field type is a bare number, which does not
    // state the unit of timeUnix; confirm whether it is seconds or milliseconds before passing it
    // to Date, which takes milliseconds.
    interface ArtifactSummonRecord extends Message { itemId: number; timeUnix: number }
    // startCount is written ":*" in the schema: a star with no type name after it means a list of
    // numbers. A single start value still has to be wrapped, as in [0], because a bare number does
    // not match number[].
    interface ArtifactSummonLogReq extends Request<ArtifactSummonLogAck> { startCount: number[] }
    // Despite the name, the reply holds ArtifactSummonRecord elements and not ArtifactSummonLog
    // ones. Rows from here have itemId and timeUnix; rows from the notification below have
    // nickname and itemId. A view that shows both has to treat the missing nickname or time
    // separately for each source.
    interface ArtifactSummonLogAck extends Message { data: ArtifactSummonRecord[] }
    // The message that carries ArtifactSummonLog entries. The field is called logs here and data
    // in the reply above, so a shared handler cannot read both through one property name.
    interface ArtifactSummonLogNtf extends Message { logs: ArtifactSummonLog[] }
    interface LoadLvlAwardReq extends Request<LoadLvlAwardAck> {}
    interface LoadLvlAwardAck extends Message {}
    interface TurntableReq extends Request<TurntableAck> {}
    interface TurntableAck extends Message {}
    interface TurntableLoadReq extends Request<TurntableLoadAck> {}
    interface TurntableLoadAck extends Message {}
    // Its id is 4193 and not 4192, since the turntable run skips a number after TurntableLoadAck
    // at 4191. Each id is written out in the schema for this reason and should not be derived from
    // the entry before it.
    interface TurntableExchangeReq extends Request<TurntableExchangeAck> {}
    interface TurntableExchangeAck extends Message {}
    // Belongs to the artifacts by name, but its ids are 5635 and 5636, outside the 3002 to 3067
    // run of the other artifact messages above. Dispatching artifact traffic by a numeric range
    // would miss it.
    interface ArtifactGetListReq extends Request<ArtifactGetListAck> {}
    interface ArtifactGetListAck extends Message {}
    interface PartnerStarUpReq extends Request<PartnerStarUpAck> {}
    interface PartnerStarUpAck extends Message {}
    // activate comes from "activate:b" in the schema, where b means boolean. The field is not
    // optional in the type, so a plain load should state false explicitly where the message is
    // built as a typed object.
    interface PartnerLoadReq extends Request<PartnerLoadAck> { activate: boolean }
    // partner is a single nested message and so may be undefined even when the reply itself
    // arrives. Under strict null checks the compiler makes callers test it before reading anything
    // from it.
    interface PartnerLoadAck extends Message { partner?: Partner }
    interface PartnerSkillUpReq extends Request<PartnerSkillUpAck> {}
    interface PartnerSkillUpAck extends Message {}
    interface PartnerSkillLearnReq extends Request<PartnerSkillLearnAck> {}
    interface PartnerSkillLearnAck extends Message {}
    interface PartnerMatrixLvlReq extends Request<PartnerMatrixLvlAck> {}
    interface PartnerMatrixLvlAck extends Message {}
    interface PartnerMatrixSetReq extends Request<PartnerMatrixSetAck> {}
    interface PartnerMatrixSetAck extends Message {}
    interface RingLoadReq extends Request<RingLoadAck> {}
    interface RingLoadAck extends Message {}
    // The unlocked flag is carried by this notification and not by RingLoadAck, which adds no
    // fields. Code that needs hasUnlocked has to listen for id 5732 and keep the value, because
    // the typed load reply offers nothing to read it from.
    interface RingNtf extends Message { hasUnlocked: boolean }
    interface RingCondtionReq extends Request<RingCondtionAck> {}
    interface RingCondtionAck extends Message {}
    interface RingUpReq extends Request<RingUpAck> {}
    interface RingUpAck extends Message {}
    interface TreasureLoadReq extends Request<TreasureLoadAck> {}
    interface TreasureLoadAck extends Message {}
    interface TreasureLvUpReq extends Request<TreasureLvUpAck> {}
    interface TreasureLvUpAck extends Message {}
    interface TreasureWakenReq extends Request<TreasureWakenAck> {}
    interface TreasureWakenAck extends Message {}
    interface PetListReq extends Request<PetListAck> {}
    interface PetListAck extends Message {}
    interface PetStarUpReq extends Request<PetStarUpAck> {}
    interface PetStarUpAck extends Message {}
    interface PetEquipReq extends Request<PetEquipAck> {}
    interface PetEquipAck extends Message {}
    interface ReincarnationReq extends Request<ReincarnationAck> {}
    interface ReincarnationAck extends Message {}
    interface ReincarnationLevelUpReq extends Request<ReincarnationLevelUpAck> {}
    interface ReincarnationLevelUpAck extends Message {}
    interface BloodLineageReq extends Request<BloodLineageAck> {}
    // nodeId is a bare number and always present in the type, so an absent node cannot be
    // expressed as undefined. BloodLineageActiveAck does not repeat the field, so after
    // activating, an updated nodeId has to come from this reply.
    interface BloodLineageAck extends Message { nodeId: number }
    interface BloodLineageActiveReq extends Request<BloodLineageActiveAck> {}
    interface BloodLineageActiveAck extends Message {}
    interface GodBeastReq extends Request<GodBeastAck> {}
    interface GodBeastAck extends Message {}
    interface GodBeastActiveReq extends Request<GodBeastActiveAck> {}
    interface GodBeastActiveAck extends Message {}
    interface GodBeastUnlockReq extends Request<GodBeastUnlockAck> {}
    interface GodBeastUnlockAck extends Message {}
    interface MilitaryRankLoadReq extends Request<MilitaryRankLoadAck> {}
    interface MilitaryRankLoadAck extends Message {}
    interface MilitaryRankUpOneReq extends Request<MilitaryRankUpOneAck> {}
    interface MilitaryRankUpOneAck extends Message {}
    interface MilitaryRankUpAllReq extends Request<MilitaryRankUpAllAck> {}
    interface MilitaryRankUpAllAck extends Message {}
    // One of three separate rank-up requests: MilitaryRankUpOneReq is 6642, MilitaryRankUpAllReq
    // is 6644 and this one is 6646. None of them declares a parameter that selects one or all, so
    // the choice is made by which message is sent.
    interface MilitaryRankUpReq extends Request<MilitaryRankUpAck> {}
    interface MilitaryRankUpAck extends Message {}
    interface MilitaryRankInfoReq extends Request<MilitaryRankInfoAck> {}
    interface MilitaryRankInfoAck extends Message {}
    // currRank can be read even when status is undefined, because the number is not optional and
    // the nested message is. Test status on its own and do not skip the whole update when it is
    // absent, or a rank change would be dropped.
    interface MilitaryRankStatusNtf extends Message { currRank: number; status?: MilitaryStatus }
    interface GemListReq extends Request<GemListAck> {}
    interface GemListAck extends Message {}
    interface GemSlotLevelUpReq extends Request<GemSlotLevelUpAck> {}
    interface GemSlotLevelUpAck extends Message {}
    interface EquipGrowUpMaxLevelReq extends Request<EquipGrowUpMaxLevelAck> {}
    interface EquipGrowUpMaxLevelAck extends Message {}
    interface SnowLotusAddExpReq extends Request<SnowLotusAddExpAck> {}
    interface SnowLotusAddExpAck extends Message {}
    interface SnowLotusLevelUpReq extends Request<SnowLotusLevelUpAck> {}
    interface SnowLotusLevelUpAck extends Message {}
    // All four values are plain numbers in one flat message, so a handler can apply id, level, exp
    // and combat together. SnowLotusAddExpAck and SnowLotusLevelUpAck add no fields, which leaves
    // this notification, id 6705, as the typed source of the new values after either request.
    interface SnowLotusInfoNtf extends Message { id: number; level: number; exp: number; combat: number }
    interface DemonAtlasLoadReq extends Request<DemonAtlasLoadAck> {}
    interface DemonAtlasLoadAck extends Message {}
    interface DemonAtlasStarUpReq extends Request<DemonAtlasStarUpAck> {}
    interface DemonAtlasStarUpAck extends Message {}
    interface DemonAtlasSellReq extends Request<DemonAtlasSellAck> {}
    interface DemonAtlasSellAck extends Message {}
    interface DemonAtlasMergeReq extends Request<DemonAtlasMergeAck> {}
    interface DemonAtlasMergeAck extends Message {}
    interface DemonAtlasCollectComfirmReq extends Request<DemonAtlasCollectComfirmAck> {}
    interface DemonAtlasCollectComfirmAck extends Message {}
    interface GossipSlotLoadReq extends Request<GossipSlotLoadAck> {}
    interface GossipSlotLoadAck extends Message {}
    interface GossipChangeReq extends Request<GossipChangeAck> {}
    interface GossipChangeAck extends Message {}
    interface GossipSetActiveReq extends Request<GossipSetActiveAck> {}
    interface GossipSetActiveAck extends Message {}
    interface GossipSmeltReq extends Request<GossipSmeltAck> {}
    interface GossipSmeltAck extends Message {}
    interface GossipStrengthenReq extends Request<GossipStrengthenAck> {}
    interface GossipStrengthenAck extends Message {}
    // Holds two independent lists. "gossips:*Gossip" gives objects and "setIds:*" gives numbers,
    // and nothing in the types ties their lengths or order together. Do not index one by a
    // position in the other. Either may be empty, and an empty list is still an array and not
    // undefined.
    interface GossipNtf extends Message { gossips: Gossip[]; setIds: number[] }
    interface Recharge7DayComfirmReq extends Request<Recharge7DayComfirmAck> {}
    interface Recharge7DayComfirmAck extends Message {}
    interface ArtifactHelpLoadReq extends Request<ArtifactHelpLoadAck> {}
    interface ArtifactHelpLoadAck extends Message {}
    interface ArtifactHelpBuyReq extends Request<ArtifactHelpBuyAck> {}
    interface ArtifactHelpBuyAck extends Message {}
    interface ArtifactHelpNtf extends Message {}
  }
  // Adds one property for each message above to the MessageClasses interface in '../pb'. The key
  // is the message name and the value type is the class for that message, so a lookup by name
  // keeps the exact type: MessageClasses['RingNtf'] gives MessageClass<pb.RingNtf>, whose
  // instances have hasUnlocked. These are types only and create no classes. Interface merging
  // rejects a second property with the same name but another type, so a name must not be reused
  // for a different message elsewhere.
  interface MessageClasses {
    /**
     * Messages without an id are listed too, since nested types also need a class. Having an entry
     * here therefore does not mean that a message can be sent on its own; the "=number" part of
     * the schema line shows that.
     */
    ArtifactSummonLog: MessageClass<pb.ArtifactSummonLog>;
    AchieveItem: MessageClass<pb.AchieveItem>;
    LoadLegendEquipReq: MessageClass<pb.LoadLegendEquipReq>;
    LoadLegendEquipAck: MessageClass<pb.LoadLegendEquipAck>;
    UpdateLegendEquipReq: MessageClass<pb.UpdateLegendEquipReq>;
    UpdateLegendEquipAck: MessageClass<pb.UpdateLegendEquipAck>;
    HeroChangeNtf: MessageClass<pb.HeroChangeNtf>;
    MedalEnterListReq: MessageClass<pb.MedalEnterListReq>;
    MedalEnterListAck: MessageClass<pb.MedalEnterListAck>;
    MedalInfoReq: MessageClass<pb.MedalInfoReq>;
    MedalInfoAck: MessageClass<pb.MedalInfoAck>;
    MedalLevelUpReq: MessageClass<pb.MedalLevelUpReq>;
    MedalLevelUpAck: MessageClass<pb.MedalLevelUpAck>;
    MedalWearReq: MessageClass<pb.MedalWearReq>;
    MedalWearAck: MessageClass<pb.MedalWearAck>;
    MedalNtf: MessageClass<pb.MedalNtf>;
    MagicActivateReq: MessageClass<pb.MagicActivateReq>;
    MagicActivateAck: MessageClass<pb.MagicActivateAck>;
    MagicLoadReq: MessageClass<pb.MagicLoadReq>;
    MagicLoadAck: MessageClass<pb.MagicLoadAck>;
    LoadAncientStoneReq: MessageClass<pb.LoadAncientStoneReq>;
    LoadAncientStoneAck: MessageClass<pb.LoadAncientStoneAck>;
    DevoteSoulDebrisReq: MessageClass<pb.DevoteSoulDebrisReq>;
    DevoteSoulDebrisAck: MessageClass<pb.DevoteSoulDebrisAck>;
    AncientStoneStatusNtf: MessageClass<pb.AncientStoneStatusNtf>;
    GetNewbieRewardReq: MessageClass<pb.GetNewbieRewardReq>;
    GetNewbieRewardAck: MessageClass<pb.GetNewbieRewardAck>;
    ConditionRewardStartReq: MessageClass<pb.ConditionRewardStartReq>;
    ConditionRewardStartAck: MessageClass<pb.ConditionRewardStartAck>;
    LoadAchieveReq: MessageClass<pb.LoadAchieveReq>;
    LoadAchieveAck: MessageClass<pb.LoadAchieveAck>;
    GetAchieveRewardReq: MessageClass<pb.GetAchieveRewardReq>;
    GetAchieveRewardAck: MessageClass<pb.GetAchieveRewardAck>;
    UpgradeAchieveTowerReq: MessageClass<pb.UpgradeAchieveTowerReq>;
    UpgradeAchieveTowerAck: MessageClass<pb.UpgradeAchieveTowerAck>;
    GetAchievePropDetailReq: MessageClass<pb.GetAchievePropDetailReq>;
    GetAchievePropDetailAck: MessageClass<pb.GetAchievePropDetailAck>;
    BeautyLoadReq: MessageClass<pb.BeautyLoadReq>;
    BeautyLoadAck: MessageClass<pb.BeautyLoadAck>;
    BeautyActivateReq: MessageClass<pb.BeautyActivateReq>;
    BeautyActivateAck: MessageClass<pb.BeautyActivateAck>;
    TrailerLoadReq: MessageClass<pb.TrailerLoadReq>;
    TrailerLoadAck: MessageClass<pb.TrailerLoadAck>;
    RoleUpgradeQualityReq: MessageClass<pb.RoleUpgradeQualityReq>;
    RoleUpgradeQualityAck: MessageClass<pb.RoleUpgradeQualityAck>;
    RoleStrenReq: MessageClass<pb.RoleStrenReq>;
    RoleStrenAck: MessageClass<pb.RoleStrenAck>;
    MissionDoneReq: MessageClass<pb.MissionDoneReq>;
    MissionDoneAck: MessageClass<pb.MissionDoneAck>;
    MissionLoadReq: MessageClass<pb.MissionLoadReq>;
    MissionLoadAck: MessageClass<pb.MissionLoadAck>;
    FashionActivateReq: MessageClass<pb.FashionActivateReq>;
    FashionActivateAck: MessageClass<pb.FashionActivateAck>;
    FashionChangeReq: MessageClass<pb.FashionChangeReq>;
    FashionChangeAck: MessageClass<pb.FashionChangeAck>;
    FashionStrengthReq: MessageClass<pb.FashionStrengthReq>;
    FashionStrengthAck: MessageClass<pb.FashionStrengthAck>;
    FashionListReq: MessageClass<pb.FashionListReq>;
    FashionListAck: MessageClass<pb.FashionListAck>;
    FashionSetShowReq: MessageClass<pb.FashionSetShowReq>;
    FashionSetShowAck: MessageClass<pb.FashionSetShowAck>;
    BondLoadReq: MessageClass<pb.BondLoadReq>;
    BondLoadAck: MessageClass<pb.BondLoadAck>;
    BondActivateReq: MessageClass<pb.BondActivateReq>;
    BondActivateAck: MessageClass<pb.BondActivateAck>;
    GoalLoadReq: MessageClass<pb.GoalLoadReq>;
    GoalLoadAck: MessageClass<pb.GoalLoadAck>;
    GoalAwardReq: MessageClass<pb.GoalAwardReq>;
    GoalAwardAck: MessageClass<pb.GoalAwardAck>;
    GoalDailyNtf: MessageClass<pb.GoalDailyNtf>;
    GetServerInfoReq: MessageClass<pb.GetServerInfoReq>;
    GetServerInfoAck: MessageClass<pb.GetServerInfoAck>;
    CrossGoalStageReq: MessageClass<pb.CrossGoalStageReq>;
    CrossGoalStageAck: MessageClass<pb.CrossGoalStageAck>;
    PatrolLoadReq: MessageClass<pb.PatrolLoadReq>;
    PatrolLoadAck: MessageClass<pb.PatrolLoadAck>;
    PatrolSearchReq: MessageClass<pb.PatrolSearchReq>;
    PatrolSearchAck: MessageClass<pb.PatrolSearchAck>;
    PatrolLoadRecordReq: MessageClass<pb.PatrolLoadRecordReq>;
    PatrolLoadRecordAck: MessageClass<pb.PatrolLoadRecordAck>;
    PatrolEnterReq: MessageClass<pb.PatrolEnterReq>;
    PatrolEnterAck: MessageClass<pb.PatrolEnterAck>;
    PatrolHelpRpt: MessageClass<pb.PatrolHelpRpt>;
    PatrolHelpNtf: MessageClass<pb.PatrolHelpNtf>;
    PatrolJoinTeamReq: MessageClass<pb.PatrolJoinTeamReq>;
    PatrolJoinTeamAck: MessageClass<pb.PatrolJoinTeamAck>;
    PatrolJoinTeamNtf: MessageClass<pb.PatrolJoinTeamNtf>;
    PatrolKickTeamReq: MessageClass<pb.PatrolKickTeamReq>;
    PatrolKickTeamAck: MessageClass<pb.PatrolKickTeamAck>;
    PatrolKickTeamNtf: MessageClass<pb.PatrolKickTeamNtf>;
    PatrolLoadRevengeReq: MessageClass<pb.PatrolLoadRevengeReq>;
    PatrolLoadRevengeAck: MessageClass<pb.PatrolLoadRevengeAck>;
    PatrolEndNtf: MessageClass<pb.PatrolEndNtf>;
    PatrolLoadRankReq: MessageClass<pb.PatrolLoadRankReq>;
    PatrolLoadRankAck: MessageClass<pb.PatrolLoadRankAck>;
    ReceivePatrolDailyAwardReq: MessageClass<pb.ReceivePatrolDailyAwardReq>;
    ReceivePatrolDailyAwardAck: MessageClass<pb.ReceivePatrolDailyAwardAck>;
    ReceivePatrolRankAwardReq: MessageClass<pb.ReceivePatrolRankAwardReq>;
    ReceivePatrolRankAwardAck: MessageClass<pb.ReceivePatrolRankAwardAck>;
    PatrolLoseNtf: MessageClass<pb.PatrolLoseNtf>;
    EmperorLoadReq: MessageClass<pb.EmperorLoadReq>;
    EmperorLoadAck: MessageClass<pb.EmperorLoadAck>;
    EmperorActivateConditionReq: MessageClass<pb.EmperorActivateConditionReq>;
    EmperorActivateConditionAck: MessageClass<pb.EmperorActivateConditionAck>;
    EmperorUpStarReq: MessageClass<pb.EmperorUpStarReq>;
    EmperorUpStarAck: MessageClass<pb.EmperorUpStarAck>;
    EmperorAchieveLoadReq: MessageClass<pb.EmperorAchieveLoadReq>;
    EmperorAchieveLoadAck: MessageClass<pb.EmperorAchieveLoadAck>;
    EmperorAchieveDoneReq: MessageClass<pb.EmperorAchieveDoneReq>;
    EmperorAchieveDoneAck: MessageClass<pb.EmperorAchieveDoneAck>;
    HierarchyInfoReq: MessageClass<pb.HierarchyInfoReq>;
    HierarchyInfoAck: MessageClass<pb.HierarchyInfoAck>;
    HierarchyGetAwardReq: MessageClass<pb.HierarchyGetAwardReq>;
    HierarchyGetAwardAck: MessageClass<pb.HierarchyGetAwardAck>;
    HierarchyLevelUpReq: MessageClass<pb.HierarchyLevelUpReq>;
    HierarchyLevelUpAck: MessageClass<pb.HierarchyLevelUpAck>;
    HierarchyTableInfoReq: MessageClass<pb.HierarchyTableInfoReq>;
    HierarchyTableInfoAck: MessageClass<pb.HierarchyTableInfoAck>;
    IngotCardUpLoadReq: MessageClass<pb.IngotCardUpLoadReq>;
    IngotCardUpLoadAck: MessageClass<pb.IngotCardUpLoadAck>;
    /**
     * The entry looks the same whether the interface extends Message or Request. The reply type is
     * recorded only on the interface, through Request's type argument, so this map alone cannot
     * tell that IngotCardExpireReq has no declared Ack.
     */
    IngotCardExpireReq: MessageClass<pb.IngotCardExpireReq>;
    IngotCardGetFreeCardReq: MessageClass<pb.IngotCardGetFreeCardReq>;
    IngotCardGetFreeCardAck: MessageClass<pb.IngotCardGetFreeCardAck>;
    IngotCardUseChargeNtf: MessageClass<pb.IngotCardUseChargeNtf>;
    IngotCardNewChargeNtf: MessageClass<pb.IngotCardNewChargeNtf>;
    IngotCardRechargeNumNtf: MessageClass<pb.IngotCardRechargeNumNtf>;
    PayBigGiftGetReq: MessageClass<pb.PayBigGiftGetReq>;
    PayBigGiftGetAck: MessageClass<pb.PayBigGiftGetAck>;
    PayBigGiftNtf: MessageClass<pb.PayBigGiftNtf>;
    PayBigGiftPayNtf: MessageClass<pb.PayBigGiftPayNtf>;
    GuildZSelfNumNtf: MessageClass<pb.GuildZSelfNumNtf>;
    GuildZLogoCheckReq: MessageClass<pb.GuildZLogoCheckReq>;
    GuildZLogoCheckAck: MessageClass<pb.GuildZLogoCheckAck>;
    GuildZGetNumReq: MessageClass<pb.GuildZGetNumReq>;
    GuildZGetNumAck: MessageClass<pb.GuildZGetNumAck>;
    GuildZAlterInfoReq: MessageClass<pb.GuildZAlterInfoReq>;
    GuildZAlterInfoAck: MessageClass<pb.GuildZAlterInfoAck>;
    GuildZRechargeNtf: MessageClass<pb.GuildZRechargeNtf>;
    GuildZJoinReq: MessageClass<pb.GuildZJoinReq>;
    GuildZJoinAck: MessageClass<pb.GuildZJoinAck>;
    GuildZInviteReq: MessageClass<pb.GuildZInviteReq>;
    GuildZInviteAck: MessageClass<pb.GuildZInviteAck>;
    GuildZInviteNtf: MessageClass<pb.GuildZInviteNtf>;
    GuildZAcceptReq: MessageClass<pb.GuildZAcceptReq>;
    GuildZAcceptAck: MessageClass<pb.GuildZAcceptAck>;
    GuildZOpenReq: MessageClass<pb.GuildZOpenReq>;
    GuildZOpenNtf: MessageClass<pb.GuildZOpenNtf>;
    GuildZUpgradeBuildingReq: MessageClass<pb.GuildZUpgradeBuildingReq>;
    GuildZUpgradeBuildingNtf: MessageClass<pb.GuildZUpgradeBuildingNtf>;
    GuildZSkillLoadReq: MessageClass<pb.GuildZSkillLoadReq>;
    GuildZSkillLoadAck: MessageClass<pb.GuildZSkillLoadAck>;
    GuildZResearchSkillReq: MessageClass<pb.GuildZResearchSkillReq>;
    GuildZStudySkillReq: MessageClass<pb.GuildZStudySkillReq>;
    GuildZStudySkillNtf: MessageClass<pb.GuildZStudySkillNtf>;
    GuildZMoneyDonateReq: MessageClass<pb.GuildZMoneyDonateReq>;
    GuildZMoneyDonateAck: MessageClass<pb.GuildZMoneyDonateAck>;
    GuildZPositionStateReq: MessageClass<pb.GuildZPositionStateReq>;
    GuildZPositionStateNtf: MessageClass<pb.GuildZPositionStateNtf>;
    GuildZPosChallengeReq: MessageClass<pb.GuildZPosChallengeReq>;
    GuildZPosChallengeNtf: MessageClass<pb.GuildZPosChallengeNtf>;
    GuildZPosChallengeResultNtf: MessageClass<pb.GuildZPosChallengeResultNtf>;
    GuildZOnePositionStateNtf: MessageClass<pb.GuildZOnePositionStateNtf>;
    GuildZFightStateReq: MessageClass<pb.GuildZFightStateReq>;
    GuildZFightStateAck: MessageClass<pb.GuildZFightStateAck>;
    GuildZBuildLoadReq: MessageClass<pb.GuildZBuildLoadReq>;
    GuildZBuildLoadAck: MessageClass<pb.GuildZBuildLoadAck>;
    GuildZDailyBoxTakeReq: MessageClass<pb.GuildZDailyBoxTakeReq>;
    GuildZDailyTaskNtf: MessageClass<pb.GuildZDailyTaskNtf>;
    /**
     * Entries follow the order of the interfaces and of the schema lines, which is why this Ack
     * comes after GuildZDailyTaskNtf. Property order has no effect on the type, but keeping it
     * makes the three lists easy to compare side by side.
     */
    GuildZDailyBoxTakeAck: MessageClass<pb.GuildZDailyBoxTakeAck>;
    GuildZJoinNtf: MessageClass<pb.GuildZJoinNtf>;
    GuildZDailyTakeReq: MessageClass<pb.GuildZDailyTakeReq>;
    GuildZDailyTakeAck: MessageClass<pb.GuildZDailyTakeAck>;
    GuildZDailyLoadReq: MessageClass<pb.GuildZDailyLoadReq>;
    GuildZDailyLoadAck: MessageClass<pb.GuildZDailyLoadAck>;
    GuildZResearchSkillNtf: MessageClass<pb.GuildZResearchSkillNtf>;
    GuildZChangeNoticeReq: MessageClass<pb.GuildZChangeNoticeReq>;
    GuildZChangeNoticeAck: MessageClass<pb.GuildZChangeNoticeAck>;
    GuildZAutoInviteReq: MessageClass<pb.GuildZAutoInviteReq>;
    GuildZAutoInviteAck: MessageClass<pb.GuildZAutoInviteAck>;
    GuildZAllianceFightNtf: MessageClass<pb.GuildZAllianceFightNtf>;
    GuildZTakeEverydayAwardReq: MessageClass<pb.GuildZTakeEverydayAwardReq>;
    GuildZTakeEverydayAwardAck: MessageClass<pb.GuildZTakeEverydayAwardAck>;
    GuildZNtf: MessageClass<pb.GuildZNtf>;
    GuildZAllianceFightBeginReq: MessageClass<pb.GuildZAllianceFightBeginReq>;
    GuildZAllianceFightResultNtf: MessageClass<pb.GuildZAllianceFightResultNtf>;
    GuildZCreateSuccessNtf: MessageClass<pb.GuildZCreateSuccessNtf>;
    GuildZFunctionOpenReq: MessageClass<pb.GuildZFunctionOpenReq>;
    GuildZFunctionOpenAck: MessageClass<pb.GuildZFunctionOpenAck>;
    GuildZCreateReq: MessageClass<pb.GuildZCreateReq>;
    GuildZCreateAck: MessageClass<pb.GuildZCreateAck>;
    GuildZGetCreateRewardReq: MessageClass<pb.GuildZGetCreateRewardReq>;
    GuildZGetCreateRewardAck: MessageClass<pb.GuildZGetCreateRewardAck>;
    GuildZGetLogoIdStatusReq: MessageClass<pb.GuildZGetLogoIdStatusReq>;
    GuildZGetLogoIdStatusNtf: MessageClass<pb.GuildZGetLogoIdStatusNtf>;
    GuildZJoinCDNtf: MessageClass<pb.GuildZJoinCDNtf>;
    GuildZApplyListReq: MessageClass<pb.GuildZApplyListReq>;
    GuildZApplyListAck: MessageClass<pb.GuildZApplyListAck>;
    GuildZAgreeRefuseReq: MessageClass<pb.GuildZAgreeRefuseReq>;
    GuildZAgreeRefuseAck: MessageClass<pb.GuildZAgreeRefuseAck>;
    GuildZJoinSuccessNtf: MessageClass<pb.GuildZJoinSuccessNtf>;
    GuildZWorshipInfoReq: MessageClass<pb.GuildZWorshipInfoReq>;
    GuildZWorshipInfoAck: MessageClass<pb.GuildZWorshipInfoAck>;
    GuildZWorshipDonateDetailInfoReq: MessageClass<pb.GuildZWorshipDonateDetailInfoReq>;
    GuildZWorshipDonateDetailInfoNtf: MessageClass<pb.GuildZWorshipDonateDetailInfoNtf>;
    GuildZWorshipReq: MessageClass<pb.GuildZWorshipReq>;
    GuildZWorshipNtf: MessageClass<pb.GuildZWorshipNtf>;
    GuildZMemberReq: MessageClass<pb.GuildZMemberReq>;
    GuildZMemberNtf: MessageClass<pb.GuildZMemberNtf>;
    GuildZLoadListReq: MessageClass<pb.GuildZLoadListReq>;
    GuildZLoadListAck: MessageClass<pb.GuildZLoadListAck>;
    GuildZKickUserReq: MessageClass<pb.GuildZKickUserReq>;
    GuildZKickUserAck: MessageClass<pb.GuildZKickUserAck>;
    ArtifactGetReq: MessageClass<pb.ArtifactGetReq>;
    ArtifactGetAck: MessageClass<pb.ArtifactGetAck>;
    ArtifactUpGradeReq: MessageClass<pb.ArtifactUpGradeReq>;
    ArtifactUpGradeAck: MessageClass<pb.ArtifactUpGradeAck>;
    ArtifactUpStarReq: MessageClass<pb.ArtifactUpStarReq>;
    ArtifactUpStarAck: MessageClass<pb.ArtifactUpStarAck>;
    ArtifactLoadReq: MessageClass<pb.ArtifactLoadReq>;
    ArtifactLoadAck: MessageClass<pb.ArtifactLoadAck>;
    ArtifactLightUpgradeReq: MessageClass<pb.ArtifactLightUpgradeReq>;
    ArtifactLightUpgradeAck: MessageClass<pb.ArtifactLightUpgradeAck>;
    ArtifactDiscountBuyNtf: MessageClass<pb.ArtifactDiscountBuyNtf>;
    ArtifactDecompositionReq: MessageClass<pb.ArtifactDecompositionReq>;
    ArtifactDecompositionAck: MessageClass<pb.ArtifactDecompositionAck>;
    RedemingArtifactReq: MessageClass<pb.RedemingArtifactReq>;
    RedemingArtifactAck: MessageClass<pb.RedemingArtifactAck>;
    LoadRedeemArtifactsReq: MessageClass<pb.LoadRedeemArtifactsReq>;
    LoadRedeemArtifactsAck: MessageClass<pb.LoadRedeemArtifactsAck>;
    NotifyArtifactChangeNtf: MessageClass<pb.NotifyArtifactChangeNtf>;
    MetaSpiritReplaceReq: MessageClass<pb.MetaSpiritReplaceReq>;
    MetaSpiritReplaceAck: MessageClass<pb.MetaSpiritReplaceAck>;
    MetaSpiritSetReq: MessageClass<pb.MetaSpiritSetReq>;
    MetaSpiritSetAck: MessageClass<pb.MetaSpiritSetAck>;
    MetaSpiritQuickSetReq: MessageClass<pb.MetaSpiritQuickSetReq>;
    MetaSpiritQuickSetAck: MessageClass<pb.MetaSpiritQuickSetAck>;
    MetaSpiritTroughUnlockReq: MessageClass<pb.MetaSpiritTroughUnlockReq>;
    MetaSpiritTroughUnlockAck: MessageClass<pb.MetaSpiritTroughUnlockAck>;
    MetaSpiritTroughUpgradeReq: MessageClass<pb.MetaSpiritTroughUpgradeReq>;
    MetaSpiritTroughUpgradeAck: MessageClass<pb.MetaSpiritTroughUpgradeAck>;
    MetaSpiritQuickFusionReq: MessageClass<pb.MetaSpiritQuickFusionReq>;
    MetaSpiritQuickFusionAck: MessageClass<pb.MetaSpiritQuickFusionAck>;
    MetaSpiritQuickSetNtf: MessageClass<pb.MetaSpiritQuickSetNtf>;
    ArtifactStarUpSelectReq: MessageClass<pb.ArtifactStarUpSelectReq>;
    ArtifactStarUpSelectAck: MessageClass<pb.ArtifactStarUpSelectAck>;
    ArtifactStarUpDetailReq: MessageClass<pb.ArtifactStarUpDetailReq>;
    ArtifactStarUpDetailAck: MessageClass<pb.ArtifactStarUpDetailAck>;
    ArtifactBagReq: MessageClass<pb.ArtifactBagReq>;
    ArtifactBagAck: MessageClass<pb.ArtifactBagAck>;
    ArtifactRefineReq: MessageClass<pb.ArtifactRefineReq>;
    ArtifactRefineAck: MessageClass<pb.ArtifactRefineAck>;
    ArtifactRefineDetailReq: MessageClass<pb.ArtifactRefineDetailReq>;
    ArtifactRefineDetailAck: MessageClass<pb.ArtifactRefineDetailAck>;
    ArtifactRefineSelectReq: MessageClass<pb.ArtifactRefineSelectReq>;
    ArtifactRefineSelectAck: MessageClass<pb.ArtifactRefineSelectAck>;
    ArtifactCustomPropReq: MessageClass<pb.ArtifactCustomPropReq>;
    ArtifactCustomPropAck: MessageClass<pb.ArtifactCustomPropAck>;
    ArtifactLoaderReq: MessageClass<pb.ArtifactLoaderReq>;
    ArtifactLoaderAck: MessageClass<pb.ArtifactLoaderAck>;
    ArtifactActivationReq: MessageClass<pb.ArtifactActivationReq>;
    ArtifactActivationAck: MessageClass<pb.ArtifactActivationAck>;
    ArtifactWearReq: MessageClass<pb.ArtifactWearReq>;
    ArtifactWearAck: MessageClass<pb.ArtifactWearAck>;
    ArtifactStrengthReq: MessageClass<pb.ArtifactStrengthReq>;
    ArtifactStrengthAck: MessageClass<pb.ArtifactStrengthAck>;
    ArtifactStarReq: MessageClass<pb.ArtifactStarReq>;
    ArtifactStarAck: MessageClass<pb.ArtifactStarAck>;
    ArtifactGradeReq: MessageClass<pb.ArtifactGradeReq>;
    ArtifactGradeAck: MessageClass<pb.ArtifactGradeAck>;
    ArtifactSummonReq: MessageClass<pb.ArtifactSummonReq>;
    ArtifactSummonAck: MessageClass<pb.ArtifactSummonAck>;
    ArtifactSummonLoadReq: MessageClass<pb.ArtifactSummonLoadReq>;
    ArtifactSummonLoadAck: MessageClass<pb.ArtifactSummonLoadAck>;
    ArtifactSummonRecord: MessageClass<pb.ArtifactSummonRecord>;
    ArtifactSummonLogReq: MessageClass<pb.ArtifactSummonLogReq>;
    ArtifactSummonLogAck: MessageClass<pb.ArtifactSummonLogAck>;
    ArtifactSummonLogNtf: MessageClass<pb.ArtifactSummonLogNtf>;
    LoadLvlAwardReq: MessageClass<pb.LoadLvlAwardReq>;
    LoadLvlAwardAck: MessageClass<pb.LoadLvlAwardAck>;
    TurntableReq: MessageClass<pb.TurntableReq>;
    TurntableAck: MessageClass<pb.TurntableAck>;
    TurntableLoadReq: MessageClass<pb.TurntableLoadReq>;
    TurntableLoadAck: MessageClass<pb.TurntableLoadAck>;
    TurntableExchangeReq: MessageClass<pb.TurntableExchangeReq>;
    TurntableExchangeAck: MessageClass<pb.TurntableExchangeAck>;
    ArtifactGetListReq: MessageClass<pb.ArtifactGetListReq>;
    ArtifactGetListAck: MessageClass<pb.ArtifactGetListAck>;
    PartnerStarUpReq: MessageClass<pb.PartnerStarUpReq>;
    PartnerStarUpAck: MessageClass<pb.PartnerStarUpAck>;
    PartnerLoadReq: MessageClass<pb.PartnerLoadReq>;
    PartnerLoadAck: MessageClass<pb.PartnerLoadAck>;
    PartnerSkillUpReq: MessageClass<pb.PartnerSkillUpReq>;
    PartnerSkillUpAck: MessageClass<pb.PartnerSkillUpAck>;
    PartnerSkillLearnReq: MessageClass<pb.PartnerSkillLearnReq>;
    PartnerSkillLearnAck: MessageClass<pb.PartnerSkillLearnAck>;
    PartnerMatrixLvlReq: MessageClass<pb.PartnerMatrixLvlReq>;
    PartnerMatrixLvlAck: MessageClass<pb.PartnerMatrixLvlAck>;
    PartnerMatrixSetReq: MessageClass<pb.PartnerMatrixSetReq>;
    PartnerMatrixSetAck: MessageClass<pb.PartnerMatrixSetAck>;
    RingLoadReq: MessageClass<pb.RingLoadReq>;
    RingLoadAck: MessageClass<pb.RingLoadAck>;
    RingNtf: MessageClass<pb.RingNtf>;
    /**
     * The property name must equal the name at the start of the schema line, letter for letter. If
     * the two spellings part, code using the key still compiles but asks for a name that the
     * schema text does not contain.
     */
    RingCondtionReq: MessageClass<pb.RingCondtionReq>;
    RingCondtionAck: MessageClass<pb.RingCondtionAck>;
    RingUpReq: MessageClass<pb.RingUpReq>;
    RingUpAck: MessageClass<pb.RingUpAck>;
    TreasureLoadReq: MessageClass<pb.TreasureLoadReq>;
    TreasureLoadAck: MessageClass<pb.TreasureLoadAck>;
    TreasureLvUpReq: MessageClass<pb.TreasureLvUpReq>;
    TreasureLvUpAck: MessageClass<pb.TreasureLvUpAck>;
    TreasureWakenReq: MessageClass<pb.TreasureWakenReq>;
    TreasureWakenAck: MessageClass<pb.TreasureWakenAck>;
    PetListReq: MessageClass<pb.PetListReq>;
    PetListAck: MessageClass<pb.PetListAck>;
    PetStarUpReq: MessageClass<pb.PetStarUpReq>;
    PetStarUpAck: MessageClass<pb.PetStarUpAck>;
    PetEquipReq: MessageClass<pb.PetEquipReq>;
    PetEquipAck: MessageClass<pb.PetEquipAck>;
    ReincarnationReq: MessageClass<pb.ReincarnationReq>;
    ReincarnationAck: MessageClass<pb.ReincarnationAck>;
    ReincarnationLevelUpReq: MessageClass<pb.ReincarnationLevelUpReq>;
    ReincarnationLevelUpAck: MessageClass<pb.ReincarnationLevelUpAck>;
    BloodLineageReq: MessageClass<pb.BloodLineageReq>;
    BloodLineageAck: MessageClass<pb.BloodLineageAck>;
    BloodLineageActiveReq: MessageClass<pb.BloodLineageActiveReq>;
    BloodLineageActiveAck: MessageClass<pb.BloodLineageActiveAck>;
    GodBeastReq: MessageClass<pb.GodBeastReq>;
    GodBeastAck: MessageClass<pb.GodBeastAck>;
    GodBeastActiveReq: MessageClass<pb.GodBeastActiveReq>;
    GodBeastActiveAck: MessageClass<pb.GodBeastActiveAck>;
    GodBeastUnlockReq: MessageClass<pb.GodBeastUnlockReq>;
    GodBeastUnlockAck: MessageClass<pb.GodBeastUnlockAck>;
    MilitaryRankLoadReq: MessageClass<pb.MilitaryRankLoadReq>;
    MilitaryRankLoadAck: MessageClass<pb.MilitaryRankLoadAck>;
    MilitaryRankUpOneReq: MessageClass<pb.MilitaryRankUpOneReq>;
    MilitaryRankUpOneAck: MessageClass<pb.MilitaryRankUpOneAck>;
    MilitaryRankUpAllReq: MessageClass<pb.MilitaryRankUpAllReq>;
    MilitaryRankUpAllAck: MessageClass<pb.MilitaryRankUpAllAck>;
    MilitaryRankUpReq: MessageClass<pb.MilitaryRankUpReq>;
    MilitaryRankUpAck: MessageClass<pb.MilitaryRankUpAck>;
    MilitaryRankInfoReq: MessageClass<pb.MilitaryRankInfoReq>;
    MilitaryRankInfoAck: MessageClass<pb.MilitaryRankInfoAck>;
    MilitaryRankStatusNtf: MessageClass<pb.MilitaryRankStatusNtf>;
    GemListReq: MessageClass<pb.GemListReq>;
    GemListAck: MessageClass<pb.GemListAck>;
    GemSlotLevelUpReq: MessageClass<pb.GemSlotLevelUpReq>;
    GemSlotLevelUpAck: MessageClass<pb.GemSlotLevelUpAck>;
    EquipGrowUpMaxLevelReq: MessageClass<pb.EquipGrowUpMaxLevelReq>;
    EquipGrowUpMaxLevelAck: MessageClass<pb.EquipGrowUpMaxLevelAck>;
    SnowLotusAddExpReq: MessageClass<pb.SnowLotusAddExpReq>;
    SnowLotusAddExpAck: MessageClass<pb.SnowLotusAddExpAck>;
    SnowLotusLevelUpReq: MessageClass<pb.SnowLotusLevelUpReq>;
    SnowLotusLevelUpAck: MessageClass<pb.SnowLotusLevelUpAck>;
    SnowLotusInfoNtf: MessageClass<pb.SnowLotusInfoNtf>;
    DemonAtlasLoadReq: MessageClass<pb.DemonAtlasLoadReq>;
    DemonAtlasLoadAck: MessageClass<pb.DemonAtlasLoadAck>;
    DemonAtlasStarUpReq: MessageClass<pb.DemonAtlasStarUpReq>;
    DemonAtlasStarUpAck: MessageClass<pb.DemonAtlasStarUpAck>;
    DemonAtlasSellReq: MessageClass<pb.DemonAtlasSellReq>;
    DemonAtlasSellAck: MessageClass<pb.DemonAtlasSellAck>;
    DemonAtlasMergeReq: MessageClass<pb.DemonAtlasMergeReq>;
    DemonAtlasMergeAck: MessageClass<pb.DemonAtlasMergeAck>;
    DemonAtlasCollectComfirmReq: MessageClass<pb.DemonAtlasCollectComfirmReq>;
    DemonAtlasCollectComfirmAck: MessageClass<pb.DemonAtlasCollectComfirmAck>;
    GossipSlotLoadReq: MessageClass<pb.GossipSlotLoadReq>;
    GossipSlotLoadAck: MessageClass<pb.GossipSlotLoadAck>;
    GossipChangeReq: MessageClass<pb.GossipChangeReq>;
    GossipChangeAck: MessageClass<pb.GossipChangeAck>;
    GossipSetActiveReq: MessageClass<pb.GossipSetActiveReq>;
    GossipSetActiveAck: MessageClass<pb.GossipSetActiveAck>;
    GossipSmeltReq: MessageClass<pb.GossipSmeltReq>;
    GossipSmeltAck: MessageClass<pb.GossipSmeltAck>;
    GossipStrengthenReq: MessageClass<pb.GossipStrengthenReq>;
    GossipStrengthenAck: MessageClass<pb.GossipStrengthenAck>;
    GossipNtf: MessageClass<pb.GossipNtf>;
    Recharge7DayComfirmReq: MessageClass<pb.Recharge7DayComfirmReq>;
    Recharge7DayComfirmAck: MessageClass<pb.Recharge7DayComfirmAck>;
    ArtifactHelpLoadReq: MessageClass<pb.ArtifactHelpLoadReq>;
    ArtifactHelpLoadAck: MessageClass<pb.ArtifactHelpLoadAck>;
    ArtifactHelpBuyReq: MessageClass<pb.ArtifactHelpBuyReq>;
    ArtifactHelpBuyAck: MessageClass<pb.ArtifactHelpBuyAck>;
    ArtifactHelpNtf: MessageClass<pb.ArtifactHelpNtf>;
  }
}

/**
 * Schema text, one message per line: a name, an optional =id, then fields separated by spaces. A
 * bare field is a number, :s a string, :b a boolean, :% a number map, :Name a nested message, and
 * * makes a list. So "GossipNtf=6746 gossips:*Gossip setIds:*" matches { gossips: Gossip[];
 * setIds: number[] }. Text begins right after the opening backtick and ends without a final
 * newline, so splitting by line gives no blank entries. Anything typed inside, comments included,
 * becomes data. This export also makes the file a module, which the augmentation above requires.
 */
export const growth = `ArtifactSummonLog nickname:s itemId
AchieveItem achieveType achieveId status
LoadLegendEquipReq=230
LoadLegendEquipAck=231
UpdateLegendEquipReq=232
UpdateLegendEquipAck=233
HeroChangeNtf=248 heroes:*Hero
MedalEnterListReq=258
MedalEnterListAck=259
MedalInfoReq=260
MedalInfoAck=261
MedalLevelUpReq=262
MedalLevelUpAck=263
MedalWearReq=264
MedalWearAck=265
MedalNtf=266
MagicActivateReq=940
MagicActivateAck=941
MagicLoadReq=942
MagicLoadAck=943
LoadAncientStoneReq=960
LoadAncientStoneAck=961
DevoteSoulDebrisReq=962
DevoteSoulDebrisAck=963
AncientStoneStatusNtf=964
GetNewbieRewardReq=1260
GetNewbieRewardAck=1261
ConditionRewardStartReq=1262
ConditionRewardStartAck=1263
LoadAchieveReq=1265
LoadAchieveAck=1266 achievePoint achieveTowerLvl achieveCombat achieveList:*AchieveItem
GetAchieveRewardReq=1267 index
GetAchieveRewardAck=1268 achieveItem:AchieveItem goodsChanges:Goods achievePoint
UpgradeAchieveTowerReq=1269
UpgradeAchieveTowerAck=1270 achieveTowerLvl goodsChanges:Goods achievePoint achieveCombat
GetAchievePropDetailReq=1271
GetAchievePropDetailAck=1272 propDetail:%
BeautyLoadReq=1281
BeautyLoadAck=1282
BeautyActivateReq=1283
BeautyActivateAck=1284
TrailerLoadReq=1290
TrailerLoadAck=1291
RoleUpgradeQualityReq=1431
RoleUpgradeQualityAck=1432 user:Hero goodsChanges:Goods quality
RoleStrenReq=1456
RoleStrenAck=1457
MissionDoneReq=1531
MissionDoneAck=1532
MissionLoadReq=1533
MissionLoadAck=1534
FashionActivateReq=1541
FashionActivateAck=1542
FashionChangeReq=1543
FashionChangeAck=1544
FashionStrengthReq=1545
FashionStrengthAck=1546
FashionListReq=1547
FashionListAck=1548
FashionSetShowReq=1549
FashionSetShowAck=1550
BondLoadReq=1621
BondLoadAck=1622
BondActivateReq=1623
BondActivateAck=1624
GoalLoadReq=1631
GoalLoadAck=1632
GoalAwardReq=1633
GoalAwardAck=1634
GoalDailyNtf=1635
GetServerInfoReq=1636
GetServerInfoAck=1637
CrossGoalStageReq=1638
CrossGoalStageAck=1639
PatrolLoadReq=1651
PatrolLoadAck=1652
PatrolSearchReq=1653
PatrolSearchAck=1654
PatrolLoadRecordReq=1655
PatrolLoadRecordAck=1656
PatrolEnterReq=1657
PatrolEnterAck=1658
PatrolHelpRpt=1659
PatrolHelpNtf=1660
PatrolJoinTeamReq=1661
PatrolJoinTeamAck=1662
PatrolJoinTeamNtf=1663
PatrolKickTeamReq=1664
PatrolKickTeamAck=1665
PatrolKickTeamNtf=1666
PatrolLoadRevengeReq=1667
PatrolLoadRevengeAck=1668
PatrolEndNtf=1669
PatrolLoadRankReq=1670
PatrolLoadRankAck=1671
ReceivePatrolDailyAwardReq=1672
ReceivePatrolDailyAwardAck=1673
ReceivePatrolRankAwardReq=1674
ReceivePatrolRankAwardAck=1675
PatrolLoseNtf=1676
EmperorLoadReq=1700
EmperorLoadAck=1701
EmperorActivateConditionReq=1702
EmperorActivateConditionAck=1703
EmperorUpStarReq=1704
EmperorUpStarAck=1705
EmperorAchieveLoadReq=1706
EmperorAchieveLoadAck=1707
EmperorAchieveDoneReq=1708
EmperorAchieveDoneAck=1709
HierarchyInfoReq=2500
HierarchyInfoAck=2501
HierarchyGetAwardReq=2502
HierarchyGetAwardAck=2503
HierarchyLevelUpReq=2504
HierarchyLevelUpAck=2505
HierarchyTableInfoReq=2506
HierarchyTableInfoAck=2507
IngotCardUpLoadReq=2550
IngotCardUpLoadAck=2551
IngotCardExpireReq=2552
IngotCardGetFreeCardReq=2553
IngotCardGetFreeCardAck=2554
IngotCardUseChargeNtf=2555
IngotCardNewChargeNtf=2556
IngotCardRechargeNumNtf=2557
PayBigGiftGetReq=2600
PayBigGiftGetAck=2601
PayBigGiftNtf=2602
PayBigGiftPayNtf=2603
GuildZSelfNumNtf=2700
GuildZLogoCheckReq=2701
GuildZLogoCheckAck=2702
GuildZGetNumReq=2703
GuildZGetNumAck=2704
GuildZAlterInfoReq=2705
GuildZAlterInfoAck=2706
GuildZRechargeNtf=2707
GuildZJoinReq=2708
GuildZJoinAck=2709
GuildZInviteReq=2710
GuildZInviteAck=2711
GuildZInviteNtf=2712
GuildZAcceptReq=2713
GuildZAcceptAck=2714
GuildZOpenReq=2715
GuildZOpenNtf=2716
GuildZUpgradeBuildingReq=2717
GuildZUpgradeBuildingNtf=2718
GuildZSkillLoadReq=2719
GuildZSkillLoadAck=2720
GuildZResearchSkillReq=2721
GuildZStudySkillReq=2722
GuildZStudySkillNtf=2723
GuildZMoneyDonateReq=2724
GuildZMoneyDonateAck=2725
GuildZPositionStateReq=2726
GuildZPositionStateNtf=2727
GuildZPosChallengeReq=2728
GuildZPosChallengeNtf=2729
GuildZPosChallengeResultNtf=2730
GuildZOnePositionStateNtf=2731
GuildZFightStateReq=2732
GuildZFightStateAck=2733
GuildZBuildLoadReq=2734
GuildZBuildLoadAck=2735
GuildZDailyBoxTakeReq=2736
GuildZDailyTaskNtf=2737
GuildZDailyBoxTakeAck=2738
GuildZJoinNtf=2739
GuildZDailyTakeReq=2740
GuildZDailyTakeAck=2741
GuildZDailyLoadReq=2742
GuildZDailyLoadAck=2743
GuildZResearchSkillNtf=2744
GuildZChangeNoticeReq=2745
GuildZChangeNoticeAck=2746
GuildZAutoInviteReq=2747
GuildZAutoInviteAck=2748
GuildZAllianceFightNtf=2749
GuildZTakeEverydayAwardReq=2750
GuildZTakeEverydayAwardAck=2751
GuildZNtf=2752
GuildZAllianceFightBeginReq=2753
GuildZAllianceFightResultNtf=2754
GuildZCreateSuccessNtf=2755
GuildZFunctionOpenReq=2756
GuildZFunctionOpenAck=2757
GuildZCreateReq=2758
GuildZCreateAck=2759
GuildZGetCreateRewardReq=2760
GuildZGetCreateRewardAck=2761
GuildZGetLogoIdStatusReq=2762
GuildZGetLogoIdStatusNtf=2763
GuildZJoinCDNtf=2764
GuildZApplyListReq=2765
GuildZApplyListAck=2766
GuildZAgreeRefuseReq=2767
GuildZAgreeRefuseAck=2768
GuildZJoinSuccessNtf=2769
GuildZWorshipInfoReq=2770
GuildZWorshipInfoAck=2771
GuildZWorshipDonateDetailInfoReq=2772
GuildZWorshipDonateDetailInfoNtf=2773
GuildZWorshipReq=2774
GuildZWorshipNtf=2775
GuildZMemberReq=2776
GuildZMemberNtf=2777
GuildZLoadListReq=2778
GuildZLoadListAck=2779
GuildZKickUserReq=2780
GuildZKickUserAck=2781
ArtifactGetReq=3002
ArtifactGetAck=3003
ArtifactUpGradeReq=3004
ArtifactUpGradeAck=3005
ArtifactUpStarReq=3006
ArtifactUpStarAck=3007
ArtifactLoadReq=3010
ArtifactLoadAck=3011
ArtifactLightUpgradeReq=3012
ArtifactLightUpgradeAck=3013
ArtifactDiscountBuyNtf=3014
ArtifactDecompositionReq=3015
ArtifactDecompositionAck=3016
RedemingArtifactReq=3017
RedemingArtifactAck=3018
LoadRedeemArtifactsReq=3019
LoadRedeemArtifactsAck=3020
NotifyArtifactChangeNtf=3021
MetaSpiritReplaceReq=3022
MetaSpiritReplaceAck=3023
MetaSpiritSetReq=3024
MetaSpiritSetAck=3025
MetaSpiritQuickSetReq=3026
MetaSpiritQuickSetAck=3027
MetaSpiritTroughUnlockReq=3028
MetaSpiritTroughUnlockAck=3029
MetaSpiritTroughUpgradeReq=3030
MetaSpiritTroughUpgradeAck=3031
MetaSpiritQuickFusionReq=3032
MetaSpiritQuickFusionAck=3033
MetaSpiritQuickSetNtf=3034
ArtifactStarUpSelectReq=3035
ArtifactStarUpSelectAck=3036
ArtifactStarUpDetailReq=3037
ArtifactStarUpDetailAck=3038
ArtifactBagReq=3039
ArtifactBagAck=3040
ArtifactRefineReq=3041
ArtifactRefineAck=3042
ArtifactRefineDetailReq=3043
ArtifactRefineDetailAck=3044
ArtifactRefineSelectReq=3045
ArtifactRefineSelectAck=3046
ArtifactCustomPropReq=3047
ArtifactCustomPropAck=3048
ArtifactLoaderReq=3049
ArtifactLoaderAck=3050
ArtifactActivationReq=3051
ArtifactActivationAck=3052
ArtifactWearReq=3053
ArtifactWearAck=3054
ArtifactStrengthReq=3055
ArtifactStrengthAck=3056
ArtifactStarReq=3057
ArtifactStarAck=3058
ArtifactGradeReq=3059
ArtifactGradeAck=3060
ArtifactSummonReq=3061
ArtifactSummonAck=3062
ArtifactSummonLoadReq=3063
ArtifactSummonLoadAck=3064
ArtifactSummonRecord itemId timeUnix
ArtifactSummonLogReq=3065 startCount:*
ArtifactSummonLogAck=3066 data:*ArtifactSummonRecord
ArtifactSummonLogNtf=3067 logs:*ArtifactSummonLog
LoadLvlAwardReq=4186
LoadLvlAwardAck=4187
TurntableReq=4188
TurntableAck=4189
TurntableLoadReq=4190
TurntableLoadAck=4191
TurntableExchangeReq=4193
TurntableExchangeAck=4194
ArtifactGetListReq=5635
ArtifactGetListAck=5636
PartnerStarUpReq=5712
PartnerStarUpAck=5713
PartnerLoadReq=5714 activate:b
PartnerLoadAck=5715 partner:Partner
PartnerSkillUpReq=5716
PartnerSkillUpAck=5717
PartnerSkillLearnReq=5718
PartnerSkillLearnAck=5719
PartnerMatrixLvlReq=5720
PartnerMatrixLvlAck=5721
PartnerMatrixSetReq=5722
PartnerMatrixSetAck=5723
RingLoadReq=5730
RingLoadAck=5731
RingNtf=5732 hasUnlocked:b
RingCondtionReq=5733
RingCondtionAck=5734
RingUpReq=5735
RingUpAck=5736
TreasureLoadReq=5750
TreasureLoadAck=5751
TreasureLvUpReq=5752
TreasureLvUpAck=5753
TreasureWakenReq=5754
TreasureWakenAck=5755
PetListReq=6610
PetListAck=6611
PetStarUpReq=6612
PetStarUpAck=6613
PetEquipReq=6614
PetEquipAck=6615
ReincarnationReq=6620
ReincarnationAck=6621
ReincarnationLevelUpReq=6622
ReincarnationLevelUpAck=6623
BloodLineageReq=6630
BloodLineageAck=6631 nodeId
BloodLineageActiveReq=6632
BloodLineageActiveAck=6633
GodBeastReq=6634
GodBeastAck=6635
GodBeastActiveReq=6636
GodBeastActiveAck=6637
GodBeastUnlockReq=6638
GodBeastUnlockAck=6639
MilitaryRankLoadReq=6640
MilitaryRankLoadAck=6641
MilitaryRankUpOneReq=6642
MilitaryRankUpOneAck=6643
MilitaryRankUpAllReq=6644
MilitaryRankUpAllAck=6645
MilitaryRankUpReq=6646
MilitaryRankUpAck=6647
MilitaryRankInfoReq=6648
MilitaryRankInfoAck=6649
MilitaryRankStatusNtf=6650 currRank status:MilitaryStatus
GemListReq=6660
GemListAck=6661
GemSlotLevelUpReq=6666
GemSlotLevelUpAck=6667
EquipGrowUpMaxLevelReq=6687
EquipGrowUpMaxLevelAck=6688
SnowLotusAddExpReq=6701
SnowLotusAddExpAck=6702
SnowLotusLevelUpReq=6703
SnowLotusLevelUpAck=6704
SnowLotusInfoNtf=6705 id level exp combat
DemonAtlasLoadReq=6725
DemonAtlasLoadAck=6726
DemonAtlasStarUpReq=6727
DemonAtlasStarUpAck=6728
DemonAtlasSellReq=6729
DemonAtlasSellAck=6730
DemonAtlasMergeReq=6731
DemonAtlasMergeAck=6732
DemonAtlasCollectComfirmReq=6733
DemonAtlasCollectComfirmAck=6734
GossipSlotLoadReq=6736
GossipSlotLoadAck=6737
GossipChangeReq=6738
GossipChangeAck=6739
GossipSetActiveReq=6740
GossipSetActiveAck=6741
GossipSmeltReq=6742
GossipSmeltAck=6743
GossipStrengthenReq=6744
GossipStrengthenAck=6745
GossipNtf=6746 gossips:*Gossip setIds:*
Recharge7DayComfirmReq=6809
Recharge7DayComfirmAck=6810
ArtifactHelpLoadReq=6811
ArtifactHelpLoadAck=6812
ArtifactHelpBuyReq=6813
ArtifactHelpBuyAck=6814
ArtifactHelpNtf=6815`;
