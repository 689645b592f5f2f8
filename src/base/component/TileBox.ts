/*
 * Lays children out in a grid whose size follows from its content. `arrange` lets the handler sort
 * the children, cuts those that take a place into lines of `repeat`, measures the lines, and then
 * places them one after the other. The totals must be known before anything is placed, because
 * running from the right or from the bottom counts back from them.
 */
import { alignShareOf, type DisplayNode, runCallback } from '#engine';
import { StackBox } from './StackBox';

/**
 * One column or row: `length` runs along it with the gaps included, `breadth` is that of its
 * broadest item.
 */
interface Line {
  items: DisplayNode[];
  length: number;
  breadth: number;
}

/** Children in columns of `repeat` each, or in rows. */
export class TileBox extends StackBox {
  private _isVertical = true;
  private _repeat = 1;
  private _space2 = 0;
  private _hdir = 'right';
  private _vdir = 'bottom';

  constructor() {
    super();
    this.filterVisible = true;
    this.align = 'center';
  }

  /** True: the children fill columns. Sets the alignment back to the middle. */
  get isVertical(): boolean {
    return this._isVertical;
  }
  set isVertical(value: boolean) {
    this._isVertical = value;
    this.align = value ? 'center' : 'middle';
  }
  /** Children in each column, or row. */
  get repeat(): number {
    return this._repeat;
  }
  set repeat(value: number) {
    this._repeat = value;
    this.requestLayout();
  }
  /** Gap between columns, or rows. */
  get space2(): number {
    return this._space2;
  }
  set space2(value: number) {
    this._space2 = value;
    this.requestLayout();
  }
  /** "left": from right to left. */
  get hdir(): string {
    return this._hdir;
  }
  set hdir(value: string) {
    this._hdir = value;
    this.requestLayout();
  }
  /** "top": from bottom to top. */
  get vdir(): string {
    return this._vdir;
  }
  set vdir(value: string) {
    this._vdir = value;
    this.requestLayout();
  }

  protected override arrange(): void {
    this.sortChildrenByHandler();
    const vertical = this._isVertical;
    const lines = this.collectLines();
    const length = Math.max(0, ...lines.map((line) => line.length));
    // Each line adds a gap, so the last one is taken off again: breadths 50 and 30 with a gap of
    // 10 give 60 + 40 - 10 = 90. Without lines this is minus one gap, which the `Math.max` below
    // lifts to 0.
    const breadth = lines.reduce((sum, line) => sum + line.breadth + this._space2, 0) - this._space2;
    const width = Math.max(0, vertical ? breadth : length);
    const height = Math.max(0, vertical ? length : breadth);
    let across = 0;
    for (const line of lines) {
      this.placeLine(line, across, width, height);
      across += line.breadth + this._space2;
    }
    this.size(width, height);
  }

  private collectLines(): Line[] {
    const lines: Line[] = [];
    // The loop steps by this number, so 0 would never come to an end.
    const repeat = Math.max(1, this._repeat);
    const items = this.children.filter((child) => this.takesPlace(child));
    for (let first = 0; first < items.length; first += repeat) {
      // Starting one gap below zero leaves gaps only between items: two of 40 with a gap of 10
      // give -10 + 50 + 50 = 90.
      const line: Line = { items: items.slice(first, first + repeat), length: -this.space, breadth: 0 };
      for (const item of line.items) {
        const width = item.width * item.scaleX;
        const height = item.height * item.scaleY;
        line.length += (this._isVertical ? height : width) + this.space;
        line.breadth = Math.max(line.breadth, this._isVertical ? width : height);
      }
      lines.push(line);
    }
    return lines;
  }

  private placeLine({ items, breadth }: Line, across: number, totalWidth: number, totalHeight: number): void {
    const vertical = this._isVertical;
    // Part of the spare breadth that goes before an item; an alignment without a share counts as
    // 0.
    const share = alignShareOf(this.align) ?? 0;
    let along = 0;
    for (const item of items) {
      const width = item.width * item.scaleX;
      const height = item.height * item.scaleY;
      // Alignment works within the line's own breadth, whichever way the lines run.
      const x = vertical ? across : along;
      const y = vertical ? along : across;
      const roomX = vertical ? breadth : width;
      const roomY = vertical ? height : breadth;
      // Only the item's cell is mirrored, not the alignment within it: with a total of 200, x 0, a
      // cell of 60, an item of 40 and a share of 0.5, "left" gives 200 - 0 - 60 + 10 = 150.
      item.x =
        (this._hdir === 'left' ? totalWidth - x - roomX : x) + (roomX - width) * (vertical ? share : 0);
      item.y =
        (this._vdir === 'top' ? totalHeight - y - roomY : y) + (roomY - height) * (vertical ? 0 : share);
      along += (vertical ? height : width) + this.space;
    }
  }

  /** The handler's order is that of drawing too. */
  private sortChildrenByHandler(): void {
    if (!this.sortHandler) return;
    // A copy, as `setChildIndex` changes the children while the loop below runs. The handler must
    // reorder this array in place; what it returns is not used.
    const order = [...this.children];
    runCallback(this.sortHandler, order);
    order.forEach((child, index) => {
      this.setChildIndex(child, index);
    });
  }
}
