/** Where the client runs. */
export const PlatformEnv = {
  DEVELOPMENT: 0,
  WEB: 1,
  /** The chat platform's mini-game; with `quickGame` a quick game. */
  CHAT: 2,
  BAIDU: 3,
  OTHER_MINI_GAME: 5,
} as const;

/**
 * What the host page says about this deployment. The values are the host's: the client reads them and only
 * completes the four path keys.
 */
export interface PlatformConfig {
  /** One of `PlatformEnv`. */
  env?: number;
  quickGame?: boolean;
  sdkurl?: string;
  /** Address that takes the progress dots; without it none is sent. */
  dot?: string;
  gameKey?: string;
  /** WebSocket address of the login server. */
  addr?: string;
  /** Further hosts that the page address may name as login server or as source of the tables. */
  allowedHosts?: string[];
  /** Logs in by the open id alone. */
  openidLogin?: boolean;
  host?: string;
  resBase?: string;
  resPath?: string;
  assetsPath?: string;
  oldGameResPath?: string;
  showStat?: boolean;
  specialType?: number;
  sq?: boolean;
  wxXkx?: boolean;
  bd?: boolean;
  wx9377?: boolean;
  wx9377sy?: boolean;
  xm?: boolean;
  mz?: boolean;
  oppo?: boolean;
  lang?: string;
  channel?: string;
  copyrightAssets?: boolean;
  banVipMail?: boolean;
  envWebModel?: number;
  gameType?: number;
  /** Application id at the chat platform. */
  wxAppId?: string;
  /** Classes of the native shell, with their package on Android. */
  androidBridgeClass?: string;
  iosBridgeClass?: string;
  androidAnalyticsClass?: string;
}

const page = globalThis as { platformConfig?: PlatformConfig };
page.platformConfig ??= {};

export const platformConfig: PlatformConfig = page.platformConfig;

const DEFAULT_RES_PATH = 'res/';

/** Gives the path keys their defaults and a closing slash; running it again changes nothing. */
export function completePaths(settings: PlatformConfig = platformConfig): void {
  settings.host = folder(settings.host ?? '');
  settings.resBase = folder(settings.resBase ?? '');
  settings.resPath = folder(settings.resPath || DEFAULT_RES_PATH);
  settings.assetsPath = folder(settings.assetsPath || `${settings.resPath}assets/`);
}

function folder(path: string): string {
  return path === '' || path.endsWith('/') ? path : `${path}/`;
}
