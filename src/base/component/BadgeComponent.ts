/*
 * Shows a red point when both `value` and `enabled` are true. The setters only note the change and
 * leave the work to a later `update`, which places the point once per style and then sets its
 * visibility.
 */
import { ImageView } from './ImageView';

export interface BadgeImageStyle {
  skin?: string;
  offsetX?: number;
  offsetY?: number;
  pivotX?: number;
  pivotY?: number;
}

/** Width of a red point whose picture has not come. */
const usualWidth = 32;

/** A red point that is placed by hand, at the upper right corner of its parent. */
export class BadgeComponent extends ImageView {
  static defaultSkin = '';

  private _value = false;
  private _enabled = true;
  private _style: BadgeImageStyle | null = null;
  private placed = false;

  get value(): boolean {
    return this._value;
  }
  set value(value: boolean) {
    this._value = value;
    this.callLater(this.update);
  }

  get enabled(): boolean {
    return this._enabled;
  }
  set enabled(value: boolean) {
    this._enabled = value;
    this.callLater(this.update);
  }

  get style(): BadgeImageStyle | null {
    return this._style;
  }
  set style(value: BadgeImageStyle | null) {
    this._style = value;
    this.placed = false;
    this.callLater(this.update);
  }

  private update(): void {
    // The default skin goes before that of the style.
    const skin = BadgeComponent.defaultSkin || this._style?.skin;
    // Returns before `placed` is set, so a later update still places the point.
    if (!this.parent || this.parent.destroyed || !skin) return;
    if (!this.placed) this.place(skin);
    this.visible = this._value && this._enabled;
  }

  private place(skin: string): void {
    const { offsetX = 0, offsetY = 0, pivotX = 0, pivotY = 0 } = this._style ?? {};
    this.placed = true;
    this.skin = skin;
    // In a parent 200 wide, a point without a width and offset lands at 200 - 32 = 168.
    this.x = this.parent!.width - (this.width || usualWidth) + offsetX;
    this.y = offsetY;
    this.pivotX = pivotX;
    this.pivotY = pivotY;
  }
}
