/*
 * Runs the pet that walks beside its owner. From idle it goes over to gathering, following or a
 * short stroll, and gathering and following fall back to idle when nothing is left to do. Only the
 * player's own pet gathers and strolls: it either draws in everything within `absorbRange` or
 * walks from one find to the next by way of `picks`. Its speed comes from its owner, and its steps
 * don't wait for a server.
 */
import { Data, gameConf } from '#data';
import type { Point } from '#engine';
import { DisplayLevel, resourceGc } from '../../../base/animation/ResourceGc';
import { PetActorView } from '../../../scene/actor/PetActorView';
import { BattleClock } from '../../../scene/BattleClock';
import { ModelSizeTable } from '../../../scene/modelTables';
import { gameGlobal } from '../../../shell/gameGlobal';
import { randomInt } from '../../../shell/randomInt';
import { ActorState, ActorType } from '../../codes';
import type { BattleScene } from '../../scene/BattleScene';
import { ActorShow } from '../ActorShow';
import { BattleActor } from '../BattleActor';
import { PickTarget } from '../PickTarget';
import { PathMode, type TargetSearch } from '../WalkingActor';

/** Cells from its owner beyond which the pet follows, and comes back at once. */
const followDistance = 3;
const limitDistance = 15;
const absorbWait = 5;
const wanderMs = { least: 4000, most: 10_000 };
const wanderCells = 3;
const nothing: TargetSearch = { state: ActorState.IDLE, target: null };

/** Walks with its owner; the player's own gathers what lies around. */
export class CollectPetActor extends BattleActor {
  /** Null for a pet that the tables don't know. */
  static create(petId: number, battle: BattleScene): CollectPetActor | null {
    const row = Data.getPet(petId);
    return row && new CollectPetActor(row, battle);
  }

  private readonly picks = new PickTarget();
  private absorbRange = 0;
  private waitFrames = 0;
  private wanderTime = 0;

  constructor(row: Data.Pet, battle: BattleScene) {
    super(battle);
    this.id = row.id;
    this.configId = row.id;
    this.actorType = ActorType.COLLECT_PET;
    // The view has to be there before `bodyId` is set, since the setter hands it the size.
    this.actorView = PetActorView.create();
    this.bodyId = row.displayId;
    this.show();
  }

  override get bodyId(): number {
    return super.bodyId;
  }
  /** Every pet has a size of its own. */
  override set bodyId(id: number) {
    super.bodyId = id;
    const [width = 0, height = 0] = ModelSizeTable.pet[id] ?? [];
    this.modelSize = { width, height };
    this.actorView?.setModelSize(this.modelWidth, this.modelHeight);
  }

  /** Of a rank from which on it draws in what lies near, without walking there. */
  set star(star: number) {
    if (!this.isMyPartner) return;
    const ranges = gameConf.petPickRange?.split(';').map((pair) => pair.split(',').map(Number)) ?? [];
    // Takes the last pair whose least star is reached, so the pairs have to rise. With `1,2;5,4`
    // star 6 gives 4, star 3 gives 2 and star 0 gives 0, which turns drawing in off.
    this.absorbRange = ranges.findLast(([least = 0]) => least <= star)?.[1] ?? 0;
  }

  /** Keeps up with its owner, and hurries to what it gathers. */
  override get speed(): number {
    const owner = this.mainActor?.speed ?? 0;
    // Twice the owner's speed: 300 makes 600, times `petMove` while gathering, where 0 or none
    // counts as 1. Without an owner it is 0.
    return 2 * owner * (this.state === ActorState.PICK_UP ? gameConf.petMove || 1 : 1);
  }
  /**
   * Assigned speeds are dropped; a getter alone would make such an assignment throw.
   */
  override set speed(_speed: number) {}

  override isAIMode(): boolean {
    return true;
  }

  // ---------------------------------------------------------------- place

  /** Pets take no room. */
  protected override enterCell(): void {}
  protected override leaveCell(): void {}

  /** A cell near its owner. */
  getFollowPos(): Point {
    const owner = this.mainActor;
    if (!owner) return { x: this.x, y: this.y };
    return this.battle?.map?.getGridRoundNotOccupy(owner.x, owner.y, this) ?? { x: owner.x, y: owner.y };
  }

  /** Nobody else has to hear of its steps. */
  override moveStep(x: number, y: number): void {
    this.startMove(x, y);
  }
  protected override waitForServer(): void {}

  // ---------------------------------------------------------------- decisions

  override executeAI(): void {
    if (this.waitFrames > 0) this.waitFrames--;
    else super.executeAI();
  }

  override changeState(state: number, force = false): void {
    super.changeState(state, force);
    // Idling begins with a full wait, so no stroll follows straight on another action.
    if (state === ActorState.IDLE && this.isMyPartner) this.resetWalkTime();
  }

  resetWalkTime(): void {
    this.wanderTime = BattleClock.tickTime + randomInt(wanderMs.least, wanderMs.most);
  }

  protected override onIdle(): void {
    const owner = this.mainActor;
    if (!owner?.actorView) return;
    const distance = this.getDistance(owner);
    // The order decides: gathering goes before distance, so the pet may work far from its owner.
    // Otherwise 15 cells or more mean a jump, over 3 a walk, and nearer than that a stroll when
    // its time has come.
    if (this.isMyPartner && this.picks.next) {
      this.changeState(ActorState.PICK_UP);
    } else if (distance >= limitDistance) {
      const { x, y } = this.getFollowPos();
      this.setPos(x, y);
    } else if (distance > followDistance) {
      this.changeState(ActorState.FOLLOW);
    } else if (this.isMyPartner && BattleClock.tickTime >= this.wanderTime) {
      this.randomWalk(owner);
    }
  }

  private randomWalk(owner: BattleActor): void {
    const goal = { x: owner.x, y: owner.y };
    const isFree = this.getRandomWalkPos(randomInt(0, 7), randomInt(1, wanderCells), goal);
    // Set before the walk too, so a failed search waits for its next turn instead of trying again
    // at every call.
    this.resetWalkTime();
    if (isFree && this.getDistance(goal.x, goal.y) > 0)
      this.tweenMoveTo(goal.x, goal.y, () => this.resetWalkTime(), PathMode.EXACT);
  }

  protected override onFollowing(): void {
    const owner = this.mainActor;
    const goal = owner && !owner.died ? this.getFollowPos() : null;
    // Following starts beyond 3 cells from the owner but goes on until within 1 of the goal, which
    // keeps the pet from switching to and fro.
    if (goal && this.getDistance(goal.x, goal.y) > 1) this.moveTo(goal, PathMode.EXACT);
    else this.changeState(ActorState.IDLE);
  }

  override _searchAttackTarget(): TargetSearch {
    return nothing;
  }

  // ---------------------------------------------------------------- gathering

  protected override onPicking(): void {
    const { picks } = this;
    if (picks.itemId !== undefined) {
      // Still under way to something that lies there. If the way has ended without success the
      // item is given up, and if it is gone it is just forgotten; either way the next one is
      // looked for in the same call.
      if (picks.isThere && this.hasPath) return;
      if (picks.isThere) picks.giveUp();
      else picks.forget();
    }
    const group = picks.next;
    if (!group) {
      this.changeState(ActorState.IDLE);
      return;
    }
    if (this.tryToAbsort()) return;
    const { x, y } = picks.take(group);
    const pickUp = (): void => {
      gameGlobal.manager.drop.reqPickItem(x, y);
      picks.forget();
    };
    if (x === this.x && y === this.y) pickUp();
    else if (!this.tweenMoveTo(x, y, pickUp, PathMode.EXACT)) picks.giveUp();
  }

  /** Draws in everything near. */
  private tryToAbsort(): boolean {
    const { absorbRange, x, y } = this;
    // Range 0 asks for nothing, and a request that comes back false leaves the walk as it is.
    if (!absorbRange || !gameGlobal.manager.drop.reqPickItemsByRange(x, y, absorbRange)) return false;
    this.picks.forget();
    this.stopMove();
    this.waitFrames = absorbWait;
    return true;
  }

  /** What lies on the way comes along. */
  protected override onMoveOneStepFinish(): void {
    if (this.isMyPartner && this.state === ActorState.PICK_UP) {
      // `tryToAbsort` has stopped the walk, so the rest of the step must not go on.
      if (this.tryToAbsort()) return;
      // Only for pets without a range; at the goal `pickUp` asks for the cell itself.
      if (!this.absorbRange && this.hasPath) gameGlobal.manager.drop.reqPickItem(this.x, this.y);
    }
    super.onMoveOneStepFinish();
  }

  override resetState(): void {
    super.resetState();
    this.picks.forget();
  }

  protected override updateSystemSet(): void {
    const lowest = this.isMyPartner ? DisplayLevel.SELF_PARTNER_BODY : DisplayLevel.PARTNER_BODY;
    this.actorShow = resourceGc.showLevel > lowest && this.isInView ? ActorShow.WHOLE : ActorShow.NOTHING;
  }
}
