import { Data } from '#data';
import type { pb } from '#pb';
import { gameGlobal } from '../../../shell/gameGlobal';
import { mainRoleOwner } from './EquipItem';
import { ItemBase, itemRowOf } from './ItemBase';
import type { KeyedRecord } from './KeyedCollection';

/** A piece of the eight trigrams, worn or in the bag. */
export class DiagramItem extends ItemBase implements KeyedRecord<pb.Gossip> {
  static getIndexName(): 'id' {
    return 'id';
  }
  static getDataKey(): 'id' {
    return 'id';
  }
  static create(raw: pb.Gossip): DiagramItem {
    const item = new DiagramItem();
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
  declare config: Data.Gossip;

  updateData({ id, index, owner, combat }: pb.Gossip): void {
    Object.assign(this, { id, index, owner, grade: combat });
    this.config = Data.getGossip(index) ?? new Data.Gossip([index]);
    this.itemConfig = itemRowOf(index);
  }

  override get type(): number {
    return this.config.part;
  }
  get quality(): number {
    return this.config.grade;
  }

  /** Better than the worn piece of its part. */
  get isPromotion(): boolean {
    const { diagrams } = gameGlobal.manager.player.me;
    const worn = diagrams.find((piece) => piece.owner === mainRoleOwner && piece.type === this.type);
    return this.grade > (worn?.grade ?? 0);
  }
}
