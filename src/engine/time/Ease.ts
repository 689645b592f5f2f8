/*
 * Gives curves of tween.js short names for tweens and timelines, `strong` standing for the quintic
 * ones. `satisfies` checks each entry as an Easing yet keeps the exact keys.
 */
import { Easing as curves } from '@tweenjs/tween.js';

export type Easing = (progress: number) => number;

export const Ease = {
  linear: curves.Linear.None,
  sineOut: curves.Sinusoidal.Out,
  quadOut: curves.Quadratic.Out,
  cubicIn: curves.Cubic.In,
  cubicOut: curves.Cubic.Out,
  cubicInOut: curves.Cubic.InOut,
  quarticOut: curves.Quartic.Out,
  strongOut: curves.Quintic.Out,
  strongInOut: curves.Quintic.InOut,
  circularIn: curves.Circular.In,
  exponentialOut: curves.Exponential.Out,
  backIn: curves.Back.In,
  backOut: curves.Back.Out,
  backInOut: curves.Back.InOut,
} satisfies Record<string, Easing>;
