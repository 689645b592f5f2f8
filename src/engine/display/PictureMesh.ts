import {
  type Batch,
  type Batcher,
  type BLEND_MODES,
  type DefaultBatchableMeshElement,
  type Matrix,
  Texture,
  ViewContainer,
} from 'pixi.js';
import { type BatchDrawing, picturePipe } from './PicturePipe';
import { evenOut } from './pictures';

const corners = 4;
const quadIndices = [0, 1, 2, 0, 2, 3];

/** Several pictures of one sheet in one drawing: they move as if they were one. Changes show after `update`. */
export class PictureMesh extends ViewContainer implements BatchDrawing {
  override readonly renderPipeId = picturePipe;
  readonly batched = true;
  readonly part: MeshPart;
  /** The whole sheet as one texture. */
  private sheet: Texture | null = null;

  constructor() {
    super({});
    this.part = new MeshPart(this);
    evenOut(this);
    this.onViewUpdate();
  }

  get texture(): Texture {
    return this.part.texture;
  }
  /** Pairs of places on the sheet, one for each point. */
  get uvs(): Float32Array {
    return this.part.uvs;
  }
  get positions(): Float32Array {
    return this.part.positions;
  }

  get fits(): boolean {
    const { positions, indices, attributeSize, indexSize } = this.part;
    return positions.length === attributeSize * 2 && indices.length === indexSize;
  }

  updatePart(): void {
    const { part } = this;
    part.attributeSize = part.positions.length / 2;
    part.indexSize = part.indices.length;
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
    this.positions.fill(0, count * corners * 2);
  }

  update(): void {
    this.onViewUpdate();
  }

  takeSheet({ source }: Texture): void {
    const before = this.sheet;
    if (before?.source === source) return;
    this.part.texture = this.sheet = new Texture({ source });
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
    const { positions, uvs } = this.part;
    const start = index * corners * 2;
    positions.set([left, top, right, top, right, bottom, left, bottom], start);
    uvs.set([u0, v0, u1, v0, u1, v1, u0, v1], start);
  }

  /** Triangles of a picture instead of upright pieces; `uvs` are shares of the picture. */
  setShape(picture: Texture, uvs: Float32Array, indices: Uint32Array): void {
    const { part } = this;
    const { textureMatrix } = picture;
    part.texture = picture;
    part.indices = indices;
    part.uvs = textureMatrix.isSimple ? uvs : textureMatrix.multiplyUvs(uvs, new Float32Array(uvs.length));
  }

  /** Where the points of the shape are; the array may be shared. */
  moveShape(positions: Float32Array): void {
    this.part.positions = positions;
    this.onViewUpdate();
  }

  override destroy(): void {
    if (this.destroyed) return;
    super.destroy();
    this.sheet?.destroy();
  }

  protected override updateBounds(): void {
    const { positions } = this.part;
    this._bounds.clear();
    this._bounds.addVertexData(positions, 0, positions.length);
  }

  private get capacity(): number {
    return this.part.positions.length / (corners * 2);
  }

  /** Never shrinks, for another number of corners makes the whole scene be sorted anew. */
  private grow(count: number): void {
    const { part } = this;
    const { positions, uvs } = part;
    part.positions = new Float32Array(count * corners * 2);
    part.positions.set(positions);
    part.uvs = new Float32Array(count * corners * 2);
    part.uvs.set(uvs);
    part.indices = Uint32Array.from({ length: count * quadIndices.length }, (_, index) => {
      const quad = Math.floor(index / quadIndices.length);
      return quad * corners + quadIndices[index % quadIndices.length]!;
    });
  }
}

/** What Pixi's batches read of a mesh: plain fields, for they do so for everything that moves, in every frame. */
class MeshPart implements DefaultBatchableMeshElement {
  readonly batcherName = 'default';
  readonly topology = 'triangle-list';
  readonly packAsQuad = false;
  readonly indexOffset = 0;
  readonly attributeOffset = 0;
  readonly roundPixels = 0;
  readonly transform: Matrix;
  texture = Texture.EMPTY;
  /** Room for one picture from the start: a batch without any corners makes Pixi draw all that its buffers hold. */
  positions: Float32Array = new Float32Array(corners * 2);
  uvs: Float32Array = new Float32Array(corners * 2);
  indices: Uint32Array = Uint32Array.from(quadIndices);
  /** Numbers of points and indices that have their place in the batch. */
  attributeSize = 0;
  indexSize = 0;
  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  _batcher: Batcher = null!;
  _batch: Batch = null!;

  constructor(private readonly mesh: PictureMesh) {
    this.transform = mesh.groupTransform;
  }

  get color(): number {
    return this.mesh.groupColorAlpha;
  }
  get blendMode(): BLEND_MODES {
    return this.mesh.groupBlendMode;
  }
}
