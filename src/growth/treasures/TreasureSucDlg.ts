import type { Data } from '#data';
import type { Label } from '#engine';
import { playOnce } from '../../base/animation/playOnce';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import type { TreasureFigure } from './TreasureFigure';

/** A treasure has reached its next stage. */
export class TreasureSucDlg extends BaseDialog {
  declare aniShow: AniView;
  declare viewFigure: TreasureFigure;
  declare imgName: ImageView;
  declare lblHint: Label;

  constructor(
    private readonly kind: number,
    private readonly row: Data.Treasure,
  ) {
    super();
  }

  protected override onCreate(): void {
    this.viewFigure.show(this.kind, this.row.show);
    this.imgName.skin = SkinPath.getTreasureNameSkin(this.row.artName);
  }

  protected override onOpened(): void {
    super.onOpened();
    void this.present();
  }

  private async present(): Promise<void> {
    await playOnce(this.aniShow);
    if (!this.destroyed) this.lblHint.visible = true;
  }
}
