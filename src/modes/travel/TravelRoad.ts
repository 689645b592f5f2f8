/*
 * Draws the whole road once, on construction, from the sights' points in the order of their ids.
 * Dots go down first and stones last, so a stone lies over any dot that reaches under it.
 */
import { DisplayNode } from '#engine';
import { sightIds, sightPoint } from './sights';

const dotGap = 32;
const light = '#f3e3b4';
const dark = '#3a2a18';

/** A stone on each sight, and dots from one to the next. */
export class TravelRoad extends DisplayNode {
  constructor() {
    super();
    this.mouseEnabled = false;
    const points = sightIds().map(sightPoint);
    for (const [index, to] of points.entries()) {
      const from = points[index - 1];
      if (from) {
        // Sights 320 apart give 10 parts and 9 dots, since both ends belong to stones. Below one
        // and a half gaps there are none.
        const dots = Math.round(Math.hypot(to.x - from.x, to.y - from.y) / dotGap);
        for (let dot = 1; dot < dots; dot++) {
          const share = dot / dots;
          const x = from.x + (to.x - from.x) * share;
          const y = from.y + (to.y - from.y) * share;
          this.graphics.circle(x, y, 6, dark, 0.5).circle(x, y, 4, light, 0.8);
        }
      }
    }
    for (const { x, y } of points)
      this.graphics.circle(x, y, 48, dark, 0.45).circle(x, y, 43, light, 0.5).circle(x, y, 36, dark, 0.35);
  }
}
