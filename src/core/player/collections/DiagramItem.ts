/*
 * Fills a diagram piece from a server record and the two table rows that its index names.
 */
import { Data } from '#data';
import type { pb } from '#pb';
import { gameGlobal } from '../../../shell/gameGlobal';
import { itemRowOf } from './ItemBase';
import type { KeyedRecord } from './KeyedCollection';
import { WornPiece } from './WornPiece';

/** A piece of the eight trigrams, worn or in the bag. */
export class DiagramItem extends WornPiece implements KeyedRecord<pb.Gossip> {
  static create(raw: pb.Gossip): DiagramItem {
    const item = new DiagramItem();
    item.updateData(raw);
    return item;
  }

  declare itemConfig: Data.Item;
  declare config: Data.Gossip;

  updateData({ id, index, owner, combat }: pb.Gossip): void {
    // The server's `combat` is stored as `grade`; `quality` is something else and comes from the
    // table.
    Object.assign(this, { id, index, owner, grade: combat });
    // Looked up on each update, since the index may have changed.
    this.config = Data.getGossip(index) ?? new Data.Gossip([index]);
    this.itemConfig = itemRowOf(index);
  }

  override get type(): number {
    return this.config.part;
  }
  get quality(): number {
    return this.config.grade;
  }

  protected override get pieces() {
    return gameGlobal.manager.player.me.diagrams;
  }
}
