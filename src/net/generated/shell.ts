// Made by tools/generate.ts from proto/shell.proto.
declare module '../pb' {
  namespace pb {
    interface UserInvitationRpt extends Message { inviteUserId: number }
    // The record for this request reads args:* where the type says number[], while count has no
    // suffix and is a plain number. The type argument ties the request (1000) to DebugAddGoodsAck
    // (1001).
    interface DebugAddGoodsReq extends Request<DebugAddGoodsAck> { id: number; count: number; args: number[] }
    // Both fields are single messages and therefore optional, so test user and added separately
    // before reading into either.
    interface DebugAddGoodsAck extends Message { user?: UserLoginInfo; added?: Goods }
    interface SetPropertyReq extends Request<SetPropertyAck> {}
    interface SetPropertyAck extends Message {}
    interface PvpSceneReq extends Request<PvpSceneAck> {}
    interface PvpSceneAck extends Message {}
    interface DebugProtoReq extends Request<DebugProtoAck> {}
    interface DebugProtoAck extends Message {}
    interface TickReq extends Request<TickAck> {}
    interface TickAck extends Message {}
    interface TakeOverReq extends Request<TakeOverAck> {}
    interface TakeOverAck extends Message {}
  }
  // These entries merge into the interface exported by '../pb'. They are types and create no class
  // at run time.
  interface MessageClasses {
    UserInvitationRpt: MessageClass<pb.UserInvitationRpt>;
    DebugAddGoodsReq: MessageClass<pb.DebugAddGoodsReq>;
    DebugAddGoodsAck: MessageClass<pb.DebugAddGoodsAck>;
    SetPropertyReq: MessageClass<pb.SetPropertyReq>;
    SetPropertyAck: MessageClass<pb.SetPropertyAck>;
    PvpSceneReq: MessageClass<pb.PvpSceneReq>;
    PvpSceneAck: MessageClass<pb.PvpSceneAck>;
    DebugProtoReq: MessageClass<pb.DebugProtoReq>;
    DebugProtoAck: MessageClass<pb.DebugProtoAck>;
    TickReq: MessageClass<pb.TickReq>;
    TickAck: MessageClass<pb.TickAck>;
    TakeOverReq: MessageClass<pb.TakeOverReq>;
    TakeOverAck: MessageClass<pb.TakeOverAck>;
  }
}

/**
 * Line breaks separate the records, so they are data. Each record is a name, an equals sign and a
 * number, then any fields after spaces. UserInvitationRpt=84 has one field, inviteUserId.
 */
export const shell = `UserInvitationRpt=84 inviteUserId
DebugAddGoodsReq=1000 id count args:*
DebugAddGoodsAck=1001 user:UserLoginInfo added:Goods
SetPropertyReq=1002
SetPropertyAck=1003
PvpSceneReq=1004
PvpSceneAck=1005
DebugProtoReq=1006
DebugProtoAck=1007
TickReq=1008
TickAck=1009
TakeOverReq=1010
TakeOverAck=1011`;
