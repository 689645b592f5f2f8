/*
 * Gives the client one shared dispatcher together with the string constants that name what is
 * raised on it. The names are static, so they are read from the class, while raising goes through
 * the instance exported at the end. A sender that has nothing to hand over uses dispatch, which
 * passes its names one at a time to the inherited event method. The strings are the real contract
 * between sender and listener: a key can be renamed along with its uses, but a changed value also
 * has to be changed in the views whose methods bear that name.
 */
import { EventDispatcher } from '#engine';

/**
 * The bus on which the parts of the client talk to each other, and the names of its events. A view that lists
 * an event has a method named like the event's value, so values are kept letter for letter, slips included.
 */
export class GameEvent extends EventDispatcher {
  // Publisher SDK, recharge and login
  static readonly SDK_ON_LOGIN = 'sdkonlogin';
  /**
   * Capitals count, because two strings that differ in case are different names. The view method
   * for this event is getserverlist, in lower case throughout and without a leading "on";
   * getServerList would be another name.
   */
  static readonly GET_SERVER_LIST = 'getserverlist';
  static readonly IOS_RECHARGE = 'iosrecharge';
  /**
   * A view that lists this event needs a method called pay, which is easily taken for an ordinary
   * action of the view. Renaming such a method cuts it off from the event.
   */
  static readonly PAY = 'pay';
  static readonly ON_RECHARGE_SUCCESS = 'onRechargeSuccess';
  static readonly RECHARGE_GIFT_CHECK = 'onRechargeGiftCheck';
  static readonly FIRST_RECHARGE_CHECK = 'onFirstRechargeCheck';
  /**
   * Key and value use different words here: a listener's method is onRechargeNoticeTimeOut, with
   * "Notice" where the key has CD and with a capital O in "Out".
   */
  static readonly RECHARGE_CD_TIMEOUT = 'onRechargeNoticeTimeOut';
  static readonly ON_RECHARGEGIFTVIEW_CLOSE = 'onRechargeGiftViewClose';
  static readonly CREATE_FIRST_RECHARG_HINT = 'onCreateFirstRechargeHint';
  /**
   * The g of "game" is small in the value, so the method is onStartgameClick. The next event has
   * no "on" at all and answers to startEnterGame; neither name can be derived from its key by a
   * fixed rule.
   */
  static readonly START_GAME_CLICK = 'onStartgameClick';
  static readonly START_ENTER_GAME = 'startEnterGame';
  static readonly TEST = 'test';

  // Game entry, connection and home screen
  static readonly ENTER_GAME = 'onEnterGame';
  /**
   * Separate from NET_RECONNECTED further down: a listener to this name hears nothing of that one,
   * so code that reacts to both the start and the end of a reconnection has to list both.
   */
  static readonly START_RECONNECT = 'onStartReconnect';
  static readonly FIGHT_INITED = 'onFightInited';
  static readonly DISPLAY_CHANGE = 'onDisplayChange';
  static readonly NET_DISCONNECTED = 'onNetDisconnected';
  static readonly NET_RECONNECTED = 'onNetReconnected';
  static readonly NET_RESTARTGAME = 'onNetRestartGame';
  static readonly NEWPLAYER_INTOGAME = 'onNewPlayerIntoGame';
  static readonly RESET_USER = 'resetUser';
  /**
   * Key and value share the same spelling, "Rechage". A search for "Recharge" finds neither, nor
   * the view methods named after the value.
   */
  static readonly RESET_RECHAGE = 'resetRechage';
  static readonly ON_STORY_PLOT_OVER = 'onStoryPlotOver';
  static readonly NEW_HOMEDLG_VISIBLE_CHANGED = 'onNewHomeDlgVisibleChanged';
  static readonly SHOWGUILDANDNAME = 'showGuildAndName';

  // Tasks and opened views
  static readonly TASK_DONE = 'onTaskDone';
  static readonly MAINLINE_TASK_CHANGED = 'onMainlineTaskChanged';
  static readonly BRANCH_TASK_CHANGED = 'onBranchTaskChanged';
  static readonly NPC_TALK_TASK_CHECK = 'onNpcTalkTaskCheck';
  /**
   * Ends in "Change", whereas the values of the mainline and branch task events above end in
   * "Changed". A method onCollectTaskChanged would not match it.
   */
  static readonly COLLECT_TASK_CHANGED = 'onCollectTaskChange';
  static readonly OPEN_VIEW = 'onOpenView';
  static readonly DO_TASK = 'onDoTask';

  // Player, items, equipment, partners and medals
  static readonly USER_LEVEL_UP = 'onUserLevelUp';
  static readonly USER_VIP_LEVEL_UP = 'onUserVipLevelUp';
  /**
   * The value drops the "User" that the key has and that onUserVipLevelUp keeps, so the method is
   * onVipExpChange.
   */
  static readonly USER_VIP_EXP_CHANGE = 'onVipExpChange';
  static readonly USER_PROP_CHANGED = 'onUserPropChanged';
  static readonly USER_ROLE_NAME_CHANGED = 'onUserRoleNameChanged';
  /**
   * One letter separates this from BADGE_ITEM_CHANGE: 'onItemChanged' belongs here, 'onItemChange'
   * to the badge event. A view method that loses its final d therefore bears the name of a
   * different, existing event.
   */
  static readonly ITEM_CHANGED = 'onItemChanged';
  static readonly EQUIP_CHANGED = 'onEquipChanged';
  static readonly ZODIACS_CHANGED = 'onZodiacsChanged';
  static readonly INHERIT_CHANGED = 'onInheritChanged';
  static readonly ZODIACS_SWITCH_CLOSE = 'onZodiacsSwitchClose';
  static readonly EQUIP_HAMMER_CHANGED = 'onEquipHammerChanged';
  static readonly COMBAT_CHANGED = 'onCombatChanged';
  static readonly MODULE_COMBAT_CHANGED = 'onModuleCombatChanged';
  static readonly LOGIN_INFO_CHANGED = 'onLoginInfoChanged';
  static readonly HERO_CHANGED = 'onHeroChanged';
  static readonly HERO_ITEM_CHANGED = 'onHeroItemChanged';
  static readonly HERO_PROP_CHANGED = 'onHeroPropChanged';
  /**
   * "Equip" appears in the key only. The method is onHeroTransformChanged, and a search for the
   * key's wording will not lead to it.
   */
  static readonly HERO_TRANSFORM_EQUIP_CHANGED = 'onHeroTransformChanged';
  /**
   * Has its own name beside HERO_PROP_CHANGED. Raising one does not raise the other, so a view
   * that depends on both must list both, and a sender that means both must name both.
   */
  static readonly HERO_SINGLE_PROP_CHANGED = 'onHeroSinglePropChanged';
  static readonly PARTNERCARD_POPUP = 'onPartnerCardPopup';
  static readonly PARTNERCARD_POPUP_COMPLETE = 'onPartnerCardPopupComplete';
  static readonly WEAPON_CHANGED = 'onWeaponChanged';
  static readonly MEDAL_CHANGED = 'onMedalChanged';
  static readonly MEDAL_UPGRADED = 'onMedalUpgraded';
  static readonly MEDAL_WEARED = 'onMedalWeared';

  // Conditions, module opening, drops and bag
  static readonly CONDITION_CHANGED = 'onConditionChanged';
  static readonly MODULE_OPEN = 'onModuleOpen';
  static readonly MODULE_OPEN_ANI_PLAYOVER = 'onModuleOpenAniPlayOver';
  static readonly UNSHOW_COUNTRY_BAR = 'onUnshowCountryBar';
  static readonly EXP_DROP_COMPLETED = 'onExpDropCompleted';
  static readonly GOLD_DROP_COMPLETED = 'onGoldDropCompleted';
  static readonly ITEM_DROP_COMPLETED = 'onItemDropCompleted';
  static readonly BAG_ITEMCOUNT_CHANGE = 'onBagItemCountChange';
  static readonly BAG_UPDATE = 'onBagUpdate';

  // Movement, automatic play, quick items and settings
  static readonly START_MOVE_ROCKER = 'onStartMoveRocker';
  static readonly END_MOVE_ROCKER = 'onEndMoveRocker';
  static readonly CLICK_MAP_MOVE = 'onClickMapMove';
  static readonly CHANGE_AUTO_FIGHT = 'onChangeAutoFight';
  static readonly TOUCH_AUTO_TASK = 'onTouchAutoTask';
  /**
   * The key runs "type" and "priority" together with a single P, while the value spells both words
   * out: onChangeAttackTypePriority.
   */
  static readonly CHANGE_ATTACKTYPERIORITY = 'onChangeAttackTypePriority';
  static readonly MAIN_SET_QUICK_ITEM_CD = 'onMainSetQuickItemCD';
  static readonly MAIN_SET_TASKVIEW_VISIBLE = 'onMainSetTaskviewVisible';
  static readonly SYSTEM_SET_LOADED = 'onSystemSetLoaded';
  static readonly SYSTEM_SET_CHANGE = 'onSystemSetChange';
  /**
   * Stands apart from MODULE_OPEN and MODULE_OPEN_UNLOCK_FINISH. The three values begin alike,
   * 'onModuleOpen', but are matched whole, so the shorter one does not cover the longer ones.
   */
  static readonly MODULE_OPEN_INIT_SUCCESS = 'onModuleOpenInitSuccess';

  // Chat, mail, growing road and smelting
  static readonly CHAT_VOICETYPE_CHANGED = 'onChatVoiceTypeChanged';
  /**
   * The value leaves out "Chat" and ends in "Selected", so the method is onExpressionSelected,
   * unlike its neighbours, whose values begin with 'onChat'.
   */
  static readonly CHAT_EXPRESSION_SELECT = 'onExpressionSelected';
  static readonly CHAT_SEND = 'onChatSend';
  static readonly CHAT_BAN_LOADED = 'onChatBanLoaded';
  static readonly CHAT_SCREEN_SUCCESS = 'onChatScreenSuccess';
  static readonly CHAT_GAG_CHANGED = 'onChatGagChanged';
  static readonly MAIL_CHANGED = 'onMailChanged';
  static readonly GROWROAD_LOADED = 'onGrowroadLoaded';
  /**
   * Key and value are spelled differently from each other: FORCASET in the one, "Forcast" in the
   * other. Copy both from here instead of typing them.
   */
  static readonly FUNCTION_FORCASET_CHANGED = 'onFunctionForcastChanged';
  static readonly CUMULATIVE_LOADED = 'onCumulativeLoaded';
  static readonly SMELT_SUCCESSED = 'onSmeltSuccessed';
  static readonly CAN_SMELT = 'onCanSmelt';

  // Guild and diagrams
  static readonly GUILD_JOIN = 'onGuildJoin';
  static readonly GUILD_QUIT = 'onGuildQuit';
  static readonly GUILD_MYDATA_CHANGED = 'onGuildMyDataChanged';
  static readonly GUILD_REFUSE = 'onGuildRefuse';
  static readonly GUILD_INFO_CHANGED = 'onGuildInfoChanged';
  static readonly GUILD_VIEW_CHANGED = 'onGuildViewChanged';
  static readonly GUILD_TREASURY_UPDATE = 'onGuildTreasuryUpdate';
  static readonly DIAGRAM_CHANGED = 'onDiagramChanged';
  static readonly AUTO_TYPE_ACTIVED = 'onAutoTypeActived';

  // Guide
  static readonly GUIDE_ENABLED = 'onGuideEnabled';
  static readonly GUIDE_DISABLED = 'onGuideDisabled';
  static readonly GUIDE_FINISH = 'onGuideFinish';
  static readonly GUIDE_STEP_RUNNING = 'onGuideStepRunning';
  static readonly GUIDE_TRIGGER = 'onGuideTrigger';
  static readonly GUIDE_FIGHT = 'onGuideFight';
  /**
   * Belongs with the guide events around it, not with the guild ones: the key begins with GUILD,
   * but the value, and so the method, is onGuideTargetClick.
   */
  static readonly GUILD_TARGET_CLICK = 'onGuideTargetClick';

  // Chat messages, weapons, martial skills, artifacts and common effects
  static readonly CHAT_PRIVATE_MSG_CHANGED = 'onChatPrivateMsgChanged';
  static readonly CHAT_MESSAGE_CHANGED = 'onChatMessageChanged';
  static readonly CHAT_NEW_MESSAGE = 'onChatNewMessage';
  static readonly WEAPON_ACTIVE = 'onWeaponActive';
  static readonly MAIL_ADD = 'onMailAdd';
  static readonly WEAPON_BREAK = 'onWeaponBreak';
  static readonly WEAPON_GRADE = 'onWeaponGrade';
  /**
   * "UpGrade" has a capital G here and in MARTIAL_UPGRADE, while MEDAL_UPGRADED has
   * 'onMedalUpgraded' with a small one. A method onWeaponUpgrade would be a different name.
   */
  static readonly WEAPON_UPGRADE = 'onWeaponUpGrade';
  static readonly MARTIAL_ACTIVE = 'onMartialActive';
  static readonly MARTIAL_TRAIN = 'onMartialTrain';
  static readonly MARTIAL_UPGRADE = 'onMartialUpGrade';
  /**
   * The key speaks of skills and the value of "Martial", so the method is onMartialChanged and
   * sits among the other onMartial... methods of a view.
   */
  static readonly ON_SKILL_CHANGED = 'onMartialChanged';
  static readonly CLONESKILL_LEARN = 'onCloneSkillLearn';
  /**
   * "Road" has a capital R in this value and a small one in 'onGrowroadLoaded', the value of
   * GROWROAD_LOADED. A view that lists both needs the methods onGrowRoadChange and
   * onGrowroadLoaded.
   */
  static readonly GROWROAD_CHANGE = 'onGrowRoadChange';
  static readonly ROLE_SKILL_UNLOCK = 'onRoleSkillUnlock';
  static readonly ARTIFACT_GET = 'onArtifactGet';
  static readonly ARTIFACT_WEAR = 'onArtifactWear';
  static readonly ARTIFACT_BAG_INFO_UPDATE_OVER = 'artifactBagInfoUpdateOver';
  static readonly CURIOSITIES_DATA_CHANGE = 'onCuriositiesDataChange';
  static readonly ACHIEVE_LOAD = 'onAchieveLoad';
  static readonly SHOW_COMMON_EFFECT = 'onShowCommonEffect';
  /**
   * The method has to be spelled onColseCommonEffect to match. Changing the letters in this value
   * alone would part it from the views that have such a method.
   */
  static readonly CLOSE_COMMON_EFFECT = 'onColseCommonEffect';
  static readonly COMMON_EFFECT_STOP = 'onStopCommonEff';
  /**
   * Easily confused with the line above: COMMON_EFFECT_STOP gives 'onStopCommonEff', with "Effect"
   * cut short, and this one 'onStopEffectStop', with "Stop" at both ends.
   */
  static readonly CLOSE_EFFECT_STOP = 'onStopEffectStop';

  // Month card, bounty tasks, stage focus, copy travel and rankings
  static readonly RECHARE_MONTHCARD_NTF = 'onMonthCardNtf';
  static readonly MONTHCARD_UPDATA_CARD = 'onMonthCardUpdateCard';
  static readonly MONTHCARD_ACTIVIE = 'onMonthCardActive';
  static readonly UPDATE_TASK_HUNT = 'onUpdateTaskHunt';
  static readonly COPY_SWEEP_DOUBLE_AWARDS = 'copySweepDoubleAwards';
  static readonly SMELT_LOAD = 'onSmeltLoad';
  static readonly STAGE_ONBLUR = 'onStageOnBlur';
  static readonly COPY_TRAVEL_LOG_CHANGED = 'onCopyTravelLogChanged';
  static readonly COPY_TRAVEL_LOAD_ACK = 'onCopyTravelLoadAck';
  static readonly COPY_TRAVEL_DATA_LOAD = 'onCopyTravelDataLoad';
  static readonly COPY_TRAVEL_CLOSE_FIGHT_CONFIRM = 'onCopyTravelCloseFightConfirm';
  static readonly COPY_TRAVEL_COUNT_CHANGE = 'onCopyTravelCountChange';
  static readonly ONCE_MARK_REWARD_GETED = 'onOnceMarkRewardGeted';
  static readonly RANK_LOADED = 'onRankLoaded';
  /**
   * The value repeats the key, capitals and underscores included. A view method for it is
   * RANK_LOAD_USER_PAGE, which is a valid identifier although it looks like a constant.
   */
  static readonly RANK_LOAD_USER_PAGE = 'RANK_LOAD_USER_PAGE';
  static readonly BOSSLIST_SELECTBOSS = 'onBossListSelectBoss';

  // Goals, recharge offers and gifts
  static readonly GOAL_LOAD = 'onGoalLoad';
  static readonly GOAL_MYRANK_LOAD = 'onGoalMyRankLoad';
  static readonly GOAL_GOT = 'onGoalGot';
  /**
   * The value says "Got" where the key says LOAD, and has ALL in capitals. It is close to
   * 'onGoalGot', the value of GOAL_GOT just above, but is a name of its own, so handling that one
   * does not handle this one.
   */
  static readonly ALL_GOAL_LOAD = 'onALLGoalGot';
  static readonly GOAL_CHANGE = 'onGoalChange';
  static readonly GOAL_TAEGET_INFO_LOADED = 'onGoalTargetInfoLoaded';
  static readonly GOAL_HELP_RECHARGE = 'onGoalHelpRecharge';
  static readonly CONTINUOUS_RECHARGE_LOAD = 'onContinuousRechargeLoad';
  static readonly CONTINUOUS_RECHARGE_NTF = 'onContinuousRechargeNtf';
  static readonly DAY_RECHARGE_LOAD = 'onDayRechargeLoad';
  static readonly DAY_RECHARGE_UPDATE = 'onDayRechargeUpdate';
  static readonly PARTNER_GIFT_DATA_LOAD = 'onPartnerGiftDataLoad';
  static readonly PARTNER_GIFT_DATA_UPDATE = 'onPartnerGiftDataUpdate';
  static readonly PARTNER_GIFT_BADGE = 'onPartnerGiftBadge';
  static readonly PARTNER_GIFT_HOME_BTN_REMOVE = 'onPartnerGiftHomeBtnRemove';
  static readonly PARTNER_GIFT_POP_AUTO_CLOSE = 'onPartnerGiftPopAutoClose';
  static readonly SEVEN_RECHARGE_DATA_LOADED = 'onSevenRechargeDataLoaded';
  static readonly SEVEN_RECHARGE_HAS_GOT = 'onSevenRechargeHasGot';
  static readonly TURNTABLE_INVEST_DATA_LOAD = 'onTurntableInvestDataLoad';
  static readonly TURNTABLE_INVEST_LOG_UPDATE = 'onTurntableInvestLogUpdate';
  static readonly TIME_DISCOUNT_BUYED = 'onTimeDiscountBuyed';
  static readonly GOD_GIFT_NOTIFY = 'onGodGiftNotify';
  static readonly ARTIFACT_SUMMON_LOG_UPDATE = 'onArtifactSummonLogUpdate';
  /**
   * The value stops before the key's OPEN: the method is onCheckSign7Days.
   */
  static readonly CHECK_SIGN7DAYS_OPEN = 'onCheckSign7Days';

  // Equipment effects, king ring, adventure and treasure, guild fight, hierarchy, escort, own position and player info
  static readonly EQUIP_STRENGTH_EFFECT_SHOW = 'onEquipStrengthEffectShow';
  static readonly EQUIP_CHANGE_EFFECY_SHOW = 'onEquipChangeEffectShow';
  static readonly EQUIP_STAR_UP_EFFECT_SHOW = 'onEquipStarUpEffectShow';
  static readonly EQUIP_ADDSOUL_CHANGE = 'onEquipAddSoulChange';
  static readonly EQUIP_GEM_ON_EFFECT_SHOW = 'onEquipGemOnEffectShow';
  static readonly ACTIVITYUPGRADEDATA_UPDATE = 'onActivityUpgradeDataUpdate';
  /**
   * The three FLY_UP events have values that speak of the king ring, so a search for "flyUp"
   * misses their listeners. The forms differ too: this one and the next start with 'kingRing', the
   * third with 'onKingRing'.
   */
  static readonly FLY_UP_CHANGE = 'kingRingChange';
  /**
   * Only the S of "Star" is a capital: 'kingRingStarchange' has a small c, unlike 'kingRingChange'
   * above.
   */
  static readonly FLY_UP_STARCHANGE = 'kingRingStarchange';
  static readonly FLY_UP_SKILL_CD_UPDATE = 'onKingRingSkillCDUpdate';
  static readonly ADVENTURE_SHOW = 'adventureShow';
  static readonly ADVENTURE_ANIMATION_TIME_OUT = 'adventureAnimationTimeOut';
  static readonly TREASURE_ANIMATION_TIME_OUT = 'treasureAnimationTimeOut';
  static readonly TREASURE_SHOW = 'treasureShow';
  static readonly ADVENTURE_GOODS_LIST_UPDATA = 'adventureGoodsListUpdata';
  static readonly NEW_ROLE_GUIDE_COMPLETE = 'onNewRoleGuideComplete';
  static readonly GUILD_FIGHT_STATE_LOADED = 'onGuildFightStateLoaded';
  static readonly GUILD_FIGHT_SCORE_LOADED = 'onGuildFightScoreLoaded';
  /**
   * NEW in the key corresponds to "Big" in the value, so the method is onGuildBigBossStateLoaded.
   */
  static readonly GUILD_NEW_BOSS_STATE_LOADED = 'onGuildBigBossStateLoaded';
  static readonly BINDINGPHONE_BTN_UPDATA = 'onBindingPhoneBtnUpdata';
  /**
   * Written with small letters and underscores, as are a few others further on, such as
   * 'guild_fight_drop' and 'change_player_info'. Underscores are allowed in method names, so a
   * view can answer to them just as well.
   */
  static readonly ANIMAL_SKILL_CD_UPDATE = 'animal_skill_cd_update';
  static readonly SHARE_SUCCESS = 'onShareSuccess';
  static readonly HIERARCHY_LEVEL_UP = 'onHierarchyLevelUp';
  static readonly HIERARCHY_STATE_CLICK = 'onHierarchyStateClick';
  static readonly ESCORT_INFO_LOAD = 'onEscortInfoLoad';
  /**
   * The value ends in "Up" although the key ends in LOAD and its neighbour is 'onEscortInfoLoad'.
   * The method is onEscortListUp.
   */
  static readonly ESCORT_LIST_LOAD = 'onEscortListUp';
  static readonly ESCORT_REMOVE_CAR = 'onEscortRemoveCar';
  static readonly ESCORT_REWARD_RECEIVE = 'onEscortRewardReceive';
  static readonly ESCORT_EVENT_LOAD = 'onEscortEventLoad';
  /**
   * Has "Escorts" in the plural, the other escort events "Escort". A prefix search for
   * 'onEscortMulti' does not find it.
   */
  static readonly ESCORT_MULTI_REWARD_TIME_CHANGED = 'onEscortsMultiRewardTimeChanged';
  static readonly ESCORT_SPEED_UPDATE = 'onEscortSpeedUpdate';
  static readonly SELF_FIND_MAP_PATH = 'onSelfFindMapPath';
  static readonly SELF_PLY_POS_CHANGE = 'onSelfPlyPosChange';
  static readonly GUILD_FIGHT_DROP = 'guild_fight_drop';
  static readonly CHANGE_PLAYER_INFO = 'change_player_info';
  static readonly ANCIENT_COMMITENERGY_CHANGE = 'onAncientCommitEnergyChange';
  static readonly SWITCH_DLG_OPEN_END = 'onSwitchDlgOpenEnd';
  static readonly VISIBLE_CHANGED = 'visible_changed';

  // Server-configured activities and partners
  static readonly AI_ACTIVITY_REDEEM = 'onAiActivityRedeem';
  static readonly AI_ACTIVITY_LOADED = 'onAiActivityLoaded';
  static readonly AI_ACTIVITY_JOIN = 'onAiActivityJoin';
  static readonly AI_ACTIVITY_RED_CHANGE = 'onAiActivityRedChange';
  static readonly ACTIVITY_CONDITION_CHANGED = 'onActivityConditionChanged';
  static readonly AI_ACTIVITY_JOIN_ENABLE = 'onAiActivityJoinEnable';
  static readonly PARTNER_TEAM_UPDATE = 'onPartnerTeamUpdate';
  static readonly PARTNER_BAG_MAX_UPDATE = 'onPartnerBagMaxUpdate';
  /**
   * Differs from PARTNER_TEAM_UPDATE by the "UI" in the middle. The two are raised independently,
   * so a view must pick the one it means or list both.
   */
  static readonly PARTNER_UI_TEAM_UPDATE = 'onPartnerUITeamUpdate';
  static readonly PARTNER_LIST_ITEM_TOUCH_ACTIVE = 'onPartnerListItemTouchActive';

  // Mines and city war
  static readonly ITEM_BINDING_CHANGE = 'onItemBindingChange';
  static readonly MINE_CITYCHANGE = 'onMineCityChange';
  static readonly MINE_DATA_CHANGED = 'onMineDataChanged';
  static readonly CITY_WAR_AWARDSPICKUP = 'onCityWarAwardsPickup';
  static readonly CITY_WAR_OCCUPIED_CHNAGE = 'onCityWarOccupiedChnage';
  static readonly CITY_WAR_STARTUS_CHNAGE = 'onCityWarStartusChnage';
  /**
   * The value ends in "Chnage" and the key in CHANGE. The two events above have the former
   * spelling in both places, so all three methods end in "Chnage".
   */
  static readonly CITY_WAR_RANK_CHANGE = 'onCityWarRankChnage';
  static readonly EIGHT_DIAGRAM_LOADED = 'onEightDiagramLoaded';
  static readonly EIGHT_DIAGRAM_LEVEL_LOADED = 'onEightDiagramLevelLoaded';
  static readonly EIGHT_DIAGRAM_STAGE_LOADED = 'onEightDiagramStageLoaded';
  static readonly CITY_WAR_LINK_TO = 'onCityWarLinkTo';
  /**
   * 'Acticity' is part of the name that a listener's method must have: onMineActicityRankChange.
   */
  static readonly MINE_ACTIVITY_RANK_CHANGE = 'onMineActicityRankChange';
  static readonly CITY_WAR_START_PROTECT = 'onCityWarStartProtect';
  /**
   * INFO in the key stands against "Init" in the value, which makes the method
   * onCityWarMyCityInitChange.
   */
  static readonly CITY_WAR_MYCITYINFO_CHANGE = 'onCityWarMyCityInitChange';
  /**
   * The w of "war" is small in this value alone among the city war events: onCitywarGuildChange.
   */
  static readonly CITY_WAR_GUILD_CHANGE = 'onCitywarGuildChange';
  static readonly CITY_WAR_CHAMPIONS_END = 'onCityWarChampionsEnd';
  static readonly CITY_WAR_CHAMPIONS_RANK = 'onCityWarChampionsRank';
  static readonly CITY_WAR_CHAMPIONS_OPEN = 'onCityWarChampionsOpen';
  static readonly CITY_WAR_CHAMPIONS_FIGHTTIME = 'onCityWarChampionsFightTime';

  // Tortoise race
  static readonly TORTOISE_BET_INFO_UPDATE = 'onTortoiseBetInfoUpdate';
  static readonly TORTOISE_PROGRESSBAR_UPDATE = 'onTortoiseProgressBarUpdate';
  /**
   * The value has "Rack" where the key has RANK, so the method is onTortoiseRackInfoUpdate.
   */
  static readonly TORTOISE_RANK_INFO_UPDATE = 'onTortoiseRackInfoUpdate';
  static readonly TORTOISE_COUNTDOWN_UPDATE = 'onTortoiseCountDownUpdate';
  static readonly TORTOISE_BTN_COUNTDOWN_UPDATE = 'onTortoiseBtnCountDownUpdate';
  static readonly TORTOISE_BTN_STATE_UPDATE = 'onTortoiseBtnStateUpdate';
  static readonly TORTOISE_ACTOR_AI_UPDATE = 'onTortoiseActorAIUpdate';
  static readonly TORTOISE_SPEED_UPDATE = 'onTortoiseSpeedUpdate';
  static readonly TORTOISE_GAME_TIMES_UPDATE = 'onTortoiseGameTimesUpdate';
  static readonly TORTOISE_ALL_END = 'onTortoiseSpeedUpdate';
  static readonly TORTOISE_BUY_TIMES_SUCCESS = 'onTortoiseBuyTimesSuccess';
  static readonly TORTOISE_REVIVE_CLOSE = 'onTortoiseReviveClose';
  static readonly TORTOISE_BET_CLOSE = 'onTortoiseBetClose';
  static readonly TORTOISE_BET_DLG_COUNTDOWN_UPDATE = 'onTortoiseBetDlgCountDownUpdate';
  static readonly TORTOISE_SLAMP_SHOW = 'onTortoiseSlampShow';
  static readonly TORTOISE_IS_OPEN_NTF = 'onTortoiseIsOpenNtf';
  /**
   * Contains "Roteta", whereas the next value has "Rotate". A view that lists both rotation events
   * therefore has two methods whose middle parts are spelled differently.
   */
  static readonly TORTOISE_OPERATE_ROTATE_START = 'onTortoiseOperateRotetaStart';
  static readonly TORTOISE_OPERATE_ROTATE_INFO_UPDATE = 'onTortoiseOperateRotateInfoUpdate';
  static readonly TORTOISE_OPERATE_OPEN_NTF = 'onTortoiseOperateOpenNtf';
  static readonly TORTOISE_REVIVE_VIEW_UPDATE = 'onTortoiseReviveViewUpdate';
  static readonly TORTOISE_MY_POS_UPDATE = 'onTortoiseMyPosUpdate';
  static readonly TORTOISE_MONSTER_ADD_OVER = 'onTortoiseMonsterAddOver';
  static readonly TORTOISE_REACH_END = 'onTortoiseReachEnd';

  // Daily clocks, jumps, fly-to-bag images, gems and PK assist
  static readonly ZERO_TIME_REFRESH = 'onZeroTimeRefresh';
  static readonly FIVE_TIME_REFRESH = 'onFiveTimeRefresh';
  static readonly ACTOR_JUMP = 'onActorJump';
  /**
   * The words change places between key and value: JOB_TRANSFER is answered by onTransferJob.
   */
  static readonly JOB_TRANSFER = 'onTransferJob';
  static readonly FLYWHEEL_DISPLAY_CAHNGE = 'onFlyWheelDisplayChange';
  static readonly IMAGE_FLYTO_BAG = 'onImageFlyToBag';
  static readonly IMAGE_FLYTO_ROLE = 'onImageFlyToRole';
  static readonly ON_GEM_CHANGED = 'onGemChanged';
  static readonly ON_GEM_EQUIPED = 'onGemEquiped';
  static readonly ON_GEM_REMOVED = 'onGemRemoved';
  static readonly RANK_LIST = 'rank_list';
  static readonly PK_TYPE_CHANGE = 'pk_type_change';
  static readonly LOAD_ASSIST_LIST = 'load_assist_list';
  static readonly ASSIST_USER_CHANGE = 'assist_user_change';

  // Badges, path finding, module unlock, quick items and guild level
  static readonly BADGE_UPDATE = 'onBadgeUpdate';
  /**
   * Nothing in the value tells that it concerns badges. A view that lists this event and
   * ITEM_CHANGED ends up with onItemChange and onItemChanged side by side, and swapping their
   * bodies goes unnoticed by the compiler.
   */
  static readonly BADGE_ITEM_CHANGE = 'onItemChange';
  static readonly UPDATE_BADGE_GEM = 'onUpdateBadgeGem';
  static readonly UPDATE_PATHFIND = 'onUpdatePathFind';
  static readonly MODULE_OPEN_UNLOCK_FINISH = 'onModuleOpenUnlockFinish';
  static readonly QUICK_ITEM_CHANGE = 'onQuickItemChange';
  /**
   * Here and in the next line the value puts "Update" before "Guild", the reverse of the key, and
   * shortens the level to "Lv".
   */
  static readonly GUILD_UPDATE_LV = 'onUpdateGuildLv';
  static readonly GUILD_UPDATECOIN = 'onUpdateGuildCoin';
  static readonly ON_WILDBOSS_CHANGE = 'onWildBossChange';
  static readonly PERSONAL_BOSS_CHANGED = 'onPersonalBossChanged';
  static readonly MULTI_COPY_CHANGED = 'onMultiCopyChanged';

  // Rings, stores, funds, home menus, NPC marks, activity tokens and shops
  static readonly RING_DATA_CHANGE = 'onRingDataChanged';
  static readonly STORE_AFTER_BUY = 'onStoreAfterBuy';
  static readonly TREASURE_AFTER_BUY = 'onTreasureAfterBuy';
  static readonly OFFLINE_GET_REWARD = 'onOfflineGetReward';
  /**
   * The key says CHANGED, the value "Loaded"; the method is onSnowLotusInfoLoaded.
   */
  static readonly SNOW_LOTUS_INFO_CHANGED = 'onSnowLotusInfoLoaded';
  static readonly DEMON_SELECT_CHANGED = 'onDemonSelectChanged';
  static readonly DEMON_STAR_UP = 'onDemonStarUp';
  /**
   * MASTER and EQUIP trade places in the value: the method is onEquipMasterChange.
   */
  static readonly MASTER_EQUIP_CHANGE = 'onEquipMasterChange';
  static readonly TREASURE_CHANGE = 'onTreasureChange';
  static readonly FUND_CHANGE = 'onFundChange';
  static readonly FUND_LOADED = 'onFundLoaded';
  static readonly FUND_NTF = 'onFundNtf';
  static readonly PARTNER_SKILL_CHANGE = 'onPartnerSkillChange';
  /**
   * The home menu values omit "Home". The top menu has two separate events, 'onTopMenuChange' and
   * 'onTopMenuUpdate', while the left menu has a Change event here and no Update beside it.
   */
  static readonly HOME_TOPMENU_CHANGE = 'onTopMenuChange';
  static readonly HOME_LEFTMENU_CHANGE = 'onLeftMenuChange';
  static readonly HOME_TOPMENU_UPDATE = 'onTopMenuUpdate';
  /** Something leads the player to a button that may lie in a folded menu. */
  static readonly HOME_BUTTON_WANTED = 'onHomeButtonWanted';
  static readonly UPDATE_NPC_MARK = 'onUpdateNpcMark';
  static readonly HOME_TOP_SHOW_DRAGON_COIN = 'onHomeTopShowDragonCoin';
  /**
   * The value adds "Data" at the end: onUpdateMultiBossData. MULTI_COPY_CHANGED is a different
   * event.
   */
  static readonly UPDATE_MULTIBOSS = 'onUpdateMultiBossData';
  static readonly STRENGTH_GIFT_ACTIVE = 'onStrengthGiftActive';
  static readonly ACTIVITY_TOKEN_DATA_LOADED = 'onActivityTokenDataLoaded';
  static readonly ACTIVITY_TOKEN_BUY_LEVEL = 'onActivityTokenBuyLevel';
  static readonly ACTIVITY_TOKEN_HIGH_SUCESS = 'onActivityTokenHighSucess';
  static readonly ACTIVITY_TOKEN_TASK_RECEIVE = 'onActivityTokenTaskReceive';
  static readonly ARTIFACT_HELP_BUY_SUCC = 'onArtifactHelpBuySucc';
  static readonly REDPACKET_PLAY_ANI = 'onRedPacketPlayAni';
  static readonly FREESHOPPING_DATA_CHANGE = 'onFreeShoppingDataChange';
  static readonly FREESHOPPING_RECHARGE = 'onFreeShoppingRecharge';
  static readonly SPECIALRING_GIFT_RECHARGE = 'onSpecialRingGiftRecharge';
  static readonly SPECIALRING_GIFT_LOAD = 'onSpecialRingGiftLoad';
  static readonly SPECIALRING_GIFT_BUY = 'onSpecialRingGiftBuy';
  static readonly MYSTERY_SHOP_NTF = 'onMysteryShopNtf';
  static readonly INFREQUENT_SHOP_NTF = 'onInfrequentShopNtf';
  static readonly UPDATE_LOSTTOWER_REWARD = 'onUpdateLostTowerReward';

  /** Raises the events one after the other, without payload. */
  dispatch(...events: string[]): void {
    // Order and repeats are kept: dispatch(GameEvent.ITEM_CHANGED, GameEvent.BAG_UPDATE) raises
    // 'onItemChanged' first and 'onBagUpdate' second, and a name given twice is raised twice.
    // Without arguments nothing happens. If raising one name throws, the names after it are not
    // raised. The parameter is a plain string, so a mistyped literal compiles; the constants above
    // guard against that. A listener that expects data must be served through event directly.
    for (const event of events) this.event(event);
  }
}

/**
 * Created when the module is first loaded and shared by its importers. Raise and listen on this
 * instance: another GameEvent would be a separate object, even though the static names are the
 * same for both.
 */
export const eventBus = new GameEvent();
