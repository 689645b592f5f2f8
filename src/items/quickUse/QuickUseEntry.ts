import { BagItem } from '../../core/player/collections/BagItem';
import type { GemItem } from '../../core/player/collections/GemItem';
import type { ItemBase } from '../../core/player/collections/ItemBase';
import type { ZodiacItem } from '../../core/player/collections/ZodiacItem';

interface Details {
  zodiac?: ZodiacItem;
  gem?: GemItem;
  /** Slot for the gem. */
  pos?: number;
  curiositiesData?: { curiositiesId: number; type: number };
  petId?: number;
  medalId?: number;
}

/** Something that the player could put to use at once. */
export interface QuickUseEntry extends Details {
  /** A `QuickUseKind`. */
  useType: number;
  itemData: ItemBase;
}

export function offerItem(useType: number, itemId: number, count = 1, details: Details = {}): QuickUseEntry {
  return { useType, itemData: BagItem.create({ index: itemId, count }), ...details };
}
