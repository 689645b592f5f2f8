/*
 * Builds one text about the skills of the four beasts when the dialog is created. Names, colours
 * and effects come from a fixed table, while damage figures come from the data rows and the level
 * from the beasts' lowest stage. Nothing is redrawn later, so the text shows the state at opening.
 */
import { Data } from '#data';
import type { HtmlText, Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import { gameGlobal } from '../../shell/gameGlobal';
import { colorSpan } from '../../shell/text/html';
import { beastIds } from './GodBeastManger';

interface BeastText {
  name: string;
  color: string;
  beast: string;
  effect: string;
}
/**
 * Keyed by beast id; each id in beastIds that has a data row needs an entry, or taking its fields
 * apart below throws.
 */
const texts: Record<number, BeastText> = {
  1: { name: '冰封万里（青龙）', color: '#00B0F0', beast: '青龙', effect: '并且2%概率使目标冰冻2秒' },
  2: { name: '九玄神雷（白虎）', color: '#7030A0', beast: '白虎', effect: '该技能必然会暴击' },
  3: { name: '烈焰裁决（朱雀）', color: '#FF0000', beast: '朱雀', effect: '目标将被灼烧持续受到伤害5秒' },
  4: { name: '森罗万象（玄武）', color: '#00B050', beast: '玄武', effect: '并为自身恢复20%血量' },
};
const white = '#FFFFFF';
const margin = 40;

/** The skills that the four beasts give together. */
export class GodBeastSkillDlg extends BaseDialog {
  declare imgIcon: ImageView;
  declare lblLevel: Label;
  declare htmlText: HtmlText;

  protected override onCreate(): void {
    const rows = beastIds.flatMap((id) => Data.getGodBeast(id) ?? []);
    // Kept in the order of rows, so the same index finds a beast and its skill level.
    const levels = rows.map(({ skill }) => Data.getSkillLv(1000 * skill + 1));
    this.lblLevel.text = `技能等级：${gameGlobal.manager.godBeast.getGodBeastSkillRank() + 1}级`;
    this.imgIcon.skin = SkinPath.getSkillSkin(levels[0]?.displayID ?? 0);
    const entries = rows.map(({ id, levelDamage }, index) => {
      const { name, color, beast, effect } = texts[id]!;
      // damageA is in hundredths of a percent: 15000 reads as 150%.
      const damage = colorSpan(`${(levels[index]?.damageA ?? 0) / 100}%攻击`, '#FFFF00');
      return (
        colorSpan(name, color) +
        colorSpan(`攻击时对范围内目标造成`, white) +
        damage +
        colorSpan(`+${beast}等级*${levelDamage}伤害，${effect}`, white)
      );
    });
    this.htmlText.innerHTML = ['攻击时一定概率触发以下技能:', ...entries].join('<br>');
    // Comes last because the height of the text is known only once its content is set.
    this.height = this.htmlText.y + this.htmlText.height + margin;
  }
}
