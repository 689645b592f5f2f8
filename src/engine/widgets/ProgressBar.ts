/*
 * Draws a value as a filling over a track, both resized together by `showValue`. That runs when
 * the value, the grid or the bar's size changes and when the track's picture has loaded. While no
 * size is set, the bar measures itself by its track.
 */
import { NodeEvent } from '../display/NodeEvent';
import { UIComponent } from '../display/UIComponent';
import { ImageBase } from './ImageBase';

/** Fills its track from the left; the filling lies beside the track's picture: "bar.png", "bar$bar.png". */
export class ProgressBar extends UIComponent {
  private _value = 0.5;
  /**
   * Declared without a field of its own: `createChildren` runs within `super()`, and an
   * initialised field would wipe what it stored.
   */
  declare private track: ImageBase;
  declare private filling: ImageBase;

  constructor(skin = '') {
    super();
    if (skin) this.skin = skin;
  }

  override get componentType(): string {
    return 'ProgressBar';
  }

  protected override createChildren(): void {
    this.track = new ImageBase();
    this.filling = new ImageBase();
    this.addChild(this.track);
    this.addChild(this.filling);
    this.track.hook(NodeEvent.LOADED, this, this.showValue);
  }

  get skin(): string {
    return this.track.skin;
  }
  set skin(value: string) {
    this.track.skin = value;
    this.filling.skin = value && siblingSkin(value, 'bar');
  }

  get sizeGrid(): string {
    return this.track.sizeGrid;
  }
  set sizeGrid(value: string) {
    this.track.sizeGrid = this.filling.sizeGrid = value;
    this.showValue();
  }

  /** 0 to 1. */
  get value(): number {
    return this._value;
  }
  set value(value: number) {
    // What is not a number counts as 0, and 1.4 becomes 1; an unchanged result raises no event.
    const next = Math.max(0, Math.min(Number(value) || 0, 1));
    if (this._value === next) return;
    this._value = next;
    this.showValue();
    this.event(NodeEvent.CHANGE, next);
  }

  protected override _sizeChanged(): void {
    this.showValue();
    super._sizeChanged();
  }

  protected override measureWidth(): number {
    return this.track.width;
  }
  protected override measureHeight(): number {
    return this.track.height;
  }

  /** Cuts the filling in place of squeezing it, unless its ends are rounded by a grid that leaves room. */
  private showValue(): void {
    // The default covers calls during `super()`, before `_value` has its first value.
    const { track, filling, _value: value = 0 } = this;
    // The track is sized first, since the width and height read next may be measured from it.
    track.size(this._width, this._height);
    const { width, height } = this;
    const [, right = 0, , left = 0] = filling.sizeGrid.split(',').map(Number);
    const shown = Math.round(width * value);
    filling.visible = shown > 0;
    // With a width of 200 and grid ends of 10 each, a value of 0.05 gives 10 shown: the filling
    // stays 20 wide and is cut to 10. At 0.5 it is simply 100 wide, uncut.
    filling.size(Math.max(shown, left + right), height);
    filling.scrollRect = shown < left + right ? { x: 0, y: 0, width: shown, height } : null;
  }
}

/** "common/bar.png" and "bar" give "common/bar$bar.png"; a path without extension gives itself. */
export function siblingSkin(skin: string, kind: string): string {
  const dot = skin.lastIndexOf('.');
  return dot < 0 ? skin : `${skin.slice(0, dot)}$${kind}${skin.slice(dot)}`;
}
