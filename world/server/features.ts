import { core } from './core';
import { enterGame } from './core/enterGame';
import { login } from './core/login';
import { events } from './events';
import type { Feature } from './feature';
import { growth } from './growth';
import type { LoginHandlers } from './handlers';
import { items } from './items';
import { modes } from './modes';
import { enterScene } from './scene/enterScene';
import { shop } from './shop';
import { social } from './social';

/** What the login server and the gate answer, before a player has entered. */
export const loginFeatures: readonly LoginHandlers[] = [login, enterGame];

/** Each subsystem lists its own; a request that none names gets its empty acknowledgement. */
export const features: readonly Feature[] = [
  ...core,
  enterScene,
  ...items,
  ...growth,
  ...events,
  ...shop,
  ...modes,
  ...social,
];
