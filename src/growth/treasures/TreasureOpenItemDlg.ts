import type { Box, Label } from '#engine';
import { playOnce } from '../../base/animation/playOnce';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import type { ImageView } from '../../base/component/ImageView';
import { SkinPath } from '../../base/SkinPath';
import { TreasureType } from '../../shell/constants/dialogTabs';
import type { TreasureFigure } from './TreasureFigure';

const lotusClip = '01';
const firstWheel = 1001;

/** The first piece of a treasure has been found: this is how it will look. */
export class TreasureOpenItemDlg extends BaseDialog {
  declare aniStart: AniView;
  declare boxContent: Box;
  declare aniShow: AniView;
  declare viewFigure: TreasureFigure;
  declare aniLotus: AniView;
  declare imgName: ImageView;
  declare lblHint: Label;

  constructor(private readonly kind: number) {
    super();
  }

  protected override onCreate(): void {
    const { kind } = this;
    const isLotus = kind === TreasureType.SNOW_LOTUS;
    if (isLotus) this.aniLotus.skin = SkinPath.getSnowLotusEffectSkin(lotusClip);
    else this.viewFigure.show(kind, kind === TreasureType.WING ? firstWheel : 1);
    this.imgName.skin = SkinPath.getTreasureOpenName(kind);
  }

  protected override onOpened(): void {
    super.onOpened();
    void this.present();
  }

  private async present(): Promise<void> {
    await playOnce(this.aniStart);
    if (this.destroyed) return;
    this.aniStart.visible = false;
    this.boxContent.visible = true;
    await playOnce(this.aniShow);
    if (!this.destroyed) this.lblHint.visible = true;
  }
}
