/*
 * Shows the floor the player stands on and how many floors can be swept, and starts the fight or
 * the sweep from two buttons. The page keeps no numbers of its own: each redraw reads the lost
 * tower manager, first when its data has arrived and then on every reward event.
 */
import { gameConf } from '#data';
import type { Label } from '#engine';
import type { Button } from '../../base/component/Button';
import { View } from '../../base/View';
import { GameEvent } from '../../shell/eventBus';
import { gameGlobal } from '../../shell/gameGlobal';
import { queueMessage } from '../../shell/messages';
import { sweepBadge } from './LostTowerManager';
import type { LostTowerProgressView } from './LostTowerProgressView';

/** Where the player stands in the lost tower. */
export class LostTowerView extends View {
  override _modelEvents = [GameEvent.UPDATE_LOSTTOWER_REWARD];
  declare lblFloor: Label;
  declare lblSweep: Label;
  declare btnChallenge: Button;
  declare btnSweep: Button;
  declare viewProgress: LostTowerProgressView;

  protected override onCreate(): void {
    gameGlobal.manager.badge.on(this.btnSweep, sweepBadge);
    // Stays off until the data is there, since the handler passes curFloor straight to the fight.
    this.btnChallenge.disabled = true;
    const show = (): void => {
      // The page can be closed while the data is still on its way.
      if (!this.destroyed) this.onUpdateLostTowerReward();
    };
    gameGlobal.manager.lostTower.prepareData().then(show, () => {}); // the request has told the player
  }

  onUpdateLostTowerReward(): void {
    const { lostTower } = gameGlobal.manager;
    this.lblFloor.text = lostTower.isFinished ? '已通关' : `第${lostTower.curFloor}层`;
    this.btnChallenge.disabled = lostTower.isFinished;
    this.showSweep();
  }

  private showSweep(): void {
    // With curFloor 30 and a limit of 10 the label reads 20; at floor 6 the difference is -4 and
    // shows as 0.
    const floors = gameGlobal.manager.lostTower.curFloor - Number(gameConf.sweepLayerMaxLimit);
    this.lblSweep.text = String(Math.max(0, floors));
  }

  protected onBtnChallengeClick(): void {
    const { fight, lostTower } = gameGlobal.manager;
    fight.tryEnterLostTowerBattle(lostTower.curFloor);
  }

  protected async onBtnSweepClick(): Promise<void> {
    const { lostTower } = gameGlobal.manager;
    const { sweepNeedFloor } = lostTower;
    if (sweepNeedFloor > 0) {
      queueMessage(`再通关${sweepNeedFloor}层才能扫荡`);
      return;
    }
    await lostTower.reqSweep();
    if (!this.destroyed) this.showSweep();
  }
}
