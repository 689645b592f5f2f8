import { DisplayNode, NodeEvent, stage } from '#engine';
import { MapEffectLayer } from '../../scene/map/MapEffectLayer';
import { MapResource } from '../../scene/map/MapResource';
import { SkyLayer } from '../../scene/map/SkyLayer';
import { type Size, TileKind, TileLayer } from '../../scene/map/TileLayer';

/** Beyond the edge of the view, in map pixels; by default as far as a marker may reach. */
const markerReach = 150;

/**
 * A map of its own outside any battle, under a camera that stays inside of it. What stands on it belongs into
 * `_mapEffect` and may be tapped; what floats over it belongs into `sky`.
 */
export class MapBoard extends DisplayNode {
  readonly mapRes: MapResource;
  readonly _mapEffect: MapEffectLayer;
  readonly sky: SkyLayer;
  /** Size of the map. */
  maxX = 0;
  maxY = 0;
  protected _centerX = 0;
  protected _centerY = 0;
  private readonly tiles: TileLayer;
  private stageSize: Readonly<Size> = stage;
  private mapId = 0;

  /** `centersSmallMap`: one that is smaller than the view stands in its middle. */
  constructor(
    basePath: string,
    private readonly centersSmallMap = false,
  ) {
    super();
    this.mapRes = new MapResource(basePath);
    this.tiles = this.addChild(new TileLayer(this.mapRes, TileKind.GROUND));
    this._mapEffect = this.addChild(new MapEffectLayer(this.mapRes));
    this.sky = this.addChild(new SkyLayer(this.mapRes));
    for (const node of [this, this._mapEffect]) node.mouseEnabled = node.mouseThrough = true;
    this.renderGroup = true;
    stage.on(NodeEvent.RESIZE, this, this.onResize);
  }

  /** The point in the middle of the view, which may not be the one that was asked for. */
  get centerX(): number {
    return this._centerX;
  }
  get centerY(): number {
    return this._centerY;
  }

  getStageSize(): Readonly<Size> {
    return this.stageSize;
  }
  /** Size of the view in map pixels, where it isn't that of the stage. Takes effect with the next `onResize`. */
  setStageSize(size: Readonly<Size>): void {
    this.stageSize = size;
  }

  /** Answers false when another map was asked for, or the board cleared, meanwhile; rejects without a map. */
  async load(mapId: number): Promise<boolean> {
    if (mapId === this.mapId) return true;
    this.clearLayers();
    if (!(await this.mapRes.preload(mapId)) || this.destroyed) return false;
    // Whoever else waited for it finds it shown.
    if (mapId === this.mapId) return true;
    this.mapId = mapId;
    this.maxX = this.width = this.mapRes.width;
    this.maxY = this.height = this.mapRes.height;
    this.tiles.createTileItemList(this.stageSize);
    this._mapEffect.createMapItemList();
    this._mapEffect.resize(this.stageSize);
    this.sky.createSkyItemList(this.stageSize);
    return true;
  }

  /** `force` draws the ground anew even where the view does not move. */
  centerTo(x: number, y: number, force = false): void {
    const { width, height } = this.stageSize;
    const left = this.limit(x - width / 2, this.maxX - width);
    const top = this.limit(y - height / 2, this.maxY - height);
    this._centerX = left + width / 2;
    this._centerY = top + height / 2;
    this.showView(left, top, force);
  }

  onResize(): void {
    if (!this.mapId) return;
    this.tiles.resize(this.stageSize);
    this._mapEffect.resize(this.stageSize);
    this.sky.resize(this.stageSize);
    this.centerTo(this._centerX, this._centerY, true);
  }

  /** Whether a point of the map, or something around it, can be seen. */
  isInView(x: number, y: number, reach = markerReach): boolean {
    const { width, height } = this.stageSize;
    const fromLeft = x + this.x;
    const fromTop = y + this.y;
    return fromLeft >= -reach && fromLeft < width + reach && fromTop >= -reach && fromTop < height + reach;
  }

  /** Gives back the map's files and listens no more. What others have put on the board stays theirs. */
  clear(): void {
    this.clearLayers();
    stage.offOwner(this);
  }

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    this.clear();
    super.destroy(destroyChildren);
  }

  /** The view has moved: markers outside of it may be hidden. */
  protected viewChanged(): void {}

  /** The view's upper left corner, which may lie beyond the map. */
  protected showView(left: number, top: number, force = false): void {
    this.x = -left;
    this.y = -top;
    this.tiles.setOffset(Math.max(0, left), Math.max(0, top), force);
    this._mapEffect.setOffset(left, top, force);
    this.sky.setOffset(left, top, force);
    this.viewChanged();
  }

  /** `room` is what the map has over the view: less than nothing for a small one. */
  private limit(edge: number, room: number): number {
    if (room < 0 && this.centersSmallMap) return room / 2;
    return Math.max(Math.min(0, room), Math.min(Math.floor(edge), Math.max(0, room)));
  }

  private clearLayers(): void {
    this.mapId = 0;
    this._mapEffect.clear();
    this.sky.clear();
    // Before the files: tiles give back what they hold.
    this.tiles.clear();
    this.mapRes.clear();
  }
}
