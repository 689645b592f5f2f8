import { Data, msgCodeKey } from '#data';
import type { pb } from '#pb';
import { FightType } from '../../../battle/codes';
import { escapeHtml } from '../../../shell/text/html';
import { CityAttackType } from '../cityWarCodes';

const fieldAttack = 9;
const reported: readonly number[] = [fieldAttack, FightType.CITY_WAR, FightType.MINE_FIGHT];
const keys = {
  won: { robbery: 'COMBATREPORT1', siege: 'COMBATREPORT2' },
  lost: { robbery: 'COMBATREPORT3', siege: 'COMBATREPORT4' },
} as const;

/** Who came for the player's city, and with what he left, as rich text; nothing for fights of other kinds. */
export function describeAttack(
  { fightType, subType, isWin, enemyName }: pb.CityBattleReport,
  loss: string,
): string {
  if (!reported.includes(fightType)) return '';
  const key = keys[isWin ? 'won' : 'lost'][subType === CityAttackType.rob ? 'robbery' : 'siege'];
  const words = [escapeHtml(enemyName), loss];
  return (Data.getMsg(Number(msgCodeKey[key]))?.text ?? '').replace(/%s/g, () => words.shift() ?? '');
}
