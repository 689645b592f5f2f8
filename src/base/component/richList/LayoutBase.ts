import type { UIComponent } from '#engine';

/** What a layout needs of the list whose items it places. */
export interface LayoutTarget {
  readonly width: number;
  readonly height: number;
  readonly contentWidth: number;
  readonly contentHeight: number;
  /** The list scrolls up and down. */
  readonly isVertical: boolean;
  layout: LayoutBase | null;
  numElements(): number;
  /** Size of the first item. */
  typicalLayoutRect(): { width: number; height: number } | null;
  invalidateDisplayList(): void;
  setContentSize(width: number, height: number): void;
  /** Frees every renderer outside of these positions. */
  setVirtualElementIndicesInView(start: number, end: number): void;
  /** The renderer of an item, made when needed; null outside of the data. */
  getVirtualElementAt(index: number): UIComponent | null;
  scrollValue(): number;
}

const typicalWidth = 71;
const typicalHeight = 22;

/** Decides which items of a list are in view, and places their renderers. */
export abstract class LayoutBase {
  /** First and last item in view; -1 when none is. */
  startIndex = -1;
  endIndex = -1;
  /** Size of an item that has not been seen yet. */
  protected typicalWidth = typicalWidth;
  protected typicalHeight = typicalHeight;
  /** Scrolling has found the items in view; the next update need not look again. */
  protected scrollComputed = false;
  private list: LayoutTarget | null = null;

  get target(): LayoutTarget | null {
    return this.list;
  }
  /** Layout files attach a layout this way. */
  set target(target: LayoutTarget | null) {
    if (target) target.layout = this;
    else this.detach();
  }

  attach(target: LayoutTarget): void {
    this.list = target;
    const size = target.typicalLayoutRect();
    if (size) this.setTypicalSize(size.width, size.height);
    target.invalidateDisplayList();
  }
  detach(): void {
    this.list = null;
  }

  setTypicalSize(width: number, height: number): void {
    this.typicalWidth = width || typicalWidth;
    this.typicalHeight = height || typicalHeight;
  }

  /** Answers whether other items have come into view. */
  scrollPositionChanged(): boolean {
    if (!this.getIndexInView()) return false;
    this.scrollComputed = true;
    this.list?.invalidateDisplayList();
    return true;
  }

  clearVirtualLayoutCache(): void {}
  elementAdded(_index: number): void {}
  elementRemoved(_index: number): void {}
  onCellSizeChanged(_index: number, _renderer: UIComponent): void {}
  abstract updateDisplayList(width: number, height: number): void;

  /** Finds the items in view; answers whether they have changed. */
  protected abstract getIndexInView(): boolean;

  protected setIndices(start: number, end: number): boolean {
    const changed = start !== this.startIndex || end !== this.endIndex;
    this.startIndex = start;
    this.endIndex = end;
    return changed;
  }
}
