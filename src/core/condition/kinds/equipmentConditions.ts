/*
 * Computes equipment conditions straight from the player's worn pieces and slots each time they
 * are asked, with no cached value to invalidate. The inherited check passes the sub-conditions on
 * to getValue and compares the number it returns with the needed one.
 */
import { Data } from '#data';
import { formatText } from '#engine';
import { gameGlobal } from '../../../shell/gameGlobal';
import { type EquipItem, mainRoleOwner } from '../../player/collections/EquipItem';
import type { EquipSlotState } from '../../player/EquipSlotState';
import { ConditionValue, type SubConditions } from '../ConditionValue';

const equipmentPositions = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];
/**
 * Positions 1 to 8; gems at 9 and 10 would not be counted.
 */
const gemPositions = equipmentPositions.slice(0, 8);

type SubCheck = (piece: EquipItem, slot: EquipSlotState | undefined, needed: number) => boolean;

/** By sub-key. Nothing passes at a position of which the server has told nothing. */
const subChecks: Readonly<Record<string, SubCheck>> = {
  1: ({ color }, _, needed) => color >= needed,
  2: ({ level }, _, needed) => level >= needed,
  3: (_, slot, needed) => !!slot && slot.star >= needed,
  4: (_, slot, needed) => !!slot && slot.strengthLevel >= needed,
  5: (_, slot, needed) => !!slot && slot.starBreak >= needed,
  6: (_, slot) => !!slot,
  7: ({ stage }, _, needed) => stage >= needed,
};

/** How many worn pieces pass every sub-condition. */
export class EquipCountCondition extends ConditionValue {
  /**
   * With sub-conditions {1: 4, 3: 2} a piece counts if its color is at least 4 and its slot's star
   * at least 2. Without any, all worn pieces count, and a sub-key that has no check here excludes
   * nothing.
   */
  override getValue(subs: SubConditions = {}): number {
    const { equips, majorHammers } = gameGlobal.manager.player.me;
    return equipmentPositions.filter((pos) => {
      const piece = equips.getEquiped(pos, mainRoleOwner);
      if (!piece) return false;
      const slot = majorHammers.get(pos);
      return Object.entries(subs).every(([key, needed]) => subChecks[key]?.(piece, slot, needed) ?? true);
    }).length;
  }
}

/** Levels of all inlaid gems together. */
export class GemLevelCondition extends ConditionValue {
  override getValue(): number {
    const { majorHammers } = gameGlobal.manager.player.me;
    return gemPositions.reduce((sum, pos) => sum + (majorHammers.get(pos)?.getAllGemLevel() ?? 0), 0);
  }

  override getSubParam(subKey: number, itemId: number): string {
    // The text gets the item's name without this word, or an empty string if the item has no row.
    const kind = Data.getItem(itemId)?.name.replace('晶石', '') ?? '';
    return formatText(this.getSubData(subKey)?.subName ?? '', [kind]);
  }
}
