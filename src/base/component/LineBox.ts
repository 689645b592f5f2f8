/*
 * Lays the children that take a place one after another along one axis and aligns them across it.
 * A subclass supplies the axes, so the same arithmetic serves rows and columns. Each arrangement
 * remembers its children, and the next sort uses that memory to tell newcomers from those already
 * placed.
 */
import { alignShareOf, type DisplayNode, runCallback } from '#engine';
import { StackBox } from './StackBox';

export interface Axes {
  along: 'x' | 'y';
  across: 'x' | 'y';
  length: 'width' | 'height';
  breadth: 'width' | 'height';
  lengthScale: 'scaleX' | 'scaleY';
  breadthScale: 'scaleX' | 'scaleY';
}

/** Puts its children one behind the other. */
export abstract class LineBox extends StackBox {
  protected abstract readonly axes: Axes;
  /** The children of the last arrangement. */
  private placed = new Set<DisplayNode>();

  protected override arrange(): void {
    const { along, across, length, breadth, lengthScale, breadthScale } = this.axes;
    const items = this.children.filter((child) => this.takesPlace(child));
    const ownBreadth = this[breadth === 'height' ? 'hasHeight' : 'hasWidth'] ? this[breadth] : 0;
    // Without a breadth of its own the box aligns within its broadest scaled child; 0 keeps
    // Math.max finite when there are none.
    const room = ownBreadth || Math.max(0, ...items.map((item) => item[breadth] * item[breadthScale]));
    const share = alignShareOf(this.align);
    let place = 0;
    for (const item of this.sort(items)) {
      item[along] = place;
      place += item[length] * item[lengthScale] + this.space;
      if (share !== undefined) item[across] = (room - item[breadth] * item[breadthScale]) * share;
    }
    this.placed = new Set(items);
  }

  /** By place; children that came since the last time and stand nowhere yet follow the one before them. */
  protected sort(items: DisplayNode[]): DisplayNode[] {
    // The handler must order the array in place, as its result is not used.
    if (this.sortHandler) {
      runCallback(this.sortHandler, items);
      return items;
    }
    const { along } = this.axes;
    let place = Number.NEGATIVE_INFINITY;
    const places = new Map<DisplayNode, number>();
    for (const item of items) {
      // With A at 0, B at 50 and a new C at 0 behind B, C takes 50 and stays behind B.
      if (item[along] !== 0 || !this.placed.size || this.placed.has(item)) place = item[along];
      places.set(item, place);
    }
    // Equal places are compared first, because subtracting two negative infinities gives NaN.
    return items.sort((a, b) => (places.get(a) === places.get(b) ? 0 : places.get(a)! - places.get(b)!));
  }

  override resetLayoutX(): void {
    if (this.enable) super.resetLayoutX();
  }
  override resetLayoutY(): void {
    if (this.enable) super.resetLayoutY();
  }
}
