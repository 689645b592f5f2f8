/*
 * Adds up the properties of those pieces of one set type whose grade is above 0 and shows the sum,
 * then the name and properties of the set at its current grade. All of it is read once, in
 * `onCreate`, so an open dialog doesn't follow later changes.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { PropLines } from '../../items/widgets/PropLines';
import { gameGlobal } from '../../shell/gameGlobal';
import { sumAmounts } from '../shared/sumAmounts';
import { legendPieces } from './LegendEquipManager';

/** What the pieces of a set give, and the set as such. */
export class LegendPropDlg extends BaseDialog {
  declare viewPieces: PropLines;
  declare viewSet: PropLines;
  declare lblName: Label;

  constructor(private readonly setType: number) {
    super();
  }

  protected override onCreate(): void {
    const { legendEquip } = gameGlobal.manager;
    // A type without an entry counts as having no pieces, and the sum is then taken over an empty
    // list.
    const pieces = legendEquip.legendEquips.get(this.setType)?.legendEquipList ?? [];
    const active = pieces.filter(({ grade }) => grade > 0);
    this.viewPieces.show(
      sumAmounts(active.map(({ staticId }) => Data.getLegendEquip(staticId)?.properties ?? {})),
    );
    const grade = legendEquip.getCurLegendEquipSetGrade(this.setType);
    const set = legendEquip.getLegendEquipSetData(this.setType, grade);
    // Without set data the name is blank and `viewSet` gets undefined.
    this.lblName.text = set ? `${legendPieces}件套 (${grade}星)` : '';
    this.viewSet.show(set?.properties);
  }
}
