import { platformConfig } from './platformConfig';
import { BaiduGameSdk } from './sdk/BaiduGameSdk';
import { MiniGameSdk } from './sdk/MiniGameSdk';
import { PlatformSdkBase } from './sdk/PlatformSdkBase';
import { QuickGameSdk } from './sdk/QuickGameSdk';
import { WebGameSdk } from './sdk/WebGameSdk';

export function createPlatformSdk(env = platformConfig.env): PlatformSdkBase {
  switch (env) {
    case 1:
      return new WebGameSdk();
    case 2:
      return platformConfig.quickGame ? new QuickGameSdk() : new MiniGameSdk();
    case 3:
      return new BaiduGameSdk();
    case 5:
      return new MiniGameSdk();
    default:
      return new PlatformSdkBase();
  }
}

/** The platform that the game runs on. */
export const platformSdk = createPlatformSdk();
