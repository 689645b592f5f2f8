import { type Box, createLayer, ListBase, type ListCell, NodeEvent, runCallback, UIComponent } from '#engine';
import { ui } from '../../shell/ui';
import type { BaseDialog } from '../BaseDialog';
import type { OptimalLayers } from './OptimalLayers';

interface Cell extends ListCell {
  _index?: number | null;
  updateData?(item: unknown, index: number): void;
  startOptimal?(layers: OptimalLayers): void;
}

const dialogSearches = 5;

/** The list of layouts. */
export class List extends ListBase {
  static readonly ELASTIC_DISTANCE = 500;
  static readonly ELASTIC_BACKTIME = 500;

  declare private badgeLayer: Box;
  private _emptyView: UIComponent | null = null;
  private elastic = false;
  /** The dialog around the list has opened. */
  private opened = false;
  private hasData = false;
  private searches = 0;
  private layers: OptimalLayers | null = null;
  private optimalStarted = false;

  protected override createChildren(): void {
    super.createChildren();
    this.badgeLayer = createLayer(this.content);
    this.badgeLayer.visible = false;
  }

  // ---------------------------------------------------------------- data

  override get array(): unknown[] {
    return super.array;
  }
  override set array(value: unknown[]) {
    super.array = value;
    this.updateEmptyView();
  }

  get data(): unknown[] {
    return this.array;
  }
  set data(value: unknown[]) {
    this.array = value;
    if (this.hasData) return;
    this.hasData = true;
    this.startOptimal();
  }

  get dataSource(): unknown[] {
    return this.data;
  }
  set dataSource(value: unknown[]) {
    this.data = value;
  }

  /** Says that there is nothing, once the list has been given nothing: data may still be on their way. */
  get emptyView(): UIComponent | null {
    return this._emptyView;
  }
  set emptyView(value: UIComponent | null) {
    if (this._emptyView === value) return;
    this._emptyView?.removeSelf();
    this._emptyView = value;
    if (value) this.setChildIndex(value, this.getChildIndex(this.content));
    this.updateEmptyView();
  }

  private updateEmptyView(): void {
    if (this._emptyView) this._emptyView.visible = this.isFilled && this.length === 0;
  }

  /** Fills the one cell that shows an item, if one does. */
  updateItem(index: number): void {
    if (index < 0 || index >= this.length) return;
    const cell = this.getCell(index);
    if (cell) this.renderItem(cell, index);
  }

  // ---------------------------------------------------------------- cells

  protected override renderItem(cell: Cell, index: number): void {
    cell._index = index >= 0 && index < this.length ? index : null;
    super.renderItem(cell, index);
  }

  protected override fillCell(cell: Cell, index: number): void {
    if (this.renderHandler) runCallback(this.renderHandler, cell, index);
    else if (this.hasListener('render')) this.event('render', [cell, index, this]);
    else cell.updateData?.(this.getItem(index), index);
  }

  /** Hovering a cell changes nothing. */
  protected override listenToCell(cell: Cell): void {
    cell.hook(NodeEvent.DOWN, this, this.onCellMouse).hook(NodeEvent.CLICK, this, this.onCellMouse);
  }

  protected override cellCreated(cell: Cell): void {
    cell.visible = false;
    if (this.optimalStarted) cell.startOptimal?.(this.layers!);
  }

  // ---------------------------------------------------------------- scrolling

  /** The content can be pulled past its ends and swings back. */
  set enableElastic(value: boolean) {
    this.elastic = value;
    this.updateElastic();
  }

  private updateElastic(): void {
    if (!this.scrollBar) return;
    this.scrollBar.elasticDistance = this.elastic ? List.ELASTIC_DISTANCE : 0;
    this.scrollBar.elasticBackMs = this.elastic ? List.ELASTIC_BACKTIME : 0;
  }

  // ---------------------------------------------------------------- layers

  /** Above all cells; hidden until the dialog has opened. */
  getRenderBadgeLayer(): Box {
    return this.badgeLayer;
  }
  /** Below all cells. */
  getBottomLayer(): Box {
    return this.bottomLayer;
  }

  /** The layers that the cells share. They are made once, from the first class given. */
  createOptimalLayer<T extends OptimalLayers>(layerSet?: new () => T): T | null {
    if (!this.layers && layerSet) {
      this.layers = new layerSet();
      this.content.addChildAt(this.layers, this.content.getChildIndex(this.badgeLayer));
      this.startOptimal();
    }
    return this.layers as T | null;
  }

  /** Once there are data, layers and an open dialog, the cells move their parts into the layers. */
  startOptimal(): void {
    if (!this.opened || !this.hasData || !this.layers || this.optimalStarted) return;
    this.optimalStarted = true;
    for (const cell of this.cells as readonly Cell[]) cell.startOptimal?.(this.layers);
  }

  // ---------------------------------------------------------------- dialog

  /** The layout has built the list. */
  _afterInited(): void {
    const empty = this.getChildByName('empty');
    if (empty instanceof UIComponent) this.emptyView = empty;
    this.updateElastic();
    this.searches = 0;
    this.callLater(this.findDialog);
  }

  protected override displayChanged(): void {
    super.displayChanged();
    if (this.displayed && !this.opened) this.callLater(this.findDialog);
  }

  private findDialog(): void {
    if (this.opened) return;
    const dialog: BaseDialog | undefined = ui?.getParentDialog(this);
    if (dialog?.show) this.markOpen();
    else if (dialog) dialog.once('open', this, this.markOpen);
    else if (this.searches++ < dialogSearches) this.callLater(this.findDialog);
  }

  private markOpen(): void {
    if (this.destroyed) return;
    this.opened = true;
    this.startOptimal();
    for (const cell of this.cells) cell.updateBadge();
    this.badgeLayer.visible = true;
  }
}
