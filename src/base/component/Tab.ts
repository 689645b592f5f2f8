import {
  Box,
  ButtonBase,
  type Callback,
  type DisplayNode,
  NodeEvent,
  runCallback,
  UIComponent,
} from '#engine';
import { Button } from './Button';

type TabItem = UIComponent & { selected?: boolean };
type Look = Pick<
  Button,
  | 'skin'
  | 'sizeGrid'
  | 'labelColors'
  | 'labelSize'
  | 'labelBold'
  | 'labelStroke'
  | 'labelStrokeColor'
  | 'labelFont'
  | 'labelPadding'
  | 'strokeColors'
>;

/**
 * A row of buttons of which one is selected. They are made from `labels`, or are the children "item0",
 * "item1" and so on; a child named "select" marks the selected one.
 */
export class Tab extends Box {
  /** Key of the sound of a change. */
  static soundString = '';

  selectHandler: Callback | null = null;
  readonly items: TabItem[] = [];
  private made: Button[] = [];
  private _labels = '';
  private _direction: 'horizontal' | 'vertical' = 'horizontal';
  private _space = 0;
  private _selectedIndex = -1;
  private readonly look: Partial<Look> = {};

  override get componentType(): string {
    return 'Tab';
  }

  /** Captions, separated by commas. */
  get labels(): string {
    return this._labels;
  }
  set labels(value: string) {
    if (this._labels === value) return;
    this._labels = value;
    for (const item of this.made) item.destroy();
    this.made = [];
    if (value) for (const label of value.split(',')) this.makeItem(label);
    this.initItems();
    this.requestArrange();
  }

  get direction(): 'horizontal' | 'vertical' {
    return this._direction;
  }
  set direction(value: 'horizontal' | 'vertical') {
    this._direction = value;
    this.callLater(this.arrange);
  }
  get space(): number {
    return this._space;
  }
  set space(value: number) {
    this._space = value;
    this.callLater(this.arrange);
  }

  get selectedIndex(): number {
    return this._selectedIndex;
  }
  set selectedIndex(value: number) {
    if (this._selectedIndex !== value) {
      this.setSelected(this._selectedIndex, false);
      this._selectedIndex = value;
      this.setSelected(value, true);
      this.event(NodeEvent.CHANGE);
      runCallback(this.selectHandler, value);
    }
    this.placeMarker();
  }
  get selection(): TabItem | null {
    return this.items[this._selectedIndex] ?? null;
  }
  set selection(item: TabItem | null) {
    this.selectedIndex = item ? this.items.indexOf(item) : -1;
  }

  /** Adds an item behind the others and answers its position. */
  addItem(item: TabItem): number {
    item.name = `item${this.items.length}`;
    this.addChild(item);
    this.initItems();
    this.callLater(this.arrange);
    return this.items.length - 1;
  }

  /** The layout has built the group. */
  _afterInited(): void {
    this.initItems();
  }

  /** Takes the children by their names. */
  initItems(): void {
    for (const item of this.items) item.unhook(NodeEvent.CLICK, this, this.onItemClick);
    this.items.length = 0;
    for (let index = 0; ; index++) {
      const item = this.getChildByName(`item${index}`);
      if (!(item instanceof UIComponent)) break;
      if (item instanceof ButtonBase) item.toggle = false;
      item.hook(NodeEvent.CLICK, this, this.onItemClick);
      this.items.push(item);
    }
    this.setSelected(this._selectedIndex, true);
    this.placeMarker();
  }

  private makeItem(label: string): void {
    const item = new Button('', label);
    item.name = `item${this.made.length}`;
    item.enableAnimating = false;
    Object.assign(item, this.look);
    item.hook(NodeEvent.RESIZE, this, this.requestArrange);
    this.made.push(item);
    this.addChild(item);
  }

  private onItemClick({ currentTarget }: { currentTarget: DisplayNode }): void {
    this.selectedIndex = this.items.indexOf(currentTarget as TabItem);
  }

  private setSelected(index: number, selected: boolean): void {
    const item = this.items[index];
    if (item) item.selected = selected;
  }

  private requestArrange(): void {
    this.callLater(this.arrange);
  }

  /** Items of the layout stand where it puts them. */
  private arrange(): void {
    let place = 0;
    for (const item of this.made) {
      if (this._direction === 'vertical') item.y = place;
      else item.x = place;
      place += (this._direction === 'vertical' ? item.height : item.width) + this._space;
    }
    this.placeMarker();
    this._sizeChanged(); // who is centred or hangs on the right stands elsewhere now
  }

  /** The marker is centred on its own place. */
  private placeMarker(): void {
    const marker = this.getChildByName('select');
    if (!marker) return;
    const item = this.selection;
    marker.visible = this._selectedIndex !== -1;
    // A pressed item stands on its middle.
    if (item) marker.x = item.x + (item.width / 2 - item.pivotX) * item.scaleX;
  }

  // ---------------------------------------------------------------- look of the items made from labels

  private setLook<K extends keyof Look>(key: K, value: Look[K]): void {
    this.look[key] = value;
    for (const item of this.made) (item as Look)[key] = value;
  }
  get skin(): string {
    return this.look.skin ?? '';
  }
  set skin(value: string) {
    this.setLook('skin', value);
  }
  set sizeGrid(value: string) {
    this.setLook('sizeGrid', value);
  }
  set labelColors(value: string) {
    this.setLook('labelColors', value);
  }
  set labelSize(value: number) {
    this.setLook('labelSize', value);
  }
  set labelBold(value: boolean) {
    this.setLook('labelBold', value);
  }
  set labelStroke(value: number) {
    this.setLook('labelStroke', value);
  }
  set labelStrokeColor(value: string) {
    this.setLook('labelStrokeColor', value);
  }
  set labelFont(value: string) {
    this.setLook('labelFont', value);
  }
  set labelPadding(value: string) {
    this.setLook('labelPadding', value);
  }
  set strokeColors(value: string) {
    this.setLook('strokeColors', value);
  }
}
