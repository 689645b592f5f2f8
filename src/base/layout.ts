/**
 * The words in which layouts are written. Layouts are data that the build writes into the view files, so
 * nothing here runs in the client and only types come from the engine.
 *
 *     export default {
 *       MailDlg: dialog({ resources: ['sheets/mail.st'] }, [
 *         fullPanel({ title: '邮件' }),
 *         list({ var: 'lstMail', x: 24, y: 120, width: 672, height: 960, cell: 'MailCellView', on: 'render' }),
 *       ]),
 *     };
 */
import type {
  ButtonBase,
  DisplayNode,
  HtmlStyle,
  HtmlText,
  ImageBase,
  Label,
  LayoutBox,
  LayoutNode,
  ListBase,
  Panel,
  ProgressBar,
  ResourceRequest,
  ResourceType,
  TextInput,
  UIComponent,
} from '#engine';
import { colors, fontSizes } from './palette';
import type { EventKind, SkinRecord } from './SkinRecord';

type Equal<A, B> = (<T>() => T extends A ? 1 : 2) extends <T>() => T extends B ? 1 : 2 ? true : false;
type Plain = string | number | boolean | null | undefined;
/** The members of a component that a layout can set: writable ones that hold a plain value. */
export type Settable<T> = {
  [K in keyof T as T[K] extends Plain
    ? Equal<Pick<T, K>, { -readonly [Q in K]: T[K] }> extends true
      ? K
      : never
    : never]?: T[K];
};

/** What the layout tells the view about a component, apart from its properties. */
export interface Binding {
  /** Field of the view that receives the component. */
  var?: string;
  on?: EventKind | EventKind[];
  /** Key of the module that unlocks the component. */
  openKey?: string;
  /** Number under which the guide finds the component. */
  guide?: number;
}
export type Props<T extends DisplayNode = UIComponent> = Omit<Settable<T>, keyof Binding> & Binding;

export interface Part extends LayoutNode {
  child?: Part[];
  binding?: Binding;
}
/** Frames of the theme are lists of parts; conditions may leave a hole. */
export type Parts = readonly (Part | Parts | false | null | undefined)[];

export function part<P extends Binding>(type: string, props: P, children?: Parts): Part {
  const { on, openKey, guide, ...rest } = props;
  const result: Part = { type, props: rest as Record<string, unknown> };
  if (on || openKey || guide) result.binding = { var: props.var, on, openKey, guide };
  if (children?.length) result.child = flatten(children);
  return result;
}

// ---------------------------------------------------------------- views

export interface ViewProps extends Omit<Settable<UIComponent>, 'openKey'> {
  /** Loaded before the view is built: paths, or sheets by their name alone ("mail" is sheets/mail.st). */
  resources?: (string | ResourceRequest)[];
}

export function view({ resources, ...props }: ViewProps, children: Parts): SkinRecord {
  const child = flatten(children);
  const skin: SkinRecord = { uiView: { type: 'View', props, child: child.map(toNode) } };
  const bindings = child.flatMap((node) => collectBindings(node));
  checkNames(child);
  const events = bindings.filter(({ on }) => on).map((it) => [it.var, [it.on].flat()]);
  const keys = bindings.filter(({ openKey }) => openKey).map((it) => [it.var, it.openKey]);
  const guides = bindings.filter(({ guide }) => guide).map((it) => [it.var, it.guide]);
  if (events.length) skin.uiEvent = Object.fromEntries(events);
  if (keys.length) skin.uiOpen = Object.fromEntries(keys);
  if (guides.length) skin.uiGuide = Object.fromEntries(guides);
  if (resources?.length) skin.uiResMap = resources.map(toResource);
  return skin;
}

/** Full-screen at its usual size: such a dialog fills the stage, so pin what shall reach the edges. */
export function dialog(props: ViewProps, children: Parts): SkinRecord {
  return view({ width: 720, height: 1280, ...props }, children);
}

// ---------------------------------------------------------------- components

export const box = (props: Props, children?: Parts): Part => part('Box', props, children);

export const image = (props: Props<ImageBase>): Part => part('Image', props);

export const label = (props: Props<Label>): Part => part('Label', props);

export const input = (props: Props<TextInput>): Part => part('TextInput', props);

export interface HtmlProps extends Props<HtmlText> {
  /** What differs from the usual style. */
  textStyle?: Partial<HtmlStyle>;
}
/** Text with colours, links and pictures. */
export const html = (props: HtmlProps): Part => part('HTMLDivElement', props);

export interface ButtonProps extends Props<ButtonBase> {
  /** Icon in the middle. */
  image?: string;
  soundId?: string;
  soundOn?: boolean;
  enableScale?: boolean;
  enableAnimating?: boolean;
  holdClick?: boolean;
  effect?: string;
  effectOn?: boolean;
  effectLayer?: 'top' | 'bottom';
  effectAutoScale?: boolean;
}
export const button = (props: ButtonProps): Part => part('Button', props);
export const checkBox = (props: ButtonProps): Part => part('CheckBox', props);

export interface BoxProps extends Props<LayoutBox> {
  /** Hidden children leave no gap. */
  filterVisible?: boolean;
}
export const hbox = (props: BoxProps, children: Parts): Part => part('HBox', props, children);
export const vbox = (props: BoxProps, children: Parts): Part => part('VBox', props, children);

export interface TileProps extends BoxProps {
  isVertical?: boolean;
  /** Children in each row, or in each column of a vertical box. */
  repeat?: number;
  space2?: number;
  hdir?: 'left' | 'right';
  vdir?: 'top' | 'bottom';
}
export const tileBox = (props: TileProps, children: Parts): Part => part('TileBox', props, children);

export interface ListProps extends Props<ListBase> {
  /** Name of the registered cell view, or the parts of a plain cell, which gets them as fields. */
  cell: string | { width: number; height: number; parts: Parts };
  /** What the list says while it has no data, such as "暂无商品". */
  empty?: string;
}
export function list({ cell, empty, ...props }: ListProps): Part {
  const template: Part =
    typeof cell === 'string'
      ? { type: 'CellView', name: 'render', props: { runtime: cell } }
      : { ...box({ width: cell.width, height: cell.height }, cell.parts), name: 'render' };
  return part('List', props, [template, empty !== undefined && emptyText(empty)]);
}

const emptyText = (text: string): Part => ({
  ...label({
    text,
    fontSize: fontSizes.small,
    color: colors.dim,
    align: 'center',
    valign: 'middle',
    wordWrap: true,
    left: 0,
    right: 0,
    top: 0,
    bottom: 0,
  }),
  name: 'empty',
});

export interface RichListProps extends Props {
  /** Names of the registered cell views; the list's `itemRendererFunction` chooses among them. */
  cells: string[];
  space?: number;
  vScrollBarSkin?: string;
  selectEnable?: boolean;
  elasticEnabled?: boolean;
}
/** Rows of any height and of several kinds, one below the other. */
export function richList({ cells, space = 8, ...props }: RichListProps): Part {
  const renders = cells.map((runtime) => ({ type: 'CellView', name: 'render', props: { runtime } }));
  const rows = { type: 'Script', props: { runtime: 'base/component/VerticalLayout', space } };
  return part('RichList', props, [...renders, rows]);
}

export const panel = (props: Props<Panel>, children: Parts): Part => part('Panel', props, children);
export const progressBar = (props: Props<ProgressBar>): Part => part('ProgressBar', props);

export interface TabProps extends Props {
  labels?: string;
  skin?: string;
  selectedIndex?: number;
  direction?: 'horizontal' | 'vertical';
  space?: number;
  labelColors?: string;
  labelSize?: number;
  labelBold?: boolean;
  labelStroke?: number;
  labelStrokeColor?: string;
}
/** Its items are made from `labels`, or are children named "item0", "item1" …; "select" marks the chosen one. */
export const tab = (props: TabProps, children?: Parts): Part => part('Tab', props, children);

/** Pages are names of registered views; each is built when it is first shown. */
export function viewStack(props: Props & { selectedIndex?: number }, pages: string[] = []): Part {
  const items = pages.map((runtime, index) => ({
    type: 'View',
    name: `item${index}`,
    props: { runtime },
  }));
  return part('ViewStack', props, items);
}

export interface ComboProps extends Props {
  labels?: string;
  skin?: string;
  sizeGrid?: string;
  selectedIndex?: number;
  visibleNum?: number;
  itemSize?: number;
  itemColors?: string;
  itemPadding?: string;
  itemAlign?: string;
  labelSize?: number;
  labelColors?: string;
  labelPadding?: string;
  listSkin?: string;
  listSkinSizeGrid?: string;
  scrollBarSkin?: string;
}
/** A child named "render" is the template of its rows, with a "label" and, to mark the row under the finger, a "rollBox". */
export const comboBox = (props: ComboProps, children?: Parts): Part => part('ComboBox', props, children);

export interface AniProps extends Props {
  skin?: string;
  autoPlay?: boolean;
  autoStop?: boolean;
  autoRemove?: boolean;
  loopCount?: number;
  frameRate?: number;
}
/** Frame animation. Taps fall through it unless somebody listens to them. */
export const ani = (props: AniProps): Part =>
  part('AniView', props.on ? { mouseThrough: false, ...props } : props);

export interface SpineProps extends Props {
  /** A ".sk" file. */
  source?: string;
  aniName?: string;
  aniRate?: number;
  loopCount?: number;
  autoPlay?: boolean;
}
/** Skeletal animation; its origin is the component's corner. */
export const spine = (props: SpineProps): Part => part('SpineView', props);

export interface EmbeddedProps extends Props {
  /** Layout to build the view from in place of its own. */
  viewSkin?: string;
  /** "lblTitle.text=奖励,lblTitle.fontSize=24": values for the view's children. */
  templateParam?: string;
}
/** Another registered view as part of this one. Further properties of its class may be given. */
export function embed(name: string, props: EmbeddedProps & Record<string, Plain | EventKind[]> = {}): Part {
  const all: Binding & { runtime: string } = { runtime: name, ...props };
  return part('View', all);
}

// ---------------------------------------------------------------- from parts to records

function flatten(parts: Parts): Part[] {
  return parts.flatMap((it) => (Array.isArray(it) ? flatten(it as Parts) : it ? [it as Part] : []));
}

function toNode({ binding: _, child, ...node }: Part): LayoutNode {
  return child ? { ...node, child: child.map(toNode) } : node;
}

function collectBindings(node: Part, path = node.type): Binding[] {
  const own = node.binding ? [node.binding] : [];
  if (node.binding && !node.binding.var) throw new Error(`${path}: what is bound needs a "var"`);
  const below = (node.child ?? []).flatMap((it) => collectBindings(it, `${path} > ${it.name ?? it.type}`));
  // Cells and pages are built after the view has bound its events.
  if (below.length && (node.type === 'List' || node.type === 'ViewStack'))
    throw new Error(`${path}: "${below[0]!.var}" can only be bound in a view of its own`);
  return [...own, ...below];
}

/** Two components of one name would leave one of them deaf. */
function checkNames(nodes: Part[], names = new Set<unknown>()): void {
  for (const { type, props, child } of nodes) {
    const name = props?.var;
    if (name && names.has(name)) throw new Error(`Two components are named "${name}"`);
    names.add(name);
    if (child && type !== 'List' && type !== 'ViewStack') checkNames(child, names);
  }
}

function toResource(resource: string | ResourceRequest): string | ResourceRequest {
  if (typeof resource !== 'string') return resource;
  if (!resource.includes('.')) return { url: `sheets/${resource}.st`, type: 'st' };
  const type = resource.split('.').pop();
  return type === 'st' || type === 'mc' ? { url: resource, type: type as ResourceType } : resource;
}
