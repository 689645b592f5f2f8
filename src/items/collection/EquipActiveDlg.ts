/*
 * Lists the pieces in the bag that share one equipment id, so that the player can pick one for a
 * place of a set. The list is built from the player's equipment and built again when that changes.
 * A tap on a piece opens the compare tips, which are then told the set and the place; the piece is
 * not given up here.
 */
import { Data } from '#data';
import type { Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { List } from '../../base/component/List';
import { keepFresh } from '../../base/keepFresh';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { openScreen } from '../../core/link/openScreen';
import type { EquipItem } from '../../core/player/collections/EquipItem';
import { EquipTipsMode } from '../../shell/constants/itemKinds';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import type { EquipItemView } from '../slots/EquipItemView';
import type { EquipCompareTipsDlg } from '../tips/EquipCompareTipsDlg';

/**
 * Shorter lists are filled up with null: 3 pieces get 13 empty cells, 20 pieces get none.
 */
const leastCells = 16;

/** The pieces of the bag that could be given up for a place of a set. */
export class EquipActiveDlg extends BaseDialog {
  declare lblTitle: Label;
  declare lblDsc: Label;
  declare lstEquip: List;

  constructor(
    private readonly equipId = 0,
    private readonly setId = 1,
    private readonly equipPos = 1,
  ) {
    super();
  }

  protected override onCreate(): void {
    const { lstEquip } = this;
    // Pieces may go while the player chooses: the bag tidies itself.
    keepFresh(this, () => this.showPieces(), GameEvent.EQUIP_CHANGED);
    // The guide gets a function instead of a cell, so the index is looked up at the time of the
    // call and not now, before the player has chosen.
    gameGlobal.manager.guide.registCompFun(GuideTargetId.EQUIP_ACTIVE_LIST, this, (index) =>
      lstEquip.getCell(index),
    );
  }

  private showPieces(): void {
    const { equipId, lstEquip } = this;
    const pieces = gameGlobal.manager.player.me.equips.filterInBag(
      ({ equipmentId }) => equipmentId === equipId,
    );
    // When the last piece is gone the name comes from the item table, so the title still tells
    // what is wanted.
    const name = pieces[0]?.equipname ?? Data.getItem(equipId)?.name ?? '';
    this.lblTitle.text = `红色品质${name}`;
    this.lblDsc.visible = pieces.length === 0;
    lstEquip.visible = pieces.length > 0;
    const empty = Math.max(0, leastCells - pieces.length);
    lstEquip.data = [...pieces, ...Array<null>(empty).fill(null)];
  }

  protected onLstEquipRender({ viewItem }: { viewItem: EquipItemView }, index: number): void {
    const piece = this.lstEquip.getItem(index) as EquipItem | null;
    viewItem.viewIcon.showItemInfo = false;
    // Null for a filler cell, which also gets no badge below and ignores taps.
    viewItem.setEquip(piece);
    viewItem.badge = piece !== null;
  }

  protected async onLstEquipCellClick(_event: unknown, index: number): Promise<void> {
    const piece = this.lstEquip.getItem(index) as EquipItem | null;
    if (!piece) return;
    const mode = EquipTipsMode.MASTERCONSUME;
    const tips = await openScreen('EquipCompareTipsDlg', 'popup', {
      params: [{ curEquip: piece, compareEquip: piece, mode, equipPos: piece.pos }],
    });
    // The tips may have failed to open or have been closed during the wait. They get the place in
    // the set, which is kept apart from the piece's own `pos` passed above.
    if (tips && !tips.destroyed) (tips as EquipCompareTipsDlg).setMasterMode(this.equipPos, this.setId);
  }
}
