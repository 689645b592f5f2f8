/*
 * Runs the game on the SDK inside a web page and adds login, payment, sharing and text checks to
 * the common operations. `init` starts the SDK and hands it the page's message functions. `login`
 * then keeps the game's address and gift, and `onLogin` fetches the account's status, from which
 * most feature getters answer. `share` builds its link on the address that `login` kept.
 */
import { eventBus, GameEvent } from '../../eventBus';
import { dotReporter } from '../dotReporter';
import { platformConfig } from '../platformConfig';
import { applyHostUpdates, miniGameHost } from './miniGameHost';
import type { LoggedInInfo, ResultCallback, RoleInfo, SdkInitOptions } from './PlatformSdkBase';
import { Alerts, loginFailed, sdkFailure, TarvoAdapter } from './TarvoAdapter';
import type { ExtraStatus, FeatureStatus, SdkLoginResult, ShareData, UicText } from './tarvo';

/** The publisher's SDK inside a web page. */
export class WebGameSdk extends TarvoAdapter {
  override _sdkName = 'WebTarvoSDK';
  private _gameURL = '';
  private _giftId: unknown = null;
  private _realNameAuth: FeatureStatus | undefined;
  private _sendToDesktop: unknown = null;

  override async init({ alert, confirm, prompt }: SdkInitOptions): Promise<void> {
    // Without a host, or with one that has no update manager, this does nothing.
    if (platformConfig.xm) applyHostUpdates(miniGameHost());
    await this.startSdk({ game_key: this.gameKey }, (sdk) => {
      // Set only when the SDK is ready. Without an `alert` it stays null, and `fulfillPromise`
      // then shows nothing to the player.
      this._alert = alert ?? null;
      if (alert) sdk.setGameFunction('alert', alert);
      if (confirm) sdk.setGameFunction('confirm', confirm);
      if (prompt) sdk.setGameFunction('prompt', prompt);
    });
  }

  override gameRefresh(): void {
    this.tarvoSdk.gameRefresh?.();
  }

  override login(): Promise<SdkLoginResult> {
    dotReporter.time_sdk_login();
    return new Promise((resolve, reject) => {
      this.tarvoSdk.login((result) => {
        // Under `mz` these two codes reject without a reason and before the login time is closed.
        // Callers therefore have to cope with an undefined failure.
        if (platformConfig.mz && (result.code === -1 || result.code === -2)) {
          reject();
          return;
        }
        dotReporter.time_sdk_login(true);
        if (loginFailed(result)) {
          reject(sdkFailure(result));
          return;
        }
        // Stored before the promise resolves, so `share` and `getGiftId` can use them at once. A
        // later login without a gift clears the earlier one.
        this._gameURL = result.game_url ?? '';
        this._giftId = result.gift ?? null;
        resolve(result);
      });
    });
  }

  override logout(): void {
    // Not every SDK build can log out; the inherited way stands in for it.
    if (this.tarvoSdk.logout) this.tarvoSdk.logout();
    else super.logout();
  }

  override changeAccount(): void {
    this.tarvoSdk.changeAccount?.({}, () => {});
  }

  override onLogin({ openId, srvId }: LoggedInInfo): Promise<void> {
    return this.queryStatus({ open_id: openId, server_id: srvId });
  }

  override pay(payData: unknown): Promise<unknown> {
    return new Promise((resolve, reject) => {
      this.tarvoSdk.pay(payData, null, (result) => {
        this.fulfillPromise(resolve, reject, result);
        // Raised for failed payments too, so listeners have to look at the code themselves.
        eventBus.event(GameEvent.PAY, result);
      });
    });
  }

  override share(data: ShareData): Promise<unknown> {
    const game_url = this._gameURL;
    const url = shareLink(game_url || location.href.replace(/[?#].*/, ''), data);
    // `url` and `game_url` stand after the spread data and so win over a `url` given there.
    // `extend` goes out empty, as the inviter is already part of the link.
    return this.doExtraAction(
      'share',
      { ...data, ...this.accountParams(), game_url, url, extend: {} },
      Alerts.ALL,
    );
  }

  /** Rejects when the text could not be checked. */
  override checkUic(text: UicText): Promise<boolean> {
    return new Promise((resolve, reject) => {
      this.tarvoSdk.checkUic(text, ({ code, data }) => {
        // Only result 0 passes. A good code without data gives false, not a rejection.
        if (code === 0) resolve(data?.result === 0);
        else reject(new Error(`The text check answers ${code}`));
      });
    });
  }

  override getApp(): Promise<unknown> {
    return this.doExtraAction('client', { open_id: this.openId });
  }

  override authReal(callback?: ResultCallback, noRedirect = false): Promise<unknown> {
    const params = { ...this.accountParams(), autoRedirect: !noRedirect };
    return this.doExtraAction('realNameAuth', params, Alerts.NONE, callback);
  }

  override subscribe(callback?: ResultCallback): Promise<unknown> {
    return this.doExtraAction('subscribe', { open_id: this.openId }, Alerts.NONE, callback);
  }

  override sendToDesktop(callback?: ResultCallback): Promise<unknown> {
    return this.doExtraAction('toDesktop', this.accountParams(), Alerts.NONE, callback);
  }

  override xianlaiGetDiamondNum(callback?: ResultCallback): Promise<unknown> {
    return this.doExtraAction('xianlaiGetDiamondNum', {}, Alerts.NONE, callback);
  }

  override sendOpenGameActivity(
    role: RoleInfo,
    redirect?: boolean,
    callback?: ResultCallback,
  ): Promise<unknown> {
    // Same request as the inherited one, but with the game key added.
    const params = { ...this.roleParams(role, redirect), game_key: this.gameKey };
    return this.doExtraAction('gameActivity', params, Alerts.NONE, callback);
  }

  override setWeileDiamondCommpent(show: boolean, data: object = {}): void {
    void this.tryExtraAction(show ? 'showDiamondCommpent' : 'hideDiamondCommpent', show ? data : {});
  }

  override openExtrService(): void {
    void this.tryExtraAction('customerService', {});
  }

  override async openAppSvip(): Promise<unknown> {
    // A failed request throws before the assignment, so the earlier value stays.
    this.appSvip = (await this.doExtraAction('appSvip', this.accountParams())) as ExtraStatus['appSvip'];
    return this.appSvip;
  }

  override getIsClient(): boolean {
    return this._status.client?.status === 1;
  }
  override getClientIsOpen(): boolean {
    return !!this._status.client;
  }
  override getRealNameAuth(): FeatureStatus | undefined {
    return this._realNameAuth;
  }
  override getSubscribeInfo(): unknown {
    return platformConfig.mz ? null : super.getSubscribeInfo();
  }
  override getVideoAdState(): boolean {
    return this.videoAdState;
  }
  override getSendToDesktop(): unknown {
    return this._sendToDesktop;
  }
  override getGiftId(): unknown {
    return this._giftId;
  }
  override getWanbaGameVip(): boolean {
    return !!this._status.wanbaGameVip;
  }

  protected override takeStatus(status: ExtraStatus): void {
    super.takeStatus(status);
    // Kept when a later status is silent, whereas `getRealNameAuthIsOpen` reads the newest status
    // alone. The two can therefore disagree after a second query.
    this._realNameAuth = status.realNameAuth ?? this._realNameAuth;
    this._sendToDesktop = status.toDesktop ?? this._sendToDesktop;
  }

  /** For calls that nobody waits for. */
  private async tryExtraAction(name: string, params: object): Promise<void> {
    // Swallowing the failure avoids an unhandled rejection; with the default `Alerts.NONE` the
    // player is not told either.
    await this.doExtraAction(name, params).catch(() => {});
  }
}

/** The link has to say who sent it, or the invitation never counts. */
export function shareLink(gameUrl: string, { shareKey, extend }: ShareData): string {
  // Encoded so that a "&" or "=" in the id cannot split the query. An id of 0 or an empty one
  // counts as no inviter.
  const inviter = extend?.shareRole && `shareRole=${encodeURIComponent(extend.shareRole)}`;
  // `shareKey` goes in as it is, so it must already be fit for a query: "k" and role 7 give
  // `k&shareRole=7`.
  const query = [shareKey, inviter].filter(Boolean).join('&');
  if (!query) return gameUrl;
  return `${gameUrl}${gameUrl.includes('?') ? '&' : '?'}${query}`;
}
