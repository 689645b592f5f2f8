import { UIComponent } from '#engine';
import { type Cost, enoughColor } from '../../items/costs/costOf';
import { NormalCostItem } from '../../items/costs/NormalCostItem';

/** What a step costs, side by side around the middle. */
export class CostRow extends UIComponent {
  /** From the middle of one cost to that of the next. */
  pitch = 140;
  enoughColor = enoughColor;

  private readonly cells: NormalCostItem[] = [];
  private count = 0;

  show(costs: readonly Cost[]): void {
    this.count = costs.length;
    while (this.cells.length < costs.length) {
      const cell = new NormalCostItem();
      cell.enoughColor = this.enoughColor;
      this.cells.push(cell);
      this.addChild(cell);
    }
    // Hidden cells keep their pictures: panels clear themselves for a moment at every step.
    this.cells.forEach((cell, index) => {
      cell.visible = index < costs.length;
      if (cell.visible) cell.updateData(costs[index]!);
    });
    this.arrange();
  }

  protected override _sizeChanged(): void {
    super._sizeChanged();
    if (this.cells) this.arrange();
  }

  private arrange(): void {
    const pitch = Math.min(this.pitch, this.width / Math.max(1, this.count));
    this.cells.forEach((cell, index) => {
      cell.x = this.width / 2 + (index - (this.count - 1) / 2) * pitch - cell.width / 2;
    });
  }
}
