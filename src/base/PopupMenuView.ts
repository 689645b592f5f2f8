/*
 * Builds a menu from a named layout as soon as it is constructed, and puts it on the stage once
 * that is done. Building loads the assets, applies the skin and fills the list; `show` waits for
 * it through one shared promise, then places the menu and listens for presses on the stage. A
 * press on a button runs its callback and closes the menu, a press beside the menu only closes it.
 */
import { type Callback, NodeEvent, type PointerInput, reportError, runCallback, stage } from '#engine';
import { AssetGroup } from './component/AssetGroup';
import type { Button } from './component/Button';
import type { List } from './component/List';
import { View } from './View';

export interface MenuButton {
  label: string;
  labelSize?: number;
  labelColors?: string;
  /** Gets the position of the button. */
  click: Callback;
}

export interface MenuOptions {
  /** Name of its layout. */
  skin: string;
  buttons: MenuButton[];
  /** False keeps the menu alive when it closes, to be shown again. */
  autoDestory?: boolean;
}

/** A few buttons at a point of the stage; a press beside them closes it. */
export class PopupMenuView extends View {
  declare lstButton: List;

  private buttons: MenuButton[];
  private readonly assets = new AssetGroup();
  private readonly built: Promise<void>;
  /**
   * Height of the layout with a single row, taken before the first resize, so that `showButtons`
   * can run again without adding up.
   */
  private srcHeight = 0;

  constructor(private readonly options: MenuOptions) {
    super();
    // From here on x and y mean the centre, which the halves in `show` count on.
    this.anchorX = this.anchorY = 0.5;
    this.buttons = options.buttons;
    this.built = this.build();
    // Reports a failed build even if nobody calls `show`, which rejects as well.
    this.built.catch(reportError);
  }

  /** The menu lies around the point, as far as it stays on the stage. */
  async show(x: number, y: number): Promise<void> {
    await this.built;
    // The menu may have been destroyed while its assets were loading.
    if (this.destroyed) return;
    stage.addChild(this);
    stage.noteUnseen(this);
    this.x = keepInside(x, Math.floor(this.width / 2), stage.width);
    this.y = keepInside(y, Math.floor(this.height / 2), stage.height);
    stage.on(NodeEvent.DOWN, this, this.onStageDown);
  }

  changeButtons(buttons: MenuButton[]): void {
    this.buttons = buttons;
    // Before the build is through, storing them is enough: it ends with `showButtons`.
    if (this.ready) this.showButtons();
  }

  close(): void {
    stage.off(NodeEvent.DOWN, this, this.onStageDown);
    this.removeSelf();
    if (this.options.autoDestory ?? true) this.destroy();
  }

  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    stage.off(NodeEvent.DOWN, this, this.onStageDown);
    super.destroy(destroyChildren);
    this.assets.destroy();
  }

  protected override initialize(): void {}

  protected onLstButtonRender({ btn }: { btn: Button }, index: number): void {
    const { label, labelSize, labelColors } = this.buttons[index]!;
    btn.label = label;
    if (labelSize) btn.labelSize = labelSize;
    if (labelColors) btn.labelColors = labelColors;
  }

  protected onLstButtonCellClick(_event: PointerInput, index: number): void {
    const { click } = this.buttons[index]!;
    runCallback(click, index);
    // The callback may have destroyed the menu already.
    if (!this.destroyed) this.close();
  }

  private async build(): Promise<void> {
    const skin = View.getSkin(this.options.skin);
    await this.assets.loadP(skin?.uiResMap);
    if (this.destroyed || !skin) return;
    this.initSkin(skin);
    this.srcHeight = this.height;
    this.registerView();
    this.showButtons();
  }

  private showButtons(): void {
    const { lstButton } = this;
    const { cellHeight, spaceY } = lstButton;
    lstButton.data = this.buttons;
    lstButton.height = this.buttons.length * (cellHeight + spaceY) - spaceY;
    // The layout's own height already holds one row.
    this.height = this.srcHeight + lstButton.height - cellHeight;
  }

  private onStageDown({ stageX, stageY }: PointerInput): void {
    if (!this.hitTestPoint(stageX, stageY)) this.close();
  }
}

function keepInside(value: number, half: number, size: number): number {
  // The lower bound comes last: a menu larger than the stage keeps its left or top edge at 0 and
  // runs over at the other end.
  return Math.max(half, Math.min(value, size - half));
}
