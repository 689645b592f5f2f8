import { NodeEvent } from '../display/NodeEvent';
import { EventDispatcher } from '../EventDispatcher';
import type { Easing } from './Ease';
import { Tween } from './Tween';

interface Step {
  target: object;
  values: object;
  durationMs: number;
  ease: Easing | undefined;
  delayMs: number;
}

/** Steps in a row, each with a delay after the end of the one before; raises "complete". */
export class Timeline extends EventDispatcher {
  private readonly steps: Step[] = [];
  private position = 0;
  private tween: Tween | null = null;

  to<T extends object>(target: T, values: Partial<T>, durationMs: number, ease?: Easing, delayMs = 0): this {
    this.steps.push({ target, values, durationMs, ease, delayMs });
    return this;
  }

  /** From the first step. */
  play(): void {
    this.stop();
    this.position = 0;
    this.next();
  }

  stop(): void {
    this.tween?.stop();
    this.tween = null;
  }

  /** Stops and forgets the steps. */
  reset(): void {
    this.stop();
    this.steps.length = 0;
  }

  private next(): void {
    this.tween = null;
    const step = this.steps[this.position++];
    if (!step) {
      this.event(NodeEvent.COMPLETE);
      return;
    }
    const { target, values, durationMs, ease, delayMs } = step;
    this.tween = Tween.to(target, values, durationMs, { ease, delayMs, complete: () => this.next() });
  }
}
