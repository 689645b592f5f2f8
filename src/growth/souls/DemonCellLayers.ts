import { IconLayers } from '../../items/icons/iconLayers';

/** Lists of souls: the parts of all icons, then pictures, numbers and buttons of the cells. */
export class DemonCellLayers extends IconLayers {
  readonly image = this.createLayer();
  readonly label = this.createLayer();
  readonly hold = this.createLayer();
}
