/*
 * Draws chat lines as rich text in cells that grow with their content, with coloured bands behind
 * those whose event asks for them. Both cells share the code and differ in `lineStyle`. Filling a
 * cell runs in a fixed order, from width to text to height to bands, as each step measures the one
 * before.
 */
import { openTypeKey } from '#data';
import { type DisplayNode, type HtmlText, NodeEvent, type PointerInput } from '#engine';
import { CellView } from '../../base/component/CellView';
import { gameGlobal } from '../../shell/gameGlobal';
import type { ChatMessage } from './ChatMessage';
import { withExpressions } from './expressions';

const invitation = 7;

interface LineStyle {
  fontSize: number;
  leading: number;
  x: number;
  y: number;
  expression: number;
}

/** A line of the home screen's strip, as high as its text. */
export class ChatNewCellView extends CellView {
  declare divMsg: HtmlText;
  declare private line?: ChatMessage;

  protected get lineStyle(): LineStyle {
    return { fontSize: 18, leading: 5, x: 3, y: 3, expression: 22 };
  }

  protected override createChildren(): void {
    super.createChildren();
    const { fontSize, leading, x, y } = this.lineStyle;
    Object.assign(this.divMsg.style, {
      color: '#ffeec3',
      fontSize,
      leading,
      valign: 'bottom',
      wordWrap: true,
    });
    this.divMsg.x = x;
    this.divMsg.y = y;
    this.divMsg.on(NodeEvent.LINK, this, this.onLink);
  }

  override updateData(line: ChatMessage): void {
    const { x, y, expression } = this.lineStyle;
    this.line = line;
    // Without a list, or with one whose width is still 0, the cell keeps its own width.
    this.width = (this.getList() as DisplayNode | null)?.width || this.width;
    // The margin counts on both sides: 400 with an `x` of 10 leaves 380 for wrapping.
    this.divMsg.style.width = this.divMsg.width = this.width - 2 * x;
    this.divMsg.innerHTML = withExpressions(line.msg, expression);
    this.height = this.divMsg.contentHeight + 2 * y;
    // Comes last because the lowest band reaches down to the new height.
    this.drawBands(line.event?.bannerColor);
  }

  /** One behind each line of the text, without a gap between them. */
  private drawBands(color = ''): void {
    this.graphics.clear();
    if (!color) return;
    const { x, y } = this.lineStyle;
    const { lines } = this.divMsg;
    let top = 0;
    for (const [index, { w }] of lines.entries()) {
      // A band ends where the next line starts: with lines at 0 and 23 and a margin of 3, the
      // first covers 0 to 26 and the second the rest of the cell.
      const bottom = index === lines.length - 1 ? this.height : y + lines[index + 1]!.y;
      this.graphics.rect(0, top, w + 2 * x, bottom - top, color);
      top = bottom;
    }
  }

  private onLink(_href: string, input?: PointerInput): void {
    const { modelId = 0, param = [] } = this.line ?? {};
    const [team, scene] = param;
    // Links in other kinds of lines, or without a scene, do nothing here and let the click pass
    // on.
    if (modelId !== invitation || scene === undefined) return;
    // Keeps the click from nodes further up, such as a list that opens a menu on it.
    input?.stopPropagation();
    const { mOpen, fight } = gameGlobal.manager;
    if (mOpen.checkModuleOpenByID(openTypeKey.luopan, true))
      fight.tryEnterMultiCopyBattle(Number(scene), Number(team));
  }
}

/** The same in the chat dialog. */
export class ChatCellView extends ChatNewCellView {
  protected override get lineStyle(): LineStyle {
    return { fontSize: 24, leading: 6, x: 10, y: 6, expression: 30 };
  }
}
