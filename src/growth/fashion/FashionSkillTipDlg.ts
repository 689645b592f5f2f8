import type { Data } from '#data';
import { SkillTip } from '../shared/SkillTip';

/** What the art of a fashion does. */
export class FashionSkillTipDlg extends SkillTip {
  constructor(_skill: Data.Skill, _level: number, row: Data.SkillLv) {
    super(row.idx);
  }

  protected override onCreate(): void {
    this.viewSkill.htmlText.style.color = '#bda57b';
    super.onCreate();
  }
}
