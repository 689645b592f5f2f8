import { expect, it } from 'vitest';
import { readLayouts } from '../../tools/layouts';
import { rowsOf } from './build';

it('guides only to elements that some screen has: a step without one waits for ever', async () => {
  const { game } = await readLayouts();
  const registered = new Set(Object.values(game).flatMap(({ uiGuide = {} }) => Object.values(uiGuide)));
  const lost = [...rowsOf('guideSteps').values()].filter(
    ({ dialogType, buttonID }) => dialogType !== 1 && !registered.has(buttonID as number),
  );
  expect(lost).toEqual([]);
});
