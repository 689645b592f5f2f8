import { device } from '#engine';
import { SoundPlayer } from '../base/sound/SoundPlayer';
import { SoundShield } from '../base/sound/SoundShield';
import { UIFacade } from '../base/UIFacade';
import { loginViews } from '../core/login/loginViews';
import { gameGlobal } from '../shell/gameGlobal';
import { NativeBridge } from '../shell/platform/NativeBridge';
import { installUi } from '../shell/ui';
import { LoginMain } from './LoginMain';
import { publishViews } from './publishViews';

/**
 * The client's top level up to the login: creates what lives as long as the page, in an order on which the rest relies.
 * Event bus, platform adapter and network service come with their modules, all others with `bootGame`.
 */
export function boot(): void {
  const page = globalThis as Record<string, unknown>;
  page.gameGlobal = gameGlobal;
  if (device.onNative) page.NativeBridge = NativeBridge; // the shell answers there
  installUi(new UIFacade());
  new SoundPlayer();
  new SoundShield();
  publishViews(loginViews);
  new LoginMain();
}
