import { BagTag, ItemType, usable } from '../../../src/shell/constants/itemKinds';
import { byId, type ItemStack, type Tables } from '../rows';
import { good } from './goods';
import { certainLoot } from './loots';

interface Box {
  id: number;
  name: string;
  color: number;
  note: string;
  /** Player level from which it can be opened. */
  level?: number;
  contents: readonly ItemStack[];
}

/** Boxes that are opened from the bag, with the same things in each of a kind. */
export const giftBoxes = (boxes: readonly Box[]) =>
  ({
    items: byId(
      boxes.map(({ id, name, color, note, level = 1 }) =>
        good(id, name, color, note, {
          type: ItemType.giftBox,
          bagTag: BagTag.gift,
          useType: usable,
          count: 99,
          level,
        }),
      ),
    ),
    gifts: byId(
      boxes.map(({ id, level = 1, contents }) => ({
        id,
        lootId: [id],
        useConditions: [[2, level, {}]] as [number, number, {}][],
        basicAwards: [...contents],
      })),
    ),
    loots: byId(boxes.flatMap(({ id, contents }) => certainLoot(id, contents))),
  }) satisfies Tables;
