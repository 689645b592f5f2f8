import { cityMap, type MapTheme, mapOf, regions } from '../tables/content/regions';

/** Cells are 72 by 48 pixels, whatever the map. */
export const cell = { width: 72, height: 48 };

export interface Point {
  x: number;
  y: number;
}
/** Something that nobody walks through, in cells: its centre and half its size. */
interface Obstacle extends Point {
  kind: 'house' | 'tree' | 'rock' | 'pond';
  halfWidth: number;
  halfHeight: number;
}
export interface MapPlan {
  id: number;
  theme: MapTheme;
  columns: number;
  rows: number;
  obstacles: readonly Obstacle[];
}

/** Obstacles stand inside blocks of this many cells; the lanes between the blocks are always free. */
const block = 8;
const border = 2;

const themes = new Map<number, MapTheme>([
  [cityMap, 'city'],
  ...regions.map((region): [number, MapTheme] => [mapOf(region), region.theme]),
  [1201, 'ruins'],
  // Boards, on which cities and sights are drawn: the travels, and the region of the city war.
  [444, 'river'],
  [501, 'meadow'],
]);
const kinds: Record<MapTheme, readonly Obstacle['kind'][]> = {
  city: ['house', 'house', 'tree', 'pond'],
  meadow: ['tree', 'tree', 'pond', 'rock'],
  bamboo: ['tree', 'tree', 'tree', 'rock'],
  desert: ['rock', 'rock', 'pond'],
  ruins: ['rock', 'house', 'rock'],
  snow: ['tree', 'rock', 'rock'],
  ice: ['rock', 'pond', 'rock'],
  grave: ['tree', 'rock', 'rock'],
  river: ['pond', 'pond', 'tree'],
  sky: ['rock', 'pond'],
  temple: ['house', 'rock', 'house'],
};

export const mapIds = (): Iterable<number> => themes.keys();

const plans = new Map<number, MapPlan>();

/** The same map every time: the client's file, its pictures and the server all follow from it. */
export function mapPlan(id: number): MapPlan | undefined {
  const theme = themes.get(id);
  if (!theme) return undefined;
  const known = plans.get(id);
  if (known) return known;
  const columns = theme === 'city' ? 42 : 50;
  const rows = theme === 'city' ? 58 : 66;
  const plan = { id, theme, columns, rows, obstacles: placeObstacles(id, theme, columns, rows) };
  plans.set(id, plan);
  return plan;
}

function placeObstacles(id: number, theme: MapTheme, columns: number, rows: number): Obstacle[] {
  const random = randomFrom(id);
  const obstacles: Obstacle[] = [];
  for (let row = 0; row + block < rows; row += block) {
    for (let column = 0; column + block < columns; column += block) {
      const kind = kinds[theme][Math.floor(random() * kinds[theme].length)]!;
      const free = random() < 0.25 || isPlaza(theme, columns, rows, column, row);
      const halfWidth = 1 + Math.floor(random() * 2);
      const halfHeight = 1 + Math.floor(random() * 2);
      if (!free) obstacles.push({ kind, x: column + 5, y: row + 5, halfWidth, halfHeight });
    }
  }
  return obstacles;
}

/** The city keeps its middle open. */
function isPlaza(theme: MapTheme, columns: number, rows: number, column: number, row: number): boolean {
  return theme === 'city' && Math.abs(column + 5 - columns / 2) < 7 && Math.abs(row + 5 - rows / 2) < 10;
}

export function isWalkable({ columns, rows, obstacles }: MapPlan, x: number, y: number): boolean {
  if (x < border || y < border || x >= columns - border || y >= rows - border) return false;
  return !obstacles.some((it) => Math.abs(x - it.x) <= it.halfWidth && Math.abs(y - it.y) <= it.halfHeight);
}

/** Behind a house, a tree or a rock a figure is half hidden. */
export function isCovered({ obstacles }: MapPlan, x: number, y: number): boolean {
  return obstacles.some(
    (it) => it.kind !== 'pond' && Math.abs(x - it.x) <= it.halfWidth && y === it.y - it.halfHeight - 1,
  );
}

/**
 * Points on the lanes, from the entry at the bottom to the far end at the top. Whoever comes to the city stands on
 * its square, below the great disc.
 */
export function spawnPoint(mapId: number, index: number | 'entry'): Point {
  const { columns, rows, theme } = mapPlan(mapId)!;
  if (index === 'entry' && theme === 'city') return { x: columns / 2, y: rows / 2 + 3 };
  const across = Math.floor((columns - border - 2) / block);
  const down = Math.floor((rows - border - 2) / block);
  const place = index === 'entry' ? 0 : (index + 1) % (across * down);
  return { x: block * (1 + (place % across)) + 1, y: block * (down - Math.floor(place / across)) + 1 };
}

/** Small repeatable generator, so that a map never changes between two starts. */
function randomFrom(seed: number): () => number {
  let state = seed * 2_654_435_761;
  return () => {
    state = (Math.imul(state ^ (state >>> 15), 2_246_822_519) + 3_266_489_917) >>> 0;
    return state / 2 ** 32;
  };
}
