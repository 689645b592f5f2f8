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
    mapItems: [],
  };
}
