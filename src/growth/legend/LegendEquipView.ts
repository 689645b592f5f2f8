/*
 * Lets the player pick a set and a piece in it, and forge or raise that piece. load fills the list
 * of sets, a choice there sets setType, and updateView then draws the set, the piece's properties
 * and the panel with the costs. A raise goes through the manager, which changes the piece in
 * place, after which the view draws again and may open the dialog for a higher set grade. The
 * chosen position lives in viewSet; only the set is kept here.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import type { pb } from '#pb';
import { playOnce } from '../../base/animation/playOnce';
import type { AniView } from '../../base/component/AniView';
import type { ImageView } from '../../base/component/ImageView';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { View } from '../../base/View';
import type { CommonCombatView } from '../../items/widgets/CommonCombatView';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import type { GrowPanel } from '../shared/GrowPanel';
import { LegendEquipState } from './LegendEquipManager';
import type { LegendEquipPropView } from './LegendEquipPropView';
import type { LegendEquipSetView } from './LegendEquipSetView';
import { LegendEquipUpgradeDlg } from './LegendEquipUpgradeDlg';
import { LegendPropDlg } from './LegendPropDlg';
import { typeIcon } from './typeIcon';

/** Under which the power of the sets is counted. */
const powerKey = 1042;
const typeWidth = 86;
const typesInSight = 3;

/** Sets of legend equipment, forged and raised piece by piece. */
export class LegendEquipView extends View {
  override _modelEvents = [GameEvent.ITEM_CHANGED];

  declare viewCombat: CommonCombatView;
  declare lstType: List;
  declare viewSet: LegendEquipSetView;
  declare lblEquipName: Label;
  declare viewProps: LegendEquipPropView;
  declare viewGrow: GrowPanel;
  declare aniSuccess: AniView;

  private setType = 0;

  /**
   * Looked up on each use, so after a reload it finds the new object for the same position.
   */
  private get piece(): pb.LegendEquip | undefined {
    return gameGlobal.manager.legendEquip.getPiece(this.setType, this.viewSet.selectPos);
  }
  /**
   * Only the badges are renewed here; the properties and the cost panel wait for updateView.
   */
  onItemChanged(): void {
    this.callLater(this.showBadges);
  }

  protected override onCreate(): void {
    this.viewCombat.followModule(powerKey);
    this.viewSet.setClickHandler(this, this.updateView);
    keepFresh(this, () => this.load());
  }

  private async load(): Promise<void> {
    const { legendEquip } = gameGlobal.manager;
    await legendEquip.prepareData();
    // The view may have been closed while the data was on its way.
    if (this.destroyed) return;
    // The order of the map is that of the answer, so the sets are sorted by number.
    const types = [...legendEquip.legendEquips.keys()].sort((one, other) => one - other);
    // With fewer than three sets the list shrinks to fit them: two take 2 * 86 plus one gap. With
    // three or more the layout's width stays.
    if (types.length < typesInSight)
      this.lstType.width = types.length * typeWidth + (types.length - 1) * this.lstType.spaceX;
    this.lstType.data = types;
    // On the first load choosing index 0 leads to onLstTypeSelect, which draws the view. Later
    // loads keep the player's set and only draw it again.
    if (this.setType) this.updateView();
    else this.lstType.selectedIndex = 0;
  }

  // ---------------------------------------------------------------- sets

  protected onLstTypeRender(cell: View & { imgType: ImageView; imgSelect: ImageView }, index: number): void {
    const setType = this.lstType.getItem(index) as number;
    cell.imgType.skin = typeIcon(setType);
    cell.imgSelect.visible = setType === this.setType;
    cell.badge = gameGlobal.manager.legendEquip.checkLegendEquipCanLvlUpByType(setType);
  }

  protected onLstTypeSelect(index: number): void {
    const setType = this.lstType.getItem(index) as number | null;
    // An empty entry or the set already shown changes nothing, so the chosen piece isn't reset.
    if (!setType || setType === this.setType) return;
    this.setType = setType;
    // The setter reports no click, so updateView runs once, below, with both the set and the
    // position in place.
    this.viewSet.selectPos = 1;
    this.updateView();
  }

  private showBadges(): void {
    // Assigning the same set again is intended: the setter redraws the pieces and recounts their
    // badges. The refresh after it does the same for the list of sets and its mark.
    this.viewSet.data = gameGlobal.manager.legendEquip.legendEquips.get(this.setType) ?? null;
    this.lstType.refresh();
  }

  protected onBtnPropsClick(): void {
    if (this.setType) void ui.popup(LegendPropDlg, { params: [this.setType] });
  }

  // ---------------------------------------------------------------- the chosen piece

  updateView(): void {
    this.showBadges();
    const { piece } = this;
    const { legendEquip } = gameGlobal.manager;
    // Without a piece, the name, properties and panel keep what they showed before.
    if (!piece) return;
    const state = legendEquip.getState(piece);
    const isNew = state === LegendEquipState.ACTIVE;
    const current = Data.getLegendEquip(piece.staticId);
    const step = legendEquip.getNextStep(piece);
    this.lblEquipName.text = `${current?.name ?? ''}  ${piece.grade}星`;
    // For an unforged piece step is its own first row, so current is passed as null and all its
    // properties appear as gain.
    this.viewProps.setData(this.setType, isNew ? null : current, step);
    // At the top grade step is null, and the panel gets null instead of a button with costs.
    this.viewGrow.show(
      step && {
        label: isNew ? '激活' : '升级',
        costs: step.costItemId,
        isGrayWhenShort: true,
        take: () => this.upgrade(piece),
      },
    );
  }

  private async upgrade({ setType, pos }: pb.LegendEquip): Promise<void> {
    const { legendEquip } = gameGlobal.manager;
    // Must be read before the request, because the answer overwrites the grades in place and the
    // old value would be lost.
    const before = legendEquip.getCurLegendEquipSetGrade(setType);
    if (!(await legendEquip.reqLegendEquipUpgrade(setType, pos)) || this.destroyed) return;
    this.updateView();
    void playOnce(this.aniSuccess);
    const after = legendEquip.getCurLegendEquipSetGrade(setType);
    // Only raising the last of the lowest pieces lifts the set. With grades 3, 3 and 2, raising
    // the 2 moves it from 2 to 3 and opens the dialog; with 3, 2 and 2 it stays at 2.
    if (after > before) void ui.popup(LegendEquipUpgradeDlg, { params: [before, after, setType] });
  }
}
