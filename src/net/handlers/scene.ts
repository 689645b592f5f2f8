/*
 * Applies the server's scene pushes to the current battle: objects coming and going, movement,
 * attacks, buffs, health and looks. Movement, hits and buffs become commands made through
 * battleClasses, while simpler changes are set on the actor directly. Pushes about one actor go
 * through findActor or whenHere, and without a battle they change nothing in the scene. Attacks
 * split by who runs the attacker: the client's own actors only receive passive skills, and others
 * get a full attack command.
 */
import { Data } from '#data';
import type { pb } from '#pb';
import type { AttackCmd } from '../../battle/commands/AttackCmd';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { battleClasses } from './battleClasses';
import type { Handlers } from './Handlers';
import { battleOfKind, type PushedActor } from './PushedBattle';

const ActorType = { MAIN_ROLE: 1, ROLE: 3, PARTNER: 8, DIVIDED: 10 } as const;
const ATTACK_COMMAND = 2;
const DROP_OBJECT = 8;
/** Why an object left the scene. */
const LeaveType = { STAYS: 1, OWN_STAY: 2 } as const;
/** In place of a buff's index, for changes of health that no buff causes. */
const NO_BUFF = -1;
const KILL_PLAYERS_CONDITION = 275;
const KILL_PLAYERS_BADGE = 139;

/**
 * Looks the actor up at this moment and gives a null or undefined result when he is absent or
 * there is no battle.
 */
const findActor = (id: number): PushedActor | null | undefined =>
  gameGlobal.curBattle?.getBattleActorById(id);
/**
 * Leaves it to the battle to run the callback with the actor; outside a battle the callback is
 * dropped.
 */
const whenHere = (id: number, tell: (actor: PushedActor) => void): void =>
  gameGlobal.curBattle?.whenHere(id, tell);

/** What happens to the objects of the current scene. */
export const sceneHandlers: Handlers = {
  onSceneEnterNtf(message) {
    const battle = gameGlobal.curBattle;
    if (!battle) return;
    battle.addSceneObjs(message.objs);
    battleEvents.event(BattleEvent.ADD_SCENE_OBJ, message);
  },

  onSceneLeaveNtf(message) {
    const battle = gameGlobal.curBattle;
    if (!battle) return;
    for (const { objId, objType, leaveSceneType } of message.leaveObjs) {
      const actor = battle.getBattleActorById(objId);
      // The player's own partner or divided actor stays on leave type 2, while anyone else's is
      // removed with the same type.
      if (leaveSceneType === LeaveType.OWN_STAY && (actor?.isMyPartner || actor?.isMyDivided)) continue;
      // Drops are kept by the drop manager, not as actors, so they are removed there even with the
      // type that lets actors stay.
      if (objType === DROP_OBJECT) {
        gameGlobal.manager.drop.removeDropItem(objId);
      } else if (leaveSceneType !== LeaveType.STAYS) {
        battleClasses.RemoveActorCmd.create(objId, false, true, true);
      }
    }
    // The battle gets the full list after the loop, including objects that were skipped above.
    battle.onSceneLeaveObj(message);
  },

  onSceneMoveNtf(message) {
    const battle = gameGlobal.curBattle;
    if (!battle) return;
    const { tortoiseRace } = gameGlobal.manager;
    const isRace = battle.isSend && battleOfKind('TortoiseRaceBattle') !== null;
    // In a race, moves of the others belong to the race manager alone. The player's own move goes
    // to the manager and then also becomes an ordinary command below.
    if (isRace && message.objId !== battle.actorTeam.mainActor?.id) {
      tortoiseRace.disposeMoveOrStopCmd(message);
      return;
    }
    if (isRace) tortoiseRace.disposeMyMove(message);
    const { objId, dir, x, y, moveAction } = message;
    // The action is not among the arguments of create, so it is set on the command that create
    // returns.
    battleClasses.MoveOrStopCmd.create(objId, dir, x, y, true, false).moveAction = moveAction;
  },

  onSceneJumpNtf(message) {
    whenHere(message.objId, (actor) => {
      actor.resetState();
      actor.JumpTo(message.x, message.y, false);
      actor.dir = message.dir;
      eventBus.event(GameEvent.ACTOR_JUMP, message);
    });
  },

  onChangeControlNtf({ objId, isCrontrol }) {
    gameGlobal.curBattle?.actorTeam.setRobotControl(objId, isCrontrol > 0);
  },

  onLockTargetNtf({ objId, lockObjId }) {
    whenHere(objId, (actor) => {
      // A lockObjId of 0 clears the lock, and so does a target that cannot be found; the result is
      // then null, never undefined or false.
      actor.lockedTarget = (lockObjId > 0 && findActor(lockObjId)) || null;
    });
  },

  onAttackNtf({ attackerId, skillId, dir, objIds, linkNum, psvSkillIds }) {
    const attacker = gameGlobal.curBattle?.actorTeam.findActorById(attackerId);
    if (!attacker) return;
    // The client makes the attacks of its own actors itself; the server adds what fires with them.
    if (isRunHere(attacker)) addPassiveSkills(attacker, skillId, psvSkillIds);
    else battleClasses.AttackCmd.create(attacker, dir, skillId, objIds, linkNum, false, false, psvSkillIds);
  },

  onAttackEffectNtf({ attackerId, skillId, linkNum, suckBlood, hurts }) {
    const battle = gameGlobal.curBattle;
    if (!battle) return;
    const { BuffHurtCmd, OnHitCmd } = battleClasses;
    // Health drained by the attacker is applied before the race check below, so it also counts in
    // a race, where the hits themselves are skipped.
    if (suckBlood > 0) {
      BuffHurtCmd.create(attackerId, NO_BUFF, false, suckBlood, suckBlood, 0, 0, false, false);
    }
    if (battleOfKind('TortoiseRaceBattle')) return;
    for (const hurt of hurts) {
      const isDead = hurt.death === 1;
      // The battle records the damage and the target before the hit command for the same hurt is
      // made.
      battle.hurtDataNtf(attackerId, hurt.objId, hurt.hp, hurt.shield, isDead);
      battle.saveMyAttackTargetId(hurt.objId);
      OnHitCmd.create(
        hurt.objId,
        skillId,
        hurt.hp,
        hurt.shield,
        hurt.cutDamage,
        hurt.showHp,
        linkNum,
        hurt.type,
        attackerId,
        isDead,
        hurt.triggerSkills,
        false,
        hurt.fightBackDamage,
        hurt.isPress,
      );
    }
    // Sent once after all hits, with the health values in the order of the hurts; the list may be
    // empty.
    battleEvents.event(BattleEvent.BATTLE_SKILL_EFFECT, {
      attackerId,
      skillId,
      hurts: hurts.map((hurt) => hurt.hp),
    });
  },

  onAttackEndNtf({ attackerId, skillId }) {
    // Only skills marked as continuous have an effect to end; an unknown skill or an absent actor
    // is ignored.
    if (Data.getSkill(skillId)?.isContinue) findActor(attackerId)?.delContinueEffect(skillId);
  },

  onChangeBuffNtf({ deleteBuffInfos, buff, buffHpChangeInfos }) {
    if (!gameGlobal.curBattle) return;
    const { AddBuffCmd, DelBuffCmd } = battleClasses;
    // Deletions are created before the addition, so a push that replaces a buff at the same index
    // does not ask for the new one to be deleted.
    for (const { targetId, idx } of deleteBuffInfos) DelBuffCmd.create(targetId, idx, false);
    // Without a new buff the health changes in the push are not applied either.
    if (!buff) return;
    AddBuffCmd.create(buff);
    for (const change of buffHpChangeInfos) changeHealth(change, change.shield);
    battleEvents.event(BattleEvent.BUFF_CHANGE, buff);
  },

  onBuffHpChangeNtf({ buffHpChangeInfos }) {
    if (!gameGlobal.curBattle) return;
    // Passes 0 for the shield, so this push moves health only, while onChangeBuffNtf also passes
    // each entry's shield.
    for (const change of buffHpChangeInfos) changeHealth(change, 0);
  },

  onNotifyPlayerHpNowNtf({ objId, addHp, showHp, addMp, addShieldHp, shieldHp }) {
    if (!gameGlobal.curBattle) return;
    const { BuffHurtCmd } = battleClasses;
    BuffHurtCmd.create(objId, NO_BUFF, false, addHp, showHp, addMp, addShieldHp, false, true, shieldHp);
  },

  onKillMonsterNtf({ awards, monsterId }) {
    // Awards are credited without asking for a battle, so they are kept even when the scene is
    // closed.
    gameGlobal.manager.player.me.updateData(awards);
    battleEvents.event(BattleEvent.KILL_MONSTER);
    gameGlobal.manager.wildBoss.processFirstKillNtf(monsterId);
  },

  onDisplayNtf(message) {
    gameGlobal.manager.player.me.major.updateAvata(message);
    gameGlobal.manager.fight.onEquipChange();
    eventBus.event(GameEvent.DISPLAY_CHANGE);
  },

  onDisplayChangeNtf({ objId, display }) {
    if (!display) return;
    whenHere(objId, (actor) => {
      // For the main role the new look is also stored in the player's own data, so that it matches
      // the actor in the scene.
      if (actor.actorType === ActorType.MAIN_ROLE) {
        gameGlobal.manager.player.me.major.updateAvata(display);
        eventBus.event(GameEvent.DISPLAY_CHANGE);
      }
      actor.updateDisplay(display);
    });
  },

  onPropChangeNtf({ objId, props }) {
    whenHere(objId, (actor) => actor.updateProps(props));
  },

  onPkValueChangeNtf({ objId, value, totalKillPlayer }) {
    whenHere(objId, (actor) => {
      actor.setPkValue?.(value);
      // The value above is set on any role; the counters, condition and badge below belong to the
      // player, so another role's push must stop here.
      if (actor !== gameGlobal.curBattle?.actorTeam.mainActor) return;
      const player = gameGlobal.manager.player.me;
      player.dailyPkValue = value;
      player.killPlayerCount = totalKillPlayer;
      gameGlobal.manager.condition.updateConditionByClient(KILL_PLAYERS_CONDITION);
      eventBus.event(GameEvent.BADGE_UPDATE, KILL_PLAYERS_BADGE);
    });
  },

  onFSMonsterOwnerNtf({ monsterOwner }) {
    gameGlobal.curBattle?.setMonsterOwner(monsterOwner);
  },

  onFSBossStatusNtf({ bossinfos }) {
    const battle = gameGlobal.curBattle;
    if (battle) battle.actorTeam.bossInfoList = bossinfos;
  },

  onFSBossStatusUpdateNtf({ bossinfo }) {
    gameGlobal.curBattle?.actorTeam.updateBossInfoList(bossinfo);
  },

  onNotifyLeaveFightNtf({ fightType }) {
    const battle = gameGlobal.curBattle;
    // A fightType of 0 is ignored, as is a push outside a battle. Otherwise the battle is stopped
    // before it handles the leaving.
    if (!fightType || !battle) return;
    battle.stop();
    battle.onNotifyLeaveFightNtf();
  },

  onFightTimeoutNtf() {
    gameGlobal.manager.fight.onFightTimeout?.();
  },

  onEscortRemainTimeUpdateNtf({ remainTime }) {
    if (battleOfKind('EscortBattle')) gameGlobal.manager.escort.updateRobRemainTime(remainTime);
  },
};

/** Whether this client decides what the actor does. */
function isRunHere({ actorType, isMyPartner, isMyDivided, isRobot, isControl }: PushedActor): boolean {
  // Partners and divided actors count only when they are the player's own, and a role only when it
  // is a robot under this client's control. Everything else, such as another player's role, gets
  // its attacks from the server.
  switch (actorType) {
    case ActorType.MAIN_ROLE:
      return true;
    case ActorType.PARTNER:
      return isMyPartner;
    case ActorType.ROLE:
      // isControl can be undefined on an actor, so the comparison with true keeps the result a
      // boolean.
      return isRobot && isControl === true;
    case ActorType.DIVIDED:
      return isMyDivided;
    default:
      return false;
  }
}

/**
 * Joins the server's passive skills to an attack that the client has already made. If the actor is
 * attacking, the effects are added at once; if the attack still waits in his command list, they
 * are put on that command. When neither holds, they are dropped.
 */
function addPassiveSkills(attacker: PushedActor, attackSkillId: number, psvSkillIds: number[]): void {
  if (!psvSkillIds.length) return;
  if (attacker.isAttacking) {
    // Uses the time when the attack began, so the effects line up with it; a missing or zero time
    // falls back to the clock's current tick.
    const time = attacker.getSkillForId(attackSkillId)?.lastAttackTime || battleClasses.BattleClock.tickTime;
    for (const skillId of psvSkillIds) attacker.addEffectTimes(skillId, attacker, time);
    return;
  }
  // Takes the first waiting attack with the same skill, so a second one queued behind it stays
  // unchanged.
  const attack = (attacker.cmdList as AttackCmd[]).find(
    ({ type, skillId }) => type === ATTACK_COMMAND && skillId === attackSkillId,
  );
  if (attack) attack.psvSkillIds = psvSkillIds;
}

function changeHealth(
  { targetId, idx, death, changeHp, showChangeHp }: pb.BuffHpChangeInfo,
  changeShield: number,
): void {
  // Only a death value of 1 kills. The real and the shown change are passed separately, and the 0
  // after them stands where onNotifyPlayerHpNowNtf passes addMp.
  const isDead = death === 1;
  battleClasses.BuffHurtCmd.create(targetId, idx, isDead, changeHp, showChangeHp, 0, changeShield, false);
}
