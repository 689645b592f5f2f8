import { Data } from '#data';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { serverTime } from '../../shell/time/serverTime';
import { TimeUtil } from '../../shell/time/TimeUtil';
import { MS_PER_MINUTE } from '../../shell/time/units';

const siege = 1;

/** Guilds fight for the castle: its fight while it lasts, before that what it brings. */
export function enterCastle(now = serverTime()): void {
  const { guild, fight } = gameGlobal.manager;
  const { startAts: [clock] = [], duration = 0 } = Data.getGuildFight(siege) ?? {};
  if (!guild.isShowCorvaskEntrance() || !clock) {
    queueMessage(guild.getCorvaskShowTip());
    return;
  }
  const start = TimeUtil.getTimeByHmsTime(now, clock).getTime();
  if (now < start) void guild.showCorvaskReward();
  else if (now < start + duration * MS_PER_MINUTE) fight.tryEnterGuildFightBattle();
  else queueMessage('Corvask战已经结束');
}
