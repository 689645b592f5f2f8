/*
 * Offers the figures 0 to `figureCount` - 1 in a list and moves a single mark among them.
 * `selected` holds both the mark at opening and the answer, so confirming without a click returns
 * the number that was passed in.
 */
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import { confirmed } from '../../base/DialogResult';
import type { LoginRoleFigureIcon } from './LoginRoleFigureIcon';

/** Picks a head figure; closes with result 2 and its number. */
export class LoginRoleFigureDlg extends BaseDialog {
  declare lstIcons: List;

  constructor(
    private readonly male: boolean,
    private readonly figureCount: number,
    private selected: number,
  ) {
    super();
  }

  protected override onCreate(): void {
    this.lstIcons.array = Array.from({ length: this.figureCount }, (_, figure) => figure);
  }

  onLstIconsRender(cell: LoginRoleFigureIcon, index: number): void {
    cell.renderCell(this.male, index, index === this.selected);
  }

  onLstIconsCellClick(_event: unknown, index: number): void {
    // The old mark must go before `selected` is overwritten, as that number finds its cell. A cell
    // that getCell does not yield is skipped.
    (this.lstIcons.getCell(this.selected) as LoginRoleFigureIcon | null)?.changeSelect(false);
    this.selected = index;
    (this.lstIcons.getCell(index) as LoginRoleFigureIcon | null)?.changeSelect(true);
  }

  onBtnConfirmClick(): void {
    this.close(confirmed, this.selected);
  }
}
