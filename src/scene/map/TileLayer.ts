/*
 * Shows a grid of tiles just large enough for the view, either of the ground or of glints.
 * createTileItemList fits the number of tiles to the view; setOffset then works out which cell
 * lies in the upper left corner and hands out new cells when that one changes. Tiles are thus
 * reused while the view moves, and go when the grid shrinks or is cleared. Glints also run on a
 * timer, from createTileItemList until clear.
 */
import { DisplayNode, timers } from '#engine';
import { BlinkEffectTile } from './BlinkEffectTile';
import type { MapResource } from './MapResource';
import { MapTile } from './MapTile';

export interface Size {
  width: number;
  height: number;
}

interface Tile extends DisplayNode {
  setCenterPos(x: number, y: number): void;
  update(column: number, row: number, force: boolean): void;
  updateFrame(): void;
  clear(): void;
}

/** What the tiles of a layer are: pieces of the ground, or ambient glints, one for each cell. */
export const TileKind = { GROUND: 1, BLINKING: 2 } as const;
export type TileKind = (typeof TileKind)[keyof typeof TileKind];

const glintIntervalMs = 1000 / 30;

/** Covers the view with just enough tiles and points them anew when the view moves. */
export class TileLayer extends DisplayNode {
  /** The map pixel in the view's upper left corner. */
  offsetX = -1;
  offsetY = -1;
  private tileWidth = 50;
  private tileHeight = 50;
  /**
   * NaN equals nothing, so the first comparison in setOffset finds a new cell whatever the
   * position.
   */
  private firstColumn = Number.NaN;
  private firstRow = Number.NaN;
  private columns: Tile[][] = [];

  constructor(
    private readonly resource: MapResource,
    readonly type: TileKind,
  ) {
    super();
    this.mouseEnabled = false;
    this.renderGroup = true;
  }

  /** For a map that has just been loaded, and for a new size of the view. */
  createTileItemList({ width, height }: Size): void {
    const { resource } = this;
    const isGround = this.type === TileKind.GROUND;
    this.tileWidth = isGround ? resource.tileWidth : resource.cellWidth;
    this.tileHeight = isGround ? resource.tileHeight : resource.cellHeight;
    // One more than fits, because the view seldom begins at the edge of a tile: 720 pixels hold 10
    // tiles of 72, but from offset 30 an eleventh shows at the right.
    const columns = Math.ceil(width / this.tileWidth) + 1;
    const rows = Math.ceil(height / this.tileHeight) + 1;
    for (const column of this.columns.splice(columns)) clearTiles(column);
    for (let c = 0; c < columns; c++) {
      const column = (this.columns[c] ??= []);
      clearTiles(column.splice(rows));
      while (column.length < rows) {
        column.push(this.addChild(isGround ? new MapTile(resource) : new BlinkEffectTile()));
      }
    }
    // Forced, since the offset is the one already stored: without it setOffset would return early
    // and leave new tiles without a cell.
    this.setOffset(this.offsetX, this.offsetY, true);
    if (!isGround) timers.loop(glintIntervalMs, this, this.updateFrames);
  }

  resize(view: Size): void {
    this.createTileItemList(view);
  }

  setOffset(x: number, y: number, force = false): void {
    if (x === this.offsetX && y === this.offsetY && !force) return;
    this.offsetX = Math.floor(x);
    this.offsetY = Math.floor(y);
    const column = Math.floor(x / this.tileWidth);
    const row = Math.floor(y / this.tileHeight);
    // With tiles 72 pixels wide, a move from 70 to 75 goes from column 0 to 1 and points all tiles
    // anew; one from 75 to 80 changes nothing here.
    if (force || column !== this.firstColumn || row !== this.firstRow) this.pointTiles(column, row, force);
    this.resource.clearUnusedTile();
  }

  /** No piece of the ground waits for its picture. */
  get isAllShow(): boolean {
    // Glints count as shown, and so does a layer without tiles.
    return this.columns.every((column) => column.every((tile) => !(tile instanceof MapTile) || tile.isShow));
  }

  clear(): void {
    for (const column of this.columns.splice(0)) clearTiles(column);
    this.resource.clearUnusedTile();
    timers.clear(this, this.updateFrames);
  }

  private pointTiles(firstColumn: number, firstRow: number, force: boolean): void {
    this.firstColumn = firstColumn;
    this.firstRow = firstRow;
    for (let c = 0; c < this.columns.length; c++) {
      const tiles = this.columns[c]!;
      const column = firstColumn + c;
      for (let r = 0; r < tiles.length; r++) {
        const row = firstRow + r;
        // Map pixels, not view pixels: column 3 of 72-pixel tiles lies at 216 wherever the view
        // is.
        tiles[r]!.setCenterPos(column * this.tileWidth, row * this.tileHeight);
        tiles[r]!.update(column, row, force);
      }
    }
  }

  private updateFrames(): void {
    for (const column of this.columns) for (const tile of column) tile.updateFrame();
  }
}

function clearTiles(tiles: readonly Tile[]): void {
  for (const tile of tiles) {
    tile.clear();
    tile.destroy();
  }
}
