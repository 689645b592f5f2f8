import { Data } from '#data';
import { CurrencyId } from '../../shell/costs';
import { type KeyValue, sumByKey } from '../../shell/records';

const ingots: readonly number[] = [CurrencyId.INGOT, CurrencyId.BOUND_INGOT];

/** Each item once, the best first; ingots everybody knows, so they come last. */
export function mergeRewards(rewards: readonly KeyValue[]): KeyValue[] {
  const colorOf = (id: number): number => Data.getItem(id)?.color ?? 0;
  return sumByKey(rewards).sort(
    ({ key: one }, { key: other }) =>
      Number(ingots.includes(one)) - Number(ingots.includes(other)) ||
      colorOf(other) - colorOf(one) ||
      one - other,
  );
}
