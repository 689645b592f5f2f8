import { playOnce } from '../../base/animation/playOnce';
import type { AniView } from '../../base/component/AniView';
import type { ImageView } from '../../base/component/ImageView';
import { Presentation } from '../shared/Presentation';
import type { TreasureFigure } from './TreasureFigure';

/** Shows a treasure in its light, and may be closed as soon as that is gone. */
export abstract class TreasurePresentation extends Presentation {
  declare aniShow: AniView;
  declare viewFigure: TreasureFigure;
  declare imgName: ImageView;

  protected async present(): Promise<void> {
    await playOnce(this.aniShow);
    if (!this.destroyed) this.lblHint.visible = true;
  }
}
