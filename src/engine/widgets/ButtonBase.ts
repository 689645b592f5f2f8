import { NodeEvent } from '../display/NodeEvent';
import { trimKey, UIComponent } from '../display/UIComponent';
import { type Callback, runCallback } from '../Handler';
import type { PointerInput } from '../stage/PointerInput';
import { stage } from '../stage/Stage';
import { Label } from '../text/Label';
import { ImageBase } from './ImageBase';

/** State that a pointer event leads to. */
const stateAfter: Record<string, number> = {
  [NodeEvent.OVER]: 1,
  [NodeEvent.DOWN]: 2,
  [NodeEvent.UP]: 0,
  [NodeEvent.OUT]: 0,
};

const pointerEvents = [NodeEvent.DOWN, NodeEvent.UP, NodeEvent.OVER, NodeEvent.OUT, NodeEvent.CLICK];

/** A picture with a caption that can be pressed and, as a toggle, stay pressed. */
export class ButtonBase extends UIComponent {
  /** Colours of captions that have none of their own: normal, under the pointer, pressed, locked. */
  static defaultLabelColors = ['#32556b', '#32cc6b', '#ff0000', '#c0c0c0'];

  toggle = false;
  clickHandler: Callback | null = null;
  declare readonly bitmap: ImageBase;

  protected colors = [...ButtonBase.defaultLabelColors];
  /** Outline colours by state; without them the caption keeps its own. */
  protected strokes: string[] | null = null;
  /** Picture and caption fill the button; otherwise the caption stands behind the picture. */
  protected autoSize = true;
  private _state = 0;
  private _selected = false;
  private _soundId = '';
  declare private caption?: Label;
  /** What it offered when it was last drawn; nothing while it was hidden. */
  declare private offered?: string;

  constructor(skin = '', label = '') {
    super();
    if (skin) this.skin = skin;
    if (label) this.label = label;
  }

  override get componentType(): string {
    return 'Button';
  }

  protected override createChildren(): void {
    const bitmap = new ImageBase();
    (this as { bitmap: ImageBase }).bitmap = bitmap;
    this.addChild(bitmap);
    bitmap.hook(NodeEvent.RESIZE, this, this.fitContent);
  }

  protected override initialize(): void {
    for (const type of pointerEvents) this.hook(type, this, this.onMouse);
  }

  get skin(): string {
    return this.bitmap.skin;
  }
  set skin(value: string) {
    this.bitmap.skin = value;
    this.callLater(this.updateOffer);
  }
  get sizeGrid(): string {
    return this.bitmap.sizeGrid;
  }
  set sizeGrid(value: string) {
    this.bitmap.sizeGrid = value;
  }

  // ---------------------------------------------------------------- caption

  /** The caption's label, made when it is first needed. */
  get text(): Label {
    if (!this.caption) {
      this.caption = new Label();
      this.caption.hook(NodeEvent.RESIZE, this, this.fitContent);
      this.caption.align = 'center';
      this.caption.valign = 'middle';
      this.caption.overflow = 'shrink';
      this.caption.padding = '0,8,0,8';
      this.caption.color = this.colors[0]!;
      this.addChildAt(this.caption, this.getChildIndex(this.bitmap) + 1);
      this.fitContent();
    }
    return this.caption;
  }
  get label(): string {
    return this.caption?.text ?? '';
  }
  set label(value: string) {
    if (value || this.caption) this.text.text = value;
    this.callLater(this.updateOffer);
  }

  /** What a click does, as far as the player can tell. Numbers may run. */
  protected get meaning(): string {
    return `${this.skin} ${this.label.replace(/\d+/g, '')}`;
  }

  /** Whoever taps has seen the meaning before. */
  protected updateOffer(): void {
    const before = this.offered;
    this.offered = this.visible ? this.meaning : '';
    if (before !== undefined && this.offered && this.offered !== before) this.meaningChanged();
  }

  protected meaningChanged(): void {
    stage.noteUnseen(this);
  }

  protected override visibleChanged(): void {
    super.visibleChanged();
    this.callLater(this.updateOffer);
  }

  /** Comma-separated, one for each state; a single colour stands for all. */
  get labelColors(): string {
    return this.colors.join(',');
  }
  set labelColors(value: string) {
    const colors = value.split(',').map((color) => color.trim());
    this.colors = ButtonBase.defaultLabelColors.map(
      (usual, state) => (colors.length === 1 ? colors[0] : colors[state]) || usual,
    );
    this.callLater(this.changeState);
  }
  get strokeColors(): string {
    return this.strokes?.join(',') ?? '';
  }
  set strokeColors(value: string) {
    this.strokes = value ? value.split(',') : null;
    this.callLater(this.changeState);
  }

  get labelSize(): number {
    return this.text.fontSize;
  }
  set labelSize(value: number) {
    this.text.fontSize = value;
  }
  get labelBold(): boolean {
    return this.text.bold;
  }
  set labelBold(value: boolean) {
    this.text.bold = value;
  }
  get labelStroke(): number {
    return this.text.stroke;
  }
  set labelStroke(value: number) {
    this.text.stroke = value;
  }
  get labelStrokeColor(): string {
    return this.text.strokeColor;
  }
  set labelStrokeColor(value: string) {
    this.text.strokeColor = value;
  }
  get labelFont(): string {
    return this.text.font;
  }
  set labelFont(value: string) {
    this.text.font = value;
  }
  /** "top,right,bottom,left" */
  get labelPadding(): string {
    return this.text.padding;
  }
  set labelPadding(value: string) {
    this.text.padding = value;
  }

  // ---------------------------------------------------------------- state

  get selected(): boolean {
    return this._selected;
  }
  set selected(value: boolean) {
    if (this._selected === value) return;
    this._selected = value;
    this.state = this.restState;
    this.event(NodeEvent.CHANGE);
  }

  /** Key of the sound that a click makes. */
  get soundId(): string {
    return this._soundId;
  }
  set soundId(value: string) {
    this._soundId = trimKey(value);
  }

  /** State while nobody presses. */
  protected get restState(): number {
    return this._selected ? 2 : 0;
  }

  /** 0 normal, 1 under the pointer, 2 pressed or selected, 3 locked. */
  protected get state(): number {
    return this._state;
  }
  protected set state(value: number) {
    if (this._state === value) return;
    this._state = value;
    this.callLater(this.changeState);
  }

  /** Shows the state; runs once before the next drawing. */
  protected changeState(): void {
    if (!this.caption) return;
    this.caption.color = this.colors[this._state] ?? this.colors[0]!;
    const stroke = this.strokes?.[Math.min(this._state, this.strokes.length - 1)];
    if (stroke) this.caption.strokeColor = stroke;
  }

  protected onMouse(event: PointerInput): void {
    if (event.type === NodeEvent.CLICK) this.click();
    else if (!this._selected) this.state = stateAfter[event.type] ?? this._state;
  }

  /** What a click on the button does by itself. */
  protected click(): void {
    if (this.toggle) this.selected = !this.selected;
    runCallback(this.clickHandler);
  }

  // ---------------------------------------------------------------- size

  protected override _sizeChanged(): void {
    this.fitContent();
    super._sizeChanged();
  }

  /** Lays picture and caption over the button, or side by side. */
  protected fitContent(): void {
    const { bitmap, caption } = this;
    if (this.autoSize) {
      bitmap.size(this._width, this._height);
      caption?.size(this.width, this.height);
      return;
    }
    const room = this.hasHeight ? this._height : bitmap.height;
    bitmap.y = Math.max(0, (room - bitmap.height) / 2);
    if (!caption) return;
    caption.x = bitmap.source?.width ?? 0;
    if (!caption.hasHeight) caption.y = Math.max(0, (room - caption.height) / 2);
  }

  protected override measureWidth(): number {
    return this.autoSize && this.bitmap.source ? this.bitmap.source.width : super.measureWidth();
  }
  protected override measureHeight(): number {
    return this.autoSize && this.bitmap.source ? this.bitmap.source.height : super.measureHeight();
  }
}
