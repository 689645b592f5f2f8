/*
 * Pins the texts that the formatters and the date arithmetic produce, with a table of cases for
 * each function. The dates are built from local fields or from UTC to suit the mask, so the
 * expected texts do not depend on the zone of the device.
 */
import { expect, it } from 'vitest';
import { addToDate } from './dateMath';
import { formatDate } from './formatDate';
import { formatDuration } from './formatDuration';
import { formatTick } from './formatTick';

it.each([
  [3725, 2, '62:05'],
  [3725, 3, '01:02:05'],
  [3725, -1, '01时02分05秒'],
  [90_061, 3, '25:01:01'],
  [90_061, 4, '01天01时01分01秒'],
  [90_061, 8, '01天01:01:01'],
  [600, 5, '刚刚'],
  [660, 5, '11分钟前'],
  [7200, 5, '2小时前'],
  [172_800, 5, '2天前'],
  [3601, 6, '1小时'],
  [3660, 6, '2小时'],
  [61, 6, '2分钟'],
  [5, 6, '1分钟'],
])('%d seconds in style %d are %s', (seconds, style, text) => {
  expect(formatDuration(seconds, style)).toBe(text);
});

it.each([
  [-5, 'HH:MM:ss', '00:00:00'],
  [90, 'HH:MM:ss', '00:01:30'],
  [90_000, 'D天HH:MM:ss', '1天01:00:00'],
  [3725, '#D天HH时MM分ss秒', '01时02分05秒'],
  [0, '#HH时MM分', '00时00分'],
  [7200, 'D天HH时MM分ss秒&', '0天02时'],
  [3605, 'HH时MM分ss秒@', '01时05秒'],
  [36_005, 'HH:MM:ss@', '10:05'],
])('counts %d seconds down in "%s" as "%s"', (seconds, pattern, text) => {
  expect(formatTick(seconds, pattern)).toBe(text);
});

it.each([
  ['yyyy-mm-dd HH:MM:ss', '2024-03-07 00:05:09'],
  ['yy/m/d h:M:s', '24/3/7 12:5:9'],
  ['mm月dd日 HH:MM', '03月07日 00:05'],
])('writes a date as %s', (mask, text) => {
  expect(formatDate(new Date(2024, 2, 7, 0, 5, 9), mask)).toBe(text);
  // The same clock reading, taken as UTC this time, has to give the same text under a mask with
  // "u".
  expect(formatDate(Date.UTC(2024, 2, 7, 0, 5, 9), `u${mask}`)).toBe(text);
});

it.each([
  ['1d2H', '2024-02-01 12:00:00'],
  ['-1m', '2023-12-31 10:00:00'],
  ['1m', '2024-02-29 10:00:00'],
  [1500, '2024-01-31 10:00:01'],
])('adds %s to a date', (amount, text) => {
  // The start is 31 January, 10:00. A month later there is no 31st, so the leap year's 29 February
  // is expected; 1500 ms show as one second, since the mask has no milliseconds.
  expect(formatDate(addToDate(new Date(2024, 0, 31, 10), amount))).toBe(text);
});
