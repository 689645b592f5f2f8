import type { ImageView } from '../../base/component/ImageView';
import { View } from '../../base/View';

/** A step on the way to the next level: done, or grey. */
export class HierarchyBaguaView extends View {
  declare imgState: ImageView;
  declare imgSelected: ImageView;

  updateView(gray: boolean, selected: boolean): void {
    this.imgState.gray = gray;
    this.setSelected(selected);
  }

  setSelected(selected: boolean): void {
    this.imgSelected.visible = selected;
  }
}
