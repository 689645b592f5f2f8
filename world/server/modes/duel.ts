import type { Player } from '../player';
import { type Actor, MonsterActor, PlayerActor, RobotActor } from '../scene/actors';
import type { Scene } from '../scene/Scene';
import { lost, won } from './prize';

const isFoe = (actor: Actor): boolean => actor instanceof MonsterActor || actor instanceof RobotActor;

/**
 * One player against those who wait for him. It is decided once, by his fall or by that of the last foe; his
 * helpers may fall. `end` is for other reasons, such as the time.
 */
export function duel(scene: Scene, player: Player, decided: (result: number) => void) {
  let isOver = false;
  const end = (result: number): void => {
    if (isOver) return;
    isOver = true;
    scene.endFor(player, () => decided(result));
  };
  const fallen = (victim: Actor): void => {
    const isLast = ![...scene.actors.values()].some((actor) => actor !== victim && isFoe(actor));
    if (victim instanceof PlayerActor) end(lost);
    else if (isFoe(victim) && isLast) end(won);
  };
  return { end, fallen, isOver: () => isOver };
}
