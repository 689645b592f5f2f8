import { Data } from '#data';
import { View } from '../../base/View';

/** Place for the central city of a region. */
export class CityWarMainCityView extends View {
  areaId = 0;
  region: Data.MineRegion | null = null;

  init(areaId: number): void {
    this.areaId = areaId;
    this.region = Data.getMineRegion(areaId);
  }
}
