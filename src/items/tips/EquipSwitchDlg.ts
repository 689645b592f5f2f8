/*
 * Lists the bag's pieces that fit one equipment position and opens a comparison for the one
 * clicked. The cells are built from the bag on creation and again after an equipment change. Each
 * cell holds a Choice or null, and null marks an empty place both for the click handler and for
 * the cell view.
 */
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { CellView } from '../../base/component/CellView';
import type { List } from '../../base/component/List';
import { openScreen } from '../../core/link/openScreen';
import { type EquipItem, mainRoleOwner } from '../../core/player/collections/EquipItem';
import { equipPosToPart } from '../../shell/constants/equipment';
import { EquipTipsMode } from '../../shell/constants/itemKinds';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage, TEXT_NO_EQUIP_TO_CHANGE } from '../../shell/messages';
import type { EquipItemView } from '../slots/EquipItemView';
import type { EquipTipsParam } from './EquipCompareTipsDlg';

interface Choice {
  piece: EquipItem;
  pos: number;
}

const leastCells = 24;

/** The pieces of the bag that could be worn in a place. */
export class EquipSwitchDlg extends BaseDialog {
  override _modelEvents = [GameEvent.EQUIP_CHANGED];
  declare lstEquip: List;
  declare lblNone: Label;

  constructor(
    private readonly pos = 1,
    /** 0 when nothing is worn there yet. */
    private readonly owner = mainRoleOwner,
  ) {
    super();
  }

  protected override onCreate(): void {
    this.refresh();
  }

  protected onEquipChanged(): void {
    // Deferred, so the list is not rebuilt inside the event's own handler.
    this.callLater(this.refresh);
  }

  protected onLstEquipCellClick(_event: unknown, index: number): void {
    const { pos, owner } = this;
    const choice = this.lstEquip.getItem(index) as Choice | null;
    if (!choice) {
      queueMessage(TEXT_NO_EQUIP_TO_CHANGE);
      return;
    }
    // With owner 0 no worn piece is looked up: curEquip stays null and the mode becomes the single
    // one instead of the comparing one.
    const curEquip = owner ? (gameGlobal.manager.player.me.equips.getEquiped(pos, owner) ?? null) : null;
    const mode = owner ? EquipTipsMode.COMPAREMODE : EquipTipsMode.SINGELWEARMODE;
    const param: EquipTipsParam = { curEquip, compareEquip: choice.piece, mode, equipPos: pos };
    void openScreen('EquipCompareTipsDlg', 'popup', { params: [param] });
  }

  private refresh(): void {
    const { equips, level } = gameGlobal.manager.player.me;
    const part = equipPosToPart[this.pos];
    const cells: (Choice | null)[] = equips
      .filterInBag((piece) => piece.equipType === part && piece.level <= level)
      .sort((one, other) => other.grade - one.grade)
      .map((piece) => ({ piece, pos: this.pos }));
    // Has to be read before the padding below, after which the list is never empty. With 5 pieces
    // 19 nulls follow to make 24; with 30 none are added.
    this.lblNone.visible = cells.length === 0;
    while (cells.length < leastCells) cells.push(null);
    this.lstEquip.data = cells;
  }
}

export class EquipSwitchCellView extends CellView {
  declare viewItem: EquipItemView;

  override updateData(choice: Choice | null): void {
    const { viewItem } = this;
    viewItem.visible = choice !== null;
    viewItem.viewIcon.showItemInfo = false;
    // An empty cell passes undefined here, and null with position 0 below, so both calls must cope
    // with having no piece.
    viewItem.setEquip(choice?.piece);
    viewItem.showEquipUpIcon(choice?.piece ?? null, choice?.pos ?? 0);
  }
}
