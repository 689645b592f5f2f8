/** Configuration tables and settings, on the page for the main bundle. */
import * as data from '#data';

Object.assign(globalThis, data);
