/*
 * Lists the goods of a shop, sells them to the player and buys items back. A purchase is checked
 * against shelf, condition, count and limit before anything is traded, and is then added to the
 * tally from which leftOf works out the rest. A sale back is first worked out for each entry by
 * sell, which changes nothing itself, and then carried out as one trade.
 */
import { pb } from '#pb';
import { StoreLimitType } from '../../../src/shell/constants/offers';
import { Privilege } from '../../../src/shell/constants/Privilege';
import { idsOf, rowText } from '../../tables/build';
import { findRow, itemRow } from '../../tables/lookup';
import type { Row } from '../../tables/rows';
import { count as countDeed } from '../events/deeds';
import { meets } from '../events/meets';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { guildPrice } from '../social/guild/buildings';
import { cardPrivilege } from './monthCards';
import { vipPrivilege } from './privileges';

/** Shops of the mall, the guild and the merchants. Goods of other types wait on the shelf of a feature of its own. */
const openShelves = [1, 2, 3];
const guildStore = 2;
const zodiacRune = 121;
/** Goods of each tab that member levels and cards let one buy more of. */
const privileges: Readonly<Record<number, number>> = {
  1: Privilege.goldStore,
  2: Privilege.ingotStore,
  3: Privilege.boundIngotStore,
};

const boughtTodayOf = (): Map<number, number> => new Map();
const boughtThisWeekOf = (): Map<number, number> => new Map();
const boughtOf = (): Map<number, number> => new Map();

/** What counts against the limit of a good, by its id. */
function purchases(player: Player, { limitType }: Row<'stores'>): Map<number, number> {
  const { dayStartSeconds, weekStartSeconds } = player.clock;
  if (limitType === StoreLimitType.DAILY_LIMIT) return player.part(boughtTodayOf, dayStartSeconds);
  if (limitType === StoreLimitType.WEEK_LIMIT) return player.part(boughtThisWeekOf, weekStartSeconds);
  // Goods without a limit are tallied here as well, so the list can show how many were bought.
  return player.part(boughtOf);
}

function leftOf(player: Player, row: Row<'stores'>): number {
  // Infinity lets every valid count pass the comparison in the purchase.
  if (!row.limitType) return Number.POSITIVE_INFINITY;
  // Only shop type 1 has tabs that privileges extend; all other goods use key 0.
  const key = row.type === 1 ? (privileges[row.shopItemType!] ?? 0) : 0;
  const more = vipPrivilege(player, key) + cardPrivilege(player, key);
  // A limit of 10 with 3 more and 4 bought leaves 9. If the extra is lost after 13 were bought,
  // the result is -3, which refuses any further purchase.
  return row.limit! + more - (purchases(player, row).get(row.id!) ?? 0);
}

const priceOf = (player: Player, { type, price }: Row<'stores'>): number =>
  type === guildStore ? guildPrice(player, price!) : price!;

/** What one good brings, and how many of it are sold. */
function sell(player: Player, { type, ids, count }: pb.GoodsSellReq) {
  // For runes the ids name single pieces of the player, for everything else they are item ids.
  const usedUp = type === zodiacRune ? ids : [];
  const runes = usedUp.map((id) => player.pieces.zodiacs.get(id));
  if (runes.some((rune) => rune?.owner)) throw new Refusal(1, '佩戴中的生肖符不可出售');
  const items = runes.map((rune) => rune?.index ?? 0);
  // A rune is always sold as one, whatever count the request carries.
  const sold: Stack[] = type === zodiacRune ? items.map((id) => [id, 1]) : ids.map((id) => [id, count]);
  const gains = sold.flatMap(([id, many]): Stack[] => {
    const row = itemRow(id);
    const [price] = row?.sellGet ?? [];
    // The type in the request must be the item's own, since it decided above how the ids were
    // read.
    if (row?.type !== type || !price) throw new Refusal(1, '此物不可出售');
    return [[price[0], price[1] * many]];
  });
  // Runes leave through usedUp, so listing them under costs too would charge them twice.
  return { usedUp, costs: type === zodiacRune ? [] : sold, gains };
}

export const stores: Feature = {
  answers: {
    StoreLoadReq({ type }, player) {
      const ids = idsOf('stores').filter((id) => findRow('stores', id)!.type === type);
      const bought = (id: number): number => purchases(player, findRow('stores', id)!).get(id) ?? 0;
      // Both lists run over the same ids in the same order, so an info belongs to the row at its
      // position.
      return new pb.StoreLoadAck({
        data: ids.map((id) => rowText('stores', id)),
        infos: ids.map((id) => ({ num: bought(id) })),
      });
    },

    StoreBuyGoodsReq({ id, count }, player) {
      const row = findRow('stores', id);
      const isOnSale = row && openShelves.includes(row.type!) && meets(player, row.condition);
      if (!isOnSale) throw new Refusal(1, '该商品已下架');
      // Has to come before the limit: NaN is not greater than any number and would slip through
      // there. For goods without a limit this is the only check of the count.
      if (!Number.isSafeInteger(count) || count < 1) throw new Refusal(1, '数量有误');
      if (count > leftOf(player, row)) throw new Refusal(1, '当前商品已经售罄');
      const goodsChanges = player.trade({
        costs: [[row.costitem!, priceOf(player, row) * count]],
        gains: [[row.itemId!, row.itemNum! * count]],
      });
      const bought = purchases(player, row);
      // Written after the trade, so a purchase that fails does not use up the limit.
      bought.set(id, (bought.get(id) ?? 0) + count);
      // One request is one deed, however many goods it buys.
      countDeed(player, 'purchases');
      return new pb.StoreBuyGoodsAck({ goodsChanges });
    },

    /** The merchant buys runes one by one and everything else by its number. */
    StoreSellGoodsReq({ goodsList }, player) {
      // All entries are worked out before the trade, so a refusal in one leaves the others unsold.
      const sales = goodsList.map((goods) => sell(player, goods));
      return new pb.StoreSellGoodsAck({
        goodsChanges: player.trade({
          usedUp: sales.flatMap(({ usedUp }) => usedUp),
          costs: sales.flatMap(({ costs }) => costs),
          gains: sales.flatMap(({ gains }) => gains),
        }),
      });
    },
  },
};
