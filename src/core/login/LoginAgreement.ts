/*
 * Shows one of two long texts, chosen by the constructor flag, in a scrolling label. onCreate
 * binds the scroller and starts the download, and both outcomes end in showText, so a failed load
 * fills the same label.
 */
import type { Label } from '#engine';
import { loader, Wish } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { Scroller } from '../../base/component/Scroller';
import { platformConfig } from '../../shell/platform/platformConfig';

/** The user agreement, or what the age mark on the login picture means. */
export class LoginAgreement extends BaseDialog {
  declare lblAgreement: Label;
  declare lblTitle: Label;

  private readonly scroller = new Scroller();
  private wish: Wish<string> | null = null;

  constructor(private readonly isAge = false) {
    super();
  }

  protected override onCreate(): void {
    this.lblTitle.text = this.isAge ? '适龄提示' : '用户协议';
    const { width, height } = this.lblAgreement;
    // The label still has its layout size here, and that becomes the visible window; the size of
    // the content follows in showText.
    this.scroller.bindTarget(this.lblAgreement, { x: 0, y: 0, width, height });
    const url = `~${platformConfig.resPath}${this.isAge ? 'ageAgreement' : 'userAgreement'}.txt`;
    this.wish = new Wish<string>(
      () => loader.request({ url, type: 'text' }),
      (text) => this.showText(text),
      () => this.showText('内容加载失败，请稍后重试'),
    );
  }

  onBtnConfirmClick(): void {
    this.close();
  }

  override destroy(destroyChildren = true): void {
    // The wish's callbacks write to the label and the scroller, so it ends before either goes.
    this.wish?.end();
    this.scroller.dispose();
    super.destroy(destroyChildren);
  }

  /**
   * The text is set before its size is read, since textWidth and textHeight must measure the new
   * text.
   */
  private showText(text: string): void {
    this.lblAgreement.text = text;
    this.scroller.setContentSize(this.lblAgreement.textWidth, this.lblAgreement.textHeight);
  }
}
