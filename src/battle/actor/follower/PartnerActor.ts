/*
 * Runs a partner that fights at its owner's side. The idle, following, approach and fight handlers
 * first check the distance to the owner, so that neither a walk nor a fight can draw the partner
 * away for long. Targets, enemy side and target weights are taken from the owner where there is
 * one. Energy and combat live in the FollowerData object, which also serves as the actor's
 * attributes, and changes of energy go out through the setter to the head bar and to listeners.
 * The link to the owner is kept on both sides by setMainActor.
 */
import { Data, gameConf } from '#data';
import type { Point } from '#engine';
import type { pb } from '#pb';
import { DisplayLevel, resourceGc } from '../../../base/animation/ResourceGc';
import { MotionIds } from '../../../scene/actor/motions';
import { PartnerView } from '../../../scene/actor/PartnerView';
import { BattleClock } from '../../../scene/BattleClock';
import { CELL_HEIGHT, CELL_WIDTH } from '../../../scene/map/cells';
import { ModelFrameTable, ModelSizeTable } from '../../../scene/modelTables';
import { BattleEvent, battleEvents } from '../../../shell/battleEvents';
import { propId } from '../../../shell/constants/propId';
import { towardsViewer } from '../../../shell/directionIndex8';
import { gameGlobal } from '../../../shell/gameGlobal';
import { queueMessage } from '../../../shell/messages';
import { stripServerPrefix } from '../../../shell/text/names';
import { ActorState, ActorType, SceneType } from '../../codes';
import type { BattleScene } from '../../scene/BattleScene';
import type { BattleSkill } from '../../skill/BattleSkill';
import { ActorShow } from '../ActorShow';
import { BattleActor, isActor } from '../BattleActor';
import { RoleActor } from '../role/RoleActor';
import type { FollowerData } from './FollowerData';
import { fallbackOffsets, formationOffset } from './followCells';
import { stopsFarOff } from './followRange';

/** Fights beside a role, and stays with it. */
export class PartnerActor extends BattleActor {
  /** Place in the formation. */
  readonly pos = 1;
  readonly maxEnergy = gameConf.maxRage;
  /** User id of the role that it belongs to. */
  ownerId = 0;
  /**
   * The same object is handed on as actorProp, so there is one set of numbers, not two to keep
   * equal.
   */
  private readonly data: FollowerData;
  /** Where to follow, as long as the owner neither moves nor turns. */
  private readonly followCell: Point = { x: 0, y: 0 };
  /**
   * No direction is -1, so the first call of getFollowingPos always works out a cell.
   */
  private followedX = -1;
  private followedY = -1;
  private followedDir = -1;

  constructor(id: number, data: FollowerData, isMine: boolean, battle: BattleScene) {
    super(battle);
    // Set right after super, because the energy getter and the body lookups read it.
    this.data = data;
    this.id = id;
    this.configId = data.partner.config?.id ?? 0;
    this.actorType = ActorType.PARTNER;
    this.isMyPartner = isMine;
    // A body without an entry in the table gets the size 0 by 0.
    const [width = 0, height = 0] = ModelSizeTable.monster[data.bodyId] ?? [];
    this.modelSize = { width, height };
    const view = PartnerView.create();
    view.setModelSize(this.modelWidth, this.modelHeight);
    this.actorView = view;
    view.addHeadBar();
    this.actorProp = data;
    this.bodyId = data.bodyId;
    this.dir = towardsViewer;
    this.motion = MotionIds.stand!;
    // Bars are hidden only for other players' partners on a peaceful field.
    const showsBars = isMine || battle.sceneCfg?.type !== SceneType.PEACEFUL_FIELD;
    view.setHpVisible(showsBars);
    view.setEnergyVisible(showsBars);
    if (showsBars) view.setEnergy(this.energy, this.maxEnergy);
    this.setSkills(data.skills);
    this.show();
  }

  // ---------------------------------------------------------------- values

  get energy(): number {
    return this.data.energy;
  }
  /**
   * An unchanged value returns early, so neither the bar nor the listeners are bothered. The event
   * goes out only when the owner is the main role.
   */
  set energy(energy: number) {
    if (energy === this.data.energy) return;
    this.data.energy = energy;
    this.actorView?.setEnergy(energy, this.maxEnergy);
    if (this.mainActor?.actorType === ActorType.MAIN_ROLE)
      battleEvents.event(BattleEvent.UPDATE_PARTNER_ENERGY, this);
  }

  protected override onHpChanged(): void {
    super.onHpChanged();
    battleEvents.event(BattleEvent.UPDATE_PARTNER_HP, this);
  }

  override updateProps(props: ReadonlyMap<number, number>): void {
    this.takeOverProps(props);
    // A value that is missing from the map leaves the old one in place; the same holds for energy
    // below.
    this.data.combat = props.get(propId.power) ?? this.data.combat;
    this.energy = props.get(propId.energy) ?? this.energy;
  }

  override updateDisplay(display: pb.DisplayNtf): void {
    // Without a fashion body the partner gets its own body back, so taking a fashion off works
    // here.
    this.bodyId = this.bodyOf(display.fashionId) || this.data.bodyId;
    this.showHalo(display);
  }
  /** A fashion hides the partner's own body. */
  showLook(fashionId: number, display: pb.DisplayNtf | undefined): void {
    // Unlike updateDisplay, this keeps the present body when the fashion has none.
    this.bodyId = this.bodyOf(fashionId) || this.bodyId;
    this.showHalo(display);
  }
  /**
   * The owner's sex chooses the body. 0 means none and lets the callers fall back.
   */
  private bodyOf(fashionId: number): number {
    return gameGlobal.manager.fashion.getDisplayIdByFashionId(fashionId, this.data.owner.sex) ?? 0;
  }

  /** The owner knows its partner, too. */
  override setMainActor(owner: BattleActor | null): void {
    // Read before super replaces it. The former owner is released only if he still points to this
    // partner; otherwise a successor would lose its link.
    const before = this.mainActor;
    if (before instanceof RoleActor && before.partnerActor === this) before.partnerActor = null;
    if (owner instanceof RoleActor) {
      owner.partnerActor = this;
      this.name = `${this.data.name}(${stripServerPrefix(owner.role?.owner.nickName)})`;
    }
    super.setMainActor(owner);
  }

  // ---------------------------------------------------------------- decisions

  override isAIMode(): boolean {
    // A taunt wakes a partner whose AI has not started, but forced movement and jumps hold back
    // both.
    const isActive = this.isAiStarted || this.getCurTauntAttacker() !== null;
    return isActive && !!this.battle && !this.isForcedMovement && !this.isJumping;
  }

  /**
   * Not a mere question: when it returns true, the partner has been stopped and its target
   * dropped, so callers just leave.
   */
  private checkOutRange(): boolean {
    return stopsFarOff(this, this.data.limitDistance);
  }

  protected override onIdle(): void {
    const owner = this.mainActor;
    if (!this.isAIMode() || !owner || owner.died) return;
    const distance = this.getDistance(owner);
    // With a limit of 10 and a follow distance of 2: at 10 cells it jumps, at 9 it looks for an
    // enemy and otherwise follows, at 2 it stays.
    if (distance >= this.data.limitDistance) {
      const { x, y } = this.getFollowingPos(owner);
      this.JumpTo(x * CELL_WIDTH, y * CELL_HEIGHT);
      return;
    }
    const enemy = this.mayAttack ? this.findEnemy() : null;
    // Checked again here, since findEnemy returns a taunter or the owner's target without
    // measuring the distance.
    const isNear = !!enemy && this.isNearOwner(enemy);
    this.lockedTarget = isNear ? enemy : null;
    if (isNear) this.changeState(ActorState.APPROACH);
    else if (distance > this.data.followDistance) this.changeState(ActorState.FOLLOW);
  }

  /**
   * Too far off, the inherited handling is skipped, as it could carry on a move that has just been
   * stopped.
   */
  protected override onMoveOneStepFinish(): void {
    if (!this.checkOutRange()) super.onMoveOneStepFinish();
  }

  protected override onFollowing(): void {
    const owner = this.mainActor;
    if (!this.isAIMode() || !owner) {
      this.changeState(ActorState.IDLE);
      return;
    }
    if (this.checkOutRange()) return;
    if (this.mainActorTarget) {
      this.stopMove(false);
      this.changeState(ActorState.APPROACH);
      return;
    }
    const goal = this.getFollowingPos(owner);
    // Measured to the place behind the owner, not to him. Within the follow distance the partner
    // goes idle instead of correcting every cell.
    if (this.getDistance(goal.x, goal.y) > this.data.followDistance) this.moveTo(goal);
    else this.changeState(ActorState.IDLE);
  }

  protected override onApproving(): void {
    if (!this.checkOutRange()) super.onApproving();
  }

  protected override onFighting(): void {
    if (!this.checkOutRange()) super.onFighting();
  }

  /** What the owner fights. */
  private get mainActorTarget(): BattleActor | null {
    const target = this.mainActor?.lockedTarget ?? null;
    return this.battle?.isPrey(this, target) ? target : null;
  }

  /**
   * Order matters: taunter, owner's target, the locked one while it is still prey, then a search.
   * Only the searched enemy has to be near the owner.
   */
  override findEnemy(): BattleActor | null {
    const { battle } = this;
    if (!battle) return null;
    const target = this.getCurTauntAttacker() ?? this.mainActorTarget;
    if (target) return target;
    if (battle.isPrey(this, this.lockedTarget)) return this.lockedTarget;
    const found = battle.findEnemy(this);
    return isActor(found) && this.isNearOwner(found) ? found : null;
  }

  /** Whoever is further away would only draw the partner off. */
  private isNearOwner(enemy: BattleActor): boolean {
    // Without an owner there is nothing to stay near, so every enemy counts as near.
    return !this.mainActor || this.mainActor.getDistance(enemy) <= this.seeDistance;
  }

  /**
   * Taking the owner's value keeps both on the same side.
   */
  override getEnemySideValue(): number {
    return this.mainActor?.getEnemySideValue() ?? super.getEnemySideValue();
  }
  /**
   * A weight of 0 from the owner stands, because ?? falls back only on null or undefined.
   */
  override calEnemyWeight(enemy: BattleActor, sceneType: number, monsterId: number): number {
    return (
      this.mainActor?.calEnemyWeight(enemy, sceneType, monsterId) ??
      super.calEnemyWeight(enemy, sceneType, monsterId)
    );
  }

  // ---------------------------------------------------------------- following

  getFollowingPos(owner: BattleActor): Point {
    // Worked out anew only when position or direction differ. Callers get the same object each
    // time and must not change it, as later calls return it again.
    if (owner.x !== this.followedX || owner.y !== this.followedY || owner.dir !== this.followedDir) {
      this.followedX = owner.x;
      this.followedY = owner.y;
      this.followedDir = owner.dir;
      this.findFollowCell(owner);
    }
    return this.followCell;
  }

  private findFollowCell(owner: BattleActor): void {
    const { followCell: cell, pos } = this;
    // Writes the cell before testing it, so the first success leaves the right one behind and some
    // stops there. For an owner at (12, 12) with direction 2 the first try is (11, 12).
    const place = (offset: Point): boolean => {
      cell.x = owner.x + offset.x;
      cell.y = owner.y + offset.y;
      return !this.isBlocked(cell.x, cell.y);
    };
    if (place(formationOffset(owner.dir, pos)) || fallbackOffsets(owner.dir, pos).some(place)) return;
    // Copied into the existing object, since followCell is readonly and is what getFollowingPos
    // returns.
    Object.assign(
      cell,
      this.battle?.map?.getMovablePosAround(owner.x, owner.y, 4, 2)[0] ?? { x: owner.x, y: owner.y },
    );
  }

  // ---------------------------------------------------------------- skills

  protected override canAfford({ model }: BattleSkill): boolean {
    // A skill without a model costs nothing.
    return (model?.energyValue ?? 0) <= this.energy;
  }

  /** The player uses a skill of his partner. */
  skillAttack(skillId: number): void {
    if (this.died || this.isPaused) return;
    const row = Data.getSkill(skillId);
    if (!row) {
      queueMessage(`技能${skillId}不存在`);
      return;
    }
    // All refusals come before the lines that interrupt movement and attack, so a refused skill
    // disturbs nothing.
    if (row.energyValue > this.energy) {
      queueMessage('能量不足,不要点');
      return;
    }
    const skill = this.getSkillForId(skillId);
    if (!skill) return;
    // The running move and attack must end first; only then is the new attack ordered, with a
    // fresh combo.
    this.isMoving = false;
    if (this.isAttacking) this.stopAttack();
    this.motion = MotionIds.stand!;
    skill.lastAttackTime = BattleClock.tickTime;
    this.resetCombo();
    this.orderAttack(this.dir, skillId, []);
  }

  protected override playAttack(
    skill: BattleSkill,
    target: BattleActor | null,
    linkNum: number,
    onEnd: (() => void) | null,
  ): void {
    super.playAttack(skill, target, linkNum, onEnd);
    // Only the player's own partner reports its attacks to the gift manager.
    if (this.isMyPartner) gameGlobal.manager.partnerGift.triggerPartnerSendAttack();
  }

  // ---------------------------------------------------------------- life

  protected override onDying(): void {
    if (this.isMyPartner) battleEvents.event(BattleEvent.ON_MYPARTNER_DEAD);
    this.isStiff = true;
    this.actorView?.enableHeadBar(false);
    // With one frame or none there is no motion whose end could be awaited, so the partner is
    // removed at once.
    const frames = ModelFrameTable.monster[this.bodyResId]?.dead?.[0] ?? 0;
    if (frames <= 1) {
      this.removeDead();
      return;
    }
    this.motion = MotionIds.dead!;
    this.setMotionEndHandler(() => {
      this.actorView?.pause(-1);
      this.removeDead();
    });
  }

  /** Another player's partner is seen when he is. */
  protected override updateSystemSet(): void {
    // The player's own partner has a separate display level from those of others.
    const lowest = this.isMyPartner ? DisplayLevel.SELF_PARTNER_BODY : DisplayLevel.PARTNER_BODY;
    this.actorShow = resourceGc.showLevel > lowest && this.isInView ? ActorShow.WHOLE : ActorShow.NOTHING;
    // Only after its own level and view allow it does a foreign partner take over its owner's
    // state; without an owner it stays whole.
    if (!this.isMyPartner && this.actorShow === ActorShow.WHOLE)
      this.actorShow = this.mainActor?.actorShow ?? ActorShow.WHOLE;
  }

  /**
   * The skills in the data object go as well, after the inherited cleanup.
   */
  override clear(): void {
    super.clear();
    this.data.clearSkills();
  }
}
