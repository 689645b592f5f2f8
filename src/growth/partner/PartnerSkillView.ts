/*
 * Lists the book skills, one row for each entry of `listBooks()`. The rows are bound by index, and
 * the render handler reads skill and grade from the player's data every time, so a refresh is
 * enough when skills or items change.
 */
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { View } from '../../base/View';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { PartnerSkillCellLayers } from './PartnerSkillCellLayers';
import type { PartnerSkillLvCellView } from './PartnerSkillLvCellView';
import { findSlotRanks, listBooks, skillInSlot } from './skillSlots';

/** What the partner has learnt from books. */
export class PartnerSkillView extends View {
  declare lstSkills: List;

  private readonly slotRanks = findSlotRanks();

  awaken(): void {
    this.lstSkills.data = listBooks();
    // The guide gets a function, not a button, so the cell is looked up when asked for; without a
    // cell the answer is null.
    gameGlobal.manager.guide.registCompFun(
      GuideTargetId.PARTNER_SKILL_LIST,
      this,
      (index) => (this.lstSkills.getCell(index) as PartnerSkillLvCellView | null)?.btnLvUp ?? null,
    );
  }

  protected override onCreate(): void {
    this.lstSkills.createOptimalLayer(PartnerSkillCellLayers);
    keepFresh(this, () => this.lstSkills.refresh(), GameEvent.PARTNER_SKILL_CHANGE, GameEvent.ITEM_CHANGED);
  }

  protected onLstSkillsRender(cell: PartnerSkillLvCellView, index: number): void {
    const book = listBooks()[index]!;
    // Slots count from 1, so the book at index 0 belongs to slot 1. A slot without a stored grade
    // is shown at grade 1.
    const slot = index + 1;
    const grade = gameGlobal.manager.player.me.partner.slotLvl[slot] ?? 1;
    cell.setData(book, slot, skillInSlot(slot, book), grade, this.slotRanks);
  }
}
