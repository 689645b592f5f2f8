import type { PlatformConfig } from '../platformConfig';

/**
 * The publisher's SDK as its script puts it on the page. All its operations stand here, so that a changed
 * name is changed once.
 */
export interface TarvoSdk {
  onReady(ready: () => void): void;
  getPlatform(answer: SdkCallback<PlatformAnswer>): void;
  /** The SDK shows its own messages with these functions of the game. */
  setGameFunction(name: 'alert' | 'confirm' | 'prompt', run: MessageFunction): void;
  login(answer: (result: SdkLoginResult) => void, button?: LoginButton, launch?: LaunchInfo): void;
  queryExtraStatus(
    query: { open_id: string; server_id?: number },
    answer: (status: ExtraStatus) => void,
  ): void;
  pay(payData: unknown, extra: unknown, answer: SdkCallback): void;
  /** Sends the player to the platform's payment program. */
  openPayProgram(order: { orderno: unknown; extraData: unknown; path: string }, answer: SdkCallback): void;
  /** Lets the player pay in a talk with customer service. */
  payByCustomerService(order: { orderno: unknown; image: string }): void;
  share(data: ShareData, answer: SdkCallback): void;
  setShareData(data: ShareData, answer: SdkCallback): void;
  checkUic(text: UicText, answer: SdkCallback<{ result?: number }>): void;
  doExtraAction(name: string, params: object, answer: SdkCallback): void;
  reportGame(name: string, base: object, extra: object, answer: SdkCallback): void;
  loadingProgress(percent: number): void;
  customerServiceStart(
    options: unknown,
    message: (message: unknown) => void,
    answer: (result: unknown) => void,
  ): void;
  customerServiceCheck(answer: (result: unknown) => void): void;
  customerServicePost(message: unknown): void;
  customerServiceStop(answer: (result: unknown) => void): void;

  // Not every build of the SDK has these.
  gameRefresh?(): void;
  logout?(): void;
  changeAccount?(options: object, answer: () => void): void;
  clearLocalStorage?(): void;
  openMoreGames?(): void;

  /** What the player's account shows after login. */
  user?: { avatar?: string };
}

export type SdkCallback<T = unknown> = (result: SdkResult<T>) => void;

export interface SdkResult<T = unknown> {
  /** 0 success; everything else is a failure. */
  code: number;
  data?: T;
  message?: string;
  /** Text for the player; preferred over `message`. */
  showMessage?: string;
}

/** What an operation of the adapter rejects with. */
export interface SdkFailure {
  message: string | undefined;
  /** Set by who has told the player already. */
  handled: boolean;
  code: number | undefined;
  data: unknown;
}

export type MessageFunction = (title: string, message: string) => void;

export interface PlatformAnswer {
  platform?: string | null;
  serverGroup?: string | null;
  loginPicture?: string | null;
  shareKey?: ShareKey | null;
  payUnit?: string;
  payRate?: number | string;
  videoAd?: unknown;
}

/** What the link carried that brought the player here. */
export interface ShareKey {
  /** User id of the player who invited. */
  shareRole?: string | number;
}

/** The signed ticket with which the login server knows the account. */
export interface LoginParams {
  login_type?: string | number;
  ticket?: string;
  nonce?: string;
  signature?: string;
}

export interface SdkLoginResult extends LoginParams, Partial<SdkResult> {
  game_url?: string;
  gift?: unknown;
}

export interface FeatureStatus {
  /** 1: done, or started from there. */
  status?: number;
}

/** Platform features that the account has; a feature that is missing is closed. */
export interface ExtraStatus {
  pay?: unknown;
  subscribe?: unknown;
  gameSound?: unknown;
  vipService?: VipService;
  bindPhone?: FeatureStatus;
  redpacket?: unknown;
  gameActivity?: unknown;
  appSvip?: { status?: boolean };
  customerService?: unknown;
  share?: unknown;
  realNameAuth?: FeatureStatus;
  client?: FeatureStatus;
  toDesktop?: unknown;
  wanbaGameVip?: unknown;
  navigateToMoreGame?: unknown;
}

export interface VipService {
  /** Contacts, separated by commas. */
  vipText: string;
}

export interface ShareData {
  title: string;
  message: string;
  imgUrl: string;
  url?: string;
  extend?: ShareKey;
  shareKey?: string;
}

/** A text that other players will read, for the platform's check. */
export interface UicText {
  content: string;
  openId: string;
  group: string;
  type: string;
  method: string;
  source: string;
}

export interface LaunchInfo {
  query: unknown;
  scene: number;
  forceLogin: boolean;
}

export interface ButtonArea {
  left: number;
  top: number;
  width: number;
  height: number;
}

export interface LoginButton {
  query: unknown;
  scene: number;
  forceAuth: boolean;
  type?: string;
  image?: string;
  authStyles?: ButtonArea;
  createLoginBtn?: () => unknown;
}

export interface SdkOptions {
  game_key: string | undefined;
  wxAppId?: string;
  gameVersion?: string;
}

/** What the SDK's script puts on the page as `Tarvo`. */
export type TarvoClass = new (options: SdkOptions) => TarvoSdk;

export function sdkScript(settings: PlatformConfig | undefined): string {
  return settings?.sdkurl ?? 'libs/tarvo/tarvo-sdk-quickandroid.js';
}

export const sdkReportNames: Record<number, string | undefined> = {
  0: 'enterGame',
  1: 'levelUpgrade',
  2: 'finsihNew',
  3: 'wxSubscribe',
  4: 'firstLoginScreen',
};
