import { GridPathFinder } from '#gridPathFinder';

const size = 200;
const blockedShare = 0.25;
const warmUp = 300;
const count = 2000;

/** Mean milliseconds for a way between two places on a large map; every run asks for the same ways. */
export function measureWays(): number {
  let seed = 7;
  const random = (): number => (seed = (seed * 16_807) % 2_147_483_647) / 2_147_483_647;
  const place = (): number => Math.floor(random() * size);
  const finder = new GridPathFinder();
  finder.enableDiagonals();
  finder.setGrid(
    Array.from({ length: size }, () => Array.from({ length: size }, () => Number(random() < blockedShare))),
  );
  finder.setAcceptableTiles([0]);
  let start = 0;
  for (let way = -warmUp; way < count; way++) {
    if (way === 0) start = performance.now();
    finder.findPath(place(), place(), place(), place(), () => {});
    finder.calculate();
  }
  return (performance.now() - start) / count;
}
