import { Box, type DisplayNode, NodeEvent, type PointerInput, stage, UIComponent } from '#engine';
import { BaseDialog } from './BaseDialog';
import { UIConst } from './UIConst';

export interface ModalMaskOptions {
  bgColor?: string;
  bgAlpha?: number;
  /** Draws nothing and lets clicks through. */
  noMask?: boolean;
  /** Keeps clicks from what lies below. */
  modalize?: boolean;
  closeOnClick?: boolean;
}

/** Dims the stage behind one view and takes the clicks that miss it. */
export class ModalMask extends UIComponent {
  /** A click beside the view closes it. */
  closeOnClick: boolean;
  private readonly background: Box | null = null;
  private held: DisplayNode | null = null;

  constructor(private readonly options: ModalMaskOptions = {}) {
    super();
    this.left = this.right = this.top = this.bottom = 0;
    this.mouseThrough = true;
    this.closeOnClick = options.closeOnClick === true;
    if (options.noMask) return;
    this.background = this.addChild(new Box());
    this.background.mouseEnabled = (options.modalize ?? true) || this.closeOnClick;
    this.background.alpha = this.darkness;
    this.draw();
    this.on(NodeEvent.RESIZE, this, this.draw);
    this.on(NodeEvent.DISPLAY, this, this.draw);
  }

  /** How much it darkens what lies below, if no mask above does so already. */
  get darkness(): number {
    return this.background ? (this.options.bgAlpha ?? UIConst.popupBgAlpha) : 0;
  }

  /** A mask above is as dark: this one only takes clicks. */
  set isCovered(covered: boolean) {
    if (this.background) this.background.alpha = covered ? 0 : this.darkness;
  }

  get heldView(): DisplayNode | null {
    return this.held;
  }

  set heldView(view: DisplayNode | null) {
    this.held = view;
    if (!view) return;
    this.addChild(view);
    // A dialog begins to take these clicks when its opening effect has ended.
    if (!(view instanceof BaseDialog)) this.checkCloseOnClick();
  }

  checkCloseOnClick(): void {
    if (this.closeOnClick) this.background?.on(NodeEvent.CLICK, this, this.onBackgroundClick);
  }

  private onBackgroundClick(event: PointerInput): void {
    event.stopPropagation();
    if (this.held instanceof BaseDialog) this.held.onOutsideClick();
    else if (this.held) BaseDialog.manager.close(this.held);
  }

  /** Covers the whole stage, also where a bar of a tall screen keeps the layer away from the edge. */
  private draw(): void {
    const { background } = this;
    if (!background) return;
    const origin = this.globalToLocal({ x: 0, y: 0 });
    background.x = origin.x;
    background.y = origin.y;
    background.size(stage.width, stage.height);
    background.graphics
      .clear()
      .rect(0, 0, stage.width, stage.height, this.options.bgColor ?? UIConst.popupBgColor);
  }
}
