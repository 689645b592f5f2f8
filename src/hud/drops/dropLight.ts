import { type Data, gameConf } from '#data';
import { parseKeyValuePairs } from '../../shell/text/parseLists';

const EQUIPMENT = 1;

/** Number of the light that shines over an item of that quality; 0 for none. */
export function dropLight({ type, color }: Data.Item): number {
  const setting = type === EQUIPMENT ? gameConf.equipmentDropEffect : gameConf.itemDropEffect;
  return Number(parseKeyValuePairs(String(setting ?? ''))[color] ?? 0);
}
