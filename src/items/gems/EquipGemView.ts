/*
 * Shows the four gem slots of the selected position, with the selected slot's properties and the
 * price of its next level. Selections, gem events and finished level-ups all lead to showSlot,
 * which redraws what is known at once and leaves the price to showLevel, which has to load it.
 * Until that load is done isPriceKnown is false and the level-up button does nothing. The gem
 * manager's data must be prepared before the first selection, which is why open waits for it.
 */
import { Data, openTypeKey } from '#data';
import type { Box } from '#engine';
import { playOnce } from '../../base/animation/playOnce';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { hideWhileOpen } from '../../core/hideWhileOpen';
import type { GemItem } from '../../core/player/collections/GemItem';
import { checkCostsEnough } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import { showCosts } from '../costs/showCosts';
import { equipPositions } from '../equip/wearing';
import type { BaseIcon } from '../icons/BaseIcon';
import type { EquipItemView } from '../slots/EquipItemView';
import type { EquipTopList } from '../slots/EquipTopList';
import type { CommonCombatView } from '../widgets/CommonCombatView';
import type { PropLines } from '../widgets/PropLines';
import { GemBagDlg } from './GemBagDlg';
import type { GemSlot, GemSlotCellView } from './GemSlotCellView';
import { SwitchGemDlg } from './SwitchGemDlg';

/**
 * Slots count from 1 and list indexes from 0, so index 2 is slot 3.
 */
const slotNumbers = [1, 2, 3, 4];
const surpriseAfterLevelUp = 5;

/** Puts gems into worn pieces, and raises the slots that hold them. */
export class EquipGemView extends View {
  override _modelEvents = [
    GameEvent.ON_GEM_EQUIPED,
    GameEvent.UPDATE_BADGE_GEM,
    GameEvent.ITEM_CHANGED,
    GameEvent.EQUIP_CHANGED,
  ];
  declare viewEquipList: EquipTopList;
  declare imgEquip: BaseIcon;
  declare viewCombat: CommonCombatView;
  declare lstGems: List;
  declare imgNoGem: ImageView;
  declare boxGemInfo: Box;
  declare lstGemProps: PropLines;
  declare lstSlotProps: PropLines;
  declare boxCondition: Box;
  declare boxMaterial: List;
  declare btnLevelUp: Button;
  declare imgMaxLevel: ImageView;
  declare aniLevelUp: AniView;

  private readonly latest = new LatestOnly(this);
  /**
   * Empty both for a slot without a gem and for one at the top level; showLevel tells the two
   * apart.
   */
  private costs: readonly Data.ItemInfo[] = [];
  /** The price on the screen is that of the selected slot. */
  private isPriceKnown = false;

  protected override onCreate(): void {
    // Nothing is known before the first price arrives, so none of these may show yet.
    this.boxGemInfo.visible = this.boxCondition.visible = this.imgMaxLevel.visible = false;
    this.open().catch(ui.reportFailure);
  }

  onEquipSelect({ equipItem }: EquipItemView): void {
    if (!equipItem) return;
    this.imgEquip.data = equipItem;
    this.lstGems.selectedIndex = 0;
    // Needed even when index 0 was selected already, since the piece around the slots is a
    // different one.
    this.showSlot();
  }

  protected onLstGemsSelect(): void {
    this.showSlot();
  }

  protected onLstGemsCellChildClick(_event: unknown, index: number): void {
    // Selects the slot first, so that the page behind the dialog shows the one being switched.
    this.lstGems.selectedIndex = index;
    // An empty slot passes color 0.
    const color = this.gemIn(slotNumbers[index]!)?.color ?? 0;
    void ui.popup(SwitchGemDlg, { params: [this.slotIdOf(slotNumbers[index]!), color] });
  }

  protected async onBtnLevelUpClick(): Promise<void> {
    // After a step the next price is still loading, and a held button must not pay an unknown one.
    if (!this.isPriceKnown) return;
    const { gem, surpriseGift } = gameGlobal.manager;
    const raised = await gem.reqGemSlotLevelUp(this.slotIdOf(this.slotNumber));
    if (raised === null) {
      // Ends the hold, or the button would go on repeating a request that brought nothing.
      this.btnLevelUp.closeHoldClick();
      return;
    }
    // Comes before the check below, because the slot was raised even if the page has closed during
    // the request.
    surpriseGift.tryStartSurpriseAiActivity(surpriseAfterLevelUp);
    if (this.destroyed) return;
    this.play(this.aniLevelUp);
    this.showSlot();
  }

  protected onBtnBagClick(): void {
    const bag = ui.popup(GemBagDlg);
    void hideWhileOpen(ui.getParentDialog(this) ?? this, bag);
  }

  protected onGemEquiped(_gemId: number, slotId: number): void {
    const { equipPos, gemPos } = gameGlobal.manager.gem.parsePosId(slotId);
    // The event may concern a position that isn't on the screen.
    if (equipPos !== this.equipPos) return;
    this.showSlot();
    const cell = this.lstGems.getCell(gemPos - 1) as GemSlotCellView | undefined;
    if (cell) this.play(cell.aniInlaid);
  }
  /** Something about the gems has changed, or all of them were loaded anew. */
  protected onUpdateBadgeGem(): void {
    this.callLater(this.showSlot);
  }
  protected onItemChanged(): void {
    this.callLater(this.updateButton);
  }
  /** Another piece may be worn there by now. */
  protected onEquipChanged(): void {
    const piece = this.viewEquipList.selectItem?.equipItem;
    // With nothing worn there the old icon stays.
    if (piece) this.imgEquip.data = piece;
  }

  private get equipPos(): number {
    return this.viewEquipList.selectPos;
  }
  private get slotNumber(): number {
    return this.lstGems.selectedIndex + 1;
  }
  private slotIdOf(slot: number): number {
    return gameGlobal.manager.gem.getSlotPosId(this.equipPos, slot);
  }
  private gemIn(slot: number): GemItem | undefined {
    const { gem, player } = gameGlobal.manager;
    // Goes from slot id to gem id to gem. A slot missing from the dictionary gives id 0, which is
    // looked up like any other and is expected to find nothing.
    return player.me.gems.get(gem.getEquipGemDict()[this.slotIdOf(slot)] ?? 0);
  }

  private async open(): Promise<void> {
    const { gem, guide } = gameGlobal.manager;
    await gem.prepareData();
    if (this.destroyed) return;
    this.viewEquipList.selectEnable = this.viewEquipList.refineEnable = true;
    this.viewEquipList.setSelectHandler(this, this.onEquipSelect);
    this.viewCombat.followModule(openTypeKey.gemstone);
    guide.registCompFun(GuideTargetId.EQUIP_GEM_LIST_ITEM, this.lstGems, (index) =>
      this.lstGems.getCell(index),
    );
    // Comes last: by now the handler is set and the gem data is loaded, and showSlot relies on
    // both.
    this.viewEquipList.selectFirst();
  }

  /** All four, with what is known of the selected one. */
  private showSlot(): void {
    // Position 0 means that none is selected.
    if (!this.equipPos) return;
    const { gem: manager } = gameGlobal.manager;
    this.lstGems.data = slotNumbers.map(
      (slot): GemSlot => ({ gem: this.gemIn(slot), level: manager.getSlotLv(this.slotIdOf(slot)) }),
    );
    const gem = this.gemIn(this.slotNumber);
    this.imgNoGem.visible = !gem;
    this.boxGemInfo.visible = gem !== undefined;
    this.lstGemProps.show(gem?.detail?.property);
    this.showLevel(gem).catch(ui.reportFailure);
  }

  private async showLevel(gem: GemItem | undefined): Promise<void> {
    const { boxCondition, imgMaxLevel, lstSlotProps, boxMaterial } = this;
    this.isPriceKnown = false;
    const level = gameGlobal.manager.gem.getSlotLv(this.slotIdOf(this.slotNumber));
    // An empty slot also goes through `latest`, with a null that is ready at once. That way it
    // replaces a load still under way for the slot selected before, whose price would otherwise
    // appear here.
    const rows = await this.latest.of(gem ? loadLevels(gem, level) : Promise.resolve(null));
    // Undefined means that this answer no longer counts; null is a valid answer and stands for an
    // empty slot.
    if (rows === undefined) return;
    this.isPriceKnown = true;
    this.costs = rows?.costs ?? [];
    // An empty slot has no costs either, so rows has to be checked too. A gem with costs shows the
    // condition box, a gem without them the top-level picture, and no gem neither.
    const isTop = rows !== null && this.costs.length === 0;
    boxCondition.visible = this.costs.length > 0;
    imgMaxLevel.visible = isTop;
    lstSlotProps.show(rows?.now, rows?.next);
    showCosts(boxMaterial, this.costs);
    this.updateButton();
    this.updateBadges();
  }

  private updateButton(): void {
    const isEnough = this.costs.length > 0 && checkCostsEnough(this.costs);
    this.btnLevelUp.disabled = !isEnough;
    this.btnLevelUp.holdClick = isEnough;
    this.btnLevelUp.badge = isEnough;
  }

  private async updateBadges(): Promise<void> {
    const { gem } = gameGlobal.manager;
    // Kept from before the wait, so that the answers can be matched with the selection afterwards.
    const { equipPos } = this;
    if (!gem.isOpen || !equipPos) return;
    const inlaid = gem.getEquipGemDict();
    const [pieces, slots] = await Promise.all([
      Promise.all(equipPositions.map((pos) => gem.checkEquipBadge(pos, inlaid))),
      Promise.all(slotNumbers.map((slot) => gem.checkEquipGemBadge(equipPos, slot, inlaid))),
    ]);
    if (this.destroyed) return;
    this.viewEquipList.setBadges(Object.fromEntries(equipPositions.map((pos, i) => [pos, pieces[i]!])));
    // The badges above cover every position and hold for any selection, but those of the slots
    // belong to the position asked about. If another one has been selected meanwhile, they are
    // dropped.
    if (equipPos !== this.equipPos) return;
    slots.forEach((badge, index) => {
      const cell = this.lstGems.getCell(index);
      if (cell) cell.badge = badge;
    });
  }

  private play(clip: AniView): void {
    // The clip is hidden once it has played, so its last frame doesn't stay on the page.
    void playOnce(clip).then(() => {
      clip.visible = false;
    });
  }
}

interface SlotLevel {
  costs: readonly Data.ItemInfo[];
  now: Record<number, number>;
  /** Null at the top level. */
  next: Record<number, number> | null;
}

/** What the slot adds to the gem, and what the next level takes. */
async function loadLevels({ configId }: GemItem, level: number): Promise<SlotLevel> {
  const { gem } = gameGlobal.manager;
  const propertyAt = async (at: number): Promise<Record<number, number>> =>
    (await Data.getGemStoneLvAsync(gem.getGemStoneLvId(configId, at)))?.property ?? {};
  // The two lookups don't depend on each other and run side by side.
  const [slot, now] = await Promise.all([Data.getGemStoneSlotAsync(level), propertyAt(level)]);
  const costs = slot?.consume ?? [];
  // No price means the top level, so nothing is looked up beyond it. At level 3 with a price,
  // `now` comes from level 3 and `next` from level 4.
  return { costs, now, next: costs.length > 0 ? await propertyAt(level + 1) : null };
}
