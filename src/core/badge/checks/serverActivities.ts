import { gameGlobal } from '../../../shell/gameGlobal';
import type { KeyValue } from '../../../shell/records';
import { isUnbuilt } from '../../unbuiltManager';
import type { BadgeCheck } from '../badgeCheck';

/** Kinds of the activities that the server configures. */
export const ActivityType = { ACCUMULATED: 1, SCORE: 3, MERGED_SERVER: 4, DAILY_GIFT: 6 } as const;

/** How far the player has come in an activity. */
interface Participation {
  total: number;
  /** By threshold; 2 once its reward has been taken. */
  props: KeyValue[];
  lastTime: number;
  createTime: number;
  derivatives: Record<number, unknown>;
}

const taken = 2;

/** Off unless the server runs such an activity and the player has a record of it. */
export function askActivity(
  activityType: number,
  // biome-ignore lint/suspicious/noExplicitAny: the activities come with their feature
  question: (record: Participation, activity: any) => unknown,
): BadgeCheck {
  return async () => {
    const { aiActivity } = gameGlobal.manager;
    const activity = isUnbuilt(aiActivity) ? null : aiActivity.getActivityByType(activityType);
    if (!activity) return false;
    const record: Participation | null = await aiActivity.getMyActivity(activity.activityId);
    return !!record && question(record, activity);
  };
}

/** For activities that reward totals. */
export function canTakeThreshold(activityType: number): BadgeCheck {
  return askActivity(activityType, ({ total, props }, activity) => {
    const isTaken = (threshold: number) =>
      props.some(({ key, value }) => key === threshold && value === taken);
    return activity.getExValues([]).some((threshold: number) => total >= threshold && !isTaken(threshold));
  });
}
