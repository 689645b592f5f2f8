/*
 * Checks the guild's rules without a server: pushes go straight into a real `GuildManager`, and
 * small tables stand in for the game's data. Every test starts with a new manager and an empty
 * membership, but `me`, `toast` and the clock are shared and have to be reset or run on. Time
 * moves only through `pass`, so waiting messages appear when a test lets them. The later tests
 * call the sorting, text and name functions directly.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Data, gameConf } from '#data';
import { setClock, stepFrame } from '#engine';
import { pb } from '#pb';
import { ConditionManager } from '../../core/condition/ConditionManager';
import { installManagers } from '../../core/testing';
import { gameGlobal } from '../../shell/gameGlobal';
import { serverTime } from '../../shell/time/serverTime';
import { installUi } from '../../shell/ui';
import { compareLevels, writeLine } from './buildingTexts';
import { GuildBuildingItem } from './GuildBuildingItem';
import { isGuildName } from './GuildCreateDlg';
import { isTooCrowded } from './GuildListDlg';
import { GuildManager } from './GuildManager';
import { sortMembers } from './GuildMemberListView';
import { sortBoxes, type TreasuryBox } from './GuildTreasuryDlg';
import { guildHumanizeTime } from './guildTexts';

const me = { guildId: 0, guildName: '', guildPosition: 0, major: {} };
const toast = vi.fn();
let timeMs = 1_700_000_000_000;
setClock(() => timeMs);

/** Messages follow each other with a pause. */
function pass(durationMs: number): void {
  // Whole frames only: 3000 makes 60 steps, and 120 would be rounded up to 150. The clock moves
  // before the frame, so what runs in it sees the new time.
  for (let passed = 0; passed < durationMs; passed += 50) {
    timeMs += 50;
    stepFrame(50);
  }
}
let guild: GuildManager;

beforeEach(() => {
  // The id is built like the keys below: type 3 and level 12 give 3012. The order of the numbers
  // is that of the table's columns, so `sale` has to stay seventh after the id.
  const building = (type: number, level: number, money: number, sale = 0) => [
    1000 * type + level,
    ...[type, level, money, 0, 0, 0, sale, 0, 0],
    '9100004,500;9100006,3',
  ];
  Data.buildData(
    {
      guildBuildings: { 3011: building(3, 11, 100), 3012: building(3, 12, 200, 8000) },
      gameTexts: {
        9100003: ['增益%s级'],
        9100004: ['上限%s人'],
        9100006: ['资金%s'],
      },
    },
    { asyncDataGetter: async () => [] },
  );
  // The same object serves all tests, and without this a guild joined in one would carry over into
  // the next.
  Object.assign(me, { guildId: 0, guildName: '', guildPosition: 0 });
  installManagers({
    player: { me },
    condition: new ConditionManager(),
    mOpen: { checkModuleOpenByID: () => false },
  });
  gameGlobal.me = me as never;
  installUi({ toast } as never);
  // Messages still waiting from the previous test come out now, before `mockClear` forgets them.
  pass(3000);
  toast.mockClear();
  guild = new GuildManager();
  Object.assign(gameGlobal.manager, { guild });
});

describe('the own membership', () => {
  const [joined, left, changed, expelled] = [1, 2, 3, 4];
  const push = (type: number, position: number, guildInfo?: { id: number; name: string }): void =>
    guild.updataPlayerGuildInfo({ position }, guildInfo, type);

  it('follows the server, and takes the state of the guild with it', () => {
    push(joined, 7, { id: 5, name: '听雨楼' });
    guild.buildingItems = [new GuildBuildingItem(3, 11)];
    guild.guildMoney = 900;
    // A new position must leave the buildings alone, unlike the expulsion below, which clears
    // level and money.
    push(changed, 2, { id: 5, name: '听雨楼' });
    expect(me).toMatchObject({ guildId: 5, guildName: '听雨楼', guildPosition: 2 });
    expect(guild.getBuildLv(3)).toBe(11);
    // Asked anew on each call: false at level 11, true at 12, and false again once the guild is
    // gone.
    const isShopOpen = () => gameGlobal.manager.condition.checkStrIsEnough(291, 12);
    expect(isShopOpen()).toBe(false);
    guild.updateBuildLv({ type: 3, level: 12 });
    expect(isShopOpen()).toBe(true);
    push(expelled, 0);
    expect(isShopOpen()).toBe(false);
    expect(me).toMatchObject({ guildId: 0, guildName: '', guildPosition: 0 });
    expect([guild.getBuildLv(3), guild.guildMoney]).toEqual([0, 0]);
  });

  it('tells of a farewell once, though the server repeats itself', () => {
    push(joined, 7, { id: 5, name: '听雨楼' });
    push(left, 0);
    push(left, 0);
    pass(3000);
    expect(toast.mock.calls.map(([text]) => text)).toEqual(['加入行会', '退出行会']);
  });
});

it('shows the longest rows of kills, and forgets the others', () => {
  for (const [killName, coKill] of [
    ['甲', 5],
    ['乙', 2],
    ['丙', 5],
  ] as const)
    guild.updateBroadCastInfo({ info: new pb.KillBroadCastInfo({ killName, coKill }), fightType: 1 });
  const names = () => guild.guildKillBroads.map(({ info }) => info!.killName);
  expect(names()).toEqual(['丙', '甲', '乙']);
  guild.updateBroadCastInfo({ info: new pb.KillBroadCastInfo({ killName: '丁', coKill: 1 }), fightType: 1 });
  // 丁 with 1 ranks below the three shown and is dropped. The two with 5 change places, so equals
  // keep no fixed order between updates.
  expect(names()).toEqual(['甲', '丙', '乙']);
});

it('knows the next level of a building, and the last one', () => {
  const shop = new GuildBuildingItem(3, 11);
  // 200 is the price in the row of level 12, not the 100 of the shop's own level. There is no row
  // 3013, so level 12 needs 0 and counts as the last.
  expect([shop.getNeedCoin(), shop.isMax]).toEqual([200, false]);
  shop.updateItem({ type: 3, level: 12 });
  expect([shop.config?.bBuysale, shop.getNeedCoin(), shop.isMax]).toEqual([8000, 0, true]);
});

it('tells what a level brings, line by line', () => {
  // The 14 replaces the table's 1 and 2 in the second line, giving 14 and 15. The third line shows
  // only the coming value, 4.
  const lines = compareLevels('9100004,500;9100003,1;9100006,3', '9100004,800;9100003,2;9100006,4', 14);
  expect(lines.map(writeLine)).toEqual([
    { left: '上限500人', right: '800人' },
    { left: '增益14级', right: '15级' },
    { left: '资金4', right: '' },
  ]);
});

it.each([
  [299, '刚刚'],
  [300, '5分钟前'],
  [86_399, '23小时前'],
  [7 * 86_400 - 1, '6天前'],
  [7 * 86_400, '7天以上'],
])('says of what happened %i seconds ago: %s', (seconds, text) => {
  expect(guildHumanizeTime(Math.floor(serverTime() / 1000) - seconds)).toBe(text);
});

it('lists members by who is here, who was here last, and who does most', () => {
  const member = (id: number, offlineAt: number, donateCount: number, lvl: number) =>
    new pb.GuildMember({ user: { id, lvl }, offlineAt, donateCount });
  const members = [
    member(1, 50, 9, 9),
    member(2, 90, 0, 5),
    member(3, 0, 0, 1),
    member(4, 50, 9, 10),
    member(5, 50, 9, 10),
  ];
  // An `offlineAt` of 0 means present, so 3 leads; 2 left last. The others tie on time and
  // donations, and level 10 goes before 9.
  expect(sortMembers(members).map(({ user }) => user!.id)).toEqual([3, 2, 5, 4, 1]);
});

it('lists boxes by what expires first, and expired ones last', () => {
  const boxes = [50, 0, 20].map((seconds) => ({ endsAt: serverTime() + 1000 * seconds }) as TreasuryBox);
  expect(sortBoxes(boxes)).toEqual([boxes[2], boxes[0], boxes[1]]);
});

it('keeps large guilds shut until the small ones have grown', () => {
  Object.assign(gameConf, { joinGuildStartNum: 20, joinGuildGap: 150 });
  // The starting number itself is still free: 20 passes where 21 does not.
  expect([isTooCrowded(21, 10), isTooCrowded(20, 10), isTooCrowded(21, 999_999_999)]).toEqual([
    true,
    false,
    false,
  ]);
});

it.each(['听雨楼', '一', '四海皆兄弟'])('takes "%s" as the name of a guild', (name) => {
  expect(isGuildName(name)).toBe(true);
});
// Refused are the empty name, Latin letters, a space, a digit, and six characters where five still
// pass.
it.each(['', 'abc', '听雨 楼', '听雨楼1', '听雨楼台六字'])('refuses "%s"', (name) => {
  expect(isGuildName(name)).toBe(false);
});
