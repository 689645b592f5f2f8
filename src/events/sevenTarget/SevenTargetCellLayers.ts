/*
 * Creates five layers in field order, so moving a field changes the order of creation.
 */
import { OptimalLayers } from '../../base/component/OptimalLayers';

export class SevenTargetCellLayers extends OptimalLayers {
  readonly border = this.createLayer();
  readonly effect = this.createLayer();
  readonly icon = this.createLayer();
  readonly label = this.createLayer();
  readonly comWgt = this.createLayer();
}
