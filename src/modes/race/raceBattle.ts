import { TortoiseRaceBattle } from '../../battle/scenes/TortoiseRaceBattle';
import { gameGlobal } from '../../shell/gameGlobal';

/** The track, while the player is there. */
export function raceBattle(): TortoiseRaceBattle | null {
  const battle = gameGlobal.curBattle;
  return battle instanceof TortoiseRaceBattle ? battle : null;
}
