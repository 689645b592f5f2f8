import type { SdkInitOptions } from './PlatformSdkBase';
import { WebGameSdk } from './WebGameSdk';

/** Quick games run like a web page, but their host updates and refreshes them itself. */
export class QuickGameSdk extends WebGameSdk {
  override async init(_options: SdkInitOptions): Promise<void> {
    await this.startSdk({ game_key: this.gameKey });
  }

  override gameRefresh(): void {}
}
