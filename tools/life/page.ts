/** What a player sees on the screen, and his finger. */
import { ButtonBase, type DisplayNode, NodeEvent, now, stage, UIComponent } from '#engine';
import { FightType } from '../../src/battle/codes';
import { live } from '../endure/page';

/** Something that takes a tap where it is seen. */
export interface Thing {
  /** As "NpcChatDlg.btnTask", the same each time. */
  name: string;
  /** All that is written on it. */
  text: string;
  hasRedPoint: boolean;
  isTab: boolean;
  /** On the stage. */
  x: number;
  y: number;
}

export interface Sight {
  nowMs: number;
  /** A fight of its own, which has to end before another one begins. */
  isInCopy: boolean;
  /** Changes with whatever the role does or suffers. */
  sign: string;
  /** What an arrow points at. */
  pointedAt: Thing | null;
  /** The view that takes the taps: the home screen when nothing is open. */
  view: string;
  /** All that is written there. */
  text: string;
  things: Thing[];
  /** Numbers of all red points that are on for a reason of their own. */
  points: number[];
  /** Short messages that fly by. */
  messages: string[];
}

interface NamedView extends DisplayNode {
  constructor: { $name?: string };
  /** Of an arrow. */
  target?: UIComponent;
}

interface RedPoint {
  type: number;
  isLeaf: boolean;
  value: boolean;
}

const { ui, gameGlobal } = globalThis as unknown as {
  gameGlobal: { manager: { badge: { nodes: Map<number, RedPoint> } } };
  ui: {
    manager: { getLayer(id: number): DisplayNode; enumLayer(visit: (layer: DisplayNode) => void): void };
  };
};
const toastLayer = 3;
/** City and field; 0 is between two battles. */
const openWorld: readonly number[] = [0, FightType.WORLD];
const homeView = 'HomeDlg';
const battleView = 'FightView';
const tabView = 'TabItemCellView';
/** What a tap opens comes from the net. */
const openingMs = 100;

export async function tap(x: number, y: number): Promise<void> {
  const { canvas } = stage;
  const area = canvas.getBoundingClientRect();
  const scale = area.width / stage.width;
  const place = {
    clientX: area.left + x * scale,
    clientY: area.top + y * scale,
    pointerId: 1,
    bubbles: true,
  };
  for (const type of ['pointermove', 'pointerdown', 'pointerup'])
    canvas.dispatchEvent(new PointerEvent(type, place));
  await new Promise((resolve) => setTimeout(resolve, openingMs));
}

/** Lives through that much time at once, and looks. */
export function look(ms: number): Sight {
  const { sign, fightType } = live(ms);
  const points = [...gameGlobal.manager.badge.nodes.values()]
    .filter(({ isLeaf, value }) => isLeaf && value)
    .map(({ type }) => type);
  const sight: Sight = {
    nowMs: now(),
    isInCopy: !openWorld.includes(fightType),
    sign,
    pointedAt: null,
    view: '',
    text: '',
    things: [],
    points,
    messages: [],
  };
  ui.manager.enumLayer((layer) => {
    for (const child of layer.children) see(child, null, '', sight);
  });
  const { pointedAt, things } = sight;
  if (pointedAt)
    sight.pointedAt = things.find(({ x, y }) => x === pointedAt.x && y === pointedAt.y) ?? pointedAt;
  sight.messages = textsOf(ui.manager.getLayer(toastLayer));
  return sight;
}

/** `owner` is the view that knows the node by a name. */
function see(node: DisplayNode, owner: DisplayNode | null, path: string, sight: Sight): void {
  if (!node.visible || node.destroyed) return;
  const { $name } = (node as NamedView).constructor;
  if ($name === 'GuideDlg') {
    const { target } = node as NamedView;
    if (target?.displayed && isSeen(target)) sight.pointedAt = describe(target, '');
    return;
  }
  if ($name && !owner && $name !== battleView && ($name === homeView || takesTaps(node))) {
    sight.view = $name;
    sight.text = $name === homeView ? '' : textsOf(node).join(' ');
  }
  const name = $name && !owner ? $name : path + (owner ? nameIn(owner, node) : '');
  if (isTappable(node) && isSeen(node)) sight.things.push(describe(node, name));
  for (const child of node.children) see(child, $name ? node : owner, name, sight);
}

/** The field that holds the node, else its place in a list or its picture. */
function nameIn(owner: DisplayNode, node: DisplayNode): string {
  for (const [field, value] of Object.entries(owner))
    if (value === node && !field.startsWith('_')) return `.${field}`;
  const { index, skin } = node as { index?: unknown; skin?: unknown };
  if (typeof index === 'number') return `[${index}]`;
  return typeof skin === 'string' && skin ? `.${skin.replace(/^.*\/|\..*$/g, '')}` : '';
}

/** Cells take taps by hooks, which nobody sees; their red points tell of them. */
const isTappable = (node: DisplayNode): boolean =>
  hasRedPoint(node) ||
  isTab(node) ||
  (node instanceof ButtonBase ? !node.disabled : node.hasListener(NodeEvent.CLICK));

const isTab = (node: DisplayNode): boolean => (node as NamedView).constructor.$name === tabView;

/** Or a gleam: so a full bag calls. */
const hasRedPoint = (node: DisplayNode): boolean =>
  node instanceof UIComponent &&
  ((node.badge && node.badgeEnable) || (node as { effectOn?: boolean }).effectOn === true);

/** On the screen, with nothing over its middle; what fills the screen is no button. */
function isSeen(node: DisplayNode): boolean {
  if (node.width * node.height >= (stage.width * stage.height) / 2) return false;
  return takesTaps(node) || (hasRedPoint(node) && isTakenByOwner(node));
}

const takesTaps = (node: DisplayNode): boolean => isWithin(targetAt(node), node);

/** A circle of pictures takes the taps for them. */
function isTakenByOwner(node: DisplayNode): boolean {
  const target = targetAt(node);
  return isWithin(node, target) && target!.hasListener(NodeEvent.CLICK);
}

/** What a tap on its middle would meet. */
function targetAt(node: DisplayNode): DisplayNode | null {
  const { x, y } = middleOf(node);
  const isOnScreen = x >= 0 && y >= 0 && x < stage.width && y < stage.height;
  return isOnScreen ? stage.findPointerTarget(x, y) : null;
}

function isWithin(node: DisplayNode | null, owner: DisplayNode | null): boolean {
  for (let it = node; it && owner; it = it.parent) if (it === owner) return true;
  return false;
}

const middleOf = (node: DisplayNode): { x: number; y: number } =>
  node.localToGlobal({ x: node.width / 2, y: node.height / 2 });

function describe(node: DisplayNode, name: string): Thing {
  return {
    name,
    text: textsOf(node).join(' '),
    hasRedPoint: hasRedPoint(node),
    isTab: isTab(node),
    ...middleOf(node),
  };
}

function textsOf(node: DisplayNode): string[] {
  if (!node.visible) return [];
  const { text, innerHTML } = node as { text?: unknown; innerHTML?: unknown };
  const own = [text, innerHTML].find((it) => typeof it === 'string' && it !== '') as string | undefined;
  return [...(own ? [own.replace(/<[^>]*>/g, '').trim()] : []), ...node.children.flatMap(textsOf)];
}
