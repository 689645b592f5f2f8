/*
 * Tests DemonLockManager and recyclingYield against a small table of three souls, one medal and a
 * bag. Star rows come from a getter that notes each id it is asked for, and the network is
 * replaced by spies. Every test starts with a new manager set to NPC 1, whose souls are fox and
 * crow.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { installManagers } from '../../core/testing';
import { netService } from '../../net/netService';
import { gameGlobal } from '../../shell/gameGlobal';
import { installUi } from '../../shell/ui';
import { DemonLockManager } from './DemonLockManager';
import { recyclingYield } from './recyclingYield';

const [fox, crow, judge] = [52_001, 52_002, 52_003];
const top = 5;
let manager: DemonLockManager;
let asked: number[];

beforeEach(() => {
  const atlas = (id: number, npcId: number) => [id, npcId, [], [], 0, 0];
  Data.buildData(
    {
      items: Object.fromEntries([fox, crow, judge].map((id) => [id, [id, '']])),
      DemonAtlases: { [fox]: atlas(fox, 1), [crow]: atlas(crow, 1), [judge]: atlas(judge, 2) },
      DemonMedals: { 1: [1, 1, [fox, crow], 0] },
      DemonStars: {},
    },
    {
      // Makes rows from their ids: 520013 is star 3 of soul 52001 and costs 4 fox. Stars above the
      // top give an empty row.
      asyncDataGetter: async (_, ids) => {
        asked.push(...(ids as number[]));
        return (ids as number[]).map((id) =>
          id % 10 > top ? '' : [id, Math.floor(id / 10), id % 10, [[fox, 1 + (id % 10)]], {}],
        );
      },
    },
  );
  installManagers({});
  Object.assign(gameGlobal, {
    me: {
      items: new Map([
        [fox, { count: 3 }],
        [crow, { count: 1 }],
      ]),
    },
  });
  asked = [];
  manager = new DemonLockManager();
  manager.curNpcId = 1;
});

/**
 * Answers the load with these souls and stars; a soul left out counts as not activated.
 */
async function load(stars: Record<number, number>): Promise<void> {
  const demonAtlasList = Object.entries(stars).map(([id, atlasStar]) => ({ atlasId: Number(id), atlasStar }));
  vi.spyOn(netService, 'sendAndWait').mockResolvedValue(
    new pb.DemonAtlasLoadAck({ demonAtlasList }) as never,
  );
  await manager.reqDemonLoad();
}

it('asks for the rows of this star and the next, and for each of them once', async () => {
  await load({ [fox]: 3, [crow]: top });
  // Fox at 3 needs stars 3 and 4; crow at the top needs its own row alone.
  expect(asked).toEqual([520_013, 520_014, 520_025]);
  manager.curNpcId = 2;
  await manager.reqStarInfo();
  await manager.reqStarInfo();
  // The judge of NPC 2 has no record, so stars 0 and 1 are asked for; the second call finds both
  // kept.
  expect(asked.slice(3)).toEqual([520_030, 520_031]);
});

it.each([
  { rule: 'asleep, pays its activation', stars: {}, cost: 1, full: false },
  { rule: 'with two stars, pays the third', stars: { [fox]: 2 }, cost: 4, full: false },
  { rule: 'at the top, pays nothing', stars: { [fox]: top }, cost: undefined, full: true },
])('A soul $rule', async ({ stars, cost, full }) => {
  await load(stars);
  const soul = Data.getDemonAtlas(fox)!;
  expect([manager.getNextCost(soul)?.value, manager.isStarFull(fox)]).toEqual([cost, full]);
  // The bag holds 3 fox: enough for a cost of 1, too few for 4, and a soul without a cost counts
  // as not payable.
  expect(manager.isStarCostFull(soul)).toBe(cost === 1);
});

it('recycles all that there are of the chosen souls', async () => {
  const sent = vi.spyOn(netService, 'sendAndWait').mockResolvedValue(new pb.DemonAtlasSellAck() as never);
  await manager.reqDemonSell([fox, crow]);
  const { items } = sent.mock.lastCall![0] as unknown as pb.DemonAtlasSellReq;
  expect(items.map(({ index, count }) => [index, Number(count)])).toEqual([
    [fox, 3],
    [crow, 1],
  ]);
  const row = { sellItems: [new Data.ItemInfo([100, 5])] };
  // 3 × 5 and 1 × 5 of item 100 are summed into one entry.
  expect(
    recyclingYield([
      { row, count: 3 },
      { row, count: 1 },
    ]),
  ).toEqual([{ index: 100, count: 20 }]);
});

it('asks for no medal while one of its souls sleeps', async () => {
  await load({ [fox]: 1 });
  // The load went through the same spy, so its call is wiped before counting.
  const sent = vi.spyOn(netService, 'sendAndWait').mockClear();
  const toast = vi.fn();
  installUi({ toast } as never);
  expect(await manager.reqDemonCollect(Data.getDemonMedal(1)!)).toBeNull();
  expect(toast.mock.lastCall?.[0]).toBe('还有元魂未激活');
  // Crow has no record, so the request stops before the network and the medal gets no badge.
  expect([sent.mock.calls.length, manager.checkCollectIsBadge(1)]).toEqual([0, false]);
});
