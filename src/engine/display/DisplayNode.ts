import { Container, type Filter, Graphics as PixiGraphics, StencilMask } from 'pixi.js';
import { EventDispatcher, type Method } from '../EventDispatcher';
import { callLater, clearCallLater, runCallLater } from '../time/callLater';
import { Tween } from '../time/Tween';
import { timers } from '../time/timers';
import { Graphics } from './Graphics';
import { isPointerEvent, NodeEvent } from './NodeEvent';
import { evenOut } from './pictures';

export interface Point {
  x: number;
  y: number;
}
export interface Rectangle extends Point {
  width: number;
  height: number;
}

/** A node of the display tree. It holds a Pixi container: own drawings first, then those of the children. */
export class DisplayNode extends EventDispatcher {
  name = '';
  /** The node's own empty area lets the pointer through; its drawings and children still take it. */
  mouseThrough = false;
  /** The Pixi container: for code in this folder and for drawing that has no other way. */
  readonly view: Container;

  private _parent: DisplayNode | null = null;
  private _destroyed = false;
  private _displayed = false;
  private readonly childNodes: DisplayNode[] = [];

  /** NaN: not set. */
  protected _width = Number.NaN;
  protected _height = Number.NaN;
  private _rotation = 0;
  private _pivotX = 0;
  private _pivotY = 0;
  private _zOrder = 0;

  private _graphics: Graphics | null = null;
  /** Pixi objects in `view` that stand before those of the children. */
  private ownDrawings = 0;
  /** The children by z-order, once one of them has any. */
  private sortedChildren: DisplayNode[] | null = null;
  private orderChanged = false;

  private _mask: DisplayNode | null = null;
  private _scrollRect: Rectangle | null = null;
  private scrollClip: StencilMask | null = null;

  /** Null while nobody has set `mouseEnabled`. */
  protected mouseSetting: boolean | null = null;
  private _interactive = false;
  private interactiveChildren = 0;

  /** A node that draws a single picture may be that picture: moving it then costs half. */
  constructor(view = new Container()) {
    super();
    this.view = evenOut(view);
  }

  // ---------------------------------------------------------------- place and size

  get x(): number {
    return this.view.position.x;
  }
  set x(value: number) {
    if (this.view.position.x === value) return;
    this.view.position.x = value;
    this.placeChanged();
  }

  get y(): number {
    return this.view.position.y;
  }
  set y(value: number) {
    if (this.view.position.y === value) return;
    this.view.position.y = value;
    this.placeChanged();
  }

  /** Both at once: for what moves all the time. */
  placeAt(x: number, y: number): void {
    const { position } = this.view;
    if (position.x === x && position.y === y) return;
    position.set(x, y);
    this.placeChanged();
  }

  get width(): number {
    return Number.isNaN(this._width) ? this.measureWidth() : this._width;
  }
  set width(value: number) {
    if (Object.is(this._width, value)) return;
    this._width = value;
    this._sizeChanged();
  }

  get height(): number {
    return Number.isNaN(this._height) ? this.measureHeight() : this._height;
  }
  set height(value: number) {
    if (Object.is(this._height, value)) return;
    this._height = value;
    this._sizeChanged();
  }

  get scaleX(): number {
    return this.view.scale.x;
  }
  set scaleX(value: number) {
    if (this.view.scale.x === value) return;
    this.view.scale.x = value;
    this.scaleChanged();
  }

  get scaleY(): number {
    return this.view.scale.y;
  }
  set scaleY(value: number) {
    if (this.view.scale.y === value) return;
    this.view.scale.y = value;
    this.scaleChanged();
  }

  /** Degrees, clockwise. */
  get rotation(): number {
    return this._rotation;
  }
  set rotation(value: number) {
    this._rotation = value;
    this.view.angle = value;
  }

  get pivotX(): number {
    return this._pivotX;
  }
  set pivotX(value: number) {
    this._pivotX = value;
    this.view.pivot.x = value + (this._scrollRect?.x ?? 0);
  }

  get pivotY(): number {
    return this._pivotY;
  }
  set pivotY(value: number) {
    this._pivotY = value;
    this.view.pivot.y = value + (this._scrollRect?.y ?? 0);
  }

  // ---------------------------------------------------------------- looks

  get alpha(): number {
    return this.view.alpha;
  }
  set alpha(value: number) {
    this.view.alpha = value;
  }

  get visible(): boolean {
    return this.view.visible;
  }
  set visible(value: boolean) {
    this.view.visible = value;
  }

  /** Children are drawn by this first, then by their order. */
  get zOrder(): number {
    return this._zOrder;
  }
  set zOrder(value: number) {
    if (this._zOrder === value) return;
    this._zOrder = value;
    this._parent?.orderChildren();
  }

  get filters(): Filter[] | null {
    return this.view.filters?.length ? [...this.view.filters] : null;
  }
  set filters(value: Filter[] | null) {
    if (value?.length || this.view.filters?.length) this.view.filters = value ?? [];
  }

  get blendMode(): 'normal' | 'lighter' {
    return this.view.blendMode === 'add' ? 'lighter' : 'normal';
  }
  set blendMode(value: 'normal' | 'lighter') {
    this.view.blendMode = value === 'lighter' ? 'add' : 'normal';
  }

  /** Shows the node only where the mask draws; the mask lies in this node's own space. */
  get mask(): DisplayNode | null {
    return this._mask;
  }
  set mask(value: DisplayNode | null) {
    if (this._mask === value) return;
    if (this._mask) {
      this.view.mask = null;
      this.removeDrawing(this._mask.view);
    }
    this._mask = value;
    if (!value) return;
    value.removeSelf();
    this.addDrawing(value.view);
    this.view.mask = value.maskView;
  }

  /** Clips the children to this window and moves them by its origin. */
  get scrollRect(): Rectangle | null {
    return this._scrollRect;
  }
  set scrollRect(value: Rectangle | null) {
    this._scrollRect = value && { x: value.x, y: value.y, width: value.width, height: value.height };
    this.view.pivot.set(this._pivotX + (value?.x ?? 0), this._pivotY + (value?.y ?? 0));
    if (value) this.clipTo(value);
    else this.removeClip();
  }

  /** Gives the subtree a matrix of its own on the graphics card: for crowded containers that move. */
  get renderGroup(): boolean {
    return this.view.isRenderGroup;
  }
  set renderGroup(value: boolean) {
    this.view.isRenderGroup = value;
  }

  get graphics(): Graphics {
    if (!this._graphics) {
      this._graphics = new Graphics();
      this.addDrawing(this._graphics.view);
    }
    return this._graphics;
  }

  // ---------------------------------------------------------------- tree

  get parent(): DisplayNode | null {
    return this._parent;
  }
  get destroyed(): boolean {
    return this._destroyed;
  }
  /** On the stage. */
  get displayed(): boolean {
    return this._displayed;
  }
  get numChildren(): number {
    return this.childNodes.length;
  }
  get children(): readonly DisplayNode[] {
    return this.childNodes;
  }

  addChild<T extends DisplayNode>(child: T): T {
    return this.addChildAt(child, this.childNodes.length);
  }

  /** A destroyed node neither takes children nor becomes one: what arrives late is left out. */
  addChildAt<T extends DisplayNode>(child: T, index: number): T {
    if (this._destroyed || child._destroyed || (child as DisplayNode) === this) return child;
    if (child._parent === this) {
      this.setChildIndex(child, index);
      return child;
    }
    if (child.contains(this)) throw new Error(`"${child.name}" cannot go into its own subtree`);
    child.removeSelf();
    this.insertChild(child, Math.max(0, Math.min(index, this.childNodes.length)));
    return child;
  }

  removeChild<T extends DisplayNode>(child: T): T {
    const index = this.childNodes.indexOf(child);
    if (index >= 0) this.removeChildAt(index);
    return child;
  }

  removeChildAt(index: number): DisplayNode {
    const child = this.childNodes[index];
    if (!child) throw new RangeError(`No child at ${index}`);
    this.childNodes.splice(index, 1);
    this.view.removeChild(child.view);
    if (this.sortedChildren) this.orderChildren();
    child._parent = null;
    if (child._interactive) this.countInteractive(-1);
    child.setDisplayed(false);
    child.event(NodeEvent.REMOVED);
    child.parentChanged();
    this.childrenChanged();
    return child;
  }

  removeChildren(): void {
    while (this.childNodes.length) this.removeChildAt(this.childNodes.length - 1);
  }

  removeSelf(): this {
    this._parent?.removeChild(this);
    return this;
  }

  getChildAt(index: number): DisplayNode | undefined {
    return this.childNodes[index];
  }

  getChildIndex(child: DisplayNode): number {
    return this.childNodes.indexOf(child);
  }

  setChildIndex(child: DisplayNode, index: number): void {
    const from = this.childNodes.indexOf(child);
    const to = Math.max(0, Math.min(index, this.childNodes.length - 1));
    if (from < 0 || from === to) return;
    this.childNodes.splice(from, 1);
    this.childNodes.splice(to, 0, child);
    if (this.sortedChildren) this.orderChildren();
    else this.view.setChildIndex(child.view, this.ownDrawings + to);
    this.childrenChanged();
  }

  getChildByName(name: string): DisplayNode | undefined {
    return this.childNodes.find((child) => child.name === name);
  }

  contains(node: DisplayNode | null): boolean {
    while (node && node !== this) node = node._parent;
    return node === this;
  }

  // ---------------------------------------------------------------- points

  toParentPoint(point: Point): Point {
    this.view.updateLocalTransform();
    const { a, b, c, d, tx, ty } = this.view.localTransform;
    return { x: a * point.x + c * point.y + tx, y: b * point.x + d * point.y + ty };
  }

  fromParentPoint(point: Point): Point {
    this.view.updateLocalTransform();
    const { a, b, c, d, tx, ty } = this.view.localTransform;
    const area = a * d - b * c;
    const x = point.x - tx;
    const y = point.y - ty;
    return { x: (d * x - c * y) / area, y: (a * y - b * x) / area };
  }

  localToGlobal(point: Point): Point {
    let result = { x: point.x, y: point.y };
    for (let node: DisplayNode | null = this; node; node = node._parent) result = node.toParentPoint(result);
    return result;
  }

  globalToLocal(point: Point): Point {
    return this.fromParentPoint(this._parent ? this._parent.globalToLocal(point) : point);
  }

  /** Whether the point lies in the node's own rectangle. */
  hitTestPoint(stageX: number, stageY: number): boolean {
    const { x, y } = this.globalToLocal({ x: stageX, y: stageY });
    if (this._scrollRect) return insideRectangle(this._scrollRect, x, y);
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  // ---------------------------------------------------------------- pointer

  /**
   * False takes the node and its children out of the pointer's way, true makes it take every press on its
   * area. Unless it is set, a node takes the pointer when it or a descendant listens to it.
   */
  get mouseEnabled(): boolean {
    return this.mouseSetting !== false;
  }
  set mouseEnabled(value: boolean) {
    this.setMouse(value);
  }

  protected setMouse(setting: boolean | null): void {
    this.mouseSetting = setting;
    this.updateInteractive();
  }

  /** The topmost node that takes a press at this point of the parent's space. Allocates nothing. */
  findPointerTarget(parentX: number, parentY: number): DisplayNode | null {
    if (!this._interactive || !this.view.visible) return null;
    this.view.updateLocalTransform();
    const { a, b, c, d, tx, ty } = this.view.localTransform;
    const area = a * d - b * c;
    if (area === 0) return null;
    const x = (d * (parentX - tx) - c * (parentY - ty)) / area;
    const y = (a * (parentY - ty) - b * (parentX - tx)) / area;
    if (this._scrollRect && !insideRectangle(this._scrollRect, x, y)) return null;
    if (this._mask && !this._mask.covers(x, y)) return null;
    if (this.interactiveChildren > 0) {
      const order = this.drawOrder();
      for (let index = order.length - 1; index >= 0; index--) {
        const target = order[index]!.findPointerTarget(x, y);
        if (target) return target;
      }
    }
    return this.takesPointer(x, y) ? this : null;
  }

  // ---------------------------------------------------------------- time

  callLater(method: Method, args?: unknown[]): void {
    if (!this._destroyed) callLater(this, method, args);
  }
  runCallLater(method: Method): void {
    runCallLater(this, method);
  }
  timerOnce(delayMs: number, method: Method, args?: unknown[]): void {
    if (!this._destroyed) timers.once(delayMs, this, method, args);
  }
  timerLoop(intervalMs: number, method: Method, args?: unknown[]): void {
    if (!this._destroyed) timers.loop(intervalMs, this, method, args);
  }
  frameLoop(frames: number, method: Method, args?: unknown[]): void {
    if (!this._destroyed) timers.frameLoop(frames, this, method, args);
  }
  clearTimer(method: Method): void {
    timers.clear(this, method);
  }

  /**
   * Ends timers, tweens and listeners with the node; children go along unless told otherwise.
   * Writing to a destroyed node does nothing visible and does not throw.
   */
  destroy(destroyChildren = true): void {
    if (this._destroyed) return;
    this._destroyed = true;
    this.removeSelf();
    timers.clearAll(this);
    clearCallLater(this);
    Tween.clearAll(this);
    while (this.childNodes.length) {
      const child = this.removeChildAt(this.childNodes.length - 1);
      if (destroyChildren) child.destroy();
    }
    this.offAll();
    const mask = this._mask;
    this.mask = null;
    mask?.destroy();
    this.scrollRect = null;
    this.filters = null;
    this._graphics?.view.destroy();
    this._graphics = null;
    // The renderer keeps all that a group has drawn until the group ends.
    this.view.renderGroup?.destroy();
    this.view.renderGroup = null as never;
  }

  // ---------------------------------------------------------------- for subclasses

  /** Own size was set. */
  protected _sizeChanged(): void {
    this.event(NodeEvent.RESIZE);
  }
  /** Position or scale changed. */
  protected placeChanged(): void {}
  /** For who need not know of every move. */
  protected scaleChanged(): void {
    this.placeChanged();
  }
  /** A child came, went or changed its index. */
  protected childrenChanged(): void {}
  /** Came into a parent or left it. */
  protected parentChanged(): void {}
  /** Came onto the stage or left it. */
  protected displayChanged(): void {}

  /** Size while none is set. */
  protected measureWidth(): number {
    return 0;
  }
  protected measureHeight(): number {
    return 0;
  }

  /** What Pixi takes as mask when this node is one; a sprite masks by its transparency. */
  protected get maskView(): Container {
    return this.view;
  }

  /** Whether the node itself draws something at this point of its own space. */
  protected drawsAt(x: number, y: number): boolean {
    return this._graphics?.contains(x, y) ?? false;
  }

  /** Puts a Pixi object of the node's own before its children: on the earlier ones, or under them. */
  protected addDrawing(drawing: Container, underOthers = false): void {
    this.view.addChildAt(drawing, underOthers ? 0 : this.ownDrawings);
    this.ownDrawings++;
  }

  protected removeDrawing(drawing: Container): void {
    if (drawing.parent !== this.view) return;
    this.view.removeChild(drawing);
    this.ownDrawings--;
  }

  protected override listenersChanged(type: string): void {
    if (isPointerEvent(type)) this.updateInteractive();
  }

  /** Whether one child lies over another; those of whom neither does keep their order. */
  protected isAbove(child: DisplayNode, other: DisplayNode): boolean {
    return child._zOrder > other._zOrder;
  }

  /** Marks the order as stale; it is made before the next drawing or press, once for all changes. */
  protected orderChildren(): void {
    this.sortedChildren ??= [];
    if (this.orderChanged) return;
    this.orderChanged = true;
    unordered.push(this);
  }

  /** The children from the lowest to the topmost. */
  protected drawOrder(): readonly DisplayNode[] {
    if (this.orderChanged) this.sortChildren();
    return this.sortedChildren ?? this.childNodes;
  }

  // ---------------------------------------------------------------- private

  private insertChild(child: DisplayNode, index: number): void {
    this.childNodes.splice(index, 0, child);
    child._parent = this;
    if (child._zOrder !== 0) this.sortedChildren ??= [];
    if (this.sortedChildren) {
      this.view.addChild(child.view);
      this.orderChildren();
    } else {
      this.view.addChildAt(child.view, this.ownDrawings + index);
    }
    if (child._interactive) this.countInteractive(1);
    child.parentChanged();
    if (this._displayed) child.setDisplayed(true);
    this.childrenChanged();
  }

  /** @internal Insertion sort: stable, allocates nothing, and quick on the few children that a node has. */
  sortChildren(): void {
    const sorted = this.sortedChildren;
    if (!this.orderChanged || !sorted) return;
    this.orderChanged = false;
    const count = this.childNodes.length;
    sorted.length = count;
    for (let index = 0; index < count; index++) {
      const child = this.childNodes[index]!;
      let place = index;
      for (; place > 0 && this.isAbove(sorted[place - 1]!, child); place--) {
        sorted[place] = sorted[place - 1]!;
      }
      sorted[place] = child;
    }
    const drawn = this.view.children;
    let moved = false;
    for (let index = 0; index < count; index++) {
      const { view } = sorted[index]!;
      if (drawn[this.ownDrawings + index] === view) continue;
      drawn[this.ownDrawings + index] = view;
      moved = true;
    }
    // Anew only for a new order: figures are sorted with every step that one of them takes.
    const group = moved && (this.view.renderGroup ?? this.view.parentRenderGroup);
    if (group) group.structureDidChange = true;
  }

  /** @internal The stage starts this. Listeners may change the tree meanwhile. */
  setDisplayed(displayed: boolean): void {
    if (this._displayed === displayed) return;
    this._displayed = displayed;
    this.displayChanged();
    this.event(displayed ? NodeEvent.DISPLAY : NodeEvent.UNDISPLAY);
    for (let index = 0; index < this.childNodes.length && this._displayed === displayed; ) {
      const child = this.childNodes[index]!;
      child.setDisplayed(displayed);
      if (this.childNodes[index] === child) index++;
    }
  }

  private updateInteractive(): void {
    const interactive = this.mouseSetting ?? (this.interactiveChildren > 0 || this.listensToPointer());
    if (interactive === this._interactive) return;
    this._interactive = interactive;
    this._parent?.countInteractive(interactive ? 1 : -1);
  }

  private countInteractive(change: number): void {
    this.interactiveChildren += change;
    this.updateInteractive();
  }

  private listensToPointer(): boolean {
    return pointerTypes.some((type) => this.isHeard(type));
  }

  private takesPointer(x: number, y: number): boolean {
    if (!this.mouseThrough) {
      // What shows through the window may lie beyond the node's own size.
      if (this._scrollRect) return insideRectangle(this._scrollRect, x, y);
      const width = this.width;
      const height = this.height;
      if (width > 0 && height > 0) return x >= 0 && y >= 0 && x < width && y < height;
    }
    return this.drawsAt(x, y);
  }

  private covers(parentX: number, parentY: number): boolean {
    const { x, y } = this.fromParentPoint({ x: parentX, y: parentY });
    return this.takesPointer(x, y);
  }

  private clipTo({ x, y, width, height }: Rectangle): void {
    if (!this.scrollClip) {
      const shape = evenOut(new PixiGraphics());
      this.addDrawing(shape);
      this.scrollClip = new StencilMask({ mask: shape });
      this.view.addEffect(this.scrollClip);
      shape.rect(0, 0, 1, 1).fill(0xffffff);
    }
    const shape = this.scrollClip.mask as PixiGraphics;
    shape.position.set(x, y);
    shape.scale.set(width, height);
  }

  private removeClip(): void {
    if (!this.scrollClip) return;
    const shape = this.scrollClip.mask;
    this.view.removeEffect(this.scrollClip);
    this.scrollClip.destroy();
    this.removeDrawing(shape);
    shape.destroy();
    this.scrollClip = null;
  }
}

const pointerTypes = Object.values(NodeEvent).filter(isPointerEvent);

const unordered: DisplayNode[] = [];

/** Brings the children of nodes with z-orders into their order, before drawing. */
export function applyDrawOrders(): void {
  for (const node of unordered) node.sortChildren();
  unordered.length = 0;
}

function insideRectangle(area: Rectangle, x: number, y: number): boolean {
  return x >= area.x && y >= area.y && x < area.x + area.width && y < area.y + area.height;
}
