// Made by tools/generate.ts from proto/data.proto.
declare module '../pb' {
  // Declarations in this ambient namespace merge into the pb namespace of '../pb', alongside those
  // added by other generated schemas such as events.ts. Two interfaces with the same name would
  // not be reported as duplicates: TypeScript merges them and puts the fields of both into one
  // type. Message names therefore have to stay unique across schemas. Nothing in this block exists
  // at run time.
  namespace pb {
    // The type argument ties a request to its reply, so code generic over Request<T> can work out
    // GetMonsterTableAck from a GetMonsterTableReq. That link is for the compiler only; the ids of
    // the pair, 5000 and 5001, stand in the text at the end. An empty body means the message
    // declares no fields of its own.
    interface GetMonsterTableReq extends Request<GetMonsterTableAck> {}
    // Replies with empty bodies are structurally identical, so the compiler accepts this type
    // where, say, GetCopyTableAck is expected. What tells them apart is the message name or id,
    // not the type checker.
    interface GetMonsterTableAck extends Message {}
    interface GetCopyTableReq extends Request<GetCopyTableAck> {}
    interface GetCopyTableAck extends Message {}
    interface GetTreasureCopyTableReq extends Request<GetTreasureCopyTableAck> {}
    interface GetTreasureCopyTableAck extends Message {}
    interface GetRoleLevelTableReq extends Request<GetRoleLevelTableAck> {}
    interface GetRoleLevelTableAck extends Message {}
    interface GetCellarStoryTableReq extends Request<GetCellarStoryTableAck> {}
    interface GetCellarStoryTableAck extends Message {}
    interface GetVipOpenGiftTableReq extends Request<GetVipOpenGiftTableAck> {}
    interface GetVipOpenGiftTableAck extends Message {}
    interface GetRoleEarningsTableReq extends Request<GetRoleEarningsTableAck> {}
    interface GetRoleEarningsTableAck extends Message {}
    interface GetNormalMonsterTableReq extends Request<GetNormalMonsterTableAck> {}
    interface GetNormalMonsterTableAck extends Message {}
    interface GetStoresTableReq extends Request<GetStoresTableAck> {}
    interface GetStoresTableAck extends Message {}
    interface GetSmelterTableReq extends Request<GetSmelterTableAck> {}
    interface GetSmelterTableAck extends Message {}
    interface GetGiftTableReq extends Request<GetGiftTableAck> {}
    interface GetGiftTableAck extends Message {}
    interface GetArenaRewardParamTableReq extends Request<GetArenaRewardParamTableAck> {}
    interface GetArenaRewardParamTableAck extends Message {}
    interface GetMartialHurtEffectTableReq extends Request<GetMartialHurtEffectTableAck> {}
    interface GetMartialHurtEffectTableAck extends Message {}
    interface GetGuildBossLvsTableReq extends Request<GetGuildBossLvsTableAck> {}
    interface GetGuildBossLvsTableAck extends Message {}
    interface GetGuildBuildingsTableReq extends Request<GetGuildBuildingsTableAck> {}
    interface GetGuildBuildingsTableAck extends Message {}
    // A star with nothing after it in the text, `ids:*`, becomes number[] here. The field is not
    // optional, so a request for no rows is an empty array rather than undefined.
    interface GetItemGiftTableReq extends Request<GetItemGiftTableAck> { ids: number[] }
    // The text writes this field as `data:*s`, a list of strings. The type says neither how each
    // string is encoded nor that entries line up with the ids of the request, so code should not
    // pair them by index on the strength of this declaration.
    interface GetItemGiftTableAck extends Message { data: string[] }
    interface GetAchieveTowerTableReq extends Request<GetAchieveTowerTableAck> {}
    interface GetAchieveTowerTableAck extends Message {}
    interface GetCommonDemandDataReq extends Request<GetCommonDemandDataAck> {}
    interface GetCommonDemandDataAck extends Message {}
    interface GetGoalTableReq extends Request<GetGoalTableAck> {}
    interface GetGoalTableAck extends Message {}
    // A single number, written as a bare `id` in the text. It differs from the ids list of
    // GetItemGiftTableReq, so one id must not be wrapped in an array here.
    interface GetGiftAwardTableReq extends Request<GetGiftAwardTableAck> { id: number }
    interface GetGiftAwardTableAck extends Message {}
    interface GetAritfactLightLvlTableReq extends Request<GetAritfactLightLvlTableAck> {}
    interface GetAritfactLightLvlTableAck extends Message {}
    // Differs from GetCommonDemandDataReq by one letter but has its own id, 5052 against 5042.
    // Both pairs have empty bodies, so using one in place of the other still compiles.
    interface GetCommonDemandDatasReq extends Request<GetCommonDemandDatasAck> {}
    interface GetCommonDemandDatasAck extends Message {}
    interface GetBuffParamTableReq extends Request<GetBuffParamTableAck> {}
    interface GetBuffParamTableAck extends Message {}
    interface GetPetLevelTableReq extends Request<GetPetLevelTableAck> {}
    interface GetPetLevelTableAck extends Message {}
    interface GetStrengthStageEffectTableReq extends Request<GetStrengthStageEffectTableAck> {}
    interface GetStrengthStageEffectTableAck extends Message {}
    interface GetTravelSightsTableReq extends Request<GetTravelSightsTableAck> {}
    interface GetTravelSightsTableAck extends Message {}
    interface GetTravelsTableReq extends Request<GetTravelsTableAck> {}
    interface GetTravelsTableAck extends Message {}
    interface GetTravelEventsTableReq extends Request<GetTravelEventsTableAck> {}
    interface GetTravelEventsTableAck extends Message {}
    // The strings tabName and reqName are free text to the compiler, so a misspelt value passes
    // type checking. The other requests here carry at most one field of their own and are told
    // apart by message name.
    interface GetGameDbReq extends Request<GetGameDbAck> { tabName: string; ids: number[]; reqName: string }
    interface GetGameDbAck extends Message { data: string[] }
  }
  // Interface merging adds these entries to the same MessageClasses that events.ts extends, giving
  // typed access by message name. Each key has to equal both the interface name and the name that
  // starts a line of the text, since a class looked up under a key takes its static type from here
  // but its layout from there. Repeating a key with a different type is a compile error.
  interface MessageClasses {
    GetMonsterTableReq: MessageClass<pb.GetMonsterTableReq>;
    GetMonsterTableAck: MessageClass<pb.GetMonsterTableAck>;
    GetCopyTableReq: MessageClass<pb.GetCopyTableReq>;
    GetCopyTableAck: MessageClass<pb.GetCopyTableAck>;
    GetTreasureCopyTableReq: MessageClass<pb.GetTreasureCopyTableReq>;
    GetTreasureCopyTableAck: MessageClass<pb.GetTreasureCopyTableAck>;
    GetRoleLevelTableReq: MessageClass<pb.GetRoleLevelTableReq>;
    GetRoleLevelTableAck: MessageClass<pb.GetRoleLevelTableAck>;
    GetCellarStoryTableReq: MessageClass<pb.GetCellarStoryTableReq>;
    GetCellarStoryTableAck: MessageClass<pb.GetCellarStoryTableAck>;
    GetVipOpenGiftTableReq: MessageClass<pb.GetVipOpenGiftTableReq>;
    GetVipOpenGiftTableAck: MessageClass<pb.GetVipOpenGiftTableAck>;
    GetRoleEarningsTableReq: MessageClass<pb.GetRoleEarningsTableReq>;
    GetRoleEarningsTableAck: MessageClass<pb.GetRoleEarningsTableAck>;
    GetNormalMonsterTableReq: MessageClass<pb.GetNormalMonsterTableReq>;
    GetNormalMonsterTableAck: MessageClass<pb.GetNormalMonsterTableAck>;
    GetStoresTableReq: MessageClass<pb.GetStoresTableReq>;
    GetStoresTableAck: MessageClass<pb.GetStoresTableAck>;
    GetSmelterTableReq: MessageClass<pb.GetSmelterTableReq>;
    GetSmelterTableAck: MessageClass<pb.GetSmelterTableAck>;
    GetGiftTableReq: MessageClass<pb.GetGiftTableReq>;
    GetGiftTableAck: MessageClass<pb.GetGiftTableAck>;
    GetArenaRewardParamTableReq: MessageClass<pb.GetArenaRewardParamTableReq>;
    GetArenaRewardParamTableAck: MessageClass<pb.GetArenaRewardParamTableAck>;
    GetMartialHurtEffectTableReq: MessageClass<pb.GetMartialHurtEffectTableReq>;
    GetMartialHurtEffectTableAck: MessageClass<pb.GetMartialHurtEffectTableAck>;
    GetGuildBossLvsTableReq: MessageClass<pb.GetGuildBossLvsTableReq>;
    GetGuildBossLvsTableAck: MessageClass<pb.GetGuildBossLvsTableAck>;
    GetGuildBuildingsTableReq: MessageClass<pb.GetGuildBuildingsTableReq>;
    GetGuildBuildingsTableAck: MessageClass<pb.GetGuildBuildingsTableAck>;
    GetItemGiftTableReq: MessageClass<pb.GetItemGiftTableReq>;
    GetItemGiftTableAck: MessageClass<pb.GetItemGiftTableAck>;
    GetAchieveTowerTableReq: MessageClass<pb.GetAchieveTowerTableReq>;
    GetAchieveTowerTableAck: MessageClass<pb.GetAchieveTowerTableAck>;
    GetCommonDemandDataReq: MessageClass<pb.GetCommonDemandDataReq>;
    GetCommonDemandDataAck: MessageClass<pb.GetCommonDemandDataAck>;
    GetGoalTableReq: MessageClass<pb.GetGoalTableReq>;
    GetGoalTableAck: MessageClass<pb.GetGoalTableAck>;
    GetGiftAwardTableReq: MessageClass<pb.GetGiftAwardTableReq>;
    GetGiftAwardTableAck: MessageClass<pb.GetGiftAwardTableAck>;
    GetAritfactLightLvlTableReq: MessageClass<pb.GetAritfactLightLvlTableReq>;
    GetAritfactLightLvlTableAck: MessageClass<pb.GetAritfactLightLvlTableAck>;
    GetCommonDemandDatasReq: MessageClass<pb.GetCommonDemandDatasReq>;
    GetCommonDemandDatasAck: MessageClass<pb.GetCommonDemandDatasAck>;
    GetBuffParamTableReq: MessageClass<pb.GetBuffParamTableReq>;
    GetBuffParamTableAck: MessageClass<pb.GetBuffParamTableAck>;
    GetPetLevelTableReq: MessageClass<pb.GetPetLevelTableReq>;
    GetPetLevelTableAck: MessageClass<pb.GetPetLevelTableAck>;
    GetStrengthStageEffectTableReq: MessageClass<pb.GetStrengthStageEffectTableReq>;
    GetStrengthStageEffectTableAck: MessageClass<pb.GetStrengthStageEffectTableAck>;
    GetTravelSightsTableReq: MessageClass<pb.GetTravelSightsTableReq>;
    GetTravelSightsTableAck: MessageClass<pb.GetTravelSightsTableAck>;
    GetTravelsTableReq: MessageClass<pb.GetTravelsTableReq>;
    GetTravelsTableAck: MessageClass<pb.GetTravelsTableAck>;
    GetTravelEventsTableReq: MessageClass<pb.GetTravelEventsTableReq>;
    GetTravelEventsTableAck: MessageClass<pb.GetTravelEventsTableAck>;
    GetGameDbReq: MessageClass<pb.GetGameDbReq>;
    GetGameDbAck: MessageClass<pb.GetGameDbAck>;
  }
}

/**
 * One message per line: name, `=id`, then fields separated by spaces. A bare field is a number,
 * `:s` a string, `:*` a number list and `:*s` a string list. So `GetGameDbReq=5066 tabName:s ids:*
 * reqName:s` matches { tabName: string; ids: number[]; reqName: string }. Replies take the request
 * id plus one, here 5067. Ids skip from 5001 to 5010 and from 5043 to 5046, so they cannot be
 * computed from line positions. A comment placed between the backticks would become part of the
 * string.
 */
export const data = `GetMonsterTableReq=5000
GetMonsterTableAck=5001
GetCopyTableReq=5010
GetCopyTableAck=5011
GetTreasureCopyTableReq=5012
GetTreasureCopyTableAck=5013
GetRoleLevelTableReq=5014
GetRoleLevelTableAck=5015
GetCellarStoryTableReq=5016
GetCellarStoryTableAck=5017
GetVipOpenGiftTableReq=5018
GetVipOpenGiftTableAck=5019
GetRoleEarningsTableReq=5020
GetRoleEarningsTableAck=5021
GetNormalMonsterTableReq=5022
GetNormalMonsterTableAck=5023
GetStoresTableReq=5024
GetStoresTableAck=5025
GetSmelterTableReq=5026
GetSmelterTableAck=5027
GetGiftTableReq=5028
GetGiftTableAck=5029
GetArenaRewardParamTableReq=5030
GetArenaRewardParamTableAck=5031
GetMartialHurtEffectTableReq=5032
GetMartialHurtEffectTableAck=5033
GetGuildBossLvsTableReq=5034
GetGuildBossLvsTableAck=5035
GetGuildBuildingsTableReq=5036
GetGuildBuildingsTableAck=5037
GetItemGiftTableReq=5038 ids:*
GetItemGiftTableAck=5039 data:*s
GetAchieveTowerTableReq=5040
GetAchieveTowerTableAck=5041
GetCommonDemandDataReq=5042
GetCommonDemandDataAck=5043
GetGoalTableReq=5046
GetGoalTableAck=5047
GetGiftAwardTableReq=5048 id
GetGiftAwardTableAck=5049
GetAritfactLightLvlTableReq=5050
GetAritfactLightLvlTableAck=5051
GetCommonDemandDatasReq=5052
GetCommonDemandDatasAck=5053
GetBuffParamTableReq=5054
GetBuffParamTableAck=5055
GetPetLevelTableReq=5056
GetPetLevelTableAck=5057
GetStrengthStageEffectTableReq=5058
GetStrengthStageEffectTableAck=5059
GetTravelSightsTableReq=5060
GetTravelSightsTableAck=5061
GetTravelsTableReq=5062
GetTravelsTableAck=5063
GetTravelEventsTableReq=5064
GetTravelEventsTableAck=5065
GetGameDbReq=5066 tabName:s ids:* reqName:s
GetGameDbAck=5067 data:*s`;
