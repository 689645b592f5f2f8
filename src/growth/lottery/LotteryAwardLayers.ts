/*
 * Provides the layers that the prize cells share for their parts.
 */
import type { Box } from '#engine';
import { OptimalLayers } from '../../base/component/OptimalLayers';

export class LotteryAwardLayers extends OptimalLayers {
  /**
   * Field initialisers run from top to bottom, so the layers are created in this order, `label`
   * last.
   */
  readonly itemView = this.createLayer();
  readonly effect = this.createLayer();
  readonly icon = this.createLayer();
  readonly label = this.createLayer();

  /** Where icons draw their frames. */
  get border(): Box {
    return this.itemView;
  }
}
