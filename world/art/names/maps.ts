/*
 * Draws a map's tiles and overviews from its plan. The rule reads the map id and the tile or
 * overview from the path, and ground turns them into a size and an offset; a map without a plan
 * yields undefined.
 */
import { cell, mapPlan } from '../../maps/plan';
import type { Drawing } from '../paint/index';
import type { PictureRule } from './picturePath';

export const tileSize = 512;
/** Sizes of the overviews, as shares of the map. */
const overviews: Record<string, number> = { small: 0.1, radar: 1 / 16 };

/** Tiles are named by column and row; the overviews show the whole map. */
export const mapRule: PictureRule = ({ folder, name }) => {
  const inFolder = /^(?:fight|travel|citywar)\.d\/map\/(\d+)$/.exec(folder);
  if (inFolder) {
    const id = Number(inFolder[1]);
    const tile = /^(\d+)_(\d+)$/.exec(name);
    // Tile 3_2 starts at left 3 * 512 = 1536 and top 2 * 512 = 1024.
    if (tile) return ground(id, 1, { left: Number(tile[1]) * tileSize, top: Number(tile[2]) * tileSize });
    return overviews[name] ? ground(id, overviews[name]) : undefined;
  }
  return folder === 'fight.d/minimap' ? ground(Number(name), overviews.radar!) : undefined;
};

function ground(id: number, scale: number, tile?: { left: number; top: number }): Drawing | undefined {
  const plan = mapPlan(id);
  if (!plan) return undefined;
  const size = tile
    ? { width: tileSize, height: tileSize }
    : {
        width: Math.round(plan.columns * cell.width * scale),
        height: Math.round(plan.rows * cell.height * scale),
      };
  // The tile comes after the zeros so that its offset replaces them; overviews keep 0, 0.
  return { painter: 'ground', ...size, options: { ...plan, left: 0, top: 0, ...tile, scale } };
}
