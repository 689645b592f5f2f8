/*
 * Checks which action `findInheritAction` picks for part 1, given a table of what is worn and what
 * lies in the bag. Before each case the game data is rebuilt with two pieces, ids 11 and 12 in
 * grades 1 and 2, and the shared collection is emptied, so no case sees the pieces of another.
 */
import { beforeEach, expect, it } from 'vitest';
import { Data } from '#data';
import { pb } from '#pb';
import { InheritCollection } from '../../core/player/collections/InheritCollection';
import { installManagers } from '../../core/testing';
import { EquipManager } from '../equip/EquipManager';
import { findInheritAction, InheritActionType } from './inheritAction';

const [plain, noble] = [11, 12];
const { LEVELUP, WEAR, EXCHANGE } = InheritActionType;
const inherit = new InheritCollection();

beforeEach(() => {
  const row = (id: number, grade: number) => [id, grade, [], 1, grade - 1, [plain, 3]];
  Data.buildData(
    { spreadEquips: { [plain]: row(plain, 1), [noble]: row(noble, 2) } },
    { asyncDataGetter: async () => [] },
  );
  // The managers get the same `inherit` that the cases fill, so the pieces added there are the
  // player's own.
  installManagers({ equip: new EquipManager(), player: { me: { inherit } } });
  inherit.clear();
});

it.each([
  { rule: 'the first tier is to be had for items', worn: 0, bag: [], state: EXCHANGE, shown: plain, next: 0 },
  {
    rule: 'of several pieces the best is worn',
    worn: 0,
    bag: [plain, noble],
    state: WEAR,
    shown: noble,
    next: 0,
  },
  { rule: 'a better piece is not eaten', worn: plain, bag: [noble], state: WEAR, shown: noble, next: 0 },
  {
    rule: 'the worn piece eats its equals',
    worn: plain,
    bag: [plain],
    state: LEVELUP,
    shown: plain,
    next: noble,
  },
  { rule: 'nothing is above the top', worn: noble, bag: [plain], state: LEVELUP, shown: noble, next: 0 },
])('$rule', ({ worn, bag, state, shown, next }) => {
  // In the table 0 stands for nothing worn. The worn piece has id 1 and those of the bag count
  // from 10, so ids never clash.
  if (worn) inherit.updateData(new pb.InheritEquip({ id: 1, index: worn, owner: 1, pos: 1, combat: worn }));
  const free = bag.map((index, place) => new pb.InheritEquip({ id: 10 + place, index, combat: index }));
  inherit.updateData(free);
  const action = findInheritAction(1);
  expect(action.state).toBe(state);
  // A missing `next` is compared as 0.
  expect([action.piece?.index, action.next?.index ?? 0]).toEqual([shown, next]);
});
