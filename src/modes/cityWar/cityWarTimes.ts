import { Data, gameConf } from '#data';
import { cityWarSceneId } from '../../battle/scenes/CityWarBattle';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';
import { CityType } from './cityWarCodes';

// All times here are seconds, as the server counts them.

/** Place of the scene whose row times the protection of cities that guilds and champions hold. */
const guildScenePlace = 3;
const guildTypes: readonly number[] = [CityType.guild, CityType.champions];

export interface ProtectionTimes {
  /** When the holder bought protection. */
  protectedAt: number;
  occupyAt: number;
  lastDefenseSuccessAt: number;
}

export const nowSeconds = (): number => serverTime() / MS_PER_SECOND;

/** What is left of a span that began at `start`; 0 when it is over. */
export const secondsLeft = (start: number, length: number): number =>
  Math.max(0, start + length - nowSeconds());

/** Of the first protection that still runs; another one may outlast it. */
export function protectionLeft(times: ProtectionTimes, cityType: number): number {
  const { protectedAt, occupyAt, lastDefenseSuccessAt } = times;
  const row = Data.getMineRecover(cityWarSceneId(guildScenePlace));
  const spans = guildTypes.includes(cityType)
    ? [
        [occupyAt, row?.waitAfterChange ?? 0],
        [lastDefenseSuccessAt, row?.waitAfterTimeOut ?? 0],
      ]
    : [
        [protectedAt, Number(gameConf.mineProtectTime)],
        [occupyAt, Number(gameConf.mineOccupationTime)],
        [lastDefenseSuccessAt, Number(gameConf.mineFightCD)],
      ];
  for (const [start, length] of spans) {
    const left = secondsLeft(start!, length!);
    if (left > 0) return left;
  }
  return 0;
}
