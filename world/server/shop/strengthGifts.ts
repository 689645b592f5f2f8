/*
 * Starts time-limited packs when a player levels up or a master event arrives, and sells them for
 * a recharge while their minutes run. One map per player holds each pack ever started. Its entries
 * are never removed, and that is what keeps a pack from starting twice. Live packs are those in
 * the map that are neither bought nor out of time.
 */
import { pb } from '#pb';
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import { idsOf } from '../../tables/build';
import { findRow } from '../../tables/lookup';
import { meets } from '../events/meets';
import type { Feature } from '../feature';
import type { Player } from '../player';
import type { Offer } from './purchases';

const minuteSeconds = 60;

interface Gift {
  /**
   * In seconds of the server clock.
   */
  startedAt: number;
  isBought: boolean;
}
const giftsOf = (): Map<number, Gift> => new Map();

const rowOf = (id: number) => findRow('StrengthenGifts', id)!;
/**
 * With a timeLimit of 30, a pack started at second 1000 is live up to 2799 and gone at 2800.
 */
const isLive = ({ clock }: Player, id: number, { startedAt, isBought }: Gift): boolean =>
  !isBought && clock.nowSeconds < startedAt + minuteSeconds * rowOf(id).timeLimit!;

const live = (player: Player) => [...player.part(giftsOf)].filter(([id, gift]) => isLive(player, id, gift));
const toMessage = ([id, { startedAt, isBought }]: readonly [number, Gift]) => ({
  id,
  hasBuy: Number(isBought),
  timeStamp: BigInt(startedAt),
});

/** Each pack comes once, when the player meets its conditions, and stays for its minutes. */
function start(player: Player): void {
  const gifts = player.part(giftsOf);
  const ids = idsOf('StrengthenGifts').filter((id) => !gifts.has(id) && meets(player, rowOf(id).conditions));
  // The entries must be set before the messages are built, which read them back from the map.
  for (const id of ids) gifts.set(id, { startedAt: player.clock.nowSeconds, isBought: false });
  const activeGifts = ids.map((id) => toMessage([id, gifts.get(id)!]));
  if (ids.length > 0) player.push(new pb.StrengthenGiftActiveNtf({ activeGifts }));
}

/**
 * The cost of a row is its recharge id here; if two rows shared one, the first would be taken.
 */
const idAt = (rechargeId: number) => idsOf('StrengthenGifts').find((id) => rowOf(id).cost === rechargeId);

const sale: Offer = {
  find(player, { rechargeId }) {
    const found = live(player).find(([id]) => id === idAt(rechargeId));
    return found && { rechargeId, goods: rowOf(found[0]).awardItem! };
  },
  // He may have paid in the last second.
  sold(player, { rechargeId }) {
    // Looks in the whole map and not among the live packs, where one that has just run out would
    // be missing.
    player.part(giftsOf).get(idAt(rechargeId)!)!.isBought = true;
  },
};

/** Packs for who has just come further. */
export const strengthGifts: Feature = {
  offers: { [RechargeType.STRENGTH_GIFT]: sale },

  answers: {
    LoadStrengthenGiftsReq: (_, player) =>
      new pb.LoadStrengthenGiftsAck({ strengthenGifts: live(player).map(toMessage) }),
  },

  levelUp: start,
  master: start,
};
