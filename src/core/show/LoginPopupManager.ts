import { timers } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { View } from '../../base/View';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { DailyTaskTab } from '../../shell/constants/dialogTabs';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_SECOND } from '../../shell/time/units';
import type { ViewName } from '../../shell/ViewName';
import { ActivityKind } from '../activity/ActivityKind';
import { type Opener, openScreen } from '../link/openScreen';
import { isInCopy } from './isInCopy';

/** The home screen and the first battle come before it. */
const delayMs = 3000;

interface Greeting {
  order: number;
  applies?(): unknown;
  /** May find out that there is nothing to show. */
  open(): unknown;
}

/** In this order as far as their priorities are equal. */
const greetings: readonly Greeting[] = [
  {
    order: 9,
    applies: () => managers().activity.isSign7DayRewardOpen() && managers().activity.checkSign7DayBadge(),
    open: () => show('Sign7DayRewardDlg', 'popup'),
  },
  {
    order: 8,
    applies: () => managers().recharge.checkOpenCheapRechargeGift(),
    open: () => show('GiftDlg'),
  },
  {
    order: 7,
    applies: () => managers().monthCard.isOpen,
    async open() {
      const { monthCard } = managers();
      await monthCard.prepareData();
      if (monthCard.checkMonthCardBadge()) await show('MonthCardDlg');
    },
  },
  {
    order: 1,
    applies: () => managers().offlineReward.isOpen,
    async open() {
      const { offlineReward } = managers();
      await offlineReward.prepareData();
      const tab = { tabType: DailyTaskTab.OFFLINEREWARD };
      if (offlineReward.checkBadge()) await show('DailyTaskDlg', 'showMain', tab);
    },
  },
  {
    order: 1,
    applies: () => managers().strengthGift.isOpen,
    async open() {
      const { strengthGift } = managers();
      await strengthGift.prepareData();
      if (strengthGift.checkBadge()) await show('StrengthGiftDlg', 'popup');
    },
  },
  {
    order: 1,
    applies: () => managers().activityToken.isOpen,
    async open() {
      const { activityToken } = managers();
      if (!activityToken.tokenData) await activityToken.reqLoadData();
      if (activityToken.checkNeedPop()) await show('ActivityTokenDlg');
    },
  },
  {
    order: 1,
    open() {
      const view: View | null = managers().quickUse.checkShowFirstRed();
      return view && new Promise<void>((resolve) => view.once(BaseDialog.CLOSE, view, () => resolve()));
    },
  },
  {
    order: 1,
    applies: () => managers().escort.isOpen,
    async open() {
      await managers().escort.reqEscortInfo();
      managers().escort.checkAlertShow();
    },
  },
  // Better equipment that lies in the bag, and new skills.
  { order: 1, open: () => managers().quickUse.onUserLevelUp(1, 1) },
  { order: 1, open: () => managers().godGift.firstCheckPop() },
];

/** Greets the player with what waits for him. */
export class LoginPopupManager {
  constructor() {
    eventBus.once(GameEvent.ENTER_GAME, this, () => timers.once(delayMs, this, this.greet));
  }

  private greet(): void {
    if (gameGlobal.debug?.guide === false) return; // whoever wants no guide wants no greetings either
    const { popQueueTips } = managers();
    greetMergedServer().catch(() => {}); // its record did not come
    for (const { order, applies, open } of greetings) {
      if (!(applies?.() ?? true)) continue;
      popQueueTips.pause = true;
      popQueueTips.addItem({ order, open });
    }
  }
}

/** News before the merge, and a reward after it. */
async function greetMergedServer(): Promise<void> {
  const { aiActivity, popQueueTips } = managers();
  const activity = aiActivity.getActivityByType(ActivityKind.MERGED_SERVERS);
  if (!activity) return;
  const [mergedAt = 0] = activity.getExValues<number[]>([]);
  const isAhead = mergedAt * MS_PER_SECOND > serverTime();
  if (isAhead || (await aiActivity.getMyActivity(activity.activityId))?.lastTime === 0)
    popQueueTips.addItem({ order: 0, open: () => show('MergeServerNoticeDlg') });
}

function managers() {
  return gameGlobal.manager;
}

/** Settles when the player has closed it. Whoever has begun a fight meanwhile sees it when he is back. */
async function show(name: ViewName, opener: Opener = 'showMain', ...params: unknown[]): Promise<void> {
  if (isInCopy()) {
    const open = (): Promise<void> => show(name, opener, ...params);
    battleEvents.once(BattleEvent.BATTLE_BEGIN, {}, () =>
      managers().popQueueTips.addItem({ order: 1, open }),
    );
    return;
  }
  const dialog = await openScreen(name, opener, { params });
  await dialog?.wait();
}
