/*
 * Gives the fight manager under its full type, read afresh on each call.
 */
import type { FightManager } from '../../battle/FightManager';
import { gameGlobal } from '../../shell/gameGlobal';

export const fightManager = (): FightManager => gameGlobal.manager.fight;
