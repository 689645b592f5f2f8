/*
 * Routes the pushes that end a battle, or report on one under way, to the current battle scene,
 * the managers and the battle event bus. Handlers whose push brings goods credit them first,
 * whatever scene is open, and then ask battleOfKind for the scene; when it returns null, the part
 * meant for the scene is dropped. Plain relays are built by announce, and rewards for dying are
 * told through tellDeathReward. Some handlers store data in a manager before they call the scene
 * or fire an event, and that order should be kept.
 */
import type { pb } from '#pb';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { MsgStyle, queueMessage } from '../../shell/messages';
import { serverTime } from '../../shell/time/serverTime';
import type { BattleKind } from './battleClasses';
import type { Handlers } from './Handlers';
import { battleOfKind } from './PushedBattle';

const CELLAR_COPY_CONDITION = 233;

/** Tells the battle bus when the current battle is of one of the kinds, or always when there are none. */
function announce(event: string, ...kinds: BattleKind[]): (message: pb.Message) => void {
  // The kinds are fixed when the handler table is built, but the battle is looked up on each
  // message, so one handler serves every later battle. With only 'GuildFightBattle' listed, a
  // message that arrives during a city war fires nothing; with no kinds listed, the event fires
  // even outside a battle.
  return (message) => {
    if (!kinds.length || battleOfKind(...kinds)) battleEvents.event(event, message);
  };
}

/** What a fight has brought is the player's, also when he has left before he hears of it. */
function take({ goodsChanges }: { goodsChanges?: pb.Goods }): void {
  // Reads just this one field, so handlers can pass their whole message. The field may be
  // undefined and is then handed on as it is.
  gameGlobal.manager.player.me.updateData(goodsChanges);
}

/** Results of battles, and what the modes that the server runs tell on the way to them. */
export const battleResultHandlers: Handlers = {
  onLostTowerFightEndNtf(message) {
    take(message);
    const battle = battleOfKind('LostTowerBattle');
    // The floor is counted here only when the tower scene is gone and the result is 1. An open
    // scene gets the whole message instead, so the two paths never both run.
    if (battle) battle.openFightResult(message);
    else if (message.result === 1) gameGlobal.manager.lostTower.addFloor();
  },
  onTrigramsCopyEndNtf(message) {
    take(message);
    battleOfKind('CopyTravelBattle')?.endBattle(message);
  },
  onPersonalBossEndNtf(message) {
    battleOfKind('PersonalBossBattle')?.openFightResult(message);
  },
  onGuildPersonalBossEndNtf(message) {
    // Both personal boss pushes end in the same kind of scene, and neither credits goods here.
    battleOfKind('PersonalBossBattle')?.openFightResult(message);
  },
  onPersonalCopyFightEndNtf(message) {
    battleOfKind('MainCityBattle')?.openFightResult(message);
  },
  onChampionFightEndNtf(message) {
    take(message);
    battleOfKind('ArenaBattle')?.openFightResult(message);
  },
  onGuildBigBossEndRewardNtf(message) {
    take(message);
    battleOfKind('GuildBigBossBattle')?.openFightResult(message);
  },
  onGuildMergeFightEndNtf(message) {
    battleOfKind('GuildAbsorbBattle')?.openFightResult(message);
  },
  onEscortFightEndNtf(message) {
    take(message);
    battleOfKind('EscortBattle')?.openFightResult(message);
  },
  onMultiplayerCopyFightEndNtf(message) {
    take(message);
    battleOfKind('MultiCopyBattle')?.openFightResult(message);
  },
  onExpCopyFightEndNtf(message) {
    battleOfKind('ExpCopyBattle')?.showResult(message);
  },
  onGoldCopyFightEndNtf(message) {
    battleOfKind('GoldCopyBattle')?.showResult(message);
  },
  onResourceCopyFightEndNtf(message) {
    take(message);
    battleOfKind('ResourceCopyBattle')?.showResult(message);
  },
  onTortoiseAwardNtf(message) {
    battleOfKind('TortoiseRaceBattle')?.onRaceEnd(message);
  },

  onCellarCopyEndNtf(message) {
    // The condition moves only when the push carries cellarCopyInfo, and it does so whether or not
    // the scene is still open.
    if (message.cellarCopyInfo) {
      gameGlobal.manager.condition.updateConditionByClient(CELLAR_COPY_CONDITION);
    }
    take(message);
    battleOfKind('CellarCopyBattle')?.openFightResult(message);
  },

  onLadderTowerFightEndNtf(message) {
    take(message);
    // Set before the result opens, so code that reads the floor from the manager by then gets the
    // new one. It is also set when the player has left. The scene is of the same kind as for the
    // cellar copy.
    gameGlobal.manager.ladder.curFloor = message.floor;
    battleOfKind('CellarCopyBattle')?.openFightResult(message);
  },

  onMultiplayerBossFightEndNtf(message) {
    take(message);
    battleOfKind('MultiBossBattle')?.openFightResult(message);
  },

  onGuildFightEndRewardNtf(message) {
    take(message);
    battleOfKind('GuildFightBattle')?.openFightResult(message);
  },

  onGuildFightEndNtf(message) {
    battleOfKind('GuildFightBattle')?.openGuildFightResult(message);
    // Fires even when no guild fight scene is open, unlike the guild boss and city war endings
    // below, which return early.
    battleEvents.event(BattleEvent.GUILD_FIGHT_END);
  },

  onGuildBigBossEndNtf(message) {
    const battle = battleOfKind('GuildBigBossBattle');
    if (!battle) return;
    battle.newBossEnd(message);
    // Comes after newBossEnd, so listeners run when the scene has already taken the result.
    battleEvents.event(BattleEvent.NEW_GUILD_BOSS_END);
  },

  onMineEndNtf(message) {
    const battle = battleOfKind('CityWarBattle');
    if (!battle) return;
    battle.endFromServer(message);
    battleEvents.event(BattleEvent.CITY_WAR_BATTLE_END);
  },

  onTortoiseReachEndInfoNtf(message) {
    // The scene only decides whether the push counts; the manager is what receives it.
    if (battleOfKind('TortoiseRaceBattle')) {
      gameGlobal.manager.tortoiseRace.onTortoiseReachEndInfoNtf(message);
    }
  },

  onGuildFightUserDieNtf(message) {
    const battle = battleOfKind('GuildFightBattle');
    if (!battle) return;
    // Stored before playerDead, so that whatever the scene reads from the manager while it handles
    // the death belongs to this push.
    gameGlobal.manager.guildBattle.guildFightUserDie = message;
    battle.playerDead();
    tellDeathReward(battle, message.isFull, message.count);
  },

  onGuildBigBossUserDieNtf(message) {
    const battle = battleOfKind('GuildBigBossBattle');
    // No early return is needed: the optional call skips a missing battle, and tellDeathReward
    // returns on null.
    battle?.playerDead();
    tellDeathReward(battle, message.isFull, message.count);
  },

  onFightUserDieNtf({ isFull, count }) {
    tellDeathReward(battleOfKind('GuildAbsorbBattle'), isFull, count);
  },

  onMineUserDieNtf({ isFull, awardCount }) {
    tellDeathReward(battleOfKind('CityWarBattle'), isFull, awardCount);
  },

  onGuildFightingInfoNtf(message) {
    const battle = battleOfKind('GuildFightBattle');
    if (!battle) return;
    battle.updateGuildFightingInfo(message);
    gameGlobal.manager.guildBattle.updateFightingInfo(message);
  },

  onGuildFightStatueDieNtf(message) {
    const battle = battleOfKind('GuildFightBattle');
    if (!battle) return;
    // Listeners hear of the death before the scene applies it, so they still find the statue's
    // earlier state there.
    battleEvents.event(BattleEvent.GUILD_FIGHT_STATUE_DIE_BEFORE, message);
    battle.fightStatueDie(message);
  },

  onFightKillBroadCastNtf(message) {
    const { guild } = gameGlobal.manager;
    guild.updateBroadCastInfo(message);
    // Sends the manager's list as it stands after the update above, not the single kill from the
    // message. No battle is required.
    battleEvents.event(BattleEvent.GUILD_FIGHT_KILL_INFO, [guild.guildKillBroads, message.fightType]);
  },

  onFightStatueBuffChangeNtf: announce(BattleEvent.FIGHT_STATUE_BUFF_CHANGE, 'GuildFightBattle'),
  onFightDropOwnerInfoNtf: announce(
    BattleEvent.GUILD_FIGHT_DROP_INFO,
    'GuildBigBossBattle',
    'GuildFightBattle',
    'GuildAbsorbBattle',
    'CityWarBattle',
  ),
  onNotifyGuildDropChangeNtf: announce(
    BattleEvent.GUILD_FIGHT_DROP_CHANGE,
    'GuildBigBossBattle',
    'GuildFightBattle',
    'GuildAbsorbBattle',
  ),
  onFightQunBuffChangeNtf: announce(BattleEvent.FIGHT_QUN_BUFF_CHANGE),
  onFightingDmageRankNtf: announce(BattleEvent.UPDATE_FIGHTING_DAMAGE_RANK),
  onFightDropMetaSpiritNtf: announce(BattleEvent.FIGHT_DROP_SPIRIT),

  onPreciousBossStartNtf() {
    battleEvents.event(BattleEvent.PRECIOUS_BOSS_RECOVER);
  },

  onCorvaskDragonCoinNtf({ addNum, todayTotal }) {
    // Needs a battle of any kind, and does nothing while the fight manager has no such method.
    if (gameGlobal.curBattle) gameGlobal.manager.fight.setCorvaskGainDragonCoin?.(addNum, todayTotal);
  },

  onMineFightStartTimeNtf(message) {
    battleOfKind('CityWarBattle')?.setBattleOutTime(message);
  },

  onGuildMergeFightNtf(message) {
    // The manager keeps the guilds and the time even when the scene is closed; an open scene is
    // told second and finds them up to date.
    gameGlobal.manager.guildBattle.setGuildAbsorbInfo(message.guilds, message.remainTime);
    battleOfKind('GuildAbsorbBattle')?.onGuildMergeFightNtf(message);
  },

  onMultiplayerCopyStartTimeNtf(message) {
    const fight = gameGlobal.manager.fight;
    battleOfKind('MultiCopyBattle')?.updateStartTime(message);
    fight.multiStartData = message;
    battleEvents.event(BattleEvent.MULTI_COPY_OUTTIME, message);
    // Everything above runs for any player's start time; the fields and events below are for the
    // player's own. Without this check another member's push would overwrite his countdown.
    if (message.userId !== gameGlobal.manager.player.me.userId) return;
    fight.meMultiStartData = message;
    // Turns the seconds left into an end time in server milliseconds: leftTime 30 at server time
    // 1,000,000 gives 1,030,000.
    fight.meMultiStartEndTime = message.leftTime * 1000 + serverTime();
    battleEvents.event(BattleEvent.MULTI_COPY_ME_OUTTIME, message);
    eventBus.event(GameEvent.MULTI_COPY_CHANGED);
  },

  onMultiplayerCopyNtf({ dayTimes }) {
    gameGlobal.manager.fight.meMultiCopyDayTimes = dayTimes;
    eventBus.event(GameEvent.MULTI_COPY_CHANGED);
  },

  onFightingBossTimeRewardNtf({ goodsChange }) {
    // Credited directly because the field here is goodsChange, while take reads goodsChanges.
    gameGlobal.manager.player.me.updateData(goodsChange);
    battleOfKind('MultiBossBattle')?.onRecvOnlineReward(goodsChange);
  },
};

/**
 * The limit message wins over the amount: isFull with count 5 shows only the limit, not full with
 * count 5 shows the reward of 5, and not full with count 0 shows nothing. A null battle keeps it
 * silent, so a death in a scene the player has left is not announced.
 */
function tellDeathReward(battle: object | null, isFull: boolean, count: number): void {
  if (!battle) return;
  if (isFull) queueMessage('今日元宝掉落已经达到上限！');
  else if (count) queueMessage(`壮烈牺牲，奖励${count}元宝`, null, MsgStyle.fightDieTips);
}
