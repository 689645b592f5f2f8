import { pb } from '#pb';
import { auctionBox } from '../../tables/content/social/guild';
import type { Feature } from '../feature';
import type { Player, Stack } from '../player';

/** By item, how many of those in the bag came from an auction. */
const sharesOf = () => new Map<number, number>();

function setShare(player: Player, id: number, count: number): void {
  const shares = player.part(sharesOf);
  if ((shares.get(id) ?? 0) === count) return;
  shares.set(id, count);
  // The client counts the goods themselves first.
  setImmediate(() => player.push(new pb.AuctionItemBagNtf({ items: [{ index: id, count }] })));
}

/** Of goods that he has just been given. */
export function noteAuctioned(player: Player, goods: readonly Stack[]): void {
  for (const [id, count] of goods)
    if (id === auctionBox) setShare(player, id, (player.part(sharesOf).get(id) ?? 0) + count);
}

/** Others of the kind are used up before the share, unless the player has opened the share itself. */
export function spendAuctioned(player: Player, [id, count]: Stack, isShare: boolean): void {
  const share = player.part(sharesOf).get(id) ?? 0;
  setShare(player, id, Math.max(0, Math.min(player.owned(id), isShare ? share - count : share)));
}

export const auctionShares: Feature = {
  entered(player) {
    // Also what is used up: the answer that said so may have been lost.
    const items = [...player.part(sharesOf)].map(([index, count]) => ({ index, count }));
    if (items.length) player.push(new pb.AuctionItemBagNtf({ items }));
  },
};
