import type { pb } from '#pb';
import type { BattleActor } from '../actor/BattleActor';
import { FightType } from '../codes';
import { loadSceneMonsters } from '../loadSceneMonsters';
import { CopyScene, tellBoss, tellMonster, tellMonsterHp } from './CopyScene';
import { homeAfterDefeat, leaveTo, showFailure, showRewardThen } from './results';

/** A copy for several players, on a line of its own. */
export class MultiCopyBattle extends CopyScene {
  override fightType = FightType.MULTI_COPY;
  protected override readonly tellsDeaths = true;

  protected override get readyLine(): number {
    return this.paramId;
  }
  protected override get readyId(): number {
    return 0;
  }

  override loadMonstersData(): Promise<unknown> {
    return loadSceneMonsters(this.sceneId);
  }

  /** Nobody is told of the role here: it joins a fight that others have begun. */
  override addMainRoleOver(): void {
    this._isAddRole = true;
    this.actorTeam.mainActor?.startAi();
  }

  override canShowTargetHp(): boolean {
    return true;
  }
  override updateActorHp(actor: BattleActor): void {
    tellMonsterHp(actor);
  }

  override onAddActor(actor: BattleActor): void {
    super.onAddActor(actor);
    tellBoss(actor);
  }
  override _addSceneObj(object: pb.SceneObjInfo): void {
    super._addSceneObj(object);
    tellMonster(object);
  }

  /** The time for which the copy is open is kept by the manager. */
  updateStartTime(_message: pb.MultiplayerCopyStartTimeNtf): void {}

  openFightResult({ result, goodsChanges }: pb.MultiplayerCopyFightEndNtf): void {
    this.stopAttack();
    this.stopMusic();
    if (result === 1) {
      showRewardThen(this, goodsChanges, () => leaveTo(this));
    } else {
      showFailure(this, { btns: [homeAfterDefeat()] });
    }
  }
}
