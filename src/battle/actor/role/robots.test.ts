/*
 * Checks the roles that stand beside the player's own: the labels of another role, a robot with
 * and without control, and the player's clone. Every test gets a new field with the main role at
 * 12,12, and `closeField` ends it. `field.run` lets frames pass, and what the actors did is read
 * from `field.reports` or from mocks.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { pb } from '#pb';
import { SceneUser } from '../../../core/player/SceneUser';
import { ActorState, AddActorKind } from '../../codes';
import { AddActorCmd } from '../../commands/AddActorCmd';
import { DividedActor } from '../follower/DividedActor';
import { closeField, openField, type TestField, tableRows } from '../testing';
import type { MainRoleActor } from './MainRoleActor';
import { OtherRoleActor } from './OtherRoleActor';
import { RobotRoleActor } from './RobotRoleActor';

const strike = 1001;

let field: TestField;
let role: MainRoleActor;

/**
 * Gives a role that can fight: it has full hp and knows `strike`, in the message as well as in its
 * own skill data.
 */
function fighter(userId: number): SceneUser {
  const user = new SceneUser();
  user.updateSceneUser(new pb.SceneUserInfo({ userId, skills: new Map([[strike, 1]]) }));
  Object.assign(user.major, { hp: 100, maxHp: 100 });
  user.major.resetOwnSkillData(new Map([[strike, 1]]));
  return user;
}

beforeEach(() => {
  field = openField({
    gameConf: { initwalk: 900, initattack: 1000, dissection: '10,2', deletHatredTime: 10 },
    skill: tableRows('Skill', { [strike]: { idx: strike, attackDistance: 1 } }),
  });
  // Keeps the player's role from attacking by itself, so that reported attacks come from the actor
  // under test.
  field.managers.pref!.autoFight = false;
  role = field.addMainRole(12, 12);
});
afterEach(closeField);

it('The label of a role follows its guild, and keeps no castle of the former one', () => {
  const other = new OtherRoleActor(41, fighter(8), field.battle);
  const { owner } = other.role!;
  const label = vi.fn();
  Object.assign(other.actorView!, { setGuidName: label });
  // The role holds the castle before it joins guild 3. The change of guild must drop the mark, so
  // the label carries guild and position alone.
  owner.corvask = 1;
  other.changeGuild(new pb.GuildNtfInfo({ id: 3, name: '青云' }), 2);
  expect(label).toHaveBeenLastCalledWith('青云 副会长');
  other.changeGuild(undefined, 0);
  other.updateGuildName(); // the castle changes hands
  expect(label).toHaveBeenLastCalledWith('');
});

it('The realm of another is shown as it is now', () => {
  const other = new OtherRoleActor(41, fighter(8), field.battle);
  field.addActor(other, 14, 12);
  const setHierarchy = vi.fn();
  Object.assign(other.actorView!, { setHierarchy });
  const user = new pb.SceneUserInfo({ userId: 8, hierarchyLayer: 3, hierarchyLvl: 2 });
  // The id is that of the actor already on the field, so the message has to refresh its view.
  AddActorCmd.create(new pb.SceneObjInfo({ objId: 41, objType: 1, hp: 1, user }), AddActorKind.ROLE);
  field.battle.executeCmds();
  expect(setHierarchy).toHaveBeenLastCalledWith(3, 2);
});

describe('A robot', () => {
  let robot: RobotRoleActor;
  beforeEach(() => {
    robot = new RobotRoleActor(40, fighter(900), field.battle);
    Object.assign(robot, { speed: 900, attackSpeed: 1000 });
    robot.resetHp(100);
    field.addActor(robot, 14, 12);
    robot.setControl(false);
    field.run(12);
  });

  it('fights only where this client leads it, also when it is hurt before', () => {
    // `splice` empties the list, so each call counts just the attacks since the call before.
    const used = (): number => field.reports.attacks.splice(0).length;
    field.addMonster(30, 17, 12, 50).teamId = 5;
    // Being hurt must not wake a robot that is led elsewhere, although a monster stands three
    // cells away.
    robot.hurtBy(role, false, true);
    field.run(90);
    expect(used()).toBe(0);
    robot.setControl(true);
    field.run(150);
    expect(used()).toBeGreaterThan(0);
  });

  it('fetches what belongs to it, and leaves what somebody else has taken', () => {
    const reqPickItemForRobot = vi.fn();
    // The position holds x in the upper bits and y in the lower 16: 18 and 12 here. The owner is
    // named by user id 900, not by actor id 40.
    const drop = { id: 91, pos: (18 << 16) + 12, data: { attackerId: 900 } };
    const getDropItemByID = (id: number) => (id === drop.id ? drop : undefined);
    Object.assign(field.managers.drop!, { reqPickItemForRobot, getDropItemByID });
    // The lookup knows no drop 90, which stands for one already taken; no request may go out for
    // it.
    robot.addNeedPickItem(90);
    robot.addNeedPickItem(91);
    robot.setControl(true);
    field.run(200);
    expect(reqPickItemForRobot.mock.calls).toEqual([[91, false, 40]]);
  });
});

describe('The clone of the player', () => {
  let clone: DividedActor;
  beforeEach(() => {
    clone = new DividedActor(50, fighter(7), field.battle);
    clone.isMyDivided = true;
    clone.setMainActor(role);
    clone.resetHp(100);
    field.addActor(clone, 11, 12, 0);
    clone.addPosIdx(clone.getEmptyPosIdx());
    clone.resetState();
    field.run(25);
  });

  it('fights what he fights, unless that is a player', () => {
    const other = new RobotRoleActor(40, fighter(900), field.battle);
    field.addActor(other, 14, 12);
    // The clone must neither take over this target nor strike, as the target is a player.
    role.lockedTarget = other;
    field.run(60);
    expect([clone.lockedTarget, field.reports.attacks]).toEqual([null, []]);
    role.lockedTarget = field.addMonster(30, 15, 13);
    field.run(120);
    expect(field.reports.attacks.length).toBeGreaterThan(0);
  });

  it('comes back with a jump when he has left it far behind', () => {
    // About 16 cells away: four frames are meant to be too few for walking, so that being near
    // again shows the jump.
    role.setPos(28, 12);
    field.run(4);
    expect(clone.getDistance(role)).toBeLessThanOrEqual(3);
    expect(clone.state).toBe(ActorState.IDLE);
  });
});
