import type { MapItem } from '../../src/scene/map/mapFile';
import { cell, isCovered, isWalkable, type MapPlan } from './plan';

const walkable = 1;
const covered = 2;
/** Ambient effects: clouds, blinking tiles, and moving tiles with the walking trail. */
const skyEffects: Partial<Record<MapPlan['theme'], number[]>> = {
  city: [2, 4],
  river: [1, 4],
  sky: [2, 3],
  temple: [2, 3],
};
/** On the board of travels it's a fine day, though a river runs there. */
const skyEffectsOf: Partial<Record<number, number[]>> = { 444: [3] };

/** The map file as the client reads it. Cells are keyed by 1000 * x + y. */
export function mapFile(plan: MapPlan): object {
  const roadFlags: Record<number, number> = {};
  for (let x = 0; x < plan.columns; x++) {
    for (let y = 0; y < plan.rows; y++) {
      if (isWalkable(plan, x, y)) roadFlags[1000 * x + y] = walkable + (isCovered(plan, x, y) ? covered : 0);
    }
  }
  return {
    width: plan.columns * cell.width,
    height: plan.rows * cell.height,
    tileWidth: 512,
    tileHeight: 512,
    cellWidth: cell.width,
    cellHeight: cell.height,
    roadFlags,
    areas: [],
    skyEffects: skyEffectsOf[plan.id] ?? skyEffects[plan.theme] ?? [4],
    mapItems: plan.theme === 'city' ? cityItems(plan) : [],
  };
}

/** Fire burns around the great square, and lanterns drift on the ponds. */
function cityItems({ columns, rows, obstacles }: MapPlan): MapItem[] {
  const [middleX, middleY] = [(columns / 2) * cell.width, (rows / 2) * cell.height];
  const corners = [-1, 1].flatMap((side) =>
    [-1, 1].map((end) => ({ x: middleX + side * 300, y: middleY + end * 230 })),
  );
  const braziers = corners.map(
    (corner): MapItem => ({
      sourceType: 'image',
      source: 'brazier.png',
      ...corner,
      pivotX: 44,
      pivotY: 44,
    }),
  );
  const flames = corners.map(
    ({ x, y }): MapItem => ({ sourceType: 'clip', source: 'flame.json', x, y: y - 34, blendMode: 'add' }),
  );
  const lanterns = obstacles
    .filter(({ kind }) => kind === 'pond')
    .map((pond): MapItem => {
      const [x, y] = [(pond.x + 0.5) * cell.width, (pond.y + 0.5) * cell.height];
      const drift = pond.halfWidth * cell.width * 0.5;
      const step = (left: number, top: number) => ({
        props: { x: x + left * drift, y: y + top * 14 },
        duration: 6000,
        time: 1,
      });
      return {
        sourceType: 'image',
        source: 'water_lantern.png',
        x: x - drift,
        y,
        pivotX: 28,
        pivotY: 28,
        tweens: [step(0, 1), step(1, 0), step(0, -1), step(-1, 0)],
      };
    });
  // Light lies over all else: every change between the two would interrupt the drawing.
  return [...braziers, ...lanterns, ...flames];
}
