import { pb } from '#pb';
import { item } from '../../../tables/itemIds';
import { findRow } from '../../../tables/lookup';
import type { Feature } from '../../feature';
import { Refusal } from '../../handlers';
import type { Player } from '../../player';
import { ownGuild } from './guilds';

const boss = findRow('guildBigBosss', 1)!;
const recoverySeconds = 60 * boss.countRecover!;

/** Of a day. While entries are missing, `recoveredAt` is when the last one came back. */
const entriesOf = () => ({ left: Number(boss.enterTimes), bought: 0, recoveredAt: 0 });

function today(player: Player): ReturnType<typeof entriesOf> {
  const { clock } = player;
  const entries = player.part(entriesOf, clock.dayStartSeconds);
  while (entries.recoveredAt && clock.nowSeconds >= entries.recoveredAt + recoverySeconds) {
    entries.left++;
    entries.recoveredAt = isShort(entries) ? entries.recoveredAt + recoverySeconds : 0;
  }
  return entries;
}
const isShort = ({ left }: { left: number }): boolean => left < Number(boss.enterTimes);

export function checkBigBossEntry(player: Player): void {
  ownGuild(player);
  if (today(player).left <= 0) throw new Refusal(1, '挑战次数不足');
}

export function spendBigBossEntry(player: Player): void {
  const entries = today(player);
  entries.left--;
  if (isShort(entries)) entries.recoveredAt ||= player.clock.nowSeconds;
}

export const bigBoss: Feature = {
  answers: {
    LoadGuildBigBossReq(_, player) {
      const { left, bought, recoveredAt } = today(player);
      return new pb.LoadGuildBigBossAck({ lessTimes: left, buyTimes: bought, countRecover: recoveredAt });
    },

    /** Each one costs more than the one before. */
    GuildBigBossBuyEnterCountsReq(_, player) {
      ownGuild(player);
      const entries = today(player);
      const row = findRow('buyCosts', entries.bought + 1);
      if (!row) throw new Refusal(1, '今日购买次数已用完');
      const goodsChanges = player.take([item.ingot, row.cost!]);
      entries.bought++;
      entries.left++;
      return new pb.GuildBigBossBuyEnterCountsAck({
        lessTimes: entries.left,
        buyTimes: entries.bought,
        goodsChanges,
      });
    },
  },
};
