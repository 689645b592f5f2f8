/*
 * Shows an array through renderers that are taken, filled and given back as items come into view
 * and leave it. Data methods go to a collection, whose events either begin anew or touch single
 * renderers. New kinds, layouts and arrays leave work for later: commitProperties discards the
 * renderers, then updateDisplayList measures the first item and lets the layout place those in
 * view through getVirtualElementAt. The layout reports the content size, which sets the range of
 * the scroll bar; the bar's changes move the content and make the layout look for other items.
 */
import {
  Box,
  type Callback,
  Ease,
  type LayoutNode,
  NodeEvent,
  type PointerInput,
  runCallback,
  runtimeClasses,
  ScrollBar,
  Tween,
  type UIComponent,
} from '#engine';
import { CellView } from '../CellView';
import { ArrayCollection, COLLECTION_CHANGE, type CollectionEvent } from './ArrayCollection';
import type { LayoutBase, LayoutTarget } from './LayoutBase';

type Renderer = UIComponent & {
  _index?: number | null;
  updateData?(item: unknown, index: number): void;
};
type RendererClass = (new () => Renderer) & { fromLayout?(props: object): Renderer };
export type ItemRender = RendererClass | LayoutNode;

const elasticDistance = 200;
const pointerEvents = [
  NodeEvent.CLICK,
  NodeEvent.RIGHT_CLICK,
  NodeEvent.OVER,
  NodeEvent.OUT,
  NodeEvent.DOWN,
  NodeEvent.UP,
];

/** Where the last change of the items in view came from, since the last press. */
enum Scrolled {
  Not = 0,
  Back = 1,
  On = 2,
}

/**
 * List of items of different kinds and sizes. With a layout, only the items in view have renderers, and
 * each change of the data touches only what it concerns.
 */
export class RichList extends Box implements LayoutTarget {
  selectEnable = false;
  /** Fills a renderer: (renderer, index). */
  renderHandler: Callback | null = null;
  selectHandler: Callback | null = null;
  /** Hears every pointer event of the renderers: (event, index). */
  mouseHandler: Callback | null = null;

  /** Holds the renderers. */
  declare readonly content: Box;
  contentWidth = 0;
  contentHeight = 0;

  private readonly provider = new ArrayCollection();
  private readonly renders: ItemRender[] = [];
  private chooseRender: ((item: never) => number) | null = null;
  private attachedLayout: LayoutBase | null = null;
  private bar: ScrollBar | null = null;
  private vertical = true;
  private elastic = false;
  private _selectedIndex = -1;

  /** By item position; items out of view have none. */
  private readonly used: (Renderer | undefined)[] = [];
  /**
   * Spares by the item render they were made from, so that each serves only items of its own kind.
   * They stay invisible children of the content.
   */
  private readonly free = new Map<ItemRender, Renderer[]>();
  private readonly renderOf = new WeakMap<Renderer, ItemRender>();
  /**
   * Null asks the next update to measure the first item.
   */
  private typicalSize: { width: number; height: number } | null = null;
  /**
   * Value at the last change of the items in view, not at the last scroll event.
   */
  private lastScrollValue = 0;
  private scrolled = Scrolled.Not;

  constructor() {
    super();
    this.provider.on(COLLECTION_CHANGE, this, this.onCollectionChange);
  }

  /** Layouts and cells treat it as the list it is. */
  override get componentType(): string {
    return 'List';
  }

  protected override createChildren(): void {
    (this as { content: Box }).content = new Box();
    this.addChild(this.content);
  }

  // ---------------------------------------------------------------- data

  get array(): unknown[] {
    return this.provider.source;
  }
  /**
   * Works on the given array itself, not on a copy, so addItem and deleteItem change the caller's
   * array. The bar goes back to 0 and the renderers are made anew.
   */
  set array(value: unknown[]) {
    this.bar?.stopScroll();
    if (this.bar) this.bar.value = 0;
    this.lastScrollValue = 0;
    this.provider.source = value;
  }
  get data(): unknown[] {
    return this.array;
  }
  set data(value: unknown[]) {
    this.array = value;
  }
  get datalength(): number {
    return this.provider.length;
  }
  getItemAt(index: number): unknown {
    return this.provider.getItemAt(index);
  }
  getItemIndex(item: unknown): number {
    return this.provider.getItemIndex(item);
  }
  addItem(item: unknown): void {
    this.provider.addItem(item);
  }
  addItemAt(item: unknown, index: number): void {
    this.provider.addItemAt(item, index);
  }
  deleteItem(index: number): unknown {
    return this.provider.removeItemAt(index);
  }
  updateItemAt(item: unknown, index: number): void {
    this.provider.replaceItemAt(item, index);
  }
  /**
   * Unlike writing array, this does not rewind the bar, and it keeps the renderers of items whose
   * kind stays. The former array is edited on the way, then the given one becomes the source.
   */
  updateArray(items: unknown[]): void {
    this.provider.replaceAll(items);
  }
  itemUpdated(item: unknown): void {
    this.provider.itemUpdated(item);
  }

  get selectedIndex(): number {
    return this._selectedIndex;
  }
  set selectedIndex(value: number) {
    if (this._selectedIndex === value) return;
    this._selectedIndex = value;
    this.event(NodeEvent.CHANGE);
    runCallback(this.selectHandler, value);
    this.invalidateDisplayList();
  }

  // ---------------------------------------------------------------- renderers

  /** Writing adds one more class, or layout element with a runtime class. */
  get itemRender(): ItemRender | null {
    return this.renders[0] ?? null;
  }
  set itemRender(value: ItemRender | null) {
    if (!value) return;
    // The order counts: itemRendererFunction answers with a place in this list, and the first is
    // the default.
    this.renders.push(value);
    this.callLater(this.commitProperties);
  }
  /** Tells which of the item renders shows an item. */
  get itemRendererFunction(): ((item: never) => number) | null {
    return this.chooseRender;
  }
  set itemRendererFunction(value: ((item: never) => number) | null) {
    if (this.chooseRender === value) return;
    this.chooseRender = value;
    this.callLater(this.commitProperties);
  }
  /** The renderer that shows an item now. */
  getElementAt(index: number): Renderer | null {
    return this.used[index] ?? null;
  }

  get layout(): LayoutBase | null {
    return this.attachedLayout;
  }
  set layout(value: LayoutBase | null) {
    if (this.attachedLayout === value) return;
    this.attachedLayout?.detach();
    this.attachedLayout = value;
    value?.attach(this);
    this.callLater(this.commitProperties);
  }

  // ---------------------------------------------------------------- for the layout

  numElements(): number {
    return this.provider.length;
  }
  typicalLayoutRect(): { width: number; height: number } | null {
    return this.typicalSize;
  }
  invalidateDisplayList(): void {
    this.callLater(this.updateDisplayList);
  }
  scrollValue(): number {
    return this.bar?.value ?? 0;
  }
  setContentSize(width: number, height: number): void {
    // Rounded up, so 912.4 becomes 913; NaN becomes 0.
    const nextWidth = Math.ceil(width) || 0;
    const nextHeight = Math.ceil(height) || 0;
    if (this.contentWidth === nextWidth && this.contentHeight === nextHeight) return;
    this.contentWidth = nextWidth;
    this.contentHeight = nextHeight;
    this.updateRange();
  }
  setVirtualElementIndicesInView(start: number, end: number): void {
    if (!this.attachedLayout) return;
    this.used.forEach((_, index) => {
      if (index < start || index > end) this.freeRendererByIndex(index);
    });
  }
  getVirtualElementAt(index: number): Renderer | null {
    if (index < 0 || index >= this.provider.length) return null;
    let renderer = this.used[index];
    if (!renderer) {
      renderer = this.takeRenderer(this.provider.getItemAt(index));
      // Entered before filling, because filling may resize the renderer and onRendererResized
      // ignores one that is not entered here.
      this.used[index] = renderer;
      this.fillRenderer(renderer, index);
    }
    return renderer;
  }

  // ---------------------------------------------------------------- scrolling

  get isVertical(): boolean {
    return this.vertical;
  }
  /** The content can be pulled past its ends. */
  get elasticEnabled(): boolean {
    return this.elastic;
  }
  set elasticEnabled(value: boolean) {
    this.elastic = value;
    if (this.bar) this.bar.elasticDistance = value ? elasticDistance : 0;
  }
  get vScrollBarSkin(): string | null {
    return this.bar?.skin ?? null;
  }
  set vScrollBarSkin(value: string | null) {
    this.setScrollBar(value, true);
  }
  get hScrollBarSkin(): string | null {
    return this.bar?.skin ?? null;
  }
  set hScrollBarSkin(value: string | null) {
    this.setScrollBar(value, false);
  }
  get scrollBar(): ScrollBar | null {
    return this.bar;
  }
  /** Without a bar the list does not scroll. */
  set scrollBar(bar: ScrollBar | null) {
    if (this.bar === bar) return;
    this.bar?.destroy();
    this.bar = bar;
    this.content.x = this.content.y = 0;
    if (!bar) {
      this.scrollRect = null;
      return;
    }
    bar.name = 'scrollBar';
    bar.floating = true;
    bar.elasticDistance = this.elastic ? elasticDistance : 0;
    bar.target = this;
    bar.hook(NodeEvent.CHANGE, this, this.onScroll);
    this.vertical = bar.vertical;
    this.addChild(bar);
    this.content.renderGroup = true;
    // Gives the new bar its window and range and sets the clipping, just as a resize does.
    this._sizeChanged();
  }
  get isScrollEnd(): boolean {
    return this.bar !== null && this.bar.value >= 0 && this.bar.value === this.bar.max;
  }

  /** Goes to the end, and on when that makes the content grow. */
  tweenToEnd(durationMs = 200, complete?: Callback): void {
    const { bar } = this;
    if (!bar) {
      runCallback(complete);
      return;
    }
    bar.stopScroll();
    // Items just added must be in bar.max before the tween takes its goal from it.
    this.validateDisplayListNow();
    const arrive = (): void => {
      this.validateDisplayListNow();
      // Items reached on the way were measured only now and may have raised bar.max, so it goes on
      // in short tweens until the end holds; only then is complete called.
      if (bar.value < bar.max) this.tweenToEnd(1, complete);
      else runCallback(complete);
    };
    Tween.to(bar, { value: bar.max }, durationMs, { ease: Ease.linear, complete: arrive });
  }
  scrollToEnd(complete?: Callback): void {
    this.tweenToEnd(1, complete);
  }

  /** Applies pending changes now. */
  validateDisplayListNow(): void {
    // In this order: beginning anew asks for a display update, which the second call then runs.
    this.runCallLater(this.commitProperties);
    this.runCallLater(this.updateDisplayList);
  }
  validateSizeNow(): void {
    this.runCallLater(this.onScroll);
  }

  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    // Listeners go first, so that emptying the collection does not schedule another rebuild. The
    // array that was shown is left as it is.
    this.provider.offAll();
    this.provider.source = [];
    this.attachedLayout?.detach();
    this.attachedLayout = null;
    this.renderHandler = this.selectHandler = this.mouseHandler = null;
    super.destroy(destroyChildren);
  }

  // ---------------------------------------------------------------- making and filling renderers

  private renderFor(item: unknown): ItemRender {
    // Without a function the first render is used; an answer with no render at its place falls
    // back to CellView. With two renders, 1 takes the second and 5 gives CellView.
    return this.renders[this.chooseRender?.(item as never) ?? 0] ?? CellView;
  }

  private takeRenderer(item: unknown): Renderer {
    const render = this.renderFor(item);
    const spare = this.free.get(render)?.pop();
    if (spare) {
      spare.visible = true;
      return spare;
    }
    const type = getRendererClass(render);
    const props = typeof render === 'function' ? {} : (render.props ?? {});
    const renderer = type.fromLayout?.(props) ?? new type();
    this.renderOf.set(renderer, render);
    this.content.addChild(renderer);
    // Hooked once at the making; a renderer keeps these listeners when it is taken again.
    for (const type of pointerEvents) renderer.hook(type, this, this.onRendererMouse);
    renderer.hook(NodeEvent.RESIZE, renderer, () => this.onRendererResized(renderer));
    return renderer;
  }

  private fillRenderer(renderer: Renderer, index: number): void {
    // Set first, so that the handler, or a resize while filling, already meets the right position.
    renderer._index = index;
    if (this.renderHandler) runCallback(this.renderHandler, renderer, index);
    else renderer.updateData?.(this.provider.getItemAt(index), index);
  }

  private freeRendererByIndex(index: number): void {
    const renderer = this.used[index];
    if (!renderer) return;
    // Leaves a hole; a splice would move the renderers behind it to wrong positions.
    delete this.used[index];
    this.release(renderer);
  }

  private release(renderer: Renderer): void {
    renderer.visible = false;
    // Without an index, late pointer and resize events of a free renderer are ignored.
    renderer._index = null;
    const render = this.renderOf.get(renderer)!;
    const spares = this.free.get(render);
    if (spares) spares.push(renderer);
    else this.free.set(render, [renderer]);
  }

  private onRendererMouse(event: PointerInput): void {
    const index = (event.currentTarget as Renderer)._index;
    if (index === null || index === undefined) return;
    // A press clears the mark; if scrolling brings other items into view before the click, the
    // click does not select.
    if (event.type === NodeEvent.DOWN) this.scrolled = Scrolled.Not;
    const clicked = event.type === NodeEvent.CLICK || event.type === NodeEvent.RIGHT_CLICK;
    if (clicked && this.selectEnable && this.scrolled === Scrolled.Not) this.selectedIndex = index;
    runCallback(this.mouseHandler, event, index);
  }

  private onRendererResized(renderer: Renderer): void {
    const { _index: index } = renderer;
    // The last check also passes over a renderer that is only borrowed to measure the typical
    // size: it has index 0 but does not stand in used.
    if (index === null || index === undefined || this.used[index] !== renderer) return;
    this.attachedLayout?.onCellSizeChanged(index, renderer);
    this.invalidateDisplayList();
  }

  // ---------------------------------------------------------------- updates

  /** Kinds of renderers, or all items, have changed: begins anew. */
  private commitProperties(): void {
    if (this.destroyed) return;
    for (const renderer of this.used) renderer?.destroy();
    for (const spares of this.free.values()) for (const renderer of spares) renderer.destroy();
    this.used.length = 0;
    this.free.clear();
    this.typicalSize = null;
    const { attachedLayout: layout } = this;
    // Zero brings back the default size until the first item is measured.
    layout?.setTypicalSize(0, 0);
    layout?.clearVirtualLayoutCache();
    // No layout will ask for renderers here, so every item gets one at once.
    if (!layout) for (let index = 0; index < this.provider.length; index++) this.getVirtualElementAt(index);
    this.invalidateDisplayList();
  }

  /** Takes the first item's size for those that have not been seen. */
  private measureTypicalSize(): void {
    if (!this.provider.length) return;
    const shown = this.used[0];
    // If the first item is out of view, a renderer is borrowed, filled with it, measured and given
    // back.
    const renderer = shown ?? this.takeRenderer(this.provider.getItemAt(0));
    if (!shown) this.fillRenderer(renderer, 0);
    this.typicalSize = { width: renderer.width, height: renderer.height };
    this.attachedLayout?.setTypicalSize(renderer.width, renderer.height);
    if (!shown) this.release(renderer);
  }

  private updateDisplayList(): void {
    if (this.destroyed) return;
    // Pending rebuilding must come first, or renderers about to be destroyed would be placed.
    this.runCallLater(this.commitProperties);
    if (!this.typicalSize) this.measureTypicalSize();
    this.attachedLayout?.updateDisplayList(this.width, this.height);
    const first = this.used[0];
    const { typicalSize } = this;
    if (first && typicalSize && (first.width !== typicalSize.width || first.height !== typicalSize.height)) {
      // The first item has changed its size, for example from 50 to 90; the next update takes the
      // new one as typical.
      this.typicalSize = null;
    }
  }

  private onCollectionChange({ kind, location, items }: CollectionEvent): void {
    const { attachedLayout: layout, used } = this;
    if (kind === 'reset' || kind === 'refresh') {
      this.callLater(this.commitProperties);
      return;
    }
    if (kind === 'update' || kind === 'replace') {
      const renderer = used[location];
      // An item out of view has no renderer; it is filled from the new data when it comes into
      // view.
      if (renderer) this.refill(renderer, location, items[0]);
    } else if (kind === 'add' && layout) {
      // The sizes in the layout and the renderers shift together, so both keep standing for the
      // same items. The new item gets its renderer in the next update, if it is in view.
      items.forEach((_, offset) => {
        layout.elementAdded(location + offset);
        // Beyond its end the sparse list would take the slot at its end.
        if (location + offset < used.length) used.splice(location + offset, 0, undefined);
      });
    } else if (kind === 'remove') {
      // Backwards, so that each splice leaves the positions still to come valid: of 2 and 3, 3
      // goes first.
      for (let index = location + items.length - 1; index >= location; index--) {
        layout?.elementRemoved(index);
        const [renderer] = used.splice(index, 1);
        if (renderer && layout) this.release(renderer);
        else renderer?.destroy();
      }
    }
    // Pointer and resize events go by _index, so it must follow the shift: after deleting item 0,
    // the renderer of item 10 says 9.
    used.forEach((renderer, index) => {
      if (renderer) renderer._index = index;
    });
    this.invalidateDisplayList();
  }

  /** An item of another kind needs another renderer. */
  private refill(renderer: Renderer, index: number, item: unknown): void {
    // Compares the item renders, not the classes: two layouts that both build CellView are two
    // kinds.
    if (this.renderOf.get(renderer) === this.renderFor(item)) {
      this.fillRenderer(renderer, index);
      return;
    }
    this.freeRendererByIndex(index);
    if (!this.attachedLayout) this.getVirtualElementAt(index);
  }

  private setScrollBar(skin: string | null, vertical: boolean): void {
    const bar = skin === null ? null : new ScrollBar(skin);
    // Before the assignment, as the scrollBar setter reads the direction from the bar.
    if (bar) bar.vertical = vertical;
    this.scrollBar = bar;
  }

  /** The layout has built the list. */
  _afterInited(): void {
    const bar = this.getChildByName('scrollBar');
    if (bar instanceof ScrollBar) this.scrollBar = bar;
  }

  private onScroll(): void {
    const value = this.scrollValue();
    // Content moves against the value; 0 - value gives 0 where a plain minus would give -0.
    this.content.x = this.vertical ? 0 : 0 - value;
    this.content.y = this.vertical ? 0 - value : 0;
    // While the same items stay in view, moving the content is enough.
    if (!this.attachedLayout?.scrollPositionChanged()) return;
    this.scrolled = value < this.lastScrollValue ? Scrolled.Back : Scrolled.On;
    this.lastScrollValue = value;
  }

  private updateRange(): void {
    const { bar } = this;
    if (!bar) return;
    const room = this.vertical ? this.contentHeight - this.height : this.contentWidth - this.width;
    const max = Math.max(0, room);
    // What lies before the view became smaller than thought: the view keeps its place.
    const shrunk = max < bar.max && this.scrolled === Scrolled.Back ? bar.max - max : 0;
    // With max falling from 1000 to 960 while scrolling back, a value of 500 becomes 460.
    bar.setRange(0, max, bar.value - shrunk);
  }

  protected override _sizeChanged(): void {
    const { width, height, bar } = this;
    this.content.size(width, height);
    if (bar) {
      this.scrollRect = { x: 0, y: 0, width, height };
      bar.fitWindow(width, height);
      this.updateRange();
      this.callLater(this.onScroll);
    }
    super._sizeChanged();
    this.invalidateDisplayList();
  }
}

/**
 * Runs when a new renderer is needed, so a layout element without a registered runtime class
 * throws then, not when itemRender is written.
 */
function getRendererClass(render: ItemRender): RendererClass {
  if (typeof render === 'function') return render;
  const runtime = render.props?.runtime;
  if (!runtime) throw new Error('itemRender is error type!');
  const type = runtimeClasses.get(String(runtime));
  if (!type) throw new Error(`Can not find class ${runtime}`);
  return type as RendererClass;
}
