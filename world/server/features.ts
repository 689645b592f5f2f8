import { enterGame } from './core/enterGame';
import { gameDb } from './core/gameDb';
import { login } from './core/login';
import { preferences } from './core/preferences';
import { role } from './core/role';
import type { Handlers, LoginHandlers } from './handlers';

/** What the login server and the gate answer, before a player has entered. */
export const loginFeatures: readonly LoginHandlers[] = [login, enterGame];

/** One record a feature; a request that none names gets its empty acknowledgement. */
export const features: readonly Handlers[] = [role, preferences, gameDb];
