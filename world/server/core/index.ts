/*
 * Gathers the core features into one list, with role at its head.
 */
import type { Feature } from '../feature';
import { debug } from './debug';
import { gameDb } from './gameDb';
import { preferences } from './preferences';
import { role } from './role';

export const core: readonly Feature[] = [role, preferences, gameDb, debug];
