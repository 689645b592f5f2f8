import { Data } from '#data';
import type { pb } from '#pb';
import { sumByKey, toKeyValueList } from '../../shell/records';

/** Prices that the server names, with one entry an item. */
export function sumCosts(items: readonly pb.Item[]): Data.ItemInfo[] {
  return sumByKey(toKeyValueList(items)).map(({ key, value }) => new Data.ItemInfo([key, value]));
}
