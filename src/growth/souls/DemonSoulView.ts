/*
 * Shows the icon of one soul, grey while the soul is not active.
 */
import { View } from '../../base/View';
import type { BaseIcon } from '../../items/icons/BaseIcon';

/** A soul that a medal takes. */
export class DemonSoulView extends View {
  declare viewIcon: BaseIcon;

  setData(itemId: number, isActive: boolean): void {
    this.viewIcon.showItem(itemId);
    this.viewIcon.gray = !isActive;
  }
}
