/*
 * Checks the model against records built by hand, with the clock and the join condition under the
 * tests' control. Each test makes its own model through `activity`, which decodes the given fields
 * the way a server record is decoded. The clock and the spies are global, so they are put back
 * after each test.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { setClock } from '#engine';
import { pb } from '#pb';
import { serverTime } from '../../shell/time/serverTime';
import { installManagers } from '../testing';
import { ActivityModel } from './ActivityModel';

let joinable: boolean;
beforeEach(() => {
  joinable = true;
  // The stub reads the variable at the time of the call, so a test can withdraw the permission
  // from a finished model.
  installManagers({ condition: { checkIsEnough: () => joinable } });
});
afterEach(() => {
  setClock(null);
  vi.restoreAllMocks();
});

function activity(fields: object): ActivityModel {
  const model = new ActivityModel(5, 1);
  model.decodeData(new pb.AiActivityConf({ id: 5, type: 2, ...fields }));
  return model;
}

describe('an activity', () => {
  it.each([
    { period: 'without a period', startTime: 0, endTime: 0, at: 9, open: true },
    { period: 'in its last second', startTime: 100, endTime: 200, at: 199, open: true },
    { period: 'at its end', startTime: 100, endTime: 200, at: 200, open: false },
    { period: 'before its start', startTime: 100, endTime: 200, at: 99, open: false },
  ])('$period is open: $open', ({ startTime, endTime, at, open }) => {
    // The extra 999 ms prove that seconds are rounded down: 199.999 still counts as 199 and lies
    // before the end at 200.
    setClock(() => at * 1000 + 999);
    serverTime(at * 1000 + 999);
    const model = activity({ startTime, endTime });
    expect(model.checkActivityOpen()).toBe(open);
    // The join condition outweighs the period, even where there is none.
    joinable = false;
    expect(model.checkActivityOpen()).toBe(false);
  });

  it('reads what operators have typed, and does without what is damaged', () => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const extra = activity({
      exData: '{"customId":9,"isPop":true,"btnShowType":7}',
      items: '[{"5":2,"7":1}]',
    });
    // 7 is no known button place, hence the 0.
    expect([extra.customId, extra.isPop, extra.btnShowType]).toEqual([9, true, 0]);
    expect(extra.changeItem(extra.getItems([]))).toEqual([
      { key: 5, value: 2 },
      { key: 7, value: 1 },
    ]);
    // `{` can't be parsed, while `null` parses well and still has to give way to the fallback.
    const damaged = activity({
      title: '活动',
      exData: '{',
      items2: 'null',
      desc: '还剩{0}份',
      dynamicValues: ['3'],
    });
    expect([damaged.title, damaged.customId, damaged.getItems2('none'), damaged.getItems3([])]).toEqual([
      '活动',
      0,
      'none',
      [],
    ]);
    expect(damaged.getBannerDesc()).toBe('还剩3份');
  });

  it('knows which rewards wait', () => {
    const model = activity({});
    // Index 9 has no state at all, which counts as not redeemable.
    const states = { 1: 1, 2: 2, 3: 1, 4: 0 };
    expect(model.checkCanRedeemRewardAll(states)).toEqual([1, 3]);
    expect([1, 2, 4, 9].map((index) => model.checkCanRedeemRewardByIndex(states, index, false))).toEqual([
      true,
      false,
      false,
      false,
    ]);
    expect([model.checkActivityNormalRedPoint(states), model.checkActivityNormalRedPoint({ 1: 2 })]).toEqual([
      true,
      false,
    ]);
  });
});
