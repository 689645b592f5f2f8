/*
 * Tests PartnerGiftManager on a small table of two tabs with three packs. The fake server answers
 * with whatever bought holds at that moment, so a test changes that list and loads again to move
 * on. Time comes from serverTime and chance from a mocked Math.random, which leaves the hint rules
 * to decide.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { installManagers } from '../../core/testing';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { PartnerGiftManager } from './PartnerGiftManager';

const start = 1_800_000_000_000;
const minuteMs = 60_000;

let bought: number[];
let me: { kaifuDay: number };
let manager: PartnerGiftManager;
const addPartnerGiftPop = vi.fn();

beforeEach(async () => {
  // Rows of type 1 are tabs; rows of type 2 are packs and end with the id of their tab.
  // partnerGiftTalk equals the kaifuDay set below, the last day on which hints are allowed.
  Data.buildData(
    {
      PartnerGifts: {
        2000: [2000, 0, '将星', 1],
        1000: [1000, 0, '初阵', 1],
        1001: [1001, 0, '见面礼', 2, 1000],
        1002: [1002, 1001, '犒军礼', 2, 1000],
        2001: [2001, 0, '见面礼', 2, 2000],
      },
      gameConf: { partnerGiftTalk: 7 },
    },
    { asyncDataGetter: async () => [] },
  );
  bought = [];
  me = { kaifuDay: 7 };
  serverTime(start);
  addPartnerGiftPop.mockClear();
  vi.spyOn(netService, 'sendAndWait').mockImplementation(
    async () => new pb.PartnerGiftLoadAck({ ids: bought }) as never,
  );
  installManagers({ player: { me }, mOpen: { checkModuleOpenByID: () => true } });
  const partnerActor = { actorView: { addPartnerGiftPop } };
  Object.assign(gameGlobal, { curBattle: { actorTeam: { mainActor: { partnerActor } } } });
  manager = new PartnerGiftManager();
  await manager.prepareData();
});
afterEach(() => {
  gameGlobal.curBattle = null;
  vi.restoreAllMocks();
  eventBus.offAll();
});

it('has the packs below their tabs, and marks as bought what the server says', async () => {
  expect(manager.getTabData().map(({ id }) => id)).toEqual([1000, 2000]);
  expect(manager.getGiftList(1000).map(({ id }) => id)).toEqual([1001, 1002]);
  const removed = vi.fn();
  eventBus.on(GameEvent.PARTNER_GIFT_HOME_BTN_REMOVE, null, removed);
  bought = [1001, 1002];
  await manager.rechargeBuySucc(101);
  // With tab 1000 sold out, index 1 is the one left, whatever the random number.
  expect([manager.getRandomIndex(), removed.mock.calls.length]).toEqual([1, 0]);
  bought.push(2001);
  await manager.rechargeBuySucc(101);
  expect([manager.getRandomIndex(), removed.mock.calls.length]).toEqual([-1, 1]);
});

it('lets the partner speak seldom: twice after his attacks, three times after blows', () => {
  vi.spyOn(Math, 'random').mockReturnValue(0);
  // These are minutes after start, in spite of the name.
  const hours = [0, 10, 25, 40, 60, 80, 100, 120, 140, 160];
  const times = (act: () => void) =>
    hours.map((minutes) => {
      serverTime(start + minutes * minuteMs);
      addPartnerGiftPop.mockClear();
      act();
      return addPartnerGiftPop.mock.calls.length;
    });
  // A random 0 passes the rate, so the gaps decide. Attacks need more than 20 minutes: 0 and 25
  // speak, then the limit of two is reached. Blows need more than 30: 0, 40 and 80 speak.
  expect(times(() => manager.triggerPartnerSendAttack())).toEqual([1, 0, 1, 0, 0, 0, 0, 0, 0, 0]);
  expect(times(() => manager.triggerRoleHurted())).toEqual([1, 0, 0, 1, 0, 1, 0, 0, 0, 0]);
});

it.each([
  { when: 'after the first days', change: () => Object.assign(me, { kaifuDay: 8 }) },
  { when: 'without a partner', change: () => Object.assign(gameGlobal, { curBattle: null }) },
  {
    when: 'when all is bought',
    change: () => {
      bought = [1001, 1002, 2001];
      return manager.getData();
    },
  },
])('says nothing $when', async ({ change }) => {
  vi.spyOn(Math, 'random').mockReturnValue(0);
  // Waits for the reload in the last case; the other two return plain objects, which await passes
  // through.
  await change();
  manager.triggerPartnerSendAttack();
  manager.triggerRoleHurted();
  expect(addPartnerGiftPop).not.toHaveBeenCalled();
});
