/*
 * Drives claim with a network that answers only when the test says so. The fakes for network,
 * screen, player and rewards write into one log, so an assertion on the log checks both what
 * happened and in which order. A test starts a claim, settles it through the shared handle and
 * then reads the log. The clock is set by hand, because claim tells a double tap from a new one by
 * time.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { setClock, stage } from '#engine';
import { pb } from '#pb';
import { pass } from '../base/testing';
import { netService } from '../net/netService';
import { eventBus, GameEvent } from '../shell/eventBus';
import { installUi } from '../shell/ui';
import { claim } from './claim';
import { installManagers } from './testing';

const button = 7;
const log: unknown[] = [];
let clockMs = 0;
/**
 * Overwritten by each request that is sent, so it settles the newest one.
 */
let settle: { resolve: (answer: pb.Message) => void; reject: (reason: unknown) => void };

beforeEach(() => {
  log.length = 0;
  // claim remembers answers in a module-level map that outlives a test. A minute's step puts them
  // far outside its 400 ms window, so no test is taken for a double tap of the one before.
  clockMs += 60_000;
  setClock(() => clockMs);
  vi.spyOn(netService, 'sendAndWait').mockImplementation((request) => {
    log.push(pb.nameOf(request));
    return new Promise((resolve, reject) => {
      settle = { resolve: resolve as never, reject };
    }) as never;
  });
  netService.ws = { disconnect: () => log.push('new connection') } as never;
  installUi({
    toast: () => log.push('toast'),
    showLoading: () => {
      log.push('mark');
      return () => log.push('no mark');
    },
  } as never);
  const showRewards = (rewards: { idx: number }[], mode: number) =>
    log.push([mode ? 'dialog' : 'lines', rewards.map(({ idx }) => idx)]);
  installManagers({
    player: { me: { updateData: ({ changes }: pb.Goods) => log.push(changes.length) } },
    show: { popUpCommonRewardDlg: showRewards },
  });
  // The event is raised with the array of badges as its argument list, so the listener gets the
  // number 7 and not an array.
  eventBus.on(GameEvent.BADGE_UPDATE, null, (badge: number) => log.push(`badge ${badge}`));
});
afterEach(() => {
  vi.restoreAllMocks();
  eventBus.offAll();
  setClock(null);
});

const claimReward = () => claim(new pb.SkillUnLockReq(), { show: 'dialog', badges: [button] });
const goods = { changes: [{ index: 16, count: 1 }] };

it('applies what the answer brings, shows it and looks at the red points', async () => {
  const claimed = claimReward();
  expect(await claimReward()).toBeNull(); // a double tap
  settle.resolve(new pb.SkillUnLockAck({ goodsChanges: goods }));
  expect((await claimed)?.goodsChanges?.changes).toHaveLength(1);
  expect(log).toEqual(['SkillUnLockReq', 1, ['dialog', [16]], `badge ${button}`]);
});

it.each([
  { tap: 'the second of two taps', elapsedMs: 333, sends: false },
  { tap: 'the next tap', elapsedMs: 400, sends: true },
  { tap: 'a tap on something else', elapsedMs: 333, skillId: 2, sends: true },
  { tap: 'a second tap, for which another row has come,', elapsedMs: 900, pressedMs: 333, skillId: 2 },
  { tap: 'a held button', elapsedMs: 0, options: { repeats: true }, sends: true },
])('$tap after a fast answer is heard: $sends', async (given) => {
  const { elapsedMs, pressedMs, skillId = 1, options, sends = false } = given;
  const first = claim(new pb.SkillUnLockReq({ skillId: 1 }));
  settle.resolve(new pb.SkillUnLockAck());
  await first;
  // Taken before the clock moves on: the tap counts from the first answer. In the row with 900 and
  // 333 it was pressed within the 400 ms though heard after them, so it is dropped even for
  // another skillId.
  vi.spyOn(stage, 'secondTapAt', 'get').mockReturnValue(pressedMs ? clockMs + pressedMs : null);
  clockMs += elapsedMs;
  const second = claim(new pb.SkillUnLockReq({ skillId }), options);
  expect(log).toHaveLength(sends ? 2 : 1);
  // If the second claim was dropped, this settles the first promise again, which does nothing.
  settle.resolve(new pb.SkillUnLockAck());
  await second;
});

it.each([
  { end: 'a refusal', act: () => settle.reject({ code: 3, message: '已领取' }), told: [] },
  {
    end: 'a time-out',
    act: () => settle.reject('SkillUnLockReq,timeout'),
    told: ['toast', 'new connection'],
  },
  { end: 'a lost connection', act: () => eventBus.event(GameEvent.NET_DISCONNECTED), told: [] },
])('can be tapped again after $end', async ({ act, told }) => {
  const claimed = claimReward();
  // Longer than the 800 ms after which the waiting mark appears, so the log must also show its
  // removal.
  await pass(1000);
  act();
  expect(await claimed).toBeNull();
  // Only an answer is remembered for the double-tap check, so after a failure the same request
  // goes out at once.
  void claimReward();
  expect(log).toEqual(['SkillUnLockReq', 'mark', ...told, 'no mark', 'SkillUnLockReq']);
  // Ends the second claim too; its kind would otherwise stay in flight and block the tests that
  // follow.
  settle.reject({ code: 3 });
  await pass();
});
