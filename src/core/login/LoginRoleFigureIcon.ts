/*
 * Fills one cell of the figure list: sex and index choose the picture, then the mark is set. The
 * dialog also calls `changeSelect` alone, to move the mark without setting the picture again.
 */
import type { ImageBase } from '#engine';
import { CellView } from '../../base/component/CellView';
import { figureUrl, Sex } from './roleCreation';

export class LoginRoleFigureIcon extends CellView {
  declare icon: ImageBase;
  declare light: ImageBase;

  renderCell(male: boolean, index: number, selected: boolean): this {
    this.icon.skin = figureUrl(male ? Sex.MALE : Sex.FEMALE, index);
    this.changeSelect(selected);
    return this;
  }

  changeSelect(selected: boolean): void {
    this.light.visible = selected;
  }
}
