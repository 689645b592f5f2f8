import { SceneMap } from '../../scene/map/SceneMap';
import type { BattleActor } from '../actor/BattleActor';
import { ActorType } from '../codes';
import { RemoveActorCmd } from '../commands/RemoveActorCmd';
import { ServerBattleScene } from './ServerBattleScene';

/** A battle of the server into which the player's role comes again after each death. */
export abstract class RejoiningScene extends ServerBattleScene {
  private _isAddRole = false;

  override executeAI(): void {
    super.executeAI();
    if (this.isOver) return;
    const { mainActor } = this.actorTeam;
    if (!mainActor || mainActor.died) this._isAddRole = false;
    else if (!this._isAddRole && !this.stopped) this.addMainRoleOver();
  }

  override addMainRoleOver(): void {
    super.addMainRoleOver();
    this._isAddRole = this._isStartAi = this.isSend = true;
    this.actorTeam.mainActor?.startAi();
  }

  playerDead(): void {
    this._isAddRole = false;
  }

  /** The map may have been dragged while the player lay dead. */
  override clear(): void {
    super.clear();
    if (SceneMap.shared) SceneMap.shared.isMove = false;
  }
}

/** Where the fallen lie until they rise again. */
export function leaveCorpse({ id, actorType }: BattleActor): void {
  if (actorType === ActorType.ROLE || actorType === ActorType.MAIN_ROLE)
    RemoveActorCmd.create(id, true, false);
}
