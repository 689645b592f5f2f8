import type { Data } from '#data';
import {
  callLater,
  type DisplayNode,
  EventDispatcher,
  type ImageBase,
  NodeEvent,
  now,
  type Point,
  type PointerInput,
  type Rectangle,
  stage,
  Timeline,
  UIComponent,
} from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import { areaOf, cornerOf, isSeen } from '../../base/onStage';
import { type Guest, GuestRank, type Wish } from '../../base/ScreenRoom';
import { SkinPath } from '../../base/SkinPath';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { ui } from '../../shell/ui';
import type { GuideTipView } from './GuideTipView';
import { type HintPlace, placeHint } from './hintPlace';

export interface GuideRequest {
  /** The element to point at; null while there is none to see. */
  getTarget(): UIComponent | null;
  /** Only the target can be tapped. */
  force: boolean;
  text: string;
  target: UIComponent | null;
  /** The dialog in which the element was registered. */
  dlg: BaseDialog | null;
  /** Takes the overlay in place of the target's dialog. */
  popLayer: UIComponent | null;
  dialogType: number;
  delayMS: number;
  queued: boolean;
  resolve(overlay: GuideDlg): void;
  reject(): void;
}

const handStrokeMs = 500;
const longText = 6;
/** Around the target, for the light that runs around it. */
const frameMargin = 20;
/** From its usual place to one where there is room for the words. */
const farthest = 160;
/** By then the player has read what is new, and perhaps found it elsewhere. */
const hintMs = 20_000;
const framesBetweenTries = 10;

/**
 * Points at one element of the screen and follows it. A forced one lets only that element be tapped; a tap on
 * the element closes it. Of those that come through the queue one is open at a time.
 */
export class GuideDlg extends BaseDialog implements Guest {
  static readonly COMPONENT_ADDED = 'componentAdded';

  static readonly queue: GuideRequest[] = [];
  /** The queued overlay that is being opened or shown. */
  static dlgPromise: Promise<void> | null = null;
  /** Tells when an overlay is asked for, opens ("open") and closes ("close"). */
  static readonly eventDispatcher = new EventDispatcher();
  /** Keeps taps from the game while an overlay opens. */
  static globalHotArea: UIComponent | null = null;
  private static openingCount = 0;

  static createGuide(
    getTarget: () => UIComponent | null,
    dlg: BaseDialog | null,
    step: Data.GuideStep | null,
    popLayer: UIComponent | null = null,
    queued = false,
  ): Promise<GuideDlg> {
    if (!step) return Promise.reject(null);
    return new Promise((resolve, reject) => {
      const { force, words, dialogType, delayMS } = step;
      const request: GuideRequest = {
        getTarget,
        force: !force,
        text: words ?? '',
        target: getTarget(),
        dlg,
        popLayer,
        dialogType: dialogType ?? 0,
        delayMS: delayMS ?? 0,
        queued,
        resolve,
        reject,
      };
      if (queued) GuideDlg.queue.push(request);
      GuideDlg.eventDispatcher.event(GuideDlg.COMPONENT_ADDED);
      GuideDlg.tryCreateNextInstance(queued, request);
    });
  }

  static tryCreateNextInstance(queued: boolean, request?: GuideRequest): void {
    if (!queued) {
      if (request) void GuideDlg.openRequest(request);
      return;
    }
    if (!ui.isDialogOpen(GuideDlg)) GuideDlg.dlgPromise = null;
    const next = GuideDlg.dlgPromise ? undefined : GuideDlg.queue.shift();
    if (!next) return;
    const opening = GuideDlg.openRequest(next).then((opened) => {
      if (opened || GuideDlg.dlgPromise !== opening) return;
      // Those behind it must not wait for one that never came.
      GuideDlg.dlgPromise = null;
      GuideDlg.tryCreateNextInstance(true);
    });
    GuideDlg.dlgPromise = opening;
  }

  static hasGuide(): boolean {
    return GuideDlg.queue.length > 0 || ui.isDialogOpen(GuideDlg);
  }

  /** Answers whether the overlay is there. */
  private static async openRequest(request: GuideRequest): Promise<boolean> {
    const { target, popLayer, dlg } = request;
    const container = popLayer ?? (target ? ui.getParentDialog(target) : dlg);
    if (!container || container.destroyed) {
      request.reject();
      return false;
    }
    GuideDlg.blockTaps(true);
    const overlay = await ui
      .show(GuideDlg, { container, animating: false, showLoad: false, params: [request] })
      .catch(() => null) // the facade has reported it
      .finally(() => GuideDlg.blockTaps(false));
    if (!overlay?.parent) {
      // Its container went meanwhile.
      overlay?.destroy();
      request.reject();
      return false;
    }
    overlay.showGuide();
    request.resolve(overlay);
    return true;
  }

  private static blockTaps(on: boolean): void {
    GuideDlg.openingCount += on ? 1 : -1;
    if (GuideDlg.openingCount === 0) {
      GuideDlg.globalHotArea?.removeSelf();
      return;
    }
    GuideDlg.globalHotArea ??= Object.assign(new UIComponent(), { mouseEnabled: true });
    stage.addChild(GuideDlg.globalHotArea.size(stage.width, stage.height));
  }

  override autoHideBackground = false;
  override soundOpenOn = false;

  declare boxShade: UIComponent;
  declare aniTarget: AniView;
  declare imgHand: ImageBase;
  declare viewTip: GuideTipView;
  private readonly handMoves = new Timeline();

  target: UIComponent | null;
  private readonly showTime: number;
  private framesWithoutTarget: number;
  /** Where the target was laid out; its size there is not scaled. */
  private laidOut: (Point & { width: number; height: number }) | null = null;
  /** On the stage. */
  private targetArea: Rectangle = { x: 0, y: 0, width: 0, height: 0 };
  private pressed: DisplayNode | null = null;
  readonly rank: number;
  readonly lasts: boolean;
  readonly patienceMs: number | undefined;
  /** For the words beside the target. */
  private hasRoom = false;

  constructor(private readonly request: GuideRequest) {
    super();
    const { force, queued, text } = request;
    this.rank = force ? GuestRank.guide : queued ? GuestRank.hint : GuestRank.reminder;
    this.lasts = !force;
    this.patienceMs = force || !text ? 0 : undefined;
    this.target = request.target;
    this.showTime = now() + request.delayMS;
    this.framesWithoutTarget = request.delayMS > 0 ? 1000 : 0;
  }

  /** Lies on the stage's origin, wherever its container is. */
  protected override onLoadComplete(): void {
    super.onLoadComplete();
    this.anchorX = this.anchorY = this.centerX = this.centerY = null;
    this.pivotX = this.pivotY = 0;
    this.floating = true;
    this.mouseThrough = true;
  }

  protected override onCreate(): void {
    super.onCreate();
    this.boxShade.visible = this.request.force;
    this.aniTarget.skin = SkinPath.GUIDE_BOX_EFFECT;
    this.aniTarget.on(NodeEvent.LOADED, this, this.fitStage);
    this.imgHand.skin = SkinPath.GUIDE_HAND;
    stage.hook(NodeEvent.DOWN, this, this.onStageDown);
    stage.hook(NodeEvent.UP, this, this.onStageUp);
    stage.on(NodeEvent.RESIZE, this, this.onStageResize);
    this.handMoves.on(NodeEvent.COMPLETE, this, () => this.handMoves.play());
    this.frameLoop(1, this.track);
    this.fitStage();
    this.track();
    GuideDlg.eventDispatcher.event(BaseDialog.OPEN, this);
  }

  /** Answers false while there is nothing to point at. */
  showGuide(): boolean {
    if (now() < this.showTime || this.destroyed) return false;
    this.target = this.request.getTarget();
    const { target } = this;
    if (!target || target.destroyed || !this.parent) return false;
    this.moveAbove(target);
    this.moveToStageOrigin();
    this.laidOut = { ...cornerOf(target), width: target.width, height: target.height };
    this.targetArea = areaOf(target);
    this.point();
    ui.room.invite(this);
    this.updateMask();
    eventBus.event(GameEvent.GUIDE_STEP_RUNNING, target);
    return true;
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    stage.unhook(NodeEvent.DOWN, this, this.onStageDown);
    stage.unhook(NodeEvent.UP, this, this.onStageUp);
    stage.off(NodeEvent.RESIZE, this, this.onStageResize);
    this.handMoves.reset();
    this.handMoves.offAll();
    ui.room.leave(this);
    super.destroy(destroyChildren);
    this.target = this.pressed = null;
    if (this.request.queued) GuideDlg.dlgPromise = null;
    GuideDlg.eventDispatcher.event(BaseDialog.CLOSE, this);
    callLater(GuideDlg, GuideDlg.tryCreateNextInstance, [true]);
  }

  // ---------------------------------------------------------------- layout

  /** Several calls in a frame lay out once. */
  fitStage(): void {
    this.size(stage.width, stage.height);
    this.callLater(this.showGuide);
  }

  private onStageResize(): void {
    if (this.laidOut) this.fitStage();
  }

  private track(): void {
    const { target, laidOut } = this;
    if (target && !target.destroyed && laidOut) {
      const { x, y } = cornerOf(target);
      const rests = x === laidOut.x && y === laidOut.y;
      if (!rests || target.width !== laidOut.width || target.height !== laidOut.height) this.fitStage();
    } else if (this.framesWithoutTarget++ > framesBetweenTries && now() >= this.showTime) {
      this.framesWithoutTarget = 0;
      this.fitStage();
    }
    const visible = (this.hasRoom || this.patienceMs === 0) && isSeen(target);
    if (this.visible !== visible) this.visible = visible;
  }

  private moveAbove(target: UIComponent): void {
    const { parent } = this;
    let node: DisplayNode = target;
    while (node.parent && node.parent !== parent) node = node.parent;
    if (!parent) return;
    if (node.parent !== parent) parent.setChildIndex(this, parent.numChildren - 1);
    else if (parent.getChildIndex(this) < parent.getChildIndex(node))
      parent.setChildIndex(this, parent.getChildIndex(node));
  }

  /** Also undoes the scale of a container that is just popping up. */
  private moveToStageOrigin(): void {
    const parent = this.parent!;
    const origin = parent.globalToLocal({ x: 0, y: 0 });
    const unit = parent.globalToLocal({ x: 1, y: 1 });
    this.x = origin.x;
    this.y = origin.y;
    this.scaleX = unit.x - origin.x;
    this.scaleY = unit.y - origin.y;
  }

  private point(): void {
    const { aniTarget, imgHand: hand, viewTip: tip, handMoves, targetArea } = this;
    const { text } = this.request;
    if (text) tip.setText(text, text.length > longText ? 'left' : 'center');
    const place = this.placeHint();
    Object.assign(aniTarget, place.center);
    // Its clip may still be on its way.
    if (aniTarget.width && aniTarget.height) {
      aniTarget.scaleX = (targetArea.width + 2 * frameMargin) / aniTarget.width;
      aniTarget.scaleY = (targetArea.height + 2 * frameMargin) / aniTarget.height;
    }
    tip.visible = text !== '';
    hand.visible = text === '';
    const { x, y } = place.hand;
    Object.assign(hand, place.hand);
    handMoves.reset();
    handMoves.to(hand, place.handTouch, handStrokeMs).to(hand, { x, y }, handStrokeMs).play();
  }

  private placeHint(): HintPlace {
    const { viewTip: tip } = this;
    const tipSize = { width: tip.width * tip.scaleX, height: tip.height * tip.scaleY };
    return placeHint(this.targetArea, stage, tipSize);
  }

  wish(): Wish | null {
    if (!this.laidOut || !isSeen(this.target) || this.isCovered) return null;
    if (!this.request.text) return { place: areaOf(this.imgHand) };
    const { tip, tipBelow } = this.placeHint();
    const { width, height, scaleX, scaleY } = this.viewTip;
    const place = { ...tip, width: width * scaleX, height: height * scaleY };
    // It may only go further away from the target, and not so far that nobody sees what it is about.
    const y = tipBelow ? tip.y : tip.y - farthest;
    return { place, within: { x: 0, y, width: stage.width, height: place.height + farthest } };
  }

  /** A hint can wait until the player has done with what lies over its target. */
  private get isCovered(): boolean {
    if (this.request.force) return false;
    const { x, y } = this.placeHint().center;
    const there = stage.findPointerTarget(x, y) as UIComponent | null;
    return there !== null && ui.getParentDialog(there) !== ui.getParentDialog(this.target!);
  }

  settle(place: Rectangle | null): void {
    const { viewTip: tip } = this;
    const appears = place !== null && !this.hasRoom;
    if (appears && this.rank === GuestRank.hint && this.request.text) this.timerOnce(hintMs, this.close);
    this.hasRoom = place !== null;
    if (!place) return;
    const { center, tipBelow } = this.placeHint();
    Object.assign(tip, { x: place.x, y: place.y });
    tip.pointTo(center.x - place.x, tipBelow);
  }

  private updateMask(): void {
    const { width, height, targetArea } = this;
    const left = Math.max(0, targetArea.x);
    const top = Math.max(0, targetArea.y);
    const right = Math.min(width, targetArea.x + targetArea.width);
    const bottom = Math.min(height, targetArea.y + targetArea.height);
    this.boxShade.graphics
      .clear()
      .rect(0, 0, width, top, '#000000')
      .rect(0, bottom, width, Math.max(0, height - bottom), '#000000')
      .rect(0, top, left, bottom - top, '#000000')
      .rect(right, top, Math.max(0, width - right), bottom - top, '#000000');
  }

  // ---------------------------------------------------------------- taps

  /** What it keeps from the game: all but the target, or nothing. Before the first layout there is no hole. */
  protected override drawsAt(x: number, y: number): boolean {
    if (!this.request.force) return false;
    return !this.laidOut || !isInside(this.targetArea, x, y);
  }

  private onStageDown({ target }: PointerInput): void {
    this.pressed = target;
  }

  private onStageUp({ target: released, stageX, stageY, isUnmeant }: PointerInput): void {
    const { pressed, target } = this;
    this.pressed = null;
    if (isUnmeant || !target || released !== pressed || !this.visible || !this.laidOut) return;
    // What lies over the target's dialog takes taps of its own.
    const isThere =
      isInside(this.targetArea, stageX, stageY) &&
      ui.getParentDialog(released as UIComponent) === ui.getParentDialog(target);
    if (isThere || target.contains(released)) this.close();
  }
}

function isInside({ x, y, width, height }: Rectangle, pointX: number, pointY: number): boolean {
  return pointX >= x && pointY >= y && pointX < x + width && pointY < y + height;
}
