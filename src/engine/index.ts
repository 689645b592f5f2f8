/**
 * The 2D engine as the game sees it. Import it as `#engine`; nothing outside this folder reaches further in.
 * Units: design points, degrees, milliseconds. A node of ours holds a Pixi container and is none.
 */

import type { Box } from './Box';
import type { DisplayNode } from './DisplayNode';
import type { Callback } from './Handler';
import type { ImageBase } from './ImageBase';
import type { Align, Label, VerticalAlign } from './Label';
import type { PointerInput } from './PointerInput';
import type { UIComponent } from './UIComponent';

export { EventDispatcher, type Method } from './EventDispatcher';
export { reportError, setErrorReporter } from './errors';
export { type Callback, Handler, runCallback } from './Handler';

// ---------------------------------------------------------------- time

export { callLater, clearCallLater, runCallLater } from './callLater';
export { now, setClock } from './clock';
export { Ease, type Easing } from './Ease';
export { stepFrame } from './frameLoop';
export { Timeline } from './Timeline';
export { Tween, type TweenOptions } from './Tween';
export { timers } from './timers';

// ---------------------------------------------------------------- display tree

export { ColorMatrixFilter, type Filter } from 'pixi.js';
export { Box } from './Box';
export { DisplayNode, type Point, type Rectangle } from './DisplayNode';
export { device } from './device';
export { FrameSprite } from './FrameSprite';
export { Graphics } from './Graphics';
export { NodeEvent } from './NodeEvent';
export type { PointerInput } from './PointerInput';
export { type StageOptions, stage } from './Stage';
export { type BadgeStyle, UIComponent } from './UIComponent';

// ---------------------------------------------------------------- resources

export { type LoadOptions, type LoadTicket, loader, type ResourceRequest, type ResourceType } from './Loader';
export { Texture } from './Texture';

// ---------------------------------------------------------------- widgets

export { BitmapFont, type BitmapFontFile } from './BitmapFont';
export { ImageBase } from './ImageBase';
export { type Align, Label, type VerticalAlign } from './Label';
export { TextInput } from './TextInput';
export { formatText } from './text/formatText';

export interface HtmlLine {
  h: number;
  w: number;
  y: number;
}
export interface HtmlStyle {
  color: string;
  fontSize: number;
  font: string;
  align: Align;
  valign: VerticalAlign;
  lineHeight: number;
  leading: number;
  letterSpacing: number;
  wordWrap: boolean;
  bold: boolean;
  italic: boolean;
  stroke: number;
  strokeColor: string;
  /** top, right, bottom, left */
  padding: [number, number, number, number];
  width: number;
}
/** Rich text from a small list of tags and styles, drawn by us: nothing of it ever becomes page HTML. */
export declare class HtmlText extends UIComponent {
  readonly style: HtmlStyle;
  innerHTML: string;
  appendHTML(html: string): void;
  readonly lines: readonly HtmlLine[];
  readonly contentWidth: number;
  readonly contentHeight: number;
}

export declare class ButtonBase extends UIComponent {
  constructor(skin?: string, label?: string);
  skin: string;
  label: string;
  /** Comma-separated colours of the states up, over, down, disabled. */
  labelColors: string;
  labelSize: number;
  labelBold: boolean;
  labelStroke: number;
  labelStrokeColor: string;
  labelFont: string;
  /** "top,right,bottom,left" */
  labelPadding: string;
  sizeGrid: string;
  toggle: boolean;
  selected: boolean;
  clickHandler: Callback | null;
  readonly text: Label;
  readonly bitmap: ImageBase;
  /** 0 up, 1 over or down, 2 selected, 3 disabled. */
  protected state: number;
  protected changeState(): void;
  protected onMouse(event: PointerInput): void;
}

/** Works without being displayed: a drag target and listeners are enough. Raises "change" and "end". */
export declare class ScrollBar extends UIComponent {
  constructor(skin?: string);
  skin: string;
  vertical: boolean;
  min: number;
  max: number;
  value: number;
  setRange(min: number, max: number, value: number): void;
  target: DisplayNode | null;
  elasticDistance: number;
  elasticBackMs: number;
  scrollSize: number;
  touchScrollEnable: boolean;
  /** Shows only while it moves. */
  autoHide: boolean;
  /** The last press has become a drag, so no click follows. */
  readonly dragging: boolean;
  stopScroll(): void;
}

export declare class LayoutBox extends Box {
  space: number;
  align: 'none' | 'left' | 'center' | 'right' | 'top' | 'middle' | 'bottom';
  autoLayout: boolean;
  readonly contentWidth: number;
  readonly contentHeight: number;
  /** Arranges the children; runs once a frame after a change. */
  protected changeItems(): void;
  refresh(): void;
}

export type ListCell = UIComponent & { dataSource?: unknown };
export declare class ListBase extends Box {
  array: unknown[];
  itemRender: LayoutNode | (new () => ListCell) | null;
  repeatX: number;
  repeatY: number;
  spaceX: number;
  spaceY: number;
  vScrollBarSkin: string | null;
  hScrollBarSkin: string | null;
  readonly scrollBar: ScrollBar | null;
  readonly cells: readonly ListCell[];
  readonly content: Box;
  readonly bottomLayer: Box;
  readonly cellContainer: Box;
  startIndex: number;
  selectEnable: boolean;
  selectedIndex: number;
  readonly selectedItem: unknown;
  selectHandler: Callback | null;
  renderHandler: Callback | null;
  mouseHandler: Callback | null;
  readonly length: number;
  getCell(index: number): ListCell | null;
  getItem(index: number): unknown;
  setItem(index: number, item: unknown): void;
  addItem(item: unknown): void;
  deleteItem(index: number): void;
  refresh(): void;
  scrollTo(index: number): void;
  tweenTo(index: number, durationMs?: number, complete?: Callback): void;
  protected renderItem(cell: ListCell, index: number): void;
  protected createItem(): ListCell;
}

/** Also here, with the members that their users need: */
export declare class ProgressBar extends UIComponent {
  skin: string;
  value: number;
}
export declare class Panel extends Box {
  vScrollBarSkin: string | null;
  hScrollBarSkin: string | null;
  readonly vScrollBar: ScrollBar | null;
  readonly hScrollBar: ScrollBar | null;
  scrollTo(x: number, y: number): void;
  refresh(): void;
}

// ---------------------------------------------------------------- layouts

/** One element of a layout: what layout files yield and `createComp` builds. */
export interface LayoutNode {
  type: string;
  props?: Record<string, unknown>;
  child?: LayoutNode[];
  name?: string;
  renderType?: string;
  compId?: number;
}
export declare const componentTypes: Map<string, new () => DisplayNode>;
export declare const runtimeClasses: Map<string, new () => DisplayNode>;
/** Builds a layout into `instance` (or a new component); `var` props become fields of `owner`. */
export declare function createComp(
  node: LayoutNode,
  instance?: DisplayNode | null,
  owner?: object | null,
  bindData?: unknown[],
  initTool?: object,
): DisplayNode | null;
