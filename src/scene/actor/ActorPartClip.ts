import { Data } from '#data';
import type { Texture } from '#engine';
import { RuleClipPlayer } from '../../base/animation/RuleClipPlayer';
import type { ActorFigure } from './ActorFigure';
import { ActorPartType, partFolders } from './ActorPartType';
import { modelKindOf } from './ActorType';
import { AfterImageTrail } from './AfterImageTrail';
import { DirResourceFold, isMirrored, MotionIds, MotionNames } from './motions';

/** One part of a figure. The figure steps it and tells it when motion, direction or look have changed. */
export class ActorPartClip extends RuleClipPlayer {
  /** How the figure dies, for who draws it. */
  deadType = 0;
  /** What the clip draws at the moment. */
  picture: Texture | null = null;
  private _resId = 0;
  private trail: AfterImageTrail | null = null;

  constructor(
    readonly type: number,
    readonly holder: ActorFigure,
  ) {
    super();
    this.autoPlay = false;
    this.visible = false;
  }

  /** 0 shows nothing. */
  get resId(): number {
    return this._resId;
  }
  set resId(id: number) {
    if (this._resId === id) return;
    this._resId = id;
    this.visible = id > 0;
    if (id <= 0) this.stop(true);
  }

  get isReady(): boolean {
    return this.isLoading === 0 || this.totalFrames > 0;
  }

  set bladeIsSkeleton(on: boolean) {
    this.isSkeleton = on;
  }

  /** Until the new frames have come the former ones go on, so that nobody blinks at his first turn. */
  invalidate(): void {
    this.clipSource = this.buildClipSource() ?? '';
  }

  /** Path without extension; null when there is nothing to show. */
  buildClipSource(): string | null {
    const { holder } = this;
    const { dir, motion } = holder;
    if (this.resId <= 0 || !(dir >= 0)) return null;
    if (this.scaleX < 0 !== isMirrored(dir)) this.scaleX = -this.scaleX;
    const path = `${this.getResPath()}/`;
    const name = MotionNames[motion]!;
    if (motion === MotionIds.show) return path + name;
    const row = Data.getRoleModel(holder.bodyId) as Partial<Record<string, unknown>> | null;
    const drawn = row?.[name] ? String(row[name]).split(',')[DirResourceFold[dir]!] : DirResourceFold[dir];
    return `${path}${drawn}_${motion === MotionIds.dead ? name : holder.getMotionName(this.type)}`;
  }

  getPartTypePath(): string {
    return this.type === ActorPartType.BODY ? modelKindOf(this.holder.type) : partFolders[this.type]!;
  }

  getResPath(): string {
    return `fight.d/${this.getPartTypePath()}/${this.resId}`;
  }

  addAfterImage(): void {
    this.trail ??= new AfterImageTrail(this);
    this.trail.create();
  }

  removeAfterImage(): void {
    this.trail?.del();
  }

  override show(frame: Texture | null): void {
    this.picture = frame;
    super.show(frame);
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    this.trail?.destroy();
    this.trail = null;
    super.destroy(destroyChildren);
  }

  protected override finishLoading(source: string): void {
    super.finishLoading(source);
    this.holder.redraw();
  }

  /** The rest of the figure need not wait any longer. */
  protected override loadFailed(): void {
    this.isLoading = 0;
    this.holder.redraw();
    this.frames = [];
    this.show(null);
  }
}
