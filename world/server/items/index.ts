/*
 * Gathers the item features in one list; the tests merge their answers by request name, where a
 * later feature would replace an earlier one's answer of the same name.
 */
import type { Feature } from '../feature';
import { auctionShares } from './auctionShares';
import { collection } from './collection';
import { gems } from './gems';
import { heirlooms } from './heirlooms';
import { infusion } from './infusion';
import { positions } from './positions';
import { runes } from './runes';
import { use } from './use';
import { washing } from './washing';
import { wear } from './wear';

export const items: readonly Feature[] = [
  wear,
  use,
  positions,
  washing,
  infusion,
  gems,
  runes,
  heirlooms,
  collection,
  auctionShares,
];
