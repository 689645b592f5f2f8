import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import { View } from '../../base/View';
import { openScreen } from '../../core/link/openScreen';
import type { InheritItem } from '../../core/player/collections/InheritItem';

const filledSkin = 'artifact/img_tubiakl1.png';

/** An heirloom, or the place of one on the body. */
export class InheritItemView extends View {
  declare imgBg: ImageView;
  declare imgIcon: ImageView;

  showTips = true;
  private piece: InheritItem | null = null;

  /** `type`: the part of the body that an empty place shows. */
  setData(piece: InheritItem | null | undefined, type: number): void {
    this.piece = piece ?? null;
    this.imgBg.skin = piece ? filledSkin : SkinPath.getInheritItemViewBg(type);
    this.imgIcon.skin = piece ? SkinPath.getItemSkin(piece.iconId) : '';
  }

  protected override onCreate(): void {
    // Without tips the taps belong to whoever shows the place.
    this.imgBg.mouseEnabled = this.showTips;
  }

  protected onImgBgClick(): void {
    const { piece } = this;
    if (!piece || !this.showTips) return;
    void openScreen('InheritTipsDlg', 'popup', {
      params: [[piece], true],
      clearPopup: true,
    });
  }
}
