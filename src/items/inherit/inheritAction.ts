import type { InheritItem } from '../../core/player/collections/InheritItem';
import { gameGlobal } from '../../shell/gameGlobal';

/** What can be done for a part of the body. */
export const InheritActionType = { LEVELUP: 0, WEAR: 1, EXCHANGE: 2 } as const;

export interface InheritAction {
  state: number;
  piece: InheritItem | null;
  /** What the worn piece would become; null at the top. */
  next: InheritItem | null;
}

/** A better piece of the bag comes first: raising the worn one would eat it. */
export function findInheritAction(part: number): InheritAction {
  const { equip } = gameGlobal.manager;
  const better = equip.getBetterInherit(part);
  if (better) return { state: InheritActionType.WEAR, piece: better, next: null };
  const worn = equip.getInheritWorn(part);
  if (!worn) {
    const first = equip.getInheritLevelUpItemByType(part, 1);
    return { state: InheritActionType.EXCHANGE, piece: first, next: null };
  }
  const next = equip.getInheritLevelUpItemByType(part, worn.quality + 1);
  return { state: InheritActionType.LEVELUP, piece: worn, next };
}
