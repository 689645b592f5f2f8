/*
 * Stores the role's treasures; `TreasureData` supplies their key, creation and updates.
 */
import type { pb } from '#pb';
import { KeyedCollection } from './KeyedCollection';
import { TreasureData } from './TreasureData';

export class TreasureCollection extends KeyedCollection<TreasureData, pb.Treasure> {
  constructor() {
    super(TreasureData);
  }
}
