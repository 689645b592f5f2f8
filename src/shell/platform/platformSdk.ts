/*
 * Picks the adapter for the configured environment once, when the module is first loaded, so
 * `platformConfig.env` has to be set by then. Importers share that one instance.
 */
import { PlatformEnv, platformConfig } from './platformConfig';
import { BaiduGameSdk } from './sdk/BaiduGameSdk';
import { MiniGameSdk } from './sdk/MiniGameSdk';
import { PlatformSdkBase } from './sdk/PlatformSdkBase';
import { QuickGameSdk } from './sdk/QuickGameSdk';
import { WebGameSdk } from './sdk/WebGameSdk';

export function createPlatformSdk(env = platformConfig.env): PlatformSdkBase {
  switch (env) {
    case PlatformEnv.WEB:
      return new WebGameSdk();
    case PlatformEnv.CHAT:
      return platformConfig.quickGame ? new QuickGameSdk() : new MiniGameSdk();
    case PlatformEnv.BAIDU:
      return new BaiduGameSdk();
    case PlatformEnv.OTHER_MINI_GAME:
      return new MiniGameSdk();
    // Development, a missing `env` and unknown numbers get the base class, which needs no
    // platform.
    default:
      return new PlatformSdkBase();
  }
}

/** The platform that the game runs on. */
export const platformSdk = createPlatformSdk();
