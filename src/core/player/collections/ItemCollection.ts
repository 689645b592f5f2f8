import { ItemType } from '../../../shell/constants/itemKinds';
import { eventBus, GameEvent } from '../../../shell/eventBus';
import { gameGlobal } from '../../../shell/gameGlobal';
import { BagItem, type RawItem } from './BagItem';
import { KeyedCollection } from './KeyedCollection';

/** Slot of the quick items that always offers the best health medicine. */
const medicineSlot = 0;
/** Red point of a bag with something to use. */
const usableItemBadge = 61;

export interface CountWatcher {
  updateCount(count: number): void;
}

/** Goods of the bag, one record an item. */
export class ItemCollection extends KeyedCollection<BagItem, RawItem> {
  private readonly watchers = new Map<CountWatcher, number>();
  /** Items of each kind of medicine, the best (highest id) first. */
  private readonly medicines = new Map<number, BagItem[]>([
    [ItemType.healthPotion, []],
    [ItemType.manaPotion, []],
  ]);

  constructor() {
    super(BagItem);
  }

  /** Cells of the bag that the goods take; the row that tells may come after the item. */
  get bagCost(): number {
    return this.filter(({ bagTag }) => bagTag > 0).length;
  }

  /** The best one that the player's level allows; nothing without such a medicine. */
  getHpMedicine(): number | undefined {
    return this.bestMedicine?.id;
  }
  private get bestMedicine(): BagItem | undefined {
    const playerLevel = gameGlobal.me?.level ?? Number.POSITIVE_INFINITY;
    return this.medicines.get(ItemType.healthPotion)!.find(({ level }) => level <= playerLevel);
  }

  /** Another one may be the best by now. */
  offerMedicine(): void {
    const best = this.bestMedicine;
    if (!best || best.quickId === medicineSlot) return;
    for (const medicine of this.medicines.get(ItemType.healthPotion)!) medicine.quickId = undefined;
    offerQuickItem(medicineSlot, best);
  }

  /** Tells the watcher each new count of the item; a watcher watches one item at a time. */
  createUpdateHander(itemId: number, watcher: CountWatcher): void {
    this.watchers.set(watcher, itemId);
  }

  disposeUpdateHander(watcher: CountWatcher): void {
    this.watchers.delete(watcher);
  }

  removeItems(keys: readonly number[]): void {
    const items = keys.map((key) => this.get(key));
    for (const key of keys) this.remove(key);
    announceUses(items);
  }

  override updateData(raw: RawItem | readonly RawItem[], remove = false): void {
    super.updateData(raw, remove);
    announceUses(([raw].flat() as RawItem[]).map(({ index }) => this.get(index)));
  }

  override update(item: BagItem, raw: RawItem): void {
    super.update(item, raw);
    if (item.quickId !== undefined) offerQuickItem(item.quickId, item);
    this.tellWatchers(item.id, item.count);
  }

  protected override onAdded(item: BagItem): void {
    this.addMedicine(item);
    this.tellWatchers(item.id, item.count);
    if (item.canUse) eventBus.event(GameEvent.BADGE_UPDATE, usableItemBadge);
  }

  protected override onRemoved(item: BagItem): void {
    this.removeMedicine(item);
    this.tellWatchers(item.id, 0);
    if (item.canUse) eventBus.event(GameEvent.BADGE_UPDATE, usableItemBadge);
  }

  private addMedicine(item: BagItem): void {
    const sameKind = this.medicines.get(item.type);
    if (!sameKind) return;
    sameKind.push(item);
    sameKind.sort((one, other) => other.id - one.id);
    if (item.type === ItemType.healthPotion) this.offerMedicine();
  }

  private removeMedicine(item: BagItem): void {
    const sameKind = this.medicines.get(item.type);
    const position = sameKind?.indexOf(item) ?? -1;
    if (!sameKind || position < 0) return;
    sameKind.splice(position, 1);
    if (item.type === ItemType.healthPotion) offerQuickItem(medicineSlot, this.bestMedicine);
  }

  private tellWatchers(itemId: number, count: number): void {
    for (const [watcher, watched] of this.watchers) if (watched === itemId) watcher.updateCount(count);
  }
}

function offerQuickItem(slot: number, item: BagItem | undefined): void {
  if (item) item.quickId = slot;
  eventBus.event(GameEvent.QUICK_ITEM_CHANGE, [slot, item?.id ?? 0, item?.count ?? 0]);
}

/** Red points depend on what items are for, not on the items themselves. */
function announceUses(items: readonly (BagItem | undefined)[]): void {
  const uses = new Set(items.flatMap((item) => item?.itemConfig.usefor ?? []));
  if (uses.size) eventBus.event(GameEvent.BADGE_ITEM_CHANGE, [[...uses]]);
}
