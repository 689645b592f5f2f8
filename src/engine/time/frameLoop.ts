import { applyDrawOrders } from '../display/DisplayNode';
import { reportError } from '../errors';
import { runCallLaters } from './callLater';
import { advanceFrame } from './frameTime';
import { runTweens } from './Tween';
import { runTimers } from './timers';

/** Hidden pages get no animation frames; connections still need their timers. */
const fallbackTickMs = 500;

let draw: (() => void) | null = null;
let lastFrameAtMs = 0;

/** One frame by hand (timers, tweens, deferred calls, drawing): for tests, and for whoever lets the time run faster. */
export function stepFrame(deltaMs: number, draws = true): void {
  runFrameWork(deltaMs);
  if (draws) drawFrame();
}

export function startFrameLoop(drawStage: () => void): void {
  draw = drawStage;
  lastFrameAtMs = performance.now();
  const onAnimationFrame = (): void => {
    requestAnimationFrame(onAnimationFrame);
    stepFrame(takeDelta());
  };
  requestAnimationFrame(onAnimationFrame);
  setInterval(() => {
    if (performance.now() - lastFrameAtMs > fallbackTickMs / 2) runFrameWork(takeDelta());
  }, fallbackTickMs);
}

function takeDelta(): number {
  const time = performance.now();
  const deltaMs = time - lastFrameAtMs;
  lastFrameAtMs = time;
  return deltaMs;
}

function runFrameWork(deltaMs: number): void {
  advanceFrame(deltaMs);
  runTimers();
  runTweens();
  runCallLaters();
}

function drawFrame(): void {
  if (!draw) return;
  applyDrawOrders();
  try {
    draw();
  } catch (error) {
    reportError(error);
  }
}
