/*
 * Draws one titled group of properties as a cell whose height follows its number of rows.
 * `setData` sizes the inner list and then the cell, and the render handler fills each row from the
 * list's data.
 */
import type { Label } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { List } from '../../base/component/List';
import { fillPropRow } from './CommonPropDlg';
import type { PropLine } from './propTexts';

export interface PropGroup {
  title: string;
  rows: PropLine[];
}

export class GroupPropCellView extends CellView {
  declare lblTitle: Label;
  declare lstProperty: List;

  override updateData({ title, rows }: PropGroup): void {
    this.setData(title, rows);
  }

  setData(title: string, rows: readonly PropLine[]): void {
    const { lblTitle, lstProperty } = this;
    // Falls back to one column, so the division below never has 0 under it.
    const columns = lstProperty.repeatX || 1;
    lblTitle.text = title;
    // Five rows in two columns take three lines; no rows give a height of 0.
    lstProperty.height = Math.ceil(rows.length / columns) * lstProperty.cellHeight;
    lstProperty.data = [...rows];
    this.height = lstProperty.y + lstProperty.height;
  }

  protected onLstPropertyRender(row: { lblName: Label; lblValue: Label }, index: number): void {
    fillPropRow(row, this.lstProperty.getItem(index) as PropLine);
  }
}
