import { type Container, Mesh, MeshGeometry, Sprite, Texture } from 'pixi.js';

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

export class Picture extends Sprite {
  constructor(texture?: Texture, roundPixels = false) {
    super({ texture, roundPixels });
    evenOut(this);
  }

  /** Filters draw what lies in the bounds: frames of clips are drawn beside their origin, and Pixi counts only their size. */
  protected override updateBounds(): void {
    const { minX, minY, maxX, maxY } = this.visualBounds;
    this._bounds.set(minX, minY, maxX, maxY);
  }
}

const corners = 4;
const quadIndices = [0, 1, 2, 0, 2, 3];

/** Several pictures of one sheet in one drawing: they move as if they were one. Changes show after `update`. */
export class PictureMesh extends Mesh<MeshGeometry> {
  /** The whole sheet as one texture. */
  private sheet: Texture | null = null;

  constructor() {
    super({ geometry: createGeometry(1), texture: Texture.EMPTY });
    evenOut(this);
  }

  /** As a sprite would stand there; null leaves the place empty. */
  place(index: number, picture: Texture | null, x = 0, y = 0, width?: number, height?: number): void {
    if (!picture) {
      if (index < this.capacity) this.setPart(index, 0, 0, 0, 0, 0, 0, 0, 0);
      return;
    }
    this.takeSheet(picture);
    const { orig, uvs } = picture;
    const scaleX = (width ?? orig.width) / orig.width;
    const scaleY = (height ?? orig.height) / orig.height;
    const trim = picture.trim ?? { x: 0, y: 0, width: orig.width, height: orig.height };
    const left = x + trim.x * scaleX;
    const top = y + trim.y * scaleY;
    const right = left + trim.width * scaleX;
    const bottom = top + trim.height * scaleY;
    this.setPart(index, left, top, right, bottom, uvs.x0, uvs.y0, uvs.x2, uvs.y2);
  }

  /** Empties the places from `count` on. */
  cut(count: number): void {
    this.geometry.positions.fill(0, count * corners * 2);
  }

  update(): void {
    this.geometry.getBuffer('aPosition').update();
  }

  takeSheet({ source }: Texture): void {
    const before = this.sheet;
    if (before?.source === source) return;
    this.texture = this.sheet = new Texture({ source });
    before?.destroy();
  }

  /** Draws the part of the sheet from u0, v0 to u1, v1 into this rectangle. */
  setPart(
    index: number,
    left: number,
    top: number,
    right: number,
    bottom: number,
    u0: number,
    v0: number,
    u1: number,
    v1: number,
  ): void {
    if (index >= this.capacity) this.grow(index + 1);
    const { positions, uvs } = this.geometry;
    const start = index * corners * 2;
    positions.set([left, top, right, top, right, bottom, left, bottom], start);
    uvs.set([u0, v0, u1, v0, u1, v1, u0, v1], start);
  }

  override destroy(): void {
    if (this.destroyed) return;
    const { geometry } = this;
    super.destroy();
    geometry.destroy(true);
    this.sheet?.destroy();
  }

  private get capacity(): number {
    return this.geometry.positions.length / (corners * 2);
  }

  /** Never shrinks, for another number of corners makes the whole scene be sorted anew. */
  private grow(count: number): void {
    const { geometry } = this;
    const larger = createGeometry(count);
    larger.positions.set(geometry.positions);
    larger.uvs.set(geometry.uvs);
    this.geometry = larger;
    geometry.destroy(true);
  }
}

function createGeometry(count: number): MeshGeometry {
  const geometry = new MeshGeometry({
    positions: new Float32Array(count * corners * 2),
    uvs: new Float32Array(count * corners * 2),
    indices: Uint32Array.from({ length: count * quadIndices.length }, (_, index) => {
      const quad = Math.floor(index / quadIndices.length);
      return quad * corners + quadIndices[index % quadIndices.length]!;
    }),
  });
  geometry.batchMode = 'batch';
  return geometry;
}
