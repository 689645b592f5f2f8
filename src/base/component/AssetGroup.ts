import { type LoadOptions, loader, type ResourceRequest, type ResourceType } from '#engine';

export type Resource = string | ResourceRequest;

interface Usage {
  refCount: number;
  loaded: boolean;
}

const urlOf = (resource: Resource): string => (typeof resource === 'string' ? resource : resource.url);

/**
 * What one owner (a dialog, the images of the screen) keeps in the loader's cache. A resource goes when nobody
 * counts it any more.
 */
export class AssetGroup {
  /** Shares of all groups and pins, by path. */
  static readonly resources = new Map<string, Usage>();

  /** Keeps sprite sheets for the whole run: "common" is sheets/common.st. */
  static reserveGroups(names: readonly string[]): void {
    for (const name of names) count(`sheets/${name}.st`, 1);
  }

  private readonly shares = new Map<string, number>();

  addAsset(resource: Resource): void {
    const url = urlOf(resource);
    count(url, 1);
    this.shares.set(url, (this.shares.get(url) ?? 0) + 1);
  }

  async loadP(
    resources: Resource | readonly Resource[] | null | undefined,
    type?: ResourceType,
    priority?: number,
    cache?: boolean,
    group?: string,
  ): Promise<void> {
    const list = resources ? [resources].flat() : [];
    if (list.length === 0) return;
    for (const resource of list) this.addAsset(resource);
    const options: LoadOptions = { type, priority, cache, group };
    await loader.loadP(list.length === 1 ? list[0]! : list, options);
    for (const resource of list) markLoaded(urlOf(resource));
  }

  decResourceRef(url: string): void {
    const share = this.shares.get(url);
    if (!share) return;
    if (share === 1) this.shares.delete(url);
    else this.shares.set(url, share - 1);
    count(url, -1);
  }

  /** Gives back every share but those of the paths in `keep`. */
  destroy(keep: readonly string[] = []): void {
    const shares = [...this.shares].filter(([url]) => !keep.includes(url));
    // Emptied first: a second call has nothing to give back.
    for (const [url] of shares) this.shares.delete(url);
    for (const [url, share] of shares) count(url, -share);
  }
}

/** For images and frame animations that load on demand. */
export const globalAsset = new AssetGroup();

export function markLoaded(url: string): void {
  const usage = AssetGroup.resources.get(url);
  if (usage) usage.loaded = true;
}

function count(url: string, change: number): void {
  const usage = AssetGroup.resources.get(url) ?? { refCount: 0, loaded: false };
  usage.refCount += change;
  AssetGroup.resources.set(url, usage);
  if (usage.refCount > 0) return;
  AssetGroup.resources.delete(url);
  if (!usage.loaded) loader.cancel(url);
  loader.clear(url);
}
