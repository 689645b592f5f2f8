import { Box } from '#engine';
import { ImageView } from '../../../base/component/ImageView';
import { EscortHeadBarLayer } from './EscortHeadBarLayer';
import { mapHeight, mapWidth } from './road';

const edge = 2;

/** The whole road: its picture, an effect that stays in the window, the carts, and what is written above them. */
export class EscortMapView extends Box {
  /** For the effect of the double reward. */
  readonly spAni = new Box();
  readonly cars = new Box();
  readonly heads = new EscortHeadBarLayer();

  constructor() {
    super();
    this.renderGroup = true;
    Object.assign(this, { width: mapWidth, height: mapHeight });
    const road = new ImageView();
    Object.assign(road, { skin: 'escort/img_road.d.png', width: mapWidth, height: mapHeight });
    this.spAni.mouseEnabled = this.cars.mouseEnabled = false;
    for (const layer of [road, this.spAni, this.cars, this.heads]) this.addChild(layer);
    this.moveTo(0);
  }

  moveTo(x: number): void {
    this.x = x;
    this.holdEffect();
  }

  /** While the road moves by itself. */
  holdEffect(): void {
    this.spAni.x = -this.x - edge;
  }
}
