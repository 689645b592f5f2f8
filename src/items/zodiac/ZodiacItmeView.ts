/*
 * Draws one cell for a rune or for a bare animal place. setData and setEmpty both end in
 * showAnimal, so a reused cell gets the animal that belongs to its new content.
 */
import { Data } from '#data';
import { CellView } from '../../base/component/CellView';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import type { BaseIcon } from '../icons/BaseIcon';

/** A rune with the picture of its animal. */
export class ZodiacItmeView extends CellView {
  declare viewIcon: BaseIcon;
  declare imgAnimal: ImageView;

  setData(runeId: number): void {
    const [rune, item] = [Data.getZodiacRune(runeId), Data.getItem(runeId)];
    // An id must be in both tables; otherwise the cell keeps what it showed before.
    if (!rune || !item) return;
    this.viewIcon.showItemInfo = false;
    this.viewIcon.data = item;
    if (item.isAction) this.viewIcon.aniIcon.skin = SkinPath.getItemActiveSkin(rune.icon);
    this.showAnimal(rune.zodiacType);
  }

  /** The place of an animal without a rune. */
  setEmpty(zodiacType: number): void {
    this.viewIcon.showItemInfo = false;
    this.viewIcon.data = null;
    this.showAnimal(zodiacType);
  }

  setGray(gray: boolean): void {
    this.viewIcon.gray = this.imgAnimal.gray = gray;
  }

  private showAnimal(zodiacType: number): void {
    // Type 3, for example, gives animal/img_animal3.png.
    this.imgAnimal.skin = `animal/img_animal${zodiacType}.png`;
  }
}
