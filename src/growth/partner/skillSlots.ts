import { Data, rowsOf } from '#data';
import { SkinPath } from '../../base/SkinPath';
import { gameGlobal } from '../../shell/gameGlobal';

/** Ranks from which on the slots for skills are open. */
export type SlotRanks = ReadonlyMap<number, number>;

export function findSlotRanks(): SlotRanks {
  const ranks = new Map<number, number>();
  for (let rank = 1; rank <= Data.maxPartners; rank++) {
    const slot = Data.getPartner(rank)?.skillOpen ?? 0;
    if (slot && !ranks.has(slot)) ranks.set(slot, rank);
  }
  return ranks;
}

/** The first is that of slot 1, and so on. */
export const listBooks = (): Data.PartnerBook[] => rowsOf(Data.partnerBooks, Data.getPartnerBook);

/** What the slot holds, or what its book teaches. */
export const skillInSlot = (slot: number, book: Data.PartnerBook | undefined): number =>
  gameGlobal.manager.player.me.partner.skillSlot[slot] || book?.skillLvId || 0;

/** Under key 1 stands the skill that the partner brings along. */
export const ownSkillOf = (partner: Data.Partner | null): number => partner?.skills[1] ?? 0;

export const getGradeRow = (bookId: number, grade: number): Data.PartnerSkillAdvance | null =>
  Data.getPartnerSkillAdvance(1000 * bookId + grade);

/** What the next grade costs; null at the top. */
export const gradePrice = (bookId: number, grade: number): Data.ItemInfo | null =>
  (getGradeRow(bookId, grade + 1) && getGradeRow(bookId, grade)?.cost[0]) ?? null;

/** "高级断岳" */
export const gradedName = (name: string, grade: number): string => SkinPath.getPartnerSkillPre(grade) + name;

/** Its skill strikes for a fixed damage, and its grades raise the chance of that. */
export const fixedDamageBook = 4;
