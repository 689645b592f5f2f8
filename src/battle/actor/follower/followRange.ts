import { gameConf } from '#data';
import type { BattleActor } from '../BattleActor';

/** Cells from its owner at which a companion comes back with a jump, and beyond which it follows. */
export function followRange(): { limit: number; follow: number } {
  const [limit = 10, follow = 2] = gameConf.dissection?.split(',').map(Number) ?? [];
  return { limit, follow };
}

/** Too far from the owner for anything else: true, and the companion stops. */
export function stopsFarOff(companion: BattleActor, limit: number): boolean {
  const owner = companion.mainActor;
  if (owner && !owner.died && companion.getDistance(owner) < limit) return false;
  companion.stopMove();
  companion.lockedTarget = null;
  return true;
}
