import { HtmlText, Label, now } from '#engine';
import { ImageView } from '../../base/component/ImageView';

const lifeMs = 4000;
const smallestHeight = 85;
/** Others write what stands in a bubble; it must not cover the screen. */
const largestText = { width: 160, height: 240 };
const color = '#FFFFFF';
/** Room over and under the text; the bubble's tip takes the most. */
const margins = { label: 2 * 10 + 25, html: 10 + 15 + 25 };

/** What an actor says, over his head; its position is the lower left corner. */
export class ActorChatPopView extends ImageView {
  private readonly label = new Label();
  private readonly html = new HtmlText();
  private createTime = 0;

  constructor(skin: string) {
    super(skin);
    this.sizeGrid = '37,22,73,61,0';
    this.width = 200;
    this.height = 126;
    this.anchorY = 1;
    Object.assign(this.label, { anchorX: 0.5, width: 150, x: 100, y: 10, fontSize: 20, leading: 6 });
    Object.assign(this.label, { color, wordWrap: true, visible: false });
    Object.assign(this.html, { x: 20, y: 10, width: largestText.width });
    Object.assign(this.html.style, { fontSize: 20, leading: 6, color, valign: 'bottom', wordWrap: true });
    this.addChild(this.label);
    this.addChild(this.html);
  }

  setText(text: string): void {
    this.label.text = text;
    this.show(this.label, this.label.textHeight + margins.label);
  }

  /** Other players write this; the element takes only harmless markup. */
  setHtmlText(text: string): void {
    const { html } = this;
    html.innerHTML = text;
    const isLarge = html.contentWidth > largestText.width || html.contentHeight > largestText.height;
    html.scrollRect = isLarge ? { x: 0, y: 0, ...largestText } : null;
    this.show(html, Math.min(html.contentHeight, largestText.height) + margins.html);
  }

  /** Its time is over. */
  checkIsRemove(): boolean {
    return now() - this.createTime > lifeMs;
  }

  private show(text: Label | HtmlText, height: number): void {
    this.createTime = now();
    this.label.visible = text === this.label;
    this.html.visible = text === this.html;
    this.height = Math.max(smallestHeight, height);
  }
}
