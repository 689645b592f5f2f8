import { NodeEvent, stepFrame, type UIComponent } from '#engine';

const frameMs = 20;

/** Lets time pass frame by frame; promises settle in between. */
export async function pass(ms = 0): Promise<void> {
  for (let elapsed = 0; elapsed <= ms; elapsed += frameMs) {
    stepFrame(frameMs);
    await nextTask();
  }
}

/** A click that hits the node itself. */
export function click(node: UIComponent): void {
  node.event(NodeEvent.CLICK, [
    { type: NodeEvent.CLICK, target: node, currentTarget: node, stopPropagation() {} },
  ]);
}

/** Browsers hold timeouts back after a while; messages come at once. */
function nextTask(): Promise<void> {
  return new Promise((resolve) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => {
      port1.close();
      resolve();
    };
    port2.postMessage(null);
  });
}
