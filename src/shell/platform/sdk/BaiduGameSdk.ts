/*
 * Adds opening more games to the mini-game adapter, offered only if both `_status` and the SDK
 * have it.
 */
import { MiniGameSdk } from './MiniGameSdk';

export class BaiduGameSdk extends MiniGameSdk {
  override _sdkName = 'BaiduTarvoSDK';

  override getNavigetToMoreGame(): unknown {
    return this._status.navigateToMoreGame && this.tarvoSdk.openMoreGames;
  }

  override navigateToMoreGame(): void {
    if (this.getNavigetToMoreGame()) this.tarvoSdk.openMoreGames?.();
  }
}
