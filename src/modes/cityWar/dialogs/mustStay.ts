import { gameConf } from '#data';
import type { CityWarManager } from '../CityWarManager';

/** Who has just taken or defended his city cannot leave it yet; he is told for how long. */
export function mustStay(manager: CityWarManager): boolean {
  const city = manager.myMineCityInfo;
  if (!city) return false;
  return (
    manager.showOccupationCDTimeMassge(city.occupyAt, Number(gameConf.mineOccupationTime)) ||
    manager.showOccupationCDTimeMassge(city.lastDefenseSuccessAt, Number(gameConf.mineFightCD))
  );
}
