/*
 * Limits what a player may pay out of his balance, by day and in all, and keeps count of it.
 * Limits and sums are in cents; `limits` brings them together for the client's message and for
 * `allowance`, on which payments depend. Whatever changes a sum here calls `tellLimits`
 * afterwards, and so do entering and a new day.
 */
import { pb } from '#pb';
import { Privilege } from '../../../src/shell/constants/Privilege';
import { item } from '../../tables/itemIds';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { vipPrivilege } from './privileges';

/** Cents. Member levels raise both limits. */
const [limitOfDay, limitInAll] = [20_000, 200_000];
const centsOfYuan = 100;
const masterCash = 100_000;

const spentTodayOf = () => ({ cents: 0 });
const walletOf = () => ({ spent: 0, received: 0 });
const spentToday = (player: Player) => player.part(spentTodayOf, player.clock.dayStartSeconds);

const limits = (player: Player) => ({
  dayPay: spentToday(player).cents,
  dayPayLimit: limitOfDay + centsOfYuan * vipPrivilege(player, Privilege.cashOfDay),
  totalPay: player.part(walletOf).spent,
  totalPayLimit: limitInAll + centsOfYuan * vipPrivilege(player, Privilege.cashInAll),
  totalCost: player.part(walletOf).received,
});

const tellLimits = (player: Player): void => player.push(new pb.UserRedEnvelopeInfoNtf(limits(player)));

/** In cents. The client adds both limits up as well. */
function allowance(player: Player): number {
  const { dayPay, dayPayLimit, totalPay, totalPayLimit } = limits(player);
  // With both privileges at 0, a new player has 20,000 + 200,000 = 220,000. A payment counts in
  // both sums, so after one of 5,000 he has 210,000 left.
  return Math.max(0, dayPayLimit + totalPayLimit - dayPay - totalPay);
}

export const payableFromWallet = (player: Player): number =>
  Math.min(player.owned(item.balance), allowance(player));

export function payFromWallet(player: Player, cents: number): void {
  // Refuses before anything is taken; the sums grow only once `take` has returned.
  if (cents > allowance(player)) throw new Refusal(1, '超出钱包可用额度');
  player.push(new pb.BagForceNtf({ goods: player.take([item.balance, cents]) }));
  spentToday(player).cents += cents;
  player.part(walletOf).spent += cents;
  tellLimits(player);
}

/** Cash that came for nothing, as from red packets. */
export function noteCash(player: Player, gains: readonly Stack[]): void {
  const cents = gains.filter(([id]) => id === item.balance).reduce((sum, [, count]) => sum + count, 0);
  // Gains without balance change no sum, so no message goes out.
  if (cents === 0) return;
  player.part(walletOf).received += cents;
  tellLimits(player);
}

export const wallet: Feature = {
  entered: tellLimits,
  newDay: tellLimits,
  master: (player) => void player.give([item.balance, masterCash]),
};
