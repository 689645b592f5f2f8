/*
 * Serves a shelf of six random goods that is replaced when a period of fixed length is over, or
 * earlier for a price. The shelf is stored under the start of the period and the refresh count
 * under the start of the day, so they run out independently. Loading, refreshing and buying all go
 * through the same two accessors, and a purchase marks the stored goods and adds to the reward
 * log.
 */
import { pb } from '#pb';
import type { MessageInit } from '../../../src/net/messageClasses';
import { idsOf } from '../../tables/build';
import { gameConf } from '../../tables/content/settings/gameConf';
import { findRow } from '../../tables/lookup';
import { randomName } from '../core/names';
import { WinLog } from '../core/winLog';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player } from '../player';
import { stacksIn } from '../stacks';

const shelfSize = 6;
const bought = 1;

/**
 * The first callback makes an entry from a random name and the reward of a random row; purchases
 * add entries with the buyer's own name.
 */
const log = new WinLog<MessageInit<pb.MysteryShopLog>>(
  (clock) => {
    const [index, count] = findRow('MysteryShops', clock.pick(idsOf('MysteryShops')))!.reward!;
    return { nickname: randomName(clock, clock.between(0, 1)), item: { index, count: BigInt(count) } };
  },
  (rewardLogs) => new pb.MysteryShopNtf({ rewardLogs }),
);

/** Goods by chance, none of them twice. */
function roll({ clock }: Player): MessageInit<pb.MysteryShopItem>[] {
  const ids = idsOf('MysteryShops');
  return Array.from({ length: shelfSize }, () => {
    // Taking the drawn id out of the array is what prevents repeats. It shortens the array in
    // place, so idsOf has to return a fresh one.
    const [id] = ids.splice(clock.between(0, ids.length - 1), 1);
    return { id, status: 0 };
  });
}

const shelfOf = (player: Player) => ({ items: roll(player) });
const refreshesOf = () => ({ count: 0 });

const periodSeconds = gameConf.mysteryShopAutoRefreshTime;
/**
 * Rounds down to a whole period since the day began. With six-hour periods, 10:00 gives floor(10 /
 * 6) * 6, so 06:00, and two hours are left.
 */
const periodStart = ({ clock }: Player): number =>
  clock.dayStartSeconds +
  Math.floor((clock.nowSeconds - clock.dayStartSeconds) / periodSeconds) * periodSeconds;
const shelf = (player: Player) => player.part(shelfOf, periodStart(player));
const refreshes = (player: Player) => player.part(refreshesOf, player.clock.dayStartSeconds);

export const mysteryShop: Feature = {
  answers: {
    MysteryShopLoadReq: (_, player) =>
      new pb.MysteryShopLoadAck({
        items: shelf(player).items,
        leftSeconds: periodStart(player) + periodSeconds - player.clock.nowSeconds,
        hasRefreshCount: refreshes(player).count,
        rewardLogs: log.of(player),
      }),

    MysteryShopRefreshReq(_, player) {
      if (refreshes(player).count >= gameConf.mysteryShopRefreshTimes)
        throw new Refusal(1, '今日刷新次数已用完');
      // Paid before anything changes: if this throws, the shelf and the count stay as they were.
      const goodsChanges = player.take(...stacksIn(gameConf.mysteryShopRefreshCost));
      shelf(player).items = roll(player);
      const hasRefreshCount = ++refreshes(player).count;
      return new pb.MysteryShopRefreshAck({ items: shelf(player).items, hasRefreshCount, goodsChanges });
    },

    /** Goods are named by their place on the shelf. */
    MysteryShopBuyReq({ id }, player) {
      const offered = shelf(player).items[id];
      if (!offered || offered.status === bought) throw new Refusal(1, '该商品已售罄');
      const { cost, reward } = findRow('MysteryShops', offered.id!)!;
      const goodsChanges = player.trade({ costs: [cost!], gains: [reward!] });
      // Changes the stored entry itself, so the next load shows it as sold and a second purchase
      // is refused.
      offered.status = bought;
      const [index, count] = reward!;
      log.add(player, { nickname: player.nickName, item: { index, count: BigInt(count) } });
      return new pb.MysteryShopBuyAck({ goodsChanges });
    },
  },
};
