/*
 * Shows a prize wheel, sells draws on it and exchanges goods by table row. A paid request finds
 * its price by the number of draws, spins once per draw on the player's clock, then settles cost,
 * prizes and points in one trade. The prizes are noted after that trade, and praised in a later
 * turn of the event loop.
 */
import { pb } from '#pb';
import { wheelChances, wheelPreview, wheelPrizes } from '../../tables/content/growth/wheel';
import { gameConf } from '../../tables/content/settings/gameConf';
import { findRow } from '../../tables/lookup';
import type { Clock } from '../clock';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import { stacksIn } from '../stacks';
import { noteDraws, pointsFor, praise } from './draws';

/** Each draw takes one item. */
const prices = stacksIn(gameConf.turnTableItemId);

/** The field on which the light stops. */
function spin(clock: Clock): number {
  // The grade is drawn by weight before a field is picked from those bearing it, so adding fields
  // of a grade doesn't make that grade likelier.
  const [grade] = clock.draw([...wheelChances.entries()], ([, chance]) => chance);
  const fields = wheelPrizes.flatMap(([it], index) => (it === grade ? [index] : []));
  return clock.pick(fields);
}

export const wheel: Feature = {
  answers: {
    TurntableLoadReq: () =>
      new pb.TurntableLoadAck({
        rewardPreview: wheelPreview,
        items: wheelPrizes.map(([, [index, count]]) => ({ index, count })),
      }),

    TurntableReq({ times }, player) {
      // A stack's count is also the number of draws it pays for; any `times` without such a stack
      // is refused before a spin.
      const price = prices.find(([, count]) => count === times);
      if (!price) throw new Refusal(1, '次数有误');
      const indexs = Array.from({ length: times }, () => spin(player.clock));
      const prizes = indexs.map((index) => wheelPrizes[index]![1]);
      const goodsChanges = player.trade({
        costs: [price],
        gains: [...prizes, pointsFor(times)],
      });
      noteDraws(player, prizes);
      setImmediate(() => praise(player, prizes));
      return new pb.TurntableAck({ goodsChanges, indexs });
    },

    TurntableExchangeReq({ id }, player) {
      const row = findRow('TurnTableExchanges', id);
      if (!row) throw new Refusal(1, '该商品已下架');
      const goodsChanges = player.trade({ costs: [row.cost!], gains: row.item! });
      return new pb.TurntableExchangeAck({ goodsChanges });
    },
  },
};
