/*
 * Tests `DiagramManager` on a small table of three grades with eight pieces each. Before a test
 * the manager, the collection and the data are made anew; the test then hands out pieces with
 * `own`, sets active grades or levels, and asks the manager. Strengthening rows are made up on
 * request from their id, and the requests are recorded.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { DiagramCollection } from '../../core/player/collections/DiagramCollection';
import { installManagers } from '../../core/testing';
import { netService } from '../../net/netService';
import { gameGlobal } from '../../shell/gameGlobal';
import { DiagramManager, diagramParts } from './DiagramManager';

const sand = 2224;
/**
 * The player has 10 sand, so place 3 can be paid and the others cannot.
 */
const priceOf = (part: number): number => (part === 3 ? 1 : 100);

let manager: DiagramManager;
let diagrams: DiagramCollection;
/**
 * Ids of each asynchronous request, so that a test can count the requests.
 */
let asked: number[][];

/** Pieces as [part, grade]; their ids count from 1. */
function own(worn: readonly [number, number][], bag: readonly [number, number][] = []): void {
  const pieceOf = ([part, grade]: readonly [number, number], index: number, owner: number): pb.Gossip =>
    new pb.Gossip({ id: index + 1, index: manager.getGossipIdInSet(part, grade), owner });
  // Worn pieces get owner 1 and the first ids, those in the bag owner 0 and the ids after them:
  // with one worn, the bag starts at 2.
  diagrams.updateData([
    ...worn.map((piece, index) => pieceOf(piece, index, 1)),
    ...bag.map((piece, index) => pieceOf(piece, worn.length + index, 0)),
  ]);
}
/**
 * A full set: one piece of this grade for each place.
 */
const setOf = (grade: number): [number, number][] => diagramParts.map((part) => [part, grade]);

beforeEach(() => {
  // Comes before the data, because the ids of the pieces in the table are asked from it.
  manager = new DiagramManager();
  diagrams = new DiagramCollection();
  const grades = [1, 2, 3];
  asked = [];
  Data.buildData(
    {
      items: { [sand]: [sand, '八卦砂'] },
      Gossips: Object.fromEntries(
        grades.flatMap((grade) =>
          diagramParts.map((part) => {
            const id = manager.getGossipIdInSet(part, grade);
            return [id, [id, part, grade, {}]];
          }),
        ),
      ),
      GossipSets: Object.fromEntries(grades.map((grade) => [grade, [grade, grade, { 100010: grade }]])),
      GossipStrengthens: {},
    },
    {
      // An id is made of place and number: 40_007 is number 7 of place 4, with the price of that
      // place.
      asyncDataGetter: async (_, ids) => {
        asked.push(ids as number[]);
        return (ids as number[]).map((id) => {
          const part = Math.floor(id / 10_000);
          return [id, part, id % 10_000, [[sand, priceOf(part)]], {}];
        });
      },
    },
  );
  installManagers({ player: { me: { diagrams } } });
  Object.assign(gameGlobal, { me: { items: new Map([[sand, { count: 10 }]]) } });
});

describe('Pieces', () => {
  it('of the first grade alone count as new, and none is to spare, before a set is active', () => {
    own(
      [],
      [
        [1, 1],
        [2, 2],
      ],
    );
    expect(diagramParts.filter((part) => manager.checkPartHaveNew(part))).toEqual([1]);
    expect(diagramParts.flatMap((part) => manager.filterDiagramRecover(part))).toEqual([]);
  });

  it('up to the highest active grade can go, unless they are worn', () => {
    own(
      [[1, 2]],
      [
        [1, 1],
        [1, 2],
        [1, 3],
      ],
    );
    manager.updateActiveSetsInfo([1, 2, 2]);
    // Grade 2 is given twice but counts once, and the current grade is the one after the highest
    // active.
    expect([manager.activeSets.length, manager.getCurDiagramGrade()]).toEqual([2, 3]);
    // Piece 1 is worn and piece 4 is of grade 3, above the active ones; 2 and 3 remain.
    expect(manager.filterDiagramRecover(1)).toEqual([2, 3]);
    // The amounts of the two active sets are added: 1 + 2.
    expect(manager.getSuitPropDatas()).toEqual({ 100010: 3 });
  });

  it.each([
    { rule: 'eight of one grade', worn: setOf(2), canActivate: true },
    { rule: 'not seven and one below', worn: [...setOf(2).slice(1), [1, 1]], canActivate: false },
    { rule: 'not seven', worn: setOf(2).slice(1), canActivate: false },
    { rule: 'not a set that is active', worn: setOf(1), canActivate: false },
  ] as const)('make up a set: $rule', ({ worn, canActivate }) => {
    own(worn as [number, number][]);
    // With grade 1 active, the set to complete is that of grade 2.
    manager.updateActiveSetsInfo(1);
    expect(manager.checkCurDiagramCanActive()).toBe(canActivate);
  });

  it('take the place of what was worn there', async () => {
    own(
      [
        [1, 1],
        [2, 1],
      ],
      [[1, 1]],
    );
    const gossip = new pb.Gossip({ id: 3, index: manager.getGossipIdInSet(1, 1), owner: 1 });
    vi.spyOn(netService, 'sendAndWait').mockResolvedValue(new pb.GossipChangeAck({ gossip }) as never);
    await manager.reqGossipChange(3);
    // The answer names just the new piece 3; that piece 1 is no longer worn has to come from the
    // manager.
    expect(diagrams.filter(({ owner }) => owner).map(({ id }) => id)).toEqual([2, 3]);
  });
});

describe('The place to be raised next', () => {
  // In the first case places 2 and 3 are both at level 1, and the price decides for 3. In the
  // second, place 3 is missing, so nothing can be paid and the lowest level alone decides.
  it.each([
    { rule: 'is the lowest that can be paid', levels: { 1: 3, 2: 1, 3: 1, 4: 5 }, part: 3 },
    { rule: 'is the lowest of all when none can be paid', levels: { 1: 3, 2: 1, 4: 5 }, part: 2 },
    { rule: 'is none without pieces', levels: {}, part: 0 },
  ])('$rule', async ({ levels, part }) => {
    own(Object.keys(levels).map((each): [number, number] => [Number(each), 1]));
    Object.assign(manager.slots, levels);
    expect(await manager.selectMinPartStrength()).toBe(part);
    // The rows of the places have to be fetched together, in one request at most.
    expect(asked.length).toBeLessThan(2);
  });

  // Level 6 needs number 7, the one after it, whereas level 0 needs number 2 and not 1.
  it.each([
    { level: 0, row: 40_002 },
    { level: 6, row: 40_007 },
  ])('costs what row $row says at level $level', async ({ level, row }) => {
    manager.slots[4] = level;
    expect((await manager.getCostItemsByPart(4))[1]?.id).toBe(row);
  });
});
