/*
 * Sorts equipment into a map of worn pieces, keyed by place and wearer, and a list of those in the
 * bag. Both are kept in step with the keyed records through `onAdded`, `onRemoved` and `update`,
 * so a piece's owner and position must change only by way of `update`.
 */
import type { pb } from '#pb';
import { eventBus, GameEvent } from '../../../shell/eventBus';
import { gameGlobal } from '../../../shell/gameGlobal';
import { EquipItem } from './EquipItem';
import { KeyedCollection } from './KeyedCollection';

/** Red points of better pieces and of pieces for the collection. */
const equipmentBadges = [7, 26];

/** All equipment: pieces in the bag, and those that the role and others wear. */
export class EquipmentCollection extends KeyedCollection<EquipItem, pb.Equip> {
  private readonly worn = new Map<number, EquipItem>();
  private readonly bag: EquipItem[] = [];

  constructor() {
    super(EquipItem);
  }

  encodeIndex(pos: number, owner: number): number {
    // Position 3 of owner 2 gives 196610. The owner has to stay below 65536, or it would spill
    // into the position.
    return pos * 65_536 + owner;
  }

  decodeIndex(key: number): [pos: number, owner: number] {
    // The shift works on signed 32-bit numbers, so positions come back right up to 32767.
    return [key >> 16, key & 0xffff];
  }

  getEquiped(pos: number, owner: number): EquipItem | undefined {
    return this.worn.get(this.encodeIndex(pos, owner));
  }

  getEquipedByType(type: number, owner: number): EquipItem[] {
    return [...this.worn.values()]
      .filter((item) => item.owner === owner && item.equipType === type)
      .sort((one, other) => one.pos - other.pos);
  }

  getBagList(): readonly EquipItem[] {
    // This is the live list, not a copy: it changes as pieces come and go.
    return this.bag;
  }
  findInBag(test: (item: EquipItem) => unknown): EquipItem | undefined {
    return this.bag.find(test);
  }
  filterInBag(test: (item: EquipItem) => unknown): EquipItem[] {
    return this.bag.filter(test);
  }

  override updateData(raw: pb.Equip | readonly pb.Equip[], remove = false): void {
    super.updateData(raw, remove);
    gameGlobal.manager.condition.updateConditionByClient();
    eventBus.event(GameEvent.CAN_SMELT);
    eventBus.event(GameEvent.BADGE_UPDATE, equipmentBadges);
  }

  override update(item: EquipItem, raw: pb.Equip): void {
    // A new position alone doesn't count for a piece that stays in the bag.
    const moves = item.owner !== raw.owner || (raw.owner !== 0 && item.pos !== raw.pos);
    // Has to come before the update, while the piece still holds the owner and position under
    // which it is filed.
    if (moves) this.takeFromPlace(item);
    super.update(item, raw);
    if (moves) this.putInPlace(item);
  }

  protected override onAdded(item: EquipItem): void {
    this.putInPlace(item);
    gameGlobal.manager.quickUse.onEquipAdd(item);
  }

  protected override onRemoved(item: EquipItem): void {
    this.takeFromPlace(item);
  }

  private putInPlace(item: EquipItem): void {
    if (item.owner) this.worn.set(this.encodeIndex(item.pos, item.owner), item);
    else this.bag.push(item);
  }

  /** The server may name the new piece of a place before the old one: that place is no longer the old one's. */
  private takeFromPlace(item: EquipItem): void {
    const place = this.encodeIndex(item.pos, item.owner);
    if (!item.owner) this.bag.splice(this.bag.indexOf(item), 1);
    else if (this.worn.get(place) === item) this.worn.delete(place);
  }
}
