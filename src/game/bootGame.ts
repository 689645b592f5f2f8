/*
 * Fills the registries that the game draws on behind the login: manager classes, battle, badge
 * checks, views, runtime components and home offers. It ends by putting GameMain on the page,
 * where LoginMain picks the class up once the game's scripts have loaded.
 */
import { runtimeClasses } from '#engine';
import { installBattle } from '../battle/installBattle';
import { badgeChecks } from '../core/badge/badgeChecks';
import { devViews } from '../dev/devViews';
import { growthChecks } from '../growth/badgeChecks';
import { HomeActivityBtnCtrl } from '../hud/offers/HomeActivityBtnCtrl';
import { gameGlobal } from '../shell/gameGlobal';
import { PlatformEnv, platformConfig } from '../shell/platform/platformConfig';
import { createDebugConsole } from './DebugConsole';
import { GameMain } from './GameMain';
import { gameComponents, gameViews } from './gameViews';
import { homeOffers } from './homeOffers';
import { ManagerHub } from './ManagerHub';
import { managers } from './managers';
import { publishViews } from './publishViews';

/** The client's top level for all that begins behind the login. */
export function bootGame(): void {
  const page = globalThis as Record<string, unknown>;
  // Holds the classes by name, not the instances; those are created by the hub's init(), which is
  // not called here.
  page.$MANAGER = Object.fromEntries(Object.values(managers).map(({ name, type }) => [name, type]));
  installBattle();
  Object.assign(badgeChecks, growthChecks);
  gameGlobal.manager = new ManagerHub();
  gameGlobal.debug = createDebugConsole();
  // In development the dev views are spread last, so they win where names coincide.
  publishViews(platformConfig.env === PlatformEnv.DEVELOPMENT ? { ...gameViews, ...devViews } : gameViews);
  for (const [name, type] of Object.entries(gameComponents)) runtimeClasses.set(name, type);
  HomeActivityBtnCtrl.offers = homeOffers;
  page.GameMain = GameMain;
}
