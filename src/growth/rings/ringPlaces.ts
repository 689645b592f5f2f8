/** In which the rings lie in their circle. */
const ringOrder = [1, 5, 4, 3, 2, 6];
/** Between two rings, in points. */
export const ringDistance = 350;
/** Rings lie on two lines that rise from the middle. */
const rise = { x: 30, y: 45 };
const lineLength = Math.hypot(rise.x, rise.y);
const shrinkPerRing = 0.3;

/** The views that take turns in showing the rings. */
export const RingStageSlot = { TEMP: 0, PREVIOUS: 1, NEXT: 2, CURRENT: 3 } as const;

/** The ring that lies a number of places further on; negative numbers go back. */
export function ringAt(type: number, steps: number): number {
  const { length } = ringOrder;
  return ringOrder[(ringOrder.indexOf(type) + steps + length) % length]!;
}

/** Steps from the ring in the middle, by slot; `offset` tells from which side another one comes. */
export function slotSteps(offset: number): readonly number[] {
  return [offset > 0 ? -2 : 2, -1, 1, 0];
}

/** Where a ring lies, from the middle, when all have been moved by `offset` points to the right. */
export function placeRing(steps: number, offset: number): { x: number; y: number; scale: number } {
  const along = steps * ringDistance + offset;
  const distance = Math.abs(along);
  return {
    x: (along * rise.x) / lineLength,
    y: (-distance * rise.y) / lineLength,
    scale: 1 - (shrinkPerRing * distance) / ringDistance,
  };
}
