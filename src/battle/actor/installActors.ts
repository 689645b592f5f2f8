import { Data } from '#data';
import { actorFactories } from '../actorFactories';
import { FollowerData } from './follower/FollowerData';
import { PartnerActor } from './follower/PartnerActor';
import { createMonster } from './monster/createMonster';
import { MainRoleActor } from './role/MainRoleActor';
import { NpcActor } from './role/NpcActor';
import { OtherRoleActor } from './role/OtherRoleActor';

/** Tells the teams of battles how actors are made. */
export function installActors(): void {
  Object.assign(actorFactories, {
    mainRole: (id, role, battle) => new MainRoleActor(id, role, battle),
    otherRole: (id, user, battle) => new OtherRoleActor(id, user, battle),
    monster: createMonster,
    npc: (id, npcId, battle) => {
      const row = Data.getNPC(npcId);
      return row && new NpcActor(id, row, battle);
    },
    partner: (id, owner, data, isMine, battle) =>
      data.config && new PartnerActor(id, new FollowerData(owner, data), isMine, battle),
  } satisfies typeof actorFactories);
}
