/*
 * Collects easing curves of tween.js under short names, so that callers can pick one without
 * knowing the library's own grouping.
 */
import { Easing as curves } from '@tweenjs/tween.js';

/**
 * Takes the progress of a tween, from 0 to 1, and returns the eased share. Back and elastic curves
 * may leave that range on the way.
 */
export type Easing = (progress: number) => number;

export const Ease = {
  linear: curves.Linear.None,
  sineIn: curves.Sinusoidal.In,
  sineOut: curves.Sinusoidal.Out,
  sineInOut: curves.Sinusoidal.InOut,
  quadIn: curves.Quadratic.In,
  quadOut: curves.Quadratic.Out,
  cubicIn: curves.Cubic.In,
  cubicOut: curves.Cubic.Out,
  cubicInOut: curves.Cubic.InOut,
  quarticOut: curves.Quartic.Out,
  strongOut: curves.Quintic.Out,
  strongInOut: curves.Quintic.InOut,
  circularIn: curves.Circular.In,
  circularOut: curves.Circular.Out,
  exponentialIn: curves.Exponential.In,
  exponentialOut: curves.Exponential.Out,
  backIn: curves.Back.In,
  backOut: curves.Back.Out,
  backInOut: curves.Back.InOut,
  bounceOut: curves.Bounce.Out,
  elasticOut: curves.Elastic.Out,
} satisfies Record<string, Easing>;
