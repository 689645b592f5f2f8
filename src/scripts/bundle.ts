import { boot } from '../game/boot';

// Without the tables' script there is no game, and the host page has told the player that it didn't come.
if ('Data' in globalThis) boot();
