import { runtimeClasses } from '#engine';
import { registerViewClass } from '../base/registerViewClass';
import { SoundPlayer } from '../base/sound/SoundPlayer';
import { SoundShield } from '../base/sound/SoundShield';
import { UIFacade } from '../base/UIFacade';
import { installBattle } from '../battle/installBattle';
import { badgeChecks } from '../core/badge/badgeChecks';
import { loginViews } from '../core/login/loginViews';
import { devViews } from '../dev/devViews';
import { growthChecks } from '../growth/badgeChecks';
import { HomeActivityBtnCtrl } from '../hud/offers/HomeActivityBtnCtrl';
import { gameGlobal } from '../shell/gameGlobal';
import { PlatformEnv, platformConfig } from '../shell/platform/platformConfig';
import { installUi } from '../shell/ui';
import { createDebugConsole } from './DebugConsole';
import { GameMain } from './GameMain';
import { gameComponents, gameViews } from './gameViews';
import { homeOffers } from './homeOffers';
import { LoginMain } from './LoginMain';
import { ManagerHub } from './ManagerHub';
import { managers } from './managers';

/**
 * The client's top level: creates what lives as long as the page, in an order on which the rest relies.
 * Event bus, platform adapter and network service come with their modules.
 */
export function boot(): void {
  const page = globalThis as Record<string, unknown>;
  page.gameGlobal = gameGlobal;
  installUi(new UIFacade());
  new SoundPlayer();
  new SoundShield();
  publishViews(loginViews);
  new LoginMain();

  // The login loads its files meanwhile; nothing of what follows may wait for them.
  page.$MANAGER = Object.fromEntries(Object.values(managers).map(({ name, type }) => [name, type]));
  installBattle();
  Object.assign(badgeChecks, growthChecks);
  gameGlobal.manager = new ManagerHub();
  gameGlobal.debug = createDebugConsole();
  publishViews(platformConfig.env === PlatformEnv.DEVELOPMENT ? { ...gameViews, ...devViews } : gameViews);
  for (const [name, type] of Object.entries(gameComponents)) runtimeClasses.set(name, type);
  HomeActivityBtnCtrl.offers = homeOffers;
  page.GameMain = GameMain;
}

function publishViews(views: Record<string, Parameters<typeof registerViewClass>[0]>): void {
  for (const [name, type] of Object.entries(views)) registerViewClass(type, name);
  (globalThis as { UI?: unknown }).UI = views;
}
