/*
 * Joins a button showing the chosen text with a list that lives on the stage while open, outside
 * this component's own tree. Setters that affect the rows store their value and defer one
 * `changeList`, which rebuilds the list; opening forces a pending rebuild first, because placement
 * needs the final height. A choice passes through `selectedIndex`, which updates the text before
 * telling listeners. Since the list is no child of the box, closing, hiding and destroying have to
 * deal with it explicitly.
 */
import {
  ButtonBase,
  type Callback,
  type LayoutNode,
  ListBase,
  type ListCell,
  NodeEvent,
  type PointerInput,
  runCallback,
  stage,
  UIComponent,
} from '#engine';
import { ImageView } from './ImageView';

/** Room above and below the text of a default item, together. */
const itemRoom = 6;

/** Shows one of several texts; a press opens the list of them. */
export class ComboBox extends UIComponent {
  /** Inner spacing of a default item: "top,right,bottom,left". */
  itemPadding = '3,3,3,3';
  itemAlign = 'left';
  selectHandler: Callback | null = null;

  /**
   * `declare` emits no field, so no initialiser can reset what `createChildren` assigns.
   */
  declare readonly button: ButtonBase;
  declare readonly list: ListBase;
  private texts: string[] = [];
  private _selectedIndex = -1;
  private _visibleNum = 6;
  private _itemSize = 22;
  private colors = ['#5e95b6', '#ffffff', '#000000'];
  private _itemRender: LayoutNode | (new () => ListCell) | null = null;
  private _scrollBarSkin = '';
  private background: ImageView | null = null;

  override get componentType(): string {
    return 'ComboBox';
  }

  protected override createChildren(): void {
    const self = this as { button: ButtonBase; list: ListBase };
    self.button = new ButtonBase();
    self.list = new ListBase();
    this.button.left = this.button.right = this.button.top = this.button.bottom = 0;
    this.addChild(this.button);
    this.button.hook(NodeEvent.CLICK, this, this.toggleList);
    this.list.renderHandler = (cell: ListCell, index: number) => this.renderItem(cell, index);
    this.list.mouseHandler = (event: PointerInput, index: number) => this.onItemMouse(event, index);
  }

  // ---------------------------------------------------------------- items

  /** The texts, separated by commas. */
  get labels(): string {
    return this.texts.join(',');
  }
  set labels(value: string) {
    // Splitting an empty string would give one empty text, hence the separate case.
    this.texts = value ? value.split(',') : [];
    // An index still in range is kept without a CHANGE, even if its text is now another; index 3
    // with two new texts becomes -1 and does raise one.
    if (this._selectedIndex >= this.texts.length) this.selectedIndex = -1;
    this.showSelection();
    this.requestList();
  }

  get selectedIndex(): number {
    return this._selectedIndex;
  }
  /**
   * The range is not checked: an index without a text shows an empty caption. Setting the present
   * index again raises no event and calls no handler.
   */
  set selectedIndex(value: number) {
    if (this._selectedIndex === value) return;
    this._selectedIndex = value;
    this.showSelection();
    this.event(NodeEvent.CHANGE);
    runCallback(this.selectHandler, value);
  }
  get selectedItem(): string | null {
    return this.texts[this._selectedIndex] ?? null;
  }
  set selectedItem(value: string | null) {
    // An unknown text gives -1 and so clears the selection; of equal texts the first is taken.
    this.selectedIndex = value === null ? -1 : this.texts.indexOf(value);
  }

  /** Child that shows the selection in place of the button's caption. */
  getLabel(): (UIComponent & { text: string }) | null {
    return (this.getChildByName('label') as (UIComponent & { text: string }) | undefined) ?? null;
  }

  // ---------------------------------------------------------------- look

  get skin(): string {
    return this.button.skin;
  }
  set skin(value: string) {
    this.button.skin = value;
  }
  set sizeGrid(value: string) {
    this.button.sizeGrid = value;
  }
  set labelSize(value: number) {
    this.button.labelSize = value;
  }
  set labelColors(value: string) {
    this.button.labelColors = value;
  }
  set labelPadding(value: string) {
    this.button.labelPadding = value;
  }

  /** Items seen at once. */
  get visibleNum(): number {
    return this._visibleNum;
  }
  set visibleNum(value: number) {
    this._visibleNum = value;
    this.requestList();
  }
  /** Font size of the items; with an `itemRender`, their height. */
  get itemSize(): number {
    return this._itemSize;
  }
  set itemSize(value: number) {
    this._itemSize = value;
    this.requestList();
  }
  /** Separated by commas; the third is that of the texts. */
  get itemColors(): string {
    return this.colors.join(',');
  }
  set itemColors(value: string) {
    this.colors = value.split(',');
    this.requestList();
  }
  get itemRender(): LayoutNode | (new () => ListCell) | null {
    return this._itemRender;
  }
  set itemRender(value: LayoutNode | (new () => ListCell) | null) {
    this._itemRender = value;
    this.requestList();
  }
  get scrollBarSkin(): string {
    return this._scrollBarSkin;
  }
  set scrollBarSkin(value: string) {
    this.setScrollBarSkin(value);
  }
  setScrollBarSkin(skin: string): void {
    this._scrollBarSkin = skin;
    this.list.vScrollBarSkin = skin;
  }

  /** Picture behind the list. */
  get listSkin(): string {
    return this.background?.skin ?? '';
  }
  set listSkin(value: string) {
    this.getBackground().skin = value;
  }
  set listSkinSizeGrid(value: string) {
    this.getBackground().sizeGrid = value;
  }

  private getBackground(): ImageView {
    if (!this.background) {
      this.background = new ImageView();
      this.background.left = this.background.right = this.background.top = this.background.bottom = 0;
      // Index 0 keeps the picture behind the list's other children.
      this.list.addChildAt(this.background, 0);
    }
    return this.background;
  }

  private showSelection(): void {
    const label = this.getLabel() ?? this.button.text;
    label.text = this.selectedItem ?? '';
  }

  /** The layout has built the box. */
  _afterInited(): void {
    // A child named "label" may have come after the texts were set, so the selection is written
    // once more, now into that child.
    this.showSelection();
  }

  // ---------------------------------------------------------------- list

  get isOpen(): boolean {
    return this.list.parent !== null;
  }
  set isOpen(value: boolean) {
    if (value === this.isOpen) return;
    if (value) this.openList();
    else this.closeList();
  }

  private toggleList(): void {
    this.isOpen = !this.isOpen;
  }

  /**
   * Places the list on the stage in the box's on-screen scale, as it does not inherit the scale of
   * the box's parents. A box 200 wide that covers 100 on the stage gives `scaleX` 0.5.
   */
  private openList(): void {
    const { list } = this;
    // Without this, `list.height` could still be that of the former texts or item size.
    this.runCallLater(this.changeList);
    const { x, y } = this.localToGlobal({ x: 0, y: 0 });
    const corner = this.localToGlobal({ x: this.width, y: this.height });
    list.scaleX = (corner.x - x) / this.width;
    list.scaleY = (corner.y - y) / this.height;
    const height = list.height * list.scaleY;
    list.x = x;
    // Below the box by default, above it if the list would cross the lower edge and there is room.
    // With a stage of 1280, a box from 1100 to 1140 and a list of 168, 1308 is too low, so y
    // becomes 932. If neither side has room it stays below.
    list.y = corner.y + height > stage.height && y >= height ? y - height : corner.y;
    stage.addChild(list);
    // Without a selection the index is -1, which becomes the first row.
    list.scrollTo(Math.max(0, this._selectedIndex));
    stage.hook(NodeEvent.DOWN, this, this.onStagePress);
  }

  private closeList(): void {
    this.list.removeSelf();
    stage.unhook(NodeEvent.DOWN, this, this.onStagePress);
  }

  private onStagePress({ target }: PointerInput): void {
    // Presses on the box itself are left to `toggleList`; closing here would make the click that
    // follows open the list again.
    if (!this.list.contains(target) && !this.contains(target)) this.closeList();
  }

  private requestList(): void {
    this.callLater(this.changeList);
  }

  /**
   * Default rows are the font size plus `itemRoom`: 22 + 6 = 28, so three texts make a list 84
   * high. The row count stays between 1 and the larger of 1 and `visibleNum`; with no texts, one
   * row's height remains.
   */
  private changeList(): void {
    const { list, texts, width } = this;
    const itemHeight = this._itemRender ? this._itemSize : this._itemSize + itemRoom;
    const rows = Math.max(1, Math.min(this._visibleNum, texts.length));
    list.itemRender = this._itemRender ?? this.describeItem(width, itemHeight);
    list.repeatX = 1;
    list.vScrollBarSkin = this._scrollBarSkin;
    list.size(width, rows * itemHeight);
    list.array = texts.map((label) => ({ label }));
  }

  private describeItem(width: number, height: number): LayoutNode {
    const label = {
      x: 1,
      width: width - 2,
      height,
      fontSize: this._itemSize,
      color: this.colors[2] ?? '#000000',
      align: this.itemAlign,
      padding: this.itemPadding,
    };
    return {
      type: 'Box',
      props: { width, height },
      child: [{ type: 'Label', name: 'label', props: label }],
    };
  }

  private renderItem(cell: ListCell, index: number): void {
    const text = this.texts[index];
    if (text === undefined) return;
    const label = cell.getChildByName('label') as (UIComponent & { text: string }) | undefined;
    if (label) label.text = text;
    // A cell may have shown another item under the pointer before, so its highlight is reset.
    this.rollItem(index, false);
  }

  private rollItem(index: number, over: boolean): void {
    const rollBox = this.list.getCell(index)?.getChildByName('rollBox');
    if (rollBox) rollBox.visible = over;
  }

  private onItemMouse({ type }: PointerInput, index: number): void {
    if (type === NodeEvent.OVER || type === NodeEvent.OUT) this.rollItem(index, type === NodeEvent.OVER);
    if (type !== NodeEvent.CLICK) return;
    this.selectedIndex = index;
    // Closes even when the chosen item was already selected and no CHANGE was raised.
    this.closeList();
  }

  protected override _sizeChanged(): void {
    super._sizeChanged();
    // The width is part of the default item's description and of the list's size, so both must be
    // made anew.
    this.requestList();
  }

  protected override displayChanged(): void {
    super.displayChanged();
    // The list hangs on the stage and would stay visible after its box has left it.
    if (!this.displayed && this.isOpen) this.closeList();
  }

  override destroy(destroyChildren?: boolean): void {
    if (this.destroyed) return;
    // Takes the stage hook away as well, which would otherwise still point to this box.
    this.closeList();
    this.list.destroy();
    super.destroy(destroyChildren);
  }
}
