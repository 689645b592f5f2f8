/*
 * Shows one renderer per item in a column and scrolls it once the list has both a width and a
 * height. New data send the present rows to the pool, fill renderers from there or from the given
 * class, and ask for a layout. After that layout the scroller learns the new content size. A row
 * that changes its height raises "change", which leads to the same layout again.
 */
import { type Callback, type DisplayNode, NodeEvent, runCallback, timers } from '#engine';
import { Scroller } from './Scroller';
import { VBox } from './VBox';

type Renderer = DisplayNode & { setData?(item: unknown): void };

/**
 * Wait before `scrollMax` looks whether the list is still at its end.
 */
const confirmMs = 100;

/** A short log of rows of any height: one renderer for each item, taken from a pool. */
export class VList extends VBox {
  /** Fills a renderer: (renderer, item). */
  renderHandler: Callback | null = null;

  private readonly pool: Renderer[] = [];
  private items: unknown[] = [];
  private rendererClass: (new () => Renderer) | null = null;
  private scrolls = true;
  private readonly scroller = new Scroller();

  /** Class of the renderers. */
  setItem(rendererClass: (new () => Renderer) | null): void {
    this.emptyPool();
    this.rendererClass = rendererClass;
  }

  /** The same list again changes nothing: call `refresh`. */
  get data(): unknown[] {
    return this.items;
  }
  set data(value: unknown[]) {
    if (this.items === value) return;
    this.items = value;
    this.rebuild();
  }
  override refresh(): void {
    this.rebuild();
  }

  /** Shows one more row; the data stay as they are. */
  appendItem(item: unknown): void {
    this.render(item, this.numChildren);
    this.requestLayout();
  }
  removeItem(index: number, item: unknown): void {
    const place = this.items.indexOf(item);
    this.recycle(this.getChildAt(place < 0 ? index : place));
    this.requestLayout();
  }

  get isMax(): boolean {
    return this.scroller.isMax;
  }
  /** Goes to the end, and on while the content still grows. */
  scrollMax(tries = 1): void {
    // Leaves a single check waiting, however often this is called.
    timers.clear(this, this.confirmMax);
    if (tries <= 0 && this.isMax) return;
    this.scroller.scrollMax();
    timers.once(confirmMs, this, this.confirmMax, [tries]);
  }
  /**
   * `tries` counts the checks that must find the list at its end. One that finds it elsewhere
   * scrolls again and uses up none, so growing content is followed until it rests.
   */
  private confirmMax(tries: number): void {
    if (!this.isMax) this.scrollMax(tries);
    else if (tries > 0) this.scrollMax(tries - 1);
  }

  get scrollEnable(): boolean {
    return this.scrolls;
  }
  set scrollEnable(value: boolean) {
    if (this.scrolls === value) return;
    this.scrolls = value;
    if (value) this.bindScroller();
    else this.scroller.dispose();
  }

  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    // Pooled renderers are no children, so the base class would not reach them.
    this.emptyPool();
    this.rendererClass = null;
    this.items = [];
    this.renderHandler = null;
    this.scroller.dispose();
    super.destroy(destroyChildren);
  }

  // ---------------------------------------------------------------- private

  private rebuild(): void {
    // `items` is still undefined while the base constructors run, as fields get their values only
    // after them.
    if (this.destroyed || !this.items) return;
    // Backwards, because each removal moves the later rows up. It also puts row 0 on top of the
    // pool, so the first item gets its former renderer back.
    for (let index = this.numChildren - 1; index >= 0; index--) this.recycle(this.getChildAt(index));
    this.items.forEach((item, index) => {
      this.render(item, index);
    });
    this.requestLayout();
  }

  private render(item: unknown, index: number): void {
    const renderer = this.pool.pop() ?? (this.rendererClass && new this.rendererClass());
    // Without a class and with an empty pool the item gets no row.
    if (!renderer) return;
    this.addChildAt(renderer, index);
    runCallback(this.renderHandler, renderer, item);
    renderer.setData?.(item);
    // Added after filling, so a "change" raised by `setData` is not heard; both callers ask for a
    // layout anyway.
    renderer.on(NodeEvent.CHANGE, this, this.requestLayout);
  }

  private recycle(renderer: Renderer | undefined): void {
    if (!renderer) return;
    renderer.removeSelf();
    // Otherwise each reuse would add another "change" listener. Listeners that `renderHandler`
    // adds go too, so it has to add them on every call.
    renderer.offAll();
    // A renderer pooled twice would be handed to two rows.
    if (!this.pool.includes(renderer)) this.pool.push(renderer);
  }

  private emptyPool(): void {
    for (const renderer of this.pool) renderer.destroy();
    this.pool.length = 0;
  }

  /** Rows stand in the order of the data, wherever a renderer stood before. */
  protected override sort(items: DisplayNode[]): DisplayNode[] {
    return this.sortHandler ? super.sort(items) : items;
  }

  protected override changeItems(): void {
    super.changeItems();
    // Has to follow the layout, which settles the content size.
    this.scroller.setContentSize(this.contentWidth, this.contentHeight, false);
  }

  protected override _sizeChanged(): void {
    super._sizeChanged();
    // The base sets sizes before this class has its fields.
    if (this.scrolls) this.bindScroller();
  }

  private bindScroller(): void {
    if (!this.hasWidth || !this.hasHeight) return;
    const { width, height, scrollRect, contentWidth, contentHeight } = this;
    // Layouts that keep the view's size leave the binding, and with it the scroll position, alone.
    if (scrollRect?.width === width && scrollRect.height === height) return;
    const x = Math.max(0, Math.min(scrollRect?.x ?? 0, contentWidth - width));
    // Keeps the old position within the content: y 300 becomes 200 for 400 of content in a view of
    // 200, and content shorter than the view gives 0.
    const y = Math.max(0, Math.min(scrollRect?.y ?? 0, contentHeight - height));
    this.scroller.bindTarget(this, { x, y, width, height });
    this.scroller.setContentSize(contentWidth, contentHeight);
  }
}
