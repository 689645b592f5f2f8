/*
 * Shows a long list with cells for just the items in view. Changes of data, size or scroll
 * position ask for `changeCells`, which finds the range in view, fills and measures its cells, and
 * repeats while the measured sizes move that range. Items not measured yet count with the average
 * of the measured ones, so positions and the scroll range are estimates that improve as the list
 * is scrolled. Cells that leave the view go back to the pool.
 */
import {
  Box,
  type Callback,
  type DisplayNode,
  Ease,
  NodeEvent,
  runCallback,
  ScrollBar,
  Tween,
  type UIComponent,
} from '#engine';
import { ObjectPool } from '../../shell/ObjectPool';

type Cell = UIComponent & { dataSource?: unknown; updateData?(item: unknown, index: number): void };

/**
 * The guess until a first cell has been measured; then the average takes its place.
 */
const firstDefaultSize = 24;
/** Renderings in one update: sizes that never settle must not hold the frame up. */
const maxPasses = 20;

/** A list of items of different heights, measured as they come into view. Cells come from their class's pool. */
export class VirtualList extends Box {
  /** Fills a cell: (cell, index). */
  renderHandler: Callback | null = null;
  readonly scrollBar = new ScrollBar();

  private readonly content = new Box();
  private items: unknown[] = [];
  /**
   * Cells by item index. A cell is here from `take` to `drop`, and belongs to the pool otherwise.
   */
  private readonly cells = new Map<number, Cell>();
  /**
   * Measured sizes by item index, with holes for items never filled. They outlast their cells and
   * are cleared with the data.
   */
  private readonly sizes: (number | undefined)[] = [];
  private defaultSize = firstDefaultSize;
  /**
   * First and last index in view, both included. -1 makes the next search count as a change.
   */
  private start = -1;
  private end = -1;
  private endWanted = false;
  private tweenToEndWanted = false;
  private tweenComplete: Callback | undefined;

  constructor(
    private readonly renderer: new () => Cell,
    readonly space = 0,
    private readonly vertical = true,
  ) {
    super();
    this.addChild(this.content);
    const { scrollBar } = this;
    scrollBar.floating = true;
    scrollBar.vertical = vertical;
    scrollBar.target = this;
    scrollBar.hook(NodeEvent.CHANGE, this, this.onScroll);
    this.addChild(scrollBar);
  }

  // ---------------------------------------------------------------- data

  get array(): unknown[] {
    return this.items;
  }
  /**
   * Sizes belong to the old indexes and must go with the cells. The array is kept, not copied, so
   * `appendData` also lengthens the caller's. Null gives an empty list.
   */
  set array(value: unknown[]) {
    this.clearCells();
    this.sizes.length = 0;
    this.items = value ?? [];
    this.scrollBar.stopScroll();
    this.updateRange();
    this.onScroll();
  }
  get data(): unknown[] {
    return this.items;
  }
  set data(value: unknown[]) {
    this.array = value;
  }
  appendData(item: unknown): void {
    this.items.push(item);
    this.requestCells();
  }
  getItem(index: number): unknown {
    return this.items[index] ?? null;
  }
  getCell(index: number): Cell | null {
    return this.cells.get(index) ?? null;
  }
  /** Fills the cells in view again. */
  refresh(): void {
    this.start = this.end = -1;
    this.requestCells();
  }

  // ---------------------------------------------------------------- scrolling

  get scrollValue(): number {
    return this.scrollBar.value;
  }
  set scrollValue(value: number) {
    this.scrollBar.value = value;
  }
  get touchScrollEnable(): boolean {
    return this.scrollBar.touchScrollEnable;
  }
  set touchScrollEnable(value: boolean) {
    this.scrollBar.touchScrollEnable = value;
  }
  get isScrollEnd(): boolean {
    // A list that fits entirely stays at 0 and does not count as scrolled to its end.
    return this.scrollBar.value > 0 && this.scrollBar.value === this.scrollBar.max;
  }
  get scrollWidth(): number {
    return this.width;
  }
  get scrollHeight(): number {
    return this.height;
  }
  /** Length of all items together. */
  get contentSize(): number {
    return this.startOf(this.items.length);
  }
  isInScrollRect(index: number): boolean {
    const start = this.startOf(index);
    return start >= this.scrollValue && start <= this.scrollValue + this.scrollHeight;
  }

  scrollTo(index: number): void {
    this.scrollBar.stopScroll();
    this.scrollBar.value = this.startOf(index);
  }
  /** Also to the end of what has not been measured yet. */
  scrollToEnd(): void {
    // The present maximum may rest on estimates, so the wish is kept until `changeCells` has
    // measured.
    this.endWanted = true;
    this.scrollTo(this.items.length);
    this.requestCells();
  }
  tweenTo(index: number, durationMs = 200, complete?: Callback): void {
    const { scrollBar } = this;
    scrollBar.stopScroll();
    // The last items cannot come to the top: with 374 of content in a height of 240, the way ends
    // at 134.
    const value = Math.min(this.startOf(index), scrollBar.max);
    Tween.to(scrollBar, { value }, durationMs, { ease: Ease.linear, complete });
  }
  tweenToEnd(complete?: Callback): void {
    // The tween starts after the next measuring. A second call before that replaces the first
    // callback.
    this.tweenToEndWanted = true;
    this.tweenComplete = complete;
    this.requestCells();
  }

  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    // The cells must leave before the children are destroyed, or the pool would hold destroyed
    // ones.
    this.clearCells();
    this.items = [];
    super.destroy(destroyChildren);
  }

  // ---------------------------------------------------------------- private

  private sizeOf(index: number): number {
    return this.sizes[index] ?? this.defaultSize;
  }
  /**
   * Adds up everything before the index, with a gap after each item. Sizes 24 and 100 with a space
   * of 5 put item 2 at 134.
   */
  private startOf(index: number): number {
    let position = 0;
    for (let before = 0; before < index; before++) position += this.sizeOf(before) + this.space;
    return position;
  }

  private requestCells(): void {
    this.callLater(this.changeCells);
  }

  private changeCells(): void {
    if (this.destroyed) return;
    this.updateRange();
    // Filling may change sizes and so bring other items into view. Five items guessed at 24 all
    // fit in 240, but measured as 24, 100, 100, 100 and 50 only the first four do, and a second
    // pass drops the last.
    for (let pass = 0; pass < maxPasses && this.findVisible(); pass++) this.renderVisible();
    this.updateRange();
    // Only now does the maximum include the sizes just measured.
    if (this.endWanted) this.scrollBar.value = this.scrollBar.max;
    this.endWanted = false;
    if (!this.tweenToEndWanted) return;
    this.tweenToEndWanted = false;
    this.tweenTo(this.items.length, 200, this.tweenComplete);
  }

  private updateRange(): void {
    const { scrollBar } = this;
    scrollBar.setRange(0, Math.max(0, this.contentSize - this.height), scrollBar.value);
  }

  /** Answers whether there are items in view, and others than before. */
  private findVisible(): boolean {
    const { start, end } = this;
    // Reset before the early return, so that a list without items or size finds a change once it
    // has them.
    this.start = this.end = -1;
    if (!this.items.length || !this.width || !this.height) return false;
    const bottom = this.scrollValue + this.height;
    let position = 0;
    // With sizes 24, 100, 100, 100 and 50, scrolled to 134 in a height of 240, item 2 is the first
    // to end beyond 134. Item 4 begins at 324, before 374, and is the last.
    for (let index = 0; index < this.items.length && position <= bottom; index++) {
      position += this.sizeOf(index) + this.space;
      if (this.start < 0 && position > this.scrollValue) this.start = index;
      this.end = index;
    }
    this.start = Math.max(0, this.start);
    return start !== this.start || end !== this.end;
  }

  private renderVisible(): void {
    // Dropped first, so that the pool can hand these cells out again below. A Map allows deleting
    // during its loop.
    for (const [index, cell] of this.cells)
      if (index < this.start || index > this.end) this.drop(index, cell);
    let position = this.startOf(this.start);
    for (let index = this.start; index <= this.end; index++) {
      const cell = this.cells.get(index) ?? this.take(index);
      this.fill(cell, index);
      if (this.vertical) cell.y = position;
      else cell.x = position;
      // Read after filling, since that may set the height; the next cell is placed by it.
      this.sizes[index] = cell.height;
      position += cell.height + this.space;
    }
    this.averageSizes();
  }

  private averageSizes(): void {
    let sum = 0;
    let count = 0;
    for (const size of this.sizes) {
      if (size === undefined) continue;
      sum += size;
      count++;
    }
    if (count) this.defaultSize = sum / count;
    this.scrollBar.scrollSize = this.defaultSize;
  }

  private take(index: number): Cell {
    const cell = ObjectPool.get(this.renderer);
    this.cells.set(index, cell);
    cell.visible = true;
    return this.content.addChild(cell);
  }

  private fill(cell: Cell, index: number): void {
    // Deaf while it is filled: a height set by the filling would otherwise ask for another
    // refresh, and so on without end.
    cell.off(NodeEvent.RESIZE, this, this.refresh);
    cell.dataSource = this.items[index];
    cell.name = `item${index}`;
    if (this.renderHandler) runCallback(this.renderHandler, cell, index);
    else cell.updateData?.(this.items[index], index);
    if (this.hasListener('render')) this.event('render', [cell, index]);
    cell.on(NodeEvent.RESIZE, this, this.refresh);
  }

  private drop(index: number, cell: DisplayNode): void {
    // In the pool the cell may go to another list, and its resizing must not reach this one.
    cell.off(NodeEvent.RESIZE, this, this.refresh);
    cell.removeSelf();
    this.cells.delete(index);
    ObjectPool.put(cell);
  }

  private clearCells(): void {
    for (const [index, cell] of this.cells) this.drop(index, cell);
    this.start = this.end = -1;
  }

  private onScroll(): void {
    // Subtracting from 0 avoids the -0 that a minus sign would give at the top.
    if (this.vertical) this.content.y = 0 - this.scrollValue;
    else this.content.x = 0 - this.scrollValue;
    this.requestCells();
  }

  protected override _sizeChanged(): void {
    super._sizeChanged();
    if (!this.hasWidth || !this.hasHeight) return;
    this.scrollRect = { x: 0, y: 0, width: this.width, height: this.height };
    this.content.size(this.width, this.height);
    this.requestCells();
  }
}
