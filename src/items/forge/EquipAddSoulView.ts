import { type Data, openTypeKey } from '#data';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import type { RichList } from '../../base/component/richList/RichList';
import { keepFresh } from '../../base/keepFresh';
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
const isFull = ({ equipInc }: InfusionEntry): boolean =>
  equipInc.randProp + equipInc.injectProp >= equipInc.propMax;

/** Further properties of positions that hold a piece of a high stage. What is active grows by infusion. */
export class EquipAddSoulView extends View {
  override _modelEvents = [GameEvent.EQUIP_ADDSOUL_CHANGE, GameEvent.EQUIP_CHANGED];
  declare viewEquipList: EquipTopList;
  declare viewEquip: BaseIcon;
  declare lstRichProp: RichList;
  declare imgEmpty: ImageView;
  declare lstCost: List;
  declare viewCombat: CommonCombatView;
  declare btnFunc: Button;

  private equipPos = 0;
  private piece: EquipItem | undefined;

  protected override onCreate(): void {
    this.viewEquipList.selectEnable = true;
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
    this.updateView();
  }

  /** A property that sleeps wakes up. */
  protected async onLstRichPropCellChildClick(_event: unknown, index: number): Promise<void> {
    const entry = this.lstRichProp.getItemAt(index) as InfusionEntry;
    if (isActive(entry)) return;
    const ids = [...this.entries.filter(isActive), entry].map(({ equipInc }) => equipInc.id);
    const { equip } = gameGlobal.manager;
    if (await equip.reqEquipIncOn(ids)) await equip.reqEquipIncLoad().catch(ui.reportFailure);
  }

  protected async onBtnFuncClick(): Promise<void> {
    const { entries } = this;
    const ids = entries.filter(isActive).map(({ equipInc }) => equipInc.id);
    const lack = this.findLack(ids);
    if (lack) {
      this.btnFunc.closeHoldClick();
      queueErrorMessage(lack);
      return;
    }
    const improved = await gameGlobal.manager.equip.reqEquipIncWash(ids);
    if (!improved) this.btnFunc.closeHoldClick();
    for (const entry of entries) entry.equipInc = improved?.get(entry.equipInc.id) ?? entry.equipInc;
    if (improved && !this.destroyed) this.updateView();
  }

  protected onEquipAddSoulChange(): void {
    this.updateView();
  }
  /** Another piece, which may be worn there by now, has other properties. */
  protected onEquipChanged(): void {
    const slot = this.viewEquipList.selectItem;
    if (!slot || slot.equipItem === this.piece) return;
    this.onEquipSelect(slot);
    this.open().catch(ui.reportFailure);
  }

  private get entries(): InfusionEntry[] {
    return gameGlobal.manager.equip.posPropDict[this.equipPos] ?? [];
  }

  private async open(): Promise<void> {
    await gameGlobal.manager.equip.reqEquipIncLoad();
    if (!this.destroyed && !this.equipPos) this.viewEquipList.selectFirst();
  }

  private findLack(activeIds: readonly number[]): string {
    if (this.entries.length === 0) return '6阶以下装备不可注灵';
    if (activeIds.length === 0) return '请选择属性';
    return checkCostsEnough(this.getCostItems()) ? '' : '道具不足';
  }

  private getCostItems(): Data.ItemInfo[] {
    const growing = this.entries.filter((entry) => isActive(entry) && !isFull(entry));
    return sumCosts(growing.flatMap(({ equipInc }) => equipInc.consume));
  }

  private updateView(): void {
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
    btnFunc.holdClick = entries.some((entry) => isActive(entry) && !isFull(entry));
    // The rows stay where the player has scrolled them.
    lstRichProp.updateArray(rows);
    this.imgEmpty.visible = rows.length === 0;
    this.updateBadges();
  }

  private updateBadges(): void {
    const { posPropDict } = gameGlobal.manager.equip;
    const badges = equipPositions
      .filter((pos) => getEquipByPos(pos) && posPropDict[pos]?.length)
      .map((pos) => [pos, !posPropDict[pos]!.some(isActive)] as const);
    this.viewEquipList.setBadges(Object.fromEntries(badges));
  }
}
