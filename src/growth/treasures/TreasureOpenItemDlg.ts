/*
 * Plays an opening clip, then uncovers the new treasure with its name and goes on with the
 * inherited light and closing hint. The picture is chosen before that, in `onCreate`.
 */
import type { Box } from '#engine';
import { playOnce } from '../../base/animation/playOnce';
import type { AniView } from '../../base/component/AniView';
import { SkinPath } from '../../base/SkinPath';
import { TreasureType } from '../../shell/constants/dialogTabs';
import { TreasurePresentation } from './TreasurePresentation';

const lotusClip = '01';
const firstWheel = 1001;

/** The first piece of a treasure has been found: this is how it will look. */
export class TreasureOpenItemDlg extends TreasurePresentation {
  declare aniStart: AniView;
  declare boxContent: Box;
  declare aniLotus: AniView;

  constructor(private readonly kind: number) {
    super();
  }

  protected override onCreate(): void {
    const { kind } = this;
    // The snow lotus has no entry in `treasureKinds`, which the shared figure needs for placing,
    // so it gets a clip of its own.
    if (kind === TreasureType.SNOW_LOTUS) this.aniLotus.skin = SkinPath.getSnowLotusEffectSkin(lotusClip);
    else this.viewFigure.show(kind, kind === TreasureType.WING ? firstWheel : 1);
    this.imgName.skin = SkinPath.getTreasureOpenName(kind);
  }

  protected override async present(): Promise<void> {
    await playOnce(this.aniStart);
    // The dialog may have been closed while the clip ran.
    if (this.destroyed) return;
    this.aniStart.visible = false;
    // The light that `super.present` plays lies in this box, which starts out hidden.
    this.boxContent.visible = true;
    await super.present();
  }
}
