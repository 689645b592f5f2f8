/*
 * Puts the game's platform operations on top of the callback-style Tarvo object and turns its
 * answers into promises. `startSdk` has to finish first, because it creates that object and takes
 * over the platform's answer, and the operations use the object unguarded. After login
 * `queryStatus` fetches the account's features and `takeStatus` stores them; the getters merely
 * read this state and so show features as closed before then. Extra features go through
 * `doExtraAction`, and `fulfillPromise` settles the promise and decides what the player is told.
 */
import { dotReporter } from '../dotReporter';
import { platformConfig } from '../platformConfig';
import { PlatformSdkBase, type ResultCallback, type RoleInfo } from './PlatformSdkBase';
import {
  type ExtraStatus,
  type MessageFunction,
  type PlatformAnswer,
  type SdkFailure,
  type SdkOptions,
  type SdkResult,
  type ShareKey,
  sdkReportNames,
  sdkScript,
  type TarvoClass,
  type TarvoSdk,
  type VipService,
} from './tarvo';

/** Which results `fulfillPromise` tells the player, as bits. */
export const Alerts = { NONE: 0, SUCCESS: 1, FAILURE: 2, ALL: 3 } as const;

/** What mini-games and web pages have in common: the publisher's SDK behind the operations. */
export abstract class TarvoAdapter extends PlatformSdkBase {
  override gameKey = platformConfig.gameKey ?? '';
  payUnit = '元';
  payRate = 1;
  tarvoSdk!: TarvoSdk;
  /**
   * Replaced as a whole by `takeStatus`, but changed in place by `setStatus`.
   */
  protected _status: ExtraStatus = {};
  /** Shows messages of the SDK; only web pages may hand one in. */
  protected _alert: MessageFunction | null = null;
  protected shareKey: ShareKey | null = null;
  protected loginPicture = '';
  protected videoAdState = false;
  private vipService: VipService = { vipText: '' };
  private gameSound = false;

  /**
   * The SDK wants whole percent, so the fraction is rounded down: 0.456 is sent as 45. A call
   * without an argument reports 100.
   */
  override setLoadingProgress(fraction = 1): void {
    this.tarvoSdk.loadingProgress(Math.floor(fraction * 100));
  }

  override report(id: number, base: object, extra: object): void {
    // An id that the table lacks, such as 5, is dropped without a report.
    const name = sdkReportNames[id];
    if (name) this.tarvoSdk.reportGame(name, base, extra, () => {});
  }

  override bindPhone(
    callback?: ResultCallback,
    noRedirect = false,
    mobile?: string,
    captcha?: string,
  ): Promise<unknown> {
    const params = { ...this.accountParams(), autoRedirect: !noRedirect, mobile, captcha };
    // The new state is noted locally, so `getIsBindPhone` turns true without another status query.
    // `callback` runs before this step and still sees the old value; a failure skips it and
    // reaches the caller as a rejection.
    return this.doExtraAction('bindPhone', params, Alerts.NONE, callback).then((data) => {
      this.setStatus('bindPhone.status', 1);
      return data;
    });
  }

  override sendMobileCaptcha(mobile: string, callback?: ResultCallback): Promise<unknown> {
    const params = { ...this.accountParams(), mobile };
    return this.doExtraAction('sendMobileCaptcha', params, Alerts.NONE, callback);
  }

  override sendRedpacket(role: RoleInfo, redirect?: boolean, callback?: ResultCallback): Promise<unknown> {
    return this.doExtraAction('redpacket', this.roleParams(role, redirect), Alerts.NONE, callback);
  }

  override sendOpenGameActivity(
    role: RoleInfo,
    redirect?: boolean,
    callback?: ResultCallback,
  ): Promise<unknown> {
    return this.doExtraAction('gameActivity', this.roleParams(role, redirect), Alerts.NONE, callback);
  }

  override startCustomerService(options?: unknown, onMessage?: (message: unknown) => void): Promise<unknown> {
    return new Promise((resolve, reject) => {
      // Any falsy answer counts as a failure. The rejection then carries only a message, without
      // the code and `handled` of an `SdkFailure`.
      this.tarvoSdk.customerServiceStart(
        options,
        (message) => onMessage?.(message),
        (answer) => (answer ? resolve(answer) : reject({ message: '启动客服错误' })),
      );
    });
  }

  /** The answers go to the callback, any number of them; so the promise never ends. */
  override checkCuCustomerService(callback?: (result: unknown) => void): Promise<void> {
    this.tarvoSdk.customerServiceCheck((answer) => callback?.(answer));
    return new Promise(() => {});
  }

  override async sendCustomerServiceMessage(message: unknown): Promise<void> {
    this.tarvoSdk.customerServicePost(message);
  }

  override stopCustomerService(): Promise<void> {
    return new Promise((resolve) => this.tarvoSdk.customerServiceStop(() => resolve()));
  }

  override getCustomerServiceIsOpen(): boolean {
    return !!this._status.customerService;
  }
  override getShareKey(): ShareKey | null {
    return this.shareKey;
  }
  override getShareIsOpen(): boolean {
    return !!this._status.share;
  }
  override getLoginPicture(): string {
    return this.loginPicture;
  }
  override getSubscribeInfo(): unknown {
    return this.subscribeState;
  }
  override getSoundCtrIsDisplay(): boolean {
    return this.gameSound;
  }
  override getVipService(): VipService {
    return this.vipService;
  }
  /**
   * Asks for a finished binding, status 1, while `getBindPhoneIsOpen` only asks whether the
   * feature is present.
   */
  override getIsBindPhone(): boolean {
    return this._status.bindPhone?.status === 1;
  }
  override getBindPhoneIsOpen(): boolean {
    return !!this._status.bindPhone;
  }
  override getRealNameAuthIsOpen(): boolean {
    return !!this._status.realNameAuth;
  }
  override getRedpacket(): unknown {
    return this._status.redpacket ?? null;
  }
  override getGameActivity(): unknown {
    return this._status.gameActivity ?? null;
  }

  /** Sets a value of the account's status, as in "bindPhone.status". */
  setStatus(path: string, value: unknown): void {
    const keys = path.split('.');
    const last = keys.pop()!;
    let record = this._status as Record<string, unknown>;
    // For "bindPhone.status" this steps into `bindPhone` and leaves "status" for the assignment. A
    // record that is missing on the way is created, which also makes that feature count as open.
    for (const key of keys) record = (record[key] ??= {}) as Record<string, unknown>;
    record[last] = value;
  }

  doExtraAction(
    name: string,
    params: object,
    alertBits: number = Alerts.NONE,
    callback?: ResultCallback,
  ): Promise<unknown> {
    return new Promise((resolve, reject) => {
      this.tarvoSdk.doExtraAction(name, params, (result) => {
        // The promise is settled first, but its handlers run later as microtasks, so `callback`
        // hears of the result before them. It gets the raw result, for failures as well.
        this.fulfillPromise(resolve, reject, result, alertBits);
        callback?.(result);
      });
    });
  }

  fulfillPromise(
    resolve: (data: unknown) => void,
    reject: (failure: SdkFailure) => void,
    result: SdkResult,
    alertBits: number = Alerts.ALL,
  ): void {
    const { code, data, showMessage } = result;
    // Messages need an alert function and the matching bit: with `Alerts.SUCCESS` a failure gives
    // 1 & 2 = 0 and stays silent, with `Alerts.ALL` it gives 3 & 2 = 2 and is shown. A success
    // also needs a `showMessage`.
    const alert = this._alert;
    if (code === 0) {
      resolve(data);
      if (alert && showMessage && alertBits & Alerts.SUCCESS) alert('', showMessage);
      return;
    }
    // The caller and the timer below share this one object. A handler that sets `handled` on it
    // before the timer fires prevents a second message.
    const failure = sdkFailure(result);
    reject(failure);
    if (!alert || !(alertBits & Alerts.FAILURE)) return;
    // The caller hears of the failure first and may show it in its own way.
    setTimeout(() => {
      if (!failure.handled) alert('错误', failure.message ?? '');
    });
  }

  /**
   * Resolves only once the platform's answer is stored, so callers that await it can rely on the
   * share key, platform and pay unit. A script that cannot be loaded rejects here, before any SDK
   * object exists.
   */
  protected async startSdk(options: SdkOptions, ready?: (sdk: TarvoSdk) => void): Promise<void> {
    dotReporter.time_sdk_init();
    const page = globalThis as { Tarvo?: TarvoClass };
    // The loader page asks for the script once; who tries again after a bad connection needs it, too.
    if (!page.Tarvo) await this.loadSingleScript(sdkScript(platformConfig));
    const sdk = new page.Tarvo!(options);
    this.tarvoSdk = sdk;
    await new Promise<void>((resolve) => {
      sdk.onReady(() => {
        dotReporter.partnerSdkInit(this._sdkName);
        // Runs ahead of `getPlatform`, so whatever `ready` registers is in place for the SDK's
        // first request.
        ready?.(sdk);
        sdk.getPlatform((result) => {
          this.takePlatform(result.data ?? {});
          dotReporter.time_sdk_init(true);
          resolve();
        });
      });
    });
  }

  protected queryStatus(query: { open_id: string; server_id?: number }): Promise<void> {
    dotReporter.partnerLoginSucess(this._sdkName);
    return new Promise((resolve) => {
      this.tarvoSdk.queryExtraStatus(query, (status) => {
        // The status is stored before `completeLogin`, so that whatever this sets off can already
        // read the features. An empty answer counts as a status without features.
        this.takeStatus(status ?? {});
        this.completeLogin();
        resolve();
      });
    });
  }

  /** Some features are named only once and stay when a later status is silent about them. */
  protected takeStatus(status: ExtraStatus): void {
    // Features read straight from `_status` close again when a new status leaves them out, unlike
    // those copied below.
    this._status = status;
    this.subscribeState = status.subscribe ?? this.subscribeState;
    this.vipService = status.vipService ?? this.vipService;
    this.appSvip = status.appSvip ?? this.appSvip;
    this.gameSound ||= !!status.gameSound;
  }

  protected accountParams(): { open_id: string; game_key: string } {
    return { open_id: this.openId, game_key: this.gameKey };
  }

  protected roleParams(role: RoleInfo, redirect?: boolean): object {
    // The role's fields come after `open_id` and would replace it if they had one of the same
    // name.
    return { open_id: this.openId, ...role, autoRedirect: redirect };
  }

  private takePlatform(answer: PlatformAnswer): void {
    this.shareKey = answer.shareKey ?? this.shareKey;
    this.loginPicture = answer.loginPicture ?? this.loginPicture;
    // Unlike the fields around it, this one falls back to false when the answer does not name it.
    this.videoAdState = !!answer.videoAd;
    this.platform = answer.platform ?? this.platform;
    this.serverGroup = answer.serverGroup ?? this.serverGroup;
    if (answer.payUnit) this.payUnit = answer.payUnit;
    // The rate may arrive as text, so "10" becomes 10. Zero or an empty text leaves the rate as it
    // was.
    if (answer.payRate) this.payRate = Number(answer.payRate);
  }
}

/**
 * An empty `showMessage` falls back to `message`, and missing data becomes null.
 */
export function sdkFailure({ code, data, message, showMessage }: Partial<SdkResult>): SdkFailure {
  return { message: showMessage || message, handled: false, code, data: data ?? null };
}

/** A cancelled or refused login has no ticket. Some SDK builds leave the code out when all went well. */
export function loginFailed(result: Partial<SdkResult>): boolean {
  return !!result.code;
}
