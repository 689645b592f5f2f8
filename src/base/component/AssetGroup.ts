import { type LoadTicket, loader, type ResourceRequest, type ResourceType } from '#engine';

export type Resource = string | ResourceRequest;

interface Usage {
  refCount: number;
  loaded: boolean;
  /** Loads under way; given up with the last share. Others who wait for the same file still get it. */
  tickets: Set<LoadTicket>;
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

  /** Rejects when nothing came; the shares stay taken until the group is destroyed. */
  async loadP(
    resources: Resource | readonly Resource[] | null | undefined,
    type?: ResourceType,
    priority?: number,
    cache?: boolean,
    group?: string,
  ): Promise<void> {
    const list = resources ? [resources].flat() : [];
    for (const resource of list) this.addAsset(resource);
    const loads = list.map((resource) =>
      load(resource, loader.request(resource, { type, priority, cache, group })),
    );
    const failures = (await Promise.allSettled(loads)).filter(({ status }) => status === 'rejected');
    if (list.length && failures.length === list.length) throw (failures[0] as PromiseRejectedResult).reason;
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

async function load(resource: Resource, ticket: LoadTicket): Promise<void> {
  const usage = AssetGroup.resources.get(urlOf(resource))!;
  usage.tickets.add(ticket);
  try {
    await ticket.result;
    usage.loaded = true;
  } finally {
    usage.tickets.delete(ticket);
  }
}

function count(url: string, change: number): void {
  const usage = AssetGroup.resources.get(url) ?? { refCount: 0, loaded: false, tickets: new Set() };
  usage.refCount += change;
  AssetGroup.resources.set(url, usage);
  if (usage.refCount > 0) return;
  AssetGroup.resources.delete(url);
  for (const ticket of usage.tickets) ticket.cancel();
  loader.clear(url);
}
