let source: (() => number) | null = null;
/** When the page's own clock, which nobody can set, began to run. */
let startMs = Number.NEGATIVE_INFINITY;

/** Epoch milliseconds of the device; tests replace the source with `setClock`. */
export function now(): number {
  return source ? source() : steadyTime();
}

export function setClock(replacement: (() => number) | null): void {
  source = replacement;
}

/**
 * Follows the device's clock forwards only. When that is set back, everything that waits would wait for as long
 * again: skills, fades, the guide that keeps all taps until it has found its target.
 */
function steadyTime(): number {
  const deviceTime = Date.now();
  const time = Math.floor(startMs + performance.now());
  if (time >= deviceTime) return time;
  startMs = deviceTime - performance.now();
  return deviceTime;
}
