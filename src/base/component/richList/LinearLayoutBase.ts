/*
 * Lays items out along one line, a column or a row as isColumn says, and keeps the length of each
 * item that was measured; the others count with the typical size. An update finds the items in
 * view from the scroll value, places their renderers and records their real sizes. Since these
 * sizes shift what follows, it then looks again and asks for another update when the range has
 * changed. Scrolling uses the same search.
 */
import { alignShareOf, type UIComponent } from '#engine';
import { LayoutBase } from './LayoutBase';

/** Places items of different sizes one behind the other. */
export abstract class LinearLayoutBase extends LayoutBase {
  /** "left", "center" or "right": place of the items of a column. */
  horizontalAlign = 'left';
  /** "top", "middle" or "bottom": place of the items of a row. */
  verticalAlign = 'top';
  /** Sizes along the line, as far as they are known. */
  private readonly sizes: (number | undefined)[] = [];
  private _space = 6;

  protected abstract readonly isColumn: boolean;

  get space(): number {
    return this._space;
  }
  set space(value: number) {
    this._space = Number(value) || 0;
    this.target?.invalidateDisplayList();
  }

  getElementSize(index: number): number {
    return this.sizes[index] ?? (this.isColumn ? this.typicalHeight : this.typicalWidth);
  }
  getStartPosition(index: number): number {
    let position = 0;
    for (let before = 0; before < index; before++) position += this.getElementSize(before) + this._space;
    return position;
  }
  /**
   * The gap after the last item is taken off again: three items of 20 with a gap of 6 give 78 - 6
   * = 72. Without items it is 0.
   */
  getElementTotalSize(): number {
    const count = this.target?.numElements() ?? 0;
    return count && this.getStartPosition(count) - this._space;
  }

  /** The item at a position; the gap behind an item belongs to it. -1 when there is none. */
  findIndexAt(position: number, low: number, high: number): number {
    let start = this.getStartPosition(low);
    if (position < start) return -1;
    for (let index = low; index <= high; index++) {
      start += this.getElementSize(index) + this._space;
      if (position < start) return index;
    }
    return -1;
  }

  override clearVirtualLayoutCache(): void {
    this.sizes.length = 0;
  }
  /**
   * An empty slot moves the known sizes behind it along, so that each stays with its item.
   */
  override elementAdded(index: number): void {
    this.sizes.splice(index, 0, undefined);
  }
  override elementRemoved(index: number): void {
    this.sizes.splice(index, 1);
  }
  /**
   * An item beyond the recorded sizes is passed over; it is measured when it is placed.
   */
  override onCellSizeChanged(index: number, renderer: UIComponent): void {
    if (index >= 0 && index < this.sizes.length) this.sizes[index] = this.lengthOf(renderer);
  }

  override updateDisplayList(width: number, height: number): void {
    const { target } = this;
    if (!target) return;
    const count = target.numElements();
    if (!count) {
      target.setContentSize(0, 0);
      return;
    }
    // A scroll may already have set the range, and that holds for one update only.
    if (!this.scrollComputed) this.getIndexInView();
    this.scrollComputed = false;
    let breadth = this.isColumn ? target.contentWidth : target.contentHeight;
    if (this.startIndex >= 0) breadth = this.placeItems(this.isColumn ? width : height);
    const length = this.getElementTotalSize();
    if (this.isColumn) target.setContentSize(breadth, length);
    else target.setContentSize(length, breadth);
    // Now that they are measured, the items may leave room for more.
    if (this.getIndexInView()) target.invalidateDisplayList();
  }

  /** Answers the largest breadth in view. */
  private placeItems(room: number): number {
    const target = this.target!;
    const share = alignShareOf(this.isColumn ? this.horizontalAlign : this.verticalAlign) ?? 0;
    let largest = 0;
    // Frees first, so that the renderers going out of view can serve the items coming in.
    target.setVirtualElementIndicesInView(this.startIndex, this.endIndex);
    let position = this.getStartPosition(this.startIndex);
    for (let index = this.startIndex; index <= this.endIndex; index++) {
      const renderer = target.getVirtualElementAt(index);
      if (renderer) {
        const breadth = this.isColumn ? renderer.width : renderer.height;
        // An item broader than the room starts at 0 instead of before the edge.
        const across = Math.max(0, (room - breadth) * share);
        // Recorded before the position moves on, so that the next item follows the real size, not
        // the estimate.
        this.sizes[index] = this.lengthOf(renderer);
        renderer.x = this.isColumn ? across : position;
        renderer.y = this.isColumn ? position : across;
        largest = Math.max(largest, breadth);
      }
      position += this.getElementSize(index) + this._space;
    }
    return largest;
  }

  protected override getIndexInView(): boolean {
    const { target } = this;
    const count = target?.numElements() ?? 0;
    if (!target || !count || target.width <= 0 || target.height <= 0) {
      this.setIndices(-1, -1);
      return false;
    }
    const top = target.scrollValue();
    const bottom = top + (this.isColumn ? target.height : target.width);
    if (top > this.getElementTotalSize() || bottom < 0) {
      this.setIndices(-1, -1);
      return false;
    }
    const first = this.findIndexAt(top, 0, count - 1);
    const last = this.findIndexAt(bottom, 0, count - 1);
    // A list pulled before its start has a negative top, which finds no item, so 0 is taken; a
    // bottom past the last item takes the last.
    return this.setIndices(Math.max(0, first), last < 0 ? count - 1 : last);
  }

  private lengthOf(renderer: UIComponent): number {
    return this.isColumn ? renderer.height : renderer.width;
  }
}
