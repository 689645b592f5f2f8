import type { Label } from '#engine';
import type { AniView } from '../../base/component/AniView';
import { currentBattle } from '../../battle/currentBattle';
import { FightViewDlg } from '../../battle/FightViewDlg';

const bossEvery = 5;

/** The floor of the tower. A boss waits on every fifth. */
export class LadderFightDlg extends FightViewDlg {
  declare lblFlooer: Label;
  declare aniBoss: AniView;

  protected override onCreate(): void {
    const { copyLevel = 0 } = (currentBattle() ?? {}) as { copyLevel?: number };
    this.lblFlooer.text = String(copyLevel);
    this.aniBoss.visible = copyLevel % bossEvery === 0;
    if (this.aniBoss.visible) this.aniBoss.play();
    else this.aniBoss.skin = '';
  }
}
