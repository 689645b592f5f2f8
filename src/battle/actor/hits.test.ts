/*
 * Checks how hits take health, how monsters die and what they leave unfinished, on a small field
 * with a role and a wolf, to which some tests add a second monster. Before each test the field
 * opens with its own rows of skills, buffs and monsters and runs for 12 frames. The tests then
 * create commands, run the field for a number of frames, and read health, state and the numbers
 * shown. Three frames make 100 ms, so the frame counts follow from the hit times in the skill
 * rows.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { pb } from '#pb';
import { CombatTips } from '../../scene/effect/CombatTips';
import { DamageType } from '../../scene/effect/effectCodes';
import { ActorState } from '../codes';
import { AttackCmd } from '../commands/AttackCmd';
import { MoveAction, MoveOrStopCmd } from '../commands/MoveOrStopCmd';
import { OnHitCmd } from '../commands/OnHitCmd';
import type { MonsterActor } from './monster/MonsterActor';
import type { MainRoleActor } from './role/MainRoleActor';
import { closeField, openField, type TestField, tableRows } from './testing';

const triple = 7;
const lastStand = 8;
const whirl = 9;
const stun = 4;
const pull = 53;
const freeze = 5;
/**
 * Its row has attackType 1, which is among AttackType.BOSSES, so createMonster builds a BossActor
 * for it.
 */
const boss = 60;

let field: TestField;
let role: MainRoleActor;
let wolf: MonsterActor;

beforeEach(() => {
  field = openField({
    skill: tableRows('Skill', {
      [triple]: { idx: triple, hitTime: [200, 200, 200], hitRate: [3000, 3000, 4000] },
      [lastStand]: { idx: lastStand, motion: 'attack' },
      [whirl]: { idx: whirl, motion: 'attack', isContinue: 1 },
    }),
    buffs: tableRows('Buff', {
      [stun]: { id: stun, repetibuffTypetion: 4 },
      [freeze]: { id: freeze, repetibuffTypetion: 5 },
      [pull]: {
        id: pull,
        repetibuffTypetion: 53,
        buffValue: [
          [0, 0],
          [0, 200],
        ],
      },
    }),
    monsters: tableRows('Monster', {
      50: { idx: 50, radius: 1, scale: 10_000, hitable: 1 },
      [boss]: { idx: boss, attackType: 1, radius: 2, scale: 10_000, hitable: 1 },
    }),
  });
  field.managers.pref!.autoFight = false;
  role = field.addMainRole(5, 5);
  wolf = field.addMonster(30, 6, 5);
  field.run(12);
});
afterEach(closeField);

/**
 * The role is the attacker in every hit. With the default skill the damage is spread over three
 * blows; a test that passes 0 as skillId gets it in one piece.
 */
function hit(
  target: { id: number },
  damage: number,
  isDead = false,
  triggerSkills: number[] = [],
  skillId = triple,
): void {
  const { NORMAL } = DamageType;
  OnHitCmd.create(
    target.id,
    skillId,
    -damage,
    0,
    0,
    -damage,
    0,
    NORMAL,
    role.id,
    isDead,
    triggerSkills,
    false,
  );
}
/**
 * Takes the third argument of each call. vi.mocked only changes the type, so CombatTips.blood has
 * to be a mock already when this runs.
 */
const numbers = (): unknown[] => vi.mocked(CombatTips.blood).mock.calls.map(([, , value]) => value);

describe('A hit', () => {
  it('lands when the blow is seen, counted from the start of the attack', () => {
    wolf.setSkillHitStartTime(triple);
    field.run(3); // the answer of the server takes 100 ms
    hit(wolf, 50);
    // The waits in hitTime add up, so blows fall 200, 400 and 600 ms after the start. Counting the
    // 3 frames already run, health is read at frames 7, 13 and 19, about 233, 433 and 633 ms. The
    // rates 3000, 3000 and 4000 split 50 into 15, 15 and 20.
    const health = [4, 6, 6].map((frames) => {
      field.run(frames);
      return wolf.hp;
    });
    expect([health, numbers()]).toEqual([
      [85, 70, 50],
      [-15, -15, -20],
    ]);
  });

  it('takes no time from an attack that the server never answered', () => {
    wolf.setSkillHitStartTime(triple);
    // Far longer than the 600 ms of the skill. If this wait counted, all three blows would be due
    // as soon as the hit arrives, and health would not still be 100 two frames later.
    field.run(200);
    hit(wolf, 50);
    field.run(2);
    expect(wolf.hp).toBe(100);
  });

  it('that kills takes the rest of the health at once, while the numbers keep their times', () => {
    hit(wolf, 60);
    hit(wolf, 40, true, [], 0);
    // The blow of 40 lands within these frames and empties the health, though the 60 of the first
    // hit are not yet shown. They follow as 18, 18 and 24.
    field.run(3);
    expect([wolf.hp, numbers()]).toEqual([0, [-40]]);
    field.run(20);
    expect(numbers()).toEqual([-40, -18, -18, -24]);
  });
});

describe('The dead', () => {
  it('fall, fade and leave, even when they were frozen', () => {
    wolf.addBuff(new pb.BuffInfo({ idx: 1, buffId: freeze }));
    hit(wolf, 100, true);
    field.run(20);
    expect([wolf.state, wolf.isGrayColor]).toEqual([ActorState.DYING, false]);
    // The run stops as soon as the condition holds and returns the frames it took; reaching the
    // limit means that it never held.
    const frames = field.run(120, () => field.battle.actorTeam.isNoEnemy());
    expect(frames).toBeLessThan(60);
  });

  it.each([
    { rule: 'strike once more if they may', buffs: [], dead: [false, true] },
    { rule: 'are dead at once when they cannot strike', buffs: [stun], dead: [true, true] },
  ])('$rule', ({ buffs, dead }) => {
    const lord = field.addMonster(31, 9, 5, boss);
    field.run(12);
    for (const buffId of buffs) lord.addBuff(new pb.BuffInfo({ idx: 1, buffId }));
    hit(lord, 100, true, [lastStand]);
    field.run(20);
    // The pairs in the table are read at two moments: 20 frames after the hit, and 12 frames
    // later, when the last strike has to be over.
    const after = [lord.died];
    field.run(12);
    expect([...after, lord.died]).toEqual(dead);
  });
});

it('Whoever strikes once more as he dies is gone, too, when the fight ends meanwhile', () => {
  const lord = field.addMonster(31, 9, 5, boss);
  field.run(12);
  hit(lord, 100, true, [lastStand]);
  field.run(20);
  expect(lord.died).toBe(false);
  field.battle.stopAttack();
  expect(field.run(90, () => !field.battle.getBattleActorById(31))).toBeLessThan(90);
});

describe('A monster that is killed', () => {
  const strike = (): unknown => wolf.attack(2, triple, role, 0);
  const fate: Record<string, () => void> = {
    'while it stands': () => {},
    'in the middle of a step': () => void MoveOrStopCmd.create(wolf.id, 2, 10 * 72, 5 * 48, true, false),
    'while it flinches': () => hit(wolf, 1, false, [], 0),
    'while it strikes, stunned': () => {
      strike();
      // The stun has to come after the strike has begun; a wolf stunned beforehand would be a
      // different case.
      wolf.addBuff(new pb.BuffInfo({ idx: 1, buffId: stun }));
    },
    'in the middle of a skill that goes on': () => {
      wolf.addContinueEffect(whirl);
      strike();
    },
    'while it is thrown about': () => {
      wolf.addBuff(new pb.BuffInfo({ idx: 1, buffId: pull, id: wolf.id }));
      const move = MoveOrStopCmd.create(wolf.id, 2, 12 * 72, 5 * 48, true, false);
      move.moveAction = MoveAction.COMPELLED;
    },
  };
  it.each(Object.keys(fate))('%s is gone within three seconds', (name) => {
    fate[name]!();
    // Gives the chosen situation a few frames to take hold before the deadly hit interrupts it.
    field.run(3);
    hit(wolf, 100, true, [lastStand], 0);
    expect(field.run(90, () => field.battle.actorTeam.isNoEnemy())).toBeLessThan(90);
  });
});

it('A skill that the server has ended does not begin afterwards', () => {
  MoveOrStopCmd.create(wolf.id, 2, 7 * 72, 5 * 48, true, false);
  field.run(3);
  AttackCmd.create(wolf, 2, whirl, [role.id], 0, false);
  // The end comes after the command for the skill was created, while the step may still hold it
  // up. The empty cmdList below shows that nothing is left waiting.
  wolf.delContinueEffect(whirl);
  field.run(30);
  expect([wolf.irremovable, wolf.isMoving, wolf.cmdList]).toEqual([false, false, []]);
});

it('Monsters of a kind share their greatest health, but neither health nor shield', () => {
  // The greatest health lies in the MonsterData that both actors share, while each has its own
  // ownHp. Raising the first to 200 therefore leaves the other at 100.
  const other = field.addMonster(31, 9, 5);
  wolf.maxHp = 200;
  wolf.resetHp(150);
  wolf.resetShield(40);
  expect([other.maxHp, other.hp, other.shield]).toEqual([200, 100, 0]);
});
