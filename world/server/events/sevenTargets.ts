/*
 * Rewards targets that are ordered in chains, during the server's first days. A claim needs an
 * open chain and every target up to the claimed one met, and the id is recorded once the goods are
 * given. When the days are over, `newDay` sends the remaining rewards and marks them in the same
 * set.
 */
import { pb } from '#pb';
import { idsOf } from '../../tables/build';
import { gameConf } from '../../tables/content/settings/gameConf';
import { findRow } from '../../tables/lookup';
import { serverDay } from '../core/serverList';
import type { Feature } from '../feature';
import { Refusal } from '../handlers';
import type { Player } from '../player';
import { sendForgotten } from '../social/mail';
import { meets } from './meets';

const claimedOf = (): Set<number> => new Set();
/** Ids count a chain's targets from 1. */
const idsInChain = 100;

/** A target counts once all before it are met. */
function isMet(player: Player, id: number): boolean {
  // Id 203 is chain 2, target 3: the list becomes 201, 202, 203, and all three must be met.
  const chain = Math.floor(id / idsInChain);
  const ids = Array.from({ length: id % idsInChain }, (_, i) => chain * idsInChain + i + 1);
  return ids.every((it) => meets(player, findRow('SevenTargetContents', it)?.targetContent));
}

/** Whatever could be claimed on the last day. */
function payForgotten(player: Player): void {
  const claimed = player.part(claimedOf);
  const ids = idsOf('SevenTargetContents').filter((id) => !claimed.has(id) && isMet(player, id));
  for (const id of ids) claimed.add(id);
  const goods = ids.flatMap((id) => findRow('SevenTargetContents', id)!.rewards!);
  sendForgotten(player, '七日目标', goods);
}

export const sevenTargets: Feature = {
  newDay(player) {
    // If `sevenTarget` is 7, claims pass through day 7 and the rest is paid on day 8.
    if (serverDay(player) === gameConf.sevenTarget + 1) payForgotten(player);
  },

  answers: {
    SevenTargetLoadReq: (_, player) => new pb.SevenTargetLoadAck({ ids: [...player.part(claimedOf)] }),

    SevenTargetGetRewardReq({ id }, player) {
      const row = findRow('SevenTargetContents', id);
      // The chain's own row tells when it opens; for id 203 that is row 2.
      const chain = findRow('SevenTargets', Math.floor(id / idsInChain));
      const claimed = player.part(claimedOf);
      if (!row || !chain || serverDay(player) > gameConf.sevenTarget) throw new Refusal(1, '活动已结束');
      if (claimed.has(id)) throw new Refusal(1, '奖励已领取');
      if (!meets(player, chain.openTime) || !isMet(player, id)) throw new Refusal(1, '未完成条件，无法领取');
      const goodsChanges = player.give(...row.rewards!);
      claimed.add(id);
      return new pb.SevenTargetGetRewardAck({ id, goodsChanges });
    },
  },
};
