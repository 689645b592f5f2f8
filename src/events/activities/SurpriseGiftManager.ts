import { openTypeKey } from '#data';
import { ActivityKind } from '../../core/activity/ActivityKind';
import type { ActivityModel } from '../../core/activity/ActivityModel';
import { SurpriseGiftConst } from '../../shell/constants/offers';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverSeconds, serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';
import type { ActivityRecord } from './ActivityRecord';

/** What the steps of a gift are paid with. */
const GiftType = { MONEY: 1, ITEMS: 3 } as const;

/** Offers that start by chance when the player has just raised something, and last an hour. */
export class SurpriseGiftManager {
  private isStarting = false;

  /** `action` is the number of what the player has done. Answers whether a gift has started. */
  async tryStartSurpriseAiActivity(action: number, raisesEvent = true): Promise<boolean> {
    if (this.isStarting) return false;
    this.isStarting = true;
    try {
      return await this.tryStart(action, raisesEvent);
    } catch {
      return false; // nobody has asked for the gift, so nobody misses it
    } finally {
      this.isStarting = false;
    }
  }

  private async tryStart(action: number, raisesEvent: boolean): Promise<boolean> {
    const { aiActivity, mOpen, guide } = gameGlobal.manager;
    if (!mOpen.checkModuleOpenByID(openTypeKey.jingxilibao)) return false;
    if (guide.curGuideDlg || guide.getCurrStep()) return false;
    const activity = findByAction(action);
    const record = activity && (await aiActivity.getMyActivity(activity.activityId));
    if (!record || !isStepLeft(activity, record)) return false;
    const [, chancePercent] = triggerOf(activity);
    const roll = 1 + Math.floor(Math.random() * 100);
    if (chancePercent! < roll || isLive(record)) return false;
    const { time } = await aiActivity.reqAiActivityTimeActive(activity.activityId);
    record.createTime = time;
    eventBus.event(GameEvent.AI_ACTIVITY_JOIN, ...(raisesEvent ? [activity.activityId] : []));
    return true;
  }

  /** The gifts that can be bought now, the oldest first. */
  async getLstData(): Promise<ActivityModel[]> {
    const { aiActivity } = gameGlobal.manager;
    const gifts = await Promise.all(
      aiActivity.getActivityInfosByType(ActivityKind.SURPRISE_GIFT).map(async (activity) => ({
        activity,
        record: await aiActivity.getMyActivity(activity.activityId),
      })),
    );
    return gifts
      .flatMap(({ activity, record }) => (record ? [{ activity, record }] : []))
      .filter(({ activity, record }) => isLive(record) && !isUsedUp(activity, record))
      .sort((one, other) => one.record.createTime - other.record.createTime)
      .map(({ activity }) => activity);
  }

  getActivityIdByExtendType(action: number): number | undefined {
    return findByAction(action)?.activityId;
  }
}

/** The action that may start the gift, and how likely it does in percent. */
const triggerOf = (activity: ActivityModel): number[] => activity.getExValues3<number[]>([]);

function findByAction(action: number): ActivityModel | undefined {
  const now = serverSeconds();
  return gameGlobal.manager.aiActivity.getActivityInfosByType(ActivityKind.SURPRISE_GIFT).find((activity) => {
    const trigger = triggerOf(activity);
    return (
      activity.startTime <= now && now < activity.endTime && trigger.length === 2 && trigger[0] === action
    );
  });
}

const isLive = ({ createTime }: ActivityRecord): boolean =>
  createTime > 0 && (createTime + SurpriseGiftConst.CD) * MS_PER_SECOND > serverTime();

/** Steps of the gift that are not bought yet; null for a gift without steps. */
function countStepsLeft(activity: ActivityModel, { props, lists }: ActivityRecord): number | null {
  const { giftType } = activity.getExData<{ giftType?: number }>({});
  if (giftType === GiftType.MONEY) return activity.getExValues<unknown[]>([]).length - props.length;
  if (giftType === GiftType.ITEMS) return activity.getExValues2<unknown[]>([]).length - lists.length;
  return null;
}

const isStepLeft = (activity: ActivityModel, record: ActivityRecord): boolean =>
  (countStepsLeft(activity, record) ?? 0) > 0;

const isUsedUp = (activity: ActivityModel, record: ActivityRecord): boolean =>
  (countStepsLeft(activity, record) ?? 1) <= 0;
