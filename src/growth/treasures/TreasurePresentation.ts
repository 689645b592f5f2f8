import type { Label } from '#engine';
import { playOnce } from '../../base/animation/playOnce';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import type { ImageView } from '../../base/component/ImageView';
import type { TreasureFigure } from './TreasureFigure';

/** Shows a treasure in its light. A tap anywhere closes it as soon as the light is gone. */
export abstract class TreasurePresentation extends BaseDialog {
  declare aniShow: AniView;
  declare viewFigure: TreasureFigure;
  declare imgName: ImageView;
  declare lblHint: Label;

  protected override onOpened(): void {
    super.onOpened();
    void this.present();
  }

  protected onBoxTapClick(): void {
    if (this.lblHint.visible) this.close();
  }

  protected async present(): Promise<void> {
    await playOnce(this.aniShow);
    if (!this.destroyed) this.lblHint.visible = true;
  }
}
