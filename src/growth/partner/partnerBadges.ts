/*
 * Tells whether the player can pay now for raising the partner or his skills. Both checks only
 * read: the first may wait for a star row, the second answers at once from the tables and the
 * slots of the partner.
 */
import { Data } from '#data';
import { checkCostsEnough } from '../../shell/costs';
import { gameGlobal } from '../../shell/gameGlobal';
import { MAXSTAR, starRowId } from './partnerProps';
import { findSlotRanks, gradePrice, listBooks } from './skillSlots';

/** By a star, or from the last star on by a rank. */
export async function canRaisePartner(): Promise<boolean> {
  const { isActive, rank, star, config } = gameGlobal.manager.player.me.partner;
  // Before activation no cost is looked at.
  if (!isActive) return true;
  if (star < MAXSTAR) {
    // Stars count on across ranks: rank 3 with star 4 asks for row 10 * 2 + 5 = 25.
    const row = await Data.getPartnerStarAsync(starRowId(rank, star + 1));
    return !!row && checkCostsEnough(row.starConsume);
  }
  if (rank >= Data.maxPartners || !config) return false;
  return gameGlobal.manager.condition.checkIsEnough(config.condition) && checkCostsEnough(config.rankConsume);
}

/** By a level of a skill, or a grade of its slot. */
export function canRaisePartnerSkill(): boolean {
  const { rank, skillSlot, slotLvl } = gameGlobal.manager.player.me.partner;
  const canLevel = Object.values(skillSlot).some((skillId) => {
    // The next level of a skill has the id after it; 0 is an empty slot and is passed over.
    const next = skillId ? Data.getSkillLv(skillId + 1) : null;
    return next && checkCostsEnough(next.item);
  });
  if (canLevel) return true;
  const slotRanks = findSlotRanks();
  return listBooks().some(({ id }, index) => {
    // Books count from 0 and slots from 1, so the first book reads slotLvl[1]; a slot without a
    // grade counts as grade 1.
    const price = gradePrice(id, slotLvl[index + 1] ?? 1);
    return (
      rank >= (slotRanks.get(id) ?? Number.POSITIVE_INFINITY) && price !== null && checkCostsEnough([price])
    );
  });
}
