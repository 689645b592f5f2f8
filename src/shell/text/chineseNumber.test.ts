/*
 * Pins down where `toChineseNumber` writes 零 and where it leaves out 一, both within groups of four
 * digits and between them.
 */
import { expect, it } from 'vitest';
import { toChineseNumber } from './chineseNumber';

it.each([
  [0, '零'],
  [10, '十'],
  [15, '十五'],
  [20, '二十'],
  [101, '一百零一'],
  [110, '一百十'],
  [1010, '一千零十'],
  [10_000, '一万'],
  [10_001, '一万零一'],
  [10_100, '一万零一百'],
  [100_010, '十万零十'],
  [1_100_000, '一百十万'],
  [100_000_001, '一亿零一'],
])('writes %i as %s', (value, text) => {
  expect(toChineseNumber(value)).toBe(text);
});
