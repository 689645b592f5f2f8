import type { ImageBase } from '#engine';
import { BaseDialog } from '../base/BaseDialog';
import { gameGlobal } from '../shell/gameGlobal';

/** The battle under all other screens. */
export class FightView extends BaseDialog {
  declare imgScene: ImageBase;

  constructor() {
    super();
    this.autoHideBackground = false;
    this.soundOpenOn = false;
    gameGlobal.fightViewShared = this;
  }
}
