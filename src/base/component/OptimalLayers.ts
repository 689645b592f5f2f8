import { type Box, createLayer, UIComponent } from '#engine';

/**
 * Layers over the cells of a list, one for each kind of part, so that equal parts of all cells are drawn
 * together. A subclass makes them in their drawing order.
 */
export class OptimalLayers extends UIComponent {
  constructor() {
    super();
    this.mouseThrough = true;
    this.left = this.right = this.top = this.bottom = 0;
  }

  protected createLayer(): Box {
    return createLayer(this);
  }
}
