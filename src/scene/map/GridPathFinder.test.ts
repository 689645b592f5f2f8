/*
 * Checks the path finder on small grids drawn as text. `finderFor` builds a finder with diagonals,
 * and `find` sends one request through it and collects the answers. These come on a later timer
 * tick, so a case has to `pass` after `calculate` before it looks.
 */
import { describe, expect, it } from 'vitest';
import { pass } from '../../base/testing';
import { GridPathFinder, type Path } from './GridPathFinder';

/** One text a row: "#" is blocked. */
function finderFor(...rows: string[]): GridPathFinder {
  const finder = new GridPathFinder();
  finder.enableDiagonals();
  finder.setGrid(rows.map((row) => [...row].map((cell) => (cell === '#' ? 1 : 0))));
  finder.setAcceptableTiles([0]);
  return finder;
}

type Ends = [startX: number, startY: number, endX: number, endY: number];

async function find(finder: GridPathFinder, ...ends: Ends): Promise<Path[]> {
  const answers: Path[] = [];
  finder.findPath(...ends, (path) => answers.push(path));
  finder.calculate();
  // No callback may run inside `findPath` or `calculate` themselves.
  expect(answers).toEqual([]);
  await pass();
  return answers;
}

/**
 * An empty path gives an empty text, a null one undefined, so the two stay apart.
 */
const readPath = (path: Path | undefined): string | undefined =>
  path?.map(({ x, y }) => `${x},${y}`).join(' ');

describe('GridPathFinder', () => {
  it.each<{ rule: string; rows: string[]; ends: Ends; path: string }>([
    {
      rule: 'goes straight and diagonally',
      rows: ['....', '....'],
      ends: [0, 0, 3, 0],
      path: '0,0 1,0 2,0 3,0',
    },
    { rule: 'cuts corners', rows: ['.#', '#.'], ends: [0, 0, 1, 1], path: '0,0 1,1' },
    { rule: 'starts on a blocked cell', rows: ['#..'], ends: [0, 0, 2, 0], path: '0,0 1,0 2,0' },
    { rule: 'stays where it is', rows: ['..'], ends: [1, 0, 1, 0], path: '' },
    {
      rule: 'goes around walls',
      rows: ['.#...', '.#.#.', '...#.'],
      ends: [0, 0, 4, 2],
      path: '0,0 0,1 1,2 2,1 3,0 4,1 4,2',
    },
  ])('$rule', async ({ rows, ends, path }) => {
    expect((await find(finderFor(...rows), ...ends)).map(readPath)).toEqual([path]);
  });

  it('answers null where no way leads, also when the checker closes it', async () => {
    // The end is blocked here, so `findPath` itself settles it; in the next grid the wall parts
    // two regions. The checker is not part of the regions, so the last request is really searched
    // until no open cell is left.
    expect(await find(finderFor('..#'), 0, 0, 2, 0)).toEqual([null]);
    expect(await find(finderFor('.#.'), 0, 0, 2, 0)).toEqual([null]);
    const closed = finderFor('....');
    closed.setAcceptableTileChecker((y, x) => y === 0 && x !== 2);
    expect(await find(closed, 0, 0, 3, 0)).toEqual([null]);
  });

  it('answers all failing requests and one path in a step', async () => {
    const finder = finderFor('.#..');
    const answered: string[] = [];
    const ask = (name: string, startX: number, endX: number): void =>
      finder.findPath(startX, 0, endX, 0, () => answered.push(name));
    // The wall at 1 cuts this one off. The same `calculate` goes on to `first`, finds its way and
    // stops, leaving `second` queued.
    ask('lost', 0, 3);
    ask('first', 2, 3);
    ask('second', 3, 2);
    finder.calculate();
    await pass();
    expect(answered).toEqual(['lost', 'first']);
    finder.calculate();
    await pass();
    expect(answered).toEqual(['lost', 'first', 'second']);
  });

  // The grid is two cells wide and one high; fractions and NaN are refused as well.
  it.each<Ends>([
    [-1, 0, 1, 0],
    [0, 0, 2, 0],
    [0, 0, 0, 1],
    [0.5, 0, 1, 0],
    [Number.NaN, 0, 1, 0],
  ])('refuses a place outside of the grid: %s, %s to %s, %s', (...ends) => {
    expect(() => finderFor('..').findPath(...ends, () => {})).toThrow('outside the scope of your grid');
  });
});
