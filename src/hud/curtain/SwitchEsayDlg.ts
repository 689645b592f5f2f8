/*
 * Covers a change of scene with one growing shape, and offers the same `setLoadingProgress` and
 * `showOpen` as `SwitchDlg`, whose closing event it raises as well.
 */
import { type ImageBase, stage, Tween, timers } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { SwitchDlg } from './SwitchDlg';

/** A shape that grows over one scene and shrinks on the next. */
export class SwitchEsayDlg extends BaseDialog {
  declare switch: ImageBase;
  readonly _outTime = 500;
  readonly _overTime = 300;

  constructor(
    readonly battle: object | null = null,
    readonly _fightType = 0,
  ) {
    super();
    this.autoHideBackground = false;
  }

  protected override onCreate(): void {
    // The shape is anchored at its centre, so it spreads evenly to all sides, well past the stage.
    const size = { width: 4 * stage.width, height: 4 * stage.height };
    Tween.to(this.switch, size, this._outTime, { complete: () => this.event(SwitchDlg.CURTAIN_CLOSED) });
  }

  /**
   * Nothing here shows progress; the method lets callers treat both curtains alike.
   */
  setLoadingProgress(_loaded: number, _total: number): void {}

  showOpen(): void {
    const finish = (): void => {
      this.event(SwitchDlg.CURTAIN_CLOSED);
      timers.frameOnce(1, this, this.close);
    };
    Tween.to(this.switch, { width: 0, height: 0 }, this._overTime, { replace: true, complete: finish });
  }
}
