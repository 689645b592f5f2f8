import { debug } from './core/debug';
import { enterGame } from './core/enterGame';
import { gameDb } from './core/gameDb';
import { login } from './core/login';
import { preferences } from './core/preferences';
import { role } from './core/role';
import { countKill, mainTasks } from './events/mainTasks';
import type { Handlers, LoginHandlers } from './handlers';
import type { Player } from './player';
import { enterScene } from './scene/enterScene';

/** What the login server and the gate answer, before a player has entered. */
export const loginFeatures: readonly LoginHandlers[] = [login, enterGame];

/** One record a feature; a request that none names gets its empty acknowledgement. */
export const features: readonly Handlers[] = [role, preferences, gameDb, enterScene, mainTasks, debug];

/** Features that count fallen monsters. */
export const killListeners: readonly ((killer: Player, monsterId: number, sceneId: number) => void)[] = [
  countKill,
];
