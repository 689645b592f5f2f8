/*
 * Gives monsters their figure, health, flinching and death on top of BattleActor. The constructor
 * builds the view from the row of the kind and then shows the actor. A hit enters through hurtBy,
 * which notes direction and knockback and changes to HURT, where onHurt plays them out. Knockbacks
 * and deaths share one slide, which update moves on each frame and whose onEnd decides what
 * follows. The row and its numbers belong to all monsters of the kind, so whatever differs between
 * actors has to live in fields here.
 */
import { Data, gameConf } from '#data';
import { timers } from '#engine';
import { MonsterView } from '../../../scene/actor/MonsterView';
import { MotionIds, type MotionName } from '../../../scene/actor/motions';
import { NpcMarkState } from '../../../scene/actor/NpcFunctionRegistry';
import { BattleClock } from '../../../scene/BattleClock';
import { CELL_HEIGHT, CELL_WIDTH } from '../../../scene/map/cells';
import { DIR_DX, DIR_DY } from '../../../scene/map/directions';
import { ModelFrameTable, ModelSizeTable } from '../../../scene/modelTables';
import { gameGlobal } from '../../../shell/gameGlobal';
import { randomInt } from '../../../shell/randomInt';
import { getRoleResourceId } from '../../../shell/roleResources';
import { ActorState, ActorType, WHOLE } from '../../codes';
import type { BattleScene } from '../../scene/BattleScene';
import type { BattleSkill } from '../../skill/BattleSkill';
import { BattleActor } from '../BattleActor';
import { FRAME_MS } from '../WalkingActor';
import { AttackType } from './AttackType';
import type { MonsterData } from './MonsterData';

const slideMs = 100;
const lieMs = 500;
/** The only fights in which monsters are thrown back. */
const repellingFight = 0;

interface Slide {
  fromX: number;
  fromY: number;
  toX: number;
  toY: number;
  elapsedMs: number;
  onEnd: () => void;
}

export class MonsterActor extends BattleActor {
  /** What the monster does after it has flinched. */
  protected hurtRecoverState: number = ActorState.IDLE;
  private readonly data: MonsterData;
  /** The kind's data are shared, the health is not. */
  private ownHp = 0;
  private nextFlinchTime = 0;
  private flinchDir = 0;
  private isKnockedBack = false;
  private slide: Slide | null = null;

  constructor(id: number, data: MonsterData, battle: BattleScene) {
    super(battle);
    this.data = data;
    this.id = id;
    const { row } = data;
    this.configId = row.idx;
    this.actorType = this.isBoss ? ActorType.BOSS : ActorType.MONSTER;
    // Creates actorView, so it has to precede the calls below that colour the health bar and the
    // name.
    this.initFigure();
    this.actorProp = data;
    // Counts what goes beyond one cell: a radius of 2 gives 1, while 1, 0 or no radius gives 0.
    this.radiusDistance = (row.radius || 1) - 1;
    this.isShake = row.dieShake === 1;
    // Zero means yes here: only monsters whose row has hitable 0 flinch in hurtBy and play the
    // onhit motion.
    this.flashes = row.hitable === 0;
    this.irremovable = row.irremovable !== 0;
    this.setSkills(data.skills);
    this.actorView?.setHpColor(1);
    this.bodyId = row.displayID;
    this.motion = MotionIds.stand!;
    this.setNameColor(row.nameColour);
    this.name = battle.processingName(row.name, row.level);
    this.show();
  }

  protected get isBoss(): boolean {
    return false;
  }

  private initFigure(): void {
    const { displayID, attackType, scale, dieact } = this.data.row;
    // A scale equal to WHOLE gives 1. A scale of 0, or none at all, would give 0 or NaN, and both
    // fall back to 1.
    const factor = scale / WHOLE || 1;
    const [width, height] = ModelSizeTable.monster[getRoleResourceId(displayID)] ?? [0, 0];
    this.modelSize = { width: width * factor, height: height * factor };
    const view = MonsterView.create(this.isBoss && attackType !== AttackType.PLAIN_BOSS);
    view.scaleX = view.scaleY = factor;
    view.setModelSize(this.modelWidth, this.modelHeight);
    view.setPartDeadType(dieact);
    this.actorView = view;
    view.addHeadBar();
  }

  // ---------------------------------------------------------------- health

  override get hp(): number {
    return this.ownHp;
  }
  override set hp(hp: number) {
    this.ownHp = hp;
  }

  /** Only the hurt show their health. */
  protected override onHpChanged(): void {
    super.onHpChanged();
    this.actorView?.setHpVisible(this.hp < this.getTotalMaxHP());
  }

  // ---------------------------------------------------------------- frames

  override update(): void {
    super.update();
    const { slide, actorView } = this;
    if (!slide || !actorView) return;
    slide.elapsedMs += FRAME_MS;
    // Capped at 1 so that the last frame lands exactly on the target. For example, 40 ms into the
    // slide the share is 0.4, and a way of 50 pixels has come to 20.
    const share = Math.min(1, slide.elapsedMs / slideMs);
    const x = slide.fromX + (slide.toX - slide.fromX) * share;
    actorView.translateTo(x, slide.fromY + (slide.toY - slide.fromY) * share);
    if (share < 1) return;
    // Cleared before onEnd runs, so that a slide started from there is not wiped out again.
    this.slide = null;
    if (!this.died) this._sortRoleScene();
    slide.onEnd();
  }

  // ---------------------------------------------------------------- flinching

  override hurtBy(attacker: BattleActor, isStrong: boolean, isFirst: boolean): void {
    super.hurtBy(attacker, isStrong, isFirst);
    if (this.data.attackType === AttackType.STEADFAST_BOSS) return;
    if (this.died) {
      if (!attacker.died) this.changeDirByActor(attacker.actorView);
      return;
    }
    const time = BattleClock.tickTime;
    // A monster that walks, attacks or has flinched a moment ago takes the hit without a flinch;
    // otherwise quick blows could hold it in HURT for good.
    if (!this.flashes || this.isMoving || this.isAttacking || time < this.nextFlinchTime) return;
    // Kept for onHurt, as is flinchDir, since the change of state does not hand the attacker on.
    // Both must be set before changeState.
    this.isKnockedBack = isStrong && this.data.row.repelable === 0 && !this.slide;
    this.nextFlinchTime = time + gameConf.initOnHitCd;
    this.stopMove();
    this.stopAttack();
    this.flinchDir = this.getFaceDir(attacker.actorView);
    this.changeState(ActorState.HURT);
  }

  protected override onHurt(): void {
    this.dir = this.flinchDir;
    if (this.flashes && this.framesOf('onhit')) {
      this.isHurting = true;
      this.motion = MotionIds.onhit!;
      this.setMotionEndHandler(() => {
        this.isHurting = false;
        // The last blow may have come during the flinch, so death is looked at only now, when the
        // motion has ended.
        this.changeState(this.died ? ActorState.DYING : this.hurtRecoverState);
      });
    }
    if (this.isKnockedBack && this.battle?.fightType === repellingFight) {
      const { x, y } = this.pointBehind();
      // The target is in pixels and is turned into a cell first. If that cell is blocked, the
      // monster flinches on the spot.
      if (!this.isBlocked(Math.floor(x / CELL_WIDTH), Math.floor(y / CELL_HEIGHT))) this.slideBack(() => {});
    }
    this.isKnockedBack = false;
    // Without an onhit motion no end handler will ever fire, so the state has to be left here.
    if (!this.isHurting) this.changeState(ActorState.IDLE);
  }

  /** Away from where it looks. */
  private pointBehind(): { x: number; y: number } {
    const { actorView, dir } = this;
    const { walkDistance } = this.data.row;
    // Subtracting the direction leads backwards: at x 300, looking along a DIR_DX of 1 with a
    // walkDistance of 60, the point is at 240.
    const x = (actorView?.x ?? 0) - DIR_DX[dir]! * walkDistance;
    return { x, y: (actorView?.y ?? 0) - DIR_DY[dir]! * walkDistance };
  }

  private slideBack(onEnd: () => void): void {
    const { x: toX, y: toY } = this.pointBehind();
    this.slide = {
      fromX: this.actorView?.x ?? 0,
      fromY: this.actorView?.y ?? 0,
      toX,
      toY,
      elapsedMs: 0,
      onEnd,
    };
  }

  private framesOf(motion: MotionName): number {
    // Yields 0 for a model or motion that the table lacks, which both callers take to mean that
    // the motion cannot be played.
    return ModelFrameTable.monster[this.bodyResId]?.[motion]?.[0] ?? 0;
  }

  // ---------------------------------------------------------------- death

  /** Falls where it stands, or is thrown back by the last blow. */
  protected override onDying(): void {
    this.isStiff = true;
    this.clearMark();
    const frames = this.framesOf('dead');
    // With no dead motion there is no motion end to wait for, so the end of the slide removes the
    // actor.
    if (!frames) {
      this.actorView?.pause();
      this.slideBack(() => this.removeDead());
      return;
    }
    // Decides who removes the dead: the end of the motion, or, for those that fly, a timer of 500
    // ms after the slide of 100 ms. Only one of the two may do it.
    const flies = frames === 1 || this.data.row.deadfly !== 0;
    this.motion = MotionIds.dead!;
    this.setMotionEndHandler(() => {
      this.actorView?.enableHeadBar(false);
      this.actorView?.pause(-1);
      if (!flies) this.removeDead();
    });
    if (flies) this.slideBack(() => timers.once(lieMs, this, this.removeDead));
  }

  // ---------------------------------------------------------------- attacks

  protected override playAttack(
    skill: BattleSkill,
    target: BattleActor | null,
    linkNum: number,
    onEnd: (() => void) | null,
  ): void {
    const { funnyDialogue } = this.data.row;
    if (!skill.isCommon() && funnyDialogue?.length) {
      const talk = Data.getTalk(funnyDialogue[randomInt(0, funnyDialogue.length - 1)]!);
      if (talk) this.actorView?.addChatPop(talk.speakText);
    }
    super.playAttack(skill, target, linkNum, onEnd);
  }

  /** Monsters take a breath between two attacks. */
  protected override onAttackEnd(): void {
    // The setting is text such as "12,20", the least and the most frames to wait. If it is missing
    // or has not exactly two parts, 10 to 30 apply.
    const bounds = gameConf.attackIdelTime?.split(',').map(Number) ?? [];
    const [least, most] = bounds.length === 2 ? bounds : [10, 30];
    this.idleWaitFrames = randomInt(least!, most!);
  }

  // ---------------------------------------------------------------- marks

  /** Shows that a task hunts this kind of monster. */
  initTaskHuntMark(): void {
    const hunted: readonly number[] | undefined = gameGlobal.manager.taskHunt.monsterTargets;
    if (Array.isArray(hunted) && hunted.includes(this.configId)) this.setMark(NpcMarkState.LOCK);
  }
  clearMark(): void {
    this.setMark(NpcMarkState.NONE);
  }
  private setMark(state: number): void {
    (this.actorView as MonsterView | null)?.setMark(state);
  }

  override clear(): void {
    // Dropping the slide drops its onEnd too, so an actor that is cleared halfway is not removed a
    // second time by it.
    this.slide = null;
    super.clear();
  }
}
