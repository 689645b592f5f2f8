/*
 * Fills one block of tips from a piece: head, icon, note, one section of properties and a button
 * if a callback is given.
 */
import type { InheritItem } from '../../core/player/collections/InheritItem';
import { EquipPropsSection } from '../../shell/constants/itemKinds';
import { keyValueListToMap } from '../../shell/records';
import { TipsBlock } from '../tips/TipsBlock';

export class InheritTipsView extends TipsBlock {
  /** Without `wear` there is no button. */
  show(piece: InheritItem, wear: (() => unknown) | null): void {
    const { itemConfig, name, color, grade, level, owner, config } = piece;
    this.showHead({
      itemId: itemConfig.idx,
      name,
      quality: color,
      kind: '',
      score: grade || '?????',
      level: `需要:${level}`,
    });
    // Comes after showHead, so the picture stays empty whatever the head has set.
    this.imgQuality.skin = '';
    this.viewItem.viewIcon.data = itemConfig;
    this.boxWorn.visible = owner > 0;
    this.desc = itemConfig.note;
    // Sections of a piece shown earlier must go before the new one is added.
    this.clearSections();
    this.addSection().setData(keyValueListToMap(config.properties), EquipPropsSection.BASE);
    this.setButton(wear ? '穿戴' : '', wear);
  }
}
