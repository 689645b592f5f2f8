import { DisplayNode, NodeEvent } from '#engine';
import { ClipPlayer } from '../../base/animation/ClipPlayer';
import { getRoleResourceId } from '../../shell/roleResources';
import { CELL_HEIGHT, CELL_WIDTH } from '../map/cells';
import { ModelFrameTable } from '../modelTables';
import { usableOr1 } from '../usableOr1';
import type { ActorPartClip } from './ActorPartClip';
import { ActorPartType } from './ActorPartType';
import { ActorResourceCache, ActorResourceKind } from './ActorResourceCache';
import { ActorType, modelKindOf } from './ActorType';
import { PartLayer, SideLayer } from './figureLayers';
import { isAttack, MotionIds, type MotionName, MotionNames, motionIdOf, PartMotionNames } from './motions';
import { partClasses } from './partClips';
import { ORDER_WINGS_BACK, PartDrawOrder, type PartOrder } from './partOrders';

/** What the next update has to do first. */
const Pending = { NOTHING: 0, SOURCES: 1, MOTION: 2 } as const;

/** Points that a fly wheel lifts a figure. */
const wheelLift = 70;
const usualFrames: readonly [frames: number, framesPerSecond: number] = [10, 10];
/** Sums of thirds may end just below a whole number. */
const tolerance = 1e-6;

/** Parts whose users the resource cache counts. */
const countedKinds: Readonly<Record<number, number | undefined>> = {
  [ActorPartType.WEAPON]: ActorResourceKind.WEAPON,
  [ActorPartType.WINGS]: ActorResourceKind.WINGS,
  [ActorPartType.SHADOW]: ActorResourceKind.SHADOW,
  [ActorPartType.FLY_WHEEL]: ActorResourceKind.FLY_WHEEL,
};
/** These show the frame of the body. */
const steppedParts = [
  ActorPartType.WEAPON,
  ActorPartType.WINGS,
  ActorPartType.BUFF,
  ActorPartType.BLADE,
  ActorPartType.SHIELD,
];

/** The drawn figure of an actor: part clips that play one motion in one direction, frame by frame in step. */
export class ActorFigure extends DisplayNode {
  readonly partLayer = new PartLayer(this);
  readonly shadowLayer = new SideLayer(this, this.partLayer, 0);
  readonly buffLayer = new SideLayer(this, this.partLayer, 1);
  /** By part type. */
  readonly parts: (ActorPartClip | undefined)[] = [];

  /** Speed of walking and running, and of the attacks. */
  moveFrameRatio = 1;
  attackFrameRation = 1;

  /** Where the figure stands within itself: the middle of its cell. */
  protected footX = CELL_WIDTH / 2;
  protected footY = CELL_HEIGHT / 2;
  /** Points that the parts hover over it. */
  protected lift = 0;
  private pending: number = Pending.NOTHING;
  protected _isPlaying = false;

  /** What the figure wears, by part type, also while it is hidden. */
  private readonly ids: number[] = [];
  private readonly resourceIds: number[] = [];
  /** -1: turned nowhere yet, and not drawn. */
  private _dir = -1;
  private _motion: number = MotionIds.stand;
  private _frame = 0;
  private _currentFrame = 0;
  /** -1: to be drawn anew. */
  private shownFrame = -1;
  private _totalFrames = usualFrames[0];
  private _frameRate = 0;
  private _frameRateMuty = 1;
  private _enableBlade = false;
  private _partOrders: (typeof PartDrawOrder)[number];
  private _curPartOrder = ORDER_WINGS_BACK;

  constructor(public type: number) {
    super();
    this.width = CELL_WIDTH;
    this.height = CELL_HEIGHT;
    this.mouseEnabled = false;
  }

  // ---------------------------------------------------------------- parts

  addParts(...types: number[]): void {
    for (const type of types) {
      const Clip = partClasses[type];
      if (!Clip) continue;
      const part = new Clip(type, this);
      part.x = this.footX;
      part.y = this.footY;
      part.frameRateMultiple = this._frameRateMuty;
      this.parts[type] = part;
    }
    this.sortParts(this._curPartOrder);
  }

  getPat(type: number): ActorPartClip | null {
    return this.parts[type] ?? null;
  }
  get bodyPart(): ActorPartClip | null {
    return this.getPat(ActorPartType.BODY);
  }
  get weaponPart(): ActorPartClip | null {
    return this.getPat(ActorPartType.WEAPON);
  }
  get wingPart(): ActorPartClip | null {
    return this.getPat(ActorPartType.WINGS);
  }
  getWingPart(): ActorPartClip | null {
    return this.wingPart;
  }
  get bladePart(): ActorPartClip | null {
    return this.getPat(ActorPartType.BLADE);
  }
  get shadowPart(): ActorPartClip | null {
    return this.getPat(ActorPartType.SHADOW);
  }
  get horsePart(): ActorPartClip | null {
    return this.getPat(ActorPartType.HORSE);
  }
  get buffPart(): ActorPartClip | null {
    return this.getPat(ActorPartType.BUFF);
  }
  get flyWheelPart(): ActorPartClip | null {
    return this.getPat(ActorPartType.FLY_WHEEL);
  }
  get shieldPart(): ActorPartClip | null {
    return this.getPat(ActorPartType.SHIELD);
  }

  get bodyId(): number {
    return this.worn(ActorPartType.BODY);
  }
  set bodyId(id: number) {
    this.wear(ActorPartType.BODY, id, getRoleResourceId(id));
  }
  /** Under which the body's files and its row in the model tables stand. */
  get bodyResId(): number {
    return this.resourceIds[ActorPartType.BODY] ?? 0;
  }

  get weaponId(): number {
    return this.worn(ActorPartType.WEAPON);
  }
  set weaponId(id: number) {
    this.wear(ActorPartType.WEAPON, id);
  }
  get wingId(): number {
    return this.worn(ActorPartType.WINGS);
  }
  set wingId(id: number) {
    this.wear(ActorPartType.WINGS, id);
  }
  get shadowId(): number {
    return this.worn(ActorPartType.SHADOW);
  }
  set shadowId(id: number) {
    this.wear(ActorPartType.SHADOW, id);
  }
  get shieldId(): number {
    return this.worn(ActorPartType.SHIELD);
  }
  set shieldId(id: number) {
    this.wear(ActorPartType.SHIELD, id);
  }
  get flyWheelId(): number {
    return this.worn(ActorPartType.FLY_WHEEL);
  }
  set flyWheelId(id: number) {
    if (this.flyWheelId === id) return;
    this.wear(ActorPartType.FLY_WHEEL, id);
    this.lift = this.flyWheelId ? wheelLift : 0;
    for (const part of this.parts) if (part) part.y = this.footY - this.lift;
    // On a wheel nobody runs.
    this.pending ||= Pending.SOURCES;
    this.updateHeadPos();
  }

  get bladeId(): number {
    return this.worn(ActorPartType.BLADE);
  }
  set bladeId(id: number) {
    if (this._enableBlade) this.wear(ActorPartType.BLADE, id);
  }
  /** Blades are shown at all. */
  get enableBlade(): boolean {
    return this._enableBlade;
  }
  set enableBlade(on: boolean) {
    this._enableBlade = on;
    this.showBlade();
  }
  set bladeIsSkeleton(on: boolean) {
    if (this.bladePart) this.bladePart.bladeIsSkeleton = on;
  }
  set bladeSkeletonOffsetXY({ x, y }: { x: number; y: number }) {
    if (!this.bladePart) return;
    this.bladePart.offsetX = x;
    this.bladePart.offsetY = y;
  }

  set buffId(id: number) {
    this.wear(ActorPartType.BUFF, id);
  }

  /** How the parts cover each other; other numbers than 1 to 4 leave their order as it is. */
  set job(job: number) {
    this._partOrders = PartDrawOrder[job];
  }

  setPartDeadType(deadType = 0): void {
    for (const part of this.parts) if (part) part.deadType = deadType;
  }

  /** A hidden figure holds no pictures; shown again it wears what it wore. */
  isShowActorParts(show: boolean): void {
    if (this.partLayer.visible === show) return;
    this.partLayer.visible = show;
    for (const part of this.parts) if (part) this.dress(part, show ? this.resourceIds[part.type]! : 0);
  }

  // ---------------------------------------------------------------- motion

  get dir(): number {
    return this._dir;
  }
  set dir(dir: number) {
    this._dir = dir;
    this.pending = Pending.MOTION;
  }

  get motion(): number {
    return this._motion;
  }
  set motion(motion: number) {
    if (this._motion === motion) return;
    this._motion = motion;
    this.showBlade();
    this.pending = Pending.MOTION;
  }

  setMotionName(name: string): void {
    this.motion = motionIdOf(name);
  }

  /** What a part shows; without a part, the motion's own name. */
  getMotionName(_partType?: number): MotionName {
    return MotionNames[this._motion]!;
  }

  get frameRateMuty(): number {
    return this._frameRateMuty;
  }
  set frameRateMuty(multiple: number) {
    if (this._frameRateMuty === multiple) return;
    this._frameRateMuty = multiple;
    for (const part of this.parts) if (part) part.frameRateMultiple = multiple;
  }
  /** Frames a tick. */
  get frameRate(): number {
    return this._frameRate * this._frameRateMuty;
  }
  get currentFrame(): number {
    return this._currentFrame;
  }
  get totalFrames(): number {
    return this._totalFrames;
  }
  get isPlaying(): boolean {
    return this._isPlaying;
  }

  /** Length of a motion and its frames a second. */
  getModelFrameData(motion: number): readonly [frames: number, framesPerSecond: number] {
    const names = this.type === ActorType.ROLE ? PartMotionNames[ActorPartType.BODY]!.walking : MotionNames;
    return ModelFrameTable[modelKindOf(this.type)][this.bodyResId]?.[names[motion]!] ?? usualFrames;
  }

  play(): void {
    this._isPlaying = true;
  }

  /** At the present frame, or at another one; -1 is the last. */
  pause(frame = 0): void {
    this._isPlaying = false;
    if (frame) this._frame = frame === -1 ? this._totalFrames - 1 : frame;
  }

  stop(clear = false): void {
    this._isPlaying = false;
    for (const part of this.parts) part?.stop(clear);
  }

  /** Once for each frame of the battle. Raises "complete" at the end of every pass of the motion. */
  update(): void {
    this.applyChanges();
    this._currentFrame = this._frame;
    if (this.partLayer.visible) this.showFrame(Math.floor(this._frame + tolerance));
    if (!this._isPlaying) return;
    this._frame += this.frameRate;
    const beyond = this._frame - this._totalFrames;
    if (beyond < -tolerance) return;
    this._frame = beyond > tolerance ? beyond % this._totalFrames : 0;
    this.event(NodeEvent.COMPLETE);
  }

  /** A part has new pictures: else nothing is drawn until the motion comes to its next frame. */
  redraw(): void {
    this.shownFrame = -1;
    this.refreshPartOrders();
  }

  updateParts(): void {
    for (const part of this.parts) part?.invalidate();
  }

  /** Wings that belong behind a back don't cover the face that is still seen. */
  refreshPartOrders(): void {
    const { bodyPart } = this;
    if (bodyPart?.isLoading === 1 && bodyPart.totalFrames) return;
    const order = this._partOrders?.[this._dir]?.[this._motion];
    if (!order || order === this._curPartOrder) return;
    this._curPartOrder = order;
    this.sortParts(order);
  }

  /** From bottom to top; parts that the order leaves out stay below, and what is not worn does not move along. */
  sortParts(order: PartOrder): void {
    for (const type of order) {
      const part = this.parts[type];
      if (part?.resId) this.partLayer.holder.addChild(part);
    }
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    super.destroy(destroyChildren);
    for (const part of this.parts) part?.destroy();
  }

  /** The foot point has moved. */
  updateHeadPos(): void {}

  // ---------------------------------------------------------------- for subclasses

  /** Grows from its foot point, which stays where it is. */
  protected override scaleChanged(): void {
    const { scaleX, scaleY } = this;
    this.pivotX = scaleX ? this.footX * (1 - 1 / scaleX) : 0;
    this.pivotY = scaleY ? this.footY * (1 - 1 / scaleY) : 0;
  }

  protected wear(type: number, id: number, resourceId = id): void {
    this.ids[type] = id;
    this.resourceIds[type] = resourceId;
    const part = this.parts[type];
    if (part && this.partLayer.visible) this.dress(part, resourceId);
  }

  protected worn(type: number): number {
    return this.parts[type] ? (this.ids[type] ?? 0) : 0;
  }

  protected applyChanges(): void {
    if (!this.pending) return;
    this.updateParts();
    const [frames, framesPerSecond] = this.getModelFrameData(this._motion);
    this._totalFrames = frames;
    this._frameRate = (framesPerSecond / ClipPlayer.SCENE_FRAME) * this.motionRatio;
    if (this.pending === Pending.MOTION) {
      this.refreshPartOrders();
      if (this._isPlaying) this._frame = 0;
    }
    this.pending = Pending.NOTHING;
  }

  private dress(part: ActorPartClip, resourceId = 0): void {
    if (part.resId === resourceId) return;
    const kind = countedKinds[part.type];
    if (kind !== undefined) {
      if (part.resId > 0) ActorResourceCache.releaseResource(kind, part.resId);
      if (resourceId > 0) ActorResourceCache.useResource(kind, resourceId);
    }
    part.resId = resourceId;
    if (resourceId <= 0) {
      part.removeSelf();
    } else if (!part.parent) {
      this.partLayer.holder.addChild(part);
      this.sortParts(this._curPartOrder);
    }
    if (part.type === ActorPartType.BLADE) this.showBlade();
    if (resourceId > 0) this.pending ||= Pending.SOURCES;
  }

  private showBlade(): void {
    const blade = this.bladePart;
    if (blade) blade.visible = this._enableBlade && blade.resId > 0 && isAttack(this._motion);
  }

  private showFrame(frame: number): void {
    const body = this.bodyPart;
    if (!body || this.shownFrame === frame) return;
    this.shownFrame = frame;
    body.gotoFrame(frame);
    if (!body.isReady) return;
    for (const type of steppedParts) this.parts[type]?.gotoFrame(frame);
  }

  /** Without a speed the end of the motion would never come, and the actor would wait for ever. */
  private get motionRatio(): number {
    const { _motion: motion } = this;
    const isWalk = motion === MotionIds.run || motion === MotionIds.walk;
    return usableOr1(isWalk ? this.moveFrameRatio : isAttack(motion) ? this.attackFrameRation : 1);
  }
}
