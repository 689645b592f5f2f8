/*
 * Shows a partner's skill or a locked slot, and answers a click with a tip or with the rank that
 * opens it. Callers first use setLimit, which sets the lock and wipes the cell, and then setData,
 * which fills it according to that lock. The state setter is a shortcut that unlocks, shows the
 * background and moves the texts.
 */
import { Data } from '#data';
import type { Label, UIComponent } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import { queueMessage } from '../../shell/messages';
import { toChineseNumber } from '../../shell/text/chineseNumber';
import { ui } from '../../shell/ui';
import { PartnerSkillCellState } from './PartnerSkillCellState';
import { PartnerSkillTipDlg } from './PartnerSkillTipDlg';
import { gradedName } from './skillSlots';

const textColors = { open: '#ffd272', locked: '#9d9d9d' } as const;

/** A skill of the partner, or the slot for one. */
export class PartnerSkillCellView extends CellView {
  declare imgBase: ImageView;
  declare imgBorder: ImageView;
  declare imgIcon: ImageView;
  declare imgLock: UIComponent;
  declare lblName: Label;
  declare lblLevel: Label;

  private isLocked = true;
  /** From which on the slot is open, or 0. */
  private rank = 0;
  /**
   * Arguments for the tip dialog, gathered by setData; setLimit clears them so that a click cannot
   * open the former skill.
   */
  private tip: ConstructorParameters<typeof PartnerSkillTipDlg> | null = null;

  protected override createChildren(): void {
    super.createChildren();
    // Starts locked and blank, with no rank to name, until an owner fills the cell.
    this.setLimit(true);
  }

  setLimit(isLocked: boolean, rank = 0): void {
    this.isLocked = isLocked;
    this.rank = rank;
    this.tip = null;
    this.imgLock.visible = this.imgIcon.gray = isLocked;
    this.lblName.color = this.lblLevel.color = isLocked ? textColors.locked : textColors.open;
    // Hidden, not given up: mostly the same pictures come back at once.
    this.imgBase.visible = this.imgIcon.visible = this.imgBorder.visible = false;
    this.lblName.text = '';
    this.lblLevel.text = isLocked && rank ? `${toChineseNumber(rank)}阶解锁` : '';
  }

  /** `index` is the slot; 0 stands for the skill that the partner brings along. */
  setData(row: Data.SkillLv, hasBackground: boolean, grade: number, buffId: number, index: number): void {
    // Grades change the name in open slots only; the partner's own skill, index 0, keeps its plain
    // name.
    const isGraded = index >= 1 && !this.isLocked;
    this.imgIcon.skin = SkinPath.getSkillSkin(Math.abs(row.displayID));
    this.imgBase.visible = hasBackground;
    this.imgBorder.skin = SkinPath.getPartnerSkillBorder(grade);
    this.imgIcon.visible = true;
    this.imgBorder.visible = !hasBackground;
    this.lblName.text = isGraded ? gradedName(row.name, grade) : row.name;
    // A locked cell keeps the text about its unlocking rank that setLimit wrote.
    if (!this.isLocked) this.lblLevel.text = `${row.skillLv}级`;
    this.lblLevel.visible = index > 0;
    const skill = Data.getSkill(row.skillID);
    this.tip = skill && [skill, row.skillLv, row, grade, buffId, index];
  }

  set state(state: PartnerSkillCellState) {
    // The setter has to be followed by setData, since setLimit has emptied the name and hidden the
    // icon.
    if (state !== PartnerSkillCellState.SKILL_LVUP) return;
    this.setLimit(false);
    this.imgBase.visible = true;
    this.lblName.y = 95;
    this.lblLevel.y = 117;
  }

  protected onBtnOpenClick(): void {
    // A locked slot without a rank does not react.
    if (!this.isLocked) {
      if (this.tip) void ui.popup(PartnerSkillTipDlg, { params: this.tip });
    } else if (this.rank) queueMessage(`战将升到${toChineseNumber(this.rank)}阶后解锁`);
  }
}
