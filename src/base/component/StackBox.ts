import { type Callback, type DisplayNode, LayoutBox, UIComponent } from '#engine';

/** What the boxes of layouts have in common: they can leave out hidden children, and stand still. */
export abstract class StackBox extends LayoutBox {
  /** False while a child is pressed: the box leaves everything where it is. */
  enable = true;
  /** Gets the list of children before they are laid out, and may reorder it. */
  sortHandler: Callback | null = null;
  private _filterVisible = false;

  /** True: hidden children leave no gap. */
  get filterVisible(): boolean {
    return this._filterVisible;
  }
  set filterVisible(value: boolean) {
    this._filterVisible = value;
    this.requestLayout();
  }

  protected override changeItems(): void {
    if (!this.enable || this.destroyed) return;
    this.arrange();
    this._sizeChanged();
  }

  protected abstract arrange(): void;

  /** Red points of children hang here too, but have no place of their own. */
  protected takesPlace(child: DisplayNode): boolean {
    if (child instanceof UIComponent && child.floating) return false;
    return child.visible || !this._filterVisible;
  }
}
