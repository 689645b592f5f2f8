/*
 * Draws the cell grid of a map into a graphics object, leaving out blocked cells. One function
 * fills the cells of the whole map, the other marks centres within a given range; both turn cell
 * numbers into map pixels by the fixed cell size.
 */
import type { Graphics } from '#engine';
import { CELL_HEIGHT, CELL_WIDTH } from './cells';
import type { SceneCells } from './SceneCells';

/** Every walkable cell of the map. */
export function drawCells(graphics: Graphics, cells: SceneCells): void {
  for (let x = 0; x < cells.maxRow - 1; x++) {
    for (let y = 0; y < cells.maxCol - 1; y++) {
      if (cells.isBlocked(x, y)) continue;
      const left = x * CELL_WIDTH;
      const top = y * CELL_HEIGHT;
      graphics.rect(left, top, CELL_WIDTH, CELL_HEIGHT, '#000000');
      // One pixel smaller on each side, so the black below stays visible as a border around 70 by
      // 46 pixels of blue.
      graphics.rect(left + 1, top + 1, CELL_WIDTH - 2, CELL_HEIGHT - 2, '#0000ff');
    }
  }
}

/** The middles of the walkable cells in view. */
export function drawCellCenters(
  graphics: Graphics,
  cells: SceneCells,
  view: { firstColumn: number; firstRow: number; lastColumn: number; lastRow: number },
): void {
  // The last column and row are not drawn themselves.
  for (let x = view.firstColumn; x < view.lastColumn; x++) {
    for (let y = view.firstRow; y < view.lastRow; y++) {
      if (cells.isBlocked(x, y)) continue;
      // Cell 2, 1 gets its dot at 180, 72.
      graphics.circle(x * CELL_WIDTH + CELL_WIDTH / 2, y * CELL_HEIGHT + CELL_HEIGHT / 2, 3, '#00ff00');
    }
  }
}
