/*
 * Tests how the manager queues checks, passes their answers up the tree and shows them on buttons,
 * and then a few of the real checks. For the manager's part, faked checks note in `asked` which
 * type was looked at and reply from `answers`. A test changes `answers`, calls `updateBadge` and
 * lets time pass, because checks don't run at once. The real checks are called directly, with
 * managers, tables and time set up for them.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { Data } from '#data';
import { Box, setErrorReporter, stage } from '#engine';
import { pass } from '../../base/testing';
import { growthChecks } from '../../growth/badgeChecks';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { installManagers } from '../testing';
import { BadgeManager } from './BadgeManager';
import { badgeChecks } from './badgeChecks';
import { badgeTree } from './badgeTree';

/** Leaves 7 and 26 lie below 2, 1 and 0, the button of the role. */
const [better, collection, role] = [7, 26, 0];
let asked: number[];
let answers: Record<number, unknown>;
let badges: BadgeManager;

// Has to happen before `beforeEach` reads the keys, or the types of these checks would get no
// faked check.
Object.assign(badgeChecks, growthChecks); // as the start of the game does

beforeEach(() => {
  // Has to come before the new manager is made, whose own listeners it would remove as well.
  eventBus.offAll(); // the managers of earlier tests
  asked = [];
  answers = {};
  const check = (type: number) => {
    asked.push(type);
    const answer = answers[type];
    // A function is called anew at each check, so a test can give a fresh promise or a failure
    // each time. A type without an answer gives undefined, which lights nothing.
    return typeof answer === 'function' ? answer() : answer;
  };
  badges = new BadgeManager(Object.fromEntries(Object.keys(badgeChecks).map((type) => [type, check])));
});

it('has a check for every leaf but the one that rings set', () => {
  const children = Object.values(badgeTree).flat();
  // A leaf is a type that has a parent but no children of its own. Duplicates are kept, so a leaf
  // under two parents would fail the comparison.
  const leaves = children.filter((type) => !(type in badgeTree)).sort((one, other) => one - other);
  expect([...Object.keys(badgeChecks).map(Number), 125].sort((one, other) => one - other)).toEqual(leaves);
});

it('shows nothing while no feature has anything to say', async () => {
  const errors: unknown[] = [];
  setErrorReporter((error) => errors.push(error));
  // A sign-in in the far future makes the daily one count as done.
  const player = {
    me: { items: [], signTime: Number.MAX_SAFE_INTEGER, guildId: 0, partner: { isActive: false } },
  };
  const mOpen = { checkModuleOpenByID: () => false };
  installManagers({ player, mOpen });
  Data.buildData(
    { gameConf: { Pkvalue: '0,0,0', pkgMax: 1 }, MultiPlayerBosses: {} },
    { asyncDataGetter: async () => [] },
  );
  // Takes the place of the manager with faked checks: without an argument it uses the real ones.
  badges = new BadgeManager();
  const types = Object.keys(badgeChecks).map(Number);
  badges.updateBadge(...types);
  // The wait grows with the number of types, because a frame handles just a few of them.
  await pass(20 * types.length);
  expect([types.filter((type) => badges.getBadgeValueByType(type)), errors]).toEqual([[], []]);
});

it('checks five a frame, the latest first, and none twice', async () => {
  // Eight requests for seven types: the second 10 adds nothing and doesn't move the first one
  // forward, so 10 still comes after 11.
  badges.updateBadge(7, 9, 10, 11, 19, 10, 26, 30);
  await pass();
  const first = [...asked];
  await pass(60);
  expect([first, asked.slice(5)]).toEqual([
    [30, 26, 19, 11, 10],
    [9, 7],
  ]);
});

describe('a point', () => {
  it('is on while one below it is', async () => {
    const button = stage.addChild(new Box());
    // The button hangs on the top of the branch, while the answers below change its leaves only.
    badges.on(button, role);
    const seen: boolean[] = [];
    for (const [type, value] of [
      [better, true],
      [collection, true],
      [better, false],
      [collection, false],
    ] as const) {
      answers[type] = value;
      badges.updateBadge(type);
      await pass();
      seen.push(button.badge);
    }
    // After the third step `better` is off, but `collection` still holds the point on; it goes out
    // with the last of them.
    expect(seen).toEqual([true, true, true, false]);
  });

  it('keeps the newest answer, and the last one when a request fails', async () => {
    const settle: ((value: boolean) => void)[] = [];
    // The promises stay open until the test settles them, so that answers can arrive in the wrong
    // order.
    answers[better] = () => new Promise((resolve) => settle.push(resolve));
    for (let check = 0; check < 2; check++) {
      badges.updateBadge(better);
      await pass();
    }
    // The second check answers first. The late false of the first one is out of date and must not
    // win.
    settle[1]!(true);
    settle[0]!(false);
    await pass();
    const newest = badges.getBadgeValueByType(better);
    // A failed request says nothing about the point, so the true from before has to stay.
    answers[better] = () => Promise.reject({ code: 1 });
    badges.updateBadge(better);
    await pass();
    expect([newest, badges.getBadgeValueByType(better)]).toEqual([true, true]);
  });

  it('shows on the button that leads to a tab as well as on the tab, and on the button after the tab', () => {
    const [button, tab] = [stage.addChild(new Box()), stage.addChild(new Box())];
    const seen = () => [button.badge, tab.badge];
    badges.on(button, better);
    badges.on(tab, better);
    badges.changeBadge(better, true);
    const both = seen();
    // Binding the tab to another type releases it from `better`, while the button stays bound.
    badges.on(tab, collection); // the cell of a strip that shows another tab
    badges.changeBadge(better, false);
    expect([both, seen()]).toEqual([
      [true, true],
      [false, false],
    ]);
    badges.on(tab, better);
    // A destroyed tab must not keep the button from hearing of the change.
    tab.destroy();
    badges.changeBadge(better, true);
    expect(button.badge).toBe(true);
  });
});

it('looks again at what an item is used for, once the game is entered', async () => {
  eventBus.event(GameEvent.BADGE_ITEM_CHANGE, [[5]]);
  eventBus.event(GameEvent.ENTER_GAME);
  await pass(200);
  // Forgets what was checked up to here, so that only the next change of items is seen.
  asked = [];
  eventBus.event(GameEvent.BADGE_ITEM_CHANGE, [[5, 99]]);
  await pass(60);
  expect(asked).toEqual([94, 95, 19, 69, 68]);
});

// The server's midnight is at 16:00 UTC. The first pair lies almost 24 hours apart within one day,
// the second only two minutes apart but on both sides of midnight.
it.each([
  { signed: '2026-05-04T16:01Z', now: '2026-05-05T15:59Z', due: false },
  { signed: '2026-05-04T15:59Z', now: '2026-05-04T16:01Z', due: true },
])('asks for the sign-in once a day of the server ($signed, $now)', ({ signed, now, due }) => {
  // The player's record counts in seconds, `Date.parse` in milliseconds.
  installManagers({ player: { me: { signTime: Date.parse(signed) / 1000 } } });
  serverTime(Date.parse(now));
  expect(badgeChecks[90]!(90)).toBe(due);
});

// The table below allows three donations at 1000 coins each. With 999 the player can't pay, and
// with two left the first one has been made already.
it.each([
  { gold: 1000, left: 3, isWanted: true },
  { gold: 999, left: 3, isWanted: false },
  { gold: 1000, left: 2, isWanted: false },
])(
  'asks for the first donation of a day from who can pay for it ($gold coins, $left left)',
  ({ gold, left, isWanted }) => {
    const me = { guildId: 1, gold };
    installManagers({ player: { me }, guild: { coinDonationsLeft: left } });
    gameGlobal.me = me as never;
    Data.buildData(
      { guildDonates: { 1: [1, 3, [16, 1000]] }, gameConf: {} },
      { asyncDataGetter: async () => [] },
    );
    expect(badgeChecks[83]!(83)).toBe(isWanted);
  },
);

it.each([
  { level: 28, canLearn: true },
  { level: 27, canLearn: false },
])('tells of a guild skill that the role can learn now (level $level)', async ({ level, canLearn }) => {
  // The skill stands at level 4, so the row for level 5 decides. The building level of 2 and the
  // 250 of `guildGX` just meet that row, which leaves the role's level, 28, to make the
  // difference.
  const skills = [{ id: 1004, skillId: 1, level: 4, maxLevel: 8 }];
  const guild = { reqGuildSkillLoad: async () => ({ skills }), getBuildLv: () => 2, guildGX: 250 };
  installManagers({ player: { me: { guildId: 1, level } }, guild });
  Data.buildData(
    { guildSkills: { 1005: [1005, 1, 5, 2, 28, 250, {}, ''] }, gameConf: {} },
    { asyncDataGetter: async () => [] },
  );
  // This check asks the server for the skills first, so its answer is a promise.
  expect(await badgeChecks[85]!(85)).toBe(canLearn);
});
