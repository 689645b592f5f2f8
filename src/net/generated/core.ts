// Made by tools/generate.ts from proto/core.proto.
declare module '../pb' {
  // Augments the existing pb namespace in ../pb. Message, Request and Goods are not declared here,
  // so they must resolve from that module. These declarations vanish at compile time, leaving the
  // core string as the only runtime output. The compiler does not compare the two, so a field
  // changed in one place only still compiles.
  namespace pb {
    // Used as a nested value by PreferenceSetAck and PreferenceLoadAck. It is the one type whose
    // record in core has no number after its name.
    interface PreferenceEntry extends Message { key: number; value: string }
    interface SafeAntiDataRpt extends Message { data: Uint8Array }
    // An interface that adds no fields is structurally the same as its siblings, so TypeScript
    // accepts a HealthMsgNtf where a SafeAntiDataNtf is expected.
    interface SafeAntiDataNtf extends Message {}
    interface HealthMsgNtf extends Message {}
    // The type argument of Request ties a request to its reply type. In core each such pair has
    // adjacent numbers, here 26 for the request and 27 for the reply.
    interface ReportGtNoReq extends Request<ReportGtNoAck> {}
    interface ReportGtNoAck extends Message {}
    // Extends Message rather than Request despite the Req suffix, so no reply type is tied to it.
    // The same holds for the other JumpGs messages.
    interface PreJumpGsReq extends Message {}
    interface DoJumpGsReq extends Message {}
    interface JumpGsReq extends Message {}
    interface AskJumpGsReq extends Message {}
    interface BenchMarkReq extends Request<BenchMarkAck> {}
    interface BenchMarkAck extends Message {}
    interface TestJumpGsReq extends Message {}
    interface NewRoleGuideReq extends Request<NewRoleGuideAck> {}
    // Fields holding a single nested message are optional, so a reader must handle undefined
    // before using goods.
    interface NewRoleGuideAck extends Message { goods?: Goods }
    interface CustomerServiceReq extends Request<CustomerServiceAck> {}
    interface CustomerServiceAck extends Message {}
    interface WeihuNoticeNtf extends Message {}
    interface GameReadyRpt extends Message {}
    interface RobotGetReq extends Request<RobotGetAck> {}
    interface RobotGetAck extends Message {}
    interface PreferenceSetReq extends Request<PreferenceSetAck> { key: number; value: string }
    interface PreferenceSetAck extends Message { entry?: PreferenceEntry }
    interface PreferenceLoadReq extends Request<PreferenceLoadAck> {}
    // A repeated field is a required array, unlike the optional entry of PreferenceSetAck, so the
    // types call for no undefined check before looping.
    interface PreferenceLoadAck extends Message { entries: PreferenceEntry[] }
    interface AnnouncementLoadReq extends Request<AnnouncementLoadAck> {}
    interface AnnouncementLoadAck extends Message {}
    interface LoadUserReq extends Request<LoadUserAck> { id: number }
    interface LoadUserAck extends Message {}
    interface StepReq extends Request<StepAck> { step: number }
    interface StepAck extends Message {}
    interface NotifyDayGiftRefreshNtf extends Message {}
    interface RoleSetProfileReq extends Request<RoleSetProfileAck> { avatar: string; isUserWant: boolean }
    interface RoleSetProfileAck extends Message {}
    interface OpenUiLogRpt extends Message { id: number }
    interface GuideLogRpt extends Message { id: number; step: number }
    interface ModuleOpenStatusReq extends Request<ModuleOpenStatusAck> {}
    interface ModuleOpenStatusAck extends Message {}
    interface GetCombatPressLimitReq extends Request<GetCombatPressLimitAck> {}
    interface GetCombatPressLimitAck extends Message {}
    interface GetSuperiorRewardReq extends Request<GetSuperiorRewardAck> {}
    interface GetSuperiorRewardAck extends Message {}
    // The map's boolean value type appears in core as %b. The number key type is written only
    // here, as the record does not spell it out.
    interface MergeOpenNtf extends Message { openInfo: Map<number, boolean> }
    interface MergeOpenReq extends Request<MergeOpenAck> { type: number }
    interface MergeOpenAck extends Message {}
  }
  // Merges into the MessageClasses interface of ../pb, adding one key per message. Each key
  // matches both the interface name in pb and the record name in core, so a rename has to touch
  // all three.
  interface MessageClasses {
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
    RoleSetProfileReq: MessageClass<pb.RoleSetProfileReq>;
    RoleSetProfileAck: MessageClass<pb.RoleSetProfileAck>;
    OpenUiLogRpt: MessageClass<pb.OpenUiLogRpt>;
    GuideLogRpt: MessageClass<pb.GuideLogRpt>;
    ModuleOpenStatusReq: MessageClass<pb.ModuleOpenStatusReq>;
    ModuleOpenStatusAck: MessageClass<pb.ModuleOpenStatusAck>;
    GetCombatPressLimitReq: MessageClass<pb.GetCombatPressLimitReq>;
    GetCombatPressLimitAck: MessageClass<pb.GetCombatPressLimitAck>;
    GetSuperiorRewardReq: MessageClass<pb.GetSuperiorRewardReq>;
    GetSuperiorRewardAck: MessageClass<pb.GetSuperiorRewardAck>;
    MergeOpenNtf: MessageClass<pb.MergeOpenNtf>;
    MergeOpenReq: MessageClass<pb.MergeOpenReq>;
    MergeOpenAck: MessageClass<pb.MergeOpenAck>;
  }
}

/**
 * One record per line: name, optional =number, then fields separated by spaces. A bare field is a
 * number, :s a string, :b a boolean, :y a Uint8Array, :Name a nested message, :* an array and :% a
 * map. RoleSetProfileReq=1433 avatar:s isUserWant:b thus gives message 1433 a string and a
 * boolean. Everything between the backticks is data, so indentation, blank lines or comments added
 * there would become part of the value.
 */
export const core = `PreferenceEntry key value:s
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
RoleSetProfileReq=1433 avatar:s isUserWant:b
RoleSetProfileAck=1434
OpenUiLogRpt=1491 id
GuideLogRpt=1492 id step
ModuleOpenStatusReq=4330
ModuleOpenStatusAck=4331
GetCombatPressLimitReq=4354
GetCombatPressLimitAck=4355
GetSuperiorRewardReq=5662
GetSuperiorRewardAck=5663
MergeOpenNtf=6900 openInfo:%b
MergeOpenReq=6901 type
MergeOpenAck=6902`;
