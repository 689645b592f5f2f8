/*
 * Tests MedalManger against a small table of titles and two levels of the cultivated title 4001,
 * with server answers replaced by a spy on sendAndWait. The manager and the tests share the
 * objects major and owned: what the manager writes to the first is checked, and what it reads from
 * the second is set here.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { installManagers } from '../../core/testing';
import { netService } from '../../net/netService';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { MedalManger } from './MedalManger';

let medal: MedalManger;
const major = { medalId: 0, medalLvl: 0 };
const owned: Record<number, { count: number }> = {};
const unit = (id: number, level: number) => new pb.MedalUnit({ id, level });

beforeEach(() => {
  const item = (id: number) => [id, `物${id}`];
  Data.buildData(
    {
      items: { 50: item(50) },
      medals: {
        1: [1, '甲', 1, [[50, 5]], { 100: 10 }, 0.1, { 100: 2, 200: 3 }, '1'],
        2: [2, '乙', 5, [[50, 5]], { 100: 10 }, 0, {}, '2'],
        3: [3, '丙', 6, [], {}, 0, {}, '3'],
        4001: [4001, '名', 4, [], {}, 0, {}, '4001'],
      },
      systemMedals: {
        1: [1, '一', 4001, 1, [[50, 1]], {}, { 100: 1 }, 'first'],
        2: [2, '二', 4001, 2, [[50, 4]], {}, { 100: 2 }, 'second'],
      },
    },
    { asyncDataGetter: async () => [] },
  );
  // This object and major live for the whole file and me refers to them, so they are emptied in
  // place rather than replaced.
  delete owned[50];
  Object.assign(major, { medalId: 0, medalLvl: 0 });
  medal = new MedalManger();
  const me = { major, items: { get: (id: number) => owned[id] }, updateData() {} };
  Object.assign(gameGlobal, { me });
  installManagers({ medal, player: { me } });
});

it('lists rare titles only once something of them is there', () => {
  const list = () => medal.filterMedalList([unit(1, 0), unit(2, 0), unit(3, 1)]).map(({ id }) => id);
  expect(list()).toEqual([1]);
  // One piece is enough for title 2 to be listed, though raising it costs 5; title 3 stays out
  // even at level 1.
  owned[50] = { count: 1 };
  expect(list()).toEqual([1, 2]);
});

it('adds what every further level gives', () => {
  // Level 3 is two levels further than level 1: 10 + 2 * 2 = 14 and 0 + 3 * 2 = 6. Level 0 of
  // title 4001 reads as level 1.
  expect([medal.getTitleProps(1, 1), medal.getTitleProps(1, 3), medal.getTitleProps(4001, 0)]).toEqual([
    { 100: 10 },
    { 100: 14, 200: 6 },
    { 100: 1 },
  ]);
  expect([medal.getMedalSkin(4001, 0), medal.getMedalSkin(4001, 2)]).toEqual([
    'medal.d/first.json',
    'medal.d/second.json',
  ]);
});

it('does not take one raised title for the whole list, and tells only of the worn one', async () => {
  const raised = vi.fn();
  eventBus.on(GameEvent.MEDAL_UPGRADED, raised, raised);
  const answer = (wearId: number) =>
    new pb.MedalLevelUpAck({ wearId, medalList: [unit(1, 2)], goodsChanges: new pb.Goods() });
  // Title 1 is raised while title 2 is worn: the worn id is taken over, but its level isn't in the
  // answer, so medalLvl stays and no event is sent.
  const send = vi.spyOn(netService, 'sendAndWait').mockResolvedValueOnce(answer(2));
  await medal.reqMedalLevelUp(1);
  expect([medal.medalList, major, raised.mock.calls.length]).toEqual([
    undefined,
    { medalId: 2, medalLvl: 0 },
    0,
  ]);
  send.mockResolvedValueOnce(answer(1));
  await medal.reqMedalLevelUp(1);
  expect([major, raised.mock.calls.length]).toEqual([{ medalId: 1, medalLvl: 2 }, 1]);
  eventBus.offOwner(raised);
  send.mockRestore();
});
