import { DisplayNode, stage } from '#engine';
import { ClipPlayer } from '../../base/animation/ClipPlayer';
import { CELL_HEIGHT, CELL_WIDTH } from './cells';
import { MapItemView } from './MapItemView';
import type { MapResource } from './MapResource';
import { mapEffectClipPath } from './mapEffects';
import { SkyEffect } from './mapFile';
import { RoadPointLayer } from './RoadPointLayer';
import type { Size } from './TileLayer';

/** From the corner of the cell, in pixels. */
const flagOffset = 23;
/** Pixels that the view moves before anybody looks again which decorations it reaches. */
const margin = 64;

/** What lies right on the ground: decorations, the walking trail and the flag where the player wants to go. */
export class MapEffectLayer extends DisplayNode {
  private readonly itemLayer = new DisplayNode();
  private items: MapItemView[] = [];
  private trail: RoadPointLayer | null = null;
  private moveFlag: ClipPlayer | null = null;
  private offsetX = 0;
  private offsetY = 0;
  /** In map pixels. */
  private viewSize: Readonly<Size> = stage;

  constructor(private readonly resource: MapResource) {
    super();
    this.mouseEnabled = false;
    this.addChild(this.itemLayer);
  }

  /** For the map that has just been loaded. */
  createMapItemList(): void {
    if (this.resource.skyEffects.includes(SkyEffect.TRAIL)) {
      this.trail = this.addChild(new RoadPointLayer(mapEffectClipPath('10007')));
    }
    this.items = this.resource.mapItems.map((item) => this.itemLayer.addChild(new MapItemView(item)));
    this.hideFarItems();
  }

  resize(viewSize: Readonly<Size> = stage): void {
    this.viewSize = viewSize;
    this.hideFarItems();
  }

  setOffset(x: number, y: number, force = false): void {
    const isNear = Math.abs(x - this.offsetX) < margin && Math.abs(y - this.offsetY) < margin;
    if (isNear && !force) return;
    this.offsetX = x;
    this.offsetY = y;
    this.hideFarItems();
  }

  /** A figure of the own side walks; the position is that of the figure. */
  setRoadPoint(x: number, y: number): void {
    this.trail?.setRoadPoint(x, y);
  }

  showMoveFlag(cellX: number, cellY: number): void {
    this.moveFlag ??= this.createFlag();
    this.moveFlag.x = Math.floor(cellX * CELL_WIDTH + flagOffset);
    this.moveFlag.y = Math.floor(cellY * CELL_HEIGHT + flagOffset);
    this.moveFlag.visible = true;
  }

  unshowMoveFlag(): void {
    if (this.moveFlag) this.moveFlag.visible = false;
  }

  /** Children that others have added stay. */
  clear(): void {
    for (const item of this.items.splice(0)) item.clear();
    this.trail?.clear();
    this.trail = null;
    this.moveFlag?.destroy();
    this.moveFlag = null;
  }

  private hideFarItems(): void {
    const left = this.offsetX - margin;
    const top = this.offsetY - margin;
    const width = this.viewSize.width + 2 * margin;
    const height = this.viewSize.height + 2 * margin;
    for (const item of this.items) item.visible = item.reaches(left, top, width, height);
  }

  private createFlag(): ClipPlayer {
    const flag = this.addChild(new ClipPlayer());
    flag.clipSource = mapEffectClipPath('click_backgroud');
    flag.play();
    return flag;
  }
}
