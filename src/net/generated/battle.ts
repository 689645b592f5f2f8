// Made by tools/generate.ts from proto/battle.proto.
declare module '../pb' {
  // Merges into the pb namespace of the augmented module, which is why Message, Request, Item or
  // Goods can be used here without an import. The interfaces are erased at compile time: they
  // describe message shapes but check nothing when data arrives. If the same interface name is
  // declared elsewhere in this namespace, the two merge, and a shared field with a different type
  // becomes a compile error. Lasting changes belong in the proto, since regenerating replaces hand
  // edits.
  namespace pb {
    // Wraps a single list, so a field typed GuildFightScores[] is a list of lists: in
    // GuildFightLoadFightingInfoAck one entry is reached as scores[i].guildScores[j]. The schema
    // line has no =number after the name, so this type has no message id of its own and is used
    // nested inside other messages.
    interface GuildFightScores extends Message { guildScores: NewGuildInfo[] }
    // In the schema text this is just the type name followed by level. A bare field name, with no
    // colon and mark, corresponds to a plain number. CellarCopyEndNtf holds this type as an
    // optional field, so level is reached as cellarCopyInfo?.level.
    interface CellarCopyInfo extends Message { level: number }
    // Nothing in the type says that exactly one of the three branches is set, so test each before
    // reading it. A single nested message is declared optional with a question mark throughout
    // this schema, whereas lists and maps are declared as present.
    interface SceneCopyInfo extends Message { expCopy?: ExpCopyInfo; goldCopy?: GoldCopyInfo; resourceCopy?: ResourceCopyInfo }
    interface ResourceCopyInfo extends Message { waves: number }
    // goldNum has the mark :d in the schema while leftTimes and attackNum have none, yet both
    // kinds become number here. The compiler therefore cannot notice a wrong or dropped mark;
    // compare the schema line with the proto after a change.
    interface GoldCopyInfo extends Message { leftTimes: number; attackNum: number; goldNum: number; isBuyBuff: boolean }
    // Two separate flags describe the buff, isFreeBuyBuff and isBuyBuff, and the type allows any
    // combination of them; GoldCopyInfo has just the second. Since killMonsterNum and expNum are
    // both present, the compiler also accepts this type where ExpCopyFightEndNtf is expected.
    interface ExpCopyInfo extends Message { leftTimes: number; killMonsterNum: number; expNum: number; isFreeBuyBuff: boolean; isBuyBuff: boolean }
    // Arrives in both ChangeBuffNtf and BuffHpChangeNtf, under the same field name
    // buffHpChangeInfos, so one routine can process either list. death is typed number, so
    // comparing it with true does not compile. changeHp, showChangeHp and shield have the :d mark;
    // targetId, idx and death are plain.
    interface BuffHpChangeInfo extends Message { targetId: number; idx: number; death: number; changeHp: number; showChangeHp: number; shield: number }
    // Names a buff by targetId and idx, two fields that BuffInfo also has. Neither BuffInfo.id nor
    // buffId is repeated here, so a store of active buffs must be searchable by that pair, or a
    // deletion cannot be matched to its entry.
    interface DeletedBuffInfo extends Message { targetId: number; idx: number }
    // One element of AttackEffectNtf.hurts. The attacker and skill are given once on the enclosing
    // message, so an entry passed on alone loses them. triggerSkills is marked :* in the schema, a
    // star with no type name, which makes it an array of plain numbers instead of an array of
    // messages.
    interface HurtInfo extends Message { objId: number; hp: number; shield: number; cutDamage: number; showHp: number; type: number; death: number; triggerSkills: number[]; fightBackDamage: number; isPress: boolean }
    // Has objId first and objType second, while SceneObjInfo starts with objType and then objId.
    // The schema text contains no field numbers, so the order of names is the only position
    // information it holds; do not reorder one line to resemble the other.
    interface SceneLeaveObj extends Message { objId: number; objType: number; leaveSceneType: number }
    // A common part followed by seven optional detail fields, from user to item. objType is an
    // ordinary number, not a literal type, so testing it narrows nothing: the detail field must
    // still be checked for undefined. buffs has the same element type as ChangeBuffNtf.buff, so
    // both can feed one buff store.
    interface SceneObjInfo extends Message { objType: number; objId: number; x: number; y: number; dir: number; teamId: number; hp: number; hpMax: number; mp: number; mpMax: number; shieldHp: number; speed: number; attackSpeed: number; buffs: BuffInfo[]; isFirstEnter: boolean; user?: SceneUserInfo; hero?: SceneHeroInfo; monster?: SceneMonsterInfo; partner?: ScenePartnerInfo; npc?: SceneNpcInfo; building?: SceneBuildingInfo; item?: SceneItemInfo }
    // The nested item is optional in its own right, even when SceneObjInfo.item is set, so a full
    // read is obj.item?.item with a second check on the result. controlExpireAt is a plain number
    // in the schema, whereas BuffInfo.ts has the :d mark.
    interface SceneItemInfo extends Message { item?: Item; attackerId: number; controlExpireAt: number; targetId: number }
    interface SceneBuildingInfo extends Message { buildingId: number }
    interface SceneNpcInfo extends Message { idx: number }
    // user here has the full SceneUserInfo type and is reached as obj.partner?.user. It is a
    // different path from SceneObjInfo.user, so code that looks only at obj.user does not see the
    // record attached to a partner.
    interface ScenePartnerInfo extends Message { ownerId: number; info?: Partner; fashionId: number; user?: SceneUserInfo }
    // Has the same shape as SceneNpcInfo, a single idx, so the compiler accepts one in place of
    // the other. Keep track of whether the value came from SceneObjInfo.monster or
    // SceneObjInfo.npc, because the value itself does not say.
    interface SceneMonsterInfo extends Message { idx: number }
    interface SceneHeroInfo extends Message { heroIdx: number; ownerId: number }
    // skills and skillNextUseAt are both Map<number, number> here, but the schema marks them :%
    // and :%d, so their values are two kinds of number that TypeScript cannot tell apart. Read
    // entries with get, which returns undefined for an absent key. Square brackets do not read Map
    // entries, and JSON.stringify prints a Map as an empty object.
    interface SceneUserInfo extends Message { userId: number; name: string; sex: number; avatar: string; display?: DisplayNtf; petInfo?: PetInfo; isStatue: boolean; isRobot: boolean; pkValue: number; combat: number; skills: Map<number, number>; skillNextUseAt: Map<number, number>; drinkCount: number; toastUserIds: number[]; swordSpiritStage: number; hierarchyLayer: number; hierarchyLvl: number; serverId: number; lvl: number; reincarnationLevel: number; vip: number; corvask: number; guildId: number; guildName: string; guildPosition: number }
    // id, buffId, targetId and idx are four different numbers, and mixing them up still compiles.
    // Deletions refer to targetId and idx, not to id or buffId. ts is the one field of this type
    // with the :d mark.
    interface BuffInfo extends Message { id: number; buffId: number; idx: number; hurtType: number; ts: number; step: number; targetId: number; changeNextSkillId: number }
    // An interface that adds no fields to Message is structurally equal to any other such
    // interface, so the compiler would accept an ArenaEndNtf where this type is expected. What
    // separates them is the name used as key in MessageClasses and the number in the schema, 119
    // for this one.
    interface CopyStartAIRpt extends Message {}
    // The field of type Goods is called goods here and in CopyReadyAck, goodsChanges in many other
    // messages, goodsChange in FightingBossTimeRewardNtf and awards in CopyEndAck. A general
    // routine for goods must be given the right field for each message.
    interface BagForceNtf extends Message { goods?: Goods }
    // The type argument ties the request to its reply, so typed code can derive CopyPrepareAck
    // from a CopyPrepareReq. For each interface here that extends Request, the reply's id is the
    // request's id plus one: 500 and 501 in this case.
    interface CopyPrepareReq extends Request<CopyPrepareAck> { sceneId: number; line: number; id: number }
    // The flag is named isScuccess in the interface and in the schema line alike, so read it under
    // exactly that name. The two nested fields stay optional whatever the flag holds; the type
    // does not link them, so a true flag does not remove the need for undefined checks.
    interface CopyPrepareAck extends Message { isScuccess: boolean; goodsChanges?: Goods; sceneCopyInfo?: SceneCopyInfo }
    // Repeats sceneId, line and id from CopyPrepareReq but places transferId before id. Since all
    // of them are numbers, a helper that passes values by position for both requests could put id
    // into transferId without a compile error. Fill the fields by name.
    interface CopyReadyReq extends Request<CopyReadyAck> { sceneId: number; line: number; transferId: number; id: number; objType: number }
    // Unlike CopyPrepareAck, this reply has no success flag. fightId is declared as present, while
    // goods may be undefined and needs a check before use.
    interface CopyReadyAck extends Message { goods?: Goods; fightId: number }
    interface CopyEndReq extends Request<CopyEndAck> {}
    // awards is one optional Goods here, but PersonalBossEndNtf, GuildPersonalBossEndNtf and
    // PersonalCopyFightEndNtf declare awards as Item[]. The shared name hides two forms: this one
    // needs an undefined check, the others need a loop.
    interface CopyEndAck extends Message { result: number; awards?: Goods }
    interface CopyListReq extends Request<CopyListAck> {}
    interface CopyListAck extends Message {}
    interface CopyLinesReq extends Request<CopyLinesAck> {}
    interface CopyLinesAck extends Message {}
    interface MaincityBattleAwardReq extends Request<MaincityBattleAwardAck> {}
    interface MaincityBattleAwardAck extends Message {}
    // Has the same two fields as LostTowerFightEndNtf and EscortFightEndNtf, so one handler typed
    // on this shape can take all three. result is a bare number and the type lists no permitted
    // values, so do not treat it as a boolean.
    interface MultiplayerCopyFightEndNtf extends Message { result: number; goodsChanges?: Goods }
    interface MultiplayerCopyHelpRewardNtf extends Message {}
    // leftTime ends without an s here, while ExpCopyInfo and GoldCopyInfo have leftTimes. They are
    // separate fields of separate messages, and the near match is easy to mistype when copying
    // code between handlers.
    interface MultiplayerCopyStartTimeNtf extends Message { userId: number; leftTime: number }
    // Carries goods but no result or totals, while ExpCopyFightEndNtf and GoldCopyFightEndNtf
    // carry totals but no goods. The three branches of SceneCopyInfo therefore have end messages
    // of three different shapes, and a shared handler has to branch.
    interface ResourceCopyFightEndNtf extends Message { goodsChanges?: Goods }
    interface ExpCopyFightEndNtf extends Message { killMonsterNum: number; expNum: number }
    // attackNum and goldNum are declared with the same marks as in GoldCopyInfo, the first plain
    // and the second :d, so values from the two types can be compared without conversion.
    interface GoldCopyFightEndNtf extends Message { attackNum: number; goldNum: number }
    interface LostTowerFightEndNtf extends Message { result: number; goodsChanges?: Goods }
    // Requests without fields differ for the compiler only through their reply type, and where the
    // replies are empty as well, as with ArenaLoadReq and ArenaBeginReq, they do not differ at
    // all. Using the wrong one compiles; the ids, 1050 and 1054, are what distinguish them.
    interface ArenaLoadReq extends Request<ArenaLoadAck> {}
    interface ArenaLoadAck extends Message {}
    interface ArenaGetUserReq extends Request<ArenaGetUserAck> {}
    interface ArenaGetUserAck extends Message {}
    interface ArenaBeginReq extends Request<ArenaBeginAck> {}
    interface ArenaBeginAck extends Message {}
    // ArenaBeginReq (1054) is typed to ArenaBeginAck (1055). This message has the next id, 1056,
    // but no request names it as a reply, so it has to be handled under its own name and not as
    // the outcome of the request.
    interface ArenaEndNtf extends Message {}
    interface ArenaLoadRecordReq extends Request<ArenaLoadRecordAck> {}
    interface ArenaLoadRecordAck extends Message {}
    // The spelling AddChallengNum is shared by the interface, the MessageClasses key and the
    // schema line. These three are joined by name alone, so a rename has to change them together,
    // for the request (1059) and for the reply (1060).
    interface AddChallengNumReq extends Request<AddChallengNumAck> {}
    interface AddChallengNumAck extends Message {}
    interface ClearArenaRandomTimeReq extends Request<ClearArenaRandomTimeAck> {}
    interface ClearArenaRandomTimeAck extends Message {}
    interface LadderMatchReq extends Request<LadderMatchAck> {}
    interface LadderMatchAck extends Message {}
    interface LadderFightListReq extends Request<LadderFightListAck> {}
    interface LadderFightListAck extends Message {}
    // Not the reply to LadderMatchReq: that is LadderMatchAck, 1103, while this is 1106. Neither
    // has fields, so a handler registered with the wrong one of the two types still compiles.
    interface LadderMatchNtf extends Message {}
    interface LadderFightEndNtf extends Message {}
    interface SetCopyTeamReq extends Request<SetCopyTeamAck> {}
    interface SetCopyTeamAck extends Message {}
    interface ActivityCopyLoadReq extends Request<ActivityCopyLoadAck> {}
    interface ActivityCopyLoadAck extends Message {}
    // The end of the copy and the end of a wave are separate messages, 1306 and 1307, and
    // TreasureCopy has the same split at 1314 and 1315. As neither carries fields, a handler
    // learns which event it has from the message name, not from the content.
    interface MineCopyEndNtf extends Message {}
    interface MineCopyWaveEndNtf extends Message {}
    interface CellarCopyRollingReq extends Request<CellarCopyRollingAck> {}
    interface CellarCopyRollingAck extends Message {}
    interface TreasureCopySweepReq extends Request<TreasureCopySweepAck> {}
    interface TreasureCopySweepAck extends Message {}
    interface TreasureCopyEndNtf extends Message {}
    interface TreasureCopyWaveEndNtf extends Message {}
    // Adds cellarCopyInfo to the shape of MultiplayerCopyFightEndNtf, so it can be passed to a
    // handler written for that one, which then ignores the extra field. Both nested fields may be
    // undefined whatever result holds.
    interface CellarCopyEndNtf extends Message { result: number; cellarCopyInfo?: CellarCopyInfo; goodsChanges?: Goods }
    // Extends Message instead of Request, so no reply type can be derived from it.
    // CellarCopyRightFightAsk has the following id, 1318, but the connection between the two rests
    // on name and number, not on the type system.
    interface CellarCopyRightFightReq extends Message {}
    interface CellarCopyRightFightAsk extends Message {}
    // TreasureCopySweepReq is a Request with a typed reply, while this sweep is a plain Message. A
    // helper whose parameter relies on the reply type of Request cannot treat the two alike.
    interface CellarCopySweepReq extends Message {}
    interface CellarCopySweepAsk extends Message {}
    // combat has the :d mark, just as SceneUserInfo.combat does, while result and floor are plain.
    // A mark applies to one field on one schema line, so it has to be written again wherever the
    // same quantity appears.
    interface LadderTowerFightEndNtf extends Message { result: number; floor: number; combat: number; goodsChanges?: Goods }
    interface EscortAttackNtf extends Message {}
    // The goods are not read from this message, 3109, which declares no fields. result and
    // goodsChanges are on EscortFightEndNtf, which has the next id, 3110.
    interface EscortFightEndRewardNtf extends Message {}
    interface EscortFightEndNtf extends Message { result: number; goodsChanges?: Goods }
    interface EscortBuyNumberReq extends Request<EscortBuyNumberAck> {}
    interface EscortBuyNumberAck extends Message {}
    interface EscortGetEscortConfigReq extends Request<EscortGetEscortConfigAck> {}
    interface EscortGetEscortConfigAck extends Message {}
    interface EscortStatusChangeNtf extends Message {}
    // enemy is a ChampionUserInfo, whereas MultiplayerBossFightEndNtf.lastKill is a BriefUserInfo
    // and scene objects use SceneUserInfo. Three declared types describe a user in this schema, so
    // a shared user view needs a mapping for each. enemy can also be undefined.
    interface ChampionFightEndNtf extends Message { result: number; goodsChanges?: Goods; enemy?: ChampionUserInfo }
    // Ids in this stretch are not grouped by prefix. WorldBoss, MultiBoss, OntimeBoss and
    // TopKnifeBoss messages alternate between 4101 and 4125; for example 4108 is WorldBossEndNtf,
    // 4109 MultiBossEnterReq and 4118 WorldBossRecoverConfReq. A range check on the id cannot
    // separate one from another, so select by name.
    interface WorldBossLoadReq extends Message {}
    interface WorldBossLoadAsk extends Message {}
    interface MultiBossStartNtf extends Message {}
    interface WorldBossUserDieNtf extends Message {}
    interface WorldBossEndNtf extends Message {}
    interface MultiBossEnterReq extends Message {}
    // One of five messages whose names end in Ask. None of them is named as a reply by a Request,
    // whereas the messages ending in Ack are. Code that finds replies by the ending Ack will pass
    // over this one.
    interface MultiBossEnterAsk extends Message {}
    interface MultiBossEndNtf extends Message {}
    // The name starts with MutiBoss, without the l of the MultiBoss names around it, so a text
    // search or prefix test for MultiBoss misses this request and its reply. Use the name exactly
    // as written when looking up the class.
    interface MutiBossCoolTimeReq extends Request<MutiBossCoolTimeAck> {}
    interface MutiBossCoolTimeAck extends Message {}
    interface OntimeBossStartNtf extends Message {}
    interface OntimeBossEndNtf extends Message {}
    interface OntimeBossKillNtf extends Message {}
    // Several messages have similar names: this one is 4117, NotifyGuildFightBossHpNtf 4237,
    // BattleBossHpNtf 9040 and NotifyBossHpNowNtf 9106. Each has its own id and class entry, so a
    // handler for one is not a handler for the others.
    interface NotifyBossHpNtf extends Message {}
    interface WorldBossRecoverConfReq extends Request<WorldBossRecoverConfAck> {}
    interface WorldBossRecoverConfAck extends Message {}
    interface WorldBossRankConfReq extends Request<WorldBossRankConfAck> {}
    interface WorldBossRankConfAck extends Message {}
    interface MultiBossKillNtf extends Message {}
    interface TopKnifeBossStartNtf extends Message {}
    interface OntimeBossLoadReq extends Message {}
    // Follows OntimeBossLoadReq by id, 4125 after 4124, but that request extends Message and names
    // no reply. To the type system this is a notification and not the result of a request, unlike
    // most Load messages here, which have an Ack.
    interface OntimeBossLoadNtf extends Message {}
    // The schema writes this field as awards:*Item, where the star makes a list and the name after
    // it gives the element type. By its type the list is always present, so the case without
    // awards is tested by length, not by undefined.
    interface PersonalBossEndNtf extends Message { result: number; awards: Item[] }
    // Has the same shape as PersonalBossEndNtf and PersonalCopyFightEndNtf. The ids 4126, 4131 and
    // 4140 are the difference, so if one function handles all three, pass it the message name when
    // the source matters.
    interface GuildPersonalBossEndNtf extends Message { result: number; awards: Item[] }
    interface GuildPersonalBossSweepReq extends Request<GuildPersonalBossSweepAck> {}
    interface GuildPersonalBossSweepAck extends Message {}
    interface PersonalCopyFightEndNtf extends Message { result: number; awards: Item[] }
    interface GuildFightEndNtf extends Message {}
    interface GuildFightEnterReq extends Request<GuildFightEnterAck> {}
    interface GuildFightEnterAck extends Message {}
    interface NotifyGuildFightBossHpNtf extends Message {}
    interface GuildFightRankConfReq extends Request<GuildFightRankConfAck> {}
    interface GuildFightRankConfAck extends Message {}
    // Two messages mark the end here: GuildFightEndNtf (4233), which has no fields, and this one
    // (4240), which holds the guild id and the goods. Code that needs the goods must wait for this
    // message, not for the first.
    interface GuildFightEndRewardNtf extends Message { corvaskGuildId: number; goodsChanges?: Goods }
    // isFull and count are declared exactly as in FightUserDieNtf (9134), so both fit one handler.
    // MineUserDieNtf also has isFull but calls its number awardCount, so it does not fit without a
    // mapping.
    interface GuildBigBossUserDieNtf extends Message { isFull: boolean; count: number }
    interface GuildBigBossFightEndNtf extends Message {}
    // ranks is RankInfo[] here but FightRankInfo[] in GuildBigBossLoadFightInfoAck. The same field
    // name covers two element types, so a rank view shared by both needs a conversion or a union
    // type. Of the scalars, totalScore has the :d mark and isAssist the :b mark for boolean.
    interface GuildBigBossEndRewardNtf extends Message { goodsChanges?: Goods; ranks: RankInfo[]; totalScore: number; isAssist: boolean }
    interface GuildBigBossStartNtf extends Message {}
    interface GuildBigBossEndNtf extends Message {}
    // fightType sits beside info, not inside it, so it can be read even when the optional info is
    // undefined. Decide on fightType first, then check info before using its content.
    interface FightKillBroadCastNtf extends Message { info?: KillBroadCastInfo; fightType: number }
    // winGuildId is on this message, 4571. FsGuildMergeFightEndNtf, 9137, differs in name by the
    // prefix alone and has no such field, so check which of the two a handler is registered for.
    interface GuildMergeFightEndNtf extends Message { winGuildId: number }
    interface CopyTransferInfoReq extends Request<CopyTransferInfoAck> {}
    // LastMainSceneId starts with a capital letter, unlike the other field names in this schema.
    // Property names are case sensitive, so a formatter or helper that lowers the first letter
    // would break the match between this interface and the schema line.
    interface CopyTransferInfoAck extends Message { LastMainSceneId: number }
    interface ChangeFightModeReq extends Request<ChangeFightModeAck> {}
    interface ChangeFightModeAck extends Message {}
    interface ChangeFightModeNtf extends Message {}
    interface TopKnifeLoadReq extends Request<TopKnifeLoadAck> {}
    interface TopKnifeLoadAck extends Message {}
    interface TopKnifeEnterReq extends Request<TopKnifeEnterAck> {}
    interface TopKnifeEnterAck extends Message {}
    // Extends plain Message, while TopKnifeEnterReq before it and TopKnifeRecoverReq after it are
    // Requests. The next id, 5105, belongs to TopKnifeFightResultNtf, so no Ack exists for this
    // name and no reply can be derived from the type.
    interface TopKnifeChallengeReq extends Message {}
    interface TopKnifeFightResultNtf extends Message {}
    interface TopKnifeRecoverReq extends Request<TopKnifeRecoverAck> {}
    interface TopKnifeRecoverAck extends Message {}
    interface TopKnifeBuyReq extends Request<TopKnifeBuyAck> {}
    interface TopKnifeBuyAck extends Message {}
    interface TopKnifeStartNtf extends Message {}
    interface NotifyTopKnifeHpNtf extends Message {}
    interface TopKnifeUserDieNtf extends Message {}
    interface TopKnifeRankAwardNtf extends Message {}
    interface TopKnifeKillAwardNtf extends Message {}
    // Of the three award messages numbered 5113 to 5115, this is the one that declares
    // goodsChanges. The rank and kill versions have no fields, so a handler shared by the three
    // must cope with goods being absent.
    interface TopKnifeJoinAwardNtf extends Message { goodsChanges?: Goods }
    interface TopKnifeBossEndNtf extends Message {}
    interface TopKnifeRecoverConfReq extends Request<TopKnifeRecoverConfAck> {}
    interface TopKnifeRecoverConfAck extends Message {}
    interface TopKnifeRankConfReq extends Request<TopKnifeRankConfAck> {}
    interface TopKnifeRankConfAck extends Message {}
    interface TopKnifeHegemonyAwardReq extends Request<TopKnifeHegemonyAwardAck> {}
    interface TopKnifeHegemonyAwardAck extends Message {}
    interface CorvaskDragonCoinNtf extends Message { addNum: number; todayTotal: number }
    // win and isLeaguge read like flags but are typed number, so comparing them with true does not
    // compile. TrigramsCopyEndNtf.status, by contrast, is a real boolean with the :b mark. Do not
    // move a condition from one handler to the other unchanged.
    interface MineEndNtf extends Message { win: number; isLeaguge: number }
    interface MineBattleOuterEndReq extends Request<MineBattleOuterEndAck> {}
    interface MineBattleOuterEndAck extends Message {}
    interface MineBattleInnerStartReq extends Request<MineBattleInnerStartAck> {}
    interface MineBattleInnerStartAck extends Message {}
    interface MineBattleInnerEndReq extends Request<MineBattleInnerEndAck> {}
    interface MineBattleInnerEndAck extends Message {}
    interface MineBattleClearAttackCDReq extends Request<MineBattleClearAttackCDAck> {}
    interface MineBattleClearAttackCDAck extends Message {}
    interface MineBattleOuterRankReq extends Request<MineBattleOuterRankAck> {}
    interface MineBattleOuterRankAck extends Message {}
    interface MineBattleGuardGateReq extends Request<MineBattleGuardGateAck> {}
    interface MineBattleGuardGateAck extends Message {}
    interface MineBattleWinnerListReq extends Request<MineBattleWinnerListAck> {}
    interface MineBattleWinnerListAck extends Message {}
    interface MineBattleWorshipReq extends Request<MineBattleWorshipAck> {}
    interface MineBattleWorshipAck extends Message {}
    interface MineBattleDebugAddBattleReq extends Request<MineBattleDebugAddBattleAck> {}
    interface MineBattleDebugAddBattleAck extends Message {}
    interface MineBattleDebugClearBattleReq extends Request<MineBattleDebugClearBattleAck> {}
    interface MineBattleDebugClearBattleAck extends Message {}
    interface MineBattleOuterWaveEndNtf extends Message {}
    // Three messages share the stem MineBattleInnerEnd: the request 5977, its reply 5978 and this
    // notification 5994. The notification is not linked to the request by type, so code that
    // already deals with the reply still needs a separate handler here.
    interface MineBattleInnerEndNtf extends Message {}
    // The stem is MineBattleOut, while the request and its reply use MineBattleOuterEnd. Building
    // the notification's name from the request's name by swapping the ending therefore gives
    // MineBattleOuterEndNtf, which this schema does not have.
    interface MineBattleOutEndNtf extends Message {}
    interface MineUserDieNtf extends Message { isFull: boolean; awardCount: number }
    // Both times are plain numbers in the schema, whereas BuffInfo.ts and the values of
    // skillNextUseAt are marked with d. The number type says nothing about units, so establish
    // them before calculating with values from different messages.
    interface MineFightStartTimeNtf extends Message { startTime: number; lastMassTime: number }
    interface TrigramsCopyEndNtf extends Message { status: boolean; goodsChanges?: Goods }
    // Has the same skillId field as SkillLvUpReq, and the two replies are alike as well, so the
    // compiler treats the requests as interchangeable. The ids differ, 6560 to unlock and 6562 to
    // level up, so choosing the wrong class sends another command without a type error.
    interface SkillUnLockReq extends Request<SkillUnLockAck> { skillId: number }
    // skill and goodsChanges are optional independently of each other, so apply each one only if
    // it is present. SkillLvUpAck has the same shape, which lets one routine process both replies.
    interface SkillUnLockAck extends Message { skill?: SkillItem; goodsChanges?: Goods }
    interface SkillLvUpReq extends Request<SkillLvUpAck> { skillId: number }
    interface SkillLvUpAck extends Message { skill?: SkillItem; goodsChanges?: Goods }
    interface SkillLoadReq extends Request<SkillLoadAck> {}
    interface SkillLoadAck extends Message {}
    // Items come in four separate lists, dropItemsJoin, dropItemsTime, dropItemsKill and
    // dropItemsRank, next to goodsChanges; a view that reads one list misses the rest. rank and
    // ranks differ by one letter: rank is a single optional RankInfo, ranks is an array of them.
    interface MultiplayerBossFightEndNtf extends Message { goodsChanges?: Goods; dropItemsJoin: Item[]; dropItemsTime: Item[]; dropItemsKill: Item[]; lastKill?: BriefUserInfo; dropItemsRank: Item[]; ranks: RankInfo[]; rank?: RankInfo; totalScore: number }
    // The field is goodsChange, singular, while the neighbouring end message uses goodsChanges.
    // Reading the plural name on untyped data gives undefined, which looks the same as a message
    // without goods.
    interface FightingBossTimeRewardNtf extends Message { goodsChange?: Goods }
    // Entering objects arrive as full SceneObjInfo records, while later changes such as
    // SceneMoveNtf or PropChangeNtf carry only an objId and the changed values. A store keyed by
    // objId must be filled from here first, and updates for an unknown objId have nothing to apply
    // to.
    interface SceneEnterNtf extends Message { objs: SceneObjInfo[] }
    interface SceneLeaveNtf extends Message { leaveObjs: SceneLeaveObj[] }
    // Has the same fields in the same order as SceneMoveNtf, so the ids, 9003 and 9004, are the
    // difference between them. dir stands before x and y here but after y in SceneJumpNtf and
    // SceneJoinFightReq; with three numbers in a row, passing by position would mix them up
    // silently.
    interface SceneMoveRpt extends Message { objId: number; dir: number; x: number; y: number; moveAction: number }
    interface SceneMoveNtf extends Message { objId: number; dir: number; x: number; y: number; moveAction: number }
    interface AttackRpt extends Message { attackerId: number; skillId: number; dir: number; objIds: number[]; linkNum: number }
    // Consists of the AttackRpt fields plus psvSkillIds at the end. An AttackNtf is therefore
    // accepted where an AttackRpt is expected, but not the reverse, because the extra list would
    // be missing.
    interface AttackNtf extends Message { attackerId: number; skillId: number; dir: number; objIds: number[]; linkNum: number; psvSkillIds: number[] }
    // One message can remove several buffs, deliver one buff and change hp for several targets.
    // Order matters if a deletion and buff share the same targetId and idx: deleting first leaves
    // the new buff in place, while deleting last removes it again. The type does not state the
    // order, so keep it deliberate in the handler.
    interface ChangeBuffNtf extends Message { deleteBuffInfos: DeletedBuffInfo[]; buff?: BuffInfo; buffHpChangeInfos: BuffHpChangeInfo[] }
    // attackerId, skillId and linkNum also appear in AttackNtf and can be used to match an effect
    // to its attack. Nothing ties hurts to the length or order of AttackNtf.objIds, so pair the
    // entries by HurtInfo.objId and not by index.
    interface AttackEffectNtf extends Message { attackerId: number; skillId: number; linkNum: number; suckBlood: number; hurts: HurtInfo[] }
    // Each field is required by the type, including x, y, dir and heroIdx, so a value must be
    // chosen for them whichever reviveType is used. The type does not tell which of them matter
    // for a given reviveType.
    interface SceneJoinFightReq extends Request<SceneJoinFightAck> { reviveType: number; x: number; y: number; dir: number; heroIdx: number }
    interface SceneJoinFightAck extends Message { goodsChanges?: Goods; sceneId: number }
    interface BuffHpChangeNtf extends Message { buffHpChangeInfos: BuffHpChangeInfo[] }
    interface NotifyLeaveFightNtf extends Message { fightType: number }
    // Using the skill (9013) and asking about its cooldown (9015) are two requests, and
    // UseArtifactAnimalKillReq and its cooldown request follow the same pattern at 9017 and 9019.
    // The Use reply has no fields, so it cannot supply a cooldown value.
    interface UseKingRingSkillReq extends Request<UseKingRingSkillAck> {}
    interface UseKingRingSkillAck extends Message {}
    interface GetRecoverKingRingSkillCDReq extends Request<GetRecoverKingRingSkillCDAck> {}
    interface GetRecoverKingRingSkillCDAck extends Message {}
    interface UseArtifactAnimalKillReq extends Request<UseArtifactAnimalKillAck> {}
    interface UseArtifactAnimalKillAck extends Message {}
    interface GetRecoverArtifactAnimalSkillCDReq extends Request<GetRecoverArtifactAnimalSkillCDAck> {}
    interface GetRecoverArtifactAnimalSkillCDAck extends Message {}
    interface WearArtifactAnimalReq extends Request<WearArtifactAnimalAck> {}
    interface WearArtifactAnimalAck extends Message {}
    interface CurrWearArtifactAnimalReq extends Request<CurrWearArtifactAnimalAck> {}
    interface CurrWearArtifactAnimalAck extends Message {}
    interface GuidBufflistReq extends Request<GuidBufflistAck> {}
    interface GuidBufflistAck extends Message {}
    // Contains dir, which SceneJumpRpt lacks, so the report cannot stand in for the notification.
    // The ids are also not in the order used for moves: here the notification is 9027 and the
    // report 9029, with LockTargetNtf between them, while SceneMoveRpt directly precedes
    // SceneMoveNtf.
    interface SceneJumpNtf extends Message { objId: number; x: number; y: number; dir: number }
    // lockObjId comes before objId, and both are numbers, so exchanging them compiles. Take the
    // two by name, and do not assume that the first id in a message is always objId.
    interface LockTargetNtf extends Message { lockObjId: number; objId: number }
    interface SceneJumpRpt extends Message { objId: number; x: number; y: number }
    interface GetBattleHurtInfoReq extends Request<GetBattleHurtInfoAck> {}
    interface GetBattleHurtInfoAck extends Message {}
    interface GetBattleFightingReq extends Request<GetBattleFightingAck> {}
    interface GetBattleFightingAck extends Message {}
    interface GetBattleWaitQReq extends Request<GetBattleWaitQAck> {}
    interface GetBattleWaitQAck extends Message {}
    interface BattleRankNtf extends Message {}
    interface BattleReviveNtf extends Message {}
    interface GetBattleBossHpReq extends Request<GetBattleBossHpAck> {}
    interface GetBattleBossHpAck extends Message {}
    interface BattleBossHpNtf extends Message {}
    interface FightBuyBuffReq extends Request<FightBuyBuffAck> {}
    interface FightBuyBuffAck extends Message {}
    interface AttackOutNtf extends Message {}
    // Identifies the attack by attackerId and skillId only. linkNum, which AttackNtf and
    // AttackEffectNtf have, is absent, so this message cannot tell apart two attacks that differ
    // in linkNum alone.
    interface AttackEndNtf extends Message { attackerId: number; skillId: number }
    interface PsvSkillNtf extends Message {}
    // objIds lets one request name several items. The reply has no fields, so it does not report
    // which of them were picked up, and a caller cannot work out a partial result from it.
    // robotObjId is declared as required.
    interface PickupDropItemReq extends Request<PickupDropItemAck> { objIds: number[]; robotObjId: number }
    interface PickupDropItemAck extends Message {}
    interface SnowLotusUseRpt extends Message {}
    interface GuildWineDrinkReq extends Request<GuildWineDrinkAck> {}
    interface GuildWineDrinkAck extends Message {}
    interface GuildWineDrinkNtf extends Message {}
    interface GuildWineEndNtf extends Message {}
    interface GuildWineSecondAwardNtf extends Message {}
    interface HeroTransformNtf extends Message {}
    interface MultiBossLoadFightingInfoReq extends Request<MultiBossLoadFightingInfoAck> {}
    interface MultiBossLoadFightingInfoAck extends Message {}
    // A plain Message whose counterpart ends in Ask, while the OntimeBoss, GuildBigBoss,
    // GuildFight and TopKnife versions of BuyBuffReq are Requests with an Ack. A shared purchase
    // function based on the reply type has to treat this one separately.
    interface MultiBossBuyBuffReq extends Message {}
    interface MultiBossBuyBuffAsk extends Message {}
    interface OntimeBossLoadFightingInfoReq extends Request<OntimeBossLoadFightingInfoAck> {}
    interface OntimeBossLoadFightingInfoAck extends Message {}
    interface OntimeBossBuyBuffReq extends Request<OntimeBossBuyBuffAck> {}
    interface OntimeBossBuyBuffAck extends Message {}
    interface GuildBigBossBuyBuffReq extends Request<GuildBigBossBuyBuffAck> {}
    interface GuildBigBossBuyBuffAck extends Message {}
    interface GuildFightBuyBuffReq extends Request<GuildFightBuyBuffAck> {}
    interface GuildFightBuyBuffAck extends Message {}
    interface GuildFightLoadFightingInfoReq extends Request<GuildFightLoadFightingInfoAck> {}
    interface GuildFightLoadFightingInfoAck extends Message { scores: GuildFightScores[]; ranks: FightRankInfo[] }
    interface FightCurrentBuffIdReq extends Request<FightCurrentBuffIdAck> {}
    interface FightCurrentBuffIdAck extends Message {}
    // Repeats scores and ranks from GuildFightLoadFightingInfoAck and adds changeType, so it fits
    // any function that accepts the Ack. The state loaded by request and the state received later
    // can go through the same update routine.
    interface GuildFightingInfoNtf extends Message { scores: GuildFightScores[]; ranks: FightRankInfo[]; changeType: number }
    interface TopKnifeLoadFightingInfoReq extends Request<TopKnifeLoadFightingInfoAck> {}
    interface TopKnifeLoadFightingInfoAck extends Message {}
    interface TopKnifeBuyBuffReq extends Request<TopKnifeBuyBuffAck> {}
    interface TopKnifeBuyBuffAck extends Message {}
    interface BuyregularReq extends Request<BuyregularAck> {}
    interface BuyregularAck extends Message {}
    interface OntimeTopKnifeLoadFightingInfoReq extends Message {}
    // Three requests have nearly the same name: TopKnifeLoadFightingInfoReq (9094),
    // OntimeTopKnifeLoadFightingInfoReq (9100) and this one (9101). The first is a Request with a
    // typed reply; the other two are plain Messages.
    interface TopKnifeLoadFightingReq extends Message {}
    interface GuildBigBossLoadFightInfoReq extends Request<GuildBigBossLoadFightInfoAck> {}
    interface GuildBigBossLoadFightInfoAck extends Message { ranks: FightRankInfo[] }
    interface EnterSkillClashNtf extends Message {}
    interface LeaveSkillClashNtf extends Message {}
    interface NotifyBossHpNowNtf extends Message {}
    interface OldGuildBossLoadFightInfoReq extends Request<OldGuildBossLoadFightInfoAck> {}
    interface OldGuildBossLoadFightInfoAck extends Message {}
    interface GetRecoverBuffInfoReq extends Request<GetRecoverBuffInfoAck> {}
    interface GetRecoverBuffInfoAck extends Message {}
    // Has addHp and showHp but no field named hp, while the shield has both addShieldHp and
    // shieldHp. Do not copy the handling of one to the other. Every amount is marked :d; only
    // objId is plain.
    interface NotifyPlayerHpNowNtf extends Message { objId: number; addHp: number; showHp: number; addMp: number; addShieldHp: number; shieldHp: number }
    interface BuyHpBuffReq extends Request<BuyHpBuffAck> {}
    interface BuyHpBuffAck extends Message {}
    interface EnterRecoverAreaReq extends Request<EnterRecoverAreaAck> {}
    interface EnterRecoverAreaAck extends Message {}
    interface PlayerLeaveRecoverAreaNtf extends Message {}
    interface GuildWineCDReq extends Request<GuildWineCDAck> {}
    interface GuildWineCDAck extends Message {}
    // Begins a set of five messages: query and reply, purchase and reply, then a change
    // notification, numbered 9119 to 9123. The Statue messages repeat that layout from 9138 to
    // 9142, so a change to the flow of one set probably has a counterpart in the other.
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
    // tortoisesIds holds ids and TortoiseReachEndInfoNtf.tortoiseIdxs holds idx values, yet both
    // are number[]. Comparing or merging the two lists compiles, so check that both sides use the
    // same kind of number first.
    interface TortoiseFightInfoNtf extends Message { countDown: number; tortoisesIds: number[]; racing: boolean }
    interface GuildWildLoadFightInfoReq extends Request<GuildWildLoadFightInfoAck> {}
    interface GuildWildLoadFightInfoAck extends Message {}
    interface GuildWildUserKillHurtChangeNtf extends Message {}
    interface FightUserDieNtf extends Message { isFull: boolean; count: number }
    interface GuildMergeFightLoadFightingInfoReq extends Message {}
    // Takes the id after GuildMergeFightLoadFightingInfoReq, 9136 after 9135. That request extends
    // Message and names no reply, so guilds and remainTime are received through this
    // notification's own handler and not through a typed request result.
    interface GuildMergeFightNtf extends Message { guilds: GuildMergeInfo[]; remainTime: number }
    interface FsGuildMergeFightEndNtf extends Message {}
    interface FightStatueCurrentBuffIdReq extends Request<FightStatueCurrentBuffIdAck> {}
    interface FightStatueCurrentBuffIdAck extends Message {}
    interface FightBuyStatueBuffReq extends Request<FightBuyStatueBuffAck> {}
    interface FightBuyStatueBuffAck extends Message {}
    interface FightStatueBuffChangeNtf extends Message {}
    // killUserName has the :s mark for string and comes without a user id. It can be displayed,
    // but it cannot be matched against SceneUserInfo.userId.
    interface GuildFightStatueDieNtf extends Message { objId: number; cd: number; score: number; killUserName: string }
    interface FightCurrentDieStatueInfoReq extends Request<FightCurrentDieStatueInfoAck> {}
    interface FightCurrentDieStatueInfoAck extends Message {}
    interface TortoiseUserJumpRpt extends Message {}
    interface TortoiseReachEndInfoNtf extends Message { objId: number; tortoiseIdxs: number[] }
    interface FightDebugActorInfoNtf extends Message {}
    interface EscortBuyBuffReq extends Request<EscortBuyBuffAck> {}
    interface EscortBuyBuffAck extends Message {}
    interface EscortUserDieNtf extends Message {}
    interface EscortNotifyDropChangeNtf extends Message {}
    interface EscortKickUserNtf extends Message {}
    interface FightPKTypeChangeReq extends Request<FightPKTypeChangeAck> {}
    interface FightPKTypeChangeAck extends Message {}
    interface FightLoadAssistListInfoReq extends Request<FightLoadAssistListInfoAck> {}
    interface FightLoadAssistListInfoAck extends Message {}
    interface FightAssistUserReq extends Request<FightAssistUserAck> {}
    interface FightAssistUserAck extends Message {}
    interface FightAssistUserNtf extends Message {}
    interface FightLoadAssistRankInfoReq extends Request<FightLoadAssistRankInfoAck> {}
    interface FightLoadAssistRankInfoAck extends Message {}
    interface FightAssistKillNtf extends Message {}
    interface FightNotifyPKStatusChangeNtf extends Message {}
    interface NotifyPlayerHpNowAndMaxNtf extends Message {}
    interface UseArmPetSkillReq extends Request<UseArmPetSkillAck> {}
    interface UseArmPetSkillAck extends Message {}
    interface ArmPetTransformNtf extends Message {}
    // ranks uses FightRankInfo, as do GuildFightLoadFightingInfoAck, GuildFightingInfoNtf and
    // GuildBigBossLoadFightInfoAck, so those lists can share one view. The lists typed RankInfo in
    // the end messages cannot be assumed to fit it.
    interface FightingDmageRankNtf extends Message { ranks: FightRankInfo[] }
    interface PreciousBossUserKillHurtChangeNtf extends Message {}
    interface PreciousBossEndNtf extends Message {}
    interface PreciousBossLoadFightingInfoReq extends Request<PreciousBossLoadFightingInfoAck> {}
    interface PreciousBossLoadFightingInfoAck extends Message {}
    interface MassMemberReq extends Request<MassMemberAck> {}
    interface MassMemberAck extends Message {}
    interface ExpCopyStartNtf extends Message {}
    interface ExpCopyBuyExpBuffReq extends Request<ExpCopyBuyExpBuffAck> {}
    interface ExpCopyBuyExpBuffAck extends Message {}
    interface ExpCopyStateNtf extends Message {}
    // Like the other six messages ending in Rpt, this extends Message and names no reply. The
    // types therefore give the sender nothing to wait for, and confirmation cannot be derived from
    // the message class.
    interface ExpCopyExitRpt extends Message {}
    interface MultiplayerBossLoadFightInfoReq extends Request<MultiplayerBossLoadFightInfoAck> {}
    interface MultiplayerBossLoadFightInfoAck extends Message {}
    interface BeastTotemUsersDamageNtf extends Message {}
    interface BeastTotemMonHpNtf extends Message {}
    interface KillDropItemsNtf extends Message {}
    interface RefreshBossPushNtf extends Message { refreshId: number }
    // The schema mark :%d gives a Map with numeric keys and values. Loop over the entries that
    // arrived instead of reading a fixed set of keys: get returns undefined for a missing key, and
    // arithmetic on undefined gives NaN, which then spreads through later calculations.
    interface PropChangeNtf extends Message { objId: number; props: Map<number, number> }
    // DisplayNtf is used here as a nested type in spite of its ending. SceneUserInfo.display has
    // the same type, so the value can replace that field for the object named by objId, after a
    // check that display is not undefined.
    interface DisplayChangeNtf extends Message { objId: number; display?: DisplayNtf }
    // Marked :%s, so the map's values are strings, unlike the numeric maps of PropChangeNtf and
    // SceneUserInfo. One message can cover several monsters; the owner is the string value, not an
    // id.
    interface FSMonsterOwnerNtf extends Message { monsterOwner: Map<number, string> }
    interface FSBossStatusNtf extends Message { bossinfos: FSBossInfo[] }
    // Carries one optional FSBossInfo in bossinfo, while FSBossStatusNtf carries an array in
    // bossinfos. Both use the same element type, so the single entry can be merged into the list,
    // but passing it where the array is expected fails to compile.
    interface FSBossStatusUpdateNtf extends Message { bossinfo?: FSBossInfo }
    // The number is called value here, whereas the corresponding field on a scene user is pkValue.
    // Both are plain numbers in the schema. Copying matching property names from this message onto
    // a SceneUserInfo would therefore leave pkValue unchanged.
    interface PkValueChangeNtf extends Message { objId: number; value: number; totalKillPlayer: number }
    interface FSBossDamageRankReq extends Request<FSBossDamageRankAck> {}
    interface FSBossDamageRankAck extends Message {}
    interface FSBossDamageRankNtf extends Message {}
    // isCrontrol is one of two fields starting with is that are typed number; the other is
    // MineEndNtf.isLeaguge. The rest, such as isFull or isRobot, are booleans, so a strict
    // comparison with true works for them but not here.
    interface ChangeControlNtf extends Message { objId: number; isCrontrol: number }
  }
  // Maps each message name to its class type. It stands outside the pb namespace, hence the pb
  // prefix on the type arguments, and merges with further MessageClasses declarations in the same
  // module. Repeating a key is allowed only with an identical type. An entry here creates nothing
  // at run time, and the compiler does not compare these keys with the text in battle, so a name
  // missing from that text goes unnoticed until it is used.
  interface MessageClasses {
    /**
     * The first nineteen entries, down to BuffInfo, are nested types whose schema lines carry no
     * id. They can be looked up by name like the rest, but an id read from a packet cannot lead to
     * them.
     */
    GuildFightScores: MessageClass<pb.GuildFightScores>;
    CellarCopyInfo: MessageClass<pb.CellarCopyInfo>;
    SceneCopyInfo: MessageClass<pb.SceneCopyInfo>;
    ResourceCopyInfo: MessageClass<pb.ResourceCopyInfo>;
    GoldCopyInfo: MessageClass<pb.GoldCopyInfo>;
    ExpCopyInfo: MessageClass<pb.ExpCopyInfo>;
    BuffHpChangeInfo: MessageClass<pb.BuffHpChangeInfo>;
    DeletedBuffInfo: MessageClass<pb.DeletedBuffInfo>;
    HurtInfo: MessageClass<pb.HurtInfo>;
    SceneLeaveObj: MessageClass<pb.SceneLeaveObj>;
    SceneObjInfo: MessageClass<pb.SceneObjInfo>;
    SceneItemInfo: MessageClass<pb.SceneItemInfo>;
    SceneBuildingInfo: MessageClass<pb.SceneBuildingInfo>;
    SceneNpcInfo: MessageClass<pb.SceneNpcInfo>;
    ScenePartnerInfo: MessageClass<pb.ScenePartnerInfo>;
    SceneMonsterInfo: MessageClass<pb.SceneMonsterInfo>;
    SceneHeroInfo: MessageClass<pb.SceneHeroInfo>;
    SceneUserInfo: MessageClass<pb.SceneUserInfo>;
    BuffInfo: MessageClass<pb.BuffInfo>;
    /**
     * From this entry on, the names have an id in the schema, and the ids rise from 119 to 9523.
     * The entries follow the same order as the interfaces and the schema lines, which makes a
     * missing one easy to spot; the order has no effect on the types.
     */
    CopyStartAIRpt: MessageClass<pb.CopyStartAIRpt>;
    BagForceNtf: MessageClass<pb.BagForceNtf>;
    /**
     * An entry is parametrised by one message, so the request and its reply are two independent
     * keys. The pairing is recorded on the interface, through Request<CopyPrepareAck>, and not in
     * this map.
     */
    CopyPrepareReq: MessageClass<pb.CopyPrepareReq>;
    CopyPrepareAck: MessageClass<pb.CopyPrepareAck>;
    CopyReadyReq: MessageClass<pb.CopyReadyReq>;
    CopyReadyAck: MessageClass<pb.CopyReadyAck>;
    CopyEndReq: MessageClass<pb.CopyEndReq>;
    CopyEndAck: MessageClass<pb.CopyEndAck>;
    CopyListReq: MessageClass<pb.CopyListReq>;
    CopyListAck: MessageClass<pb.CopyListAck>;
    CopyLinesReq: MessageClass<pb.CopyLinesReq>;
    CopyLinesAck: MessageClass<pb.CopyLinesAck>;
    MaincityBattleAwardReq: MessageClass<pb.MaincityBattleAwardReq>;
    MaincityBattleAwardAck: MessageClass<pb.MaincityBattleAwardAck>;
    MultiplayerCopyFightEndNtf: MessageClass<pb.MultiplayerCopyFightEndNtf>;
    MultiplayerCopyHelpRewardNtf: MessageClass<pb.MultiplayerCopyHelpRewardNtf>;
    MultiplayerCopyStartTimeNtf: MessageClass<pb.MultiplayerCopyStartTimeNtf>;
    /**
     * Ids are written out for each message, not counted from the position in the list: the entry
     * before this one is 1024 and this one is 1027. Adding or removing a message therefore does
     * not shift the ids of its neighbours.
     */
    ResourceCopyFightEndNtf: MessageClass<pb.ResourceCopyFightEndNtf>;
    ExpCopyFightEndNtf: MessageClass<pb.ExpCopyFightEndNtf>;
    GoldCopyFightEndNtf: MessageClass<pb.GoldCopyFightEndNtf>;
    LostTowerFightEndNtf: MessageClass<pb.LostTowerFightEndNtf>;
    ArenaLoadReq: MessageClass<pb.ArenaLoadReq>;
    ArenaLoadAck: MessageClass<pb.ArenaLoadAck>;
    ArenaGetUserReq: MessageClass<pb.ArenaGetUserReq>;
    ArenaGetUserAck: MessageClass<pb.ArenaGetUserAck>;
    ArenaBeginReq: MessageClass<pb.ArenaBeginReq>;
    ArenaBeginAck: MessageClass<pb.ArenaBeginAck>;
    ArenaEndNtf: MessageClass<pb.ArenaEndNtf>;
    ArenaLoadRecordReq: MessageClass<pb.ArenaLoadRecordReq>;
    ArenaLoadRecordAck: MessageClass<pb.ArenaLoadRecordAck>;
    AddChallengNumReq: MessageClass<pb.AddChallengNumReq>;
    AddChallengNumAck: MessageClass<pb.AddChallengNumAck>;
    ClearArenaRandomTimeReq: MessageClass<pb.ClearArenaRandomTimeReq>;
    ClearArenaRandomTimeAck: MessageClass<pb.ClearArenaRandomTimeAck>;
    LadderMatchReq: MessageClass<pb.LadderMatchReq>;
    LadderMatchAck: MessageClass<pb.LadderMatchAck>;
    LadderFightListReq: MessageClass<pb.LadderFightListReq>;
    LadderFightListAck: MessageClass<pb.LadderFightListAck>;
    LadderMatchNtf: MessageClass<pb.LadderMatchNtf>;
    LadderFightEndNtf: MessageClass<pb.LadderFightEndNtf>;
    SetCopyTeamReq: MessageClass<pb.SetCopyTeamReq>;
    SetCopyTeamAck: MessageClass<pb.SetCopyTeamAck>;
    ActivityCopyLoadReq: MessageClass<pb.ActivityCopyLoadReq>;
    ActivityCopyLoadAck: MessageClass<pb.ActivityCopyLoadAck>;
    MineCopyEndNtf: MessageClass<pb.MineCopyEndNtf>;
    MineCopyWaveEndNtf: MessageClass<pb.MineCopyWaveEndNtf>;
    CellarCopyRollingReq: MessageClass<pb.CellarCopyRollingReq>;
    CellarCopyRollingAck: MessageClass<pb.CellarCopyRollingAck>;
    TreasureCopySweepReq: MessageClass<pb.TreasureCopySweepReq>;
    TreasureCopySweepAck: MessageClass<pb.TreasureCopySweepAck>;
    TreasureCopyEndNtf: MessageClass<pb.TreasureCopyEndNtf>;
    TreasureCopyWaveEndNtf: MessageClass<pb.TreasureCopyWaveEndNtf>;
    CellarCopyEndNtf: MessageClass<pb.CellarCopyEndNtf>;
    CellarCopyRightFightReq: MessageClass<pb.CellarCopyRightFightReq>;
    CellarCopyRightFightAsk: MessageClass<pb.CellarCopyRightFightAsk>;
    CellarCopySweepReq: MessageClass<pb.CellarCopySweepReq>;
    CellarCopySweepAsk: MessageClass<pb.CellarCopySweepAsk>;
    LadderTowerFightEndNtf: MessageClass<pb.LadderTowerFightEndNtf>;
    EscortAttackNtf: MessageClass<pb.EscortAttackNtf>;
    EscortFightEndRewardNtf: MessageClass<pb.EscortFightEndRewardNtf>;
    EscortFightEndNtf: MessageClass<pb.EscortFightEndNtf>;
    EscortBuyNumberReq: MessageClass<pb.EscortBuyNumberReq>;
    EscortBuyNumberAck: MessageClass<pb.EscortBuyNumberAck>;
    EscortGetEscortConfigReq: MessageClass<pb.EscortGetEscortConfigReq>;
    EscortGetEscortConfigAck: MessageClass<pb.EscortGetEscortConfigAck>;
    EscortStatusChangeNtf: MessageClass<pb.EscortStatusChangeNtf>;
    ChampionFightEndNtf: MessageClass<pb.ChampionFightEndNtf>;
    WorldBossLoadReq: MessageClass<pb.WorldBossLoadReq>;
    /**
     * Since the keys are literal names, code that takes keyof MessageClasses is checked at compile
     * time: if a message is renamed or removed, the places that still use the old name stop
     * compiling.
     */
    WorldBossLoadAsk: MessageClass<pb.WorldBossLoadAsk>;
    MultiBossStartNtf: MessageClass<pb.MultiBossStartNtf>;
    WorldBossUserDieNtf: MessageClass<pb.WorldBossUserDieNtf>;
    WorldBossEndNtf: MessageClass<pb.WorldBossEndNtf>;
    MultiBossEnterReq: MessageClass<pb.MultiBossEnterReq>;
    MultiBossEnterAsk: MessageClass<pb.MultiBossEnterAsk>;
    MultiBossEndNtf: MessageClass<pb.MultiBossEndNtf>;
    MutiBossCoolTimeReq: MessageClass<pb.MutiBossCoolTimeReq>;
    MutiBossCoolTimeAck: MessageClass<pb.MutiBossCoolTimeAck>;
    OntimeBossStartNtf: MessageClass<pb.OntimeBossStartNtf>;
    OntimeBossEndNtf: MessageClass<pb.OntimeBossEndNtf>;
    OntimeBossKillNtf: MessageClass<pb.OntimeBossKillNtf>;
    NotifyBossHpNtf: MessageClass<pb.NotifyBossHpNtf>;
    WorldBossRecoverConfReq: MessageClass<pb.WorldBossRecoverConfReq>;
    WorldBossRecoverConfAck: MessageClass<pb.WorldBossRecoverConfAck>;
    WorldBossRankConfReq: MessageClass<pb.WorldBossRankConfReq>;
    WorldBossRankConfAck: MessageClass<pb.WorldBossRankConfAck>;
    MultiBossKillNtf: MessageClass<pb.MultiBossKillNtf>;
    TopKnifeBossStartNtf: MessageClass<pb.TopKnifeBossStartNtf>;
    OntimeBossLoadReq: MessageClass<pb.OntimeBossLoadReq>;
    OntimeBossLoadNtf: MessageClass<pb.OntimeBossLoadNtf>;
    PersonalBossEndNtf: MessageClass<pb.PersonalBossEndNtf>;
    GuildPersonalBossEndNtf: MessageClass<pb.GuildPersonalBossEndNtf>;
    GuildPersonalBossSweepReq: MessageClass<pb.GuildPersonalBossSweepReq>;
    GuildPersonalBossSweepAck: MessageClass<pb.GuildPersonalBossSweepAck>;
    PersonalCopyFightEndNtf: MessageClass<pb.PersonalCopyFightEndNtf>;
    GuildFightEndNtf: MessageClass<pb.GuildFightEndNtf>;
    GuildFightEnterReq: MessageClass<pb.GuildFightEnterReq>;
    GuildFightEnterAck: MessageClass<pb.GuildFightEnterAck>;
    NotifyGuildFightBossHpNtf: MessageClass<pb.NotifyGuildFightBossHpNtf>;
    GuildFightRankConfReq: MessageClass<pb.GuildFightRankConfReq>;
    GuildFightRankConfAck: MessageClass<pb.GuildFightRankConfAck>;
    GuildFightEndRewardNtf: MessageClass<pb.GuildFightEndRewardNtf>;
    GuildBigBossUserDieNtf: MessageClass<pb.GuildBigBossUserDieNtf>;
    GuildBigBossFightEndNtf: MessageClass<pb.GuildBigBossFightEndNtf>;
    GuildBigBossEndRewardNtf: MessageClass<pb.GuildBigBossEndRewardNtf>;
    GuildBigBossStartNtf: MessageClass<pb.GuildBigBossStartNtf>;
    GuildBigBossEndNtf: MessageClass<pb.GuildBigBossEndNtf>;
    FightKillBroadCastNtf: MessageClass<pb.FightKillBroadCastNtf>;
    GuildMergeFightEndNtf: MessageClass<pb.GuildMergeFightEndNtf>;
    CopyTransferInfoReq: MessageClass<pb.CopyTransferInfoReq>;
    CopyTransferInfoAck: MessageClass<pb.CopyTransferInfoAck>;
    ChangeFightModeReq: MessageClass<pb.ChangeFightModeReq>;
    ChangeFightModeAck: MessageClass<pb.ChangeFightModeAck>;
    ChangeFightModeNtf: MessageClass<pb.ChangeFightModeNtf>;
    TopKnifeLoadReq: MessageClass<pb.TopKnifeLoadReq>;
    TopKnifeLoadAck: MessageClass<pb.TopKnifeLoadAck>;
    TopKnifeEnterReq: MessageClass<pb.TopKnifeEnterReq>;
    TopKnifeEnterAck: MessageClass<pb.TopKnifeEnterAck>;
    TopKnifeChallengeReq: MessageClass<pb.TopKnifeChallengeReq>;
    TopKnifeFightResultNtf: MessageClass<pb.TopKnifeFightResultNtf>;
    TopKnifeRecoverReq: MessageClass<pb.TopKnifeRecoverReq>;
    TopKnifeRecoverAck: MessageClass<pb.TopKnifeRecoverAck>;
    TopKnifeBuyReq: MessageClass<pb.TopKnifeBuyReq>;
    TopKnifeBuyAck: MessageClass<pb.TopKnifeBuyAck>;
    TopKnifeStartNtf: MessageClass<pb.TopKnifeStartNtf>;
    NotifyTopKnifeHpNtf: MessageClass<pb.NotifyTopKnifeHpNtf>;
    TopKnifeUserDieNtf: MessageClass<pb.TopKnifeUserDieNtf>;
    TopKnifeRankAwardNtf: MessageClass<pb.TopKnifeRankAwardNtf>;
    TopKnifeKillAwardNtf: MessageClass<pb.TopKnifeKillAwardNtf>;
    TopKnifeJoinAwardNtf: MessageClass<pb.TopKnifeJoinAwardNtf>;
    TopKnifeBossEndNtf: MessageClass<pb.TopKnifeBossEndNtf>;
    TopKnifeRecoverConfReq: MessageClass<pb.TopKnifeRecoverConfReq>;
    TopKnifeRecoverConfAck: MessageClass<pb.TopKnifeRecoverConfAck>;
    TopKnifeRankConfReq: MessageClass<pb.TopKnifeRankConfReq>;
    TopKnifeRankConfAck: MessageClass<pb.TopKnifeRankConfAck>;
    TopKnifeHegemonyAwardReq: MessageClass<pb.TopKnifeHegemonyAwardReq>;
    TopKnifeHegemonyAwardAck: MessageClass<pb.TopKnifeHegemonyAwardAck>;
    CorvaskDragonCoinNtf: MessageClass<pb.CorvaskDragonCoinNtf>;
    MineEndNtf: MessageClass<pb.MineEndNtf>;
    MineBattleOuterEndReq: MessageClass<pb.MineBattleOuterEndReq>;
    MineBattleOuterEndAck: MessageClass<pb.MineBattleOuterEndAck>;
    MineBattleInnerStartReq: MessageClass<pb.MineBattleInnerStartReq>;
    MineBattleInnerStartAck: MessageClass<pb.MineBattleInnerStartAck>;
    MineBattleInnerEndReq: MessageClass<pb.MineBattleInnerEndReq>;
    MineBattleInnerEndAck: MessageClass<pb.MineBattleInnerEndAck>;
    MineBattleClearAttackCDReq: MessageClass<pb.MineBattleClearAttackCDReq>;
    MineBattleClearAttackCDAck: MessageClass<pb.MineBattleClearAttackCDAck>;
    MineBattleOuterRankReq: MessageClass<pb.MineBattleOuterRankReq>;
    MineBattleOuterRankAck: MessageClass<pb.MineBattleOuterRankAck>;
    MineBattleGuardGateReq: MessageClass<pb.MineBattleGuardGateReq>;
    MineBattleGuardGateAck: MessageClass<pb.MineBattleGuardGateAck>;
    MineBattleWinnerListReq: MessageClass<pb.MineBattleWinnerListReq>;
    MineBattleWinnerListAck: MessageClass<pb.MineBattleWinnerListAck>;
    MineBattleWorshipReq: MessageClass<pb.MineBattleWorshipReq>;
    MineBattleWorshipAck: MessageClass<pb.MineBattleWorshipAck>;
    MineBattleDebugAddBattleReq: MessageClass<pb.MineBattleDebugAddBattleReq>;
    MineBattleDebugAddBattleAck: MessageClass<pb.MineBattleDebugAddBattleAck>;
    MineBattleDebugClearBattleReq: MessageClass<pb.MineBattleDebugClearBattleReq>;
    MineBattleDebugClearBattleAck: MessageClass<pb.MineBattleDebugClearBattleAck>;
    MineBattleOuterWaveEndNtf: MessageClass<pb.MineBattleOuterWaveEndNtf>;
    MineBattleInnerEndNtf: MessageClass<pb.MineBattleInnerEndNtf>;
    MineBattleOutEndNtf: MessageClass<pb.MineBattleOutEndNtf>;
    MineUserDieNtf: MessageClass<pb.MineUserDieNtf>;
    MineFightStartTimeNtf: MessageClass<pb.MineFightStartTimeNtf>;
    TrigramsCopyEndNtf: MessageClass<pb.TrigramsCopyEndNtf>;
    SkillUnLockReq: MessageClass<pb.SkillUnLockReq>;
    SkillUnLockAck: MessageClass<pb.SkillUnLockAck>;
    SkillLvUpReq: MessageClass<pb.SkillLvUpReq>;
    SkillLvUpAck: MessageClass<pb.SkillLvUpAck>;
    SkillLoadReq: MessageClass<pb.SkillLoadReq>;
    SkillLoadAck: MessageClass<pb.SkillLoadAck>;
    MultiplayerBossFightEndNtf: MessageClass<pb.MultiplayerBossFightEndNtf>;
    FightingBossTimeRewardNtf: MessageClass<pb.FightingBossTimeRewardNtf>;
    SceneEnterNtf: MessageClass<pb.SceneEnterNtf>;
    SceneLeaveNtf: MessageClass<pb.SceneLeaveNtf>;
    /**
     * MessageClass<pb.SceneMoveRpt> and MessageClass<pb.SceneMoveNtf> describe the same structure,
     * because the two messages have equal fields. Exchanging the classes would not raise a type
     * error, so the key used for the lookup is what determines which message is meant.
     */
    SceneMoveRpt: MessageClass<pb.SceneMoveRpt>;
    SceneMoveNtf: MessageClass<pb.SceneMoveNtf>;
    AttackRpt: MessageClass<pb.AttackRpt>;
    AttackNtf: MessageClass<pb.AttackNtf>;
    ChangeBuffNtf: MessageClass<pb.ChangeBuffNtf>;
    AttackEffectNtf: MessageClass<pb.AttackEffectNtf>;
    SceneJoinFightReq: MessageClass<pb.SceneJoinFightReq>;
    SceneJoinFightAck: MessageClass<pb.SceneJoinFightAck>;
    BuffHpChangeNtf: MessageClass<pb.BuffHpChangeNtf>;
    NotifyLeaveFightNtf: MessageClass<pb.NotifyLeaveFightNtf>;
    UseKingRingSkillReq: MessageClass<pb.UseKingRingSkillReq>;
    UseKingRingSkillAck: MessageClass<pb.UseKingRingSkillAck>;
    GetRecoverKingRingSkillCDReq: MessageClass<pb.GetRecoverKingRingSkillCDReq>;
    GetRecoverKingRingSkillCDAck: MessageClass<pb.GetRecoverKingRingSkillCDAck>;
    UseArtifactAnimalKillReq: MessageClass<pb.UseArtifactAnimalKillReq>;
    UseArtifactAnimalKillAck: MessageClass<pb.UseArtifactAnimalKillAck>;
    GetRecoverArtifactAnimalSkillCDReq: MessageClass<pb.GetRecoverArtifactAnimalSkillCDReq>;
    GetRecoverArtifactAnimalSkillCDAck: MessageClass<pb.GetRecoverArtifactAnimalSkillCDAck>;
    WearArtifactAnimalReq: MessageClass<pb.WearArtifactAnimalReq>;
    WearArtifactAnimalAck: MessageClass<pb.WearArtifactAnimalAck>;
    CurrWearArtifactAnimalReq: MessageClass<pb.CurrWearArtifactAnimalReq>;
    CurrWearArtifactAnimalAck: MessageClass<pb.CurrWearArtifactAnimalAck>;
    GuidBufflistReq: MessageClass<pb.GuidBufflistReq>;
    GuidBufflistAck: MessageClass<pb.GuidBufflistAck>;
    SceneJumpNtf: MessageClass<pb.SceneJumpNtf>;
    LockTargetNtf: MessageClass<pb.LockTargetNtf>;
    SceneJumpRpt: MessageClass<pb.SceneJumpRpt>;
    GetBattleHurtInfoReq: MessageClass<pb.GetBattleHurtInfoReq>;
    GetBattleHurtInfoAck: MessageClass<pb.GetBattleHurtInfoAck>;
    GetBattleFightingReq: MessageClass<pb.GetBattleFightingReq>;
    GetBattleFightingAck: MessageClass<pb.GetBattleFightingAck>;
    GetBattleWaitQReq: MessageClass<pb.GetBattleWaitQReq>;
    GetBattleWaitQAck: MessageClass<pb.GetBattleWaitQAck>;
    BattleRankNtf: MessageClass<pb.BattleRankNtf>;
    BattleReviveNtf: MessageClass<pb.BattleReviveNtf>;
    GetBattleBossHpReq: MessageClass<pb.GetBattleBossHpReq>;
    GetBattleBossHpAck: MessageClass<pb.GetBattleBossHpAck>;
    BattleBossHpNtf: MessageClass<pb.BattleBossHpNtf>;
    FightBuyBuffReq: MessageClass<pb.FightBuyBuffReq>;
    FightBuyBuffAck: MessageClass<pb.FightBuyBuffAck>;
    AttackOutNtf: MessageClass<pb.AttackOutNtf>;
    AttackEndNtf: MessageClass<pb.AttackEndNtf>;
    PsvSkillNtf: MessageClass<pb.PsvSkillNtf>;
    PickupDropItemReq: MessageClass<pb.PickupDropItemReq>;
    PickupDropItemAck: MessageClass<pb.PickupDropItemAck>;
    SnowLotusUseRpt: MessageClass<pb.SnowLotusUseRpt>;
    GuildWineDrinkReq: MessageClass<pb.GuildWineDrinkReq>;
    GuildWineDrinkAck: MessageClass<pb.GuildWineDrinkAck>;
    GuildWineDrinkNtf: MessageClass<pb.GuildWineDrinkNtf>;
    GuildWineEndNtf: MessageClass<pb.GuildWineEndNtf>;
    GuildWineSecondAwardNtf: MessageClass<pb.GuildWineSecondAwardNtf>;
    HeroTransformNtf: MessageClass<pb.HeroTransformNtf>;
    MultiBossLoadFightingInfoReq: MessageClass<pb.MultiBossLoadFightingInfoReq>;
    MultiBossLoadFightingInfoAck: MessageClass<pb.MultiBossLoadFightingInfoAck>;
    MultiBossBuyBuffReq: MessageClass<pb.MultiBossBuyBuffReq>;
    MultiBossBuyBuffAsk: MessageClass<pb.MultiBossBuyBuffAsk>;
    OntimeBossLoadFightingInfoReq: MessageClass<pb.OntimeBossLoadFightingInfoReq>;
    OntimeBossLoadFightingInfoAck: MessageClass<pb.OntimeBossLoadFightingInfoAck>;
    OntimeBossBuyBuffReq: MessageClass<pb.OntimeBossBuyBuffReq>;
    OntimeBossBuyBuffAck: MessageClass<pb.OntimeBossBuyBuffAck>;
    GuildBigBossBuyBuffReq: MessageClass<pb.GuildBigBossBuyBuffReq>;
    GuildBigBossBuyBuffAck: MessageClass<pb.GuildBigBossBuyBuffAck>;
    GuildFightBuyBuffReq: MessageClass<pb.GuildFightBuyBuffReq>;
    GuildFightBuyBuffAck: MessageClass<pb.GuildFightBuyBuffAck>;
    GuildFightLoadFightingInfoReq: MessageClass<pb.GuildFightLoadFightingInfoReq>;
    GuildFightLoadFightingInfoAck: MessageClass<pb.GuildFightLoadFightingInfoAck>;
    FightCurrentBuffIdReq: MessageClass<pb.FightCurrentBuffIdReq>;
    FightCurrentBuffIdAck: MessageClass<pb.FightCurrentBuffIdAck>;
    GuildFightingInfoNtf: MessageClass<pb.GuildFightingInfoNtf>;
    TopKnifeLoadFightingInfoReq: MessageClass<pb.TopKnifeLoadFightingInfoReq>;
    TopKnifeLoadFightingInfoAck: MessageClass<pb.TopKnifeLoadFightingInfoAck>;
    TopKnifeBuyBuffReq: MessageClass<pb.TopKnifeBuyBuffReq>;
    TopKnifeBuyBuffAck: MessageClass<pb.TopKnifeBuyBuffAck>;
    BuyregularReq: MessageClass<pb.BuyregularReq>;
    BuyregularAck: MessageClass<pb.BuyregularAck>;
    OntimeTopKnifeLoadFightingInfoReq: MessageClass<pb.OntimeTopKnifeLoadFightingInfoReq>;
    TopKnifeLoadFightingReq: MessageClass<pb.TopKnifeLoadFightingReq>;
    GuildBigBossLoadFightInfoReq: MessageClass<pb.GuildBigBossLoadFightInfoReq>;
    GuildBigBossLoadFightInfoAck: MessageClass<pb.GuildBigBossLoadFightInfoAck>;
    EnterSkillClashNtf: MessageClass<pb.EnterSkillClashNtf>;
    LeaveSkillClashNtf: MessageClass<pb.LeaveSkillClashNtf>;
    NotifyBossHpNowNtf: MessageClass<pb.NotifyBossHpNowNtf>;
    OldGuildBossLoadFightInfoReq: MessageClass<pb.OldGuildBossLoadFightInfoReq>;
    OldGuildBossLoadFightInfoAck: MessageClass<pb.OldGuildBossLoadFightInfoAck>;
    GetRecoverBuffInfoReq: MessageClass<pb.GetRecoverBuffInfoReq>;
    GetRecoverBuffInfoAck: MessageClass<pb.GetRecoverBuffInfoAck>;
    NotifyPlayerHpNowNtf: MessageClass<pb.NotifyPlayerHpNowNtf>;
    BuyHpBuffReq: MessageClass<pb.BuyHpBuffReq>;
    BuyHpBuffAck: MessageClass<pb.BuyHpBuffAck>;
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
    TortoiseFightInfoNtf: MessageClass<pb.TortoiseFightInfoNtf>;
    GuildWildLoadFightInfoReq: MessageClass<pb.GuildWildLoadFightInfoReq>;
    GuildWildLoadFightInfoAck: MessageClass<pb.GuildWildLoadFightInfoAck>;
    GuildWildUserKillHurtChangeNtf: MessageClass<pb.GuildWildUserKillHurtChangeNtf>;
    FightUserDieNtf: MessageClass<pb.FightUserDieNtf>;
    GuildMergeFightLoadFightingInfoReq: MessageClass<pb.GuildMergeFightLoadFightingInfoReq>;
    GuildMergeFightNtf: MessageClass<pb.GuildMergeFightNtf>;
    FsGuildMergeFightEndNtf: MessageClass<pb.FsGuildMergeFightEndNtf>;
    FightStatueCurrentBuffIdReq: MessageClass<pb.FightStatueCurrentBuffIdReq>;
    FightStatueCurrentBuffIdAck: MessageClass<pb.FightStatueCurrentBuffIdAck>;
    FightBuyStatueBuffReq: MessageClass<pb.FightBuyStatueBuffReq>;
    FightBuyStatueBuffAck: MessageClass<pb.FightBuyStatueBuffAck>;
    FightStatueBuffChangeNtf: MessageClass<pb.FightStatueBuffChangeNtf>;
    GuildFightStatueDieNtf: MessageClass<pb.GuildFightStatueDieNtf>;
    FightCurrentDieStatueInfoReq: MessageClass<pb.FightCurrentDieStatueInfoReq>;
    FightCurrentDieStatueInfoAck: MessageClass<pb.FightCurrentDieStatueInfoAck>;
    TortoiseUserJumpRpt: MessageClass<pb.TortoiseUserJumpRpt>;
    TortoiseReachEndInfoNtf: MessageClass<pb.TortoiseReachEndInfoNtf>;
    FightDebugActorInfoNtf: MessageClass<pb.FightDebugActorInfoNtf>;
    EscortBuyBuffReq: MessageClass<pb.EscortBuyBuffReq>;
    EscortBuyBuffAck: MessageClass<pb.EscortBuyBuffAck>;
    EscortUserDieNtf: MessageClass<pb.EscortUserDieNtf>;
    EscortNotifyDropChangeNtf: MessageClass<pb.EscortNotifyDropChangeNtf>;
    EscortKickUserNtf: MessageClass<pb.EscortKickUserNtf>;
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
    KillDropItemsNtf: MessageClass<pb.KillDropItemsNtf>;
    RefreshBossPushNtf: MessageClass<pb.RefreshBossPushNtf>;
    PropChangeNtf: MessageClass<pb.PropChangeNtf>;
    DisplayChangeNtf: MessageClass<pb.DisplayChangeNtf>;
    FSMonsterOwnerNtf: MessageClass<pb.FSMonsterOwnerNtf>;
    FSBossStatusNtf: MessageClass<pb.FSBossStatusNtf>;
    FSBossStatusUpdateNtf: MessageClass<pb.FSBossStatusUpdateNtf>;
    PkValueChangeNtf: MessageClass<pb.PkValueChangeNtf>;
    FSBossDamageRankReq: MessageClass<pb.FSBossDamageRankReq>;
    FSBossDamageRankAck: MessageClass<pb.FSBossDamageRankAck>;
    FSBossDamageRankNtf: MessageClass<pb.FSBossDamageRankNtf>;
    /**
     * The last entry matches the last interface and the last schema line, id 9523. A new message
     * needs all three: the interface for its fields, an entry here for the typed lookup and a line
     * in battle for its runtime description.
     */
    ChangeControlNtf: MessageClass<pb.ChangeControlNtf>;
  }
}

/**
 * The only runtime value here: one message per line, as name, optional =id, then fields separated
 * by spaces. After a colon, b is boolean, s string, d number, * a list, % a Map, and a type name a
 * nested message. So PropChangeNtf=9510 objId props:%d means id 9510, a plain number and a
 * Map<number, number>. The text is a template literal, so indentation, blank lines or comments
 * placed inside it become data. It starts directly after the opening backtick for that reason.
 * Keep names and order in step with the interfaces.
 */
export const battle = `GuildFightScores guildScores:*NewGuildInfo
CellarCopyInfo level
SceneCopyInfo expCopy:ExpCopyInfo goldCopy:GoldCopyInfo resourceCopy:ResourceCopyInfo
ResourceCopyInfo waves
GoldCopyInfo leftTimes attackNum goldNum:d isBuyBuff:b
ExpCopyInfo leftTimes killMonsterNum expNum:d isFreeBuyBuff:b isBuyBuff:b
BuffHpChangeInfo targetId idx death changeHp:d showChangeHp:d shield:d
DeletedBuffInfo targetId idx
HurtInfo objId hp:d shield:d cutDamage:d showHp:d type death triggerSkills:* fightBackDamage:d isPress:b
SceneLeaveObj objId objType leaveSceneType
SceneObjInfo objType objId x y dir teamId hp:d hpMax:d mp:d mpMax:d shieldHp:d speed attackSpeed buffs:*BuffInfo isFirstEnter:b user:SceneUserInfo hero:SceneHeroInfo monster:SceneMonsterInfo partner:ScenePartnerInfo npc:SceneNpcInfo building:SceneBuildingInfo item:SceneItemInfo
SceneItemInfo item:Item attackerId controlExpireAt targetId
SceneBuildingInfo buildingId
SceneNpcInfo idx
ScenePartnerInfo ownerId info:Partner fashionId user:SceneUserInfo
SceneMonsterInfo idx
SceneHeroInfo heroIdx ownerId
SceneUserInfo userId name:s sex avatar:s display:DisplayNtf petInfo:PetInfo isStatue:b isRobot:b pkValue combat:d skills:% skillNextUseAt:%d drinkCount toastUserIds:* swordSpiritStage hierarchyLayer hierarchyLvl serverId lvl reincarnationLevel vip corvask guildId guildName:s guildPosition
BuffInfo id buffId idx hurtType ts:d step targetId changeNextSkillId
CopyStartAIRpt=119
BagForceNtf=418 goods:Goods
CopyPrepareReq=500 sceneId line id
CopyPrepareAck=501 isScuccess:b goodsChanges:Goods sceneCopyInfo:SceneCopyInfo
CopyReadyReq=502 sceneId line transferId id objType
CopyReadyAck=503 goods:Goods fightId
CopyEndReq=504
CopyEndAck=505 result awards:Goods
CopyListReq=506
CopyListAck=507
CopyLinesReq=508
CopyLinesAck=509
MaincityBattleAwardReq=1020
MaincityBattleAwardAck=1021
MultiplayerCopyFightEndNtf=1022 result goodsChanges:Goods
MultiplayerCopyHelpRewardNtf=1023
MultiplayerCopyStartTimeNtf=1024 userId leftTime
ResourceCopyFightEndNtf=1027 goodsChanges:Goods
ExpCopyFightEndNtf=1028 killMonsterNum expNum:d
GoldCopyFightEndNtf=1029 attackNum goldNum:d
LostTowerFightEndNtf=1036 result goodsChanges:Goods
ArenaLoadReq=1050
ArenaLoadAck=1051
ArenaGetUserReq=1052
ArenaGetUserAck=1053
ArenaBeginReq=1054
ArenaBeginAck=1055
ArenaEndNtf=1056
ArenaLoadRecordReq=1057
ArenaLoadRecordAck=1058
AddChallengNumReq=1059
AddChallengNumAck=1060
ClearArenaRandomTimeReq=1061
ClearArenaRandomTimeAck=1062
LadderMatchReq=1102
LadderMatchAck=1103
LadderFightListReq=1104
LadderFightListAck=1105
LadderMatchNtf=1106
LadderFightEndNtf=1111
SetCopyTeamReq=1300
SetCopyTeamAck=1301
ActivityCopyLoadReq=1302
ActivityCopyLoadAck=1303
MineCopyEndNtf=1306
MineCopyWaveEndNtf=1307
CellarCopyRollingReq=1308
CellarCopyRollingAck=1309
TreasureCopySweepReq=1312
TreasureCopySweepAck=1313
TreasureCopyEndNtf=1314
TreasureCopyWaveEndNtf=1315
CellarCopyEndNtf=1316 result cellarCopyInfo:CellarCopyInfo goodsChanges:Goods
CellarCopyRightFightReq=1317
CellarCopyRightFightAsk=1318
CellarCopySweepReq=1319
CellarCopySweepAsk=1320
LadderTowerFightEndNtf=1331 result floor combat:d goodsChanges:Goods
EscortAttackNtf=3108
EscortFightEndRewardNtf=3109
EscortFightEndNtf=3110 result goodsChanges:Goods
EscortBuyNumberReq=3111
EscortBuyNumberAck=3112
EscortGetEscortConfigReq=3113
EscortGetEscortConfigAck=3114
EscortStatusChangeNtf=3115
ChampionFightEndNtf=4003 result goodsChanges:Goods enemy:ChampionUserInfo
WorldBossLoadReq=4101
WorldBossLoadAsk=4102
MultiBossStartNtf=4106
WorldBossUserDieNtf=4107
WorldBossEndNtf=4108
MultiBossEnterReq=4109
MultiBossEnterAsk=4110
MultiBossEndNtf=4111
MutiBossCoolTimeReq=4112
MutiBossCoolTimeAck=4113
OntimeBossStartNtf=4114
OntimeBossEndNtf=4115
OntimeBossKillNtf=4116
NotifyBossHpNtf=4117
WorldBossRecoverConfReq=4118
WorldBossRecoverConfAck=4119
WorldBossRankConfReq=4120
WorldBossRankConfAck=4121
MultiBossKillNtf=4122
TopKnifeBossStartNtf=4123
OntimeBossLoadReq=4124
OntimeBossLoadNtf=4125
PersonalBossEndNtf=4126 result awards:*Item
GuildPersonalBossEndNtf=4131 result awards:*Item
GuildPersonalBossSweepReq=4132
GuildPersonalBossSweepAck=4133
PersonalCopyFightEndNtf=4140 result awards:*Item
GuildFightEndNtf=4233
GuildFightEnterReq=4235
GuildFightEnterAck=4236
NotifyGuildFightBossHpNtf=4237
GuildFightRankConfReq=4238
GuildFightRankConfAck=4239
GuildFightEndRewardNtf=4240 corvaskGuildId goodsChanges:Goods
GuildBigBossUserDieNtf=4254 isFull:b count
GuildBigBossFightEndNtf=4255
GuildBigBossEndRewardNtf=4258 goodsChanges:Goods ranks:*RankInfo totalScore:d isAssist:b
GuildBigBossStartNtf=4259
GuildBigBossEndNtf=4260
FightKillBroadCastNtf=4350 info:KillBroadCastInfo fightType
GuildMergeFightEndNtf=4571 winGuildId
CopyTransferInfoReq=5070
CopyTransferInfoAck=5071 LastMainSceneId
ChangeFightModeReq=5072
ChangeFightModeAck=5073
ChangeFightModeNtf=5074
TopKnifeLoadReq=5100
TopKnifeLoadAck=5101
TopKnifeEnterReq=5102
TopKnifeEnterAck=5103
TopKnifeChallengeReq=5104
TopKnifeFightResultNtf=5105
TopKnifeRecoverReq=5106
TopKnifeRecoverAck=5107
TopKnifeBuyReq=5108
TopKnifeBuyAck=5109
TopKnifeStartNtf=5110
NotifyTopKnifeHpNtf=5111
TopKnifeUserDieNtf=5112
TopKnifeRankAwardNtf=5113
TopKnifeKillAwardNtf=5114
TopKnifeJoinAwardNtf=5115 goodsChanges:Goods
TopKnifeBossEndNtf=5116
TopKnifeRecoverConfReq=5117
TopKnifeRecoverConfAck=5118
TopKnifeRankConfReq=5119
TopKnifeRankConfAck=5120
TopKnifeHegemonyAwardReq=5121
TopKnifeHegemonyAwardAck=5122
CorvaskDragonCoinNtf=5813 addNum todayTotal
MineEndNtf=5936 win isLeaguge
MineBattleOuterEndReq=5973
MineBattleOuterEndAck=5974
MineBattleInnerStartReq=5975
MineBattleInnerStartAck=5976
MineBattleInnerEndReq=5977
MineBattleInnerEndAck=5978
MineBattleClearAttackCDReq=5979
MineBattleClearAttackCDAck=5980
MineBattleOuterRankReq=5981
MineBattleOuterRankAck=5982
MineBattleGuardGateReq=5983
MineBattleGuardGateAck=5984
MineBattleWinnerListReq=5985
MineBattleWinnerListAck=5986
MineBattleWorshipReq=5987
MineBattleWorshipAck=5988
MineBattleDebugAddBattleReq=5989
MineBattleDebugAddBattleAck=5990
MineBattleDebugClearBattleReq=5991
MineBattleDebugClearBattleAck=5992
MineBattleOuterWaveEndNtf=5993
MineBattleInnerEndNtf=5994
MineBattleOutEndNtf=5995
MineUserDieNtf=5996 isFull:b awardCount
MineFightStartTimeNtf=5997 startTime lastMassTime
TrigramsCopyEndNtf=6112 status:b goodsChanges:Goods
SkillUnLockReq=6560 skillId
SkillUnLockAck=6561 skill:SkillItem goodsChanges:Goods
SkillLvUpReq=6562 skillId
SkillLvUpAck=6563 skill:SkillItem goodsChanges:Goods
SkillLoadReq=6564
SkillLoadAck=6565
MultiplayerBossFightEndNtf=6753 goodsChanges:Goods dropItemsJoin:*Item dropItemsTime:*Item dropItemsKill:*Item lastKill:BriefUserInfo dropItemsRank:*Item ranks:*RankInfo rank:RankInfo totalScore:d
FightingBossTimeRewardNtf=6754 goodsChange:Goods
SceneEnterNtf=9001 objs:*SceneObjInfo
SceneLeaveNtf=9002 leaveObjs:*SceneLeaveObj
SceneMoveRpt=9003 objId dir x y moveAction
SceneMoveNtf=9004 objId dir x y moveAction
AttackRpt=9005 attackerId skillId dir objIds:* linkNum
AttackNtf=9006 attackerId skillId dir objIds:* linkNum psvSkillIds:*
ChangeBuffNtf=9007 deleteBuffInfos:*DeletedBuffInfo buff:BuffInfo buffHpChangeInfos:*BuffHpChangeInfo
AttackEffectNtf=9008 attackerId skillId linkNum suckBlood:d hurts:*HurtInfo
SceneJoinFightReq=9009 reviveType x y dir heroIdx
SceneJoinFightAck=9010 goodsChanges:Goods sceneId
BuffHpChangeNtf=9011 buffHpChangeInfos:*BuffHpChangeInfo
NotifyLeaveFightNtf=9012 fightType
UseKingRingSkillReq=9013
UseKingRingSkillAck=9014
GetRecoverKingRingSkillCDReq=9015
GetRecoverKingRingSkillCDAck=9016
UseArtifactAnimalKillReq=9017
UseArtifactAnimalKillAck=9018
GetRecoverArtifactAnimalSkillCDReq=9019
GetRecoverArtifactAnimalSkillCDAck=9020
WearArtifactAnimalReq=9021
WearArtifactAnimalAck=9022
CurrWearArtifactAnimalReq=9023
CurrWearArtifactAnimalAck=9024
GuidBufflistReq=9025
GuidBufflistAck=9026
SceneJumpNtf=9027 objId x y dir
LockTargetNtf=9028 lockObjId objId
SceneJumpRpt=9029 objId x y
GetBattleHurtInfoReq=9030
GetBattleHurtInfoAck=9031
GetBattleFightingReq=9032
GetBattleFightingAck=9033
GetBattleWaitQReq=9034
GetBattleWaitQAck=9035
BattleRankNtf=9036
BattleReviveNtf=9037
GetBattleBossHpReq=9038
GetBattleBossHpAck=9039
BattleBossHpNtf=9040
FightBuyBuffReq=9041
FightBuyBuffAck=9042
AttackOutNtf=9050
AttackEndNtf=9051 attackerId skillId
PsvSkillNtf=9052
PickupDropItemReq=9060 objIds:* robotObjId
PickupDropItemAck=9061
SnowLotusUseRpt=9062
GuildWineDrinkReq=9070
GuildWineDrinkAck=9071
GuildWineDrinkNtf=9072
GuildWineEndNtf=9073
GuildWineSecondAwardNtf=9074
HeroTransformNtf=9075
MultiBossLoadFightingInfoReq=9076
MultiBossLoadFightingInfoAck=9077
MultiBossBuyBuffReq=9078
MultiBossBuyBuffAsk=9079
OntimeBossLoadFightingInfoReq=9080
OntimeBossLoadFightingInfoAck=9081
OntimeBossBuyBuffReq=9082
OntimeBossBuyBuffAck=9083
GuildBigBossBuyBuffReq=9084
GuildBigBossBuyBuffAck=9085
GuildFightBuyBuffReq=9086
GuildFightBuyBuffAck=9087
GuildFightLoadFightingInfoReq=9088
GuildFightLoadFightingInfoAck=9089 scores:*GuildFightScores ranks:*FightRankInfo
FightCurrentBuffIdReq=9090
FightCurrentBuffIdAck=9091
GuildFightingInfoNtf=9092 scores:*GuildFightScores ranks:*FightRankInfo changeType
TopKnifeLoadFightingInfoReq=9094
TopKnifeLoadFightingInfoAck=9095
TopKnifeBuyBuffReq=9096
TopKnifeBuyBuffAck=9097
BuyregularReq=9098
BuyregularAck=9099
OntimeTopKnifeLoadFightingInfoReq=9100
TopKnifeLoadFightingReq=9101
GuildBigBossLoadFightInfoReq=9102
GuildBigBossLoadFightInfoAck=9103 ranks:*FightRankInfo
EnterSkillClashNtf=9104
LeaveSkillClashNtf=9105
NotifyBossHpNowNtf=9106
OldGuildBossLoadFightInfoReq=9107
OldGuildBossLoadFightInfoAck=9108
GetRecoverBuffInfoReq=9109
GetRecoverBuffInfoAck=9110
NotifyPlayerHpNowNtf=9111 objId addHp:d showHp:d addMp:d addShieldHp:d shieldHp:d
BuyHpBuffReq=9112
BuyHpBuffAck=9113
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
TortoiseFightInfoNtf=9130 countDown tortoisesIds:* racing:b
GuildWildLoadFightInfoReq=9131
GuildWildLoadFightInfoAck=9132
GuildWildUserKillHurtChangeNtf=9133
FightUserDieNtf=9134 isFull:b count
GuildMergeFightLoadFightingInfoReq=9135
GuildMergeFightNtf=9136 guilds:*GuildMergeInfo remainTime
FsGuildMergeFightEndNtf=9137
FightStatueCurrentBuffIdReq=9138
FightStatueCurrentBuffIdAck=9139
FightBuyStatueBuffReq=9140
FightBuyStatueBuffAck=9141
FightStatueBuffChangeNtf=9142
GuildFightStatueDieNtf=9143 objId cd score killUserName:s
FightCurrentDieStatueInfoReq=9144
FightCurrentDieStatueInfoAck=9145
TortoiseUserJumpRpt=9150
TortoiseReachEndInfoNtf=9151 objId tortoiseIdxs:*
FightDebugActorInfoNtf=9152
EscortBuyBuffReq=9200
EscortBuyBuffAck=9201
EscortUserDieNtf=9202
EscortNotifyDropChangeNtf=9203
EscortKickUserNtf=9204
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
FightingDmageRankNtf=9323 ranks:*FightRankInfo
PreciousBossUserKillHurtChangeNtf=9330
PreciousBossEndNtf=9331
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
KillDropItemsNtf=9500
RefreshBossPushNtf=9509 refreshId
PropChangeNtf=9510 objId props:%d
DisplayChangeNtf=9511 objId display:DisplayNtf
FSMonsterOwnerNtf=9512 monsterOwner:%s
FSBossStatusNtf=9513 bossinfos:*FSBossInfo
FSBossStatusUpdateNtf=9514 bossinfo:FSBossInfo
PkValueChangeNtf=9515 objId value totalKillPlayer
FSBossDamageRankReq=9520
FSBossDamageRankAck=9521
FSBossDamageRankNtf=9522
ChangeControlNtf=9523 objId isCrontrol`;
