/*
 * Checks which free city is proposed, with a fixed number in place of chance.
 */
import { expect, it } from 'vitest';
import { pb } from '#pb';
import { idleCity } from './idleCity';

// Each level allows two cities. In the second case the best level is full, so its idle city 3 is
// passed over for 2.
it.each([
  { rule: 'is one of the best level', occupied: [0, 1, 1], idle: [[1], [2], [3, 4]], city: 4 },
  { rule: 'is a lesser one where the best are full', occupied: [0, 1, 2], idle: [[1], [2], [3]], city: 2 },
  { rule: 'is a lesser one where nothing is free', occupied: [0, 1, 1], idle: [[1], [], []], city: 1 },
  { rule: 'is none when all is taken', occupied: [2, 2, 2], idle: [[1], [2], [3]], city: 0 },
])('the city that is proposed $rule', ({ occupied, idle, city }) => {
  const summary = new pb.MineAreaSummaryAck({
    occupiedNum: occupied.map((value) => ({ key: 2, value })),
    idleMineIndexes: idle.map((mineIndexes) => ({ mineIndexes })),
  });
  // 0.99 picks the last of the list, hence 4 out of 3 and 4.
  expect(idleCity(summary, () => 0.99)).toBe(city);
});
