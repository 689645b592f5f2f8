/*
 * Sets a dressed figure on the scene map and keeps what belongs to it in step: head bar, speech
 * bubble, lock circle, halo, buffs and tints. A view comes out of the pool through takeFigure,
 * moves with translateTo, which drags the circle, head bar and camera along, and reports the end
 * of a motion through one pending callback. Some of its attachments hang in layers of the map and
 * not under the view, so they have to be taken off one by one in removeFromScene and
 * onRemoveFromScene. The latter undoes a whole stay on the map, and reset then restores the
 * defaults for the next user. The lock circle is a single clip shared by all views.
 */
import { gameConf } from '#data';
import {
  type Callback,
  type DisplayNode,
  type Filter,
  Handler,
  type Method,
  NodeEvent,
  type Point,
  runCallback,
} from '#engine';
import { ClipPlayer } from '../../base/animation/ClipPlayer';
import { ImageView } from '../../base/component/ImageView';
import { ObjectPool } from '../../shell/ObjectPool';
import { CELL_HEIGHT, CELL_WIDTH } from '../map/cells';
import { mapEffectClipPath } from '../map/mapEffects';
import { SceneMap } from '../map/SceneMap';
import { type AttachedEffect, type SceneFigure, SceneLayer } from '../types';
import { ActorChatPopView } from './ActorChatPopView';
import { ActorFigure } from './ActorFigure';
import { ActorHeadBar } from './ActorHeadBar';
import { ActorPartType } from './ActorPartType';
import { actorFilter } from './actorFilters';
import { MotionIds } from './motions';

const bubbleSkin = 'common2/img_bubble.png';
/** The home screen's figures lie over that much of the view. */
const coveredTop = 88;
/** Part types that leave after-images. */
const trailingParts = [ActorPartType.BODY];

/** One from the pool of its kind, standing. */
export function takeFigure<View extends ActorView>(kind: new () => View): View {
  const view = ObjectPool.get(kind);
  view.motion = MotionIds.stand;
  view.play();
  return view;
}

/** A figure that stands on the scene map, with its head bar, bubble and everything that marks it. */
export class ActorView extends ActorFigure implements SceneFigure {
  /** With the view, after every move. */
  static readonly MOVE = 'move';
  private static index = 0;
  /** Under the locked target; there is one for all. */
  private static _circleMovie: ClipPlayer | null = null;

  /**
   * Given once at construction, counting from 1, so a view keeps its number when it goes through
   * the pool.
   */
  readonly id = ++ActorView.index;
  layerType: number = SceneLayer.ACTORS;
  /** The map offers taps to it. */
  isClick = false;
  headBar: ActorHeadBar | null = null;
  chatPopView: ActorChatPopView | null = null;
  artifactId = 0;

  haloMovie: ClipPlayer | null = null;
  circleMovie: ClipPlayer | null = null;
  /** By effect id, oldest first. */
  readonly buffEffects = new Map<number, AttachedEffect[]>();

  private _modelWidth = 100;
  private _modelHeight = 100;
  private _haloId = 0;
  private _centered = false;
  private clickHandler: Handler | null = null;
  private pendingEnd: Callback | null = null;
  private simpleShadow: ImageView | null = null;

  constructor(type = 0) {
    super(type);
    // One hook serves the view for life; motionEndHandler only swaps the callback that onMotionEnd
    // will find.
    this.hook(NodeEvent.COMPLETE, this, this.onMotionEnd);
  }

  // ---------------------------------------------------------------- size and place

  get modelWidth(): number {
    return this._modelWidth;
  }
  get modelHeight(): number {
    return this._modelHeight;
  }
  /**
   * Just stores the numbers. The head bar takes the height in addHeadBar and the halo is scaled
   * when its clip has loaded, so set the size before either of them.
   */
  setModelSize(width: number, height: number): void {
    this._modelWidth = width;
    this._modelHeight = height;
  }

  /** The camera goes along. */
  set centered(on: boolean) {
    // Works from the next translateTo on; the camera does not jump at once.
    this._centered = on;
  }

  /**
   * The circle and the head bar are placed from the view's own x and y, so placeAt has to come
   * first.
   */
  translateTo(x: number, y: number): void {
    this.placeAt(x, y);
    this.placeCircle();
    this.updateHeadPos();
    if (this._centered) SceneMap.shared?.centerTo(x, y);
    // Crowds move all the time, and hardly anybody listens.
    if (this.hasListener(ActorView.MOVE)) this.event(ActorView.MOVE, this);
  }

  override updateHeadPos(): void {
    this.headBar?.updatePos(this.standX, this.standY);
  }

  /**
   * Half the model's height above the foot point, raised by the lift. With y 300, footY 20, no
   * lift and height 100 it gives 20 - 50 + 300 = 270 on the map, or -30 when local. Pass `out` to
   * reuse a point; otherwise each call makes a new one.
   */
  getBodyCenter(local = false, out: Point = { x: 0, y: 0 }): Point {
    out.x = this.footX + (local ? 0 : this.x);
    out.y = this.footY - this.lift - this._modelHeight / 2 + (local ? 0 : this.y);
    return out;
  }

  changeLayerType(layer: number): void {
    // The new layer is remembered even when there is no map to move the view on.
    if (layer === this.layerType) return;
    this.layerType = layer;
    SceneMap.shared?.getLayer(layer)?.addChild(this);
  }

  enable(visible: boolean): void {
    // When nothing changes, the head bar is left alone too, so one hidden by enableHeadBar stays
    // hidden.
    if (this.visible === visible) return;
    this.visible = visible;
    this.enableHeadBar(visible);
  }

  override isShowActorParts(show: boolean): void {
    if (this.partLayer.visible === show) return;
    // Before playHalo, which does nothing while the part layer is hidden.
    super.isShowActorParts(show);
    if (show) this.playHalo();
    else this.haloMovie?.stop(true);
  }

  // ---------------------------------------------------------------- taps

  checkClick(x: number, y: number): boolean | 'shared' {
    // The handler must return exactly true for the tap to count; without a handler it is false.
    return this.clickHandler?.runWith([x, y]) === true;
  }
  setClickHandler(caller: unknown, method: Method, args?: unknown[]): void {
    this.clickHandler = Handler.create(caller, method, args);
  }

  /** On the box of the model over the foot point, edges included. */
  isClickHit(x: number, y: number): boolean {
    // With a foot point at 300, 400 and a model of 100 by 100, x from 250 to 350 and y from 300 to
    // 400 are hits. The lift of a fly wheel is not counted.
    const footX = this.x + CELL_WIDTH / 2;
    const footY = this.y + CELL_HEIGHT / 2;
    return Math.abs(x - footX) <= this._modelWidth / 2 && y <= footY && y >= footY - this._modelHeight;
  }

  // ---------------------------------------------------------------- end of a motion

  /** Runs when the present pass of the motion ends, with true when another handler takes its place before. */
  set motionEndHandler(handler: Callback | null) {
    const before = this.pendingEnd;
    // Taken out first: what it starts may set a handler of its own.
    this.pendingEnd = null;
    // Setting null therefore also tells the one who waits that the motion was cut short;
    // onRemoveFromScene relies on this.
    runCallback(before, true);
    this.pendingEnd = handler;
  }

  /**
   * Emptied before the call, so a handler serves one pass and may set its successor while it runs.
   * It gets no argument here, which tells a natural end from a replacement.
   */
  onMotionEnd(): void {
    const handler = this.pendingEnd;
    this.pendingEnd = null;
    runCallback(handler);
  }

  // ---------------------------------------------------------------- life on the map

  removeFromScene(): void {
    // The circle and the bubble lie in layers of the map, so they would stay there if only the
    // view were taken off.
    this.removeCircleMovieClip();
    this.removeActorChatView();
    if (this.parent) SceneMap.shared?.removeSceneObj(this);
    this.layerType = SceneLayer.ACTORS;
  }

  onAddToScene(): void {}

  /** Leaves nothing behind on the map or in the figure; may run twice. */
  onRemoveFromScene(): void {
    // The bar is taken off but kept for the next addHeadBar, hence it is made visible again here.
    if (this.headBar) {
      this.headBar.visible = true;
      this.headBar.removeSelf();
      this.headBar.setHpVisible(true);
    }
    this.removeCircleMovieClip();
    this.removeActorChatView();
    this.removeAfterImage();
    this.scaleX = this.scaleY = 1;
    // Before the layer is emptied: delBuffEffect stops only effects that are still children of
    // buffLayer, so the other order would drop them without onStopped.
    this.clearBuffEffect();
    this.buffLayer.removeChildren();
    this.shadowLayer.removeChildren();
    this.simpleShadow = null;
    this.motionEndHandler = null;
    this.clickHandler = null;
    this.undress();
    this.isShowActorParts(true);
    // The setter also stops a halo that showing the parts has just started again.
    this.haloId = this.artifactId = 0;
    this.visible = true;
    this.alpha = 1;
    this.x = this.y = 0;
    this.frameRateMuty = 1;
    // Also clears the flicker timers, which could otherwise change the filters of the next user.
    this.tint(null);
  }

  /** Back in the pool. */
  reset(): void {
    this._centered = false;
    this.layerType = SceneLayer.ACTORS;
    // Dropped without being run, unlike in the motionEndHandler setter.
    this.pendingEnd = null;
    this.moveFrameRatio = this.attackFrameRation = 1;
    this.enableBlade = false;
    this.job = 0;
    this.play();
    for (const part of this.parts) part?.reset();
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    // While the view is still whole, since this ends effects, runs the waiting callback and clears
    // what lies outside the view.
    this.onRemoveFromScene();
    super.destroy(destroyChildren);
  }

  // ---------------------------------------------------------------- head bar

  addHeadBar(container?: DisplayNode): void {
    this.headBar ??= this.createHeadBar();
    // Done for a kept bar as well, because the model may have another height by now.
    this.headBar.init(this._modelHeight);
    this.headBar.addSelf(container);
    this.headBar.setHpVisible(true);
    this.updateHeadPos();
  }
  getHeadBar(): ActorHeadBar | null {
    return this.headBar;
  }
  enableHeadBar(visible: boolean): void {
    if (this.headBar) this.headBar.visible = visible;
  }
  /**
   * This and the setters below do nothing without a head bar, and the value is not remembered, so
   * call addHeadBar first.
   */
  setName(text: string): void {
    this.headBar?.setName(text);
  }
  getName(): string {
    return this.headBar?.getName() ?? '';
  }
  setNameColor(color: string): void {
    this.headBar?.setNameColor(color);
  }
  setNameVisible(visible: boolean): void {
    this.headBar?.setNameVisible(visible);
  }
  setGuidName(text: string): void {
    this.headBar?.setGuildName(text);
  }
  setHp(hp: number, max: number): void {
    this.headBar?.setHp(hp, max);
  }
  /** 0 is the player's own side. */
  setHpColor(side: number): void {
    this.headBar?.setHpColor(side);
  }
  setHpVisible(visible: boolean): void {
    this.headBar?.setHpVisible(visible);
  }
  setShield(shield: number): void {
    this.headBar?.setShield(shield);
  }
  setEnergy(value: number, max: number): void {
    this.headBar?.setEnergy(value, max);
  }
  setEnergyVisible(visible: boolean): void {
    this.headBar?.setEnergyVisible(visible);
  }
  setShowTitle(visible: boolean): void {
    this.headBar?.setShowTitle(visible);
  }
  setHierarchy(layer: number, level: number): void {
    this.headBar?.setHierarchy(layer, level);
  }
  setReincarnation(level: number): void {
    this.headBar?.setReincarnation(level);
  }
  setVipHeadIcon(level: number): void {
    this.headBar?.setVipHeadIcon(level);
  }

  // ---------------------------------------------------------------- speech

  /** The bubble stays where the actor spoke. */
  addChatPop(text: string, skin = bubbleSkin): void {
    if (!this.visible || !text) return;
    // The skin counts only for a new bubble; one that is still up keeps its own and just changes
    // its text.
    this.chatPopView ??= new ActorChatPopView(skin);
    this.chatPopView.setHtmlText(text);
    this.chatPopView.x = this.x - 50;
    const overHead = this.y - this._modelHeight - 20;
    // Near the upper edge it hangs lower, rather than under the player's figures.
    const highest = (SceneMap.shared?.mapRect.y ?? 0) + coveredTop + this.chatPopView.height;
    // With the view's top at 0 and a bubble 60 high, `highest` is 148. An actor at y 400 and 100
    // high gets 280, right over the head. At y 200 that would be 80, so it becomes 148; at y 100
    // it becomes 100, as the bubble is never pushed below the actor's own y.
    this.chatPopView.y = Math.max(overHead, Math.min(highest, this.y));
    SceneMap.shared?.getLayer(SceneLayer.TOP)?.addChild(this.chatPopView);
  }
  getChatView(): ActorChatPopView | null {
    return this.chatPopView;
  }
  removeActorChatView(): void {
    this.chatPopView?.destroy();
    this.chatPopView = null;
  }

  // ---------------------------------------------------------------- halo and circle

  get haloId(): number {
    return this._haloId;
  }
  /** The formation under the figure. */
  set haloId(id: number) {
    if (this._haloId === id) return;
    this._haloId = id;
    // Stopped first, because playHalo returns at once for 0 and would leave the old halo running.
    this.haloMovie?.stop(true);
    this.playHalo();
  }

  addLockMovieClip(): void {
    // The shared clip may have been destroyed along with the layer it lay in.
    if (!ActorView._circleMovie || ActorView._circleMovie.destroyed) {
      ActorView._circleMovie = new ClipPlayer(false);
      ActorView._circleMovie.clipSource = 'ani.d/lock_under_effect';
    }
    // The former target should have let go with removeLockMovieClip, or its moves would go on
    // dragging the same clip.
    this.circleMovie = ActorView._circleMovie;
    if (!this.circleMovie.parent) this.changeCircleLayerType(SceneLayer.ITEMS);
    this.circleMovie.visible = true;
    this.circleMovie.play();
    this.placeCircle();
  }
  removeLockMovieClip(): void {
    if (!this.circleMovie) return;
    // The clip is hidden but stays in its layer, ready for the next target; removeCircleMovieClip
    // takes it off the map instead.
    this.circleMovie.stop();
    this.circleMovie.visible = false;
    this.circleMovie = null;
  }
  removeCircleMovieClip(): void {
    this.circleMovie?.removeSelf();
    this.circleMovie = null;
  }
  changeCircleLayerType(layer: number): void {
    if (this.circleMovie) SceneMap.shared?.getLayer(layer)?.addChild(this.circleMovie);
  }

  // ---------------------------------------------------------------- marks and effects

  addChangeEquipEffect(): void {
    this.playOnce('equip_change_0', SceneLayer.ITEMS, 25, 0);
    this.playOnce('equip_change_1', SceneLayer.EFFECTS, 20, 10);
    this.playOnce('equip_change_2', SceneLayer.ITEMS, 25, 0);
  }

  addSimpleShadow(id: number): void {
    if (!id) return;
    if (!this.simpleShadow) {
      this.simpleShadow = new ImageView();
      Object.assign(this.simpleShadow, { anchorX: 0.5, anchorY: 0.5 });
      this.simpleShadow.x = this.footX - CELL_WIDTH / 2;
      this.simpleShadow.y = this.footY - CELL_HEIGHT / 2;
    }
    this.simpleShadow.skin = `fight.d/shadow/${id}/0.png`;
    // At the bottom of the layer, under a drawn shadow. The image is kept after removeSimpleShadow
    // and put back here.
    this.shadowLayer.addChildAt(this.simpleShadow, 0);
  }
  removeSimpleShadow(): void {
    this.simpleShadow?.removeSelf();
  }

  /** Flickers twice; a tinted figure keeps its tint. */
  playHitEffect(): void {
    // A glow that is on counts as a filter too, so a hit during it does not start the flicker
    // anew.
    if (this.partLayer.filters) return;
    this.partLayer.filters = actorFilter('glow');
    this.timerOnce(40, this.endGlow);
    this.timerOnce(80, this.glowAgain);
  }

  /**
   * Gray, red and green share one place: the last call wins, and false from one of them also
   * removes the colour of another.
   */
  setGray(on: boolean): void {
    this.tint(on ? actorFilter('gray') : null);
  }
  setRed(on: boolean): void {
    this.tint(on ? actorFilter('red') : null);
  }
  setGreen(on: boolean): void {
    this.tint(on ? actorFilter('green') : null);
  }

  addBuffEffect(effect: DisplayNode & { readonly effectId?: number }): void {
    this.buffLayer.addChild(effect);
    const { effectId } = effect;
    // An effect without an id is shown but not listed, so delBuffEffect cannot find it; it goes
    // when the layer is emptied.
    if (effectId === undefined) return;
    const others = this.buffEffects.get(effectId)?.filter((other) => this.holds(other, effectId)) ?? [];
    this.buffEffects.set(effectId, [...others, effect as AttachedEffect]);
  }
  /** Ends the oldest one. */
  delBuffEffect(effectId: number): void {
    const effects = this.buffEffects.get(effectId) ?? [];
    // Shifting shortens the list in the map itself. From an ended A, then B and C, it drops A,
    // stops B and leaves C.
    for (let effect = effects.shift(); effect; effect = effects.shift()) {
      if (!this.holds(effect, effectId)) continue;
      effect.onStopped();
      return;
    }
  }
  clearBuffEffect(): void {
    for (const effectId of this.buffEffects.keys()) {
      // Each turn takes at least one entry off, ended ones included, so the loop finishes as long
      // as onStopped adds none of the same id.
      while (this.buffEffects.get(effectId)?.length) this.delBuffEffect(effectId);
    }
    this.buffEffects.clear();
  }

  addAfterImage(): void {
    for (const type of trailingParts) this.getPat(type)?.addAfterImage();
  }
  removeAfterImage(): void {
    for (const type of trailingParts) this.getPat(type)?.removeAfterImage();
  }

  // ---------------------------------------------------------------- for subclasses

  protected createHeadBar(): ActorHeadBar {
    return new ActorHeadBar(this.type);
  }

  /** Where something stands over the head; the settings give its height for a figure as high as a role. */
  protected overHead(settingPx: number): number {
    // If inithpheight is 120, a setting of 130 puts it 130 above the foot point of a figure 120
    // high, and 170 above one 160 high.
    return this.standY - settingPx + gameConf.inithpheight - this._modelHeight;
  }

  /** The foot point on the map; a fly wheel lifts it. */
  protected get standX(): number {
    return this.x + this.footX;
  }
  protected get standY(): number {
    return this.y + this.footY - this.lift;
  }

  // ---------------------------------------------------------------- private

  /** An effect that ended by itself may play for somebody else by now. */
  private holds(effect: AttachedEffect, effectId: number): boolean {
    // Both tests are needed: a reused effect may hang on another figure, or on this one under
    // another id.
    return effect.parent === this.buffLayer && effect.effectId === effectId;
  }

  private undress(): void {
    this.bodyId = this.shadowId = this.weaponId = this.wingId = this.flyWheelId = this.shieldId = 0;
    this.buffId = 0;
    this.wear(ActorPartType.BLADE, 0);
  }

  /**
   * The circle stays on the ground: the lift is left out, while the head bar goes up with it.
   */
  private placeCircle(): void {
    if (!this.circleMovie) return;
    this.circleMovie.x = this.x + CELL_WIDTH / 2;
    this.circleMovie.y = this.y + CELL_HEIGHT / 2;
  }

  private playHalo(): void {
    // A halo set while the parts are hidden is only remembered; isShowActorParts starts it later.
    if (!this._haloId || !this.partLayer.visible) return;
    if (!this.haloMovie) {
      this.haloMovie = new ClipPlayer();
      this.haloMovie.x = this.footX;
      this.haloMovie.y = this.footY;
      // Loading sets the scale of the file.
      this.haloMovie.on(ClipPlayer.LOADED, this, this.fitHalo);
      this.partLayer.gather();
      // Under everything else in the figure. It is a child of the view and not of partLayer, so
      // tints do not colour it and hiding the parts has to stop it separately.
      this.addChildAt(this.haloMovie, 0);
    }
    this.haloMovie.clipSource = `fight.d/Phalanx/${this._haloId}/0`;
    this.haloMovie.play();
  }

  /** Wide figures need a larger halo, but not by as much as they are wider. */
  private fitHalo(): void {
    // A model 47 wide and 120 high gets 0.5. At 94 wide, twice as much, the width gives 1 + 0.3 =
    // 1.3 and the scale is 0.65. Height counts in full: 240 high gives 1.
    const wide = this._modelWidth / 47;
    const scale = 0.5 * Math.max(this._modelHeight / 120, wide > 1 ? 1 + 0.3 * (wide - 1) : wide);
    if (this.haloMovie) this.haloMovie.scaleX = this.haloMovie.scaleY = scale;
  }

  private playOnce(name: string, layer: number, x: number, y: number): void {
    const clip = new ClipPlayer();
    // One pass, after which the clip removes itself, so no reference is kept. It lies in a layer
    // of the map at the actor's present place and does not follow him.
    clip.loopCount = 1;
    clip.autoRemove = true;
    clip.x = this.x + x;
    clip.y = this.y + y;
    clip.clipSource = mapEffectClipPath(name);
    clip.play();
    SceneMap.shared?.getLayer(layer)?.addChild(clip);
  }

  /**
   * A method rather than a closure, so that tint can name it to clearTimer.
   */
  private endGlow(): void {
    this.partLayer.filters = null;
  }
  private glowAgain(): void {
    this.partLayer.filters = actorFilter('glow');
    // Counted from the hit: light until 40 ms, dark until 80, then light for 253 more, up to 333.
    this.timerOnce(333 - 80, this.endGlow);
  }
  /** The hit that freezes a figure still flickers: its end would take the new colour away. */
  private tint(filters: Filter[] | null): void {
    this.clearTimer(this.endGlow);
    this.clearTimer(this.glowAgain);
    this.partLayer.filters = filters;
  }
}
