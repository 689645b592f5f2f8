/*
 * Drives a SkillManager against a faked bag, small hand-made tables and a battle clock that the
 * cases move by hand. The healing cases rest on one shared pause: a potion or the lotus starts it,
 * and both are refused until the clock reaches its end. The badge cases replace the tables, set
 * the state of the lotus and the contents of the bag, and check the answer behind the red point.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { installManagers } from '../../core/testing';
import { netService } from '../../net/netService';
import { BattleClock } from '../../scene/BattleClock';
import { gameGlobal } from '../../shell/gameGlobal';
import { tableRows } from '../actor/testing';
import { SkillManager } from './SkillManager';

const potion = 5;
const oddPotion = 6;
const reqUseItem = vi.fn(() => Promise.resolve());
let skills: SkillManager;

beforeEach(() => {
  vi.clearAllMocks();
  installManagers({ bag: { reqUseItem } });
  skills = new SkillManager();
  BattleClock.tickTime = 1_000_000;
  // The third entry of useTypePrams is the pause in ms; the second potion has none, so the least
  // pause of 500 ms applies.
  const rows = { [potion]: { idx: potion, useTypePrams: [0, 0, 3000] }, [oddPotion]: { idx: oddPotion } };
  Data.buildData(
    { items: tableRows('Item', rows), skillLvs: tableRows('SkillLv', { 9: { cd: 2000 } }) },
    {
      asyncDataGetter: async () =>
        Object.values(tableRows('SnowLotusLevel', { 1: { id: 1, skillLevel: 9 } })),
    },
  );
});
afterEach(() => {
  gameGlobal.curBattle = null;
  vi.restoreAllMocks();
});

it.each([
  { rule: 'for the time of the potion', item: potion, restMs: 3000 },
  { rule: 'for half a second when the tables name none', item: oddPotion, restMs: 500 },
])('The role drinks nothing more $rule', ({ item, restMs }) => {
  // The clock moves by 0, then restMs - 1, then 1 ms. For 3000 the tries fall at 0, 2999 and 3000,
  // and the last one passes because the pause is over on the very ms it names.
  const drinks = [0, restMs - 1, 1].map((ms) => {
    BattleClock.tickTime += ms;
    return skills.reqUseMedicine(item);
  });
  expect([drinks, reqUseItem.mock.calls.length]).toEqual([[true, false, true], 2]);
});

it('The lotus heals once, however long its row takes to come', async () => {
  Object.assign(gameGlobal, { curBattle: { actorTeam: { mainActor: {} } } });
  const send = vi.spyOn(netService, 'send').mockReturnValue(undefined as never);
  // All three calls run before the row arrives; the first has already put the end of the pause at
  // infinity, which refuses lotus and potion alike.
  const uses = [skills.reqUseSnowLotusSkill(), skills.reqUseSnowLotusSkill(), skills.reqUseMedicine(potion)];
  await vi.waitFor(() => expect(send).toHaveBeenCalledOnce());
  expect(uses).toEqual([true, false, false]);
  expect(send.mock.calls[0]![0]).toBeInstanceOf(pb.SnowLotusUseRpt);
  BattleClock.tickTime += 2000;
  expect(skills.reqUseMedicine(potion)).toBe(true);
});

const pill = 2231;
const seed = 2220;
// A pill adds 10, so two lift 80 to exactly 100 but 79 only to 99. Id 4 equals maxSnowLotusLevels,
// which ends the check before anything is counted.
it.each([
  { rule: 'shines when the full lotus can have its seed', exp: 100, held: { [seed]: 1 }, shines: true },
  { rule: 'shines when all pills together make it full', exp: 80, held: { [pill]: 2 }, shines: true },
  { rule: 'is dark as long as they do not', exp: 79, held: { [pill]: 2 }, shines: false },
  {
    rule: 'is dark at the top, whatever the player has',
    id: 4,
    exp: 100,
    held: { [pill]: 9, [seed]: 9 },
    shines: false,
  },
])('The red point of the lotus $rule', async ({ id = 3, exp, held, shines }) => {
  Data.buildData(
    {
      items: tableRows('Item', { [pill]: { idx: pill }, [seed]: { idx: seed } }),
      SnowLotusItems: tableRows('SnowLotusItem', { 1: { id: 1, itemId: pill, addExp: 10 } }),
      maxSnowLotusLevels: 4,
    },
    {
      asyncDataGetter: async () =>
        Object.values(tableRows('SnowLotusLevel', { 1: { id, reqExp: 100, needItems: [[seed, 1]] } })),
    },
  );
  const counts: Record<number, number | undefined> = held;
  Object.assign(gameGlobal, { me: { items: { get: (item: number) => ({ count: counts[item] ?? 0 }) } } });
  skills.snowLotusData = { id, exp, level: id, combat: 0 };
  expect(await skills.checkSnowLotusBadge()).toBe(shines);
});
