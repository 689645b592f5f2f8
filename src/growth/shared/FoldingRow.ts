import { type Box, NodeEvent, Tween } from '#engine';
import type { ImageView } from '../../base/component/ImageView';
import { View } from '../../base/View';

const foldedHeight = 92;
const foldMs = 200;
/** From the left to below. */
const openArrow = -90;

/** A row of a `VList` that opens at a tap on its head. Its layout is made of `foldingRow`. */
export abstract class FoldingRow extends View {
  declare boxDetails: Box;
  declare imgArrow: ImageView;

  private open = false;

  get isOpen(): boolean {
    return this.open;
  }

  /** Fills the details and tells how high they are. */
  protected abstract showDetails(): number;

  /** At once: another item is shown from now on. */
  protected fold(): void {
    this.open = false;
    Tween.clearAll(this);
    Tween.clearAll(this.boxDetails);
    this.boxDetails.visible = false;
    this.boxDetails.alpha = 1;
    this.imgArrow.rotation = 0;
    this.height = foldedHeight;
  }

  /** At once, for a row that was open before its list came anew. */
  unfold(): void {
    this.open = this.boxDetails.visible = true;
    this.imgArrow.rotation = openArrow;
    this.height = foldedHeight + this.showDetails();
    this.event(NodeEvent.CHANGE);
  }

  protected toggle(): void {
    this.open = !this.open;
    this.imgArrow.rotation = this.open ? openArrow : 0;
    this.boxDetails.visible = false;
    this.resize(this.open ? foldedHeight + this.showDetails() : foldedHeight);
  }

  /** After the details have changed. */
  protected updateDetails(): void {
    if (this.open) this.resize(foldedHeight + this.showDetails());
  }

  protected onBoxFoldClick(): void {
    this.toggle();
  }

  override destroy(destroyChildren?: boolean): void {
    Tween.clearAll(this);
    super.destroy(destroyChildren);
  }

  private resize(height: number): void {
    Tween.to<FoldingRow>(this, { height }, foldMs, {
      replace: true,
      update: () => this.event(NodeEvent.CHANGE),
      complete: () => this.revealDetails(),
    });
  }

  private revealDetails(): void {
    const { boxDetails } = this;
    if (!this.open || boxDetails.visible) return;
    boxDetails.visible = true;
    Tween.from<Box>(boxDetails, { alpha: 0 }, foldMs, { replace: true });
  }
}
