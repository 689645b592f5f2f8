/*
 * Runs the two phases of a battle frame. In executeAI the displayed actors decide; executeCmds
 * then works off the queue that addCmd fills, in the order of arrival. For each kind of command,
 * executeCmd picks a handler that subclasses may override. Most handlers look up their actor first
 * and do nothing when it is missing or dead. News about actors whose arrival is still queued waits
 * until the queue has been worked off. An error in one actor, command or piece of news is reported
 * and the rest goes on.
 */
import { Data } from '#data';
import { reportError } from '#engine';
import { BattleClock } from '../../scene/BattleClock';
import { SceneLayer } from '../../scene/types';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import type { BattleActor } from '../actor/BattleActor';
import type { RoleActor } from '../actor/role/RoleActor';
import { ActorType, BattleCmdType } from '../codes';
import type { AddActorCmd } from '../commands/AddActorCmd';
import type { AddBuffCmd } from '../commands/AddBuffCmd';
import type { AnyCmd } from '../commands/AnyCmd';
import type { AttackCmd } from '../commands/AttackCmd';
import { type BuffHurtCmd, NO_SHIELD_VALUE } from '../commands/BuffHurtCmd';
import type { DelBuffCmd } from '../commands/DelBuffCmd';
import type { JumpCmd } from '../commands/JumpCmd';
import { MoveAction, type MoveOrStopCmd } from '../commands/MoveOrStopCmd';
import type { OnHitCmd } from '../commands/OnHitCmd';
import type { RemoveActorCmd } from '../commands/RemoveActorCmd';
import { addActor } from './addActor';
import { addDamage } from './addDamage';
import { SceneLifecycle } from './SceneLifecycle';

/** The phases of a battle's frame: its actors decide, then all that was decided or reported happens in order. */
export abstract class SceneCommands extends SceneLifecycle {
  /** Other roles here, counted while `sameModel` is set. */
  protected roleCount = 0;
  /** Panels hear of each death. */
  protected readonly tellsDeaths: boolean = false;
  /**
   * Emptied only at the end of a phase or by clear; until then executed marks how far it has been
   * worked off.
   */
  private readonly queue: AnyCmd[] = [];
  /** Of actors whose arrival is still in the queue. */
  private readonly news: { id: number; tell: (actor: BattleActor) => void }[] = [];
  /** Commands of the queue that have been executed in this phase. */
  private executed = 0;

  // ---------------------------------------------------------------- frames

  executeAI(): void {
    // Stands before the check, so the idle guide goes on while the battle is stopped or paused.
    gameGlobal.manager.task.checkIdleGuide();
    if (this.stopped || this._paused) return;
    this.actorTeam.enumAllActors(decide);
    this.map?.calculatePath();
    this.map?.clearCalculatePathFlag();
  }

  /** Commands that others queue meanwhile run, too. */
  executeCmds(): void {
    // Commands stay queued during a pause and run in the first phase after it.
    if (this.stopped || this._paused) return;
    const { queue } = this;
    // The length is read anew each round: if the second of three commands queues another, four run
    // in this phase.
    while (this.executed < queue.length) {
      // Counted before it runs, so a command that throws is not repeated, and a clear called from
      // within it doesn't recover it as unexecuted.
      const command = queue[this.executed++]!;
      try {
        command.execute(this.self);
      } catch (error) {
        reportError(error);
      }
    }
    queue.length = this.executed = 0;
    // Only now have all queued arrivals been executed, so whoever came can be found.
    if (this.news.length) this.tellNews();
    if (!BattleClock.isSortActorScene) return;
    // Reset before sorting, so the actors are sorted again only when something sets the flag anew.
    BattleClock.isSortActorScene = false;
    this.map?.sortSceneObj(SceneLayer.ACTORS);
  }

  override clear(): void {
    super.clear();
    // Starts behind the executed commands: with five queued and two done, only the last three are
    // recovered.
    for (let index = this.executed; index < this.queue.length; index++) this.queue[index]!.recover();
    this.queue.length = this.executed = this.news.length = 0;
  }

  /** What this client's own actors do is reported first. They walk by themselves, so a reported move is done. */
  addCmd(command: AnyCmd): void {
    const isReported = this.isSend && command.isSend && command.isSendNtf;
    // While the connection is lost nothing is sent, but the command is treated as reported all the
    // same.
    if (isReported && !this.isNetDis) report(command);
    // Has to follow the report, which still reads the command. Reported attacks and jumps are
    // queued nonetheless, since they are carried out here.
    if (isReported && command.type === BattleCmdType.MOVE_OR_STOP) command.recover();
    else this.queue.push(command);
  }

  executeCmd(command: AnyCmd): void {
    switch (command.type) {
      case BattleCmdType.ADD_ACTOR:
        this.executeAddActorCmd(command);
        break;
      case BattleCmdType.MOVE_OR_STOP:
        this.executeMoveOrStopCmd(command);
        break;
      case BattleCmdType.ATTACK:
        this.executeAttackCmd(command);
        break;
      case BattleCmdType.ON_HIT:
        this.executeOnHitCmd(command);
        break;
      case BattleCmdType.REMOVE_ACTOR:
        this.executeRemoveActorCmd(command);
        break;
      case BattleCmdType.ADD_BUFF:
        this.executeAddBuffCmd(command);
        break;
      case BattleCmdType.BUFF_HURT:
        this.executeBuffHurtCmd(command);
        break;
      case BattleCmdType.DEL_BUFF:
        this.executeDelBuffCmd(command);
        break;
      case BattleCmdType.JUMP:
        this.executeJumpCmd(command);
        break;
    }
  }

  // ---------------------------------------------------------------- actors

  /** For what the server says of an actor, perhaps before this client has let him in. */
  whenHere(id: number, tell: (actor: BattleActor) => void): void {
    // Tells at once when the actor is here, and later when his arrival is queued. Otherwise the
    // news is dropped, as nothing would ever deliver it.
    const actor = this.getBattleActorById(id);
    if (actor) tell(actor);
    else if (this.queue.some((command) => command.type === BattleCmdType.ADD_ACTOR && command.key === id))
      this.news.push({ id, tell });
  }

  private tellNews(): void {
    // Takes the whole list out first, so news added by a callback waits for the next phase instead
    // of lengthening this loop.
    for (const { id, tell } of this.news.splice(0)) {
      const actor = this.getBattleActorById(id);
      try {
        if (actor) tell(actor);
      } catch (error) {
        reportError(error);
      }
    }
  }

  /**
   * Finds the dead, too; handlers that need a living actor use findAlive.
   */
  getBattleActorById(id: number): BattleActor | null {
    return this.actorTeam.findActorById(id);
  }

  findRoleByUserId(userId: number): RoleActor | null {
    return this.actorTeam.findRoleByUserId(userId);
  }

  onActorRemove(actor: BattleActor | null, _byServer = false): void {
    if (!actor) return;
    if (actor === this.fightActor) this.fightActor = null;
    // The counterpart of the count in onAddActor; both must keep the same condition, or the number
    // of roles drifts.
    if (this.sameModel && actor.actorType === ActorType.ROLE) this.roleCount--;
    this.actorTeam.removeActor(actor);
    // Sent after the removal: listeners get the actor itself but can no longer look him up by id.
    battleEvents.event(BattleEvent.ACTOR_REMOVE, actor);
  }

  /** At once for every hit, long before it lands. */
  hurtDataNtf(_attackerId: number, targetId: number, _hp: number, _shield: number, isDead: boolean): void {
    if (isDead && this.tellsDeaths)
      battleEvents.event(BattleEvent.ACTOR_DEAD, this.getBattleActorById(targetId));
  }

  /** For scenes that show whom the player attacks. */
  saveMyAttackTargetId(_targetId: number): void {}

  // ---------------------------------------------------------------- commands

  /** Answers the actor that came or was brought up to date. */
  protected executeAddActorCmd(command: AddActorCmd): BattleActor | null {
    return addActor(this.self, this.actorTeam, command);
  }

  protected executeMoveOrStopCmd({
    targetId,
    dir,
    x,
    y,
    isMove,
    moveAction,
    lockDir,
    isSend,
  }: MoveOrStopCmd): void {
    const actor = this.findAlive(targetId);
    // Actors marked irremovable ignore stops and compelled moves as well as steps.
    if (!actor || actor.irremovable) return;
    if (!isMove) {
      actor.dir = dir;
      actor.motion = 0;
      actor.stopMove(false);
    } else if (moveAction === MoveAction.COMPELLED) {
      actor.compelPos = { x, y };
    } else {
      if (actor.isAttacking) actor.stopAttack();
      // Passes -1 when the direction isn't locked. The last argument is true for moves that don't
      // carry this client's send flag.
      actor.startMove(x, y, lockDir ? dir : -1, !isSend);
    }
  }

  protected executeAttackCmd({ targetId, skillId, dir, linkNum, damageList, psvSkillIds }: AttackCmd): void {
    const attacker = this.findAlive(targetId);
    if (!attacker) return;
    if (Data.getSkill(skillId)?.isContinue) attacker.addContinueEffect(skillId);
    attacker.stopMove(false);
    // The first id in the list is the one aimed at: for 42 and 57 the attacker turns to 42. With
    // an empty list he strikes without a target.
    const target = damageList.length ? this.getBattleActorById(damageList[0]!) : null;
    // Facing the target where it is now replaces the reported direction, which stays in use
    // without a target or when the attacker aims at himself.
    if (target && target !== attacker) dir = attacker.getFaceDir(target.actorView);
    if (target && !attacker.isStatue) target.otherHurtMe(attacker);
    attacker.attack(dir, skillId, target, linkNum, null, psvSkillIds);
  }

  protected executeOnHitCmd(command: OnHitCmd): void {
    const target = this.findAlive(command.targetId);
    // The attacker may have died or left before the hit lands; the damage still counts, and he may
    // be null.
    if (target) addDamage(target, command, this.getBattleActorById(command.attackId));
  }

  protected executeRemoveActorCmd({ targetId, isDie, isServe }: RemoveActorCmd): void {
    const actor = this.getBattleActorById(targetId);
    if (actor) {
      actor.stopMove(false);
      actor.died = true;
      // The dead stay filed, only disabled, so they can still be found by id; everyone else is
      // taken out of the scene.
      if (isDie) actor.setIsDisable(true);
      else this.onActorRemove(actor, isServe);
    }
    // Told even when no actor was found, so no dot outlives its actor.
    gameGlobal.fightViewShared?.onRemoveActor(targetId);
  }

  protected executeJumpCmd({ targetId, x, y }: JumpCmd): void {
    const actor = this.findAlive(targetId);
    if (!actor) return;
    actor.startJump(x, y);
    const view = gameGlobal.fightViewShared;
    if (actor === this.actorTeam.mainActor) view?.onMainActorJump(actor);
    else view?.onActorMove(actor, actor.x, actor.y, 0);
  }

  protected executeBuffHurtCmd(command: BuffHurtCmd): void {
    const actor = this.findAlive(command.targetId);
    if (!actor) return;
    // The marker value means that the command says nothing of the shield; writing it would destroy
    // the real one. A given value is set before the changes below are applied.
    if (command.shieldHp !== NO_SHIELD_VALUE) actor.resetShield(command.shieldHp);
    const { idx, isDead, changeHp, showHp, changeMp, changeShield, tips } = command;
    actor.buffHurt(idx, isDead, changeHp, showHp, changeMp, changeShield, tips);
  }

  /** Also for the dead, who would keep the buff after their revival. */
  protected executeDelBuffCmd({ targetId, idx }: DelBuffCmd): void {
    this.getBattleActorById(targetId)?.delBuff(idx);
  }

  protected executeAddBuffCmd({ buffdata }: AddBuffCmd): void {
    // Unlike the removal of a buff, this passes over the dead.
    if (buffdata) this.findAlive(buffdata.targetId)?.addBuff(buffdata);
  }

  private findAlive(id: number): BattleActor | null {
    const actor = this.getBattleActorById(id);
    return actor && !actor.died ? actor : null;
  }
}

/** One actor's mistake stops no other. */
export function decide(actor: BattleActor): void {
  // Actors without a displayed view take no decisions.
  if (!actor.actorView?.displayed) return;
  try {
    actor.executeAI();
  } catch (error) {
    reportError(error);
  }
}

function report(command: AnyCmd): void {
  const { fight } = gameGlobal.manager;
  // Only moves, attacks and jumps are sent; a command of another type passes through without a
  // report.
  if (command.type === BattleCmdType.MOVE_OR_STOP) fight.reqSceneMoveRpt(command);
  else if (command.type === BattleCmdType.ATTACK) fight.reqAttackRpt(command);
  else if (command.type === BattleCmdType.JUMP) fight.reqSceneJumpRpt(command);
}
