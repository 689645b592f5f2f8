/*
 * Shows the properties of a piece beside those of its next step, and the skill its whole set gives
 * at its lowest grade.
 */
import type { Data } from '#data';
import { View } from '../../base/View';
import type { PropLines } from '../../items/widgets/PropLines';
import { gameGlobal } from '../../shell/gameGlobal';
import type { SkillRow } from '../shared/SkillRow';
import { showSetSkill } from './setSkill';

/** What the chosen piece gives, and the skill of its set. */
export class LegendEquipPropView extends View {
  declare viewProps: PropLines;
  declare viewSkill: SkillRow;

  setData(setType: number, current: Data.LegendEquip | null, next: Data.LegendEquip | null): void {
    const { legendEquip } = gameGlobal.manager;
    this.viewProps.show(current?.properties ?? {}, next?.properties);
    const grade = legendEquip.getCurLegendEquipSetGrade(setType);
    // A set at grade 0 has no skill yet, so it shows that of grade 1 with a grey name.
    showSetSkill(this.viewSkill, legendEquip.getLegendEquipSetData(setType, grade || 1));
    this.viewSkill.lblName.gray = grade <= 0;
  }
}
