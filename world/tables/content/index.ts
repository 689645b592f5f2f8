import type { Tables } from '../rows';
import { city } from './city';
import { equipment } from './equipment';
import { items } from './items';
import { levels } from './levels';
import { messageTables } from './messages';
import { modules } from './modules';
import { properties } from './properties';
import { shops } from './shops';
import { skills } from './skills';
import { soundTables } from './sounds';
import { sources } from './sources';
import { taskTables } from './tasks';
import { world } from './world';

/** All content. A table may be spread over several files; an id may stand in one of them only. */
export const content: readonly Tables[] = [
  properties,
  levels,
  equipment,
  items,
  sources,
  skills,
  world,
  city,
  taskTables,
  shops,
  modules,
  messageTables,
  soundTables,
];
