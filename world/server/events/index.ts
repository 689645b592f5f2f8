/*
 * Gathers the features of this folder into one list, so that whoever serves them needs a single
 * import. Nothing is computed here: the answers, hooks, activities and offers stay in the
 * features' own modules.
 */
import type { Feature } from '../feature';
import { activities } from './activities';
import { away } from './away';
import { battleGoal } from './battleGoal';
import { battlePass } from './battlePass';
import { bounties } from './bounties';
import { dailyTasks } from './dailyTasks';
import { deeds } from './deeds';
import { firstDays } from './firstDays';
import { fiveDayTreasure } from './fiveDayTreasure';
import { forecast } from './forecast';
import { growingRoad } from './growingRoad';
import { mainTasks } from './mainTasks';
import { mergerNotice } from './mergedServers';
import { moonlight } from './moonlightBox';
import { onlineRewards } from './onlineRewards';
import { openingGifts } from './openingGifts';
import { platformGifts } from './platformGifts';
import { sevenTargets } from './sevenTargets';
import { signIn } from './signIn';
import { superGift } from './superGift';
import { surpriseGifts } from './surpriseGifts';

/**
 * Importing a feature above doesn't yet enter it; it must also stand in this array. Users get the
 * list as readonly, in the order written here.
 */
export const events: readonly Feature[] = [
  mainTasks,
  deeds,
  dailyTasks,
  away,
  bounties,
  activities,
  surpriseGifts,
  superGift,
  signIn,
  onlineRewards,
  firstDays,
  growingRoad,
  forecast,
  battleGoal,
  sevenTargets,
  battlePass,
  fiveDayTreasure,
  openingGifts,
  mergerNotice,
  moonlight,
  platformGifts,
];
