/*
 * Checks how PetManager sorts pets, decides on the red point, remembers prices and keeps its
 * records, all without a server. The spy on sendAndWait answers with rows made from priceOf and
 * notes each request for them in asked. Every test gets a new manager, so no price is remembered
 * from the test before.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { installManagers } from '../../core/testing';
import { netService } from '../../net/netService';
import { gameGlobal } from '../../shell/gameGlobal';
import { PetManager } from './PetManager';

const fruit = 2215;
/**
 * With 10 fruits in the bag pet 1 cannot pay 50, and pet 3 can pay 5. Pet 2 could pay as well, but
 * stands at 4 of 4 stars.
 */
const priceOf: Record<number, number> = { 1: 50, 2: 5, 3: 5 };
let manager: PetManager;
let asked: { id: number; star: number }[][];

beforeEach(() => {
  Data.buildData({ items: { [fruit]: [fruit, '灵果'] } }, { asyncDataGetter: async () => [] });
  installManagers({ mOpen: { checkModuleOpenByID: () => true } });
  Object.assign(gameGlobal, { me: { items: new Map([[fruit, { count: 10 }]]) } });
  asked = [];
  vi.spyOn(netService, 'sendAndWait').mockImplementation((async ({ pets }: pb.GetPetLevelTableReq) => {
    asked.push(pets.map(({ id, star }) => ({ id, star })));
    // The rows go back as JSON in the order of the pairs, since the manager matches them by place;
    // pet 3 at star 3 gets id 303.
    const rowOf = ({ id, star }: pb.PetTable) => [100 * id + star, id, star, [[fruit, priceOf[id]]], {}];
    return { data: pets.map((pair) => JSON.stringify(rowOf(pair))) };
  }) as never);
  manager = new PetManager();
  manager.petList = [
    new pb.Pet({ id: 1, star: 4, maxStar: 5 }),
    new pb.Pet({ id: 2, star: 4, maxStar: 4 }),
    new pb.Pet({ id: 3, star: 2, maxStar: 5 }),
  ];
});
afterEach(() => vi.restoreAllMocks());

it('puts pets that can grow first, then those with more stars', async () => {
  await manager.sortPetList();
  // Pet 3 leads with only 2 stars because it alone can grow; 1 and 2 both have 4 stars, so the
  // lower id goes first.
  expect(manager.petList.map(({ id }) => id)).toEqual([3, 1, 2]);
});

it('asks for the price of a star once, and never beyond the top', async () => {
  await manager.checkBadge();
  await manager.checkBadge();
  expect(asked).toEqual([
    [
      { id: 1, star: 5 },
      { id: 3, star: 3 },
    ],
  ]);
});

it('has no red point for pets at the top', async () => {
  expect(await manager.checkBadge()).toBe(true);
  manager.petList = manager.petList.filter(({ id }) => id === 2);
  expect(await manager.checkBadge()).toBe(false);
});

it('keeps its records when it loads again, as screens show them', async () => {
  const [shown] = manager.petList;
  vi.mocked(netService.sendAndWait).mockResolvedValueOnce(
    new pb.PetListAck({ petList: [new pb.Pet({ id: 1, star: 5, maxStar: 5 })] }),
  );
  await manager.reqPetList();
  // The old reference must show the new star, which proves that the record was changed in place;
  // pets 2 and 3 are gone because the answer lacks them.
  expect([shown!.star, manager.petList]).toEqual([5, [shown]]);
});

it('asks nothing when pets and stars do not match', async () => {
  expect(await manager.getPetsStarData([1, 2], [1])).toEqual([]);
  expect(asked).toEqual([]);
});
