/*
 * Shows up to two attribute changes as centred name and value pairs, and goes back to the pool by
 * itself. `setText` lays the pairs out from left to right and then centres `container`. The labels
 * outlive a trip through the pool, so each call must set again whatever depends on the changes.
 */
import { Box, Label, Tween } from '#engine';
import { ObjectPool } from '../../shell/ObjectPool';

export interface PropChange {
  displayName: string;
  /** Negative for a loss. */
  prop: number | string;
}

const gainColor = '#00FF00';
const lossColor = '#FF0000';

/** One or two changed attributes side by side. */
export class PropChangeTipItem extends Box {
  readonly container = new Box();
  private readonly pairs: [name: Label, value: Label][] = [];

  constructor() {
    super();
    this.size(250, 43);
    this.pivotX = this.width / 2;
    this.mouseEnabled = false;
    this.mouseThrough = true;
    this.addChild(this.container);
  }

  setText(changes: readonly PropChange[]): void {
    let end = 0;
    changes.slice(0, 2).forEach((change, index) => {
      this.pairs[index] ??= [this.createLabel(), this.createLabel()];
      end = showPair(this.pairs[index], change, index === 0 ? 0 : end + 20);
    });
    // A reused item may own two pairs while only one change is shown; the second is hidden, not
    // destroyed.
    this.pairs.forEach((pair, index) => {
      for (const label of pair) label.visible = index < changes.length;
    });
    // If the last pair ends at 218, the container is 220 wide and x becomes (250 - 220) / 2 = 15.
    this.container.width = end + 2;
    this.container.x = (this.width - this.container.width) / 2;
  }

  /** The pool takes it back. */
  reset(): void {
    Tween.clearAll(this);
    Tween.clearAll(this.container);
  }

  protected override parentChanged(): void {
    super.parentChanged();
    // Leaving the parent is what recycles the item, so whoever removes it must not put it back
    // again.
    if (!this.parent) ObjectPool.put(this);
  }

  private createLabel(): Label {
    return this.container.addChild(
      Object.assign(new Label(), { fontSize: 26, stroke: 3, strokeColor: '#000000' }),
    );
  }
}

/** Answers where the pair ends. */
function showPair([name, value]: [Label, Label], { displayName, prop }: PropChange, x: number): number {
  // Tested as text because `prop` may be a string; 0 counts as a gain and reads "+0".
  const isLoss = String(prop).startsWith('-');
  name.text = displayName;
  value.text = isLoss ? String(prop) : `+${prop}`;
  name.color = value.color = isLoss ? lossColor : gainColor;
  name.x = x;
  value.x = x + name.textWidth + 2;
  return value.x + value.textWidth;
}
