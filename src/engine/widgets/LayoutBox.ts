import { Box } from '../display/Box';

/** Arranges its children, once before the next drawing whatever has changed. */
export class LayoutBox extends Box {
  private _space = 0;
  private _align: 'none' | 'left' | 'center' | 'right' | 'top' | 'middle' | 'bottom' = 'none';
  /** False leaves the children where they are until `refresh`. */
  autoLayout = true;

  /** Gap between neighbours. */
  get space(): number {
    return this._space;
  }
  set space(value: number) {
    this._space = value;
    this.requestLayout();
  }

  get align(): 'none' | 'left' | 'center' | 'right' | 'top' | 'middle' | 'bottom' {
    return this._align;
  }
  set align(value: 'none' | 'left' | 'center' | 'right' | 'top' | 'middle' | 'bottom') {
    this._align = value;
    this.requestLayout();
  }

  /** Size measured over the children, also when another is set. */
  get contentWidth(): number {
    return this.measureWidth();
  }
  get contentHeight(): number {
    return this.measureHeight();
  }

  refresh(): void {
    this.requestLayout();
    this.changeItems();
  }

  protected requestLayout(): void {
    if (this.autoLayout) this.callLater(this.changeItems);
  }

  /** Arranges the children and reports the new size; runs once a frame after a change. */
  protected changeItems(): void {
    this._sizeChanged();
  }

  protected override childResized(): void {
    if (this.autoLayout) this.requestLayout();
    else super.childResized();
  }

  protected override measureWidth(): number {
    this.runCallLater(this.changeItems);
    return super.measureWidth();
  }

  protected override measureHeight(): number {
    this.runCallLater(this.changeItems);
    return super.measureHeight();
  }
}
