/*
 * Fills the shared tables of factories with functions that build each sort of actor and scene
 * thing. Code that creates actors goes through these tables and needs no import of the classes,
 * but this has to run before it asks for one.
 */
import { Data } from '#data';
import { actorFactories, sceneThingFactories } from '../actorFactories';
import { sceneThings } from '../building/sceneThings';
import { DividedActor } from './follower/DividedActor';
import { FollowerData } from './follower/FollowerData';
import { PartnerActor } from './follower/PartnerActor';
import { createMonster } from './monster/createMonster';
import { MainRoleActor } from './role/MainRoleActor';
import { NpcActor } from './role/NpcActor';
import { OtherRoleActor } from './role/OtherRoleActor';
import { RobotRoleActor } from './role/RobotRoleActor';

/** Tells the teams of battles how actors are made. */
export function installActors(): void {
  // The tables are changed in place, so whoever has imported them already sees the entries.
  Object.assign(actorFactories, {
    mainRole: (id, role, battle) => new MainRoleActor(id, role, battle),
    otherRole: (id, user, battle) => new OtherRoleActor(id, user, battle),
    robot: (id, user, battle) => new RobotRoleActor(id, user, battle),
    divided: (id, user, battle) => new DividedActor(id, user, battle),
    monster: createMonster,
    // Without a row there is no actor; partners without a config and unknown monsters are treated
    // alike, so callers must expect an empty result.
    npc: (id, npcId, battle) => {
      const row = Data.getNPC(npcId);
      return row && new NpcActor(id, row, battle);
    },
    partner: (id, owner, data, isMine, battle) =>
      data.config && new PartnerActor(id, new FollowerData(owner, data), isMine, battle),
  } satisfies typeof actorFactories);
  Object.assign(sceneThingFactories, sceneThings);
}
