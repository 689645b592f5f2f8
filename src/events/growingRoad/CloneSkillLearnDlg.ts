import { type Box, Ease, reportError, stage, Tween } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import { eventBus, GameEvent } from '../../shell/eventBus';
import type { GodSkillView } from './GodSkillView';

const firstChapter = 1;
/** The road's button on the home screen, from the lower edge. */
const homeButtonTop = 281;
const homeButtonLeft = 14;
const bookScale = 0.4;
const flyMs = 1300;
const learntMs = 1500;

/** The player has found the book of clones; it flies to where it opens the growing road. */
export class CloneSkillLearnDlg extends BaseDialog {
  declare boxBackground: Box;
  declare viewSkill: GodSkillView;
  declare btnLearn: Button;

  protected override onCreate(): void {
    this.viewSkill.showChapter(firstChapter).catch(reportError);
    this.viewSkill.lblStage.visible = false;
  }

  protected onBtnLearnClick(): void {
    this.btnLearn.visible = this.boxBackground.visible = this.viewSkill.boxNumbers.visible = false;
    const { aniBook } = this.viewSkill;
    const home = this.viewSkill.globalToLocal({ x: 0, y: stage.height - homeButtonTop });
    const place = { x: home.x + homeButtonLeft, y: home.y, scaleX: bookScale, scaleY: bookScale };
    Tween.to(aniBook, place, flyMs, { ease: Ease.strongOut });
    this.timerOnce(learntMs, () => this.close());
  }

  /** Told however the dialog has closed: the home screen waits for it. */
  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    super.destroy(destroyChildren);
    eventBus.event(GameEvent.CLONESKILL_LEARN);
  }
}
