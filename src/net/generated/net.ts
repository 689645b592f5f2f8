// Made by tools/generate.ts from proto/net.proto.
declare module '../pb' {
  // Merges with the pb namespace that records.ts adds to the same module, so UserServerInfo and
  // UserLoginInfo resolve here without an import. These interfaces exist only for the type
  // checker; the schema string below holds the same fields as run-time data, so a field changed in
  // one has to change in the other.
  namespace pb {
    interface ServerInfo extends Message { serverId: number; index: number; isClose: number; flag: number; name: string; area: string; info: string; addr: string; openTime: number }
    interface ErrorAck extends Message { code: number; message: string }
    interface ErrorMsgNtf extends Message { message: string }
    // The type argument names LoginAck as the reply. timeStamp is text here, while forceLogin is a
    // number and not a boolean, so a caller passes 1 or 0 instead of true or false.
    interface LoginReq extends Request<LoginAck> { openId: string; loginType: number; loginTicket: string; timeStamp: string; nonce: string; signature: string; channelId: number; appId: string; gameKey: string; version: string; forceLogin: number }
    // latestServer is a single nested message and may be undefined, so test it before reading its
    // fields. The userServers entries are UserServerInfo, a different shape from ServerInfo: the
    // address is serverAddr there and addr here.
    interface LoginAck extends Message { openId: string; channelId: number; loginKey: string; latestServer?: ServerInfo; wssaddr: string; serverCount: number; userServers: UserServerInfo[]; nickName: string; sex: number }
    interface GetServerListReq extends Request<GetServerListAck> { appId: string; version: string; startIndex: number; count: number }
    interface GetServerListAck extends Message { servers: ServerInfo[] }
    interface GetServerAddrReq extends Request<GetServerAddrAck> {}
    interface GetServerAddrAck extends Message {}
    interface ReConnectReq extends Request<ReConnectAck> {}
    interface ReConnectAck extends Message {}
    interface LogoutReq extends Request<LogoutAck> {}
    interface LogoutAck extends Message {}
    // Extends Message and not Request, so no reply type is tied to it, unlike LogoutReq, which
    // names LogoutAck.
    interface OfflineReq extends Message {}
    interface KickUserNtf extends Message { reason: string }
    interface RoleGetRandomNameReq extends Request<RoleGetRandomNameAck> { sex: number }
    interface RoleGetRandomNameAck extends Message { succeeded: boolean; name: string }
    interface KeepAliveRpt extends Message {}
    interface EnterGameReq extends Request<EnterGameAck> { openId: string; channel: number; loginKey: string; serverIndex: number; serverId: number; mobileInfo: string; microApp: string }
    interface EnterGameAck extends Message { ts: number; reConnectToken: string; kingdom: number; openServerTime: number; user?: UserLoginInfo }
    interface CreateUserReq extends Request<CreateUserAck> { nickName: string; sex: number; avatar: string; kingdom: number; jobId: number }
    // user is optional, so read failCode and test user before using it.
    interface CreateUserAck extends Message { failCode: number; user?: UserLoginInfo }
    // Names EnterGameAck as its reply, the same type EnterGameReq uses, so a change to
    // EnterGameAck affects both exchanges.
    interface LoadUserInfoReq extends Request<EnterGameAck> {}
    interface PingReq extends Request<PingAck> {}
    interface PingAck extends Message { ts: number }
    interface ComposeDataAck extends Message { idx: number; data: Uint8Array }
  }
  interface MessageClasses {
    ServerInfo: MessageClass<pb.ServerInfo>;
    ErrorAck: MessageClass<pb.ErrorAck>;
    ErrorMsgNtf: MessageClass<pb.ErrorMsgNtf>;
    LoginReq: MessageClass<pb.LoginReq>;
    LoginAck: MessageClass<pb.LoginAck>;
    GetServerListReq: MessageClass<pb.GetServerListReq>;
    GetServerListAck: MessageClass<pb.GetServerListAck>;
    GetServerAddrReq: MessageClass<pb.GetServerAddrReq>;
    GetServerAddrAck: MessageClass<pb.GetServerAddrAck>;
    ReConnectReq: MessageClass<pb.ReConnectReq>;
    ReConnectAck: MessageClass<pb.ReConnectAck>;
    LogoutReq: MessageClass<pb.LogoutReq>;
    LogoutAck: MessageClass<pb.LogoutAck>;
    OfflineReq: MessageClass<pb.OfflineReq>;
    KickUserNtf: MessageClass<pb.KickUserNtf>;
    RoleGetRandomNameReq: MessageClass<pb.RoleGetRandomNameReq>;
    RoleGetRandomNameAck: MessageClass<pb.RoleGetRandomNameAck>;
    KeepAliveRpt: MessageClass<pb.KeepAliveRpt>;
    EnterGameReq: MessageClass<pb.EnterGameReq>;
    EnterGameAck: MessageClass<pb.EnterGameAck>;
    CreateUserReq: MessageClass<pb.CreateUserReq>;
    CreateUserAck: MessageClass<pb.CreateUserAck>;
    LoadUserInfoReq: MessageClass<pb.LoadUserInfoReq>;
    PingReq: MessageClass<pb.PingReq>;
    PingAck: MessageClass<pb.PingAck>;
    ComposeDataAck: MessageClass<pb.ComposeDataAck>;
  }
}

/**
 * One message per line: the name, an id after the equals sign if it has one, then its fields in
 * order. A field with no code is a number; s means string, b boolean, u also a number, y bytes, a
 * message name a nested message, and a star a list. So LoginAck=11 has id 11, and
 * userServers:*UserServerInfo is a list of those messages. ServerInfo has no id and appears only
 * inside other messages.
 */
export const net = `ServerInfo serverId index isClose flag name:s area:s info:s addr:s openTime
ErrorAck=8 code message:s
ErrorMsgNtf=9 message:s
LoginReq=10 openId:s loginType loginTicket:s timeStamp:s nonce:s signature:s channelId appId:s gameKey:s version:s forceLogin
LoginAck=11 openId:s channelId loginKey:s latestServer:ServerInfo wssaddr:s serverCount userServers:*UserServerInfo nickName:s sex
GetServerListReq=12 appId:s version:s startIndex count
GetServerListAck=13 servers:*ServerInfo
GetServerAddrReq=14
GetServerAddrAck=15
ReConnectReq=20
ReConnectAck=21
LogoutReq=22
LogoutAck=23
OfflineReq=24
KickUserNtf=28 reason:s
RoleGetRandomNameReq=31 sex
RoleGetRandomNameAck=32 succeeded:b name:s
KeepAliveRpt=72
EnterGameReq=100 openId:s channel loginKey:s serverIndex serverId mobileInfo:s microApp:s
EnterGameAck=101 ts reConnectToken:s kingdom openServerTime user:UserLoginInfo
CreateUserReq=102 nickName:s sex avatar:s kingdom jobId
CreateUserAck=103 failCode user:UserLoginInfo
LoadUserInfoReq=109
PingReq=1435
PingAck=1436 ts
ComposeDataAck=8000 idx:u data:y`;
