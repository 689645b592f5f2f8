import { debug } from './core/debug';
import { enterGame } from './core/enterGame';
import { gameDb } from './core/gameDb';
import { login } from './core/login';
import { preferences } from './core/preferences';
import { role } from './core/role';
import { countFallen } from './events/deeds';
import { countKill, mainTasks } from './events/mainTasks';
import { partner } from './growth/partner';
import { skills } from './growth/skills';
import type { Handlers, LoginHandlers } from './handlers';
import { use } from './items/use';
import { wear } from './items/wear';
import { guildWars } from './modes/guildWars';
import type { Player } from './player';
import { enterScene } from './scene/enterScene';
import { chat } from './social/chat';

/** What the login server and the gate answer, before a player has entered. */
export const loginFeatures: readonly LoginHandlers[] = [login, enterGame];

/** One record a feature; a request that none names gets its empty acknowledgement. */
export const features: readonly Handlers[] = [
  role,
  preferences,
  gameDb,
  enterScene,
  mainTasks,
  wear,
  use,
  skills,
  partner,
  guildWars,
  chat,
  debug,
];

/** Features that count fallen monsters. */
export const killListeners: readonly ((killer: Player, monsterId: number, sceneId: number) => void)[] = [
  countKill,
  countFallen,
];
