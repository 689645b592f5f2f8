/*
 * Fills an inherited piece from a server record and looks up the table rows for its current index,
 * from which the getters answer.
 */
import { Data } from '#data';
import type { pb } from '#pb';
import { gameGlobal } from '../../../shell/gameGlobal';
import { itemRowOf } from './ItemBase';
import type { KeyedRecord } from './KeyedCollection';
import { WornPiece } from './WornPiece';

/** A piece of inherited equipment, which becomes another item as it grows. */
export class InheritItem extends WornPiece implements KeyedRecord<pb.InheritEquip> {
  static create(raw: pb.InheritEquip): InheritItem {
    const item = new InheritItem();
    item.updateData(raw);
    return item;
  }

  declare itemConfig: Data.Item;
  declare config: Data.SpreadEquip;

  updateData({ id, index, owner, combat }: pb.InheritEquip): void {
    Object.assign(this, { id, index, owner, grade: combat });
    // Growth changes the index under the same id, so both rows are fetched anew each time; rows
    // kept from before would show the former item.
    this.config = Data.getSpreadEquip(index) ?? new Data.SpreadEquip([index]);
    this.itemConfig = itemRowOf(index);
  }

  override get type(): number {
    return this.config.part;
  }
  override get name(): string {
    // Taken from the piece's own row, not from the item row as in `ItemBase`.
    return this.config.name;
  }
  get quality(): number {
    return this.config.grade;
  }
  get lvlUpCost(): Data.ItemInfo {
    return this.config.baseCost;
  }

  protected override get pieces() {
    return gameGlobal.manager.player.me.inherit;
  }
}
