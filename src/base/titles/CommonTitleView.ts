/*
 * Swaps the title picture and closes the dialog around the view; without such a dialog the click
 * does nothing.
 */
import { ui } from '../../shell/ui';
import type { ImageView } from '../component/ImageView';
import { View } from '../View';

/** Title bar of the dialog around it. */
export class CommonTitleView extends View {
  declare imgTitle: ImageView;

  setTitle(skin: string): void {
    this.imgTitle.skin = skin;
  }

  protected onBtnCloseClick(): void {
    ui.getParentDialog(this)?.close();
  }
}
