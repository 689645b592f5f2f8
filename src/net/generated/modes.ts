// Made by tools/generate.ts from proto/modes.proto.
declare module '../pb' {
  // Reopens the pb namespace inside the augmented module, so these interfaces merge with whatever
  // pb already holds and callers reach them as pb.Name. Two interfaces with the same name in one
  // namespace merge into a single type instead of raising an error, so a reused message name would
  // quietly combine its fields with the earlier ones. The block holds types only. It is erased
  // when compiled, and nothing in it can be inspected or constructed at run time.
  namespace pb {
    // A nested record rather than a message in its own right: its schema line has no number after
    // the name, and it travels as a list element of TortoiseBetGetAck. rate is a plain number
    // here, but the schema marks it with f, unlike the four unmarked fields around it. That
    // distinction cannot be seen from the TypeScript side.
    interface TortoiseBet extends Message { index: number; totalBet: number; totalPlayer: number; rate: number; myBet: number }
    // userdamage is a bigint, so it follows different rules from the number beside it. Adding it
    // to a number throws a TypeError, 5n === 5 is false, and JSON.stringify throws on it unless a
    // replacer converts it. Sorting by userdamage needs a comparison with < and >, because a
    // comparator that returns the bigint difference also throws. The record is shared by
    // TortoiseRankAck and TortoiseUserGroupInfoNtf, so a change to its fields affects both.
    interface TortoiseRank extends Message { userid: number; userhead: string; userdamage: bigint }
    // Element type of EscortEventNtf.events. eventId is ordinary payload data and has nothing to
    // do with the message number the schema gives to the enclosing notification. param1 is text,
    // so a caller that expects a numeric parameter must parse it and handle text that does not
    // parse.
    interface EscortEvent extends Message { eventId: number; param1: string }
    // Four of the seven fields are strings and three are numbers, mixed together in the order the
    // schema uses. Each string needs its own s mark in the schema line, since an unmarked field is
    // a number. Dropping the mark from killAvatar, for example, would leave the schema disagreeing
    // with the type declared here.
    interface KillBroadCastInfo extends Message { killName: string; beKillName: string; dropGold: number; killAvatar: string; beKillAvatar: string; coKill: number; coKill2: number }
    // Carried by MultiplayerBossStateNtf as its single optional field. status and bossStatus are
    // two separate numbers, and nothing in the types names their values or links them, so code
    // must not substitute one for the other. rewardConfigIds is a list of plain numbers, not of
    // nested records, so looking up what an id refers to is left to the receiver.
    interface MultiplayerBossInfo extends Message { configBossId: number; status: number; lessTimes: number; countRecover: number; bossStatus: number; coolTime: number; rewardConfigIds: number[] }
    // Element of GuildMergeFightStartNtf.guilds. The record holds only what differs per guild. The
    // remaining time sits once on the enclosing notification, so code that is handed a single
    // GuildMergeInfo cannot learn it from there.
    interface GuildMergeInfo extends Message { guildId: number; guildName: string; score: number }
    // Used by four messages: as a single optional value in FriendRechargeStateNtf,
    // FriendRechargeOpenUIAck and FriendRechargeClaimRewardAck, and as a list in
    // FriendRechargeRebateOpenUIAck. friendId is a bigint here, while the claim request and its
    // reply declare friendId as a number, so matching the two needs an explicit conversion. The
    // total and unclaimed rebate amounts are independent fields, and the type does not enforce
    // that one stays below the other.
    interface FriendRechargeInfo extends Message { friendId: bigint; friendName: string; friendServerId: number; inviteeTotalRebateMi: number; friendAvatar: string; sex: number; inviteeUnClaimedRebateMi: number }
    // Names ending in Ntf extend Message directly throughout this namespace, so they carry no
    // reply type. Code that accepts only a Request therefore gets nothing from them to infer an
    // answer from. index is a bare number, and its type does not say whether counting starts at
    // zero or one.
    interface TreasureMonsterNtf extends Message { index: number }
    // Shows the pairing used by most requests below: the type argument of Request names the reply.
    // Generic code that takes a Request of some reply type can infer GetCityListAck from this
    // declaration alone, with no cast at the call site. The link exists only in the types, because
    // the schema lines for the two messages do not mention each other. Changing the argument
    // changes what callers believe they receive, not what arrives.
    interface GetCityListReq extends Request<GetCityListAck> {}
    // With no fields of its own, this type has exactly the shape of Message. TypeScript compares
    // shapes, so GetCityListAck, GetNewBattleListAck and the other empty messages can be assigned
    // to one another without an error. The compiler will not notice if the wrong one is passed, so
    // code that must tell them apart needs something other than the static type.
    interface GetCityListAck extends Message {}
    interface GetNewBattleListReq extends Request<GetNewBattleListAck> {}
    interface GetNewBattleListAck extends Message {}
    interface GetBattleRegInfoReq extends Request<GetBattleRegInfoAck> {}
    interface GetBattleRegInfoAck extends Message {}
    interface NewBattleReq extends Request<NewBattleAck> {}
    interface NewBattleAck extends Message {}
    interface BattleJoinReq extends Request<BattleJoinAck> {}
    interface BattleJoinAck extends Message {}
    interface BattleTimeReq extends Request<BattleTimeAck> {}
    interface BattleTimeAck extends Message {}
    // A notification with no matching request type. The schema numbers around it are not
    // consecutive: BattleTimeAck is 315, this one is 323 and BattleEndCityInfoNtf is 327. A number
    // therefore cannot be worked out from a message's position in the list; it has to be read from
    // the schema line.
    interface NationBattleAwardNtf extends Message {}
    interface BattleEndCityInfoNtf extends Message {}
    interface BattleNewInfoNtf extends Message {}
    interface GetBattleRankAwardReq extends Request<GetBattleRankAwardAck> {}
    interface GetBattleRankAwardAck extends Message {}
    interface BattleMonsterInfoNtf extends Message {}
    interface BattleOnFightFailNtf extends Message {}
    interface LeaveBonusTaskReq extends Request<LeaveBonusTaskAck> {}
    interface LeaveBonusTaskAck extends Message {}
    interface OfflineAwardReq extends Request<OfflineAwardAck> {}
    interface OfflineAwardAck extends Message {}
    interface LoadQuickSweepCopyReq extends Request<LoadQuickSweepCopyAck> {}
    interface LoadQuickSweepCopyAck extends Message {}
    interface CopyChangeReq extends Request<CopyChangeAck> {}
    interface CopyChangeAck extends Message {}
    // Names ending in Rpt also extend Message directly, so sending one gives the caller no typed
    // reply. BossFightEndNtf, declared next, has the same empty shape but a different schema
    // number, 513 against 512. The type checker treats the two as interchangeable even though they
    // are separate messages.
    interface BossFightEndRpt extends Message {}
    interface BossFightEndNtf extends Message {}
    // One of the few requests here that declares a payload. jumpType is required by the type, so a
    // literal of this type that omits it is rejected. The accepted values are not listed, and
    // since any number type-checks, a wrong value passes compilation.
    interface CopyUserJumpReq extends Request<CopyUserJumpAck> { jumpType: number }
    // resultFlag is a number, unlike the boolean succeeded used by the friend recharge and WeiXin
    // replies. Testing it for truthiness would assume that zero means failure, which this
    // declaration does not say. Compare it with the specific value that is meant.
    interface CopyUserJumpAck extends Message { resultFlag: number }
    interface FightTimeoutNtf extends Message {}
    interface MultiplayerCopySeekHelpReq extends Request<MultiplayerCopySeekHelpAck> {}
    interface MultiplayerCopySeekHelpAck extends Message {}
    // Shares its stem with the request and reply above, but it is a third message with its own
    // number: 517 for the request, 518 for the reply and 519 for this one. The request names only
    // the Ack as its reply type, so code waiting for the answer is not typed to receive this
    // notification, which needs its own handling.
    interface MultiplayerCopySeekHelpNtf extends Message {}
    interface ResourceCopyLoadReq extends Request<ResourceCopyLoadAck> {}
    interface ResourceCopyLoadAck extends Message {}
    interface ResourceCopyDoubleRewardReq extends Request<ResourceCopyDoubleRewardAck> {}
    interface ResourceCopyDoubleRewardAck extends Message {}
    interface ResourceCopyBuyTimesReq extends Request<ResourceCopyBuyTimesAck> {}
    interface ResourceCopyBuyTimesAck extends Message {}
    // First of four MainCity messages numbered 530 to 533, all plain Message types with no reply
    // type. They are also identical in shape, so mixing up the enter, move, leave and update
    // variants is not a type error. The class chosen at the call site is what decides which one is
    // meant.
    interface MainCityEnterRpt extends Message {}
    interface MainCityMoveRpt extends Message {}
    interface MainCityLeaveRpt extends Message {}
    interface MainCityUpdateRpt extends Message {}
    interface BossHpNtf extends Message {}
    interface GuildDailyTakeReq extends Request<GuildDailyTakeAck> {}
    interface GuildDailyTakeAck extends Message {}
    interface GuildDailyBoxTakeReq extends Request<GuildDailyBoxTakeAck> {}
    interface GuildDailyBoxTakeAck extends Message {}
    interface GuildBossSetUpReq extends Request<GuildBossSetUpAck> {}
    interface GuildBossSetUpAck extends Message {}
    interface GetGuildBossInfoReq extends Request<GetGuildBossInfoAck> {}
    interface GetGuildBossInfoAck extends Message {}
    interface GuildBossHandOpenReq extends Request<GuildBossHandOpenAck> {}
    interface GuildBossHandOpenAck extends Message {}
    interface GuildBossEnterReq extends Request<GuildBossEnterAck> {}
    interface GuildBossEnterAck extends Message {}
    // Stands between the guild boss and guild guard groups with number 847. The next message is
    // numbered 849, so 848 is not assigned in this schema.
    interface GuildDailyTaskNtf extends Message {}
    interface GuildGuardSetUpReq extends Request<GuildGuardSetUpAck> {}
    interface GuildGuardSetUpAck extends Message {}
    interface GetGuildGuardInfoReq extends Request<GetGuildGuardInfoAck> {}
    interface GetGuildGuardInfoAck extends Message {}
    interface GuildGuardHandOpenReq extends Request<GuildGuardHandOpenAck> {}
    interface GuildGuardHandOpenAck extends Message {}
    interface GuildGuardEnterReq extends Request<GuildGuardEnterAck> {}
    interface GuildGuardEnterAck extends Message {}
    interface GuildPosChallengeReq extends Request<GuildPosChallengeAck> {}
    interface GuildPosChallengeAck extends Message {}
    interface GuildPosChallengeResultNtf extends Message {}
    // Declared before the request that shares its stem because the list follows ascending schema
    // numbers: 863 here, then 864 for the request and 865 for its reply. Being listed next to the
    // request does not make this its answer. GuildPositionStateReq names GuildPositionStateAck as
    // its reply type.
    interface GuildPositionStateNtf extends Message {}
    interface GuildPositionStateReq extends Request<GuildPositionStateAck> {}
    interface GuildPositionStateAck extends Message {}
    // Despite the shared prefix, this is unrelated in the types to the MultiplayerCopySeekHelp
    // messages, whose numbers run from 517 to 519 while this one is 1025. dayTimes is its only
    // declared field and is a required number, so zero is an ordinary value and should not be
    // treated as absent by a truthiness test.
    interface MultiplayerCopyNtf extends Message { dayTimes: number }
    interface ResourceCopyMonsterWaveNtf extends Message {}
    interface LostTowerLoadReq extends Request<LostTowerLoadAck> {}
    interface LostTowerLoadAck extends Message {}
    interface LostTowerPickupRewardReq extends Request<LostTowerPickupRewardAck> {}
    interface LostTowerPickupRewardAck extends Message {}
    interface LostTowerSweepReq extends Request<LostTowerSweepAck> {}
    interface LostTowerSweepAck extends Message {}
    // Extends Message rather than Request, so a caller gets no inferred reply type from it. The
    // next declaration ends in Ask and is not linked to this one in the type system. Code that
    // handles both must name each type explicitly.
    interface CellarCopySweepDoubleRewardReq extends Message {}
    interface CellarCopySweepDoubleRewardAsk extends Message {}
    interface CellarCopyConfReq extends Request<CellarCopyConfAck> {}
    interface CellarCopyConfAck extends Message {}
    // The name says Loader, where neighbouring groups such as LostTowerLoadReq say Load. Lookups
    // by name depend on the exact spelling, so a name built by joining a group prefix to LoadReq
    // would miss this message.
    interface LadderTowerLoaderReq extends Request<LadderTowerLoaderAck> {}
    interface LadderTowerLoaderAck extends Message {}
    interface LadderTowerHangupRewardReq extends Request<LadderTowerHangupRewardAck> {}
    interface LadderTowerHangupRewardAck extends Message {}
    interface LadderTowerRollingReq extends Request<LadderTowerRollingAck> {}
    interface LadderTowerRollingAck extends Message {}
    interface LadderTowerRankTowerReq extends Request<LadderTowerRankTowerAck> {}
    interface LadderTowerRankTowerAck extends Message {}
    interface LadderTowerRankTowerRewardReq extends Request<LadderTowerRankTowerRewardAck> {}
    interface LadderTowerRankTowerRewardAck extends Message {}
    interface TravelLoadReq extends Request<TravelLoadAck> {}
    interface TravelLoadAck extends Message {}
    interface TravelGoReq extends Request<TravelGoAck> {}
    interface TravelGoAck extends Message {}
    interface TravelBuyCountReq extends Request<TravelBuyCountAck> {}
    interface TravelBuyCountAck extends Message {}
    // Declared as a plain Message even though its name ends in Req, so the suffix alone does not
    // guarantee a typed reply. GetAllEscortInfoNtf follows with the next number, 3101 after 3100,
    // but as a notification it is not attached to this request. Code that needs the data must
    // listen for the notification by its own type.
    interface GetAllEscortInfoReq extends Message {}
    interface GetAllEscortInfoNtf extends Message {}
    interface EscortReceiveRewardReq extends Request<EscortReceiveRewardAck> {}
    interface EscortReceiveRewardAck extends Message {}
    interface EscortStartReq extends Request<EscortStartAck> {}
    interface EscortStartAck extends Message {}
    interface EscortFinishNtf extends Message {}
    interface EscortHelpNtf extends Message {}
    interface EscortFunctionOpenReq extends Request<EscortFunctionOpenAck> {}
    interface EscortFunctionOpenAck extends Message {}
    interface EscortGetDetailInfoReq extends Request<EscortGetDetailInfoAck> {}
    interface EscortGetDetailInfoAck extends Message {}
    // The only escort request besides GetAllEscortInfoReq that extends Message directly, and no
    // reply type with its stem is declared. The next number, 3121, belongs to EscortInfoReq, so it
    // must not be taken for an answer to this message.
    interface EscortUpgradeReq extends Message {}
    interface EscortInfoReq extends Request<EscortInfoAck> {}
    interface EscortInfoAck extends Message {}
    interface EscortListInfoReq extends Request<EscortListInfoAck> {}
    interface EscortListInfoAck extends Message {}
    // events is a required list, so the type lets code iterate it without a check for undefined.
    // An empty array is still a valid value, which means reading events[0] needs a length check.
    // One notification can carry several events, so a handler that looks only at the first would
    // drop the rest.
    interface EscortEventNtf extends Message { events: EscortEvent[] }
    interface EscortMultiRewardReq extends Request<EscortMultiRewardAck> {}
    interface EscortMultiRewardAck extends Message {}
    interface EscortQuickReq extends Request<EscortQuickAck> {}
    interface EscortQuickAck extends Message {}
    // remainTime is declared without a unit, and the type cannot say whether it holds seconds,
    // milliseconds or a point in time. Confirm that from the code that consumes it before doing
    // arithmetic. GuildMergeFightStartNtf has a field of the same name, which is no evidence that
    // both use the same unit.
    interface EscortRemainTimeUpdateNtf extends Message { remainTime: number }
    interface GoldCopyUpdateNtf extends Message {}
    interface ExpCopyUpdateNtf extends Message {}
    interface ChampionLoadReq extends Request<ChampionLoadAck> {}
    interface ChampionLoadAck extends Message {}
    interface ChampionChallengeReq extends Request<ChampionChallengeAck> {}
    interface ChampionChallengeAck extends Message {}
    interface ChampionChangeReq extends Request<ChampionChangeAck> {}
    interface ChampionChangeAck extends Message {}
    interface ChampionBuyReq extends Request<ChampionBuyAck> {}
    interface ChampionBuyAck extends Message {}
    interface ChampionSweepReq extends Request<ChampionSweepAck> {}
    interface ChampionSweepAck extends Message {}
    interface OutskirtsPkLoadReq extends Request<OutskirtsPkLoadAck> {}
    interface OutskirtsPkLoadAck extends Message {}
    interface OutskirtsPkAwardReq extends Request<OutskirtsPkAwardAck> {}
    interface OutskirtsPkAwardAck extends Message {}
    interface OutskirtsPkChangeNtf extends Message {}
    interface PersonalBossSweepReq extends Request<PersonalBossSweepAck> {}
    interface PersonalBossSweepAck extends Message {}
    interface PersonalBossLoadReq extends Request<PersonalBossLoadAck> {}
    interface PersonalBossLoadAck extends Message {}
    interface PersonalBossTakeFirstAwardReq extends Request<PersonalBossTakeFirstAwardAck> {}
    interface PersonalBossTakeFirstAwardAck extends Message {}
    interface PiecesStoreBuyGoodsReq extends Request<PiecesStoreBuyGoodsAck> {}
    interface PiecesStoreBuyGoodsAck extends Message {}
    interface GuildFightStartNtf extends Message {}
    interface GetGuildFightInfoReq extends Request<GetGuildFightInfoAck> {}
    interface GetGuildFightInfoAck extends Message {}
    // isFull is a true boolean in both the type and the schema, where it carries a b mark, while
    // count beside it is an unmarked number. The type does not tie the two together, so a handler
    // should read isFull itself instead of deriving it from count.
    interface GuildFightUserDieNtf extends Message { isFull: boolean; count: number }
    interface GuildBigBossRankConfReq extends Request<GuildBigBossRankConfAck> {}
    // userRank is a list of RankUnit, which is not among the records this schema declares, so the
    // name must resolve through the rest of the pb namespace. Renaming RankUnit means updating
    // this reference as well as the matching name inside the schema text, which the compiler does
    // not check because it is only a string.
    interface GuildBigBossRankConfAck extends Message { userRank: RankUnit[] }
    interface GuildBigBossPrepareReq extends Request<GuildBigBossPrepareAck> {}
    interface GuildBigBossPrepareAck extends Message {}
    interface GuildBigBossBuyEnterCountsReq extends Request<GuildBigBossBuyEnterCountsAck> {}
    interface GuildBigBossBuyEnterCountsAck extends Message {}
    interface OldGuildBossUserDieNtf extends Message {}
    interface OldGuildBossFightEndNtf extends Message {}
    interface OldGuildBossEndRewardNtf extends Message {}
    interface OldGuildBossRankConfReq extends Request<OldGuildBossRankConfAck> {}
    // Declares no fields, unlike GuildBigBossRankConfAck, which has a similar name and carries a
    // userRank list. The two cannot share a handler that reads userRank: a GuildBigBossRankConfAck
    // can be passed where this type is expected, but not the other way round.
    interface OldGuildBossRankConfAck extends Message {}
    interface GuildCodeReq extends Request<GuildCodeAck> {}
    interface GuildCodeAck extends Message {}
    interface FriendRechargeOpenUIReq extends Request<FriendRechargeOpenUIAck> {}
    // Has exactly the same four fields, with the same types, as FriendRechargeOpenUIAck, so one
    // function can accept either message and refresh the same state from both. Keep the two in
    // step if a field is added, or that sharing stops compiling. friendInfo may be undefined and
    // must be checked before use, while the other three fields are declared as present.
    interface FriendRechargeStateNtf extends Message { totalRebateMi: number; canInvite: boolean; friendInfo?: FriendRechargeInfo; inviteRewardCD: number }
    interface FriendRechargeRebateOpenUIReq extends Request<FriendRechargeRebateOpenUIAck> {}
    // Returns the friends as a list, where FriendRechargeOpenUIAck gives at most one. An absent
    // friend there is undefined; here, having no friends is an empty array. The reply carries no
    // total or inviteRewardCD, so those values have to come from one of the other friend recharge
    // messages.
    interface FriendRechargeRebateOpenUIAck extends Message { friendInfos: FriendRechargeInfo[] }
    // friendId is a number here but a bigint in FriendRechargeInfo, so an id taken from that
    // record must be converted first: 1001n becomes 1001 through Number(1001n). The conversion is
    // exact only up to 9007199254740991, the largest safe integer. Beyond that, neighbouring ids
    // can round to the same number.
    interface FriendRechargeClaimRewardReq extends Request<FriendRechargeClaimRewardAck> { friendId: number }
    // Combines the outcome of a claim with the state to show next. The following friend arrives as
    // nextFriendInfo, not friendInfo. Because friendInfo is optional in FriendRechargeStateNtf,
    // this reply can be passed where that type is expected without an error, and friendInfo would
    // then read as undefined. Copy nextFriendInfo across explicitly. rewards is a list that may be
    // empty, while goodsChanges may be undefined, so the two need different checks.
    interface FriendRechargeClaimRewardAck extends Message { friendId: number; rewards: Item[]; succeeded: boolean; totalRebateMi: number; canInvite: boolean; nextFriendInfo?: FriendRechargeInfo; inviteRewardCD: number; goodsChanges?: Goods }
    // Carries only the string weiXinQunToken, which the reply also declares, so a caller can
    // compare the two values to match an answer to its request. The type accepts an empty string,
    // and any rule about its content has to be enforced elsewhere.
    interface WeiXinInviteSucceededReq extends Request<WeiXinInviteSucceededAck> { weiXinQunToken: string }
    // Resembles FriendRechargeClaimRewardAck in rewards, succeeded, inviteRewardCD and
    // goodsChanges, but has no totalRebateMi, canInvite or friend record. Code that refreshes the
    // rebate display must not expect those values here. succeeded is a separate boolean, so check
    // it directly instead of inferring success from a non-empty rewards list.
    interface WeiXinInviteSucceededAck extends Message { weiXinQunToken: string; rewards: Item[]; succeeded: boolean; inviteRewardCD: number; goodsChanges?: Goods }
    // Stands apart from its request because messages are listed by ascending number, and this
    // reply is 4318 while FriendRechargeOpenUIReq is 4310. Adding one to the request number gives
    // 4311, which is FriendRechargeStateNtf, so replies cannot be found by arithmetic on the
    // number. The request can refer to this type before it is declared because the order of
    // interfaces does not matter to TypeScript.
    interface FriendRechargeOpenUIAck extends Message { totalRebateMi: number; canInvite: boolean; friendInfo?: FriendRechargeInfo; inviteRewardCD: number }
    interface FightKillMetaSpiritBroadCastNtf extends Message {}
    interface NotifyArtifactAnimalSkillNowNtf extends Message {}
    interface FightDropMetaSpiritNtf extends Message {}
    interface LoadGuildWildReq extends Request<LoadGuildWildAck> {}
    interface LoadGuildWildAck extends Message {}
    interface GuildWildRankConfReq extends Request<GuildWildRankConfAck> {}
    interface GuildWildRankConfAck extends Message {}
    interface GuildWildStartNtf extends Message {}
    interface GuildWildPrepareReq extends Request<GuildWildPrepareAck> {}
    interface GuildWildPrepareAck extends Message {}
    interface GuildWildUserDieNtf extends Message {}
    interface GuildWildFightEndNtf extends Message {}
    interface GuildWildEndRewardNtf extends Message {}
    interface GuildWildEndNtf extends Message {}
    interface GuildWineStartNtf extends Message {}
    // Extends Message, so no reply type follows from sending it. The neighbouring LoadPeakInfoNtf,
    // numbered 4541 after 4540, is typed as an independent notification. Contrast PeakPrepareReq
    // below, which does name its reply, so messages in the same group can need different calling
    // patterns.
    interface LoadPeakInfoReq extends Message {}
    interface LoadPeakInfoNtf extends Message {}
    interface PeakPrepareNtf extends Message {}
    // Its reply is PeakPrepareAck, number 4544. PeakPrepareNtf shares the stem but comes earlier,
    // at 4542, and is a separate message. All three are empty and have distinct numbers, so
    // registering a handler under the wrong one would not be caught by the types.
    interface PeakPrepareReq extends Request<PeakPrepareAck> {}
    interface PeakPrepareAck extends Message {}
    interface PeakEndRewardNtf extends Message {}
    interface PeakDropNtf extends Message {}
    // guilds is a list of GuildMergeInfo with no fixed length in the type, so code that expects a
    // particular number of guilds must check for it. remainTime applies to the notification as a
    // whole and is not repeated inside the guild records.
    interface GuildMergeFightStartNtf extends Message { guilds: GuildMergeInfo[]; remainTime: number }
    // Has none of the usual suffixes, yet it is a plain Message like the notifications around it.
    // Code that sorts messages into kinds by testing for Req, Ack, Ntf or Rpt at the end of the
    // name would leave this one unclassified.
    interface NotifyUserOfflineFightRewards extends Message {}
    interface MaxCountReq extends Request<MaxCountAck> {}
    interface MaxCountAck extends Message {}
    // Another request typed as a plain Message, with number 5128. The next number in the schema is
    // 5131, for ReviveBossChiReq, which is a separate request with its own reply. No reply type
    // can be inferred from this declaration.
    interface TopKnifeLoadRecoverReq extends Message {}
    interface ReviveBossChiReq extends Request<ReviveBossChiAck> {}
    interface ReviveBossChiAck extends Message {}
    interface TopKnifeBossDieNtf extends Message {}
    interface FirstLoginRewardLoadReq extends Request<FirstLoginRewardLoadAck> {}
    interface FirstLoginRewardLoadAck extends Message {}
    interface GetFirstLoginRewardReq extends Request<GetFirstLoginRewardAck> {}
    interface GetFirstLoginRewardAck extends Message {}
    interface TaskLoginRewardLoadReq extends Request<TaskLoginRewardLoadAck> {}
    interface TaskLoginRewardLoadAck extends Message {}
    interface GetTaskLoginRewardReq extends Request<GetTaskLoginRewardAck> {}
    interface GetTaskLoginRewardAck extends Message {}
    interface ActPreLoadReq extends Request<ActPreLoadAck> {}
    interface ActPreLoadAck extends Message {}
    interface ActPreRewardReq extends Request<ActPreRewardAck> {}
    interface ActPreRewardAck extends Message {}
    interface GuildQRCodeLoadReq extends Request<GuildQRCodeLoadAck> {}
    interface GuildQRCodeLoadAck extends Message {}
    interface GuildQRCodeMarkReq extends Request<GuildQRCodeMarkAck> {}
    interface GuildQRCodeMarkAck extends Message {}
    interface ActDailyPreLoadReq extends Request<ActDailyPreLoadAck> {}
    interface ActDailyPreLoadAck extends Message {}
    interface ActDailyPreRewardReq extends Request<ActDailyPreRewardAck> {}
    interface ActDailyPreRewardAck extends Message {}
    interface GuildQRFirstPopLoadReq extends Request<GuildQRFirstPopLoadAck> {}
    interface GuildQRFirstPopLoadAck extends Message {}
    interface GuildQRFirstPopSetReq extends Request<GuildQRFirstPopSetAck> {}
    interface GuildQRFirstPopSetAck extends Message {}
    interface TortoiseLastNtf extends Message {}
    interface TortoiseBetReq extends Request<TortoiseBetAck> {}
    interface TortoiseBetAck extends Message {}
    interface TortoiseBetGetReq extends Request<TortoiseBetGetAck> {}
    // Wraps the TortoiseBet records in a list. Each record carries its own index field, and the
    // type does not promise that it equals the record's position in the array. Look a record up by
    // comparing its index field instead of using the value as an array subscript.
    interface TortoiseBetGetAck extends Message { tortoiseBets: TortoiseBet[] }
    interface TortoiseRankReq extends Request<TortoiseRankAck> {}
    // ranks has the same element type as the field of that name in TortoiseUserGroupInfoNtf, which
    // adds two more fields. Shape comparison therefore lets that notification be passed to code
    // written for this reply, but not the reverse. The list has no explicit position field, so any
    // displayed place has to come from array order or from a sort on userdamage.
    interface TortoiseRankAck extends Message { ranks: TortoiseRank[] }
    // index, myBet and rate also occur in TortoiseBet, but this type has no totalBet or
    // totalPlayer, so it cannot stand in for that record. betTortoiseRank is a separate number
    // from index and the two should not be swapped, a mistake the types would not reveal. items is
    // a required list, with an empty array standing for no items.
    interface TortoiseAwardNtf extends Message { index: number; betTortoiseRank: number; myBet: number; rate: number; items: Item[] }
    interface TortoiseLastReq extends Request<TortoiseLastAck> {}
    // Three independent booleans, so the type allows all eight combinations, including racing and
    // end both true. A reader that turns them into a single state has to choose an explicit order
    // of tests, because nothing here rules any combination out.
    interface TortoiseLastAck extends Message { racing: boolean; enable: boolean; end: boolean }
    interface TortoiseCloseNtf extends Message {}
    // Two separate number lists with no declared relation. The type does not guarantee equal
    // lengths, so code that walks both with one subscript should guard against reading past the
    // end of the shorter one, which would yield undefined and then NaN in arithmetic.
    interface TortoiseAllSpeedNtf extends Message { speed: number[]; allSpeed: number[] }
    // change is a list even though its name is singular. Treating it as a number goes wrong
    // quietly in plain JavaScript: adding an array to a number builds a string, so [3] + 1 gives
    // "31". Iterate it or index into it instead.
    interface TortoiseMyChangeNtf extends Message { change: number[] }
    interface TortoiseReachEndInfoReq extends Request<TortoiseReachEndInfoAck> {}
    interface TortoiseReachEndInfoAck extends Message {}
    interface TortoiseAbnormalEndNtf extends Message {}
    interface TortoiseIsOpenReq extends Request<TortoiseIsOpenAck> {}
    interface TortoiseIsOpenAck extends Message {}
    interface TortoisePrepareReq extends Request<TortoisePrepareAck> {}
    interface TortoisePrepareAck extends Message {}
    interface BlueDiamondGetInfoReq extends Request<BlueDiamondGetInfoAck> {}
    interface BlueDiamondGetInfoAck extends Message {}
    interface BlueDiamondSyncReq extends Request<BlueDiamondSyncAck> {}
    interface BlueDiamondSyncAck extends Message {}
    interface ActivityBlueDiamondGiftPackReq extends Request<ActivityBlueDiamondGiftPackAck> {}
    interface ActivityBlueDiamondGiftPackAck extends Message {}
    interface BlueDiamondNewbiePackStatusReq extends Request<BlueDiamondNewbiePackStatusAck> {}
    interface BlueDiamondNewbiePackStatusAck extends Message {}
    interface BlueDiamondDailyPackStatusReq extends Request<BlueDiamondDailyPackStatusAck> {}
    interface BlueDiamondDailyPackStatusAck extends Message {}
    interface BlueDiamondGrowUpPackStatusReq extends Request<BlueDiamondGrowUpPackStatusAck> {}
    interface BlueDiamondGrowUpPackStatusAck extends Message {}
    interface CollectionRewardReq extends Request<CollectionRewardAck> {}
    interface CollectionRewardAck extends Message {}
    interface BlueDiamondGetBriefInfoReq extends Request<BlueDiamondGetBriefInfoAck> {}
    interface BlueDiamondGetBriefInfoAck extends Message {}
    interface QQDaTingGiftLoadReq extends Request<QQDaTingGiftLoadAck> {}
    interface QQDaTingGiftLoadAck extends Message {}
    interface GetQQDaTingGiftReq extends Request<GetQQDaTingGiftAck> {}
    interface GetQQDaTingGiftAck extends Message {}
    interface ShouqCashLoadReq extends Request<ShouqCashLoadAck> {}
    interface ShouqCashLoadAck extends Message {}
    interface ShouqCashLotteryReq extends Request<ShouqCashLotteryAck> {}
    interface ShouqCashLotteryAck extends Message {}
    interface ShouqCashWithdrawReq extends Request<ShouqCashWithdrawAck> {}
    interface ShouqCashWithdrawAck extends Message {}
    interface ShouqCashTransLogReq extends Request<ShouqCashTransLogAck> {}
    interface ShouqCashTransLogAck extends Message {}
    interface FightCallRewardLoadReq extends Request<FightCallRewardLoadAck> {}
    interface FightCallRewardLoadAck extends Message {}
    interface FightCallGetRewardReq extends Request<FightCallGetRewardAck> {}
    interface FightCallGetRewardAck extends Message {}
    interface FightCallRewardChangeNtf extends Message {}
    interface FightCallTaskPickupReq extends Request<FightCallTaskPickupAck> {}
    interface FightCallTaskPickupAck extends Message {}
    // Typed as a plain Message, and TortoiseUserGroupInfoNtf takes the next number, 5505 after
    // 5504. The data is thus declared on a notification, not on a reply linked to this request,
    // and a caller has to subscribe to that type separately.
    interface TortoiseGroupInfoReq extends Message {}
    // Joins a list of nested records, a single number and a list of strings in one message.
    // tortoiseRankRewardConfs is text per entry, so its entries need interpreting before they can
    // be used as structured data. The type does not tie the length of that list to ranks or to
    // rewardLvl.
    interface TortoiseUserGroupInfoNtf extends Message { ranks: TortoiseRank[]; rewardLvl: number; tortoiseRankRewardConfs: string[] }
    interface TortoiseSyncParticipateTimesReq extends Request<TortoiseSyncParticipateTimesAck> {}
    interface TortoiseSyncParticipateTimesAck extends Message {}
    interface CheckCanParticipateGameReq extends Request<CheckCanParticipateGameAck> {}
    interface CheckCanParticipateGameAck extends Message {}
    interface TortoiseBuyGameTimesReq extends Request<TortoiseBuyGameTimesAck> {}
    interface TortoiseBuyGameTimesAck extends Message {}
    interface TortoiseBuyGameTimesInfoReq extends Request<TortoiseBuyGameTimesInfoAck> {}
    interface TortoiseBuyGameTimesInfoAck extends Message {}
    interface TortoiseCopyIdUseReq extends Request<TortoiseCopyIdUseAck> {}
    interface TortoiseCopyIdUseAck extends Message {}
    interface WanbaDailyVipLvlInfoReq extends Request<WanbaDailyVipLvlInfoAck> {}
    interface WanbaDailyVipLvlInfoAck extends Message {}
    interface WanbaDailyGiftGetReq extends Request<WanbaDailyGiftGetAck> {}
    interface WanbaDailyGiftGetAck extends Message {}
    interface WanbaGiftExchangeGetReq extends Request<WanbaGiftExchangeGetAck> {}
    interface WanbaGiftExchangeGetAck extends Message {}
    // The capital P in OPen is part of the name, here and in the reply. Property names are
    // case-sensitive, so a lookup spelled with IsOpen, as in TortoiseIsOpenReq, does not reach
    // this message. That shorter name belongs to a different pair, numbered 5195 and 5196.
    interface OperateTortoiseIsOPenReq extends Request<OperateTortoiseIsOPenAck> {}
    interface OperateTortoiseIsOPenAck extends Message {}
    interface OperateTortoiseCheckBetReq extends Request<OperateTortoiseCheckBetAck> {}
    interface OperateTortoiseCheckBetAck extends Message {}
    interface OperateTortoiseBetNtf extends Message {}
    interface OperateTortoiseAwardNtf extends Message {}
    // Together with OperateTorBetGetReq, this is a request in the OperateTor group that extends
    // Message. OperateTorRankReq, declared next, does have a typed reply, so a generic helper that
    // accepts only Request types can send that one but offers no reply type for this one.
    interface OperateTorGroupInfoReq extends Message {}
    interface OperateTorRankReq extends Request<OperateTorRankAck> {}
    interface OperateTorRankAck extends Message {}
    interface OperateTorUserGroupInfoNtf extends Message {}
    interface OperateTorBetGetReq extends Message {}
    interface OperateTorBetMaterialConfReq extends Request<OperateTorBetMaterialConfAck> {}
    interface OperateTorBetMaterialConfAck extends Message {}
    interface AlterBossStatReq extends Request<AlterBossStatAck> {}
    // monsterTm is a Map from number to number, not a plain object. Read it with get, which
    // returns undefined for a missing key, and iterate it with for...of. Bracket access would look
    // for a property on the Map itself, and JSON.stringify turns a Map into an empty object, so
    // convert the entries first when logging or storing them. Keys must be numbers: get('7') does
    // not find the entry stored under 7.
    interface AlterBossStatAck extends Message { monsterTm: Map<number, number> }
    interface LoadSignUpAwardReq extends Request<LoadSignUpAwardAck> {}
    interface LoadSignUpAwardAck extends Message {}
    interface GetSignUpAwardReq extends Request<GetSignUpAwardAck> {}
    interface GetSignUpAwardAck extends Message {}
    interface GetCorvaskWinnerInfoReq extends Request<GetCorvaskWinnerInfoAck> {}
    interface GetCorvaskWinnerInfoAck extends Message {}
    // Brings the identifying numbers and the two display names together in one notification, so a
    // receiver can update its view without a second lookup for the names. corvaskExpireTime is a
    // bare number with no stated unit or reference point. The name corvaskChairmanNickname differs
    // in style from corvaskWinGuildName, and both must be used exactly as spelled.
    interface CorvaskChangeInfoNtf extends Message { corvaskChairmanId: number; corvaskGuildId: number; corvaskExpireTime: number; corvaskWinGuildName: string; corvaskChairmanNickname: string }
    interface GetCorvaskRedBagAwardReq extends Request<GetCorvaskRedBagAwardAck> {}
    interface GetCorvaskRedBagAwardAck extends Message {}
    interface CorvaskContributeInfoReq extends Request<CorvaskContributeInfoAck> {}
    // The declared order is cur, max, min, showMin, with max ahead of min, so destructuring by
    // name is clearer than relying on order. min and showMin are distinct values. The type
    // enforces neither min <= max nor cur <= max, so code that computes a ratio should also allow
    // for a max of zero, which would give Infinity or NaN.
    interface CorvaskContributeInfoAck extends Message { cur: number; max: number; min: number; showMin: number }
    interface CorvaskContributeReq extends Request<CorvaskContributeAck> {}
    interface CorvaskContributeAck extends Message {}
    interface LoadPreciousBossListInfosReq extends Request<LoadPreciousBossListInfosAck> {}
    interface LoadPreciousBossListInfosAck extends Message {}
    interface PreciousBossEnterReq extends Request<PreciousBossEnterAck> {}
    interface PreciousBossEnterAck extends Message {}
    interface PreciousBossUserDieNtf extends Message {}
    interface PreciousBossBuyBuffReq extends Request<PreciousBossBuyBuffAck> {}
    interface PreciousBossBuyBuffAck extends Message {}
    interface BuyPreciousBossCountsReq extends Request<BuyPreciousBossCountsAck> {}
    interface BuyPreciousBossCountsAck extends Message {}
    interface PreciousBossStartNtf extends Message {}
    interface PreciousBossEndRewardNtf extends Message {}
    interface BuyPreciousBossRecoverReq extends Request<BuyPreciousBossRecoverAck> {}
    interface BuyPreciousBossRecoverAck extends Message {}
    interface LoadPreciousBossInfoReq extends Request<LoadPreciousBossInfoAck> {}
    interface LoadPreciousBossInfoAck extends Message {}
    interface CorvaskMapExpireNtf extends Message {}
    interface MineListReq extends Request<MineListAck> {}
    interface MineListAck extends Message {}
    interface MineGetInfoReq extends Request<MineGetInfoAck> {}
    interface MineGetInfoAck extends Message {}
    interface MineSitReq extends Request<MineSitAck> {}
    interface MineSitAck extends Message {}
    interface MineStartReq extends Request<MineStartAck> {}
    interface MineStartAck extends Message {}
    interface MineClearRobCdReq extends Request<MineClearRobCdAck> {}
    interface MineClearRobCdAck extends Message {}
    interface MineGetEnemyReq extends Request<MineGetEnemyAck> {}
    interface MineGetEnemyAck extends Message {}
    interface MineSummaryReq extends Request<MineSummaryAck> {}
    interface MineSummaryAck extends Message {}
    interface MineAreaSummaryReq extends Request<MineAreaSummaryAck> {}
    interface MineAreaSummaryAck extends Message {}
    interface MineLoadReq extends Request<MineLoadAck> {}
    interface MineLoadAck extends Message {}
    interface MineGetAwardsListReq extends Request<MineGetAwardsListAck> {}
    interface MineGetAwardsListAck extends Message {}
    interface MineGetFreeGuildAwardsListReq extends Request<MineGetFreeGuildAwardsListAck> {}
    interface MineGetFreeGuildAwardsListAck extends Message {}
    interface AttackedHistoryReq extends Request<AttackedHistoryAck> {}
    interface AttackedHistoryAck extends Message {}
    interface AwardsPickupReq extends Request<AwardsPickupAck> {}
    interface AwardsPickupAck extends Message {}
    interface MineBattleGetInfoReq extends Request<MineBattleGetInfoAck> {}
    interface MineBattleGetInfoAck extends Message {}
    interface MineBattleGetRankListReq extends Request<MineBattleGetRankListAck> {}
    interface MineBattleGetRankListAck extends Message {}
    interface MineBattleGetOuterCityInfoReq extends Request<MineBattleGetOuterCityInfoAck> {}
    interface MineBattleGetOuterCityInfoAck extends Message {}
    interface MineBattleGetInnerCityInfoReq extends Request<MineBattleGetInnerCityInfoAck> {}
    interface MineBattleGetInnerCityInfoAck extends Message {}
    interface MineBattleGetGuildListReq extends Request<MineBattleGetGuildListAck> {}
    interface MineBattleGetGuildListAck extends Message {}
    interface MineBattleInspireReq extends Request<MineBattleInspireAck> {}
    interface MineBattleInspireAck extends Message {}
    interface MineBattleEnrollReq extends Request<MineBattleEnrollAck> {}
    interface MineBattleEnrollAck extends Message {}
    interface MineBattleUpBattleReq extends Request<MineBattleUpBattleAck> {}
    interface MineBattleUpBattleAck extends Message {}
    interface MineBattleDownBattleReq extends Request<MineBattleDownBattleAck> {}
    interface MineBattleDownBattleAck extends Message {}
    interface MineBattleBattleReportReq extends Request<MineBattleBattleReportAck> {}
    interface MineBattleBattleReportAck extends Message {}
    interface MineBattleOuterStartReq extends Request<MineBattleOuterStartAck> {}
    interface MineBattleOuterStartAck extends Message {}
    interface MineBattleOuterWaveReq extends Request<MineBattleOuterWaveAck> {}
    interface MineBattleOuterWaveAck extends Message {}
    interface MineBattleOuterPickupReq extends Request<MineBattleOuterPickupAck> {}
    interface MineBattleOuterPickupAck extends Message {}
    // ownerUser and startUser may each be undefined, independently of one another, so check the
    // one that is used. isLeaguge is a number although its name reads like a flag, and its
    // spelling has to match the schema text. Shape comparison lets this message be passed where
    // MineSettlementNtf is expected, because it contains both of that type's fields.
    interface MineFightStatusNtf extends Message { mineIndex: number; status: number; attackType: number; isLeaguge: number; ownerUser?: BriefUserInfo; startUser?: BriefUserInfo }
    // Holds only mineIndex and status, both of which also occur in MineFightStatusNtf. The shared
    // name does not prove that the status values mean the same thing in both messages, so a common
    // handler should be certain of that before it treats them alike.
    interface MineSettlementNtf extends Message { mineIndex: number; status: number }
    interface GetMineChangeInfoReq extends Request<GetMineChangeInfoAck> {}
    interface GetMineChangeInfoAck extends Message {}
    interface GetCrossGuildInfoReq extends Request<GetCrossGuildInfoAck> {}
    interface GetCrossGuildInfoAck extends Message {}
    interface MineProtectReq extends Request<MineProtectAck> {}
    interface MineProtectAck extends Message {}
    interface EightTrigramsLoadReq extends Request<EightTrigramsLoadAck> {}
    interface EightTrigramsLoadAck extends Message {}
    interface EightTrigramsUpGradeReq extends Request<EightTrigramsUpGradeAck> {}
    interface EightTrigramsUpGradeAck extends Message {}
    interface EightTrigramsUpStageReq extends Request<EightTrigramsUpStageAck> {}
    interface EightTrigramsUpStageAck extends Message {}
    interface LoadTrigramsCopyReq extends Request<LoadTrigramsCopyAck> {}
    interface LoadTrigramsCopyAck extends Message {}
    interface TrigramsGoReq extends Request<TrigramsGoAck> {}
    interface TrigramsGoAck extends Message {}
    interface TrigramsCopyFreshReq extends Request<TrigramsCopyFreshAck> {}
    interface TrigramsCopyFreshAck extends Message {}
    interface TrigramsFightSkipReq extends Request<TrigramsFightSkipAck> {}
    interface TrigramsFightSkipAck extends Message {}
    interface TrigramsBuyCountReq extends Request<TrigramsBuyCountAck> {}
    interface TrigramsBuyCountAck extends Message {}
    interface WildBossLoadReq extends Request<WildBossLoadAck> {}
    interface WildBossLoadAck extends Message {}
    interface WildBossKillReq extends Request<WildBossKillAck> {}
    interface WildBossKillAck extends Message {}
    interface WildBossInfoNtf extends Message {}
    interface WildBossEnterReq extends Request<WildBossEnterAck> {}
    interface WildBossEnterAck extends Message {}
    interface WildBossLoadBossInfoReq extends Request<WildBossLoadBossInfoAck> {}
    interface WildBossLoadBossInfoAck extends Message {}
    interface WildBossFirstKillReq extends Request<WildBossFirstKillAck> {}
    interface WildBossFirstKillAck extends Message {}
    interface WildBossFirstKillRewardReq extends Request<WildBossFirstKillRewardAck> {}
    interface WildBossFirstKillRewardAck extends Message {}
    // A separate family from LoadPreciousBossListInfosReq, not a replacement for it: that request
    // is numbered 5900 and this one 6500, and both remain declared. Their replies are also
    // separate types with the same empty shape, so pairing the old request with the new reply
    // would not produce a type error.
    interface LoadNewPreciousBossListInfosReq extends Request<LoadNewPreciousBossListInfosAck> {}
    interface LoadNewPreciousBossListInfosAck extends Message {}
    interface NewPreciousBossEnterReq extends Request<NewPreciousBossEnterAck> {}
    interface NewPreciousBossEnterAck extends Message {}
    interface NewPreciousBossEndNtf extends Message {}
    interface BuyNewPreciousBossCountsReq extends Request<BuyNewPreciousBossCountsAck> {}
    interface BuyNewPreciousBossCountsAck extends Message {}
    interface NewPreciousBossStartNtf extends Message {}
    interface NewPreciousBossEndRewardNtf extends Message {}
    interface BuyNewPreciousBossRecoverReq extends Request<BuyNewPreciousBossRecoverAck> {}
    interface BuyNewPreciousBossRecoverAck extends Message {}
    interface LoadNewPreciousBossInfoReq extends Request<LoadNewPreciousBossInfoAck> {}
    interface LoadNewPreciousBossInfoAck extends Message {}
    interface LoadWildCrowdsBossListInfosReq extends Request<LoadWildCrowdsBossListInfosAck> {}
    interface LoadWildCrowdsBossListInfosAck extends Message {}
    interface WildCrowdsBossEnterReq extends Request<WildCrowdsBossEnterAck> {}
    interface WildCrowdsBossEnterAck extends Message {}
    interface WildCrowdsBossEndNtf extends Message {}
    interface WildCrowdsBossStartNtf extends Message {}
    interface WildCrowdsBossEndRewardNtf extends Message {}
    interface LoadWildCrowdsBossInfoReq extends Request<LoadWildCrowdsBossInfoAck> {}
    interface LoadWildCrowdsBossInfoAck extends Message {}
    interface BossHourseTakeRewardReq extends Request<BossHourseTakeRewardAck> {}
    interface BossHourseTakeRewardAck extends Message {}
    interface LoadBossHourseTaskReq extends Request<LoadBossHourseTaskAck> {}
    interface LoadBossHourseTaskAck extends Message {}
    interface LoadMultiplayerBossReq extends Request<LoadMultiplayerBossAck> {}
    interface LoadMultiplayerBossAck extends Message {}
    // bossInfo may be undefined, so a handler must test it before reading bossInfo.status or the
    // list inside it. Optional chaining such as bossInfo?.rewardConfigIds still yields undefined
    // when the record is absent, which matters if the result is then iterated. The notification
    // has no other field that could identify the boss when the record is missing.
    interface MultiplayerBossStateNtf extends Message { bossInfo?: MultiplayerBossInfo }
  }
  // Maps each message name to the type of its class, giving a typed lookup:
  // MessageClasses['MineListReq'] resolves to MessageClass<pb.MineListReq>. As an interface it
  // merges with other declarations of MessageClasses in the same module. Unlike the merged
  // namespace types, a key declared twice with different types is an error. The entries only
  // promise that classes exist; they create none, so a key added here without a matching schema
  // line would describe something the schema does not define.
  interface MessageClasses {
    /**
     * Keys follow the same order as the interfaces and the schema lines, so the three lists can be
     * compared side by side. For this record the schema reads TortoiseBet index totalBet
     * totalPlayer rate:f myBet: the name, then five fields separated by spaces. No field numbers
     * are written there, so the sequence of the fields is the only positional information the line
     * holds and should not be rearranged for neatness.
     */
    TortoiseBet: MessageClass<pb.TortoiseBet>;
    /**
     * The schema line TortoiseRank userid userhead:s userdamage:l shows three scalar forms at
     * once. No mark gives number, s gives string and l gives bigint. Changing l to no mark would
     * require changing the interface to number as well, and the compiler would not report a
     * mismatch between the two.
     */
    TortoiseRank: MessageClass<pb.TortoiseRank>;
    EscortEvent: MessageClass<pb.EscortEvent>;
    KillBroadCastInfo: MessageClass<pb.KillBroadCastInfo>;
    MultiplayerBossInfo: MessageClass<pb.MultiplayerBossInfo>;
    GuildMergeInfo: MessageClass<pb.GuildMergeInfo>;
    /**
     * Nested records have class entries just as numbered messages do, so a FriendRechargeInfo can
     * be referred to by name on its own. The schema text uses that same name after a colon when
     * another message contains the record, which makes the name a shared key: renaming it means
     * changing the interface, this entry, its schema line and every line that refers to it.
     */
    FriendRechargeInfo: MessageClass<pb.FriendRechargeInfo>;
    /**
     * First entry whose schema line carries a number: TreasureMonsterNtf=291 index. The equals
     * sign binds the number to the message name, and the fields begin after the next space. The
     * seven entries above have no such number.
     */
    TreasureMonsterNtf: MessageClass<pb.TreasureMonsterNtf>;
    /**
     * The class type wraps the request type, which in turn names its reply, so the reply can be
     * reached from the key alone: GetCityListReq leads to pb.GetCityListReq and from there to
     * pb.GetCityListAck. Pointing this entry at the wrong interface would break that chain while
     * still compiling if the two shapes agree.
     */
    GetCityListReq: MessageClass<pb.GetCityListReq>;
    GetCityListAck: MessageClass<pb.GetCityListAck>;
    GetNewBattleListReq: MessageClass<pb.GetNewBattleListReq>;
    GetNewBattleListAck: MessageClass<pb.GetNewBattleListAck>;
    GetBattleRegInfoReq: MessageClass<pb.GetBattleRegInfoReq>;
    GetBattleRegInfoAck: MessageClass<pb.GetBattleRegInfoAck>;
    NewBattleReq: MessageClass<pb.NewBattleReq>;
    NewBattleAck: MessageClass<pb.NewBattleAck>;
    BattleJoinReq: MessageClass<pb.BattleJoinReq>;
    BattleJoinAck: MessageClass<pb.BattleJoinAck>;
    BattleTimeReq: MessageClass<pb.BattleTimeReq>;
    BattleTimeAck: MessageClass<pb.BattleTimeAck>;
    NationBattleAwardNtf: MessageClass<pb.NationBattleAwardNtf>;
    BattleEndCityInfoNtf: MessageClass<pb.BattleEndCityInfoNtf>;
    BattleNewInfoNtf: MessageClass<pb.BattleNewInfoNtf>;
    GetBattleRankAwardReq: MessageClass<pb.GetBattleRankAwardReq>;
    GetBattleRankAwardAck: MessageClass<pb.GetBattleRankAwardAck>;
    BattleMonsterInfoNtf: MessageClass<pb.BattleMonsterInfoNtf>;
    BattleOnFightFailNtf: MessageClass<pb.BattleOnFightFailNtf>;
    LeaveBonusTaskReq: MessageClass<pb.LeaveBonusTaskReq>;
    LeaveBonusTaskAck: MessageClass<pb.LeaveBonusTaskAck>;
    OfflineAwardReq: MessageClass<pb.OfflineAwardReq>;
    OfflineAwardAck: MessageClass<pb.OfflineAwardAck>;
    LoadQuickSweepCopyReq: MessageClass<pb.LoadQuickSweepCopyReq>;
    LoadQuickSweepCopyAck: MessageClass<pb.LoadQuickSweepCopyAck>;
    CopyChangeReq: MessageClass<pb.CopyChangeReq>;
    CopyChangeAck: MessageClass<pb.CopyChangeAck>;
    BossFightEndRpt: MessageClass<pb.BossFightEndRpt>;
    BossFightEndNtf: MessageClass<pb.BossFightEndNtf>;
    /**
     * Schema line: CopyUserJumpReq=514 jumpType. The single unmarked field corresponds to
     * jumpType: number in the interface. The reply follows the same form with 515 and resultFlag.
     * Where a line ends straight after the number, as with FightTimeoutNtf=516, the interface body
     * is empty.
     */
    CopyUserJumpReq: MessageClass<pb.CopyUserJumpReq>;
    CopyUserJumpAck: MessageClass<pb.CopyUserJumpAck>;
    FightTimeoutNtf: MessageClass<pb.FightTimeoutNtf>;
    MultiplayerCopySeekHelpReq: MessageClass<pb.MultiplayerCopySeekHelpReq>;
    MultiplayerCopySeekHelpAck: MessageClass<pb.MultiplayerCopySeekHelpAck>;
    MultiplayerCopySeekHelpNtf: MessageClass<pb.MultiplayerCopySeekHelpNtf>;
    ResourceCopyLoadReq: MessageClass<pb.ResourceCopyLoadReq>;
    ResourceCopyLoadAck: MessageClass<pb.ResourceCopyLoadAck>;
    ResourceCopyDoubleRewardReq: MessageClass<pb.ResourceCopyDoubleRewardReq>;
    ResourceCopyDoubleRewardAck: MessageClass<pb.ResourceCopyDoubleRewardAck>;
    ResourceCopyBuyTimesReq: MessageClass<pb.ResourceCopyBuyTimesReq>;
    ResourceCopyBuyTimesAck: MessageClass<pb.ResourceCopyBuyTimesAck>;
    MainCityEnterRpt: MessageClass<pb.MainCityEnterRpt>;
    MainCityMoveRpt: MessageClass<pb.MainCityMoveRpt>;
    MainCityLeaveRpt: MessageClass<pb.MainCityLeaveRpt>;
    MainCityUpdateRpt: MessageClass<pb.MainCityUpdateRpt>;
    BossHpNtf: MessageClass<pb.BossHpNtf>;
    GuildDailyTakeReq: MessageClass<pb.GuildDailyTakeReq>;
    GuildDailyTakeAck: MessageClass<pb.GuildDailyTakeAck>;
    GuildDailyBoxTakeReq: MessageClass<pb.GuildDailyBoxTakeReq>;
    GuildDailyBoxTakeAck: MessageClass<pb.GuildDailyBoxTakeAck>;
    GuildBossSetUpReq: MessageClass<pb.GuildBossSetUpReq>;
    GuildBossSetUpAck: MessageClass<pb.GuildBossSetUpAck>;
    GetGuildBossInfoReq: MessageClass<pb.GetGuildBossInfoReq>;
    GetGuildBossInfoAck: MessageClass<pb.GetGuildBossInfoAck>;
    GuildBossHandOpenReq: MessageClass<pb.GuildBossHandOpenReq>;
    GuildBossHandOpenAck: MessageClass<pb.GuildBossHandOpenAck>;
    GuildBossEnterReq: MessageClass<pb.GuildBossEnterReq>;
    GuildBossEnterAck: MessageClass<pb.GuildBossEnterAck>;
    GuildDailyTaskNtf: MessageClass<pb.GuildDailyTaskNtf>;
    GuildGuardSetUpReq: MessageClass<pb.GuildGuardSetUpReq>;
    GuildGuardSetUpAck: MessageClass<pb.GuildGuardSetUpAck>;
    GetGuildGuardInfoReq: MessageClass<pb.GetGuildGuardInfoReq>;
    GetGuildGuardInfoAck: MessageClass<pb.GetGuildGuardInfoAck>;
    GuildGuardHandOpenReq: MessageClass<pb.GuildGuardHandOpenReq>;
    GuildGuardHandOpenAck: MessageClass<pb.GuildGuardHandOpenAck>;
    GuildGuardEnterReq: MessageClass<pb.GuildGuardEnterReq>;
    GuildGuardEnterAck: MessageClass<pb.GuildGuardEnterAck>;
    GuildPosChallengeReq: MessageClass<pb.GuildPosChallengeReq>;
    GuildPosChallengeAck: MessageClass<pb.GuildPosChallengeAck>;
    GuildPosChallengeResultNtf: MessageClass<pb.GuildPosChallengeResultNtf>;
    GuildPositionStateNtf: MessageClass<pb.GuildPositionStateNtf>;
    GuildPositionStateReq: MessageClass<pb.GuildPositionStateReq>;
    GuildPositionStateAck: MessageClass<pb.GuildPositionStateAck>;
    MultiplayerCopyNtf: MessageClass<pb.MultiplayerCopyNtf>;
    ResourceCopyMonsterWaveNtf: MessageClass<pb.ResourceCopyMonsterWaveNtf>;
    LostTowerLoadReq: MessageClass<pb.LostTowerLoadReq>;
    LostTowerLoadAck: MessageClass<pb.LostTowerLoadAck>;
    LostTowerPickupRewardReq: MessageClass<pb.LostTowerPickupRewardReq>;
    LostTowerPickupRewardAck: MessageClass<pb.LostTowerPickupRewardAck>;
    LostTowerSweepReq: MessageClass<pb.LostTowerSweepReq>;
    LostTowerSweepAck: MessageClass<pb.LostTowerSweepAck>;
    CellarCopySweepDoubleRewardReq: MessageClass<pb.CellarCopySweepDoubleRewardReq>;
    /**
     * The key ends in Ask, matching the interface and the schema line numbered 1322. A lookup
     * formed by replacing Req with Ack in the request's name would not find an entry, so use this
     * key as written.
     */
    CellarCopySweepDoubleRewardAsk: MessageClass<pb.CellarCopySweepDoubleRewardAsk>;
    CellarCopyConfReq: MessageClass<pb.CellarCopyConfReq>;
    CellarCopyConfAck: MessageClass<pb.CellarCopyConfAck>;
    LadderTowerLoaderReq: MessageClass<pb.LadderTowerLoaderReq>;
    LadderTowerLoaderAck: MessageClass<pb.LadderTowerLoaderAck>;
    LadderTowerHangupRewardReq: MessageClass<pb.LadderTowerHangupRewardReq>;
    LadderTowerHangupRewardAck: MessageClass<pb.LadderTowerHangupRewardAck>;
    LadderTowerRollingReq: MessageClass<pb.LadderTowerRollingReq>;
    LadderTowerRollingAck: MessageClass<pb.LadderTowerRollingAck>;
    LadderTowerRankTowerReq: MessageClass<pb.LadderTowerRankTowerReq>;
    LadderTowerRankTowerAck: MessageClass<pb.LadderTowerRankTowerAck>;
    LadderTowerRankTowerRewardReq: MessageClass<pb.LadderTowerRankTowerRewardReq>;
    LadderTowerRankTowerRewardAck: MessageClass<pb.LadderTowerRankTowerRewardAck>;
    TravelLoadReq: MessageClass<pb.TravelLoadReq>;
    TravelLoadAck: MessageClass<pb.TravelLoadAck>;
    TravelGoReq: MessageClass<pb.TravelGoReq>;
    TravelGoAck: MessageClass<pb.TravelGoAck>;
    TravelBuyCountReq: MessageClass<pb.TravelBuyCountReq>;
    TravelBuyCountAck: MessageClass<pb.TravelBuyCountAck>;
    GetAllEscortInfoReq: MessageClass<pb.GetAllEscortInfoReq>;
    GetAllEscortInfoNtf: MessageClass<pb.GetAllEscortInfoNtf>;
    EscortReceiveRewardReq: MessageClass<pb.EscortReceiveRewardReq>;
    EscortReceiveRewardAck: MessageClass<pb.EscortReceiveRewardAck>;
    EscortStartReq: MessageClass<pb.EscortStartReq>;
    EscortStartAck: MessageClass<pb.EscortStartAck>;
    EscortFinishNtf: MessageClass<pb.EscortFinishNtf>;
    EscortHelpNtf: MessageClass<pb.EscortHelpNtf>;
    EscortFunctionOpenReq: MessageClass<pb.EscortFunctionOpenReq>;
    EscortFunctionOpenAck: MessageClass<pb.EscortFunctionOpenAck>;
    EscortGetDetailInfoReq: MessageClass<pb.EscortGetDetailInfoReq>;
    EscortGetDetailInfoAck: MessageClass<pb.EscortGetDetailInfoAck>;
    EscortUpgradeReq: MessageClass<pb.EscortUpgradeReq>;
    EscortInfoReq: MessageClass<pb.EscortInfoReq>;
    EscortInfoAck: MessageClass<pb.EscortInfoAck>;
    EscortListInfoReq: MessageClass<pb.EscortListInfoReq>;
    EscortListInfoAck: MessageClass<pb.EscortListInfoAck>;
    /**
     * The schema field events:*EscortEvent has three parts: the field name, a star for a list and
     * the name of the element type. It corresponds to events: EscortEvent[] in the interface.
     * Without the star it would describe one nested record, which the interfaces here express as
     * an optional field instead of an array.
     */
    EscortEventNtf: MessageClass<pb.EscortEventNtf>;
    EscortMultiRewardReq: MessageClass<pb.EscortMultiRewardReq>;
    EscortMultiRewardAck: MessageClass<pb.EscortMultiRewardAck>;
    EscortQuickReq: MessageClass<pb.EscortQuickReq>;
    EscortQuickAck: MessageClass<pb.EscortQuickAck>;
    EscortRemainTimeUpdateNtf: MessageClass<pb.EscortRemainTimeUpdateNtf>;
    GoldCopyUpdateNtf: MessageClass<pb.GoldCopyUpdateNtf>;
    ExpCopyUpdateNtf: MessageClass<pb.ExpCopyUpdateNtf>;
    ChampionLoadReq: MessageClass<pb.ChampionLoadReq>;
    ChampionLoadAck: MessageClass<pb.ChampionLoadAck>;
    ChampionChallengeReq: MessageClass<pb.ChampionChallengeReq>;
    ChampionChallengeAck: MessageClass<pb.ChampionChallengeAck>;
    ChampionChangeReq: MessageClass<pb.ChampionChangeReq>;
    ChampionChangeAck: MessageClass<pb.ChampionChangeAck>;
    ChampionBuyReq: MessageClass<pb.ChampionBuyReq>;
    ChampionBuyAck: MessageClass<pb.ChampionBuyAck>;
    ChampionSweepReq: MessageClass<pb.ChampionSweepReq>;
    ChampionSweepAck: MessageClass<pb.ChampionSweepAck>;
    OutskirtsPkLoadReq: MessageClass<pb.OutskirtsPkLoadReq>;
    OutskirtsPkLoadAck: MessageClass<pb.OutskirtsPkLoadAck>;
    OutskirtsPkAwardReq: MessageClass<pb.OutskirtsPkAwardReq>;
    OutskirtsPkAwardAck: MessageClass<pb.OutskirtsPkAwardAck>;
    OutskirtsPkChangeNtf: MessageClass<pb.OutskirtsPkChangeNtf>;
    PersonalBossSweepReq: MessageClass<pb.PersonalBossSweepReq>;
    PersonalBossSweepAck: MessageClass<pb.PersonalBossSweepAck>;
    PersonalBossLoadReq: MessageClass<pb.PersonalBossLoadReq>;
    PersonalBossLoadAck: MessageClass<pb.PersonalBossLoadAck>;
    PersonalBossTakeFirstAwardReq: MessageClass<pb.PersonalBossTakeFirstAwardReq>;
    PersonalBossTakeFirstAwardAck: MessageClass<pb.PersonalBossTakeFirstAwardAck>;
    PiecesStoreBuyGoodsReq: MessageClass<pb.PiecesStoreBuyGoodsReq>;
    PiecesStoreBuyGoodsAck: MessageClass<pb.PiecesStoreBuyGoodsAck>;
    GuildFightStartNtf: MessageClass<pb.GuildFightStartNtf>;
    GetGuildFightInfoReq: MessageClass<pb.GetGuildFightInfoReq>;
    GetGuildFightInfoAck: MessageClass<pb.GetGuildFightInfoAck>;
    /**
     * In GuildFightUserDieNtf=4234 isFull:b count, only isFull is marked, so the b applies to that
     * field and does not carry over to count. Each field states its own type, and marks are not
     * inherited from the field before.
     */
    GuildFightUserDieNtf: MessageClass<pb.GuildFightUserDieNtf>;
    GuildBigBossRankConfReq: MessageClass<pb.GuildBigBossRankConfReq>;
    /**
     * The schema names its element type in userRank:*RankUnit, although no line of this schema
     * defines RankUnit. Item, Goods and BriefUserInfo are used the same way further down. Whatever
     * reads this text has to know those names from elsewhere, so this schema is not
     * self-contained.
     */
    GuildBigBossRankConfAck: MessageClass<pb.GuildBigBossRankConfAck>;
    GuildBigBossPrepareReq: MessageClass<pb.GuildBigBossPrepareReq>;
    GuildBigBossPrepareAck: MessageClass<pb.GuildBigBossPrepareAck>;
    GuildBigBossBuyEnterCountsReq: MessageClass<pb.GuildBigBossBuyEnterCountsReq>;
    GuildBigBossBuyEnterCountsAck: MessageClass<pb.GuildBigBossBuyEnterCountsAck>;
    OldGuildBossUserDieNtf: MessageClass<pb.OldGuildBossUserDieNtf>;
    OldGuildBossFightEndNtf: MessageClass<pb.OldGuildBossFightEndNtf>;
    OldGuildBossEndRewardNtf: MessageClass<pb.OldGuildBossEndRewardNtf>;
    OldGuildBossRankConfReq: MessageClass<pb.OldGuildBossRankConfReq>;
    OldGuildBossRankConfAck: MessageClass<pb.OldGuildBossRankConfAck>;
    GuildCodeReq: MessageClass<pb.GuildCodeReq>;
    GuildCodeAck: MessageClass<pb.GuildCodeAck>;
    FriendRechargeOpenUIReq: MessageClass<pb.FriendRechargeOpenUIReq>;
    FriendRechargeStateNtf: MessageClass<pb.FriendRechargeStateNtf>;
    FriendRechargeRebateOpenUIReq: MessageClass<pb.FriendRechargeRebateOpenUIReq>;
    FriendRechargeRebateOpenUIAck: MessageClass<pb.FriendRechargeRebateOpenUIAck>;
    FriendRechargeClaimRewardReq: MessageClass<pb.FriendRechargeClaimRewardReq>;
    /**
     * The longest field list of the friend recharge group mixes most of the notations: friendId is
     * a bare number, rewards:*Item a list, succeeded:b a boolean, and
     * nextFriendInfo:FriendRechargeInfo and goodsChanges:Goods single records. The single records
     * are the two fields marked optional in the interface; the lists and scalars are not. Keep
     * that split when a field is added, so that callers know which values need a check for
     * undefined.
     */
    FriendRechargeClaimRewardAck: MessageClass<pb.FriendRechargeClaimRewardAck>;
    WeiXinInviteSucceededReq: MessageClass<pb.WeiXinInviteSucceededReq>;
    WeiXinInviteSucceededAck: MessageClass<pb.WeiXinInviteSucceededAck>;
    /**
     * Placed by its number, 4318, after the WeiXin pair, and not beside FriendRechargeOpenUIReq. A
     * search through the neighbours of the request would miss it, so find the reply through the
     * request's type argument.
     */
    FriendRechargeOpenUIAck: MessageClass<pb.FriendRechargeOpenUIAck>;
    FightKillMetaSpiritBroadCastNtf: MessageClass<pb.FightKillMetaSpiritBroadCastNtf>;
    NotifyArtifactAnimalSkillNowNtf: MessageClass<pb.NotifyArtifactAnimalSkillNowNtf>;
    FightDropMetaSpiritNtf: MessageClass<pb.FightDropMetaSpiritNtf>;
    LoadGuildWildReq: MessageClass<pb.LoadGuildWildReq>;
    LoadGuildWildAck: MessageClass<pb.LoadGuildWildAck>;
    GuildWildRankConfReq: MessageClass<pb.GuildWildRankConfReq>;
    GuildWildRankConfAck: MessageClass<pb.GuildWildRankConfAck>;
    GuildWildStartNtf: MessageClass<pb.GuildWildStartNtf>;
    GuildWildPrepareReq: MessageClass<pb.GuildWildPrepareReq>;
    GuildWildPrepareAck: MessageClass<pb.GuildWildPrepareAck>;
    GuildWildUserDieNtf: MessageClass<pb.GuildWildUserDieNtf>;
    GuildWildFightEndNtf: MessageClass<pb.GuildWildFightEndNtf>;
    GuildWildEndRewardNtf: MessageClass<pb.GuildWildEndRewardNtf>;
    GuildWildEndNtf: MessageClass<pb.GuildWildEndNtf>;
    GuildWineStartNtf: MessageClass<pb.GuildWineStartNtf>;
    LoadPeakInfoReq: MessageClass<pb.LoadPeakInfoReq>;
    LoadPeakInfoNtf: MessageClass<pb.LoadPeakInfoNtf>;
    PeakPrepareNtf: MessageClass<pb.PeakPrepareNtf>;
    PeakPrepareReq: MessageClass<pb.PeakPrepareReq>;
    PeakPrepareAck: MessageClass<pb.PeakPrepareAck>;
    PeakEndRewardNtf: MessageClass<pb.PeakEndRewardNtf>;
    PeakDropNtf: MessageClass<pb.PeakDropNtf>;
    GuildMergeFightStartNtf: MessageClass<pb.GuildMergeFightStartNtf>;
    NotifyUserOfflineFightRewards: MessageClass<pb.NotifyUserOfflineFightRewards>;
    MaxCountReq: MessageClass<pb.MaxCountReq>;
    MaxCountAck: MessageClass<pb.MaxCountAck>;
    TopKnifeLoadRecoverReq: MessageClass<pb.TopKnifeLoadRecoverReq>;
    ReviveBossChiReq: MessageClass<pb.ReviveBossChiReq>;
    ReviveBossChiAck: MessageClass<pb.ReviveBossChiAck>;
    TopKnifeBossDieNtf: MessageClass<pb.TopKnifeBossDieNtf>;
    FirstLoginRewardLoadReq: MessageClass<pb.FirstLoginRewardLoadReq>;
    FirstLoginRewardLoadAck: MessageClass<pb.FirstLoginRewardLoadAck>;
    GetFirstLoginRewardReq: MessageClass<pb.GetFirstLoginRewardReq>;
    GetFirstLoginRewardAck: MessageClass<pb.GetFirstLoginRewardAck>;
    TaskLoginRewardLoadReq: MessageClass<pb.TaskLoginRewardLoadReq>;
    TaskLoginRewardLoadAck: MessageClass<pb.TaskLoginRewardLoadAck>;
    GetTaskLoginRewardReq: MessageClass<pb.GetTaskLoginRewardReq>;
    GetTaskLoginRewardAck: MessageClass<pb.GetTaskLoginRewardAck>;
    ActPreLoadReq: MessageClass<pb.ActPreLoadReq>;
    ActPreLoadAck: MessageClass<pb.ActPreLoadAck>;
    ActPreRewardReq: MessageClass<pb.ActPreRewardReq>;
    ActPreRewardAck: MessageClass<pb.ActPreRewardAck>;
    GuildQRCodeLoadReq: MessageClass<pb.GuildQRCodeLoadReq>;
    GuildQRCodeLoadAck: MessageClass<pb.GuildQRCodeLoadAck>;
    GuildQRCodeMarkReq: MessageClass<pb.GuildQRCodeMarkReq>;
    GuildQRCodeMarkAck: MessageClass<pb.GuildQRCodeMarkAck>;
    ActDailyPreLoadReq: MessageClass<pb.ActDailyPreLoadReq>;
    ActDailyPreLoadAck: MessageClass<pb.ActDailyPreLoadAck>;
    ActDailyPreRewardReq: MessageClass<pb.ActDailyPreRewardReq>;
    ActDailyPreRewardAck: MessageClass<pb.ActDailyPreRewardAck>;
    GuildQRFirstPopLoadReq: MessageClass<pb.GuildQRFirstPopLoadReq>;
    GuildQRFirstPopLoadAck: MessageClass<pb.GuildQRFirstPopLoadAck>;
    GuildQRFirstPopSetReq: MessageClass<pb.GuildQRFirstPopSetReq>;
    GuildQRFirstPopSetAck: MessageClass<pb.GuildQRFirstPopSetAck>;
    TortoiseLastNtf: MessageClass<pb.TortoiseLastNtf>;
    TortoiseBetReq: MessageClass<pb.TortoiseBetReq>;
    TortoiseBetAck: MessageClass<pb.TortoiseBetAck>;
    TortoiseBetGetReq: MessageClass<pb.TortoiseBetGetReq>;
    TortoiseBetGetAck: MessageClass<pb.TortoiseBetGetAck>;
    TortoiseRankReq: MessageClass<pb.TortoiseRankReq>;
    TortoiseRankAck: MessageClass<pb.TortoiseRankAck>;
    /**
     * Schema line: TortoiseAwardNtf=5186 index betTortoiseRank myBet rate:f items:*Item. rate
     * carries the same f mark as in TortoiseBet, so both places agree on how that value is
     * described. If the mark changes in one of them, values compared between the two messages
     * would no longer share a representation.
     */
    TortoiseAwardNtf: MessageClass<pb.TortoiseAwardNtf>;
    TortoiseLastReq: MessageClass<pb.TortoiseLastReq>;
    TortoiseLastAck: MessageClass<pb.TortoiseLastAck>;
    TortoiseCloseNtf: MessageClass<pb.TortoiseCloseNtf>;
    /**
     * In speed:* allSpeed:* the star stands alone, with no element type after it, and the
     * interface has number[] for both. That follows the scalar rule, where a missing mark also
     * means number. The same bare star describes rewardConfigIds in MultiplayerBossInfo and change
     * in TortoiseMyChangeNtf.
     */
    TortoiseAllSpeedNtf: MessageClass<pb.TortoiseAllSpeedNtf>;
    TortoiseMyChangeNtf: MessageClass<pb.TortoiseMyChangeNtf>;
    TortoiseReachEndInfoReq: MessageClass<pb.TortoiseReachEndInfoReq>;
    TortoiseReachEndInfoAck: MessageClass<pb.TortoiseReachEndInfoAck>;
    TortoiseAbnormalEndNtf: MessageClass<pb.TortoiseAbnormalEndNtf>;
    TortoiseIsOpenReq: MessageClass<pb.TortoiseIsOpenReq>;
    TortoiseIsOpenAck: MessageClass<pb.TortoiseIsOpenAck>;
    TortoisePrepareReq: MessageClass<pb.TortoisePrepareReq>;
    TortoisePrepareAck: MessageClass<pb.TortoisePrepareAck>;
    BlueDiamondGetInfoReq: MessageClass<pb.BlueDiamondGetInfoReq>;
    BlueDiamondGetInfoAck: MessageClass<pb.BlueDiamondGetInfoAck>;
    BlueDiamondSyncReq: MessageClass<pb.BlueDiamondSyncReq>;
    BlueDiamondSyncAck: MessageClass<pb.BlueDiamondSyncAck>;
    ActivityBlueDiamondGiftPackReq: MessageClass<pb.ActivityBlueDiamondGiftPackReq>;
    ActivityBlueDiamondGiftPackAck: MessageClass<pb.ActivityBlueDiamondGiftPackAck>;
    BlueDiamondNewbiePackStatusReq: MessageClass<pb.BlueDiamondNewbiePackStatusReq>;
    BlueDiamondNewbiePackStatusAck: MessageClass<pb.BlueDiamondNewbiePackStatusAck>;
    BlueDiamondDailyPackStatusReq: MessageClass<pb.BlueDiamondDailyPackStatusReq>;
    BlueDiamondDailyPackStatusAck: MessageClass<pb.BlueDiamondDailyPackStatusAck>;
    BlueDiamondGrowUpPackStatusReq: MessageClass<pb.BlueDiamondGrowUpPackStatusReq>;
    BlueDiamondGrowUpPackStatusAck: MessageClass<pb.BlueDiamondGrowUpPackStatusAck>;
    CollectionRewardReq: MessageClass<pb.CollectionRewardReq>;
    CollectionRewardAck: MessageClass<pb.CollectionRewardAck>;
    BlueDiamondGetBriefInfoReq: MessageClass<pb.BlueDiamondGetBriefInfoReq>;
    BlueDiamondGetBriefInfoAck: MessageClass<pb.BlueDiamondGetBriefInfoAck>;
    QQDaTingGiftLoadReq: MessageClass<pb.QQDaTingGiftLoadReq>;
    QQDaTingGiftLoadAck: MessageClass<pb.QQDaTingGiftLoadAck>;
    GetQQDaTingGiftReq: MessageClass<pb.GetQQDaTingGiftReq>;
    GetQQDaTingGiftAck: MessageClass<pb.GetQQDaTingGiftAck>;
    ShouqCashLoadReq: MessageClass<pb.ShouqCashLoadReq>;
    ShouqCashLoadAck: MessageClass<pb.ShouqCashLoadAck>;
    ShouqCashLotteryReq: MessageClass<pb.ShouqCashLotteryReq>;
    ShouqCashLotteryAck: MessageClass<pb.ShouqCashLotteryAck>;
    ShouqCashWithdrawReq: MessageClass<pb.ShouqCashWithdrawReq>;
    ShouqCashWithdrawAck: MessageClass<pb.ShouqCashWithdrawAck>;
    ShouqCashTransLogReq: MessageClass<pb.ShouqCashTransLogReq>;
    ShouqCashTransLogAck: MessageClass<pb.ShouqCashTransLogAck>;
    FightCallRewardLoadReq: MessageClass<pb.FightCallRewardLoadReq>;
    FightCallRewardLoadAck: MessageClass<pb.FightCallRewardLoadAck>;
    FightCallGetRewardReq: MessageClass<pb.FightCallGetRewardReq>;
    FightCallGetRewardAck: MessageClass<pb.FightCallGetRewardAck>;
    FightCallRewardChangeNtf: MessageClass<pb.FightCallRewardChangeNtf>;
    FightCallTaskPickupReq: MessageClass<pb.FightCallTaskPickupReq>;
    FightCallTaskPickupAck: MessageClass<pb.FightCallTaskPickupAck>;
    TortoiseGroupInfoReq: MessageClass<pb.TortoiseGroupInfoReq>;
    /**
     * Its schema line, ranks:*TortoiseRank rewardLvl tortoiseRankRewardConfs:*s, sets two kinds of
     * list next to each other. A star followed by a record name gives an array of records, while a
     * star followed by a scalar mark gives an array of that scalar, here string[]. A record named
     * with a lone s would be ambiguous with the string mark, so the marks act as reserved names.
     */
    TortoiseUserGroupInfoNtf: MessageClass<pb.TortoiseUserGroupInfoNtf>;
    TortoiseSyncParticipateTimesReq: MessageClass<pb.TortoiseSyncParticipateTimesReq>;
    TortoiseSyncParticipateTimesAck: MessageClass<pb.TortoiseSyncParticipateTimesAck>;
    CheckCanParticipateGameReq: MessageClass<pb.CheckCanParticipateGameReq>;
    CheckCanParticipateGameAck: MessageClass<pb.CheckCanParticipateGameAck>;
    TortoiseBuyGameTimesReq: MessageClass<pb.TortoiseBuyGameTimesReq>;
    TortoiseBuyGameTimesAck: MessageClass<pb.TortoiseBuyGameTimesAck>;
    TortoiseBuyGameTimesInfoReq: MessageClass<pb.TortoiseBuyGameTimesInfoReq>;
    TortoiseBuyGameTimesInfoAck: MessageClass<pb.TortoiseBuyGameTimesInfoAck>;
    TortoiseCopyIdUseReq: MessageClass<pb.TortoiseCopyIdUseReq>;
    TortoiseCopyIdUseAck: MessageClass<pb.TortoiseCopyIdUseAck>;
    WanbaDailyVipLvlInfoReq: MessageClass<pb.WanbaDailyVipLvlInfoReq>;
    WanbaDailyVipLvlInfoAck: MessageClass<pb.WanbaDailyVipLvlInfoAck>;
    WanbaDailyGiftGetReq: MessageClass<pb.WanbaDailyGiftGetReq>;
    WanbaDailyGiftGetAck: MessageClass<pb.WanbaDailyGiftGetAck>;
    WanbaGiftExchangeGetReq: MessageClass<pb.WanbaGiftExchangeGetReq>;
    WanbaGiftExchangeGetAck: MessageClass<pb.WanbaGiftExchangeGetAck>;
    OperateTortoiseIsOPenReq: MessageClass<pb.OperateTortoiseIsOPenReq>;
    OperateTortoiseIsOPenAck: MessageClass<pb.OperateTortoiseIsOPenAck>;
    OperateTortoiseCheckBetReq: MessageClass<pb.OperateTortoiseCheckBetReq>;
    OperateTortoiseCheckBetAck: MessageClass<pb.OperateTortoiseCheckBetAck>;
    OperateTortoiseBetNtf: MessageClass<pb.OperateTortoiseBetNtf>;
    OperateTortoiseAwardNtf: MessageClass<pb.OperateTortoiseAwardNtf>;
    OperateTorGroupInfoReq: MessageClass<pb.OperateTorGroupInfoReq>;
    OperateTorRankReq: MessageClass<pb.OperateTorRankReq>;
    OperateTorRankAck: MessageClass<pb.OperateTorRankAck>;
    OperateTorUserGroupInfoNtf: MessageClass<pb.OperateTorUserGroupInfoNtf>;
    OperateTorBetGetReq: MessageClass<pb.OperateTorBetGetReq>;
    OperateTorBetMaterialConfReq: MessageClass<pb.OperateTorBetMaterialConfReq>;
    OperateTorBetMaterialConfAck: MessageClass<pb.OperateTorBetMaterialConfAck>;
    AlterBossStatReq: MessageClass<pb.AlterBossStatReq>;
    /**
     * monsterTm:% is the only use of the percent mark in this schema, and the interface gives it
     * the type Map<number, number>. The mark names neither key nor value type, so a map with
     * string keys or record values could not be told apart from this one in the notation as it is
     * used here.
     */
    AlterBossStatAck: MessageClass<pb.AlterBossStatAck>;
    LoadSignUpAwardReq: MessageClass<pb.LoadSignUpAwardReq>;
    LoadSignUpAwardAck: MessageClass<pb.LoadSignUpAwardAck>;
    GetSignUpAwardReq: MessageClass<pb.GetSignUpAwardReq>;
    GetSignUpAwardAck: MessageClass<pb.GetSignUpAwardAck>;
    GetCorvaskWinnerInfoReq: MessageClass<pb.GetCorvaskWinnerInfoReq>;
    GetCorvaskWinnerInfoAck: MessageClass<pb.GetCorvaskWinnerInfoAck>;
    /**
     * In its schema line the three leading fields are unmarked numbers and the last two end in :s.
     * The order there matches the interface. When a field is inserted, put it at the same place in
     * both so the two descriptions can still be compared directly.
     */
    CorvaskChangeInfoNtf: MessageClass<pb.CorvaskChangeInfoNtf>;
    GetCorvaskRedBagAwardReq: MessageClass<pb.GetCorvaskRedBagAwardReq>;
    GetCorvaskRedBagAwardAck: MessageClass<pb.GetCorvaskRedBagAwardAck>;
    CorvaskContributeInfoReq: MessageClass<pb.CorvaskContributeInfoReq>;
    CorvaskContributeInfoAck: MessageClass<pb.CorvaskContributeInfoAck>;
    CorvaskContributeReq: MessageClass<pb.CorvaskContributeReq>;
    CorvaskContributeAck: MessageClass<pb.CorvaskContributeAck>;
    LoadPreciousBossListInfosReq: MessageClass<pb.LoadPreciousBossListInfosReq>;
    LoadPreciousBossListInfosAck: MessageClass<pb.LoadPreciousBossListInfosAck>;
    PreciousBossEnterReq: MessageClass<pb.PreciousBossEnterReq>;
    PreciousBossEnterAck: MessageClass<pb.PreciousBossEnterAck>;
    PreciousBossUserDieNtf: MessageClass<pb.PreciousBossUserDieNtf>;
    PreciousBossBuyBuffReq: MessageClass<pb.PreciousBossBuyBuffReq>;
    PreciousBossBuyBuffAck: MessageClass<pb.PreciousBossBuyBuffAck>;
    BuyPreciousBossCountsReq: MessageClass<pb.BuyPreciousBossCountsReq>;
    BuyPreciousBossCountsAck: MessageClass<pb.BuyPreciousBossCountsAck>;
    PreciousBossStartNtf: MessageClass<pb.PreciousBossStartNtf>;
    PreciousBossEndRewardNtf: MessageClass<pb.PreciousBossEndRewardNtf>;
    BuyPreciousBossRecoverReq: MessageClass<pb.BuyPreciousBossRecoverReq>;
    BuyPreciousBossRecoverAck: MessageClass<pb.BuyPreciousBossRecoverAck>;
    LoadPreciousBossInfoReq: MessageClass<pb.LoadPreciousBossInfoReq>;
    LoadPreciousBossInfoAck: MessageClass<pb.LoadPreciousBossInfoAck>;
    CorvaskMapExpireNtf: MessageClass<pb.CorvaskMapExpireNtf>;
    MineListReq: MessageClass<pb.MineListReq>;
    MineListAck: MessageClass<pb.MineListAck>;
    MineGetInfoReq: MessageClass<pb.MineGetInfoReq>;
    MineGetInfoAck: MessageClass<pb.MineGetInfoAck>;
    MineSitReq: MessageClass<pb.MineSitReq>;
    MineSitAck: MessageClass<pb.MineSitAck>;
    MineStartReq: MessageClass<pb.MineStartReq>;
    MineStartAck: MessageClass<pb.MineStartAck>;
    MineClearRobCdReq: MessageClass<pb.MineClearRobCdReq>;
    MineClearRobCdAck: MessageClass<pb.MineClearRobCdAck>;
    MineGetEnemyReq: MessageClass<pb.MineGetEnemyReq>;
    MineGetEnemyAck: MessageClass<pb.MineGetEnemyAck>;
    MineSummaryReq: MessageClass<pb.MineSummaryReq>;
    MineSummaryAck: MessageClass<pb.MineSummaryAck>;
    MineAreaSummaryReq: MessageClass<pb.MineAreaSummaryReq>;
    MineAreaSummaryAck: MessageClass<pb.MineAreaSummaryAck>;
    /**
     * Number 5937 follows MineAreaSummaryAck at 5935, leaving 5936 unassigned. Renumbering to
     * close such a gap would change every later number, and each number is part of how the schema
     * identifies its message.
     */
    MineLoadReq: MessageClass<pb.MineLoadReq>;
    MineLoadAck: MessageClass<pb.MineLoadAck>;
    MineGetAwardsListReq: MessageClass<pb.MineGetAwardsListReq>;
    MineGetAwardsListAck: MessageClass<pb.MineGetAwardsListAck>;
    MineGetFreeGuildAwardsListReq: MessageClass<pb.MineGetFreeGuildAwardsListReq>;
    MineGetFreeGuildAwardsListAck: MessageClass<pb.MineGetFreeGuildAwardsListAck>;
    AttackedHistoryReq: MessageClass<pb.AttackedHistoryReq>;
    AttackedHistoryAck: MessageClass<pb.AttackedHistoryAck>;
    AwardsPickupReq: MessageClass<pb.AwardsPickupReq>;
    AwardsPickupAck: MessageClass<pb.AwardsPickupAck>;
    MineBattleGetInfoReq: MessageClass<pb.MineBattleGetInfoReq>;
    MineBattleGetInfoAck: MessageClass<pb.MineBattleGetInfoAck>;
    MineBattleGetRankListReq: MessageClass<pb.MineBattleGetRankListReq>;
    MineBattleGetRankListAck: MessageClass<pb.MineBattleGetRankListAck>;
    MineBattleGetOuterCityInfoReq: MessageClass<pb.MineBattleGetOuterCityInfoReq>;
    MineBattleGetOuterCityInfoAck: MessageClass<pb.MineBattleGetOuterCityInfoAck>;
    MineBattleGetInnerCityInfoReq: MessageClass<pb.MineBattleGetInnerCityInfoReq>;
    MineBattleGetInnerCityInfoAck: MessageClass<pb.MineBattleGetInnerCityInfoAck>;
    MineBattleGetGuildListReq: MessageClass<pb.MineBattleGetGuildListReq>;
    MineBattleGetGuildListAck: MessageClass<pb.MineBattleGetGuildListAck>;
    MineBattleInspireReq: MessageClass<pb.MineBattleInspireReq>;
    MineBattleInspireAck: MessageClass<pb.MineBattleInspireAck>;
    MineBattleEnrollReq: MessageClass<pb.MineBattleEnrollReq>;
    MineBattleEnrollAck: MessageClass<pb.MineBattleEnrollAck>;
    MineBattleUpBattleReq: MessageClass<pb.MineBattleUpBattleReq>;
    MineBattleUpBattleAck: MessageClass<pb.MineBattleUpBattleAck>;
    MineBattleDownBattleReq: MessageClass<pb.MineBattleDownBattleReq>;
    MineBattleDownBattleAck: MessageClass<pb.MineBattleDownBattleAck>;
    MineBattleBattleReportReq: MessageClass<pb.MineBattleBattleReportReq>;
    MineBattleBattleReportAck: MessageClass<pb.MineBattleBattleReportAck>;
    MineBattleOuterStartReq: MessageClass<pb.MineBattleOuterStartReq>;
    MineBattleOuterStartAck: MessageClass<pb.MineBattleOuterStartAck>;
    MineBattleOuterWaveReq: MessageClass<pb.MineBattleOuterWaveReq>;
    MineBattleOuterWaveAck: MessageClass<pb.MineBattleOuterWaveAck>;
    MineBattleOuterPickupReq: MessageClass<pb.MineBattleOuterPickupReq>;
    MineBattleOuterPickupAck: MessageClass<pb.MineBattleOuterPickupAck>;
    /**
     * ownerUser:BriefUserInfo and startUser:BriefUserInfo are two fields of one record type, each
     * written out in full. The misspelled-looking isLeaguge appears identically in the interface
     * and the schema; altering only one side would leave typed code reading a property under a
     * name the schema does not list.
     */
    MineFightStatusNtf: MessageClass<pb.MineFightStatusNtf>;
    MineSettlementNtf: MessageClass<pb.MineSettlementNtf>;
    GetMineChangeInfoReq: MessageClass<pb.GetMineChangeInfoReq>;
    GetMineChangeInfoAck: MessageClass<pb.GetMineChangeInfoAck>;
    GetCrossGuildInfoReq: MessageClass<pb.GetCrossGuildInfoReq>;
    GetCrossGuildInfoAck: MessageClass<pb.GetCrossGuildInfoAck>;
    MineProtectReq: MessageClass<pb.MineProtectReq>;
    MineProtectAck: MessageClass<pb.MineProtectAck>;
    EightTrigramsLoadReq: MessageClass<pb.EightTrigramsLoadReq>;
    EightTrigramsLoadAck: MessageClass<pb.EightTrigramsLoadAck>;
    EightTrigramsUpGradeReq: MessageClass<pb.EightTrigramsUpGradeReq>;
    EightTrigramsUpGradeAck: MessageClass<pb.EightTrigramsUpGradeAck>;
    EightTrigramsUpStageReq: MessageClass<pb.EightTrigramsUpStageReq>;
    EightTrigramsUpStageAck: MessageClass<pb.EightTrigramsUpStageAck>;
    LoadTrigramsCopyReq: MessageClass<pb.LoadTrigramsCopyReq>;
    LoadTrigramsCopyAck: MessageClass<pb.LoadTrigramsCopyAck>;
    TrigramsGoReq: MessageClass<pb.TrigramsGoReq>;
    TrigramsGoAck: MessageClass<pb.TrigramsGoAck>;
    TrigramsCopyFreshReq: MessageClass<pb.TrigramsCopyFreshReq>;
    TrigramsCopyFreshAck: MessageClass<pb.TrigramsCopyFreshAck>;
    TrigramsFightSkipReq: MessageClass<pb.TrigramsFightSkipReq>;
    TrigramsFightSkipAck: MessageClass<pb.TrigramsFightSkipAck>;
    TrigramsBuyCountReq: MessageClass<pb.TrigramsBuyCountReq>;
    TrigramsBuyCountAck: MessageClass<pb.TrigramsBuyCountAck>;
    WildBossLoadReq: MessageClass<pb.WildBossLoadReq>;
    WildBossLoadAck: MessageClass<pb.WildBossLoadAck>;
    WildBossKillReq: MessageClass<pb.WildBossKillReq>;
    WildBossKillAck: MessageClass<pb.WildBossKillAck>;
    WildBossInfoNtf: MessageClass<pb.WildBossInfoNtf>;
    WildBossEnterReq: MessageClass<pb.WildBossEnterReq>;
    WildBossEnterAck: MessageClass<pb.WildBossEnterAck>;
    WildBossLoadBossInfoReq: MessageClass<pb.WildBossLoadBossInfoReq>;
    WildBossLoadBossInfoAck: MessageClass<pb.WildBossLoadBossInfoAck>;
    WildBossFirstKillReq: MessageClass<pb.WildBossFirstKillReq>;
    WildBossFirstKillAck: MessageClass<pb.WildBossFirstKillAck>;
    WildBossFirstKillRewardReq: MessageClass<pb.WildBossFirstKillRewardReq>;
    WildBossFirstKillRewardAck: MessageClass<pb.WildBossFirstKillRewardAck>;
    /**
     * New here is part of the name, placed after Load in this request but at the front in
     * NewPreciousBossEnterReq and in the middle of BuyNewPreciousBossCountsReq. No single prefix
     * rule turns an older name into its New counterpart, so map them explicitly.
     */
    LoadNewPreciousBossListInfosReq: MessageClass<pb.LoadNewPreciousBossListInfosReq>;
    LoadNewPreciousBossListInfosAck: MessageClass<pb.LoadNewPreciousBossListInfosAck>;
    NewPreciousBossEnterReq: MessageClass<pb.NewPreciousBossEnterReq>;
    NewPreciousBossEnterAck: MessageClass<pb.NewPreciousBossEnterAck>;
    NewPreciousBossEndNtf: MessageClass<pb.NewPreciousBossEndNtf>;
    BuyNewPreciousBossCountsReq: MessageClass<pb.BuyNewPreciousBossCountsReq>;
    BuyNewPreciousBossCountsAck: MessageClass<pb.BuyNewPreciousBossCountsAck>;
    NewPreciousBossStartNtf: MessageClass<pb.NewPreciousBossStartNtf>;
    NewPreciousBossEndRewardNtf: MessageClass<pb.NewPreciousBossEndRewardNtf>;
    BuyNewPreciousBossRecoverReq: MessageClass<pb.BuyNewPreciousBossRecoverReq>;
    BuyNewPreciousBossRecoverAck: MessageClass<pb.BuyNewPreciousBossRecoverAck>;
    LoadNewPreciousBossInfoReq: MessageClass<pb.LoadNewPreciousBossInfoReq>;
    LoadNewPreciousBossInfoAck: MessageClass<pb.LoadNewPreciousBossInfoAck>;
    LoadWildCrowdsBossListInfosReq: MessageClass<pb.LoadWildCrowdsBossListInfosReq>;
    LoadWildCrowdsBossListInfosAck: MessageClass<pb.LoadWildCrowdsBossListInfosAck>;
    WildCrowdsBossEnterReq: MessageClass<pb.WildCrowdsBossEnterReq>;
    WildCrowdsBossEnterAck: MessageClass<pb.WildCrowdsBossEnterAck>;
    WildCrowdsBossEndNtf: MessageClass<pb.WildCrowdsBossEndNtf>;
    WildCrowdsBossStartNtf: MessageClass<pb.WildCrowdsBossStartNtf>;
    WildCrowdsBossEndRewardNtf: MessageClass<pb.WildCrowdsBossEndRewardNtf>;
    LoadWildCrowdsBossInfoReq: MessageClass<pb.LoadWildCrowdsBossInfoReq>;
    LoadWildCrowdsBossInfoAck: MessageClass<pb.LoadWildCrowdsBossInfoAck>;
    /**
     * Hourse is the spelling in the interface, in this key and in the schema line numbered 6533,
     * and LoadBossHourseTaskReq uses it too. A lookup has to repeat it letter for letter.
     */
    BossHourseTakeRewardReq: MessageClass<pb.BossHourseTakeRewardReq>;
    BossHourseTakeRewardAck: MessageClass<pb.BossHourseTakeRewardAck>;
    LoadBossHourseTaskReq: MessageClass<pb.LoadBossHourseTaskReq>;
    LoadBossHourseTaskAck: MessageClass<pb.LoadBossHourseTaskAck>;
    LoadMultiplayerBossReq: MessageClass<pb.LoadMultiplayerBossReq>;
    LoadMultiplayerBossAck: MessageClass<pb.LoadMultiplayerBossAck>;
    /**
     * Last entry, with schema number 6752 and the field bossInfo:MultiplayerBossInfo. A record
     * name without a star gives a single nested value, matching the optional bossInfo in the
     * interface. The record's own line is near the top of the schema, before any message that
     * refers to it, as is the case for the other nested records defined here.
     */
    MultiplayerBossStateNtf: MessageClass<pb.MultiplayerBossStateNtf>;
  }
}

/**
 * The one value that exists at run time: a compact description of the same messages, one per line.
 * A line is a name, an optional =number and space-separated fields. After a colon, f marks a
 * number, s a string, l a bigint, b a boolean, * a list, % a map, and any other name a nested
 * record. This is a template literal, so line breaks and spaces are part of the value, and
 * re-indenting would change it. The compiler cannot check the text against the interfaces, so
 * regenerate all of them together from the proto source.
 */
export const modes = `TortoiseBet index totalBet totalPlayer rate:f myBet
TortoiseRank userid userhead:s userdamage:l
EscortEvent eventId param1:s
KillBroadCastInfo killName:s beKillName:s dropGold killAvatar:s beKillAvatar:s coKill coKill2
MultiplayerBossInfo configBossId status lessTimes countRecover bossStatus coolTime rewardConfigIds:*
GuildMergeInfo guildId guildName:s score
FriendRechargeInfo friendId:l friendName:s friendServerId inviteeTotalRebateMi friendAvatar:s sex inviteeUnClaimedRebateMi
TreasureMonsterNtf=291 index
GetCityListReq=301
GetCityListAck=302
GetNewBattleListReq=303
GetNewBattleListAck=304
GetBattleRegInfoReq=305
GetBattleRegInfoAck=306
NewBattleReq=310
NewBattleAck=311
BattleJoinReq=312
BattleJoinAck=313
BattleTimeReq=314
BattleTimeAck=315
NationBattleAwardNtf=323
BattleEndCityInfoNtf=327
BattleNewInfoNtf=328
GetBattleRankAwardReq=329
GetBattleRankAwardAck=330
BattleMonsterInfoNtf=331
BattleOnFightFailNtf=332
LeaveBonusTaskReq=468
LeaveBonusTaskAck=469
OfflineAwardReq=470
OfflineAwardAck=471
LoadQuickSweepCopyReq=472
LoadQuickSweepCopyAck=473
CopyChangeReq=510
CopyChangeAck=511
BossFightEndRpt=512
BossFightEndNtf=513
CopyUserJumpReq=514 jumpType
CopyUserJumpAck=515 resultFlag
FightTimeoutNtf=516
MultiplayerCopySeekHelpReq=517
MultiplayerCopySeekHelpAck=518
MultiplayerCopySeekHelpNtf=519
ResourceCopyLoadReq=520
ResourceCopyLoadAck=521
ResourceCopyDoubleRewardReq=522
ResourceCopyDoubleRewardAck=523
ResourceCopyBuyTimesReq=524
ResourceCopyBuyTimesAck=525
MainCityEnterRpt=530
MainCityMoveRpt=531
MainCityLeaveRpt=532
MainCityUpdateRpt=533
BossHpNtf=534
GuildDailyTakeReq=835
GuildDailyTakeAck=836
GuildDailyBoxTakeReq=837
GuildDailyBoxTakeAck=838
GuildBossSetUpReq=839
GuildBossSetUpAck=840
GetGuildBossInfoReq=841
GetGuildBossInfoAck=842
GuildBossHandOpenReq=843
GuildBossHandOpenAck=844
GuildBossEnterReq=845
GuildBossEnterAck=846
GuildDailyTaskNtf=847
GuildGuardSetUpReq=849
GuildGuardSetUpAck=850
GetGuildGuardInfoReq=851
GetGuildGuardInfoAck=852
GuildGuardHandOpenReq=853
GuildGuardHandOpenAck=854
GuildGuardEnterReq=855
GuildGuardEnterAck=856
GuildPosChallengeReq=860
GuildPosChallengeAck=861
GuildPosChallengeResultNtf=862
GuildPositionStateNtf=863
GuildPositionStateReq=864
GuildPositionStateAck=865
MultiplayerCopyNtf=1025 dayTimes
ResourceCopyMonsterWaveNtf=1026
LostTowerLoadReq=1030
LostTowerLoadAck=1031
LostTowerPickupRewardReq=1032
LostTowerPickupRewardAck=1033
LostTowerSweepReq=1034
LostTowerSweepAck=1035
CellarCopySweepDoubleRewardReq=1321
CellarCopySweepDoubleRewardAsk=1322
CellarCopyConfReq=1323
CellarCopyConfAck=1324
LadderTowerLoaderReq=1325
LadderTowerLoaderAck=1326
LadderTowerHangupRewardReq=1327
LadderTowerHangupRewardAck=1328
LadderTowerRollingReq=1329
LadderTowerRollingAck=1330
LadderTowerRankTowerReq=1332
LadderTowerRankTowerAck=1333
LadderTowerRankTowerRewardReq=1334
LadderTowerRankTowerRewardAck=1335
TravelLoadReq=1480
TravelLoadAck=1481
TravelGoReq=1482
TravelGoAck=1483
TravelBuyCountReq=1484
TravelBuyCountAck=1485
GetAllEscortInfoReq=3100
GetAllEscortInfoNtf=3101
EscortReceiveRewardReq=3102
EscortReceiveRewardAck=3103
EscortStartReq=3104
EscortStartAck=3105
EscortFinishNtf=3106
EscortHelpNtf=3107
EscortFunctionOpenReq=3116
EscortFunctionOpenAck=3117
EscortGetDetailInfoReq=3118
EscortGetDetailInfoAck=3119
EscortUpgradeReq=3120
EscortInfoReq=3121
EscortInfoAck=3122
EscortListInfoReq=3123
EscortListInfoAck=3124
EscortEventNtf=3125 events:*EscortEvent
EscortMultiRewardReq=3126
EscortMultiRewardAck=3127
EscortQuickReq=3128
EscortQuickAck=3129
EscortRemainTimeUpdateNtf=3130 remainTime
GoldCopyUpdateNtf=3131
ExpCopyUpdateNtf=3132
ChampionLoadReq=4001
ChampionLoadAck=4002
ChampionChallengeReq=4004
ChampionChallengeAck=4005
ChampionChangeReq=4006
ChampionChangeAck=4007
ChampionBuyReq=4008
ChampionBuyAck=4009
ChampionSweepReq=4010
ChampionSweepAck=4011
OutskirtsPkLoadReq=4020
OutskirtsPkLoadAck=4021
OutskirtsPkAwardReq=4022
OutskirtsPkAwardAck=4023
OutskirtsPkChangeNtf=4024
PersonalBossSweepReq=4127
PersonalBossSweepAck=4128
PersonalBossLoadReq=4129
PersonalBossLoadAck=4130
PersonalBossTakeFirstAwardReq=4136
PersonalBossTakeFirstAwardAck=4137
PiecesStoreBuyGoodsReq=4224
PiecesStoreBuyGoodsAck=4225
GuildFightStartNtf=4230
GetGuildFightInfoReq=4231
GetGuildFightInfoAck=4232
GuildFightUserDieNtf=4234 isFull:b count
GuildBigBossRankConfReq=4252
GuildBigBossRankConfAck=4253 userRank:*RankUnit
GuildBigBossPrepareReq=4256
GuildBigBossPrepareAck=4257
GuildBigBossBuyEnterCountsReq=4261
GuildBigBossBuyEnterCountsAck=4262
OldGuildBossUserDieNtf=4290
OldGuildBossFightEndNtf=4291
OldGuildBossEndRewardNtf=4292
OldGuildBossRankConfReq=4293
OldGuildBossRankConfAck=4294
GuildCodeReq=4295
GuildCodeAck=4296
FriendRechargeOpenUIReq=4310
FriendRechargeStateNtf=4311 totalRebateMi canInvite:b friendInfo:FriendRechargeInfo inviteRewardCD
FriendRechargeRebateOpenUIReq=4312
FriendRechargeRebateOpenUIAck=4313 friendInfos:*FriendRechargeInfo
FriendRechargeClaimRewardReq=4314 friendId
FriendRechargeClaimRewardAck=4315 friendId rewards:*Item succeeded:b totalRebateMi canInvite:b nextFriendInfo:FriendRechargeInfo inviteRewardCD goodsChanges:Goods
WeiXinInviteSucceededReq=4316 weiXinQunToken:s
WeiXinInviteSucceededAck=4317 weiXinQunToken:s rewards:*Item succeeded:b inviteRewardCD goodsChanges:Goods
FriendRechargeOpenUIAck=4318 totalRebateMi canInvite:b friendInfo:FriendRechargeInfo inviteRewardCD
FightKillMetaSpiritBroadCastNtf=4351
NotifyArtifactAnimalSkillNowNtf=4352
FightDropMetaSpiritNtf=4353
LoadGuildWildReq=4500
LoadGuildWildAck=4501
GuildWildRankConfReq=4502
GuildWildRankConfAck=4503
GuildWildStartNtf=4504
GuildWildPrepareReq=4505
GuildWildPrepareAck=4506
GuildWildUserDieNtf=4507
GuildWildFightEndNtf=4508
GuildWildEndRewardNtf=4509
GuildWildEndNtf=4510
GuildWineStartNtf=4520
LoadPeakInfoReq=4540
LoadPeakInfoNtf=4541
PeakPrepareNtf=4542
PeakPrepareReq=4543
PeakPrepareAck=4544
PeakEndRewardNtf=4545
PeakDropNtf=4546
GuildMergeFightStartNtf=4570 guilds:*GuildMergeInfo remainTime
NotifyUserOfflineFightRewards=4648
MaxCountReq=5126
MaxCountAck=5127
TopKnifeLoadRecoverReq=5128
ReviveBossChiReq=5131
ReviveBossChiAck=5132
TopKnifeBossDieNtf=5133
FirstLoginRewardLoadReq=5150
FirstLoginRewardLoadAck=5151
GetFirstLoginRewardReq=5152
GetFirstLoginRewardAck=5153
TaskLoginRewardLoadReq=5154
TaskLoginRewardLoadAck=5155
GetTaskLoginRewardReq=5156
GetTaskLoginRewardAck=5157
ActPreLoadReq=5158
ActPreLoadAck=5159
ActPreRewardReq=5160
ActPreRewardAck=5161
GuildQRCodeLoadReq=5162
GuildQRCodeLoadAck=5163
GuildQRCodeMarkReq=5164
GuildQRCodeMarkAck=5165
ActDailyPreLoadReq=5166
ActDailyPreLoadAck=5167
ActDailyPreRewardReq=5168
ActDailyPreRewardAck=5169
GuildQRFirstPopLoadReq=5170
GuildQRFirstPopLoadAck=5171
GuildQRFirstPopSetReq=5172
GuildQRFirstPopSetAck=5173
TortoiseLastNtf=5179
TortoiseBetReq=5180
TortoiseBetAck=5181
TortoiseBetGetReq=5182
TortoiseBetGetAck=5183 tortoiseBets:*TortoiseBet
TortoiseRankReq=5184
TortoiseRankAck=5185 ranks:*TortoiseRank
TortoiseAwardNtf=5186 index betTortoiseRank myBet rate:f items:*Item
TortoiseLastReq=5187
TortoiseLastAck=5188 racing:b enable:b end:b
TortoiseCloseNtf=5189
TortoiseAllSpeedNtf=5190 speed:* allSpeed:*
TortoiseMyChangeNtf=5191 change:*
TortoiseReachEndInfoReq=5192
TortoiseReachEndInfoAck=5193
TortoiseAbnormalEndNtf=5194
TortoiseIsOpenReq=5195
TortoiseIsOpenAck=5196
TortoisePrepareReq=5197
TortoisePrepareAck=5198
BlueDiamondGetInfoReq=5200
BlueDiamondGetInfoAck=5201
BlueDiamondSyncReq=5202
BlueDiamondSyncAck=5203
ActivityBlueDiamondGiftPackReq=5204
ActivityBlueDiamondGiftPackAck=5205
BlueDiamondNewbiePackStatusReq=5206
BlueDiamondNewbiePackStatusAck=5207
BlueDiamondDailyPackStatusReq=5208
BlueDiamondDailyPackStatusAck=5209
BlueDiamondGrowUpPackStatusReq=5210
BlueDiamondGrowUpPackStatusAck=5211
CollectionRewardReq=5212
CollectionRewardAck=5213
BlueDiamondGetBriefInfoReq=5214
BlueDiamondGetBriefInfoAck=5215
QQDaTingGiftLoadReq=5216
QQDaTingGiftLoadAck=5217
GetQQDaTingGiftReq=5218
GetQQDaTingGiftAck=5219
ShouqCashLoadReq=5230
ShouqCashLoadAck=5231
ShouqCashLotteryReq=5232
ShouqCashLotteryAck=5233
ShouqCashWithdrawReq=5234
ShouqCashWithdrawAck=5235
ShouqCashTransLogReq=5236
ShouqCashTransLogAck=5237
FightCallRewardLoadReq=5300
FightCallRewardLoadAck=5301
FightCallGetRewardReq=5302
FightCallGetRewardAck=5303
FightCallRewardChangeNtf=5304
FightCallTaskPickupReq=5305
FightCallTaskPickupAck=5306
TortoiseGroupInfoReq=5504
TortoiseUserGroupInfoNtf=5505 ranks:*TortoiseRank rewardLvl tortoiseRankRewardConfs:*s
TortoiseSyncParticipateTimesReq=5506
TortoiseSyncParticipateTimesAck=5507
CheckCanParticipateGameReq=5508
CheckCanParticipateGameAck=5509
TortoiseBuyGameTimesReq=5510
TortoiseBuyGameTimesAck=5511
TortoiseBuyGameTimesInfoReq=5512
TortoiseBuyGameTimesInfoAck=5513
TortoiseCopyIdUseReq=5514
TortoiseCopyIdUseAck=5515
WanbaDailyVipLvlInfoReq=5516
WanbaDailyVipLvlInfoAck=5517
WanbaDailyGiftGetReq=5518
WanbaDailyGiftGetAck=5519
WanbaGiftExchangeGetReq=5520
WanbaGiftExchangeGetAck=5521
OperateTortoiseIsOPenReq=5530
OperateTortoiseIsOPenAck=5531
OperateTortoiseCheckBetReq=5532
OperateTortoiseCheckBetAck=5533
OperateTortoiseBetNtf=5534
OperateTortoiseAwardNtf=5535
OperateTorGroupInfoReq=5536
OperateTorRankReq=5537
OperateTorRankAck=5538
OperateTorUserGroupInfoNtf=5539
OperateTorBetGetReq=5540
OperateTorBetMaterialConfReq=5541
OperateTorBetMaterialConfAck=5542
AlterBossStatReq=5574
AlterBossStatAck=5575 monsterTm:%
LoadSignUpAwardReq=5800
LoadSignUpAwardAck=5801
GetSignUpAwardReq=5802
GetSignUpAwardAck=5803
GetCorvaskWinnerInfoReq=5804
GetCorvaskWinnerInfoAck=5805
CorvaskChangeInfoNtf=5806 corvaskChairmanId corvaskGuildId corvaskExpireTime corvaskWinGuildName:s corvaskChairmanNickname:s
GetCorvaskRedBagAwardReq=5807
GetCorvaskRedBagAwardAck=5808
CorvaskContributeInfoReq=5809
CorvaskContributeInfoAck=5810 cur max min showMin
CorvaskContributeReq=5811
CorvaskContributeAck=5812
LoadPreciousBossListInfosReq=5900
LoadPreciousBossListInfosAck=5901
PreciousBossEnterReq=5902
PreciousBossEnterAck=5903
PreciousBossUserDieNtf=5904
PreciousBossBuyBuffReq=5905
PreciousBossBuyBuffAck=5906
BuyPreciousBossCountsReq=5907
BuyPreciousBossCountsAck=5908
PreciousBossStartNtf=5909
PreciousBossEndRewardNtf=5910
BuyPreciousBossRecoverReq=5911
BuyPreciousBossRecoverAck=5912
LoadPreciousBossInfoReq=5913
LoadPreciousBossInfoAck=5914
CorvaskMapExpireNtf=5915
MineListReq=5920
MineListAck=5921
MineGetInfoReq=5922
MineGetInfoAck=5923
MineSitReq=5924
MineSitAck=5925
MineStartReq=5926
MineStartAck=5927
MineClearRobCdReq=5928
MineClearRobCdAck=5929
MineGetEnemyReq=5930
MineGetEnemyAck=5931
MineSummaryReq=5932
MineSummaryAck=5933
MineAreaSummaryReq=5934
MineAreaSummaryAck=5935
MineLoadReq=5937
MineLoadAck=5938
MineGetAwardsListReq=5939
MineGetAwardsListAck=5940
MineGetFreeGuildAwardsListReq=5941
MineGetFreeGuildAwardsListAck=5942
AttackedHistoryReq=5943
AttackedHistoryAck=5944
AwardsPickupReq=5945
AwardsPickupAck=5946
MineBattleGetInfoReq=5947
MineBattleGetInfoAck=5948
MineBattleGetRankListReq=5949
MineBattleGetRankListAck=5950
MineBattleGetOuterCityInfoReq=5951
MineBattleGetOuterCityInfoAck=5952
MineBattleGetInnerCityInfoReq=5953
MineBattleGetInnerCityInfoAck=5954
MineBattleGetGuildListReq=5955
MineBattleGetGuildListAck=5956
MineBattleInspireReq=5957
MineBattleInspireAck=5958
MineBattleEnrollReq=5959
MineBattleEnrollAck=5960
MineBattleUpBattleReq=5961
MineBattleUpBattleAck=5962
MineBattleDownBattleReq=5963
MineBattleDownBattleAck=5964
MineBattleBattleReportReq=5965
MineBattleBattleReportAck=5966
MineBattleOuterStartReq=5967
MineBattleOuterStartAck=5968
MineBattleOuterWaveReq=5969
MineBattleOuterWaveAck=5970
MineBattleOuterPickupReq=5971
MineBattleOuterPickupAck=5972
MineFightStatusNtf=5998 mineIndex status attackType isLeaguge ownerUser:BriefUserInfo startUser:BriefUserInfo
MineSettlementNtf=5999 mineIndex status
GetMineChangeInfoReq=6000
GetMineChangeInfoAck=6001
GetCrossGuildInfoReq=6002
GetCrossGuildInfoAck=6003
MineProtectReq=6005
MineProtectAck=6006
EightTrigramsLoadReq=6100
EightTrigramsLoadAck=6101
EightTrigramsUpGradeReq=6102
EightTrigramsUpGradeAck=6103
EightTrigramsUpStageReq=6104
EightTrigramsUpStageAck=6105
LoadTrigramsCopyReq=6106
LoadTrigramsCopyAck=6107
TrigramsGoReq=6108
TrigramsGoAck=6109
TrigramsCopyFreshReq=6110
TrigramsCopyFreshAck=6111
TrigramsFightSkipReq=6113
TrigramsFightSkipAck=6114
TrigramsBuyCountReq=6115
TrigramsBuyCountAck=6116
WildBossLoadReq=6300
WildBossLoadAck=6301
WildBossKillReq=6302
WildBossKillAck=6303
WildBossInfoNtf=6304
WildBossEnterReq=6305
WildBossEnterAck=6306
WildBossLoadBossInfoReq=6307
WildBossLoadBossInfoAck=6308
WildBossFirstKillReq=6309
WildBossFirstKillAck=6310
WildBossFirstKillRewardReq=6311
WildBossFirstKillRewardAck=6312
LoadNewPreciousBossListInfosReq=6500
LoadNewPreciousBossListInfosAck=6501
NewPreciousBossEnterReq=6502
NewPreciousBossEnterAck=6503
NewPreciousBossEndNtf=6504
BuyNewPreciousBossCountsReq=6505
BuyNewPreciousBossCountsAck=6506
NewPreciousBossStartNtf=6507
NewPreciousBossEndRewardNtf=6508
BuyNewPreciousBossRecoverReq=6509
BuyNewPreciousBossRecoverAck=6510
LoadNewPreciousBossInfoReq=6511
LoadNewPreciousBossInfoAck=6512
LoadWildCrowdsBossListInfosReq=6520
LoadWildCrowdsBossListInfosAck=6521
WildCrowdsBossEnterReq=6522
WildCrowdsBossEnterAck=6523
WildCrowdsBossEndNtf=6524
WildCrowdsBossStartNtf=6527
WildCrowdsBossEndRewardNtf=6528
LoadWildCrowdsBossInfoReq=6531
LoadWildCrowdsBossInfoAck=6532
BossHourseTakeRewardReq=6533
BossHourseTakeRewardAck=6534
LoadBossHourseTaskReq=6535
LoadBossHourseTaskAck=6536
LoadMultiplayerBossReq=6750
LoadMultiplayerBossAck=6751
MultiplayerBossStateNtf=6752 bossInfo:MultiplayerBossInfo`;
