/*
 * Shows the floor of the current tower battle and plays the boss animation on floors that five
 * divides.
 */
import type { Label } from '#engine';
import type { AniView } from '../../base/component/AniView';
import { FightViewDlg } from '../../battle/FightViewDlg';
import { battleOfKind } from '../../net/handlers/PushedBattle';

const bossEvery = 5;

/** The floor of the tower. A boss waits on every fifth. */
export class LadderFightDlg extends FightViewDlg {
  declare lblFlooer: Label;
  declare aniBoss: AniView;

  protected override onCreate(): void {
    const copyLevel = battleOfKind('CellarCopyBattle')?.copyLevel ?? 0;
    this.lblFlooer.text = String(copyLevel);
    // Floor 10 leaves no remainder and shows the boss; floor 12 leaves 2 and does not.
    this.aniBoss.visible = copyLevel % bossEvery === 0;
    if (this.aniBoss.visible) this.aniBoss.play();
    else this.aniBoss.skin = '';
  }
}
