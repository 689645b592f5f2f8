import { Data } from '#data';
import type { pb } from '#pb';
import { BattleEvent, battleEvents } from '../../base/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { fightManager } from './fightManager';
import type { Handlers } from './Handlers';
import { ownPlayer } from './ownPlayer';
import { battleOfKind, currentBattle, type PushedActor } from './PushedBattle';

const ActorType = { MAIN_ROLE: 1, ROLE: 3, PARTNER: 8, DIVIDED: 10 } as const;
const DROP_OBJECT = 8;
/** Why an object left the scene. */
const LeaveType = { STAYS: 1, OWN_STAY: 2 } as const;
const KILL_PLAYERS_CONDITION = 275;
const KILL_PLAYERS_BADGE = 139;

const findActor = (id: number): PushedActor | null | undefined => currentBattle()?.getBattleActorById(id);

/** What happens to the objects of the current scene. */
export const sceneHandlers: Handlers = {
  onSceneEnterNtf(message) {
    const battle = currentBattle();
    if (!battle) return;
    battle.addSceneObjs(message.objs);
    battleEvents.event(BattleEvent.ADD_SCENE_OBJ, message);
  },

  onSceneLeaveNtf(message) {
    const battle = currentBattle();
    if (!battle) return;
    for (const { objId, objType, leaveSceneType } of message.leaveObjs) {
      const actor = battle.getBattleActorById(objId);
      if (leaveSceneType === LeaveType.OWN_STAY && (actor?.isMyPartner || actor?.isMyDivided)) continue;
      if (objType === DROP_OBJECT) gameGlobal.manager.drop.removeDropItem(objId);
      else if (leaveSceneType !== LeaveType.STAYS) battle.commands.removeActor(objId);
    }
    battle.onSceneLeaveObj(message);
  },

  onSceneMoveNtf(message) {
    const battle = currentBattle();
    if (!battle) return;
    const { tortoiseRace } = gameGlobal.manager;
    const isRace = battle.isSend && battle.isKind('TortoiseRaceBattle');
    if (isRace && message.objId !== battle.actorTeam.mainActor?.id) {
      tortoiseRace.disposeMoveOrStopCmd(message);
      return;
    }
    if (isRace) tortoiseRace.disposeMyMove(message);
    const { objId: targetId, dir, x, y, moveAction } = message;
    battle.commands.move({ targetId, dir, x, y, moveAction });
  },

  onSceneJumpNtf(message) {
    const actor = findActor(message.objId);
    if (!actor) return;
    actor.resetState();
    actor.JumpTo(message.x, message.y, false);
    actor.dir = message.dir;
    eventBus.event(GameEvent.ACTOR_JUMP, message);
  },

  onChangeControlNtf({ objId, isCrontrol }) {
    currentBattle()?.actorTeam.setRobotControl(objId, isCrontrol > 0);
  },

  onLockTargetNtf({ objId, lockObjId }) {
    const actor = findActor(objId);
    if (actor) actor.lockedTarget = (lockObjId > 0 && findActor(lockObjId)) || null;
  },

  onAttackNtf({ attackerId, skillId, dir, objIds, linkNum, psvSkillIds }) {
    const battle = currentBattle();
    const attacker = battle?.actorTeam.getActorById(attackerId);
    if (!battle || !attacker) return;
    if (!isRunHere(attacker)) {
      battle.commands.attack({
        attacker,
        dir,
        skillId,
        targetIds: objIds,
        linkNum,
        passiveSkillIds: psvSkillIds,
      });
    } else if (psvSkillIds.length) {
      // The client has made the attack itself; the server adds what fires with it.
      if (attacker.isAttacking) attacker.addPassiveSkills(skillId, psvSkillIds);
      else attacker.queuePassiveSkills(skillId, psvSkillIds);
    }
  },

  onAttackEffectNtf({ attackerId, skillId, linkNum, suckBlood, hurts }) {
    const battle = currentBattle();
    if (!battle) return;
    if (suckBlood > 0) {
      battle.commands.changeHealth({
        targetId: attackerId,
        buffIndex: -1,
        hp: suckBlood,
        shownHp: suckBlood,
        hasTip: false,
      });
    }
    if (battle.isKind('TortoiseRaceBattle')) return;
    for (const hurt of hurts) {
      battle.hurtDataNtf(attackerId, hurt.objId, hurt.hp, hurt.shield, hurt.death === 1);
      battle.saveMyAttackTargetId(hurt.objId);
      battle.commands.hit(hurt, { attackerId, skillId, linkNum });
    }
    battleEvents.event(BattleEvent.BATTLE_SKILL_EFFECT, {
      attackerId,
      skillId,
      hurts: hurts.map((hurt) => hurt.hp),
    });
  },

  onAttackEndNtf({ attackerId, skillId }) {
    if (Data.getSkill(skillId)?.isContinue) findActor(attackerId)?.delContinueEffect(skillId);
  },

  onChangeBuffNtf({ deleteBuffInfos, buff, buffHpChangeInfos }) {
    const battle = currentBattle();
    if (!battle) return;
    for (const { targetId, idx } of deleteBuffInfos) battle.commands.deleteBuff(targetId, idx);
    if (!buff) return;
    battle.commands.addBuff(buff);
    for (const change of buffHpChangeInfos) {
      battle.commands.changeHealth({ ...buffHealthChange(change), shieldChange: change.shield });
    }
    battleEvents.event(BattleEvent.BUFF_CHANGE, buff);
  },

  onBuffHpChangeNtf({ buffHpChangeInfos }) {
    for (const change of buffHpChangeInfos) currentBattle()?.commands.changeHealth(buffHealthChange(change));
  },

  onNotifyPlayerHpNowNtf({ objId, addHp, showHp, addMp, addShieldHp, shieldHp }) {
    currentBattle()?.commands.changeHealth({
      targetId: objId,
      buffIndex: -1,
      hp: addHp,
      shownHp: showHp,
      mp: addMp,
      shieldChange: addShieldHp,
      shieldHp,
    });
  },

  onKillMonsterNtf({ awards, monsterId }) {
    ownPlayer().updateData(awards);
    battleEvents.event(BattleEvent.KILL_MONSTER);
    gameGlobal.manager.wildBoss.processFirstKillNtf(monsterId);
  },

  onDisplayNtf(message) {
    ownPlayer().major?.updateAvata(message);
    fightManager().onEquipChange?.();
    eventBus.event(GameEvent.DISPLAY_CHANGE);
  },

  onDisplayChangeNtf({ objId, display }) {
    const actor = findActor(objId);
    if (!actor || !display) return;
    if (actor.actorType === ActorType.MAIN_ROLE) {
      ownPlayer().major?.updateAvata(display);
      eventBus.event(GameEvent.DISPLAY_CHANGE);
    }
    actor.updateDisplay(display);
  },

  onPropChangeNtf({ objId, props }) {
    findActor(objId)?.updateProps(props);
  },

  onPkValueChangeNtf({ objId, value, totalKillPlayer }) {
    const actor = findActor(objId);
    if (!actor?.isRoleActor) return;
    actor.setPkValue(value);
    if (actor !== currentBattle()?.actorTeam.mainActor) return;
    const player = ownPlayer();
    player.dailyPkValue = value;
    player.killPlayerCount = totalKillPlayer;
    gameGlobal.manager.condition.updateConditionByClient(KILL_PLAYERS_CONDITION);
    eventBus.event(GameEvent.BADGE_UPDATE, KILL_PLAYERS_BADGE);
  },

  onFSMonsterOwnerNtf({ monsterOwner }) {
    currentBattle()?.setMonsterOwner(monsterOwner);
  },

  onFSBossStatusNtf({ bossinfos }) {
    const battle = currentBattle();
    if (battle) battle.actorTeam.bossInfoList = bossinfos;
  },

  onFSBossStatusUpdateNtf({ bossinfo }) {
    currentBattle()?.actorTeam.updateBossInfoList(bossinfo);
  },

  onNotifyLeaveFightNtf({ fightType }) {
    const battle = currentBattle();
    if (!fightType || !battle) return;
    battle.stop();
    battle.onNotifyLeaveFightNtf();
  },

  onFightTimeoutNtf() {
    fightManager().onFightTimeout?.();
  },

  onEscortRemainTimeUpdateNtf({ remainTime }) {
    if (battleOfKind('EscortBattle')) gameGlobal.manager.escort.updateRobRemainTime(remainTime);
  },
};

/** Whether this client decides what the actor does. */
function isRunHere({ actorType, isMyPartner, isMyDivided, isRobot, isControl }: PushedActor): boolean {
  switch (actorType) {
    case ActorType.MAIN_ROLE:
      return true;
    case ActorType.PARTNER:
      return isMyPartner;
    case ActorType.ROLE:
      return isRobot && isControl;
    case ActorType.DIVIDED:
      return isMyDivided;
    default:
      return false;
  }
}

function buffHealthChange({ targetId, idx, death, changeHp, showChangeHp }: pb.BuffHpChangeInfo) {
  return { targetId, buffIndex: idx, isDead: death === 1, hp: changeHp, shownHp: showChangeHp };
}
