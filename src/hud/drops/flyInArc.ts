import { type DisplayNode, type Point, Tween } from '#engine';

const flightMs = 200;

/**
 * Throws something from a point to where it comes to lie, as high as it flies sideways. `flight` is the share of the
 * way behind it; clearing the node's tweens ends the flight.
 */
export function flyInArc(
  node: DisplayNode & { flight: number },
  from: Point,
  to: Point,
  onLanded?: () => void,
  growFrom = 1,
): void {
  node.flight = 0;
  const topX = (from.x + to.x) / 2;
  const topY = from.y - Math.abs(to.x - from.x);
  const place = (): void => {
    const share = node.flight;
    const rest = 1 - share;
    node.x = rest * rest * from.x + 2 * share * rest * topX + share * share * to.x;
    node.y = rest * rest * from.y + 2 * share * rest * topY + share * share * to.y;
    node.scaleX = node.scaleY = growFrom + (1 - growFrom) * share;
  };
  place();
  Tween.to(node, { flight: 1 }, flightMs, { update: place, complete: onLanded });
}
