/*
 * Holds one gem, whose id and table rows are fixed when it is made, while slot, lock and combat
 * follow each server record.
 */
import { Data } from '#data';
import type { pb } from '#pb';
import { ItemBase, itemRowOf } from './ItemBase';
import type { KeyedRecord } from './KeyedCollection';

/** A gem, in the bag or inlaid. */
export class GemItem extends ItemBase implements KeyedRecord<pb.Gem> {
  static getIndexName(): 'id' {
    return 'id';
  }
  static getDataKey(): 'id' {
    return 'id';
  }
  static create(raw: pb.Gem): GemItem {
    const item = new GemItem(raw);
    item.updateData(raw);
    return item;
  }

  readonly count = 1;
  /** Slot that holds it; 0 in the bag. */
  pos = 0;
  lock = false;
  combat = 0;
  readonly itemConfig: Data.Item;
  /** What the gem gives. */
  readonly detail: Data.GemStone | null;

  private constructor({ id, itemIdx }: pb.Gem) {
    super();
    this.id = id;
    this.itemConfig = itemRowOf(itemIdx);
    this.detail = Data.getGemStone(itemIdx);
  }

  get configId(): number {
    return this.itemConfig.idx;
  }

  updateData({ pos, lock, combat }: pb.Gem): void {
    this.pos = pos;
    // Only exactly 1 means locked.
    this.lock = lock === 1;
    this.combat = combat;
  }
}
