import { Box } from '../display/Box';
import { NodeEvent } from '../display/NodeEvent';
import { UIComponent } from '../display/UIComponent';
import { type Callback, runCallback } from '../Handler';
import type { PointerInput } from '../stage/PointerInput';
import { Ease } from '../time/Ease';
import { Tween } from '../time/Tween';
import { createComp, type LayoutNode } from './createComp';
import { ScrollBar } from './ScrollBar';

export type ListCell = UIComponent & { dataSource?: unknown };

/**
 * Shows data in equal cells. It makes as many cells as fit into it and moves those that scroll out to the
 * other end. Changes are applied once before the next drawing, or when somebody asks for a cell.
 */
export class ListBase extends Box {
  selectEnable = false;
  selectHandler: Callback | null = null;
  /** Fills a cell: (cell, index). */
  renderHandler: Callback | null = null;
  /** Hears every pointer event of the cells: (event, index). */
  mouseHandler: Callback | null = null;

  /** Holds all that scrolls. */
  declare readonly content: Box;
  declare readonly bottomLayer: Box;
  declare readonly cellContainer: Box;

  private _array: unknown[] = [];
  protected isFilled = false;
  private _itemRender: LayoutNode | (new () => ListCell) | null = null;
  private _repeatX = 0;
  private _repeatY = 0;
  private _spaceX = 0;
  private _spaceY = 0;
  private _vScrollBarSkin: string | null = null;
  private _hScrollBarSkin: string | null = null;
  private _scrollBar: ScrollBar | null = null;
  private _selectedIndex = -1;
  private _startIndex = 0;

  /** `shown[0]` shows the item at the start index. */
  private readonly shown: ListCell[] = [];
  /** Distance from one cell to the next. */
  private pitchX = 0;
  private pitchY = 0;
  /** A line lies across the direction in which the list goes on. */
  private cellsPerLine = 1;
  private lines = 0;
  private measuredWidth = 0;
  private measuredHeight = 0;

  override get componentType(): string {
    return 'List';
  }

  protected override createChildren(): void {
    const self = this as { content: Box; bottomLayer: Box; cellContainer: Box };
    self.content = new Box();
    self.bottomLayer = createLayer(this.content);
    self.cellContainer = createLayer(this.content);
    this.addChild(this.content);
  }

  // ---------------------------------------------------------------- data

  get array(): unknown[] {
    return this._array;
  }
  set array(value: unknown[]) {
    this._array = value ?? [];
    this.isFilled = true;
    this.refresh();
    this.keepSelection();
  }
  get length(): number {
    return this._array.length;
  }
  getItem(index: number): unknown {
    return this._array[index];
  }
  setItem(index: number, item: unknown): void {
    if (index < 0 || index >= this._array.length) return;
    this._array[index] = item;
    this.refresh();
  }
  /** Fills only the cell that shows the item. */
  changeItem(index: number, item: unknown): void {
    if (index < 0 || index >= this._array.length) return;
    this._array[index] = item;
    const cell = this.getCell(index);
    if (cell) this.renderItem(cell, index);
  }
  addItem(item: unknown): void {
    this.addItemAt(item, this._array.length);
  }
  addItemAt(item: unknown, index: number): void {
    this._array.splice(index, 0, item);
    this.refresh();
  }
  deleteItem(index: number): void {
    if (index < 0 || index >= this._array.length) return;
    this._array.splice(index, 1);
    this.refresh();
    this.keepSelection();
  }

  /** Fills the cells again. */
  refresh(): void {
    this.callLater(this.changeCells);
  }

  // ---------------------------------------------------------------- cells

  /** Class or layout of a cell. */
  get itemRender(): LayoutNode | (new () => ListCell) | null {
    return this._itemRender;
  }
  set itemRender(value: LayoutNode | (new () => ListCell) | null) {
    if (this._itemRender === value) return;
    this._itemRender = value;
    for (const cell of this.shown) cell.destroy();
    this.shown.length = 0;
    this.refresh();
  }

  /** Cells side by side; 0: as many as fit. */
  get repeatX(): number {
    return this._repeatX;
  }
  set repeatX(value: number) {
    this._repeatX = value;
    this.refresh();
  }
  /** Cells one below the other; 0: as many as fit, or as there are items while no height is set. */
  get repeatY(): number {
    return this._repeatY;
  }
  set repeatY(value: number) {
    this._repeatY = value;
    this.refresh();
  }
  get spaceX(): number {
    return this._spaceX;
  }
  set spaceX(value: number) {
    this._spaceX = value;
    this.refresh();
  }
  get spaceY(): number {
    return this._spaceY;
  }
  set spaceY(value: number) {
    this._spaceY = value;
    this.refresh();
  }

  get cells(): readonly ListCell[] {
    this.runCallLater(this.changeCells);
    return this.shown;
  }
  /** The cell that shows an item, while one does. */
  getCell(index: number): ListCell | null {
    return this.cells[index - this._startIndex] ?? null;
  }
  get cellWidth(): number {
    return this.sampleCell()?.width ?? 0;
  }
  get cellHeight(): number {
    return this.sampleCell()?.height ?? 0;
  }

  protected createItem(): ListCell {
    const render = this._itemRender;
    if (typeof render === 'function') return new render();
    const cell = render && createComp(render);
    if (!(cell instanceof UIComponent)) throw new Error(`List "${this.name}" has no cell to show`);
    return cell;
  }

  /** Shows an item in a cell, or hides a cell that has none. */
  protected renderItem(cell: ListCell, index: number): void {
    const hasItem = index >= 0 && index < this._array.length;
    cell.visible = hasItem;
    if (!hasItem) return;
    this.placeCell(cell, index);
    this.fillCell(cell, index);
  }

  protected fillCell(cell: ListCell, index: number): void {
    cell.dataSource = this._array[index];
    if (this.renderHandler) runCallback(this.renderHandler, cell, index);
    else if (this.hasListener('render')) this.event('render', [cell, index, this]);
  }

  /** The list's own ear on a new cell. */
  protected listenToCell(cell: ListCell): void {
    for (const type of cellEvents) cell.hook(type, this, this.onCellMouse);
  }

  protected onCellMouse(event: PointerInput): void {
    const place = this.shown.indexOf(event.currentTarget as ListCell);
    if (place < 0) return;
    const index = this._startIndex + place;
    if (event.type === NodeEvent.CLICK && this.selectEnable) this.selectedIndex = index;
    runCallback(this.mouseHandler, event, index);
  }

  // ---------------------------------------------------------------- selection

  get selectedIndex(): number {
    return this._selectedIndex;
  }
  /** What is chosen before there are data waits for them; later nothing can be chosen that isn't there. */
  set selectedIndex(value: number) {
    if (this.isFilled && value >= this._array.length) value = -1;
    if (this._selectedIndex === value) return;
    this._selectedIndex = value;
    this.event(NodeEvent.CHANGE);
    runCallback(this.selectHandler, value);
  }
  /** Nobody may go on with an item that has gone. */
  private keepSelection(): void {
    if (this._selectedIndex >= this._array.length) this.selectedIndex = -1;
  }
  get selectedItem(): unknown {
    return this._array[this._selectedIndex];
  }

  // ---------------------------------------------------------------- scrolling

  /** Makes the list scroll up and down; an empty skin shows no bar. */
  get vScrollBarSkin(): string | null {
    return this._vScrollBarSkin;
  }
  set vScrollBarSkin(value: string | null) {
    this._vScrollBarSkin = value;
    this.setScrollBar(value, true);
  }
  get hScrollBarSkin(): string | null {
    return this._hScrollBarSkin;
  }
  set hScrollBarSkin(value: string | null) {
    this._hScrollBarSkin = value;
    this.setScrollBar(value, false);
  }
  get scrollBar(): ScrollBar | null {
    return this._scrollBar;
  }

  /** First item shown. A list that scrolls sets it itself. */
  get startIndex(): number {
    this.runCallLater(this.changeCells);
    return this._startIndex;
  }
  set startIndex(value: number) {
    this._startIndex = Math.max(0, value);
    this.refresh();
  }

  scrollTo(index: number): void {
    this.runCallLater(this.changeCells);
    if (this._scrollBar) {
      this._scrollBar.stopScroll();
      this._scrollBar.value = this.scrollValueOf(index);
    } else this.startIndex = index;
  }

  tweenTo(index: number, durationMs = 200, complete?: Callback): void {
    this.runCallLater(this.changeCells);
    const bar = this._scrollBar;
    if (!bar) {
      this.startIndex = index;
      runCallback(complete);
      return;
    }
    bar.stopScroll();
    const value = Math.min(this.scrollValueOf(index), bar.max);
    Tween.to(bar, { value }, durationMs, { ease: Ease.sineOut, complete });
  }

  /** Scrolls no further than it takes to show an item whole, with its neighbours where there is room for them. */
  reveal(index: number, durationMs = 0): void {
    this.runCallLater(this.changeCells);
    const bar = this._scrollBar;
    if (!bar || index < 0) return;
    const size = this.vertical ? this.height : this.width;
    const cell = this.linePitch - (this.vertical ? this._spaceY : this._spaceX);
    const beside = Math.min(this.linePitch, Math.max(0, (size - cell) / 2));
    const start = this.scrollValueOf(index);
    const near = Math.max(start + cell + beside - size, Math.min(bar.value, start - beside));
    const value = Math.max(0, Math.min(near, bar.max));
    bar.stopScroll();
    if (durationMs > 0) Tween.to(bar, { value }, durationMs, { ease: Ease.sineOut });
    else bar.value = value;
  }

  private scrollValueOf(index: number): number {
    return Math.floor(index / this.cellsPerLine) * this.linePitch;
  }

  private setScrollBar(skin: string | null, vertical: boolean): void {
    if (skin === null) {
      if (this._scrollBar?.vertical !== vertical) return;
      this._scrollBar.destroy();
      this._scrollBar = null;
      this.scrollRect = null;
      this.content.x = this.content.y = 0;
      this.content.renderGroup = false;
    } else {
      if (!this._scrollBar) {
        this._scrollBar = new ScrollBar();
        this._scrollBar.floating = true;
        this._scrollBar.target = this;
        this._scrollBar.hook(NodeEvent.CHANGE, this, this.onScroll);
        this.addChild(this._scrollBar);
        // Scrolling then moves one matrix in place of every cell.
        this.content.renderGroup = true;
      }
      this._scrollBar.vertical = vertical;
      this._scrollBar.skin = skin;
    }
    this.refresh();
  }

  private onScroll(): void {
    const value = this._scrollBar!.value;
    if (this._scrollBar!.vertical) this.content.y = 0 - value;
    else this.content.x = 0 - value;
    this.showFrom(this.firstIndexAt(value));
  }

  private firstIndexAt(value: number): number {
    const lastStart = Math.max(0, Math.ceil(this._array.length / this.cellsPerLine) - this.lines);
    const line = this.linePitch ? Math.floor(value / this.linePitch) : 0;
    return Math.max(0, Math.min(line, lastStart)) * this.cellsPerLine;
  }

  /** Cells that have left at one end come in at the other. */
  private showFrom(start: number): void {
    const { shown } = this;
    const moved = start - this._startIndex;
    this._startIndex = start;
    if (Math.abs(moved) >= shown.length) {
      this.renderItems();
      return;
    }
    for (let count = 0; count < moved; count++) {
      const cell = shown.shift()!;
      shown.push(cell);
    }
    for (let count = 0; count > moved; count--) {
      const cell = shown.pop()!;
      shown.unshift(cell);
    }
    const first = moved > 0 ? shown.length - moved : 0;
    for (let place = first; place < first + Math.abs(moved); place++) {
      this.renderItem(shown[place]!, start + place);
    }
  }

  // ---------------------------------------------------------------- geometry

  private get vertical(): boolean {
    return this._scrollBar?.vertical ?? true;
  }
  private get linePitch(): number {
    return this.vertical ? this.pitchY : this.pitchX;
  }

  /** Brings cells, range and contents up to date. */
  protected changeCells(): void {
    if (this.destroyed) return;
    this.countLines();
    const wanted = Math.min(this.lines * this.cellsPerLine, this._array.length);
    while (this.shown.length < wanted) this.addCell();
    this.updateSize();
    this.updateRange();
    this.renderItems();
  }

  private renderItems(): void {
    for (let place = 0; place < this.shown.length; place++) {
      this.renderItem(this.shown[place]!, this._startIndex + place);
    }
  }

  private sampleCell(): ListCell | null {
    if (!this.shown.length && this._itemRender) this.addCell();
    return this.shown[0] ?? null;
  }

  private addCell(): void {
    const cell = this.createItem();
    cell.name = `item${this.shown.length}`;
    this.shown.push(cell);
    this.cellContainer.addChild(cell);
    this.listenToCell(cell);
    this.cellCreated(cell);
  }

  protected cellCreated(_cell: ListCell): void {}

  private countLines(): void {
    const { length } = this._array;
    const sample = length ? this.sampleCell() : (this.shown[0] ?? null);
    if (!sample) {
      this.lines = 0;
      return;
    }
    this.pitchX = sample.width + this._spaceX;
    this.pitchY = sample.height + this._spaceY;
    const columns = this._repeatX || (this.hasWidth ? fitting(this._width + this._spaceX, this.pitchX) : 0);
    const rows = this._repeatY || (this.hasHeight ? fitting(this._height + this._spaceY, this.pitchY) : 0);
    this.cellsPerLine = (this.vertical ? columns : rows) || 1;
    const allLines = Math.ceil(length / this.cellsPerLine);
    if (!this._scrollBar) {
      this.lines = rows || allLines;
      return;
    }
    const windowSize = this.vertical ? this._height : this._width;
    const visible = Number.isNaN(windowSize)
      ? (this.vertical ? rows : columns) || allLines
      : Math.ceil(windowSize / this.linePitch);
    // One more, since the first and the last can both be cut.
    this.lines = Math.min(visible + 1, allLines);
  }

  private placeCell(cell: ListCell, index: number): void {
    const line = Math.floor(index / this.cellsPerLine) - (this._scrollBar ? 0 : this.firstLine);
    const place = index % this.cellsPerLine;
    cell.x = (this.vertical ? place : line) * this.pitchX;
    cell.y = (this.vertical ? line : place) * this.pitchY;
  }

  private get firstLine(): number {
    return Math.floor(this._startIndex / this.cellsPerLine);
  }

  /** The list's size while none is set: that of its lines, as far as the window over them is not limited. */
  private updateSize(): void {
    const { vertical, cellsPerLine, _array: array } = this;
    const across = Math.min(cellsPerLine, this._repeatX && vertical ? cellsPerLine : array.length);
    const limit = (vertical ? this._repeatY : this._repeatX) || Number.POSITIVE_INFINITY;
    const along = Math.min(limit, Math.ceil(array.length / cellsPerLine));
    const width = Math.max(0, (vertical ? across : along) * this.pitchX - this._spaceX);
    const height = Math.max(0, (vertical ? along : across) * this.pitchY - this._spaceY);
    const changed =
      (!this.hasWidth && width !== this.measuredWidth) || (!this.hasHeight && height !== this.measuredHeight);
    this.measuredWidth = width;
    this.measuredHeight = height;
    if (changed) this._sizeChanged();
  }

  private updateRange(): void {
    const bar = this._scrollBar;
    if (!bar) return;
    const { width, height } = this;
    const allLines = Math.ceil(this._array.length / this.cellsPerLine);
    const space = this.vertical ? this._spaceY : this._spaceX;
    const length = allLines * this.linePitch - space;
    bar.setRange(0, Math.max(0, length - (this.vertical ? height : width)), bar.value);
    // What fits needs no window, which would cut off red points that stand out.
    const scrolls = bar.max > 0 || bar.elasticDistance > 0;
    this.scrollRect = scrolls ? { x: 0, y: 0, width, height } : null;
    this._startIndex = this.firstIndexAt(bar.value);
  }

  protected override _sizeChanged(): void {
    const { width, height, content, _scrollBar: bar } = this;
    content.size(width, height);
    bar?.fitWindow(width, height);
    this.refresh();
    super._sizeChanged();
  }

  protected override measureWidth(): number {
    this.runCallLater(this.changeCells);
    return this.measuredWidth ?? 0;
  }
  protected override measureHeight(): number {
    this.runCallLater(this.changeCells);
    return this.measuredHeight ?? 0;
  }

  /** Only cells count, and they are counted when they are made. */
  protected override childResized(): void {}
}

const cellEvents = [NodeEvent.DOWN, NodeEvent.UP, NodeEvent.OVER, NodeEvent.OUT, NodeEvent.CLICK];

/** Another layer over the whole content; its empty area lets the pointer through. */
export function createLayer(parent: UIComponent): Box {
  const layer = new Box();
  layer.mouseThrough = true;
  layer.left = layer.right = layer.top = layer.bottom = 0;
  return parent.addChild(layer);
}

function fitting(room: number, pitch: number): number {
  return Math.max(1, Math.floor(room / pitch + 1e-6));
}
