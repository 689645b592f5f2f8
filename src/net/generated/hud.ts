// Made by tools/generate.ts from proto/hud.proto.
declare module '../pb' {
  // Reopens the pb namespace of '../pb', so these interfaces merge with those the sibling modules
  // add. They serve the type checker and emit no JavaScript. None declares a field of its own,
  // which matches the schema string, where a line is just a name and a number.
  namespace pb {
    interface CorvaskDragonCoinNtf extends Message {}
    interface BattleRankNtf extends Message {}
    interface BattleReviveNtf extends Message {}
    // The type argument ties the request to its reply, so code generic over Request can infer
    // GetBattleBossHpAck from it. BattleBossHpNtf is a plain Message and has no such tie.
    interface GetBattleBossHpReq extends Request<GetBattleBossHpAck> {}
    interface GetBattleBossHpAck extends Message {}
    interface BattleBossHpNtf extends Message {}
    interface FightBuyBuffReq extends Request<FightBuyBuffAck> {}
    interface FightBuyBuffAck extends Message {}
    interface AttackOutNtf extends Message {}
    interface AttackEndNtf extends Message {}
    interface PreciousBossLoadFightingInfoReq extends Request<PreciousBossLoadFightingInfoAck> {}
    interface PreciousBossLoadFightingInfoAck extends Message {}
    interface MassMemberReq extends Request<MassMemberAck> {}
    interface MassMemberAck extends Message {}
    interface ExpCopyStartNtf extends Message {}
    interface ExpCopyBuyExpBuffReq extends Request<ExpCopyBuyExpBuffAck> {}
    interface ExpCopyBuyExpBuffAck extends Message {}
    interface ExpCopyStateNtf extends Message {}
    interface ExpCopyExitRpt extends Message {}
    interface MultiplayerBossLoadFightInfoReq extends Request<MultiplayerBossLoadFightInfoAck> {}
    interface MultiplayerBossLoadFightInfoAck extends Message {}
    interface BeastTotemUsersDamageNtf extends Message {}
    interface BeastTotemMonHpNtf extends Message {}
    interface FSMonsterOwnerNtf extends Message {}
  }
  // Interface merging adds these string keys to the ones from sibling modules; repeating a key
  // with a different type is a compile error. A key here creates no class at run time.
  interface MessageClasses {
    CorvaskDragonCoinNtf: MessageClass<pb.CorvaskDragonCoinNtf>;
    BattleRankNtf: MessageClass<pb.BattleRankNtf>;
    BattleReviveNtf: MessageClass<pb.BattleReviveNtf>;
    GetBattleBossHpReq: MessageClass<pb.GetBattleBossHpReq>;
    GetBattleBossHpAck: MessageClass<pb.GetBattleBossHpAck>;
    BattleBossHpNtf: MessageClass<pb.BattleBossHpNtf>;
    FightBuyBuffReq: MessageClass<pb.FightBuyBuffReq>;
    FightBuyBuffAck: MessageClass<pb.FightBuyBuffAck>;
    AttackOutNtf: MessageClass<pb.AttackOutNtf>;
    AttackEndNtf: MessageClass<pb.AttackEndNtf>;
    PreciousBossLoadFightingInfoReq: MessageClass<pb.PreciousBossLoadFightingInfoReq>;
    PreciousBossLoadFightingInfoAck: MessageClass<pb.PreciousBossLoadFightingInfoAck>;
    MassMemberReq: MessageClass<pb.MassMemberReq>;
    MassMemberAck: MessageClass<pb.MassMemberAck>;
    ExpCopyStartNtf: MessageClass<pb.ExpCopyStartNtf>;
    ExpCopyBuyExpBuffReq: MessageClass<pb.ExpCopyBuyExpBuffReq>;
    ExpCopyBuyExpBuffAck: MessageClass<pb.ExpCopyBuyExpBuffAck>;
    ExpCopyStateNtf: MessageClass<pb.ExpCopyStateNtf>;
    ExpCopyExitRpt: MessageClass<pb.ExpCopyExitRpt>;
    MultiplayerBossLoadFightInfoReq: MessageClass<pb.MultiplayerBossLoadFightInfoReq>;
    MultiplayerBossLoadFightInfoAck: MessageClass<pb.MultiplayerBossLoadFightInfoAck>;
    BeastTotemUsersDamageNtf: MessageClass<pb.BeastTotemUsersDamageNtf>;
    BeastTotemMonHpNtf: MessageClass<pb.BeastTotemMonHpNtf>;
    FSMonsterOwnerNtf: MessageClass<pb.FSMonsterOwnerNtf>;
  }
}

/**
 * The text starts right after the backtick and its lines sit at column zero, because a leading
 * line break or indentation would become part of the string. Request and reply numbers are
 * adjacent: FightBuyBuffReq is 9041 and FightBuyBuffAck is 9042. The compiler does not compare
 * this text with the interfaces, so a rename has to reach both.
 */
export const hud = `CorvaskDragonCoinNtf=5813
BattleRankNtf=9036
BattleReviveNtf=9037
GetBattleBossHpReq=9038
GetBattleBossHpAck=9039
BattleBossHpNtf=9040
FightBuyBuffReq=9041
FightBuyBuffAck=9042
AttackOutNtf=9050
AttackEndNtf=9051
PreciousBossLoadFightingInfoReq=9334
PreciousBossLoadFightingInfoAck=9335
MassMemberReq=9340
MassMemberAck=9341
ExpCopyStartNtf=9350
ExpCopyBuyExpBuffReq=9351
ExpCopyBuyExpBuffAck=9352
ExpCopyStateNtf=9353
ExpCopyExitRpt=9354
MultiplayerBossLoadFightInfoReq=9362
MultiplayerBossLoadFightInfoAck=9363
BeastTotemUsersDamageNtf=9400
BeastTotemMonHpNtf=9401
FSMonsterOwnerNtf=9512`;
