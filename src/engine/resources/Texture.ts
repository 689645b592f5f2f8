import { ImageSource, Texture as PixiTexture, Rectangle } from 'pixi.js';

let nextId = 1;

/**
 * A picture, or a region of one. Pixi uploads it when it is first drawn, and again when it was freed in
 * between, so a cleared texture that somebody still shows does not go blank.
 */
export class Texture {
  readonly id = nextId++;
  destroyed = false;

  static fromImage(image: ImageBitmap | HTMLImageElement | HTMLCanvasElement, url: string): Texture {
    const source = new ImageSource({
      resource: image,
      alphaMode: 'premultiply-alpha-on-upload',
      addressMode: 'clamp-to-edge',
    });
    return new Texture(new PixiTexture({ source }), url);
  }

  /** `offsetX`, `offsetY`: where a frame of a clip is drawn, seen from the clip's origin. */
  constructor(
    readonly source: PixiTexture,
    readonly url: string,
    readonly offsetX = 0,
    readonly offsetY = 0,
  ) {}

  get width(): number {
    return this.source.width;
  }
  get height(): number {
    return this.source.height;
  }

  /** Cuts a region out of this texture, which may be a region itself. */
  cut(x: number, y: number, width: number, height: number, url: string, offsetX = 0, offsetY = 0): Texture {
    const { frame, source } = this.source;
    const region = new Rectangle(frame.x + x, frame.y + y, width, height);
    const place =
      offsetX || offsetY
        ? { orig: new Rectangle(0, 0, width, height), trim: new Rectangle(offsetX, offsetY, width, height) }
        : null;
    return new Texture(new PixiTexture({ source, frame: region, ...place }), url, offsetX, offsetY);
  }

  /** Regions that reach beyond the picture show it mirrored, not its last pixels drawn out. */
  mirrorBeyondEdges(): this {
    this.source.source.addressMode = 'mirror-repeat';
    return this;
  }

  /** Frees the graphics memory; the next drawing uploads the picture again. */
  unload(): void {
    this.source.source.unload();
  }

  destroy(): void {
    this.destroyed = true;
  }
}
