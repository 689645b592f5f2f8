/*
 * Drives tween.js motions by the frame loop's own time. A new tween enters two lists: `running`,
 * which runTweens walks once a frame, and `tweensOf`, by which the tweens of a target can be ended
 * together. Ending one clears its `active` flag and takes it out of `tweensOf` at once, while
 * `running` drops it only after the walk, so that indices hold meanwhile.
 */
import { Tween as Motion } from '@tweenjs/tween.js';
import { reportError } from '../errors';
import { type Callback, runCallback } from '../Handler';
import type { Easing } from './Ease';
import { frameTime } from './frameTime';

export interface TweenOptions {
  ease?: Easing;
  delayMs?: number;
  complete?: Callback;
  update?: Callback;
  /** Ends the target's earlier tweens, without their `complete`. */
  replace?: boolean;
}

type Values = Record<string, unknown>;

const running: Tween[] = [];
const tweensOf = new Map<object, Tween[]>();

/** Moves properties of an object over time; values go through setters. */
export class Tween {
  private active = true;
  private motion: Motion | null = null;
  private readonly startAtMs: number;

  /** Ends with its target: a destroyed node stops its tweens. */
  static to<T extends object>(
    target: T,
    values: Partial<T>,
    durationMs: number,
    options: TweenOptions = {},
  ): Tween {
    if (options.replace) Tween.clearAll(target);
    return new Tween(target, values as Values, durationMs, options);
  }

  /** Sets the values now and moves back to the present ones. */
  static from<T extends object>(
    target: T,
    values: Partial<T>,
    durationMs: number,
    options: TweenOptions = {},
  ): Tween {
    // With x at 100 and values of { x: 0 }, x becomes 0 at once, stays so through a delay and then
    // moves to 100.
    const present: Partial<T> = {};
    for (const key of Object.keys(values) as (keyof T)[]) present[key] = target[key];
    Object.assign(target, values);
    return Tween.to(target, present, durationMs, options);
  }

  static clearAll(target: object): void {
    const tweens = tweensOf.get(target);
    if (!tweens) return;
    tweensOf.delete(target);
    for (const tween of tweens) tween.active = false;
  }

  private constructor(
    private readonly target: object,
    private readonly values: Values,
    private readonly durationMs: number,
    private readonly options: TweenOptions,
  ) {
    this.startAtMs = frameTime.elapsedMs + (options.delayMs ?? 0);
    if ((target as { destroyed?: boolean }).destroyed) {
      this.active = false;
      return;
    }
    running.push(this);
    const siblings = tweensOf.get(target);
    if (siblings) siblings.push(this);
    else tweensOf.set(target, [this]);
    if (!options.delayMs) this.begin();
  }

  get running(): boolean {
    return this.active;
  }

  stop(): void {
    // Needed after clearAll too: if the target has new tweens by then, this one is not in their
    // list, and the -1 from indexOf would make splice remove the last of them.
    if (!this.active) return;
    this.active = false;
    const siblings = tweensOf.get(this.target);
    if (!siblings) return;
    if (siblings.length === 1) tweensOf.delete(this.target);
    else siblings.splice(siblings.indexOf(this), 1);
  }

  /** Jumps to the end and completes. */
  finish(): void {
    if (this.active) this.step(this.startAtMs + this.durationMs);
  }

  /** @internal */
  step(elapsedMs: number): void {
    if (elapsedMs < this.startAtMs) return;
    try {
      const motion = this.motion ?? this.begin();
      const goesOn = motion.update(elapsedMs);
      // A setter called by the motion may have stopped this tween; then neither `update` nor
      // `complete` may follow.
      if (!this.active) return;
      if (this.options.update) runCallback(this.options.update);
      if (goesOn || !this.active) return;
      // Stopped before `complete` runs, so that the callback finds it ended and can start a new
      // one.
      this.stop();
      runCallback(this.options.complete);
    } catch (error) {
      // A tween that throws ends here, lest it fail again in each frame.
      this.stop();
      reportError(error);
    }
  }

  /** Start values are those at the end of the delay. */
  private begin(): Motion {
    const motion = new Motion(this.target).to(this.values, this.durationMs);
    if (this.options.ease) motion.easing(this.options.ease);
    // Starts at the planned time, not the current one: with a delay that ends at 10 and a first
    // step at 16, 6 ms count as already passed.
    this.motion = motion.start(this.startAtMs);
    return motion;
  }
}

/** Tweens started while this runs wait for the next frame. */
export function runTweens(): void {
  for (let index = 0, count = running.length; index < count; index++) {
    const tween = running[index]!;
    if (tween.running) tween.step(frameTime.elapsedMs);
  }
  let kept = 0;
  for (const tween of running) if (tween.running) running[kept++] = tween;
  running.length = kept;
}
