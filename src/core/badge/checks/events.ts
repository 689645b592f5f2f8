/*
 * Decides when the red points for draws, tasks, welfare and timed events are lit. Some checks ask
 * a manager that already holds the answer; others first await a load and then read what it
 * brought, an order that must be kept. Times that come in seconds are turned into milliseconds
 * before they are compared. The eight days of sevenTarget are generated as points 193 to 200, so
 * day 3 is point 195.
 */
import { Data, gameConf } from '#data';
import type { Managers } from '../../../game/managers';
import { checkCostsEnough, getOwnedCount } from '../../../shell/costs';
import { gameGlobal } from '../../../shell/gameGlobal';
import { serverTime } from '../../../shell/time/serverTime';
import { TimeUtil } from '../../../shell/time/TimeUtil';
import { MS_PER_SECOND } from '../../../shell/time/units';
import { ActivityKind } from '../../activity/ActivityKind';
import { claimableMoonlightDay } from '../../activity/moonlightDay';
import { ask, askOpen, type BadgeCheck, type BadgeChecks, never, whenOpen } from '../badgeCheck';
import { askActivity, canTakeThreshold } from './serverActivities';

/**
 * Shared by the forecast functions (status) and the items of the level race (awardStatus).
 */
const claimable = 2;
/** Among the events of a server's first days. */
const levelRace = 1;

/** Summons, tasks, welfare and the events of a server's first days. */
export const eventChecks: BadgeChecks = {
  164: whenOpen('shenbingbaoku', ownsDraws(1)),
  165: whenOpen('shenbingbaoku', ownsDraws(10)),
  46: whenOpen('fabaojianglin', ownsDraws(1)),
  47: whenOpen('fabaojianglin', ownsDraws(10)),
  48: whenOpen('fabaojianglin', ownsDraws(50)),
  49: never,
  50: whenOpen('dabiaojiangli', canTakeThreshold(ActivityKind.SUMMON_SCORE)),

  76: ask('dailyTask', (dailyTask) => dailyTask.checkBadge()),
  132: ask('offlineReward', (offlineReward) => offlineReward.checkBadge()),
  40: ask('activityToken', (activityToken) => activityToken.checkLevelReward()),
  41: ask('activityToken', (activityToken) => activityToken.checkTaskReward(1)),
  42: ask('activityToken', (activityToken) => activityToken.checkTaskReward(2)),
  43: ask('activityToken', (activityToken) => activityToken.checkTaskReward(3)),

  89: ask('activity', (activity) => activity.checkSign7DayBadge()),
  90: isSignInDue,
  118: ask('activity', hasActivityReward),
  161: askOpen('online', (online) => online.updateRedPointCheck()),
  191: askOpen('fiveDayTreasure', async (fiveDayTreasure) => {
    // The free turn is looked up only once the data has been prepared.
    await fiveDayTreasure.prepareData();
    return fiveDayTreasure.checkTodayFree();
  }),

  116: ask('goal', hasGoalReward),
  155: ask('growRoad', (growRoad) => growRoad.checkGrowRoadRedBadge()),
  157: whenOpen('gongnengyugao', ask('funcNotice', canOpenForecastChest)),
  158: whenOpen(
    'gongnengyugao',
    ask('funcNotice', async (funcNotice) => {
      // The list of functions is read after this answer; point 157 sends the same request for its
      // chest.
      await funcNotice.reqLoadOpenForecas();
      return funcNotice.functions.some(({ status }) => status === claimable);
    }),
  ),
  186: askActivity(ActivityKind.MERGED_SERVERS, ({ lastTime }, activity) => {
    // The first extra value is a time in seconds. Without it the default 0 lies in the past, so
    // only lastTime decides; a time still to come keeps the point off.
    const [mergedAt = 0] = activity.getExValues<number[]>([]);
    return mergedAt * MS_PER_SECOND <= serverTime() && lastTime === 0;
  }),
  202: askActivity(
    ActivityKind.MOONLIGHT_BOX,
    (record, activity) =>
      gameGlobal.manager.condition.checkIsEnough(activity.joinConditions) &&
      claimableMoonlightDay(record, activity) >= 0,
  ),
  ...Object.fromEntries(
    [1, 2, 3, 4, 5, 6, 7, 8].map((day) => [
      192 + day,
      ask('sevenTarget', (sevenTarget) => sevenTarget.hasCanGetReward(day)),
    ]),
  ),

  167: ask('platformGift', (platformGift) => platformGift.checkRealNameBadge()),
  169: ask('platformGift', (platformGift) => platformGift.checkShareBadge()),
  170: ask('platformGift', (platformGift) => platformGift.checkBindingPhoneBadge()),
};

/** Both kinds of draws take the first item of the turntable. */
function ownsDraws(count: number): BadgeCheck {
  // With 12 items owned, the points for 1 and 10 draws are lit and the one for 50 is not.
  return () => getOwnedCount(Number.parseInt(gameConf.turnTableItemId, 10)) >= count;
}

/** Once a day of the server. */
function isSignInDue(): boolean {
  const { signTime } = gameGlobal.manager.player.me;
  // Starts of days are compared, not the time elapsed: after a sign-in at 23:59 the next is due at
  // 00:00. A signTime of 0 counts as a day long past, so the point is lit.
  return TimeUtil.getDayStartTime() > TimeUtil.getDayStartTime(signTime * MS_PER_SECOND);
}

async function hasActivityReward(activity: Managers['activity']): Promise<boolean> {
  // Asked first, so that no request is sent for a race that is not open.
  if (!activity.checkActivityIsOpenByType(levelRace)) return false;
  const { activityItems } = await activity.reqLoadServiceActivity(levelRace);
  return activityItems.some(isClaimable);
}

function hasGoalReward(goal: Managers['goal']): boolean {
  const day = goal.getCurTabData()?.data.id;
  // Without a current tab there is no day to look up. The test is against undefined, so a day with
  // id 0 would still be looked at.
  if (day === undefined) return false;
  const targets = goal.getDailyAwardByType(day);
  // A target counts while it is finished and its reward is not yet taken; one such target is
  // enough.
  return targets.some((target) => goal.checkIsFinish(target, day) && !goal.isGotReward(target.id));
}

async function canOpenForecastChest(funcNotice: Managers['funcNotice']): Promise<boolean> {
  await funcNotice.reqLoadOpenForecas();
  // chestId is read after the load. Zero or less means no chest, and the point stays off.
  const chest = funcNotice.chestId > 0 ? Data.getOpenTreasureCfg(funcNotice.chestId) : null;
  // Only the first cost decides; further ones in the row are not looked at.
  return !!chest && checkCostsEnough(chest.costs.slice(0, 1));
}

function isClaimable({ awardStatus }: { awardStatus: number }): boolean {
  return awardStatus === claimable;
}
