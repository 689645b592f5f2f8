// Made by tools/generate.ts from proto/base.proto.
declare module '../pb' {
  // Merges into the pb namespace of the augmented module, so callers see these messages beside
  // those declared elsewhere. The block exists for the compiler alone and leaves nothing at run
  // time. The interfaces add no fields to Message or Request, and the table at the end likewise
  // gives just a name and a number for each.
  namespace pb {
    // The ending decides how SocketConnection treats a message. A name that contains Ntf is held
    // back until ntfPrepared has been called, and is then given to the handler named "on" plus the
    // full name, here onMultiplayerCopyStartTimeNtf.
    interface MultiplayerCopyStartTimeNtf extends Message {}
    interface OldGuildBossUserDieNtf extends Message {}
    interface OldGuildBossFightEndNtf extends Message {}
    interface OldGuildBossEndRewardNtf extends Message {}
    // The type argument names the answer, from which sendAndWait infers what its promise yields.
    // This link exists only in the types: at run time the answer is found by its transaction id,
    // so a wrong argument here would compile and hand the caller a message of another class.
    interface ModuleOpenStatusReq extends Request<ModuleOpenStatusAck> {}
    // Being empty, the answer types have the same structure, and the compiler accepts one in place
    // of another. An answer isn't held back like a notification; if its request has already ended,
    // it goes to onModuleOpenStatusAck or else to onUnknownPacket.
    interface ModuleOpenStatusAck extends Message {}
    interface FightKillBroadCastNtf extends Message {}
    interface FightKillMetaSpiritBroadCastNtf extends Message {}
    // It is the letters Ntf at the end, not the prefix Notify, that make the connection hold this
    // message back.
    interface NotifyArtifactAnimalSkillNowNtf extends Message {}
    interface FightDropMetaSpiritNtf extends Message {}
    interface GetCombatPressLimitReq extends Request<GetCombatPressLimitAck> {}
    interface GetCombatPressLimitAck extends Message {}
    interface RedEnvelopeOpenActivityUIReq extends Request<RedEnvelopeOpenActivityUIAck> {}
    interface RedEnvelopeOpenActivityUIAck extends Message {}
    interface RedEnvelopeNtf extends Message {}
    // The request is spelled RedEnvelop and its answer RedEnvelope. Both spellings count, since
    // names are looked up exactly as written.
    interface RedEnvelopReceiveReq extends Request<RedEnvelopeReceiveAck> {}
    interface SceneEnterNtf extends Message {}
    interface SceneLeaveNtf extends Message {}
    interface EnterRecoverAreaReq extends Request<EnterRecoverAreaAck> {}
    interface EnterRecoverAreaAck extends Message {}
    interface PlayerLeaveRecoverAreaNtf extends Message {}
    interface GuildWineCDReq extends Request<GuildWineCDAck> {}
    interface GuildWineCDAck extends Message {}
    interface FightQunCurrentBuffIdReq extends Request<FightQunCurrentBuffIdAck> {}
    interface FightQunCurrentBuffIdAck extends Message {}
    interface FightBuyQunBuffReq extends Request<FightBuyQunBuffAck> {}
    interface FightBuyQunBuffAck extends Message {}
    interface FightQunBuffChangeNtf extends Message {}
    interface GuildBigBossUserKillHurtChangeNtf extends Message {}
    interface FightGetGuildDropReq extends Request<FightGetGuildDropAck> {}
    interface FightGetGuildDropAck extends Message {}
    interface NotifyGuildDropChangeNtf extends Message {}
    interface FightDropOwnerInfoNtf extends Message {}
    interface FightStatueBuffChangeNtf extends Message {}
    interface GuildFightStatueDieNtf extends Message {}
    interface FightPKTypeChangeReq extends Request<FightPKTypeChangeAck> {}
    interface FightPKTypeChangeAck extends Message {}
    interface FightLoadAssistListInfoReq extends Request<FightLoadAssistListInfoAck> {}
    interface FightLoadAssistListInfoAck extends Message {}
    interface FightAssistUserReq extends Request<FightAssistUserAck> {}
    interface FightAssistUserAck extends Message {}
    // Shares its stem with the request and answer above but belongs to neither: it comes as a push
    // and reaches onFightAssistUserNtf, while FightAssistUserAck settles the promise of the
    // request.
    interface FightAssistUserNtf extends Message {}
    interface FightLoadAssistRankInfoReq extends Request<FightLoadAssistRankInfoAck> {}
    interface FightLoadAssistRankInfoAck extends Message {}
    interface FightAssistKillNtf extends Message {}
    interface FightNotifyPKStatusChangeNtf extends Message {}
    interface NotifyPlayerHpNowAndMaxNtf extends Message {}
    interface UseArmPetSkillReq extends Request<UseArmPetSkillAck> {}
    interface UseArmPetSkillAck extends Message {}
    interface ArmPetTransformNtf extends Message {}
    // The handler key is built from this exact spelling, onFightingDmageRankNtf. Under any other
    // key the message would fall to onUnknownPacket.
    interface FightingDmageRankNtf extends Message {}
    interface PreciousBossUserKillHurtChangeNtf extends Message {}
    interface PreciousBossEndNtf extends Message {}
  }
  // Gives each message name the type of its class. It is an interface because interfaces of one
  // name merge across files, which a type alias can't do. The compiler can't compare these keys
  // with the text of the table below, so a message that is added, renamed or removed has to change
  // in the namespace, here and in the table alike.
  interface MessageClasses {
    MultiplayerCopyStartTimeNtf: MessageClass<pb.MultiplayerCopyStartTimeNtf>;
    OldGuildBossUserDieNtf: MessageClass<pb.OldGuildBossUserDieNtf>;
    OldGuildBossFightEndNtf: MessageClass<pb.OldGuildBossFightEndNtf>;
    OldGuildBossEndRewardNtf: MessageClass<pb.OldGuildBossEndRewardNtf>;
    ModuleOpenStatusReq: MessageClass<pb.ModuleOpenStatusReq>;
    ModuleOpenStatusAck: MessageClass<pb.ModuleOpenStatusAck>;
    FightKillBroadCastNtf: MessageClass<pb.FightKillBroadCastNtf>;
    FightKillMetaSpiritBroadCastNtf: MessageClass<pb.FightKillMetaSpiritBroadCastNtf>;
    NotifyArtifactAnimalSkillNowNtf: MessageClass<pb.NotifyArtifactAnimalSkillNowNtf>;
    FightDropMetaSpiritNtf: MessageClass<pb.FightDropMetaSpiritNtf>;
    GetCombatPressLimitReq: MessageClass<pb.GetCombatPressLimitReq>;
    GetCombatPressLimitAck: MessageClass<pb.GetCombatPressLimitAck>;
    RedEnvelopeOpenActivityUIReq: MessageClass<pb.RedEnvelopeOpenActivityUIReq>;
    RedEnvelopeOpenActivityUIAck: MessageClass<pb.RedEnvelopeOpenActivityUIAck>;
    RedEnvelopeNtf: MessageClass<pb.RedEnvelopeNtf>;
    RedEnvelopReceiveReq: MessageClass<pb.RedEnvelopReceiveReq>;
    SceneEnterNtf: MessageClass<pb.SceneEnterNtf>;
    SceneLeaveNtf: MessageClass<pb.SceneLeaveNtf>;
    EnterRecoverAreaReq: MessageClass<pb.EnterRecoverAreaReq>;
    EnterRecoverAreaAck: MessageClass<pb.EnterRecoverAreaAck>;
    PlayerLeaveRecoverAreaNtf: MessageClass<pb.PlayerLeaveRecoverAreaNtf>;
    GuildWineCDReq: MessageClass<pb.GuildWineCDReq>;
    GuildWineCDAck: MessageClass<pb.GuildWineCDAck>;
    FightQunCurrentBuffIdReq: MessageClass<pb.FightQunCurrentBuffIdReq>;
    FightQunCurrentBuffIdAck: MessageClass<pb.FightQunCurrentBuffIdAck>;
    FightBuyQunBuffReq: MessageClass<pb.FightBuyQunBuffReq>;
    FightBuyQunBuffAck: MessageClass<pb.FightBuyQunBuffAck>;
    FightQunBuffChangeNtf: MessageClass<pb.FightQunBuffChangeNtf>;
    GuildBigBossUserKillHurtChangeNtf: MessageClass<pb.GuildBigBossUserKillHurtChangeNtf>;
    FightGetGuildDropReq: MessageClass<pb.FightGetGuildDropReq>;
    FightGetGuildDropAck: MessageClass<pb.FightGetGuildDropAck>;
    NotifyGuildDropChangeNtf: MessageClass<pb.NotifyGuildDropChangeNtf>;
    FightDropOwnerInfoNtf: MessageClass<pb.FightDropOwnerInfoNtf>;
    FightStatueBuffChangeNtf: MessageClass<pb.FightStatueBuffChangeNtf>;
    GuildFightStatueDieNtf: MessageClass<pb.GuildFightStatueDieNtf>;
    FightPKTypeChangeReq: MessageClass<pb.FightPKTypeChangeReq>;
    FightPKTypeChangeAck: MessageClass<pb.FightPKTypeChangeAck>;
    FightLoadAssistListInfoReq: MessageClass<pb.FightLoadAssistListInfoReq>;
    FightLoadAssistListInfoAck: MessageClass<pb.FightLoadAssistListInfoAck>;
    FightAssistUserReq: MessageClass<pb.FightAssistUserReq>;
    FightAssistUserAck: MessageClass<pb.FightAssistUserAck>;
    FightAssistUserNtf: MessageClass<pb.FightAssistUserNtf>;
    FightLoadAssistRankInfoReq: MessageClass<pb.FightLoadAssistRankInfoReq>;
    FightLoadAssistRankInfoAck: MessageClass<pb.FightLoadAssistRankInfoAck>;
    FightAssistKillNtf: MessageClass<pb.FightAssistKillNtf>;
    FightNotifyPKStatusChangeNtf: MessageClass<pb.FightNotifyPKStatusChangeNtf>;
    NotifyPlayerHpNowAndMaxNtf: MessageClass<pb.NotifyPlayerHpNowAndMaxNtf>;
    UseArmPetSkillReq: MessageClass<pb.UseArmPetSkillReq>;
    UseArmPetSkillAck: MessageClass<pb.UseArmPetSkillAck>;
    ArmPetTransformNtf: MessageClass<pb.ArmPetTransformNtf>;
    FightingDmageRankNtf: MessageClass<pb.FightingDmageRankNtf>;
    PreciousBossUserKillHurtChangeNtf: MessageClass<pb.PreciousBossUserKillHurtChangeNtf>;
    PreciousBossEndNtf: MessageClass<pb.PreciousBossEndNtf>;
  }
}

/**
 * The one value that this module has at run time: a line for each message, with its name and its
 * number. A number must fit the two bytes that the frame header has for it; SceneEnterNtf, 9001,
 * travels as 35 and 41. The numbers rise but have gaps, so one can't be worked out from a
 * position. Where a request and its answer both stand here, the answer has the next number, though
 * the connection doesn't rely on that. Spaces and line breaks are part of the string, hence no
 * indentation and no break at either end.
 */
export const base = `MultiplayerCopyStartTimeNtf=1024
OldGuildBossUserDieNtf=4290
OldGuildBossFightEndNtf=4291
OldGuildBossEndRewardNtf=4292
ModuleOpenStatusReq=4330
ModuleOpenStatusAck=4331
FightKillBroadCastNtf=4350
FightKillMetaSpiritBroadCastNtf=4351
NotifyArtifactAnimalSkillNowNtf=4352
FightDropMetaSpiritNtf=4353
GetCombatPressLimitReq=4354
GetCombatPressLimitAck=4355
RedEnvelopeOpenActivityUIReq=4360
RedEnvelopeOpenActivityUIAck=4361
RedEnvelopeNtf=4362
RedEnvelopReceiveReq=4363
SceneEnterNtf=9001
SceneLeaveNtf=9002
EnterRecoverAreaReq=9114
EnterRecoverAreaAck=9115
PlayerLeaveRecoverAreaNtf=9116
GuildWineCDReq=9117
GuildWineCDAck=9118
FightQunCurrentBuffIdReq=9119
FightQunCurrentBuffIdAck=9120
FightBuyQunBuffReq=9121
FightBuyQunBuffAck=9122
FightQunBuffChangeNtf=9123
GuildBigBossUserKillHurtChangeNtf=9124
FightGetGuildDropReq=9125
FightGetGuildDropAck=9126
NotifyGuildDropChangeNtf=9127
FightDropOwnerInfoNtf=9128
FightStatueBuffChangeNtf=9142
GuildFightStatueDieNtf=9143
FightPKTypeChangeReq=9300
FightPKTypeChangeAck=9301
FightLoadAssistListInfoReq=9302
FightLoadAssistListInfoAck=9303
FightAssistUserReq=9304
FightAssistUserAck=9305
FightAssistUserNtf=9306
FightLoadAssistRankInfoReq=9307
FightLoadAssistRankInfoAck=9308
FightAssistKillNtf=9309
FightNotifyPKStatusChangeNtf=9310
NotifyPlayerHpNowAndMaxNtf=9311
UseArmPetSkillReq=9320
UseArmPetSkillAck=9321
ArmPetTransformNtf=9322
FightingDmageRankNtf=9323
PreciousBossUserKillHurtChangeNtf=9330
PreciousBossEndNtf=9331`;
