import { ButtonBase, type DisplayNode, LayoutBox, type LayoutNode, stage } from '#engine';
import type { SkinRecord } from '../base/SkinRecord';
import { UIConst } from '../base/UIConst';
import { View } from '../base/View';

/** What a thumb hits without looking, in points. */
const smallestTarget = 72;

interface Target {
  name: string;
  left: number;
  top: number;
  right: number;
  bottom: number;
  shown: boolean;
}

export function isFullScreen({ uiView }: SkinRecord): boolean {
  const { width, height } = (uiView as LayoutNode).props ?? {};
  return width === UIConst.designWidth && height === UIConst.desighHeight;
}

/** For tests: names the buttons of a layout that are too small, stick out or lie over each other. */
export function findBadPlaces(skin: SkinRecord): string[] {
  const view = new View();
  view.initSkin(skin);
  if (isFullScreen(skin)) view.size(stage.width, stage.height);
  stage.addChild(view);
  arrange(view);
  const targets = listTargets(view, view);
  const problems = targets.flatMap((target) => {
    const { name, left, top, right, bottom, shown } = target;
    const width = right - left;
    const height = bottom - top;
    const isSmall = width < smallestTarget || height < smallestTarget;
    const isOutside = left < 0 || top < 0 || right > view.width || bottom > view.height;
    const covered = targets.find(
      (other) => other !== target && shown && other.shown && overlap(target, other),
    );
    return [
      isSmall && `${name} is ${width} by ${height}`,
      isOutside && `${name} leaves its view at ${left}, ${top}`,
      covered && `${name} lies over ${covered.name}`,
    ].filter((problem) => typeof problem === 'string');
  });
  view.destroy();
  return problems;
}

/** Boxes that place their children do so before the next drawing, which never comes here. */
function arrange(node: DisplayNode): void {
  node.children.forEach(arrange);
  if (node instanceof LayoutBox) node.refresh();
}

/** In points of the view. Those without a size take that of their picture, which isn't there in tests. */
function listTargets(view: View, node: DisplayNode, shown = true): Target[] {
  return node.children.flatMap((child) => {
    // Boxes give no place to what is hidden.
    if (node instanceof LayoutBox && !child.visible) return [];
    const isShown = shown && child.visible;
    if (!(child instanceof ButtonBase)) return listTargets(view, child, isShown);
    if (!child.hasWidth || !child.hasHeight) return [];
    const start = view.globalToLocal(child.localToGlobal({ x: 0, y: 0 }));
    const end = view.globalToLocal(child.localToGlobal({ x: child.width, y: child.height }));
    const name = nameOf(view, child);
    return [{ name, left: start.x, top: start.y, right: end.x, bottom: end.y, shown: isShown }];
  });
}

function nameOf(view: View, component: ButtonBase): string {
  const field = Object.entries(view).find(([, value]) => value === component);
  return field?.[0] ?? `"${component.label}"`;
}

const overlap = (one: Target, other: Target): boolean =>
  one.left < other.right && other.left < one.right && one.top < other.bottom && other.top < one.bottom;
