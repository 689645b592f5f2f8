/*
 * Announces that a whole set has reached a higher grade, with the grades before and after, the
 * set's properties and its skill. The two levels come from the caller, while the grade for the
 * properties and skill is read from the manager when the dialog is created. It must therefore be
 * opened after the raise has been stored.
 */
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { ImageView } from '../../base/component/ImageView';
import type { PropLines } from '../../items/widgets/PropLines';
import { gameGlobal } from '../../shell/gameGlobal';
import type { SkillRow } from '../shared/SkillRow';
import { legendPieces } from './LegendEquipManager';
import { showSetSkill } from './setSkill';
import { typeIcon } from './typeIcon';

/** All pieces of a set have come to a higher grade. */
export class LegendEquipUpgradeDlg extends BaseDialog {
  declare lblBefore: Label;
  declare lblAfter: Label;
  declare imgType: ImageView;
  declare lblLvl: Label;
  declare lstSprcial: PropLines;
  declare viewSkill: SkillRow;

  constructor(
    private readonly before: number,
    private readonly after: number,
    private readonly setType: number,
  ) {
    super();
  }

  protected override onCreate(): void {
    const { legendEquip } = gameGlobal.manager;
    const grade = legendEquip.getCurLegendEquipSetGrade(this.setType);
    const set = legendEquip.getLegendEquipSetData(this.setType, grade);
    this.lblBefore.text = `Lv.${this.before}`;
    this.lblAfter.text = `Lv.${this.after}`;
    this.imgType.skin = typeIcon(this.setType);
    // At grade 3 this reads 8件套 (3级).
    this.lblLvl.text = `${legendPieces}件套 (${grade}级)`;
    this.lstSprcial.valueColor = '#2bd803';
    // The set may have no row for this grade; then the list is given undefined and the skill null.
    this.lstSprcial.show(set?.properties);
    showSetSkill(this.viewSkill, set);
  }
}
