import { Data } from '#data';
import type { pb } from '#pb';
import { gameGlobal } from '../../../shell/gameGlobal';
import { mainRoleOwner } from './EquipItem';
import { ItemBase, itemRowOf } from './ItemBase';
import type { KeyedRecord } from './KeyedCollection';

/** A piece of inherited equipment, which becomes another item as it grows. */
export class InheritItem extends ItemBase implements KeyedRecord<pb.InheritEquip> {
  static getIndexName(): 'id' {
    return 'id';
  }
  static getDataKey(): 'id' {
    return 'id';
  }
  static create(raw: pb.InheritEquip): InheritItem {
    const item = new InheritItem();
    item.updateData(raw);
    return item;
  }

  readonly count = 1;
  index = 0;
  /** 0 in the bag. */
  owner = 0;
  /** The piece's score. */
  grade = 0;
  declare itemConfig: Data.Item;
  declare config: Data.SpreadEquip;

  updateData({ id, index, owner, combat }: pb.InheritEquip): void {
    Object.assign(this, { id, index, owner, grade: combat });
    this.config = Data.getSpreadEquip(index) ?? new Data.SpreadEquip([index]);
    this.itemConfig = itemRowOf(index);
  }

  override get type(): number {
    return this.config.part;
  }
  override get name(): string {
    return this.config.name;
  }
  get quality(): number {
    return this.config.grade;
  }
  get lvlUpCost(): Data.ItemInfo {
    return this.config.baseCost;
  }

  /** Better than the worn piece of its part. */
  get isPromotion(): boolean {
    const { inherit } = gameGlobal.manager.player.me;
    const worn = inherit.find((piece) => piece.owner === mainRoleOwner && piece.type === this.type);
    return this.grade > (worn?.grade ?? 0);
  }
}
