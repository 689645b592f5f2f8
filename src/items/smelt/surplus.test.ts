/*
 * Checks findSurplus with one row for each rule: grades worn and grades in the bag go in, and the
 * grades left over come out in the order of the bag.
 */
import { expect, it } from 'vitest';
import { findSurplus } from './surplus';

const weapon = 1;
const bracers = 5;
/**
 * Rows with needs 60 lie above this level, so their pieces are grouped by kind and not by part.
 */
const level = 50;

// The length of worn gives the number of places. With 100 and 200 worn, 160 beats only the lower
// one and takes it; no place is left that 150 could improve, so 150 goes.
it.each([
  {
    rule: 'what is no better than the worn piece',
    part: weapon,
    worn: [100],
    bag: [100, 99],
    left: [100, 99],
  },
  { rule: 'all but the best weapon', part: weapon, worn: [100], bag: [120, 150], left: [120] },
  { rule: 'what no hand needs', part: bracers, worn: [100, 200], bag: [300, 250, 150], left: [150] },
  {
    rule: 'the second that only the weaker hand needs',
    part: bracers,
    worn: [100, 200],
    bag: [160, 150],
    left: [150],
  },
  { rule: 'nothing while both hands are free', part: bracers, worn: [0, 0], bag: [10, 20], left: [] },
  { rule: 'one of two for later', part: weapon, worn: [100], bag: [150, 150], left: [150], needs: 60 },
  {
    rule: 'none of two that both hands wait for',
    part: bracers,
    worn: [10, 20],
    bag: [90, 90],
    left: [],
    needs: 60,
  },
  {
    rule: 'one of two that one hand waits for',
    part: bracers,
    worn: [10, 99],
    bag: [90, 90],
    left: [90],
    needs: 60,
  },
])('smelts $rule', ({ part, worn, bag, left, needs = 1 }) => {
  const pieces = bag.map((grade, id) => ({ id, equipmentId: 7, equipType: part, level: needs, grade }));
  expect(findSurplus(pieces, () => worn, level).map(({ grade }) => grade)).toEqual(left);
});
