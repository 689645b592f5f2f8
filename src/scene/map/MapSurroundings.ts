import { DisplayNode, ImageBase, type Texture } from '#engine';
import type { Size } from './TileLayer';

/** How far the view may reach beyond the map, in pixels: more than half of the longest screen. */
const reach = 1024;
const darkness = 0.6;

/** What lies beyond the edges of a map: it goes on there as its own mirror image, in the dark. */
export class MapSurroundings extends ImageBase {
  /** Lies over the ground, for the last tiles reach beyond the edges, too. */
  readonly shade = new DisplayNode();
  private mapSize: Size = { width: 0, height: 0 };

  constructor() {
    super();
    this.mouseEnabled = this.shade.mouseEnabled = false;
    this.x = this.y = -reach;
  }

  /** Without an overview the shade alone shows where the map ends. */
  showAround(overview: Texture | null, { width, height }: Size): void {
    this.mapSize = { width, height };
    this.size(width + 2 * reach, height + 2 * reach);
    if (overview) {
      const scaleX = overview.width / width;
      const scaleY = overview.height / height;
      const [left, top] = [-reach * scaleX, -reach * scaleY];
      this.setTexture(overview.cut(left, top, this.width * scaleX, this.height * scaleY, overview.url));
    }
    const { graphics } = this.shade;
    graphics.clear();
    for (const y of [-reach, height]) graphics.rect(-reach, y, this.width, reach, '#000000', darkness);
    for (const x of [-reach, width]) graphics.rect(x, 0, reach, height, '#000000', darkness);
  }

  /** Under a view that is full of ground it would only be drawn over. */
  setOffset(left: number, top: number, view: Size): void {
    const { width, height } = this.mapSize;
    this.visible = left < 0 || top < 0 || left + view.width > width || top + view.height > height;
    this.shade.visible = this.visible;
  }
}
