import type { pb } from '#pb';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import type { BattleActor } from '../actor/BattleActor';
import { ActorType, SceneObjType } from '../codes';
import { BattleScene } from '../scene/BattleScene';

/** A copy of the player's own: the client says when its actors begin, and reports nothing before. */
export abstract class CopyScene extends BattleScene {
  /** The main role has come and was seen to. */
  protected _isAddRole = false;

  constructor(
    sceneId: number,
    readonly copyId = 0,
  ) {
    super();
    this.sceneId = sceneId;
  }

  override init(): void {
    this._isStartAi = this._isAddRole = false;
    const { fight } = gameGlobal.manager;
    this.onReady(() =>
      fight.reqCopyReady(this.sceneId, () => this.onCopyReady(), false, this.readyLine, 0, this.readyId),
    );
  }

  protected get readyLine(): number {
    return 0;
  }
  protected get readyId(): number {
    return this.copyId;
  }

  protected onCopyReady(): void {
    this.startAi();
  }

  override startAi(): void {
    gameGlobal.manager.fight.reqCopyStartAI();
    this.actorTeam.changeActorAiStatus(false);
    this._isStartAi = this.isSend = true;
    super.startAi();
  }

  override executeAI(): void {
    if (!this._isAddRole && this.actorTeam.mainActor) this.addMainRoleOver();
    if (this._isStartAi) super.executeAI();
  }

  override addMainRoleOver(): void {
    this._isAddRole = true;
    this.actorTeam.mainActor?.startAi();
    super.addMainRoleOver();
  }
}

/** What the panels over the battle hear of a boss that comes. */
export function tellBoss(actor: BattleActor): void {
  if (actor.actorType === ActorType.BOSS) battleEvents.event(BattleEvent.FIGHT_HP_TARGET, actor);
}

/** What they hear of a monster, before it has a figure. */
export function tellMonster({ objType, monster, hp, hpMax, teamId }: pb.SceneObjInfo): void {
  if (objType === SceneObjType.MONSTER)
    battleEvents.event(BattleEvent.ADD_MONSTER, [monster?.idx ?? 0, hp, hpMax, teamId]);
}

/** The health of monsters, which the panels show. */
export function tellMonsterHp(actor: BattleActor): void {
  const isMonster = actor.actorType === ActorType.MONSTER || actor.actorType === ActorType.BOSS;
  if (isMonster) battleEvents.event(BattleEvent.UPDATE_ACTOR_HP, actor);
}
