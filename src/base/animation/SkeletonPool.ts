import { now, type Skeleton, SkeletonTemplate, timers } from '#engine';

interface Usage {
  useCount: number;
  lastReleaseTime: number;
}

const sweepMs = 1100;
/** Pre-loaded skeletons wait for their first use. */
const preloadedMs = 365 * 24 * 3600 * 1000;

/** Idle skeletons by the address of their file; those that nobody wants for a minute go. */
export class SkeletonPool {
  static readonly EXPIRETIME = 60_000;
  static readonly _pool = new Map<string, Skeleton[]>();
  static readonly _times = new Map<string, Usage>();

  static start(): void {
    if (!timers.has(SkeletonPool, SkeletonPool.sweep)) timers.loop(sweepMs, SkeletonPool, SkeletonPool.sweep);
  }

  /** Keeps one skeleton at hand. */
  static async preLoad(url: string): Promise<void> {
    if (SkeletonPool._pool.get(url)?.length) return;
    const skeleton = (await SkeletonTemplate.load(url)).build();
    SkeletonPool.keep(skeleton);
    SkeletonPool.usage(url).lastReleaseTime = now() + preloadedMs;
  }

  /** Skeletons of one file share their frames. */
  static add(url: string): Promise<Skeleton> {
    return SkeletonPool.take(url, 'shared');
  }

  /** A skeleton that works out every pose for itself. */
  static addByTempet(url: string): Promise<Skeleton> {
    return SkeletonPool.take(url, 'live');
  }

  /** Takes back what `add` gave, also when it was destroyed meanwhile. */
  static remove(skeleton: Skeleton): void {
    const usage = SkeletonPool._times.get(skeleton.url);
    if (!usage?.useCount) throw new Error(skeleton.url);
    skeleton.offAll();
    if (!skeleton.destroyed) SkeletonPool.keep(skeleton);
    if (--usage.useCount === 0) usage.lastReleaseTime = now();
  }

  private static async take(url: string, mode: 'shared' | 'live'): Promise<Skeleton> {
    const idle = SkeletonPool._pool.get(url)?.pop();
    if (idle) {
      SkeletonPool.usage(url).useCount++;
      return idle;
    }
    const template = await SkeletonTemplate.load(url);
    SkeletonPool.usage(url).useCount++;
    return template.build(mode);
  }

  private static keep(skeleton: Skeleton): void {
    const idle = SkeletonPool._pool.get(skeleton.url);
    if (idle) idle.push(skeleton);
    else SkeletonPool._pool.set(skeleton.url, [skeleton]);
  }

  private static usage(url: string): Usage {
    let usage = SkeletonPool._times.get(url);
    if (!usage) SkeletonPool._times.set(url, (usage = { useCount: 0, lastReleaseTime: 0 }));
    return usage;
  }

  private static sweep(): void {
    const time = now();
    for (const [url, { useCount, lastReleaseTime }] of SkeletonPool._times) {
      if (useCount > 0 || lastReleaseTime + SkeletonPool.EXPIRETIME >= time) continue;
      for (const skeleton of SkeletonPool._pool.get(url) ?? []) skeleton.destroy();
      SkeletonTemplate.release(url);
      SkeletonPool._pool.delete(url);
      SkeletonPool._times.delete(url);
    }
  }
}
