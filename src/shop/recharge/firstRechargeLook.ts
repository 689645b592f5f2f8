import { Data, gameConf } from '#data';
import type { WgtAvatarView } from '../../items/figure/WgtAvatarView';
import { gameGlobal } from '../../shell/gameGlobal';

/** The fashion and the medal that the first recharge is praised with. */
export const firstRechargePrizes = (): number[] => String(gameConf.firstRechargeGift).split(';').map(Number);

export function wearFirstRechargeFashion(avatar: WgtAvatarView): void {
  const fashion = Data.getFashion(firstRechargePrizes()[0]!);
  if (!fashion) return;
  const { sex, major } = gameGlobal.manager.player.me;
  avatar.show(sex === 0 ? fashion.outlook1 : fashion.outlook2, 0, 0, 0, major.job);
}
