import type { Label } from '#engine';
import type { AniView } from '../../base/component/AniView';
import { FightViewDlg } from '../../battle/FightViewDlg';
import { gameGlobal } from '../../shell/gameGlobal';

const bossEvery = 5;

/** The floor of the tower. A boss waits on every fifth. */
export class LadderFightDlg extends FightViewDlg {
  declare lblFlooer: Label;
  declare aniBoss: AniView;

  protected override onCreate(): void {
    const { copyLevel = 0 } = (gameGlobal.curBattle ?? {}) as { copyLevel?: number };
    this.lblFlooer.text = String(copyLevel);
    this.aniBoss.visible = copyLevel % bossEvery === 0;
    if (this.aniBoss.visible) this.aniBoss.play();
    else this.aniBoss.skin = '';
  }
}
