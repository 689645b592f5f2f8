import { beforeAll, expect, it } from 'vitest';
import { Data } from '#data';
import { stoneAt } from './stone';

beforeAll(() => {
  const rows = { 0: [0, 1, 100, 0, 0, [11]], 1: [1, 2, 400, 0, 0, [11, 12]] };
  Data.buildData({ ancientStone: rows, maxAncientStones: 2 }, { asyncDataGetter: async () => [] });
});

it.each([
  { experience: 0, level: 1, progress: 0 },
  { experience: 50, level: 1, progress: 0.5 },
  // Thresholds are totals, so the ring of the next level does not start empty.
  { experience: 100, level: 2, progress: 0.25 },
  { experience: 999, level: 2, progress: 1 },
])('is at level $level with $experience', ({ experience, level, progress }) => {
  expect(stoneAt(experience)).toMatchObject({ level, progress });
});
