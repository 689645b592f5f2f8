import { Data } from '#data';
import type { pb } from '#pb';
import { longToNumber } from '../../../shell/records';
import { ItemBase, itemRowOf } from './ItemBase';
import type { KeyedRecord } from './KeyedCollection';

export type RawItem = Pick<pb.Item, 'index'> & { count: bigint | number };

const reported = new Set<number>();

/** All that the player holds of one item. */
export class BagItem extends ItemBase implements KeyedRecord<RawItem> {
  static getIndexName(): 'id' {
    return 'id';
  }
  static getDataKey(): 'index' {
    return 'index';
  }
  static create(raw: RawItem): BagItem {
    const item = new BagItem(raw.index);
    item.updateData(raw);
    return item;
  }

  count = 0;
  /** Slot of the quick items that offers it. */
  quickId: number | undefined;

  private constructor(index: number) {
    super();
    this.id = index;
    alertUnknownItem(index);
  }

  updateData({ count }: RawItem): void {
    this.count = longToNumber(count);
  }

  /** The row of a new item may come after the item itself. */
  get itemConfig(): Data.Item {
    return itemRowOf(this.id);
  }
  get idx(): number {
    return this.id;
  }
  get description(): string {
    return this.name;
  }
  get canSell(): number {
    return this.itemConfig.canSell;
  }
  override get lblCountStr(): string {
    return String(this.count);
  }
}

/** The tables and the server are of different versions: that has to be seen, but once for an item is enough. */
export function alertUnknownItem(index: number): void {
  if (Data.getItem(index) || reported.has(index)) return;
  reported.add(index);
  alert(`---------------物品找不到-------------------itemId:${index}`);
}
