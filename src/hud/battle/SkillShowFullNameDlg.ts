/*
 * Shows a skill's name effect for about 1.1 seconds and closes itself: 500 ms to slide in, 500 ms
 * standing, 100 ms to drop and fade.
 */
import { Data } from '#data';
import { Ease, NodeEvent, stage, Tween } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import { SkinPath } from '../../base/SkinPath';

const line = 140;
const lineBelow = 290;

/** The name of a great skill flies in from the right, and falls away. */
export class SkillShowFullNameDlg extends BaseDialog {
  declare aniBg: AniView;

  constructor(private readonly skillId: number) {
    super();
    this.mouseEnabled = false;
    this.soundOpenOn = false;
    this.autoHideBackground = false;
  }

  protected override onCreate(): void {
    this.aniBg.loopCount = 2;
    this.aniBg.skin = SkinPath.getSkillUIEffect(Data.getSkill(this.skillId)?.uiEffect ?? 0);
    // An offset of half the stage puts the dialog's middle on the right edge, from where the tween
    // brings it to the centre.
    this.centerX = stage.width / 2;
    this.y = line;
    // If the effect cannot be loaded, the dialog closes at once instead of standing there empty.
    this.aniBg.once(NodeEvent.ERROR, this, () => this.close());
    Tween.to<SkillShowFullNameDlg>(this, { centerX: 0 }, 500, {
      ease: Ease.backOut,
      complete: () => this.timerOnce(500, this.leave),
    });
  }

  /** It comes by its own motion. */
  protected override animatingShow(): Promise<void> {
    return Promise.resolve();
  }

  private leave(): void {
    // Falls from 140 to 290 while fading.
    Tween.to<SkillShowFullNameDlg>(this, { y: lineBelow, alpha: 0 }, 100, {
      complete: () => {
        this.aniBg.stop();
        this.close();
      },
    });
  }
}
