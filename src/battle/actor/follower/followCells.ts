import type { Point } from '#engine';
import { DIR_DX, DIR_DY, type Direction } from '../../../scene/map/directions';

/** Cells of the three places behind an owner, by where he looks; a single partner has the first. */
const formation: readonly (readonly [first: Point, second: Point, third: Point])[] = [
  [at(0, 1), at(1, 1), at(-1, 1)],
  [at(-1, 1), at(0, 2), at(-2, 0)],
  [at(-1, 0), at(-1, 1), at(-1, -1)],
  [at(-1, -1), at(-2, 0), at(0, -2)],
  [at(0, -1), at(-1, -1), at(1, -1)],
  [at(1, -1), at(0, -2), at(2, 0)],
  [at(1, 0), at(1, -1), at(1, 1)],
  [at(1, 1), at(2, 0), at(0, 2)],
];

function at(x: number, y: number): Point {
  return { x, y };
}

/** `place` counts from 1. */
export function formationOffset(dir: Direction, place: number): Point {
  return formation[dir]?.[place - 1] ?? at(0, 0);
}

const reach = 4;
const tolerance = 1e-10;
/** Degrees from the owner's side that part the cells behind him. */
const parting = [60, 120, 180];
/** Place whose cells lie in each part. */
const placeOfPart = [2, 1, 3];

let fallbacks: Point[][][] | null = null;

/** Cells behind an owner for those whose own one is blocked, the nearest first. */
export function fallbackOffsets(dir: Direction, place: number): readonly Point[] {
  fallbacks ??= DIR_DX.map((_, each) => cellsBehind(each));
  return fallbacks[dir]?.[place] ?? [];
}

function cellsBehind(dir: Direction): Point[][] {
  // The side is the direction turned by a quarter.
  const side = { x: -DIR_DY[dir]!, y: DIR_DX[dir]! };
  const lists: Point[][] = [[], [], [], []];
  for (let ring = 1; ring <= reach; ring++) {
    for (let x = -ring; x <= ring; x++) {
      for (let y = -ring; y <= ring; y++) {
        if (Math.max(Math.abs(x), Math.abs(y)) !== ring) continue;
        const lengths = Math.hypot(x, y) * Math.hypot(side.x, side.y);
        if ((side.x * y - x * side.y) / lengths <= tolerance) continue;
        const degrees = (Math.acos((side.x * x + side.y * y) / lengths) * 180) / Math.PI;
        // The limits belong to the middle part.
        const part = degrees < parting[0]! - tolerance ? 0 : degrees <= parting[1]! + tolerance ? 1 : 2;
        lists[placeOfPart[part]!]!.push({ x, y });
      }
    }
  }
  return lists;
}
