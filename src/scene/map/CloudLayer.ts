import { DisplayNode, ImageBase, type Point, Tween } from '#engine';
import { mapEffectImagePath } from './mapEffects';

const clouds: readonly Point[] = [
  { x: 1000, y: 800 },
  { x: 1200, y: 1890 },
  { x: 1850, y: 1100 },
  { x: 2400, y: 2080 },
];
const cloudScale = 5;
/** How far beyond the map's edges the layer drifts, in pixels. */
const margin = 1800;
const msPerPixel = 100;

/** Four clouds that drift to the right together and come back from the left. */
export class CloudLayer extends DisplayNode {
  constructor(
    private readonly mapWidth: number,
    _mapHeight: number,
  ) {
    super();
    for (const place of clouds) {
      const cloud = this.addChild(new ImageBase(mapEffectImagePath('10006')));
      Object.assign(cloud, place, { scaleX: cloudScale, scaleY: cloudScale });
    }
    this.drift(mapWidth + margin - clouds.at(-1)!.x);
  }

  clear(): void {
    this.destroy();
  }

  private drift(length: number): void {
    Tween.to<CloudLayer>(this, { x: this.mapWidth + margin }, length * msPerPixel, {
      complete: () => {
        this.x = -margin;
        this.drift(this.mapWidth);
      },
    });
  }
}
