/*
 * Exercises the rules by which CityWarManager lets an attack begin, the way back after a fight and
 * the memory of a running one. Before each test the game data, the UI and the managers are
 * installed anew and a fresh manager is made, while a spy answers the network requests. The attack
 * cases then compare two records with what the rule allows: `sent` holds the names of requests in
 * order, `said` the texts of toasts and message boxes.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { setClock } from '#engine';
import { pb } from '#pb';
import { settle } from '../../base/testing';
import type { UIFacade } from '../../base/UIFacade';
import { installManagers } from '../../core/testing';
import { netService } from '../../net/netService';
import { eventBus } from '../../shell/eventBus';
import { serverTime } from '../../shell/time/serverTime';
import { installUi } from '../../shell/ui';
import { CityWarManager } from './CityWarManager';
import { CityAttackType, CityState } from './cityWarCodes';

const { rob, siege } = CityAttackType;
const { held, robbed, besieged } = CityState;
const now = 1_700_000_000;
const sent = vi.fn();
const said: string[] = [];
const fight = {
  onceArrived: (begin: () => void) => begin(),
  tryEnterSceneCheck: () => true,
  tryEnterCityWarBattle: vi.fn(),
  exitCurrentBattle: vi.fn(),
};
/**
 * User 1 is the one meant by `startUser: { id: 1 }` in the case of the lost connection. With
 * guildId 0 the region map refuses to open and the help notice isn't shown.
 */
const player = { me: { userId: 1, guildId: 0, updateData: () => {} } };
let confirms = true;
let manager: CityWarManager;
let testNumber = 0;

beforeEach(() => {
  // Each test begins when the last one's messages are long gone.
  setClock(() => (now + 10_000 * testNumber) * 1000);
  // The clock function reads this counter at each call, so the step counts at once: the first test
  // runs at now + 10000 seconds.
  testNumber++;
  // Server time is set to the same `now` in each test, so the cases can give their times as
  // offsets from it.
  serverTime(now * 1000);
  // Keys and texts pair by position: the key at index 3 gets code 4, and code 4 gets the text at
  // index 3. A new message has to go into both arrays at the same place.
  const keys = ['NOMINENOATTACK', 'NOMINEBACKYARDFIRE', 'NOMINEROBNUM', 'ONMINEOCCUPATIONCD', 'ONMINEROBCD'];
  const texts = ['保护', '后院起火', '次数用完', '还剩%s', '花费%s？'];
  Data.buildData(
    {
      gameConf: {
        mineOccupyMapId: '104,105,105',
        mineProtectTime: 1000,
        mineOccupationTime: 480,
        mineFightCD: 60,
        mineRobCD: 600,
        mineRobCDNum: 5,
        mineRobCDCoin: '22,50',
        mineOccupationCD: 600,
      },
      msgCodeKey: Object.fromEntries(keys.map((key, i) => [key, i + 1])),
      msgCodes: Object.fromEntries(texts.map((text, i) => [i + 1, [i + 1, text, i === 4 ? 14 : 12]])),
      mineMaps: {
        7: [7, 1, '望江城', 1, [], 0],
        8: [8, 1, '石门城', 1, [], 2],
        30: [30, 2, '雪城', 1, [], 0],
      },
      mineRecovers: { 105: [105, 0, 0, 0, 3600, 1800] },
    },
    { asyncDataGetter: async () => [] },
  );
  said.length = 0;
  confirms = true;
  installUi({
    room: { leave() {} },
    toast: (text: string) => said.push(text),
    // Result 2 is the yes that offerNextRob waits for; after a 1 it sends nothing and the attack
    // ends there.
    msgBox: async (text: string) => {
      said.push(text);
      return { result: confirms ? 2 : 1 };
    },
  } as unknown as UIFacade);
  installManagers({ fight, player });
  // The answer is the same whatever the request was. Its counters replace myMineData after a clear
  // or a start, so robCur is 1 from then on.
  vi.spyOn(netService, 'sendAndWait').mockImplementation(async (request) => {
    sent(pb.nameOf(request));
    return new pb.MineStartAck({ data: { robCur: 1 } }) as never;
  });
  manager = new CityWarManager();
});
// `sent` and the mocks in `fight` live as long as the module, so their calls are cleared here;
// otherwise counts such as "once" would include earlier tests.
afterEach(() => {
  eventBus.offAll();
  setClock(null);
  vi.restoreAllMocks();
  vi.clearAllMocks();
});

const target = (mineIndx: number) => ({ mineName: '', userName: '', mineIndx, isLeaguge: 0 });

describe('an attack', () => {
  // City 9 differs from the attacked city 7, so its trouble blocks the attack. With 7 the manager
  // enters before it looks at the state of the own city.
  const own = (mineIndex: number, status: number) => ({
    myMineCityInfo: new pb.CityInfo({ mineIndex, status }),
  });
  const done = (counters: object) => ({ myMineData: new pb.CityWarCounters(counters) });
  const goes = ['MineStartReq'];
  // Several rows sit right at a limit. Protection still holds 479 seconds after the occupation and
  // is over at 480. A robbery exactly 600 seconds ago still costs, as canRobOther asks for more
  // than 600. A siege 540 seconds ago leaves 600 - 540 = 60 seconds, told as 00:01:00.
  it.each([
    { rule: 'goes ahead while nothing is known of earlier ones', type: rob, goes },
    { rule: 'waits for the end of protection', type: rob, city: { occupyAt: now - 479 }, says: ['保护'] },
    { rule: 'goes ahead after it', type: rob, city: { occupyAt: now - 480 }, goes },
    {
      rule: 'waits longer for the city of a guild',
      type: siege,
      index: 8,
      city: { occupyAt: now - 3599 },
      says: ['保护'],
    },
    { rule: 'has to wait while the own city burns', type: rob, state: own(9, robbed), says: ['后院起火'] },
    {
      rule: 'may save the own city itself',
      type: siege,
      state: own(7, robbed),
      city: { status: robbed },
      goes,
    },
    {
      rule: 'goes on after a lost connection, though it was the last one',
      type: rob,
      state: {
        ...done({ robCur: 5, lastRobTime: now }),
        myMineFightData: new pb.MineFightStatusNtf({ mineIndex: 7, startUser: { id: 1 } }),
      },
      city: { status: robbed },
      goes,
    },
    { rule: 'is no robbery amid a siege', type: rob, city: { status: besieged }, says: [/攻占中/] },
    { rule: 'is no siege amid a robbery', type: siege, city: { status: robbed }, says: [/掠夺中/] },
    { rule: 'is one of a few robberies', type: rob, state: done({ robCur: 5 }), says: ['次数用完'] },
    {
      rule: 'costs something soon after the last robbery',
      type: rob,
      state: done({ robCur: 1, lastRobTime: now - 600 }),
      says: [/^花费50/],
      goes: ['MineClearRobCdReq', 'MineStartReq'],
    },
    {
      rule: 'does not cost those who would rather wait',
      type: rob,
      state: done({ robCur: 1, lastRobTime: now - 600 }),
      refuses: true,
      says: [/^花费50/],
    },
    {
      rule: 'waits a while after the last siege',
      type: siege,
      state: done({ lastOccupyTime: now - 540 }),
      says: ['还剩00:01:00'],
    },
  ])('$rule', async ({ type, index = 7, city = {}, state = {}, refuses, says = [], goes = [] }) => {
    confirms = !refuses;
    Object.assign(manager, state);
    manager.checkBattleFight(type, target(index), new pb.MineGetInfoAck({ status: held, ...city }));
    // checkBattleFight returns before its requests are answered, so the pending promises have to
    // run first.
    await settle();
    expect(sent.mock.calls.flat()).toEqual(goes);
    expect(fight.tryEnterCityWarBattle).toHaveBeenCalledTimes(goes.length ? 1 : 0);
    // A plain string is used as a pattern and may match just a part of the text, but the number of
    // messages must agree.
    expect(said).toEqual(says.map((text) => expect.stringMatching(text)));
  });

  // fightFor has no guard of its own against a second call, so the single request depends on
  // `claim`. The third call stops at the scene check, which comes before the request.
  it('is neither counted twice by a double tap nor counted where the way is barred', async () => {
    manager.startCityWarFight(target(7), rob, 3);
    manager.startCityWarFight(target(7), rob, 3);
    await settle();
    installManagers({ fight: { ...fight, tryEnterSceneCheck: () => false }, player });
    manager.startCityWarFight(target(7), rob, 3);
    expect(sent).toHaveBeenCalledTimes(1);
  });
});

// The player has no guild, so showCitywarMap rejects before it asks for the cities, and the catch
// branch leaves the battle.
it('leads back to the world when the region map refuses who has fought', async () => {
  await manager.exitCityWarBattle(new pb.MineEndNtf({ win: 1 }), siege);
  expect(fight.exitCurrentBattle).toHaveBeenCalledOnce();
});

it('knows of a fight until that very fight is over, and of none in other regions while a map is open', () => {
  // No startUser is given, so these fights aren't the player's own and don't reload his counters.
  // Status 1 is a running fight; 2 ends it, but clears the remembered one only if the city is the
  // same.
  const push = (mineIndex: number, status: number) =>
    manager.onMineFightStartNtf(new pb.MineFightStatusNtf({ mineIndex, status, attackType: rob }));
  push(7, 1);
  push(8, 2);
  expect(manager.myMineFightData?.mineIndex).toBe(7);
  manager.curArea = 1;
  push(30, 1);
  expect(manager.myMineFightData?.mineIndex).toBe(7);
  push(7, 2);
  expect(manager.myMineFightData).toBeNull();
});
