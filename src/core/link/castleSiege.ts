import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { siegeTimes } from '../../shell/time/siegeTimes';

const worldFight = 38;

/** The siege while it lasts, else what it brings. */
export function openCastleSiege(): unknown {
  const { guild } = gameGlobal.manager;
  if (!guild.isShowCorvaskEntrance()) return undefined;
  if (!siegeTimes()?.isOn) return guild.showCorvaskReward();
  return isInWorld() ? guild.showFight() : queueMessage('请先返回主城');
}

/** In the city or the field, or on a map that one looks at from there. */
export function isInWorld(): boolean {
  const battle = gameGlobal.curBattle;
  return !battle || battle.fightType === worldFight;
}
