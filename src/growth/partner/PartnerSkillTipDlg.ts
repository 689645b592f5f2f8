/*
 * Fills a tip with a skill's name, level and text, and adds the text of a buff below if the grade
 * is at least 1 and the buff exists. Everything comes in through the constructor and is drawn
 * once, in `onCreate`, where the dialog grows to fit.
 */
import { Data } from '#data';
import type { HtmlText, Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import { skillText } from '../shared/skillText';
import { gradedName } from './skillSlots';

/** The dialog has room for a first text of this height. */
const usualTextHeight = 50;
const gap = 10;

/** What a skill of the partner does, and what the grade of its slot adds. */
export class PartnerSkillTipDlg extends BaseDialog {
  declare imgBase: ImageView;
  declare imgBorder: ImageView;
  declare imgIcon: ImageView;
  declare lblName: Label;
  declare lblLevel: Label;
  declare htmlText: HtmlText;
  declare htmlBuff: HtmlText;

  constructor(
    private readonly skill: Data.Skill,
    private readonly level: number,
    private readonly row: Data.SkillLv,
    private readonly grade = 0,
    private readonly buffId = 0,
    private readonly index = 0,
  ) {
    super();
  }

  protected override onCreate(): void {
    const { row, grade, buffId, index, htmlText, htmlBuff } = this;
    this.imgIcon.skin = SkinPath.getSkillSkin(Math.abs(row.displayID));
    // Index 0 has the plain frame and no border; any other index swaps the frame for the border of
    // its grade.
    this.imgBase.visible = index === 0;
    this.imgBorder.skin = index === 0 ? '' : SkinPath.getPartnerSkillBorder(grade);
    this.lblName.text = gradedName(row.name || this.skill.name, grade);
    this.lblLevel.text = `技能等级：${this.level}级`;
    htmlText.innerHTML = skillText(row);
    // Only the excess counts: a text 80 high adds 30, one 40 high adds nothing.
    this.height += Math.max(0, htmlText.contentHeight - usualTextHeight);
    const buff = grade >= 1 && buffId > 0 ? Data.getBuff(buffId) : null;
    if (!buff) return;
    htmlBuff.innerHTML = buff.desc;
    // Needs the first text to be set already, as its measured height decides where the buff
    // starts: 80 high puts it 90 below the top of that text.
    htmlBuff.y = htmlText.y + htmlText.contentHeight + gap;
    this.height += htmlBuff.contentHeight + gap;
  }
}
