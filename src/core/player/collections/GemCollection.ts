/*
 * Keeps the gems by key with a running count of the inlaid ones, so that `equipCount` needs no
 * walk through the records.
 */
import { callLater } from '#engine';
import type { pb } from '#pb';
import { eventBus, GameEvent } from '../../../shell/eventBus';
import { GemItem } from './GemItem';
import { KeyedCollection } from './KeyedCollection';

const gemBadge = 3;

export class GemCollection extends KeyedCollection<GemItem, pb.Gem> {
  private inlaid = 0;

  constructor() {
    super(GemItem);
  }

  /** How many gems are inlaid. */
  get equipCount(): number {
    return this.inlaid;
  }

  removeGems(keys: readonly number[]): void {
    // Unknown keys are skipped, yet the event below still names them.
    for (const key of keys) this.remove(key);
    eventBus.event(GameEvent.ON_GEM_REMOVED, [keys]);
  }

  override updateData(raw: pb.Gem | readonly pb.Gem[], remove = false): void {
    super.updateData(raw, remove);
    eventBus.event(GameEvent.ON_GEM_CHANGED, [raw]);
  }

  override update(item: GemItem, raw: pb.Gem): void {
    // Uncounted by the old slot, then counted by the new: from 2 to 5 the total stays, from 0 to 5
    // it grows by one.
    if (item.pos > 0) this.inlaid--;
    super.update(item, raw);
    if (item.pos > 0) this.inlaid++;
  }

  updateBadge(): void {
    eventBus.event(GameEvent.BADGE_UPDATE, gemBadge);
  }

  protected override onAdded(item: GemItem): void {
    if (item.pos > 0) this.inlaid++;
    callLater(this, this.updateBadge);
  }

  protected override onRemoved(item: GemItem): void {
    if (item.pos > 0) this.inlaid--;
    callLater(this, this.updateBadge);
  }
}
