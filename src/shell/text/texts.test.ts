/*
 * Checks the text helpers by fixed examples: how numbers are shortened and rounded, names cut,
 * markup escaped and table lists read. Each number case carries its own function, so helpers with
 * further arguments are wrapped in arrows.
 */
import { describe, expect, it } from 'vitest';
import { isHtmlSpan, wrapHtmlSpan } from './html';
import { stripServerPrefix, truncateByWidth } from './names';
import { formatBigNumber, formatPropValue, formatShortNumber, formatWanYi, toFixedText } from './numberTexts';
import { parseDayTimes, parseItemPairs } from './parseLists';

describe('numbers', () => {
  // The unit is chosen before rounding, so 99_999_999 becomes 10000万 and not 1亿. In
  // `formatBigNumber` the digits before the point limit the decimals: 1234.5678 has four, which
  // leaves one, hence 1234.6万. Multiples are cut instead of rounded.
  it.each([
    [formatBigNumber, 99_999, '99999'],
    [formatBigNumber, 100_000, '10万'],
    [formatBigNumber, 123_456, '12.35万'],
    [formatBigNumber, 1_234_567, '123.46万'],
    [formatBigNumber, 12_345_678, '1234.6万'],
    [formatBigNumber, 123_456_789, '1.23亿'],
    [formatBigNumber, 1e12, '1兆'],
    [formatBigNumber, 1e16, '10000兆'],
    [formatShortNumber, 9999, '9999'],
    [formatShortNumber, 10_000, '1.00万'],
    [formatShortNumber, 123_456, '12.3万'],
    [formatShortNumber, 1_234_567, '123万'],
    [formatShortNumber, 99_999_999, '10000万'],
    [formatShortNumber, 123_456_789, '1.23亿'],
    [formatWanYi, 99_994_999, '9999万'],
    [formatWanYi, 99_995_000, '10000万'],
    [formatWanYi, 150_000_000, '2亿'],
    [(value: number) => toFixedText(value, 2), 1, '1.00'],
    [(value: number) => toFixedText(value, 2), 1.2345, '1.23'],
    [(value: number) => toFixedText(value, 0), 0.5, '1'],
    [(value: number) => formatPropValue(1, value), 1234, '12.34%'],
    [(value: number) => formatPropValue(3, value), 12_345, '1.23倍'],
  ])('%o writes %d as %s', (write, value, text) => {
    expect(write(value)).toBe(text);
  });
});

it('cuts names by width', () => {
  expect(truncateByWidth('一二三四五六七八')).toBe('一二三四五六七');
  // The two letters take 2 of the 14, which leaves room for six characters of width 2.
  expect(truncateByWidth('ab一二三四五六七')).toBe('ab一二三四五六');
  // Only the first dot ends the prefix.
  expect(['s12.Hero', 'h3.a.b', 'boss1号'].map(stripServerPrefix)).toEqual(['Hero', 'a.b', 'boss1号']);
});

it('shows texts of players as they were written', () => {
  expect(wrapHtmlSpan('a<b & c')).toBe('<span>a&lt;b &amp; c</span>');
  expect(isHtmlSpan("<span style = 'color:#fff'>a\nb</span>")).toBe(true);
});

it('reads the lists of the tables', () => {
  expect(parseItemPairs('1,2;3,4')).toEqual([
    { idx: 1, count: 2 },
    { idx: 3, count: 4 },
  ]);
  // A lone 12 means hours, 12 * 3600 = 43,200 seconds; four parts are no clock time and give 0.
  expect(parseDayTimes('0:30;12;1:2:3:4')).toEqual([1800, 43_200, 0]);
});
