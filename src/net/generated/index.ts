// Made by tools/generate.ts.
import { base } from './base';
import { battle } from './battle';
import { core } from './core';
import { data } from './data';
import { events } from './events';
import { growth } from './growth';
import { hud } from './hud';
import { items } from './items';
import { modes } from './modes';
import { net } from './net';
import { shell } from './shell';
import { shop } from './shop';
import { social } from './social';

export const schemas = [base, battle, core, data, events, growth, hud, items, modes, net, shell, shop, social];
