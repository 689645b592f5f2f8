import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { siegeTimes } from '../../shell/time/siegeTimes';
import { TimeUtil } from '../../shell/time/TimeUtil';

/** Guilds fight for the castle: into the fight while it lasts, before that to what it brings. */
export function enterCastle(): void {
  const { guild, fight } = gameGlobal.manager;
  const times = siegeTimes();
  if (times?.isOn) fight.tryEnterGuildFightBattle();
  else if (!guild.isShowCorvaskEntrance()) queueMessage(guild.getCorvaskShowTip());
  else if (times && times.start <= TimeUtil.getDayEndTime()) void guild.showCorvaskReward();
  else queueMessage('Corvask战已经结束');
}
