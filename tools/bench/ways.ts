import PF from 'pathfinding';
import { GridPathFinder } from '#gridPathFinder';
import { median } from './median';

const size = 200;
const blockedShare = 0.3;
const batches = 24;
const waysInBatch = 60;
const warmUp = 4;

interface Way {
  from: [x: number, y: number];
  to: [x: number, y: number];
}

/**
 * Milliseconds for a way between two places on a large map, with our finder and with that of a well-known library.
 * Both search the same map for the same ways in turns; every run asks for the same.
 */
export function measureWays(): { ours: number; library: number } {
  let seed = 7;
  const random = (): number => (seed = (seed * 16_807) % 2_147_483_647) / 2_147_483_647;
  const rows = Array.from({ length: size }, () =>
    Array.from({ length: size }, () => Number(random() < blockedShare)),
  );
  const place = (): [number, number] => {
    for (;;) {
      const cell: [number, number] = [Math.floor(random() * size), Math.floor(random() * size)];
      if (!rows[cell[1]]![cell[0]]) return cell;
    }
  };

  const finder = new GridPathFinder();
  finder.enableDiagonals();
  finder.setGrid(rows);
  finder.setAcceptableTiles([0]);
  const findOurs = ({ from, to }: Way): void => {
    finder.findPath(...from, ...to, () => {});
    finder.calculate();
  };

  const library = new PF.AStarFinder({ diagonalMovement: PF.DiagonalMovement.Always });
  const grid = new PF.Grid(rows);
  // A search leaves its marks in the grid; the copies are made before the clock runs.
  const times = { ours: [] as number[], library: [] as number[] };
  for (let batch = 0; batch < batches + warmUp; batch++) {
    const ways = Array.from({ length: waysInBatch }, (): Way => ({ from: place(), to: place() }));
    const grids = ways.map(() => grid.clone());
    const ours = timeOf(() => ways.forEach(findOurs));
    const theirs = timeOf(() => {
      for (const [index, { from, to }] of ways.entries()) library.findPath(...from, ...to, grids[index]!);
    });
    if (batch < warmUp) continue;
    times.ours.push(ours / waysInBatch);
    times.library.push(theirs / waysInBatch);
  }
  return { ours: median(times.ours), library: median(times.library) };
}

function timeOf(work: () => void): number {
  const start = performance.now();
  work();
  return performance.now() - start;
}
