import { CarouselSide } from '../../shell/constants/itemKinds';

const sideScale = 221 / 382;

/** Where the middle of each cell rests, going round from the front. */
const sides = {
  [CarouselSide.BOTTOM]: { x: 291, y: 570, scale: 1, rank: 4 },
  [CarouselSide.RIGHT]: { x: 518, y: 406, scale: sideScale, rank: 2 },
  [CarouselSide.TOP]: { x: 291, y: 186, scale: sideScale, rank: 1 },
  [CarouselSide.LEFT]: { x: 64, y: 406, scale: sideScale, rank: 2 },
} as const;
type Side = keyof typeof sides;
const sideCount = Object.keys(sides).length;

/** Between neighbouring sides, from left to right. */
export const sideDistance = sides[CarouselSide.RIGHT].x - sides[CarouselSide.BOTTOM].x;

export interface Place {
  x: number;
  y: number;
  scale: number;
  /** What has more lies above the others. */
  zOrder: number;
}

/** Where the cell of a side lies while the circle has turned by `offset` points to the right. */
export function placeCell(side: Side, offset: number): Place {
  const from = sides[side];
  const to = sides[((side + (offset < 0 ? -1 : 1) + sideCount) % sideCount) as Side];
  const share = Math.abs(offset) / sideDistance;
  const between = (name: 'x' | 'y' | 'scale'): number => from[name] + (to[name] - from[name]) * share;
  const comesToFront = offset !== 0 && to.scale === 1;
  return {
    x: between('x'),
    y: between('y'),
    scale: between('scale'),
    zOrder: from.rank + Number(comesToFront),
  };
}

/** What stands at each side after a turn by so many places to the right. */
export function rotate<Thing>(things: readonly Thing[], places: number): Thing[] {
  const first = (sideCount - places) % sideCount;
  return [...things.slice(first), ...things.slice(0, first)];
}
