// Made by tools/generate.ts from proto/social.proto.
declare module '../pb' {
  // Declaration merging adds these interfaces to the pb namespace of '../pb', so they share one
  // scope with Message and Request and can name each other in any order. Being ambient, they are
  // reachable as pb.X without an export keyword, and they are erased before run time. Each message
  // is described three times: as an interface here, as a key in MessageClasses and as a line in
  // the social string. The compiler reports a MessageClasses entry whose interface is gone, but it
  // can't look inside the string, so that copy has to be kept in step by other means.
  namespace pb {
    // Has no message number: its schema line is 'GuildNtfInfo id name:s', with no '=' after the
    // name. It is used as the type of GuildNtf.guildInfo, so it travels as part of that message
    // and has no number of its own to be recognised by.
    interface GuildNtfInfo extends Message { id: number; name: string }
    // Like GuildNtfInfo this is a numberless nested type, used by GuildNtf.userInfo. The user
    // field is optional because its schema entry, user:BriefUserInfo, is a single nested message,
    // while position is a bare number and is typed as present. Code must therefore check user
    // before reading it, even when position has been read without trouble.
    interface GuildNtfUser extends Message { user?: BriefUserInfo; position: number }
    // The type argument of Request is what ties a request to its reply: code that is generic over
    // Request<A> can infer RoleCheckNameAck from this type alone. The social string has no such
    // link and gives the two just separate numbers, 33 and 34. In this schema each Request has its
    // Ack at the next number up, but the pairing the compiler knows about is the one written here.
    interface RoleCheckNameReq extends Request<RoleCheckNameAck> {}
    // An empty body means that no fields beyond those of Message are typed, which agrees with a
    // schema line that ends after the number. TypeScript compares interfaces by shape, so two Acks
    // that both add nothing are interchangeable to the compiler, and handing one to code that
    // expects the other raises no type error. What tells them apart is the message name and
    // number, so handlers have to be matched on those.
    interface RoleCheckNameAck extends Message {}
    interface ChatOneKeyReq extends Request<ChatOneKeyAck> {}
    interface ChatOneKeyAck extends Message {}
    // Extends Message and not Request, so no reply type can be inferred from it. The schema
    // agrees: this is number 652 and the next line is ChatBanNumReq=655, with no Ack in between.
    // Code that takes a Request<...> has no reply type to work with here, so treat it as a message
    // that is sent without a typed answer.
    interface ChatSetOneKeyReq extends Message {}
    interface ChatBanNumReq extends Request<ChatBanNumAck> {}
    interface ChatBanNumAck extends Message {}
    interface ChatMessageListReq extends Request<ChatMessageListAck> {}
    // Both lists hold full ChatMessageNtf objects, the same type that is also a message of its own
    // with number 664, so one routine can process entries from either list and single
    // notifications alike. In the social string this line (658) names ChatMessageNtf before that
    // type's own line appears, so a reader of the schema can't rely on a type being defined above
    // its first use.
    interface ChatMessageListAck extends Message { msgs: ChatMessageNtf[]; guildMsgs: ChatMessageNtf[] }
    // Follows from 'ChatSendReq=660 type msgType msg:s toId': the three fields without a suffix
    // become number and msg, marked :s, becomes string. All four are required by the type, so an
    // object literal for this request has to give toId a value even where the caller has no
    // particular target. type and msgType are separate plain numbers, and the compiler won't
    // notice if they are swapped.
    interface ChatSendReq extends Request<ChatSendAck> { type: number; msgType: number; msg: string; toId: number }
    // The two fields show the rule for optionality used throughout: a single nested message
    // (goodsChanges:Goods) gets a question mark, while a scalar (isBanSpeak:b) doesn't. A caller
    // has to test goodsChanges before using it but can read isBanSpeak directly. An Ack arriving
    // is not by itself the whole result, since isBanSpeak is part of what it reports.
    interface ChatSendAck extends Message { goodsChanges?: Goods; isBanSpeak: boolean }
    interface ChatScreenReq extends Request<ChatScreenAck> {}
    interface ChatScreenAck extends Message {}
    // The widest message here, used alone as number 664 and as the element type of both lists in
    // ChatMessageListAck, so a changed field affects all of those paths. sender is the one field
    // that may be undefined. param and Args are two distinct string arrays, and Args is written
    // with a capital in the schema too; reading args in lower case would find no such field. ts,
    // toId and the other numeric fields are JavaScript numbers, exact for whole values up to
    // 9007199254740991.
    interface ChatMessageNtf extends Message { kind: number; type: number; ts: number; sender?: BriefUserInfo; corvask: number; toId: number; msg: string; msgType: number; voiceId: string; voiceSeconds: number; modelId: number; param: string[]; qqDiamondVip: number; qqDiamondVipLvl: number; eventId: number; Args: string[] }
    interface ChatGagReq extends Request<ChatGagAck> {}
    interface ChatGagAck extends Message {}
    interface ChatCancelGagReq extends Request<ChatCancelGagAck> {}
    interface ChatCancelGagAck extends Message {}
    // The schema writes this field as userIds:* with nothing after the star, which means an array
    // of the default type, number. Compare args:*s in EventNtf, where the s turns the elements
    // into strings. An id taken from elsewhere as a string has to be converted before a lookup,
    // because includes and indexOf compare strictly and '7' doesn't match 7.
    interface ChatScreenListNtf extends Message { userIds: number[] }
    // Carries one user per message, in contrast to ChatScreenListNtf with its array of ids.
    // endTime is a bare number and the type says nothing about its unit, so check the unit before
    // comparing it with Date.now(), which counts milliseconds.
    interface ChatBanInfoNtf extends Message { endTime: number; userId: number }
    // The elements of args are strings whatever they stand for, so a numeric argument has to be
    // parsed before arithmetic: '2' + 1 gives '21', not 3. The array type also promises no length.
    // Under the default compiler settings args[0] is typed as string even when the array is empty,
    // so check the length before using a position.
    interface EventNtf extends Message { id: number; ts: number; args: string[]; sourceId: number }
    interface ClientEventNtf extends Message {}
    // Number 710 sits directly before MailRedeemReq=711 and has no Ack of its own. Since it
    // extends plain Message, nothing in the types offers a result to wait for, unlike the redeem,
    // load and delete requests that follow.
    interface MailReadRpt extends Message {}
    interface MailRedeemReq extends Request<MailRedeemAck> {}
    interface MailRedeemAck extends Message {}
    // Content has a capital C here and in the schema line (Content:s), while its neighbours sender
    // and title don't; all three copies of the name have to agree for the field to be found. items
    // and args are arrays and so are typed as present, possibly empty. createdAt, expireAt and
    // redeemedAt are required numbers, so the type has no undefined to mark a mail that was not
    // redeemed; testing redeemedAt against undefined would tell the caller nothing.
    interface MailNtf extends Message { id: number; type: number; status: number; sender: string; title: string; Content: string; args: string[]; items: Item[]; createdAt: number; expireAt: number; redeemedAt: number }
    interface MailLoadReq extends Request<MailLoadAck> {}
    interface MailLoadAck extends Message {}
    interface MailRedeemAllReq extends Request<MailRedeemAllAck> {}
    interface MailRedeemAllAck extends Message {}
    interface MailDeleteReq extends Request<MailDeleteAck> {}
    interface MailDeleteAck extends Message {}
    interface MailDeleteAllReq extends Request<MailDeleteAllAck> {}
    interface MailDeleteAllAck extends Message {}
    interface AddictionNtf extends Message {}
    interface GetRechargeBigGiftInfoReq extends Request<GetRechargeBigGiftInfoAck> {}
    interface GetRechargeBigGiftInfoAck extends Message {}
    // Starts a run of pairs numbered without a gap from 760 to 809, ending with
    // GuildLoadFreeUserAck. Within this run each request is even and its Ack is one higher, for
    // example 760 and 761. That is a feature of the run and not a rule for the schema:
    // RoleCheckNameReq is 33, so parity can't be used to tell requests from replies.
    interface GuildCreateReq extends Request<GuildCreateAck> {}
    interface GuildCreateAck extends Message {}
    interface GuildUpdateReq extends Request<GuildUpdateAck> {}
    interface GuildUpdateAck extends Message {}
    interface GuildInviteReq extends Request<GuildInviteAck> {}
    interface GuildInviteAck extends Message {}
    interface GuildKickReq extends Request<GuildKickAck> {}
    interface GuildKickAck extends Message {}
    interface GuildApproveReq extends Request<GuildApproveAck> {}
    interface GuildApproveAck extends Message {}
    interface GuildDemiseReq extends Request<GuildDemiseAck> {}
    interface GuildDemiseAck extends Message {}
    interface GuildJoinReq extends Request<GuildJoinAck> {}
    interface GuildJoinAck extends Message {}
    interface GuildQuitReq extends Request<GuildQuitAck> {}
    interface GuildQuitAck extends Message {}
    interface GuildApplyReq extends Request<GuildApplyAck> {}
    interface GuildApplyAck extends Message {}
    interface GuildAcceptReq extends Request<GuildAcceptAck> {}
    interface GuildAcceptAck extends Message {}
    interface GuildAssignReq extends Request<GuildAssignAck> {}
    interface GuildAssignAck extends Message {}
    interface GuildLoadReq extends Request<GuildLoadAck> {}
    interface GuildLoadAck extends Message {}
    interface GuildCleanApplyReq extends Request<GuildCleanApplyAck> {}
    interface GuildCleanApplyAck extends Message {}
    interface GuildCleanInviteReq extends Request<GuildCleanInviteAck> {}
    interface GuildCleanInviteAck extends Message {}
    interface GuildTakeEverydayAwardReq extends Request<GuildTakeEverydayAwardAck> {}
    interface GuildTakeEverydayAwardAck extends Message {}
    interface GuildTakeRankAwardReq extends Request<GuildTakeRankAwardAck> {}
    interface GuildTakeRankAwardAck extends Message {}
    interface GuildDonateReq extends Request<GuildDonateAck> {}
    interface GuildDonateAck extends Message {}
    interface GuildLoadEventsReq extends Request<GuildLoadEventsAck> {}
    interface GuildLoadEventsAck extends Message {}
    interface GuildLvUpBuildingReq extends Request<GuildLvUpBuildingAck> {}
    interface GuildLvUpBuildingAck extends Message {}
    interface GuildLoadInviteReq extends Request<GuildLoadInviteAck> {}
    interface GuildLoadInviteAck extends Message {}
    interface GuildLoadApplyReq extends Request<GuildLoadApplyAck> {}
    interface GuildLoadApplyAck extends Message {}
    interface GuildOpenReq extends Request<GuildOpenAck> {}
    interface GuildOpenAck extends Message {}
    interface GuildLoadMembersReq extends Request<GuildLoadMembersAck> {}
    interface GuildLoadMembersAck extends Message {}
    interface GuildLoadOneReq extends Request<GuildLoadOneAck> {}
    interface GuildLoadOneAck extends Message {}
    interface GuildLoadFreeUserReq extends Request<GuildLoadFreeUserAck> {}
    interface GuildLoadFreeUserAck extends Message {}
    // Both nested parts are optional, and type is a plain number, so testing type doesn't narrow
    // userInfo or guildInfo for the compiler. Each has to be checked on its own. Reaching the user
    // takes two checks, as in ntf.userInfo?.user, because GuildNtfUser.user is optional as well.
    // The message number is 810, and the two nested types have none.
    interface GuildNtf extends Message { type: number; userInfo?: GuildNtfUser; guildInfo?: GuildNtfInfo }
    interface GuildFastJoinReq extends Request<GuildFastJoinAck> {}
    interface GuildFastJoinAck extends Message {}
    interface GuildSalaryLoadReq extends Request<GuildSalaryLoadAck> {}
    interface GuildSalaryLoadAck extends Message {}
    interface GuildSalaryDistributeReq extends Request<GuildSalaryDistributeAck> {}
    interface GuildSalaryDistributeAck extends Message {}
    interface GuildSkillLoadReq extends Request<GuildSkillLoadAck> {}
    interface GuildSkillLoadAck extends Message {}
    interface GuildResearchSkillReq extends Request<GuildResearchSkillAck> {}
    interface GuildResearchSkillAck extends Message {}
    // The even and odd pattern flips here. GuildResearchSkillAck is 821, 822 is not used in this
    // schema, and this request takes 823 with its Ack at 824. Numbers must therefore be read from
    // the schema line and never worked out by counting messages from the start of a group.
    interface GuildLvUpSkillReq extends Request<GuildLvUpSkillAck> {}
    interface GuildLvUpSkillAck extends Message {}
    interface GuildMoneyDonateReq extends Request<GuildMoneyDonateAck> {}
    interface GuildMoneyDonateAck extends Message {}
    interface GuildDistributionWagesReq extends Request<GuildDistributionWagesAck> {}
    interface GuildDistributionWagesAck extends Message {}
    interface GuildSearchReq extends Request<GuildSearchAck> {}
    interface GuildSearchAck extends Message {}
    interface GuildBuildLoadReq extends Request<GuildBuildLoadAck> {}
    interface GuildBuildLoadAck extends Message {}
    interface GuildDailyLoadReq extends Request<GuildDailyLoadAck> {}
    interface GuildDailyLoadAck extends Message {}
    interface GuildFightStateReq extends Request<GuildFightStateAck> {}
    interface GuildFightStateAck extends Message {}
    // A notification without a request: number 868 follows GuildFightStateAck=867, and the next
    // line is GuildWineSetUpReq=870. Receiving code has to find it by its message number, because
    // no Request type names it as a reply.
    interface GuildMoneyNtf extends Message {}
    interface GuildWineSetUpReq extends Request<GuildWineSetUpAck> {}
    interface GuildWineSetUpAck extends Message {}
    interface GetGuildWineInfoReq extends Request<GetGuildWineInfoAck> {}
    interface GetGuildWineInfoAck extends Message {}
    interface GuildWineHandOpenReq extends Request<GuildWineHandOpenAck> {}
    interface GuildWineHandOpenAck extends Message {}
    interface GuildWineEnterReq extends Request<GuildWineEnterAck> {}
    interface GuildWineEnterAck extends Message {}
    // Not tied to GuildWineEnterReq, although it is declared right after that pair: the request
    // names GuildWineEnterAck (877) as its reply, and this message has the separate number 882.
    // Waiting for the Ack therefore doesn't cover it, and it needs a handler of its own.
    interface GuildWineDrinkAwardNtf extends Message {}
    interface GuildDonateLogLoadReq extends Request<GuildDonateLogLoadAck> {}
    interface GuildDonateLogLoadAck extends Message {}
    interface GuildEditReq extends Request<GuildEditAck> {}
    interface GuildEditAck extends Message {}
    interface GuildTreasureReq extends Request<GuildTreasureAck> {}
    interface GuildTreasureAck extends Message {}
    interface GuildTreasureTurnOnReq extends Request<GuildTreasureTurnOnAck> {}
    interface GuildTreasureTurnOnAck extends Message {}
    interface GuildTreasureTakeReq extends Request<GuildTreasureTakeAck> {}
    interface GuildTreasureTakeAck extends Message {}
    interface GuildRaceChairmanReq extends Request<GuildRaceChairmanAck> {}
    interface GuildRaceChairmanAck extends Message {}
    interface LoadUserEquipReq extends Request<LoadUserEquipAck> {}
    interface LoadUserEquipAck extends Message {}
    interface GetUserCombatReq extends Request<GetUserCombatAck> {}
    interface GetUserCombatAck extends Message {}
    interface RankGuildCombatLoadReq extends Request<RankGuildCombatLoadAck> {}
    interface RankGuildCombatLoadAck extends Message {}
    interface RankLoadReq extends Request<RankLoadAck> {}
    interface RankLoadAck extends Message {}
    interface RankOpenReq extends Request<RankOpenAck> {}
    interface RankOpenAck extends Message {}
    // Extends Message although its name ends in Req, so the suffix alone doesn't prove that a
    // typed reply exists. The next number, 1387, belongs to RankLoadByUserNtf and not to an Ack.
    // Code that needs the ranks has to handle that notification, since this type gives no reply to
    // infer.
    interface RankLoadByUserReq extends Message {}
    // ranks and topThree hold different element types, RankInfo and BriefUserInfoWithDisplay, so
    // entries can't be moved from one to the other. The name topThree is no guarantee of three
    // entries: the type is an open array, and indexes 0 to 2 need a length check. myRank is a
    // single nested message and so may be undefined, a case that display code has to cover.
    interface RankLoadByUserNtf extends Message { ranks: RankInfo[]; topThree: BriefUserInfoWithDisplay[]; type: number; myRank?: RankInfo }
    interface RankLoadByUser2Req extends Message {}
    interface RankLoadByUser2Ntf extends Message {}
    interface GetOtherUserInfoReq extends Request<GetOtherUserInfoAck> {}
    interface GetOtherUserInfoAck extends Message {}
    interface GetRankTopUserReq extends Request<GetRankTopUserAck> {}
    interface GetRankTopUserAck extends Message {}
    interface RankLoadByUserPageReq extends Request<RankLoadByUserPageAck> {}
    interface RankLoadByUserPageAck extends Message {}
    interface CdKeyUseReq extends Request<CdKeyUseAck> {}
    interface CdKeyUseAck extends Message {}
    interface VoiceOnReq extends Request<VoiceOnAck> {}
    interface VoiceOnAck extends Message {}
    interface VoiceMuteReq extends Request<VoiceMuteAck> {}
    interface VoiceMuteAck extends Message {}
    interface VoiceOffNtf extends Message {}
    // Numbers don't follow the feature a message belongs to. The long guild run lies between 760
    // and 895, yet this pair is 1493 and 1494, and GuildPersonalBossLoadReq is 4134. A range test
    // on the number would therefore miss guild messages.
    interface GuildLoadDonationReq extends Request<GuildLoadDonationAck> {}
    interface GuildLoadDonationAck extends Message {}
    interface GuildPersonalBossLoadReq extends Request<GuildPersonalBossLoadAck> {}
    interface GuildPersonalBossLoadAck extends Message {}
    interface GuildPersonalBossTakeFirstAwardReq extends Request<GuildPersonalBossTakeFirstAwardAck> {}
    interface GuildPersonalBossTakeFirstAwardAck extends Message {}
    interface LoadGuildBigBossReq extends Request<LoadGuildBigBossAck> {}
    interface LoadGuildBigBossAck extends Message {}
    interface LoadAutoLeagueInfoReq extends Request<LoadAutoLeagueInfoAck> {}
    interface LoadAutoLeagueInfoAck extends Message {}
    interface ApplyLeagueGuildReq extends Request<ApplyLeagueGuildAck> {}
    interface ApplyLeagueGuildAck extends Message {}
    interface NotifyLeagueApplyNtf extends Message {}
    interface ApplyQuitLeagueReq extends Request<ApplyQuitLeagueAck> {}
    interface ApplyQuitLeagueAck extends Message {}
    interface NotifyLeagueInfoChangeNtf extends Message {}
    interface ReceiveRequestLeagueReq extends Request<ReceiveRequestLeagueAck> {}
    interface ReceiveRequestLeagueAck extends Message {}
    interface LoadGroupInfoReq extends Request<LoadGroupInfoAck> {}
    interface LoadGroupInfoAck extends Message {}
    interface ApplyGroupReq extends Request<ApplyGroupAck> {}
    interface ApplyGroupAck extends Message {}
    interface NotifyApplyGroupNtf extends Message {}
    interface ReplyApplyGroupReq extends Request<ReplyApplyGroupAck> {}
    interface ReplyApplyGroupAck extends Message {}
    interface InviteGroupMemeberIntoFightNtf extends Message {}
    interface LoadCanInviteUserReq extends Request<LoadCanInviteUserAck> {}
    interface LoadCanInviteUserAck extends Message {}
    interface NotifyUserGroupChangeNtf extends Message {}
    interface ApplyQuitGroupReq extends Request<ApplyQuitGroupAck> {}
    interface ApplyQuitGroupAck extends Message {}
    interface ChangeAutoGroupReq extends Request<ChangeAutoGroupAck> {}
    interface ChangeAutoGroupAck extends Message {}
    interface RemoveGroupUserReq extends Request<RemoveGroupUserAck> {}
    interface RemoveGroupUserAck extends Message {}
    interface NotifyUserLeaveGroupNtf extends Message {}
    interface NotifyUserRobotInFightNtf extends Message {}
    interface NotifyGroupTipsNtf extends Message {}
    interface NotifyAssistFirstUserNtf extends Message {}
    interface AutomaticInviteUserReq extends Request<AutomaticInviteUserAck> {}
    interface AutomaticInviteUserAck extends Message {}
    interface MetaSpiritCompRankReq extends Request<MetaSpiritCompRankAck> {}
    interface MetaSpiritCompRankAck extends Message {}
    // Pairs with a notification in the same way as RankLoadByUserReq: this is 5563, the next
    // number 5564 is MetaSpiritConfInfoNtf, and neither type refers to the other. Its neighbours
    // MetaSpiritCompRankReq and MetaSpiritCompEnableReq are real Request types, so the three can't
    // all be sent through code that expects a typed reply.
    interface MetaSpiritConfInfoReq extends Message {}
    interface MetaSpiritConfInfoNtf extends Message {}
    interface MetaSpiritCompEnableReq extends Request<MetaSpiritCompEnableAck> {}
    interface MetaSpiritCompEnableAck extends Message {}
    interface AlterPlayerInfoReq extends Request<AlterPlayerInfoAck> {}
    interface AlterPlayerInfoAck extends Message {}
  }
  // Maps each message name to the class type for that message, so a lookup such as
  // MessageClasses['ChatSendReq'] yields MessageClass<pb.ChatSendReq> with its fields typed. It
  // stands outside namespace pb and merges with the interface of the same name in '../pb'. Only
  // types are declared here; the entries create no run-time objects. Every interface above has one
  // entry, in the same order. Adding an interface without a key compiles, but the message then
  // can't be reached through this map.
  interface MessageClasses {
    /**
     * Numberless nested types are listed as well, so having an entry here doesn't mean that a
     * message has a number or can be sent on its own.
     */
    GuildNtfInfo: MessageClass<pb.GuildNtfInfo>;
    GuildNtfUser: MessageClass<pb.GuildNtfUser>;
    RoleCheckNameReq: MessageClass<pb.RoleCheckNameReq>;
    RoleCheckNameAck: MessageClass<pb.RoleCheckNameAck>;
    ChatOneKeyReq: MessageClass<pb.ChatOneKeyReq>;
    ChatOneKeyAck: MessageClass<pb.ChatOneKeyAck>;
    /**
     * Requests, replies and notifications all get the same MessageClass wrapper, so this map
     * doesn't show whether a reply exists. That is found in the wrapped interface:
     * pb.ChatSetOneKeyReq extends Message, while pb.ChatOneKeyReq extends
     * Request<pb.ChatOneKeyAck>.
     */
    ChatSetOneKeyReq: MessageClass<pb.ChatSetOneKeyReq>;
    ChatBanNumReq: MessageClass<pb.ChatBanNumReq>;
    ChatBanNumAck: MessageClass<pb.ChatBanNumAck>;
    ChatMessageListReq: MessageClass<pb.ChatMessageListReq>;
    ChatMessageListAck: MessageClass<pb.ChatMessageListAck>;
    ChatSendReq: MessageClass<pb.ChatSendReq>;
    ChatSendAck: MessageClass<pb.ChatSendAck>;
    ChatScreenReq: MessageClass<pb.ChatScreenReq>;
    ChatScreenAck: MessageClass<pb.ChatScreenAck>;
    ChatMessageNtf: MessageClass<pb.ChatMessageNtf>;
    ChatGagReq: MessageClass<pb.ChatGagReq>;
    ChatGagAck: MessageClass<pb.ChatGagAck>;
    ChatCancelGagReq: MessageClass<pb.ChatCancelGagReq>;
    ChatCancelGagAck: MessageClass<pb.ChatCancelGagAck>;
    ChatScreenListNtf: MessageClass<pb.ChatScreenListNtf>;
    ChatBanInfoNtf: MessageClass<pb.ChatBanInfoNtf>;
    EventNtf: MessageClass<pb.EventNtf>;
    ClientEventNtf: MessageClass<pb.ClientEventNtf>;
    MailReadRpt: MessageClass<pb.MailReadRpt>;
    MailRedeemReq: MessageClass<pb.MailRedeemReq>;
    MailRedeemAck: MessageClass<pb.MailRedeemAck>;
    MailNtf: MessageClass<pb.MailNtf>;
    MailLoadReq: MessageClass<pb.MailLoadReq>;
    MailLoadAck: MessageClass<pb.MailLoadAck>;
    MailRedeemAllReq: MessageClass<pb.MailRedeemAllReq>;
    MailRedeemAllAck: MessageClass<pb.MailRedeemAllAck>;
    MailDeleteReq: MessageClass<pb.MailDeleteReq>;
    MailDeleteAck: MessageClass<pb.MailDeleteAck>;
    MailDeleteAllReq: MessageClass<pb.MailDeleteAllReq>;
    MailDeleteAllAck: MessageClass<pb.MailDeleteAllAck>;
    AddictionNtf: MessageClass<pb.AddictionNtf>;
    GetRechargeBigGiftInfoReq: MessageClass<pb.GetRechargeBigGiftInfoReq>;
    GetRechargeBigGiftInfoAck: MessageClass<pb.GetRechargeBigGiftInfoAck>;
    GuildCreateReq: MessageClass<pb.GuildCreateReq>;
    GuildCreateAck: MessageClass<pb.GuildCreateAck>;
    GuildUpdateReq: MessageClass<pb.GuildUpdateReq>;
    GuildUpdateAck: MessageClass<pb.GuildUpdateAck>;
    GuildInviteReq: MessageClass<pb.GuildInviteReq>;
    GuildInviteAck: MessageClass<pb.GuildInviteAck>;
    GuildKickReq: MessageClass<pb.GuildKickReq>;
    GuildKickAck: MessageClass<pb.GuildKickAck>;
    GuildApproveReq: MessageClass<pb.GuildApproveReq>;
    GuildApproveAck: MessageClass<pb.GuildApproveAck>;
    GuildDemiseReq: MessageClass<pb.GuildDemiseReq>;
    GuildDemiseAck: MessageClass<pb.GuildDemiseAck>;
    GuildJoinReq: MessageClass<pb.GuildJoinReq>;
    GuildJoinAck: MessageClass<pb.GuildJoinAck>;
    GuildQuitReq: MessageClass<pb.GuildQuitReq>;
    GuildQuitAck: MessageClass<pb.GuildQuitAck>;
    GuildApplyReq: MessageClass<pb.GuildApplyReq>;
    GuildApplyAck: MessageClass<pb.GuildApplyAck>;
    GuildAcceptReq: MessageClass<pb.GuildAcceptReq>;
    GuildAcceptAck: MessageClass<pb.GuildAcceptAck>;
    GuildAssignReq: MessageClass<pb.GuildAssignReq>;
    GuildAssignAck: MessageClass<pb.GuildAssignAck>;
    GuildLoadReq: MessageClass<pb.GuildLoadReq>;
    GuildLoadAck: MessageClass<pb.GuildLoadAck>;
    GuildCleanApplyReq: MessageClass<pb.GuildCleanApplyReq>;
    GuildCleanApplyAck: MessageClass<pb.GuildCleanApplyAck>;
    GuildCleanInviteReq: MessageClass<pb.GuildCleanInviteReq>;
    GuildCleanInviteAck: MessageClass<pb.GuildCleanInviteAck>;
    GuildTakeEverydayAwardReq: MessageClass<pb.GuildTakeEverydayAwardReq>;
    GuildTakeEverydayAwardAck: MessageClass<pb.GuildTakeEverydayAwardAck>;
    GuildTakeRankAwardReq: MessageClass<pb.GuildTakeRankAwardReq>;
    GuildTakeRankAwardAck: MessageClass<pb.GuildTakeRankAwardAck>;
    GuildDonateReq: MessageClass<pb.GuildDonateReq>;
    GuildDonateAck: MessageClass<pb.GuildDonateAck>;
    GuildLoadEventsReq: MessageClass<pb.GuildLoadEventsReq>;
    GuildLoadEventsAck: MessageClass<pb.GuildLoadEventsAck>;
    GuildLvUpBuildingReq: MessageClass<pb.GuildLvUpBuildingReq>;
    GuildLvUpBuildingAck: MessageClass<pb.GuildLvUpBuildingAck>;
    GuildLoadInviteReq: MessageClass<pb.GuildLoadInviteReq>;
    GuildLoadInviteAck: MessageClass<pb.GuildLoadInviteAck>;
    GuildLoadApplyReq: MessageClass<pb.GuildLoadApplyReq>;
    GuildLoadApplyAck: MessageClass<pb.GuildLoadApplyAck>;
    GuildOpenReq: MessageClass<pb.GuildOpenReq>;
    GuildOpenAck: MessageClass<pb.GuildOpenAck>;
    GuildLoadMembersReq: MessageClass<pb.GuildLoadMembersReq>;
    GuildLoadMembersAck: MessageClass<pb.GuildLoadMembersAck>;
    GuildLoadOneReq: MessageClass<pb.GuildLoadOneReq>;
    GuildLoadOneAck: MessageClass<pb.GuildLoadOneAck>;
    GuildLoadFreeUserReq: MessageClass<pb.GuildLoadFreeUserReq>;
    GuildLoadFreeUserAck: MessageClass<pb.GuildLoadFreeUserAck>;
    /**
     * The type argument covers the nested parts too: through pb.GuildNtf the compiler knows the
     * shapes of userInfo and guildInfo, so reading them needs no separate lookup of GuildNtfUser
     * or GuildNtfInfo.
     */
    GuildNtf: MessageClass<pb.GuildNtf>;
    GuildFastJoinReq: MessageClass<pb.GuildFastJoinReq>;
    GuildFastJoinAck: MessageClass<pb.GuildFastJoinAck>;
    GuildSalaryLoadReq: MessageClass<pb.GuildSalaryLoadReq>;
    GuildSalaryLoadAck: MessageClass<pb.GuildSalaryLoadAck>;
    GuildSalaryDistributeReq: MessageClass<pb.GuildSalaryDistributeReq>;
    GuildSalaryDistributeAck: MessageClass<pb.GuildSalaryDistributeAck>;
    GuildSkillLoadReq: MessageClass<pb.GuildSkillLoadReq>;
    GuildSkillLoadAck: MessageClass<pb.GuildSkillLoadAck>;
    GuildResearchSkillReq: MessageClass<pb.GuildResearchSkillReq>;
    GuildResearchSkillAck: MessageClass<pb.GuildResearchSkillAck>;
    GuildLvUpSkillReq: MessageClass<pb.GuildLvUpSkillReq>;
    GuildLvUpSkillAck: MessageClass<pb.GuildLvUpSkillAck>;
    GuildMoneyDonateReq: MessageClass<pb.GuildMoneyDonateReq>;
    GuildMoneyDonateAck: MessageClass<pb.GuildMoneyDonateAck>;
    GuildDistributionWagesReq: MessageClass<pb.GuildDistributionWagesReq>;
    GuildDistributionWagesAck: MessageClass<pb.GuildDistributionWagesAck>;
    GuildSearchReq: MessageClass<pb.GuildSearchReq>;
    GuildSearchAck: MessageClass<pb.GuildSearchAck>;
    GuildBuildLoadReq: MessageClass<pb.GuildBuildLoadReq>;
    GuildBuildLoadAck: MessageClass<pb.GuildBuildLoadAck>;
    GuildDailyLoadReq: MessageClass<pb.GuildDailyLoadReq>;
    GuildDailyLoadAck: MessageClass<pb.GuildDailyLoadAck>;
    GuildFightStateReq: MessageClass<pb.GuildFightStateReq>;
    GuildFightStateAck: MessageClass<pb.GuildFightStateAck>;
    GuildMoneyNtf: MessageClass<pb.GuildMoneyNtf>;
    GuildWineSetUpReq: MessageClass<pb.GuildWineSetUpReq>;
    GuildWineSetUpAck: MessageClass<pb.GuildWineSetUpAck>;
    GetGuildWineInfoReq: MessageClass<pb.GetGuildWineInfoReq>;
    GetGuildWineInfoAck: MessageClass<pb.GetGuildWineInfoAck>;
    GuildWineHandOpenReq: MessageClass<pb.GuildWineHandOpenReq>;
    GuildWineHandOpenAck: MessageClass<pb.GuildWineHandOpenAck>;
    GuildWineEnterReq: MessageClass<pb.GuildWineEnterReq>;
    GuildWineEnterAck: MessageClass<pb.GuildWineEnterAck>;
    GuildWineDrinkAwardNtf: MessageClass<pb.GuildWineDrinkAwardNtf>;
    GuildDonateLogLoadReq: MessageClass<pb.GuildDonateLogLoadReq>;
    GuildDonateLogLoadAck: MessageClass<pb.GuildDonateLogLoadAck>;
    GuildEditReq: MessageClass<pb.GuildEditReq>;
    GuildEditAck: MessageClass<pb.GuildEditAck>;
    GuildTreasureReq: MessageClass<pb.GuildTreasureReq>;
    GuildTreasureAck: MessageClass<pb.GuildTreasureAck>;
    GuildTreasureTurnOnReq: MessageClass<pb.GuildTreasureTurnOnReq>;
    GuildTreasureTurnOnAck: MessageClass<pb.GuildTreasureTurnOnAck>;
    GuildTreasureTakeReq: MessageClass<pb.GuildTreasureTakeReq>;
    GuildTreasureTakeAck: MessageClass<pb.GuildTreasureTakeAck>;
    GuildRaceChairmanReq: MessageClass<pb.GuildRaceChairmanReq>;
    GuildRaceChairmanAck: MessageClass<pb.GuildRaceChairmanAck>;
    LoadUserEquipReq: MessageClass<pb.LoadUserEquipReq>;
    LoadUserEquipAck: MessageClass<pb.LoadUserEquipAck>;
    GetUserCombatReq: MessageClass<pb.GetUserCombatReq>;
    GetUserCombatAck: MessageClass<pb.GetUserCombatAck>;
    RankGuildCombatLoadReq: MessageClass<pb.RankGuildCombatLoadReq>;
    RankGuildCombatLoadAck: MessageClass<pb.RankGuildCombatLoadAck>;
    RankLoadReq: MessageClass<pb.RankLoadReq>;
    RankLoadAck: MessageClass<pb.RankLoadAck>;
    RankOpenReq: MessageClass<pb.RankOpenReq>;
    RankOpenAck: MessageClass<pb.RankOpenAck>;
    RankLoadByUserReq: MessageClass<pb.RankLoadByUserReq>;
    RankLoadByUserNtf: MessageClass<pb.RankLoadByUserNtf>;
    RankLoadByUser2Req: MessageClass<pb.RankLoadByUser2Req>;
    RankLoadByUser2Ntf: MessageClass<pb.RankLoadByUser2Ntf>;
    GetOtherUserInfoReq: MessageClass<pb.GetOtherUserInfoReq>;
    GetOtherUserInfoAck: MessageClass<pb.GetOtherUserInfoAck>;
    GetRankTopUserReq: MessageClass<pb.GetRankTopUserReq>;
    GetRankTopUserAck: MessageClass<pb.GetRankTopUserAck>;
    RankLoadByUserPageReq: MessageClass<pb.RankLoadByUserPageReq>;
    RankLoadByUserPageAck: MessageClass<pb.RankLoadByUserPageAck>;
    CdKeyUseReq: MessageClass<pb.CdKeyUseReq>;
    CdKeyUseAck: MessageClass<pb.CdKeyUseAck>;
    VoiceOnReq: MessageClass<pb.VoiceOnReq>;
    VoiceOnAck: MessageClass<pb.VoiceOnAck>;
    VoiceMuteReq: MessageClass<pb.VoiceMuteReq>;
    VoiceMuteAck: MessageClass<pb.VoiceMuteAck>;
    VoiceOffNtf: MessageClass<pb.VoiceOffNtf>;
    GuildLoadDonationReq: MessageClass<pb.GuildLoadDonationReq>;
    GuildLoadDonationAck: MessageClass<pb.GuildLoadDonationAck>;
    GuildPersonalBossLoadReq: MessageClass<pb.GuildPersonalBossLoadReq>;
    GuildPersonalBossLoadAck: MessageClass<pb.GuildPersonalBossLoadAck>;
    GuildPersonalBossTakeFirstAwardReq: MessageClass<pb.GuildPersonalBossTakeFirstAwardReq>;
    GuildPersonalBossTakeFirstAwardAck: MessageClass<pb.GuildPersonalBossTakeFirstAwardAck>;
    LoadGuildBigBossReq: MessageClass<pb.LoadGuildBigBossReq>;
    LoadGuildBigBossAck: MessageClass<pb.LoadGuildBigBossAck>;
    LoadAutoLeagueInfoReq: MessageClass<pb.LoadAutoLeagueInfoReq>;
    LoadAutoLeagueInfoAck: MessageClass<pb.LoadAutoLeagueInfoAck>;
    ApplyLeagueGuildReq: MessageClass<pb.ApplyLeagueGuildReq>;
    ApplyLeagueGuildAck: MessageClass<pb.ApplyLeagueGuildAck>;
    NotifyLeagueApplyNtf: MessageClass<pb.NotifyLeagueApplyNtf>;
    ApplyQuitLeagueReq: MessageClass<pb.ApplyQuitLeagueReq>;
    ApplyQuitLeagueAck: MessageClass<pb.ApplyQuitLeagueAck>;
    NotifyLeagueInfoChangeNtf: MessageClass<pb.NotifyLeagueInfoChangeNtf>;
    ReceiveRequestLeagueReq: MessageClass<pb.ReceiveRequestLeagueReq>;
    ReceiveRequestLeagueAck: MessageClass<pb.ReceiveRequestLeagueAck>;
    LoadGroupInfoReq: MessageClass<pb.LoadGroupInfoReq>;
    LoadGroupInfoAck: MessageClass<pb.LoadGroupInfoAck>;
    ApplyGroupReq: MessageClass<pb.ApplyGroupReq>;
    ApplyGroupAck: MessageClass<pb.ApplyGroupAck>;
    NotifyApplyGroupNtf: MessageClass<pb.NotifyApplyGroupNtf>;
    ReplyApplyGroupReq: MessageClass<pb.ReplyApplyGroupReq>;
    ReplyApplyGroupAck: MessageClass<pb.ReplyApplyGroupAck>;
    InviteGroupMemeberIntoFightNtf: MessageClass<pb.InviteGroupMemeberIntoFightNtf>;
    LoadCanInviteUserReq: MessageClass<pb.LoadCanInviteUserReq>;
    LoadCanInviteUserAck: MessageClass<pb.LoadCanInviteUserAck>;
    NotifyUserGroupChangeNtf: MessageClass<pb.NotifyUserGroupChangeNtf>;
    ApplyQuitGroupReq: MessageClass<pb.ApplyQuitGroupReq>;
    ApplyQuitGroupAck: MessageClass<pb.ApplyQuitGroupAck>;
    ChangeAutoGroupReq: MessageClass<pb.ChangeAutoGroupReq>;
    ChangeAutoGroupAck: MessageClass<pb.ChangeAutoGroupAck>;
    RemoveGroupUserReq: MessageClass<pb.RemoveGroupUserReq>;
    RemoveGroupUserAck: MessageClass<pb.RemoveGroupUserAck>;
    NotifyUserLeaveGroupNtf: MessageClass<pb.NotifyUserLeaveGroupNtf>;
    NotifyUserRobotInFightNtf: MessageClass<pb.NotifyUserRobotInFightNtf>;
    NotifyGroupTipsNtf: MessageClass<pb.NotifyGroupTipsNtf>;
    NotifyAssistFirstUserNtf: MessageClass<pb.NotifyAssistFirstUserNtf>;
    AutomaticInviteUserReq: MessageClass<pb.AutomaticInviteUserReq>;
    AutomaticInviteUserAck: MessageClass<pb.AutomaticInviteUserAck>;
    MetaSpiritCompRankReq: MessageClass<pb.MetaSpiritCompRankReq>;
    MetaSpiritCompRankAck: MessageClass<pb.MetaSpiritCompRankAck>;
    MetaSpiritConfInfoReq: MessageClass<pb.MetaSpiritConfInfoReq>;
    MetaSpiritConfInfoNtf: MessageClass<pb.MetaSpiritConfInfoNtf>;
    MetaSpiritCompEnableReq: MessageClass<pb.MetaSpiritCompEnableReq>;
    MetaSpiritCompEnableAck: MessageClass<pb.MetaSpiritCompEnableAck>;
    AlterPlayerInfoReq: MessageClass<pb.AlterPlayerInfoReq>;
    AlterPlayerInfoAck: MessageClass<pb.AlterPlayerInfoAck>;
  }
}

/**
 * One line per message: name, '=' and number if it has one, then fields separated by spaces. A
 * bare field is a number, :s a string, :b a boolean, :Name a nested message, and * before the type
 * makes an array. So 'ChatSendAck=661 goodsChanges:Goods isBanSpeak:b' matches { goodsChanges?:
 * Goods; isBanSpeak: boolean }. Numbers are unique and rise down the list. Fields have no numbers,
 * so their order is the only positional information. Line breaks and indentation are part of a
 * template literal, so indenting these lines would change the value.
 */
export const social = `GuildNtfInfo id name:s
GuildNtfUser user:BriefUserInfo position
RoleCheckNameReq=33
RoleCheckNameAck=34
ChatOneKeyReq=650
ChatOneKeyAck=651
ChatSetOneKeyReq=652
ChatBanNumReq=655
ChatBanNumAck=656
ChatMessageListReq=657
ChatMessageListAck=658 msgs:*ChatMessageNtf guildMsgs:*ChatMessageNtf
ChatSendReq=660 type msgType msg:s toId
ChatSendAck=661 goodsChanges:Goods isBanSpeak:b
ChatScreenReq=662
ChatScreenAck=663
ChatMessageNtf=664 kind type ts sender:BriefUserInfo corvask toId msg:s msgType voiceId:s voiceSeconds modelId param:*s qqDiamondVip qqDiamondVipLvl eventId Args:*s
ChatGagReq=671
ChatGagAck=672
ChatCancelGagReq=673
ChatCancelGagAck=674
ChatScreenListNtf=677 userIds:*
ChatBanInfoNtf=678 endTime userId
EventNtf=702 id ts args:*s sourceId
ClientEventNtf=703
MailReadRpt=710
MailRedeemReq=711
MailRedeemAck=712
MailNtf=713 id type status sender:s title:s Content:s args:*s items:*Item createdAt expireAt redeemedAt
MailLoadReq=714
MailLoadAck=715
MailRedeemAllReq=716
MailRedeemAllAck=717
MailDeleteReq=718
MailDeleteAck=719
MailDeleteAllReq=720
MailDeleteAllAck=721
AddictionNtf=757
GetRechargeBigGiftInfoReq=758
GetRechargeBigGiftInfoAck=759
GuildCreateReq=760
GuildCreateAck=761
GuildUpdateReq=762
GuildUpdateAck=763
GuildInviteReq=764
GuildInviteAck=765
GuildKickReq=766
GuildKickAck=767
GuildApproveReq=768
GuildApproveAck=769
GuildDemiseReq=770
GuildDemiseAck=771
GuildJoinReq=772
GuildJoinAck=773
GuildQuitReq=774
GuildQuitAck=775
GuildApplyReq=776
GuildApplyAck=777
GuildAcceptReq=778
GuildAcceptAck=779
GuildAssignReq=780
GuildAssignAck=781
GuildLoadReq=782
GuildLoadAck=783
GuildCleanApplyReq=784
GuildCleanApplyAck=785
GuildCleanInviteReq=786
GuildCleanInviteAck=787
GuildTakeEverydayAwardReq=788
GuildTakeEverydayAwardAck=789
GuildTakeRankAwardReq=790
GuildTakeRankAwardAck=791
GuildDonateReq=792
GuildDonateAck=793
GuildLoadEventsReq=794
GuildLoadEventsAck=795
GuildLvUpBuildingReq=796
GuildLvUpBuildingAck=797
GuildLoadInviteReq=798
GuildLoadInviteAck=799
GuildLoadApplyReq=800
GuildLoadApplyAck=801
GuildOpenReq=802
GuildOpenAck=803
GuildLoadMembersReq=804
GuildLoadMembersAck=805
GuildLoadOneReq=806
GuildLoadOneAck=807
GuildLoadFreeUserReq=808
GuildLoadFreeUserAck=809
GuildNtf=810 type userInfo:GuildNtfUser guildInfo:GuildNtfInfo
GuildFastJoinReq=812
GuildFastJoinAck=813
GuildSalaryLoadReq=814
GuildSalaryLoadAck=815
GuildSalaryDistributeReq=816
GuildSalaryDistributeAck=817
GuildSkillLoadReq=818
GuildSkillLoadAck=819
GuildResearchSkillReq=820
GuildResearchSkillAck=821
GuildLvUpSkillReq=823
GuildLvUpSkillAck=824
GuildMoneyDonateReq=825
GuildMoneyDonateAck=826
GuildDistributionWagesReq=827
GuildDistributionWagesAck=828
GuildSearchReq=829
GuildSearchAck=830
GuildBuildLoadReq=831
GuildBuildLoadAck=832
GuildDailyLoadReq=833
GuildDailyLoadAck=834
GuildFightStateReq=866
GuildFightStateAck=867
GuildMoneyNtf=868
GuildWineSetUpReq=870
GuildWineSetUpAck=871
GetGuildWineInfoReq=872
GetGuildWineInfoAck=873
GuildWineHandOpenReq=874
GuildWineHandOpenAck=875
GuildWineEnterReq=876
GuildWineEnterAck=877
GuildWineDrinkAwardNtf=882
GuildDonateLogLoadReq=883
GuildDonateLogLoadAck=884
GuildEditReq=886
GuildEditAck=887
GuildTreasureReq=888
GuildTreasureAck=889
GuildTreasureTurnOnReq=890
GuildTreasureTurnOnAck=891
GuildTreasureTakeReq=892
GuildTreasureTakeAck=893
GuildRaceChairmanReq=894
GuildRaceChairmanAck=895
LoadUserEquipReq=902
LoadUserEquipAck=903
GetUserCombatReq=904
GetUserCombatAck=905
RankGuildCombatLoadReq=1380
RankGuildCombatLoadAck=1381
RankLoadReq=1382
RankLoadAck=1383
RankOpenReq=1384
RankOpenAck=1385
RankLoadByUserReq=1386
RankLoadByUserNtf=1387 ranks:*RankInfo topThree:*BriefUserInfoWithDisplay type myRank:RankInfo
RankLoadByUser2Req=1388
RankLoadByUser2Ntf=1389
GetOtherUserInfoReq=1390
GetOtherUserInfoAck=1391
GetRankTopUserReq=1392
GetRankTopUserAck=1393
RankLoadByUserPageReq=1394
RankLoadByUserPageAck=1395
CdKeyUseReq=1402
CdKeyUseAck=1403
VoiceOnReq=1451
VoiceOnAck=1452
VoiceMuteReq=1453
VoiceMuteAck=1454
VoiceOffNtf=1455
GuildLoadDonationReq=1493
GuildLoadDonationAck=1494
GuildPersonalBossLoadReq=4134
GuildPersonalBossLoadAck=4135
GuildPersonalBossTakeFirstAwardReq=4138
GuildPersonalBossTakeFirstAwardAck=4139
LoadGuildBigBossReq=4250
LoadGuildBigBossAck=4251
LoadAutoLeagueInfoReq=4620
LoadAutoLeagueInfoAck=4621
ApplyLeagueGuildReq=4622
ApplyLeagueGuildAck=4623
NotifyLeagueApplyNtf=4624
ApplyQuitLeagueReq=4625
ApplyQuitLeagueAck=4626
NotifyLeagueInfoChangeNtf=4627
ReceiveRequestLeagueReq=4628
ReceiveRequestLeagueAck=4629
LoadGroupInfoReq=4640
LoadGroupInfoAck=4641
ApplyGroupReq=4642
ApplyGroupAck=4643
NotifyApplyGroupNtf=4644
ReplyApplyGroupReq=4645
ReplyApplyGroupAck=4646
InviteGroupMemeberIntoFightNtf=4647
LoadCanInviteUserReq=4649
LoadCanInviteUserAck=4650
NotifyUserGroupChangeNtf=4651
ApplyQuitGroupReq=4652
ApplyQuitGroupAck=4653
ChangeAutoGroupReq=4654
ChangeAutoGroupAck=4655
RemoveGroupUserReq=4656
RemoveGroupUserAck=4657
NotifyUserLeaveGroupNtf=4658
NotifyUserRobotInFightNtf=4659
NotifyGroupTipsNtf=4660
NotifyAssistFirstUserNtf=4661
AutomaticInviteUserReq=4662
AutomaticInviteUserAck=4663
MetaSpiritCompRankReq=5561
MetaSpiritCompRankAck=5562
MetaSpiritConfInfoReq=5563
MetaSpiritConfInfoNtf=5564
MetaSpiritCompEnableReq=5565
MetaSpiritCompEnableAck=5566
AlterPlayerInfoReq=5572
AlterPlayerInfoAck=5573`;
