import { gameGlobal } from '../shell/gameGlobal';
import type { Battle } from './types';

/** The battle that was entered last and not left yet; it may have stopped. */
export const currentBattle = (): Battle | null => gameGlobal.curBattle as Battle | null;
