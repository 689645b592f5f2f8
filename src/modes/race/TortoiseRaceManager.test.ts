/*
 * Runs the race manager on a clock that the tests set by hand and checks four things: the stages
 * of a day, the places of the racers, the reward rows and the texts for odds. Each test gets a new
 * manager and the same small configuration. The day's test relies on the manager's own alarms:
 * after the first push it only moves the clock and looks at the result.
 */
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { setClock } from '#engine';
import { pb } from '#pb';
import { pass } from '../../base/testing';
import { installManagers } from '../../core/testing';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { TimeUtil } from '../../shell/time/TimeUtil';
import { TortoiseRaceManager } from './TortoiseRaceManager';

const minute = 60_000;
let time = 0;
let manager: TortoiseRaceManager;

beforeEach(() => {
  // The clock reads the variable at each call, so setting time is enough to move it.
  setClock(() => time);
  Data.buildData(
    {
      gameConf: {
        tortoiseTimeString: '18;12:00',
        tortoiseBetBeginTime: 1800,
        tortoiseBetStopTime: 60,
        tortoiseReturnRatio: '60,25,10',
        tortoiseOpenDays: 1,
      },
    },
    { asyncDataGetter: async () => [] },
  );
  installManagers({});
  manager = new TortoiseRaceManager();
  // Vitest runs the returned function after each test. It drops the manager's own listeners and
  // those that the tests add in its name.
  return () => eventBus.offOwner(manager);
});
afterAll(() => setClock(null));

async function goTo(hours: number): Promise<void> {
  // Hours are fractions on one fixed day: 11.51 is 11:30:36. The pause afterwards gives the alarms
  // time to fire.
  time = TimeUtil.getDayStartTime(1_000_000_000_000) + hours * 60 * minute;
  await pass(1100);
}

it('goes through the day by itself, whatever screens are open', async () => {
  await goTo(11);
  manager.onTortoiseLastNtf(new pb.TortoiseLastAck({ enable: true }));
  const told = vi.fn();
  eventBus.on(GameEvent.TORTOISE_BTN_STATE_UPDATE, manager, told);
  const seen: unknown[] = [];
  // Bets open 30 minutes and close 1 minute before a start. So 11:30:36 is betting, 11:59:24
  // closed and 12:00 running; 12:06 waits for the bets at 17:30, and 18:12 is past the last race.
  for (const hours of [11.51, 11.99, 12, 12.1, 17.6, 18.01, 18.2]) {
    await goTo(hours);
    seen.push([manager.times.stage, manager.raceInfo.racing, told.mock.calls.length > 0]);
    // Cleared so that each row tells whether this step alone raised the event.
    told.mockClear();
  }
  expect(seen).toEqual([
    ['betting', false, true],
    ['closed', false, true],
    ['running', true, true],
    ['waiting', false, true],
    ['betting', false, true],
    ['running', true, true],
    ['over', false, true],
  ]);
});

it('tells where the racers are once one of them has moved on', () => {
  manager.tortoiseObjIds = [7, 8];
  const told = vi.fn();
  eventBus.on(GameEvent.TORTOISE_PROGRESSBAR_UPDATE, manager, told);
  const move = (objId: number, x: number) =>
    manager.disposeMoveOrStopCmd(new pb.SceneMoveNtf({ objId, x, y: 1 }));
  // The first move of each racer is only stored. The third replaces the first in its place, so the
  // event carries both racers in the old order.
  move(7, 10);
  move(8, 20);
  expect(told).not.toHaveBeenCalled();
  move(7, 30);
  expect([...told.mock.lastCall![0]]).toEqual([
    [7, { x: 30, y: 1 }],
    [8, { x: 20, y: 1 }],
  ]);
});

it('takes rows of rewards from the server, and leaves out what is none', () => {
  const rows = ['', '{', '["x"]', '[1,1,[[16,5000]],1,3]', '[2,1,[[16,100]],4,9]'];
  manager.onTortoiseUserGroupInfoNtf(
    new pb.TortoiseUserGroupInfoNtf({ rewardLvl: 2, tortoiseRankRewardConfs: rows }),
  );
  // The first three texts give no row. The two others cover ranks 1 to 3 and 4 to 9, so rank 10
  // finds nothing.
  expect([1, 3, 4, 10].map((rank) => manager.getRewardInfo(rank)?.id)).toEqual([1, 1, 2, undefined]);
  expect(manager.participationAwards).toMatchObject([{ key: 16, value: 5000 }]);
});

it('writes odds and shares as the player reads them', () => {
  expect([2, 1.5, 1.234].map((odds) => manager.getKeepNum(odds))).toEqual(['2.00', '1.50', '1.23']);
  // The list of shares begins with the second place: rank 2 takes the first number, rank 4 the
  // third.
  expect([2, 4].map((rank) => manager.getRatioNum(rank))).toEqual(['60%', '10%']);
});
