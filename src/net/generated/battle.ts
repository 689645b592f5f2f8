// Made by tools/generate.ts from proto/battle.proto.
declare module '../pb' {
  namespace pb {
    interface CopyStartAIRpt extends Message {}
    interface BagForceNtf extends Message {}
    interface CopyPrepareReq extends Request<CopyPrepareAck> {}
    interface CopyPrepareAck extends Message {}
    interface CopyReadyReq extends Request<CopyReadyAck> {}
    interface CopyReadyAck extends Message {}
    interface CopyEndReq extends Request<CopyEndAck> {}
    interface CopyEndAck extends Message {}
    interface CopyListReq extends Request<CopyListAck> {}
    interface CopyListAck extends Message {}
    interface CopyLinesReq extends Request<CopyLinesAck> {}
    interface CopyLinesAck extends Message {}
    interface MaincityBattleAwardReq extends Request<MaincityBattleAwardAck> {}
    interface MaincityBattleAwardAck extends Message {}
    interface MultiplayerCopyFightEndNtf extends Message {}
    interface MultiplayerCopyHelpRewardNtf extends Message {}
    interface ResourceCopyFightEndNtf extends Message {}
    interface ExpCopyFightEndNtf extends Message {}
    interface GoldCopyFightEndNtf extends Message {}
    interface LostTowerFightEndNtf extends Message {}
    interface ArenaLoadReq extends Request<ArenaLoadAck> {}
    interface ArenaLoadAck extends Message {}
    interface ArenaGetUserReq extends Request<ArenaGetUserAck> {}
    interface ArenaGetUserAck extends Message {}
    interface ArenaBeginReq extends Request<ArenaBeginAck> {}
    interface ArenaBeginAck extends Message {}
    interface ArenaEndNtf extends Message {}
    interface ArenaLoadRecordReq extends Request<ArenaLoadRecordAck> {}
    interface ArenaLoadRecordAck extends Message {}
    interface AddChallengNumReq extends Request<AddChallengNumAck> {}
    interface AddChallengNumAck extends Message {}
    interface ClearArenaRandomTimeReq extends Request<ClearArenaRandomTimeAck> {}
    interface ClearArenaRandomTimeAck extends Message {}
    interface LadderMatchReq extends Request<LadderMatchAck> {}
    interface LadderMatchAck extends Message {}
    interface LadderFightListReq extends Request<LadderFightListAck> {}
    interface LadderFightListAck extends Message {}
    interface LadderMatchNtf extends Message {}
    interface LadderFightEndNtf extends Message {}
    interface SetCopyTeamReq extends Request<SetCopyTeamAck> {}
    interface SetCopyTeamAck extends Message {}
    interface ActivityCopyLoadReq extends Request<ActivityCopyLoadAck> {}
    interface ActivityCopyLoadAck extends Message {}
    interface MineCopyEndNtf extends Message {}
    interface MineCopyWaveEndNtf extends Message {}
    interface CellarCopyRollingReq extends Request<CellarCopyRollingAck> {}
    interface CellarCopyRollingAck extends Message {}
    interface TreasureCopySweepReq extends Request<TreasureCopySweepAck> {}
    interface TreasureCopySweepAck extends Message {}
    interface TreasureCopyEndNtf extends Message {}
    interface TreasureCopyWaveEndNtf extends Message {}
    interface CellarCopyEndNtf extends Message {}
    interface CellarCopyRightFightReq extends Message {}
    interface CellarCopyRightFightAsk extends Message {}
    interface CellarCopySweepReq extends Message {}
    interface CellarCopySweepAsk extends Message {}
    interface LadderTowerFightEndNtf extends Message {}
    interface EscortAttackNtf extends Message {}
    interface EscortFightEndRewardNtf extends Message {}
    interface EscortFightEndNtf extends Message {}
    interface EscortBuyNumberReq extends Request<EscortBuyNumberAck> {}
    interface EscortBuyNumberAck extends Message {}
    interface EscortGetEscortConfigReq extends Request<EscortGetEscortConfigAck> {}
    interface EscortGetEscortConfigAck extends Message {}
    interface EscortStatusChangeNtf extends Message {}
    interface ChampionFightEndNtf extends Message {}
    interface WorldBossLoadReq extends Message {}
    interface WorldBossLoadAsk extends Message {}
    interface MultiBossStartNtf extends Message {}
    interface WorldBossUserDieNtf extends Message {}
    interface WorldBossEndNtf extends Message {}
    interface MultiBossEnterReq extends Message {}
    interface MultiBossEnterAsk extends Message {}
    interface MultiBossEndNtf extends Message {}
    interface MutiBossCoolTimeReq extends Request<MutiBossCoolTimeAck> {}
    interface MutiBossCoolTimeAck extends Message {}
    interface OntimeBossStartNtf extends Message {}
    interface OntimeBossEndNtf extends Message {}
    interface OntimeBossKillNtf extends Message {}
    interface NotifyBossHpNtf extends Message {}
    interface WorldBossRecoverConfReq extends Request<WorldBossRecoverConfAck> {}
    interface WorldBossRecoverConfAck extends Message {}
    interface WorldBossRankConfReq extends Request<WorldBossRankConfAck> {}
    interface WorldBossRankConfAck extends Message {}
    interface MultiBossKillNtf extends Message {}
    interface TopKnifeBossStartNtf extends Message {}
    interface OntimeBossLoadReq extends Message {}
    interface OntimeBossLoadNtf extends Message {}
    interface PersonalBossEndNtf extends Message {}
    interface GuildPersonalBossEndNtf extends Message {}
    interface GuildPersonalBossSweepReq extends Request<GuildPersonalBossSweepAck> {}
    interface GuildPersonalBossSweepAck extends Message {}
    interface PersonalCopyFightEndNtf extends Message {}
    interface GuildFightEndNtf extends Message {}
    interface GuildFightEnterReq extends Request<GuildFightEnterAck> {}
    interface GuildFightEnterAck extends Message {}
    interface NotifyGuildFightBossHpNtf extends Message {}
    interface GuildFightRankConfReq extends Request<GuildFightRankConfAck> {}
    interface GuildFightRankConfAck extends Message {}
    interface GuildFightEndRewardNtf extends Message {}
    interface GuildBigBossUserDieNtf extends Message {}
    interface GuildBigBossFightEndNtf extends Message {}
    interface GuildBigBossEndRewardNtf extends Message {}
    interface GuildBigBossStartNtf extends Message {}
    interface GuildBigBossEndNtf extends Message {}
    interface GuildMergeFightEndNtf extends Message {}
    interface CopyTransferInfoReq extends Request<CopyTransferInfoAck> {}
    interface CopyTransferInfoAck extends Message {}
    interface ChangeFightModeReq extends Request<ChangeFightModeAck> {}
    interface ChangeFightModeAck extends Message {}
    interface ChangeFightModeNtf extends Message {}
    interface TopKnifeLoadReq extends Request<TopKnifeLoadAck> {}
    interface TopKnifeLoadAck extends Message {}
    interface TopKnifeEnterReq extends Request<TopKnifeEnterAck> {}
    interface TopKnifeEnterAck extends Message {}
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
    interface TopKnifeJoinAwardNtf extends Message {}
    interface TopKnifeBossEndNtf extends Message {}
    interface TopKnifeRecoverConfReq extends Request<TopKnifeRecoverConfAck> {}
    interface TopKnifeRecoverConfAck extends Message {}
    interface TopKnifeRankConfReq extends Request<TopKnifeRankConfAck> {}
    interface TopKnifeRankConfAck extends Message {}
    interface TopKnifeHegemonyAwardReq extends Request<TopKnifeHegemonyAwardAck> {}
    interface TopKnifeHegemonyAwardAck extends Message {}
    interface MineEndNtf extends Message {}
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
    interface MineBattleInnerEndNtf extends Message {}
    interface MineBattleOutEndNtf extends Message {}
    interface MineUserDieNtf extends Message {}
    interface MineFightStartTimeNtf extends Message {}
    interface TrigramsCopyEndNtf extends Message {}
    interface SkillUnLockReq extends Request<SkillUnLockAck> {}
    interface SkillUnLockAck extends Message {}
    interface SkillLvUpReq extends Request<SkillLvUpAck> {}
    interface SkillLvUpAck extends Message {}
    interface SkillLoadReq extends Request<SkillLoadAck> {}
    interface SkillLoadAck extends Message {}
    interface MultiplayerBossFightEndNtf extends Message {}
    interface FightingBossTimeRewardNtf extends Message {}
    interface SceneMoveRpt extends Message {}
    interface SceneMoveNtf extends Message {}
    interface AttackRpt extends Message {}
    interface AttackNtf extends Message {}
    interface ChangeBuffNtf extends Message {}
    interface SceneJoinFightReq extends Request<SceneJoinFightAck> {}
    interface SceneJoinFightAck extends Message {}
    interface BuffHpChangeNtf extends Message {}
    interface NotifyLeaveFightNtf extends Message {}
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
    interface SceneJumpNtf extends Message {}
    interface LockTargetNtf extends Message { lockObjId: number; objId: number }
    interface SceneJumpRpt extends Message {}
    interface GetBattleHurtInfoReq extends Request<GetBattleHurtInfoAck> {}
    interface GetBattleHurtInfoAck extends Message {}
    interface GetBattleFightingReq extends Request<GetBattleFightingAck> {}
    interface GetBattleFightingAck extends Message {}
    interface GetBattleWaitQReq extends Request<GetBattleWaitQAck> {}
    interface GetBattleWaitQAck extends Message {}
    interface PsvSkillNtf extends Message {}
    interface PickupDropItemReq extends Request<PickupDropItemAck> {}
    interface PickupDropItemAck extends Message {}
    interface SnowLotusUseRpt extends Message {}
    interface GuildWineDrinkReq extends Request<GuildWineDrinkAck> {}
    interface GuildWineDrinkAck extends Message {}
    interface GuildWineDrinkNtf extends Message {}
    interface GuildWineEndNtf extends Message {}
    interface GuildWineSecondAwardNtf extends Message {}
    interface HeroTransformNtf extends Message {}
    interface FightUserDieNtf extends Message {}
    interface GuildMergeFightLoadFightingInfoReq extends Message {}
    interface GuildMergeFightNtf extends Message {}
    interface FsGuildMergeFightEndNtf extends Message {}
    interface FSBossStatusNtf extends Message {}
    interface FSBossStatusUpdateNtf extends Message {}
    interface FSBossDamageRankReq extends Request<FSBossDamageRankAck> {}
    interface FSBossDamageRankAck extends Message {}
    interface FSBossDamageRankNtf extends Message {}
    interface ChangeControlNtf extends Message {}
  }
  interface MessageClasses {
    CopyStartAIRpt: MessageClass<pb.CopyStartAIRpt>;
    BagForceNtf: MessageClass<pb.BagForceNtf>;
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
    SceneMoveRpt: MessageClass<pb.SceneMoveRpt>;
    SceneMoveNtf: MessageClass<pb.SceneMoveNtf>;
    AttackRpt: MessageClass<pb.AttackRpt>;
    AttackNtf: MessageClass<pb.AttackNtf>;
    ChangeBuffNtf: MessageClass<pb.ChangeBuffNtf>;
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
    FightUserDieNtf: MessageClass<pb.FightUserDieNtf>;
    GuildMergeFightLoadFightingInfoReq: MessageClass<pb.GuildMergeFightLoadFightingInfoReq>;
    GuildMergeFightNtf: MessageClass<pb.GuildMergeFightNtf>;
    FsGuildMergeFightEndNtf: MessageClass<pb.FsGuildMergeFightEndNtf>;
    FSBossStatusNtf: MessageClass<pb.FSBossStatusNtf>;
    FSBossStatusUpdateNtf: MessageClass<pb.FSBossStatusUpdateNtf>;
    FSBossDamageRankReq: MessageClass<pb.FSBossDamageRankReq>;
    FSBossDamageRankAck: MessageClass<pb.FSBossDamageRankAck>;
    FSBossDamageRankNtf: MessageClass<pb.FSBossDamageRankNtf>;
    ChangeControlNtf: MessageClass<pb.ChangeControlNtf>;
  }
}

export const battle = `CopyStartAIRpt=119
BagForceNtf=418
CopyPrepareReq=500
CopyPrepareAck=501
CopyReadyReq=502
CopyReadyAck=503
CopyEndReq=504
CopyEndAck=505
CopyListReq=506
CopyListAck=507
CopyLinesReq=508
CopyLinesAck=509
MaincityBattleAwardReq=1020
MaincityBattleAwardAck=1021
MultiplayerCopyFightEndNtf=1022
MultiplayerCopyHelpRewardNtf=1023
ResourceCopyFightEndNtf=1027
ExpCopyFightEndNtf=1028
GoldCopyFightEndNtf=1029
LostTowerFightEndNtf=1036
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
CellarCopyEndNtf=1316
CellarCopyRightFightReq=1317
CellarCopyRightFightAsk=1318
CellarCopySweepReq=1319
CellarCopySweepAsk=1320
LadderTowerFightEndNtf=1331
EscortAttackNtf=3108
EscortFightEndRewardNtf=3109
EscortFightEndNtf=3110
EscortBuyNumberReq=3111
EscortBuyNumberAck=3112
EscortGetEscortConfigReq=3113
EscortGetEscortConfigAck=3114
EscortStatusChangeNtf=3115
ChampionFightEndNtf=4003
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
PersonalBossEndNtf=4126
GuildPersonalBossEndNtf=4131
GuildPersonalBossSweepReq=4132
GuildPersonalBossSweepAck=4133
PersonalCopyFightEndNtf=4140
GuildFightEndNtf=4233
GuildFightEnterReq=4235
GuildFightEnterAck=4236
NotifyGuildFightBossHpNtf=4237
GuildFightRankConfReq=4238
GuildFightRankConfAck=4239
GuildFightEndRewardNtf=4240
GuildBigBossUserDieNtf=4254
GuildBigBossFightEndNtf=4255
GuildBigBossEndRewardNtf=4258
GuildBigBossStartNtf=4259
GuildBigBossEndNtf=4260
GuildMergeFightEndNtf=4571
CopyTransferInfoReq=5070
CopyTransferInfoAck=5071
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
TopKnifeJoinAwardNtf=5115
TopKnifeBossEndNtf=5116
TopKnifeRecoverConfReq=5117
TopKnifeRecoverConfAck=5118
TopKnifeRankConfReq=5119
TopKnifeRankConfAck=5120
TopKnifeHegemonyAwardReq=5121
TopKnifeHegemonyAwardAck=5122
MineEndNtf=5936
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
MineUserDieNtf=5996
MineFightStartTimeNtf=5997
TrigramsCopyEndNtf=6112
SkillUnLockReq=6560
SkillUnLockAck=6561
SkillLvUpReq=6562
SkillLvUpAck=6563
SkillLoadReq=6564
SkillLoadAck=6565
MultiplayerBossFightEndNtf=6753
FightingBossTimeRewardNtf=6754
SceneMoveRpt=9003
SceneMoveNtf=9004
AttackRpt=9005
AttackNtf=9006
ChangeBuffNtf=9007
SceneJoinFightReq=9009
SceneJoinFightAck=9010
BuffHpChangeNtf=9011
NotifyLeaveFightNtf=9012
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
SceneJumpNtf=9027
LockTargetNtf=9028 lockObjId objId
SceneJumpRpt=9029
GetBattleHurtInfoReq=9030
GetBattleHurtInfoAck=9031
GetBattleFightingReq=9032
GetBattleFightingAck=9033
GetBattleWaitQReq=9034
GetBattleWaitQAck=9035
PsvSkillNtf=9052
PickupDropItemReq=9060
PickupDropItemAck=9061
SnowLotusUseRpt=9062
GuildWineDrinkReq=9070
GuildWineDrinkAck=9071
GuildWineDrinkNtf=9072
GuildWineEndNtf=9073
GuildWineSecondAwardNtf=9074
HeroTransformNtf=9075
FightUserDieNtf=9134
GuildMergeFightLoadFightingInfoReq=9135
GuildMergeFightNtf=9136
FsGuildMergeFightEndNtf=9137
FSBossStatusNtf=9513
FSBossStatusUpdateNtf=9514
FSBossDamageRankReq=9520
FSBossDamageRankAck=9521
FSBossDamageRankNtf=9522
ChangeControlNtf=9523`;
