/*
 * Tries skills on a test field with two skill rows of its own: whom an area hits, when a skill may
 * be used again, which way a leap may take and when effects play. The main role stands at 10,10
 * before each test, and monsters are placed relative to it. Time moves only as a test moves it,
 * through BattleClock.tickTime or field.run.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { SkillData } from '../../core/player/SkillData';
import { BattleClock } from '../../scene/BattleClock';
import { EffectFactory } from '../../scene/effect/EffectFactory';
import type { MainRoleActor } from '../actor/role/MainRoleActor';
import { closeField, openField, type TestField, tableRows } from '../actor/testing';
import { BattleSkill } from './BattleSkill';

const around = 1006;
const leap = 1005;

let field: TestField;
let role: MainRoleActor;

beforeEach(() => {
  field = openField({
    skill: tableRows('Skill', {
      [around]: {
        idx: around,
        skillType: 1,
        targetType: 3,
        rangeType: 3,
        effectRadius: [1],
        aoeMax: 3,
        attackDistance: 6,
        casterEffect: [
          [70, 0],
          [70, 400],
        ],
      },
      [leap]: { idx: leap, skillType: 1, attackDistance: 5 },
    }),
    skillLvs: tableRows('SkillLv', { 1006001: { cd: 1000 } }),
    skillEffects: tableRows('SkillEffect', { 70: { idx: 70 } }),
    // The second is two cells wide.
    monsters: tableRows('Monster', { 50: { idx: 50, radius: 1 }, 51: { idx: 51, radius: 2 } }),
  });
  field.managers.pref!.autoFight = false;
  role = field.addMainRole(10, 10);
});
afterEach(closeField);

const skillOf = (id: number): BattleSkill => BattleSkill.create(SkillData.create(id));

it('An area has room for so many, its target first', () => {
  // They stand at 13,10, 14,10, 13,11, 14,11 and 13,12, all within one cell of the third. With
  // aoeMax 3 the search ends at 30, 31 and 32, and then the target, 32, moves to the front.
  const crowd = [0, 1, 2, 3, 4].map((n) => field.addMonster(30 + n, 13 + (n % 2), 10 + (n >> 1)));
  const skill = skillOf(around);
  const ids = (): number[] => skill.use(role, crowd[2]).map(({ id }) => id);
  expect(ids()).toEqual([32, 30, 31]);
  BattleClock.forceSingle = true;
  expect(ids()).toEqual([32]);
});

it('A skill rests from its use on, to the millisecond', () => {
  const wolf = field.addMonster(30, 11, 10);
  const skill = skillOf(around);
  skill.use(role, wolf);
  // The steps add up: 999 ms after the use the skill still rests, and at 1000, its cd, it is free.
  const usable = [999, 1].map((ms) => {
    BattleClock.tickTime += ms;
    return skill.canUse(role, wolf);
  });
  expect(usable).toEqual([false, true]);
});

it('A leap goes straight over free cells, and wide targets are nearer', () => {
  const skill = skillOf(leap);
  const canLeap = (x: number, y: number, monsterId = 50): boolean => {
    const wolf = field.addMonster(30, x, y, monsterId);
    const answer = skill.canUse(role, wolf);
    // Makes room for the next wolf, which comes with the same id.
    field.battle.onActorRemove(wolf);
    return answer;
  };
  // 13,13 is a pure diagonal, while 13,12 lies on no straight line. 16,10 is six cells away, one
  // more than attackDistance, and only the width of monster 51 makes up for it.
  expect([canLeap(13, 13), canLeap(13, 12), canLeap(16, 10), canLeap(16, 10, 51)]).toEqual([
    true,
    false,
    false,
    true,
  ]);
  // The second cell of the diagonal from 10,10 to 13,13.
  field.map.blocked.add('12,12');
  expect(canLeap(13, 13)).toBe(false);
});

it('The effects of a skill follow the speed of the attack', () => {
  const wolf = field.addMonster(30, 12, 10);
  role.setSkills([SkillData.create(around)]);
  role.attackSpeed = 2000;
  role.attack(2, around, wolf, 0);
  const played = [1, 4, 3].map((frames) => {
    field.run(frames);
    return vi.mocked(EffectFactory.playEffect).mock.calls.length;
  });
  // Counts after 1, 5 and 8 frames in all. The effect with delay 0 plays at once, the one with 400
  // later, at 400 divided by the attack ratio.
  expect(played).toEqual([1, 1, 2]);
});
