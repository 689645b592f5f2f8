/*
 * Shows one ground tile at a time and can be reused for another: a change of column or row moves
 * its reference in the resource, puts up the overview's slice and requests the real picture.
 */
import { ImageBase } from '#engine';
import type { MapResource } from './MapResource';

const nowhere = -1;

/** A piece of the ground: the overview's slice until its own picture has come. */
export class MapTile extends ImageBase {
  /** Nothing is on its way. */
  isShow = true;
  private column = nowhere;
  private row = nowhere;

  constructor(private readonly resource: MapResource) {
    super();
  }

  setCenterPos(x: number, y: number): void {
    this.x = x;
    this.y = y;
    this.visible = true;
  }

  update(column: number, row: number, force: boolean): void {
    if (!force && column === this.column && row === this.row) return;
    this.resource.delReference(this.column, this.row);
    this.column = column;
    this.row = row;
    // Held while the picture loads; without a user, `clearUnusedTile` would cancel the transfer
    // and answer null.
    this.resource.addReference(column, row);
    if (force) this.setTexture(null);
    this.refresh();
  }

  updateFrame(): void {}

  clear(): void {
    this.resource.delReference(this.column, this.row);
    this.column = this.row = nowhere;
    this.isShow = true;
    this.setTexture(null);
    this.removeSelf();
  }

  private refresh(): void {
    const { resource, column, row } = this;
    this.width = resource.tileWidth;
    this.height = resource.tileHeight;
    // With 3 tiles across, columns 0 to 2 count; -1 or 3 stays empty and waits for nothing.
    const isOnMap = column >= 0 && row >= 0 && column < resource.maxTileRow && row < resource.maxTileCol;
    this.isShow = !isOnMap;
    if (!isOnMap) {
      this.setTexture(null);
      return;
    }
    this.setTexture(resource.getMiniTile(column, row) ?? null);
    resource.getTile(column, row, (tile) => {
      // A late answer for a place this tile has left is dropped; null keeps the slice but still
      // ends the wait.
      if (this.column !== column || this.row !== row) return;
      if (tile) this.setTexture(tile);
      this.isShow = true;
    });
  }
}
