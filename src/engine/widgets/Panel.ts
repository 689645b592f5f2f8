/*
 * Puts what is added into an inner box and shifts that box against the scroll bars, while the bars
 * stay in the panel itself. A size change of the panel or of the box queues one range update,
 * which gives each bar the length that doesn't fit. A bar's change event then moves the box by the
 * negated value.
 */
import { Box } from '../display/Box';
import type { DisplayNode } from '../display/DisplayNode';
import { NodeEvent } from '../display/NodeEvent';
import { ScrollBar } from './ScrollBar';

/** A window over children that may need more room than it has. */
export class Panel extends Box {
  declare private content: Box;
  private _vScrollBarSkin: string | null = null;
  private _hScrollBarSkin: string | null = null;
  private _vScrollBar: ScrollBar | null = null;
  private _hScrollBar: ScrollBar | null = null;

  override get componentType(): string {
    return 'Panel';
  }

  protected override createChildren(): void {
    // Goes through super, since the panel's own `addChildAt` forwards to `content`, which is not
    // there yet.
    this.content = super.addChildAt(new Box(), 0);
    this.content.hook(NodeEvent.RESIZE, this, this.refresh);
  }

  /** What is added to the panel scrolls. */
  override addChildAt<T extends DisplayNode>(child: T, index: number): T {
    return this.content.addChildAt(child, index);
  }
  override addChild<T extends DisplayNode>(child: T): T {
    return this.content.addChild(child);
  }
  override removeChildren(): void {
    this.content.removeChildren();
  }
  override getChildByName(name: string): DisplayNode | undefined {
    return this.content.getChildByName(name);
  }

  /** Makes the panel scroll up and down; an empty skin shows no bar. */
  get vScrollBarSkin(): string | null {
    return this._vScrollBarSkin;
  }
  set vScrollBarSkin(value: string | null) {
    this._vScrollBarSkin = value;
    this._vScrollBar = this.setBar(this._vScrollBar, value, true);
  }
  get hScrollBarSkin(): string | null {
    return this._hScrollBarSkin;
  }
  set hScrollBarSkin(value: string | null) {
    this._hScrollBarSkin = value;
    this._hScrollBar = this.setBar(this._hScrollBar, value, false);
  }
  get vScrollBar(): ScrollBar | null {
    return this._vScrollBar;
  }

  scrollTo(x: number, y: number): void {
    // The range must be current first, because a bar clamps its value to it: content 500 high in a
    // panel of 200 gives a maximum of 300, so a y of 400 ends at 300.
    this.updateRange();
    // A glide or tween still running would overwrite the new values.
    for (const bar of [this._hScrollBar, this._vScrollBar]) bar?.stopScroll();
    if (this._hScrollBar) this._hScrollBar.value = x;
    if (this._vScrollBar) this._vScrollBar.value = y;
  }

  /** Measures the children again. */
  refresh(): void {
    this.callLater(this.updateRange);
  }

  protected override _sizeChanged(): void {
    if (this.hasWidth && this.hasHeight) {
      this.scrollRect = { x: 0, y: 0, width: this.width, height: this.height };
    }
    this.refresh();
    super._sizeChanged();
  }

  private setBar(bar: ScrollBar | null, skin: string | null, vertical: boolean): ScrollBar | null {
    // Only null removes the bar; an empty skin keeps one that scrolls without a thumb.
    if (skin === null) {
      bar?.destroy();
      return null;
    }
    if (!bar) {
      bar = new ScrollBar();
      bar.floating = true;
      bar.vertical = vertical;
      bar.target = this;
      bar.hook(NodeEvent.CHANGE, this, this.onScroll);
      // Added beside `content` and above it; inside, the bar would scroll away with the children.
      super.addChildAt(bar, this.numChildren);
      this.content.renderGroup = true;
    }
    bar.skin = skin;
    this.refresh();
    return bar;
  }

  private onScroll(): void {
    this.content.x = 0 - (this._hScrollBar?.value ?? 0);
    this.content.y = 0 - (this._vScrollBar?.value ?? 0);
  }

  private updateRange(): void {
    const { width, height, content, _vScrollBar: vertical, _hScrollBar: horizontal } = this;
    // Handing back the current value keeps the position where it still fits. If the maximum drops
    // from 300 to 150, a resting value of 280 becomes 150 and the change event moves the content.
    vertical?.setRange(0, Math.max(0, content.height - height), vertical.value);
    horizontal?.setRange(0, Math.max(0, content.width - width), horizontal.value);
    vertical?.fitWindow(width, height);
    horizontal?.fitWindow(width, height);
  }
}
