/*
 * Lets this client play an absent player's role, with states and target rules of its own. Two
 * switches must both be on before it acts: control, given through setControl, and a started AI.
 * Blows from real players are remembered and answered ahead of the general search, which weighs
 * players and monsters by scene. Drops wait in a queue that the idle state checks and onPicking
 * empties one at a time.
 */
import type { SceneUser } from '../../../core/player/SceneUser';
import { gameGlobal } from '../../../shell/gameGlobal';
import { ActorState, ActorType, SceneType, TeamMask } from '../../codes';
import type { BattleScene } from '../../scene/BattleScene';
import type { BattleSkill } from '../../skill/BattleSkill';
import { GodBeastSkillEmitter } from '../../skill/GodBeastSkillEmitter';
import type { BattleActor } from '../BattleActor';
import { StateMachine } from '../state/StateMachine';
import { PathMode } from '../WalkingActor';
import { HurtMemory } from './HurtMemory';
import { OtherRoleActor } from './OtherRoleActor';
import { RobotFightState } from './RobotFightState';
import { RobotIdleState } from './RobotIdleState';
import { chooseSkill } from './roleSkills';

const sight = 6;
/**
 * A player outweighs a monster at any distance: a monster reaches 255 + 65536 = 65791 at most, a
 * player at least 131072 when hunted.
 */
const weight = { nearest: 255, monster: 1 << 16, role: 1 << 17 };
/** Here they go for players first. */
const huntingScenes: readonly number[] = [163, SceneType.MAIN_CITY, 170, 171];
/** Elsewhere they take a player for a target now and then. */
const whim = 0.1;

/** Stands in for an absent player. It fights by itself where the server has handed it to this client. */
export class RobotRoleActor extends OtherRoleActor {
  override isRobot = true;
  override godBeastSkillEmitter = new GodBeastSkillEmitter();
  /**
   * Off until setControl; a started AI alone doesn't make the robot act.
   */
  isControl = false;
  /** Object ids of drops that belong to the robot, oldest first. */
  readonly aryNeedPickItem: number[] = [];
  private readonly attackers = new HurtMemory(this, false);

  constructor(id: number, player: SceneUser, battle: BattleScene) {
    super(id, player, battle);
    this.seeDistance = sight;
    // Once more: the emitter was not there yet.
    this.setSkills(player.major.skills);
  }

  protected override createState(): StateMachine {
    const machine = new StateMachine<RobotRoleActor>(this);
    machine.registerState(ActorState.IDLE, new RobotIdleState());
    machine.registerState(ActorState.FIGHT, new RobotFightState());
    return machine as StateMachine;
  }

  // ---------------------------------------------------------------- control

  setControl(isControlled: boolean): void {
    this.isControl = isControlled;
    if (isControlled) this.startAi();
    else this.stopAi();
  }

  /**
   * Every state asks this before acting, so withdrawing control stops the robot's decisions at the
   * next update.
   */
  override isAIMode(): boolean {
    return this.isControl && this.isAiStarted;
  }

  protected override isNeedSendMove(): boolean {
    return true;
  }

  // ---------------------------------------------------------------- enemies

  override hurtBy(attacker: BattleActor, isStrong: boolean, isFirst: boolean): void {
    super.hurtBy(attacker, isStrong, isFirst);
    // A blow wakes the AI, but isAIMode stays false on a client that has no control.
    if (!this.died) this.startAi();
  }

  override otherHurtMe(attacker: BattleActor): void {
    // Other robots share the type ROLE, so isRobot has to tell them apart; their blows are not
    // remembered.
    const isPlayer =
      attacker.actorType === ActorType.MAIN_ROLE ||
      (attacker.actorType === ActorType.ROLE && !attacker.isRobot);
    if (isPlayer) this.attackers.add(attacker);
  }

  tryBeatBack(): BattleActor | null {
    return this.isControl && this.battle?.sceneCfg?.isfight ? this.attackers.find() : null;
  }

  override findEnemy(killMonsterId?: number): ReturnType<OtherRoleActor['findEnemy']> {
    const { battle } = this;
    if (!battle) return null;
    // In a peaceful field neither taunts nor a forced enemy count, and the search begins with the
    // present target.
    if (battle.sceneCfg?.type !== SceneType.PEACEFUL_FIELD) {
      const taunting = this.getCurTauntAttacker();
      if (taunting) return taunting;
      const forced = this.forceLockedObjId ? battle.getBattleActorById(this.forceLockedObjId) : null;
      // The forced enemy is also locked here, so callers find the same actor as lockedTarget. A
      // dead or vanished one gives up his claim below.
      if (forced && forced.hp > 0) {
        this.lockedTarget = forced;
        return forced;
      }
      this.forceLockedObjId = 0;
    }
    // A valid target is kept before attackers are considered, so the robot doesn't switch in the
    // middle of a fight. The idle state clears the target first, which is when an attacker gets
    // his chance.
    if (this.lockedTarget?.isValid()) return this.lockedTarget;
    const attacker = this.tryBeatBack();
    if (attacker) this.forceLockedObjId = attacker.id;
    return attacker ?? battle.findEnemy(this, killMonsterId);
  }

  /** Whom the battle lets it attack, whatever their side. */
  override getEnemySideValue(): number {
    return TeamMask.FIGHTERS;
  }

  override calEnemyWeight(enemy: BattleActor, sceneType: number): number {
    // The side value above lets in every fighter, so this check is what rules out those the battle
    // protects.
    if (enemy.actorType === ActorType.PARTNER || !this.battle?.checkCanAttack(this, enemy)) return 0;
    const nearness = weight.nearest - this.getDistance(enemy);
    if (enemy.actorType === ActorType.MONSTER) return nearness + weight.monster;
    if (enemy.actorType !== ActorType.ROLE && enemy.actorType !== ActorType.MAIN_ROLE) return nearness;
    if (sceneType === SceneType.RACE) return 0;
    // A flat value without distance: in these scenes all players weigh the same.
    if (huntingScenes.includes(sceneType)) return weight.role;
    // Rolled anew on each call, so a player passed over now may be chosen later. When the roll
    // succeeds, one 3 cells away gets 255 - 3 + 131072 = 131324; otherwise he gets 0.
    return Math.random() <= whim ? nearness + weight.role : 0;
  }

  override getAvailableSkill(target: BattleActor | null): BattleSkill | null {
    return chooseSkill(this, target, true);
  }

  // ---------------------------------------------------------------- drops

  /** A drop that this client fetches for the robot. */
  addNeedPickItem(dropId: number): void {
    this.aryNeedPickItem.push(dropId);
  }

  /** One after another; what cannot be reached, or belongs to somebody else by now, is left. */
  protected override onPicking(): void {
    // A path means the robot is still on its way to the last drop, so the queue isn't touched.
    if (!this.isAIMode() || this.hasPath) return;
    const { drop: drops } = gameGlobal.manager;
    // The id leaves the queue before the outcome is known, so a drop that can't be reached isn't
    // tried again.
    const id = this.aryNeedPickItem.shift();
    const drop = id === undefined ? undefined : drops.getDropItemByID(id);
    // Also covers an empty queue and a drop that has vanished. Idle comes back here on its own
    // while ids remain.
    if (!drop || drop.data.attackerId !== this.userId) {
      this.changeState(ActorState.IDLE);
      return;
    }
    const pickUp = (): void => void drops.reqPickItemForRobot(drop.id, false, this.id);
    // The cell is packed into one number, x in the high 16 bits and y in the low: 655380 is 10 *
    // 65536 + 20, so x is 10 and y is 20.
    const [x, y] = [drop.pos >> 16, drop.pos & 0xffff];
    if (x === this.x && y === this.y) pickUp();
    else this.tweenMoveTo(x, y, pickUp, PathMode.EXACT);
  }

  override clear(): void {
    super.clear();
    this.isControl = false;
    // Emptied in place, because the field is readonly and the array itself can't be replaced.
    this.aryNeedPickItem.length = 0;
    this.attackers.clear();
  }
}
