// Made by tools/generate.ts from proto/core.proto.
declare module '../pb' {
  namespace pb {
    interface Goods extends Message { items: Item[]; equips: Equip[]; artifacts: ArtifactInfo[]; heroItems: HeroItem[]; userProps: Map<number, bigint>; delItems: number[]; delEquips: number[]; delArtifacts: bigint[]; delHeroItems: number[]; changes: Item[]; giftConf: string[]; type: number; showItems: Item[]; partners: Partner[]; zodiacs: ZodiacRune[]; delZodiacs: number[]; inheritEquips: InheritEquip[]; delInheritEquips: number[]; gems: Gem[]; delGems: number[]; gossips: Gossip[]; delGossips: number[] }
    interface ArtifactInfo extends Message { id: bigint; itemId: number; quality: number; wearProperty: number; property: number[]; saleLicense: number; roleProperties: Map<number, bigint>; hurtProperties: PropInfo[] }
    interface ZodiacRune extends Message { id: number; index: number; owner: number; combat: number }
    interface InheritEquip extends Message { id: number; index: number; owner: number; pos: number; combat: number }
    interface Gem extends Message { id: number; itemIdx: number; pos: number; lock: number; combat: number }
    interface Gossip extends Message { id: number; index: number; owner: number; combat: number }
    interface PreferenceEntry extends Message { key: number; value: string }
    interface SafeAntiDataRpt extends Message { data: Uint8Array }
    interface SafeAntiDataNtf extends Message {}
    interface HealthMsgNtf extends Message {}
    interface ReportGtNoReq extends Request<ReportGtNoAck> {}
    interface ReportGtNoAck extends Message {}
    interface PreJumpGsReq extends Message {}
    interface DoJumpGsReq extends Message {}
    interface JumpGsReq extends Message {}
    interface AskJumpGsReq extends Message {}
    interface BenchMarkReq extends Request<BenchMarkAck> {}
    interface BenchMarkAck extends Message {}
    interface TestJumpGsReq extends Message {}
    interface NewRoleGuideReq extends Request<NewRoleGuideAck> {}
    interface NewRoleGuideAck extends Message { goods?: Goods }
    interface CustomerServiceReq extends Request<CustomerServiceAck> {}
    interface CustomerServiceAck extends Message {}
    interface WeihuNoticeNtf extends Message {}
    interface GameReadyRpt extends Message {}
    interface RobotGetReq extends Request<RobotGetAck> {}
    interface RobotGetAck extends Message {}
    interface TreasureMonsterNtf extends Message { index: number }
    interface GetCityListReq extends Request<GetCityListAck> {}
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
    interface NationBattleAwardNtf extends Message {}
    interface BattleEndCityInfoNtf extends Message {}
    interface BattleNewInfoNtf extends Message {}
    interface GetBattleRankAwardReq extends Request<GetBattleRankAwardAck> {}
    interface GetBattleRankAwardAck extends Message {}
    interface BattleMonsterInfoNtf extends Message {}
    interface BattleOnFightFailNtf extends Message {}
    interface PreferenceSetReq extends Request<PreferenceSetAck> { key: number; value: string }
    interface PreferenceSetAck extends Message { entry?: PreferenceEntry }
    interface PreferenceLoadReq extends Request<PreferenceLoadAck> {}
    interface PreferenceLoadAck extends Message { entries: PreferenceEntry[] }
    interface AnnouncementLoadReq extends Request<AnnouncementLoadAck> {}
    interface AnnouncementLoadAck extends Message {}
    interface LoadUserReq extends Request<LoadUserAck> { id: number }
    interface LoadUserAck extends Message {}
    interface StepReq extends Request<StepAck> { step: number }
    interface StepAck extends Message {}
    interface NotifyDayGiftRefreshNtf extends Message {}
    interface GetCombatGiftShowReq extends Request<GetCombatGiftShowAck> {}
    interface GetCombatGiftShowAck extends Message {}
    interface RoleUpgradeQualityReq extends Request<RoleUpgradeQualityAck> {}
    interface RoleUpgradeQualityAck extends Message { user?: Hero; goodsChanges?: Goods; quality: number }
    interface RoleSetProfileReq extends Request<RoleSetProfileAck> { avatar: string; isUserWant: boolean }
    interface RoleSetProfileAck extends Message {}
    interface VoiceOnReq extends Request<VoiceOnAck> {}
    interface VoiceOnAck extends Message {}
    interface VoiceMuteReq extends Request<VoiceMuteAck> {}
    interface VoiceMuteAck extends Message {}
    interface VoiceOffNtf extends Message {}
    interface RoleStrenReq extends Request<RoleStrenAck> {}
    interface RoleStrenAck extends Message {}
    interface SurpriseTakeReq extends Request<SurpriseTakeAck> {}
    interface SurpriseTakeAck extends Message {}
    interface TravelLoadReq extends Request<TravelLoadAck> {}
    interface TravelLoadAck extends Message {}
    interface TravelGoReq extends Request<TravelGoAck> {}
    interface TravelGoAck extends Message {}
    interface TravelBuyCountReq extends Request<TravelBuyCountAck> {}
    interface TravelBuyCountAck extends Message {}
    interface OpenUiLogRpt extends Message { id: number }
    interface GuideLogRpt extends Message { id: number; step: number }
    interface GuildLoadDonationReq extends Request<GuildLoadDonationAck> {}
    interface GuildLoadDonationAck extends Message {}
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
    interface NotifyUserOfflineFightRewards extends Message {}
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
    interface AlterBossStatReq extends Request<AlterBossStatAck> {}
    interface AlterBossStatAck extends Message {}
    interface GuildFundDailyEarnInfoReq extends Request<GuildFundDailyEarnInfoAck> {}
    interface GuildFundDailyEarnInfoAck extends Message {}
    interface GuildFundLvlConfReq extends Request<GuildFundLvlConfAck> {}
    interface GuildFundLvlConfAck extends Message {}
    interface GuildFundInvestReq extends Request<GuildFundInvestAck> {}
    interface GuildFundInvestAck extends Message {}
    interface GuildFundInvestDetailReq extends Request<GuildFundInvestDetailAck> {}
    interface GuildFundInvestDetailAck extends Message {}
    interface GuildFundInvestRankConfReq extends Message {}
    interface GuildFundInvestRankConfNtf extends Message {}
    interface GuildFundInvestRankReq extends Message {}
    interface GuildFundInvestRankNtf extends Message {}
    interface GuildFundInvestInfoReq extends Request<GuildFundInvestInfoAck> {}
    interface GuildFundInvestInfoAck extends Message {}
    interface GuildFundOneKeyGetReq extends Request<GuildFundOneKeyGetAck> {}
    interface GuildFundOneKeyGetAck extends Message {}
    interface GuildFundGetStageRewardReq extends Request<GuildFundGetStageRewardAck> {}
    interface GuildFundGetStageRewardAck extends Message {}
    interface GuildFundStageRewardGetStatusReq extends Request<GuildFundStageRewardGetStatusAck> {}
    interface GuildFundStageRewardGetStatusAck extends Message {}
    interface GuildFundInvestRankButtonReq extends Message {}
    interface GuildFundInvestRankButtonNtf extends Message {}
    interface GuildFundTomorrowEarnInfoReq extends Message {}
    interface GuildFundTomorrowEarnInfoNtf extends Message {}
    interface AuctionItemBagNtf extends Message {}
    interface AuctionItemBagReq extends Request<AuctionItemBagAck> {}
    interface AuctionItemBagAck extends Message {}
    interface AuctionInfoReq extends Message {}
    interface AuctionInfoNtf extends Message {}
    interface BidInfoReq extends Message {}
    interface BidInfoNtf extends Message {}
    interface BidReq extends Message {}
    interface BidNtf extends Message {}
    interface MyBidReq extends Message {}
    interface MyBidNft extends Message {}
    interface BidItemUpdateNtf extends Message {}
    interface AuctionItemReq extends Message {}
    interface AuctionItemNtf extends Message {}
    interface AuctionArtifactConfReq extends Request<AuctionArtifactConfAck> {}
    interface AuctionArtifactConfAck extends Message {}
    interface AuctionItemPassInNtf extends Message {}
    interface ArtifactGetListReq extends Request<ArtifactGetListAck> {}
    interface ArtifactGetListAck extends Message {}
    interface NewActPreLoadReq extends Request<NewActPreLoadAck> {}
    interface NewActPreLoadAck extends Message {}
    interface NewActPreRewardReq extends Request<NewActPreRewardAck> {}
    interface NewActPreRewardAck extends Message {}
    interface BaiduFollowGiftStatusReq extends Request<BaiduFollowGiftStatusAck> {}
    interface BaiduFollowGiftStatusAck extends Message {}
    interface BaiduFollowGetGiftReq extends Request<BaiduFollowGetGiftAck> {}
    interface BaiduFollowGetGiftAck extends Message {}
    interface SuperiorRewardLoadReq extends Request<SuperiorRewardLoadAck> {}
    interface SuperiorRewardLoadAck extends Message {}
    interface GetSuperiorRewardReq extends Request<GetSuperiorRewardAck> {}
    interface GetSuperiorRewardAck extends Message {}
    interface SuperiorRewardChangeNtf extends Message {}
    interface MergeOpenNtf extends Message { openInfo: Map<number, boolean> }
    interface MergeOpenReq extends Request<MergeOpenAck> {}
    interface MergeOpenAck extends Message {}
    interface AttackEffectNtf extends Message {}
  }
  interface MessageClasses {
    Goods: MessageClass<pb.Goods>;
    ArtifactInfo: MessageClass<pb.ArtifactInfo>;
    ZodiacRune: MessageClass<pb.ZodiacRune>;
    InheritEquip: MessageClass<pb.InheritEquip>;
    Gem: MessageClass<pb.Gem>;
    Gossip: MessageClass<pb.Gossip>;
    PreferenceEntry: MessageClass<pb.PreferenceEntry>;
    SafeAntiDataRpt: MessageClass<pb.SafeAntiDataRpt>;
    SafeAntiDataNtf: MessageClass<pb.SafeAntiDataNtf>;
    HealthMsgNtf: MessageClass<pb.HealthMsgNtf>;
    ReportGtNoReq: MessageClass<pb.ReportGtNoReq>;
    ReportGtNoAck: MessageClass<pb.ReportGtNoAck>;
    PreJumpGsReq: MessageClass<pb.PreJumpGsReq>;
    DoJumpGsReq: MessageClass<pb.DoJumpGsReq>;
    JumpGsReq: MessageClass<pb.JumpGsReq>;
    AskJumpGsReq: MessageClass<pb.AskJumpGsReq>;
    BenchMarkReq: MessageClass<pb.BenchMarkReq>;
    BenchMarkAck: MessageClass<pb.BenchMarkAck>;
    TestJumpGsReq: MessageClass<pb.TestJumpGsReq>;
    NewRoleGuideReq: MessageClass<pb.NewRoleGuideReq>;
    NewRoleGuideAck: MessageClass<pb.NewRoleGuideAck>;
    CustomerServiceReq: MessageClass<pb.CustomerServiceReq>;
    CustomerServiceAck: MessageClass<pb.CustomerServiceAck>;
    WeihuNoticeNtf: MessageClass<pb.WeihuNoticeNtf>;
    GameReadyRpt: MessageClass<pb.GameReadyRpt>;
    RobotGetReq: MessageClass<pb.RobotGetReq>;
    RobotGetAck: MessageClass<pb.RobotGetAck>;
    TreasureMonsterNtf: MessageClass<pb.TreasureMonsterNtf>;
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
    PreferenceSetReq: MessageClass<pb.PreferenceSetReq>;
    PreferenceSetAck: MessageClass<pb.PreferenceSetAck>;
    PreferenceLoadReq: MessageClass<pb.PreferenceLoadReq>;
    PreferenceLoadAck: MessageClass<pb.PreferenceLoadAck>;
    AnnouncementLoadReq: MessageClass<pb.AnnouncementLoadReq>;
    AnnouncementLoadAck: MessageClass<pb.AnnouncementLoadAck>;
    LoadUserReq: MessageClass<pb.LoadUserReq>;
    LoadUserAck: MessageClass<pb.LoadUserAck>;
    StepReq: MessageClass<pb.StepReq>;
    StepAck: MessageClass<pb.StepAck>;
    NotifyDayGiftRefreshNtf: MessageClass<pb.NotifyDayGiftRefreshNtf>;
    GetCombatGiftShowReq: MessageClass<pb.GetCombatGiftShowReq>;
    GetCombatGiftShowAck: MessageClass<pb.GetCombatGiftShowAck>;
    RoleUpgradeQualityReq: MessageClass<pb.RoleUpgradeQualityReq>;
    RoleUpgradeQualityAck: MessageClass<pb.RoleUpgradeQualityAck>;
    RoleSetProfileReq: MessageClass<pb.RoleSetProfileReq>;
    RoleSetProfileAck: MessageClass<pb.RoleSetProfileAck>;
    VoiceOnReq: MessageClass<pb.VoiceOnReq>;
    VoiceOnAck: MessageClass<pb.VoiceOnAck>;
    VoiceMuteReq: MessageClass<pb.VoiceMuteReq>;
    VoiceMuteAck: MessageClass<pb.VoiceMuteAck>;
    VoiceOffNtf: MessageClass<pb.VoiceOffNtf>;
    RoleStrenReq: MessageClass<pb.RoleStrenReq>;
    RoleStrenAck: MessageClass<pb.RoleStrenAck>;
    SurpriseTakeReq: MessageClass<pb.SurpriseTakeReq>;
    SurpriseTakeAck: MessageClass<pb.SurpriseTakeAck>;
    TravelLoadReq: MessageClass<pb.TravelLoadReq>;
    TravelLoadAck: MessageClass<pb.TravelLoadAck>;
    TravelGoReq: MessageClass<pb.TravelGoReq>;
    TravelGoAck: MessageClass<pb.TravelGoAck>;
    TravelBuyCountReq: MessageClass<pb.TravelBuyCountReq>;
    TravelBuyCountAck: MessageClass<pb.TravelBuyCountAck>;
    OpenUiLogRpt: MessageClass<pb.OpenUiLogRpt>;
    GuideLogRpt: MessageClass<pb.GuideLogRpt>;
    GuildLoadDonationReq: MessageClass<pb.GuildLoadDonationReq>;
    GuildLoadDonationAck: MessageClass<pb.GuildLoadDonationAck>;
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
    NotifyUserOfflineFightRewards: MessageClass<pb.NotifyUserOfflineFightRewards>;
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
    AlterBossStatReq: MessageClass<pb.AlterBossStatReq>;
    AlterBossStatAck: MessageClass<pb.AlterBossStatAck>;
    GuildFundDailyEarnInfoReq: MessageClass<pb.GuildFundDailyEarnInfoReq>;
    GuildFundDailyEarnInfoAck: MessageClass<pb.GuildFundDailyEarnInfoAck>;
    GuildFundLvlConfReq: MessageClass<pb.GuildFundLvlConfReq>;
    GuildFundLvlConfAck: MessageClass<pb.GuildFundLvlConfAck>;
    GuildFundInvestReq: MessageClass<pb.GuildFundInvestReq>;
    GuildFundInvestAck: MessageClass<pb.GuildFundInvestAck>;
    GuildFundInvestDetailReq: MessageClass<pb.GuildFundInvestDetailReq>;
    GuildFundInvestDetailAck: MessageClass<pb.GuildFundInvestDetailAck>;
    GuildFundInvestRankConfReq: MessageClass<pb.GuildFundInvestRankConfReq>;
    GuildFundInvestRankConfNtf: MessageClass<pb.GuildFundInvestRankConfNtf>;
    GuildFundInvestRankReq: MessageClass<pb.GuildFundInvestRankReq>;
    GuildFundInvestRankNtf: MessageClass<pb.GuildFundInvestRankNtf>;
    GuildFundInvestInfoReq: MessageClass<pb.GuildFundInvestInfoReq>;
    GuildFundInvestInfoAck: MessageClass<pb.GuildFundInvestInfoAck>;
    GuildFundOneKeyGetReq: MessageClass<pb.GuildFundOneKeyGetReq>;
    GuildFundOneKeyGetAck: MessageClass<pb.GuildFundOneKeyGetAck>;
    GuildFundGetStageRewardReq: MessageClass<pb.GuildFundGetStageRewardReq>;
    GuildFundGetStageRewardAck: MessageClass<pb.GuildFundGetStageRewardAck>;
    GuildFundStageRewardGetStatusReq: MessageClass<pb.GuildFundStageRewardGetStatusReq>;
    GuildFundStageRewardGetStatusAck: MessageClass<pb.GuildFundStageRewardGetStatusAck>;
    GuildFundInvestRankButtonReq: MessageClass<pb.GuildFundInvestRankButtonReq>;
    GuildFundInvestRankButtonNtf: MessageClass<pb.GuildFundInvestRankButtonNtf>;
    GuildFundTomorrowEarnInfoReq: MessageClass<pb.GuildFundTomorrowEarnInfoReq>;
    GuildFundTomorrowEarnInfoNtf: MessageClass<pb.GuildFundTomorrowEarnInfoNtf>;
    AuctionItemBagNtf: MessageClass<pb.AuctionItemBagNtf>;
    AuctionItemBagReq: MessageClass<pb.AuctionItemBagReq>;
    AuctionItemBagAck: MessageClass<pb.AuctionItemBagAck>;
    AuctionInfoReq: MessageClass<pb.AuctionInfoReq>;
    AuctionInfoNtf: MessageClass<pb.AuctionInfoNtf>;
    BidInfoReq: MessageClass<pb.BidInfoReq>;
    BidInfoNtf: MessageClass<pb.BidInfoNtf>;
    BidReq: MessageClass<pb.BidReq>;
    BidNtf: MessageClass<pb.BidNtf>;
    MyBidReq: MessageClass<pb.MyBidReq>;
    MyBidNft: MessageClass<pb.MyBidNft>;
    BidItemUpdateNtf: MessageClass<pb.BidItemUpdateNtf>;
    AuctionItemReq: MessageClass<pb.AuctionItemReq>;
    AuctionItemNtf: MessageClass<pb.AuctionItemNtf>;
    AuctionArtifactConfReq: MessageClass<pb.AuctionArtifactConfReq>;
    AuctionArtifactConfAck: MessageClass<pb.AuctionArtifactConfAck>;
    AuctionItemPassInNtf: MessageClass<pb.AuctionItemPassInNtf>;
    ArtifactGetListReq: MessageClass<pb.ArtifactGetListReq>;
    ArtifactGetListAck: MessageClass<pb.ArtifactGetListAck>;
    NewActPreLoadReq: MessageClass<pb.NewActPreLoadReq>;
    NewActPreLoadAck: MessageClass<pb.NewActPreLoadAck>;
    NewActPreRewardReq: MessageClass<pb.NewActPreRewardReq>;
    NewActPreRewardAck: MessageClass<pb.NewActPreRewardAck>;
    BaiduFollowGiftStatusReq: MessageClass<pb.BaiduFollowGiftStatusReq>;
    BaiduFollowGiftStatusAck: MessageClass<pb.BaiduFollowGiftStatusAck>;
    BaiduFollowGetGiftReq: MessageClass<pb.BaiduFollowGetGiftReq>;
    BaiduFollowGetGiftAck: MessageClass<pb.BaiduFollowGetGiftAck>;
    SuperiorRewardLoadReq: MessageClass<pb.SuperiorRewardLoadReq>;
    SuperiorRewardLoadAck: MessageClass<pb.SuperiorRewardLoadAck>;
    GetSuperiorRewardReq: MessageClass<pb.GetSuperiorRewardReq>;
    GetSuperiorRewardAck: MessageClass<pb.GetSuperiorRewardAck>;
    SuperiorRewardChangeNtf: MessageClass<pb.SuperiorRewardChangeNtf>;
    MergeOpenNtf: MessageClass<pb.MergeOpenNtf>;
    MergeOpenReq: MessageClass<pb.MergeOpenReq>;
    MergeOpenAck: MessageClass<pb.MergeOpenAck>;
    AttackEffectNtf: MessageClass<pb.AttackEffectNtf>;
  }
}

export const core = `Goods items:*Item equips:*Equip artifacts:*ArtifactInfo heroItems:*HeroItem userProps:%l delItems:* delEquips:* delArtifacts:*l delHeroItems:* changes:*Item giftConf:*s type showItems:*Item partners:*Partner zodiacs:*ZodiacRune delZodiacs:* inheritEquips:*InheritEquip delInheritEquips:* gems:*Gem delGems:* gossips:*Gossip delGossips:*
ArtifactInfo id:l itemId quality wearProperty property:* saleLicense roleProperties:%l hurtProperties:*PropInfo
ZodiacRune id index owner combat
InheritEquip id index owner pos combat
Gem id itemIdx pos lock combat
Gossip id index owner combat
PreferenceEntry key value:s
SafeAntiDataRpt=16 data:y
SafeAntiDataNtf=17
HealthMsgNtf=18
ReportGtNoReq=26
ReportGtNoAck=27
PreJumpGsReq=60
DoJumpGsReq=61
JumpGsReq=62
AskJumpGsReq=63
BenchMarkReq=70
BenchMarkAck=71
TestJumpGsReq=98
NewRoleGuideReq=104
NewRoleGuideAck=105 goods:Goods
CustomerServiceReq=106
CustomerServiceAck=107
WeihuNoticeNtf=108
GameReadyRpt=149
RobotGetReq=280
RobotGetAck=281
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
PreferenceSetReq=680 key value:s
PreferenceSetAck=681 entry:PreferenceEntry
PreferenceLoadReq=682
PreferenceLoadAck=683 entries:*PreferenceEntry
AnnouncementLoadReq=690
AnnouncementLoadAck=691
LoadUserReq=900 id
LoadUserAck=901
StepReq=1404 step
StepAck=1405
NotifyDayGiftRefreshNtf=1406
GetCombatGiftShowReq=1407
GetCombatGiftShowAck=1408
RoleUpgradeQualityReq=1431
RoleUpgradeQualityAck=1432 user:Hero goodsChanges:Goods quality
RoleSetProfileReq=1433 avatar:s isUserWant:b
RoleSetProfileAck=1434
VoiceOnReq=1451
VoiceOnAck=1452
VoiceMuteReq=1453
VoiceMuteAck=1454
VoiceOffNtf=1455
RoleStrenReq=1456
RoleStrenAck=1457
SurpriseTakeReq=1471
SurpriseTakeAck=1472
TravelLoadReq=1480
TravelLoadAck=1481
TravelGoReq=1482
TravelGoAck=1483
TravelBuyCountReq=1484
TravelBuyCountAck=1485
OpenUiLogRpt=1491 id
GuideLogRpt=1492 id step
GuildLoadDonationReq=1493
GuildLoadDonationAck=1494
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
NotifyUserOfflineFightRewards=4648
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
AlterBossStatReq=5574
AlterBossStatAck=5575
GuildFundDailyEarnInfoReq=5580
GuildFundDailyEarnInfoAck=5581
GuildFundLvlConfReq=5582
GuildFundLvlConfAck=5583
GuildFundInvestReq=5584
GuildFundInvestAck=5585
GuildFundInvestDetailReq=5586
GuildFundInvestDetailAck=5587
GuildFundInvestRankConfReq=5588
GuildFundInvestRankConfNtf=5589
GuildFundInvestRankReq=5590
GuildFundInvestRankNtf=5591
GuildFundInvestInfoReq=5594
GuildFundInvestInfoAck=5595
GuildFundOneKeyGetReq=5596
GuildFundOneKeyGetAck=5597
GuildFundGetStageRewardReq=5600
GuildFundGetStageRewardAck=5601
GuildFundStageRewardGetStatusReq=5602
GuildFundStageRewardGetStatusAck=5603
GuildFundInvestRankButtonReq=5604
GuildFundInvestRankButtonNtf=5605
GuildFundTomorrowEarnInfoReq=5606
GuildFundTomorrowEarnInfoNtf=5607
AuctionItemBagNtf=5618
AuctionItemBagReq=5619
AuctionItemBagAck=5620
AuctionInfoReq=5621
AuctionInfoNtf=5622
BidInfoReq=5623
BidInfoNtf=5624
BidReq=5625
BidNtf=5626
MyBidReq=5627
MyBidNft=5628
BidItemUpdateNtf=5629
AuctionItemReq=5630
AuctionItemNtf=5631
AuctionArtifactConfReq=5632
AuctionArtifactConfAck=5633
AuctionItemPassInNtf=5634
ArtifactGetListReq=5635
ArtifactGetListAck=5636
NewActPreLoadReq=5637
NewActPreLoadAck=5638
NewActPreRewardReq=5639
NewActPreRewardAck=5640
BaiduFollowGiftStatusReq=5643
BaiduFollowGiftStatusAck=5644
BaiduFollowGetGiftReq=5645
BaiduFollowGetGiftAck=5646
SuperiorRewardLoadReq=5660
SuperiorRewardLoadAck=5661
GetSuperiorRewardReq=5662
GetSuperiorRewardAck=5663
SuperiorRewardChangeNtf=5664
MergeOpenNtf=6900 openInfo:%b
MergeOpenReq=6901
MergeOpenAck=6902
AttackEffectNtf=9008`;
