import type { Box, Label } from '#engine';
import type { Button } from '../../base/component/Button';
import { FightViewDlg } from '../../battle/FightViewDlg';
import { battleOfKind } from '../../net/handlers/PushedBattle';
import { gameGlobal } from '../../shell/gameGlobal';

const refreshMs = 1000;

/** The time that is left against somebody whom the player has met on his travels. */
export class CopyTravelFightDlg extends FightViewDlg {
  declare imgVs: Label;
  declare boxMyself: Box;
  declare boxEnemy: Box;
  declare btnMass: Button;
  declare btnClose: Button;
  declare lblDjs: Label;

  constructor(readonly fightUser: unknown) {
    super();
  }

  protected override onCreate(): void {
    this.imgVs.visible = this.boxMyself.visible = this.boxEnemy.visible = this.btnMass.visible = false;
    this.timerLoop(refreshMs, this.showTime);
    this.showTime();
  }

  private showTime(): void {
    const battle = battleOfKind('CopyTravelBattle');
    if (battle) this.lblDjs.text = battle.CD;
  }

  /** Only the siege of a city, which has the same panel, calls others. */
  protected onBtnMassClick(): void {}

  /** The board stands elsewhere: the fight goes on until the player leaves it there. */
  protected override onBtnCloseClick(): void {
    gameGlobal.manager.copyTravel.openCopyTravelPanel();
  }

  override destroy(destroyChildren = true): void {
    for (const screen of [gameGlobal.homeInstance, gameGlobal.fightViewShared])
      if (screen) screen.visible = true;
    super.destroy(destroyChildren);
  }
}
