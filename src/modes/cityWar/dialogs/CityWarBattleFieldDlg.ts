/*
 * Loads the history of attacks into a list, through keepFresh from onCreate, and passes clicks
 * inside a row on to the cell's publish.
 */
import { BaseDialog } from '../../../base/BaseDialog';
import type { List } from '../../../base/component/List';
import { keepFresh } from '../../../base/keepFresh';
import { gameGlobal } from '../../../shell/gameGlobal';
import type { CityWarBattleFieldCellView } from './CityWarBattleFieldCellView';

/** Who has attacked the player's cities. */
export class CityWarBattleFieldDlg extends BaseDialog {
  declare lstReport: List;

  protected override onCreate(): void {
    keepFresh(this, () => this.load());
  }

  private async load(): Promise<void> {
    // A failed request becomes null and leaves the list as it was. The dialog may be gone after
    // the wait, so the list is filled only while it lives.
    const answer = await gameGlobal.manager.cityWar.sendAttackedHistoryReq().catch(() => null);
    if (answer && !this.destroyed) this.lstReport.data = [...answer.records];
  }

  protected onLstReportCellChildClick(_event: unknown, index: number): void {
    void (this.lstReport.getCell(index) as CityWarBattleFieldCellView | null)?.publish();
  }
}
