/*
 * Checks how actors walk on the open field: a main role that is ordered by calls, and monsters
 * that are moved by server commands. Each walking test gives an order, steps the battle and
 * compares cells, reports or states. Frame counts matter, since a step takes twelve; spare frames
 * leave room for the search and for commands, which are carried out late in a frame. The last test
 * checks facing alone, by plain offsets.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { pb } from '#pb';
import { installManagers } from '../../core/testing';
import { ActorState } from '../codes';
import { AttackCmd } from '../commands/AttackCmd';
import { MoveOrStopCmd } from '../commands/MoveOrStopCmd';
import { faceDir } from './faceDir';
import type { MainRoleActor } from './role/MainRoleActor';
import { closeField, openField, type TestField, tableRows } from './testing';

/** Of a walked cell, or two that are run, at speed 900. */
const stepFrames = 12;
const slowing = 5;

let field: TestField;
let role: MainRoleActor;

beforeEach(() => {
  const buff = { id: slowing, repetibuffTypetion: 60, buffValue: [[100_120, -10_000]] };
  field = openField({ buffs: tableRows('Buff', { [slowing]: buff }) });
  // Has to be off before the role is added, because `addMainRole` already runs twelve frames.
  field.managers.pref!.autoFight = false;
  role = field.addMainRole(5, 5);
  role.changeFight(true);
});
afterEach(closeField);

/**
 * A condition for `run`. The cell alone is not enough: the role must have stopped there too.
 */
const arrives = (x: number, y: number) => () => role.x === x && role.y === y && !role.isMoving;

describe('A role', () => {
  it('runs two cells at a time where the way is straight, and tells the server each step', () => {
    expect(role.tweenMoveTo(10, 5)).toBe(true);
    const frames = field.run(100, arrives(10, 5));
    // Five cells make two runs of two and a single step, hence three steps of 12 frames.
    expect(field.reports.moves).toEqual([
      [7, 5],
      [9, 5],
      [10, 5],
    ]);
    expect(frames - 3 * stepFrames).toBeLessThanOrEqual(3); // the search takes a moment
  });

  it('stands still while it has no speed, and then goes on', () => {
    role.tweenMoveTo(10, 5);
    // Eight frames of twelve, so the buff falls into the middle of the first step. The order is
    // kept meanwhile: `isMoving` stays true though the figure rests.
    field.run(8);
    role.addBuff(new pb.BuffInfo({ idx: 1, buffId: slowing }));
    const { x } = role.actorView!;
    field.run(60);
    expect([role.actorView!.x, role.isMoving]).toEqual([x, true]);
    role.delBuff(1);
    expect(field.run(100, arrives(10, 5))).toBeLessThan(100);
  });

  it.each([
    { rule: 'at the end of the walk', meanwhile: () => {}, ends: 1 },
    { rule: 'not where it falls', meanwhile: () => (role.died = true), ends: 0 },
    { rule: 'not where another order stops it', meanwhile: () => role.stopMove(), ends: 0 },
    { rule: 'not where a later walk leads', meanwhile: () => role.tweenMoveTo(5, 9), ends: 0 },
  ])('does what it went for $rule', ({ meanwhile, ends }) => {
    const cancel = vi.fn();
    field.managers.pathFind = { cancel };
    installManagers(field.managers);
    let reached = 0;
    role.tweenMoveTo(9, 5, () => reached++);
    field.run(5);
    // Five frames in, the role is still on its first step towards 9, 5.
    meanwhile();
    field.run(100);
    expect([reached, role.isForcedMovement]).toEqual([ends, false]);
    expect(cancel).toHaveBeenCalled();
  });

  it('is told at once when it cannot go', () => {
    field.map.blocked.add('9,5');
    expect(role.tweenMoveTo(9, 5)).toBe(false);
    role.irremovable = true;
    expect(role.tweenMoveTo(8, 5)).toBe(false);
    expect(role.isForcedMovement).toBe(false);
  });

  it('decides for itself again when no way leads to the goal', () => {
    // The goal itself is free, but its eight neighbours are blocked. The order is therefore
    // accepted at first and given up only once the search has failed.
    for (const cell of ['19,20', '21,20', '20,19', '20,21', '19,19', '21,21', '19,21', '21,19'])
      field.map.blocked.add(cell);
    role.tweenMoveTo(20, 20);
    expect(role.isForcedMovement).toBe(true);
    field.run(5);
    expect([role.isForcedMovement, role.isMoving]).toEqual([false, false]);
  });
});

it('steps aside of what blocks a single step, but not back', () => {
  // The three cells above are closed, so the role goes sideways to 4, 5. Ordered again from there,
  // it must not return to 5, 5, or it would go to and fro.
  field.map.blocked.add('5,4').add('4,4').add('6,4');
  role.moveTo({ x: 5, y: 4 });
  field.run(20);
  expect([role.x, role.y]).toEqual([4, 5]);
  role.moveTo({ x: 5, y: 4 });
  field.run(20);
  expect([role.x, role.y]).not.toEqual([5, 5]);
});

it('Monsters wait a moment for the next order of the server after each step', () => {
  const wolf = field.addMonster(30, 10, 10);
  field.run(12);
  const step = (x: number) => MoveOrStopCmd.create(30, 2, x * 72, 480, true, false);
  step(11);
  // One frame for the command, which comes after the actors' updates, and twelve for the step.
  field.run(1 + stepFrames);
  expect(wolf.x).toBe(11);
  step(12);
  // The order has come, but the figure has not left cell 11 yet. The 18 frames in all cover this
  // wait and the step.
  field.run(5);
  expect(wolf.actorView!.x).toBe(11 * 72);
  field.run(stepFrames + 1);
  expect([wolf.x, wolf.state]).toEqual([12, ActorState.IDLE]);
});

it('Who has lost his speed in the middle of a step still strikes', () => {
  const wolf = field.addMonster(30, 10, 10);
  field.run(12);
  MoveOrStopCmd.create(30, 2, 11 * 72, 480, true, false);
  field.run(4);
  wolf.speed = 0;
  AttackCmd.create(wolf, 2, 1, [role.id], 0, false);
  field.run(3);
  // The empty list shows that the blow is not left waiting for the unfinished step.
  expect([wolf.isAttacking, wolf.cmdList]).toEqual([true, []]);
  field.run(30);
  MoveOrStopCmd.create(30, 2, 12 * 72, 480, true, false);
  field.run(3);
  expect([wolf.isMoving, wolf.motion]).toEqual([false, 0]);
});

it('A figure faces a point by the shape of the cells', () => {
  // Offsets count in cells of 72 by 48, with y growing downwards: 100, 60 is about 1.4 by 1.3
  // cells and so the diagonal 3, while 10, 48 is 0.1 by 1 and faces down, 4.
  const ways: [dx: number, dy: number, dir: number][] = [
    [0, -1, 0],
    [72, -48, 1],
    [9, 0, 2],
    [100, 60, 3],
    [10, 48, 4],
    [-72, 48, 5],
    [-100, 20, 6],
    [-72, -48, 7],
  ];
  expect(ways.map(([dx, dy]) => faceDir(dx, dy))).toEqual(ways.map(([, , dir]) => dir));
});
