import { codeTextKey, Data } from '#data';
import { formatText } from '#engine';
import type { pb } from '#pb';
import { gameGlobal } from '../../shell/gameGlobal';
import { escapeHtml } from '../../shell/text/html';
import { stripServerPrefix } from '../../shell/text/names';

/** Percent, when no cart tells. */
const usualShare = 10;

const template: Readonly<Record<number, keyof typeof codeTextKey>> = {
  1: 'yabiaojiebao1',
  2: 'yabiaojiebao3',
  3: 'yabiaojiebao2',
  4: 'yabiaojiebao4',
  5: 'yabiaojiebao5',
};

/** HTML for what has happened to the player on the road; empty for an unknown event. */
export function logText({ eventId, param1 }: pb.EscortEvent): string {
  const key = template[eventId];
  return key ? formatText(codeTextKey[key], [escapeHtml(stripServerPrefix(param1)), shareOfARobbery()]) : '';
}

function shareOfARobbery(): number {
  const row = Data.getEscortConf(gameGlobal.manager.escort.myEscortData?.curEscortId ?? 0);
  return row ? Math.floor(row.attenuation / 100) : usualShare;
}
