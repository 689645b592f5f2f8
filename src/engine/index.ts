/**
 * The 2D engine as the game sees it. Import it as `#engine`; nothing outside this folder reaches further in.
 * Units: design points, degrees, milliseconds. A node of ours holds a Pixi container and is none.
 */

import type { Box } from './Box';
import type { DisplayNode, Point } from './DisplayNode';
import type { Callback } from './Handler';
import type { Texture } from './Texture';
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

export { DisplayNode, type Point, type Rectangle } from './DisplayNode';
export { Graphics } from './Graphics';
export { NodeEvent } from './NodeEvent';

/** A pointer event; it bubbles from the hit node to the stage. "click" follows "up" on the same node. */
export interface PointerInput {
  type: string;
  readonly target: DisplayNode;
  currentTarget: DisplayNode;
  readonly stageX: number;
  readonly stageY: number;
  readonly pointerId: number;
  stopPropagation(): void;
}

export { Box } from './Box';
export { type BadgeStyle, UIComponent } from './UIComponent';

export interface StageOptions {
  designWidth: number;
  designHeight: number;
  /** Element that takes the canvas. */
  container?: HTMLElement;
}
/** The root: keeps the design size on one axis and grows on the other, centred on the page. */
export declare const stage: UIComponent & {
  readonly designWidth: number;
  readonly designHeight: number;
  readonly pointerX: number;
  readonly pointerY: number;
  readonly canvas: HTMLCanvasElement;
  readonly ready: boolean;
  init(options: StageOptions): Promise<void>;
  showStatistics(): void;
};

/** What the page and device are. */
export declare const device: {
  readonly userAgent: string;
  readonly onAndroid: boolean;
  readonly onIOS: boolean;
  readonly onMobile: boolean;
  readonly onMiniGame: boolean;
  readonly onNative: boolean;
  /** A notched screen; the layer manager decides again from the aspect ratio. */
  onIPhoneX: boolean;
  readonly clientWidth: number;
  readonly clientHeight: number;
  readonly pixelRatio: number;
};

// ---------------------------------------------------------------- resources

export { Texture } from './Texture';

export type ResourceType =
  'json' | 'text' | 'image' | 'htmlimage' | 'sound' | 'font' | 'st' | 'mc' | 'sk' | 'arraybuffer';
export interface ResourceRequest {
  url: string;
  type?: ResourceType;
  priority?: number;
}
export interface LoadOptions {
  type?: ResourceType;
  /** 0 (first) to 4. */
  priority?: number;
  progress?: (share: number) => void;
  /** False: the result is not kept. */
  cache?: boolean;
  /** Name under which the resource can be released together with others. */
  group?: string;
}
/** A logical path is the key everywhere; the versioned address is formed only for the download. */
export declare const loader: {
  /** Put before every relative path. */
  basePath: string;
  /** Put before paths written with a leading "~". */
  rootPath: string;
  /** Logical path to address (version query, manifest). */
  formatUrl: (path: string) => string;
  /**
   * Always settles. One missing, broken or cancelled file rejects with `{message: 'load error'}`;
   * of a list, what came resolves as a list with null for the rest, and rejects when nothing came.
   */
  loadP<T = unknown>(
    request: string | ResourceRequest | (string | ResourceRequest)[],
    options?: LoadOptions,
  ): Promise<T>;
  /** What the cache holds, at once. */
  get<T = unknown>(path: string): T | undefined;
  /** Gives up one waiting caller; the transfer ends when nobody else waits. */
  cancel(path: string): void;
  clear(path: string): void;
  /** Frees the pictures but keeps data. */
  clearTextures(path: string): void;
  clearGroup(group: string): void;
  /** All live textures, for the resource collector. */
  textures(): Iterable<Texture>;
  readonly gpuBytes: number;
};

// ---------------------------------------------------------------- widgets

/** Picture with nine-slice; takes its natural size until a size is set. Raises "loaded" and "error". */
export declare class ImageBase extends UIComponent {
  constructor(skin?: string);
  skin: string;
  readonly source: Texture | null;
  setTexture(texture: Texture | null): void;
  /** "top,right,bottom,left,repeat": "0,0,0,0,1" tiles the picture. */
  sizeGrid: string;
  group: string;
  priority: number;
}

export type Align = 'left' | 'center' | 'right';
export type VerticalAlign = 'top' | 'middle' | 'bottom';

export declare class Label extends UIComponent {
  static defaultFont: string;
  static defaultFontSize: number;
  constructor(text?: string);
  text: string;
  font: string;
  fontSize: number;
  color: string;
  bold: boolean;
  italic: boolean;
  underline: boolean;
  stroke: number;
  strokeColor: string;
  align: Align;
  valign: VerticalAlign;
  wordWrap: boolean;
  leading: number;
  letterSpacing: number;
  /** "top,right,bottom,left" */
  padding: string;
  /** "visible", "hidden", "scroll" or "shrink": what happens to a text that is too long. */
  overflow: 'visible' | 'hidden' | 'ellipsis' | 'shrink';
  readonly textWidth: number;
  readonly textHeight: number;
  /** Placeholders "%s", "%d" or "{n}" that `value` fills. */
  format: string;
  value: unknown;
  setFont(name: string): void;
  getCharPoint(index: number, out?: Point): Point;
}

export declare class TextInput extends Label {
  prompt: string;
  promptColor: string;
  /** Characters allowed, as in a character class: "0-9a-z". */
  restrict: string;
  maxChars: number;
  multiline: boolean;
  editable: boolean;
  focus: boolean;
}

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
