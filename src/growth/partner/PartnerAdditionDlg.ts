/*
 * Lists the properties that the partner's rank and stars give together. On creation load() fetches
 * the star row, adds its properties to those of the rank, fits the dialog's height and then hands
 * the rows to the list, whose render handler writes the cells.
 */
import { Data } from '#data';
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import { fitHeight } from '../../items/props/CommonPropDlg';
import { describeProps, propName } from '../../items/props/propTexts';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import { sumAmounts } from '../shared/sumAmounts';
import type { PartnerPropCellView } from './PartnerPropCellView';
import { getStarRow } from './partnerProps';

/** What the partner's rank and stars give his owner. */
export class PartnerAdditionDlg extends BaseDialog {
  declare lstProps: List;

  protected override onCreate(): void {
    this.load().catch(ui.reportFailure);
  }

  protected onLstPropsRender(cell: PartnerPropCellView, index: number): void {
    const [id, value] = this.lstProps.getItem(index) as [number, number];
    cell.setData(propName(id), value, Data.getProperty(id)?.type ?? 0);
  }

  private async load(): Promise<void> {
    const { partner } = gameGlobal.manager.player.me;
    const star = await getStarRow(partner);
    // The dialog may have been closed while the star row was loading.
    if (this.destroyed) return;
    const total = sumAmounts([partner.config?.roleProperties ?? {}, star?.roleProperties ?? {}]);
    const { lstProps } = this;
    const rows = describeProps(total, { ranges: false }).map(({ id }) => [id, total[id]]);
    // Two cells stand side by side, so 5 properties need 3 lines, each a cell's height plus the
    // spacing.
    fitHeight(this, lstProps, Math.ceil(rows.length / 2) * (lstProps.cellHeight + lstProps.spaceY));
    lstProps.data = rows;
  }
}
