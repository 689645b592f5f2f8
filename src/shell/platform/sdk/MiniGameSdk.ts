/*
 * Connects the game to the publisher's SDK inside a mini-game host. Login, payment and sharing
 * wrap the SDK's callbacks in promises, and payment and sharing also announce results on
 * `eventBus` for parts of the game that did not make the call. The host itself supplies launch
 * options, the club button and, on some deployments, the login button; without a host these calls
 * fall back or do nothing. `init` starts the SDK and so belongs before the rest, and `onLogin`
 * asks for the account's status, on which later answers such as `getRechargeEnable` depend.
 */
import { config } from '#app';
import { device, now } from '#engine';
import { eventBus, GameEvent } from '../../eventBus';
import { dotReporter } from '../dotReporter';
import { PlatformEnv, platformConfig } from '../platformConfig';
import { applyHostUpdates, type HostButton, miniGameHost } from './miniGameHost';
import type { LoggedInInfo, PayCheck, SdkInitOptions } from './PlatformSdkBase';
import { Alerts, loginFailed, sdkFailure, TarvoAdapter } from './TarvoAdapter';
import type { ButtonArea, LoginButton, SdkLoginResult, SdkResult, ShareData, UicText } from './tarvo';

/**
 * Answers to a payment that need a step of their own; other codes go straight to `fulfillPromise`.
 */
const PayCode = { IN_PROGRAM: -9901, BY_CUSTOMER_SERVICE: -9903, IOS: -99 } as const;
const REVIEW_SERVER = 9999;
const LOGIN_IMAGE = 'login.png';

/** The publisher's SDK inside the mini-games of chat platforms. */
export class MiniGameSdk extends TarvoAdapter {
  override _sdkName = 'MiniTarvoSDK';
  wxAppId = platformConfig.wxAppId ?? '';
  /** How the player came to the game; the host's number. */
  scene = 0;
  avatar = '';
  forceAuth = false;
  private gameClubButton: HostButton | null = null;
  private loginButton: HostButton | null = null;

  override async init({ version }: SdkInitOptions): Promise<void> {
    if (config.openGlub && platformConfig.specialType !== 0) this.openClub();
    applyHostUpdates(miniGameHost());
    await this.startSdk({ game_key: this.gameKey, wxAppId: this.wxAppId, gameVersion: version });
  }

  override login(): Promise<SdkLoginResult> {
    // Without a host the login goes on with an empty query and scene 0.
    const { query, scene } = miniGameHost()?.getLaunchOptionsSync() ?? { query: {}, scene: 0 };
    this.scene = scene;
    dotReporter.time_sdk_login();
    return new Promise((resolve, reject) => {
      const answer = (result: SdkLoginResult): void => {
        // Keeps the avatar known so far if the SDK names none.
        this.avatar = this.tarvoSdk.user?.avatar || this.avatar;
        this.loginButton?.hide();
        // Stopped before the result is judged, so failed logins are timed as well.
        dotReporter.time_sdk_login(true);
        if (loginFailed(result)) reject(sdkFailure(result));
        else resolve(result);
      };
      this.tarvoSdk.login(answer, this._loginEnter({ query, scene }), { query, scene, forceLogin: false });
    });
  }

  override onLogin(_info: LoggedInInfo): Promise<void> {
    // Uses the adapter's own open id, not the one in the argument.
    return this.queryStatus({ open_id: this.openId });
  }

  override logout(): void {
    const host = miniGameHost();
    // Not every host can close the game; the others get the inherited logout.
    if (host?.exitMiniProgram) host.exitMiniProgram({});
    else super.logout();
  }

  override clearLocalStorage(): void {
    this.tarvoSdk.clearLocalStorage?.();
  }

  override getEditionImageUrl(): string {
    return 'login/login_sign.d.png';
  }

  /** The review server takes no money. */
  override async checkPay({ serverid }: PayCheck): Promise<{ code: number; enabled: boolean }> {
    // `serverid` may come as text, so '9999' and 9999 both count as the review server. A missing
    // one becomes NaN and leaves payment enabled.
    return {
      code: 0,
      enabled: !(platformConfig.env === PlatformEnv.CHAT && Number(serverid) === REVIEW_SERVER),
    };
  }

  /**
   * Settles with the first answer, or with that of the pay program if one has to be opened. On the
   * customer service route the promise stays pending, so nothing that must happen may wait for it.
   */
  override pay(payData: unknown, extra: unknown = null): Promise<unknown> {
    return new Promise((resolve, reject) => {
      this.tarvoSdk.pay(payData, extra, (result) => {
        // An answer may come without data; the order number is then undefined.
        const { orderno, extraData } = (result.data ?? {}) as { orderno?: unknown; extraData?: unknown };
        if (result.code === PayCode.IN_PROGRAM) {
          const order = { orderno, extraData: extraData ?? {}, path: 'payoid' };
          // The promise takes the result of this second step, not the code that led here.
          this.tarvoSdk.openPayProgram(order, (paid) => this.fulfillPromise(resolve, reject, paid));
        } else if (result.code === PayCode.BY_CUSTOMER_SERVICE) {
          // Nobody tells when that talk ends: the goods arrive by themselves.
          this.tarvoSdk.payByCustomerService({ orderno, image: payImage() });
        } else {
          // An extra signal only: the result still settles the promise below.
          if (result.code === PayCode.IOS) eventBus.event(GameEvent.IOS_RECHARGE);
          this.fulfillPromise(resolve, reject, result);
        }
        // Sent on each route with the first answer, so for the pay program it does not tell
        // whether the player has paid.
        eventBus.event(GameEvent.PAY, result);
      });
    });
  }

  override getRechargeEnable(): boolean {
    // The audit setting outweighs the account's status, and a status without `pay` counts as no.
    return !config.miniIOSAuditType && !!this._status.pay;
  }

  override share(data: ShareData): Promise<unknown> {
    return new Promise((resolve, reject) => {
      this.tarvoSdk.share(data, (result) => {
        // Sent for code 0 only; other codes reach just the caller.
        if (result.code === 0) eventBus.event(GameEvent.SHARE_SUCCESS, result);
        this.fulfillPromise(resolve, reject, result, Alerts.NONE);
      });
    });
  }

  override setShareData(data: ShareData): Promise<unknown> {
    // Does not look at the code, so a failure also resolves, with whatever data came along.
    return new Promise((resolve) => this.tarvoSdk.setShareData(data, (result) => resolve(result.data)));
  }

  override checkUic(text: UicText): Promise<boolean> {
    // Any code but 0 counts as refused, so a failed check blocks the text instead of rejecting.
    return new Promise((resolve) =>
      this.tarvoSdk.checkUic(text, ({ code }: SdkResult) => resolve(code === 0)),
    );
  }

  override getCustomerServiceIsOpen(): boolean {
    // One of these flags is enough to close the service; the inherited answer counts only if none
    // is set.
    const closed =
      platformConfig.wx9377 || platformConfig.wx9377sy || config.wx9377sy || config.miniIOSAuditType;
    return !closed && super.getCustomerServiceIsOpen();
  }

  override getClientIsOpen(): boolean {
    return false;
  }

  override showOrHideClubButton(show: boolean): void {
    if (show) this.gameClubButton?.show();
    else this.gameClubButton?.hide();
  }

  /** Describes the login button, which the SDK draws on some hosts and the host itself on the others. */
  _loginEnter({ query, scene }: { query: unknown; scene: number }): LoginButton {
    const area = loginButtonArea(device.clientWidth, device.clientHeight);
    const common = { query, scene, forceAuth: this.forceAuth };
    const { specialType, sq, wxXkx, bd } = platformConfig;
    // These deployments get a description of the button. The others get a function that makes it,
    // and only there is `loginButton` filled for `login` to hide.
    if (specialType === 0 || sq || wxXkx || bd) {
      return { ...common, type: 'image', image: LOGIN_IMAGE, authStyles: area };
    }
    return { ...common, createLoginBtn: () => this.createLoginButton(area) };
  }

  private createLoginButton(style: ButtonArea): HostButton | null {
    // Null without a host; the first login screen is reported all the same.
    const button = miniGameHost()?.createUserInfoButton({ type: 'image', image: LOGIN_IMAGE, style }) ?? null;
    button?.show();
    this.loginButton = button;
    this._reportFirstLoginScreen();
    return button;
  }

  private _reportFirstLoginScreen(): void {
    this.report(4, this._getGameReportBaseData(), { timeStamp: now() });
  }

  private _getGameReportBaseData(): object {
    // Nobody is logged in yet, so only the game is named.
    return { game_key: this.gameKey, open_id: '', role: '', nickname: '', area: '', group: '' };
  }

  private openClub(): void {
    const host = miniGameHost();
    host?.showShareMenu?.({ withShareTicket: true });
    const top = device.onIPhoneX ? 80 : 70;
    // On a screen 375 wide the button runs from 325 to 360, which leaves 15 at the right edge.
    const style = { left: screen.availWidth - 50, top, width: 35, height: 35 };
    this.gameClubButton = host?.createGameClubButton?.({ icon: 'white', style }) ?? null;
  }
}

export function loginButtonArea(pageWidth: number, pageHeight: number): ButtonArea {
  // Half the page but at most 280 wide, in the proportion 280 to 104, with its middle at 80% of
  // the height. A page of 750 by 1000 gives width 280, height 104, left 235 and top 748.
  const width = Math.min(280, pageWidth / 2);
  const height = (width * 104) / 280;
  return { left: (pageWidth - width) / 2, top: 0.8 * pageHeight - height / 2, width, height };
}

function payImage(): string {
  // Joined without separators, so both paths need the closing slash that `completePaths` gives
  // them.
  return `${platformConfig.resBase ?? ''}${platformConfig.resPath ?? ''}assets/shareUrl.jpg`;
}
