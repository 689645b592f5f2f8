import { pb } from '#pb';
import type { MessageInit } from '../../../src/net/messageClasses';
import type { Point } from '../../maps/plan';
import { cloneSkill } from '../../tables/content/skills';
import { combatOf } from '../../tables/curves';
import { findRow } from '../../tables/lookup';
import { displayAt, rolePropertiesOf } from '../core/hero';
import { fixedName } from '../core/names';
import { partnerOf } from '../growth/partnerRecord';
import { knownSkills } from '../growth/skills';
import { type Player, portraitOf } from '../player';
import { RobotActor, strengths } from '../scene/actors';
import type { Scene } from '../scene/Scene';

const firstRobotId = 900_001;
const usualSkills = new Map([
  [1001, 1],
  [1002, 1],
  [1003, 1],
]);
/** A robot has the level's own strength and half of what equipment would add. */
const usualStrength = 1.6;

export interface Opponent {
  id: number;
  name: string;
  sex: number;
  lvl: number;
  combat: number;
  /** The double of a player has his looks and strength. */
  display?: MessageInit<pb.DisplayNtf>;
  /** Without them he is an ordinary one of his level. */
  properties?: ReadonlyMap<number, number>;
  skills?: Map<number, number>;
  /** Without one it fights for itself. */
  teamId?: number;
  badge?: Pick<MessageInit<pb.SceneUserInfo>, 'guildId' | 'guildName' | 'guildPosition'>;
}

/** A role that nobody plays, always the same one for the same number. */
export function opponent({ level: lvl }: { level: number }, number: number, strength?: number): Opponent {
  const sex = number % 2;
  const properties = propertiesAt(lvl, strength);
  const combat = combatOf(Object.fromEntries(properties));
  return { id: firstRobotId + number, name: fixedName(number, sex), sex, lvl, combat, properties };
}

/** The double of a player comes without shadows and his general, but with the strength of both and what he has learnt. */
export function doubleOf(player: Player): Required<Pick<Opponent, 'properties' | 'skills'>> {
  const { isActivate, props } = partnerOf(player);
  const properties = rolePropertiesOf(player);
  if (isActivate)
    for (const id of strengths) properties.set(id, (properties.get(id) ?? 0) + (props[id] ?? 0));
  const { [cloneSkill]: _, ...known } = knownSkills(player);
  const skills = new Map(Object.entries(known).map(([id, level]) => [Number(id), level]));
  return { properties, skills };
}

const propertiesAt = (level: number, strength = usualStrength): ReadonlyMap<number, number> =>
  new Map(
    Object.entries(findRow('lvls', level)!.properties!).map(([id, amount]) => [
      Number(id),
      Math.round(amount * strength),
    ]),
  );

/** Puts a robot on the stage and lets the player's client lead it. */
export function addRobot(
  scene: Scene,
  {
    id,
    name,
    sex,
    lvl,
    combat,
    display = displayAt(lvl, name, sex),
    properties = propertiesAt(lvl),
    skills = usualSkills,
    teamId,
    badge,
  }: Opponent,
  at: Point,
  leader: Player,
): RobotActor {
  const user = { ...badge, userId: id, name, sex, lvl, combat, display, skills, avatar: portraitOf(sex) };
  const robot = new RobotActor(scene.newObjId(), at, user, properties, leader);
  robot.teamId = teamId ?? robot.teamId;
  scene.add(robot);
  leader.push(new pb.ChangeControlNtf({ objId: robot.objId, isCrontrol: 1 }));
  return robot;
}
