/*
 * Checks the guide's data against what a player can follow. Steps are compared with the element
 * ids that the screen layouts register, and features with the levels at which they open.
 */
import { expect, it } from 'vitest';
import { readLayouts } from '../../tools/layouts';
import { rowsOf } from './build';
import type { Requirement } from './rows';

it('guides only to elements that some screen has: a step without one waits for ever', async () => {
  const { game } = await readLayouts();
  const registered = new Set(Object.values(game).flatMap(({ uiGuide = {} }) => Object.values(uiGuide)));
  // Steps of dialogType 1 are exempt from having a registered button.
  const lost = [...rowsOf('guideSteps').values()].filter(
    ({ dialogType, buttonID }) => dialogType !== 1 && !registered.has(buttonID as number),
  );
  expect(lost).toEqual([]);
});

it('introduces one feature a level: a player follows one arrow at a time', () => {
  const levels = [...rowsOf('moduleOpens').values()]
    .filter(({ isShow }) => isShow === 1)
    .map(({ condition }) => (condition as Requirement[])[0]![1]);
  // Keeps repeats of a level: 3, 5, 5 leaves one 5.
  expect(levels.filter((level, i) => levels.indexOf(level) !== i)).toEqual([]);
});
