import { TimeUtil } from '../../shell/time/TimeUtil';
import { MS_PER_DAY, MS_PER_SECOND } from '../../shell/time/units';
import type { ActivityModel } from './ActivityModel';

interface Bought {
  /** Seconds; 0 before the purchase. */
  createTime: number;
  derivatives: Readonly<Record<number, number>>;
}

type Box = Pick<ActivityModel, 'getItems'>;

/** Counted from 0, from the day of the purchase; that one ends at the server's next midnight. */
const dayOf = ({ createTime }: Bought): number =>
  Math.max(0, Math.floor((TimeUtil.getDayEndTime() - createTime * MS_PER_SECOND) / MS_PER_DAY));

/** All days of a bought box have passed, opened or not. */
export const isMoonlightOver = (bought: Bought, activity: Box): boolean =>
  bought.createTime > 0 && dayOf(bought) >= activity.getItems<unknown[]>([]).length;

/** The day that can be claimed of a bought box; -1 when nothing of it is left today. */
export function claimableMoonlightDay(bought: Bought, activity: Box): number {
  if (bought.createTime <= 0 || isMoonlightOver(bought, activity)) return -1;
  const day = dayOf(bought);
  return day in bought.derivatives ? -1 : day;
}
