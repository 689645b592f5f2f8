/*
 * Draws the pieces of one set, marks the chosen one and reports clicks to a single handler.
 * Setting data redraws everything and collects the positions that can be raised; setting selectPos
 * only moves the mark. The position travels in each item's name, which the item gets when it is
 * drawn.
 */
import { type Box, NodeEvent } from '#engine';
import type { pb } from '#pb';
import { View } from '../../base/View';
import { gameGlobal } from '../../shell/gameGlobal';
import type { LegendEquipItemView } from './LegendEquipItemView';

/** The eight pieces of a set, of which one is chosen. */
export class LegendEquipSetView extends View {
  declare boxItem: Box;

  /** Positions of pieces that can be raised. */
  badges: number[] = [];

  private set: pb.LegendEquipSet | null = null;
  private position = 1;
  private clickHandler: ((position: number) => void) | null = null;

  get data(): pb.LegendEquipSet | null {
    return this.set;
  }
  /**
   * Redraws even when the same set is given again. That matters because a raise changes the pieces
   * inside the set and leaves the set object the same.
   */
  set data(set: pb.LegendEquipSet | null) {
    this.set = set;
    this.updateView();
  }

  get selectPos(): number {
    return this.position;
  }
  /**
   * Doesn't call the click handler, so code can move the choice without setting off an update.
   */
  set selectPos(position: number) {
    this.position = position;
    for (const item of this.items) item.imgSelect.visible = Number(item.name) === position;
  }

  private get items(): readonly LegendEquipItemView[] {
    return this.boxItem.children as unknown as LegendEquipItemView[];
  }

  setClickHandler(caller: unknown, handler: (position: number) => void): void {
    this.clickHandler = (position) => handler.call(caller, position);
  }

  updateView(): void {
    const pieces = this.set?.legendEquipList ?? [];
    const setType = pieces[0]?.setType ?? 0;
    // Emptied first, or positions from the last drawing would stay in the list.
    this.badges = [];
    this.items.forEach((item, index) => {
      const pos = index + 1;
      // Matched by pos, not by order in the list: the third item shows the piece with pos 3, and
      // is hidden if there is none.
      const piece = pieces.find((it) => it.pos === pos);
      item.visible = piece !== undefined;
      if (!piece) return;
      item.setData(piece, pos);
      const canRise = gameGlobal.manager.legendEquip.checkLegendEquipItemBadge(setType, pos);
      if (canRise) this.badges.push(pos);
      item.badge = canRise;
    });
    // Names were just written, so the mark has to be set again to match them.
    this.selectPos = this.position;
  }

  checkHasBadge(position: number): boolean {
    return this.badges.includes(position);
  }

  protected override onCreate(): void {
    for (const item of this.items) {
      item.on(NodeEvent.CLICK, this, () => {
        // The choice moves before the handler runs, so a handler that reads selectPos finds the
        // new piece.
        this.selectPos = Number(item.name);
        this.clickHandler?.(this.selectPos);
      });
    }
  }

  override destroy(destroyChildren?: boolean): void {
    // Lets go of the caller, which the handler's closure holds.
    this.clickHandler = null;
    super.destroy(destroyChildren);
  }
}
