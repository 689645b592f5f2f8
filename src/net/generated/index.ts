// Made by tools/generate.ts.
import { battle } from './battle';
import { core } from './core';
import { data } from './data';
import { events } from './events';
import { growth } from './growth';
import { items } from './items';
import { modes } from './modes';
import { net } from './net';
import { records } from './records';
import { shell } from './shell';
import { shop } from './shop';
import { social } from './social';

/**
 * Holds all twelve imported schemas in alphabetical order. A module that is imported but not
 * listed here would not reach code that reads this array.
 */
export const schemas = [battle, core, data, events, growth, items, modes, net, records, shell, shop, social];
