import { Data } from '#data';
import type { HtmlText, Label } from '#engine';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import { View } from '../../base/View';
import { skillText } from './skillText';

const minHeight = 112;

/** A skill with picture, level and what it does. It is as high as its text. */
export class SkillRow extends View {
  declare imgIcon: ImageView;
  declare lblName: Label;
  declare lblLevel: Label;
  declare htmlText: HtmlText;

  /** By the id of the row of its level; `text` tells something else than the row. */
  show(skillLevelId: number, { name = '', text = '' } = {}): void {
    const row = Data.getSkillLv(skillLevelId);
    this.visible = Boolean(row);
    if (!row) return;
    this.imgIcon.skin = SkinPath.getSkillSkin(Math.abs(row.displayID));
    this.lblName.text = name || row.name;
    this.lblLevel.text = `技能等级：${row.skillLv}级`;
    this.htmlText.innerHTML = text || skillText(row);
    this.height = Math.max(minHeight, this.htmlText.y + this.htmlText.contentHeight);
  }
}
