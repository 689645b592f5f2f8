import { device } from '#engine';
import { platformConfig } from './platformConfig';

/** The page address's query: names to raw values, without percent-decoding. */
export class UrlParams {
  readonly params: ReadonlyMap<string, string>;

  constructor(query: string) {
    this.params = parseQuery(query);
  }

  has(name: string): boolean {
    return !!this.params.get(name);
  }

  get(name: string): string | undefined {
    return this.params.get(name);
  }

  count(): number {
    return this.params.size;
  }

  get webglEnabled(): boolean {
    return this.get('nowebgl') !== '1' && this.get('webgl') !== '0';
  }
}

function parseQuery(query: string): Map<string, string> {
  const params = new Map<string, string>();
  for (const piece of query.replace(/^\?/, '').split('&')) {
    const parts = piece.split('=');
    const [name = '', value] = parts;
    if (parts.length === 1 && name !== '') params.set(name, '1');
    if (parts.length === 2) params.set(name, value!);
  }
  return params;
}

/** Mini-game and quick-game hosts have a page address of their own making, which says nothing to us. */
export function pageQuery(): string {
  const hosted =
    platformConfig.xm ||
    device.onMiniClient ||
    /MiniGame|SwanGame/.test(globalThis.navigator?.userAgent ?? '');
  return hosted ? '' : (globalThis.location?.search ?? '');
}

export const urlParams = new UrlParams(pageQuery());
