import { device, loader } from '#engine';
import { platformConfig } from '../shell/platform/platformConfig';
import { bundleVersion } from './bundleVersion';

/** Folder names lead to records, file names to the version of the file. */
export interface Manifest {
  [name: string]: Manifest | number;
}

/** Turns resource paths into the versioned names under which the files are deployed. */
class ResManifest {
  _map: Manifest | null = null;
  private loginPart: Manifest | null = null;
  private readonly names = new Map<string, string>();

  /** For the login screens. Without the file they load under "?v=" and the client version. */
  async loadLoginManifest(): Promise<void> {
    if (!device.onNative) {
      const base = platformConfig.resBase || new URL('.', location.href).href;
      const url = `${base}${platformConfig.resPath}login_part_${bundleVersion}.json`;
      this.loginPart = await loader.loadP<Manifest>(url, { type: 'json' }).catch(() => null);
    }
    loader.formatUrl = (path) => this.formatResourceUrl(path);
  }

  /** For the game. Without the file the names of the login part stay in use. */
  async manifestInit(): Promise<void> {
    if (this._map || device.onNative) return;
    this.names.clear();
    const path = `~${platformConfig.resPath}manifest_${bundleVersion}.json`;
    const full = await loader.loadP<Manifest>(path, { type: 'json' }).catch(() => null);
    if (!full) return;
    this._map = this.copyLoginPart(this.loginPart ?? {}, full);
    this.loginPart = null;
    this.names.clear();
    loader.clear(path);
  }

  /** The versions of the login part win. */
  copyLoginPart(part: Manifest, full: Manifest): Manifest {
    for (const [name, entry] of Object.entries(part)) {
      if (name === '__proto__') continue;
      if (typeof entry === 'number') {
        full[name] = entry;
      } else if (Object.keys(entry).length > 0) {
        const folder = Object.hasOwn(full, name) ? full[name] : undefined;
        full[name] = this.copyLoginPart(entry, typeof folder === 'object' ? folder : {});
      }
    }
    return full;
  }

  formatResourceUrl(url: string): string {
    if (!url) return url;
    const decoded = url.startsWith('http') && !isAbsolute(url) ? decode(url) : url;
    if (isAbsolute(decoded)) return withVersion(decoded);
    return this.getMd5ToFileName(decoded, this.loginPart);
  }

  /** "~res/assets/common/a.png" of version 3 becomes "~res/assets/common/a_v3.png". */
  getMd5ToFileName(url: string, map: Manifest | null = null): string {
    if (device.onNative) return url;
    const manifest = map ?? this._map;
    if (!manifest) return withVersion(url);
    const path = this.strip(url);
    const known = this.names.get(path);
    if (known !== undefined) return known;

    const version = findVersion(manifest, path);
    const fileName = path.slice(path.lastIndexOf('/') + 1);
    if (version === undefined && /_v\d+\./.test(fileName)) return url;
    const dot = fileName.lastIndexOf('.');
    const extension = dot < 0 ? '' : fileName.slice(dot);
    const name = `${url.slice(0, url.length - extension.length)}_v${version ?? 1}${extension}`;
    this.names.set(path, name);
    return name;
  }

  private strip(url: string): string {
    let path = url.replace(/^~/, '');
    for (const folder of [platformConfig.assetsPath, platformConfig.resPath])
      if (folder && path.startsWith(folder)) path = path.slice(folder.length);
    return path;
  }
}

export const resManifest = new ResManifest();

function findVersion(manifest: Manifest, path: string): number | undefined {
  let entry: Manifest | number | undefined = manifest;
  for (const name of path.split('/')) {
    if (typeof entry !== 'object' || !Object.hasOwn(entry, name)) return undefined;
    entry = entry[name];
  }
  return typeof entry === 'number' ? entry : undefined;
}

const isAbsolute = (url: string): boolean => /^https?:\/\//.test(url);

const withVersion = (url: string): string => `${url}${url.includes('?') ? '&' : '?'}v=${bundleVersion}`;

function decode(url: string): string {
  try {
    return decodeURIComponent(url);
  } catch {
    return url; // a plain path with a percent sign in it
  }
}
