import { callLater, type Label, NodeEvent } from '#engine';
import { CellView } from '../component/CellView';
import type { ImageView } from '../component/ImageView';
import type { List } from '../component/List';

/** One tab of a strip; it is as large as its background, as far as there is room. */
export class TabItemCellView extends CellView {
  declare imgBg: ImageView;
  declare imgItem: ImageView;
  declare lblItem: Label;

  /** Its module is closed; set by the module unlock. */
  isLock = false;
  /** What the strip has bound to the cell for the item it shows. */
  boundOpenKey = '';
  boundBadge = 0;
  private room = Number.POSITIVE_INFINITY;

  protected override onCreate(): void {
    super.onCreate();
    this.imgBg.on(NodeEvent.RESIZE, this, this.takeSize);
    this.takeSize();
  }

  /** Tabs that share a strip may have to be narrower than their backgrounds. */
  set widest(width: number) {
    if (this.room === width) return;
    this.room = width;
    this.imgBg.width = Number.NaN; // its own
    this.takeSize();
  }

  private takeSize(): void {
    if (this.imgBg.width > this.room) this.imgBg.width = this.room;
    const { width, height } = this.imgBg;
    if (!width || !height || (width === this.width && height === this.height)) return;
    this.size(width, height);
    const list = this.getList() as List | null;
    if (!list) return;
    list.refresh();
    callLater(list, showChosen);
  }
}

/** The strip is longer than it was when it scrolled there. */
function showChosen(this: List): void {
  this.reveal(this.selectedIndex);
}
