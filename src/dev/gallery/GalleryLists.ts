/*
 * Fills lists of several kinds with made-up data: long, grid, strip, empty, mixed and virtual.
 * `onCreate` sets the data, and the render handlers turn an index into what a cell shows. Cells
 * are used again for other rows, so a handler sets every property it cares about on each call,
 * also back to the plain state.
 */
import type { Box, ImageBase, Label, ListCell } from '#engine';
import { CellView } from '../../base/component/CellView';
import type { List } from '../../base/component/List';
import type { RichList } from '../../base/component/richList/RichList';
import { VirtualList } from '../../base/component/VirtualList';
import { View } from '../../base/View';

type NamedCell = ListCell & { lblName: Label };

const words = ['山', '水有清音', '不到长城非好汉', '海内存知己，天涯若比邻，无为在歧路，儿女共沾巾'];
/**
 * Counts from 1: `numbers(3)` is 1, 2, 3.
 */
const numbers = (count: number): number[] => Array.from({ length: count }, (_, index) => index + 1);

/**
 * Holds what the two cell classes below share. They add no code, but give each kind of cell a
 * class and name of its own, under which `devViews` lists them.
 */
class TextCell extends CellView {
  declare lblText: Label;
  override updateData(text: string): void {
    this.lblText.text = text;
  }
}
/** A row of a list of several kinds. */
export class GalleryNoticeCell extends TextCell {}
/** As high as its text. */
export class GalleryChatCell extends TextCell {}

export class GalleryLists extends View {
  declare lstRows: List;
  declare lstGrid: List;
  declare lstStrip: List;
  declare lstEmpty: List;
  declare lstChat: RichList;
  declare boxVirtual: Box;

  protected override onCreate(): void {
    this.lstRows.enableElastic = true;
    this.lstRows.data = numbers(1000);
    this.lstGrid.data = numbers(60);
    this.lstStrip.data = numbers(20);
    this.lstEmpty.data = [];
    // Picks the kind of cell from the text, 0 for notices and 1 for the rest. It is set before the
    // data, so the first fill can already use it.
    this.lstChat.itemRendererFunction = (text: string) => (text.startsWith('第') ? 0 : 1);
    // One text in five is a notice: 1, 6, 11 and so on. The others take turns with the words, so 7
    // gets the longest and the heights differ from row to row.
    this.lstChat.data = numbers(400).map((n) => (n % 5 === 1 ? `第 ${n} 条` : `${n} ${words[n % 4]}`));
    const virtual = this.boxVirtual.addChild(new VirtualList(GalleryChatCell, 8));
    // The size is set before the data, so the list knows its room when the texts arrive.
    virtual.size(this.boxVirtual.width, this.boxVirtual.height);
    virtual.array = numbers(400).map((n) => `${n} ${words[(n * 7) % 4]}`);
  }

  protected onLstRowsRender(cell: NamedCell, index: number): void {
    cell.lblName.text = `第 ${index + 1} 行`;
    cell.alpha = this.lstRows.selectedIndex === index ? 1 : 0.8;
  }
  protected onLstRowsSelect(): void {
    // Renders the rows again, so that the row selected before goes back to 0.8 and the new one to
    // full strength.
    this.lstRows.refresh();
  }
  protected onLstGridRender(cell: ListCell & { imgIcon: ImageBase }, index: number): void {
    // Twenty icons take turns: index 23 shows 2204.
    cell.imgIcon.skin = `item.d/${2201 + (index % 20)}_t.png`;
    // Cells 2, 9, 16 and so on get a badge; the others have theirs taken off.
    cell.badge = index % 7 === 2;
  }
  protected onLstStripRender(cell: NamedCell, index: number): void {
    cell.lblName.text = String(index + 1);
  }
}
