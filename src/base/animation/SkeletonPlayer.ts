import {
  type DisplayNode,
  EventDispatcher,
  type Filter,
  loader,
  NodeEvent,
  type Skeleton,
  type Texture,
  Wish,
} from '#engine';
import { globalAsset } from '../component/AssetGroup';
import type { SkeletonFactory } from './SkeletonFactory';
import { SkeletonPool } from './SkeletonPool';

const usualFrameRate = 30;

/**
 * Shows one skeleton animation, whose body comes when it is put on display and goes back to the pool with it.
 * Raises "complete" when the body stands and "stopped" when an animation has ended.
 */
export class SkeletonPlayer extends EventDispatcher {
  static pool: SkeletonFactory;

  private _x = 0;
  private _y = 0;
  private _scaleX = 1;
  private _scaleY = 1;
  private _rotation = 0;
  private _alpha = 1;
  private _filters: Filter[] | null = null;

  private animation: number | null = null;
  private loops = false;
  private times = 1;
  private _playing = false;

  private _visible = false;
  private _parent: DisplayNode | null = null;
  private childIndex = -1;
  private clearsOnRemove = true;
  /** The player stays when its animation ends, and can play again. */
  private stays = false;
  /** Tells the body that was asked for last from those that come too late. */
  private request = 0;
  private wish: Wish<Skeleton> | null = null;
  private _body: Skeleton | null = null;

  private slotName = '';
  private slotSkin = '';

  constructor(readonly url: string) {
    super();
  }

  get x(): number {
    return this._x;
  }
  get y(): number {
    return this._y;
  }
  get visible(): boolean {
    return this._visible;
  }
  get playing(): boolean {
    return this._playing;
  }
  get body(): Skeleton | null {
    return this._body;
  }
  get animNum(): number {
    return this.liveBody?.animNum ?? 1;
  }
  get totalFrames(): number {
    return this.liveBody?.total ?? 1;
  }
  get frameRate(): number {
    return this.liveBody?.frameRate ?? usualFrameRate;
  }

  set rotation(degrees: number) {
    this._rotation = degrees;
    this.place();
  }
  set alpha(alpha: number) {
    this._alpha = alpha;
    this.place();
  }
  set playbackRate(rate: number) {
    if (this.liveBody) this.liveBody.playbackRate = rate;
  }
  set parent(parent: DisplayNode | null) {
    this._parent = parent;
  }

  /** `clear` drops the player on removal, `replay` keeps it when its animation has ended. */
  addToParent(parent: DisplayNode, index = -1, clear = true, replay = false): this {
    if (this._visible) return this;
    this._visible = true;
    this._parent = parent;
    this.childIndex = index;
    this.clearsOnRemove = clear;
    this.stays = replay;
    this.fetchBody(++this.request);
    return this;
  }

  removeSelf(clear = this.clearsOnRemove): void {
    if (!this._visible) return;
    this._visible = false;
    this._playing = false;
    this.request++;
    this.wish?.end();
    this.animation = null;
    this._parent = null;
    this._x = this._y = this._rotation = 0;
    this._scaleX = this._scaleY = this._alpha = 1;
    this._filters = null;
    this.forgetSlotSkin();
    const body = this._body;
    this._body = null;
    body?.unhook(NodeEvent.END, this, this.removeSelf);
    if (body) giveBack(body);
    SkeletonPlayer.pool.recover(this, clear);
  }

  /** Anything but once leaves the player on display. */
  play(index: number, loop = false, times = 1): this {
    this.animation = index;
    this.loops = loop;
    this.times = times;
    this._playing = true;
    const body = this.liveBody;
    if (!body) return this;
    // Starting anew is no end.
    body.off(NodeEvent.STOPPED, this, this.onStopped);
    body.play(index, loop);
    body.once(NodeEvent.STOPPED, this, this.onStopped);
    return this;
  }

  replay(index: number | null = this.animation): this {
    if (this.liveBody && !this.liveBody.parent) this._parent?.addChild(this.liveBody);
    return index === null ? this : this.play(index, this.loops, this.times);
  }

  /** Shows a single frame. */
  playFrame(index: number, frame: number): this {
    const body = this.liveBody;
    if (!body || !this._visible) return this;
    const frameMs = 1000 / body.frameRate;
    body.play(index, false, true, frame * frameMs, (frame + 1) * frameMs);
    return this;
  }

  pos(x: number, y: number): this {
    this._x = x;
    this._y = y;
    return this.place();
  }

  scale(x: number, y: number): this {
    this._scaleX = x;
    this._scaleY = y;
    return this.place();
  }

  filters(list: Filter[] | null): this {
    this._filters = list;
    if (this.liveBody) this.liveBody.filters = list;
    return this;
  }

  /** Shows another picture in a slot as soon as it has come. */
  setSlotSkin(slotName: string, skin: string): this {
    if (this.slotSkin === skin && this.slotName === slotName) return this;
    this.forgetSlotSkin();
    this.slotName = slotName;
    this.slotSkin = skin;
    void this.loadSlotSkin(skin);
    return this;
  }

  showSkinByName(name: string): this {
    this.liveBody?.showSkinByName(name);
    return this;
  }

  private get liveBody(): Skeleton | null {
    return this._body?.destroyed ? null : this._body;
  }

  private fetchBody(request: number): void {
    const ask = async (): Promise<Skeleton> => {
      const body = await SkeletonPool.add(this.url);
      if (request !== this.request) giveBack(body);
      return body;
    };
    this.wish = new Wish(
      ask,
      (body) => {
        this._body = body;
        if (this._parent && !this._parent.destroyed) this.build(body, this._parent);
        else this.giveUp();
      },
      (isMissing) => {
        const isMoment = this.animation !== null && !this.loops;
        if (isMissing || isMoment) this.giveUp();
      },
    );
  }

  /** Whoever waits for the end goes on without the picture. */
  private giveUp(): void {
    this.removeSelf();
    this.event(NodeEvent.STOPPED);
  }

  private build(body: Skeleton, parent: DisplayNode): void {
    // Parents take their children with them when they are destroyed.
    body.hook(NodeEvent.END, this, this.removeSelf);
    body.filters = this._filters;
    if (this.animation !== null) this.play(this.animation, this.loops, this.times);
    if (this.childIndex < 0) parent.addChild(body);
    else parent.addChildAt(body, this.childIndex);
    this.applySlotSkin();
    this.place();
    this.event(NodeEvent.COMPLETE);
  }

  private onStopped(): void {
    if (this.times === 1) {
      this._playing = false;
      if (this.stays) this.liveBody?.removeSelf();
      else this.removeSelf();
    }
    this.event(NodeEvent.STOPPED);
  }

  private place(): this {
    const body = this.liveBody;
    if (!body) return this;
    body.x = this._x;
    body.y = this._y;
    body.scaleX = this._scaleX;
    body.scaleY = this._scaleY;
    body.rotation = this._rotation;
    body.alpha = this._alpha;
    return this;
  }

  private async loadSlotSkin(skin: string): Promise<void> {
    await globalAsset.loadP(skin, 'image').catch(() => {}); // the slot keeps its own picture
    this.applySlotSkin();
  }

  private applySlotSkin(): void {
    const texture = loader.get<Texture>(this.slotSkin);
    if (texture) this.liveBody?.setSlotSkin(this.slotName, texture);
  }

  private forgetSlotSkin(): void {
    if (!this.slotSkin) return;
    this.liveBody?.setSlotSkin(this.slotName, null);
    globalAsset.decResourceRef(this.slotSkin);
    this.slotName = this.slotSkin = '';
  }
}

/** A body may have been destroyed with its parent; the pool must hear of its end all the same. */
function giveBack(body: Skeleton): void {
  if (!body.destroyed) {
    body.offAll();
    body.stop();
    body.removeSelf();
    body.playbackRate = body.scaleX = body.scaleY = body.alpha = 1;
    body.rotation = 0;
    body.filters = null;
    body.showSkinByIndex(0);
  }
  SkeletonPool.remove(body);
}
