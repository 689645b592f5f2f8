/*
 * Lets the player choose which further properties of a position are active and raise the active
 * ones for goods. Selecting a position sets the piece, draws what is known and then loads the
 * limit for that piece. The properties themselves live in the equip manager's `posPropDict`, which
 * this view reads on each redraw. Activating sends the whole new set of ids and loads everything
 * again, whereas an infusion puts the returned records into the present entries.
 */
import { Data, openTypeKey } from '#data';
import type { Label } from '#engine';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import type { RichList } from '../../base/component/richList/RichList';
import { keepFresh } from '../../base/keepFresh';
import { LatestOnly } from '../../base/LatestOnly';
import { View } from '../../base/View';
import type { EquipItem } from '../../core/player/collections/EquipItem';
import { checkCostsEnough } from '../../shell/costs';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueErrorMessage } from '../../shell/messages';
import { ui } from '../../shell/ui';
import { showCosts } from '../costs/showCosts';
import type { InfusionEntry } from '../equip/washing';
import { equipPositions, getEquipByPos } from '../equip/wearing';
import type { BaseIcon } from '../icons/BaseIcon';
import type { EquipItemView } from '../slots/EquipItemView';
import type { EquipTopList } from '../slots/EquipTopList';
import type { CommonCombatView } from '../widgets/CommonCombatView';
import { cellOf, withTitles } from './PropGroupTitleView';
import { sumCosts } from './sumCosts';

const isActive = ({ equipInc }: InfusionEntry): boolean => equipInc.active === 1;
/**
 * The rolled and the infused part count together: 30 and 70 are full at a maximum of 100.
 */
const isFull = ({ equipInc }: InfusionEntry): boolean =>
  equipInc.randProp + equipInc.injectProp >= equipInc.propMax;

/**
 * Stage 6 with quality 4 gives key 604, so qualities have to stay below 100.
 */
const limitRow = async (piece: EquipItem): Promise<Data.EquipInc | null> =>
  Data.getEquipIncAsync(100 * (await piece.getstage()) + piece.quality);

/** Further properties of positions that hold a piece of a high stage. What is active grows by infusion. */
export class EquipAddSoulView extends View {
  override _modelEvents = [GameEvent.EQUIP_ADDSOUL_CHANGE, GameEvent.EQUIP_CHANGED];
  declare viewEquipList: EquipTopList;
  declare viewEquip: BaseIcon;
  declare lstRichProp: RichList;
  declare imgEmpty: ImageView;
  declare lblPropNum: Label;
  declare lstCost: List;
  declare viewCombat: CommonCombatView;
  declare btnFunc: Button;

  /**
   * 0 means that nothing is selected yet, as positions count from 1.
   */
  private equipPos = 0;
  private piece: EquipItem | undefined;
  /** So many properties can be awake on the piece. */
  private limit = 0;
  private readonly latest = new LatestOnly(this);

  protected override onCreate(): void {
    this.viewEquipList.selectEnable = true;
    // The handler has to be in place before `open` selects the first position.
    this.viewEquipList.setSelectHandler(this, this.onEquipSelect);
    this.lstRichProp.itemRendererFunction = cellOf;
    this.viewCombat.followModule(openTypeKey.equipInc);
    this.updateView();
    keepFresh(this, () => this.open());
  }

  onEquipSelect({ equipPos }: EquipItemView): void {
    this.equipPos = equipPos;
    this.piece = getEquipByPos(equipPos);
    if (this.piece) this.viewEquip.data = this.piece;
    // Keeps the limit of the former piece from being shown while the new one loads; at 0 the label
    // is hidden.
    this.limit = 0;
    this.updateView();
    void this.loadLimit();
  }

  /** A property that sleeps wakes up, and the other way round; one always stays awake. */
  protected async onLstRichPropCellChildClick(_event: unknown, index: number): Promise<void> {
    const entry = this.lstRichProp.getItemAt(index) as InfusionEntry;
    const { limit } = this;
    const others = this.entries.filter((it) => isActive(it) && it !== entry);
    if (isActive(entry) && others.length === 0) return;
    // A tap on an active entry leaves the others. A sleeping one joins them, but with a limit of 1
    // it takes the place of the one that is awake: with A awake, a tap on B gives just B.
    const awake = isActive(entry) ? others : [...(limit === 1 ? [] : others), entry];
    // With a limit of 2 and two awake, a third is refused. Putting one to sleep is let through
    // even if more than the limit are awake.
    if (awake.length > limit && !isActive(entry)) {
      queueErrorMessage(`这件装备最多激活${limit}条属性`);
      return;
    }
    // Cuts such a surplus: with a limit of 2 and four awake, a tap on one of these leaves three,
    // and the first two are sent.
    const ids = awake.slice(0, limit).map(({ equipInc }) => equipInc.id);
    const { equip } = gameGlobal.manager;
    // The first answer tells only whether it worked, so the new states have to be loaded. A failed
    // load is reported here and doesn't reject the handler.
    if (await equip.reqEquipIncOn(ids)) await equip.reqEquipIncLoad().catch(ui.reportFailure);
  }

  protected async onBtnFuncClick(): Promise<void> {
    // Held across the request, so that the answer reaches these entries even if another position
    // is selected meanwhile.
    const { entries } = this;
    const ids = entries.filter(isActive).map(({ equipInc }) => equipInc.id);
    const lack = this.findLack(ids);
    if (lack) {
      // Ends the repetition of a held button, which would otherwise go on asking in vain.
      this.btnFunc.closeHoldClick();
      queueErrorMessage(lack);
      return;
    }
    const improved = await gameGlobal.manager.equip.reqEquipIncWash(ids);
    if (!improved) this.btnFunc.closeHoldClick();
    // An entry that the answer doesn't mention keeps its record, and after a failure all of them
    // do.
    for (const entry of entries) entry.equipInc = improved?.get(entry.equipInc.id) ?? entry.equipInc;
    if (improved && !this.destroyed) this.updateView();
  }

  protected onEquipAddSoulChange(): void {
    this.updateView();
  }
  /** Another piece, which may be worn there by now, has other properties. */
  protected onEquipChanged(): void {
    const slot = this.viewEquipList.selectItem;
    // The event also comes for changes at other positions; the same piece in this one needs no new
    // load.
    if (!slot || slot.equipItem === this.piece) return;
    this.onEquipSelect(slot);
    this.open().catch(ui.reportFailure);
  }

  /**
   * Looked up on each use, because a load can put a new array in place of the old one.
   */
  private get entries(): InfusionEntry[] {
    return gameGlobal.manager.equip.posPropDict[this.equipPos] ?? [];
  }

  private async open(): Promise<void> {
    await gameGlobal.manager.equip.reqEquipIncLoad();
    // Only the first load selects. Later ones leave the player's choice alone.
    if (!this.destroyed && !this.equipPos) this.viewEquipList.selectFirst();
  }

  private async loadLimit(): Promise<void> {
    // No piece, no row and a failed lookup end alike: the limit stays 0.
    const row = this.piece && (await this.latest.of(limitRow(this.piece).catch(() => null)));
    if (!row) return;
    this.limit = row.limit;
    this.updateView();
  }

  /**
   * Gives the first obstacle as a message, or an empty text when there is none. The order matters:
   * a position without properties also has no active ones and would get the wrong message.
   */
  private findLack(activeIds: readonly number[]): string {
    if (this.entries.length === 0) return '6阶以下装备不可注灵';
    if (activeIds.length === 0) return '请选择属性';
    return checkCostsEnough(this.getCostItems()) ? '' : '道具不足';
  }

  private getCostItems(): Data.ItemInfo[] {
    // Full properties are left out of the price, although their ids are sent along with the
    // others.
    const growing = this.entries.filter((entry) => isActive(entry) && !isFull(entry));
    return sumCosts(growing.flatMap(({ equipInc }) => equipInc.consume));
  }

  private updateView(): void {
    // Loads and answers can arrive after the view is gone.
    if (this.destroyed) return;
    const { entries, btnFunc, lstRichProp } = this;
    const canInfuse = entries.length > 0;
    const rows = withTitles(
      entries.filter(isActive),
      entries.filter((entry) => !isActive(entry)),
    );
    showCosts(this.lstCost, this.getCostItems());
    btnFunc.gray = !canInfuse;
    btnFunc.label = canInfuse ? '注灵' : '不可注灵';
    // Holding the button repeats the infusion only as long as an active property can still grow.
    btnFunc.holdClick = entries.some((entry) => isActive(entry) && !isFull(entry));
    // The rows stay where the player has scrolled them.
    lstRichProp.updateArray(rows);
    this.imgEmpty.visible = rows.length === 0;
    this.lblPropNum.visible = canInfuse && this.limit > 0;
    this.lblPropNum.text = `激活属性条数    ${entries.filter(isActive).length}/${this.limit}`;
    this.updateBadges();
  }

  private updateBadges(): void {
    const { posPropDict } = gameGlobal.manager.equip;
    // A position with a piece and properties gets true while none of them is active, else false.
    // Positions without either are missing from the record.
    const badges = equipPositions
      .filter((pos) => getEquipByPos(pos) && posPropDict[pos]?.length)
      .map((pos) => [pos, !posPropDict[pos]!.some(isActive)] as const);
    this.viewEquipList.setBadges(Object.fromEntries(badges));
  }
}
