import { config } from '#app';
import { EventDispatcher } from '#engine';
import { deviceStorage } from '../../deviceStorage';
import { eventBus, GameEvent } from '../../eventBus';
import { dotReporter } from '../dotReporter';
import { platformConfig } from '../platformConfig';
import type {
  ExtraStatus,
  MessageFunction,
  SdkLoginResult,
  SdkResult,
  ShareData,
  ShareKey,
  UicText,
  VipService,
} from './tarvo';

export interface SdkInitOptions {
  /** Version of the client. */
  version: string;
  alert?: MessageFunction;
  confirm?: MessageFunction;
  prompt?: MessageFunction;
}

export interface LoggedInInfo {
  openId: string;
  srvId: number;
}

export interface PayCheck {
  roleid?: unknown;
  rolename?: string;
  rolelevel?: number;
  rolepower?: number;
  serverid?: number | string;
  servername?: string;
  chargeid?: number;
}

export interface RoleInfo {
  role_id: unknown;
  role_name: string;
  server_id: number;
}

export type ResultCallback = ((result: SdkResult) => void) | null;

/**
 * All that the game asks of the platform it runs on, answered for a page without one. The adapters of real
 * platforms put the publisher's SDK behind the same operations.
 */
export class PlatformSdkBase extends EventDispatcher {
  gameKey = '';
  /** Code of the platform; the SDK may name another when it starts. */
  platform = config.DEFAULT_PLATFORM;
  serverGroup = '';
  /** The features of the account are known. */
  onloginCompleted = false;
  /** Names the adapter in dots. */
  _sdkName = '';

  protected subscribeState: unknown;
  protected appSvip: ExtraStatus['appSvip'];

  /** Open id of the account that logged in last. */
  get openId(): string {
    return deviceStorage.get(':oid');
  }

  // ---- start, login, account

  async init(_options: SdkInitOptions): Promise<void> {}

  gameRefresh(): void {}

  setLoadingProgress(_fraction = 1): void {}

  /** Null: the platform has no login of its own and the player types an account. */
  async login(): Promise<SdkLoginResult | null> {
    return null;
  }

  logout(): void {
    location.reload();
  }

  async switchUser(): Promise<void> {}

  async onLogin(_info: LoggedInInfo): Promise<void> {
    dotReporter.partnerLoginSucess(this._sdkName);
    this.completeLogin();
  }

  changeAccount(): void {}

  clearLocalStorage(): void {}

  getLoginPicture(): string {
    return '';
  }

  /** Notice picture of the login dialog, where the platform asks for one of its own. */
  getEditionImageUrl(): string {
    return '';
  }

  // ---- payment

  async checkPay(_info: PayCheck): Promise<{ code: number; enabled: boolean }> {
    return { code: 0, enabled: true };
  }

  async pay(_payData: unknown, _extra?: unknown): Promise<unknown> {
    return undefined;
  }

  getproxyOrderShare(_order: unknown): string {
    return '';
  }

  async payProxyOrder(_order: unknown, _extra?: unknown): Promise<void> {}

  getRechargeEnable(): boolean {
    return !config.closeRechargeEnable;
  }

  // ---- sharing and friends

  async share(_data: ShareData): Promise<unknown> {
    return undefined;
  }

  async setShareData(_data: ShareData): Promise<unknown> {
    return undefined;
  }

  /** What the link carried that the player came by. */
  getShareKey(): ShareKey | null {
    return null;
  }

  getShareIsOpen(): boolean {
    return true;
  }

  async getFriends(_options?: unknown): Promise<unknown[]> {
    return [];
  }

  async pushMessage(_message: unknown): Promise<void> {}

  async bbs(): Promise<void> {}

  // ---- texts of players

  /** Whether other players may read the text. */
  async checkUic(_text: UicText): Promise<boolean> {
    return true;
  }

  chatMonitor(_line: { type: unknown; msg: string; chatTo: unknown }): void {}

  // ---- phone, identity, subscription

  async bindPhone(
    _callback?: ResultCallback,
    _noRedirect?: boolean,
    _mobile?: string,
    _captcha?: string,
  ): Promise<unknown> {
    return undefined;
  }

  async sendMobileCaptcha(_mobile: string, _callback?: ResultCallback): Promise<unknown> {
    return undefined;
  }

  getIsBindPhone(): boolean {
    return true;
  }

  getBindPhoneIsOpen(): boolean {
    return true;
  }

  async authReal(_callback?: ResultCallback, _noRedirect?: boolean): Promise<unknown> {
    return undefined;
  }

  getRealNameAuth(): { status?: number } | undefined {
    return { status: 1 };
  }

  getRealNameAuthIsOpen(): boolean {
    return false;
  }

  async subscribe(_callback?: ResultCallback): Promise<unknown> {
    return undefined;
  }

  getSubscribeInfo(): unknown {
    return this.subscribeState;
  }

  // ---- reports

  report(_id: number, _base: object, _extra: object): void {}

  // ---- customer service

  async startCustomerService(_options?: unknown, _onMessage?: (message: unknown) => void): Promise<unknown> {
    return undefined;
  }

  async checkCuCustomerService(_callback?: (result: unknown) => void): Promise<void> {}

  async sendCustomerServiceMessage(_message: unknown): Promise<void> {}

  async stopCustomerService(): Promise<void> {}

  getCustomerServiceIsOpen(): boolean {
    return false;
  }

  openExtrService(): void {}

  getVipService(): VipService {
    return { vipText: '' };
  }

  // ---- client program and desktop

  async getApp(): Promise<unknown> {
    return undefined;
  }

  /** The game runs in the platform's client program. */
  getIsClient(): boolean {
    return true;
  }

  getClientIsOpen(): boolean {
    return true;
  }

  async sendToDesktop(_callback?: ResultCallback): Promise<unknown> {
    return undefined;
  }

  getSendToDesktop(): unknown {
    return null;
  }

  isWxDesktopEnter(): boolean {
    return true;
  }

  showOrHideClubButton(_show: boolean): void {}

  async openMiniSite(_target: unknown): Promise<void> {}

  getNavigetToMoreGame(): unknown {
    return null;
  }

  navigateToMoreGame(): void {}

  // ---- offers of single platforms

  support(_feature: string): boolean {
    return false;
  }

  getStatus(_name: string, _fallback = 0): number {
    return 0;
  }

  getVideoAdState(): boolean {
    return false;
  }

  getSoundCtrIsDisplay(): boolean {
    return true;
  }

  async xianlaiGetDiamondNum(_callback?: ResultCallback): Promise<unknown> {
    return undefined;
  }

  setWeileDiamondCommpent(_show: boolean, _data?: object): void {}

  getGiftId(): unknown {
    return null;
  }

  getWanbaGameVip(): boolean {
    return false;
  }

  getRedpacket(): unknown {
    return null;
  }

  async sendRedpacket(_role: RoleInfo, _redirect?: boolean, _callback?: ResultCallback): Promise<unknown> {
    return undefined;
  }

  getGameActivity(): unknown {
    return null;
  }

  async sendOpenGameActivity(
    _role: RoleInfo,
    _redirect?: boolean,
    _callback?: ResultCallback,
  ): Promise<unknown> {
    return undefined;
  }

  isShowAppSvip(): boolean {
    return this.appSvip?.status === false;
  }

  async openAppSvip(): Promise<unknown> {
    return undefined;
  }

  // ---- which platform it is

  is39(): boolean {
    return this.platform === 'x39';
  }
  is4399(): boolean {
    return this.platform === 'x4399';
  }
  is39v2(): boolean {
    return this.platform === 'x39v2';
  }
  isAiqiyi(): boolean {
    return this.platform === 'pps';
  }
  isZhaohui(): boolean {
    return this.serverGroup === 'zhaohui';
  }
  isLuotuo(): boolean {
    return this.platform === 'ltyx';
  }
  isXipu(): boolean {
    return this.platform === 'xipu';
  }

  // ---- scripts of an older client

  /** Runs the scripts that the folder's manifest lists; both have to lie under our own resources. */
  async loadOldGame(folder: string): Promise<void> {
    try {
      const base = resourceAddress(folder, platformConfig.resBase || '.');
      const answer = await fetch(`${base}./manifest.json?v=${Math.random()}`);
      const paths: string[] = await answer.json();
      await this.loadScripts(paths.map((path) => resourceAddress(path, base)));
    } catch {
      // Not every deployment has an older client.
    }
  }

  async loadScripts(urls: string | string[]): Promise<void> {
    await Promise.all([urls].flat().map((url) => this.loadSingleScript(url)));
  }

  loadSingleScript(url: string): Promise<null> {
    return new Promise((resolve, reject) => {
      const script = document.createElement('script');
      script.async = false;
      script.crossOrigin = 'anonymous';
      script.src = url;
      script.onload = () => resolve(null);
      script.onerror = reject;
      document.head.append(script);
    });
  }

  protected completeLogin(): void {
    this.onloginCompleted = true;
    eventBus.event(GameEvent.SDK_ON_LOGIN);
  }
}

/** Refuses paths that lead out of the folder they are relative to. */
function resourceAddress(path: string, folder: string): string {
  const base = new URL(folder, document.baseURI);
  const url = new URL(path, base);
  if (!url.href.startsWith(base.href)) throw new Error(`${path} lies outside ${folder}`);
  return url.href;
}
