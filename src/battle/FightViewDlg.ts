import { BaseDialog } from '../base/BaseDialog';
import { BattleEvent, battleEvents } from '../shell/battleEvents';

/** Panel of one kind of fight, over the map. It lives as long as its battle. */
export abstract class FightViewDlg extends BaseDialog {
  constructor() {
    super();
    this.mouseThrough = true;
    this.autoHideBackground = false;
    battleEvents.on(BattleEvent.BATTLE_END, this, this.onBattleEnd);
  }

  protected onBattleEnd(): void {
    this.close();
  }

  override destroy(destroyChildren = true): void {
    battleEvents.offOwner(this);
    super.destroy(destroyChildren);
  }
}
