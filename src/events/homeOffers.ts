/*
 * Describes the buttons that the home screen offers, one homeOffer for each. An entry's find
 * decides whether there is something to offer, and its result feeds the functions that give the
 * skin, the effect and the end time, so their parameters must match what find returns. The events
 * name the changes that bear on the offer, and screen names what it opens. Longer searches stand
 * above the table, and goalTab serves two entries.
 */
import { Data, openTypeKey } from '#data';
import { ActivityKind } from '../core/activity/ActivityKind';
import type { EffectButton } from '../hud/menu/EffectButton';
import { homeOffer } from '../hud/offers/HomeOffer';
import { SurpriseGiftConst } from '../shell/constants/offers';
import { GameEvent } from '../shell/eventBus';
import { gameGlobal } from '../shell/gameGlobal';
import { miniGameHost } from '../shell/platform/sdk/miniGameHost';
import { serverTime } from '../shell/time/serverTime';
import { MS_PER_SECOND } from '../shell/time/units';
import { ui } from '../shell/ui';
import { CloneSkillLearnDlg } from './growingRoad/CloneSkillLearnDlg';

const flourish = 'ani.d/home/bipintongyong.json';

/**
 * An absent module id is checked as 0.
 */
const isOpen = (module: number | undefined): boolean =>
  gameGlobal.manager.mOpen.checkModuleOpenByID(module ?? 0);

/** Tables and server supply names of pictures: nothing that leads elsewhere. */
const pictureName = (name: unknown): string => (/^\w+$/.test(String(name)) ? String(name) : '');

/**
 * Yields the current tab only if the module is open and the goal is not over; otherwise false. The
 * order keeps the goal manager from being asked about a closed module.
 */
const goalTab = () =>
  isOpen(openTypeKey.sevenBattle) &&
  !gameGlobal.manager.goal.isOver() &&
  gameGlobal.manager.goal.getCurTabData();

async function findSuperGift() {
  const { aiActivity, condition } = gameGlobal.manager;
  const activity = aiActivity.getActivityByType(ActivityKind.SUPER_GIFT);
  if (!activity) return null;
  const record = await aiActivity.getMyActivity(activity.activityId);
  // Without a record the list is empty, which counts as not taken.
  const lists: { picked: number }[] = record?.lists ?? [];
  // Takes at least two entries, all picked: 1 and 1 is taken, 1 and 0 is not, nor is a single 1.
  // The length check also matters because every() is true for an empty list.
  const isTaken = lists.length >= 2 && lists.every(({ picked }) => picked === 1);
  // The activity's end is in seconds and the server time in milliseconds.
  const isRunning = activity.endTime * MS_PER_SECOND > serverTime();
  return isRunning && !isTaken && condition.checkIsEnough(activity.joinConditions) ? activity : null;
}

/** The button shows the book of the chapter. It is not there before the book has flown to its place. */
async function findSkillBook(): Promise<Data.GodSkill | null | undefined> {
  // When the learning dialog is destroyed it raises CLONESKILL_LEARN, which the button lists among
  // its events, so the book can be looked for again then.
  if (!isOpen(openTypeKey.chengzhangzhilu) || ui.isDialogOpen(CloneSkillLearnDlg)) return null;
  // Asks for exactly this chapter. Unlike findChapter it does not step back, so a chapter without
  // a row gives no book.
  const chapter = await Data.getGrowingRoadChapterAsync(gameGlobal.manager.growRoad.curChapter);
  return chapter && Data.getGodSkill(chapter.godSkillId);
}

export const homeOffers = {
  SevenBattleHomeBtn: homeOffer({
    order: 2,
    box: 'boxGoalButton',
    place: { x: 27, y: 161 },
    size: [100, 100],
    // The tab comes from goalTab. Its icon name passes through pictureName, so one with a slash or
    // a dot in it never becomes part of the path.
    skin: ({ data }) => `home/${pictureName(data.battleOutIcon)}.png`,
    effect: flourish,
    find: goalTab,
    endsAt: ({ day }) => gameGlobal.manager.goal.getEndTime(day),
    events: [GameEvent.MODULE_OPEN],
    badge: 115,
    screen: 'GoalDlg',
  }),
  Sign7DayHomeBtn: homeOffer({
    order: 4,
    box: 'boxMenuLeft',
    skin: 'home/btn_7tian.png',
    find: () => gameGlobal.manager.activity.isSign7DayRewardOpen(),
    events: [GameEvent.CHECK_SIGN7DAYS_OPEN],
    badge: 89,
    screen: 'Sign7DayRewardDlg',
    opener: 'popup',
  }),
  SurpriseGiftHomeBtn: homeOffer({
    order: 9,
    box: 'boxMenuTop3',
    skin: 'home/btn_jingxilibao.png',
    // Only the first gift counts. Its time runs from the moment in the player's record: created at
    // second 1000 with a CD of 600, it would end at 1,600,000 ms. Without a record the start is 0,
    // so the end lies far in the past and nothing is offered. The number is wrapped in an object
    // for endsAt to read.
    async find() {
      const { surpriseGift, aiActivity } = gameGlobal.manager;
      const [gift] = await surpriseGift.getLstData();
      const record = gift && (await aiActivity.getMyActivity(gift.activityId));
      const endsAt = ((record?.createTime ?? 0) + SurpriseGiftConst.CD) * MS_PER_SECOND;
      return endsAt > serverTime() && { endsAt };
    },
    events: [
      GameEvent.AI_ACTIVITY_LOADED,
      GameEvent.AI_ACTIVITY_JOIN,
      GameEvent.ACTIVITY_CONDITION_CHANGED,
      GameEvent.AI_ACTIVITY_REDEEM,
    ],
    hasCountdown: true,
    endsAt: ({ endsAt }) => endsAt,
    screen: 'SurpriseGiftDlg',
    opener: 'popup',
  }),
  ActivityTokenHomeBtn: homeOffer({
    order: 10,
    box: 'boxMenuTop1',
    skin: 'home/btn_zhanling.png',
    find: () => {
      // Renamed because isOpen is already the module check above. An open pass without a round, or
      // with round 0, is not offered.
      const { isOpen: hasPass, tokenData } = gameGlobal.manager.activityToken;
      return hasPass && Boolean(tokenData?.round);
    },
    events: [GameEvent.ACTIVITY_TOKEN_DATA_LOADED],
    endsAt: () => gameGlobal.manager.activityToken.endTime(),
    badge: 39,
    screen: 'ActivityTokenDlg',
  }),
  GoalHelpHomeBtn: homeOffer({
    order: 11,
    box: 'boxMenuTop2',
    skin: 'home/img_zhulizhujiem.png',
    effect: 'ani.d/home/tongyong.json',
    // Needs payment to be enabled on top of what goalTab asks for. The tab is the last operand, so
    // endsAt gets its day.
    find: () => gameGlobal.manager.recharge.payEnabled && goalTab(),
    endsAt: ({ day }) => gameGlobal.manager.goal.getEndTime(day),
    events: [GameEvent.RECHARGE_GIFT_CHECK, GameEvent.MODULE_OPEN],
    screen: 'GoalHelpDlg',
  }),
  MergeServerNoticeHomeBtn: homeOffer({
    order: 15,
    box: 'boxMenuLeft',
    skin: 'home/btn_hefugonggao.png',
    find: () => gameGlobal.manager.aiActivity.getActivityByType(ActivityKind.MERGED_SERVERS),
    events: [GameEvent.AI_ACTIVITY_LOADED],
    badge: 186,
    screen: 'MergeServerNoticeDlg',
  }),
  CloneSkillHomeBtn: homeOffer({
    order: 21,
    box: 'boxBatchHomeSheets',
    place: { x: 8, bottom: 200 },
    size: [88, 88],
    skin: 'home/img_xiandiban.png',
    // The same animation that GodSkillView shows for this bookId, so the button changes with the
    // chapter.
    effect: ({ bookId }) => `ani.d/book/${pictureName(bookId)}.json`,
    find: findSkillBook,
    events: [
      GameEvent.GROWROAD_LOADED,
      GameEvent.CLONESKILL_LEARN,
      GameEvent.GROWROAD_CHANGE,
      GameEvent.MODULE_OPEN,
    ],
    badge: 154,
    screen: 'CloneSkillDlg',
    // The learning dialog shrinks its flying book to 0.4, close to the scale here. Whoever changes
    // one should look at the other, or the book will seem to jump in size when the button takes
    // its place.
    decorate(button) {
      (button as EffectButton).setAniScale(0.395, 0.395);
      (button as EffectButton).setAniPosOffset(12, -18);
    },
  }),
  SevenTargetHomeBtn: homeOffer({
    order: 22,
    box: 'boxGoalButton',
    place: { x: 27, y: 280 },
    size: [100, 100],
    skin: 'home/img_sevenTarget.png',
    effect: flourish,
    find: () => gameGlobal.manager.sevenTarget.isOpen,
    events: [GameEvent.MODULE_OPEN],
    badge: 192,
    screen: 'SevenTargetDlg',
  }),
  SuperGiftHomeBtn: homeOffer({
    order: 23,
    box: 'boxMenuTop3',
    skin: 'home/btn_czlb.png',
    find: findSuperGift,
    events: [GameEvent.AI_ACTIVITY_LOADED, GameEvent.AI_ACTIVITY_REDEEM, GameEvent.AI_ACTIVITY_JOIN_ENABLE],
    hasCountdown: true,
    outlivesCountdown: true,
    // The activity's seconds become milliseconds, as in the check in findSuperGift.
    endsAt: ({ endTime }) => endTime * MS_PER_SECOND,
    screen: 'SuperGiftDlg',
  }),
  MiniGameShareHomeBtn: homeOffer({
    order: 28,
    box: 'boxMenuLeft',
    skin: 'home.d/btn_wxshare.png',
    size: [81, 76],
    // The host itself is the result; outside a mini game there is none and so no button. No event
    // bears on it.
    find: () => miniGameHost(),
    events: [],
    screen: 'WxShareDlg',
  }),
  MiniGameDesktopHomeBtn: homeOffer({
    order: 29,
    box: 'boxMenuLeft',
    skin: 'home.d/img_wxdesktop.png',
    size: [81, 76],
    // Without a host the player is not asked at all. The button is offered only while the mark is
    // exactly 0, and the event tells when a reward of this kind has been received.
    find: () => miniGameHost() && gameGlobal.manager.player.me.wxMiniAddReward === 0,
    events: [GameEvent.ONCE_MARK_REWARD_GETED],
    screen: 'WxDesktopDlg',
  }),
};
