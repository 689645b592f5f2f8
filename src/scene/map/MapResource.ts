import { loader, now, type Texture, Wish } from '#engine';
import {
  type MapArea,
  type MapFile,
  type MapItem,
  masked,
  readAreas,
  readRoadFlags,
  walkable,
} from './mapFile';

type TileCallback = (tile: Texture | null) => void;

/** A tile on its way. */
interface TileTransfer {
  wish: Wish<Texture>;
  callbacks: TileCallback[];
}

interface Visit {
  mapId: number;
  status: number;
  ready: Promise<boolean>;
}

const sweepIntervalMs = 2000;
/** Behind all that a player waits for. */
const tilePriority = 4;

/** The files of one map at a time. Tiles and cells are counted from 0, columns first. */
export class MapResource {
  /** 0 until the map is there. */
  mapId = 0;
  /** Tiles across; here and below "row" counts across and "col" down. */
  maxTileRow = 0;
  maxTileCol = 0;
  /** Cells across. */
  maxRow = 0;
  maxCol = 0;
  skyEffects: readonly number[] = [];
  /** The whole map, small. */
  overview: Texture | null = null;
  /** Runs when the overview comes after its map. */
  onLateOverview: (() => void) | null = null;

  private visit: Visit | null = null;
  private overviewWish: Wish<Texture> | null = null;
  private file: MapFile = {};
  private areas: MapArea[] = [];
  private roadFlags: Uint8Array | null = null;

  private readonly tiles = new Map<string, Texture>();
  private readonly users = new Map<string, number>();
  private readonly transfers = new Map<string, TileTransfer>();
  private readonly miniTiles = new Map<string, Texture>();
  private lastSweep = -1;

  constructor(private readonly basePath = 'fight.d/map/') {}

  // ---------------------------------------------------------------- the map

  get getBasePath(): string {
    return this.basePath;
  }
  get width(): number {
    return this.file.width || 0;
  }
  get height(): number {
    return this.file.height || 0;
  }
  get tileWidth(): number {
    return this.file.tileWidth || 512;
  }
  get tileHeight(): number {
    return this.file.tileHeight || 512;
  }
  get cellWidth(): number {
    return this.file.cellWidth || 66;
  }
  get cellHeight(): number {
    return this.file.cellHeight || 44;
  }
  get mapItems(): readonly MapItem[] {
    return this.file.mapItems ?? [];
  }
  get mapAreas(): readonly MapArea[] {
    return this.areas;
  }

  /** It is there or on its way. */
  holds(mapId: number, status: number): boolean {
    return this.visit?.mapId === mapId && this.visit.status === status;
  }

  /**
   * Answers true when the map is there, and false when `clear` or another map came in between; rejects when its file
   * cannot be had. No map waits for an overview that fails. `onOverview` runs for a newly loaded map, just before the answer.
   */
  preload(mapId: number, status = 0, onOverview?: () => void): Promise<boolean> {
    if (this.visit && this.holds(mapId, status)) return this.visit.ready;
    this.clear();
    const visit: Visit = { mapId, status, ready: Promise.resolve(false) };
    this.visit = visit;
    visit.ready = this.load(visit, onOverview);
    return visit.ready;
  }

  clear(): void {
    const { folder } = this;
    this.users.clear();
    this.cancelUnusedTransfers();
    this.overviewWish?.end();
    for (const name of this.tiles.keys()) loader.clear(`${folder}/${name}.jpg`);
    this.tiles.clear();
    this.miniTiles.clear();
    this.overview = null;
    this.read({});
    this.mapId = 0;
    if (!this.visit) return;
    this.visit = null;
    loader.clear(`${folder}/small.jpg`);
    loader.clear(`${folder}/radar.jpg`);
    loader.clearTextureResByGroup(folder);
  }

  // ---------------------------------------------------------------- cells

  getRoadFlag(x: number, y: number): number {
    const columns = this.maxRow;
    if (!this.roadFlags || x < 0 || x > columns) return 0;
    return this.roadFlags[y * (columns + 1) + x] ?? 0;
  }

  /** Until the map is loaded again. */
  setRoadFlag(x: number, y: number, isWalkable: boolean): void {
    const columns = this.maxRow;
    if (this.roadFlags && x >= 0 && x <= columns) {
      this.roadFlags[y * (columns + 1) + x] = isWalkable ? walkable : 0;
    }
  }

  isBlocked(x: number, y: number): boolean {
    return (this.getRoadFlag(x, y) & walkable) === 0;
  }
  isRain(x: number, y: number): boolean {
    return !this.isBlocked(x, y);
  }
  isMasked(x: number, y: number): boolean {
    return (this.getRoadFlag(x, y) & masked) !== 0;
  }

  // ---------------------------------------------------------------- tiles

  /**
   * Answers at once with a tile that is there, later with one that takes several tries, and with null when there is
   * none. Who asks holds a reference: a tile that nobody needs any more is given up, and the answer is null, too.
   */
  getTile(i: number, j: number, callback: TileCallback): void {
    const name = tileName(i, j);
    const tile = this.tiles.get(name);
    const transfer = this.transfers.get(name);
    if (tile) callback(tile);
    else if (transfer) transfer.callbacks.push(callback);
    else this.loadTile(name, callback);
  }

  /** The tile as the overview shows it. */
  getMiniTile(i: number, j: number): Texture | undefined {
    const name = tileName(i, j);
    const known = this.miniTiles.get(name);
    if (known || !this.overview) return known;
    const { overview, tileWidth, tileHeight } = this;
    const width = (overview.width / this.width) * tileWidth;
    const height = (overview.height / this.height) * tileHeight;
    const slice = overview.cut(i * width, j * height, width, height, overview.url);
    this.miniTiles.set(name, slice);
    return slice;
  }

  addReference(i: number, j: number): void {
    const name = tileName(i, j);
    this.users.set(name, (this.users.get(name) ?? 0) + 1);
  }

  delReference(i: number, j: number): void {
    const name = tileName(i, j);
    const users = this.users.get(name) ?? 0;
    if (users > 1) this.users.set(name, users - 1);
    else this.users.delete(name);
  }

  /** Frees the tiles that nobody shows, now and then, and loads no more of them. */
  clearUnusedTile(): void {
    this.cancelUnusedTransfers();
    const time = now();
    if (time - this.lastSweep <= sweepIntervalMs) return;
    this.lastSweep = time;
    for (const name of this.tiles.keys()) {
      if (this.users.has(name)) continue;
      this.tiles.delete(name);
      loader.clear(`${this.folder}/${name}.jpg`);
    }
  }

  // ---------------------------------------------------------------- loading

  /** Also names the load group of the map's pictures. */
  private get folder(): string {
    return this.basePath + (this.visit?.mapId ?? 0);
  }

  private async load(visit: Visit, onOverview?: () => void): Promise<boolean> {
    const { folder } = this;
    const file = await loader
      .loadP<MapFile>({ url: `${folder}/map${visit.status || ''}.json`, type: 'json', priority: 0 })
      .catch((error: unknown) => {
        // The next call tries again.
        if (this.visit === visit) this.visit = null;
        throw error;
      });
    if (this.visit !== visit) return false;
    const overview = await this.loadOverview().catch(() => null);
    if (this.visit !== visit) {
      if (this.folder !== folder) loader.clear(`${folder}/small.jpg`);
      return false;
    }
    this.read(file);
    this.mapId = visit.mapId;
    this.overview = overview;
    if (!overview) this.overviewWish = new Wish(() => this.loadOverview(), this.takeLateOverview);
    onOverview?.();
    return true;
  }

  /** The view may reach beyond the map. */
  private async loadOverview(): Promise<Texture> {
    const { folder } = this;
    const request = { url: `${folder}/small.jpg`, type: 'image', priority: 0 } as const;
    return (await loader.loadP<Texture>(request, { group: folder })).mirrorBeyondEdges();
  }

  private readonly takeLateOverview = (overview: Texture): void => {
    this.overview = overview;
    this.onLateOverview?.();
  };

  private read(file: MapFile): void {
    this.file = file;
    this.maxTileRow = Math.ceil(this.width / this.tileWidth);
    this.maxTileCol = Math.ceil(this.height / this.tileHeight);
    this.maxRow = Math.ceil(this.width / this.cellWidth);
    this.maxCol = Math.ceil(this.height / this.cellHeight);
    this.skyEffects = file.skyEffects ?? [];
    this.areas = readAreas(file.areas);
    this.roadFlags = file.roadFlags ? readRoadFlags(file.roadFlags, this.maxRow, this.maxCol) : null;
  }

  private loadTile(name: string, callback: TileCallback): void {
    const { folder } = this;
    const request = { url: `${folder}/${name}.jpg`, type: 'image', priority: tilePriority } as const;
    const callbacks = [callback];
    const answerAll = (tile: Texture | null): void => {
      this.transfers.delete(name);
      if (tile) this.tiles.set(name, tile);
      for (const answer of callbacks) answer(tile);
    };
    const wish = new Wish<Texture>(
      () => loader.request(request, { group: folder }),
      answerAll,
      (isMissing) => isMissing && answerAll(null),
    );
    this.transfers.set(name, { wish, callbacks });
  }

  private cancelUnusedTransfers(): void {
    for (const [name, { wish, callbacks }] of this.transfers) {
      if (this.users.has(name)) continue;
      this.transfers.delete(name);
      wish.end();
      for (const answer of callbacks) answer(null);
    }
  }
}

function tileName(i: number, j: number): string {
  return `${i}_${j}`;
}
