import PF from 'pathfinding';
import { GridPathFinder } from '#gridPathFinder';
import type { Work } from './page';

const size = 200;
const blockedShare = 0.3;
const waysInBatch = 20;

interface Way {
  from: [x: number, y: number];
  to: [x: number, y: number];
}

/**
 * Ways between two places on a large map, found by our finder and by that of a well-known library. Both search the same
 * map for the same ways; every run asks for the same.
 */
export function findWays(): Record<'ours' | 'library', Work> {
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
  let ways: Way[] = [];
  // A search leaves its marks in the grid; the copies are made before the clock runs.
  let grids: PF.Grid[] = [];
  return {
    ours: {
      prepare() {
        ways = Array.from({ length: waysInBatch }, () => ({ from: place(), to: place() }));
      },
      run() {
        ways.forEach(findOurs);
        return ways.length;
      },
    },
    library: {
      prepare() {
        grids = ways.map(() => grid.clone());
      },
      run() {
        for (const [index, { from, to }] of ways.entries()) library.findPath(...from, ...to, grids[index]!);
        return ways.length;
      },
    },
  };
}
