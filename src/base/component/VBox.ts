import { type Axes, LineBox } from './LineBox';

const axes: Axes = {
  along: 'y',
  across: 'x',
  length: 'height',
  breadth: 'width',
  lengthScale: 'scaleY',
  breadthScale: 'scaleX',
};

/** Children one below the other; `align` is "left", "center" or "right". */
export class VBox extends LineBox {
  protected get axes(): Axes {
    return axes;
  }
}
