/*
 * Runs a real ConditionManager on three small description rows and a fake player, and checks its
 * answers, its texts, the server's reports and the change event. Values come from two sides: some
 * are worked out from the player object, others are known only from a report. The tests therefore
 * change the player or send a report, and then ask again through the manager. The player object
 * and the event bus are shared by the tests, so whatever a test alters there has to be put back.
 */
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { Data } from '#data';
import { stepFrame } from '#engine';
import { pb } from '#pb';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { installManagers } from '../testing';
import type { Requirement } from './ConditionEval';
import { ConditionManager } from './ConditionManager';

/** Ids that only the server knows: without sub-types, and with them. */
const plain = 41;
const subTyped = 289;

let conditions: ConditionManager;
const me = {
  level: 50,
  kaifuDay: 7,
  hierarchyLayer: 4,
  hierarchyLevel: 1,
  partner: { rank: 3, star: 5 },
  treasures: new Map([[1, { level: 13 }]]),
};
const task = { mainlineTask: { id: 120, status: 0 } };

const need = (key: number, value: number, subs: Record<string, number> = {}): Requirement =>
  ({ key, value, subs }) as unknown as Requirement;
const report = (fields: object): pb.ConditionNtf => new pb.ConditionNtf(fields);
/**
 * Condition 2 reads the player's level, which is 50 before each test: 50 is just enough, 60 is
 * not.
 */
const met = need(2, 50);
const unmet = need(2, 60);

beforeAll(() => {
  // The sub-type row names condition 289, and that alone makes the manager create it with
  // sub-types when it is first asked for. Id 9999 has no row here and so stays unknown.
  Data.buildData(
    {
      conditionDescs: {
        2: [2, 0, '等级{0}', '级', [], 0],
        [plain]: [plain, 0, '登录{0}天', '天', [], 0],
        [subTyped]: [subTyped, 0, '{0}件{1}', '件', [], 0],
      },
      conditionSubTypes: { 1: [1, subTyped, 1, '品质'] },
      gameConf: { Pkvalue: '0,0,0' },
    },
    { asyncDataGetter: async () => [] },
  );
});

beforeEach(() => {
  // A fresh manager keeps values reported in one test out of the next.
  conditions = new ConditionManager();
  me.level = 50;
  installManagers({ condition: conditions, player: { me }, task });
});

it('counts the days of the server anew at midnight', () => {
  // Condition 9 asks for at least that day, condition 10 for at most that day. From day 7 to day 8
  // the first becomes met and the second stops being met.
  const isMet = () => [need(9, 8), need(10, 7)].map((day) => conditions.checkIsEnough([day]));
  expect(isMet()).toEqual([false, true]);
  me.kaifuDay = 8;
  eventBus.event(GameEvent.ZERO_TIME_REFRESH);
  expect(isMet()).toEqual([true, false]);
  // Only the level is reset before each test, and the rules on the server's age below count on day
  // 7.
  me.kaifuDay = 7;
});

describe('a requirement', () => {
  // An unknown kind fails even with a need of 0, since no condition is there to say yes, while a
  // known one starts at 0 and passes. The treasure has level 13: stage 2 with star 3 is just met,
  // star 4 is one too many.
  it.each([
    { rule: 'without a value is met by 0', requirement: need(plain, 0), isMet: true },
    { rule: 'of an unknown kind is not met', requirement: need(9999, 0), isMet: false },
    { rule: 'on the age of the server is met up to its day', requirement: need(10, 7), isMet: true },
    { rule: 'on the age of the server is not met after it', requirement: need(10, 6), isMet: false },
    {
      rule: 'on the realm compares the level in the same layer',
      requirement: need(294, 4, { 1: 2 }),
      isMet: false,
    },
    {
      rule: 'on the realm ignores the level in a higher layer',
      requirement: need(294, 3, { 1: 9 }),
      isMet: true,
    },
    {
      rule: 'on a treasure counts ten levels for a stage',
      requirement: need(385, 1, { 0: 2, 1: 3 }),
      isMet: true,
    },
    { rule: 'on a treasure is missed by a star', requirement: need(385, 1, { 0: 2, 1: 4 }), isMet: false },
    { rule: 'on the partner takes rank and star', requirement: need(382, 1, { 0: 3, 1: 6 }), isMet: false },
    { rule: 'on a task is met by finished ones', requirement: need(331, 119), isMet: true },
    { rule: 'on a task is not met by the present one', requirement: need(331, 120), isMet: false },
  ])('$rule', ({ requirement, isMet }) => {
    expect(conditions.checkIsEnough(requirement)).toBe(isMet);
  });

  it('is met by all or by one of a list', () => {
    // Only the empty list tells the two questions apart without any requirement: all of nothing is
    // met, one of nothing is not. An undefined requirement is no list, so both treat it as met.
    const lists = [undefined, [], [met, unmet], [unmet, met], [unmet]];
    expect(lists.map((list) => conditions.checkIsEnough(list))).toEqual([true, true, false, false, false]);
    expect(lists.map((list) => conditions.checkOneIsEnough(list))).toEqual([true, false, true, true, false]);
  });

  it('is described by what is missing', async () => {
    // These run side by side although they share one evaluator: each hands its need and sub-types
    // to the condition before its first wait, so the next call can't mix them up.
    const texts = [
      conditions.getDesc([met, unmet]),
      conditions.getDesc([met, met], false),
      conditions.getDesc([]),
    ];
    expect(await Promise.all(texts)).toEqual(['等级60后开启', '等级50', '']);
    // Described are the choices before the first one met. With the met one in front nothing is
    // left, hence the empty text; with none met all are joined.
    const choices = [
      [unmet, met],
      [met, unmet],
      [unmet, need(plain, 3)],
    ].map((list) => conditions.getDescByOne(list));
    expect(await Promise.all(choices)).toEqual(['等级60后开启', '', '等级60或登录3天后开启']);
    expect(await conditions.getDesc(need(subTyped, 3, { 1: 2 }), false)).toBe('3件绿色');
  });
});

describe('what the server reports', () => {
  it('counts by sub-types, also for a condition that was asked for before', () => {
    const value = (subs?: Record<string, number>) => conditions.getCondition(subTyped)?.getValue(subs);
    // Asking first creates the condition, so the report has to update that object instead of
    // adding a new one. Without sub-types the value is the sum, 12 + 3 = 15; with sub-type 1 set
    // to 7 it is 12 alone.
    const before = value();
    conditions.updateConditionByServer(
      report({
        bilayers: new Map([
          [
            subTyped,
            {
              values: new Map([
                [7, 12],
                [9, 3],
              ]),
            },
          ],
        ]),
      }),
    );
    expect([before, value(), value({ 1: 7 }), value({ 2: 7 })]).toEqual([0, 15, 12, 0]);
  });

  it('stays until the client works the value out again', () => {
    const level = () => conditions.getCondition(2)?.getValue();
    const values = [level()];
    // The report overwrites the level with 80 and marks nothing for recalculation. Only the forced
    // update does, and the level is read from the player again as 50.
    conditions.updateConditionByServer(
      report({
        monolayers: new Map([
          [2, 80],
          [plain, 3],
        ]),
      }),
    );
    values.push(level());
    conditions.forceUpdateConditionByClient();
    values.push(level());
    expect(values).toEqual([50, 80, 50]);
    expect(conditions.getCondition(plain)?.getValue()).toBe(3); // nobody but the server knows it
  });
});

it('announces the changes of one moment together, two frames later', () => {
  for (let frame = 0; frame < 3; frame++) stepFrame(16); // what earlier tests have changed
  const heard: unknown[] = [];
  const listener = (ids: unknown) => heard.push(ids);
  // The listener is its own owner, so the same pair removes it at the end.
  eventBus.on(GameEvent.CONDITION_CHANGED, listener, listener);
  // Reads the value once before the level changes, so that 51 below shows that the update made the
  // manager work it out anew.
  conditions.getCondition(2)?.getValue();
  me.level = 51;
  conditions.updateConditionByClient(4);
  // An announcement is already waiting, so this call refreshes condition 2 but adds no id: the
  // event carries [4] only.
  conditions.updateConditionByClient(2);
  expect(conditions.getCondition(2)?.getValue()).toBe(51);
  stepFrame(16);
  expect(heard).toEqual([]);
  stepFrame(16);
  stepFrame(16);
  expect(heard).toEqual([[4]]);
  eventBus.off(GameEvent.CONDITION_CHANGED, listener, listener);
});
