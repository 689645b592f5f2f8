import type { pb } from '#pb';
import { BaseDialog } from '../../base/BaseDialog';
import { eventBus, GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { ui } from '../../shell/ui';
import { FightType } from '../codes';
import { loadSceneMonsters } from '../loadSceneMonsters';
import { BattleScene } from '../scene/BattleScene';
import { homeAfterDefeat, rewardsOf, showFailure } from './results';

const lowHealthGuide = 6;
/** Share of the health below which the player is shown how to drink. */
const lowHealth = 0.5;

/** The city: nobody fights there but in single story fights. */
export class MainCityBattle extends BattleScene {
  override fightType = FightType.WORLD;
  override isSend = true;
  /** The main role has begun. */
  private _start = false;
  private _isTriggered = false;
  /** The guide for which the city rests. */
  private potionGuide: object | null = null;

  constructor(sceneId: number) {
    super();
    this.sceneId = sceneId;
  }

  override init(): void {
    this.onReady();
    const open = (): void => {
      this._isStartAi = true;
    };
    gameGlobal.manager.fight.reqCopyReady(this.sceneId, open, false, 0, this.transferId);
  }

  override executeAI(): void {
    const { mainActor } = this.actorTeam;
    if (!this._start && mainActor) {
      this._start = true;
      mainActor.startAi();
      this.addMainRoleOver();
    }
    // However it ends: it may be spoken, point at a button, or give way to another guide.
    if (this.potionGuide && gameGlobal.manager.guide.curRunningGuide !== this.potionGuide) {
      this.potionGuide = null;
      this._isStartAi = true;
    }
    if (!this._isStartAi || this.stopped || this._paused) return;
    if (!this._isTriggered) this.checkDrugGuide();
    super.executeAI();
  }

  /** Players leave each other alone everywhere in the city. */
  override isSafeArea(): boolean {
    return true;
  }

  /** Everybody waits while the guide shows. */
  private checkDrugGuide(): void {
    const { mainActor } = this.actorTeam;
    if (!mainActor || mainActor.hp / mainActor.maxHp >= lowHealth) return;
    if (!ui.isHomeFree) return;
    const { guide } = gameGlobal.manager;
    if (!guide.trigger(lowHealthGuide, [this.sceneId])) return;
    this._isTriggered = true;
    this.potionGuide = guide.curRunningGuide;
    this._isStartAi = !this.potionGuide;
  }

  override loadMonstersData(): Promise<unknown> {
    return loadSceneMonsters(this.sceneId);
  }

  /** End of a story fight. The scene goes on, and so do the reports. */
  openFightResult(message: pb.PersonalCopyFightEndNtf): void {
    this.stopActors();
    void this._showResultView(message);
    this.fightActor?.stopAi();
  }

  private async _showResultView({ result, awards }: pb.PersonalCopyFightEndNtf): Promise<void> {
    if (!result) {
      showFailure(this, { btns: [homeAfterDefeat()] });
      return;
    }
    const { show } = gameGlobal.manager;
    const dialog = await show.popReceiveRewardsDlg(rewardsOf(awards), { btns: [{ label: '确定' }] });
    dialog?.once(BaseDialog.CLOSE, this, () => eventBus.event(GameEvent.DO_TASK, false));
  }
}
