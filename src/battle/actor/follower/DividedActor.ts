/*
 * Steers a role's clone, which copies the looks of its owner's major role and decides for itself
 * what to fight and where to stand. The idle and fight states call back into this class for
 * targets and for the distance check, while onFollowing walks the clone to its place. Targets come
 * from a taunt first, then from the owner, then from the clone's own search, and being too far off
 * overrides them all. All clones share one pool of places, so a place taken with addPosIdx has to
 * be given back in clear.
 */
import { NodeEvent, type Point } from '#engine';
import { AniView } from '../../../base/component/AniView';
import type { SceneUser } from '../../../core/player/SceneUser';
import { SceneMap } from '../../../scene/map/SceneMap';
import { SceneLayer } from '../../../scene/types';
import { ActorState, ActorType, FightType, SceneType } from '../../codes';
import type { BattleScene } from '../../scene/BattleScene';
import { GodBeastSkillEmitter } from '../../skill/GodBeastSkillEmitter';
import type { BattleActor } from '../BattleActor';
import { isActor } from '../BattleActor';
import { RoleActor } from '../role/RoleActor';
import { StateMachine } from '../state/StateMachine';
import { PathMode } from '../WalkingActor';
import { ClonePlaces } from './ClonePlaces';
import { DividedFightState } from './DividedFightState';
import { DividedIdleState } from './DividedIdleState';
import { followRange, stopsFarOff } from './followRange';

/**
 * In cells. findNearEnemy measures it from the owner, not from the clone.
 */
const sight = 16;
const cloneSpeed = 1500;
/** Frames until the figure appears. */
const appearFrames = 10;
/**
 * Far above what distance can add or take away: a boss 40 cells off weighs 131072 + 215, an
 * ordinary monster next to the clone only 254.
 */
const bossWeight = 1 << 17;
const players: readonly (number | undefined)[] = [ActorType.ROLE, ActorType.MAIN_ROLE, ActorType.PARTNER];
const bossFields: readonly number[] = [SceneType.FIELD, SceneType.BOSS_FIELD];
/** Here clones show their wings. */
const wingedFights: readonly number[] = [
  0,
  FightType.CELLAR_COPY,
  FightType.ARENA,
  15,
  FightType.PERSONAL_BOSS,
  FightType.MULTI_BOSS,
  19,
  FightType.GUILD_FIGHT,
  FightType.GUILD_BIG_BOSS,
  24,
  25,
  30,
  36,
];

/** A clone of a role. The player's own one fights what he fights, and stays near him. */
export class DividedActor extends RoleActor {
  /**
   * Static, because clones must see which places the others hold.
   */
  private static readonly places = new ClonePlaces();

  override godBeastSkillEmitter = new GodBeastSkillEmitter();
  readonly limitDistance: number;
  readonly followDistance: number;
  /** Place behind its owner; -1 for none. */
  private posIdx = -1;
  /**
   * Counted down in update, not in milliseconds.
   */
  private delayShowTime = appearFrames;

  constructor(id: number, player: SceneUser, battle: BattleScene) {
    super(id, player.major, battle, ActorType.DIVIDED);
    const { major } = player;
    const { limit, follow } = followRange();
    this.limitDistance = limit;
    this.followDistance = follow;
    this.setRoleActorProp(major);
    this.seeDistance = sight;
    this.dir = 4;
    this.bodyId = major.bodyId ?? 0;
    this.weaponId = major.weaponId ?? 0;
    this.shadowId = major.shadowId ?? 0;
    this.autoWearWing = wingedFights.includes(battle.fightType);
    this.wingId = major.wingId ?? 0;
    this.actorView?.setHpVisible(false);
    this.show();
  }

  protected override createState(): StateMachine {
    const machine = new StateMachine<DividedActor>(this);
    machine.registerState(ActorState.IDLE, new DividedIdleState());
    machine.registerState(ActorState.FIGHT, new DividedFightState());
    return machine as StateMachine;
  }

  /**
   * The fixed value hides whatever speed the copied role has.
   */
  override get speed(): number {
    return cloneSpeed;
  }
  /**
   * Takes assignments and drops them. With the getter alone, assigning speed would throw, since
   * class code runs in strict mode.
   */
  override set speed(_speed: number) {}

  /**
   * The first 10 calls only count down, so states and movement begin with the eleventh.
   */
  override update(): void {
    if (this.delayShowTime > 0) this.delayShowTime--;
    else super.update();
  }

  showAppear(): void {
    const view = this.actorView;
    if (!view) return;
    const landing = Object.assign(new AniView(), { anchorX: 0.5, anchorY: 0.5, loopCount: 1 });
    // The offsets are from the figure's own position: a view at (100, 200) with a model height of
    // 150 gets the animation at (130, 270).
    landing.x = view.x + 30;
    landing.y = view.y + view.modelHeight - 80;
    landing.skin = 'ani.d/fenshen/luodi.json';
    // Registered before play, and for both outcomes, so that an animation that fails to load does
    // not stay in the top layer either.
    for (const end of [NodeEvent.COMPLETE, NodeEvent.ERROR]) landing.once(end, landing, landing.destroy);
    landing.play();
    SceneMap.shared?.getLayer(SceneLayer.TOP)?.addChild(landing);
  }

  // ---------------------------------------------------------------- names

  override setHeadBarInfo(): void {
    this.setHeadBarName(this.role?.nickName || this.userName);
    const view = this.actorView;
    view?.setGuidName('');
    view?.setReincarnation(0);
    view?.setVipHeadIcon(0);
  }
  /**
   * The suffix is added here and not in setHeadBarInfo, so every name that passes through gets it
   * once.
   */
  override setHeadBarName(name: string): void {
    super.setHeadBarName(`${name} (分身)`);
  }
  override updateGuildName(): void {}

  // ---------------------------------------------------------------- enemies

  override isAIMode(): boolean {
    return true;
  }

  /** What the owner fights, unless it is a player. */
  get mainActorTarget(): BattleActor | null {
    // Null without an owner, without a battle, or when isPrey refuses the target.
    const target = this.mainActor?.lockedTarget ?? null;
    return this.battle?.isPrey(this, target) && !players.includes(target.actorType) ? target : null;
  }

  /**
   * A taunt wins over the owner's target, and both win over the clone's own. Its locked target is
   * kept while valid, so that the clone does not switch at each search.
   */
  override findEnemy(killMonsterId?: number): ReturnType<RoleActor['findEnemy']> {
    const { battle } = this;
    const target = this.getCurTauntAttacker() ?? this.mainActorTarget;
    if (target || !battle) return target;
    return this.lockedTarget?.isValid() ? this.lockedTarget : battle.findEnemy(this, killMonsterId);
  }

  /** One that its owner is near enough to. */
  findNearEnemy(): BattleActor | null {
    // Needs an owner as soon as an enemy is found; the idle state checks for one before it calls.
    const enemy = this.mayAttack ? this.findEnemy(this.killMonsterId) : null;
    return isActor(enemy) && this.mainActor!.getDistance(enemy) <= this.seeDistance ? enemy : null;
  }

  /**
   * Nearer enemies weigh more: 5 cells away gives 250. Players and whatever cannot be attacked get
   * 0, and the boss bonus counts only in the two field scenes.
   */
  override calEnemyWeight(enemy: BattleActor, sceneType: number): number {
    if (players.includes(enemy.actorType) || !this.battle?.checkCanAttack(this, enemy)) return 0;
    const isBoss = enemy.actorType === ActorType.BOSS && bossFields.includes(sceneType);
    return 255 - this.getDistance(enemy) + (isBoss ? bossWeight : 0);
  }

  // ---------------------------------------------------------------- staying with the owner

  checkOutRange(): boolean {
    return stopsFarOff(this, this.limitDistance);
  }

  /**
   * The range check comes first, as it also returns true without an owner; below it the owner can
   * be relied on. A target of his then ends the walk, and only otherwise is the place behind him
   * sought.
   */
  protected override onFollowing(): void {
    if (this.checkOutRange()) return;
    if (this.mainActorTarget) {
      this.stopMove(false);
      this.changeState(ActorState.APPROACH);
      return;
    }
    const goal = this.getFollowingPos(this.mainActor!);
    if (this.getDistance(goal.x, goal.y) > 1) this.moveTo(goal, PathMode.EXACT);
    else this.changeState(ActorState.IDLE);
  }

  protected override onMoveOneStepFinish(): void {
    super.onMoveOneStepFinish();
    // The result is not needed: the call itself stops the clone and drops its target when the step
    // led too far off.
    this.checkOutRange();
  }

  protected override isSynchronize4Xy(): boolean {
    return true;
  }

  getFollowingPos(owner: BattleActor): Point {
    // A clone without a place (-1) uses the first one, so the index is never negative.
    const { x, y } = ClonePlaces.offset(owner.dir, Math.max(0, this.posIdx));
    const place = { x: owner.x + x, y: owner.y + y };
    if (!this.isBlocked(place.x, place.y)) return place;
    // When the clone's own cell is blocked, any movable one around the owner will do; failing
    // that, the owner's own cell.
    const free = this.battle?.map?.getMovablePosAround(owner.x, owner.y, 4, 2)[0];
    return free && !this.isBlocked(free.x, free.y) ? free : { x: owner.x, y: owner.y };
  }

  getEmptyPosIdx(): number {
    return DividedActor.places.findFree();
  }
  addPosIdx(index: number): void {
    this.posIdx = index;
    DividedActor.places.take(index);
  }

  /**
   * Resetting to -1 keeps a second call from freeing a place that another clone may have taken
   * since.
   */
  override clear(): void {
    super.clear();
    if (this.posIdx >= 0) DividedActor.places.leave(this.posIdx);
    this.posIdx = -1;
  }
}
