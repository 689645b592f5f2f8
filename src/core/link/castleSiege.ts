import { Data } from '#data';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { serverTime } from '../../shell/time/serverTime';
import { TimeUtil } from '../../shell/time/TimeUtil';
import { MS_PER_MINUTE } from '../../shell/time/units';
import { isUnbuilt } from '../unbuiltManager';
import { tellNotBuilt } from './openScreen';

const siege = 1;
const mainCityFight = 38;

/** The siege while it lasts, else what it brings. */
export function openCastleSiege(): unknown {
  const { guild } = gameGlobal.manager;
  if (isUnbuilt(guild)) return tellNotBuilt();
  if (!guild.isShowCorvaskEntrance()) return undefined;
  if (!isSiegeOn()) return guild.showCorvaskReward();
  const { fightType } = (gameGlobal.curBattle ?? {}) as { fightType?: number };
  return fightType === mainCityFight ? guild.showFight() : queueMessage('请先返回主城');
}

function isSiegeOn(): boolean {
  const { startAts: [start] = [], duration = 0 } = Data.getGuildFight(siege) ?? {};
  if (!start) return false;
  const elapsed = serverTime() - TimeUtil.getTimeByHmsTime(serverTime(), start).getTime();
  return elapsed >= 0 && elapsed < duration * MS_PER_MINUTE;
}
