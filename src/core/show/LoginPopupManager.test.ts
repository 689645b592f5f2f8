/*
 * Plays one login through `LoginPopupManager` and a real `PopQueueTipsManager`, with the other
 * managers and the screens replaced by stubs. One greeting is shown at once, one is overtaken by a
 * fight, one fails to load and must not block the rest.
 */
import { expect, it } from 'vitest';
import { runtimeClasses } from '#engine';
import { pass } from '../../base/testing';
import type { UIFacade } from '../../base/UIFacade';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { installUi } from '../../shell/ui';
import { installManagers } from '../testing';
import { LoginPopupManager } from './LoginPopupManager';
import { PopQueueTipsManager } from './PopQueueTipsManager';

it('greets the player with what waits for him, one after another, and not in the middle of a fight', async () => {
  const shown: string[] = [];
  // A name is noted when `wait` is called, and that wait ends at once, as if the player had closed
  // the screen.
  const open = async ({ screen }: { screen: string }) => ({ wait: async () => shown.push(screen) });
  installUi({ showMain: open, popup: open } as unknown as UIFacade);
  for (const screen of ['Sign7DayRewardDlg', 'MonthCardDlg', 'DailyTaskDlg', 'MergeServerNoticeDlg'])
    runtimeClasses.set(screen, { screen } as never);

  const fight = { curBattle: { sceneCfg: { type: 1 } }, exceptscene: [1] };
  const enter = (type: number): void => {
    fight.curBattle.sceneCfg.type = type;
    battleEvents.event(BattleEvent.BATTLE_BEGIN);
  };
  installManagers({
    fight,
    popQueueTips: new PopQueueTipsManager(),
    activity: { isSign7DayRewardOpen: () => true, checkSign7DayBadge: () => true },
    monthCard: { isOpen: true, prepareData: async () => enter(17), checkMonthCardBadge: () => true },
    recharge: { checkOpenCheapRechargeGift: () => false },
    offlineReward: { isOpen: true, prepareData: () => Promise.reject('timeout') },
    aiActivity: {
      // A merge time of 0 has passed and `lastTime` 0 is unset, so the notice is queued.
      getActivityByType: () => ({ activityId: 4, getExValues: () => [0] }),
      getMyActivity: async () => ({ lastTime: 0 }),
    },
  });
  new LoginPopupManager();
  eventBus.event(GameEvent.ENTER_GAME);
  // Just short of the delay of 3000 ms; the next 300 ms go past it.
  await pass(2900);
  expect(shown).toEqual([]);
  await pass(300);
  expect(shown).toEqual(['Sign7DayRewardDlg']);
  enter(1);
  await pass(100);
  expect(shown.sort()).toEqual(['MergeServerNoticeDlg', 'MonthCardDlg', 'Sign7DayRewardDlg']);
});
