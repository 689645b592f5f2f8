/*
 * Feeds requirements in their different written forms to the shared evaluator and compares both
 * progress texts. The fake manager offers conditions that count and one, id 9, that is merely
 * reached or not.
 */
import { beforeAll, expect, it } from 'vitest';
import { installManagers } from '../testing';
import { ConditionEval, type Requirement } from './ConditionEval';

const held: Record<number, number> = { 1: 3, 2: 1_234_567 };
const condition = (id: number) => ({
  stateDesc: id === 9 ? '未激活' : '级',
  isReach: id === 9,
  check: (needed: number) => (held[id] ?? 0) >= needed,
  getValue: () => held[id] ?? 0,
  getDesc: async (needed: number) => `条件${needed}`,
});

beforeAll(() => {
  // Id 300 gets no condition, which must give empty texts instead of an error.
  const getCondition = (id: number) => (id < 300 ? condition(id) : undefined);
  installManagers({ condition: { getCondition } });
});

it.each([
  { requirement: { key: 1, value: 5 }, text: '条件5  (3/5)', progress: '3级' },
  { requirement: { id: 1, count: 2 }, text: '条件2  (2/2)', progress: '已完成' },
  { requirement: { k: 2, v: 2_000_000 }, text: '条件2000000  (123.46万/200万)', progress: '1234567级' },
  { requirement: { key: 9, value: 1 }, text: '条件1  未激活', progress: '未激活' },
  { requirement: { key: 272, value: 0, subs: { 1: 2, 5: 3 } }, text: '条件5  (0/5)', progress: '0级' },
  { requirement: { key: 300, value: 1 }, text: '', progress: '' },
])('describes $requirement', async ({ requirement, text, progress }) => {
  // The value 0 with subs 2 and 3 becomes a need of 5, hence 0/5; holding 3 of 2 is capped to 2/2.
  const evaluator = ConditionEval.create();
  evaluator.parser(requirement as unknown as Requirement);
  expect(evaluator.getProgressDesc()).toBe(progress);
  expect(await evaluator.getConditionDescWidthProgress()).toBe(text);
});
