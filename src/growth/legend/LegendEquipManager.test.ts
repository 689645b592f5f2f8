/*
 * Tests which legend pieces light the red point, how the grade of a set is found and that a raise
 * touches the right set. load feeds grades through a mocked answer into the shared manager, whose
 * map is replaced each time, so nothing carries over between tests. The table holds rows for set 1
 * only.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { installManagers } from '../../core/testing';
import { netService } from '../../net/netService';
import { gameGlobal } from '../../shell/gameGlobal';
import { LegendEquipManager } from './LegendEquipManager';

const iron = 2227;
const manager = new LegendEquipManager();
const sendAndWait = vi.spyOn(netService, 'sendAndWait');
/**
 * Mirrors the ids the manager counts with: set 1, position 1, grade 2 gives 10201. Grades 0 and 1
 * share an id, since a piece that isn't forged yet already points at its first row.
 */
const idOf = (setType: number, pos: number, grade: number): number =>
  10_000 * setType + 100 * Math.max(1, grade) + pos;

/** Grades of the pieces of each set, by position. */
async function load(...sets: number[][]): Promise<void> {
  // Sets and positions are numbered from 1 by their place in the arguments, so load([3, 0]) makes
  // set 1 with piece 1 at grade 3 and piece 2 unforged.
  const legendEquips = new Map(
    sets.map((grades, index) => {
      const setType = index + 1;
      const legendEquipList = grades.map(
        (grade, place) =>
          new pb.LegendEquip({ setType, pos: place + 1, grade, staticId: idOf(setType, place + 1, grade) }),
      );
      return [setType, new pb.LegendEquipSet({ legendEquipList })];
    }),
  );
  // The answer is good for one request, so it must be queued right before reqData sends it.
  sendAndWait.mockResolvedValueOnce(new pb.LoadLegendEquipAck({ legendEquips }) as never);
  await manager.reqData();
}

beforeEach(() => {
  // Piece 1 has all grades and one more than it can reach, piece 2 only the first; a grade costs ten of its number.
  const rows = [...Array.from({ length: 10 }, (_, index) => [1, index + 1]), [2, 1]] as [
    pos: number,
    grade: number,
  ][];
  Data.buildData(
    {
      items: { [iron]: [iron, '传世玄铁'] },
      LegendEquips: Object.fromEntries(
        rows.map(([pos, grade]) => {
          const id = idOf(1, pos, grade);
          return [id, [id, '剑', 1, pos, grade, {}, [[iron, 10 * grade]], '', 1]];
        }),
      ),
    },
    { asyncDataGetter: async () => [] },
  );
  installManagers({});
  // 30 iron pays for grade 3 (10 * 3) but not for grade 4 (40), which separates the cases below.
  Object.assign(gameGlobal, { me: { items: new Map([[iron, { count: 30 }]]) } });
});

// Forging costs the piece's own row, 10 iron. Piece 2 at grade 0 would need row 10202 to count as
// raisable, and the table has none. At grade 9 the row for 10 exists, but getState reports the top
// and no step is left.
it.each([
  { rule: 'a piece whose forging can be paid', grades: [0], raisable: true },
  { rule: 'a piece whose next grade can be paid', grades: [2], raisable: true },
  { rule: 'one whose next grade is too dear', grades: [3], raisable: false },
  { rule: 'one without a further row', grades: [3, 0], raisable: false },
  { rule: 'one at the top', grades: [9], raisable: false },
])('The red point knows $rule', async ({ grades, raisable }) => {
  await load(grades);
  expect(await manager.checkLegendEquipBadge()).toBe(raisable);
});

it('A set has the grade of its lowest piece, and one that is missing has none', async () => {
  await load([2, 3, 2, 4, 5, 2, 3, 6]);
  // The lowest grade in set 1 is 2; set 2 was not loaded and gives the placeholder 10000.
  expect([1, 2].map((setType) => manager.getCurLegendEquipSetGrade(setType))).toEqual([2, 10_000]);
});

it('Raising a piece leaves that of the other set as it was', async () => {
  await load([1, 1, 1], [1, 1, 1]);
  // Both sets have a piece at position 3, so the change must be matched by set as well as by
  // position.
  const raised = new pb.LegendEquip({ setType: 2, pos: 3, grade: 2, staticId: idOf(2, 3, 2) });
  sendAndWait.mockResolvedValueOnce(new pb.UpdateLegendEquipAck({ legendEquipUpdate: raised }) as never);
  await manager.reqLegendEquipUpgrade(2, 3);
  expect([1, 2].map((setType) => manager.getPiece(setType, 3)?.grade)).toEqual([1, 2]);
});
