import { type DisplayNode, NodeEvent, type PointerInput, type UIComponent } from '#engine';
import type { EventKind } from '../SkinRecord';
import { type CompInfo, View } from '../View';
import type { List } from './List';
import type { OptimalLayers } from './OptimalLayers';

/** Width of the red point until its picture has come. */
const badgeWidth = 28;

/** A view that can have its parts drawn in the layers of the list. */
export interface OptimalView extends UIComponent {
  optimal?(layers: OptimalLayers, scale?: { scaleX: number; scaleY: number }): void;
}

/** Cell of a list. */
export class CellView extends View {
  static readonly EVENT_CHILD_VIEW_CLICK = 'cellChildClick';

  /** Position in the list's data of the item shown. */
  declare _index: number | null;
  /** False places the red point like that of any component. */
  displayIndexDisabled = true;

  /** Shows an item. */
  updateData(_item: unknown, _index: number): void {}

  /** Moves parts into the layers that the cells of the list share. */
  startOptimal(_layers: OptimalLayers): void {}

  /** The owner of the list hears the buttons of all its cells in one place. */
  override registerEvent(info: CompInfo, kind: EventKind): void {
    if (!info.comp) return;
    if (kind === 'click') {
      info.comp.on(NodeEvent.CLICK, this, (event: PointerInput) => {
        this.getList()?.event(CellView.EVENT_CHILD_VIEW_CLICK, [event, this._index, info.name]);
      });
    }
    super.registerEvent(info, kind);
  }

  /** It shows the item that its list has selected. */
  protected get isChosen(): boolean {
    const list = this.getList() as List | null;
    return list !== null && list.selectedIndex === this._index;
  }

  /** The list around this cell, of either kind. */
  getList(): UIComponent | null {
    let node: DisplayNode | null = this.parent;
    while (node && (node as UIComponent).componentType !== 'List') node = node.parent;
    return node as UIComponent | null;
  }

  /** Draws the parts of a child view in the layers of the list. */
  optimalView(view: OptimalView, scaleSource?: UIComponent): void {
    const layers = this.getCellList()?.createOptimalLayer();
    if (!layers) return;
    const scale = scaleSource && { scaleX: scaleSource.scaleX, scaleY: scaleSource.scaleY };
    view.optimal?.(layers, scale);
  }

  /** Puts a child's red point above all cells; false outside of a list. */
  popChildViewBadge(child: UIComponent): boolean {
    const content = this.getCellList()?.content;
    let steps = 0;
    let node: DisplayNode | null = child;
    for (; node && node !== content; node = node.parent) steps++;
    if (!node) return false;
    child.badgeStyle = { displayIndex: steps };
    return true;
  }

  /** The red point lies on a layer above all cells, where the next cell does not cover it. */
  protected override placeBadge(): void {
    const image = this.badgeImage;
    if (this.destroyed || !image) return;
    if (!this.displayIndexDisabled) {
      super.placeBadge();
      return;
    }
    image.flybackToParent();
    if (image.parent !== this) this.addChild(image);
    const { diffX = 0, diffY = 0, scale = 1 } = this.badgeStyle ?? {};
    image.x = this.width - (image.width || badgeWidth) + diffX;
    image.y = diffY;
    if (this.badgeStyle) image.scaleX = image.scaleY = scale;
    const layer = this.getCellList()?.getRenderBadgeLayer();
    if (layer) image.leaveToTarget(layer);
  }

  /** Only lists of equal cells have layers. */
  private getCellList(): List | null {
    const list = this.getList() as List | null;
    return list && 'createOptimalLayer' in list ? list : null;
  }
}
