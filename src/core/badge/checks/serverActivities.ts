/*
 * Builds badge checks for activities that are looked up by type. Each check finds the activity in
 * the manager, waits for the player's record of it and only then puts its question to both; a
 * missing activity or record answers false before the question is asked.
 */
import type { ActivityRecord } from '../../../events/activities/ActivityRecord';
import { gameGlobal } from '../../../shell/gameGlobal';
import type { ActivityModel } from '../../activity/ActivityModel';
import type { BadgeCheck } from '../badgeCheck';

const taken = 2;

/** Off unless the server runs such an activity and the player has a record of it. */
export function askActivity(
  activityType: number,
  question: (record: ActivityRecord, activity: ActivityModel) => unknown,
): BadgeCheck {
  return async () => {
    const { aiActivity } = gameGlobal.manager;
    const activity = aiActivity.getActivityByType(activityType);
    if (!activity) return false;
    const record = await aiActivity.getMyActivity(activity.activityId);
    return !!record && question(record, activity);
  };
}

/** For activities that reward totals. */
export function canTakeThreshold(activityType: number): BadgeCheck {
  return askActivity(activityType, ({ total, props }, activity) => {
    const isTaken = (threshold: number) =>
      props.some(({ key, value }) => key === threshold && value === taken);
    // With a total of 50, thresholds 20 and 60, and 20 not yet taken, this is true through 20;
    // once 20 is marked taken it is false, as 60 is out of reach.
    return activity.getExValues<number[]>([]).some((threshold) => total >= threshold && !isTaken(threshold));
  });
}
