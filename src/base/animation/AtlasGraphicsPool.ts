import { loader, type Texture } from '#engine';
import { ObjectPool } from '../../shell/ObjectPool';

export class AtlasGraphicsEntry {
  /** One for each frame of the atlas, null for an empty one; filled when first asked for. */
  graphics: readonly (Texture | null)[] = [];
  referenceCount = 0;

  reset(): void {
    this.graphics = [];
    this.referenceCount = 0;
  }
}

type KeepPattern = string | RegExp;

/** Frames of clips by the address of their frame data, as long as a clip shows them. */
export class AtlasGraphicsPool {
  static readonly pool = new Map<string, AtlasGraphicsEntry>();
  /** What matches anywhere in the address stays without users, too. */
  static readonly keepList: KeepPattern[] = [];

  static addReference(url: string): void {
    let entry = AtlasGraphicsPool.pool.get(url);
    if (!entry) AtlasGraphicsPool.pool.set(url, (entry = ObjectPool.get(AtlasGraphicsEntry)));
    entry.referenceCount++;
  }

  static removeReference(url: string): void {
    const entry = AtlasGraphicsPool.pool.get(url);
    if (entry && entry.referenceCount > 0) entry.referenceCount--;
  }

  static get(url: string): readonly (Texture | null)[] | undefined {
    const entry = AtlasGraphicsPool.pool.get(url);
    if (entry && !entry.graphics.length) entry.graphics = loader.frames(url);
    return entry?.graphics;
  }

  static isNeedKeep(url: string): boolean {
    return AtlasGraphicsPool.keepList.some((pattern) =>
      typeof pattern === 'string' ? url.includes(pattern) : url.search(pattern) >= 0,
    );
  }

  static addKeep(pattern: KeepPattern): void {
    if (!AtlasGraphicsPool.keepList.includes(pattern)) AtlasGraphicsPool.keepList.push(pattern);
  }

  static removeKeep(pattern: KeepPattern): void {
    const index = AtlasGraphicsPool.keepList.indexOf(pattern);
    if (index >= 0) AtlasGraphicsPool.keepList.splice(index, 1);
  }

  static destroyUnusedResources(respectKeep = true): void {
    for (const [url, { referenceCount }] of AtlasGraphicsPool.pool) {
      if (referenceCount === 0 && !(respectKeep && AtlasGraphicsPool.isNeedKeep(url))) {
        AtlasGraphicsPool.release(url);
      }
    }
  }

  static clearAll(): void {
    for (const url of AtlasGraphicsPool.pool.keys()) AtlasGraphicsPool.release(url);
  }

  private static release(url: string): void {
    ObjectPool.put(AtlasGraphicsPool.pool.get(url));
    AtlasGraphicsPool.pool.delete(url);
    loader.clear(url);
  }
}
