/*
 * Shows a message with one or two buttons and closes with the player's answer. When the dialog is
 * built, the style is applied first, then the text goes into either the HTML or the plain field,
 * and the measured height stretches frame and dialog. Ticks of the check box are kept per key in a
 * map that all boxes share, so callers can look there before they open another one.
 */
import { config } from '#app';
import { type Box, type HtmlText, Label } from '#engine';
import { BaseDialog } from './BaseDialog';
import type { Button } from './component/Button';
import type { CheckBox } from './component/CheckBox';
import type { HBox } from './component/HBox';
import type { ImageView } from './component/ImageView';
import { cancelled, confirmed } from './DialogResult';
import type { ButtonStyle, MessageStyle } from './UIFacade';

/** Questions that the player can switch off until he restarts the client. */
export const NoPopKey = {
  TASKHUNT_REFRESH: 'taskhunt_refresh',
  TASKHUNT_SWEEP1: 'taskhunt_sweep1',
  TASKHUNT_SWEEP2: 'taskhunt_sweep2',
  FIVE_DAY_TREASURE_REFRESH: 'FiveDayTreasure_Refresh',
  MYSTERY_SHOP_REFRESH: 'MysteryShop_Refresh',
} as const;

/**
 * Bits of the style's `buttons`: 1 shows the first, 2 the second, 3 both.
 */
const firstButton = 1;
const secondButton = 2;
/** Tags, or what players typed and their client escaped. */
const markup = /<[^>]+>|&(?:[a-z]+|#\d+);/i;
const messageColor = '#c2b795';
const messageSize = 22;
const htmlWidth = 362;
/**
 * With the padding of 80 this gives 148, the frame height in the layout, so a short message
 * changes nothing.
 */
const minContentHeight = 68;
/** Height of the frame above and below its content, together. */
const framePadding = 80;

/** Asks or tells something. Result 2 is the first button, 1 everything else; the data is the check box. */
export class MsgBox extends BaseDialog {
  private static readonly noPop = new Map<string, boolean>();

  /** The player does not want to be asked again in this run. */
  static isNoPop(key: string): boolean {
    return MsgBox.noPop.get(key) === true;
  }

  /**
   * These are type declarations that create no fields; the parts carry the names given as `var` in
   * the layout. The check box is optional because just one of the two layouts has it.
   */
  declare btnFirst: Button;
  declare btnSecond: Button;
  declare lblTips?: Label;
  declare boxBtns: HBox;
  declare boxFrame: Box;
  declare boxContent: Box;
  declare divMsg: HtmlText;
  declare showMsg: Label;
  declare imgTitle: ImageView;
  declare chkPop?: CheckBox;

  constructor(
    private readonly text: string,
    private readonly style: MessageStyle,
    private readonly key = '',
  ) {
    super();
    // A missing value or 0 becomes the first button. It is written into the style object that was
    // handed in.
    this.style.buttons ||= firstButton;
  }

  protected override onCreate(): void {
    this.applyStyle();
    const height = markup.test(this.text) ? this.showHtml() : this.showText();
    this.fitTo(Math.max(height, minContentHeight));
  }

  /**
   * The data is undefined in a box without a check box.
   */
  protected onBtnFirstClick(): void {
    this.close(confirmed, this.chkPop?.selected);
  }

  protected onBtnSecondClick(): void {
    this.close(cancelled, this.chkPop?.selected);
  }

  /**
   * Stores the state at once, whichever way the box is closed later. Taking the tick away stores
   * false, and the question may be asked again.
   */
  protected onChkPopChange(): void {
    MsgBox.noPop.set(this.key, this.chkPop!.selected);
  }

  private applyStyle(): void {
    const {
      buttons = firstButton,
      hideClose,
      title,
      closeSkin,
      buttonSkins = [],
      autoTimerLabel,
    } = this.style;
    this.boxBtns.filterVisible = true;
    if (this.btnClose) {
      this.btnClose.visible = !hideClose;
      if (closeSkin) this.btnClose.skin = closeSkin;
    }
    if (title) this.imgTitle.skin = title;
    // For 2, the test with bit 1 gives 0 and hides the first button, while the second stays.
    this.btnFirst.visible = (buttons & firstButton) !== 0;
    this.btnSecond.visible = (buttons & secondButton) !== 0;
    applyButtonStyle(this.btnFirst, buttonSkins[0]);
    applyButtonStyle(this.btnSecond, buttonSkins[1]);
    // Comes after visibility and styles, since both can change what the row has to arrange.
    this.boxBtns.refresh();
    if (autoTimerLabel) this.addTimerLabel(`${config.autoEnterFightWaittime}秒后${autoTimerLabel}`);
  }

  /**
   * Tied to the bottom edge, so it moves down when the box grows.
   */
  private addTimerLabel(text: string): void {
    const label = Object.assign(new Label(text), { color: messageColor, fontSize: messageSize });
    // 390 points from the top of the smallest box.
    this.addChild(Object.assign(label, { centerX: 0, bottom: 24 }));
  }

  private showHtml(): number {
    const { divMsg } = this;
    this.showMsg.visible = false;
    divMsg.visible = true;
    // The height of wrapped text depends on width, font and leading, so all of them are set before
    // the text, and the height is read last.
    divMsg.width = this.boxContent.width = htmlWidth;
    Object.assign(divMsg.style, { fontSize: messageSize, color: messageColor, leading: 12 });
    Object.assign(divMsg.style, { width: htmlWidth, wordWrap: true, align: this.style.msgAlign ?? 'center' });
    divMsg.innerHTML = this.text;
    return divMsg.contentHeight;
  }

  private showText(): number {
    const { showMsg } = this;
    this.divMsg.visible = false;
    showMsg.visible = true;
    if (this.style.msgAlign) showMsg.align = this.style.msgAlign;
    showMsg.text = this.text;
    // A short message shrinks its label, and the centred content box takes the same width.
    // Left-aligned text then still stands in the middle as a block; wrapped text that needs the
    // full width keeps it.
    if (showMsg.textWidth < showMsg.width) showMsg.width = showMsg.textWidth;
    this.boxContent.width = showMsg.width;
    return showMsg.textHeight;
  }

  /** The box grows with its message. */
  private fitTo(contentHeight: number): void {
    const frameHeight = contentHeight + framePadding;
    // Must be taken before the frame height is overwritten. Content of 200 gives a frame of 280
    // and a growth of 132, so a dialog of 440 becomes 572. The button row hangs on the bottom
    // edge, but the check box has a fixed y and is moved by hand.
    const growth = frameHeight - this.boxFrame.height;
    this.boxContent.height = contentHeight;
    this.boxFrame.height = frameHeight;
    if (this.chkPop) this.chkPop.y += growth;
    this.height += growth;
  }
}

export function applyButtonStyle(button: Button, style: ButtonStyle = {}): void {
  // Entries that are undefined are skipped, so the button keeps what its layout gave it.
  for (const [name, value] of Object.entries(style))
    if (value !== undefined) Object.assign(button, { [name]: value });
}
