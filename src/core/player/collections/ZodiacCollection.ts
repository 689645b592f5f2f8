import type { pb } from '#pb';
import { eventBus, GameEvent } from '../../../shell/eventBus';
import { removeFrom } from '../../../shell/lists';
import { KeyedCollection } from './KeyedCollection';
import { ZodiacItem } from './ZodiacItem';

/** Red points of better runes and of runes to compose. */
const zodiacBadges = [9, 10];

export class ZodiacCollection extends KeyedCollection<ZodiacItem, pb.ZodiacRune> {
  /** Ids of the runes in the bag, by item. */
  readonly itembagMap: Record<number, number[]> = {};

  constructor() {
    super(ZodiacItem);
  }

  /** Cells of the bag that runes take: those of one item share a cell. */
  get bagCost(): number {
    return Object.keys(this.itembagMap).length;
  }

  getInBagCount(itemId: number): number {
    return this.itembagMap[itemId]?.length ?? 0;
  }

  override updateData(raw: pb.ZodiacRune | readonly pb.ZodiacRune[], remove = false): void {
    super.updateData(raw, remove);
    eventBus.event(GameEvent.BADGE_UPDATE, zodiacBadges);
  }

  override update(rune: ZodiacItem, raw: pb.ZodiacRune): void {
    this.onRemoved(rune);
    super.update(rune, raw);
    this.onAdded(rune);
  }

  protected override onAdded({ id, itemId, owner }: ZodiacItem): void {
    if (owner === 0) (this.itembagMap[itemId] ??= []).push(id);
  }

  protected override onRemoved({ id, itemId, owner }: ZodiacItem): void {
    const runes = owner === 0 && this.itembagMap[itemId];
    if (!runes) return;
    removeFrom(runes, id);
    if (!runes.length) delete this.itembagMap[itemId];
  }
}
