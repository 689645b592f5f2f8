import { BaseDialog } from '../../base/BaseDialog';
import { isInWorld } from '../../core/link/castleSiege';
import { gameGlobal } from '../../shell/gameGlobal';

/** The siege has begun: will the player go there? */
export class CorvaskStartDlg extends BaseDialog {
  protected onBtnOKClick(): void {
    this.close();
    // From a map one goes without the home screen.
    const isFree = !gameGlobal.curBattle || gameGlobal.homeInstance?.visible;
    if (isInWorld() && isFree) gameGlobal.manager.fight.tryEnterGuildFightBattle();
  }
}
