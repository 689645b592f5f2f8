/*
 * Checks the rules of guild fights that need no screen: the range of a donation, the order of
 * siege awards, the span of a war between guilds and the choice of a guild's score. The clock and
 * the player are plain variables that the tests change, and each test gets a new manager.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { setClock, stepFrame } from '#engine';
import { pb } from '#pb';
import { AmountPicker } from '../../base/AmountPicker';
import { installManagers } from '../../core/testing';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { donationRange } from './CorvaskDonateDlg';
import { siegeAwards } from './CorvaskHurtGainDlg';
import { GuildBattleManager } from './GuildBattleManager';

/**
 * Not set back between tests, so time moved on by one test stays so for the next.
 */
let timeMs = 1_800_000_000_000;
const me = { guildId: 7, userId: 1 };
let manager: GuildBattleManager;

beforeEach(() => {
  setClock(() => timeMs);
  // Tests change this shared object, so the guild has to be restored.
  me.guildId = 7;
  installManagers({ player: { me } });
  manager = new GuildBattleManager();
});

// `first` is the value at the start, `all` the one after many steps up. With 4500 of 5000 given,
// 500 are left, less than one step of 1000, so both are 500.
it.each([
  { rule: 'goes by thousands up to what is left', given: { cur: 0, min: 0 }, first: 1000, all: 5000 },
  { rule: 'ends with the rest', given: { cur: 4500, min: 0 }, first: 500, all: 500 },
  { rule: 'is over at the limit', given: { cur: 5000, min: 0 }, first: 0, all: 0 },
  { rule: 'begins at a higher minimum', given: { cur: 0, min: 2000 }, first: 2000, all: 5000 },
  { rule: 'asks for no more than is left', given: { cur: 4000, min: 2000 }, first: 1000, all: 1000 },
])('A donation $rule', ({ given, first, all }) => {
  const picker = new AmountPicker(donationRange({ max: 5000, showMin: 1000, ...given }));
  expect(picker.value).toBe(first);
  // The start is also the lowest value: a step down changes nothing.
  picker.less();
  expect(picker.value).toBe(first);
  // Four steps lead from 1000 to 5000; the others prove that it stops there.
  for (let i = 0; i < 9; i++) picker.more();
  expect(picker.value).toBe(all);
});

it('The coins of a siege come first, and once', () => {
  const changes = [
    { index: 16, count: 500n },
    { index: 70, count: 300n },
  ];
  const goodsChanges = new pb.Goods({ changes: changes.map((item) => new pb.Item(item)) });
  expect(siegeAwards({ goodsChanges, dragonCoinNum: 360 })).toEqual([
    { index: 70, count: 360 },
    { index: 16, count: 500 },
  ]);
});

describe('A war of two guilds', () => {
  const guilds = [7, 8].map((guildId) => new pb.GuildMergeInfo({ guildId }));

  it('concerns their members until it ends', () => {
    const badges = vi.fn();
    eventBus.on(GameEvent.BADGE_UPDATE, null, badges);
    expect(manager.isInAbsorbBattle()).toBe(false);
    manager.setGuildAbsorbInfo(guilds, 60);
    expect([manager.isInAbsorbBattle(), manager.remainTime]).toEqual([true, timeMs + 60_000]);
    me.guildId = 0;
    expect(manager.isInAbsorbBattle()).toBe(false);
    me.guildId = 7;
    // Setting the war has already sent an event; forgetting it leaves just the one sent at the
    // end.
    badges.mockClear();
    timeMs += 61_000;
    // Moving the clock isn't enough: frames must pass for the scheduled event to fire.
    for (let i = 0; i < 3; i++) stepFrame(1000);
    expect(manager.isInAbsorbBattle()).toBe(false);
    expect(badges).toHaveBeenCalled();
    eventBus.off(GameEvent.BADGE_UPDATE, null, badges);
  });
});

it('A guild that stands in two groups has the later score', () => {
  const group = (value: number) => new pb.GuildFightScores({ guildScores: [{ guildId: 7, value }] as never });
  expect(manager.getMyGuildScore([group(100), group(200)])).toBe(200);
  expect(manager.getMyGuildScore([])).toBe(-1);
  me.guildId = 0;
  expect(manager.getMyGuildScore([group(100)])).toBe(-1);
});
