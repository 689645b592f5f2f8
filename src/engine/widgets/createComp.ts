import { Box } from '../display/Box';
import { DisplayNode } from '../display/DisplayNode';
import type { Graphics } from '../display/Graphics';
import { UIComponent } from '../display/UIComponent';
import { reportError } from '../errors';
import { Label } from '../text/Label';
import { TextInput } from '../text/TextInput';
import { ImageBase } from './ImageBase';
import { Panel } from './Panel';
import { ProgressBar } from './ProgressBar';
import { ScrollBar } from './ScrollBar';

/** One element of a layout: what layout files yield and `createComp` builds. */
export interface LayoutNode {
  type: string;
  props?: Record<string, unknown>;
  child?: LayoutNode[];
  name?: string;
  renderType?: string;
  /** Number under which other elements refer to this one: "@node:12". */
  compId?: number;
}

/** Classes by the `type` of a layout element; the game puts its own in place of these. */
export const componentTypes = new Map<string, new () => object>([
  ['UIComponent', UIComponent],
  ['Box', Box],
  ['Image', ImageBase],
  ['Label', Label],
  ['TextInput', TextInput],
  ['Panel', Panel],
  ['ProgressBar', ProgressBar],
  ['ScrollBar', ScrollBar],
]);

/** Classes by the `runtime` of a layout element. */
export const runtimeClasses = new Map<string, new () => object>();

/** Resolves what layout elements say about each other, once all of them exist. */
export class LayoutReferences {
  private readonly components = new Map<string, object>();
  private readonly open: { component: object; property: string; id: string }[] = [];

  register(id: number, component: object): void {
    this.components.set(String(id), component);
  }
  add(component: object, property: string, id: string): void {
    this.open.push({ component, property, id });
  }
  resolve(): void {
    for (const { component, property, id } of this.open) {
      (component as Fields)[property] = this.components.get(id) ?? null;
    }
    this.open.length = 0;
  }
}

type Fields = Record<string, unknown>;

/** Slots that a component may offer to its layout. */
interface Hooks {
  itemRender?: unknown;
  /** Takes the children unbuilt and makes each when it is needed. */
  setItems?: (items: LayoutNode[], select: boolean) => void;
  /** The component has all its children and properties. */
  _afterInited?: () => void;
}

/** Builds a layout into `instance` (or a new component); `var` props become fields of `owner`, or of the root. */
export function createComp(
  node: LayoutNode,
  instance: DisplayNode | null = null,
  owner: object | null = null,
  references?: LayoutReferences,
): DisplayNode | null {
  const component = instance ?? createInstance(node);
  if (!(component instanceof DisplayNode)) return null;
  // Known first, the size need not be measured over the children again with each of them.
  const { width, height } = node.props ?? {};
  if (typeof width === 'number') component.width = width;
  if (typeof height === 'number') component.height = height;
  buildChildren(node, component, owner ?? component, references);
  finish(node, component, owner, references);
  return component;
}

interface LayoutClass {
  new (): object;
  /** For a class that must know properties of its element before it is constructed. */
  fromLayout?(props: Record<string, unknown>): object;
}

function createInstance({ type, props }: LayoutNode): object | null {
  const runtime = props?.runtime;
  const Class: LayoutClass | undefined = runtime
    ? runtimeClasses.get(String(runtime))
    : componentTypes.get(type);
  if (Class) return Class.fromLayout?.(props ?? {}) ?? new Class();
  reportError(new Error(`No component is registered for "${runtime ?? type}"`));
  return null;
}

function buildChildren(
  node: LayoutNode,
  component: DisplayNode,
  owner: object | null,
  references?: LayoutReferences,
): void {
  const children = node.child ?? [];
  const hooks = component as Hooks;
  if (hooks.setItems) {
    hooks.setItems(children, false);
    return;
  }
  for (const child of children) {
    const role = child.renderType ?? child.name;
    if (role === 'render' && hooks.itemRender !== undefined) hooks.itemRender = child;
    else if (child.type === 'Graphic') for (const shape of child.child ?? []) draw(component.graphics, shape);
    else if (Object.hasOwn(shapes, child.type)) draw(component.graphics, child);
    else if (child.type === 'Script') attachScript(child, component, references);
    else {
      const built = createComp(child, null, owner, references);
      if (built && role === 'mask') component.mask = built;
      else if (built) component.addChild(built);
    }
  }
}

/** A script works for its component; those that need it by another name have a `target`. */
function attachScript(node: LayoutNode, component: DisplayNode, references?: LayoutReferences): void {
  const script = createInstance(node) as Fields | null;
  if (!script) return;
  finish(node, script, null, references);
  script['target' in script ? 'target' : 'owner'] = component;
}

function finish(
  { props = {}, name, compId }: LayoutNode,
  component: object,
  owner: object | null,
  references?: LayoutReferences,
): void {
  const fields = component as Fields;
  if (name && component instanceof DisplayNode) component.name = name;
  for (const [property, value] of Object.entries(props)) {
    if (property === 'var') {
      if (owner && !reserved.has(String(value))) (owner as Fields)[String(value)] = component;
    } else if (reserved.has(property) || typeof fields[property] === 'function') {
    } else if (typeof value === 'string' && referencePattern.test(value)) {
      references?.add(component, property, value.replace(referencePattern, ''));
    } else {
      fields[property] = value;
    }
  }
  (component as Hooks)._afterInited?.();
  if (compId !== undefined) references?.register(compId, component);
}

/** Layouts come over the network: they set properties, and nothing that classes are made of. */
const reserved = new Set(['runtime', '__proto__', 'constructor', 'prototype']);
const referencePattern = /^@(node|Prefab):/;

type Shape = Record<'x' | 'y' | 'width' | 'height' | 'radius' | 'toX' | 'toY' | 'lineWidth', number> & {
  fillColor: string;
  lineColor: string;
};
const shapes: Record<string, (graphics: Graphics, shape: Shape) => void> = {
  Rect: (graphics, { x, y, width, height, fillColor }) => graphics.rect(x, y, width, height, fillColor),
  Circle: (graphics, { x, y, radius, fillColor }) => graphics.circle(x, y, radius, fillColor),
  Line: (graphics, { x, y, toX, toY, lineColor, lineWidth }) =>
    graphics.line(x, y, x + toX, y + toY, lineColor, lineWidth),
};
const plainShape: Shape = {
  x: 0,
  y: 0,
  width: 0,
  height: 0,
  radius: 0,
  toX: 0,
  toY: 0,
  lineWidth: 1,
  fillColor: '#ffffff',
  lineColor: '#ffffff',
};

function draw(graphics: Graphics, { type, props }: LayoutNode): void {
  if (Object.hasOwn(shapes, type)) shapes[type]!(graphics, { ...plainShape, ...props });
}
