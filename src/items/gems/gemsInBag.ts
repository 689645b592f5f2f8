/*
 * Collects the gems whose `pos` is 0, by falling colour and, within one colour, by rising
 * `configId`.
 */
import type { GemItem } from '../../core/player/collections/GemItem';
import { gameGlobal } from '../../shell/gameGlobal';

/** The best first. */
export function gemsInBag(): GemItem[] {
  const { gems } = gameGlobal.manager.player.me;
  return gems
    .filter(({ pos }) => pos === 0)
    .sort((one, other) => other.color - one.color || one.configId - other.configId);
}
