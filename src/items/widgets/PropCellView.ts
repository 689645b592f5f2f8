/*
 * Shows names and values as two labels of many lines, matched by their index, and sizes the cell
 * to the text.
 */
import type { Label } from '#engine';
import { CellView } from '../../base/component/CellView';

const lineHeight = 30;
const gap = 10;
const usualNameWidth = 110;
const usualValueX = 130;

/** Names with their values, in two columns of text. */
export class PropCellView extends CellView {
  declare lblNames: Label;
  declare lblValues: Label;

  get typecolor(): string {
    return this.lblNames.color;
  }
  set typecolor(color: string) {
    this.lblNames.color = color;
  }
  get valuecolor(): string {
    return this.lblValues.color;
  }
  set valuecolor(color: string) {
    this.lblValues.color = color;
  }

  /**
   * Widths are measured after the texts are set. Names up to 110 wide leave the values at x 130;
   * names 150 wide move them to 160. Three lines make a height of 90.
   */
  setText(names: readonly string[], values: readonly string[]): void {
    const { lblNames, lblValues } = this;
    lblNames.text = names.join('\n');
    lblValues.text = values.join('\n');
    const nameWidth = lblNames.textWidth;
    lblValues.x = nameWidth > usualNameWidth ? nameWidth + gap : usualValueX;
    this.size(
      Math.max(nameWidth, lblValues.x + lblValues.textWidth),
      Math.max(names.length, values.length) * lineHeight,
    );
  }
}
