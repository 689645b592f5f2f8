import type { Data } from '#data';

type Tier = Pick<Data.EverydaySuccessivePay, 'id' | 'type' | 'time'>;

/** Steps come in groups that belong to certain days; the first of a run of its group decides for all of them. */
export function todaysTiers<T extends Tier>(tiers: readonly T[], isTime: (time: T['time']) => boolean): T[] {
  let open: number | undefined;
  let closed: number | undefined;
  return [...tiers]
    .sort((one, other) => one.id - other.id)
    .filter(({ type, time }) => {
      if (type === closed) return false;
      if (type === open) return true;
      const isOpen = isTime(time);
      if (isOpen) open = type;
      else closed = type;
      return isOpen;
    });
}
