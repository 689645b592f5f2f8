import { gameConf } from '../../tables/content/settings/gameConf';
import type { Player } from '../player';
import type { Scene } from './Scene';

/** Where a player is, and where he comes back to. */
export interface Whereabouts {
  scene: Scene | null;
  /** City or field that he was in last. */
  lastOpenScene: number;
}
export const whereaboutsOf = (): Whereabouts => ({ scene: null, lastOpenScene: gameConf.mainCityId });

export function leaveScene(player: Player): void {
  const whereabouts = player.part(whereaboutsOf);
  whereabouts.scene?.leave(player);
  whereabouts.scene = null;
}
