import type { GemItem } from '../../core/player/collections/GemItem';

/** Gems of one group give the same properties: the best colour of each is enough to choose from. */
export function bestOfEachGroup(gems: readonly GemItem[]): GemItem[] {
  const best: Record<number, GemItem> = {};
  for (const gem of gems) {
    const group = gem.detail?.group ?? 0;
    const known = best[group];
    if (!known || gem.color > known.color) best[group] = gem;
  }
  return Object.values(best);
}
