import { gameConf } from '#data';
import { ownFashionBody } from '../../items/figure/dress';
import type { WgtAvatarView } from '../../items/figure/WgtAvatarView';

/** The fashion and the medal that the first recharge is praised with. */
export const firstRechargePrizes = (): number[] => String(gameConf.firstRechargeGift).split(';').map(Number);

export function wearFirstRechargeFashion(avatar: WgtAvatarView): void {
  avatar.show(ownFashionBody(firstRechargePrizes()[0]!));
}
