/*
 * Draws a group of places, marks one of them and reports taps to a single handler. The layout
 * names a place by the number of its part, and that name links it to a worn piece, a badge and the
 * mark. The owner sets data first and may then read badges, which the setter rebuilds.
 */
import { type Box, NodeEvent } from '#engine';
import type { ImageView } from '../../base/component/ImageView';
import { View } from '../../base/View';
import type { InheritItem } from '../../core/player/collections/InheritItem';
import { gameGlobal } from '../../shell/gameGlobal';
import type { InheritItemView } from './InheritItemView';

/** Places of the body for heirlooms, each named by its part. */
abstract class InheritSlots extends View {
  declare boxSlots: Box;
  declare imgSelect: ImageView;

  /** Parts where something can be done. */
  badges: number[] = [];
  private selected = 0;
  private onSelect: ((part: number) => void) | null = null;

  /** The worn pieces. */
  set data(pieces: readonly InheritItem[]) {
    const { equip } = gameGlobal.manager;
    this.badges = [];
    for (const slot of this.slots) {
      const part = Number(slot.name);
      // Pieces of other parts are passed over, so two groups can take the same array.
      const worn = pieces.find(({ type }) => type === part);
      slot.setData(worn, part);
      slot.badge = equip.checkInheritHasBetter(part) || equip.chcekInheritCanLevelUp(worn);
      if (slot.badge) this.badges.push(part);
    }
  }

  get firstPart(): number {
    // Without places this is NaN.
    return Number(this.slots[0]?.name);
  }

  get selectPos(): number {
    return this.selected;
  }
  /**
   * Moves the mark without calling the handler, so the owner can set it while redrawing. A part
   * that is not in this group hides the mark.
   */
  set selectPos(part: number) {
    this.selected = part;
    const slot = this.slots.find(({ name }) => Number(name) === part);
    this.imgSelect.visible = slot !== undefined;
    if (slot) Object.assign(this.imgSelect, { x: slot.x, y: slot.y });
  }

  setClickHandler<Owner>(caller: Owner, method: (this: Owner, part: number) => void): void {
    this.onSelect = (part) => method.call(caller, part);
  }

  protected override createChildren(): void {
    super.createChildren();
    for (const slot of this.slots) {
      slot.on(NodeEvent.CLICK, this, () => {
        // The mark moves before the handler runs.
        this.selectPos = Number(slot.name);
        this.onSelect?.(this.selectPos);
      });
    }
  }

  private get slots(): readonly InheritItemView[] {
    return this.boxSlots.children as readonly InheritItemView[];
  }
}

/** Weapon and its companion. */
export class InheritWeaponView extends InheritSlots {}
/** Armour and jewellery. */
export class InheritEquipView extends InheritSlots {}
