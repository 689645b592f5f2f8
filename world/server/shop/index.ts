import type { Feature } from '../feature';
import { funds } from './funds';
import { gifts } from './gifts';
import { monthCards } from './monthCards';
import { purchases } from './purchases';
import { vip } from './vip';
import { wallet } from './wallet';

export const shop: readonly Feature[] = [purchases, wallet, vip, monthCards, funds, gifts];
