import type { Point } from '#engine';
import type { Direction } from '../../../scene/map/directions';

type Offset = readonly [x: number, y: number];

/** Cells around an owner, by where he looks. */
const offsets: readonly (readonly Offset[])[] = [
  [
    [-1, 1],
    [0, 1],
    [1, 1],
    [-1, 2],
    [1, 2],
    [-1, 3],
    [1, 3],
  ],
  [
    [-3, 2],
    [-2, 1],
    [-1, 0],
    [-1, 1],
    [-2, 3],
    [-1, 2],
    [0, 1],
  ],
  [
    [-3, -1],
    [-2, -1],
    [-1, -1],
    [-1, 0],
    [-3, 1],
    [-2, 1],
    [-1, 1],
  ],
  [
    [-2, -3],
    [-1, -2],
    [0, -1],
    [-1, -1],
    [-3, -2],
    [-2, -1],
    [-1, 0],
  ],
  [
    [-1, -3],
    [1, -3],
    [-1, -2],
    [1, -2],
    [-1, -1],
    [0, -1],
    [1, -1],
  ],
  [
    [0, -1],
    [1, -2],
    [2, -3],
    [1, -1],
    [1, 0],
    [2, -1],
    [3, -2],
  ],
  [
    [1, -1],
    [2, -1],
    [3, -1],
    [1, 0],
    [1, 1],
    [2, 1],
    [3, 1],
  ],
  [
    [1, 0],
    [2, 1],
    [3, 2],
    [1, 1],
    [0, 1],
    [1, 2],
    [2, 3],
  ],
];
const placeCount = 7;
/** The last one is only taken when the drawn one is held. */
const drawnCount = 6;

/** Which places behind owners are held by clones, so that they don't stand on each other. */
export class ClonePlaces {
  private readonly held = new Array<number>(placeCount).fill(0);

  static offset(dir: Direction, place: number): Point {
    const [x, y] = offsets[dir]?.[place] ?? [0, 0];
    return { x, y };
  }

  findFree(random: () => number = Math.random): number {
    const drawn = Math.floor(random() * drawnCount);
    return this.held[drawn] ? Math.max(0, this.held.indexOf(0)) : drawn;
  }

  take(place: number): void {
    this.held[place]!++;
  }
  leave(place: number): void {
    this.held[place]!--;
  }
}
