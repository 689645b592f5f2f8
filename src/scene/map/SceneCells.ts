import { DisplayNode, type Point, timers } from '#engine';
import { GridPathFinder, type PathCallback } from '#gridPathFinder';
import { CELL_HEIGHT, CELL_WIDTH } from './cells';
import { DIR_DX, DIR_DY, dirFromDelta, dirSideVector, dirVector } from './directions';
import { GridOccupancy } from './GridOccupancy';
import { MapResource } from './MapResource';

/** From the direction toward the searcher outward to both sides. */
const turns = [0, 1, -1, 2, -2, 3, -3, 4];

/** What the battle asks the map about its cells. `maxRow` counts them across, `maxCol` down. */
export class SceneCells extends DisplayNode {
  maxRow = 0;
  maxCol = 0;
  readonly resource = new MapResource();
  /** Cells that the view touches, edges included. */
  protected readonly activeArea = { firstColumn: 0, firstRow: 0, lastColumn: 0, lastRow: 0 };
  private finder: GridPathFinder | null = null;
  private hasCalculated = false;

  // ---------------------------------------------------------------- cells

  isBlocked(x: number, y: number): boolean {
    if (x < 0 || y < 0 || x > this.maxRow || y > this.maxCol) return true;
    return this.resource.isBlocked(x, y);
  }

  /** A figure there is half hidden. */
  isMasked(x: number, y: number): boolean {
    return this.isOnMap(x, y) && this.resource.isMasked(x, y);
  }

  /** In view, or no more than `margin` cells beyond. */
  isInActiveArea(x: number, y: number, margin = 0): boolean {
    const { firstColumn, firstRow, lastColumn, lastRow } = this.activeArea;
    return (
      this.isOnMap(x, y) &&
      x >= firstColumn - margin &&
      x <= lastColumn + margin &&
      y >= firstRow - margin &&
      y <= lastRow + margin
    );
  }

  // ---------------------------------------------------------------- paths

  /** The answer comes on a later timer tick; null when no way leads there. */
  findPath(
    startX: number,
    startY: number,
    endX: number,
    endY: number,
    callback: PathCallback,
    receiver?: unknown,
  ): void {
    if (!this.finder) return;
    const answer: PathCallback = (path) => callback.call(receiver, path);
    try {
      this.finder.findPath(startX, startY, endX, endY, answer);
    } catch {
      // The server may name a place beyond the map.
      timers.once(0, answer, answer, [null]);
    }
  }

  /** Once between two calls of `clearCalculatePathFlag`. */
  calculatePath(): void {
    if (!this.finder || this.hasCalculated) return;
    this.hasCalculated = true;
    this.finder.calculate();
  }

  clearCalculatePathFlag(): void {
    this.hasCalculated = false;
  }

  setAcceptableTileChecker(isAcceptable: (y: number, x: number) => boolean): void {
    this.finder?.setAcceptableTileChecker(isAcceptable);
  }

  /** Roads that open or close later count for every step, but a path ends only where one could walk at first. */
  protected layOutCells(): void {
    const { resource } = this;
    this.maxRow = resource.maxRow;
    this.maxCol = resource.maxCol;
    const rows = Array.from({ length: this.maxCol }, (_, y) =>
      Array.from({ length: this.maxRow }, (_, x) => Number(resource.isBlocked(x, y))),
    );
    this.finder = new GridPathFinder();
    this.finder.enableDiagonals();
    this.finder.setGrid(rows);
    this.finder.setAcceptableTiles([0]);
    this.finder.setAcceptableTileChecker((y, x) => !this.isBlocked(x, y));
  }

  // ---------------------------------------------------------------- free cells for one figure

  /** The cell itself unless somebody stands there. */
  getGridNotOccupy(x: number, y: number, actor: Point, out: Point = { x: 0, y: 0 }): Point {
    return GridOccupancy.hasGrid(x, y) ? this.getGridRoundNotOccupy(x, y, actor, out) : place(out, x, y);
  }

  /** A free neighbour, those on the actor's side first; the cell itself when there is none. */
  getGridRoundNotOccupy(x: number, y: number, actor: Point, out?: Point): Point {
    return this.getGridRoundNotOccupyRaduis(x, y, actor, out);
  }

  /** The same `extra` cells further away, where cells beside those straight ahead are tried too. */
  getGridRoundNotOccupyRaduis(
    x: number,
    y: number,
    actor: Point,
    out: Point = { x: 0, y: 0 },
    extra = 0,
  ): Point {
    const toward = dirFromDelta(x * CELL_WIDTH, y * CELL_HEIGHT, actor.x * CELL_WIDTH, actor.y * CELL_HEIGHT);
    for (const turn of turns) {
      const dir = (toward + turn + 8) % 8;
      const ray = dirVector(dir);
      const side = dirSideVector(dir);
      for (let aside = 0; aside <= extra; aside++) {
        const cellX = x + ray.x * (extra + 1) + side.x * aside;
        const cellY = y + ray.y * (extra + 1) + side.y * aside;
        if (!GridOccupancy.hasGrid(cellX, cellY) && !this.isBlocked(cellX, cellY))
          return place(out, cellX, cellY);
      }
    }
    return place(out, x, y);
  }

  // ---------------------------------------------------------------- walkable cells around a place

  /** Outward in rows, up to `max` cells or a few more; 0 for all. `gapX`, `gapY`: cells left out in between. */
  getMovablePosAround4(
    x: number,
    y: number,
    rangeX: number,
    rangeY: number,
    max = 0,
    gapX = 0,
    gapY = 0,
    alternate = false,
  ): Point[] {
    const found: Point[] = [];
    const centerX = limit(x, this.maxRow);
    const centerY = limit(y, this.maxCol);
    for (let dy = 0, row = 0; dy <= rangeY; dy += gapY + 1, row++) {
      for (let dx = alternate && row % 2 ? gapX : 0; dx <= rangeX; dx += gapX + 1) {
        for (const signX of dx ? [1, -1] : [1]) {
          for (const signY of dy ? [1, -1] : [1])
            this.collect(found, centerX + signX * dx, centerY + signY * dy);
        }
        if (max > 0 && found.length >= max) return found;
      }
    }
    return found;
  }

  /** Column by column in a square; searched further out when it has fewer than `max`. */
  getMovablePosAround3(x: number, y: number, range: number, max = 0): Point[] {
    const found: Point[] = [];
    const centerX = limit(x, this.maxRow);
    const centerY = limit(y, this.maxCol);
    const right = limit(centerX + range, this.maxRow);
    const bottom = limit(centerY + range, this.maxCol);
    for (let column = limit(centerX - range, this.maxRow); column <= right; column++) {
      for (let row = limit(centerY - range, this.maxCol); row <= bottom; row++) {
        this.collect(found, column, row);
        if (max > 0 && found.length >= max) return found;
      }
    }
    return max > 0 ? this.getMovablePosAround(centerX, centerY, range + 5, max) : found;
  }

  /** Every other cell of every other ring; searched further out when they have fewer than `max`. */
  getMovablePosAround2(x: number, y: number, rings: number, max = 0, withCentre = true): Point[] {
    const found: Point[] = [];
    const centerX = limit(x, this.maxRow);
    const centerY = limit(y, this.maxCol);
    if (withCentre) this.collect(found, centerX, centerY);
    for (let radius = 1; radius <= rings; radius += 2) {
      this.walkRing(centerX, centerY, radius, found);
      if (max > 0 && found.length >= max) return found;
    }
    return max > 0 ? this.getMovablePosAround(centerX, centerY, rings + 5, max) : found;
  }

  getMovablePosAround(x: number, y: number, range: number, max: number): Point[] {
    return this.getMovablePosAroundRange(x, y, 2, 2 + range, max, 3);
  }

  /**
   * Along the eight directions, `step` cells apart. A band of radii with fewer than `max` cells gives way to the next
   * one; when the map is exhausted, the fullest band is the answer.
   */
  getMovablePosAroundRange(x: number, y: number, from: number, to: number, max: number, step = 1): Point[] {
    const furthest = Math.max(this.maxRow, this.maxCol);
    let best: Point[] = [];
    while (from <= furthest) {
      const found: Point[] = [];
      for (let radius = from; radius < to; radius += step) {
        for (let dir = 0; dir < 8; dir++) {
          const cellX = x + DIR_DX[dir]! * radius;
          const cellY = y + DIR_DY[dir]! * radius;
          if (this.isOnMap(cellX, cellY)) this.collect(found, cellX, cellY);
          if (found.length >= max) return found;
        }
      }
      if (found.length > best.length) best = found;
      if (x < 0 || x >= this.maxRow) x = somewhereInTheMiddle(this.maxRow);
      if (y < 0 || y >= this.maxCol) y = somewhereInTheMiddle(this.maxCol);
      [from, to, step] = [to, to + Math.max(to - from, 0) + 2, 1];
    }
    return best;
  }

  /** The cell itself, or a walkable one near it. */
  checkPosLegal(x: number, y: number): Point {
    const itself = { x, y };
    return this.isBlocked(x, y) ? (this.getMovablePosAround(x, y, 1, 1)[0] ?? itself) : itself;
  }

  /** Two squares of eight places around a cell: first the sides, then the corners of each. */
  getSudokuPos(x: number, y: number, distance = 2): Point[] {
    return [distance, 2 * distance].flatMap((d) =>
      [
        [-d, 0],
        [d, 0],
        [0, -d],
        [0, d],
        [-d, -d],
        [d, -d],
        [-d, d],
        [d, d],
      ].map(([dx, dy]) => this.checkPosLegal(x + dx!, y + dy!)),
    );
  }

  private isOnMap(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.maxRow && y < this.maxCol;
  }

  private collect(found: Point[], x: number, y: number): void {
    if (!this.isBlocked(x, y)) found.push({ x, y });
  }

  /** Clockwise from the upper left corner, every other cell. */
  private walkRing(centerX: number, centerY: number, radius: number, found: Point[]): void {
    let x = centerX - radius;
    let y = centerY - radius;
    const side = 2 * radius;
    for (let step = 0; step < 4 * side; step++) {
      const { x: dx, y: dy } = dirVector((2 + 2 * Math.floor(step / side)) % 8);
      x += dx;
      y += dy;
      if (step % 2 === 0) this.collect(found, x, y);
    }
  }
}

function place(out: Point, x: number, y: number): Point {
  out.x = x;
  out.y = y;
  return out;
}

function limit(value: number, count: number): number {
  return Math.max(0, Math.min(value, count - 1));
}

function somewhereInTheMiddle(count: number): number {
  return Math.floor((0.6 * Math.random() + 0.2) * count);
}
