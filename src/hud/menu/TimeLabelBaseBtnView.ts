import { type Box, type ImageBase, type Label, type Method, NodeEvent } from '#engine';
import type { Button } from '../../base/component/Button';
import type { CountdownLabel } from '../../base/component/CountdownLabel';
import { View } from '../../base/View';

/** A button of the menus with the time that is left below it. */
export class TimeLabelBaseBtnView extends View {
  declare btnFunc: Button;
  declare lblTime: Label;
  declare imgTimeBg: ImageBase;

  private _timeTick: CountdownLabel | null = null;
  private _timerEnable = true;
  private _timerVisible = true;

  /** Offers listen to the whole view. */
  protected onBtnFuncClick(): void {
    this.event(NodeEvent.CLICK);
  }

  /** `endTime`: server time in ms. */
  createtTimeTicker(
    endTime: number,
    caller: unknown = null,
    onEnd: Method | null = null,
    args: unknown[] = [],
    format = 'HH:MM:ss',
  ): void {
    this._timeTick = this.startCountdown(this.lblTime, endTime, { format });
    if (onEnd) this._timeTick.setEndHandler(caller, onEnd, args);
    this.updatTimeLabel();
  }

  clearTimeTick(): void {
    this.stopCountdown(this.lblTime);
    this._timeTick = null;
  }

  /** False while the menu around it is folded: its countdown rests, and notices its end afterwards. */
  get timerEnable(): boolean {
    return this._timerEnable;
  }
  set timerEnable(value: boolean) {
    this._timerEnable = value;
    this.updatTimeLabel();
  }
  get timerVisible(): boolean {
    return this._timerVisible;
  }
  set timerVisible(value: boolean) {
    this._timerVisible = value;
    this.updatTimeLabel();
  }

  get value(): unknown {
    return this.lblTime.text;
  }
  set value(value: unknown) {
    this.lblTime.value = value;
  }

  /** The menu closes up behind a hidden button. */
  protected showInMenu(visible: boolean): void {
    if (this.visible === visible) return;
    this.visible = visible;
    (this.parent as (Box & { refresh?(): void }) | null)?.refresh?.();
  }

  protected override visibleChanged(): void {
    super.visibleChanged();
    this.updatTimeLabel();
  }

  private updatTimeLabel(): void {
    const { lblTime, imgTimeBg } = this;
    if (!lblTime) return; // hidden before it was built
    const isShown = this._timerVisible && this._timerEnable && this.visible;
    lblTime.visible = imgTimeBg.visible = isShown;
    if (isShown) this._timeTick?.start();
    else this._timeTick?.pause();
  }
}
