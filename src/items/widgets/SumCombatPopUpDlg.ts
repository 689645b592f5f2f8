/*
 * Plays a timed banner in which a fading label runs from one number up to another while the gain
 * rises beside it. The constructor fixes both numbers, onCreate fills the labels and asks the room
 * for a place, and wish and settle exchange that place as a rectangle. animatingShow then
 * schedules every step at once on one clock, and its promise ends the show.
 */
import { type Box, Ease, type Label, type Rectangle, stage, Tween } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { AniView } from '../../base/component/AniView';
import { type Guest, GuestRank, type Wish } from '../../base/ScreenRoom';
import { formatBigNumber } from '../../shell/text/numberTexts';
import { ui } from '../../shell/ui';

/**
 * The last fade starts at 1840 and takes 160, so it ends exactly here; change both together.
 */
const endMs = 2000;
/** As far above the lower edge as the lines of properties, which it follows. */
const fromBottom = 480;
/** Of what is drawn; the burst behind it may reach further. */
const size = { width: 560, height: 76 };

/** Counts the player's power up from the old value to the new one, and is gone. */
export class SumCombatPopUpDlg extends BaseDialog implements Guest {
  readonly rank = GuestRank.lines;
  readonly patienceMs = 0;
  declare lblCombat: Label;
  declare boxOld: Box;
  declare lblCombatAdd: Label;
  declare aniEffect: AniView;

  private readonly combat: number;
  private readonly oldCombat: number;
  private _shownCombat = 0;

  constructor(
    combat = 0,
    oldCombat = 0,
    private readonly offsetY = stage.height / 2 - fromBottom,
  ) {
    super();
    this.combat = Math.floor(combat);
    this.oldCombat = Math.floor(oldCombat);
  }

  get shownCombat(): number {
    return this._shownCombat;
  }
  /**
   * An accessor so that a tween can drive it: the stored value keeps its fraction, the label gets
   * whole numbers.
   */
  set shownCombat(value: number) {
    this._shownCombat = value;
    this.lblCombat.text = String(Math.floor(value));
  }

  protected override onCreate(): void {
    const { boxOld, lblCombatAdd } = this;
    this.lblCombat.setFont('img_zhanliziti');
    lblCombatAdd.setFont('img_zhanlizengjia');
    this.centerX = 0;
    ui.room.invite(this);
    this.mouseEnabled = false;
    this.shownCombat = this.combat;
    lblCombatAdd.text = `+${formatBigNumber(this.combat - this.oldCombat)}`;
    // Puts the gain 20 to the right of the box: (560 + 320) / 2 - 40 + 20 = 420, where the box
    // ends at 400.
    lblCombatAdd.x = (this.width + boxOld.width) / 2 + (boxOld.centerX ?? 0) + 20;
    boxOld.alpha = lblCombatAdd.alpha = 0;
  }

  /**
   * On a stage 1280 high offsetY is 160 and y is 602 + 160 = 762, so the middle lies at 800, which
   * is 480 above the lower edge.
   */
  wish(): Wish {
    const x = (stage.width - size.width) / 2;
    const place = { x, y: (stage.height - size.height) / 2 + this.offsetY, ...size };
    // Lower down are the skills.
    return { place, within: { x, y: 0, width: size.width, height: place.y + size.height } };
  }

  settle(place: Rectangle | null): void {
    // Turns the top edge back into an offset from the middle, the reverse of wish: 762 + (76 -
    // 1280) / 2 = 160.
    if (place) this.centerY = place.y + (size.height - stage.height) / 2;
  }

  protected override animatingShow(): Promise<void> {
    const { boxOld, lblCombat, lblCombatAdd } = this;
    const { y } = lblCombatAdd;
    const at = <T extends object>(
      delayMs: number,
      target: T,
      values: Partial<T>,
      durationMs: number,
      ease = Ease.linear,
    ): void => void Tween.to<T>(target, values, durationMs, { delayMs, ease });

    this.alpha = lblCombat.alpha = 0;
    this.shownCombat = this.oldCombat;
    at<SumCombatPopUpDlg>(0, this, { alpha: 1 }, 160);
    at<Box>(160, boxOld, { alpha: 1 }, 160);
    this.timerOnce(320, this.playEffect);
    at<Label>(580, lblCombat, { alpha: 1 }, 260);
    at<SumCombatPopUpDlg>(840, this, { shownCombat: this.combat }, 800, Ease.sineOut);
    // The resting y was read before this shift; the label rises from 20 below it, then leaves to
    // 20 above.
    lblCombatAdd.y = y + 20;
    at<Label>(840, lblCombatAdd, { alpha: 1 }, 60);
    at<Label>(940, lblCombatAdd, { y }, 300, Ease.backOut);
    at<Label>(1240, lblCombatAdd, { y: y - 20 }, 300, Ease.backIn);
    at<Label>(1240, lblCombatAdd, { alpha: 0 }, 350);
    at<SumCombatPopUpDlg>(1840, this, { alpha: 0 }, 160);
    return new Promise((resolve) => this.timerOnce(endMs, resolve));
  }

  protected override onOpened(): void {
    this.close();
  }

  private playEffect(): void {
    this.aniEffect.play();
  }
}
