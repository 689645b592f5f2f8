import type { Feature } from '../feature';
import { debug } from './debug';
import { gameDb } from './gameDb';
import { preferences } from './preferences';
import { rankings } from './rankings';
import { role } from './role';

export const core: readonly Feature[] = [role, preferences, gameDb, rankings, debug];
