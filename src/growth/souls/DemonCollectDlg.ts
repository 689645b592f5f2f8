/*
 * Lists the medals of the current NPC, collected ones first and then by id, each in a row that
 * unfolds.
 */
import { NodeEvent } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { VList } from '../../base/component/VList';
import { gameGlobal } from '../../shell/gameGlobal';
import { DemonCollectCellView } from './DemonCollectCellView';

/** The medals for sets of souls. */
export class DemonCollectDlg extends BaseDialog {
  declare lstMedals: VList;

  protected override onCreate(): void {
    const { demonLock } = gameGlobal.manager;
    const rank = (id: number): number => Number(!demonLock.checkCollectIsActive(id));
    this.lstMedals.setItem(DemonCollectCellView);
    // The list comes out of a filter, so sorting it in place changes no shared table.
    this.lstMedals.data = demonLock
      .getCollectList()
      .sort((one, other) => rank(one.id) - rank(other.id) || one.id - other.id);
    this.lstMedals.event(NodeEvent.CHANGE);
  }
}
