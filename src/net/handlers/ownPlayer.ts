import type { MyPlayer } from '../../core/player/MyPlayer';
import { gameGlobal } from '../../shell/gameGlobal';

/** The player's own data. */
export const ownPlayer = (): MyPlayer => gameGlobal.me as MyPlayer;
