import { TimeUtil } from '../../shell/time/TimeUtil';
import { MS_PER_DAY, MS_PER_SECOND } from '../../shell/time/units';
import type { ActivityModel } from './ActivityModel';

interface Bought {
  /** Seconds; 0 before the purchase. */
  createTime: number;
  derivatives: Readonly<Record<number, number>>;
}

/**
 * The day of a bought moonlight box, counted from 0; -1 when nothing of it is left to be claimed today. The first
 * day ends at the server's next midnight.
 */
export function claimableMoonlightDay(
  { createTime, derivatives }: Bought,
  activity: Pick<ActivityModel, 'getItems'>,
): number {
  if (createTime <= 0) return -1;
  const age = TimeUtil.getDayEndTime() - createTime * MS_PER_SECOND;
  const day = Math.max(0, Math.floor(age / MS_PER_DAY));
  const days = activity.getItems<unknown[]>([]).length;
  return day < days && !(day in derivatives) ? day : -1;
}
