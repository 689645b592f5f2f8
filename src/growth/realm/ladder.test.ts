import { expect, it } from 'vitest';
import { Data } from '#data';
import { bonusOf, costsOf, stageOf, stepGain } from './ladder';

it.each([
  [2, 1, 4],
  [9, 0, 4],
  [9, 3, 1],
  [9, 6, 2],
  [10, 7, 3],
  [11, 7, 2],
  [11, 8, 3],
])('a layer of %i levels has level %i in part %i', (maxLevel, level, stage) => {
  expect(stageOf(maxLevel, level)).toBe(stage);
});

/** Every step for a property of its own, apart from the breakthrough, which is for that of the first step. */
const layer = (maxLevel: number, amount: number): Data.Hierarchy => {
  const steps = [1, 2, 3, 4, 5, 6, 7, 8, 1].map((id) => [id, amount]);
  return new Data.Hierarchy([1, 1, '层', maxLevel, steps, [[50, 2]], [[51, 3]], 2, [], [[9, 10 * amount]]]);
};
const layers = [layer(3, 1), layer(4, 10)];

it('adds up the steps of finished layers and levels', () => {
  // First layer: three levels and two breakthroughs. Second: two levels with their breakthroughs.
  expect(stepGain(layers, 2, 3, 1)).toEqual({
    preAttr: { key: 1, value: 45 },
    curAttr: { key: 1, value: 55 },
  });
  // The breakthrough comes after the first step of its own level.
  expect(stepGain(layers, 2, 3, 9)).toEqual({
    preAttr: { key: 1, value: 55 },
    curAttr: { key: 1, value: 65 },
  });
  expect(stepGain(layers, 2, 3, 2).preAttr).toEqual({ key: 2, value: 23 });
  expect(bonusOf(layers, 2)).toEqual([{ preAtt: { key: 9, value: 10 }, curAtt: { key: 9, value: 110 } }]);
});

it('asks nothing for the advance itself', () => {
  const prices = [
    [1, 8],
    [3, 9],
    [4, 9],
  ].map(([level, position]) => costsOf(layers[1]!, level!, position!).map(({ key }) => key));
  expect(prices).toEqual([[50], [51], []]);
});
