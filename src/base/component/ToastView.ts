import { Label, NodeEvent, stage, Tween } from '#engine';
import { ui } from '../../shell/ui';
import { View } from '../View';

const width = 509;
const height = 46;

/** The message strip of the login screens; every call makes a new one. */
export class ToastView extends View {
  /** How long a plain toast stays. */
  static readonly WAIT_TIME = 2000;
  static readonly ALPHA_OUT_TIME = 200;

  declare message: Label;
  private callback: (() => void) | null = null;

  constructor() {
    super();
    ui.popupSystem(this);
  }

  protected override createChildren(): void {
    super.createChildren();
    this.size(width, height);
    this.centerX = this.centerY = 0;
    this.graphics.rect(0, 0, width, height, '#000000', 0.5);
    this.message = this.addChild(new Label());
    Object.assign(this.message, {
      color: '#ffffff',
      fontSize: 18,
      stroke: 1,
      strokeColor: '#404040',
      overflow: 'shrink',
      align: 'center',
      valign: 'middle',
      width,
      height,
    });
  }

  /** With a tail the strip waits for a click; "none" is a tail that is not shown. */
  draw(message: string, tail?: string, callback?: () => void): void {
    this.callback = callback ?? null;
    this.message.text = tail && tail !== 'none' ? message + tail : message;
    if (tail) this.callLater(this.waitForClick);
    else this.timerOnce(ToastView.WAIT_TIME, this.dismiss);
  }

  /** A hook hears the click even where a button keeps it for itself. */
  private waitForClick(): void {
    stage.hook(NodeEvent.CLICK, this, this.dismiss);
  }

  private dismiss(): void {
    stage.unhook(NodeEvent.CLICK, this, this.dismiss);
    const { callback } = this;
    this.callback = null;
    Tween.to(this as ToastView, { alpha: 0 }, ToastView.ALPHA_OUT_TIME, { complete: () => this.destroy() });
    callback?.();
  }

  override destroy(destroyChildren?: boolean): void {
    stage.unhook(NodeEvent.CLICK, this, this.dismiss);
    super.destroy(destroyChildren);
  }
}

export function showToast(text: string): void {
  new ToastView().draw(text);
}

/** Stays until the player clicks anywhere. */
export function showAlert(text: string, tail = 'none', callback?: () => void): void {
  new ToastView().draw(text, tail, callback);
}
