/*
 * Turns stage positions into pointer events on the canvas, so that tests go through the engine's
 * own input handling, and steps frames by hand. The events share one pointer id, which makes down,
 * move and up a single touch.
 */
import { stage, stepFrame } from '#engine';

/** Touches the canvas, for tests. */
export const finger = {
  down: (x: number, y: number): void => touch('down', x, y),
  move: (x: number, y: number): void => touch('move', x, y),
  up: (x: number, y: number): void => touch('up', x, y),
  tap(x: number, y: number): void {
    touch('down', x, y);
    touch('up', x, y);
  },
  /** Moves on by equal ways, one each frame, and lets go. */
  drag(x: number, y: number, wayX: number, wayY: number, frames: number): void {
    touch('down', x, y);
    for (let frame = 1; frame <= frames; frame++) {
      touch('move', x + wayX * frame, y + wayY * frame);
      // A frame after each move spreads the way over time, as a real drag does.
      stepFrame(1000 / 60);
    }
    touch('up', x + wayX * frames, y + wayY * frames);
  },
};

function touch(type: string, x: number, y: number): void {
  const { left, top, width } = stage.canvas.getBoundingClientRect();
  // A stage of 720 on a canvas 360 wide gives 0.5: x 100 becomes 50 from the left edge.
  const scale = width / stage.width;
  const place = { clientX: left + x * scale, clientY: top + y * scale };
  stage.canvas.dispatchEvent(
    new PointerEvent(`pointer${type}`, { ...place, pointerId: 7, pointerType: 'touch', bubbles: true }),
  );
}

export function runFrames(count: number, deltaMs = 1000 / 60): void {
  for (let frame = 0; frame < count; frame++) stepFrame(deltaMs);
}

/** What follows a pointer event runs as promise steps. */
export const settle = (): Promise<void> => new Promise((resolve) => setTimeout(resolve));
