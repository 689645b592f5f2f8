import type { Label } from '#engine';
import { loader } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import { Scroller } from '../../base/component/Scroller';
import { platformConfig } from '../../shell/platform/platformConfig';

/** The user agreement, or what the age mark on the login picture means. */
export class LoginAgreement extends BaseDialog {
  declare lblAgreement: Label;
  declare lblTitle: Label;

  private readonly scroller = new Scroller();

  constructor(private readonly isAge = false) {
    super();
  }

  protected override onCreate(): void {
    this.lblTitle.text = this.isAge ? '适龄提示' : '用户协议';
    const { width, height } = this.lblAgreement;
    this.scroller.bindTarget(this.lblAgreement, { x: 0, y: 0, width, height });
    this.showText();
  }

  onBtnConfirmClick(): void {
    this.close();
  }

  override destroy(destroyChildren = true): void {
    this.scroller.dispose();
    super.destroy(destroyChildren);
  }

  private async showText(): Promise<void> {
    const path = `~${platformConfig.resPath}${this.isAge ? 'ageAgreement' : 'userAgreement'}.txt`;
    let text = '内容加载失败，请稍后重试';
    try {
      await this.loadP(path, 'text');
      text = loader.get<string>(path) ?? text;
    } catch {
      // said in place of the text
    }
    if (this.destroyed) return;
    this.lblAgreement.text = text;
    this.scroller.setContentSize(this.lblAgreement.textWidth, this.lblAgreement.textHeight);
  }
}
