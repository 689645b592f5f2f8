/*
 * Keeps an actor's identity and looks, and passes what is visible on to an `ActorView` that may be
 * absent. Most worn parts live only in the view: without one their setters do nothing and their
 * getters answer 0. Side, wings, horse, tints and after-image are also remembered here, so they
 * can be read and changed while there is no view. The cell fields and the id together tie the
 * actor to `GridOccupancy`, and a change of id has to move that entry along.
 */
import { EventDispatcher } from '#engine';
import type { pb } from '#pb';
import type { ActorView } from '../../scene/actor/ActorView';
import { GridOccupancy } from '../../scene/map/GridOccupancy';
import { towardsViewer } from '../../shell/directionIndex8';
import { gameGlobal } from '../../shell/gameGlobal';
import { ActorType, AfterImageState } from '../codes';
import type { BattleScene } from '../scene/BattleScene';

/**
 * One object shared by each actor that has no size of its own: replace `modelSize` as a whole,
 * since writing to its fields would resize the others too.
 */
const usualSize = { width: 72, height: 48 };
/** Motions that an attack speeds up or slows down. */
const attackMotions: readonly number[] = [2, 3, 4];

/** Who an actor is, and how its figure looks. */
export abstract class ActorLook extends EventDispatcher {
  /** One of `ActorType`; undefined once it is cleared. */
  actorType: number | undefined;
  /** Row of the monster, NPC or partner; 0 for roles. */
  configId = 0;
  teamId = 0;
  /**
   * While true, the three tint setters ignore their calls, so a tint meant for a statue has to be
   * set before this.
   */
  isStatue = false;
  isMyPartner = false;
  isMyDivided = false;
  isRobot = false;
  battle: BattleScene | null;

  /** Off: wings are worn only while `setWingVisible` shows them. */
  autoWearWing = true;
  modelSize: { width: number; height: number } = usualSize;

  /**
   * `leaveCell` looks in the cell named here at that moment, so an actor that stands on the grid
   * must leave before these change and enter again afterwards.
   */
  protected cellX = 0;
  protected cellY = 0;
  /** Motion of a continuous skill, shown in place of the actor's own. */
  protected continueMotion: number | undefined;
  /** The motion that a continuous skill hides. */
  protected realMotion = 0;

  private _id = 0;
  private _actorView: ActorView | null = null;
  private _isSelfSide = false;
  private _wingId = 0;
  private _horseId = 0;
  private _isGrayColor = false;
  private _isRedColor = false;
  private _isGreenColor = false;
  private _afterImageState: number = AfterImageState.ALWAYS_OFF;

  constructor(battle: BattleScene | null = null) {
    super();
    this.battle = battle;
  }

  abstract get attackRatio(): number;
  /**
   * Called on each assignment of `isSelfSide`, also while there is no view, so an implementation
   * must cope with that.
   */
  protected abstract showHp(): void;
  abstract checkClick(x: number, y: number): boolean;

  // ---------------------------------------------------------------- identity

  /** The server may give the main role a new one: the actor then keeps its cell under the new id. */
  get id(): number {
    return this._id;
  }
  set id(id: number) {
    if (this._id === id) return;
    // An actor that is not on the grid must not be put there by a mere change of id.
    const stands = GridOccupancy.hasGrid(this.cellX, this.cellY)?.actors.has(this._id) === true;
    // The cell's actors are looked up by id, so the old entry has to go while `_id` still holds
    // the old value.
    if (stands) this.leaveCell();
    this._id = id;
    if (stands) this.enterCell();
  }

  get isMain(): boolean {
    return this.actorType === ActorType.MAIN_ROLE;
  }
  get isTransformed(): boolean {
    return this.actorType === ActorType.TRANSFORMED;
  }

  /** The player's side; its health is green. */
  get isSelfSide(): boolean {
    return this._isSelfSide;
  }
  set isSelfSide(isSelfSide: boolean) {
    this._isSelfSide = isSelfSide;
    this.actorView?.setHpColor(isSelfSide ? 0 : 1);
    this.showHp();
  }

  // ---------------------------------------------------------------- figure

  get actorView(): ActorView | null {
    return this._actorView;
  }
  /**
   * Null only drops the reference; the former view is not told.
   */
  set actorView(view: ActorView | null) {
    this._actorView = view;
    if (!view) return;
    // `isClick` is read just this once, so it must be set on the view before the view is handed
    // over.
    if (view.isClick) view.setClickHandler(this, this.checkClick);
    view.setGray(this._isGrayColor);
  }

  get modelWidth(): number {
    // A width of 0 counts as unknown, as does a height of 0: a size of 0 by 60 is taken as 72 by
    // 60.
    return this.modelSize.width || usualSize.width;
  }
  get modelHeight(): number {
    return this.modelSize.height || usualSize.height;
  }

  /** -1 is up, too. */
  get dir(): number {
    return this.actorView?.dir ?? towardsViewer;
  }
  set dir(dir: number) {
    const turned = dir === -1 ? 0 : dir;
    // The view is written to only on a real turn: -1 on a view that already faces 0 does nothing.
    if (this.actorView && this.actorView.dir !== turned) this.actorView.dir = turned;
  }

  get motion(): number {
    return this.actorView?.motion ?? 0;
  }
  set motion(motion: number) {
    const { actorView: view, continueMotion } = this;
    // During a continuous skill the wish is only noted, even without a view. With `continueMotion`
    // 7, asking for 2 stores 2 and still shows 7; `endContinueEffect` clears `continueMotion`
    // first and then assigns the noted 2, which now gets through.
    if (continueMotion !== undefined) this.realMotion = motion;
    if (!view) return;
    const shown = continueMotion ?? motion;
    // Judged by the motion that is shown, not the one asked for, and set first so that the motion
    // starts with the right ratio.
    if (attackMotions.includes(shown)) view.attackFrameRation = this.attackRatio;
    view.motion = shown;
  }

  /** Runs when the present motion ends, or is given up for another handler. */
  setMotionEndHandler(handler: ((isInterrupted?: boolean) => void) | null = null): void {
    if (this.actorView) this.actorView.motionEndHandler = handler;
  }

  // ---------------------------------------------------------------- what it wears

  get bodyId(): number {
    return this.actorView?.bodyId ?? 0;
  }
  set bodyId(id: number) {
    if (this.actorView) this.actorView.bodyId = id;
  }
  get bodyResId(): number {
    return this.actorView?.bodyResId ?? 0;
  }
  get weaponId(): number {
    return this.actorView?.weaponId ?? 0;
  }
  set weaponId(id: number) {
    if (this.actorView) this.actorView.weaponId = id;
  }
  get bladeId(): number {
    return this.actorView?.bladeId ?? 0;
  }
  set bladeId(id: number) {
    if (this.actorView) this.actorView.bladeId = id;
  }
  set bladeIsSkeleton(isSkeleton: boolean) {
    if (this.actorView) this.actorView.bladeIsSkeleton = isSkeleton;
  }
  get shadowId(): number {
    return this.actorView?.shadowId ?? 0;
  }
  set shadowId(id: number) {
    if (this.actorView) this.actorView.shadowId = id;
  }
  get haloId(): number {
    return this.actorView?.haloId ?? 0;
  }
  set haloId(id: number) {
    if (this.actorView) this.actorView.haloId = id;
  }
  set buffId(id: number) {
    if (this.actorView) this.actorView.buffId = id;
  }
  get flyWheelId(): number {
    return this.actorView?.flyWheelId ?? 0;
  }
  set flyWheelId(id: number) {
    // Dropped, not remembered, when there is no battle or the battle does not show fly wheels.
    if (this.actorView && this.battle?.isShowFlyWheel) this.actorView.flyWheelId = id;
  }
  get horseId(): number {
    return this._horseId;
  }
  set horseId(id: number) {
    this._horseId = id;
    // The view draws the horse in its artifact slot.
    if (this.actorView) this.actorView.artifactId = id;
  }

  get wingId(): number {
    return this._wingId;
  }
  set wingId(id: number) {
    this._wingId = id;
    // With `autoWearWing` off the id is only stored, ready for `setWingVisible`.
    if (this.autoWearWing && this.actorView) this.actorView.wingId = id;
  }
  /** For those who don't wear their wings all the time; `id` replaces their own. */
  setWingVisible(isVisible: boolean, id = 0): void {
    if (this.autoWearWing || !this.actorView) return;
    // With own wings 5, showing gives 5, or 9 if `id` is 9; hiding gives 0. An actor without wings
    // of its own gets 0 even when `id` is given.
    this.actorView.wingId = isVisible && this._wingId ? id || this._wingId : 0;
  }

  updateDisplay(_display: pb.DisplayNtf): void {}

  /** The circle of a formation; none leaves it as it is. */
  showHalo(display: pb.DisplayNtf | undefined): void {
    const formation = display?.partnerMatrixId;
    // A formation for which no resource is found sets the halo to 0, unlike a missing formation.
    if (formation) this.haloId = gameGlobal.manager.fazhen.getFazhenResourceId(formation) ?? 0;
  }

  // ---------------------------------------------------------------- colours

  get isGrayColor(): boolean {
    return this._isGrayColor;
  }
  set isGrayColor(on: boolean) {
    if (this.isStatue || on === this._isGrayColor) return;
    // The flag is stored even without a view; this one is applied when a view is attached.
    this._isGrayColor = on;
    this.showColor();
  }
  get isRedColor(): boolean {
    return this._isRedColor;
  }
  set isRedColor(on: boolean) {
    if (this.isStatue || on === this._isRedColor) return;
    // Red set on a gray actor stays unseen until gray is switched off, when `showColor` picks it
    // up.
    this._isRedColor = on;
    this.showColor();
  }
  get isGreenColor(): boolean {
    return this._isGreenColor;
  }
  set isGreenColor(on: boolean) {
    if (this.isStatue || on === this._isGreenColor) return;
    this._isGreenColor = on;
    this.showColor();
  }

  /** One of `AfterImageState`. */
  get afterImageState(): number {
    return this._afterImageState;
  }
  set afterImageState(state: number) {
    if (this._afterImageState === state) return;
    this._afterImageState = state;
    // Any state other than `ALWAYS_ON` removes the after-image.
    if (state === AfterImageState.ALWAYS_ON) this.actorView?.addAfterImage();
    else this.actorView?.removeAfterImage();
  }

  // ---------------------------------------------------------------- head bar

  get name(): string {
    return this.actorView?.getName() ?? '';
  }
  set name(name: string) {
    this.actorView?.setName(name);
  }
  setNameColor(color: string): void {
    this.actorView?.setNameColor(color);
  }
  /** Picture over the name. */
  set title(skin: string) {
    this.actorView?.getHeadBar()?.setTitle(skin);
  }

  addLockMovieClip(): void {
    this.actorView?.addLockMovieClip();
  }

  // ---------------------------------------------------------------- for subclasses

  protected enterCell(): void {
    GridOccupancy.addGrid(this.cellX, this.cellY, this);
  }
  protected leaveCell(): void {
    GridOccupancy.delGrid(this.cellX, this.cellY, this);
  }

  /** A figure has one tint at a time. */
  private showColor(): void {
    const view = this.actorView;
    if (!view) return;
    // Gray beats red, and red beats green. The last branch serves both gray and no tint at all,
    // where it calls `setGray(false)`.
    if (this._isRedColor && !this._isGrayColor) view.setRed(true);
    else if (this._isGreenColor && !this._isGrayColor) view.setGreen(true);
    else view.setGray(this._isGrayColor);
  }
}
