/*
 * Asks a question and closes with the number of the button that was pressed. The style passed to
 * the constructor decides which buttons are there, how they look and whether the dialog can be
 * closed without an answer. The message goes into one of two text fields, depending on whether it
 * contains markup.
 */
import type { Box, HtmlText, Label } from '#engine';
import { BaseDialog } from '../../base/BaseDialog';
import type { Button } from '../../base/component/Button';
import type { ImageView } from '../../base/component/ImageView';
import { applyButtonStyle } from '../../base/MsgBox';
import type { MessageStyle } from '../../base/UIFacade';

export interface ChoiceStyle extends MessageStyle {
  /** Picture above the message. */
  iconSkin?: string;
}

const answered = 1;
const bothButtons = 3;

/** A question with up to two answers, which come back as 1 and 2. */
export class InfrequentShopBuyDlg extends BaseDialog {
  declare boxContent: Box;
  declare boxBtns: Box;
  declare divMsg: HtmlText;
  declare showMsg: Label;
  declare imgBox: ImageView;
  declare btnClose: Button;
  declare btnFirst: Button;
  declare btnSecond: Button;

  constructor(
    private readonly message: string,
    private readonly style: ChoiceStyle = {},
  ) {
    super();
  }

  protected override onCreate(): void {
    this.showMessage();
    const { buttons = bothButtons, hideClose, iconSkin, closeSkin, buttonSkins = [] } = this.style;
    this.btnClose.visible = !hideClose;
    if (iconSkin) this.imgBox.skin = iconSkin;
    if (closeSkin) this.btnClose.skin = closeSkin;
    for (const [index, button] of [this.btnFirst, this.btnSecond].entries()) {
      // Bit 0 stands for the first button and bit 1 for the second: with buttons = 2, 2 & 1 hides
      // the first and 2 & 2 shows the second.
      button.visible = (buttons & (1 << index)) !== 0;
      applyButtonStyle(button, buttonSkins[index]);
    }
    const shown = [this.btnFirst, this.btnSecond].filter(({ visible }) => visible);
    // A single button goes to the middle: 160 wide in a box of 400, it gets x = 120.
    if (shown.length === 1) shown[0]!.x = (this.boxBtns.width - shown[0]!.width) / 2;
  }

  protected onBtnFirstClick(): void {
    this.close(answered, 1);
  }

  protected onBtnSecondClick(): void {
    this.close(answered, 2);
  }

  private showMessage(): void {
    const { divMsg, showMsg, boxContent, message } = this;
    const align = this.style.msgAlign ?? 'center';
    // One pair of angle brackets is enough to count as markup.
    const isHtml = /<[^>]*>/.test(message);
    divMsg.visible = isHtml;
    showMsg.visible = !isHtml;
    if (isHtml) {
      divMsg.style.align = align;
      divMsg.innerHTML = message;
    } else {
      showMsg.align = align;
      showMsg.text = message;
      // The text must be set before it is measured. The label may shrink to a short message but
      // never grows beyond its laid out width, and the box around it is centred anew.
      showMsg.width = Math.min(showMsg.width, showMsg.textWidth);
      boxContent.width = showMsg.width;
      boxContent.x = (this.width - boxContent.width) / 2;
    }
  }
}
