/*
 * Checks when the timer sends an idle player out of the city. A clock set by hand, a plain object
 * as the screen and a spy for the journey replace the real ones, so two minutes of waiting pass in
 * a moment.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { setClock } from '#engine';
import { pass } from '../../../base/testing';
import { installManagers } from '../../../core/testing';
import { installUi } from '../../../shell/ui';
import { tableRows } from '../testing';
import { IdleCityJumpTimer } from './IdleCityJumpTimer';

const field = 20;
const travel = vi.fn();
let clockMs: number;
let screen: { empty: boolean; touchTime: number };

beforeEach(() => {
  clockMs = 1_000_000;
  setClock(() => clockMs);
  screen = { empty: true, touchTime: 0 };
  travel.mockClear();
  installUi({ manager: screen } as never);
  Data.buildData(
    { worldMap: tableRows('WorldMap', { 1: { id: 1, type: 1, transferId: 7 } }) },
    {
      // City 1 points to transfer 7, which leads to scene 20, the one the journey must name.
      asyncDataGetter: async () =>
        Object.values(tableRows('Transfer', { 7: { id: 7, targetSceneId: field } })),
    },
  );
});
afterEach(() => setClock(null));

it.each([
  { rule: 'leaves after half a minute', seconds: 31, leaves: true },
  { rule: 'stays while the player reads', open: 'dialog', seconds: 120, leaves: false },
  { rule: 'is not kept by the reminder of a task', open: 'reminder', seconds: 31, leaves: true },
])('Who stands about in the city $rule', async ({ open, seconds, leaves }) => {
  screen.empty = !open;
  const closeWeakGuide = (): void => {
    // Closing the reminder counts as a touch at this moment, yet the player still has to leave in
    // time.
    if (open === 'reminder') Object.assign(screen, { empty: true, touchTime: clockMs });
    open = undefined;
  };
  installManagers({ guide: { closeWeakGuide }, fight: { tryEnterWildCrowdsBattle: travel } });
  const timer = new IdleCityJumpTimer();
  timer.vaild = true;
  // Each round is 100 ms, so 31 seconds are at most 310 rounds.
  for (let frame = 0; frame < seconds * 10 && !travel.mock.calls.length; frame++) {
    clockMs += 100;
    // The transfers load asynchronously, so the journey can only follow after a pause.
    if (timer.checkJump()) await pass(20);
  }
  expect(travel.mock.calls.map(([sceneId]) => sceneId)).toEqual(leaves ? [field] : []);
});
