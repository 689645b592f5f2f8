/*
 * Shows what is worn in each place of the body and lets a screen react to taps on it. The screen
 * registers handlers and switches on selection, stars or refinement; a tap then ends in either the
 * select handler or the click handler. The selection is one place number, from which the selected
 * slot and the cursor are derived. Events of the model ask for a later updateView, which reads
 * pieces, stars and refinement anew.
 */
import { type Box, type Label, NodeEvent } from '#engine';
import type { AniView } from '../../base/component/AniView';
import { View } from '../../base/View';
import { mainRoleOwner } from '../../core/player/collections/EquipItem';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import type { EquipItemView } from './EquipItemView';

type SlotHandler = (slot: EquipItemView) => void;

/** The ten places of the body on top of the screens that improve them. */
export class EquipTopList extends View {
  /**
   * Each of these has a handler below, and all three ask for the same redraw.
   */
  override _modelEvents = [GameEvent.EQUIP_CHANGED, GameEvent.EQUIP_HAMMER_CHANGED, GameEvent.ITEM_CHANGED];
  /** Place p is child p - 1 of each. */
  declare boxEquips: Box;
  /**
   * Its visible flag is the only store of refineEnable. The texts are kept up to date while it is
   * hidden, so showing it needs no redraw.
   */
  declare boxRefine: Box;
  declare aniSelect: AniView;

  private selects = false;
  private showsStars = false;
  private selected = 0;
  private onSelect: SlotHandler | null = null;
  private onClick: SlotHandler | null = null;

  private get slots(): readonly EquipItemView[] {
    return this.boxEquips.children as readonly EquipItemView[];
  }

  /** A tap selects a place that isn't empty. */
  get selectEnable(): boolean {
    return this.selects;
  }
  /**
   * Switching it off only hides the cursor: the selected place is kept and shows again when it is
   * switched on.
   */
  set selectEnable(enable: boolean) {
    this.selects = enable;
    this.placeCursor();
  }
  /** Shows how far each place is refined. */
  get refineEnable(): boolean {
    return this.boxRefine.visible;
  }
  set refineEnable(enable: boolean) {
    this.boxRefine.visible = enable;
  }
  get starEnable(): boolean {
    return this.showsStars;
  }
  set starEnable(enable: boolean) {
    this.showsStars = enable;
    for (const slot of this.slots) slot.isShowStar = enable;
  }

  setSelectHandler<Args extends unknown[]>(
    caller: unknown,
    method: (...args: [...Args, EquipItemView]) => void,
    ...args: Args
  ): void {
    // The slot comes after the caller's own arguments: with args [7] the method gets (7, slot). A
    // later call replaces the handler.
    this.onSelect = (slot) => method.call(caller, ...args, slot);
  }
  setClickHandler<Args extends unknown[]>(
    caller: unknown,
    method: (...args: [...Args, EquipItemView]) => void,
    ...args: Args
  ): void {
    this.onClick = (slot) => method.call(caller, ...args, slot);
  }

  /** 0 for none. */
  get selectPos(): number {
    return this.selected;
  }
  get selectItem(): EquipItemView | undefined {
    return this.getEquipItemView(this.selected);
  }
  getEquipItemView(pos: number): EquipItemView | undefined {
    // Places count from 1, children from 0. Place 0 gives index -1 and so undefined, which is how
    // "none" hides the cursor.
    return this.slots[pos - 1];
  }

  /** False when the place is selected already. */
  setSelectPos(pos: number): boolean {
    // The select handler is not called from here: whoever sets the place directly does the
    // follow-up himself.
    if (pos === this.selected) return false;
    this.selected = pos;
    this.placeCursor();
    return true;
  }

  /** The first place that isn't empty, as if the player had tapped it. */
  selectFirst(): void {
    const slot = this.slots.find(({ isEmpty }) => !isEmpty);
    // This works with selectEnable off too: the handler is called while the cursor stays hidden.
    // The slot knows its place only after updateView, which onCreate runs once.
    if (slot && this.setSelectPos(slot.equipPos)) this.onSelect?.(slot);
  }

  setBadges(badges: Readonly<Record<number, boolean>>): void {
    // Places that the record doesn't name keep the badge they have.
    for (const [pos, badge] of Object.entries(badges)) {
      const slot = this.getEquipItemView(Number(pos));
      if (slot) slot.badge = badge;
    }
  }

  updateView(): void {
    const { me } = gameGlobal.manager.player;
    this.slots.forEach((slot, index) => {
      // A place without a hammer counts as refined 0 times with 0 stars.
      const { refine = 0, star = 0 } = me.getHammer(mainRoleOwner, index + 1) ?? {};
      slot.setDataByEquipPos(index + 1);
      // Stars and refinement belong to the place, not to the piece, so they are set for an empty
      // place as well. Passing the star spares updateStar a second lookup.
      slot.updateStar(star);
      (this.boxRefine.getChildAt(index) as Label).text = refine > 0 ? `+${refine}` : '';
    });
  }

  protected override onCreate(): void {
    for (const slot of this.slots) {
      slot.badgeStyle = { displayIndex: 2 };
      slot.on(NodeEvent.CLICK, this, () => this.tap(slot));
    }
    this.placeCursor();
    this.updateView();
  }

  /** In a fight goods come several times a second: one drawing a frame is enough. */
  protected onEquipChanged(): void {
    this.callLater(this.updateView);
  }
  protected onEquipHammerChanged(): void {
    this.callLater(this.updateView);
  }
  protected onItemChanged(): void {
    this.callLater(this.updateView);
  }

  private tap(slot: EquipItemView): void {
    // setSelectPos changes the selection, so it must stay last in the condition, or an empty place
    // could become selected. With selection on, the first tap on a worn place 3 calls onSelect; a
    // second one finds it selected already and calls onClick.
    if (this.selects && !slot.isEmpty && this.setSelectPos(slot.equipPos)) this.onSelect?.(slot);
    else this.onClick?.(slot);
  }

  /**
   * Must run after each change of the selection or of its switch.
   */
  private placeCursor(): void {
    const slot = this.selectItem;
    this.aniSelect.visible = this.selects && slot !== undefined;
    if (!slot) return;
    // The cursor's origin is its middle, so it goes to the middle of the slot: a slot at x 144
    // that is 96 wide puts it at 192.
    this.aniSelect.x = slot.x + slot.width / 2;
    this.aniSelect.y = slot.y + slot.height / 2;
  }
}
