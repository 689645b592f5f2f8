import type { pb } from '#pb';
import { EquipItem } from '../../core/player/collections/EquipItem';
import { equipPositions } from '../equip/wearing';
import { EquipTopList } from '../slots/EquipTopList';

/** The ten places of the body on both sides of a figure. */
export class MainRoleEquipListView extends EquipTopList {
  /** View-only it shows what another player wears. */
  setViewModeEquips(viewOnly: boolean, equips: readonly pb.Equip[]): void {
    this.mouseEnabled = !viewOnly;
    this.starEnable = false;
    this.refineEnable &&= !viewOnly;
    for (const pos of equipPositions) {
      const slot = this.getEquipItemView(pos)!;
      const worn = equips.find((piece) => piece.pos === pos);
      slot.isView = viewOnly;
      slot.viewEquipItem = worn ? EquipItem.create(worn) : null;
      slot.setDataByEquipPos(pos);
      if (viewOnly) slot.badge = false;
    }
  }
}
