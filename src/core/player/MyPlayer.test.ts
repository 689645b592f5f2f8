/*
 * Tests `MyPlayer` with real tables and events, a fixed clock and stubbed managers. Most tests
 * feed it protocol messages or set a field, then compare its state with the events in `raised`,
 * where order counts. What follows a new level arrives later, so those tests let time pass first.
 * Time itself is moved by handing `serverTime` a new moment.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { setClock } from '#engine';
import { pb } from '#pb';
import { pass } from '../../base/testing';
import { AccountStorage } from '../../shell/accountStorage';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { MS_PER_DAY } from '../../shell/time/units';
import { badgeTree } from '../badge/badgeTree';
import { installManagers } from '../testing';
import { MyPlayer } from './MyPlayer';

/** Noon in Beijing. */
const noon = Date.UTC(2027, 2, 1, 4);
/**
 * Midnight in Beijing, so the opening day is a full day and its last millisecond is `MS_PER_DAY -
 * 1` later.
 */
const opened = noon - 12 * 3_600_000;

/**
 * `kaifuTime` is in seconds, and `serverIndex` supplies the "s12." before names that lack a
 * server.
 */
const player = {
  kaifuTime: opened / 1000,
  serverIndex: 12,
  reqTableByLevelUp: vi.fn(),
  reportLevel: vi.fn(),
};
const condition = { forceUpdateConditionByClient: vi.fn(), updateConditionByClient: vi.fn() };
const mOpen = { updateForceOpened: vi.fn() };
const bag = { isChanged: false };
let me: MyPlayer;
/**
 * The log of events and also the owner of the listeners, including those that single tests add, so
 * one `offOwner` removes them all.
 */
let raised: unknown[][];

beforeEach(() => {
  vi.clearAllMocks();
  // Clearing mocks keeps their behaviour, so this undoes the rejection that one test sets. It must
  // be a promise, as the level change chains on it.
  player.reqTableByLevelUp.mockResolvedValue(undefined);
  setClock(() => noon);
  serverTime(noon);
  // Drops the stored login stamp, so that login counts start afresh.
  localStorage.clear();
  // The last column of a gem is its level: both are of level 3, so swapping them leaves the sum
  // alone.
  Data.buildData(
    { gems: { 1: [1, 0, 0, 3], 2: [2, 0, 0, 3] }, items: {}, gameConf: { initattack: 1000 } },
    { asyncDataGetter: async () => [] },
  );
  installManagers({ player, condition, mOpen, bag });
  me = new MyPlayer();
  raised = [];
  // An array given to `eventBus.event` reaches the listener as separate arguments, hence the rest
  // parameter.
  for (const name of [GameEvent.ITEM_CHANGED, GameEvent.USER_LEVEL_UP, GameEvent.USER_PROP_CHANGED])
    eventBus.on(name, raised, (...args: unknown[]) => raised.push([name, ...args]));
});
afterEach(() => {
  eventBus.offOwner(raised);
  setClock(null);
});

describe('a change of goods', () => {
  it('is applied before anybody hears of it', () => {
    let seen = 0;
    const look = (): void => {
      seen = me.gold;
    };
    // Reads the gold while the event is being handled, which a check after `updateData` could not
    // tell apart.
    eventBus.once(GameEvent.ITEM_CHANGED, raised, look);
    const changes = [{ index: 16, count: 50, group: 2 }];
    me.updateData(new pb.Goods({ userProps: { 16: 150 }, changes }));
    expect(seen).toBe(150);
    expect(raised).toEqual([
      [GameEvent.USER_PROP_CHANGED],
      [GameEvent.ITEM_CHANGED, [{ idx: 16, count: 50, group: 2 }]],
    ]);
    expect([bag.isChanged, mOpen.updateForceOpened.mock.calls.length]).toEqual([true, 1]);
  });

  it.each([
    { money: 'gold', id: 16, badge: 83 },
    { money: 'ingots', id: 22, badge: 52 },
  ])('lights and darkens the red points of what $money pay for', ({ id, badge }) => {
    const looked = vi.fn();
    eventBus.on(GameEvent.BADGE_UPDATE, raised, (...badges: number[]) => looked(badges.includes(badge)));
    // From 0 to 150 is a change, 150 again is none, and 20 is one more: two calls out of three
    // updates.
    for (const amount of [150, 150, 20]) me.updateData(new pb.Goods({ userProps: { [id]: amount } }));
    expect(looked.mock.calls).toEqual([[true], [true]]);
  });

  it('is told also when nobody says what has changed, as after a lost connection', () => {
    me.updateData(new pb.Goods({ items: [{ index: 1, count: 3 }] }));
    // The list is empty but the event still comes, so screens redraw.
    expect(raised).toEqual([[GameEvent.USER_PROP_CHANGED], [GameEvent.ITEM_CHANGED, []]]);
  });

  it('opens modules also when nobody shall be told', () => {
    // `false` silences the goods event and the check of conditions, whereas the opening of modules
    // depends only on `changes`.
    me.updateData(new pb.Goods({ changes: [{ index: 16, count: 50 }] }), false);
    expect(raised).toEqual([[GameEvent.USER_PROP_CHANGED]]);
    expect(mOpen.updateForceOpened).toHaveBeenCalledOnce();
    expect(condition.forceUpdateConditionByClient).not.toHaveBeenCalled();
  });
});

it('tells of a new level after its rows have come, and also when they do not come', async () => {
  me.level = 5;
  // Nothing yet: the event waits for the rows of the new level.
  expect(raised).toEqual([]);
  await pass();
  // Rejects every call from here on, so both the request and its single repeat fail.
  player.reqTableByLevelUp.mockRejectedValue('timeout');
  me.level = 6;
  // The same level again returns early and asks for nothing.
  me.level = 6;
  await pass();
  expect(raised).toEqual([
    [GameEvent.USER_LEVEL_UP, 0, 5],
    [GameEvent.USER_LEVEL_UP, 5, 6],
  ]);
  // One call for level 5, two for level 6.
  expect(player.reqTableByLevelUp).toHaveBeenCalledTimes(3);
});

it('has red points looked at that ask for its level, not the buttons above them', async () => {
  const types: number[] = [];
  eventBus.on(GameEvent.BADGE_UPDATE, raised, (...badges: number[]) => types.push(...badges));
  me.level = 5;
  await pass();
  const [runes, beast] = [9, 146];
  expect(types).toEqual(expect.arrayContaining([runes, beast]));
  // The keys of `badgeTree` are the buttons above; none of them may be named in the event.
  expect(types.filter((type) => type in badgeTree)).toEqual([]);
});

it('keeps what a change of an equipment position leaves out', () => {
  const update = (hammer: object) =>
    me.updateOwnerHammer(new pb.OwnerHammer({ owner: 1, hammers: [{ pos: 3, ...hammer }] }));
  // Asking for a position creates its state, but `gemInfo` stays missing until a message has come.
  expect(me.getHammer(1, 3)?.gemInfo).toBeUndefined();
  update({ strength: 4, star: 3, gem: { 1: 1, 2: 1 } });
  // Strength 0 is taken over, while star 0 counts as left out and keeps 3. Slot 1 is not named: it
  // is gone from `gemInfo`, but its gem stays.
  update({ strength: 0, star: 0, gem: { 2: 2 } });
  const state = me.getHammer(1, 3)!;
  expect(state).toMatchObject({ strengthLevel: 0, star: 3, gemInfo: { 2: 2 } });
  // The second gem is another one of the same level.
  expect(state.getAllGems().map((gem) => gem?.idx)).toEqual([1, 2, undefined, undefined]);
  expect([state.getAllGemLevel(), state.getGemEmptyId()]).toEqual([6, 3]);
  // Gem id 0 has no row, which empties slot 1 and makes it the first free one, ahead of slot 3.
  update({ gem: { 1: 0 } });
  expect(state.getGemEmptyId()).toBe(1);
  // Owner 2 gets a new state for position 5; an owner other than 1 and 2 has no positions at all.
  expect([me.getHammer(2, 5)?.pos, me.getHammer(3, 1)]).toEqual([5, null]);
});

it('learns and forgets the skills of rune sets', () => {
  const fight = { onMainRoleAddSkill: vi.fn(), onMainRoleRemoveSkill: vi.fn() };
  const equip = { getCurZodiacsActiveSkill: (sets: number[]) => sets.map((set) => set * 100) };
  installManagers({ fight, equip });
  me.updateZodiacsSuits([1, 2]);
  // Set 2 is in both lists, so its skill 200 is neither learned again nor forgotten.
  me.updateZodiacsSuits([2, 3]);
  expect(fight.onMainRoleAddSkill.mock.calls).toEqual([[100], [200], [300]]);
  expect(fight.onMainRoleRemoveSkill.mock.calls).toEqual([[100]]);
});

describe('time', () => {
  it.each([
    { moment: 'the first', ms: 0, day: 1 },
    { moment: 'the last of the opening day', ms: MS_PER_DAY - 1, day: 1 },
    { moment: 'the first of the next day', ms: MS_PER_DAY, day: 2 },
  ])('counts the server days: $moment is on day $day', ({ ms, day }) => {
    serverTime(opened + ms);
    expect(me.kaifuDay).toBe(day);
  });

  it('ends the hold on the castle after four days', () => {
    // The four days run from the moment of setting, here noon, and end to the millisecond.
    me.corvask = 1;
    serverTime(noon + 4 * MS_PER_DAY - 1);
    expect(me.corvask).toBe(1);
    serverTime(noon + 4 * MS_PER_DAY);
    expect(me.corvask).toBe(0);
  });

  it('counts the logins of one day', () => {
    // Two logins at noon and two a day later: the count rises within a day and starts again at 1
    // on the next.
    const logins = [0, 1000, MS_PER_DAY, MS_PER_DAY + 1].map((later) => {
      serverTime(noon + later);
      me.saveCurLoginTimeStamp();
      return me.todayLoginCnt;
    });
    // Parses to NaN, which is read as time 0. That is another day, so the count is 1 again.
    AccountStorage.setItem('LoginTimeStamp', 'damaged');
    me.saveCurLoginTimeStamp();
    expect([...logins, me.todayLoginCnt]).toEqual([1, 2, 1, 2, 1]);
  });
});

describe('another player in a scene', () => {
  it.each([
    { name: '云归', shown: 's12.云归' },
    { name: 's3.云归', shown: 's3.云归' },
  ])('called $name shows as $shown', ({ name, shown }) => {
    // The name is sent twice, for the user and for the display of the role, and both get the
    // prefix.
    me.updateSceneUser(new pb.SceneUserInfo({ name, display: { nickName: name }, guildName: '青云' }));
    expect([me.nickName, me.major.nickName, me.guildName]).toEqual([shown, shown, '青云']);
  });
});

describe('the main role', () => {
  it.each<{ parts: Record<number, number>; maxHp: number }>([
    { parts: { 100010: 500 }, maxHp: 500 },
    { parts: { 100010: 500, 100011: 800 }, maxHp: 800 },
    { parts: { 100010: 500, 100011: 800, 100015: 500 }, maxHp: 400 },
    { parts: { 100010: 1000, 100012: 200, 100013: 50, 100014: 100 }, maxHp: 1375 },
    { parts: {}, maxHp: 0 },
  ])('has $maxHp health with the properties $parts', ({ parts, maxHp }) => {
    // The base at 100011 wins over the plain 500. Scale 500 halves 800 to 400, and the fourth case
    // is (1000 × 1.2 + 50) × 1.1 = 1375.
    me.major.updateProps(parts);
    expect(me.major.maxHp).toBe(maxHp);
  });

  it('shows all rises of a moment as one, and the first value not at all', async () => {
    const combats: number[] = [];
    eventBus.on(GameEvent.COMBAT_CHANGED, raised, (combat: number) => combats.push(combat));
    installManagers({ fight: { battleIsGo: true }, player });
    const shown = vi.spyOn(me.major as unknown as { showCombatGain(): void }, 'showCombatGain');
    // The second 100 is no change and raises nothing; the fall to 140 is reported like a rise.
    for (const combat of [100, 100, 150, 140, 160]) {
      me.updateHeros(new pb.Hero({ props: { 1000: combat } }));
      await pass(200);
    }
    // Makes 800 ms since the last change, still too early; the 300 ms after it bring the one
    // display.
    await pass(600);
    expect([combats, shown.mock.calls.length]).toEqual([[100, 150, 140, 160], 0]);
    await pass(300);
    expect(shown).toHaveBeenCalledOnce();
  });

  it('is not told of a whole team', () => {
    me.updateHeros([new pb.Hero({ props: { 1000: 7 } }), new pb.Hero({ props: { 1000: 9 } })]);
    expect(me.major.combat).toBe(0);
    // A list with a single hero counts as the role's own, unlike the list of two before.
    me.updateHeros([new pb.Hero({ props: { 1000: 7 }, modulesCombat: { 1005: 3 } })]);
    expect([me.major.combat, me.getModuleCombats(1005), me.getModuleCombats(1)]).toEqual([7, 3, 0]);
  });

  it('learns each skill once and tells which are new', () => {
    gameGlobal.manager.player.me = me;
    const learn = (skillId: number, lv: number) =>
      me.major.updateOwnSkill(new pb.SkillItem({ skillId, lv })).map(({ id, level }) => [id, level]);
    // Level 0 is not learned. Level 2 of a known skill raises it without being news, so the list
    // is empty.
    expect([learn(1002, 0), learn(1002, 1), learn(1002, 2), learn(1003, 1)]).toEqual([
      [],
      [[1002, 1]],
      [],
      [[1003, 1]],
    ]);
    // Adding a known skill gives null and leaves the two that are there.
    expect([me.major.addSkill(1002), me.major.skills.length]).toEqual([null, 2]);
  });
});
