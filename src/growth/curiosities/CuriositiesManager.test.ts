/*
 * Checks the manager against a small table built in memory and a mocked network. Before each test
 * the tables, the player's items and the manager are set up anew; load then feeds records through
 * the same path as a server answer. Covered are costs by level, offers before and after loading,
 * rows that are not shown, wearing one of a kind, and the sum of properties.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { installManagers } from '../../core/testing';
import { netService } from '../../net/netService';
import { gameGlobal } from '../../shell/gameGlobal';
import { CuriositiesManager } from './CuriositiesManager';
import { curiosityProps } from './curiosityProps';

const dust = 2208;
const [lamp, flute, hidden] = [11, 12, 13];
let manager: CuriositiesManager;

/** Costs one of itself to activate, and dust for everything else. */
const rowOf = (id: number, showArtifact = 1) => {
  const cost = [[dust, 50]];
  return [id, id, '', 0, id, '', '', '', '', [[id, 1]], cost, cost, 5, 10, 100, {}, [], showArtifact, 0, ''];
};

beforeEach(() => {
  Data.buildData(
    {
      items: Object.fromEntries([dust, lamp, flute, hidden].map((id) => [id, [id, '']])),
      ArtifactCuriositiess: { [lamp]: rowOf(lamp), [flute]: rowOf(flute), [hidden]: rowOf(hidden, 0) },
      ArtifactExpressions: {
        1: [1, lamp, 1, [[dust, 10]], 1, {}, 0],
        2: [2, lamp, 10, [[dust, 70]], 1, {}, 0],
      },
    },
    { asyncDataGetter: async () => [] },
  );
  installManagers({ mOpen: { checkModuleOpenByID: () => true } });
  // The player owns the item for the hidden row, so nothing but its flag keeps it from being
  // offered.
  Object.assign(gameGlobal, { me: { items: new Map([[hidden, { count: 1 }]]) } });
  manager = new CuriositiesManager();
});

/**
 * Goes through getData, after which the manager no longer holds back its offers. Without records
 * the player has no active curiosity.
 */
async function load(...records: Partial<pb.Curiosity>[]): Promise<void> {
  const artifactItems = records.map((record) => new pb.Curiosity(record));
  vi.spyOn(netService, 'sendAndWait').mockResolvedValue(new pb.ArtifactLoaderAck({ artifactItems }) as never);
  await manager.getData();
}

// Strength 4 asks for level 5, still under the row of level 1: 10 + 10 * 1 * 4 = 50. Strength 9
// asks for level 10, where the second row begins with its plain 70. At 100 the cap leaves no cost.
it.each([
  { strength: 4, cost: [50] },
  { strength: 9, cost: [70] },
  { strength: 100, cost: [] },
])('a level above $strength costs $cost, whatever the player has reached', ({ strength, cost }) => {
  const row = Data.getArtifactCuriosities(lamp)!;
  expect(manager.newStrengthCost(row, strength).map(({ value }) => value)).toEqual(cost);
});

it('offers what can be activated as soon as it knows what is active', async () => {
  Object.assign(gameGlobal, { me: { items: new Map([lamp, flute].map((id) => [id, { count: 1 }])) } });
  // Asked before loading on purpose: both items are there, yet the answer has to be null.
  const early = manager.getCanActiveItem(0);
  await load({ id: lamp });
  expect([early, manager.getCanActiveItem(0)?.id]).toEqual([null, flute]);
});

it('has no red point and no offer for what is not shown yet', async () => {
  await load();
  expect([manager.checkBadge(0), manager.getCanActiveItem(0)]).toEqual([false, null]);
});

it('wears one of a kind', async () => {
  await load({ id: lamp, wear: 1 }, { id: flute });
  // The answer speaks of the flute alone, so the manager itself has to take off the lamp.
  const artifactItem = new pb.Curiosity({ id: flute, wear: 1 });
  vi.spyOn(netService, 'sendAndWait').mockResolvedValue(new pb.ArtifactWearAck({ artifactItem }) as never);
  await manager.reqArtifactWear(flute);
  expect([manager.isWear(lamp), manager.getWearedItem(0)?.id]).toEqual([false, flute]);
});

it('gives its base grown by strength, and its own properties for each star', () => {
  const tier = { lvl: 1, display: { 100010: 10 }, displayup: 0.25 };
  // Three steps of a quarter on 10 give 17.5, which counts as 17; two stars add 2 * 3. The second
  // property has no base and gets 2 * 2.
  expect(curiosityProps({ properties: { 100010: 3, 100040: 2 } }, tier, 3, 2)).toEqual({
    100010: 17 + 6,
    100040: 4,
  });
});
