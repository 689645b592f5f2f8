import { platformConfig } from './platformConfig';

/** Settings on this device, kept apart for each account. */
export class AccountStorage {
  static openId = '';

  static setOpenId(openId: string): void {
    AccountStorage.openId = `${platformConfig.gameKey}_${openId}`;
  }

  static setItem(key: string, value: unknown, account: string | number = AccountStorage.openId): void {
    const record = read(key);
    // biome-ignore lint/suspicious/noDoubleEquals: a number and its text are the same setting
    if (record.has(String(account)) && record.get(String(account)) == value) return;
    record.set(String(account), value);
    try {
      localStorage.setItem(key, JSON.stringify(Object.fromEntries(record)));
    } catch {
      // Storage is blocked or full: the setting lasts until the page closes at best.
    }
  }

  /** The value as text; empty when there is none or it is 0 or false. */
  static getItem(key: string, account: string | number = AccountStorage.openId): string {
    return String(read(key).get(String(account)) || '');
  }
}

/** The values of all accounts under one key. What cannot be read counts as empty and is written anew. */
function read(key: string): Map<string, unknown> {
  try {
    const record: unknown = JSON.parse(localStorage.getItem(key) ?? '{}');
    return new Map(Object.entries(record ?? {}));
  } catch {
    return new Map();
  }
}
