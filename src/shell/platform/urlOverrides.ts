import { config } from '#app';
import { loader } from '#engine';
import { type PlatformConfig, PlatformEnv, platformConfig } from './platformConfig';
import { type UrlParams, urlParams } from './urlParams';

/**
 * Anybody can hand a player a link to the game. So only a development page takes any address from its query;
 * elsewhere it has to lead to a host that the deployment itself uses.
 */
export function applyUrlOverrides(
  params: UrlParams = urlParams,
  settings: PlatformConfig = platformConfig,
): void {
  const addr = params.get('addr');
  if (addr) settings.addr = loginAddress(addr, settings);
  if (params.has('ckm')) config.checkModuleOpen = !!Number(params.get('ckm'));
}

/** Address of the configuration tables: the query's `dataurl` where it may be used, else the usual one. */
export function tablesAddress(
  usual: string,
  params: UrlParams = urlParams,
  settings: PlatformConfig = platformConfig,
): string {
  const address = params.get('dataurl');
  if (!address) return usual;
  // Tools write it encoded; what has no host lies beside the page.
  const target = parse(decode(address), globalThis.location?.href)?.href;
  const url = target && loader.urlOf(target);
  const usable = url && /^https?:$/.test(url.protocol) && mayVisit(url, settings);
  return usable ? target : usual;
}

function loginAddress(host: string, settings: PlatformConfig): string | undefined {
  if (settings.env === PlatformEnv.DEVELOPMENT) return `ws://${host}/ws`;
  const url = parse(`ws://${host}/ws`);
  if (!url || !mayVisit(url, settings)) return settings.addr;
  // A link must not take the login off an encrypted connection either.
  const scheme = settings.addr?.startsWith('wss:') ? 'wss' : 'ws';
  return `${scheme}://${url.host}/ws`;
}

function mayVisit(url: URL, settings: PlatformConfig): boolean {
  if (settings.env === PlatformEnv.DEVELOPMENT) return true;
  const hosts = [globalThis.location?.hostname, parse(settings.addr ?? '')?.hostname];
  return (
    hosts.includes(url.hostname) ||
    !!settings.allowedHosts?.some((host) => host === url.hostname || host === url.host)
  );
}

function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text; // a percent sign of its own
  }
}

function parse(address: string, base?: string): URL | null {
  try {
    return new URL(address, base);
  } catch {
    return null;
  }
}
