/*
 * Draws one row of the list of book skills: the skill at its present level, what it gives, and the
 * effect of its slot's grade. `setData` stores its arguments because the two click handlers read
 * them later to open the dialogs. Levels go by skill id and grades by book and slot, so each
 * button has its own test for the top and for the costs, while the lock holds for both.
 */
import { Data } from '#data';
import type { Box, Label } from '#engine';
import type { Button } from '../../base/component/Button';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import { wholeOrPercent } from '../../items/props/propFormats';
import { propName } from '../../items/props/propTexts';
import { checkCostsEnough } from '../../shell/costs';
import { gameGlobal } from '../../shell/gameGlobal';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { ui } from '../../shell/ui';
import { PartnerSkillLvUpDlg } from './PartnerSkillLvUpDlg';
import { PartnerSkillUpgradeDlg } from './PartnerSkillUpgradeDlg';
import { fixedDamageBook, getGradeRow, gradedName, gradePrice, type SlotRanks } from './skillSlots';

/** The skill in a slot, with the ways to raise both. */
export class PartnerSkillLvCellView extends CellView {
  declare imgIcon: ImageView;
  declare imgIconBorder: ImageView;
  declare lblName: Label;
  declare lblLevel: Label;
  declare lblProps: Label;
  declare lblValues: Label;
  declare lblBuff: Label;
  declare btnLvUp: Button;
  declare btnUpgrade: Button;
  declare boxLock: Box;
  declare lblLock: Label;

  private book: Data.PartnerBook | null = null;
  private slot = 0;
  private skillLevelId = 0;
  private grade = 1;

  setData(
    book: Data.PartnerBook,
    slot: number,
    skillLevelId: number,
    grade: number,
    slotRanks: SlotRanks,
  ): void {
    // The keys must match the names of the private fields. `Object.assign` isn't checked against
    // them, so renaming a field alone would leave the click handlers with its initial value.
    Object.assign(this, { book, slot, skillLevelId, grade });
    const row = Data.getSkillLv(skillLevelId);
    const gradeRow = getGradeRow(book.id, grade);
    this.imgIcon.skin = row ? SkinPath.getSkillSkin(Math.abs(row.displayID)) : '';
    this.imgIconBorder.skin = SkinPath.getPartnerSkillBorder(grade);
    this.lblName.text = gradedName(row?.name ?? '', grade);
    this.lblLevel.text = `Lv.${row?.skillLv ?? 0}`;
    this.lblBuff.text = Data.getBuff(gradeRow?.buff[0]?.id ?? 0)?.desc ?? '';
    const gains = row ? listGains(book, row) : [];
    // Names and values are separate labels with one line per gain, so both have to be built from
    // the same array in the same order to stay level.
    this.lblProps.text = gains.map(([name]) => `${name}:`).join('\n');
    this.lblValues.text = gains.map(([, value]) => `+${value}`).join('\n');

    const rank = slotRanks.get(slot) ?? 0;
    // A slot that opens at rank 3 is locked for a partner of rank 2 and open from rank 3 on. A
    // slot missing from the map counts as 0 and so is open.
    const isLocked = rank > (gameGlobal.manager.player.me.partner.config?.partnerRank ?? 0);
    // Relies on the levels of a skill having consecutive ids; null means there is no further
    // level.
    const next = Data.getSkillLv(skillLevelId + 1);
    const price = gradePrice(book.id, grade);
    this.boxLock.visible = isLocked;
    this.lblLock.text = `战将${rank}阶解锁`;
    for (const [button, name, isTop] of [
      [this.btnLvUp, '升级', !next],
      [this.btnUpgrade, '进阶', !price],
    ] as const) {
      button.disabled = isLocked;
      // It still leads to what the skill does.
      button.gray = isLocked || isTop;
      button.label = isTop ? '已满级' : name;
    }
    // The level has a list of costs and the grade a single one, hence the array around `price`. At
    // the top there is nothing to pay for, so no badge.
    this.btnLvUp.badge = !isLocked && next !== null && checkCostsEnough(next.item);
    this.btnUpgrade.badge = !isLocked && price !== null && checkCostsEnough([price]);
  }

  protected onBtnLvUpClick(): void {
    void ui.popup(PartnerSkillLvUpDlg, { params: [this.skillLevelId, this.slot] });
  }

  protected onBtnUpgradeClick(): void {
    const { book, skillLevelId, slot, grade } = this;
    if (book)
      void ui.popup(PartnerSkillUpgradeDlg, {
        params: [book, skillLevelId, slot, grade],
      });
  }
}

/** One of the books teaches a blow of fixed damage in place of properties. */
function listGains({ id }: Data.PartnerBook, row: Data.SkillLv): [name: string, value: string][] {
  if (id === fixedDamageBook) return [['固定伤害', formatBigNumber(row.damageB)]];
  return row.property.map(({ key, value, type }) => [propName(key), wholeOrPercent(type, value)]);
}
