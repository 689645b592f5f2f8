/** Configuration tables, settings and the path finder, on the page for the main bundle. */
import * as data from '#data';
import { GridPathFinder } from '#gridPathFinder';

Object.assign(globalThis, data, { GridPathFinder });
