/*
 * Tests the fashion manager with a small set of tables and a faked net service: levels, red points
 * and the body to draw. Each test first calls `load`, which answers the list requests and lets the
 * manager fill itself.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { installManagers } from '../../core/testing';
import { netService } from '../../net/netService';
import { gameGlobal } from '../../shell/gameGlobal';
import { FashionManager } from './FashionManager';

/**
 * One item pays for everything here. The player owns 9, so a price of 5 can be paid and one of 50
 * cannot.
 */
const cloth = 2222;
const manager = new FashionManager();
const allParts = [1, 2, 3, 4, 5, 6, 7, 8];
/**
 * Levels are given from part 1 on; parts beyond the list are missing.
 */
const parts = (...levels: number[]) =>
  new Map(levels.map((level, index) => [index + 1, new pb.FashionPos({ type: index + 1, level })]));

beforeEach(() => {
  // 1005 and 2005 are the two looks, told apart by sex.
  const fashion = (id: number, icons: number[], isShow = 1) => [id, 1, 1005, 2005, '', '', 0, icons, isShow];
  const cost = [[cloth, 5]];
  // Fashion 14 is unlisted, yet its part 141 could be paid for; it must not light the red point.
  Data.buildData(
    {
      items: { [cloth]: [cloth, '云锦'] },
      fashions: { 12: fashion(12, allParts), 13: fashion(13, [1, 2]), 14: fashion(14, [1], 0) },
      fashionParts: { 141: [141, 14, 1, cost, [], []] },
      fashionMaxGrades: Object.fromEntries([1201, 1202, 1203, 1301, 1302].map((id) => [id, [id, 3]])),
    },
    {
      // 123_001 is fashion 12, part 3, level 1: the only step within reach.
      asyncDataGetter: async (_, ids) =>
        (ids as number[]).map((id) => [id, 0, 0, 0, [[cloth, id === 123_001 ? 5 : 50]], [], []]),
    },
  );
  installManagers({ mOpen: { checkModuleOpenByID: () => true }, player: { me: { sex: 1 } } });
  Object.assign(gameGlobal, { me: { items: new Map([[cloth, { count: 9 }]]) } });
});

async function load(fashions: Record<number, ReturnType<typeof parts>>): Promise<void> {
  const fashionList = Object.entries(fashions).map(([id, pos]) => new pb.Fashion({ id: Number(id), pos }));
  vi.spyOn(netService, 'sendAndWait').mockImplementation(
    (async ({ type }: pb.FashionListReq) =>
      new pb.FashionListAck({
        type,
        wearId: type === 1 ? 12 : 0,
        isShow: type === 1,
        fashionList: type === 1 ? fashionList : [],
      })) as never,
  );
  // `reqData` replaces the levels of the test before, as the manager is shared.
  await manager.reqData();
}

it.each([
  { rule: 'is the lowest of its parts', id: 12, levels: [3, 2, 3, 4, 5, 6, 7, 8], level: 2 },
  { rule: 'is 0 while a part is missing', id: 12, levels: [1, 1, 1, 1, 1, 1, 1], level: 0 },
  { rule: 'asks only for parts that there are', id: 13, levels: [2, 1], level: 1 },
])('The level of a fashion $rule', async ({ id, levels, level }) => {
  await load({ [id]: parts(...levels) });
  expect(manager.getFashionLevel(id)).toBe(level);
});

it.each([
  {
    rule: 'is off for parts at the top, unlisted fashions and what is too dear',
    levels: [3, 1],
    badge: false,
  },
  { rule: 'is on for a part whose next level can be paid', levels: [3, 1, 1], badge: true },
])('The red point $rule', async ({ levels, badge }) => {
  // With levels 3 and 1, part 1 is at its top of 3 and part 2 would cost 50. A third part at level
  // 1 costs 5 and turns the point on.
  await load({ 12: parts(...levels) });
  expect(await manager.checkBadge(174)).toBe(badge);
});

it('draws the worn fashion by the sex of the role, if it shall be seen', async () => {
  await load({});
  // The player's sex is 1, which picks the second look; without a sex given the first is taken.
  expect(manager.getShowDisplayId()).toBe(2005);
  expect([manager.getDisplayIdByFashionId(12), manager.getShowDisplayId(2)]).toEqual([1005, 0]);
});
