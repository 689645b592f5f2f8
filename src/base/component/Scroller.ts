/*
 * Scrolls a node by moving its scrollRect, driven by up to two ScrollBars that serve as invisible
 * models of position and range. Binding sets the window, creates the bars for the chosen
 * directions and gives them their range from the content size. Each change of a bar then runs
 * through one listener, which moves the window and calls the handler. Until a target is bound, and
 * again after disposal, reads give 0 and writes do nothing.
 */
import {
  type Callback,
  type DisplayNode,
  Ease,
  NodeEvent,
  type Rectangle,
  runCallback,
  ScrollBar,
  Tween,
} from '#engine';

const VERTICAL = 1;
const HORIZONTAL = 2;
const BOTH = 0;

/** Makes any node scroll under the finger, without a visible bar. */
export class Scroller {
  /** Runs after every move. */
  onScrollHandler: Callback | null = null;

  private target: DisplayNode | null = null;
  private area: Rectangle | null = null;
  private contentWidth = 0;
  private contentHeight = 0;
  private type = VERTICAL;
  private vertical: ScrollBar | null = null;
  private horizontal: ScrollBar | null = null;
  private elastic = 300;

  /** `type`: 1 up and down, 2 sideways, 0 both. Ends when the target leaves the stage. */
  bindTarget(target: DisplayNode | null | undefined, area: Rectangle, type = VERTICAL): void {
    if (!target || target.destroyed) return;
    // Binding the same target again only renews window and range. For another one the listener has
    // to move along, or the old target would end the scrolling when it leaves the stage.
    if (this.target !== target) {
      this.target?.off(NodeEvent.UNDISPLAY, this, this.dispose);
      this.target = target;
      target.on(NodeEvent.UNDISPLAY, this, this.dispose);
    }
    // A copy, because onScroll writes x and y into it and the caller's rectangle must stay as it
    // is.
    this.area = { ...area };
    target.scrollRect = this.area;
    this.type = type;
    // A bar that exists is kept, so binding again does not add a second listener.
    if (type !== HORIZONTAL) this.vertical ??= this.createBar(true);
    if (type !== VERTICAL) this.horizontal ??= this.createBar(false);
    this.contentWidth = target.width;
    this.contentHeight = target.height;
    // Must follow the content size, from which the ranges are computed.
    this.updateBars(true);
    this.updateElastic();
  }

  setContentSize(width: number, height: number, stop = true): void {
    // The same size returns early and so does not stop a running glide, even with `stop` set.
    if (this.contentWidth === width && this.contentHeight === height) return;
    this.contentWidth = width;
    this.contentHeight = height;
    this.updateBars(stop);
  }

  get vScrollBarValue(): number {
    return this.vertical?.value ?? 0;
  }
  set vScrollBarValue(value: number) {
    if (this.vertical) this.vertical.value = value;
  }
  get hScrollBarValue(): number {
    return this.horizontal?.value ?? 0;
  }
  set hScrollBarValue(value: number) {
    if (this.horizontal) this.horizontal.value = value;
  }

  tweenVScrollBarValue(value: number, durationMs = 200, complete?: Callback): void {
    tweenBar(this.vertical, value, durationMs, complete);
  }
  tweenHScrollBarValue(value: number, durationMs = 200, complete?: Callback): void {
    tweenBar(this.horizontal, value, durationMs, complete);
  }

  /** Brings a place of the content to the middle of the window. */
  centerToValue(value: number): void {
    const bar = this.mainBar;
    if (!bar || !this.area) return;
    bar.stopScroll();
    // In a window 400 high, place 1000 gives 1000 - 200 = 800 as the upper edge.
    bar.value = value - (bar.vertical ? this.area.height : this.area.width) / 2;
  }

  get maxScrollValue(): number {
    return this.mainBar?.max ?? 0;
  }
  get currentValue(): number {
    return this.mainBar?.value ?? 0;
  }
  get isMax(): boolean {
    // Also true without a bar, when both are 0, and for content that fits the window and rests at
    // 0.
    return this.currentValue === this.maxScrollValue;
  }
  scrollMax(): void {
    const bar = this.mainBar;
    if (bar) bar.value = bar.max;
  }

  /** How far the content can be pulled past its ends. */
  get elasticDistance(): number {
    return this.elastic;
  }
  set elasticDistance(value: number) {
    this.elastic = value;
    this.updateElastic();
  }

  stopVScrollBar(): void {
    this.vertical?.stopScroll();
  }
  stopHScrollBar(): void {
    this.horizontal?.stopScroll();
  }

  /** The target keeps its place. */
  dispose(): void {
    // The bars go first, so that none is left to move the target. The listener is taken off while
    // the target is still known.
    this.vertical?.destroy();
    this.horizontal?.destroy();
    this.vertical = this.horizontal = null;
    this.onScrollHandler = null;
    this.area = null;
    this.target?.off(NodeEvent.UNDISPLAY, this, this.dispose);
    this.target = null;
  }

  private get mainBar(): ScrollBar | null {
    // With both directions the horizontal bar is the one that centering, scrollMax and the current
    // value refer to.
    return this.horizontal ?? this.vertical;
  }

  private createBar(vertical: boolean): ScrollBar {
    const bar = new ScrollBar();
    bar.vertical = vertical;
    bar.on(NodeEvent.CHANGE, this, this.onScroll);
    return bar;
  }

  /**
   * The range is what the window cannot show: content of 1000 in a window of 400 scrolls from 0 to
   * 600.
   */
  private updateBars(stop: boolean): void {
    const { area, vertical, horizontal } = this;
    if (!area) return;
    if (vertical && this.type !== HORIZONTAL) {
      setUpBar(vertical, this.target, this.contentHeight - area.height, stop);
    }
    if (horizontal && (this.type === HORIZONTAL || this.type === BOTH)) {
      setUpBar(horizontal, this.target, this.contentWidth - area.width, stop);
    }
  }

  private updateElastic(): void {
    if (this.vertical) this.vertical.elasticDistance = this.elastic;
    if (this.horizontal) this.horizontal.elasticDistance = this.elastic;
  }

  private onScroll(): void {
    const { area, target } = this;
    if (!area || !target) return;
    // An axis without a bar keeps the offset given with the area.
    if (this.vertical) area.y = this.vertical.value;
    if (this.horizontal) area.x = this.horizontal.value;
    target.scrollRect = area;
    runCallback(this.onScrollHandler);
  }
}

function setUpBar(bar: ScrollBar, target: DisplayNode | null, max: number, stop: boolean): void {
  if (stop) bar.stopScroll();
  // Content smaller than the window would give a negative end, so the range shrinks to 0. The
  // present value is handed on to keep the place.
  bar.setRange(0, Math.max(0, max), bar.value);
  bar.target = target;
}

function tweenBar(bar: ScrollBar | null, value: number, durationMs: number, complete?: Callback): void {
  if (!bar) return;
  // A glide still running would write to the same value as the tween. Without a bar, `complete` is
  // not called either.
  bar.stopScroll();
  Tween.to(bar, { value }, durationMs, { ease: Ease.linear, complete });
}
