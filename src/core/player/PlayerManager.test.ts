/*
 * Drives a real PlayerManager through level loads, reconnection, VIP changes, daily help and a
 * quality rise, checking stored state, raised events or requested rows. Before each test the game
 * data is rebuilt and a new player installed, so nothing carries over in the player itself. Row
 * requests end in a replaceable function, which lets a test make loading fail and then recover.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { setClock } from '#engine';
import { pb } from '#pb';
import { pass } from '../../base/testing';
import { netService } from '../../net/netService';
import { AccountStorage } from '../../shell/accountStorage';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { installManagers } from '../testing';
import { PlayerManager } from './PlayerManager';

let player: PlayerManager;
let answerRows: (ids: number[]) => Promise<string[]>;
const asked: unknown[] = [];

beforeEach(() => {
  asked.length = 0;
  answerRows = async (ids) => ids.map((id) => `[${id}]`);
  // With `maxVips` at 15, the highest VIP level a player can hold is 14.
  Data.buildData(
    { lvls: {}, maxVips: 15, gameConf: { initattack: 1 } },
    {
      asyncDataGetter: (_, ids) => {
        // Noted before the answer is known, so failed loads count too.
        asked.push(ids);
        // Looked up at each call, so a test can swap `answerRows` after the data is built.
        return answerRows(ids as number[]);
      },
    },
  );
  player = new PlayerManager();
  installManagers({ player });
  player.init();
});
afterEach(() => {
  setClock(null);
  vi.restoreAllMocks();
});

it('loads the rows of a level once at a time, and again after a failure', async () => {
  answerRows = () => Promise.reject('timeout');
  // The second call comes while the first is pending and shares its promise. The new player's
  // level counts as 1, hence rows 1 and 2.
  const first = [player.reqTableByLevelUp(), player.reqTableByLevelUp()];
  expect((await Promise.allSettled(first)).map(({ status }) => status)).toEqual(['rejected', 'rejected']);
  answerRows = async (ids) => ids.map((id) => `[${id}]`);
  await player.reqTableByLevelUp();
  expect(asked).toEqual([
    [1, 2],
    [1, 2],
  ]);
  expect(Data.getLvl(2)).not.toBeNull();
});

it('is what he has paid for, though the answers went with the connection', () => {
  player.me.nickName = '江澄';
  const partner = { rank: 2, star: 3 };
  const paid = { countRecharge: new Map([[148, 1]]), rechargeAll: 6 };
  const user = new pb.UserLoginInfo({
    nickName: '江月',
    sex: 1,
    isAlter: true,
    partner,
    bagCapacity: 120,
    ...paid,
  });
  // The array becomes the listener's arguments: the scene, which it ignores, then the user.
  eventBus.event(GameEvent.NET_RECONNECTED, [undefined, user]);
  const normalRecharge = { 148: 1 };
  expect(player.me).toMatchObject({
    nickName: '江月',
    sex: 1,
    isAlter: true,
    partner,
    normalRecharge,
    rechargeAll: 6,
  });
  expect(gameGlobal.manager.bag.bagCapacity).toBe(120);
});

// 20 is cut to min(20, 15 - 1) = 14. An unchanged level raises only the experience event, which
// carries no arguments.
it.each([
  { change: 'a higher level than there is', told: [20, 900], level: 14, events: [[0, 14], []] },
  { change: 'only experience', told: [0, 30], level: 0, events: [[]] },
])('takes $change of the VIP', ({ told: [vip, exp], level, events }) => {
  const raised: unknown[][] = [];
  // The array doubles as the listeners' owner, so one `offOwner` removes both.
  for (const name of [GameEvent.USER_VIP_LEVEL_UP, GameEvent.USER_VIP_EXP_CHANGE])
    eventBus.on(name, raised, (...args: unknown[]) => raised.push(args));
  player.onVipExpChangeNtf(vip!, exp!);
  eventBus.offOwner(raised);
  expect([player.me.vipLevel, player.me.vipExp, raised]).toEqual([level, exp, events]);
});

it('offers help again with the first entry after five of a new day', async () => {
  localStorage.clear();
  const records: string[] = [];
  for (const [day, hour] of [
    [1, 4],
    [1, 5],
    [1, 23],
    [2, 3],
    [2, 9],
  ]) {
    serverTime(new Date(2027, 4, day, hour).getTime());
    // Without a user the method returns right after refreshing the help record.
    await player.updateStartGame(new pb.EnterGameAck());
    records.push(AccountStorage.getItem('help', player.openId));
  }
  // Hour 4 is too early, so nothing is stored; 23 finds the same day; 3 on the next day keeps the
  // old stamp until 9 replaces it. The month counts from zero: 2027, 4, 1 gives 202741.
  expect(records).toEqual(['', '202741,0,0,5', '202741,0,0,5', '202741,0,0,5', '202742,0,0,9']);
});

describe('a rise of the quality', () => {
  it('tells what each property has gained', async () => {
    const answer = new pb.RoleUpgradeQualityAck({ user: { props: { 100010: 80, 100040: 5 } }, quality: 2 });
    vi.spyOn(netService, 'sendAndWait').mockResolvedValue(answer);
    player.me.major.updateProps({ 100010: 50, 100040: 5, 100050: 9 });
    await player.reqRoleUpgradeQuality();
    await pass();
    // 80 - 50 = 30. 100040 is unchanged and 100050 is absent from the answer, so neither is
    // listed.
    expect([player.me.roleAddProps, player.me.roleQuality, player.me.major.props[100010]]).toEqual([
      { 100010: 30 },
      2,
      80,
    ]);
  });
});
