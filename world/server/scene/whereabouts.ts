import { gameConf } from '../../tables/content/settings/gameConf';
import type { Player } from '../player';
import type { PlayerActor } from './actors';
import type { Scene } from './Scene';

/** Where a player is, and where he comes back to. */
interface Whereabouts {
  scene: Scene | null;
  /** His role as it left the last one. */
  left: PlayerActor | null;
  /** City or field that he was in last. */
  lastOpenScene: number;
  /** Scene that he has entered and not left himself: 0 after that, the same after an outage. */
  entered: number;
  /** What he asked for within the scene. */
  id: number;
  /** The copy that he was cut off from, and may go on with. */
  waiting: Scene | null;
}
export const whereaboutsOf = (): Whereabouts => ({
  scene: null,
  left: null,
  lastOpenScene: gameConf.mainCityId,
  entered: 0,
  id: 0,
  waiting: null,
});

export function leaveScene(player: Player): void {
  const whereabouts = player.part(whereaboutsOf);
  const { scene } = whereabouts;
  if (!scene) return;
  whereabouts.left = scene.players.get(player.userId) ?? null;
  scene.leave(player);
  whereabouts.scene = null;
}

/** His connection is lost. A copy that can go on waits for him until he enters another place. */
export function cutOff(player: Player): void {
  const whereabouts = player.part(whereaboutsOf);
  const { scene } = whereabouts;
  if (scene?.keepsInFight(player)) return;
  scene?.rules.cutOff?.();
  leaveScene(player);
  if (!scene?.rules.progress?.()) return;
  scene.asleep = true;
  whereabouts.waiting = scene;
}
