import { pb } from '#pb';
import { itemRow } from '../../tables/lookup';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player } from '../player';

/** Requests of the client's debug console. They work only where the developer has switched them on. */
export const debug: Feature = {
  answers: {
    DebugAddGoodsReq({ id, count }, player) {
      check(player);
      if (!itemRow(id) || count < 1) throw new Refusal(1, '没有这种物品');
      return new pb.DebugAddGoodsAck({ added: player.give([id, count]) });
    },
    SetPropertyReq: (_, player) => check(player),
    CommonDebugReq: (_, player) => check(player),
    AdminUserOpReq: (_, player) => check(player),
  },
};

/** Goods for nothing only on the developer's own machine. */
export function check({ server }: Player): void {
  if (!server.options.debug) throw new Refusal(1, '调试功能未开启');
}
