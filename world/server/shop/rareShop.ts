/*
 * Sells the packs of the infrequentShops table, through a recharge offer or, for blind boxes, by a
 * free request. Both paths ask leftOf whether the pack can still be had, let goodsOf gather the
 * goods and then call note, which writes the tallies that leftOf reads. A bundle has no tally of
 * its own: it depends on those of the packs it holds. The counts sent to the client are worked out
 * after note, so they include the purchase just made.
 */
import { pb } from '#pb';
import { RechargeType } from '../../../src/shop/pay/RechargeType';
import { InfrequentShopPackType } from '../../../src/shop/rareShop/InfrequentShopPackType';
import { rowsOf } from '../../tables/build';
import { bundleOf } from '../../tables/content/shop/rareGoods';
import { findRow } from '../../tables/lookup';
import type { Row } from '../../tables/rows';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import type { Offer } from './purchases';

type Pack = Row<'infrequentShops'>;
type Bought = Map<number, number>;

const freeBoxes = 1;
/**
 * Three functions with one body, because boughtOf hands player.part a different one for each
 * period.
 */
const boughtToday = (): Bought => new Map();
const boughtThisWeek = (): Bought => new Map();
const boughtEver = (): Bought => new Map();
const freeThisWeek = () => ({ left: freeBoxes });

/** Daily packs come again with the day, blind boxes with the week. */
function boughtOf(player: Player, kind: number): Bought {
  const { clock } = player;
  if (kind === InfrequentShopPackType.BLIND_BOX) return player.part(boughtThisWeek, clock.weekStartSeconds);
  const isDaily = kind === InfrequentShopPackType.DAILY || kind === InfrequentShopPackType.SECOND_DAILY;
  return isDaily ? player.part(boughtToday, clock.dayStartSeconds) : player.part(boughtEver);
}
const freeOf = (player: Player) => player.part(freeThisWeek, player.clock.weekStartSeconds);

const packs = (): Pack[] => [...rowsOf('infrequentShops').values()];
const packsOfKind = (kind: number): Pack[] => packs().filter(({ type }) => type === kind);

/** The packs that a bundle holds; none for an ordinary pack. */
const contentsOf = ({ type }: Pack): Pack[] => packs().filter((pack) => bundleOf(pack.type!) === type);

/**
 * A missing entry and a count of 0 both pass as untouched.
 */
const isUntouched = (player: Player, content: readonly Pack[]): boolean =>
  content.every(({ id, type }) => !boughtOf(player, type!).get(id!));

function leftOf(player: Player, pack: Pack): number {
  const content = contentsOf(pack);
  // One purchase of any content closes the bundle, which would otherwise deliver more than the
  // limit of that content allows.
  if (content.length > 0) return isUntouched(player, content) ? 1 : 0;
  // With a buyCount of 3 and one bought, 2 are left.
  return Math.max(0, pack.buyCount! - (boughtOf(player, pack.type!).get(pack.id!) ?? 0));
}

const remainingTimes = (player: Player): Map<number, number> =>
  new Map(packs().map((pack) => [pack.id!, leftOf(player, pack)]));

/** What is always in it, and in a blind box one good by chance. */
function open({ clock }: Player, { changelessReward = [], reward = [] }: Pack): Stack[] {
  const always = changelessReward!;
  if (reward.length === 0) return always;
  // The third number of an entry is its chance in the draw and does not go into the stack.
  const [id, count] = clock.draw(reward, ([, , chance]) => chance);
  return [...always, [id, count]];
}

function goodsOf(player: Player, pack: Pack): Stack[] {
  const content = contentsOf(pack);
  if (content.length === 0) return open(player, pack);
  // Each copy is opened by a call of its own, so a content with a buyCount of 2 gets two separate
  // draws.
  return content.flatMap((it) => Array.from({ length: it.buyCount! }, () => open(player, it)).flat());
}

function note(player: Player, pack: Pack): void {
  const content = contentsOf(pack);
  // Contents go straight to their full count, which brings leftOf to 0 for them and for the
  // bundle.
  for (const { id, type, buyCount } of content) boughtOf(player, type!).set(id!, buyCount!);
  if (content.length > 0) return;
  const bought = boughtOf(player, pack.type!);
  bought.set(pack.id!, (bought.get(pack.id!) ?? 0) + 1);
}

const sale: Offer = {
  find(player, order) {
    const pack = findRow('infrequentShops', Number(order.extends));
    if (!pack || leftOf(player, pack) === 0) return undefined;
    return { rechargeId: pack.rechargeId!, goods: goodsOf(player, pack) };
  },
  sold(player, order, goodsChanges) {
    note(player, findRow('infrequentShops', Number(order.extends))!);
    player.push(new pb.InfrequentShopBuyAck({ goodsChanges, remainingTimes: remainingTimes(player) }));
  },
};

export const rareShop: Feature = {
  offers: { [RechargeType.RARE_SHOP]: sale },

  answers: {
    InfrequentShopLoadReq: (_, player) =>
      new pb.InfrequentShopLoadAck({
        freeTimes: freeOf(player).left,
        remainingTimes: remainingTimes(player),
      }),

    /** Only free boxes are had for the asking. */
    InfrequentShopBuyReq({ id }, player) {
      const box = packsOfKind(InfrequentShopPackType.BLIND_BOX).find((pack) => pack.id === id);
      if (!box || freeOf(player).left === 0) throw new Refusal(1, '免费次数已用完');
      // A free box takes from the same weekly limit as a paid one, because note counts both.
      if (leftOf(player, box) === 0) throw new Refusal(1, '该商品已售罄');
      // Giving comes first: if it throws, the free box and the tally are still as they were.
      const goodsChanges = player.give(...goodsOf(player, box));
      freeOf(player).left--;
      note(player, box);
      return new pb.InfrequentShopBuyAck({ goodsChanges, remainingTimes: remainingTimes(player) });
    },
  },
};
