import type { Data } from '#data';
import { BaseDialog } from '../../base/BaseDialog';
import { View } from '../../base/View';
import { GuideTargetId } from '../../core/guide/guideTargets';
import { closeScreen, openScreen } from '../../core/link/openScreen';
import { type EquipItem, mainRoleOwner } from '../../core/player/collections/EquipItem';
import { EquipTipsMode } from '../../shell/constants/itemKinds';
import { gameGlobal } from '../../shell/gameGlobal';
import type { EquipTipsData, EquipTipsView } from './EquipTipsView';

export interface EquipTipsParam {
  /** What is worn, to compare with. */
  curEquip: EquipItem | null;
  /** What the tips are about. */
  compareEquip: EquipItem | null;
  mode: number;
  /** 0 when the piece may choose its place. */
  equipPos: number;
  /** Equipment that nobody owns. */
  viewData?: Data.Item;
}

const blockPitch = 360;

/** Tips of a piece of equipment, beside those of the worn one if there is something to choose. */
export class EquipCompareTipsDlg extends BaseDialog {
  /** The worn piece. */
  declare viewTips: EquipTipsView;
  /** The piece that the player asks about. */
  declare viewWearTips: EquipTipsView;

  private readonly param: EquipTipsParam;
  private isWearing = false;

  constructor(param?: EquipTipsParam) {
    super();
    this.param = { curEquip: null, compareEquip: null, mode: EquipTipsMode.VIEWMODE, equipPos: 0, ...param };
    const { growEquip } = gameGlobal.manager;
    // Without it the tips still tell what the piece has now.
    if (!growEquip.ready) this.addPreLoad(growEquip.reqEquipGrowData().catch(() => {}));
  }

  /** The piece can be given up for a place of the collection. */
  setMasterMode(collectionPos: number, setId: number): void {
    const { compareEquip } = this.param;
    if (!compareEquip) return;
    this.viewWearTips.visible = true;
    this.viewWearTips.setViewMasterData(collectionPos, setId, compareEquip);
  }

  protected override onCreate(): void {
    View.registerGuideImpl?.(GuideTargetId.BAG_BTN_WEAR, this.viewWearTips.btnFunc);
    const { compareEquip, viewData, mode, curEquip } = this.param;
    this.viewWearTips.visible = viewData !== undefined;
    if (viewData) void this.viewWearTips.setViewModeData(viewData);
    if (!compareEquip) return;
    switch (mode) {
      case EquipTipsMode.SINGELCHANGEMODE:
        this.showPiece(compareEquip, { hasBtn: true, label: '替换', cb: () => this.choose() });
        break;
      case EquipTipsMode.SINGELWEARMODE:
        this.compare(compareEquip, this.findRival(compareEquip));
        break;
      case EquipTipsMode.COMPAREMODE:
        this.compare(compareEquip, curEquip);
        break;
      case EquipTipsMode.SIMPLEVIEWMODDE:
        this.showPiece(compareEquip, {});
        break;
    }
  }

  /** A worn piece stays where it is, any other one goes where it is needed most. */
  private get pos(): number {
    const { equipPos, compareEquip: piece } = this.param;
    if (equipPos || !piece) return equipPos;
    return piece.owner === mainRoleOwner
      ? piece.pos
      : gameGlobal.manager.equip.getEmptyPosByType(piece.equipType);
  }

  /** Nothing while one of two hands is free. */
  private findRival(piece: EquipItem): EquipItem | null {
    const { equip, player } = gameGlobal.manager;
    const worn = player.me.equips.getEquipedByType(piece.equipType, mainRoleOwner);
    if (worn.length < equip.getPosByEquipType(piece.equipType).length) return null;
    const [weakest] = worn.sort((one, other) => one.grade - other.grade);
    return (piece.owner === mainRoleOwner ? worn.at(-1) : weakest) ?? null;
  }

  private compare(piece: EquipItem, worn: EquipItem | null): void {
    const wear = { hasBtn: true, label: '穿戴', cb: () => this.wear(piece) };
    this.showPiece(piece, wear, worn === null);
    if (!worn) return;
    this.viewTips.visible = true;
    this.viewWearTips.x = blockPitch;
    this.viewTips.viewData = { value: worn, isWear: true, pos: worn.pos };
  }

  private showPiece(piece: EquipItem, button: Partial<EquipTipsData>, isAlone = true): void {
    const { pos, viewWearTips: tips } = this;
    tips.visible = true;
    tips.viewData = { value: piece, pos, ...button };
    tips.btnFunc.badge =
      isAlone && Boolean(button.hasBtn) && gameGlobal.manager.equip.checkBetterPosEquip(pos);
  }

  private choose(): void {
    void openScreen('EquipSwitchDlg', 'popup', { params: [this.pos], clearPopup: true });
  }

  private async wear({ id }: EquipItem): Promise<void> {
    if (this.isWearing) return;
    this.isWearing = true;
    const worn = await gameGlobal.manager.equip.reqEquipChange(mainRoleOwner, id, this.pos);
    if (worn) closeScreen('EquipSwitchDlg');
    if (!this.destroyed) this.close();
  }
}
