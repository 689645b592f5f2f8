/*
 * Sets up a toggling button whose caption sits at the top left, and narrows its input to clicks.
 * Pictures load one after the other: the ticked one is fetched once the first has arrived, and
 * either arrival asks for a deferred `changeState`, which picks the skin for the current state.
 */
import { ButtonBase, type Label, NodeEvent, type PointerInput } from '#engine';
import { loadStateSkin, showStateSkin } from './stateSkins';

/** A box to tick, with its caption behind it. */
export class CheckBox extends ButtonBase {
  constructor(skin?: string, label?: string) {
    super();
    this.toggle = true;
    this.autoSize = false;
    this.text.align = 'left';
    this.text.valign = 'top';
    this.text.padding = '0,0,0,0';
    if (skin) this.skin = skin;
    if (label) this.label = label;
  }

  override get componentType(): string {
    return 'CheckBox';
  }

  setTextAlign(align: Label['align']): void {
    this.text.align = align;
  }
  setTextValign(valign: Label['valign']): void {
    this.text.valign = valign;
  }

  protected override createChildren(): void {
    super.createChildren();
    const show = (): void => this.callLater(this.changeState);
    this.bitmap.hook(NodeEvent.LOADED, this, () => {
      show();
      loadStateSkin(this.bitmap, 2, show);
    });
  }

  /** Ticked only by a click, not by the press before it. */
  protected override onMouse(event: PointerInput): void {
    if (event.type === NodeEvent.CLICK) super.onMouse(event);
  }

  protected override changeState(): void {
    // The deferred call from `createChildren` may arrive after the box is gone.
    if (this.destroyed) return;
    super.changeState();
    showStateSkin(this.bitmap, this.state);
  }
}
