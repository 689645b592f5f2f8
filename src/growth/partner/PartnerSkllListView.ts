/*
 * Fills a strip of skill cells: slot 0 holds the partner's own skill, the slots from 1 on those
 * from books. `updateSkill` stores ranks and books before it sets the list data, since the render
 * handler needs both; rank and grades it reads from the player's data.
 */
import { Data } from '#data';
import type { List } from '../../base/component/List';
import { View } from '../../base/View';
import { gameGlobal } from '../../shell/gameGlobal';
import type { PartnerSkillCellView } from './PartnerSkillCellView';
import { getGradeRow, listBooks, ownSkillOf, type SlotRanks, skillInSlot } from './skillSlots';

const shownCells = 5;
const scrollMs = 250;

/** The partner's own skill, and one from a book in each slot. */
export class PartnerSkllListView extends View {
  declare lstSkills: List;

  private books: readonly Data.PartnerBook[] = [];
  private slotRanks: SlotRanks = new Map();

  updateSkill(skillSlot: Readonly<Record<number, number>>, slotRanks: SlotRanks): void {
    this.slotRanks = slotRanks;
    this.books = listBooks();
    const learnt = Object.values(skillSlot).filter(Boolean).length;
    // The added 1 is the partner's own skill. With 3 learnt and 6 books this gives max(5, 4, 7) =
    // 7, and the present length keeps the strip from shrinking.
    const count = Math.max(shownCells, learnt + 1, this.books.length + 1, this.lstSkills.length);
    this.lstSkills.data = Array.from({ length: count }, (_, slot) => slot);
  }

  /** Brings the slot that has opened last into sight. */
  unlockSkill(): void {
    const { length } = this.lstSkills;
    if (length > shownCells) this.lstSkills.tweenTo(length - 1, scrollMs);
  }

  protected onLstSkillsRender(cell: PartnerSkillCellView, slot: number): void {
    const { config, rank, slotLvl } = gameGlobal.manager.player.me.partner;
    const book = this.books[slot - 1];
    const opensAt = slot ? (this.slotRanks.get(slot) ?? 0) : 0;
    // Slot 0 is never locked; a slot without a known rank always is.
    const isLocked = slot > 0 && (!opensAt || opensAt > rank);
    const grade = slotLvl[slot] ?? 0;
    const row = Data.getSkillLv(slot ? skillInSlot(slot, book) : ownSkillOf(config));
    // Comes before the return, so that a cell without a skill still gets its lock.
    cell.setLimit(isLocked, opensAt);
    if (!row) return;
    const buffId = slot && grade ? (getGradeRow(slot, grade)?.buff[0]?.id ?? 0) : 0;
    cell.setData(row, slot === 0, grade, buffId, slot);
  }
}
