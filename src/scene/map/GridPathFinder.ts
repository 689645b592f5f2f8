import { type Point, reportError, timers } from '#engine';

/** From the start cell to the end cell, both included; empty when they are the same, null when no way leads there. */
export type Path = Point[] | null;
export type PathCallback = (path: Path) => void;
type TileChecker = (y: number, x: number) => boolean;
type Rows = readonly (readonly number[])[];

interface Search {
  startX: number;
  startY: number;
  endX: number;
  endY: number;
  callback: PathCallback;
}

const diagonalCost = 1.4;
const none = -1;
const unlabelled = -1;
/** The straight ones first; without diagonals only these count. */
const steps = [
  [0, -1],
  [1, 0],
  [0, 1],
  [-1, 0],
  [-1, -1],
  [1, 1],
  [1, -1],
  [-1, 1],
] as const;

/**
 * Finds ways on a grid of cells (A*). Requests queue up; each `calculate` answers those that fail and the first
 * that succeeds. The tables are made once for a grid, so that a search allocates nothing but its path.
 */
export class GridPathFinder {
  private rows: Rows | null = null;
  private acceptable: readonly number[] | null = null;
  private checker: TileChecker | null = null;
  private neighbours = 4;
  private width = 0;
  private height = 0;
  /** Cells lie row by row in the tables, inside a border of blocked ones, so that no step leaves the grid. */
  private stride = 0;
  /** From a cell to its neighbours. */
  private offsets: number[] = [];
  private readonly queue: Search[] = [];
  private answers: { callback: PathCallback; path: Path }[] = [];
  /** For each cell the number of its region: cells of one region are connected. 0 for blocked cells. */
  private regions: Int32Array | null = null;

  // One entry for each cell, valid when its mark is that of the current search.
  private marks = new Int32Array(0);
  private currentMark = 0;
  private costs = new Float64Array(0);
  /** Cost so far plus the estimate of the rest. */
  private guesses = new Float64Array(0);
  private parents = new Int32Array(0);
  /** Place in the heap; none for closed cells. */
  private places = new Int32Array(0);
  /** Open cells, the best guess on top. */
  private heap = new Int32Array(0);
  private heapSize = 0;

  /** Rows of cell values. */
  setGrid(rows: Rows): void {
    this.rows = rows;
    this.height = rows.length;
    this.width = rows[0]?.length ?? 0;
    this.stride = this.width + 2;
    this.offsets = steps.map(([x, y]) => y * this.stride + x);
    const cells = this.stride * (this.height + 2);
    this.marks = new Int32Array(cells);
    this.costs = new Float64Array(cells);
    this.guesses = new Float64Array(cells);
    this.parents = new Int32Array(cells);
    this.places = new Int32Array(cells);
    this.heap = new Int32Array(cells);
    this.labelRegions();
  }

  /** The cell values that one can walk on. */
  setAcceptableTiles(values: readonly number[] | number): void {
    if (Array.isArray(values)) this.acceptable = values;
    else if (typeof values === 'number') this.acceptable = [values];
    this.labelRegions();
  }

  /** Has the last word on a cell whose value is acceptable. */
  setAcceptableTileChecker(checker: TileChecker | null): void {
    this.checker = checker;
  }

  enableDiagonals(): void {
    this.neighbours = 8;
    this.labelRegions();
  }

  /** The answer comes once, on a later timer tick. */
  findPath(startX: number, startY: number, endX: number, endY: number, callback: PathCallback): void {
    if (!this.regions) throw new Error('The path finder has no grid or no acceptable tiles');
    if (!this.contains(startX, startY) || !this.contains(endX, endY)) {
      throw new Error(
        `Your start or end point is outside the scope of your grid. startX:${startX} startY:${startY} endX: ${endX} endY:${endY}`,
      );
    }
    if (startX === endX && startY === endY) this.answer(callback, []);
    else if (!this.regions[this.cellAt(endX, endY)]) this.answer(callback, null);
    else this.queue.push({ startX, startY, endX, endY, callback });
  }

  calculate(): void {
    for (let search = this.queue.shift(); search; search = this.queue.shift()) {
      const path = this.search(search);
      this.answer(search.callback, path);
      if (path) return;
    }
  }

  private contains(x: number, y: number): boolean {
    return (
      Number.isInteger(x) && Number.isInteger(y) && x >= 0 && y >= 0 && x < this.width && y < this.height
    );
  }

  private answer(callback: PathCallback, path: Path): void {
    this.answers.push({ callback, path });
    timers.once(0, this, this.deliver);
  }

  private deliver(): void {
    const { answers } = this;
    this.answers = [];
    for (const { callback, path } of answers) {
      try {
        callback(path);
      } catch (error) {
        reportError(error);
      }
    }
  }

  private cellAt(x: number, y: number): number {
    return (y + 1) * this.stride + x + 1;
  }

  private search({ startX, startY, endX, endY }: Search): Path {
    const { stride, costs, marks, offsets, neighbours, checker } = this;
    const regions = this.regions!;
    const start = this.cellAt(startX, startY);
    const end = this.cellAt(endX, endY);
    if (!this.mayReach(start, end)) return null;
    this.currentMark++;
    this.heapSize = 0;
    this.open(start, none, 0, 0);
    while (this.heapSize > 0) {
      const cell = this.takeBest();
      if (cell === end) return this.tracePath(end);
      for (let step = 0; step < neighbours; step++) {
        const next = cell + offsets[step]!;
        const cost = costs[cell]! + (step < 4 ? 1 : diagonalCost);
        if (marks[next] === this.currentMark) {
          this.improve(next, cell, cost);
          continue;
        }
        if (!regions[next]) continue;
        const x = (next % stride) - 1;
        const y = (next - x - 1) / stride - 1;
        if (checker && !checker(y, x)) continue;
        this.open(next, cell, cost, this.estimate(Math.abs(x - endX), Math.abs(y - endY)));
      }
    }
    return null;
  }

  /** More than the true rest at times: ways are found sooner and are not always the shortest. */
  private estimate(dx: number, dy: number): number {
    if (this.neighbours === 4) return dx + dy;
    return dx < dy ? diagonalCost * dx + dy : diagonalCost * dy + dx;
  }

  private tracePath(end: number): Point[] {
    const path: Point[] = [];
    for (let cell = end; cell !== none; cell = this.parents[cell]!) {
      const x = (cell % this.stride) - 1;
      path.push({ x, y: (cell - x - 1) / this.stride - 1 });
    }
    return path.reverse();
  }

  // ---------------------------------------------------------------- regions

  /** A search for a place that is cut off would visit every cell around the start. */
  private mayReach(start: number, end: number): boolean {
    const regions = this.regions!;
    if (regions[start]) return regions[start] === regions[end];
    const first = this.offsets.slice(0, this.neighbours);
    return first.some((offset) => regions[start + offset] === regions[end]);
  }

  private labelRegions(): void {
    const { rows, acceptable, offsets, neighbours, heap: waiting } = this;
    if (!rows || !acceptable) return;
    const regions = new Int32Array(this.marks.length);
    rows.forEach((row, y) => {
      row.forEach((value, x) => {
        if (acceptable.includes(value)) regions[this.cellAt(x, y)] = unlabelled;
      });
    });
    let region = 0;
    for (let first = 0; first < regions.length; first++) {
      if (regions[first] !== unlabelled) continue;
      regions[first] = ++region;
      waiting[0] = first;
      for (let count = 1; count > 0; ) {
        const cell = waiting[--count]!;
        for (let step = 0; step < neighbours; step++) {
          const next = cell + offsets[step]!;
          if (regions[next] !== unlabelled) continue;
          regions[next] = region;
          waiting[count++] = next;
        }
      }
    }
    this.regions = regions;
  }

  // ---------------------------------------------------------------- open cells

  private open(cell: number, parent: number, cost: number, estimate: number): void {
    this.marks[cell] = this.currentMark;
    this.parents[cell] = parent;
    this.costs[cell] = cost;
    this.guesses[cell] = cost + estimate;
    this.rise(cell, this.heapSize++);
  }

  /** A closed cell takes the better way too, but is not visited again. */
  private improve(cell: number, parent: number, cost: number): void {
    const saved = this.costs[cell]! - cost;
    if (saved <= 0) return;
    this.parents[cell] = parent;
    this.costs[cell] = cost;
    this.guesses[cell]! -= saved;
    if (this.places[cell] !== none) this.rise(cell, this.places[cell]!);
  }

  private takeBest(): number {
    const best = this.heap[0]!;
    this.places[best] = none;
    const last = this.heap[--this.heapSize]!;
    if (this.heapSize > 0) this.sink(last);
    return best;
  }

  private rise(cell: number, place: number): void {
    const { heap, places, guesses } = this;
    const guess = guesses[cell]!;
    while (place > 0) {
      const above = (place - 1) >> 1;
      const other = heap[above]!;
      if (guesses[other]! <= guess) break;
      heap[place] = other;
      places[other] = place;
      place = above;
    }
    heap[place] = cell;
    places[cell] = place;
  }

  /** From the top down to its place. */
  private sink(cell: number): void {
    const { heap, places, guesses, heapSize } = this;
    const guess = guesses[cell]!;
    let place = 0;
    for (let below = 1; below < heapSize; below = 2 * place + 1) {
      if (below + 1 < heapSize && guesses[heap[below + 1]!]! < guesses[heap[below]!]!) below++;
      const other = heap[below]!;
      if (guesses[other]! >= guess) break;
      heap[place] = other;
      places[other] = place;
      place = below;
    }
    heap[place] = cell;
    places[cell] = place;
  }
}
