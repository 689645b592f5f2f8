import { currentBattle } from '../../battle/currentBattle';
import { TortoiseRaceBattle } from '../../battle/scenes/TortoiseRaceBattle';

/** The track, while the player is there. */
export function raceBattle(): TortoiseRaceBattle | null {
  const battle = currentBattle();
  return battle instanceof TortoiseRaceBattle ? battle : null;
}
