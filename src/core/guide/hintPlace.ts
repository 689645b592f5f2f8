import type { Point, Rectangle } from '#engine';

interface Size {
  width: number;
  height: number;
}

export interface HintPlace {
  /** Middle of the target. */
  center: Point;
  /** Middle of the hand, and -1 where it is mirrored: it points away from the middle of the screen. */
  hand: Point & { scaleX: number; scaleY: number };
  /** Where the hand reaches. */
  handTouch: Point;
  /** Top left corner of the tip. */
  tip: Point;
  /** The tip hangs below its target. */
  tipBelow: boolean;
}

const handDistance = 100;
const handStroke = 50;
const tipDistance = 125;
/** Between the tip and a target too tall for the usual distance. */
const tipGap = 24;

/** Places what points at the target on the side where the screen has room. */
export function placeHint(target: Rectangle, stage: Size, tip: Size): HintPlace {
  const x = target.x + target.width / 2;
  const y = target.y + target.height / 2;
  const inward = x >= stage.width / 2 ? -1 : 1;
  const isTop = y < stage.height / 2;
  const down = isTop ? 1 : -1;
  const hand = { x: x + inward * handDistance, y: y + down * handDistance, scaleX: inward, scaleY: -down };
  const tipY = isTop
    ? Math.max(y + tipDistance - tip.height, target.y + target.height + tipGap)
    : Math.min(y - tipDistance, target.y - tipGap - tip.height);
  return {
    center: { x, y },
    hand,
    handTouch: { x: hand.x + inward * -handStroke, y: hand.y + down * -handStroke },
    tip: { x: Math.max(0, Math.min(x - tip.width / 2, stage.width - tip.width)), y: tipY },
    tipBelow: isTop,
  };
}
