/*
 * Shows a glint at random moments, driven by calls to `updateFrame`. Once a pause is over, a call
 * lights it with a chance of one half; the next call past `nextTime` hides it and draws a new
 * pause of up to 800 ms. `setCenterPos` has to come first, or it glints around (-1, -1).
 */
import { now } from '#engine';
import { ClipPlayer } from '../../base/animation/ClipPlayer';
import { mapEffectClipPath } from './mapEffects';

const longestPauseMs = 800;
/** Around the cell's corner, in pixels. */
const spread = 100;

/** A glint that lights up for one moment, now here, now there around its cell. */
export class BlinkEffectTile extends ClipPlayer {
  private nextTime = 0;
  private originX = -1;
  private originY = -1;

  constructor() {
    super();
    this.visible = false;
    this.clipSource = mapEffectClipPath('10005');
  }

  setCenterPos(x: number, y: number): void {
    this.originX = x;
    this.originY = y;
  }

  update(): void {}

  updateFrame(): void {
    const time = now();
    if (time <= this.nextTime) return;
    if (!this.visible && Math.random() <= 0.5) {
      this.visible = true;
      // `nextTime` stays in the past, so the following call puts the light out.
      this.showFrame(0);
      this.x = this.originX + scatter();
      this.y = this.originY + scatter();
      return;
    }
    this.visible = false;
    this.nextTime = time + Math.ceil(longestPauseMs * Math.random());
  }

  clear(): void {
    this.stop(true);
    this.removeSelf();
  }
}

/**
 * Whole numbers from -50 to 50.
 */
function scatter(): number {
  return Math.ceil(spread * Math.random()) - spread / 2;
}
