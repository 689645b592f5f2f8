/*
 * Hands out skeleton players, an idle one of the same url first, and gets them back through
 * `recover` when they leave the display. Idle players hold no body; bodies come from SkeletonPool,
 * which `preCreate` fills ahead.
 */
import type { DisplayNode } from '#engine';
import { type Callback, runCallback } from '#engine';
import { SkeletonPlayer } from './SkeletonPlayer';
import { SkeletonPool } from './SkeletonPool';

/** Makes and reuses the players of skeleton animations. */
export class SkeletonFactory {
  private static instance: SkeletonFactory | null = null;

  static getInstance(): SkeletonFactory {
    // Players reach the factory through this field on removal, so it is set before the first one
    // is made here.
    SkeletonFactory.instance ??= SkeletonPlayer.pool = new SkeletonFactory();
    return SkeletonFactory.instance;
  }

  private readonly idle = new Map<string, SkeletonPlayer[]>();
  private preCreating = false;

  create(url: string): SkeletonPlayer {
    const players = this.idle.get(url);
    // Without this entry `recover` would not keep the player.
    if (!players) this.idle.set(url, []);
    return players?.pop() ?? new SkeletonPlayer(url);
  }

  /** Loads skeletons ahead; while an earlier list is loading nothing more is loaded. */
  async preCreate(urls: readonly string[], handler?: Callback): Promise<void> {
    if (!this.preCreating) {
      this.preCreating = true;
      // A failed load doesn't reject here, so the flag is reset and the handler still runs.
      await Promise.allSettled(urls.map((url) => SkeletonPool.preLoad(url)));
      this.preCreating = false;
    }
    runCallback(handler);
  }

  autoPlayOnce(url: string, parent: DisplayNode, x = 0, y = 0): SkeletonPlayer {
    return this.autoPlayOnceAtIndex(url, parent, -1, x, y);
  }

  /** -1 is on top. */
  autoPlayOnceAtIndex(url: string, parent: DisplayNode, index: number, x = 0, y = 0): SkeletonPlayer {
    // The body comes later; until then `play` and `pos` only store their values. At its end the
    // player removes itself and is dropped, not kept idle.
    return this.create(url).addToParent(parent, index).play(0, false).pos(x, y);
  }

  /** Takes a player back; `clear` drops it. */
  recover(player: SkeletonPlayer, clear: boolean): void {
    const players = this.idle.get(player.url);
    if (clear) {
      if (!players?.length) this.idle.delete(player.url);
    } else if (players && !players.includes(player)) {
      players.push(player);
    }
  }
}
