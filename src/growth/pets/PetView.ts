/*
 * Lets the player choose a pet, compare its current star with the next, raise it and send it out.
 * Loading sorts the pets and sets the selection; the selection handler then has showPet fetch the
 * star rows and fill properties, costs and buttons. Growing and equipping go through the pet
 * manager, which changes the very records that the list holds, so a refresh of the cells is enough
 * afterwards. The view may be closed or another pet chosen during a request, so results are
 * checked before they are drawn.
 */
import type { pb } from '#pb';
import { playOnce } from '../../base/animation/playOnce';
import type { AniView } from '../../base/component/AniView';
import type { Button } from '../../base/component/Button';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import type { CommonCombatView } from '../../items/widgets/CommonCombatView';
import type { PropLines } from '../../items/widgets/PropLines';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import type { GrowPanel } from '../shared/GrowPanel';
import { sumAmounts } from '../shared/sumAmounts';
import { PetPropertiesDlg } from './PetPropertiesDlg';

/** Under which the power of the pets is counted. */
const powerKey = 1036;
const listGuide = 170003;
/** Of the two buttons, from the middle, while both are there. */
const buttonOffset = 119;

/** The pets, what the chosen one gives, and what its next star costs. */
export class PetView extends View {
  declare viewCombat: CommonCombatView;
  declare lstPets: List;
  declare viewProps: PropLines;
  declare viewGrow: GrowPanel;
  declare btnEquip: Button;
  declare aniGrown: AniView;

  /**
   * Two of them, so that asking for the totals and showing a pet do not overtake each other.
   */
  private readonly latest = new LatestOnly(this);
  private readonly latestDetails = new LatestOnly(this);
  /** The pet that the player was sent to. */
  private wantedId = 0;

  /**
   * Whatever is not a number becomes 0. A pet that is not in the list yet stays wanted, and load
   * tries again once the list is filled.
   */
  initByOpenParam(petId: unknown): void {
    this.wantedId = Number(petId) || 0;
    this.selectWanted();
  }

  protected override onCreate(): void {
    const { guide } = gameGlobal.manager;
    this.viewCombat.followModule(powerKey);
    guide.registCompFun(listGuide, this, (index) => this.lstPets.getCell(index));
    keepFresh(this, () => this.load());
    // Items change what can be paid, so the cells check their red points again; order and
    // selection stay as they are.
    keepFresh(this, () => this.lstPets.refresh(), GameEvent.ITEM_CHANGED);
  }

  protected onLstPetsSelect(): void {
    this.lstPets.refresh();
    this.showPet().catch(ui.reportFailure);
  }

  protected async onBtnEquipClick(): Promise<void> {
    const { pet } = gameGlobal.manager;
    const id = this.selected?.id ?? 0;
    if (id === 0 || id === pet.equipedPetId) return;
    if ((await pet.reqPetEquip(id)) && !this.destroyed) this.drawEquipped();
  }

  protected async onBtnDetailsClick(): Promise<void> {
    const { pet } = gameGlobal.manager;
    if (!pet.isGetData) return;
    const owned = pet.petList.filter(({ star }) => star > 0);
    const rows = await this.latestDetails.of(
      pet.getPetsStarData(
        owned.map(({ id }) => id),
        owned.map(({ star }) => star),
      ),
    );
    if (!rows) return;
    // Adds up the row of each owned pet at its present star; a pet without a row adds nothing.
    const total = sumAmounts(rows.map((row) => row?.properties ?? {}));
    const properties = Object.entries(total).map(([name, value]) => ({ name: Number(name), value }));
    void ui.popup(PetPropertiesDlg, { params: [properties] });
  }

  private get selected(): pb.Pet | undefined {
    return this.lstPets.getItem(this.lstPets.selectedIndex) as pb.Pet | undefined;
  }

  private async load(): Promise<void> {
    const { pet } = gameGlobal.manager;
    await pet.prepareData();
    await pet.sortPetList();
    if (this.destroyed) return;
    // Sorting may move the chosen pet, so it is found again by id and not by place. Without a
    // choice the pet beside the role is taken, and if that is not found either, -1 becomes 0, the
    // first in the list.
    const chosenId = this.selected?.id ?? pet.equipedPetId;
    this.lstPets.selectedIndex = -1; // the chosen one is drawn anew, too
    this.lstPets.data = [...pet.petList];
    this.lstPets.selectedIndex = Math.max(0, this.indexOf(chosenId));
    this.selectWanted();
  }

  private selectWanted(): void {
    const index = this.indexOf(this.wantedId);
    if (index < 0) return;
    // Forgotten once found, or every later load would pull the selection back to it.
    this.wantedId = 0;
    this.lstPets.selectedIndex = index;
    this.lstPets.scrollTo(index);
  }

  private indexOf(petId: number): number {
    return (this.lstPets.data as pb.Pet[]).findIndex(({ id }) => id === petId);
  }

  private async showPet(): Promise<void> {
    const { selected, viewGrow, viewProps } = this;
    // Emptied before the wait, so that the costs and the button of the pet shown before cannot be
    // used meanwhile.
    viewGrow.clear();
    this.btnEquip.visible = false;
    if (!selected) {
      viewProps.show(null);
      return;
    }
    const { id, star, maxStar } = selected;
    const { pet } = gameGlobal.manager;
    // A pet at star 4 asks for stars 4 and 5; a star without a row comes back as null.
    const rows = await this.latest.of(pet.getPetsStarData([id, id], [star, star + 1]));
    if (!rows) return;
    const [now, next] = rows;
    // Without a row for the present star, the next star's properties stand alone; otherwise they
    // are shown as the second set beside the present ones.
    viewProps.show((now ?? next)?.properties, now ? next?.properties : null);
    const isTop = star >= maxStar;
    // At star 0 there is no button for equipping, so this one stands in the middle. At the top the
    // other one does; in between they stand 119 to the left and right.
    viewGrow.btnGrow.centerX = star ? -buttonOffset : 0;
    if (isTop) viewGrow.show(null);
    else if (next) {
      viewGrow.show({
        label: star ? '升星' : '激活',
        costs: next.starConsume,
        take: () => this.addStar(selected),
        // Passing true opens the dialog for the first item that is short.
        lack: () => pet.checkPetCanUpgradeByData(next, true),
      });
    }
    this.btnEquip.visible = star > 0;
    this.btnEquip.centerX = isTop ? 0 : buttonOffset;
    this.drawEquipped();
  }

  /**
   * The star is taken out before the request, which raises it in the record: the old 0 chooses the
   * animation for winning the pet over, any other star that for growing.
   */
  private async addStar({ id, star }: pb.Pet): Promise<void> {
    const { pet } = gameGlobal.manager;
    if (!(await pet.reqPetStarUp(id)) || this.destroyed) return;
    this.lstPets.refresh();
    this.showPet().catch(ui.reportFailure);
    void playOnce(this.aniGrown, `ani.d/hundun/${star ? 'shengxing' : 'jihuo'}.json`);
    // While no pet is beside the role, the one just raised is sent out without a click.
    if (!pet.equipedPetId && (await pet.reqPetEquip(id)) && !this.destroyed) this.drawEquipped();
  }

  private drawEquipped(): void {
    const isEquipped = this.selected?.id === gameGlobal.manager.pet.equipedPetId;
    this.btnEquip.disabled = isEquipped;
    this.btnEquip.label = isEquipped ? '已出战' : '出战';
    this.lstPets.refresh();
  }
}
