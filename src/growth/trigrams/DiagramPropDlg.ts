/*
 * Fills three blocks of property totals once, when the dialog is created. Worn pieces and
 * activated sets come at once from data already held; strengthened slots follow later, as their
 * rows must be loaded first.
 */
import { Data } from '#data';
import { BaseDialog } from '../../base/BaseDialog';
import type { PropLines } from '../../items/widgets/PropLines';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import { sumAmounts } from '../shared/sumAmounts';

/** What pieces, sets and strengthened places give. */
export class DiagramPropDlg extends BaseDialog {
  declare viewWorn: PropLines;
  declare viewSets: PropLines;
  declare viewSlots: PropLines;

  protected override onCreate(): void {
    const { diagram, player } = gameGlobal.manager;
    const worn = player.me.diagrams.filter(({ owner }) => owner);
    this.viewWorn.show(sumAmounts(worn.map(({ config }) => config.properties)));
    this.viewSets.show(diagram.getSuitPropDatas());
    this.showSlots().catch(ui.reportFailure);
  }

  private async showSlots(): Promise<void> {
    const raised = Object.entries(gameGlobal.manager.diagram.slots).filter(([, level]) => level > 0);
    // The row of the level reached: part 3 at level 12 reads row 30012. Slots at level 0 were left
    // out above.
    const rows = await Data.getGossipStrengthenAsync(
      raised.map(([part, level]) => 10_000 * Number(part) + level),
    );
    // The dialog may be gone by the time the rows arrive; a missing row adds nothing.
    if (!this.destroyed) this.viewSlots.show(sumAmounts(rows.map((row) => row?.LevelProperty ?? {})));
  }
}
