// Helpers for tests.

import { NodeEvent, stage, stepFrame, type UIComponent } from '#engine';

const frameMs = 20;

/** Lets time pass frame by frame; promises settle in between. */
export async function pass(ms = 0): Promise<void> {
  for (let elapsed = 0; elapsed <= ms; elapsed += frameMs) {
    stepFrame(frameMs);
    await settle();
  }
}

/** A click that hits the node itself. */
export function click(node: UIComponent): void {
  node.event(NodeEvent.CLICK, [
    { type: NodeEvent.CLICK, target: node, currentTarget: node, stopPropagation() {} },
  ]);
}

/** Touches the canvas. */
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
      stepFrame(1000 / 60);
    }
    touch('up', x + wayX * frames, y + wayY * frames);
  },
};

function touch(type: string, x: number, y: number): void {
  const { left, top, width } = stage.canvas.getBoundingClientRect();
  const scale = width / stage.width;
  const place = { clientX: left + x * scale, clientY: top + y * scale };
  stage.canvas.dispatchEvent(
    new PointerEvent(`pointer${type}`, { ...place, pointerId: 7, pointerType: 'touch', bubbles: true }),
  );
}

export function runFrames(count: number, deltaMs = 1000 / 60): void {
  for (let frame = 0; frame < count; frame++) stepFrame(deltaMs);
}

/** Lets promises settle. Browsers hold timeouts back after a while; messages come at once. */
export function settle(): Promise<void> {
  return new Promise((resolve) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => {
      port1.close();
      resolve();
    };
    port2.postMessage(null);
  });
}
