import type { Box, Label } from '#engine';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import { View } from '../../base/View';
import { type EquipItem, mainRoleOwner } from '../../core/player/collections/EquipItem';
import { equipPosToPart, growingEquipment } from '../../shell/constants/equipment';
import { gameGlobal } from '../../shell/gameGlobal';
import type { BaseIcon } from '../icons/BaseIcon';

/** What is worn in one place of the body, with its stage and the stars of the place; or any other piece. */
export class EquipItemView extends View {
  declare viewIcon: BaseIcon;
  declare lblStage: Label;
  declare imgStarAll: Box;
  declare imgStar: ImageView;
  declare lblStar: Label;
  declare imgCompare: ImageView;

  equipPos = 0;
  /** Shows `viewEquipItem` in place of what the role wears. */
  isView = false;
  viewEquipItem: EquipItem | null = null;
  private showsStar = false;

  get equipItem(): EquipItem | undefined {
    if (this.isView) return this.viewEquipItem ?? undefined;
    return gameGlobal.manager.equip.getEquipByPos(this.equipPos);
  }
  get isEmpty(): boolean {
    return !this.equipItem;
  }

  get isShowStar(): boolean {
    return this.showsStar;
  }
  set isShowStar(show: boolean) {
    if (this.showsStar === show) return;
    this.showsStar = show;
    this.updateStar();
  }

  /** An empty place shows what belongs there. */
  setDataByEquipPos(pos: number): void {
    this.equipPos = pos;
    this.viewIcon.showItemInfo = false;
    const piece = this.equipItem;
    const emptySkin = SkinPath.getEquipPosBgSkin(equipPosToPart[pos]!);
    // Setting it anew would fetch the picture once more, and the place would blink.
    if (!piece && this.viewIcon.imgIcon.skin === emptySkin) return;
    this.setEquip(piece);
    if (!piece) this.viewIcon.imgIcon.skin = emptySkin;
  }

  setEquip(piece: EquipItem | null | undefined): void {
    this.viewIcon.data = piece ?? null;
    if (!piece) this.lblStage.text = '';
    else this.lblStage.text = piece.specialType === growingEquipment ? '满阶' : `${piece.stage}阶`;
  }

  updateStar(stars = gameGlobal.manager.player.me.getHammer(mainRoleOwner, this.equipPos)?.star ?? 0): void {
    const { lv, subLv } = gameGlobal.manager.equip.getStarLevelDetail(stars);
    this.imgStarAll.visible = this.showsStar && stars > 0;
    if (!this.imgStarAll.visible) return;
    this.imgStar.skin = SkinPath.getEquipStarIcon(lv);
    this.lblStar.text = String(subLv);
  }

  /** An arrow for a piece that would be better there; without a piece no arrow. */
  showEquipUpIcon(piece: EquipItem | null, pos: number): void {
    if (this.isView) return;
    this.imgCompare.visible = piece !== null;
    if (piece) this.imgCompare.skin = piece.isCurPromotion(pos) ? 'common.d/commonBg/arrow_green.png' : '';
  }

  isCanWearEquip(): boolean {
    return this.isEmpty && this.checkHasNewEquip();
  }
  checkHasNewEquip(): boolean {
    const { equips, level } = gameGlobal.manager.player.me;
    const part = equipPosToPart[this.equipPos];
    return equips.findInBag((piece) => piece.equipType === part && piece.level <= level) !== undefined;
  }
}
