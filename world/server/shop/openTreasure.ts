/*
 * Runs a point shop for the first days of a server. Points come in with payments through
 * pointsFor, go out through purchases here, and what is left is converted by mail on a new day
 * after the end. Loading, buying and converting share no state but the points in the bag and the
 * purchase counts per row, which have no expiry.
 */
import { pb } from '#pb';
import { lastDayOfPoints } from '../../tables/content/modules';
import { gameConf } from '../../tables/content/settings/gameConf';
import { item } from '../../tables/itemIds';
import { findRow } from '../../tables/lookup';
import { serverDay } from '../core/serverList';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player, Stack } from '../player';
import { sendMail } from '../social/mail';

const masterPoints = 500;
const boughtOf = (): Map<number, number> => new Map();

/**
 * The last day itself still counts.
 */
const isRunning = (player: Player): boolean => serverDay(player) <= lastDayOfPoints;

/** Points that come with what is paid in the first days of a server. */
export const pointsFor = (player: Player, yuan: number): Stack[] =>
  isRunning(player) ? [[item.exchangePoint, yuan]] : [];

/** Points that are left when the exchange closes turn into something else. */
function convertPoints(player: Player): void {
  const points = player.owned(item.exchangePoint);
  if (isRunning(player) || points === 0) return;
  // The setting holds three numbers in one string: points per share, items per share, and the id
  // of the item.
  const [share, gain, itemId] = gameConf.pointExchange.split(',').map(Number) as [number, number, number];
  player.push(new pb.BagForceNtf({ goods: player.take([item.exchangePoint, points]) }));
  // Only whole shares count. With a share of 10 and a gain of 3, 25 points give floor(2.5) * 3 = 6
  // items, and the odd 5 points are gone with the rest.
  const goods: Stack[] = [[itemId, Math.floor(points / share) * gain]];
  sendMail(player, '开服宝藏', `活动已结束，您剩余的${points}点数已为您转化。`, goods);
}

export const openTreasure: Feature = {
  newDay: convertPoints,

  answers: {
    OpenserverTreasureLoadReq: (_, player) =>
      new pb.OpenserverTreasureLoadAck({
        infos: [...player.part(boughtOf)].map(([id, num]) => ({ id, num })),
      }),

    OpenserverTreasureBuyReq({ id, count }, player) {
      const row = findRow('OpenServerTreasures', id);
      const bought = player.part(boughtOf);
      const total = (bought.get(id) ?? 0) + count;
      if (!row || !isRunning(player)) throw new Refusal(1, '活动已结束');
      // The count comes from the client. A negative one would pass the limit below and turn costs
      // and gains around.
      if (!Number.isSafeInteger(count) || count < 1) throw new Refusal(1, '数量有误');
      // A limit of 0 means that there is none.
      if (row.buyLimit! > 0 && total > row.buyLimit!) throw new Refusal(1, '当前商品已经售罄');
      const goodsChanges = player.trade({
        costs: [[item.exchangePoint, row.price! * count]],
        gains: [[row.item!, row.number! * count]],
      });
      bought.set(id, total);
      return new pb.OpenserverTreasureBuyAck({ goodsChanges });
    },
  },

  master: (player) => void player.give([item.exchangePoint, masterPoints]),
};
