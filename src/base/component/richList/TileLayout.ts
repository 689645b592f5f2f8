/*
 * Lays list items out in a grid of equal cells and asks the target only for the renderers whose
 * indices are in view. updateDisplayList drives a pass: it counts columns and rows, spreads free
 * room, finds the visible range, fetches those renderers and places them. Two Axis objects hold
 * the state of both directions, so the same arithmetic serves columns and rows. Setters store
 * their value and invalidate the target's display list, so computed results follow on the next
 * pass.
 */
import { alignShareOf, type UIComponent } from '#engine';
import { LayoutBase } from './LayoutBase';

export const ColumnAlign = {
  LEFT: 'left',
  JUSTIFY_USING_GAP: 'justifyUsingGap',
  JUSTIFY_USING_WIDTH: 'justifyUsingWidth',
} as const;
export const RowAlign = {
  TOP: 'top',
  JUSTIFY_USING_GAP: 'justifyUsingGap',
  JUSTIFY_USING_HEIGHT: 'justifyUsingHeight',
} as const;

/** One direction of the grid. */
class Axis {
  /**
   * While counting, -1 marks a direction that is not yet derived; an empty list leaves 0.
   */
  count = -1;
  /** Gap and cell size in use. */
  gap = 6;
  size = 0;
  /** Set from outside; they win over what is computed. */
  explicitGap: number | null = null;
  explicitSize: number | null = null;
  /** Fixed number of columns or rows; 0 is computed. */
  repeat = 0;
  /** Largest item seen. */
  largest = 0;

  /**
   * Never below 1, because fitting and getIndexInView divide by it, even when size and gap are
   * both 0.
   */
  get step(): number {
    return Math.max(this.size + this.gap, 1);
  }
  /**
   * The last cell needs no gap after it, so one gap is added to the room: 320 with cells of 100
   * and a gap of 10 gives 330 / 110 = 3. The result is at least 1, however small the room.
   */
  fitting(room: number, items: number): number {
    return clamp(Math.floor((Math.max(0, room) + this.gap) / this.step), 1, items);
  }
  /** Spreads the free room over the gaps, or over the cells. */
  justify(room: number, align: string): void {
    // An earlier pass may have replaced the gap with a justified one, so the explicit gap is
    // restored first.
    if (this.explicitGap !== null) this.gap = this.explicitGap;
    const free = room - this.size * this.count;
    if (free <= 0) return;
    // The old gap is dropped: room 340 with three cells of 100 leaves 40 for two gaps, 20 each. A
    // single cell divides by 1 instead of 0.
    if (align === 'justifyUsingGap') this.gap = free / Math.max(1, this.count - 1);
    else if (align !== 'left' && align !== 'top' && this.count > 0) {
      // The gap stays and the cells absorb the rest: room 340, three cells of 100, gap 5 gives (40
      // - 10) / 3 = 10 more per cell. measureCells resets the size before the next pass, so growth
      // does not add up.
      this.size += (free - (this.count - 1) * this.gap) / this.count;
    }
  }
  /**
   * No gap follows the last cell: three cells of 100 with a gap of 10 are 320 long.
   */
  get length(): number {
    return this.step * this.count - this.gap;
  }
}

/** Places the items of a list in a grid of equal cells. */
export class TileLayout extends LayoutBase {
  private readonly columns = new Axis();
  private readonly rows = new Axis();
  private look = {
    horizontalAlign: 'left',
    verticalAlign: 'top',
    columnAlign: ColumnAlign.LEFT as string,
    rowAlign: RowAlign.TOP as string,
  };

  get spaceX(): number {
    return this.columns.gap;
  }
  set spaceX(value: number) {
    // Input that is not a number becomes 0, which still counts as an explicit gap because only
    // null means unset.
    this.columns.gap = this.columns.explicitGap = Number(value) || 0;
    this.invalidate();
  }
  get spaceY(): number {
    return this.rows.gap;
  }
  set spaceY(value: number) {
    this.rows.gap = this.rows.explicitGap = Number(value) || 0;
    this.invalidate();
  }
  get repeatX(): number {
    return this.columns.repeat;
  }
  set repeatX(value: number) {
    this.columns.repeat = Number(value) || 0;
    this.invalidate();
  }
  get repeatY(): number {
    return this.rows.repeat;
  }
  set repeatY(value: number) {
    this.rows.repeat = Number(value) || 0;
    this.invalidate();
  }
  get columnWidth(): number {
    return this.columns.size;
  }
  set columnWidth(value: number) {
    // Both fields are written so that the getter answers at once and measureCells keeps this size
    // in later passes.
    this.columns.size = this.columns.explicitSize = value;
    this.invalidate();
  }
  get rowHeight(): number {
    return this.rows.size;
  }
  set rowHeight(value: number) {
    this.rows.size = this.rows.explicitSize = value;
    this.invalidate();
  }
  get columnCount(): number {
    return this.columns.count;
  }
  get rowCount(): number {
    return this.rows.count;
  }
  /** "left", "center" or "right"; "right" also begins with the rightmost column. */
  get horizontalAlign(): string {
    return this.look.horizontalAlign;
  }
  set horizontalAlign(value: string) {
    this.setLook('horizontalAlign', value);
  }
  get verticalAlign(): string {
    return this.look.verticalAlign;
  }
  set verticalAlign(value: string) {
    this.setLook('verticalAlign', value);
  }
  get columnAlign(): string {
    return this.look.columnAlign;
  }
  set columnAlign(value: string) {
    this.setLook('columnAlign', value);
  }
  get rowAlign(): string {
    return this.look.rowAlign;
  }
  set rowAlign(value: string) {
    this.setLook('rowAlign', value);
  }

  /**
   * The largest sizes only grow while measuring, so cells can become smaller only after this
   * reset.
   */
  override clearVirtualLayoutCache(): void {
    this.columns.largest = this.rows.largest = 0;
  }

  override updateDisplayList(width: number, height: number): void {
    const { target, columns, rows } = this;
    if (!target) return;
    // With scrollComputed set, the present start and end indices are used as they stand; otherwise
    // a first count is needed, because the range depends on step and count.
    if (!this.scrollComputed) {
      this.calculateRowAndColumn(width, height);
      this.adjustForJustify(width, height);
      this.getIndexInView();
    }
    this.scrollComputed = false;
    // Again, now that the items in view have been measured.
    this.calculateRowAndColumn(width, height);
    this.adjustForJustify(width, height);
    if (!columns.count || !rows.count || this.startIndex < 0) {
      target.setContentSize(0, 0);
      return;
    }
    target.setVirtualElementIndicesInView(this.startIndex, this.endIndex);
    for (let index = this.startIndex; index <= this.endIndex; index++) {
      const renderer = target.getVirtualElementAt(index);
      if (renderer) this.placeRenderer(renderer, index, width, height);
    }
    target.setContentSize(columns.length, rows.length);
  }

  /**
   * A vertical list fills row by row, a horizontal one column by column. Index 5 lands in column
   * 2, row 1 with three columns, but in column 1, row 2 with three rows.
   */
  private placeRenderer(renderer: UIComponent, index: number, width: number, height: number): void {
    const { columns, rows, look } = this;
    const vertical = this.target!.isVertical;
    const column = vertical ? index % columns.count : Math.floor(index / rows.count);
    const row = vertical ? Math.floor(index / columns.count) : index % rows.count;
    // Counted from the right edge: width 320, cell 100 and gap 10 put column 0 at 320 - 110 + 10 =
    // 220, flush with the edge.
    const x =
      look.horizontalAlign === 'right'
        ? width - (column + 1) * columns.step + columns.gap
        : column * columns.step;
    const y = look.verticalAlign === 'bottom' ? height - (row + 1) * rows.step + rows.gap : row * rows.step;
    renderer.x = Math.round(x + (columns.size - renderer.width) * (alignShareOf(look.horizontalAlign) ?? 0));
    renderer.y = Math.round(y + (rows.size - renderer.height) * (alignShareOf(look.verticalAlign) ?? 0));
  }

  private calculateRowAndColumn(width: number, height: number): void {
    const { columns, rows, target } = this;
    const count = target?.numElements() ?? 0;
    columns.count = rows.count = count ? -1 : 0;
    if (!target || !count) return;
    this.measureCells();
    const horizontal = !target.isVertical;
    if (columns.repeat > 0 || rows.repeat > 0) {
      if (columns.repeat > 0) columns.count = Math.min(columns.repeat, count);
      if (rows.repeat > 0) rows.count = Math.min(rows.repeat, count);
    } else if (horizontal) {
      rows.count = rows.fitting(height, count);
    } else {
      columns.count = columns.fitting(width, count);
    }
    const bothFixed = columns.repeat > 0 && rows.repeat > 0;
    // With both counts fixed, the one in the scroll direction is recomputed so that all items have
    // a cell: 10 items at 3 by 2 in a vertical list get 4 rows.
    if (rows.count < 0 || (bothFixed && !horizontal)) rows.count = Math.ceil(count / columns.count);
    if (columns.count < 0 || (bothFixed && horizontal)) columns.count = Math.ceil(count / rows.count);
  }

  /**
   * Takes the largest of the typical size, the renderers in view and earlier passes; with both
   * sizes explicit, no renderer is touched.
   */
  private measureCells(): void {
    const { columns, rows } = this;
    if (columns.explicitSize === null || rows.explicitSize === null) {
      columns.largest = Math.max(columns.largest, this.typicalWidth);
      rows.largest = Math.max(rows.largest, this.typicalHeight);
      for (let index = Math.max(0, this.startIndex); index <= this.endIndex; index++) {
        const renderer = this.target!.getVirtualElementAt(index);
        columns.largest = Math.max(columns.largest, renderer?.width ?? 0);
        rows.largest = Math.max(rows.largest, renderer?.height ?? 0);
      }
    }
    columns.size = columns.explicitSize ?? columns.largest;
    rows.size = rows.explicitSize ?? rows.largest;
  }

  private adjustForJustify(width: number, height: number): void {
    this.rows.justify(Math.max(0, height), this.look.rowAlign);
    this.columns.justify(Math.max(0, width), this.look.columnAlign);
  }

  protected override getIndexInView(): boolean {
    const { target } = this;
    const count = target?.numElements() ?? 0;
    if (!target || !count || !target.width || !target.height) {
      this.setIndices(-1, -1);
      return false;
    }
    const [along, across] = target.isVertical ? [this.rows, this.columns] : [this.columns, this.rows];
    const scroll = target.scrollValue();
    const first = Math.max(0, Math.floor(scroll / along.step));
    const end = Math.ceil((scroll + (target.isVertical ? target.height : target.width)) / along.step);
    const last = Math.max(0, end) * across.count - 1;
    return this.setIndices(clamp(first * across.count, 0, count - 1), clamp(last, 0, count - 1));
  }

  private setLook(key: keyof TileLayout['look'], value: string): void {
    this.look[key] = value;
    this.invalidate();
  }
  private invalidate(): void {
    this.target?.invalidateDisplayList();
  }
}

/**
 * The lower bound wins if the bounds cross. Being a const below the class, it can be called only
 * once the module has been evaluated.
 */
const clamp = (value: number, min: number, max: number): number => Math.max(min, Math.min(value, max));
