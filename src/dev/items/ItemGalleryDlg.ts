import { Data } from '#data';
import type { Box, UIComponent } from '#engine';
import { runtimeClasses } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { ItemIcon } from '../../items/icons/ItemIcon';

/** The pieces of which screens with items are made, with goods of the tables. */
export class ItemGalleryDlg extends BaseDialog {
  declare boxIcons: Box;

  protected override onCreate(): void {
    [2001, 2103, 2104, 2201, 3218, 2202, 2219, 101001, 16].forEach((id, index) => {
      const icon = this.put<ItemIcon>('ItemIcon', this.boxIcons, index * 112);
      icon.data = Data.getItem(id);
      Object.assign(icon, { count: 10 ** index, showName: true });
    });
  }

  private put<T extends UIComponent>(name: string, box: Box, x: number, y = 0): T {
    const view = new (runtimeClasses.get(name)!)() as T;
    Object.assign(view, { x: x % 672, y: y + Math.floor(x / 672) * 136 });
    return box.addChild(view);
  }
}
