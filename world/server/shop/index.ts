import type { Feature } from '../feature';
import { funds } from './funds';
import { gifts } from './gifts';
import { monthCards } from './monthCards';
import { openTreasure } from './openTreasure';
import { purchases } from './purchases';
import { stores } from './stores';
import { vip } from './vip';
import { wallet } from './wallet';

export const shop: readonly Feature[] = [
  purchases,
  wallet,
  vip,
  monthCards,
  funds,
  gifts,
  stores,
  openTreasure,
];
