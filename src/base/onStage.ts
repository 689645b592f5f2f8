import type { DisplayNode, Point, Rectangle } from '#engine';

/** Top left corner on the stage. */
export function cornerOf(node: DisplayNode): Point {
  return node.localToGlobal({ x: 0, y: 0 });
}

/** What the node takes up on the stage. */
export function areaOf(node: DisplayNode): Rectangle {
  const start = cornerOf(node);
  const end = node.localToGlobal({ x: node.width, y: node.height });
  return {
    x: Math.min(start.x, end.x),
    y: Math.min(start.y, end.y),
    width: Math.abs(end.x - start.x),
    height: Math.abs(end.y - start.y),
  };
}

/** On the stage, with nothing hidden above it. */
export function isSeen(node: DisplayNode | null): boolean {
  if (!node?.displayed || node.destroyed) return false;
  for (let each: DisplayNode | null = node; each; each = each.parent) if (!each.visible) return false;
  return true;
}
