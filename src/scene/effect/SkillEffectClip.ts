/*
 * Plays the frames of an effect together with the spin, track and scale that a skill's rules lay
 * down. `initEffect` clears the last play and picks the files, the caller sets place and loops,
 * and `start` puts the clip on display and begins a step on every rendered frame. Until the files
 * load, an assumed frame count and rate are used; then the due frame is worked out afresh. Ends by
 * time, by passes or by removal meet in `onStopped`, which recycles the clip.
 */
import { Data } from '#data';
import { type DisplayNode, now, timers } from '#engine';
import { RuleClipPlayer } from '../../base/animation/RuleClipPlayer';
import { DirResourceFold } from '../actor/motions';
import { BattleClock } from '../BattleClock';
import { SceneMap } from '../map/SceneMap';
import { type AttachedEffect, type Companion, type SceneFigure, SceneLayer, type SceneObj } from '../types';
import { usableOr1 } from '../usableOr1';

/** Skill id of a play without rules. */
export const noSkill = -1;

/** Z-orders that put a clip to an actor. */
export const Place = { OVER_ACTOR: 5, WITH_ACTOR: 6 } as const;
/** A clip that has fallen further behind goes on from now. */
const longestBacklogMs = 5000;
/** Until the files have come. */
const usualFrames = 20;
const usualFramesPerSecond = 15;

/**
 * One play of one effect. Frames follow the clock of the battle, so that they stand still with it; spin, track and
 * end follow the wall clock.
 */
export class SkillEffectClip extends RuleClipPlayer implements SceneObj, AttachedEffect, Companion {
  effectId = 0;
  layerType: number = SceneLayer.EFFECTS;
  /** The figure over which the clip lies directly. */
  companionOf: SceneFigure | null = null;
  /** Counted from 1; 0 before the first step. */
  protected curFrame = 0;
  protected playRatio = 1;

  private running = false;
  private frameCount = usualFrames;
  private frameMs = 0;
  /** Ms of the battle's clock. */
  private startTimeStamp = 0;
  private prevTimeStamp = 0;
  /** Ms of the wall clock; 0: none. */
  private endTime = 0;
  private rulesSince = 0;
  private launcherDir: number | null = null;
  private angleOffset = 0;
  private turnsAlongTrack = false;
  private followsSize = false;
  private actorModelWidth = 0;
  private actorModelHeight = 0;

  constructor() {
    super();
    // Bound once per object, not per play: a clip that is used again would otherwise gather one
    // more listener each time.
    this.on(RuleClipPlayer.LOADED, this, this.resetFrames);
  }

  initEffect(
    skillId: number,
    playRatio: number,
    row: Data.SkillEffect,
    effectIndex: number,
    direction: number,
    launcherDir: number | null = null,
  ): void {
    // A clip can be used many times, so what the last play left behind is cleared here before
    // anything new is set.
    this.curFrame = this.startTimeStamp = this.prevTimeStamp = this.endTime = 0;
    this.loopFrame = 0;
    this.trackOffsetX = this.trackOffsetY = 0;
    this.rotation = this.zOrder = 0;
    this.alpha = 1;
    this.visible = true;
    this.effectId = row.idx;
    this.followsSize = row.followSize === 1;
    this.playRatio = row.Playback === 1 ? 1 : usableOr1(playRatio);
    this.isSkeleton = !!row.skeleton;
    this.applyRules(skillId, effectIndex, launcherDir);
    this.frameCount = usualFrames;
    // Needs the `playRatio` set above: 15 frames a second at ratio 2 give 1000 / 15 / 2, about 33
    // ms a frame.
    this.setFrameRate(usualFramesPerSecond);
    this.layerType = SceneLayer.EFFECTS;
    this.blendMode = row.blendMode ? 'lighter' : 'normal';
    // Folds the left side onto the right: direction 6 uses drawing 2. A direction outside the
    // table falls back to 0.
    this.motionIndex = DirResourceFold[direction] ?? 0;
    const drawn = this.isSkeleton || row.resDirection === 1 ? 0 : this.motionIndex;
    this.clipSource = `fight.d/effect/${row.idx}/${drawn}`;
  }

  /** `durationMs` 0 plays to the end of the clip. */
  start(
    actor: SceneFigure | null,
    zOrder: number,
    durationMs = 0,
    container: DisplayNode | null = null,
  ): void {
    // With both stamps at the present tick, the first step is due at once, so the call at the end
    // of this method already shows frame 1.
    this.startTimeStamp = this.prevTimeStamp = BattleClock.tickTime;
    this.endTime = durationMs > 0 ? now() + durationMs : 0;
    this.running = true;
    this.putOnDisplay(actor, zOrder, container);
    this.actorModelWidth = actor?.modelWidth ?? 0;
    this.actorModelHeight = actor?.modelHeight ?? 0;
    this.updateFollowScale();
    timers.frameLoop(1, this, this.onEnterFrame);
    this.onEnterFrame();
  }

  /** Ends the play, however it came to its end. */
  onStopped(): void {
    // Lets only the first call through. Taking the clip off display can lead back here by way of
    // `onRemoveFromScene`, and recycling twice would hand one clip to two plays.
    if (!this.running) return;
    this.running = false;
    timers.clear(this, this.onEnterFrame);
    this.actorModelWidth = this.actorModelHeight = 0;
    this.clipSource = '';
    this.removeSelf();
    this.companionOf = null;
    this.recycle();
  }

  onAddToScene(): void {}

  onRemoveFromScene(): void {
    this.onStopped();
  }

  override destroy(destroyChildren = true): void {
    // With the flag down, a later `onStopped` returns early and does not recycle a destroyed clip.
    this.running = false;
    super.destroy(destroyChildren);
  }

  /** Passes are counted here, by the battle's clock. */
  protected override endPass(): void {}

  private applyRules(skillId: number, effectIndex: number, launcherDir: number | null): void {
    const skill = skillId === noSkill ? null : Data.getSkill(skillId);
    const { frameRule = '', rotationRule = '', trackRule = '', scaleRule = '', trackDir = 0 } = skill ?? {};
    this.getFrameRuleAt(skillId, effectIndex, frameRule);
    this.getRotationRule(skillId, effectIndex, rotationRule);
    this.getTrackRule(skillId, effectIndex, trackRule);
    this.getScaleRule(skillId, effectIndex, scaleRule);
    // Zero point for spin and track. It is set in `initEffect`, so these count from there and not
    // from `start`.
    this.rulesSince = now();
    this.turnsAlongTrack = !!skill?.trackGuiding;
    this.launcherDir = trackDir ? launcherDir : null;
    // Values 1 and -1 only switch the launcher's direction on; any other value is also the offset,
    // so 45 gives 45. With 0 there is neither direction nor offset.
    this.angleOffset = Math.abs(trackDir) === 1 ? 0 : trackDir;
  }

  private putOnDisplay(actor: SceneFigure | null, zOrder: number, container: DisplayNode | null): void {
    if (actor && zOrder === Place.WITH_ACTOR) {
      actor.addBuffEffect(this);
    } else if (actor && zOrder === Place.OVER_ACTOR) {
      this.layerType = SceneLayer.ACTORS;
      const layer = container ?? SceneMap.shared?.getLayer(SceneLayer.ACTORS);
      // An actor that does not lie directly in this layer has no index there. The clip then stays
      // off display but runs to its end as usual.
      if (!layer || actor.parent !== layer) return;
      this.companionOf = actor;
      // One above the actor: if that is child 4, the clip becomes child 5.
      layer.addChildAt(this, layer.children.indexOf(actor) + 1);
    } else {
      const isLow = zOrder === 1 || zOrder === 2;
      this.layerType = isLow ? SceneLayer.EFFECTS : SceneLayer.ITEMS;
      if (container) {
        container.addChildAt(this, isLow ? 0 : container.numChildren);
        return;
      }
      // Light lies over all else: every change between the two would interrupt the drawing.
      this.zOrder = this.blendMode === 'lighter' ? 1 : 0;
      SceneMap.shared?.addSceneObj(this);
    }
  }

  /** As large as the actor; never mirrored. */
  private updateFollowScale(): void {
    // Called at the start and again when the files are there, since the clip may have no size
    // before; a size of 0 would divide by zero.
    if (!this.followsSize || !this.actorModelWidth || !this.width || !this.height) return;
    // The larger ratio wins, so the clip covers the model both ways: a model of 60 x 120 over a
    // clip of 30 x 40 gives max(2, 3) = 3.
    this.scaleX = this.scaleY = Math.max(
      this.actorModelWidth / this.width,
      this.actorModelHeight / this.height,
    );
  }

  private setFrameRate(framesPerSecond: number): void {
    // At least 1 ms, so that the loop in `stepFrames` moves ahead with every round.
    this.frameMs = Math.max(1, 1000 / usableOr1(framesPerSecond) / this.playRatio);
  }

  /** The files are there. */
  private resetFrames(source: string): void {
    // The clip may have been stopped or given another effect since this source was asked for.
    if (source !== this.clipSource) return;
    if (this.skeleton) this.loopFrame = 0;
    this.frameCount = Math.max(1, this.totalFrames);
    this.setFrameRate(this.skeleton ? this.skeleton.frameRate : this.frameRate);
    this.updateFollowScale();
    if (this.running) this.catchUp();
  }

  /** Jumps to the frame that is due; a loop goes on where it is. */
  private catchUp(): void {
    if (!this.hasLoopAhead) {
      // Started at 1000 with 50 ms a frame, tick 1230 gives floor(4.6) + 1 = 5: frame 5 is due and
      // the next step falls at 1250. If there are only 4 frames, a play with an end time wraps to
      // frame 1, a `loopCount` below 0 holds frame 4, and 0 ends the play.
      const passed = Math.floor((BattleClock.tickTime - this.startTimeStamp) / this.frameMs) + 1;
      this.prevTimeStamp = this.startTimeStamp + passed * this.frameMs;
      if (passed <= this.frameCount) this.curFrame = passed;
      else if (this.endTime) this.curFrame = ((passed - 1) % this.frameCount) + 1;
      else if (this.loopCount < 0) this.curFrame = this.frameCount;
      else if (this.loopCount === 0) {
        this.onStopped();
        return;
      }
    }
    this.showCurrentFrame();
  }

  private onEnterFrame(): void {
    const before = this.curFrame;
    if (!this.stepFrames()) {
      this.onStopped();
      return;
    }
    if (this.curFrame !== before) this.showCurrentFrame();
    const time = now();
    if (this.endTime && time >= this.endTime) {
      this.onStopped();
      return;
    }
    // Reckoned from the time passed and not added up, so skipped frames do not slow the spin: 0.36
    // degrees per ms make 180 after 500 ms.
    if (this.rotationSpeed) this.rotation = (time - this.rulesSince) * this.rotationSpeed;
    if (this.track) this.followTrack(time);
  }

  /** False when the last pass is over. */
  private stepFrames(): boolean {
    const { tickTime } = BattleClock;
    // After this the loop below takes just one step, where it would otherwise run through the
    // whole backlog.
    if (tickTime > this.prevTimeStamp + longestBacklogMs) this.prevTimeStamp = tickTime;
    // `prevTimeStamp` is when the next step is due. At 50 ms a frame, due at 1000 and with the
    // tick at 1120, three steps are taken and the next is due at 1150.
    while (this.prevTimeStamp <= tickTime) {
      this.prevTimeStamp += this.frameMs;
      const next = this.hasLoopAhead ? this.getLoopFrame(++this.loopFrame) : this.curFrame + 1;
      if (next <= this.frameCount) {
        this.curFrame = next;
        continue;
      }
      // A pass has run out. An end time lets it begin again without using up loops; a positive
      // `loopCount` is spent by one, so 2 gives three passes in all; 0 ends the play; below 0 the
      // last frame stays.
      if (this.endTime) {
        this.curFrame = 1;
      } else if (this.loopCount > 0) {
        this.loopCount--;
        this.curFrame = 1;
      } else if (this.loopCount === 0) {
        return false;
      }
      break;
    }
    return true;
  }

  private followTrack(time: number): void {
    const track = this.track!;
    // A track without a duration stands at its end at once. Otherwise progress stops at 1, so the
    // clip stays at the end of the track: 250 of 1000 ms give 0.25.
    const progress = track.time > 0 ? Math.min(1, (time - this.rulesSince) / track.time) : 1;
    const { x, y, rotation } = track.getCurrentPoint(progress, this.launcherDir, this.angleOffset);
    this.trackOffsetX = x;
    this.trackOffsetY = y;
    // Places the clip anew at its unchanged position, after the new track offsets have been
    // stored.
    this.local(this.localX, this.localY);
    if (this.turnsAlongTrack) this.rotation = rotation;
  }

  private showCurrentFrame(): void {
    // `curFrame` counts from 1 and the player's frames from 0.
    this.gotoFrame(this.curFrame - 1);
  }
}
