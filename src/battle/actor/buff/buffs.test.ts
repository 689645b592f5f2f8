/*
 * Checks on a test field how buffs on a monster work together: look and holds, sums, ends, limits,
 * immunity and the shield. Each test starts with a fresh field and a wolf whose speed is 400;
 * `add` puts a buff on it and `running` reads back what is left. Flags follow a deletion only with
 * the next update, so tests run the field before they read them.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { pb } from '#pb';
import { ClipPlayer } from '../../../base/animation/ClipPlayer';
import { serverTime } from '../../../shell/time/serverTime';
import type { MonsterActor } from '../monster/MonsterActor';
import { closeField, openField, type TestField, tableRows } from '../testing';
import { BuffType } from './BuffType';

/** Each buff has the id of its type; these have their own. */
const brief = 201;
/**
 * Its type 999 has no class in `buffKinds`, so it runs as a plain `ActiveBuff`, as `brief` does.
 */
const stacking = 202;
const harm = 203;
/**
 * Row of a monster, not of a buff.
 */
const guarded = 51;

let field: TestField;
let wolf: MonsterActor;
const { FREEZE, PETRIFY, ROOT, CLEANSE, IMMUNE, PERMANENT, ADD_PROPS, RAISE_PROPS, UNHURTABLE } = BuffType;

beforeEach(() => {
  const types = Object.values(BuffType).map((type) => [type, { id: type, repetibuffTypetion: type }]);
  const speed = { buffValue: [[100_120, 100]] };
  field = openField({
    buffs: tableRows('Buff', {
      ...Object.fromEntries(types),
      [ADD_PROPS]: { id: ADD_PROPS, repetibuffTypetion: ADD_PROPS, ...speed },
      [RAISE_PROPS]: { id: RAISE_PROPS, repetibuffTypetion: RAISE_PROPS, buffValue: [[100_120, 5000]] },
      [PERMANENT]: { id: PERMANENT, repetibuffTypetion: PERMANENT, buffTime: 1 },
      [brief]: { id: brief, repetibuffTypetion: 999, buffTime: 5000 },
      [stacking]: { id: stacking, repetibuffTypetion: 999, repetitionNum: 2 },
      [harm]: { id: harm, repetibuffTypetion: ROOT, isDeBuff: 1 },
    }),
    monsters: tableRows('Monster', { 50: { idx: 50 }, [guarded]: { idx: guarded, attackType: 5 } }),
  });
  wolf = field.addMonster(30, 5, 5);
  wolf.speed = 400;
});
afterEach(closeField);

let nextIdx = 0;
function add(buffId: number, idx = ++nextIdx, ts = serverTime()): number {
  wolf.addBuff(new pb.BuffInfo({ idx, buffId, ts }));
  return idx;
}
const running = (): number[] =>
  wolf.buffs.curRunningBuffs.filter(({ running }) => running).map(({ buffData }) => buffData!.id);

describe('Buffs', () => {
  it('look and hold as long as one of them does', () => {
    const first = add(FREEZE);
    const second = add(PETRIFY);
    const look = (): unknown[] => {
      field.run(1);
      return [wolf.isGrayColor, wolf.buffs.isMoveable, wolf.buffs.canUseSkill];
    };
    wolf.delBuff(first);
    expect(look()).toEqual([true, false, false]);
    wolf.delBuff(second);
    expect(look()).toEqual([false, true, true]);
  });

  it('add to a value and raise it', () => {
    add(ADD_PROPS);
    add(RAISE_PROPS);
    // 400 raised by 5000 parts of 10,000 is 600, and the added 100 comes after that to make 700;
    // raising the sum would give 750.
    expect(wolf.speed).toBe(400 * 1.5 + 100);
  });

  it('end at their time, or never', () => {
    // 4900 of 5000 ms are over, so `brief` runs on; PERMANENT is far past its 1 ms and stays, as
    // its update does nothing.
    add(brief, undefined, serverTime() - 4900);
    add(PERMANENT, undefined, serverTime() - 4900);
    field.run(1);
    expect(running()).toEqual([brief, PERMANENT]);
    // `nextIdx` is now that of PERMANENT, so one less is `brief`: it begins anew with a start 5001
    // ms back, just past its 5000.
    add(brief, nextIdx - 1, serverTime() - 5001);
    field.run(1);
    expect(running()).toEqual([PERMANENT]);
  });

  it.each([
    { rule: 'make room for newer ones of their kind', ids: [stacking, stacking, stacking], left: 2 },
    { rule: 'go with the harm that a cleansing takes away', ids: [harm, brief, CLEANSE], left: 1 },
    { rule: 'do no harm to the immune', ids: [IMMUNE, harm], left: 1 },
  ])('$rule', ({ ids, left }) => {
    // CLEANSE works at once and is never listed, so `brief` alone is left in the second case.
    for (const id of ids) add(id);
    expect(running()).toHaveLength(left);
  });

  it('are deleted by their own index, not an ended one that had it', () => {
    const idx = add(stacking);
    wolf.delBuff(idx);
    // No update has come in between, so the ended buff still lies in the list with the same `idx`
    // and has to be passed over.
    add(stacking, idx);
    wolf.delBuff(idx);
    expect(running()).toEqual([]);
  });
});

it('A shield stands as long as nothing hurts its monster, and then bursts', () => {
  const shown: string[] = [];
  vi.spyOn(ClipPlayer.prototype, 'clipSource', 'set').mockImplementation(() => {});
  vi.spyOn(ClipPlayer.prototype, 'play').mockImplementation(function (this: ClipPlayer) {
    // A play with a loop count is taken for the burst, one without for the standing shield.
    shown.push(this.loopCount ? 'burst' : 'shield');
  });
  wolf = field.addMonster(31, 8, 8, guarded);
  shown.length = 0; // its ring
  const first = add(UNHURTABLE);
  const second = add(UNHURTABLE);
  // Ending the first shield must play nothing, as the second still stands; only the last end
  // brings the burst.
  for (const idx of [first, second]) {
    wolf.delBuff(idx);
    field.run(1);
    shown.push('|');
  }
  expect(shown.join(' ')).toBe('shield | burst |');
});
