/*
 * Keeps the inherited pieces by key and asks for their red point once after each batch, even when
 * the batch only removes pieces.
 */
import type { pb } from '#pb';
import { eventBus, GameEvent } from '../../../shell/eventBus';
import { InheritItem } from './InheritItem';
import { KeyedCollection } from './KeyedCollection';

const inheritBadge = 29;

export class InheritCollection extends KeyedCollection<InheritItem, pb.InheritEquip> {
  constructor() {
    super(InheritItem);
  }

  override updateData(raw: pb.InheritEquip | readonly pb.InheritEquip[], remove = false): void {
    super.updateData(raw, remove);
    eventBus.event(GameEvent.BADGE_UPDATE, inheritBadge);
  }
}
