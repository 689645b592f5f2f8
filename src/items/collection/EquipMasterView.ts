/*
 * Shows the ten places of one equipment set and reports taps on them by position. The owner calls
 * `show` with the places and `setClickHandler` with a method; `createChildren` wires the clicks
 * once. The handler is looked up at the moment of the tap, so it may be set or replaced later, and
 * taps before that do nothing.
 */
import { Data } from '#data';
import { type Box, NodeEvent } from '#engine';
import { acceptClick, View } from '../../base/View';
import type { EquipItemView } from '../slots/EquipItemView';

export interface CollectionSlot {
  /** 0 where the set has no piece. */
  equipId: number;
  isCollected: boolean;
  canCollect: boolean;
}

const emptySkin = 'suit/img_shuodiban.png';

/** The ten places of a set. */
export class EquipMasterView extends View {
  /** Position p is child p - 1. */
  declare boxEquips: Box;

  private onTap: ((pos: number) => void) | null = null;

  /** By position, the first one at index 0. */
  show(places: readonly CollectionSlot[]): void {
    this.slots.forEach((slot, index) => {
      // A list shorter than the row of slots leaves the rest empty, because a missing entry falls
      // back to id 0 and false flags.
      const { equipId = 0, isCollected = false, canCollect = false } = places[index] ?? {};
      const { viewIcon } = slot;
      viewIcon.data = equipId ? Data.getItem(equipId) : null;
      if (!equipId) viewIcon.imgIcon.skin = emptySkin;
      viewIcon.isShowQualityEffect = isCollected;
      // Gray marks a piece that exists but is not collected; an empty place keeps its normal
      // colours.
      slot.gray = equipId > 0 && !isCollected;
      slot.badge = canCollect;
    });
  }

  setClickHandler<Owner>(caller: Owner, method: (this: Owner, pos: number) => void): void {
    this.onTap = (pos) => method.call(caller, pos);
  }

  protected override createChildren(): void {
    super.createChildren();
    this.slots.forEach((slot, index) => {
      slot.isView = true;
      slot.viewIcon.showItemInfo = false;
      slot.badgeStyle = { displayIndex: 2 };
      slot.on(NodeEvent.CLICK, this, () => acceptClick(slot) && this.onTap?.(index + 1));
    });
  }

  private get slots(): readonly EquipItemView[] {
    return this.boxEquips.children as readonly EquipItemView[];
  }
}
