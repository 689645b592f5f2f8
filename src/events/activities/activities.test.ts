import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { pb } from '#pb';
import { installManagers } from '../../core/testing';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { serverTime } from '../../shell/time/serverTime';
import { AiActivityManager } from './AiActivityManager';
import { SurpriseGiftManager } from './SurpriseGiftManager';

/**
 * In seconds, like the `serverSeconds()` they are compared with; the end is the largest signed
 * 32-bit number.
 */
const forever = { startTime: 1, endTime: 2 ** 31 - 1 };
/**
 * Read once in whole seconds. The table of gifts counts back from it: 3500 seconds ago leaves 100
 * to spare within the hour for a slow run, and 3601 is past the hour however long the run takes.
 */
const now = Math.floor(serverTime() / 1000);
const sendAndWait = vi.spyOn(netService, 'sendAndWait');
let aiActivity: AiActivityManager;
let met: number[];
const owner = {};

const answerWith = (...answers: pb.Message[]): void => {
  // Each answer serves one call; one that no call takes stays queued until `mockReset`.
  for (const answer of answers) sendAndWait.mockResolvedValueOnce(answer as never);
};
/**
 * `more` is spread last, so it can also replace the times.
 */
const conf = (id: number, type: number, more: object = {}) => ({ id, type, ...forever, ...more });

beforeEach(() => {
  met = [];
  aiActivity = new AiActivityManager();
  installManagers({
    aiActivity,
    condition: {
      // Looks only at the key of a condition and ignores its value. `met` is read at the time of
      // the call, so a test can push to it after the managers are installed.
      checkIsEnough: (conditions: pb.Condition[]) => conditions.every(({ k }) => met.includes(k)),
    },
    mOpen: { checkModuleOpenByID: () => true },
    guide: { curGuideDlg: null, getCurrStep: () => null },
  });
});
afterEach(() => {
  sendAndWait.mockReset();
  // The bus is shared by the tests, so listeners left on it would hear the events of the next one.
  eventBus.offOwner(aiActivity);
  eventBus.offOwner(owner);
});

describe('activities of the server', () => {
  it('follow the latest list, by ascending id', async () => {
    answerWith(
      new pb.AiActivityLoadAck({
        confs: [conf(9, 5), conf(4, 5), conf(7, 1)],
        data: new Map([[7, new pb.ActivityProgress({ total: 30 })]]),
      }),
      new pb.AiActivityLoadAck({ confs: [conf(9, 5)] }),
      new pb.AiActivityGetJoinAck({ summary: 'x' }),
    );
    await aiActivity.reqActivityLoad(true);
    // Kept from the first load to be compared with the second; `toEqual` compares contents and
    // does not ask for the same object.
    const kept = aiActivity.getActivityInfo(9);
    expect(aiActivity.getActivityByType(5)?.activityId).toBe(4);
    expect((await aiActivity.getMyActivity(7))?.total).toBe(30);
    await aiActivity.reqActivityLoad(true);
    expect(aiActivity.getAllActivitys()).toEqual([kept]);
    expect(await aiActivity.getMyActivity(7)).toBeUndefined();
  });

  it('tell once when some of them can be joined', async () => {
    const joinable = vi.fn();
    eventBus.on(GameEvent.AI_ACTIVITY_JOIN_ENABLE, owner, joinable);
    const waiting = (id: number, condition: number) =>
      conf(id, 5, { joinConditions: [{ k: condition, value: 1 }] });
    // Activities 1 and 2 wait for the same condition and 3 for another.
    answerWith(new pb.AiActivityLoadAck({ confs: [waiting(1, 10), waiting(2, 10), waiting(3, 11)] }));
    await aiActivity.reqActivityLoad(true);
    // Pairs of a newly met condition and the calls counted since the start. Condition 0 belongs to
    // no activity and adds none; 10 opens two activities but adds one call. As `met` only grows,
    // the later zeros also show that activities already told of are not told again.
    for (const [condition, calls] of [
      [0, 0],
      [10, 1],
      [0, 1],
      [11, 2],
      [0, 2],
    ] as const) {
      met.push(condition);
      eventBus.event(GameEvent.CONDITION_CHANGED);
      expect(joinable).toHaveBeenCalledTimes(calls);
    }
  });
});

describe('a surprise gift', () => {
  // A gift paid with items, with two steps in `exValues2`, started by action 7 with `chance`
  // percent. Only the length of `lists` counts as steps bought, so `bought` 2 leaves 2 - 2 = 0.
  const load = (createTime: number, bought: number, chance = 100) => {
    const gift = conf(1, 2, {
      exData: '{"giftType":3}',
      exValues2: '[[22,5],[22,9]]',
      exValues3: `[7,${chance}]`,
    });
    const lists = Array.from({ length: bought }, (_, index) => ({ index }));
    const data = new Map([[1, new pb.ActivityProgress({ createTime, lists })]]);
    answerWith(new pb.AiActivityLoadAck({ confs: [gift], data }));
    return aiActivity.reqActivityLoad(true);
  };

  // The chances leave nothing to luck: the roll runs from 1 to 100, so 100 is never below it and 0
  // always is.
  it.each([
    { rule: 'starts after its action', starts: true },
    { rule: 'starts again after an hour', createTime: now - 3601, starts: true },
    { rule: 'does not start while it lives', createTime: now - 3500, starts: false, live: 1 },
    { rule: 'is over once every step is bought', createTime: now - 10, bought: 2, starts: false },
    { rule: 'does not start after another action', action: 8, starts: false },
    { rule: 'needs luck', chance: 0, starts: false },
  ])('$rule', async ({ createTime = 0, bought = 0, action = 7, chance, starts, live = 0 }) => {
    const gifts = new SurpriseGiftManager();
    await load(createTime, bought, chance);
    expect(await gifts.getLstData()).toHaveLength(live);
    // Queued in every case; where the gift does not start, `afterEach` throws it away.
    answerWith(new pb.AiActivityTimeActiveAck({ time: now }));
    expect(await gifts.tryStartSurpriseAiActivity(action)).toBe(starts);
    expect(await gifts.getLstData()).toHaveLength(starts ? 1 : live);
  });

  it('is not missed when the server refuses it, and starts only once for two actions', async () => {
    const gifts = new SurpriseGiftManager();
    await load(0, 0);
    sendAndWait.mockRejectedValueOnce('refused');
    expect(await gifts.tryStartSurpriseAiActivity(7)).toBe(false);
    answerWith(new pb.AiActivityTimeActiveAck({ time: now }));
    // The second call comes while the first still waits, finds `isStarting` set and answers false
    // without a request, so one queued answer is enough. That the first succeeds shows that the
    // refusal before it has cleared the flag.
    const tries = [gifts.tryStartSurpriseAiActivity(7), gifts.tryStartSurpriseAiActivity(7)];
    expect(await Promise.all(tries)).toEqual([true, false]);
  });
});
