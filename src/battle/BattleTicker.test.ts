/*
 * Checks the pace, the order and the fault tolerance of the battle steps by stepping frames by
 * hand. The item and the fake battle write each phase into `phases`, which the tests then compare.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { setErrorReporter, stepFrame } from '#engine';
import { gameGlobal } from '../shell/gameGlobal';
import { BattleTicker } from './BattleTicker';

const phases: string[] = [];
const item = { update: () => phases.push('update') };
const errors = vi.fn();
let ticker: BattleTicker;

beforeEach(() => {
  phases.length = 0;
  errors.mockReset();
  setErrorReporter(errors);
  Object.assign(gameGlobal, {
    curBattle: {
      executeAI: () => phases.push('decide'),
      executeCmds: () => phases.push('execute'),
    },
  });
  ticker = new BattleTicker();
  ticker.start();
  ticker.addItem(item);
  // Added twice on purpose: the item must still be updated once a step.
  ticker.addItem(item);
});
afterEach(() => {
  ticker.clear();
  gameGlobal.curBattle = null;
  setErrorReporter(console.error);
});

function pass(frames: number, frameMs: number): void {
  for (let frame = 0; frame < frames; frame++) stepFrame(frameMs);
}

it('Battles take 30 steps a second, whole ones and in order', () => {
  pass(60, 1000 / 60);
  // Sixty frames make one second; each step leaves three entries, so about 90 entries are 30
  // steps.
  expect(Math.abs(phases.length / 3 - 30)).toBeLessThan(2);
  expect(phases.slice(0, 6)).toEqual(['update', 'decide', 'execute', 'update', 'decide', 'execute']);
});

it('What a screen shows goes on with the next battle', () => {
  ticker.clear();
  pass(3, 40);
  expect(phases).toEqual([]);
  ticker.start();
  pass(1, 40);
  expect(phases[0]).toBe('update');
});

it('Steps that come too late are left out', () => {
  // One second in four frames would hold 30 steps, but each late frame runs just one.
  pass(4, 250);
  expect(phases.filter((phase) => phase === 'update')).toHaveLength(4);
});

it('A fault in one phase stops neither the others nor the next step', () => {
  const fail = (): never => {
    throw new Error('broken');
  };
  Object.assign(gameGlobal.curBattle!, { executeAI: fail, executeCmds: fail });
  // Removed and added again so that the failing item comes first.
  ticker.removeItem(item);
  ticker.addItem({ update: fail });
  ticker.addItem(item);
  pass(3, 40);
  expect(phases).toEqual(['update', 'update', 'update']);
  // Three faults in each of three steps.
  expect(errors).toHaveBeenCalledTimes(9);
});
