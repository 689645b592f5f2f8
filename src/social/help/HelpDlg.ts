/*
 * Shows a help text in a dialog that takes its height from the text. `HelpTextDlg` is given the
 * text, while `HelpDlg` first loads it by number; both then pass through `showInfo`, which needs
 * the text already set to measure it.
 */
import { Data } from '#data';
import type { ImageBase, Panel } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { SkinPath } from '../../base/SkinPath';
import { HelpInfoView } from './HelpInfoView';

const tallest = 850;
const bottomMargin = 40;

/** A text over the game, as high as it needs to be. */
export class HelpTextDlg extends BaseDialog {
  declare boxHelp: Panel;
  declare imgTitle: ImageBase;

  constructor(protected readonly text = '') {
    super();
  }

  protected override onCreate(): void {
    const info = new HelpInfoView();
    info.setString(this.text);
    this.showInfo(info);
  }

  protected showInfo(info: HelpInfoView): void {
    info.centerX = 0;
    this.boxHelp.addChild(info);
    // A text of 300 gets a panel of 300, one of 1200 stays at 850.
    this.boxHelp.height = Math.min(info.height, tallest);
    this.height = this.boxHelp.y + this.boxHelp.height + bottomMargin;
  }

  protected onBtnOkClick(): void {
    this.close();
  }
}

/** The help of a feature, or one that is known by its number. */
export class HelpDlg extends HelpTextDlg {
  constructor(
    private readonly key: number,
    private readonly isModule = false,
  ) {
    super();
  }

  /**
   * Leaves out the inherited step, which would add a second, empty text.
   */
  protected override onCreate(): void {
    void this.load();
  }

  private async load(): Promise<void> {
    const info = new HelpInfoView();
    const row = await info.setData(
      this.isModule ? (Data.getModuleOpen(this.key)?.helpIds[0] ?? 0) : this.key,
    );
    // The dialog may have been closed during the wait; the view has no parent yet, so it is
    // destroyed here.
    if (this.destroyed) {
      info.destroy();
      return;
    }
    this.showInfo(info);
    if (row) this.imgTitle.skin = SkinPath.getHelpTitleSkin(row.icon || '0');
  }
}
