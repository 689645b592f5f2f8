/*
 * Shows moving components with sample settings: a clip animation, a rolling bar, three timed
 * sweeps, a colour flash, a swipeable strip and toasts. `onCreate` and `awaken` add or bind them
 * to the boxes and images that the layout names. The swipe gesture reports back to the view, whose
 * page methods share `page`: a move shifts the strip around that page, and a page change or a
 * cancel lets it glide to rest there.
 */
import { type Box, Ease, type ImageBase, type Label, Tween } from '#engine';
import { ClipPlayer } from '../../base/animation/ClipPlayer';
import { ColorFlash } from '../../base/component/ColorFlash';
import { HpRollBar } from '../../base/component/HpRollBar';
import { PageSwipeGesture, type PageSwipeTarget } from '../../base/component/PageSwipeGesture';
import { SweepMask } from '../../base/component/SweepMask';
import { SweepMaskLayer } from '../../base/component/SweepMaskLayer';
import { showToast } from '../../base/component/ToastView';
import { View } from '../../base/View';

const pageCount = 3;
const sweepMs = 8000;

export class GalleryMotion extends View implements PageSwipeTarget {
  declare boxClip: Box;
  declare imgSweep0: ImageBase;
  declare imgSweep1: ImageBase;
  declare imgSweep2: ImageBase;
  declare imgSweep3: ImageBase;
  declare lblSweep: Label;
  declare boxHp: Box;
  declare boxPages: Box;
  declare boxStrip: Box;
  private page = 0;

  protected override onCreate(): void {
    const clip = this.boxClip.addChild(new ClipPlayer());
    clip.clipSource = 'ani.d/lock_under_effect';
    clip.play();
    const hp = this.boxHp.addChild(new HpRollBar());
    hp.time(sweepMs);
    hp.measure(68, 68);
    PageSwipeGesture.create(this, this.boxPages);
    showToast('提示条停留两秒');
  }

  awaken(): void {
    const shown = new SweepMask();
    shown.bindTarget(this.imgSweep0, 44, 44, 64, this.lblSweep);
    const covered = new SweepMaskLayer();
    covered.bindTarget(this.imgSweep1, 44, 44);
    covered.alpha = 0.7;
    const uncovered = new SweepMaskLayer(true);
    uncovered.bindTarget(this.imgSweep2, 44, 44);
    uncovered.alpha = 0.7;
    for (const sweep of [shown, covered, uncovered]) {
      sweep.percent = 0.3;
      sweep.tweenValue(1, sweepMs);
    }
    ColorFlash.create(this.imgSweep3, 1, 0.2, 0.2);
  }

  onGestureMove(offset: number): void {
    // With page 1, a width of 672 and an offset of 50 the strip stands at 50 - 672 = -622.
    this.boxStrip.x = offset - this.page * this.boxPages.width;
  }
  doPageChange(next: boolean): void {
    // The page stays within 0..2: going on from page 2 gives min(2, 3) = 2, so the strip merely
    // glides back. `page` has to change before `cancelGesture`, which derives its target from it.
    this.page = Math.max(0, Math.min(pageCount - 1, this.page + (next ? 1 : -1)));
    this.cancelGesture();
  }
  cancelGesture(): void {
    Tween.to(this.boxStrip, { x: 0 - this.page * this.boxPages.width }, 200, { ease: Ease.sineOut });
  }

  protected onBtnToastClick(): void {
    showToast('又一条');
  }
}
