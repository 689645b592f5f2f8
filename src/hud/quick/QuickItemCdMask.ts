import type { DisplayNode } from '#engine';
import type { Button } from '../../base/component/Button';
import { SweepMaskLayer } from '../../base/component/SweepMaskLayer';

const shade = 0.8;

/** Darkens a button and takes its clicks away until its item may be used again. */
export class QuickItemCdMask {
  private readonly sweep = new SweepMaskLayer(true);

  /** `over` is what lies round the button, with all that it shows. */
  constructor(
    private readonly button: Button,
    over: DisplayNode = button,
  ) {
    const { sweep } = this;
    const { width, height } = button;
    sweep.alpha = shade;
    sweep.bindTarget(over, width / 2, height / 2, Math.min(width, height) / 2);
    sweep.maskvisible = false;
  }

  /** Goes on unseen while there is no button. */
  set visible(isVisible: boolean) {
    this.sweep.alpha = isVisible ? shade : 0;
  }

  start(ms: number): void {
    if (!(ms > 0)) return;
    const { sweep, button } = this;
    button.mouseEnabled = false;
    sweep.clearTween();
    sweep.percent = 1;
    sweep.maskvisible = true;
    sweep.tweenValue(0, ms, () => {
      button.mouseEnabled = true;
      sweep.maskvisible = false;
    });
  }

  destroy(): void {
    this.sweep.dispose();
  }
}
