/*
 * Describes two escort carts, keyed by their Chinese names, as looks for the cart plan. Each takes
 * a horse from the shared riding rows, and draught copies it with a smaller size and new armour,
 * leaving the shared row unchanged.
 */
import type { BeastLook } from '../plans/beast';
import type { Figure } from '../plans/Figure';
import { horses } from './mounts';

/** Draught horses are smaller than those that people ride. */
const draught = (horse: BeastLook, armour: string): BeastLook => ({ ...horse, size: 0.92, armour });

export const cartFigures: Record<string, Figure> = {
  白银镖车: {
    plan: 'cart',
    look: {
      horse: draught(horses[0], '#5a6a7c'),
      wood: '#7a4a2c',
      canopy: '#c8d4dc',
      trim: '#b8c4d0',
      flag: '#2f6a9c',
    },
  },
  黄金镖车: {
    plan: 'cart',
    look: {
      horse: draught(horses[1]!, '#a8322c'),
      wood: '#6a2c1e',
      canopy: '#c23a2a',
      trim: '#f0c04a',
      flag: '#e8a020',
    },
  },
};
