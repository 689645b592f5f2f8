import type { AniView } from '../../base/component/AniView';
import { SkinPath } from '../../base/SkinPath';
import { View } from '../../base/View';
import type { WgtAvatarView } from '../../items/figure/WgtAvatarView';
import { firstRechargePrizes, wearFirstRechargeFashion } from './firstRechargeLook';

type Action = (() => void) | null;

/** The bubble beside the home screen's button, which shows what one would get. */
export class FirstRechargePopView extends View {
  declare viewAvatar: WgtAvatarView;
  declare aniMedal: AniView;
  clickHandler: Action = null;
  closeHandler: Action = null;

  protected override onCreate(): void {
    wearFirstRechargeFashion(this.viewAvatar);
    this.aniMedal.skin = SkinPath.getMedalIconSkin(firstRechargePrizes()[1]!);
  }

  protected onBtnTitleClick(): void {
    const { clickHandler } = this;
    this.clickHandler = null;
    clickHandler?.();
  }

  protected onBtnShutClick(): void {
    const { closeHandler } = this;
    this.closeHandler = null;
    closeHandler?.();
  }

  override destroy(destroyChildren = true): void {
    this.clickHandler = this.closeHandler = null;
    super.destroy(destroyChildren);
  }
}
