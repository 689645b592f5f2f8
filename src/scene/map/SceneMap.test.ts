/*
 * Runs a SceneMap on the real engine with map files made in memory. `putMap` writes a map into
 * `files`, the replaced `loader.formatUrl` serves it from there and notes each requested path in
 * `fetched`, so a map has to be put before `loadP` can succeed. Each test gets a new map on the
 * stage, a clock that stands still until `clockMs` is raised, and an empty GridOccupancy. Results
 * are read from the map's fields, its child nodes and the paths in `fetched`.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import {
  DisplayNode,
  type ImageBase,
  loader,
  NodeEvent,
  setClock,
  stage,
  stepFrame,
  type Texture,
} from '#engine';
import { pass } from '../../base/testing';
import type { SceneObj } from '../types';
import { dirFromDelta } from './directions';
import { GridOccupancy } from './GridOccupancy';
import { MapEffectLayer } from './MapEffectLayer';
import type { MapFile } from './mapFile';
import { SceneMap } from './SceneMap';

/**
 * With cells of 72 by 48 the default map measures 1440 by 1440 pixels; many of the expected
 * numbers below follow from that.
 */
const columns = 20;
const rows = 30;
/**
 * Keyed by the path the loader asks for. Entries stay from one test to the next, so a test that
 * needs a file to be absent has to delete it.
 */
const files = new Map<string, Blob>();
const fetched: string[] = [];
let picture: Blob;
let map: SceneMap;
/**
 * Lives outside the tests and is never set back, so time does not run backwards between them.
 */
let clockMs = Date.UTC(2030, 0, 1);

/** All cells are open but those named. */
function putMap(id: number, blocked: readonly string[] = [], more: MapFile = {}): void {
  const roadFlags: Record<string, number> = {};
  for (let x = 0; x < columns; x++) {
    // The key holds both coordinates: cell 3,4 becomes 3004, which stays unique while there are
    // fewer than 1000 rows. A blocked cell gets no entry at all.
    for (let y = 0; y < rows; y++) if (!blocked.includes(`${x},${y}`)) roadFlags[1000 * x + y] = 1;
  }
  // `more` is spread last and so replaces defaults. A map put with a width of 600 still has road
  // flags for 20 by 30 cells.
  const file: MapFile = {
    width: columns * 72,
    height: rows * 48,
    cellWidth: 72,
    cellHeight: 48,
    roadFlags,
    ...more,
  };
  const folder = `fight.d/map/${id}`;
  // An id can be put twice with different contents, as 12 is; what the loader holds under this
  // path must not answer for the new file.
  loader.clear(`${folder}/map.json`);
  files.set(`${folder}/map.json`, new Blob([JSON.stringify(file)]));
  files.set(`${folder}/small.jpg`, picture);
  for (let i = 0; i < 3; i++) for (let j = 0; j < 3; j++) files.set(`${folder}/${i}_${j}.jpg`, picture);
}

beforeAll(async () => {
  const canvas = new OffscreenCanvas(8, 8);
  canvas.getContext('2d')!.fillRect(0, 0, 8, 8);
  picture = await canvas.convertToBlob();
  // The path is noted before the lookup, so requests for absent files count as well. Those get an
  // address that cannot be loaded, which makes the loader fail.
  loader.formatUrl = (path) => {
    fetched.push(path);
    const file = files.get(path);
    return file ? URL.createObjectURL(file) : 'blob:missing';
  };
});

beforeEach(() => {
  fetched.length = 0;
  // The function reads `clockMs` at each call, so a test moves time by adding to the variable.
  setClock(() => clockMs);
  // The occupancy is static and would carry actors from one test into the next.
  GridOccupancy.dic.clear();
  map = stage.addChild(new SceneMap());
});

afterEach(() => {
  map.destroy();
  setClock(null);
});

/**
 * Reads the tiles' private `source` through a cast. Tiles without a picture are left out, so the
 * result can be shorter than the list of tiles, or empty.
 */
const tilePictures = (): (Texture | null)[] =>
  map
    .getLayer(1)!
    .children.map((tile) => (tile as unknown as { source: Texture | null }).source)
    .filter((source) => source !== null);
/**
 * Waits until the ground shows the tiles' own files and no longer the overview: `0_2.jpg` matches
 * the pattern, `small.jpg` does not.
 */
const tilesLoaded = (): Promise<unknown> =>
  vi.waitFor(() => {
    const pictures = tilePictures();
    // Needed beside the next check, because `every` is true for an empty list.
    expect(pictures.length).toBeGreaterThan(0);
    expect(pictures.every((source) => /\d_\d\.jpg$/.test(source!.url))).toBe(true);
  }, 60_000);

describe('loading a map', () => {
  // Three calls for the same map lead to one overview callback and one LOADED event. Until the
  // file is there the id and width are 0 and cells count as blocked.
  it('is done when the map is there, for everybody who asked', async () => {
    putMap(1);
    const loaded: unknown[] = [];
    map.on(SceneMap.LOADED, loaded, (id: number) => loaded.push(id));
    const first = map.loadP(1, 0, null, () => loaded.push('overview'));
    const second = map.loadP(1);
    expect([map.mapId, map.mapWidth, map.isBlocked(3, 3)]).toEqual([0, 0, true]);
    expect(await Promise.all([first, second])).toEqual([true, true]);
    expect([map.mapId, map.mapWidth, map.isBlocked(3, 3)]).toEqual([1, columns * 72, false]);
    expect(await map.loadP(1)).toBe(true);
    expect(loaded).toEqual(['overview', 1]);
  });

  // Cell 5,5 is blocked in map 2 alone, so finding it open shows that the flags in use are those
  // of map 3. The overtaken request resolves to false and does not reject.
  it('never lays a late map over the one that was asked for after it', async () => {
    putMap(2, ['5,5']);
    putMap(3);
    const late = map.loadP(2);
    const wanted = map.loadP(3);
    expect(await Promise.all([late, wanted])).toEqual([false, true]);
    expect([map.mapId, map.isBlocked(5, 5)]).toEqual([3, false]);
  });

  // After the rejection the same id must start a new load instead of handing out the failed
  // promise again.
  it('fails without the map file, and can be tried again; an overview may be missing', async () => {
    await expect(map.loadP(4)).rejects.toMatchObject({ message: 'load error' });
    putMap(4);
    files.delete('fight.d/map/4/small.jpg');
    expect(await map.loadP(4)).toBe(true);
    expect(map.isBlocked(0, 0)).toBe(false);
  });

  // A flag set at run time belongs to the visit. Map 6 has to come between, since asking for the
  // map that is already held would load nothing.
  it('forgets on the next visit which roads were closed', async () => {
    putMap(5);
    putMap(6);
    await map.loadP(5);
    map.resource.setRoadFlag(1, 1, false);
    expect(map.isBlocked(1, 1)).toBe(true);
    await map.loadP(6);
    await map.loadP(5);
    expect(map.isBlocked(1, 1)).toBe(false);
  });
});

describe('the ground', () => {
  it('keeps what is on the screen when maps and places change, and frees the rest', async () => {
    putMap(7);
    putMap(8);
    for (const id of [7, 8]) {
      await map.loadP(id);
      for (const [x, y] of [
        [0, 0],
        [1000, 1000],
        [700, 0],
      ] as const) {
        clockMs += 3000;
        map.centerTo(x, y);
        await tilesLoaded();
        clockMs += 3000;
        // One pixel further is enough to pass the offset to the ground again, now three seconds
        // after the pictures came; whatever is freed then must not be on a tile.
        map.centerTo(x + 1, y);
        expect(tilePictures().filter((source) => source!.destroyed)).toEqual([]);
      }
    }
    const kept = [...loader.textures()].filter(({ url }) => /\/\d_\d\.jpg$/.test(url));
    // Compared as sets in both directions: a picture in the loader that no tile shows fails the
    // test, and so does a shown one that the loader has lost.
    expect(new Set(kept)).toEqual(new Set(tilePictures()));
  });

  // The nine tile files are taken away after `putMap` and returned later, while the view stays
  // where it is. The tiles must therefore ask again without a camera move.
  it('is that of the overview while its own files fail, and comes when they can be had', async () => {
    putMap(12);
    const lost = [...files].filter(([path]) => /\/12\/\d_\d\.jpg$/.test(path));
    for (const [path] of lost) files.delete(path);
    await map.loadP(12);
    map.centerTo(0, 0);
    await pass(500);
    expect(new Set(tilePictures().map((source) => source!.url))).toEqual(
      new Set(['fight.d/map/12/small.jpg']),
    );
    for (const [path, picture] of lost) files.set(path, picture);
    const loaded = tilesLoaded();
    // Drives the engine in steps of 100 ms, one every 5 ms, until the tiles have their own
    // pictures.
    const frames = setInterval(() => stepFrame(100), 5);
    await loaded;
    clearInterval(frames);
  });

  it('is never left black where the view reaches beyond the map', async () => {
    putMap(9);
    await map.loadP(9);
    // The background is the map's first child, below the ground.
    const surroundings = map.children[0] as ImageBase;
    const isShown = (x: number, y: number): boolean => {
      map.centerTo(x, y);
      return surroundings.visible && surroundings.source !== null;
    };
    // With a view of 720 by 1280 the first place starts at x -324, the second spans 376 to 1096
    // and 108 to 1388 and so lies inside 1440 by 1440, and the third ends at y 2088.
    expect([isShown(0, 700), isShown(700, 700), isShown(700, 1400)]).toEqual([true, false, true]);
  });

  // Both moves happen without a pause, so requests for the first place must not have gone out when
  // the second takes over. `fetched` is emptied after loading to count the moves alone.
  it('loads nothing for a place that the camera has left again', async () => {
    putMap(9);
    await map.loadP(9);
    fetched.length = 0;
    map.centerTo(5000, 5000);
    map.centerTo(0, 0);
    await tilesLoaded();
    const inView = tilePictures().map((source) => source!.url);
    expect(fetched.filter((path) => !inView.includes(path))).toEqual([]);
  });
});

describe('decorations', () => {
  it('move in a loop and reach for nothing else', async () => {
    files.set('fight.d/mapeffect/lamp.png', picture);
    const item = { sourceType: 'image', x: 10, y: 20, alpha: 0 };
    // Sources that lead out of the decoration folder: upwards, to another host, by a prefix and
    // from the root. None of them may be requested.
    const outside = ['../secret', 'https://elsewhere/x', '~res/x', '/x'];
    // The `null` among the tweens has to be skipped. Of the tween's props `x` takes effect, while
    // `destroyed` and `visible` must not reach the node.
    putMap(12, [], {
      mapItems: [
        {
          ...item,
          source: 'lamp.png',
          tweens: [null, { time: 1, duration: 100, props: { x: 110, destroyed: 1, visible: false } }],
        },
        ...outside.map((source) => ({ ...item, source })),
      ],
    });
    fetched.length = 0;
    await map.loadP(12);
    const [lamp] = map.children.find((layer) => layer instanceof MapEffectLayer)!.children[0]!.children;
    const places: number[] = [];
    for (let time = 0; time < 4; time++) {
      await pass(60);
      places.push(lamp!.x);
    }
    expect(places[0]).toBeGreaterThan(10);
    // A sample smaller than the one before proves that the lamp jumped or ran back, which a single
    // run from 10 to 110 would not do.
    expect(places.some((x, index) => x < (places[index - 1] ?? 0))).toBe(true);
    // The item's alpha of 0 comes out as 1.
    expect([lamp!.alpha, lamp!.visible, lamp!.destroyed]).toEqual([1, true, false]);
    expect(fetched.filter((path) => !path.startsWith('fight.d/map/'))).toEqual([
      'fight.d/mapeffect/lamp.png',
    ]);
  });
});

describe('the camera', () => {
  it('aims at the lower edge of the cell, also beyond the map', () => {
    const moves: unknown[] = [];
    // Both records are reused by the map, so they are copied here; kept references would show
    // later values.
    map.on(SceneMap.CHANGE_POS, moves, (view: object, target: object) =>
      moves.push({ ...view }, { ...target }),
    );
    map.centerTo(0, 0);
    // The foot point of the cell at 0,0 is 36,48. Half of the 720 by 1280 view taken off gives
    // -324,-592, and the map stands at the negated values.
    expect([map.x, map.y]).toEqual([324, 592]);
    expect(moves).toEqual([
      { x: -324, y: -592, width: 720, height: 1280 },
      { x: 36, y: 48 },
    ]);
  });

  it('glides inside the map and then tells', async () => {
    putMap(10);
    putMap(11, [], { width: 600, height: 600 });
    await map.loadP(10);
    const arrived = vi.fn();
    map.moveTo(0, 0, undefined, 800, arrived);
    await pass(60);
    expect([map.x, map.y, arrived.mock.calls.length]).toEqual([0, 0, 1]);
    // The target is cut to the last possible view, left edge 1440 - 720 = 720. At 720 pixels a
    // second that takes one second, so the map is near -360 halfway.
    map.moveTo(9999, 0, undefined, 720, arrived);
    await pass(500);
    expect(map.x).toBeLessThan(-300);
    expect(map.x).toBeGreaterThan(-420);
    await pass(600);
    expect([map.x, arrived.mock.calls.length]).toEqual([720 - columns * 72, 2]);
    await map.loadP(11);
    map.moveTo(0, 0, undefined, 1e6);
    await pass(40);
    // A map of 600 by 600 is smaller than the view and stands in its middle: (720 - 600) / 2 = 60
    // and (1280 - 600) / 2 = 340.
    expect([map.x, map.y]).toEqual([60, 340]);
  });

  it('shakes beside all other moves and comes to rest', async () => {
    map.centerTo(0, 0);
    map.dirEarthQuake(2, 10, 2, 40);
    map.dirEarthQuake(0, 10, 2, 40);
    // The second shake was not forced and is dropped, so it does not wait its turn.
    expect(map.quakeQueue).toBe(1);
    const offsets: number[] = [];
    for (let frame = 0; frame < 5; frame++) {
      await pass(20);
      offsets.push(Math.round(map.quakeOffsetX));
    }
    // Direction 2 is to the right, so the first swing goes left. The second swing has half the
    // width, and the last sample is exactly 0.
    expect(offsets).toEqual([-10, 10, -5, 5, 0]);
    map.dirEarthQuake(2, 10, 2, 40);
    // Forced, so it runs beside the first one while the view glides too. At the end the map must
    // stand at `mapX` with nothing left over from either shake.
    map.dirEarthQuake(0, 5, 1, 20, true);
    map.moveTo(0, 0);
    await pass(1500);
    expect([map.quakeQueue, map.quakeOffsetX, map.quakeOffsetY, map.x]).toEqual([0, 0, 0, map.mapX]);
  });

  it('follows the finger, and only one', () => {
    const finger = (type: string, stageX: number, pointerId = 1): void => {
      map.event(type, { type, stageX, stageY: 100, pointerId });
    };
    map.centerTo(0, 0);
    finger(NodeEvent.DOWN, 300);
    finger(NodeEvent.MOVE, 200);
    expect(map.x).toBe(324);
    map.isMove = true;
    finger(NodeEvent.DOWN, 300);
    finger(NodeEvent.DOWN, 700, 2);
    // The first finger goes from 300 to 270 and moves the map from 324 to 294. The second finger's
    // press and move, and the move after the release, add nothing.
    for (const x of [295, 281, 270]) finger(NodeEvent.MOVE, x);
    finger(NodeEvent.MOVE, 600, 2);
    finger(NodeEvent.UP, 270);
    finger(NodeEvent.MOVE, 100);
    expect(map.x).toBe(294);
  });
});

/**
 * Scene object that accepts taps at any place and counts taps and departures.
 */
class Figure extends DisplayNode implements SceneObj {
  layerType = 3;
  isClick = true;
  tapped = vi.fn(() => true);
  left = vi.fn();
  /**
   * Has to follow `tapped`, since field initialisers run in the order they are written.
   */
  checkClick = this.tapped;

  constructor(name: string, y: number, zOrder = 0) {
    super();
    Object.assign(this, { name, y, zOrder });
  }
  onAddToScene(): void {}
  onRemoveFromScene(): void {
    this.left();
  }
}

describe('scene objects', () => {
  // The z-order decides only between equal feet: `back` with 9 still lies behind, but `high` beats
  // `low` at 200. `front` takes the first tap, `high` the second once `front` is switched off, and
  // nobody the third.
  it('lie behind each other by their feet, and the front one takes the tap', () => {
    const figures = [
      new Figure('front', 300),
      new Figure('back', 100, 9),
      new Figure('high', 200, 1),
      new Figure('low', 200),
    ];
    for (const figure of figures) map.addSceneObj(figure);
    map.sortSceneObj(3);
    const tap = (): boolean => map.onMapClick({ stageX: 10, stageY: 10 } as never);
    expect(tap()).toBe(true);
    figures[0]!.isClick = false;
    expect(tap()).toBe(true);
    map.isClick = false;
    expect(tap()).toBe(false);
    expect(figures.map(({ tapped }) => tapped.mock.calls.length)).toEqual([1, 0, 1, 0]);
  });

  // The rider's departure removes the horse from the layer being cleared and the name from a later
  // one. Each must hear of its departure once, although the running loop still has the horse in
  // its list.
  it('leave once when the map is cleared, also those that others take along', () => {
    const rider = new Figure('rider', 0);
    const horse = new Figure('horse', 0);
    const name = Object.assign(new Figure('name', 0), { layerType: 6 });
    for (const figure of [rider, horse, name]) map.addSceneObj(figure);
    rider.left.mockImplementation(() => {
      map.removeSceneObj(horse);
      map.removeSceneObj(name);
    });
    map.showMoveFlag(3, 3);
    // Child 3 of the map is the decoration layer, whose last child is the flag.
    const flag = map.children[3]!.children.at(-1)!;
    map.clear();
    expect(flag.visible).toBe(false);
    expect([rider, horse, name].map(({ parent, left }) => [parent, left.mock.calls.length])).toEqual([
      [null, 1],
      [null, 1],
      [null, 1],
    ]);
  });
});

describe('cells', () => {
  const actor = (id: number): { id: number; actorType: number } => ({ id, actorType: 0 });
  const wall = ['6,4', '6,5', '6,6'];

  beforeEach(async () => {
    putMap(20, wall);
    await map.loadP(20);
  });

  // An actor counts once per cell however often it is added, and removing one that is not there
  // changes nothing. The entry disappears with its last actor.
  it('count who stands on them', () => {
    GridOccupancy.addGrid(1, 2, actor(1));
    GridOccupancy.addGrid(1, 2, actor(1));
    GridOccupancy.addGrid(1, 2, actor(2));
    GridOccupancy.delGrid(1, 2, actor(3));
    expect(GridOccupancy.hasGrid(1, 2)?.count).toBe(2);
    GridOccupancy.delGrid(1, 2, actor(1));
    GridOccupancy.delGrid(1, 2, actor(1));
    expect(GridOccupancy.hasGrid(1, 2)?.count).toBe(1);
    GridOccupancy.delGrid(1, 2, actor(2));
    expect(GridOccupancy.hasGrid(1, 2)).toBeUndefined();
  });

  it('are free beside a target, first on the own side', () => {
    const east = { x: 9, y: 5 };
    expect(map.getGridNotOccupy(5, 5, east)).toEqual({ x: 5, y: 5 });
    GridOccupancy.addGrid(5, 5, actor(1));
    // East of it stands the wall; then come the corners below and above, and the south.
    expect(map.getGridNotOccupy(5, 5, east)).toEqual({ x: 5, y: 6 });
    // Searches further out: the wall at column 6 is passed over and the cell behind it, on the
    // side of `east`, is taken.
    expect(map.getGridRoundNotOccupyRaduis(5, 5, east, undefined, 1)).toEqual({ x: 7, y: 5 });
    for (let x = 3; x <= 7; x++) for (let y = 3; y <= 7; y++) GridOccupancy.addGrid(x, y, actor(2));
    // With the whole neighbourhood taken the target itself is answered, although it is occupied.
    expect(map.getGridNotOccupy(5, 5, east)).toEqual({ x: 5, y: 5 });
  });

  // Nearer cells come first. The centre 6,5 is in the wall and so is left out, and around 0,0 the
  // cells beyond the map's edge are missing.
  it('are searched outward around a place', () => {
    const places = (cells: { x: number; y: number }[]): string =>
      cells.map(({ x, y }) => `${x},${y}`).join(' ');
    expect(places(map.getMovablePosAround4(6, 5, 3, 3, 3))).toBe('7,5 5,5 8,5 4,5');
    expect(places(map.getMovablePosAround3(0, 0, 1))).toBe('0,0 0,1 1,0 1,1');
    expect(places(map.getMovablePosAround2(6, 5, 1))).toBe('7,5 5,5');
    expect(places(map.getMovablePosAround(10, 10, 4, 2))).toBe('10,8 12,8');
    expect(places([map.checkPosLegal(6, 5)])).toBe('6,3');
    expect(map.getSudokuPos(6, 5)).toHaveLength(16);
  });

  it('end every search, even where next to nothing is free', async () => {
    const all = Array.from({ length: columns * rows }, (_, i) => `${i % columns},${Math.floor(i / columns)}`);
    // The list starts with 0,0, so leaving out its first entry makes this the only open cell of
    // the map.
    putMap(21, all.slice(1));
    await map.loadP(21);
    expect(map.getMovablePosAround(2, 2, 4, 5)).toEqual([{ x: 0, y: 0 }]);
    expect(map.getMovablePosAround3(9, 9, 2, 5)).toEqual([{ x: 0, y: 0 }]);
    expect(map.getMovablePosAround(50, -7, 4, 5).length).toBeLessThanOrEqual(1);
    // Without an open cell to move to, the given cell comes back, though it is blocked.
    expect(map.checkPosLegal(5, 9)).toEqual({ x: 5, y: 9 });
  });

  // The view's left edge is at -324 and counts as 0, so the area ends at column 720 / 72 = 10. A
  // margin of 2 takes in column 12, but no margin takes in a column outside the map.
  it('are in view, or not', () => {
    map.centerTo(0, 0);
    const inView = [0, 10, 11, 12].map((x) => map.isInActiveArea(x, 0));
    expect(inView).toEqual([true, true, false, false]);
    expect([map.isInActiveArea(12, 0, 2), map.isInActiveArea(-1, 0, 9)]).toEqual([true, false]);
  });

  it('answer a way to nowhere with null, and go on with the next', async () => {
    const answers: unknown[] = [];
    const ask = (x: number): void =>
      map.findPath(
        0,
        0,
        x,
        0,
        function (this: unknown, path) {
          // A `function`, not an arrow, so that `this` is the receiver that was passed along.
          answers.push(this, path?.length ?? null);
        },
        'receiver',
      );
    // Column 20 is the first one outside the map. The way to column 3 has 4 entries because the
    // start is counted.
    ask(columns);
    ask(3);
    map.calculatePath();
    map.calculatePath();
    await pass();
    expect(answers).toEqual(['receiver', null, 'receiver', 4]);
  });
});

// Directions go clockwise from 0, up, in eighths. Standing still counts as 4, down, and a steep
// way such as 10,30 counts as straight.
describe('dirFromDelta', () => {
  it.each([
    [0, 0, 4],
    [10, 0, 2],
    [-10, 0, 6],
    [0, -10, 0],
    [0, 10, 4],
    [72, -48, 1],
    [72, 48, 3],
    [-72, 48, 5],
    [-72, -48, 7],
    [10, 30, 4],
    [10, -30, 0],
  ])('%s right and %s down is %s', (dx, dy, direction) => {
    expect(dirFromDelta(5, 5, 5 + dx, 5 + dy)).toBe(direction);
  });
});
