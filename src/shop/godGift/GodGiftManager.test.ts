/*
 * Checks when GodGiftManager announces a gift and when it drops one. Every test gets a fresh
 * manager with a set clock, a small config and fake fight and recharge managers. The announcement
 * cases write to one log, where 'arrival' is the opened pop-up and 'told' is GOD_GIFT_NOTIFY, so
 * that the order of the two is checked as well.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { Data } from '#data';
import { runtimeClasses } from '#engine';
import { pb } from '#pb';
import { pass } from '../../base/testing';
import { installManagers } from '../../core/testing';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { serverTime } from '../../shell/time/serverTime';
import { installUi } from '../../shell/ui';
import { GodGiftManager } from './GodGiftManager';

/**
 * In seconds, like endTime of a gift; the clock is set in ms.
 */
const now = 1_800_000_000;
/**
 * Only the first is in giveGiftOut below, so in the other a gift has to wait.
 */
const [city, dungeon] = [151, 3];
const push = (fields: object = {}) =>
  new pb.GiveGiftNtf({ endTime: now + 60, isFirst: true, rechargeId: 105, ...fields });

const noRows = { asyncDataGetter: async () => [] };

let log: string[];
let fight: { curBattle: { sceneCfg: { type: number } } | null };
let recharge: { payEnabled: boolean };
let manager: GodGiftManager;
/**
 * The battle is set before the event, as the manager reads the scene type while handling it.
 */
const enter = (type: number): void => {
  fight.curBattle = { sceneCfg: { type } };
  battleEvents.event(BattleEvent.BATTLE_BEGIN);
};

beforeEach(() => {
  log = [];
  fight = { curBattle: null };
  recharge = { payEnabled: true };
  Data.buildData({ gameConf: { giveGiftOut: `${city},12` } }, noRows);
  serverTime(now * 1000);
  runtimeClasses.set('GodGiftAniDlg', Object);
  installUi({ popup: async () => void log.push('arrival') } as never);
  installManagers({ fight, recharge });
  eventBus.on(GameEvent.GOD_GIFT_NOTIFY, null, () => log.push('told'));
  manager = new GodGiftManager();
});
afterEach(() => {
  runtimeClasses.delete('GodGiftAniDlg');
  // Each manager subscribes in its constructor; left in place, those of earlier tests would go on
  // answering events.
  battleEvents.offAll();
  eventBus.offAll();
});

it.each([
  {
    rule: 'after the greetings, in a scene that allows it',
    act: () => {
      manager.onNotifyGift(push());
      enter(city);
      log.push('greetings');
      manager.firstCheckPop();
    },
    heard: ['greetings', 'arrival', 'told'],
  },
  {
    rule: 'at the next battle when it came elsewhere',
    // The push only marks the gift as delayed. The first battle in the city announces it and
    // clears the mark, so the second adds nothing.
    act: () => {
      enter(dungeon);
      manager.firstCheckPop();
      manager.onNotifyGift(push());
      log.push('leaves');
      enter(city);
      enter(city);
    },
    heard: ['leaves', 'arrival', 'told'],
  },
  {
    rule: 'without its arrival when it has been seen',
    act: () => {
      enter(city);
      manager.firstCheckPop();
      manager.onNotifyGift(push({ isFirst: false }));
    },
    heard: ['told'],
  },
  {
    rule: 'without its arrival where nothing can be paid',
    act: () => {
      recharge.payEnabled = false;
      enter(city);
      manager.firstCheckPop();
      manager.onNotifyGift(push());
    },
    heard: ['told'],
  },
])('announces a gift $rule', ({ act, heard }) => {
  act();
  expect(log).toEqual(heard);
});

it('keeps a newer gift when an older one is paid', () => {
  manager.onNotifyGift(push({ rechargeId: 106 }));
  // 105 doesn't match the gift's 106, so nothing is dropped.
  manager.rechargeBuySucc(105);
  expect(manager.isTimeLimit()).toBe(false);
  manager.rechargeBuySucc(106);
  expect(manager.isTimeLimit()).toBe(true);
});

it('forgets a gift of which the server does not tell again after a lost connection', async () => {
  const gifts: boolean[] = [];
  for (const isStillThere of [true, false]) {
    manager.onNotifyGift(push());
    eventBus.event(GameEvent.NET_RECONNECTED);
    // The new notice clears the timer that the reconnection started. Without one, the timer fires
    // after 2000 ms and drops the gift, within the 2100 waited here.
    if (isStillThere) manager.onNotifyGift(push({ isFirst: false }));
    await pass(2100);
    gifts.push(manager.giftData !== null);
  }
  expect(gifts).toEqual([true, false]);
});
