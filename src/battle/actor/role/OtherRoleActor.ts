/*
 * Shows another player from a pooled record, filling body, weapon and wings from its major part
 * before the actor is shown.
 */
import type { SceneUser } from '../../../core/player/SceneUser';
import { towardsViewer } from '../../../shell/directionIndex8';
import { ObjectPool } from '../../../shell/ObjectPool';
import { ActorType, SceneType } from '../../codes';
import type { BattleScene } from '../../scene/BattleScene';
import { RoleActor } from './RoleActor';

/** Another player. The record of him is borrowed and goes back with the actor. */
export class OtherRoleActor extends RoleActor {
  readonly serverId: number;

  constructor(
    id: number,
    readonly player: SceneUser,
    battle: BattleScene,
  ) {
    super(id, player.major, battle, ActorType.ROLE);
    const { major } = player;
    this.serverId = player.serverId;
    this.setRoleActorProp(major);
    this.dir = towardsViewer;
    this.bodyId = major.bodyId ?? 0;
    this.weaponId = major.weaponId ?? 0;
    this.initWings(major.wingId);
    if (battle.sceneCfg?.type === SceneType.PEACEFUL_FIELD) this.actorView?.setHpVisible(false);
    this.show();
  }

  override clear(): void {
    super.clear();
    // Last, after super.clear: once returned, the record may be handed out for somebody else, so
    // this actor must not read it any more.
    ObjectPool.put(this.player);
  }
}
