/*
 * Tests the camera of `MapBoard` by itself and then moved by `MapDrag` through real pointer events
 * on the canvas. The map is always 2000 by 1500, since each JSON file that the loader asks for is
 * answered with `size`. A board is made before each case and destroyed after it, which also takes
 * its listener off the stage.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { DisplayNode, loader, stage } from '#engine';
import { MapBoard } from './MapBoard';
import { MapDrag } from './MapDrag';

const size = { width: 2000, height: 1500 };
let board: MapBoard;

beforeAll(async () => {
  await stage.init({ designWidth: 720, designHeight: 1280 });
  // Other paths lead to a blob that doesn't exist: the cases need the map's measures, not its
  // pictures.
  loader.formatUrl = (path) =>
    path.endsWith('.json') ? URL.createObjectURL(new Blob([JSON.stringify(size)])) : 'blob:missing';
});
beforeEach(() => {
  board = new MapBoard('travel.d/map/', true);
});
afterEach(() => board.destroy());

describe('the camera of a board', () => {
  it.each([
    {
      rule: 'shows what it is pointed at',
      view: [800, 600],
      at: [1000, 700],
      centre: [1000, 700],
      corner: [-600, -400],
    },
    { rule: 'stops at the edge', view: [800, 600], at: [0, 9999], centre: [400, 1200], corner: [0, -900] },
    {
      rule: 'centres a small map',
      view: [2200, 600],
      at: [5, 700],
      centre: [1000, 700],
      corner: [100, -400],
    },
  ])('$rule', async ({ view: [width, height], at: [x, y], centre, corner }) => {
    // The view is set before `load`, which lays out the layers by it. At the edge, the asked 9999
    // gives a top of 9699, cut to 1500 - 600 = 900, so the centre is 1200. The small map has 2000
    // - 2200 = -200 of room, so its left is -100 and the board stands at 100.
    board.setStageSize({ width: width!, height: height! });
    await board.load(444);
    board.centerTo(x!, y!);
    expect([board.centerX, board.centerY]).toEqual(centre);
    expect([board.x, board.y]).toEqual(corner);
  });

  it('follows the finger at half size, never past the edge, and a drag taps nothing', async () => {
    const surface = stage.addChild(new DisplayNode());
    Object.assign(surface, { width: 1440, height: 2000, scaleX: 0.5, scaleY: 0.5 });
    surface.addChild(board);
    board.setStageSize({ width: 1440, height: 1000 });
    await board.load(444);
    board.centerTo(900, 600);
    const marker = board._mapEffect.addChild(new DisplayNode());
    // Large enough around the centre that the press at (360, 250) still meets it at the end, when
    // the view has moved by 40 and -80.
    Object.assign(marker, { x: board.centerX - 200, y: board.centerY - 200, width: 400, height: 400 });
    let taps = 0;
    marker.on('click', null, () => taps++);
    const drag = new MapDrag(board, surface);
    const finger = (type: string, x: number, y: number): void => {
      const place = { clientX: x, clientY: y, pointerId: 7, pointerType: 'touch', bubbles: true };
      stage.canvas.dispatchEvent(new PointerEvent(`pointer${type}`, place));
    };
    const start = { x: board.centerX, y: board.centerY };
    // Events carry the page's pixels, while the case counts in points of the stage.
    const pixels = (points: number) => points * (stage.canvas.clientWidth / stage.width);

    finger('down', pixels(360), pixels(250));
    finger('move', pixels(380), pixels(250)); // it has become a drag
    // Twenty points at half size are forty map pixels. The grip was taken at (380, 250), where the
    // press became a drag, so that first move shifted nothing.
    finger('move', pixels(360), pixels(230));
    expect([board.centerX, board.centerY]).toEqual([start.x + 40, start.y + 40]);
    finger('move', pixels(360), pixels(900));
    // Half the view's height of 1000: the map's upper edge has been reached.
    expect(board.centerY).toBe(500);
    finger('move', pixels(360), pixels(890)); // the way back begins at once
    // The grip was taken anew at the edge, so ten points back already move the view by twenty.
    expect(board.centerY).toBe(520);
    finger('up', pixels(360), pixels(890));
    expect(taps).toBe(0);

    drag.isEnabled = false;
    finger('down', pixels(360), pixels(250));
    finger('up', pixels(360), pixels(250));
    // Switched off, the drag leaves the press alone: the marker gets its click and the view stays.
    expect([taps, board.centerY]).toEqual([1, 520]);
  });
});
