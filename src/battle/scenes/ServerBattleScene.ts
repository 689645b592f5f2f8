import type { pb } from '#pb';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import type { BattleActor } from '../actor/BattleActor';
import { ActorType, SceneObjType, TeamMask } from '../codes';
import { BattleScene } from '../scene/BattleScene';
import { decide } from '../scene/SceneCommands';

/**
 * A battle that the server runs: others may be in it, and this client reports its own actors from the first frame. The
 * player may enter as a watcher; he joins as soon as the server puts his role into the scene.
 */
export abstract class ServerBattleScene extends BattleScene {
  override isSend = true;
  override sameModel = true;
  protected readonly sceneObjs: pb.SceneObjInfo[] = [];
  protected _isChangeWatch = false;

  constructor(
    sceneId: number,
    protected _isWatch = false,
  ) {
    super();
    this.sceneId = sceneId;
  }

  override init(): void {
    this.onReady();
    if (this._isWatch) this.showMiddle();
    gameGlobal.manager.fight.reqCopyReady(
      this.sceneId,
      (answer) => this.initSuccess(answer),
      this._isWatch,
      0,
      this.transferId,
      this.paramId,
    );
  }

  /** Who only watches has no role that the view could follow. */
  private showMiddle(): void {
    const { map } = this;
    map?.centerTo(map.mapWidth / 2, map.mapHeight / 2);
  }

  protected initSuccess(_answer: pb.CopyReadyAck): void {
    gameGlobal.manager.show.checkFunctionAlert();
  }

  // ---------------------------------------------------------------- joining and watching

  /** The actors of this client begin when the main role is here; watchers see the others from the first frame. */
  override executeAI(): void {
    if (this.isOver) {
      this.actorTeam.enumAllActors(letFall);
      return;
    }
    const { mainActor } = this.actorTeam;
    if (!this._isStartAi && (this._isWatch || mainActor)) {
      this.addMainRoleOver();
      if (!this._isWatch) return;
    }
    if (!this._isWatch && this._isChangeWatch && mainActor) {
      mainActor.isStartUse = true;
      this._isChangeWatch = false;
    }
    if (this._isStartAi) super.executeAI();
  }

  override addMainRoleOver(): void {
    this._isStartAi = true;
    if (!this._isWatch) this.isSend = true;
    this.actorTeam.changeActorAiStatus(false);
    const { mainActor } = this.actorTeam;
    if (mainActor) {
      mainActor.startAi();
      mainActor.isStartUse = true;
    }
    super.addMainRoleOver();
  }

  override changeWatch(isWatching: boolean, tells = true): void {
    if (isWatching === this._isWatch) return;
    this._isWatch = isWatching;
    const { mainActor } = this.actorTeam;
    if (!isWatching) {
      this._isChangeWatch = true;
    } else if (mainActor) {
      mainActor.stopAi();
      mainActor.isStartUse = false;
    }
    if (tells) battleEvents.event(BattleEvent.CHANGE_WATCH_STATUS, isWatching);
  }

  // ---------------------------------------------------------------- what comes and goes

  override onSceneAddObj(object: pb.SceneObjInfo): void {
    this.sceneObjs.push(object);
    const isOwnRole =
      object.objType === SceneObjType.USER &&
      object.user?.userId === gameGlobal.manager.player.me.userId &&
      !object.user.isStatue;
    battleEvents.event(BattleEvent.BATTLE_ADD_OBJ, isOwnRole);
  }

  override onActorRemove(actor: BattleActor | null, byServer = false): void {
    if (!actor) return;
    super.onActorRemove(actor, byServer);
    this._endBattle(actor, byServer);
  }

  protected _endBattle(_removed: BattleActor, _byServer: boolean): void {}

  // ---------------------------------------------------------------- colours

  _colorAllActor(): void {
    this.actorTeam.enumActors(TeamMask.FIGHTERS, (actor) => {
      actor.isGrayColor = false;
      if (actor.actorView) actor.actorView.visible = true;
    });
  }

  _colorOrGrayTargetActor(actor: BattleActor, isGray: boolean): void {
    actor.isGrayColor = isGray;
  }

  /** Whoever hurts the player is seen in colour. */
  protected colorAttacker(attackerId: number, targetId: number, isDead: boolean): void {
    const attacker = this.getBattleActorById(attackerId);
    const isPlayerHurt = !isDead && this.getBattleActorById(targetId)?.actorType === ActorType.MAIN_ROLE;
    if (isPlayerHurt && attacker && attacker.actorType !== ActorType.BOSS)
      this._colorOrGrayTargetActor(attacker, false);
  }
}

/** The last blow is often seen after the end. */
function letFall(actor: BattleActor): void {
  if (actor.died) decide(actor);
}
