import { deviceStorage } from './deviceStorage';
import { platformConfig } from './platform/platformConfig';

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
    deviceStorage.set(key, JSON.stringify(Object.fromEntries(record)));
  }

  /** The value as text; empty when there is none or it is 0 or false. */
  static getItem(key: string, account: string | number = AccountStorage.openId): string {
    return String(read(key).get(String(account)) || '');
  }
}

/** The values of all accounts under one key. What cannot be read counts as empty and is written anew. */
function read(key: string): Map<string, unknown> {
  try {
    const record: unknown = JSON.parse(deviceStorage.get(key) || '{}');
    return new Map(Object.entries(record ?? {}));
  } catch {
    return new Map();
  }
}
