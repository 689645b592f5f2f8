/*
 * Ties the parts of the scene together: `loadP` clears the old map, has the inherited resource
 * fetch the new one, then lays out cells, ground, decorations and sky before it sends LOADED.
 * `centerTo` and dragging go through `showView`, which announces the view, stores it negated in
 * `mapX` and `mapY` and passes the offset to the drawn parts; `moveTo` does the same without the
 * announcement. Shakes are kept apart as offsets and added when the node is placed. Scene objects
 * go into layers by their number, and taps are offered to the figures' layer.
 */
import {
  ColorMatrixFilter,
  DisplayNode,
  type Easing,
  NodeEvent,
  type Point,
  type PointerInput,
  type Rectangle,
  reportError,
  stage,
  type Texture,
  Tween,
} from '#engine';
import { gameGlobal } from '../../shell/gameGlobal';
import { SceneLayer, type SceneObj, type SceneStage } from '../types';
import { CELL_HEIGHT, CELL_WIDTH } from './cells';
import { GRAY_COLOR_MATRIX } from './colors';
import { DIR_DX, DIR_DY, type Direction } from './directions';
import { drawCellCenters, drawCells } from './gridOverlay';
import { MapEffectLayer } from './MapEffectLayer';
import { MapSurroundings } from './MapSurroundings';
import { quakeShare, quakeSteps } from './quake';
import { SceneCells } from './SceneCells';
import { SceneLayerNode } from './SceneLayerNode';
import { SkyLayer } from './SkyLayer';
import { type Size, TileKind, TileLayer } from './TileLayer';

/**
 * Name by which the overlay is found again among the children of the ground, so that it is drawn
 * anew instead of added twice.
 */
const gridCenter = 'grid_center';

/**
 * The drawn world of the game: ground, decorations and the layers of scene objects under a camera. It stands at the
 * negated position of the view, so that a camera move changes one matrix.
 */
export class SceneMap extends SceneCells implements SceneStage {
  /** With the map's id and the two configured containers. */
  static readonly LOADED = 'onLoaded';
  /**
   * Comes without arguments, after ground, decorations and sky have taken over the new size.
   */
  static readonly SCENE_RESIZE = 'onSceneResize';
  /** With the new view and the point in its middle, before the view moves; both records are reused. */
  static readonly CHANGE_POS = 'onChangePos';

  /**
   * The map constructed last. `destroy` clears it only if it still points to the map being
   * destroyed, so a successor stays in place.
   */
  static shared: SceneMap | null = null;

  readonly mapName = '';
  /** Figures take taps. */
  isClick = true;
  /** Dragging moves the view. */
  isMove = false;

  /** Negated left and top of the view, without shakes. */
  mapX = 0;
  mapY = 0;
  /**
   * Replaced, not added to, by each update of a shake; when several run, the last one to update
   * decides.
   */
  quakeOffsetX = 0;
  quakeOffsetY = 0;
  /** Shakes that run. */
  quakeQueue = 0;

  /**
   * The view in map pixels as announced by CHANGE_POS. Within this class `showView` alone writes
   * it, so it does not follow a glide.
   */
  readonly mapRect: Rectangle = { x: 0, y: 0, width: 0, height: 0 };
  readonly actorGhostContext = new DisplayNode();

  private readonly surroundings = new MapSurroundings();
  private readonly tileMap = new TileLayer(this.resource, TileKind.GROUND);
  private readonly mapEffects = new MapEffectLayer(this.resource);
  private readonly sky = new SkyLayer(this.resource);
  /**
   * Holds the layers for objects. The map itself and the ground also have layer numbers, but those
   * are answered by `getLayer`.
   */
  private readonly layers = new Map<number, SceneLayerNode>();
  /**
   * This container and the next are handed to listeners of LOADED to be filled, and `clear`
   * empties them.
   */
  private readonly configuredMapEffects = new DisplayNode();
  private readonly configuredScreenEffects = new DisplayNode();

  private readonly mapScale = 1;
  private readonly display: Size = { width: 0, height: 0 };
  private readonly target: Point = { x: 0, y: 0 };
  private readonly changePosArguments = [this.mapRect, this.target];
  /**
   * Promise of the latest request. It stays after the load has ended, so asking again for the map
   * that is held gets the same answer at once.
   */
  private loading: Promise<boolean> | null = null;
  private glide: Tween | null = null;
  /**
   * The finger that drags and where it was last seen.
   */
  private drag: { pointerId: number; x: number; y: number } | null = null;

  constructor() {
    super();
    this.renderGroup = true;
    this.mouseThrough = true;
    this.addChild(this.surroundings);
    this.addChild(this.tileMap);
    this.addChild(this.surroundings.shade);
    this.addChild(this.mapEffects);
    // Added in ascending order, so a higher number is drawn over a lower one.
    for (let number: number = SceneLayer.ITEMS; number <= SceneLayer.TEMPORARY_TITLES; number++) {
      this.layers.set(number, this.addChild(new SceneLayerNode()));
    }
    // The order of these lines is the order of drawing: map effects over the object layers, the
    // sky over them, screen effects on top.
    this.addChild(this.configuredMapEffects);
    this.addChild(this.sky);
    this.addChild(this.configuredScreenEffects);
    this.objectLayer(SceneLayer.ITEMS).addChild(this.actorGhostContext);
    for (const container of [
      this.configuredMapEffects,
      this.configuredScreenEffects,
      this.actorGhostContext,
    ]) {
      container.mouseEnabled = false;
    }
    this.sky.visible = false;
    // An overview that arrives after the map has been laid out would otherwise not reach the
    // background.
    this.resource.onLateOverview = () => this.showSurroundings();

    SceneMap.shared = this;
    this.mouseEnabled = true;
    this.on(NodeEvent.DOWN, this, this.startDrag);
    this.on(NodeEvent.MOVE, this, this.dragView);
    this.on(NodeEvent.UP, this, this.endDrag);
    this.on(NodeEvent.OUT, this, this.endDrag);
    stage.on(NodeEvent.RESIZE, this, this.onResize);
    // Needs the layers made above, since it sets their visibility.
    this.enableTitle(true);
    this.mapEffects.visible = !gameGlobal.manager?.system.systemIgnoreSceneEffect;
  }

  // ---------------------------------------------------------------- layers and scene objects

  getLayer(layer: number): DisplayNode | undefined {
    if (layer === SceneLayer.ROOT) return this;
    return layer === SceneLayer.TILES ? this.tileMap : this.layers.get(layer);
  }

  addSceneObj(object: SceneObj): void {
    // Runs before `layerType` is read, so an object can still choose its layer here. With an
    // unknown number it is told of its arrival but put nowhere.
    object.onAddToScene();
    this.getLayer(object.layerType)?.addChild(object);
  }

  removeSceneObj(object: SceneObj): void {
    // Looked up before the object is told, because its hook may change `layerType`.
    const layer = this.getLayer(object.layerType);
    object.onRemoveFromScene();
    // The hook may already have taken the object out or moved it elsewhere; then it is left alone.
    if (layer && object.parent === layer) layer.removeChild(object);
  }

  sortSceneObj(layer: number): void {
    this.layers.get(layer)?.sortByDepth();
  }

  /** After-images of a figure that walks up lie over the figures, others under them. */
  resetActorGhostIndex(dir: Direction): void {
    const isUpward = dir === 0 || dir === 1 || dir === 7;
    // Adding the node to one layer takes it out of the other.
    this.objectLayer(isUpward ? SceneLayer.EFFECTS : SceneLayer.ITEMS).addChild(this.actorGhostContext);
  }

  /** Takes away all scene objects; the ground stays. */
  clear(): void {
    this.unshowMoveFlag();
    // Goes layer by layer. An object that takes along others from a later layer has removed them
    // by the time that layer's turn comes.
    for (const layer of this.layers.values()) layer.clear();
    this.configuredMapEffects.removeChildren();
    this.configuredScreenEffects.removeChildren();
    // Clearing the layers has taken this node out too, and it must be back for the next map.
    this.objectLayer(SceneLayer.ITEMS).addChild(this.actorGhostContext);
  }

  // ---------------------------------------------------------------- the map

  get mapId(): number {
    return this.resource.mapId;
  }
  /**
   * Writing only starts a load, so reading the id right afterwards does not yet give the new one.
   * There is no promise to hand out, hence errors are reported here.
   */
  set mapId(id: number) {
    this.loadP(id).catch(reportError);
  }
  get mapWidth(): number {
    return this.resource.width;
  }
  get mapHeight(): number {
    return this.resource.height;
  }

  /**
   * Answers true when the map is shown, and false when another one was asked for meanwhile; rejects when it cannot be
   * had. `skyEffects` replace those of the map; `onOverview` runs only for a newly loaded map.
   */
  loadP(
    mapId: number,
    status = 0,
    skyEffects?: readonly number[] | null,
    onOverview?: () => void,
  ): Promise<boolean> {
    if (this.loading && this.resource.holds(mapId, status)) return this.loading;
    // A glide computed for the old map's size must not go on over the new one.
    this.glide?.stop();
    this.clear();
    this.surroundings.setTexture(null);
    this.mapEffects.clear();
    this.sky.clear();
    // Before the resource: tiles that still show the old map would give back references of the new one.
    this.tileMap.clear();
    // A load still under way is not aborted; it finds itself overtaken after its wait and answers
    // false. `load` runs up to its first `await` at once, so the resource has been asked when
    // `loadP` returns.
    this.loading = this.load(mapId, status, skyEffects, onOverview);
    return this.loading;
  }

  getTile(i: number, j: number, callback: (tile: Texture | null) => void): void {
    // Holds the tile during the wait. The reference is given back before the callback runs, so the
    // callback gets no reference along with the picture.
    this.resource.addReference(i, j);
    this.resource.getTile(i, j, (tile) => {
      this.resource.delReference(i, j);
      callback(tile);
    });
  }

  // ---------------------------------------------------------------- camera

  /** Size of the view in map pixels; the record is reused. */
  getDisplayStageInfo(): Size {
    this.display.width = stage.width / this.mapScale;
    this.display.height = stage.height / this.mapScale;
    return this.display;
  }

  /** The view may reach beyond the map. */
  centerTo(x: number, y: number, force = false): void {
    const { width, height } = this.getDisplayStageInfo();
    // Positions name a cell's upper left corner, but the camera aims at the middle of its lower
    // edge. With a view of 720 by 1280, 700,700 gives the foot 736,748 and the view's corner
    // 376,108. NaN and infinite values count as 0.
    const footX = (Number.isFinite(x) ? x : 0) + CELL_WIDTH / 2;
    const footY = (Number.isFinite(y) ? y : 0) + CELL_HEIGHT;
    this.target.x = Math.floor(footX);
    this.target.y = Math.floor(footY);
    this.showView(Math.floor(footX - width / 2), Math.floor(footY - height / 2), force);
  }

  /** Glides to a figure's position, at `speed` pixels a second, and keeps the view inside the map. */
  moveTo(x: number, y: number, ease?: Easing, speed = 800, onDone?: () => void): void {
    const { width, height } = this.getDisplayStageInfo();
    // Taken from where the view is now, so a new glide goes on smoothly from the middle of an old
    // one.
    const startX = this.mapX;
    const startY = this.mapY;
    const distanceX = -limitView(x + CELL_WIDTH / 2, width, this.mapWidth) - startX;
    const distanceY = -limitView(y + CELL_HEIGHT, height, this.mapHeight) - startY;
    // One share from 0 to 1 drives both axes, which makes the path straight and lets both arrive
    // together. The time follows from the length: 720 pixels at a speed of 720 take 1000 ms.
    const way = { share: 0 };
    this.glide?.stop();
    this.glide = Tween.to(way, { share: 1 }, (Math.hypot(distanceX, distanceY) / speed) * 1000, {
      ease,
      update: () => {
        this.setMapXY(startX + distanceX * way.share, startY + distanceY * way.share);
        this.moveLayers(-this.mapX, -this.mapY, false);
      },
      complete: onDone,
    });
  }

  /**
   * Stores the negated view, places the node and works out which cells are in view.
   */
  setMapXY(mapX: number, mapY: number): void {
    this.mapX = mapX;
    this.mapY = mapY;
    this.placeMap();
    const { activeArea, resource, mapWidth, mapHeight } = this;
    // Before a map is loaded its size is 0 and the remainders below would be NaN; the active area
    // then keeps its old values.
    if (!mapWidth || !mapHeight) return;
    const { cellWidth, cellHeight } = resource;
    const { width, height } = this.getDisplayStageInfo();
    // The part of a view that reaches beyond the left or upper edge is cut off here, so the area
    // does not start below 0.
    const left = Math.max(0, -mapX);
    const top = Math.max(0, -mapY);
    activeArea.firstColumn = Math.floor((left % mapWidth) / cellWidth);
    activeArea.firstRow = Math.floor((top % mapHeight) / cellHeight);
    // Ends one column past the last one in view. With cells of 72, a left edge of 100 and a width
    // of 720 the first column is 1 and the last is 1 + ceil(748 / 72) = 12, while the right edge
    // at 820 lies in column 11.
    activeArea.lastColumn = activeArea.firstColumn + Math.ceil((width + (left % cellWidth)) / cellWidth);
    activeArea.lastRow = activeArea.firstRow + Math.ceil((height + (top % cellHeight)) / cellHeight);
  }

  /** Against the direction first. A shake that is not forced waits for nobody: while another runs it is left out. */
  dirEarthQuake(dir: Direction, amplitude = 1, count = 1, stepMs = 30, force = false): void {
    if (this.quakeQueue > 0 && !force) return;
    this.quakeQueue++;
    // The tween runs over the steps of the shake, and `quakeShare` turns its progress into a
    // signed part of the amplitude.
    const shake = { progress: 0 };
    const steps = quakeSteps(count);
    Tween.to(shake, { progress: steps }, steps * stepMs, {
      update: () => {
        const offset = amplitude * quakeShare(shake.progress, count);
        // A direction outside the table gives 0 and so no movement.
        this.quakeOffsetX = offset * (DIR_DX[dir] ?? 0);
        this.quakeOffsetY = offset * (DIR_DY[dir] ?? 0);
        // Starts from `mapX` and `mapY` anew, so a camera move during the shake is kept.
        this.placeMap();
      },
      complete: () => {
        this.quakeQueue--;
      },
    });
  }

  // ---------------------------------------------------------------- looks

  enableMapEffect(on: boolean): void {
    // The move flag and the road point belong to the decorations and disappear with them.
    this.sky.visible = this.mapEffects.visible = on;
  }

  /** Never without the names. */
  enableMedal(on: boolean): void {
    // Reads the current state of the names, so a caller that changes the names has to do that
    // first.
    this.objectLayer(SceneLayer.TITLES).visible = on && this.objectLayer(SceneLayer.NAMES).visible;
  }

  /** Names, titles and HP bars, unless the player hides them. */
  enableTitle(on: boolean): void {
    const system = gameGlobal.manager?.system;
    // Without a manager there are no settings, and both names and bars follow `on`.
    const isShown = on && !system?.systemIgnoreHpBar;
    for (const layer of [SceneLayer.NAMES, SceneLayer.HP_BARS]) this.objectLayer(layer).visible = isShown;
    // Must come after the loop above, since it depends on whether the names are visible.
    this.enableMedal(!system?.systemIgnoreMedal);
  }

  setGray(on: boolean): void {
    this.filters = on ? [createGrayFilter()] : null;
  }

  showMoveFlag(cellX: number, cellY: number): void {
    this.mapEffects.showMoveFlag(cellX, cellY);
  }
  unshowMoveFlag(): void {
    this.mapEffects.unshowMoveFlag();
  }
  touchRoadPoint(x: number, y: number): void {
    this.mapEffects.setRoadPoint(x, y);
  }

  // ---------------------------------------------------------------- taps and drags

  /** Whether one of the figures took the tap. */
  onMapClick({ stageX, stageY }: PointerInput): boolean {
    if (!this.isClick) return false;
    // Takes the map's position into account, so the tap arrives in map pixels, as the objects' own
    // coordinates are.
    const { x, y } = this.globalToLocal({ x: stageX, y: stageY });
    return this.objectLayer(SceneLayer.ACTORS).offerTap(Math.floor(x), Math.floor(y));
  }

  private startDrag({ pointerId, stageX, stageY }: PointerInput): void {
    // The first finger keeps the drag; others are ignored until it is lifted.
    if (this.isMove && !this.drag) this.drag = { pointerId, x: stageX, y: stageY };
  }

  private dragView({ pointerId, stageX, stageY }: PointerInput): void {
    const { drag } = this;
    // Also returns when nothing is being dragged, as `undefined` equals no pointer id.
    if (drag?.pointerId !== pointerId) return;
    // Dragging was switched off while the finger was down; the drag ends without moving the view.
    if (!this.isMove) {
      this.drag = null;
      return;
    }
    // The view goes against the finger. From `mapX` 324 a move from 300 to 295 gives left = -324 +
    // 300 - 295 = -319, so the map stands at 319 and has followed by 5.
    const left = -this.mapX + drag.x - stageX;
    const top = -this.mapY + drag.y - stageY;
    // Remembered at each move, so the next one adds just its own distance.
    drag.x = stageX;
    drag.y = stageY;
    const { width, height } = this.getDisplayStageInfo();
    // Nobody is aimed at while dragging, so the target is the plain middle of the view.
    this.target.x = left + width / 2;
    this.target.y = top + height / 2;
    this.showView(left, top, false);
  }

  private endDrag({ pointerId }: PointerInput): void {
    if (this.drag?.pointerId === pointerId) this.drag = null;
  }

  // ---------------------------------------------------------------- overlays for developers

  drawGrid(): void {
    const layer = this.objectLayer(SceneLayer.ITEMS);
    // Cleared first, so repeated calls do not pile up drawings.
    drawCells(layer.graphics.clear(), this);
    layer.alpha = 0.5;
  }
  clearGrid(): void {
    this.objectLayer(SceneLayer.ITEMS).graphics.clear();
  }

  drawGridCenter(): void {
    let overlay = this.tileMap.getChildByName(gridCenter);
    if (!overlay) {
      overlay = this.tileMap.addChild(new DisplayNode());
      overlay.name = gridCenter;
    }
    // Draws the cells of the active area as it is now; after a camera move it has to be called
    // again.
    drawCellCenters(overlay.graphics.clear(), this, this.activeArea);
  }
  clearGridCenter(): void {
    this.tileMap.getChildByName(gridCenter)?.destroy();
  }

  // ---------------------------------------------------------------- end

  override destroy(destroyChildren = true): void {
    if (this.destroyed) return;
    this.glide?.stop();
    // While the children are still in place, so that scene objects are told of their departure.
    this.clear();
    this.mapEffects.clear();
    this.sky.clear();
    // Before the resource, as in `loadP`: tiles give back their references to it.
    this.tileMap.clear();
    this.resource.clear();
    // The stage outlives the map and would go on calling `onResize`.
    stage.offOwner(this);
    if (SceneMap.shared === this) SceneMap.shared = null;
    super.destroy(destroyChildren);
  }

  /** Takes presses wherever the view is, also beyond the map. */
  protected override drawsAt(): boolean {
    return true;
  }

  private objectLayer(layer: number): SceneLayerNode {
    // Valid for the numbers from ITEMS to TEMPORARY_TITLES, for which the constructor made a
    // layer.
    return this.layers.get(layer)!;
  }

  private async load(
    mapId: number,
    status: number,
    skyEffects: readonly number[] | null | undefined,
    onOverview: (() => void) | undefined,
  ): Promise<boolean> {
    const isCurrent = await this.resource.preload(mapId, status, onOverview);
    // Another map was asked for during the wait, or this one was destroyed; nothing may be laid
    // out then. A failed preload throws past this line and rejects the promise.
    if (!isCurrent || this.destroyed) return false;
    this.width = this.mapWidth;
    this.height = this.mapHeight;
    this.layOutCells();
    // Has to be set before the sky items are made from the resource. An empty list leaves the
    // map's own effects.
    if (skyEffects?.length) this.resource.skyEffects = skyEffects;
    // The position is unchanged, but the active area can be worked out only now that the map's
    // size is known.
    this.setMapXY(this.mapX, this.mapY);
    this.showSurroundings();
    this.tileMap.createTileItemList(this.getDisplayStageInfo());
    this.mapEffects.createMapItemList();
    this.sky.createSkyItemList();
    // Comes last, so that listeners find a map that is ready and can fill the two containers.
    this.event(SceneMap.LOADED, [mapId, this.configuredMapEffects, this.configuredScreenEffects]);
    return true;
  }

  private showSurroundings(): void {
    this.surroundings.showAround(this.resource.overview, this);
  }

  private onResize(): void {
    const display = this.getDisplayStageInfo();
    this.tileMap.resize(display);
    this.mapEffects.resize();
    this.sky.resize();
    this.event(SceneMap.SCENE_RESIZE);
  }

  /**
   * Takes the view's size from `display` as it stands, so callers ask `getDisplayStageInfo` first.
   */
  private showView(left: number, top: number, force: boolean): void {
    const { mapRect, display } = this;
    mapRect.x = left;
    mapRect.y = top;
    mapRect.width = display.width;
    mapRect.height = display.height;
    // The shared records are filled by now, but `mapX` and `mapY` still hold the old view.
    this.event(SceneMap.CHANGE_POS, this.changePosArguments);
    this.setMapXY(-left, -top);
    this.moveLayers(left, top, force);
  }

  private moveLayers(left: number, top: number, force: boolean): void {
    this.surroundings.setOffset(left, top, this.display);
    this.tileMap.setOffset(left, top, force);
    this.mapEffects.setOffset(left, top, force);
    this.sky.setOffset(left, top, force);
  }

  private placeMap(): void {
    // The sum goes to the node alone. `mapX` and `mapY` never contain a shake, so the map is
    // exactly back in place when the offsets return to 0.
    this.placeAt(this.mapX + this.quakeOffsetX, this.mapY + this.quakeOffsetY);
  }
}

/** Near edge of a view that is centred on a point as far as the map allows; a smaller map stands in its middle. */
function limitView(center: number, viewSize: number, mapSize: number): number {
  // Negative, so that the map stands away from the edge: a view of 720 on a map of 600 starts at
  // -60.
  if (viewSize > mapSize) return (mapSize - viewSize) / 2;
  // For a centre of 10035, a view of 720 and a map of 1440 the inner minimum is 720, the last
  // start that keeps the view inside; a centre near 0 is raised to 0.
  return Math.floor(Math.max(0, Math.min(center - viewSize / 2, mapSize - viewSize)));
}

function createGrayFilter(): ColorMatrixFilter {
  const filter = new ColorMatrixFilter();
  // Copied, so that a change to this filter's matrix does not reach the shared constant.
  filter.matrix = [...GRAY_COLOR_MATRIX] as typeof filter.matrix;
  return filter;
}
