/*
 * Gives away clothes and sells packs while their modules are open, the clothes only between two
 * days of the server's life. Both keep the ids already taken in one part of the player, made by
 * `giftsOf`. The two claiming handlers check everything first, then move the goods, then record
 * the id. Clothes that were earned but not claimed go out through `sendForgotten` on the day after
 * the last one, and are recorded in the same set.
 */
import { pb } from '#pb';
import { idsOf } from '../../tables/build';
import { gameConf } from '../../tables/content/settings/gameConf';
import { findRow } from '../../tables/lookup';
import { moduleId } from '../../tables/moduleIds';
import { serverDay } from '../core/serverList';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player } from '../player';
import { sendForgotten } from '../social/mail';
import { isModuleOpen, meets } from './meets';

const timesEach = 1;
const giftsOf = () => ({ fashions: new Set<number>(), packs: new Set<number>() });
const recordOf = (id: number) => ({ id, num: timesEach });

/**
 * Two day numbers with a comma between; '1,7' would mean days 1 to 7, both included.
 */
const [firstFashionDay, lastFashionDay] = gameConf.freeFashion.split(',').map(Number) as [number, number];
const isFashionTime = (player: Player): boolean =>
  isModuleOpen(player, moduleId.freeFashion) &&
  serverDay(player) >= firstFashionDay &&
  serverDay(player) <= lastFashionDay;

/** Clothes whose conditions the player has met, and not claimed in time. */
function payForgotten(player: Player): void {
  const { fashions } = player.part(giftsOf);
  const rows = idsOf('FreeFashions')
    .map((id) => findRow('FreeFashions', id)!)
    .filter(({ id, conditions }) => !fashions.has(id!) && meets(player, conditions));
  // `rows` is a finished array by now, so marking doesn't change what is sent. Without the marks a
  // second run would send the same rewards again.
  for (const { id } of rows) fashions.add(id!);
  sendForgotten(
    player,
    '豪送时装',
    rows.flatMap(({ rewards }) => rewards!),
  );
}

/** Free clothes and cheap packs for those who play in a server's first days. */
export const openingGifts: Feature = {
  newDay(player) {
    // With 7 as the last day this pays on day 8 and on no other.
    if (serverDay(player) === lastFashionDay + 1) payForgotten(player);
  },

  answers: {
    FreeFashionLoadReq(_, player) {
      const { fashions } = player.part(giftsOf);
      return new pb.FreeFashionLoadAck({ ids: [...fashions] });
    },

    FreeFashionGetReq({ id }, player) {
      const row = findRow('FreeFashions', id);
      const { fashions } = player.part(giftsOf);
      if (!row || !isFashionTime(player)) throw new Refusal(1, '活动已结束');
      if (fashions.has(id)) throw new Refusal(1, '奖励已领取');
      if (!meets(player, row.conditions)) throw new Refusal(1, '达成条件，即可领取此时装');
      const goodsChanges = player.give(...row.rewards!);
      // Recorded after the goods are given: if `give` throws, the id stays free to claim.
      fashions.add(id);
      return new pb.FreeFashionGetAck({ goodsChanges });
    },

    ServerOpenGiftPackLoadReq(_, player) {
      return new pb.ServerOpenGiftPackLoadAck({ infos: [...player.part(giftsOf).packs].map(recordOf) });
    },

    ServerOpenGiftPackBuyReq({ id }, player) {
      const row = findRow('ServerOpenGiftPacks', id);
      const { packs } = player.part(giftsOf);
      if (!row || !isModuleOpen(player, moduleId.serverOpenGiftPack)) throw new Refusal(1, '活动已结束');
      if (packs.has(id)) throw new Refusal(1, '该礼包已购买');
      const goodsChanges = player.trade({ costs: [row.cost![0]!], gains: row.reward! });
      packs.add(id);
      return new pb.ServerOpenGiftPackBuyAck({ info: recordOf(id), goodsChanges });
    },
  },
};
