import type { AniView } from '../../base/component/AniView';
import { SkinPath } from '../../base/SkinPath';
import { HintBubble } from '../../hud/offers/HintBubble';
import type { WgtAvatarView } from '../../items/figure/WgtAvatarView';
import { firstRechargePrizes, wearFirstRechargeFashion } from './firstRechargeLook';

/** The bubble beside the home screen's button, which shows what one would get. */
export class FirstRechargePopView extends HintBubble {
  declare viewAvatar: WgtAvatarView;
  declare aniMedal: AniView;

  protected override onCreate(): void {
    wearFirstRechargeFashion(this.viewAvatar);
    this.aniMedal.skin = SkinPath.getMedalIconSkin(firstRechargePrizes()[1]!);
  }
}
