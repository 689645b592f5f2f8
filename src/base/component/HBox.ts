import { type Axes, LineBox } from './LineBox';

const axes: Axes = {
  along: 'x',
  across: 'y',
  length: 'width',
  breadth: 'height',
  lengthScale: 'scaleX',
  breadthScale: 'scaleY',
};

/** Children side by side; `align` is "top", "middle" or "bottom". */
export class HBox extends LineBox {
  protected get axes(): Axes {
    return axes;
  }
}
