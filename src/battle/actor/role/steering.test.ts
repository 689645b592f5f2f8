/*
 * Checks who decides what the main role does when several wishes compete, and how it behaves under
 * the stick, in fights and after death. The role stands at 10,10 with monster 30 four cells to the
 * right and monster 31 ten cells below, so the id that is struck tells which wish has won. Orders
 * are small functions that a test calls before `watch` runs the frames and puts the outcome into
 * words. Each test starts with the AI already on.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { pb } from '#pb';
import { netService } from '../../../net/netService';
import { BattleClock } from '../../../scene/BattleClock';
import { battleEvents } from '../../../shell/battleEvents';
import { eventBus } from '../../../shell/eventBus';
import { ActorState } from '../../codes';
import { FightManager } from '../../FightManager';
import { BuffType } from '../buff/BuffType';
import type { MonsterActor } from '../monster/MonsterActor';
import { closeField, openField, type TestField, tableRows } from '../testing';
import type { MainRoleActor } from './MainRoleActor';

const common = 1001;
const selfSkill = 1007;
const taunt = 3;
const stun = 4;
const bossId = 52;
/**
 * An index of directions; 0, as in `pushUp`, goes up, toward smaller y.
 */
const LEFT = 6;

let field: TestField;
let role: MainRoleActor;
let near: MonsterActor;
let far: MonsterActor;
/**
 * Stands for the drops on the ground; the first entry is what the role is offered next.
 */
let drops: { pos: number; objs: { id: number }[] }[];
const picked: string[] = [];

beforeEach(() => {
  field = openField({
    skill: tableRows('Skill', {
      [common]: { idx: common, attackDistance: 1, maxLinkNum: 3 },
      [selfSkill]: { idx: selfSkill, skillType: 1, targetType: 1 },
    }),
    skillLvs: tableRows('SkillLv', { 1001001: { cd: 700 }, 1007001: { cd: 5000 } }),
    buffs: tableRows('Buff', {
      [taunt]: { id: taunt, repetibuffTypetion: 11 },
      [stun]: { id: stun, repetibuffTypetion: BuffType.STUN },
    }),
    monsters: tableRows('Monster', {
      50: { idx: 50, speed: 900, radius: 1, scale: 10_000, hitable: 1 },
      [bossId]: { idx: bossId, speed: 900, radius: 2, scale: 10_000, hitable: 1, attackType: 1 },
    }),
  });
  drops = [];
  picked.length = 0;
  Object.assign(field.managers.drop!, {
    getFirstPick: () => drops[0],
    getDropItemByID: (id: number) => drops.find(({ objs }) => objs[0]!.id === id),
    // Takes the drop away and notes its cell. For 11,8 the key is (11 << 16) + 8 = 720904.
    // `splice` returns an array, which is truthy even when empty, so the text after `&&` is what
    // gets noted.
    reqPickItem(x: number, y: number) {
      const place = drops.findIndex(({ pos }) => pos === (x << 16) + y);
      if (place >= 0) picked.push(drops.splice(place, 1) && `${x},${y}`);
    },
  });
  const { major } = (field.managers.player as unknown as { me: { major: MainRoleActor['role'] } }).me;
  // Learnt before the role is added, so that it enters the field with a skill to strike with.
  major!.addSkill(common);
  role = field.addMainRole(10, 10);
  near = field.addMonster(30, 14, 10);
  far = field.addMonster(31, 10, 20);
  // Hands control over and starts the AI; tests that want it passive call `manual` as well.
  role.changeFight(true);
});
afterEach(closeField);

const dropAt = (x: number, y: number): void => {
  drops.push({ pos: (x << 16) + y, objs: [{ id: 90 + drops.length }] });
};
const drop = (): void => dropAt(11, 8);
/**
 * The buff names the far monster as its source, so `findEnemy` has to answer with it although the
 * other is nearer.
 */
const taunting = (): void => role.addBuff(new pb.BuffInfo({ idx: 1, buffId: taunt, id: far.id }));
const tapFriend = (): void => {
  // On the role's own team the tapped monster is a friend, and the tap must not begin an attack.
  near.teamId = role.teamId;
  field.battle.mapActorClick(near);
};
const tapCell = (): void => role.moveToMapFlag(4, 10);
const pushUp = (): void => role.startUseControl(0);
const huntFar = (): void => {
  role.killMonsterId = 50;
  // The near monster becomes another kind, so that the hunt for kind 50 has to pass it by.
  near.configId = 51;
};
const killNear = (): void => {
  // Makes the victim the current target first, so the kill leaves the role in need of a new one.
  role.lockedTarget = near;
  field.battle.kill(role, near);
};
const manual = (): void => {
  field.managers.pref!.autoFight = false;
};

/** Whom it attacks first, or where it is after so many frames. */
function watch(frames = 100): string {
  // Stops at the first attack or pick-up; without either, all frames run and the position tells
  // the result.
  field.run(frames, () => field.reports.attacks.length + picked.length > 0);
  const [attack] = field.reports.attacks;
  // An attack is reported before a pick-up if both have happened.
  if (attack) return `strikes ${attack.targets[0]}`;
  return picked.length ? `picks up ${picked[0]}` : `stands at ${role.x},${role.y}`;
}

describe('Who steers the main role:', () => {
  // Takes a function instead of a monster: the rows are built while tests are collected, before
  // `beforeEach` has filled `near` and `far`.
  const strike = (monster: () => MonsterActor) => () => role.tryToAttack(monster());
  const farOne = (): MonsterActor => far;
  // Each rule sets a stronger wish against a weaker one. The orders are given from left to right,
  // and the outcome is the text that `watch` returns.
  const rows: { rule: string; orders: (() => unknown)[]; outcome: string; frames?: number }[] = [
    { rule: 'itself, toward the nearest enemy', orders: [], outcome: 'strikes 30' },
    { rule: 'nobody, when it is not to fight by itself', orders: [manual], outcome: 'stands at 10,10' },
    {
      rule: 'nobody, when he has only tapped a friend',
      orders: [manual, tapFriend],
      outcome: 'stands at 10,10',
    },
    { rule: 'a hunt, before what is nearer', orders: [huntFar], outcome: 'strikes 31' },
    { rule: 'a hunt, also after a kill', orders: [huntFar, killNear], outcome: 'strikes 31' },
    { rule: 'a drop, before enemies', orders: [drop], outcome: 'picks up 11,8' },
    { rule: 'a tapped enemy, before drops', orders: [drop, strike(farOne)], outcome: 'strikes 31' },
    { rule: 'a tapped enemy, even so', orders: [manual, strike(farOne)], outcome: 'strikes 31' },
    { rule: 'a tapped cell, before enemies', orders: [tapCell], outcome: 'stands at 4,10', frames: 40 },
    { rule: 'the stick, before a tapped cell', orders: [tapCell, pushUp], outcome: 'stands at 10,0' },
    { rule: 'a taunt, before the stick', orders: [pushUp, taunting], outcome: 'strikes 31' },
  ];
  it.each(rows)('$rule', ({ orders, outcome, frames }) => {
    // Runs after `beforeEach`, so the orders find the new field and role.
    for (const order of orders) order();
    expect(watch(frames)).toBe(outcome);
  });
});

describe('Under the stick the role', () => {
  it('walks on along a wall that opens, after an attack, and fights again when it is let go', () => {
    // The wall is the next cell to the left: the role turns that way but stays at x 10.
    field.map.blocked.add('9,10');
    role.startUseControl(LEFT);
    field.run(10);
    expect([role.x, role.dir]).toEqual([10, LEFT]);
    // The stick is not pushed again; the walk must begin by itself once the way is open.
    field.map.blocked.clear();
    field.run(20);
    expect(role.x).toBeLessThan(10);
    role.attack(LEFT, common, null, 0);
    // Leaves the attack time to end, so that the smaller x afterwards comes from walking on.
    field.run(30);
    const { x } = role;
    field.run(24);
    expect(role.x).toBeLessThan(x);
    role.stopUseControl();
    // Which enemy it strikes does not matter here, only that the AI has taken over again.
    expect(watch(200)).toMatch('strikes');
  });

  it('goes as soon as a stun is over', () => {
    role.addBuff(new pb.BuffInfo({ idx: 1, buffId: stun }));
    role.startUseControl(LEFT);
    field.run(20);
    expect(role.x).toBe(10);
    // The push made during the stun must still count, since no new one follows.
    role.delBuff(1);
    field.run(30);
    expect(role.x).toBeLessThan(10);
  });
});

describe('The role', () => {
  it.each([
    ['within him', 0],
    ['behind him', -1],
    ['before him', 2],
  ])('fights a boss from the side, also when it stands %s', (_, rows) => {
    // Rows 0, -1 and 2 put the boss at y 10, 11 and 8, always in the role's column.
    const boss = field.addMonster(32, 10, 10 - rows, bossId);
    role.tryToAttack(boss);
    expect(watch()).toBe('strikes 32');
    // Wherever it began, the role must end in the boss's row, two cells to the left or right.
    expect([Math.abs(role.x - boss.x), Math.abs(role.y - boss.y)]).toEqual([2, 0]);
  });

  it('uses the skill that the player has touched, without a target if it needs none', () => {
    manual();
    role.useSkillByHandler(selfSkill);
    field.run(20, () => field.reports.attacks.length > 0);
    expect(field.reports.attacks).toEqual([{ skillId: selfSkill, targets: [role.id] }]);
    // The skill still rests, so nothing is struck; the touch must be forgotten too, or it would
    // fire later unasked.
    role.useSkillByHandler(selfSkill);
    field.run(40);
    expect([field.reports.attacks.length, role._touchSkillId]).toEqual([1, 0]);
  });

  it('gives back what its runes have lent it', () => {
    const fight = new FightManager();
    fight.onMainRoleAddSkill(selfSkill);
    // The common skill and the one that is lent.
    expect(role.skills).toHaveLength(2);
    fight.onMainRoleRemoveSkill(selfSkill);
    expect(role.skills.map(({ skillId }) => skillId)).toEqual([common]);
    // Takes the manager's listeners off both buses, so that events of later tests do not reach it.
    for (const bus of [eventBus, battleEvents]) bus.offOwner(fight);
  });

  it('leaves a drop that it cannot reach, and fights meanwhile', () => {
    // These are the three neighbours of the corner 0,0, so no way leads to the drop.
    for (const cell of ['1,0', '1,1', '0,1']) field.map.blocked.add(cell);
    dropAt(0, 0);
    expect(watch(200)).toBe('strikes 30');
  });

  it('turns on a player who has hurt it, after a moment, and forgets him in time', () => {
    const player = field.addMonster(40, 10, 12);
    // Lets the monster pass for a player, since the role strikes back at players here.
    Object.assign(player, { actorType: 3 });
    role.otherHurtMe(player);
    expect(role.tryBeatBack()).toBeNull();
    // The clock is moved by hand. He is ignored at once, answered after 1500, and forgotten at
    // 10500 in all.
    BattleClock.tickTime += 1500;
    expect(role.tryBeatBack()).toBe(player);
    BattleClock.tickTime += 9000;
    expect(role.tryBeatBack()).toBeNull();
  });

  it('asks once a second at most for a jump that is refused', async () => {
    const ask = vi.spyOn(netService, 'sendAndWait').mockRejectedValue('refused');
    // The second try comes while the first request is still unanswered.
    expect([role.tryRandomJump(), role.tryRandomJump()]).toEqual([true, false]);
    // Two turns of the microtask queue let the refusal reach the role; the wait must go on after
    // it.
    await Promise.resolve();
    await Promise.resolve();
    expect(role.tryRandomJump()).toBe(false);
    field.run(31);
    // The elements are evaluated in order, so the count already includes the request just made.
    expect([role.tryRandomJump(), ask.mock.calls.length]).toEqual([true, 2]);
  });

  it('lies where it fell until it is revived, and then can do everything again', () => {
    field.run(5);
    // Effect and disabling are left over from before the death; the revival has to undo what they
    // would hinder.
    role.addContinueEffect(common);
    role.setIsDisable(true);
    role.died = true;
    field.run(15);
    // An order of the moment before.
    role.stopMove();
    // Must have no effect on a dead role, or it would leave `DYING`.
    role.startAi();
    field.run(1);
    expect([role.state, role.motion]).toEqual([ActorState.DYING, 18]);
    role.revive();
    field.run(60);
    // It is the team's main actor again and fully visible, and below it fights by itself without a
    // new order.
    expect([field.battle.actorTeam.mainActor, role.actorView!.alpha]).toEqual([role, 1]);
    expect(watch()).toBe('strikes 30');
  });
});
