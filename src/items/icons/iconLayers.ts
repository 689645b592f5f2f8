import { OptimalLayers } from '../../base/component/OptimalLayers';

/** Lists of `BaseIcon` cells: all frames, then all lights, then all pictures. */
export class IconLayers extends OptimalLayers {
  readonly border = this.createLayer();
  readonly effect = this.createLayer();
  readonly icon = this.createLayer();
}

export class ItemIconLayers extends IconLayers {
  readonly compare = this.createLayer();
  readonly label = this.createLayer();
}

export class NewItemIconLayers extends IconLayers {
  readonly label = this.createLayer();
}
