/*
 * Tests how `ResCopyManager` counts and prices entries, with small tables in place of the game's
 * data and a mocked network. Each test loads a fresh manager through `load`, so counts changed by
 * one don't reach the next.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { installManagers } from '../../core/testing';
import { netService } from '../../net/netService';
import { eventBus } from '../../shell/eventBus';
import { ResCopyManager } from './ResCopyManager';

/**
 * The third type has a daily allowance in the settings below, but the mocked server sends nothing
 * for it.
 */
const [experience, gold, unknown] = [1, 2, 3];

beforeEach(() => {
  // Two entries a day for each type, and two prices for gold: 50, then 100 of item 22.
  Data.buildData(
    {
      ResourceCopys: { 101: [101, experience, 20], 201: [201, gold, 30] },
      gameConf: { dayTimes: '1,2;2,2;3,2', expBuyTimes: '', goldBuyTimes: '22,50;22,100' },
    },
    { asyncDataGetter: async () => [] },
  );
  // Privilege 24 adds one entry, which here reaches the experience copy alone.
  installManagers({
    mOpen: { checkModuleOpenByID: () => true },
    player: { me: { level: 20, updateData() {} } },
    vip: { getMyPrivilege: (id: number) => (id === 24 ? 1 : 0) },
  });
});
// The event bus is shared by the tests, so listeners of an old manager have to go.
afterEach(() => {
  eventBus.offAll();
  vi.restoreAllMocks();
});

async function load(): Promise<ResCopyManager> {
  const copyInfos = new Map([
    [experience, { resourceCopyId: 101, challengeTimes: 3, dayBuyTimes: 1 }],
    [gold, { resourceCopyId: 201, challengeTimes: 0, dayBuyTimes: 1 }],
  ]);
  // Stands in for the server's answer to the load request; tests replace it before they buy.
  vi.spyOn(netService, 'sendAndWait').mockResolvedValue(new pb.ResourceCopyLoadAck({ copyInfos }) as never);
  const manager = new ResCopyManager();
  manager.onModuleopened();
  await manager.prepareData();
  return manager;
}

it('counts entries of the day, of members and those that were bought', async () => {
  const manager = await load();
  // A function, so that each call reads the counts anew.
  const left = () => [experience, gold, unknown].map((type) => manager.getLeftTimes(type!));
  // Experience: 2 a day + 1 privilege - 3 used + 1 bought = 1. Gold: 2 - 0 + 1 = 3. The third is 0
  // in spite of its allowance, since no copy is known.
  expect(left()).toEqual([1, 3, 0]);
  manager.addUseTimes(experience!);
  expect(left()).toEqual([0, 3, 0]);
  // The answer replaces the whole record. With two bought and no use given, gold has 2 + 2 = 4.
  const copyInfo = { resourceCopyId: 201, dayBuyTimes: 2 };
  vi.mocked(netService.sendAndWait).mockResolvedValue(new pb.ResourceCopyBuyTimesAck({ copyInfo }) as never);
  await manager.reqBuyTimes(gold!);
  expect(left()).toEqual([0, 4, 0]);
});

it('sells entries at rising prices until the list ends', async () => {
  const manager = await load();
  // Positions 0 and 1 have a price; position 2 is past the end of the list, so nothing more is
  // sold.
  const prices = [0, 1, 2].map((bought) => manager.getBuyTimesCost(gold!, bought)?.count);
  expect(prices).toEqual([50, 100, undefined]);
  expect(manager.getBuyTimesCost(experience!, 0)).toBeUndefined();
});
