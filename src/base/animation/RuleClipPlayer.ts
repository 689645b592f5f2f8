import { type Filter, NodeEvent, now } from '#engine';
import { ClipPlayer } from './ClipPlayer';
import { effectRules, type FrameRule } from './effectRules';
import type { PathPoints } from './PathPoints';
import { SkeletonFactory } from './SkeletonFactory';
import type { SkeletonPlayer } from './SkeletonPlayer';

/** What effects may draw on this device. */
export const animationSwitches = { supportSingleton: true, supportSpine: true };

const noScale = -1;
const LoopStatus = { BEFORE: 0, LOOPING: 1, DONE: 2 } as const;

/** A clip that follows the rules of a skill (loop, spin, track, scale) and may be a skeleton instead of frames. */
export class RuleClipPlayer extends ClipPlayer {
  /** The animation that a skeleton plays. */
  protected motionIndex = 0;
  protected isSkeleton = false;
  protected clearsSkeleton = true;
  protected skeleton: SkeletonPlayer | null = null;
  protected trackOffsetX = 0;
  protected trackOffsetY = 0;

  protected frameRule: FrameRule | null = null;
  protected loopStatus: number = LoopStatus.BEFORE;
  protected loopEndTime = 0;
  /** Frames shown so far, those of the loop too. */
  protected loopFrame = 0;
  /** Degrees a ms. */
  protected rotationSpeed = 0;
  protected track: PathPoints | null = null;
  protected scaleOffset = noScale;

  private _localX = 0;
  private _localY = 0;
  private _offsetX = 0;
  private _offsetY = 0;

  get localX(): number {
    return this._localX;
  }
  get localY(): number {
    return this._localY;
  }
  get offsetX(): number {
    return this._offsetX;
  }
  set offsetX(x: number) {
    this._offsetX = x;
    this.local(this._localX, this._localY);
  }
  get offsetY(): number {
    return this._offsetY;
  }
  set offsetY(y: number) {
    this._offsetY = y;
    this.local(this._localX, this._localY);
  }
  /** A scale rule holds. */
  get extScale(): boolean {
    return this.scaleOffset !== noScale;
  }
  override get totalFrames(): number {
    return this.skeleton ? this.skeleton.totalFrames : super.totalFrames;
  }
  get animNum(): number {
    return this.skeleton?.animNum ?? 1;
  }
  getSkeleton(): boolean {
    return this.isSkeleton;
  }

  override setClipSource(source: string, filters: Filter[] | null = null): void {
    this.dropSkeleton();
    if (source && this.isSkeleton) this.showSkeleton(source, filters);
    else super.setClipSource(source);
  }

  /** Stands at this point, moved by track and offset. */
  local(x: number, y: number): void {
    this._localX = x;
    this._localY = y;
    this.x = x + this.trackOffsetX + this._offsetX;
    this.y = y + this.trackOffsetY + this._offsetY;
  }

  /** A stopped skeleton keeps its frames' share, as it has none. */
  override stop(clear = false): void {
    super.stop(false);
    if (clear) this.clearFrames(this.isSkeleton);
  }

  override reset(): void {
    super.reset();
    this.skeleton?.offAll();
  }

  override destroy(destroyChildren = true): void {
    this.dropSkeleton();
    super.destroy(destroyChildren);
  }

  /** Each rule answers whether it holds for the effect at `index`; an empty text or no entry is no rule. */
  getFrameRuleAt(key: number, index: number, text: string): boolean {
    this.frameRule = effectRules.frames.get(key, index, text);
    this.loopStatus = LoopStatus.BEFORE;
    return this.frameRule !== null;
  }

  getRotationRule(key: number, index: number, text: string): boolean {
    const turnMs = effectRules.rotation.get(key, index, text);
    this.rotationSpeed = turnMs ? 360 / turnMs : 0;
    return this.rotationSpeed !== 0;
  }

  getTrackRule(key: number, index: number, text: string): boolean {
    this.track = effectRules.track.get(key, index, text);
    return this.track !== null;
  }

  getScaleRule(key: number, index: number, text: string): boolean {
    this.scaleOffset = effectRules.scale.get(key, index, text) ?? noScale;
    if (this.extScale) this.scaleX = this.scaleY = this.scaleOffset;
    return this.extScale;
  }

  /** The frame to show instead of `frame`: lead-in, the loop for its time, then the tail. */
  getLoopFrame(frame: number): number {
    if (!this.frameRule || this.frameRule.loopMs <= 0) return frame;
    const { loopStart, disappearStart, loopMs } = this.frameRule;
    if (this.loopStatus === LoopStatus.BEFORE && frame >= loopStart) {
      this.loopStatus = LoopStatus.LOOPING;
      this.loopEndTime = now() + loopMs;
    }
    if (this.loopStatus !== LoopStatus.LOOPING) return frame;
    const isOver = now() >= this.loopEndTime;
    if (isOver) this.loopStatus = LoopStatus.DONE;
    const length = disappearStart - loopStart;
    if (length <= 0) return loopStart;
    return isOver ? disappearStart : loopStart + ((frame - loopStart) % length);
  }

  /** A loop within the clip is still to come or runs. */
  protected get hasLoopAhead(): boolean {
    return this.frameRule !== null && this.frameRule.loopMs > 0 && this.loopStatus !== LoopStatus.DONE;
  }

  protected override showFrame(frame: number): void {
    if (this.skeleton) this.skeleton.playFrame(this.motionIndex, frame);
    else super.showFrame(frame);
  }

  /** Owners that step by time may ask for a frame past the last. */
  protected override endsPass(frame: number): boolean {
    return frame >= this.totalFrames - 1;
  }

  private showSkeleton(source: string, filters: Filter[] | null): void {
    this._clipSource = source;
    if (!animationSwitches.supportSpine) return;
    this.isLoading = 1;
    this.skeleton = SkeletonFactory.getInstance().create(`${source}.sk`);
    this.skeleton.once(NodeEvent.COMPLETE, this, this.onSkeletonBuilt);
    this.skeleton.addToParent(this, -1, this.clearsSkeleton).filters(filters);
  }

  private onSkeletonBuilt(): void {
    this.loopStatus = LoopStatus.BEFORE;
    this.finishLoading(this._clipSource);
  }

  private dropSkeleton(): void {
    const { skeleton } = this;
    this.skeleton = null;
    skeleton?.offAll();
    skeleton?.removeSelf();
  }
}
