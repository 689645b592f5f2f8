/*
 * Runs the robbery of a cart, which is a monster looked up from the escort's configuration. The
 * player enters as a watcher, yet the AI is held back until the main role exists. The end message
 * leads through a reward or failure view back to the escort dialog, and a notice from the server
 * takes a separate, shorter way there.
 */
import { Data } from '#data';
import type { pb } from '#pb';
import { BattleEvent, battleEvents } from '../../shell/battleEvents';
import { gameGlobal } from '../../shell/gameGlobal';
import type { BattleActor } from '../actor/BattleActor';
import { ActorType, FightType } from '../codes';
import { leaveTo, openIfBuilt, rewardsOf, showFailure, showRewardThen } from './results';
import { ServerBattleScene } from './ServerBattleScene';

const homeSeconds = 5;
const home = { timer: homeSeconds, desc: '秒后自动回城' };

/** The player robs the cart of another. */
export class EscortBattle extends ServerBattleScene {
  override fightType = FightType.ESCORT;
  /** The cart. */
  readonly monsterId: number;
  private _isAddRole = false;

  constructor(sceneId: number, escortId: number) {
    super(sceneId, true);
    // An escort without configuration gives 0, and then the cart is sought under that id.
    this.monsterId = Data.getEscortFightConf(escortId)?.monsterId ?? 0;
  }

  override loadMonstersData(): Promise<unknown> {
    return Data.getMonsterAsync(this.monsterId);
  }

  protected override initSuccess(answer: pb.CopyReadyAck): void {
    super.initSuccess(answer);
    if (this.map) this.map.isClick = true;
  }

  /** Although he enters as a watcher, nothing begins without the player's role. */
  override executeAI(): void {
    if (!this._isAddRole && !this.actorTeam.mainActor) return;
    if (!this._isAddRole) {
      // Set before the call, so that addMainRoleOver runs once although executeAI is called
      // repeatedly.
      this._isAddRole = true;
      this.addMainRoleOver();
    }
    super.executeAI();
  }

  override onAddActor(actor: BattleActor): void {
    super.onAddActor(actor);
    // Both the type and the id must match, so another boss in the scene does not become the target
    // of the health panel.
    if (actor.actorType === ActorType.BOSS && actor.configId === this.monsterId)
      battleEvents.event(BattleEvent.FIGHT_HP_TARGET, actor);
  }

  openFightResult({ result, goodsChanges }: pb.EscortFightEndNtf): void {
    this.stopAttack();
    if (result === 1) {
      const btns = [{ label: '确定', ...home }];
      showRewardThen(this, rewardsOf(goodsChanges?.showItems ?? []), () => this.leave(), { btns });
    } else {
      showFailure(this, { btns: [{ label: '回城', hide: true, ...home }], clickClose: true }, () =>
        this.leave(),
      );
    }
  }

  private leave(): void {
    // The dialog is opened from the callback of leaveTo, not before the scene is left.
    leaveTo(this, () => void openIfBuilt('EscortDlg'));
  }

  /** The server has stopped the scene already. */
  override onNotifyLeaveFightNtf(): void {
    // The dialog follows only if the exit reports a next scene.
    gameGlobal.manager.fight.exitCurrentBattle((next) => next && void openIfBuilt('EscortDlg'));
  }
}
