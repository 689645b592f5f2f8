/*
 * Checks that accounts sharing one storage key keep separate values, and that unreadable or
 * failing storage throws nothing.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AccountStorage } from './accountStorage';

const key = 'accountStorage.test';
beforeEach(() => localStorage.removeItem(key));
afterEach(() => vi.restoreAllMocks());

it('keeps the settings of accounts apart', () => {
  AccountStorage.setItem(key, 'loud', 'anna');
  AccountStorage.setItem(key, 'soft', 'bert');
  // Stored as 0, yet read back as the empty text, like dora's missing value.
  AccountStorage.setItem(key, 0, 'carl');
  expect(['anna', 'bert', 'carl', 'dora'].map((name) => AccountStorage.getItem(key, name))).toEqual([
    'loud',
    'soft',
    '',
    '',
  ]);
});

// Each text fails differently: the first does not parse, null becomes an empty record, and 7 has
// no entries.
it.each(['{broken', 'null', '7'])('starts anew from the unreadable text %s', (stored) => {
  localStorage.setItem(key, stored);
  expect(AccountStorage.getItem(key, 'anna')).toBe('');
  AccountStorage.setItem(key, 'loud', 'anna');
  expect(AccountStorage.getItem(key, 'anna')).toBe('loud');
});

it('lives without storage', () => {
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError');
  });
  expect(() => AccountStorage.setItem(key, 'loud', 'anna')).not.toThrow();
});
