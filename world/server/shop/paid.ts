import type { pb } from '#pb';
import { firstRecharges } from '../../tables/content/shop/prices';
import type { Player } from '../player';

/** What a player has paid so far, in yuan. */
export const paidOf = () => ({
  total: 0,
  vipScore: 0,
  /** How often he has bought at each price row. */
  counts: {} as Record<number, number>,
  /** Fulfilled while nobody was there to hear it. */
  untold: [] as pb.RechargFulfilledNtf[],
});

const paidTodayOf = () => ({ yuan: 0 });
/** In yuan, until midnight. */
export const paidToday = (player: Player) => player.part(paidTodayOf, player.clock.dayStartSeconds);

/** How often the player has bought something at this price row. */
export const timesBought = (player: Player, rechargeId: number): number =>
  player.part(paidOf).counts[rechargeId] ?? 0;

export const hasFirstRecharge = (player: Player): boolean =>
  firstRecharges.some(({ id }) => timesBought(player, id) > 0);
