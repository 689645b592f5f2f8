import { BatchableSprite, type Container, Sprite, type Texture } from 'pixi.js';
import { type BatchDrawing, picturePipe } from './PicturePipe';

interface LaterFields {
  _maskEffect: unknown;
  _filterEffect: unknown;
  _localBoundsCacheId: number;
  _localBoundsCacheData: unknown;
}

/**
 * Browsers run code that meets at most four kinds of objects five times as fast as code that meets more, and Pixi's own
 * loops go over everything that is drawn. So there are four kinds: containers, pictures, meshes and vector drawings.
 * Fields that Pixi adds to an object later would make another kind of it; here all have them from the start.
 */
export function evenOut<Drawing extends Container>(drawing: Drawing): Drawing {
  // One by one: what Object.assign adds may turn an object into a slow dictionary.
  const fields = drawing as unknown as LaterFields;
  fields._maskEffect = null;
  fields._filterEffect = null;
  fields._localBoundsCacheId = -1;
  fields._localBoundsCacheData = null;
  return drawing;
}

export class Picture extends Sprite implements BatchDrawing {
  override readonly renderPipeId = picturePipe;
  readonly part = new BatchableSprite();
  readonly fits = true;

  constructor(texture?: Texture, roundPixels = false) {
    super({ texture, roundPixels });
    const { part } = this;
    part.renderable = this;
    part.transform = this.groupTransform;
    part.roundPixels = roundPixels ? 1 : 0;
    evenOut(this);
  }

  updatePart(): void {
    this.part.bounds = this.visualBounds;
    this.part.texture = this.texture;
  }

  /** Filters draw what lies in the bounds: frames of clips are drawn beside their origin, and Pixi counts only their size. */
  protected override updateBounds(): void {
    const { minX, minY, maxX, maxY } = this.visualBounds;
    this._bounds.set(minX, minY, maxX, maxY);
  }
}
