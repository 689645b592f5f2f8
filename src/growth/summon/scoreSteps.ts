import type { ActivityRecord } from '../../events/activities/ActivityRecord';

const taken = 2;

export const isTaken = ({ props }: Pick<ActivityRecord, 'props'>, threshold: number): boolean =>
  props.some(({ key, value }) => key === threshold && value === taken);

/** Of what can be claimed, else of what comes next; -1 when all is taken. */
export function nextStep(
  record: Pick<ActivityRecord, 'total' | 'props'>,
  thresholds: readonly number[],
): number {
  const claimable = thresholds.findIndex((it) => record.total >= it && !isTaken(record, it));
  return claimable >= 0 ? claimable : thresholds.findIndex((it) => it > record.total);
}
