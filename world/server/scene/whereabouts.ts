import { gameConf } from '../../tables/content/settings/gameConf';
import type { Player } from '../player';
import type { Scene } from './Scene';

/** Where a player is, and where he comes back to. */
interface Whereabouts {
  scene: Scene | null;
  /** City or field that he was in last. */
  lastOpenScene: number;
  /** Scene that he has entered and not left himself: 0 after that, the same after an outage. */
  entered: number;
}
export const whereaboutsOf = (): Whereabouts => ({
  scene: null,
  lastOpenScene: gameConf.mainCityId,
  entered: 0,
});

export function leaveScene(player: Player): void {
  const whereabouts = player.part(whereaboutsOf);
  whereabouts.scene?.leave(player);
  whereabouts.scene = null;
}
