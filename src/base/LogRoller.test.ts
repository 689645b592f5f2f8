/*
 * Fills a box with four lines and lets time pass, to compare the letters they show before, during
 * and after rolling.
 */
import { beforeEach, expect, it } from 'vitest';
import { Box } from '#engine';
import { LogRoller } from './LogRoller';
import { pass } from './testing';

class Line extends Box {
  text = '';

  setData(log: string | null): void {
    this.text = log ?? '-';
  }
}

let box: Box;
const lines = () => Array.from({ length: 4 }, (_, index) => (box.getChildAt(index) as Line).text).join('');
/**
 * One roll takes 400 ms of rest and 500 ms of movement, so each pass of this length completes one.
 */
const turnMs = 1000;

beforeEach(() => {
  box = new Box();
  for (let index = 0; index < 4; index++) box.addChild(new Line());
});

it('stands still with fewer logs than lines, and rolls on round the end with more', async () => {
  const roller = new LogRoller<string>(box);
  const logs = ['a', 'b', 'c'];
  roller.show(logs);
  await pass(turnMs);
  expect([lines(), box.y]).toEqual(['abc-', 0]);

  logs.push('d', 'e');
  roller.show(logs);
  expect(lines()).toBe('abcd');
  await pass(turnMs);
  expect(lines()).toBe('bcde');
  await pass(turnMs);
  expect(lines()).toBe('cdea');

  // The roller holds this same array, so the new entry appears without another show(): from
  // position 3 of six, the lines read d, e, f, a.
  logs.push('f');
  await pass(turnMs);
  expect(lines()).toBe('defa');
  roller.show(['x', 'y']);
  await pass(turnMs);
  expect([lines(), box.y]).toEqual(['xy--', 0]);
});
